using System.Numerics;
using Engine;

namespace View;

/// <summary>
/// The hero's bones and measures: what the body, the clothes and the clips agree on. The hero faces +z and its right hand
/// is at +x. Everything worn on the head is told from the bone "Head", whatever socket carries it.
/// </summary>
static class HeroRig
{
    /// <summary>Bones to which accessories are tied are named after their sockets.</summary>
    public static readonly Rig Rig = new Rig()
        .Bone("Root", null, default)
        .Bone("Hip", "Root", new(0, 0.52f, 0))
        .Bone("LowerBack", "Hip", new(0, 0.1f, 0))
        .Bone("MiddleBack", "LowerBack", new(0, 0.16f, 0))
        .Bone("UpperBack", "MiddleBack", new(0, 0.16f, 0))
        .Bone("Head", "UpperBack", new(0, 0.18f, 0))
        .Bone("HairFront", "Head", default)
        .Bone("HairFull", "Head", default)
        .Bone("HairTop", "Head", default)
        .Bone("Helmet", "Head", default)
        .Bone("FacialHair", "Head", default)
        .Bone("Backpack", "UpperBack", new(0, -0.08f, -0.28f))
        .Bone("Cloak", "UpperBack", new(0, 0.1f, -0.24f))
        .Bone("Cloak2", "Cloak", new(0, -0.26f, -0.06f))
        .Bone("Cloak3", "Cloak2", new(0, -0.26f, -0.06f))
        .Bone("UpperArm_Left", "UpperBack", new(-0.31f, 0.06f, 0))
        .Bone("LowerArm_Left", "UpperArm_Left", new(-0.06f, -0.17f, 0))
        .Bone("Hand_Left", "LowerArm_Left", new(-0.04f, -0.16f, 0))
        .Bone("WeaponOffhand", "Hand_Left", new(0, -0.12f, 0.02f))
        .Bone("UpperArm_Right", "UpperBack", new(0.31f, 0.06f, 0))
        .Bone("LowerArm_Right", "UpperArm_Right", new(0.06f, -0.17f, 0))
        .Bone("Hand_Right", "LowerArm_Right", new(0.04f, -0.16f, 0))
        .Bone("WeaponPrimary", "Hand_Right", new(0, -0.12f, 0.02f))
        .Bone("Thigh_Left", "Hip", new(-0.15f, 0, 0))
        .Bone("Shin_Left", "Thigh_Left", new(0, -0.18f, 0))
        .Bone("Foot_Left_001", "Shin_Left", new(0, -0.17f, 0))
        .Bone("Thigh_Right", "Hip", new(0.15f, 0, 0))
        .Bone("Shin_Right", "Thigh_Right", new(0, -0.18f, 0))
        .Bone("Foot_Right_001", "Shin_Right", new(0, -0.17f, 0));

    /// <summary>The bare skull, told from the bone "Head"; the eyes look out at its height, a little to the front.</summary>
    public static readonly Vector3 Skull = new(0, 0.3f, 0);
    public static readonly Vector3 SkullRadii = new(0.33f, 0.33f, 0.31f);

    /// <summary>A fist, told from the wrist.</summary>
    public static readonly Vector3 Fist = new(0, -0.12f, 0.01f);
    public const float FistRadius = 0.125f;

    /// <summary>The torso's outline from belt to neck, told from the bone "LowerBack": half width and height. It is a little flatter than wide.</summary>
    public static readonly (float Radius, float Height)[] Torso = [(0.31f, -0.06f), (0.29f, 0.12f), (0.33f, 0.32f), (0.24f, 0.46f), (0.12f, 0.5f)];
    public static readonly (float Radius, float Height)[] FemaleTorso = [(0.3f, -0.06f), (0.25f, 0.12f), (0.29f, 0.3f), (0.22f, 0.45f), (0.11f, 0.49f)];

    public const float TorsoDepth = 0.92f;
}
