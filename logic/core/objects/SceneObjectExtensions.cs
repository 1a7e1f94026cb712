/*
 * Finds components, objects and children by name, and sets the layer or active state of a scene
 * object. The search by name walks the children here and leaves the deeper levels to
 * TransformExtensions, while the component searches hand the type to the engine, starting from the
 * parent when they look upwards.
 */
using Engine;

public static class SceneObjectExtensions
{
    /// <summary>Looks among the children, or below them too, and logs when nothing has the name.</summary>
    public static SceneObject? FindSecurely(this SceneObject thing, string name, bool recursive = false)
    {
        foreach (var child in thing.Transform.Children)
        {
            // A direct child is found even when switched off, but FindChildRecursively passes over
            // inactive objects. One child's whole branch is searched before the next child's own
            // name.
            if (child.Object.Name == name) return child.Object;
            if (recursive && child.FindChildRecursively(name) is { } found) return found.Object;
        }
        Log.Error($"\"{thing.Name}\" has no object \"{name}\".", thing);
        return null;
    }

    /// <summary>The first such component above this object, which itself does not count.</summary>
    public static T? GetComponentAbove<T>(this SceneObject thing) where T : class => thing.Transform.Parent?.Object.GetInParents<T>();
    public static SceneObject? GetParentObjectWithComponent<T>(this SceneObject thing) where T : Component => thing.GetComponentAbove<T>()?.Object;
    public static T? FindComponentInChildren<T>(this SceneObject thing, bool includeInactive = false) where T : class =>
        thing.GetInChildren<T>(includeInactive ? Search.All : Search.Active);
    public static T AddOrGetComponent<T>(this SceneObject thing) where T : Component, new() => thing.GetOrAdd<T>();
    public static void SetActiveIfDifferent(this SceneObject thing, bool active) => thing.ActiveSelf = active;

    public static void SetLayerRecursively(this SceneObject thing, int layer)
    {
        thing.Layer = layer;
        foreach (var child in thing.Transform.Children) child.Object.SetLayerRecursively(layer);
    }
}
