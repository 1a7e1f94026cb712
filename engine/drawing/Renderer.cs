namespace Engine;

/// <summary>A component that cameras draw.</summary>
public abstract class Renderer : Component
{
    static readonly string[] s_layerNames = ["Default-1", "Default", "Default+1"];
    internal static readonly List<Renderer> All = [];

    Material[] m_materials = [];
    int m_place = -1;

    /// <summary>The materials themselves: a change shows on everything that shares them.</summary>
    public Material[] SharedMaterials { get => m_materials; set => m_materials = value; }

    public Material? SharedMaterial
    {
        get => m_materials.Length > 0 ? m_materials[0] : null;
        set => m_materials = value == null ? [] : [value];
    }

    /// <summary>This renderer's own copy of its material, made on the first call.</summary>
    public Material? Material
    {
        get
        {
            if (SharedMaterial != null && !OwnsMaterial)
            {
                SharedMaterial = new Material(SharedMaterial);
                OwnsMaterial = true;
            }
            return SharedMaterial;
        }
        set { SharedMaterial = value; OwnsMaterial = true; }
    }

    /// <summary>"Default-1", "Default" or "Default+1"; counts before <see cref="Order"/>.</summary>
    public string SortingLayer
    {
        get => s_layerNames[LayerRank];
        set
        {
            var rank = Array.IndexOf(s_layerNames, value);
            if (rank < 0) Log.Warning($"There is no sorting layer \"{value}\".", Object);
            else LayerRank = rank;
        }
    }

    /// <summary>Within a sorting layer, higher is drawn later.</summary>
    public int Order { get; set; }

    /// <summary>Whether any camera drew it in the last frame that had a picture.</summary>
    public bool IsVisible => LastDrawn >= Painter.Frame - 1 && LastDrawn > 0;

    internal int LayerRank { get; private set; } = 1;
    internal int LastDrawn;
    bool OwnsMaterial { get; set; }

    /// <summary>Drawn after all cameras, in pixels from the lower left corner of the screen.</summary>
    protected internal virtual bool IsOnTop => false;

    /// <summary>The ball that holds all of it in the world; nothing outside of a camera's view is drawn.</summary>
    protected internal virtual Sphere Bounds => Sphere.Everywhere;

    /// <summary>Solid things are drawn first and in any order; all others one after another, far ones first.</summary>
    protected internal virtual bool IsSolid => false;

    protected internal abstract void Draw(Batch batch);

    protected internal override void OnEnable()
    {
        m_place = All.Count;
        All.Add(this);
    }

    protected internal override void OnDisable()
    {
        if (m_place < 0) return;
        var last = All[^1];
        All[last.m_place = m_place] = last;
        All.RemoveAt(All.Count - 1);
        m_place = -1;
    }
}

/// <summary>Draws a mesh where its object stands.</summary>
public class MeshRenderer : Renderer
{
    public Mesh? Mesh { get; set; }

    protected internal override bool IsSolid => SharedMaterial is not { } material || material.Shader.IsThinned || !(material.Shader.IsTransparent || material.Alpha < 1);

    protected internal override Sphere Bounds
    {
        get
        {
            if (Mesh == null) return default;
            var world = Transform.World;
            var size = MathF.Sqrt(MathF.Max(Length(world.M11, world.M12, world.M13), MathF.Max(Length(world.M21, world.M22, world.M23), Length(world.M31, world.M32, world.M33))));
            return new(Vector3.Transform(Mesh.Bounds.Center, world), Mesh.Bounds.Radius * size);
        }
    }

    protected internal override void Draw(Batch batch)
    {
        if (Mesh != null) batch.Mesh(Mesh, SharedMaterial, Transform.World);
    }

    static float Length(float x, float y, float z) => x * x + y * y + z * z;
}
