namespace View;

/// <summary>Something that hangs from one edge and swings: a cape, the ends of a scarf, a ponytail.</summary>
sealed class Drape
{
    const int Bones = 3;

    readonly Rig m_rig = new();

    /// <param name="top">Where it hangs, seen from the accessory.</param>
    /// <param name="step">From one of its bones to the next.</param>
    public Drape(Vector3 top, Vector3 step)
    {
        (Top, Step) = (top, step);
        for (var i = 0; i < Bones; i++) m_rig.Bone("Cloth" + i, i == 0 ? null : "Cloth" + (i - 1), i == 0 ? top : step);
    }

    public Vector3 Top { get; }
    public Vector3 Step { get; }

    /// <summary>Shapes made from here on hang on the bones, each lower part on a later one.</summary>
    public void Hang(MeshBuilder builder)
    {
        builder.Bend = point =>
        {
            var down = Vector3.Dot(point - Top, Step) / Step.LengthSquared();
            var bone = Math.Clamp((int)down, 0, Bones - 2);
            return (bone, bone + 1, down - bone - 0.5f);
        };
    }

    public SkinnedRenderer Show(SceneObject accessory, Mesh mesh)
    {
        var cloth = new SceneObject("Cloth", accessory.Transform);
        var skeleton = m_rig.Build(cloth);
        skeleton.Bones[0].Object.Add<Cloth>();
        var skin = cloth.Add<SkinnedRenderer>();
        (skin.Skeleton, skin.Mesh, skin.SharedMaterial) = (skeleton, mesh, Gear.Material);
        return skin;
    }
}
