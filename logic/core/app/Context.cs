using System.Collections;
using System.Reflection;
using Engine;

namespace App;

/// <summary>Marks a static function that makes a service below the given parent. Its layer says what the steps are.</summary>
/// <param name="place">Among those of the same step.</param>
public abstract class ServiceAttribute(int step, int place = 0) : MarkAttribute
{
    public int Step => step;
    public int Place => place;
}

/// <summary>Makes the services of one layer at start and drops them when the game starts over.</summary>
public abstract class Context : Component
{
    /// <summary>Makes what other layers need before any of them is initialised.</summary>
    public abstract void PreInitialize();

    /// <summary>Makes the layer's services.</summary>
    public abstract IEnumerator Initialize();

    /// <summary>Connects what needs all layers.</summary>
    public abstract void PostInitialize();

    /// <summary>Stops all work and empties the layer's locator.</summary>
    public abstract void Cleanup();

    protected virtual void OnAwake() { }

    /// <summary>One step each frame, so that the picture does not stand still.</summary>
    protected IEnumerator MakeServices<T>() where T : ServiceAttribute
    {
        var step = 0;
        foreach (var (mark, make) in Marked.With<T>().OrderBy(static service => service.Mark.Step).ThenBy(static service => service.Mark.Place).ToList())
        {
            for (; step < mark.Step; step++) yield return null;
            make.CreateDelegate<Action<Transform>>()(Transform);
        }
    }

    /// <summary>Forgets every service of a layer.</summary>
    protected static void EmptyLocator(Type binder)
    {
        foreach (var service in binder.GetProperties(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic))
            if (service.CanWrite) service.SetValue(null, null);
    }

    protected sealed override void OnCreate()
    {
        Object.KeptOnLoad = true;
        OnAwake();
    }

    /// <summary>A service that gets frames and lives as long as its parent, on an object named after it.</summary>
    public static T CreatePersistentSceneObject<T>(Transform parent) where T : Component, new() =>
        new SceneObject(typeof(T).FullName, parent).Add<T>();
}

/// <summary>A component of which there is one. It is looked for when it is asked for.</summary>
public abstract class ComponentSingleton<T> : Component where T : Component
{
    static T s_instance;

    public static T Instance
    {
        get
        {
            if (s_instance.Exists()) return s_instance;

            s_instance = null;
            foreach (var root in Host.Roots) s_instance ??= root.GetInChildren<T>();
            return s_instance;
        }
    }
}

/// <summary>A thing of which there is one. It is made when it is first asked for.</summary>
public abstract class Singleton<T> where T : class, new()
{
    static T s_instance;

    public static T Instance => s_instance ??= new();
}

/// <summary>Something was asked for before the start of the game had made it.</summary>
public sealed class StartupSequenceException(string message) : Exception(message);
