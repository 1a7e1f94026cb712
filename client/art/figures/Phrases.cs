namespace View;

/// <summary>How those on two legs stand before, in and after a blow. Arms are added to these.</summary>
static class Stances
{
    /// <summary>Ready for a fight: knees soft, left foot ahead, weapon up.</summary>
    public static readonly Pose Ready = Pose.Rest.Hips(0, -0.05f).HipTurn(0, 14).Spine(8, 8).Look(-14, -20)
        .FootRight(0.07f, 0, -0.1f, 0, 26).FootLeft(0.06f, 0, 0.13f, 0, 6)
        .Right(56, -36, 0.78f).AimRight(46, 36).Left(34, -42, 0.68f).AimLeft(-10, 50);

    public static readonly Pose DrawnRight = Ready.Hips(0, -0.07f, -0.05f).HipTurn(0, 26).Spine(-3, 40, 4).Look(-2, -58);
    public static readonly Pose DrawnLeft = Ready.Hips(0, -0.07f, -0.02f).HipTurn(0, -14).Spine(4, -44, -4).Look(-4, 50);
    public static readonly Pose StruckLeft = Ready.Hips(0, -0.1f, 0.13f).HipTurn(8, -18).Spine(18, -38, -6).Look(-16, 46).FootLeft(0.05f, 0, 0.26f).FootRight(0.07f, 0, -0.12f, 24, 26);
    public static readonly Pose StruckRight = Ready.Hips(0, -0.1f, 0.12f).HipTurn(6, 24).Spine(14, 42, 6).Look(-14, -56).FootLeft(0.05f, 0, 0.24f).FootRight(0.07f, 0, -0.1f, 24, 26);
    public static readonly Pose Reared = Ready.Hips(0, 0.02f, -0.07f).HipTurn(-6, 14).Spine(-18, 10).Look(14, -20).FootLeft(0.05f, 0.05f, 0.14f, -12);
    public static readonly Pose Bowed = Ready.Hips(0, -0.15f, 0.12f).HipTurn(14, 4).Spine(36, -4).Look(-34, 2).FootLeft(0.08f, 0, 0.26f).FootRight(0.08f, 0, -0.12f, 30, 20);

    /// <summary>What lies between two poses; the way back leads through it.</summary>
    public static Pose Halfway(Pose a, Pose b)
    {
        var pose = a;
        for (var part = 0; part < Pose.PartCount; part++)
        {
            var between = (a[(Part)part] + b[(Part)part]) / 2;
            pose = pose.With((Part)part, between.X, between.Y, between.Z);
        }
        return pose;
    }
}

/// <summary>Movements that many share, told in one line.</summary>
static class Phrases
{
    /// <summary>Breathes in and out of a stance.</summary>
    public static void Breathe(this Moves m, string name, float length, Pose stance, float deep = 1)
    {
        var (hip, spine, head) = (stance[Part.Hip], stance[Part.Spine], stance[Part.Head]);
        var (right, left) = (stance[Part.Right], stance[Part.Left]);
        m.Loop(name, length, (0, stance), (0.5f, stance.Hips(hip.X, hip.Y - 0.022f * deep, hip.Z).Spine(spine.X + 3.5f * deep, spine.Y + 2, spine.Z).Look(head.X - 4 * deep, head.Y + 2, head.Z)
            .Right(right.X + 2, right.Y - 5 * deep, right.Z).Left(left.X + 3, left.Y - 5 * deep, left.Z)));
    }

    /// <summary>
    /// A blow: drawn back slowly, struck fast, carried through, and back to where it came from. It lands at a part of the clip;
    /// who meets somebody there tells when the hit counts, and how much of an attack the clip fills.
    /// </summary>
    public static void Blow(this Moves m, string name, float length, Pose from, Pose back, Pose hit, Pose through, float lands = 0.41f) =>
        m.Once(name, length,
            (0, from),
            (lands - MathF.Min(0.14f, lands / 2), back),
            (lands, hit),
            (lands + (1 - lands) * 0.24f, through),
            (lands + (1 - lands) * 0.5f, Stances.Halfway(through, from)),
            (1, from));

    /// <summary>Moves the hit of a movement to another moment, and stretches what comes before and after.</summary>
    public static (float, Pose)[] Landing(float hit, float at, params (float At, Pose Pose)[] keys) =>
        [.. keys.Select(key => (key.At <= hit ? key.At * at / hit : at + (key.At - hit) * (1 - at) / (1 - hit), key.Pose))];

    /// <summary>Off the ground with the weapon high, then down with all weight.</summary>
    public static void Jump(this Moves m, string name, float length, Pose from, Pose high, Pose down, float height, float lands = 0.5f) =>
        m.Once(name, length, Landing(0.5f, lands, (0, from), (0.14f, from.Hips(0, -0.18f).Squash(0.06f).Spine(22, 6).Look(-20, -10)),
            (0.32f, high.At(0, height).Squash(-0.05f).FootRight(0.05f, 0.12f, -0.16f, 50).FootLeft(0.05f, 0.2f, 0.06f, 20)),
            (0.45f, down.At(0, 0.02f)), (0.56f, down.Hips(0, -0.22f, 0.12f).Squash(0.08f)), (0.72f, down.Hips(0, -0.16f, 0.1f)), (1, from)));

    /// <summary>Thrown back by a hit, weight on the heels.</summary>
    public static void Flinch(this Moves m, string name, Pose from, float side = 1) =>
        m.Once(name, 0.32f,
            (0, from),
            (0.12f, from.Squash(0.2f).Spine(-8, 10 * side)),
            (0.3f, from.Squash(-0.04f).Hips(0, -0.05f, -0.09f).HipTurn(-8, 18 * side).Spine(-20, 24 * side, 8 * side).Look(16, 10, 10 * side).Hands(64, -6, 0.8f).Ears(-34).FootLeft(0.06f, 0.05f, 0.06f, -14)),
            (1, from));

    /// <summary>Staggers, falls on its back, bounces once and lies still.</summary>
    public static void Fall(this Moves m, string name, float length, Pose from) =>
        m.Hold(name, length, (0, from), (0.2f, from.Hips(0, -0.02f, -0.08f).Spine(-22, 14).Look(20).Hands(70, 40, 0.9f).Ears(-40)), (0.46f, from.Turned(-50).At(0, 0.16f, 0.15f).Spine(4).Look(24).Hands(60, 80, 0.95f).FootLeft(0.04f, 0.1f, 0.2f, -20).FootRight(0.06f, 0.06f, 0.12f, -20)),
            (0.62f, from.Turned(-90).At(0, 0.24f, 0.5f).Spine(-4).Look(-6).Hands(86, 30, 0.98f).FootLeft(0.1f, 0.02f, 0.16f).FootRight(0.12f, 0.02f, 0.04f)), (0.73f, from.Turned(-84).At(0, 0.32f, 0.54f).Spine(8).Look(6).Hands(78, 44, 0.98f)),
            (0.86f, from.Turned(-90).At(0, 0.22f, 0.56f).Spine(0).Look(0, 20).Hands(88, 24, 1)), (1, from.Turned(-90).At(0, 0.22f, 0.56f).Spine(0).Look(0, 22).Hands(88, 22, 1)));

    /// <summary>Climbs out of the ground, arms first.</summary>
    public static void Rise(this Moves m, string name, float length, Pose to) =>
        m.Once(name, length,
            (0, to.At(0, -1.7f).Hands(14, 84, 0.95f)),
            (0.24f, to.At(0, -0.95f).Hands(20, 78, 0.98f).Look(-20)),
            (0.5f, to.At(0, -0.4f).Spine(30).Look(-20).Hands(50, -16, 0.9f)),
            (0.72f, to.At(0, 0.08f).Squash(-0.08f).Spine(-8).Hands(50, -30, 0.9f)),
            (0.84f, to.Squash(0.1f).Spine(14)),
            (1, to));

    /// <summary>Drops out of the air and shakes the landing off.</summary>
    public static void Drop(this Moves m, string name, float length, Pose to) =>
        m.Once(name, length,
            (0, to.At(0, 1.6f).Squash(-0.12f).Hands(40, 80, 0.95f)),
            (0.36f, to.At(0, 0.2f).Squash(-0.14f).Hands(50, 70, 0.95f)),
            (0.46f, to.Hips(0, -0.2f).Squash(0.24f).Spine(28).Hands(70, -30, 0.9f).Ears(40)),
            (0.66f, to.At(0, 0.05f).Squash(-0.08f).Spine(-4)),
            (1, to));
}
