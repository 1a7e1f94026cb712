/*
 * Makes the two companions that share HeroBody.Body, the Monkey King and the Skybound one, each
 * with clips of its own. Likeness picks the asset and hands Wearing a clip set, an accessory set
 * name, a back piece and a way to fill the hands. Wearing carves a plain head and the back piece
 * into the mesh, and its Finish callback then dresses the figure with the set's armour, helmet and
 * weapons. The Skybound figure also passes Hover, whose state names match the clips of s_skyMoves.
 */
using static View.Stances;

namespace View;

/// <summary>Likenesses of the hero that some sets call to his side: his own body, in the clothes of that set.</summary>
static class Likenesses
{
    static readonly Moves s_monkeyMoves = new(HeroBody.Body, m =>
    {
        var staff = Ready.Right(60, -10, 0.7f).AimRight(60, 50);
        m.Breathe("Idle", 1.2f, staff);
        m.Loop("RunMonkey", 0.56f, t => HeroMoves.Monkey(t, Pose.Rest));
        // A sweep from the side: the staff's aim goes from 150 through -40 to -130. The second
        // attack falls from above instead, with the right arm at 120, then -20, then -40.
        m.Blow("AttackMonkey", 0.6f, staff, DrawnRight.Right(80, 30, 0.7f).AimRight(150, 30), StruckLeft.Right(-16, -8, 0.97f).AimRight(-40, 0).Left(80, 0, 0.8f), StruckLeft.Right(-50, -14, 0.84f).AimRight(-130, 0).Left(86, 0, 0.8f), 0.22f);
        m.Blow("AttackMonkey2", 0.6f, staff, Reared.Right(10, 120, 0.76f).AimRight(4, 170).Left(0, 116, 0.74f), Bowed.Right(-8, -20, 0.96f).AimRight(-6, 30).Left(-12, -24, 0.94f), Bowed.Right(-8, -40, 0.9f).AimRight(-6, 20).Left(-12, -44, 0.9f), 0.22f);
        m.Loop("TauntMonkey", 1.2f, t => staff.Hips(0.06f * Gait.Sin(t), -0.12f).Spine(4, -16 * Gait.Sin(t), 9 * Gait.Sin(t)).Look(-10, 10, 18 * Gait.Sin(t)).Left(40, 60 + 14 * Gait.Sin(2 * t), 0.4f));
    }, "Armature|");

    static readonly Moves s_skyMoves = new(HeroBody.Body, m =>
    {
        m.Loop("Idle", 1.6f, t => Hovering(t, 0));
        m.Loop("Fly", 1, t => Hovering(t, 16));
        // Built on Hovering(0, 0), so the figure holds a height of 0.3 through the shot instead of
        // bobbing. ShootLeft mirrors it by flipping the spine's turn and using the left arm.
        m.Blow("ShootRight", 0.4f, Hovering(0, 0), Hovering(0, 0).Spine(0, 16).Right(0, 0, 0.7f), Hovering(0, 0).Spine(4, -16).Right(-4, 8, 1).AimRight(0, 8), Hovering(0, 0).Spine(-6, 0).Right(0, 30, 0.8f).AimRight(0, 60), 0.25f);
        m.Blow("ShootLeft", 0.4f, Hovering(0, 0), Hovering(0, 0).Spine(0, -16).Left(0, 0, 0.7f), Hovering(0, 0).Spine(4, 16).Left(-4, 8, 1).AimLeft(0, 8), Hovering(0, 0).Spine(-6, 0).Left(0, 30, 0.8f).AimLeft(0, 60), 0.25f);
    });

    /// <summary>
    /// The sine carries the body between 0.24 and 0.36, and the feet follow cosine and sine, so
    /// they drift out of step. The head tilts back by 0.7 of the lean: 16 in flight gives -11.2.
    /// </summary>
    static Pose Hovering(float t, float lean) =>
        Pose.Rest.At(0, 0.3f + 0.06f * Gait.Sin(t)).Turned(lean).Spine(-4, 4 * Gait.Sin(t)).Look(-lean * 0.7f).Hands(30, -20, 0.7f).AimRight(0, 30).AimLeft(0, 30)
            .FootRight(0.02f, 0.02f + 0.03f * Gait.Cos(t), -0.1f, 50).FootLeft(0.02f, 0.07f + 0.03f * Gait.Sin(t), 0, 40);

    /// <summary>
    /// null means that the asset is not one of these two. The Monkey King passes no rule, so
    /// Wearing adds no state machine for him.
    /// </summary>
    [FigureFamily]
    static Figure? Likeness(CharacterAsset asset) => asset switch
    {
        CharacterAsset.MonkeyKingClone => Wearing(s_monkeyMoves, "MonkeyKing", Mantle, skeleton => Figures.Hold(skeleton, "WeaponPrimary", Staff())),
        CharacterAsset.SkyboundClone => Wearing(s_skyMoves, "Skybound", Wings, skeleton =>
        {
            foreach (var hand in (ReadOnlySpan<string>)["WeaponPrimary", "WeaponOffhand"]) Figures.Hold(skeleton, hand, Crossbow());
        }, Hover),
        _ => null,
    };

    /// <summary>Clothes and helmet are the set's own; the rest is lighter than the hero's, for they come in numbers.</summary>
    static Figure Wearing(Moves moves, string set, Func<MeshBuilder, MeshBuilder> back, Action<Skeleton> arm, Action<SceneObject>? rule = null) => new(HeroBody.Body, b => back(Head(b)), moves)
    {
        Muzzle = ("Hand_Right_001", new(0, 0, 0.4f)),
        Finish = (figure, skeleton) =>
        {
            // part is the slot on the figure, piece the start of the asset name, so Body with
            // Skybound loads Armor_Skybound. A new set needs these three assets and a helmet.
            foreach (var (part, piece) in new[] { ("Body", "Armor"), ("Arms", "Arms"), ("Legs", "Legs") })
            {
                var lent = Resources.Instantiate($"Assets/Accessories/{piece}_{set}");
                Figures.Wear(figure, part, skeleton, lent.Get<MeshRenderer>()!.Mesh, Gear.Material);
                // The object was made just to lend its mesh, which has to be read first; left
                // alone it would stay in the scene.
                lent.DestroyNow();
            }
            var helmet = Resources.Instantiate<Accessory>("Assets/Accessories/Helmet_" + set);
            helmet.Initialize(skeleton[helmet.SocketId]);
            arm(skeleton);
            rule?.Invoke(figure);
        },
    };

    static MeshBuilder Head(MeshBuilder b)
    {
        Color skin = Color.Hex("e8b088"), hair = Color.Hex("7a4a2c");
        b.On(HeroBody.Rig, "Helmet").IsRound = true;
        b.Paint(skin).Ball(default, new(0.33f, 0.34f, 0.31f), 9, 6).Ball(new(0, -0.05f, 0.32f), new(0.055f, 0.05f, 0.06f), 5, 3);
        b.IsRound = false;
        b.Pair((way, _) => b.On(HeroBody.Rig, "Helmet", new(0.13f * way, 0.015f, 0.272f), new(0, 16 * way, 0)).Paint(Color.White, 0.3f).Dome(default, new(0.078f, 0.1f, 0.04f), 6).Paint(Color.Hex("33201c")).Dome(new(-0.01f * way, 0, 0.022f), new(0.042f, 0.06f, 0.035f), 5));
        // Both hair profiles end in an open rim, so IsOpen is on for the two of them and off again
        // before the back piece uses this builder.
        b.IsOpen = true;
        b.On(HeroBody.Rig, "Helmet", new(0, 0.02f, -0.03f), new(-22, 0, 0)).Paint(hair).Lathe(9, (0.345f, 0.1f), (0.29f, 0.25f), (0, 0.37f));
        b.On(HeroBody.Rig, "Helmet", new(0, 0, -0.11f)).Lathe(8, (0.22f, -0.3f), (0.27f, 0.16f));
        b.IsOpen = false;
        return b;
    }

    /// <summary>
    /// The gold plate is narrower and shorter than the red, which leaves a red border, and its 0.07
    /// against 0.05 keeps it from vanishing inside.
    /// </summary>
    static MeshBuilder Mantle(MeshBuilder b) => b.On(HeroBody.Rig, "Cloak", new(0, 0, -0.05f), new(10, 0, 0))
        .Paint(Color.Hex("d8323c")).Plate(0.05f, 0.02f, new(-0.24f, 0.02f), new(0.24f, 0.02f), new(0.34f, -0.62f), new(-0.34f, -0.62f))
        .Paint(Color.Hex("f7c843")).Plate(0.07f, 0.01f, new(-0.16f, 0), new(0.16f, 0), new(0.23f, -0.58f), new(-0.23f, -0.58f));

    static MeshBuilder Wings(MeshBuilder b) => b.Pair((way, _) =>
    {
        b.On(HeroBody.Rig, "Backpack", new(0.06f * way, 0.06f, -0.08f), new(0, 20 * way, 0)).Paint(Color.Hex("f4f8ff"), 0.15f);
        // The left wing lists the mirrored points backwards. Negating x alone would turn their
        // order from clockwise to anticlockwise, unlike the right wing's.
        b.Plate(0.06f, 0.03f, way > 0 ? [new(0, -0.2f), new(0, 0.12f), new(0.62f, 0.5f), new(0.5f, 0.1f), new(0.34f, -0.16f)] : [new(-0.34f, -0.16f), new(-0.5f, 0.1f), new(-0.62f, 0.5f), new(0, 0.12f), new(0, -0.2f)]);
        b.Paint(Color.Hex("3f8ef0"), 0.1f).Bar(new(0, 0, 0), new(0.52f * way, 0.3f, 0), 0.06f, 0.03f, 4);
    });

    static Mesh Staff() =>
        Figures.Skin("LikenessStaff", b => b.Paint(Color.Hex("d8323c")).Lathe(6, (0.07f, -0.62f), (0.07f, 0.72f)).Paint(Color.Hex("f7c843"), 0.15f).Lathe(6, (0.095f, 0.7f), (0.105f, 0.94f)).Lathe(6, (0.105f, -0.84f), (0.095f, -0.6f)));

    static Mesh Crossbow() => Figures.Skin("LikenessCrossbow", b =>
    {
        b.Paint(Color.Hex("b8743c")).Bar(new(0, -0.12f, 0), new(0, 0.46f, 0), 0.06f, 0.045f, 4).Paint(Color.Hex("3f8ef0"), 0.15f);
        b.Pair((way, _) => b.Bar(new(0, 0.42f, 0), new(0.32f * way, 0.28f, 0), 0.05f, 0.035f, 4));
        return b.Paint(Color.Hex("eef4ff"), 0.3f).Spike(new(0, 0.44f, 0), new(0, 0.64f, 0), 0.07f, 4);
    });

    static void Hover(SceneObject figure)
    {
        var player = figure.Get<ClipPlayer>()!;
        var machine = figure.Add<StateMachine>();
        machine.Add("Idle").On("AttackRangedLeft", "ShootLeft", 0.05f).On("AttackRangedRight", "ShootRight", 0.05f).To("Fly", IsMoving);
        machine.Add("Fly").On("AttackRangedLeft", "ShootLeft", 0.05f).On("AttackRangedRight", "ShootRight", 0.05f).To("Idle", m => !IsMoving(m)).OnFrame = m => player["Fly"]!.Speed = MathF.Max(0.6f, m.GetFloat("animationspeed"));
        // Playback follows the attack speed within bounds: 1 gives 2, 0.3 gives 0.6 and is raised
        // to 0.8, 2 gives 4 and is cut to 3. The right hand scales by 2.6, so it reaches the cap
        // at about 1.15 instead of 1.5.
        machine.Add("ShootLeft").On("AttackRangedRight", "ShootRight", 0.05f).AtEnd("Idle").OnFrame = m => player["ShootLeft"]!.Speed = Math.Clamp(m.GetFloat("attackspeedleft") * 2, 0.8f, 3);
        machine.Add("ShootRight").On("AttackRangedLeft", "ShootLeft", 0.05f).AtEnd("Idle").OnFrame = m => player["ShootRight"]!.Speed = Math.Clamp(m.GetFloat("attackspeedright") * 2.6f, 0.8f, 3);

        // Sums both axes, so 0.2 on each counts as moving though neither passes 0.3 alone.
        static bool IsMoving(StateMachine m) => MathF.Abs(m.GetFloat("VelocityX")) + MathF.Abs(m.GetFloat("VelocityY")) > 0.3f;
    }
}
