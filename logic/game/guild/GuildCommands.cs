using MessagePack;

namespace GameLogic;

[UnionKey(13)]
[MessagePackObject]
public class SiCmdChangeGuild : ServerInitiatedPlayerCommand
{
    [Key(8)] public Guid NewGuildId { get; set; }
    [Key(9)] public Guid OldGuildId { get; set; }
}

[UnionKey(10)]
[MessagePackObject]
public class SiCmdResolveGuildChest : ServerInitiatedPlayerCommand
{
    [Key(8)] public int TournamentNumber { get; set; }
    [Key(9)] public List<RewardBlueprint> GuildChestRewards { get; set; }
    [Key(10)] public int NodesCompleted { get; set; }
    [Key(11)] public int ChestLevel { get; set; }
}
