/*
 * Makes the traders and the squires from Folk descriptions. People maps an asset to Trader, which
 * uses the stout body and adds extra clothes, a tool and a state machine, or to Squire, which uses
 * the small body with helmet, sword and buckler. The traders share the clips of s_smithMoves, but
 * MaskOn and Forge get their states in Work, which is passed for the blacksmith alone. s_blows
 * ties two places together: it sets the hammer poses in the Forge clip and the moments when Work
 * throws sparks.
 */
using static View.Stances;

namespace View;

/// <summary>Those who trade with the hero, and the squires who fight at his side.</summary>
static class Townsfolk
{
    static readonly Color s_gold = Color.Hex("f2b632");
    /// <summary>
    /// Both bodies are read by the initializers of the clip sets further down, so they must stay
    /// above them.
    /// </summary>
    static readonly Body s_stout = Body.Biped(0.85f, 1.05f, 1.15f, 1.2f, 1.15f), s_small = Body.Biped(0.74f, 0.8f, 0.85f, 0.84f, 0.9f);

    /// <summary>When the smith's hammer falls, as shares of his work.</summary>
    static readonly float[] s_blows = [0.22f, 0.46f, 0.7f];
    static readonly Dye s_plain = Dye.Of("5f8fd0", "d9b27c", "8a5a34", "d9b27c", "ffe27a");

    static readonly Moves s_smithMoves = new(s_stout, m =>
    {
        var stance = Pose.Rest.Spine(4, -4).Hands(44, -50, 0.78f).Right(64, -52, 0.84f).AimRight(84, 54);
        // The loop has no key at 1, unlike the one-shot clips, which end on an explicit stance;
        // after 0.75 it heads back to its first pose.
        m.Loop("Idle", 3.2f,
            (0, stance),
            (0.2f, stance.Hips(0, -0.02f).Spine(7, -2).Look(4)),
            (0.4f, stance.Spine(4, 14).Look(0, 22, 5)),
            (0.6f, stance.Spine(4, 12).Look(0, 20, 5)),
            (0.75f, stance.Hips(0, -0.02f).Spine(7, 4)));
        m.Once("Greetings", 1.8f,
            (0, stance),
            (0.2f, stance.Spine(-6, 10).Look(-8, -8, 6).Left(30, 76, 0.95f)),
            (0.34f, stance.Spine(-6, 10).Look(-8, -8, 6).Left(4, 72, 0.95f)),
            (0.48f, stance.Spine(-6, 10).Look(-8, -8, 6).Left(34, 76, 0.95f)),
            (0.62f, stance.Spine(-6, 10).Look(-8, -8, 6).Left(6, 72, 0.95f)),
            (1, stance));
        m.Once("Thanks", 1.6f,
            (0, stance),
            (0.3f, stance.Spine(38).Look(10).Right(-30, -40, 0.7f).Left(70, -40, 0.9f)),
            (0.5f, stance.Spine(40).Look(12).Right(-30, -40, 0.7f).Left(74, -36, 0.9f)),
            (0.75f, stance.Spine(-6).Look(-8)),
            (1, stance));
        m.Once("MaskOn", 1.4f,
            (0, stance),
            (0.25f, stance.Look(-6).Left(-24, 84, 0.62f)),
            (0.45f, stance.Spine(8, -4).Look(10).Left(-30, 58, 0.6f)),
            (0.7f, stance.Spine(8, -4).Look(10)),
            (1, stance));
        var (raised, struck) = (stance.Spine(-8, 8).Right(14, 112, 0.8f).AimRight(6, 150), stance.Hips(0, -0.05f).Spine(22, -6).Look(8).Right(4, -8, 0.95f).AimRight(0, 24));
        // Each blow adds three keys: 0.22 gives raised at 0.12, struck at 0.22 and struck again at
        // 0.26, which holds the hammer down for a moment. For the keys to stay in order, blows
        // must lie more than 0.14 apart and above 0.1.
        m.Once("Forge", 2.7f, [(0, stance), .. s_blows.SelectMany(blow => new[] { (blow - 0.1f, raised), (blow, struck), (blow + 0.04f, struck) }), (1, stance)]);
    });

    static readonly Moves s_squireMoves = new(s_small, m =>
    {
        m.Breathe("Idle", 1.1f, Ready.AimRight(16, 80), 1.3f);
        m.Loop("Run", 0.46f, t => Gait.Run(t, Pose.Rest, 0.36f, 0.28f, 0.08f).SwingLeft(t, 0.9f).SwingRight(t, 0.5f, 0.75f, 0.6f).AimRight(50, 50).AimLeft(-10, 50));
        // A sideways cut: the sword's aim crosses from 130 to -40 and on to -110. Attack3 comes
        // down from overhead instead, the arm going from 120 to -10 and -36.
        m.Blow("Attack1", 0.5f, Ready.AimRight(16, 80), DrawnRight.Right(95, 60, 0.8f).AimRight(130, 70), StruckLeft.Right(-20, -10, 1).AimRight(-40, 0).Left(90, -30, 0.8f), StruckLeft.Right(-46, -30, 0.9f).AimRight(-110, -10).Left(90, -30, 0.8f), 0.22f);
        m.Blow("Attack3", 0.55f, Ready.AimRight(16, 80), Reared.Right(14, 120, 0.8f).AimRight(6, 160).Left(0, 110, 0.7f), Bowed.Right(-6, -10, 1).AimRight(0, 30).Left(90, 0, 0.8f), Bowed.Right(-6, -36, 0.9f).AimRight(0, 20).Left(90, 0, 0.8f), 0.22f);
        GreenieMoves.Hype(m, "Cheer", 2, Ready.Spine(0));
    });

    /// <summary>
    /// A null tool leaves the hands empty, and a missing habit leaves the trader with idle,
    /// greeting and thanks. The three squires differ in colour alone.
    /// </summary>
    [FigureFamily]
    static Figure? People(CharacterAsset asset) => asset switch
    {
        CharacterAsset.Blacksmith => Trader(new("e8a880", "d8c8a4", "4a5068", "5a4034", "d8632a", Haircut.Bald) { Apron = "7a4630", Beard = "d8632a", Belly = 1.22f }, Sooty, Tools.Hammer(s_plain), Work),
        CharacterAsset.AndreTheWrangler => Trader(new("c88a5c", "f0e2c0", "3f5f9c", "6a4428", "3a2c34", Haircut.Bald) { HasMoustache = true, Belly = 1.05f }, WithLasso, null),
        CharacterAsset.CarnivalDirector => Trader(new("ffd0b0", "d8323c", "f4ecd8", "2a2438", "3a2a48", Haircut.Bald) { HasMoustache = true, Belly = 1.25f }, InTails, Tools.Sceptre(s_plain)),
        CharacterAsset.SquireVuvuzi => Squire("3f7fd8"),
        CharacterAsset.SquireVuvuziGreen => Squire("4fa848"),
        CharacterAsset.SquireVuvuziRed => Squire("d8443c"),
        _ => null,
    };

    /// <summary>
    /// dress runs on the builder right after Carve, so its pieces go over the finished person. The
    /// tool and the machine wait for Finish, which is handed the figure and its skeleton.
    /// </summary>
    static Figure Trader(
        Folk folk, Func<MeshBuilder, MeshBuilder> dress, Mesh? tool, Action<StateMachine, StateMachine.State>? habit = null) => new(s_stout, b => dress(folk.Carve(b, s_stout.Rig)), s_smithMoves)
    {
        Shadow = 1.4f,
        Finish = (figure, skeleton) =>
        {
            if (tool != null) Figures.Hold(skeleton, "WeaponPrimary", tool);
            var machine = figure.Add<StateMachine>();
            // The first name is the trigger and the second the state, hence thanks and Thanks.
            // idle is kept so that habit can add routes out of it.
            var idle = machine.Add("Idle").On("Greetings", "Greetings").On("thanks", "Thanks");
            machine.Add("Greetings").AtEnd("Idle", 0.3f);
            machine.Add("Thanks").AtEnd("Idle", 0.3f);
            habit?.Invoke(machine, idle);
        },
    };

    /// <summary>The smith's hands never rest for long.</summary>
    static void Work(StateMachine machine, StateMachine.State idle)
    {
        idle.On("MaskOn", "MaskOn").On("startForging", "Forge").OnFrame = new BlacksmithAnimatorScript().OnFrame;
        machine.Add("MaskOn").AtEnd("Idle", 0.3f);

        var sparks = machine.Object.Add<BlacksmithParticleScript>();
        sparks.SparkParticle = Effects.Make("Sparks", Parts.Sparks(Hue.Fire, 16, speed: 4).Lifted(0.7f).Ahead(), machine.Transform).GetInChildren<ParticleSystem>();
        // Captured by the frame handler below, so each smith keeps his own last time.
        var last = 0f;
        machine.Add("Forge").AtEnd("Idle", 0.3f).OnFrame = forge =>
        {
            var now = forge.Object.Get<ClipPlayer>()!["Forge"]!.NormalizedTime;
            // A blow counts when it lies after last and up to now: from 0.20 to 0.23 the one at
            // 0.22 sparks. A long frame that passes two blows sparks once. When the clip starts
            // over, now is below last, nothing matches, and last drops back with it, so no
            // separate reset is needed.
            if (Array.Exists(s_blows, blow => last < blow && now >= blow)) sparks.Spark();
            last = now;
        };
    }

    /// <summary>
    /// Carves the person first and then works on in the same builder, so Carve's return value can
    /// be ignored. The Bald cut leaves out the cap of hair that would otherwise fill the space
    /// under the helmet.
    /// </summary>
    static Figure Squire(string color) => new(s_small, b =>
    {
        var (rig, coat) = (s_small.Rig, Color.Hex(color));
        new Folk("f4bc94", color, "6a5a4a", "7a4a2c", "a4693a", Haircut.Bald) { IsYoung = true }.Carve(b, rig);
        // His helmet is a size too large, and hair gets out from under it.
        b.On(rig, "Head", new(0.05f, 0.52f, 0.22f), new(-24, 0, -10)).Paint(Color.Hex("a4693a")).Box(default, new(0.4f, 0.12f, 0.16f), 0.7f, 0.03f);
        // The helmet's rim of 0.4 clears the skull's 0.34. The crest that follows uses this same
        // tilted place.
        b.On(rig, "Head", new(0, 0.4f, -0.09f), new(-34, 0, 6)).Paint(Color.Hex("b4c0d8")).Lathe(9, (0.4f, 0), (0.37f, 0.1f), (0.28f, 0.22f), (0, 0.3f));
        b.Paint(coat).Plate(0.1f, 0.03f, new(-0.05f, 0.27f), new(-0.1f, 0.5f), new(0.1f, 0.5f), new(0.05f, 0.27f));
        // The star of his master.
        b.On(rig, "MiddleBack", new(0, 0.03f, 0.245f), new(-6, 0, 0)).Paint(s_gold, 0.1f);
        for (var i = 0; i < 5; i++)
        {
            // Five rays, 72 degrees apart; i = 0 gives sin 0 and cos 1, so the first points
            // straight up.
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 5);
            b.Spike(default, new(sin * 0.11f, cos * 0.11f, 0.02f), 0.04f, 4);
        }
        return b;
    }, s_squireMoves)
    {
        Shadow = 0.95f,
        Finish = (_, skeleton) =>
        {
            Figures.Hold(skeleton, "WeaponPrimary", Tools.Sword(s_plain));
            Figures.Hold(skeleton, "WeaponOffhand", Buckler(color));
        },
    };

    /// <summary>
    /// The colour is part of the name, so shields of different colours get different names.
    /// </summary>
    static Mesh Buckler(string color) => Figures.Skin("Buckler" + color, b =>
        b.Paint(Color.Hex("8a5a34")).At(new(0, 0.08f, 0.08f), new(46, 0, 0)).Lathe(8, (0.23f, -0.03f), (0.2f, 0.03f)).Paint(Color.Hex(color)).Lathe(8, (0.15f, 0.02f), (0.12f, 0.055f)));

    /// <summary>Goggles up, gloves on.</summary>
    static MeshBuilder Sooty(MeshBuilder b)
    {
        Color leather = Color.Hex("5a3a2c"), iron = Color.Hex("7a84a0");
        b.IsOpen = true;
        // The strap's profile has two loose ends, so IsOpen is set for it and cleared before the
        // solid pieces follow.
        b.On(s_stout.Rig, "Head", new(0, 0.46f, -0.01f), new(-16, 0, 0)).Paint(leather).Lathe(10, (0.325f, -0.03f), (0.315f, 0.03f)).IsOpen = false;
        return b.Pair((way, side) =>
        {
            b.On(s_stout.Rig, "Head", new(0.12f * way, 0.53f, 0.28f), new(-28, 14 * way, 0)).Paint(iron).Dome(default, new(0.1f, 0.1f, 0.06f), 7).Paint(Color.Hex("7adcff"), 0.4f).Dome(new(0, 0, 0.03f), new(0.07f, 0.07f, 0.045f), 6);
            b.On(s_stout.Rig, $"Hand_{side}_001", new(0, 0.03f, 0)).Paint(leather).Lathe(7, (0.12f, -0.06f), (0.15f, 0.09f));
        });
    }

    /// <summary>A hat against the sun, a scarf against the dust, a rope against everything else.</summary>
    static MeshBuilder WithLasso(MeshBuilder b)
    {
        b.On(s_stout.Rig, "Head", new(0, 0.49f, -0.08f), new(-26, 0, 5))
            .Paint(Color.Hex("a8743c")).Lathe(11, (0.56f, 0.07f), (0.55f, 0.1f), (0.34f, 0.03f)).Lathe(8, (0.33f, 0.02f), (0.29f, 0.26f), (0.15f, 0.3f));
        // No new place is set, so the band sits on the hat; its 0.345 is wider than the crown's
        // 0.33. The red carries on to the scarf below.
        b.Paint(Color.Hex("c8323c")).Lathe(8, (0.345f, 0.05f), (0.335f, 0.11f));
        b.On(s_stout.Rig, "UpperBack", new(0, 0.16f, 0.02f), new(10, 0, 0)).Lathe(9, (0.26f, -0.06f), (0.27f, 0.02f), (0.2f, 0.08f))
            .On(s_stout.Rig, "UpperBack", new(0, 0.02f, 0.27f), new(-8, 0, 0)).Plate(0.06f, 0.02f, new(-0.16f, 0.1f), new(0.16f, 0.1f), new(0, -0.16f));
        // The rope hangs in a ring over the shoulder.
        b.Paint(Color.Hex("e8c88a"));
        for (var i = 0; i < 10; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 10);
            // next is the sine and nextCos the cosine of the following corner. A bar joins the two
            // corners, and the tenth ends at a full turn, which closes the ring.
            var (next, nextCos) = MathF.SinCos((i + 1) * MathF.Tau / 10);
            b.On(s_stout.Rig, "MiddleBack", new(0, 0.06f, 0), new(0, 0, 38)).Bar(new(cos * 0.42f, 0, sin * 0.345f), new(nextCos * 0.42f, 0, next * 0.345f), 0.042f, 0.042f, 4);
        }
        return b;
    }

    /// <summary>Everything on him is meant for the last row.</summary>
    static MeshBuilder InTails(MeshBuilder b)
    {
        b.On(s_stout.Rig, "Head", new(0.02f, 0.5f, -0.09f), new(-26, 0, -8))
            .Paint(Color.Hex("2a2438")).Lathe(10, (0.43f, 0.02f), (0.43f, 0.05f)).Lathe(9, (0.27f, 0.04f), (0.32f, 0.42f)).Paint(Color.Hex("d8323c")).Lathe(9, (0.285f, 0.06f), (0.3f, 0.15f));
        b.On(s_stout.Rig, "UpperBack", new(0, 0.06f, 0.29f), new(-8, 0, 0))
            .Paint(s_gold).Plate(0.07f, 0.02f, new(-0.13f, 0.08f), new(0, 0.02f), new(0.13f, 0.08f), new(0.13f, -0.08f), new(0, -0.02f), new(-0.13f, -0.08f));
        // Painted in the gold left over from the plate above; the buttons sit at 0.05, -0.07 and
        // -0.19.
        for (var i = 0; i < 3; i++) b.On(s_stout.Rig, "MiddleBack", new(0, 0.05f - i * 0.12f, 0.33f)).Dome(default, new(0.035f, 0.035f, 0.03f), 5);
        return b.Pair((way, side) =>
        {
            b.On(s_stout.Rig, $"Arm_{side}_001", new(0.02f * way, 0.08f, 0), new(0, 0, -20 * way)).Paint(s_gold).Lathe(7, (0.17f, -0.05f), (0.14f, 0.03f), (0, 0.05f));
            b.On(s_stout.Rig, "Hip", new(0.13f * way, -0.1f, -0.27f), new(12, 0, 0)).Paint(Color.Hex("b8242e")).Plate(0.05f, 0.02f, new(-0.12f, 0.14f), new(0.12f, 0.14f), new(0.09f, -0.24f), new(-0.09f, -0.24f));
        });
    }
}
