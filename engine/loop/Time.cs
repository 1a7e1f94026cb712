namespace Engine;

/// <summary>The clocks of the world, in seconds.</summary>
public static class Time
{
    public const float DefaultFixedStep = 0.03f;

    static double s_frameNow, s_fixedNow;
    static float s_frameStep;

    /// <summary>How fast the world's time runs beside real time. Never 0: a pause is 0.001.</summary>
    public static float Scale { get; set; } = 1;

    /// <summary>Length of one fixed step in the world's time. Whoever changes the scale scales this with it.</summary>
    public static float FixedStep { get; set; } = DefaultFixedStep;

    /// <summary>How fast clips and particles go: a moment can be held before the eyes while the world's time goes on.</summary>
    public static float MotionPace { get; set; } = 1;

    public static float LongestStep { get; set; } = 0.2f;

    /// <summary>The world's time since the last frame; inside a fixed step, the length of that step.</summary>
    public static float Step => InFixedStep ? FixedStep : s_frameStep;
    public static float RealStep { get; private set; }

    /// <summary>The world's time since the start.</summary>
    public static float Now => (float)(InFixedStep ? s_fixedNow : s_frameNow);
    public static float FixedNow => (float)s_fixedNow;
    public static float RealNow => (float)RealNowExact;
    public static double RealNowExact { get; private set; }
    public static int Frame { get; private set; }
    public static bool InFixedStep { get; internal set; }

    /// <summary>Part of a fixed step that is due: views are drawn between the last two steps by it.</summary>
    public static float StepFraction { get; private set; }

    /// <summary>Takes in the real time that passed; answers how many fixed steps are due.</summary>
    internal static int Advance(float realSeconds)
    {
        RealNowExact += realSeconds;
        RealStep = MathF.Min(realSeconds, LongestStep);
        s_frameStep = RealStep * Scale;
        s_frameNow += s_frameStep;
        Frame++;
        // Counted in steps, not in seconds, so that a change of scale never releases a flood of them.
        StepFraction += s_frameStep / FixedStep;
        var due = (int)StepFraction;
        StepFraction -= due;
        return due;
    }

    internal static void AdvanceFixed() => s_fixedNow += FixedStep;

    internal static void Reset()
    {
        s_frameNow = s_fixedNow = RealNowExact = 0;
        s_frameStep = RealStep = StepFraction = 0;
        Frame = 0;
        Scale = MotionPace = 1;
        FixedStep = DefaultFixedStep;
    }
}
