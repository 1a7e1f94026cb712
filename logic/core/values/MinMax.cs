/*
 * Holds a range of floats and one of integers, with both ends counted as inside. Min is not
 * checked against Max; keeping them in order is up to whoever fills them.
 */
using MessagePack;

namespace App;

[MessagePackObject]
public struct MinMax(float min, float max)
{
    [Key(0)] public float Min = min;
    [Key(1)] public float Max = max;

    /// <summary>
    /// Both ends are 0, so this range still contains 0.
    /// </summary>
    public static MinMax Empty => default;

    public readonly float GetRandom(IRandom rand) => rand.Range(Min, Max);
    /// <summary>
    /// Not clamped: 1.5 on 10 to 20 gives 25.
    /// </summary>
    public readonly float Sample(float normalizedProgress) => Min + (Max - Min) * normalizedProgress;
    public readonly bool ValueWithinMinMaxRange(float v) => Min <= v && v <= Max;
    public readonly override string ToString() => $"Min: {Min} Max: {Max}";
}

[MessagePackObject]
public struct MinMaxInt(int min, int max)
{
    [Key(0)] public int Min = min;
    [Key(1)] public int Max = max;

    public static MinMaxInt Empty => default;
    public static MinMaxInt Fixed(int v) => new(v, v);

    /// <summary>Both ends can come.</summary>
    public readonly int GetRandom(IRandom rand) => rand.Range(Min, Max + 1);
    /// <summary>
    /// The cast cuts: 1 to 4 at 0.5 gives 2.
    /// </summary>
    public readonly int Sample(float t) => (int)((Max - Min) * t + Min);
    public readonly bool ValueWithinMinMaxRange(int v) => Min <= v && v <= Max;
    public readonly override string ToString() => Min == Max ? $"{Min}" : $"{Min}-{Max}";
}
