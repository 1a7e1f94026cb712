/*
 * Stores a pair of coordinates for MessagePack under the keys 0 and 1.
 */
using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class GridViewNode
{
    [Key(0)] public float x { get; set; }
    [Key(1)] public float y { get; set; }
}
