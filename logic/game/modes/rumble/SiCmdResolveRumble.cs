/*
 * Pays the ranking rewards, closes the rumble they belong to and announces the change.
 */
using MessagePack;

namespace GameLogic;

/// <summary>Closes the arena, with what the final standing brings.</summary>
[UnionKey(18)]
[MessagePackObject]
public class SiCmdResolveRumble : ServerInitiatedPlayerCommand
{
    [Key(8)] public int FinalStanding { get; set; }
    [Key(9)] public List<RewardBlueprint> Rewards { get; set; }
    [Key(10)] public int RumbleNumber { get; set; }

    protected override object InternalMutate()
    {
        GrantRanking(Rewards, RewardSourceType.Rumble);
        // Resolving number 4 closes rumble 3 or 4 but leaves 5 open. With no current rumble the
        // comparison with null is false.
        if (RumbleNumber >= Player.Rumbles.CurrentRumble?.RumbleNumber) Player.Rumbles.CurrentRumble = null;
        Announce(() => Binder.EventBus.RumbleRefreshed());
        return null;
    }
}
