namespace Engine;

/// <summary>Draws a mesh whose corners follow the bones of a skeleton, up to four each.</summary>
public sealed class SkinnedRenderer : MeshRenderer
{
    Skeleton? m_skeleton;

    /// <summary>By default the one of the nearest object above.</summary>
    public Skeleton Skeleton
    {
        get => m_skeleton ??= Object.GetInParents<Skeleton>() ?? throw new InvalidOperationException($"\"{Object.Name}\" has a skin but no skeleton.");
        set => m_skeleton = value;
    }

    // Limbs reach out of the mesh at rest.
    protected internal override Sphere Bounds =>
        Mesh == null ? default : new(Skeleton.Bones[0].Position, (Mesh.Bounds.Radius + Mesh.Bounds.Center.Length()) * Skeleton.Transform.WorldScale.Y);

    protected internal override void Draw(Batch batch)
    {
        var bones = Mesh == null ? 0 : Skeleton.Write(Painter.Data);
        var slot = 0;
        for (var part = Mesh; part != null; part = part.Next, slot++)
            Painter.AddMesh(part, slot < SharedMaterials.Length ? SharedMaterials[slot] : SharedMaterial, Matrix4x4.Identity, bones);
    }
}
