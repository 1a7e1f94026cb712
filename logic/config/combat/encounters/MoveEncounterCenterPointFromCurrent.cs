/*
 * Step data holding an offset along the dungeon path, measured from the current center point.
 */
using MessagePack;

namespace GameLogic;

partial class Encounter
{
    [UnionKey(7)]
    [MessagePackObject]
    public class MoveEncounterCenterPointFromCurrent : EncounterStep
    {
        [Key(0)] public float DungeonPathOffset { get; set; }
    }
}
