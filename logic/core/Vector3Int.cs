/*
 * Three whole-number coordinates, sent through MessagePack in the order x, y, z.
 */
using MessagePack;

namespace App;

[MessagePackObject]
public struct Vector3Int
{
    [Key(0)] public int x;
    [Key(1)] public int y;
    [Key(2)] public int z;
}
