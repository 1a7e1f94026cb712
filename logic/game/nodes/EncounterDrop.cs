using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class EncounterDrop
{
    [Key(0)] public long Coins { get; set; }
    [Key(1)] public Dictionary<ResourceType, long> Shards { get; set; } = [];
    [Key(2)] public long Xp { get; set; }
    [Key(3)] public int DungeonPoints { get; set; }
    [Key(4)] public List<Reward> Items { get; set; } = [];
    [Key(5)] public long Tokens { get; set; }
    [Key(6)] public long FarmResources { get; set; }
}
