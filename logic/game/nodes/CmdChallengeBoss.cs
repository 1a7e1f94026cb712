/*
 * Starts the boss fight on one floor of the player's active dungeon. Validate makes sure that the
 * run, the node and the floor exist and that the floor can be reached; InternalMutate relies on
 * this, pays the keys and marks the floor.
 */
using MessagePack;

namespace GameLogic;

/// <summary>Wakes the boss of the floor.</summary>
[UnionKey(38)]
[MessagePackObject]
public class CmdChallengeBoss : ClientInitiatedPlayerCommand
{
    [Key(6)] public string Udi { get; set; }

    protected override void Validate()
    {
        if (Player.ActiveDungeonSynced == null) Refuse("Cannot challenge boss when ActiveDungeonSynced is not set");
        if (!App.Udi.TryParse(Udi, Player, out var node, out var floor)) Refuse($"Invalid node: {Udi}");
        if (node.GetFloorInstance(floor) == null) Refuse($"Invalid floor: {Udi}");
        if (!node.IsFloorAccessible(floor)) Refuse($"Floor not accessible: UDI={Udi} / Floor={floor}");
    }

    protected override object InternalMutate()
    {
        App.Udi.TryParse(Udi, Player, out var node, out var floor);
        SpendKeys(node.GetBossChallengeKeyCost(floor));
        node.GetFloorInstance(floor).BossChallenged = true;
        Player.ActiveDungeonSynced.BadgesAwardedInActiveEncounter.Clear();
        // A free empowerment still on offer lapses when the boss is woken.
        Player.Rewards.FreeRiggedItemEmpowerement = null;
        return null;
    }
}
