using MessagePack;

namespace App;

[MessagePackObject]
public struct ColorInt
{
    [Key(0)] public int r;
    [Key(1)] public int g;
    [Key(2)] public int b;
    [Key(3)] public int a;
}
