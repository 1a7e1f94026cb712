using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class DungeonFloorInstance
{
    [Key(0)] public bool Completed { get; set; }
    [Key(1)] public bool BossChallenged { get; set; }
    [Key(2)] public int NumWildBossesChallenged { get; set; }
}
