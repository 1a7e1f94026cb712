namespace Engine;

/// <summary>Place, turn and size of a scene object, relative to its parent. X is right, y up, z forward.</summary>
public class Transform
{
    static readonly List<Transform> s_none = [];

    List<Transform> m_children = s_none;
    Vector3 m_localPosition;
    Quaternion m_localRotation = Quaternion.Identity;
    Vector3 m_localScale = Vector3.One;
    Matrix4x4 m_world = Matrix4x4.Identity;
    Quaternion m_worldRotation = Quaternion.Identity;
    bool m_isStale = true;

    public SceneObject Object { get; private set; } = null!;
    public Transform? Parent { get; private set; }
    public ListView<Transform> Children => new(m_children);
    public Transform Root => Parent == null ? this : Parent.Root;

    public virtual Vector3 LocalPosition
    {
        get => m_localPosition;
        set { m_localPosition = value; MarkStale(); }
    }

    public Quaternion LocalRotation
    {
        get => m_localRotation;
        set { m_localRotation = Rotations.Normalise(value); MarkStale(); }
    }

    public Vector3 LocalScale
    {
        get => m_localScale;
        set { m_localScale = value; MarkStale(); }
    }

    public Vector3 LocalEuler
    {
        get => Rotations.ToEuler(m_localRotation);
        set => LocalRotation = Rotations.Euler(value);
    }

    public Vector3 Position
    {
        get => World.Translation;
        set => LocalPosition = Parent == null ? value : Parent.InversePoint(value);
    }

    public Quaternion Rotation
    {
        get { Freshen(); return m_worldRotation; }
        set => LocalRotation = Parent == null ? value : Quaternion.Inverse(Parent.Rotation) * value;
    }

    public Vector3 Euler
    {
        get => Rotations.ToEuler(Rotation);
        set => Rotation = Rotations.Euler(value);
    }

    /// <summary>The product of all scales down to here; exact while no turned part sits in an unevenly scaled one.</summary>
    public Vector3 WorldScale => Parent == null ? m_localScale : Parent.WorldScale * m_localScale;

    /// <summary>Turns points of this place into points of the world.</summary>
    public Matrix4x4 World { get { Freshen(); return m_world; } }

    public Vector3 Forward
    {
        get => Vector3.Transform(Vector3.UnitZ, Rotation);
        set => Rotation = Rotations.Look(value, Rotation);
    }

    public Vector3 Right => Vector3.Transform(Vector3.UnitX, Rotation);
    public Vector3 Up => Vector3.Transform(Vector3.UnitY, Rotation);

    public Vector3 Point(Vector3 local) => Vector3.Transform(local, World);
    public Vector3 Direction(Vector3 local) => Vector3.Transform(local, Rotation);
    public Vector3 InversePoint(Vector3 world) =>
        Matrix4x4.Invert(World, out var inverse) ? Vector3.Transform(world, inverse) : Vector3.Zero;

    public void LookAt(Vector3 target) => Forward = target - Position;

    /// <summary>Moves along the object's own axes.</summary>
    public void Translate(Vector3 step) => LocalPosition += Vector3.Transform(step, m_localRotation);
    public void TranslateInWorld(Vector3 step) => Position += step;

    /// <summary>Turns by angles in degrees about the object's own axes.</summary>
    public void Rotate(Vector3 euler) => LocalRotation *= Rotations.Euler(euler);

    public void RotateAround(Vector3 point, Vector3 axis, float degrees)
    {
        var turn = Rotations.About(axis, degrees);
        Position = point + Vector3.Transform(Position - point, turn);
        Rotation = turn * Rotation;
    }

    public int SiblingIndex
    {
        get => Parent?.m_children.IndexOf(this) ?? 0;
        set
        {
            if (Parent == null) return;
            Parent.m_children.Remove(this);
            Parent.m_children.Insert(Math.Clamp(value, 0, Parent.m_children.Count), this);
            Parent.OnChildrenChanged();
        }
    }

    public void SetAsFirstSibling() => SiblingIndex = 0;
    public void SetAsLastSibling() => SiblingIndex = int.MaxValue;

    public void SetParent(Transform? parent, bool keepWorld = true)
    {
        if (parent == Parent) return;
        for (var place = parent; place != null; place = place.Parent)
            if (place == this) throw new InvalidOperationException($"\"{Object.Name}\" cannot stand below itself.");

        var (position, rotation, scale) = (Position, Rotation, WorldScale);
        Leave();
        Parent = parent;
        if (parent == null) SceneRegistry.Add(Object);
        else
        {
            if (parent.m_children == s_none) parent.m_children = new(1);
            parent.m_children.Add(this);
            parent.OnChildrenChanged();
        }
        MarkStale();
        OnParentSet();
        if (keepWorld)
        {
            Position = position;
            Rotation = rotation;
            LocalScale = parent == null ? scale : Divide(scale, parent.WorldScale);
        }
        Object.RefreshActive();
        TellParentChanged();
    }

    /// <summary>The child of that name, or, with slashes, the child at the end of that path.</summary>
    public Transform? Find(string path)
    {
        var slash = path.IndexOf('/');
        var name = slash < 0 ? path : path[..slash];
        foreach (var child in m_children)
            if (child.Object.Name == name) return slash < 0 ? child : child.Find(path[(slash + 1)..]);
        return null;
    }

    /// <summary>The first object of that name anywhere below this one, depth first.</summary>
    public Transform? FindDeep(string name)
    {
        foreach (var child in m_children)
        {
            if (child.Object.Name == name) return child;
            if (child.FindDeep(name) is { } found) return found;
        }
        return null;
    }

    /// <summary>Told when the place changes; once, until somebody reads it again.</summary>
    internal event Action? Moved;

    internal void Attach(SceneObject owner) => Object = owner;

    /// <summary>Takes it out of the list in which it stands.</summary>
    internal void Leave()
    {
        if (Parent == null)
        {
            SceneRegistry.Remove(Object);
            return;
        }
        var left = Parent;
        Parent = null;
        left.m_children.Remove(this);
        left.OnChildrenChanged();
        MarkStale();
    }

    internal void ForgetChildren() => m_children = s_none;

    /// <summary>Told at once when the parent changed, before the place is kept and components hear of it.</summary>
    protected virtual void OnParentSet() { }

    /// <summary>Told when children come, go or change their order.</summary>
    protected virtual void OnChildrenChanged() { }

    protected void MarkStale()
    {
        if (m_isStale) return;
        m_isStale = true;
        Moved?.Invoke();
        foreach (var child in m_children) child.MarkStale();
    }

    void Freshen()
    {
        if (!m_isStale) return;
        m_isStale = false;
        if (m_localRotation.IsIdentity && Parent != null)
        {
            // Most things are not turned against their parent: interface elements above all.
            ref readonly var above = ref Parent.FreshWorld();
            var place = LocalPosition;
            m_world.X = above.X * m_localScale.X;
            m_world.Y = above.Y * m_localScale.Y;
            m_world.Z = above.Z * m_localScale.Z;
            m_world.W = above.X * place.X + above.Y * place.Y + above.Z * place.Z + above.W;
            m_worldRotation = Parent.m_worldRotation;
            return;
        }
        m_world = Matrix4x4.CreateScale(m_localScale) * Matrix4x4.CreateFromQuaternion(m_localRotation);
        m_world.Translation = LocalPosition;
        m_worldRotation = m_localRotation;
        if (Parent == null) return;
        m_world *= Parent.World;
        m_worldRotation = Parent.m_worldRotation * m_localRotation;
    }

    ref readonly Matrix4x4 FreshWorld()
    {
        Freshen();
        return ref m_world;
    }

    void TellParentChanged()
    {
        var components = Object.Components;
        for (var i = 0; i < components.Count; i++) components[i].TellParentChanged();
        for (var i = 0; i < m_children.Count; i++) m_children[i].TellParentChanged();
    }

    static Vector3 Divide(Vector3 a, Vector3 b) =>
        new(b.X == 0 ? 0 : a.X / b.X, b.Y == 0 ? 0 : a.Y / b.Y, b.Z == 0 ? 0 : a.Z / b.Z);
}
