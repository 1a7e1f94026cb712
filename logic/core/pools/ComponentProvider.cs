using Engine;

namespace App;

/// <summary>Gives a pool components, each on an empty object of its own that sleeps until it is needed.</summary>
public class ComponentProvider<T>(string name, int layer) : IInstanceProvider<T> where T : Component, new()
{
    readonly SceneObjectProvider m_objects = new(null, Binder.PersistentObjectRootTm, layer);
    int m_count;

    public T Instantiate()
    {
        var made = m_objects.Instantiate();
        made.Name = $"{name}_{m_count++}";
        var component = made.Add<T>();
        made.ActiveSelf = false;
        return component;
    }

    public void OnReset() => m_objects.OnReset();
    public void OnReturn(T instance) => m_objects.OnReturn(instance.Object);
    public void OnDestroy(T instance) => m_objects.OnDestroy(instance.Object);
}
