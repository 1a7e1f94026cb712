using MessagePack;

namespace GameLogic;

[UnionKey(48)]
[MessagePackObject]
public class CmdAwardDungeonBadge : ClientInitiatedPlayerCommand
{
    [Key(6)] public DungeonBadgeType BadgeType { get; set; }
}
