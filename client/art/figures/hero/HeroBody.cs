/*
 * Builds the hero's meshes from simple shapes in code and dresses his figure with them. For the
 * one asset it knows, Hero returns a Figure: its Ahead step asks for the skins, and its Finish
 * step, Assemble, asks for the same ones and hangs them on the skeleton as named parts. The shape
 * methods measure from the bones of Rig, so a bone and the shapes around it move together. A head
 * is a chain of four meshes, whose order must match the four materials from Face.
 */
namespace View;

/// <summary>
/// The hero as he comes into the world. His clothes hang on the same bones and take the place of his own: "Body" is the
/// trunk with the upper arms, "Arms" the forearms with the hands, "Legs" the rest. The middle of his head is the bone
/// "Helmet"; the head is an egg of 0.34 by 0.34 by 0.32 around it.
/// </summary>
static class HeroBody
{
    /// <summary>
    /// Cloak2 and Cloak3 each sit 0.26 below their parent. The sheet in Cloak() is 0.78 long, three
    /// such steps, and its Bend divides by 0.26, so these numbers must change together.
    /// </summary>
    public static readonly Body Body = Body.Biped(more: rig => rig
        .Bone("Helmet", "Head", new(0, 0.3f, 0))
        .Bone("HairTop", "Head", new(0, 0.3f, 0))
        .Bone("Backpack", "UpperBack", new(0, 0, -0.26f))
        .Bone("Cloak", "UpperBack", new(0, 0.1f, -0.22f))
        .Bone("Cloak2", "Cloak", new(0, -0.26f, -0.05f))
        .Bone("Cloak3", "Cloak2", new(0, -0.26f, -0.05f)));

    /// <summary>
    /// One material shared by trunk, arms, legs, facial hair and the third slot of both faces: a
    /// colour set on it shows on them all.
    /// </summary>
    static readonly Material s_cloth = new(Shader.Hero, "hero");

    public static Rig Rig => Body.Rig;

    [FigureFamily]
    static Figure? Hero(CharacterAsset asset) => asset != CharacterAsset.Vuvuzi ? null : new(Body, b => b, HeroMoves.All)
    {
        Muzzle = ("Hand_Right_001", new(0, 0, 0.4f)),
        Ahead = () =>
        {
            // The results are dropped here; what counts is that the names and builders are those
            // Assemble asks for later.
            OwnSkins();
            Head(isFemale: false);
            Head(isFemale: true);
        },
        Finish = Assemble,
    };

    static (Mesh Body, Mesh Arms, Mesh Legs, Mesh Cloak) OwnSkins() =>
        (Figures.Skin("HeroBody", Trunk), Figures.Skin("HeroArms", Arms), Figures.Skin("HeroLegs", Legs), Figures.Skin("HeroCloak", Cloak));

    static void Assemble(SceneObject hero, Skeleton skeleton)
    {
        var own = OwnSkins();
        Figures.Wear(hero, "Body", skeleton, own.Body, s_cloth);
        Figures.Wear(hero, "Arms", skeleton, own.Arms, s_cloth);
        Figures.Wear(hero, "Legs", skeleton, own.Legs, s_cloth);
        var cloak = Figures.Wear(hero, "Cloak", skeleton, own.Cloak, new Material(Shader.Hero, "cloak") { Color = Color.Hex("c8324a") });
        // Whoever hides the cloth hides the cloak.
        cloak.Object.Add<Cloth>().Root = skeleton["Cloak"];
        // Both heads are worn at once and the female one starts hidden, so showing the other is a
        // matter of ActiveSelf. Face makes new materials at each call, except s_cloth, so one head
        // can be recoloured without the other.
        Figures.Wear(hero, "HeadM", skeleton, Head(isFemale: false), Face());
        Figures.Wear(hero, "HeadF", skeleton, Head(isFemale: true), Face()).Object.ActiveSelf = false;
        Figures.Wear(hero, "FacialHair", skeleton, null, s_cloth);
        // These two hang on Head, so they need the 0.3 that lifts them to the middle of the skull.
        // HairTop is a bone that already stands there.
        foreach (var hair in (ReadOnlySpan<string>)["HairFront", "HairFull"]) new SceneObject(hair, skeleton["Head"]).Add<MeshRenderer>().Transform.LocalPosition = new(0, 0.3f, 0);
        skeleton["HairTop"].Object.Add<MeshRenderer>();
    }

    /// <summary>One body serves all heroes; women's shoulders are narrower.</summary>
    public static void SetShoulders(Transform armature, bool isFemale)
    {
        foreach (var name in (ReadOnlySpan<string>)["Arm_Right_001", "Arm_Left_001"])
        {
            // Measured from the rig at each call and not from the transform, so repeated calls
            // don't narrow the shoulders further and a factor of 1 restores them. An arm 0.2 to
            // the side goes to 0.168 for a woman.
            var place = Rig.PlaceOf(name) - Rig.PlaceOf("UpperBack");
            armature.FindDeep(name)!.LocalPosition = place * new Vector3(isFemale ? 0.84f : 1, 1, 1);
        }
    }

    /// <summary>
    /// In the order in which Head chains its meshes: skull, irises, features, brows. Find returns
    /// null for a name missing from its table, so both names here must stay in it.
    /// </summary>
    static Material[] Face() => [HeroLooks.Find("skin_tanned")!, HeroLooks.Find("eyes_brown")!, s_cloth, new(Shader.Hero, "brows") { Color = Color.Hex("6a4038") }];

    static MeshBuilder Trunk(MeshBuilder b)
    {
        Color shirt = Color.Hex("e9dcc0"), leather = Color.Hex("8a5630"), gold = Color.Hex("f2b632");
        b.Paint(shirt).Tube(Rig, 9,
            ("Hip", new(0, -0.05f, 0), 0.25f, 0.86f),
            ("LowerBack", new(0, 0.02f, 0), 0.27f, 0.86f),
            ("MiddleBack", new(0, 0.03f, 0), 0.285f, 0.86f),
            ("UpperBack", new(0, 0.02f, 0), 0.3f, 0.82f),
            ("UpperBack", new(0, 0.12f, 0), 0.2f, 0.9f),
            ("UpperBack", new(0, 0.18f, 0), 0.1f, 1));
        // The belt is wider than the shirt under it, 0.285 against less than 0.27 at its lower
        // edge, or the shirt would cover it.
        b.Paint(leather).Tube(Rig, 9, ("LowerBack", new(0, -0.04f, 0), 0.285f, 0.88f), ("LowerBack", new(0, 0.05f, 0), 0.295f, 0.88f));
        b.On(Rig, "LowerBack").Paint(gold).Box(new(0, 0, 0.26f), new(0.12f, 0.11f, 0.05f), edge: 0.02f);
        return b.Pair((way, side) => b.Paint(shirt.Shade(-0.04f)).Tube(Rig, 7,
            ($"Arm_{side}_001", new(-0.07f * way, 0.03f, 0), 0.1f),
            ($"Arm_{side}_001", new(0.01f * way, 0, 0), 0.125f),
            ($"Arm_{side}_001", new(0.04f * way, -0.16f, 0), 0.105f),
            ($"Arm_{side}_002", new(0, 0, 0), 0.085f)));
    }

    static MeshBuilder Arms(MeshBuilder b) => b.Pair((way, side) =>
    {
        Color leather = Color.Hex("8a5630");
        // Begins inside the sleeve from Trunk: radius 0.075 at 0.17 below the shoulder joint,
        // where the sleeve still has about 0.1. The overlap hides the seam between the two skins.
        b.Paint(Color.Hex("e9dcc0").Shade(-0.12f)).Tube(Rig, 6,
            ($"Arm_{side}_001", new(0.05f * way, -0.17f, 0), 0.075f),
            ($"Arm_{side}_002", 0.08f),
            ($"Arm_{side}_002", new(0.02f * way, -0.14f, 0), 0.08f));
        b.Paint(leather.Shade(0.1f)).Tube(Rig, 7, ($"Arm_{side}_002", new(0.015f * way, -0.09f, 0), 0.105f), ($"Arm_{side}_002", new(0.03f * way, -0.19f, 0), 0.095f));
        b.Paint(leather).Fist(Rig, side, 0.125f);
    });

    static MeshBuilder Legs(MeshBuilder b)
    {
        Color trousers = Color.Hex("4f6a9c"), boots = Color.Hex("7a4a2c");
        // The top ring, 0.25 at 0.05 above the hip, ends inside the shirt, which is already wider
        // there, so no gap shows at the waist.
        b.Paint(trousers).Tube(Rig, 8, ("Hip", new(0, -0.1f, 0), 0.2f, 0.86f), ("Hip", new(0, -0.03f, 0), 0.255f, 0.86f), ("Hip", new(0, 0.05f, 0), 0.25f, 0.86f));
        return b.Pair((way, side) =>
        {
            b.Paint(trousers).Tube(Rig, 7,
                ($"Leg_{side}_001", new(-0.01f * way, 0, 0), 0.13f),
                ($"Leg_{side}_001", new(0, -0.12f, 0), 0.125f),
                ($"Leg_{side}_002", 0.11f),
                ($"Leg_{side}_002", new(0, -0.08f, 0), 0.1f));
            Boot(b, Rig, side, boots);
        });
    }

    /// <summary>A sturdy boot from the shin down, with its sole on the ground.</summary>
    public static void Boot(MeshBuilder b, Rig rig, string side, Color color, float size = 1)
    {
        // The height of the foot bone above the ground. With 0.1 the upper reaches from 0.13 down
        // to 0.03 and the sole from 0.05 to 0, so they overlap by 0.02. These heights leave out
        // size, which keeps a larger boot on the ground too.
        var low = rig.PlaceOf($"Foot_{side}_001").Y;
        b.Paint(color).Tube(rig, 7,
            ($"Leg_{side}_002", new(0, -0.07f * size, 0), 0.125f * size),
            ($"Leg_{side}_002", new(0, -0.12f * size, 0), 0.12f * size),
            ($"Foot_{side}_001", new(0, 0, 0), 0.105f * size));
        b.On(rig, $"Foot_{side}_001").Paint(color.Shade(-0.06f)).Box(new(0, 0.03f - low / 2, 0.055f * size), new(0.23f * size, low, 0.36f * size), 0.84f, 0.04f * size);
        b.Paint(color.Shade(-0.3f)).Box(new(0, 0.025f - low, 0.06f * size), new(0.25f * size, 0.05f, 0.39f * size));
    }

    static MeshBuilder Cloak(MeshBuilder b)
    {
        b.At(Rig.PlaceOf("Cloak"));
        // Counts the way down in steps of 0.26 to choose two neighbouring bones and the blend
        // between them. A point 0.13 down gives 0.5 and stays with Cloak; one 0.39 down gives 1.5,
        // halfway between Cloak2 and Cloak3.
        b.Bend = point => ((Rig.PlaceOf("Cloak").Y - point.Y) / 0.26f) switch
        {
            < 1 and var down => (Rig["Cloak"], Rig["Cloak2"], MathF.Max(0, down - 0.5f)),
            var down => (Rig["Cloak2"], Rig["Cloak3"], down - 1),
        };
        // The divisor is the width of the sheet at that height, so x runs from 0 to 1 from edge to
        // edge although the cloak flares: at the hem 0.5 + 0.4 / 0.8 is 1. Change it together with
        // the half width 0.25 + 0.15 * y below.
        b.Unwrap = point => (Rig.PlaceOf("Cloak").Y - point.Y) / 0.78f is var down ? new(0.5f + point.X / (0.5f + 0.3f * down), down) : default;
        b.Paint(Color.White).Sheet(4, 6, 0.06f, (x, y) => new((0.25f + 0.15f * y) * (2 * x - 1), -0.78f * y, -0.2f * y - 0.1f * MathF.Sin(x * MathF.PI) - 0.02f));
        (b.Bend, b.Unwrap) = (null, null);
        return b;
    }

    /// <summary>White skin that takes the colour of its material, then the eyes in theirs, then all that keeps its own.</summary>
    static Mesh Head(bool isFemale) => Figures.Skin(isFemale ? "HeroHeadF" : "HeroHeadM", b => Skull(b, isFemale), () => Irises(isFemale, Features(isFemale)));

    static MeshBuilder Skull(MeshBuilder b, bool isFemale)
    {
        b.IsRound = true;
        b.On(Rig, "Helmet").Paint(Color.White).Ball(default, new(0.34f, 0.34f, 0.32f), 11, 7);
        b.Ball(new(0, isFemale ? -0.19f : -0.18f, 0.07f), isFemale ? new(0.14f, 0.125f, 0.16f) : new(0.22f, 0.155f, 0.21f), 8, 5);
        b.Paint(Color.White.Shade(-0.04f)).Ball(new(0, -0.05f, 0.33f), isFemale ? new(0.04f, 0.04f, 0.045f) : new(0.058f, 0.055f, 0.06f), 6, 4);
        b.IsRound = false;
        return b.Pair((way, _) =>
        {
            b.On(Rig, "Helmet").Paint(Color.White.Shade(-0.06f)).Ball(new(0.34f * way, -0.03f, -0.01f), new(0.05f, 0.085f, 0.06f), 6, 4);
        });
    }

    /// <summary>
    /// Just inside the skull: the squares of 0.132/0.34, 0.015/0.34 and 0.278/0.32 add up to about
    /// 0.91, where 1 is the surface. So the rim of the eye is sunk in and doesn't float.
    /// </summary>
    static Vector3 EyePlace(int way) => new(0.132f * way, 0.015f, 0.278f);

    static MeshBuilder AtEye(MeshBuilder b, int way, bool isFemale)
    {
        // Leaves the builder in the frame of the eye, turned outwards and scaled, so the sizes
        // that follow are in eye units: 1.28 is about 0.10 high for a man.
        b.Bone = Rig["Helmet"];
        return b.At(Rig.PlaceOf("Helmet") + EyePlace(way), new(-3, 18 * way, 0), isFemale ? 0.086f : 0.08f);
    }

    static Mesh Irises(bool isFemale, Mesh next)
    {
        var b = new MeshBuilder().Paint(Color.White, 0.3f);
        return b.Pair((way, _) => AtEye(b, way, isFemale).Dome(new(-0.14f * way, -0.02f, 0.25f), new(0.7f, 0.94f, 0.3f), 8)).Build("HeroEyes", next);
    }

    static Mesh Features(bool isFemale)
    {
        var b = new MeshBuilder();
        b.Pair((way, _) =>
        {
            // The layers must rise one above the other to be seen: the white reaches 0.45 forward,
            // the iris from Irises 0.55, the pupil 0.62 and the glint 0.67.
            AtEye(b, way, isFemale).Paint(Color.White, 0.35f).Dome(default, new(1, 1.28f, 0.45f), 9);
            b.Paint(Color.Hex("1c1222")).Dome(new(-0.14f * way, -0.02f, 0.34f), new(0.42f, 0.64f, 0.28f), 7);
            // The 0.05 isn't multiplied by way, so the glint falls on the same side of both
            // pupils, as from one light.
            b.Paint(Color.White, 1).Dome(new(0.05f - 0.14f * way, 0.4f, 0.52f), new(0.2f, 0.22f, 0.15f), 5);
            // Leaves only this side's callback; the mouth below is built for men as well.
            if (!isFemale) return;
            // Lashes at the outer corners.
            b.On(Rig, "Helmet", EyePlace(way)).Paint(Color.Hex("2a1c24"));
            b.Spike(new(0.05f * way, 0.075f, 0.02f), new(0.135f * way, 0.115f, -0.005f), 0.024f, 4).Spike(new(0.07f * way, 0.04f, 0.01f), new(0.14f * way, 0.065f, -0.02f), 0.02f, 4);
        });
        var (wide, low) = isFemale ? (0.055f, 0.034f) : (0.085f, 0.038f);
        b.On(Rig, "Helmet", new(0, -0.135f, 0.285f), new(14, 0, 0))
            .Paint(Color.Hex("6e1f2c")).Plate(0.03f, 0.006f, new(-wide, 0.005f), new(wide, 0.005f), new(wide * 0.6f, -low), new(-wide * 0.6f, -low));
        // Thicker than the dark plate behind it, 0.038 against 0.03, so the teeth stand out in
        // front.
        b.Paint(Color.White, 0.2f).Plate(0.038f, 0.004f, new(-wide * 0.7f, 0.003f), new(wide * 0.7f, 0.003f), new(wide * 0.6f, -0.011f), new(-wide * 0.6f, -0.011f));
        return b.Build("HeroFeatures", Brows(isFemale));
    }

    /// <summary>In the colour of the hair.</summary>
    static Mesh Brows(bool isFemale)
    {
        var b = new MeshBuilder().Paint(Color.White.Shade(-0.12f));
        return b.Pair((way, _) => b.On(Rig, "Helmet", new(0.135f * way, isFemale ? 0.155f : 0.135f, isFemale ? 0.275f : 0.285f), new(-22, 14 * way, (isFemale ? -4 : 8) * way))
            .Box(default, isFemale ? new(0.1f, 0.02f, 0.04f) : new(0.14f, 0.042f, 0.05f), 0.8f)).Build("HeroBrows");
    }
}
