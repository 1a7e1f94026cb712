/*
 * Step data holding a dungeon path offset that is measured from the hero.
 */
using MessagePack;

namespace GameLogic;

partial class Encounter
{
    [UnionKey(8)]
    [MessagePackObject]
    public class MoveEncounterCenterPointFromHero : EncounterStep
    {
        [Key(0)] public float DungeonPathOffset { get; set; }
    }
}
