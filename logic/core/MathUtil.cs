namespace App;

/// <summary>Whole-number arithmetic and chance rolls that the server repeats exactly.</summary>
public static partial class MathUtil
{
    const int HASH_PRIME = 31;

    public static int Clamp0100(int v) => Math.Clamp(v, 0, 100);

    public static int Normalize0100(int v, int min, int max) => min == max ? 0 : Clamp0100((v - min) * 100 / (max - min));

    /// <summary>A value of 0 gives 1.</summary>
    public static long DivideRoundUp(long value, long divisor) => (value - 1) / divisor + 1;

    public static long RoundToGranularity(long v, long granularity, bool roundUpIfBelowGranularity = false, bool roundUpValue = false)
    {
        if (v <= granularity) return roundUpIfBelowGranularity ? granularity : v;

        return granularity * (roundUpValue ? (long)Math.Ceiling((double)v / granularity) : v / granularity);
    }

    /// <summary>True as soon as one of the rolls succeeds. A chance below 1 costs no draw.</summary>
    public static bool Proc0100(int chance, IRandom rand, int count = 1)
    {
        for (var i = 0; i < count && chance > 0; i++)
            if (rand.Range(0, 100) < chance) return true;
        return false;
    }

    public static bool Proc010000(int chance, IRandom rand) => rand.Range(0, 10000) < chance;

    public static int GetHashCode(int a, int b) => unchecked(a * HASH_PRIME + b);
    public static int GetHashCode(int a, int b, int c) => unchecked((a * HASH_PRIME + b) * HASH_PRIME + c);
}
