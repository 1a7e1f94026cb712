namespace Engine;

/// <summary>Marks the function that builds the objects of a scene.</summary>
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]
public sealed class SceneAttribute(string name) : MarkAttribute
{
    public string Name => name;
}

/// <summary>The stages of the game. One is up at a time; what is marked as kept outlives the change.</summary>
public static class Scenes
{
    static readonly Dictionary<string, Action> s_builders = [];

    /// <summary>Name of the scene that is up.</summary>
    public static string Current { get; private set; } = "";

    /// <summary>Puts another scene up at the start of the next frame. A routine can wait for it.</summary>
    public static Wait Load(string name)
    {
        var isUp = false;
        Host.Post(() =>
        {
            // Whoever waits must not wait for ever because a builder failed.
            try { LoadNow(name); }
            finally { isUp = true; }
        });
        return Wait.Until(() => isUp);
    }

    public static void LoadNow(string name)
    {
        if (!Builders().TryGetValue(name, out var build)) Log.Error($"Nobody builds the scene \"{name}\": it is empty.");
        SceneRegistry.Clear(evenKept: false);
        Current = name;
        if (build != null) SceneObject.BuildAll(build);
    }

    /// <summary>The first active object of a name, anywhere in the world.</summary>
    public static SceneObject? Find(string name)
    {
        foreach (var root in SceneRegistry.Roots)
            if (root.ActiveInHierarchy && root.FindActive(name) is { } found) return found;
        return null;
    }

    static Dictionary<string, Action> Builders()
    {
        foreach (var (mark, function) in Marked.With<SceneAttribute>()) s_builders[mark.Name] = function.CreateDelegate<Action>();
        return s_builders;
    }
}
