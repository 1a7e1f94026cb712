using MessagePack;

namespace GameLogic;

[UnionKey(154)]
[MessagePackObject]
public class CmdUpdateDungeonNodeStats : ClientInitiatedPlayerCommand
{
    [Key(6)] public DungeonNodeStats nodeStats { get; set; }
}
