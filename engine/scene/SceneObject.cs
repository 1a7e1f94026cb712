namespace Engine;

/// <summary>Which objects a search among descendants looks at.</summary>
public enum Search
{
    /// <summary>Only objects that are active in the hierarchy.</summary>
    Active,
    /// <summary>Every object.</summary>
    All,
    /// <summary>As if the object that the search starts from were active: for trees that are set up before they are shown.</summary>
    AsIfActive,
}

/// <summary>A named thing in the world, an entity: a place in the hierarchy that components give looks and behaviour to.</summary>
public sealed class SceneObject
{
    static readonly List<Component> s_none = [];
    static int s_buildDepth;

    List<Component> m_components = s_none;
    bool m_activeSelf = true;

    public SceneObject(string name = "", Transform? parent = null, Transform? transform = null)
    {
        Name = name;
        Transform = transform ?? new Transform();
        Transform.Attach(this);
        IsReleased = s_buildDepth == 0;
        SceneRegistry.Add(this);
        if (parent != null) Transform.SetParent(parent, keepWorld: false);
        else ActiveInHierarchy = IsReleased;
    }

    public string Name { get; set; }
    public string Tag { get; set; } = "Untagged";
    public int Layer { get; set; }
    public Transform Transform { get; }
    public bool ActiveInHierarchy { get; private set; }
    public bool IsDestroyed { get; private set; }
    public ListView<Component> Components => new(m_components);

    /// <summary>The object's own switch; it is active in the hierarchy when all its ancestors are on too.</summary>
    public bool ActiveSelf
    {
        get => m_activeSelf;
        set
        {
            if (m_activeSelf == value || IsDestroyed) return;
            m_activeSelf = value;
            RefreshActive();
        }
    }

    /// <summary>A root that a template is still building stays asleep, so that every part exists before the first one wakes.</summary>
    internal bool IsReleased { get; private set; }

    /// <summary>Survives the loading of another scene, with all its children.</summary>
    public bool KeptOnLoad { get; set; }

    /// <summary>Runs a builder of objects; none of their callbacks runs before all of them stand under the parent.</summary>
    public static SceneObject Build(Func<SceneObject> template, Transform? parent = null, bool keepWorld = false)
    {
        s_buildDepth++;
        SceneObject? built = null;
        try { built = template(); }
        finally { EndBuild(isWhole: built != null); }

        if (parent != null) built.Transform.SetParent(parent, keepWorld);
        built.RefreshActive();
        return built;
    }

    /// <summary>The same for a builder that leaves several roots behind.</summary>
    public static void BuildAll(Action builder)
    {
        s_buildDepth++;
        var isWhole = false;
        try
        {
            builder();
            isWhole = true;
        }
        finally { EndBuild(isWhole); }
        if (s_buildDepth > 0) return;

        var built = Asleep();
        foreach (var root in built) root.IsReleased = true;
        foreach (var root in built) root.RefreshActive();
    }

    // What a failed builder left behind must not wake with the objects of the next one.
    static void EndBuild(bool isWhole)
    {
        if (--s_buildDepth > 0 || isWhole) return;
        foreach (var root in Asleep()) root.DestroyNow();
    }

    static List<SceneObject> Asleep() => [.. SceneRegistry.Roots.Where(root => !root.IsReleased)];

    public T Add<T>() where T : Component, new() => Add(new T());

    public T Add<T>(T component) where T : Component
    {
        component.Attach(this);
        // Most have none or one, and a floor has ten thousands of objects.
        if (m_components == s_none) m_components = new(1);
        m_components.Add(component);
        component.Refresh();
        return component;
    }

    public T? Get<T>() where T : class
    {
        foreach (var component in m_components)
            if (component is T found && component.Exists()) return found;
        return null;
    }

    public T GetOrAdd<T>() where T : Component, new() => Get<T>() ?? Add<T>();

    /// <summary>The first such component on this object or its nearest ancestor.</summary>
    public T? GetInParents<T>() where T : class
    {
        for (var place = Transform; place != null; place = place.Parent)
            if (place.Object.Get<T>() is { } found) return found;
        return null;
    }

    /// <summary>The first such component on this object or below it, depth first.</summary>
    public T? GetInChildren<T>(Search search = Search.Active) where T : class
    {
        if (search == Search.Active && !ActiveInHierarchy) return null;
        if (Get<T>() is { } own) return own;
        foreach (var child in Transform.Children)
        {
            if (search != Search.All && !child.Object.ActiveSelf) continue;
            if (child.Object.GetInChildren<T>(search) is { } found) return found;
        }
        return null;
    }

    /// <summary>Adds all such components on this object and below it to a list, depth first.</summary>
    public void GetAllInChildren<T>(List<T> results, Search search = Search.Active) where T : class
    {
        if (search == Search.Active && !ActiveInHierarchy) return;
        foreach (var component in m_components)
            if (component is T found && component.Exists()) results.Add(found);
        foreach (var child in Transform.Children)
            if (search == Search.All || child.Object.ActiveSelf) child.Object.GetAllInChildren(results, search);
    }

    public List<T> GetAllInChildren<T>(Search search = Search.Active) where T : class
    {
        var results = new List<T>();
        GetAllInChildren(results, search);
        return results;
    }

    internal SceneObject? FindActive(string name)
    {
        if (Name == name) return this;
        foreach (var child in Transform.Children)
            if (child.Object.ActiveSelf && child.Object.FindActive(name) is { } found) return found;
        return null;
    }

    /// <summary>Destroys the object and all below it at the end of this frame.</summary>
    public void Destroy() => SceneRegistry.DestroyLater(this);

    /// <summary>Destroys the object and all below it before this call returns.</summary>
    public void DestroyNow()
    {
        if (IsDestroyed) return;
        ActiveSelf = false;
        DestroyTree();
        Transform.Leave();
    }

    public override string ToString() => Name;

    internal void Remove(Component component) => m_components.Remove(component);

    /// <summary>Works out anew which objects of this subtree are active, then tells their components.</summary>
    internal void RefreshActive()
    {
        IsReleased |= s_buildDepth == 0;
        var active = m_activeSelf && !IsDestroyed && (Transform.Parent?.Object.ActiveInHierarchy ?? IsReleased);
        if (active == ActiveInHierarchy) return;
        MarkActive(active);
        if (active) TellWoken();
        else TellAsleep();
    }

    // All flags change before the first callback, for a parent searches its children in its own.
    void MarkActive(bool parentActive)
    {
        var active = parentActive && m_activeSelf;
        if (active == ActiveInHierarchy) return;
        ActiveInHierarchy = active;
        foreach (var child in Transform.Children) child.Object.MarkActive(active);
    }

    void TellWoken()
    {
        // Whoever wakes may take itself or another out of the list; then the next one has moved into its place.
        for (var i = 0; i < m_components.Count && ActiveInHierarchy;)
        {
            var component = m_components[i];
            component.Refresh();
            if (i < m_components.Count && m_components[i] == component) i++;
        }
        var children = Transform.Children;
        for (var i = 0; i < children.Count && ActiveInHierarchy;)
        {
            var child = children[i];
            child.Object.TellWoken();
            if (i < children.Count && children[i] == child) i++;
        }
    }

    void TellAsleep()
    {
        var children = Transform.Children;
        for (var i = children.Count - 1; i >= 0; i--)
            if (i < children.Count) children[i].Object.TellAsleep();
        for (var i = m_components.Count - 1; i >= 0; i--)
            if (i < m_components.Count) m_components[i].Refresh();
    }

    void DestroyTree()
    {
        var children = Transform.Children;
        for (var i = children.Count - 1; i >= 0; i--)
            if (i < children.Count) children[i].Object.DestroyTree();
        for (var i = m_components.Count - 1; i >= 0; i--)
            if (i < m_components.Count) m_components[i].Release();
        IsDestroyed = true;
        // Whoever still holds one of the dead shall not keep a whole floor in memory.
        m_components = s_none;
        Transform.ForgetChildren();
    }
}
