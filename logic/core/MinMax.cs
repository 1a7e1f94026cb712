/*
 * A pair of fractional bounds for MessagePack; the constructor does not check their order.
 */
using MessagePack;

namespace App;

[MessagePackObject]
public struct MinMax(float min, float max)
{
    [Key(0)] public float Min = min;
    [Key(1)] public float Max = max;
}
