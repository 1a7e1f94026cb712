using MessagePack;

namespace App;

[MessagePackObject]
public struct MinMaxInt
{
    [Key(0)] public int Min;
    [Key(1)] public int Max;
}
