using Engine;

namespace App;

/// <summary>Rolls of chance. Their draws belong to the agreement with the server.</summary>
static partial class MathUtil
{
    /// <summary>Not for generators that the server repeats: fractions differ between machines.</summary>
    public static bool Proc01(float p, IRandom rand) => p > 0 && p >= rand.Range(0f, 1f);

    /// <summary>True as soon as one of the rolls succeeds. A chance below 1 costs no draw.</summary>
    public static bool Proc0100(int p, IRandom rand, int count = 1)
    {
        for (var i = 0; i < count && p > 0; i++)
            if (rand.Range(0, 100) < p) return true;
        return false;
    }

    public static bool Proc010000(int chance, IRandom random) => random.Range(0, 10000) < chance;
    public static bool Proc0100000(int chance, IRandom random) => random.Range(0, 100000) < chance;
    public static float RandomSign(IRandom rand) => rand.Range(0, 2) == 0 ? 1 : -1;
    public static int RandomFromRange(int min, int max, uint random_value) => (int)(min + random_value % ((long)max - min + 1));

    /// <summary>The index of one entry, each as likely as it is great.</summary>
    public static int RandomizeOneFromProcChances(int[] procChances, IRandom random)
    {
        if (procChances.Length == 0) throw new ArgumentException("DropChances must contain at least one drop chance");

        var total = 0;
        foreach (var chance in procChances) total += chance;
        var roll = random.Range(0, total);
        var sum = 0;
        for (var i = 0; i < procChances.Length - 1; i++)
            if ((sum += procChances[i]) > roll) return i;
        return procChances.Length - 1;
    }

    /// <summary>Each entry becomes 1 when one common roll falls into a window of its size somewhere below the maximum, else 0.</summary>
    public static void MultiProc(int[] procChances, IRandom random, int maxChance = 10000)
    {
        if (procChances.Length == 0) throw new ArgumentException("ProcChances must contain at least one drop chance");

        var roll = random.Range(0, maxChance);
        for (var i = 0; i < procChances.Length; i++)
        {
            var chance = Math.Max(procChances[i], 0);
            if (maxChance - chance < 1)
            {
                procChances[i] = 1;
                continue;
            }
            var offset = random.Range(0, maxChance - chance + 1);
            procChances[i] = offset <= roll && roll < offset + chance ? 1 : 0;
        }
    }

    /// <summary>The chance for each tick that adds up to the chance for a second.</summary>
    public static float GetProcChancePerTick01(float tickInterval, float procChancePerSecond) =>
        1 - MathF.Pow(1 - Clamp01(procChancePerSecond), tickInterval);

    public static int GetProcChancePerTick0100(float tickInterval, int procChancePerSecond) =>
        (int)(GetProcChancePerTick01(tickInterval, procChancePerSecond * 0.01f) * 100);

    public static Quaternion RandomRotationXz() => Rotations.Euler(0, Chance.Range(0f, 360f), 0);
}
