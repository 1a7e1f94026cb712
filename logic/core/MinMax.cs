using MessagePack;

namespace App;

[MessagePackObject]
public struct MinMax
{
    [Key(0)] public float Min;
    [Key(1)] public float Max;
}
