namespace Engine;

/// <summary>All roots of the world, and what waits to be destroyed at the end of the frame.</summary>
static class SceneRegistry
{
    static readonly List<SceneObject> s_roots = [];
    static readonly List<object> s_doomed = [];

    public static IReadOnlyList<SceneObject> Roots => s_roots;

    public static void Add(SceneObject root) => s_roots.Add(root);
    public static void Remove(SceneObject root) => s_roots.Remove(root);
    public static void Forget(SceneObject destroyed) => s_doomed.Remove(destroyed);

    public static void DestroyLater(object thing)
    {
        if (!s_doomed.Contains(thing)) s_doomed.Add(thing);
    }

    public static void DestroyDoomed()
    {
        while (s_doomed.Count > 0)
        {
            var thing = s_doomed[^1];
            s_doomed.RemoveAt(s_doomed.Count - 1);
            if (thing is SceneObject doomed) doomed.DestroyNow();
            else ((Component)thing).RemoveNow();
        }
    }

    /// <summary>Destroys every root but those that are kept.</summary>
    public static void Clear(bool evenKept)
    {
        for (var i = s_roots.Count - 1; i >= 0; i--)
            if (i < s_roots.Count && (evenKept || !s_roots[i].KeptOnLoad)) s_roots[i].DestroyNow();
    }
}
