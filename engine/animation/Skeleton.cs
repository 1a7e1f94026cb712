namespace Engine;

/// <summary>The bones that all figures of a kind share, so that clips and clothes of one fit every other.</summary>
public sealed class Rig
{
    readonly List<(string Name, int Parent, Vector3 Position)> m_bones = [];
    readonly List<Vector3> m_places = [];
    readonly Dictionary<string, int> m_order = [];

    public int Count => m_bones.Count;

    /// <summary>Adds a bone at a place relative to its parent; bones rest without a turn.</summary>
    public Rig Bone(string name, string? parent, Vector3 position)
    {
        var above = parent == null ? -1 : this[parent];
        m_order.Add(name, m_bones.Count);
        m_bones.Add((name, above, position));
        m_places.Add(above < 0 ? position : m_places[above] + position);
        return this;
    }

    public int this[string name] => m_order.TryGetValue(name, out var bone) ? bone : throw new ArgumentException($"The rig has no bone \"{name}\".");

    public bool Has(string name) => m_order.ContainsKey(name);

    /// <summary>Where a bone rests in the figure.</summary>
    public Vector3 PlaceOf(int bone) => m_places[bone];
    public Vector3 PlaceOf(string bone) => m_places[this[bone]];

    /// <summary>Makes the bones as objects below a figure.</summary>
    public Skeleton Build(SceneObject figure)
    {
        var bones = new Transform[Count];
        for (var i = 0; i < Count; i++)
        {
            var (name, parent, position) = m_bones[i];
            bones[i] = new SceneObject(name, parent < 0 ? figure.Transform : bones[parent]) { Layer = figure.Layer }.Transform;
            bones[i].LocalPosition = position;
        }
        return figure.Add(new Skeleton(this, bones));
    }
}

/// <summary>The bones of one figure. All skins that hang on it share what is worked out once a frame.</summary>
public sealed class Skeleton(Rig rig, Transform[] bones) : Component
{
    int m_frame, m_offset;

    public ReadOnlySpan<Transform> Bones => bones;
    public Transform this[string bone] => bones[rig[bone]];

    internal int Write(DataStore data)
    {
        if (m_frame == Painter.Frame) return m_offset;
        m_frame = Painter.Frame;
        m_offset = data.Count;
        var rows = data.Room(bones.Length * 3);
        for (var i = 0; i < bones.Length; i++)
        {
            // Bones rest without a turn, so going back to the bone is a mere step.
            var world = bones[i].World;
            world.Translation = Vector3.Transform(-rig.PlaceOf(i), world);
            DataStore.Write(rows[(i * 3)..], world);
        }
        return m_offset;
    }
}
