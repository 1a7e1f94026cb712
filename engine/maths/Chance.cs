namespace Engine;

/// <summary>Chance that nobody needs to repeat: no seed, main thread only.</summary>
public static class Chance
{
    static Random s_random = new();

    /// <summary>From here on the same numbers come as after every other call with this seed.</summary>
    public static void Repeat(int seed) => s_random = new(seed);

    /// <summary>In [0, 1).</summary>
    public static float Value => s_random.NextSingle();

    /// <summary>From the lowest, which may come, to the end, which never does.</summary>
    public static int Range(int min, int end) => end > min ? s_random.Next(min, end) : min;
    public static float Range(float min, float max) => min + (max - min) * s_random.NextSingle();

    /// <summary>A point no further than 1 from the centre, all equally likely.</summary>
    public static Vector2 InDisc()
    {
        var (sin, cos) = MathF.SinCos(s_random.NextSingle() * MathF.Tau);
        return new Vector2(sin, cos) * MathF.Sqrt(s_random.NextSingle());
    }

    /// <summary>A point no further than 1 from the centre, all equally likely.</summary>
    public static Vector3 InSphere() => OnSphere() * MathF.Cbrt(s_random.NextSingle());

    public static Vector3 OnSphere()
    {
        var height = Range(-1f, 1f);
        var (sin, cos) = MathF.SinCos(s_random.NextSingle() * MathF.Tau);
        var radius = MathF.Sqrt(1 - height * height);
        return new Vector3(sin * radius, height, cos * radius);
    }
}
