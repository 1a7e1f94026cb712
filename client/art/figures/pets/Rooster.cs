/*
 * Draws and animates a rooster in two dresses on one body. Find takes the shared Carve and adds
 * either Comb or Hat; both hang on the Comb bone, so either one follows the same poses. The rig
 * has no ears: comb and wattle are chains of Part.Ears, which lets Ears in Write shake them. The
 * static fields build on each other from the top down, as s_head and s_moves both need s_body.
 */
namespace View;

/// <summary>Richard: chest out, comb up. When he crows nobody sleeps, not even the dead.</summary>
static class Rooster
{
    static readonly Body s_body = Body.Biped(0.62f, 0.6f, 0.7f, 0.95f, 0.72f, rig => rig
        .Bone("Eyes", "Head", new(0, 0.3f, 0)).Bone("Jaw", "Head", new(0, 0.17f, 0.22f)).Bone("Comb", "Head", new(0, 0.5f, 0.02f)).Bone("Wattle", "Head", new(0, 0.13f, 0.26f)).Bone("Tail_1", "Hip", new(0, 0.1f, -0.24f)).Bone("Tail_2", "Tail_1", new(0, 0.2f, -0.16f))) with
    {
        Step = 1, Chains = [new(Part.Tail, 0.05f, "Tail_1", "Tail_2"), new(Part.Ears, 0.04f, "Comb"), new(Part.Ears, 0.06f, "Wattle")],
    };
    static readonly Globe s_head = new(s_body.Rig, "Head", new(0, 0.24f, 0.02f), new(0.27f, 0.29f, 0.27f));
    static readonly Moves s_moves = new(s_body, Write, "Armature|");
    static readonly Color s_white = Color.Hex("fbf8f2"), s_orange = Color.Hex("ffa32e"), s_red = Color.Hex("e63a3a");

    [FigureFamily]
    static Figure? Find(CharacterAsset asset) => asset switch
    {
        CharacterAsset.PetRichard => new(s_body, b => Comb(Carve(b, s_white)), s_moves),
        CharacterAsset.PetRichardRainy => new(s_body, b => Hat(Carve(b, Color.Hex("ffc93a"))), s_moves),
        _ => null,
    };

    /// <summary>
    /// The coat colours only trunk and wings; collar and head take s_white in both dresses.
    /// </summary>
    static MeshBuilder Carve(MeshBuilder b, Color coat)
    {
        var rig = s_body.Rig;
        b.IsRound = true;
        b.Paint(coat).Tube(rig, 12,
            ("Hip", new(0, -0.17f, -0.02f), 0.14f),
            ("Hip", new(0, -0.08f, -0.03f), 0.28f),
            ("LowerBack", new(0, 0, 0), 0.34f),
            ("MiddleBack", new(0, 0.02f, 0.04f), 0.34f),
            ("UpperBack", new(0, 0.03f, 0.05f), 0.29f),
            ("UpperBack", new(0, 0.12f, 0.03f), 0.23f));
        b.IsRound = false;
        // A collar of feathers.
        b.On(rig, "Head", new(0, 0.02f, 0.02f)).Paint(s_white.Shade(-0.05f));
        for (var i = 0; i < 9; i++)
        {
            // Nine feathers stand 40 degrees apart, the first to the front. Each runs from radius
            // 0.18 out to 0.32 and drops by 0.21, so the collar flares over the shoulders.
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 9);
            b.Spike(new(sin * 0.18f, 0.06f, cos * 0.18f), new(sin * 0.32f, -0.15f, cos * 0.32f), 0.11f, 4);
        }
        s_head.Carve(b, s_white, 12, 8);
        s_head.Eyes(b, 27, 16, 0.085f, inward: 0.2f);
        s_head.Brows(b, 27, 36, 26, new(0.14f, 0.045f, 0.07f), Globe.Ink);
        s_head.At(b, 0, 4, 0, -0.03f).Paint(s_orange).Spike(default, new(0, -0.03f, 0.26f), 0.09f, 6);
        // The lower beak hangs on Jaw while the upper one is fixed to the head, so a Jaw pose
        // opens the beak.
        b.On(rig, "Jaw").Paint(s_orange.Shade(-0.2f)).Spike(default, new(0, -0.02f, 0.17f), 0.06f, 5);
        b.On(rig, "Wattle").Paint(s_red).Ball(new(0, -0.06f, 0.03f), new(0.06f, 0.1f, 0.045f), 7, 5);
        for (var i = -2; i <= 2; i++)
        {
            // i & 1 is 1 for -1 as well, where i % 2 would give -1. So -2, 0 and 2 get the first
            // colour and -1 and 1 the second, with side going from -0.11 to 0.11.
            var (color, side) = (Color.Hex((i & 1) == 0 ? "2f6fb8" : "d8503c"), 0.055f * i);
            // Ends at Y 0.2 and Z -0.16, which is the offset of Tail_2 from Tail_1, so the feather
            // goes on from there without a gap at rest.
            b.On(rig, "Tail_1").Paint(color).Bar(new(side, -0.04f, 0.06f), new(side * 1.6f, 0.2f, -0.16f), 0.06f, 0.085f, 5);
            // The square of i rounds the fan: the tips rise 0.12 in the middle, 0.09 beside it and
            // 0 at the edges.
            b.On(rig, "Tail_2").Spike(new(side * 1.6f, -0.02f, 0.01f), new(side * 2.6f, 0.12f - 0.03f * i * i, -0.24f), 0.09f, 5);
        }
        return b.Pair((way, side) =>
        {
            b.Paint(coat.Shade(-0.07f)).Tube(rig, 6,
                ($"Arm_{side}_001", new(-0.06f * way, 0.03f, 0), 0.1f, 0.5f),
                ($"Arm_{side}_001", new(0.02f * way, -0.05f, 0), 0.17f, 0.36f),
                ($"Arm_{side}_002", default, 0.16f, 0.3f),
                ($"Hand_{side}_001", new(0, -0.08f, 0), 0.05f, 0.4f));
            // The closing On leaves the builder at the foot, and the three front toes and the one
            // behind are drawn from there.
            b.Paint(s_orange).Tube(rig, 5, ($"Leg_{side}_001", 0.07f), ($"Leg_{side}_002", 0.04f), ($"Foot_{side}_001", 0.04f)).On(rig, $"Foot_{side}_001", new(0, -0.085f, -0.02f));
            foreach (var x in (ReadOnlySpan<float>)[-0.1f, 0, 0.1f]) b.Bar(new(0, 0.04f, 0), new(x, 0, 0.2f), 0.04f, 0.025f, 4);
            b.Bar(new(0, 0.03f, 0), new(0, 0, -0.1f), 0.035f, 0.02f, 4);
        });
    }

    static MeshBuilder Comb(MeshBuilder b)
    {
        b.On(s_body.Rig, "Comb").Paint(s_red);
        // Three balls overlap into one crest. The middle one is the highest, with its top at 0.08
        // + 0.13 = 0.21 against 0.12 in front and 0.13 behind.
        return b.Ball(new(0, 0.02f, 0.11f), new(0.055f, 0.1f, 0.08f), 7, 5).Ball(new(0, 0.08f, 0), new(0.06f, 0.13f, 0.085f), 7, 5).Ball(new(0, 0.03f, -0.12f), new(0.055f, 0.1f, 0.08f), 7, 5);
    }

    static MeshBuilder Hat(MeshBuilder b)
    {
        Color yellow = Color.Hex("ffb52e"), blue = Color.Hex("3f7fd8");
        b.On(s_body.Rig, "Comb", new(0, -0.02f, -0.06f), new(-24, 0, 0)).Paint(yellow).Lathe(12, (0.34f, -0.08f), (0.36f, -0.05f), (0.27f, 0.02f), (0.25f, 0.16f), (0.14f, 0.24f), (0, 0.26f));
        // The band keeps the hat's place and tilt and must stay just wider than the crown: 0.285
        // against about 0.283 at its lower edge, 0.268 against about 0.262 at its upper one.
        // Change the crown's profile and these have to follow.
        return b.Paint(blue).Lathe(11, (0.285f, 0.01f), (0.268f, 0.075f));
    }

    static void Write(Moves m)
    {
        var stance = Pose.Rest.Spine(-8).Look(4).Hands(76, -64, 0.82f);
        // One pose for both pecks in Idle, so the beak comes down twice on the same spot.
        var peck = stance.Hips(0, -0.06f, 0.02f).Spine(60).Look(30).Tail(-20);
        // Struts on the spot; finds a grain; who saw that?
        m.Loop("Idle", 2.6f,
            (0, stance),
            (0.08f, stance.Look(0, 30)),
            (0.2f, stance.Look(0, 30, 6)),
            (0.24f, stance.Look(0, -26)),
            (0.36f, stance.Look(2, -26, -6)),
            (0.46f, peck),
            (0.5f, stance.Spine(34).Look(10)),
            (0.55f, peck),
            (0.66f, stance.Spine(-14).Look(-10).Ears(-14)),
            (0.74f, stance.Spine(-16).Look(-12).Hands(76, -30, 0.9f).Shut(0.4f)),
            (0.86f, stance));
        // Head, wings and comb run at twice the speed of the legs, one beat for each step. The
        // head swings between -28 and 8.
        m.Loop("Run", 0.3f, t => Gait.Run(t, Pose.Rest, 0.2f, 0.17f, 0.04f, 14, 10).Look(-10 - 18 * Gait.Cos(2 * t)).Hands(80, -26 + 26 * Gait.Sin(2 * t), 0.95f).Tail(10 * Gait.Sin(2 * t)).Ears(-24 + 14 * Gait.Sin(2 * t)));
        m.Loop("Cheer", 1, t =>
        {
            var up = MathF.Abs(Gait.Sin(t));
            // The wings beat five times in one turn of the hop. Whole multiples of t matter here,
            // as they bring each sine back to its start when the loop closes. The feet part in the
            // air, one 0.1 forward and one 0.1 back.
            return Pose.Rest.At(0, 0.3f * up).Squash(0.08f - 0.18f * up).Spine(-14).Look(-22, 0, 10 * Gait.Sin(t)).Hands(84, 50 * Gait.Sin(5 * t), 1).Jaw(30 * up).Tail(-16 * up, 12 * Gait.Sin(2 * t)).Ears(20 * Gait.Sin(4 * t)).FootRight(0, 0.08f * up, 0.1f * up, 30).FootLeft(0, 0.08f * up, -0.1f * up, 30);
        });
        var reared = stance.Hips(0, 0.02f, -0.12f).Spine(-30).Look(-20).Hands(80, 60, 1).Jaw(20);
        var hit = stance.Hips(0, -0.08f, 0.26f).HipTurn(10).Spine(44).Look(14).Hands(110, 0, 1).Tail(-24).FootLeft(0.03f, 0, 0.3f);
        // Strikes twice, at 0.38 and 0.64, with only half a step back between the blows.
        m.Once("Attack", 0.5f, (0, stance), (0.24f, reared), (0.38f, hit), (0.5f, reared.Hips(0, 0, 0.04f).Spine(-10)), (0.64f, hit), (0.74f, hit.Spine(38)), (1, stance));
        // Shared by Resurrection and Intro, so a change here alters both crows.
        var crow = stance.At(0, 0.06f).Squash(-0.14f).Spine(-24).Look(-44).Hands(84, 40, 1).Jaw(46).Shut(1);
        // Crouches at squash 0.14 before he stretches to -0.14, then holds the crow from 0.36 to
        // 0.78 while trunk and comb sway to either side.
        m.Once("Resurrection", 0.9f,
            (0, stance),
            (0.2f, stance.Hips(0, -0.1f).Squash(0.14f).Spine(26).Look(20).Hands(60, -40, 0.7f)),
            (0.36f, crow),
            (0.5f, crow.Spine(-26, 6).Hands(84, 20, 1).Ears(24)),
            (0.64f, crow.Spine(-26, -6).Hands(84, 46, 1).Ears(-24)),
            (0.78f, crow),
            (1, stance));
        // Flutters down from 1.7: the wings switch between 60 and -20 at each key while he sinks,
        // and he lands deep in the knees before he crows.
        m.Once("Intro", 1.25f,
            (0, stance.At(0, 1.7f).Hands(84, 60, 1)),
            (0.1f, stance.At(0, 1.4f).Hands(84, -20, 1)),
            (0.2f, stance.At(0, 0.9f).Hands(84, 60, 1)),
            (0.3f, stance.At(0, 0.4f).Hands(84, -20, 1)),
            (0.4f, stance.Hips(0, -0.14f).Squash(0.16f).Hands(84, 40, 1)),
            (0.52f, stance),
            (0.64f, crow),
            (0.72f, crow.Spine(-26, 5).Ears(24)),
            (0.82f, crow.Spine(-26, -5)),
            (1, stance));
        m.Fall("Death", 1, stance);
    }
}
