namespace View;

/// <summary>How legs carry a body: each a function of the moment within one cycle, from 0 to 1.</summary>
static class Gait
{
    /// <summary>Somebody on two legs runs, with all that goes along: the hips fall and rise, the back twists against them.</summary>
    public static Pose Run(float t, Pose carriage, float stride = 0.34f, float lift = 0.24f, float bounce = 0.06f, float lean = 16, float sway = 12, float planted = 0.36f)
    {
        var swing = Cos(t);
        var fall = -Cos(2 * (t - 0.1f));
        var pose = Walk(carriage, t, 0, stride, lift, planted);
        pose = Walk(pose, t + 0.5f, 1, stride, lift, planted);
        var (spine, head) = (carriage[Part.Spine], carriage[Part.Head]);
        return pose
            .Hips(0, carriage[Part.Hip].Y - 0.05f + bounce * fall, 0)
            .HipTurn(lean * 0.4f, -sway * swing, 5 * Sin(t))
            .Spine(spine.X + lean * 0.6f + 4 * fall, spine.Y + sway * 1.7f * swing, spine.Z - 6 * Sin(t))
            .Look(head.X - lean * 0.7f - 4 * fall, head.Y - sway * 0.7f * swing, head.Z)
            .Ears(-12 * fall).Tail(10 * fall, 14 * swing);
    }

    /// <summary>Lets an arm swing against the leg on its side, bent at the elbow.</summary>
    public static Pose SwingRight(this Pose pose, float t, float far = 0.75f, float bend = 0.72f, float outward = 0.35f) => pose.RightAt(outward, -0.75f, 0.15f - far * Cos(t), bend);
    public static Pose SwingLeft(this Pose pose, float t, float far = 0.75f, float bend = 0.72f, float outward = 0.35f) => pose.LeftAt(outward, -0.75f, 0.15f + far * Cos(t), bend);

    /// <summary>One foot's way: on the ground it goes back as fast as the body moves on, then it swings ahead through the air.</summary>
    public static Pose Walk(Pose pose, float t, int leg, float stride, float lift, float planted = 0.5f, float outward = 0)
    {
        t -= MathF.Floor(t);
        if (t < planted)
        {
            var along = t / planted;
            return pose.Foot(leg, outward, 0, stride * (1 - 2 * along), -14 + 44 * along * along);
        }
        var air = (t - planted) / (1 - planted);
        return pose.Foot(leg, outward, lift * MathF.Sin(MathF.PI * MathF.Pow(air, 0.75f)), -stride * MathF.Cos(MathF.PI * air), 62 * (1 - air) * (1 - air) - 14 * air);
    }

    public static float Sin(float turns) => MathF.Sin(turns * MathF.Tau);
    public static float Cos(float turns) => MathF.Cos(turns * MathF.Tau);
}
