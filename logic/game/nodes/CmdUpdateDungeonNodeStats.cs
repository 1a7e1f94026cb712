using MessagePack;

namespace GameLogic;

/// <summary>Keeps the figures of the run at its place, until the next one.</summary>
[UnionKey(154)]
[MessagePackObject]
public class CmdUpdateDungeonNodeStats : ClientInitiatedPlayerCommand
{
    [Key(6)] public DungeonNodeStats nodeStats { get; set; }

    protected override object InternalMutate()
    {
        if (Player.ActiveDungeonSynced?.Node is { } node) node.DungeonNodeStats = nodeStats;
        return null;
    }
}
