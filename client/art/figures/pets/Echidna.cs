/*
 * Builds and animates a small four-legged pet with a quilled back and a long snout, in three
 * colourings. Find gives each known asset the same skeleton and moves, and a call to Carve that
 * differs only in its colours. Carve lays the mesh around two globes hung on bones of s_body,
 * while Write describes the moves as keyed poses or functions of time, Trot among them. Bone names
 * tie the halves together: a name used in Carve must exist in the rig of s_body, whose initialiser
 * has to stay above the fields that read it.
 */
namespace View;

/// <summary>Edna: shy in front, thorough behind.</summary>
static class Echidna
{
    /// <summary>
    /// The pattern "is var" matches whatever it is given, so it only names the fresh body for the
    /// "with". The chains decide what a pose moves here: Tail turns the Snout and Ears turns the
    /// Quills, so the quick Tail(-10), Tail(8) of the idle is a twitching nose.
    /// </summary>
    static readonly Body s_body = Body.OnFours(0.26f, 0.2f, 0.46f, new(0, 0.06f, 0.1f), 0.06f, rig => rig
        .Bone("Eyes", "Head", new(0, 0.17f, 0)).Bone("Snout", "Head", new(0, 0.08f, 0.24f)).Bone("Quills", "Hip", new(0, 0.14f, 0.16f))) is var body
        ? body with { Chains = [new(Part.Tail, 0, "Snout"), new(Part.Ears, 0, "Quills")] } : null!;

    static readonly Globe s_head = new(s_body.Rig, "Head", new(0, 0.13f, 0), new(0.29f, 0.28f, 0.26f));
    static readonly Globe s_back = new(s_body.Rig, "Quills", new(0, 0, -0.06f), new(0.38f, 0.34f, 0.38f));
    static readonly Moves s_moves = new(s_body, Write, "Armature|");

    [FigureFamily]
    static Figure? Find(CharacterAsset asset) => asset switch
    {
        CharacterAsset.PetEdna => new(s_body, b => Carve(b, "9a6238", "5f3c26", "f0cc98"), s_moves) { Scale = 1.2f },
        CharacterAsset.PetEdnaEdgy => new(s_body, b => Carve(b, "4a4460", "241f34", "8a54e0"), s_moves) { Scale = 1.2f },
        CharacterAsset.PetEdnaArtichoke => new(s_body, b => Carve(b, "5cb84a", "2f7a3c", "d0f060"), s_moves) { Scale = 1.2f },
        _ => null,
    };

    static MeshBuilder Carve(MeshBuilder b, string quills, string tips, string face)
    {
        var rig = s_body.Rig;
        Color light = Color.Hex(quills), dark = Color.Hex(tips), skin = Color.Hex(face);
        s_back.Carve(b, dark, 10, 7, way => way.Y < -0.45f ? skin.Shade(-0.1f) : null);
        // Rings of quills from the brow to the tail, each between two of the ring before.
        for (var ring = 0; ring < 5; ring++)
            for (var i = 0; i < 7; i++)
            {
                // Both are degrees. The rings stand at 70, 34, -2, -38 and -74, from front to
                // back, and the seven quills of an even ring run from -87 to 87 in steps of 29.
                // Odd rings shift by half a step, to -72.5 up to 101.5.
                var (outward, up) = ((i - 3) * 29 + (ring % 2 == 0 ? 0 : 14.5f), 70 - ring * 36);
                // Told from above: the pole of the rings looks ahead, over the head.
                var (sin, cos) = MathF.SinCos(outward * MathF.PI / 180);
                var (rise, far) = MathF.SinCos(up * MathF.PI / 180);
                // Past 90 degrees the cosine turns negative, as for the last quill of an odd ring
                // at 101.5; Abs folds it back above the body. The extra 0.12 lifts the flanks but
                // spoils the unit length, so the vector is normalised before the radii stretch it
                // onto the globe.
                var way = Vector3.Normalize(new Vector3(sin * far, MathF.Abs(cos) * far + 0.12f, rise));
                if (way.Y < -0.1f) continue;
                // The origin must be the centre of s_back, as the spikes are measured in its
                // radii: they start at 0.9, inside the shell, so no gap shows at the root.
                b.On(rig, "Quills", s_back.Center).Paint((i + ring) % 2 == 0 ? light : light.Shade(-0.16f))
                    .Spike(way * s_back.Radii * 0.9f, way * s_back.Radii * 1.18f + new Vector3(0, 0.1f, -0.13f), 0.1f, 4);
            }
        s_head.Carve(b, skin, 12, 8, way => way.Z < -0.1f ? dark : null);
        // Those on the neck only show when she rolls up.
        foreach (var (outward, up) in (ReadOnlySpan<(float, float)>)[(150, 30), (-150, 30), (180, 52), (180, 6), (140, -14), (-140, -14)])
            s_head.At(b, outward, up, 0, -0.03f).Paint(light).Spike(default, new(0, 0.04f, 0.17f), 0.1f, 4);
        s_head.Beads(b, 27, 18, 0.066f, 1.3f);
        s_head.Blush(b, 48, 0, 0.05f);
        b.IsRound = true;
        b.Paint(skin.Shade(-0.06f)).Tube(rig, 8, ("Head", new(0, 0.1f, 0.16f), 0.14f), ("Snout", 0.095f), ("Snout", new(0, -0.03f, 0.13f), 0.07f), ("Snout", new(0, -0.04f, 0.24f), 0.06f));
        b.IsRound = false;
        b.On(rig, "Snout", new(0, -0.03f, 0.24f)).Paint(Globe.Ink).Ball(default, new(0.07f, 0.06f, 0.055f), 7, 4);
        // The fringe stands around the face like a crown.
        for (var i = -3; i <= 3; i++)
        {
            // Half a radian apart, the seven spikes fan from about -86 to 86 degrees, with 0
            // pointing straight up. Even steps are light, so the crown runs dark, light, dark and
            // ends dark on both sides.
            var (sin, cos) = MathF.SinCos(i * 0.5f);
            b.On(rig, "Head", new(0, 0.13f, -0.06f)).Paint(i % 2 == 0 ? light : dark).Spike(new(sin * 0.22f, cos * 0.2f, 0), new(sin * 0.46f, cos * 0.44f, -0.06f), 0.12f, 4);
        }
        return b.Pair((way, side) =>
        {
            foreach (var end in (ReadOnlySpan<string>)["Front", "Back"])
            {
                var name = $"{end}_{side}";
                b.Paint(skin.Shade(-0.14f)).Tube(rig, 6, (name, 0.1f), (name + "_Foot", 0.08f)).On(rig, name + "_Foot", new(0, 0, 0.03f)).Ball(default, new(0.095f, 0.05f, 0.11f), 7, 4);
            }
        });
    }

    static void Write(Moves m)
    {
        var stance = Pose.Rest;
        // Sniffs. Startles. It was only her own tail.
        m.Loop("Idle", 3, (0, stance), (0.08f, stance.Look(10, 20).Tail(-10)), (0.12f, stance.Look(10, 22).Tail(8)), (0.16f, stance.Look(10, 24).Tail(-10)), (0.2f, stance.Look(10, 24).Tail(8)), (0.34f, stance.Look(12, -20).Tail(-8)), (0.38f, stance.Look(12, -22).Tail(8)), (0.42f, stance.Look(12, -24).Tail(-8)), (0.56f, stance.Look(-4)),
            (0.6f, stance.At(0, 0.1f).Look(-16).Shut(-0.25f).Ears(-14).Squash(-0.06f)), (0.66f, stance.Hips(0, -0.06f).Squash(0.12f).Look(16).Shut(0.7f).Ears(6)), (0.78f, stance.Hips(0, -0.06f).Squash(0.1f).Look(14, 10).Shut(0.3f)), (0.9f, stance.Look(-6)));
        m.Loop("Run", 0.42f, Trot);
        m.Loop("Cheer", 1, t =>
        {
            var up = MathF.Abs(Gait.Sin(t));
            return Pose.Rest.At(0, 0.26f * up).HipTurn(-20 * up, 0, 10 * Gait.Sin(t)).Squash(0.1f - 0.2f * up).Look(-8, 0, 12 * Gait.Sin(t)).Tail(-24 * up).Ears(-10 * up).Shut(up > 0.3f ? 0.9f : 0).Foot(0, 0.02f, 0.14f * up, 0.05f).Foot(1, 0.02f, 0.14f * up, 0.05f);
        });
        var ball = stance.Hips(0, 0.06f).Spine(52).Look(46).Ears(26).Tail(40).Foot(0, -0.04f, 0.12f, -0.2f).Foot(1, -0.04f, 0.12f, -0.2f).Foot(2, -0.04f, 0.12f, 0.08f)
            .Foot(3, -0.04f, 0.12f, 0.08f).Shut(1);
        // Flip counts on through three whole turns, to 1080, which looks the same as 0. The last
        // keys keep that number, since a plain 0 there would spin her all the way back. The intro
        // follows the same rule, and its dip to 1060 is the ball rocking to a stop.
        m.Once("Attack", 0.55f,
            (0, stance),
            (0.2f, ball.At(0, 0, -0.12f).Squash(0.08f)),
            (0.42f, ball.At(0, 0.16f, 0.16f).Flip(420)),
            (0.64f, ball.At(0, 0.06f, 0.36f).Flip(720)),
            (0.72f, ball.At(0, 0, 0.3f).Flip(760).Squash(0.1f)),
            (0.85f, stance.At(0, 0.06f, 0.16f).Flip(1080).Ears(-16)),
            (1, stance.Flip(1080)));
        // What rolls in here? A bush? No.
        m.Once("Intro", 1.85f,
            (0, ball.At(0, 0.05f, -2)),
            (0.26f, ball.At(0, 0.05f).Flip(1080)),
            (0.36f, ball.At(0, 0.05f).Flip(1060)),
            (0.46f, ball.At(0, 0.05f).Flip(1080)),
            (0.56f, ball.Flip(1080).Look(20).Shut(0)),
            (0.62f, ball.Flip(1080).Look(16, 20).Shut(0)),
            (0.68f, ball.Flip(1080).Look(16, -20).Shut(0)),
            (0.78f, stance.At(0, 0.12f).Flip(1080).Squash(-0.1f).Ears(-16).Look(-10)),
            (0.86f, stance.Flip(1080).Squash(0.1f).Tail(-20)),
            (1, stance.Flip(1080)));
        m.Hold("Death", 1,
            (0, stance),
            (0.22f, stance.At(0, 0.3f).HipTurn(-30).Shut(-0.3f)),
            (0.5f, stance.At(0, 0.1f).Flip(0, 0, 170).Squash(0.1f)),
            (0.62f, stance.At(0, 0.16f).Flip(0, 0, 190)),
            (0.74f, stance.At(0, 0.12f).Flip(0, 0, 172)),
            (1, stance.At(0, 0.12f).Flip(0, 0, 180).Look(14).Tail(20).Shut(1)));
    }

    /// <summary>Short legs, long nose, no time.</summary>
    static Pose Trot(float t)
    {
        var pose = Pose.Rest.At(0, 0.03f * MathF.Abs(Gait.Sin(t))).HipTurn(3, 6 * Gait.Cos(t), 7 * Gait.Sin(t)).Look(-4, -8 * Gait.Cos(t))
            .Tail(6 * Gait.Sin(2 * t), 6 * Gait.Cos(t)).Ears(-4 + 6 * Gait.Sin(2 * t), 0, 4 * Gait.Cos(t));
        // Legs 0 and 3 step together and 1 and 2 half a cycle later, the diagonal pairs of a trot:
        // at t = 0.1 they are at 0.1 and 0.6. Each call takes the pose the last one returned, so
        // the four steps add up.
        for (var leg = 0; leg < 4; leg++) pose = Gait.Walk(pose, t + (leg is 0 or 3 ? 0 : 0.5f), leg, 0.13f, 0.1f, 0.45f);
        return pose;
    }
}
