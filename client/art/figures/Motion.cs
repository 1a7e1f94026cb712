namespace View;

/// <summary>Turns poses into a clip for a body: joins them with soft curves, plants feet, and lets loose parts come after.</summary>
static class Motion
{
    const float Degrees = MathF.PI / 180;

    /// <summary>Seconds by which a part follows the rest: hips lead, the head and what hangs come later.</summary>
    static readonly (Part Part, float Seconds)[] s_lags = [(Part.Head, 0.03f), (Part.Left, 0.015f), (Part.RightAim, 0.012f), (Part.LeftAim, 0.02f), (Part.Ears, 0.05f), (Part.Tail, 0.05f), (Part.Jaw, 0.02f)];

    /// <summary>A movement told as poses at moments, each a part of the clip's length.</summary>
    public static Clip Make(Body body, string name, float length, Wrap wrap, params (float At, Pose Pose)[] keys) =>
        new(name, length, wrap, clip => Write(clip, body, new Curves(keys, wrap == Wrap.Loop).At));

    /// <summary>A movement told as a function of the moment.</summary>
    public static Clip Make(Body body, string name, float length, Wrap wrap, Func<float, Pose> at) => new(name, length, wrap, clip => Write(clip, body, at));

    static void Write(Clip clip, Body body, Func<float, Pose> at)
    {
        var count = clip.FrameCount;
        var poses = new Pose[count + 1];
        for (var frame = 0; frame <= count; frame++) poses[frame] = at((float)frame / count);
        var puppet = new Puppet(body, count + 1);
        Span<Vector3> pose = stackalloc Vector3[Pose.PartCount];
        for (var frame = 0; frame <= count; frame++)
        {
            for (var part = 0; part < pose.Length; part++) pose[part] = Late((Part)part, frame, 0);
            if (clip.Wrap == Wrap.Loop && clip.Length > 1.5f) pose[(int)Part.Lids].X += Blink((float)frame / count * clip.Length);
            puppet.Take(frame, pose);
            foreach (var chain in body.Chains)
                for (var i = 0; i < chain.Bones.Length; i++) puppet.Turn(frame, chain.Bones[i], chain.Turn(Late(chain.Part, frame, i * chain.Lag)));
        }
        puppet.Give(clip);

        Vector3 Late(Part part, int frame, float seconds)
        {
            frame -= (int)MathF.Round((seconds + Lag(part)) * count / clip.Length);
            // The last frame of a loop is its first.
            return poses[clip.Wrap == Wrap.Loop ? (frame % count + count) % count : Math.Max(frame, 0)][part];
        }
    }

    /// <summary>Whoever stands around blinks, now and then twice.</summary>
    static float Blink(float second) => MathF.Max(0, 1 - MathF.Abs(second - 0.8f) / 0.08f) + MathF.Max(0, 1 - MathF.Abs(second - 2.2f) / 0.08f) + MathF.Max(0, 1 - MathF.Abs(second - 2.45f) / 0.08f);

    static float Lag(Part part)
    {
        foreach (var lag in s_lags)
            if (lag.Part == part) return lag.Seconds;
        return 0;
    }

    /// <summary>A direction from angles: outward from ahead, up from level. Beyond 90 up it points back over the head.</summary>
    public static Vector3 Way(float outward, float up, float side)
    {
        var (sin, cos) = MathF.SinCos(up * Degrees);
        var (sinOut, cosOut) = MathF.SinCos(outward * Degrees);
        return new(sinOut * cos * side, sin, cosOut * cos);
    }

    /// <summary>Curves through the poses of a clip that never shoot over them.</summary>
    sealed class Curves
    {
        readonly (float At, Pose Pose)[] m_keys;
        readonly Vector3[][] m_slopes;

        public Curves((float, Pose)[] keys, bool isRound)
        {
            m_keys = keys;
            if (isRound && m_keys[^1].At < 1) m_keys = [.. m_keys, (1, m_keys[0].Pose)];
            m_slopes = new Vector3[m_keys.Length][];
            for (var i = 0; i < m_keys.Length; i++)
            {
                m_slopes[i] = new Vector3[Pose.PartCount];
                if (!isRound && (i == 0 || i == m_keys.Length - 1)) continue;
                var (before, here, after) = (m_keys[i == 0 ? ^2 : i - 1], m_keys[i], m_keys[i == m_keys.Length - 1 ? 1 : i + 1]);
                var gapBefore = i == 0 ? 1 - before.At : here.At - before.At;
                var gapAfter = i == m_keys.Length - 1 ? after.At : after.At - here.At;
                for (var part = 0; part < Pose.PartCount; part++)
                {
                    var into = (here.Pose[(Part)part] - before.Pose[(Part)part]) / gapBefore;
                    var outOf = (after.Pose[(Part)part] - here.Pose[(Part)part]) / gapAfter;
                    m_slopes[i][part] = new(Gentle(into.X, outOf.X), Gentle(into.Y, outOf.Y), Gentle(into.Z, outOf.Z));
                }
            }
        }

        public Pose At(float moment)
        {
            var next = 0;
            while (next < m_keys.Length && m_keys[next].At <= moment) next++;
            if (next == 0) return m_keys[0].Pose;
            if (next == m_keys.Length) return m_keys[^1].Pose;
            var (a, b) = (m_keys[next - 1], m_keys[next]);
            var gap = b.At - a.At;
            var t = (moment - a.At) / gap;
            var (t2, t3) = (t * t, t * t * t);
            var parts = new Vector3[Pose.PartCount];
            for (var i = 0; i < parts.Length; i++)
                parts[i] = a.Pose[(Part)i] * (2 * t3 - 3 * t2 + 1) + m_slopes[next - 1][i] * ((t3 - 2 * t2 + t) * gap)
                    + b.Pose[(Part)i] * (3 * t2 - 2 * t3) + m_slopes[next][i] * ((t3 - t2) * gap);
            return Pose.Of(parts);
        }

        static float Gentle(float into, float outOf) => into * outOf <= 0 ? 0 : 2 * into * outOf / (into + outOf);
    }
}

/// <summary>Works out how the bones of a body must turn to stand in a pose, and keeps that frame by frame.</summary>
sealed class Puppet(Body body, int frames)
{
    sealed class Track(int frames)
    {
        public readonly Quaternion[] Turns = [.. Enumerable.Repeat(Quaternion.Identity, frames)];
        public Vector3[]? Moves, Scales;
    }

    /// <summary>Where the bone that legs hang on is, and how it is turned.</summary>
    readonly record struct Seat(string Bone, Vector3 Place, Quaternion Turn);

    readonly Dictionary<string, Track> m_tracks = [];

    public void Turn(int frame, string bone, Quaternion turn) => TrackOf(bone).Turns[frame] = turn;

    public void Take(int frame, ReadOnlySpan<Vector3> pose)
    {
        var rig = body.Rig;
        var hip = rig.PlaceOf("Hip");
        var flip = Rotations.Euler(pose[(int)Part.Flip]);
        var size = pose[(int)Part.Size].X;
        Turn(frame, "Root", flip * Rotations.Euler(pose[(int)Part.Turn]));
        Move(frame, "Root", pose[(int)Part.Place] * body.Step + hip - Vector3.Transform(hip, flip));
        if (size != 0 || m_tracks["Root"].Scales != null) Scale(frame, "Root", new(1 + size * 0.6f, 1 - size, 1 + size * 0.6f));

        var hipTurn = Rotations.Euler(pose[(int)Part.HipTurn]);
        var sway = pose[(int)Part.Hip] * body.Step;
        hip += sway;
        Turn(frame, "Hip", hipTurn);
        Move(frame, "Hip", sway);

        var bend = Rotations.Euler(pose[(int)Part.Spine] / MathF.Max(1, body.Spine.Length));
        var hips = new Seat("Hip", hip, hipTurn);
        var chest = hips;
        foreach (var bone in body.Spine)
        {
            Turn(frame, bone, bend);
            chest = new(bone, chest.Place + Vector3.Transform(rig.PlaceOf(bone) - rig.PlaceOf(chest.Bone), chest.Turn), chest.Turn * bend);
        }
        if (rig.Has("Head")) Turn(frame, "Head", Rotations.Euler(pose[(int)Part.Head]));
        if (rig.Has("Jaw")) Turn(frame, "Jaw", Rotations.Euler(pose[(int)Part.Jaw]));

        if (rig.Has("Eyes")) Scale(frame, "Eyes", new(1, Math.Clamp(1 - pose[(int)Part.Lids].X, 0.08f, 1.3f), 1));
        if (rig.Has("Tongue")) Scale(frame, "Tongue", new(1, 1, MathF.Max(0.02f, pose[(int)Part.Tongue].X)));

        Reach(frame, body.ArmRight, 1, pose[(int)Part.Right], pose[(int)Part.RightAim]);
        Reach(frame, body.ArmLeft, -1, pose[(int)Part.Left], pose[(int)Part.LeftAim]);
        for (var i = 0; i < body.Legs.Length; i++)
        {
            var leg = body.Legs[i];
            var control = leg.Foot < 0 ? i : leg.Foot;
            Step(frame, leg, leg.IsOnChest ? chest : hips, pose[(int)Part.Foot1 + control] * body.Step, pose[(int)Part.Toe1 + control]);
        }
    }

    /// <summary>An arm goes where its pose says, seen from the chest; the weapon points where it is told, whatever the arm does, and flies on where the arm ends.</summary>
    void Reach(int frame, Limb? arm, float side, Vector3 hand, Vector3 aim)
    {
        if (arm == null) return;
        var way = Motion.Way(hand.X, hand.Y, side);
        var rest = body.Rig.PlaceOf(arm.End) - body.Rig.PlaceOf(arm.Upper);
        var end = Solve(frame, arm, way * (rest.Length() * hand.Z), Elbow(way, side), Elbow(Vector3.Normalize(rest), side));
        if (arm.Socket == null) return;
        var point = Motion.Way(aim.X, aim.Y, side);
        var wanted = Rotations.Stand(point, Elbow(point, 0)) * Rotations.Euler(0, aim.Z * side, 0);
        Turn(frame, arm.Socket, Quaternion.Inverse(end) * wanted);
        if (hand.Z > 1) Move(frame, arm.Socket, Vector3.Transform(point * (rest.Length() * (hand.Z - 1)), Quaternion.Inverse(end)));
    }

    /// <summary>The way in which an elbow sticks out: down when the hand is ahead, back when it hangs, ahead when it is over the head.</summary>
    static Vector3 Elbow(Vector3 way, float side) => new(0.4f * side, -way.Z - 0.35f, way.Y - 0.15f);

    /// <summary>A knee sticks out ahead of a leg that stands, and up when the leg kicks ahead; those of spiders always stick up.</summary>
    static Vector3 Knee(Limb leg, Vector3 way) => leg.Pole.Z == 0 ? leg.Pole : new Vector3(0, way.Z, -way.Y) * leg.Pole.Z;

    void Step(int frame, Limb leg, Seat seat, Vector3 step, Vector3 toes)
    {
        var rig = body.Rig;
        var back = Quaternion.Inverse(seat.Turn);
        var rest = rig.PlaceOf(leg.End);
        var side = rest.X < 0 ? -1 : 1;
        var top = rig.PlaceOf(leg.Upper) - rig.PlaceOf(seat.Bone);
        var way = Vector3.Transform(rest + step * new Vector3(side, 1, 1) - seat.Place, back) - top;
        // A foot that comes too near to its hip would whirl the knee around.
        way.Y -= 1.3f * MathF.Max(0, 0.5f * (rest - rig.PlaceOf(leg.Upper)).Length() - way.Length());
        var end = Solve(frame, leg, way, Knee(leg, Vector3.Normalize(way)), Knee(leg, Vector3.Normalize(rest - rig.PlaceOf(leg.Upper))));
        // A foot stays level, whatever the leg does.
        Turn(frame, leg.End, Quaternion.Inverse(end) * back * Rotations.Euler(toes.X, toes.Y * side, 0));
    }

    /// <summary>Bends a limb so that it ends at a place seen from its root; gives the turn of its lower bone there.</summary>
    Quaternion Solve(int frame, Limb limb, Vector3 way, Vector3 pole, Vector3 restPole)
    {
        var rig = body.Rig;
        var (upper, lower) = (rig.PlaceOf(limb.Lower) - rig.PlaceOf(limb.Upper), rig.PlaceOf(limb.End) - rig.PlaceOf(limb.Lower));
        var (a, b) = (upper.Length(), lower.Length());
        var distance = Math.Clamp(way.Length(), MathF.Abs(a - b) + 0.02f, (a + b) * 0.998f);
        way = way.LengthSquared() < 1e-8f ? -Vector3.UnitY : Vector3.Normalize(way);
        var aside = pole - way * Vector3.Dot(pole, way);
        aside = aside.LengthSquared() < 1e-6f ? Vector3.UnitZ : Vector3.Normalize(aside);
        var along = (a * a - b * b + distance * distance) / (2 * distance);
        var joint = way * along + aside * MathF.Sqrt(MathF.Max(0, a * a - along * along));
        // Turns are told by what sticks out of the limb's plane: a bone never points there, so they cannot flip.
        var (across, restAcross) = (Vector3.Cross(way, aside), Vector3.Cross(upper + lower, restPole));
        var upperTurn = Rotations.Stand(joint, across) * Quaternion.Inverse(Rotations.Stand(upper, restAcross));
        var lowerTurn = Rotations.Stand(way * distance - joint, across) * Quaternion.Inverse(Rotations.Stand(lower, restAcross));
        Turn(frame, limb.Upper, upperTurn);
        Turn(frame, limb.Lower, Quaternion.Inverse(upperTurn) * lowerTurn);
        return lowerTurn;
    }

    void Move(int frame, string bone, Vector3 move) => (TrackOf(bone).Moves ??= new Vector3[frames])[frame] = move;

    void Scale(int frame, string bone, Vector3 scale) =>
        (TrackOf(bone).Scales ??= [.. Enumerable.Repeat(Vector3.One, frames)])[frame] = scale;

    /// <summary>Bones that the clip never moves stay free for others.</summary>
    public void Give(Clip clip)
    {
        foreach (var (bone, track) in m_tracks)
        {
            var turns = track.Turns.Any(static turn => MathF.Abs(turn.W) < 0.999999f) ? track.Turns : null;
            var moves = track.Moves?.Any(static move => move.LengthSquared() > 1e-8f) == true ? track.Moves : null;
            if (turns != null || moves != null || track.Scales != null) clip.Frames(bone, turns, moves, track.Scales);
        }
    }

    Track TrackOf(string bone)
    {
        if (!m_tracks.TryGetValue(bone, out var track)) m_tracks[bone] = track = new(frames);
        return track;
    }
}
