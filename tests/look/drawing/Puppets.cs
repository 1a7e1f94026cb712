/*
 * Makes two small figures and a sword in code, with one skeleton and three clips that both figures
 * share. The static fields are set up once, from top to bottom, and the mesh makers read Rig, so
 * Rig has to stay above Hero and Goblin. Place then builds a fresh skeleton for a figure, hangs
 * the shared mesh on it, adds a sword or a cloak where wanted and starts a clip by name. Bone
 * names tie it all together: a renamed bone must be changed in the rig, the clips, the mesh makers
 * and Place.
 */
using System.Numerics;
using Engine;

namespace Look;

/// <summary>Small people to try light, skins and clips on.</summary>
static class Puppets
{
    /// <summary>
    /// Offsets are relative to the parent bone, and parents are listed before their children. The
    /// heights add up to feet on the floor: the hips at 0.52 less 0.34 puts a foot bone at 0.18,
    /// and the hero's shoe reaches exactly 0.18 below it. A change to the leg length needs the same
    /// change in the height of the hips.
    /// </summary>
    public static readonly Rig Rig = new Rig()
        .Bone("Hips", null, new(0, 0.52f, 0))
        .Bone("Body", "Hips", new(0, 0.1f, 0))
        .Bone("Head", "Body", new(0, 0.5f, 0))
        .Bone("ArmL", "Body", new(-0.31f, 0.38f, 0))
        .Bone("HandL", "ArmL", new(-0.1f, -0.33f, 0))
        .Bone("ArmR", "Body", new(0.31f, 0.38f, 0))
        .Bone("HandR", "ArmR", new(0.1f, -0.33f, 0))
        .Bone("LegL", "Hips", new(-0.15f, 0, 0))
        .Bone("FootL", "LegL", new(0, -0.34f, 0))
        .Bone("LegR", "Hips", new(0.15f, 0, 0))
        .Bone("FootR", "LegR", new(0, -0.34f, 0))
        .Bone("Weapon", "HandR", new(0, 0, 0.05f))
        .Bone("Cloak", "Body", new(0, 0.42f, -0.24f))
        .Bone("Cloak2", "Cloak", new(0, -0.26f, -0.06f))
        .Bone("Cloak3", "Cloak2", new(0, -0.26f, -0.06f));

    /// <summary>
    /// Keys are a share of the clip's length followed by x, y and z, as an offset from rest for
    /// Move and as degrees for Turn. The first and last keys are equal so that the loop has no
    /// jump. Left and right legs and feet do the same half a cycle apart: FootL bends to 52 at 0.75
    /// and FootR at 0.25. The hips rise twice in a cycle, once for each step, and each arm swings
    /// against the leg on its side.
    /// </summary>
    public static readonly Clip Walk = new Clip("Walk", 0.62f)
        .Move("Hips", (0, 0, -0.03f, 0), (0.25f, 0, 0.05f, 0), (0.5f, 0, -0.03f, 0), (0.75f, 0, 0.05f, 0), (1, 0, -0.03f, 0))
        .Turn("Hips", (0, 6, -8, 0), (0.5f, 6, 8, 0), (1, 6, -8, 0))
        .Turn("Body", (0, 4, 14, 0), (0.5f, 4, -14, 0), (1, 4, 14, 0))
        .Turn("Head", (0, -6, -6, 0), (0.25f, -10, 0, 0), (0.5f, -6, 6, 0), (0.75f, -10, 0, 0), (1, -6, -6, 0))
        .Turn("LegL", (0, -42, 0, 0), (0.5f, 38, 0, 0), (1, -42, 0, 0))
        .Turn("LegR", (0, 38, 0, 0), (0.5f, -42, 0, 0), (1, 38, 0, 0))
        .Turn("FootL", (0, 4, 0, 0), (0.5f, 26, 0, 0), (0.75f, 52, 0, 0), (1, 4, 0, 0))
        .Turn("FootR", (0, 26, 0, 0), (0.25f, 52, 0, 0), (0.5f, 4, 0, 0), (1, 26, 0, 0))
        .Turn("ArmL", (0, 48, 0, -14), (0.5f, -52, 0, -14), (1, 48, 0, -14))
        .Turn("ArmR", (0, -52, 0, 14), (0.5f, 48, 0, 14), (1, -52, 0, 14))
        .Turn("HandL", (0, -20, 0, 0), (0.5f, -46, 0, 0), (1, -20, 0, 0))
        .Turn("HandR", (0, -46, 0, 0), (0.5f, -20, 0, 0), (1, -46, 0, 0));

    /// <summary>
    /// A slow breath: the body sinks by 0.025 and comes back, with first and last keys equal for
    /// the loop. Hips and legs have no keys here.
    /// </summary>
    public static readonly Clip Idle = new Clip("Idle", 1.6f)
        .Move("Body", (0, 0, 0, 0), (0.5f, 0, -0.025f, 0), (1, 0, 0, 0))
        .Turn("Body", (0, 2, 0, 0), (0.5f, 5, 0, 0), (1, 2, 0, 0))
        .Turn("Head", (0, -2, 5, 0), (0.5f, -5, -3, 0), (1, -2, 5, 0))
        .Turn("ArmL", (0, 6, 0, -16), (0.5f, 2, 0, -22), (1, 6, 0, -16))
        .Turn("ArmR", (0, -8, 0, 16), (0.5f, -14, 0, 22), (1, -8, 0, 16))
        .Turn("HandR", (0, -38, 0, 0), (0.5f, -44, 0, 0), (1, -38, 0, 0));

    /// <summary>
    /// Plays once. The body winds up to 46 degrees at 0.3 and is through at -44 by 0.48, which is
    /// 90 degrees in 0.18 of 0.55 seconds, or about a tenth of a second. It then holds until 0.62
    /// before it recovers. The sword arm and hand start and end close to their pose in Idle, so
    /// going back to that clip shows little jump.
    /// </summary>
    public static readonly Clip Strike = new Clip("Strike", 0.55f, Wrap.Once)
        .Turn("Body", (0, 0, 0, 0), (0.3f, -8, 46, 0), (0.48f, 22, -44, 0), (0.62f, 20, -40, 0), (1, 0, 0, 0))
        .Turn("ArmR", (0, -10, 0, 16), (0.3f, -150, 0, 34), (0.48f, -38, 0, 12), (0.62f, -30, 0, 10), (1, -10, 0, 16))
        .Turn("HandR", (0, -38, 0, 0), (0.3f, -70, 0, 0), (0.48f, -8, 0, 0), (1, -38, 0, 0))
        .Turn("LegL", (0, 0, 0, 0), (0.3f, 20, 0, 0), (0.5f, -30, 0, 0), (1, 0, 0, 0));

    /// <summary>
    /// The meshes are made once and shared by the figures that use them. Place compares with this
    /// very object to decide on the cloak.
    /// </summary>
    public static readonly Mesh Hero = MakeHero();
    public static readonly Mesh Goblin = MakeGoblin();
    public static readonly Mesh Sword = MakeSword();

    /// <summary>A figure on its feet at a place, with a shadow and all clips.</summary>
    public static ClipPlayer Place(Mesh mesh, Vector3 position, float yaw, string clip = "Idle", float scale = 1, bool armed = false, int layer = 0)
    {
        var figure = new SceneObject(mesh.Name) { Layer = layer };
        figure.Transform.Position = position;
        figure.Transform.LocalEuler = new(0, yaw, 0);
        figure.Transform.LocalScale = new(scale);
        // Build returns the bones of this one figure by name, so figures with the same rig can
        // hold different poses.
        var skeleton = Rig.Build(figure);
        var skin = figure.Add<SkinnedRenderer>();
        skin.Mesh = mesh;
        // A new material for each figure, so that a change to one does not colour the others.
        skin.SharedMaterial = new Material(Shader.Character, mesh.Name);
        if (armed)
        {
            // The sword hangs from the Weapon bone, a child of the right hand, and so follows the
            // arm through the clips. It gets the layer of the figure, since a camera that picks by
            // layer would otherwise show one without the other.
            var weapon = new SceneObject("Sword", skeleton["Weapon"]) { Layer = layer }.Add<MeshRenderer>();
            weapon.Mesh = Sword;
            weapon.SharedMaterial = new Material(Shader.Character, "Sword");
            // The blade is modelled along y; 80 degrees about x tips it almost level, to point
            // forward out of the fist.
            weapon.Transform.LocalEuler = new(80, 0, 0);
        }
        // Only the hero's mesh has a sheet on the cloak bones. The goblin has the same bones, but
        // nothing is drawn on them.
        if (mesh == Hero) skeleton["Cloak"].Object.Add<Cloth>();
        var player = figure.Add<ClipPlayer>();
        player.Add(Idle);
        player.Add(Walk);
        player.Add(Strike);
        // The name must be that of a clip added above: Idle, Walk or Strike.
        player.Play(clip);
        return player;
    }

    /// <summary>
    /// Builds the hero bone by bone. After On, coordinates count from that bone at rest, so the
    /// same small numbers mean different places under different bones. Parts overlap at the joints,
    /// so that no gap opens when they bend: the hips reach up to 0.64 and the body starts at 0.56.
    /// </summary>
    static Mesh MakeHero()
    {
        Color skin = Color.Hex("f2b48c"), tunic = Color.Hex("2f6fd0"), dark = Color.Hex("24427c"), leather = Color.Hex("7a4a2c"), gold = Color.Hex("f2b632"), hair = Color.Hex("d9771f");
        var b = new MeshBuilder { Foot = 0.22f };
        b.On(Rig, "Hips").Paint(dark).Lathe(8, (0.2f, -0.1f), (0.27f, 0), (0.27f, 0.12f));
        b.On(Rig, "Body").Paint(tunic).Lathe(8, (0.31f, -0.06f), (0.29f, 0.12f), (0.33f, 0.32f), (0.24f, 0.46f), (0.12f, 0.5f));
        // The belt is about 0.03 wider than the tunic at this height, and so lies over it instead
        // of flickering through it.
        b.Paint(leather).Lathe(8, (0.31f, 0.02f), (0.325f, 0.05f), (0.325f, 0.1f), (0.3f, 0.13f));
        b.Paint(gold).Box(new(0, 0.08f, 0.31f), new(0.13f, 0.12f, 0.06f), edge: 0.02f);
        b.On(Rig, "Head");
        // This is a setting of the builder and stays on until it is cleared, so it is switched off
        // again before the eyes and hair.
        b.IsRound = true;
        b.Paint(skin).Ball(new(0, 0.3f, 0), new(0.33f, 0.33f, 0.31f), 10, 7);
        b.Paint(skin.Shade(-0.08f)).Ball(new(0, 0.24f, 0.31f), new(0.05f, 0.06f, 0.06f), 6, 4);
        b.IsRound = false;
        // The head's surface is at about z = 0.285 here and the eyes reach 0.30, so just a thin
        // part of them stands out. The face looks along +z.
        b.Paint(Color.Hex("2a1c24")).Ball(new(-0.13f, 0.31f, 0.265f), new(0.035f, 0.065f, 0.035f), 6, 4).Ball(new(0.13f, 0.31f, 0.265f), new(0.035f, 0.065f, 0.035f), 6, 4);
        b.Paint(hair).Lathe(9, (0.35f, 0.42f), (0.37f, 0.48f), (0.32f, 0.62f), (0.16f, 0.73f), (0, 0.75f));
        b.Box(new(0, 0.32f, -0.17f), new(0.64f, 0.44f, 0.34f), 1, 0.1f);
        // At is given a place in the space of the whole figure, which is why the rest position of
        // the head is added by hand.
        b.Paint(hair.Shade(0.12f)).At(Rig.PlaceOf("Head") + new Vector3(0.07f, 0.56f, 0.25f), new(-30, 0, -14)).Box(default, new(0.46f, 0.16f, 0.2f), 0.8f, 0.05f);
        foreach (var side in new[] { "L", "R" })
        {
            // Mirrors x for the left side, in step with the rig, where the L bones have negative
            // x.
            var way = side == "L" ? -1 : 1;
            b.On(Rig, "Arm" + side).Paint(tunic.Shade(0.08f)).Ball(new(0, -0.02f, 0), new(0.14f, 0.14f, 0.14f), 7, 5);
            b.Paint(tunic).Bar(new(0, 0, 0), new(0.09f * way, -0.28f, 0), 0.1f, 0.085f);
            b.On(Rig, "Hand" + side).Paint(leather).Bar(new(-0.02f * way, 0.06f, 0), new(0, -0.06f, 0), 0.1f, 0.12f, 7);
            b.Paint(skin).Ball(new(0, -0.12f, 0.01f), new(0.125f, 0.12f, 0.13f), 7, 5);
            b.On(Rig, "Leg" + side).Paint(dark).Bar(new(0, 0.02f, 0), new(0, -0.3f, 0), 0.13f, 0.1f, 7);
            b.On(Rig, "Foot" + side).Paint(leather).Lathe(7, (0.12f, -0.1f), (0.13f, 0.08f));
            // The underside is at -0.11 - 0.07 = -0.18 from the foot bone, which is the floor at
            // rest.
            b.Paint(leather.Shade(-0.15f)).Box(new(0, -0.11f, 0.06f), new(0.22f, 0.14f, 0.36f), 0.85f, 0.04f);
        }
        b.On(Rig, "Cloak");
        // Gives a point of the cloak its two bones and a weight by how far it hangs below the top,
        // counted in steps of 0.26, the drop from one cloak bone to the next. At 0.75 steps the
        // result is Cloak, Cloak2 and 0.25; at 1.4 steps it is Cloak2, Cloak3 and 0.4. The sheet
        // is the last shape, so nothing else is bent this way.
        b.Bend = point => ((Rig.PlaceOf("Cloak").Y - point.Y) / 0.26f) switch
        {
            < 1 and var down => (Rig["Cloak"], Rig["Cloak2"], MathF.Max(0, down - 0.5f)),
            var down => (Rig["Cloak2"], Rig["Cloak3"], down - 1),
        };
        b.Paint(Color.Hex("c8324a")).Sheet(4, 6, 0.07f, (x, y) =>
        {
            // x and y run from 0 to 1 across and down the sheet. Half the width grows from 0.26 at
            // the shoulders to 0.4 at the hem, and the sine pushes the middle back by 0.1. The
            // middle of the hem is at (0, -0.8, -0.34) from the bone.
            var width = 0.26f + 0.14f * y;
            return new(width * (2 * x - 1), -0.8f * y, -0.22f * y - 0.1f * MathF.Sin(x * MathF.PI) - 0.02f);
        });
        return b.Build("Hero");
    }

    /// <summary>
    /// Uses the same rig as the hero, so the clips fit without change; only the shapes around the
    /// bones differ.
    /// </summary>
    static Mesh MakeGoblin()
    {
        Color skin = Color.Hex("6fb53c"), light = Color.Hex("a5d860"), cloth = Color.Hex("7b4a3a"), dark = Color.Hex("4c2c2a");
        var b = new MeshBuilder { Foot = 0.25f };
        b.On(Rig, "Hips").Paint(cloth).Lathe(7, (0.27f, -0.16f), (0.24f, 0.12f));
        b.On(Rig, "Body").Paint(skin).Lathe(8, (0.24f, -0.02f), (0.33f, 0.12f), (0.29f, 0.34f), (0.14f, 0.46f));
        b.Paint(dark).At(Rig.PlaceOf("Body"), new(0, 0, 34)).Box(new(0.06f, 0.2f, 0), new(0.08f, 0.72f, 0.66f), 1, 0.03f);
        b.On(Rig, "Head");
        b.IsRound = true;
        b.Paint(skin).Ball(new(0, 0.24f, 0), new(0.4f, 0.31f, 0.34f), 10, 7);
        b.Paint(light).Ball(new(0, 0.14f, 0.14f), new(0.28f, 0.16f, 0.24f), 8, 5);
        b.IsRound = false;
        b.Paint(Color.Hex("fff2a0"), 0.7f).Ball(new(-0.15f, 0.3f, 0.28f), new(0.085f, 0.085f, 0.06f), 7, 5).Ball(new(0.15f, 0.3f, 0.28f), new(0.085f, 0.085f, 0.06f), 7, 5);
        // The pupils end at z = 0.355 and the eyes at 0.34, so they stand 0.015 in front.
        b.Paint(Color.Hex("301018")).Box(new(-0.14f, 0.3f, 0.34f), new(0.045f, 0.09f, 0.03f)).Box(new(0.14f, 0.3f, 0.34f), new(0.045f, 0.09f, 0.03f));
        b.Paint(Color.White).At(Rig.PlaceOf("Head") + new Vector3(0.12f, 0.12f, 0.36f)).Lathe(4, (0.04f, -0.02f), (0, 0.12f));
        // The second tooth has no Paint of its own, because the white of the first still holds.
        b.At(Rig.PlaceOf("Head") + new Vector3(-0.12f, 0.12f, 0.36f)).Lathe(4, (0.04f, -0.02f), (0, 0.12f));
        foreach (var side in new[] { "L", "R" })
        {
            var way = side == "L" ? -1 : 1;
            // The ears belong to the head, so it has to be chosen again here: on the second round
            // the last bone in use is the left foot.
            b.On(Rig, "Head").Paint(skin.Shade(0.1f)).Bar(new(0.34f * way, 0.28f, 0), new(0.82f * way, 0.46f, -0.1f), 0.13f, 0.01f, 5);
            b.On(Rig, "Arm" + side).Paint(skin).Bar(new(-0.04f * way, 0, 0), new(0.09f * way, -0.28f, 0), 0.1f, 0.08f);
            b.On(Rig, "Hand" + side).Paint(dark).Lathe(7, (0.11f, -0.04f), (0.1f, 0.06f)).Paint(light).Ball(new(0, -0.12f, 0.01f), new(0.13f, 0.12f, 0.13f), 7, 5);
            b.On(Rig, "Leg" + side).Paint(skin).Bar(new(0, 0.02f, 0), new(0, -0.3f, 0), 0.12f, 0.09f, 6);
            b.On(Rig, "Foot" + side).Paint(light).Box(new(0, -0.11f, 0.09f), new(0.24f, 0.13f, 0.4f), 0.8f, 0.04f);
        }
        return b.Build("Goblin");
    }

    /// <summary>
    /// The origin lies inside the grip, which runs from -0.14 to 0.1, because that point sits on
    /// the Weapon bone. The blade starts at 0.15, above the guard, and its tip is at 1.01.
    /// </summary>
    static Mesh MakeSword()
    {
        var b = new MeshBuilder();
        b.Paint(Color.Hex("6a3c24")).Lathe(6, (0.035f, -0.14f), (0.035f, 0.1f));
        b.Paint(Color.Hex("f2b632")).Ball(new(0, -0.17f, 0), new(0.06f, 0.06f, 0.06f), 6, 4).Box(new(0, 0.12f, 0), new(0.34f, 0.07f, 0.1f), 1, 0.02f);
        b.Paint(Color.Hex("cfe4f5")).At(new(0, 0.15f, 0)).Plate(0.05f, 0.06f, new(-0.08f, 0), new(-0.1f, 0.62f), new(0, 0.86f), new(0.1f, 0.62f), new(0.08f, 0));
        return b.Build("Sword");
    }
}
