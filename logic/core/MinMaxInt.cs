using MessagePack;

namespace App;

[MessagePackObject]
public struct MinMaxInt(int min, int max)
{
    [Key(0)] public int Min = min;
    [Key(1)] public int Max = max;
}
