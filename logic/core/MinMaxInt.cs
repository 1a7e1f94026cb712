/*
 * Whole-number bounds with a draw between them. Range leaves out its upper end, hence the added 1:
 * bounds 1 and 3 call Range(1, 4).
 */
using MessagePack;

namespace App;

[MessagePackObject]
public struct MinMaxInt(int min, int max)
{
    [Key(0)] public int Min = min;
    [Key(1)] public int Max = max;

    /// <summary>Both ends can come.</summary>
    public readonly int GetRandom(IRandom rand) => rand.Range(Min, Max + 1);
}
