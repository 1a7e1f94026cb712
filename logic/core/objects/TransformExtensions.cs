/*
 * Lists, finds, places and removes the transforms around a given one. Lists of children come from
 * one walk, Collect, and are new lists, so sorting them leaves the scene as it was. The searches
 * through FirstActive pass over inactive branches, whereas the pattern search and the direct tag
 * search go through GetChildren and see inactive ones too.
 */
using System.Text.RegularExpressions;
using Engine;

public static class TransformExtensions
{
    /// <summary>The children, or, depth first, all that stands below.</summary>
    public static List<Transform> GetChildren(this Transform transform, bool recursive = false) => Collect(transform, recursive, onlyActive: false, []);

    /// <summary>Does not look into what is switched off.</summary>
    public static List<Transform> GetActiveChildren(this Transform transform, bool recursive = false) => Collect(transform, recursive, onlyActive: true, []);

    /// <summary>
    /// Fills the one list handed down through the recursion. The starting transform is not in it.
    /// </summary>
    static List<Transform> Collect(Transform transform, bool recursive, bool onlyActive, List<Transform> found)
    {
        foreach (var child in transform.Children)
        {
            // The skip leaves out the whole branch, not just the child. It asks for ActiveSelf, so
            // an inactive start still gives its active children.
            if (onlyActive && !child.Object.ActiveSelf) continue;

            found.Add(child);
            if (recursive) Collect(child, recursive, onlyActive, found);
        }
        return found;
    }

    /// <summary>
    /// GetChildByIndex counts in this order and gives null for an index outside it. List.Sort is
    /// not stable, so children with equal names may come in either order.
    /// </summary>
    public static List<Transform> GetChildrenSorted(this Transform transform, Comparison<Transform>? comparer = null)
    {
        var children = transform.GetChildren();
        children.Sort(comparer ?? SortAlphabetically);
        return children;
    }

    /// <summary>Counts in the order of the names.</summary>
    public static Transform? GetChildByIndex(this Transform transform, int index) => transform.GetChildrenSorted().ElementAtOrDefault(index);
    public static int SortAlphabetically(Transform a, Transform b) => string.Compare(a.Object.Name, b.Object.Name, StringComparison.CurrentCulture);

    /// <summary>
    /// -1 tells an inactive transform from an active one without active children, which gives 0.
    /// </summary>
    public static int GetRecursiveChildCount(this Transform transform) => transform.Object.ActiveInHierarchy ? transform.GetActiveChildren(recursive: true).Count : -1;

    public static List<Transform> GetSiblings(this Transform transform) => [.. transform.Parent?.GetChildren().Where(child => child != transform) ?? []];
    public static Transform GetTopmostParent(this Transform transform) => transform.Root;
    public static bool IsSiblingOf(this Transform transform, Transform other) => transform.Parent == other.Parent;
    public static void SetParentAndMaintainLocalTm(this Transform transform, Transform parent) => transform.SetParent(parent, keepWorld: false);

    public static void SetWorldScale(this Transform transform, Vector3 scale)
    {
        // With a local scale of one, the world scale read next is what the parents alone
        // contribute. Dividing by it gives the local scale: under a parent scaled by 2, a wanted 6
        // becomes 3.
        transform.LocalScale = Vector3.One;
        var world = transform.WorldScale;
        transform.LocalScale = new(Share(scale.X, world.X), Share(scale.Y, world.Y), Share(scale.Z, world.Z));
    }

    /// <summary>
    /// Under a parent flattened to 0 there is nothing to divide by, so the wanted scale is taken as
    /// it is.
    /// </summary>
    static float Share(float scale, float world) => world == 0 ? scale : scale / world;

    public static void CopyFrom(this Transform transform, Transform other, bool localSpace)
    {
        if (localSpace)
        {
            transform.LocalPosition = other.LocalPosition;
            transform.LocalRotation = other.LocalRotation;
            transform.LocalScale = other.LocalScale;
            return;
        }
        transform.Position = other.Position;
        transform.Rotation = other.Rotation;
        transform.SetWorldScale(other.WorldScale);
    }

    public static void ScaleBy(this Transform transform, Vector3 scale) => transform.LocalScale *= scale;
    public static void ScaleBy(this Transform transform, float scale) => transform.LocalScale *= scale;

    /// <summary>The first active object of that name, this one included.</summary>
    public static Transform FindChildRecursively(this Transform transform, string name) => FirstActive(transform, thing => thing.Name == name);
    public static Transform FindChildWithTagRecursively(this Transform transform, string tag) => FirstActive(transform, thing => thing.Tag == tag);
    public static Transform? FindChildWithTag(this Transform transform, string tag) => transform.GetChildren().Find(child => child.Object.Tag == tag);

    /// <summary>
    /// Tests the transform itself, then one branch after the other. An inactive object ends its
    /// branch, so nothing under it is found.
    /// </summary>
    static Transform FirstActive(Transform transform, Predicate<SceneObject> isWanted)
    {
        if (!transform.Object.ActiveInHierarchy) return null;
        if (isWanted(transform.Object)) return transform;

        foreach (var child in transform.Children)
            if (FirstActive(child, isWanted) is { } found) return found;
        return null;
    }

    public static Transform FindChildRegex(this Transform transform, string pattern, bool recursive = false) => transform.FindChildRegex([pattern], recursive);

    /// <summary>An earlier pattern goes before an earlier child.</summary>
    public static Transform? FindChildRegex(this Transform transform, List<string> patterns, bool recursive = false)
    {
        var children = transform.GetChildren(recursive);
        // Select is lazy: a later pattern is tried only when the earlier ones matched no child.
        // IsMatch accepts a match anywhere in the name, so "arm" also finds "alarm".
        return patterns.Select(pattern => children.Find(child => Regex.IsMatch(child.Object.Name, pattern))).FirstOrDefault(found => found != null);
    }

    public static void DestroyChildren(this Transform transform)
    {
        foreach (var child in transform.Children) child.Object.Destroy();
    }

    public static void DestroyChildrenImmediate(this Transform transform)
    {
        // Runs backwards, so that a child leaving the list does not shift those still to be
        // visited.
        for (var i = transform.Children.Count - 1; i >= 0; i--) transform.Children[i].Object.DestroyNow();
    }
}
