/*
 * Counts one more wild boss as challenged on a floor that exists and can be reached. Unlike the
 * floor's main boss, it costs no keys here and the command does not check for an active dungeon.
 */
using MessagePack;

namespace GameLogic;

/// <summary>Wakes a boss that stands in the way.</summary>
[UnionKey(43)]
[MessagePackObject]
public class CmdChallengeWildBoss : ClientInitiatedPlayerCommand
{
    [Key(6)] public string Udi { get; set; }

    protected override void Validate()
    {
        if (!App.Udi.TryParse(Udi, Player, out var node, out var floor)) Refuse($"Invalid node: {Udi}");
        if (node.GetFloorInstance(floor) == null) Refuse($"Invalid floor: {Udi}");
        if (!node.IsFloorAccessible(floor)) Refuse($"Floor not accessible: {floor}");
    }

    protected override object InternalMutate()
    {
        App.Udi.TryParse(Udi, Player, out var node, out var floor);
        node.GetFloorInstance(floor).NumWildBossesChallenged++;
        return null;
    }
}
