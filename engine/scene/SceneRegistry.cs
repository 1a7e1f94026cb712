namespace Engine;

/// <summary>All roots of the world, and what waits to be destroyed at the end of the frame.</summary>
static class SceneRegistry
{
    static readonly List<SceneObject> s_roots = [];
    static readonly List<object> s_doomed = [];

    public static IReadOnlyList<SceneObject> Roots => s_roots;

    public static void Add(SceneObject root) => s_roots.Add(root);
    public static void Remove(SceneObject root) => s_roots.Remove(root);
    public static void DestroyLater(object thing) => s_doomed.Add(thing);

    public static void DestroyDoomed()
    {
        for (var i = 0; i < s_doomed.Count; i++)
        {
            if (s_doomed[i] is SceneObject doomed) doomed.DestroyNow();
            else ((Component)s_doomed[i]).RemoveNow();
        }
        s_doomed.Clear();
    }

    /// <summary>Destroys every root but those that are kept.</summary>
    public static void Clear(bool evenKept)
    {
        for (var i = s_roots.Count - 1; i >= 0; i--)
            if (i < s_roots.Count && (evenKept || !s_roots[i].KeptOnLoad)) s_roots[i].DestroyNow();
    }
}
