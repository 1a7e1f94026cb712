/*
 * Clears the player's current Badlands instance, and first records a finish with both standings at
 * 0 if that season has none yet.
 */
using MessagePack;

namespace GameLogic;

/// <summary>Closes a season without standings.</summary>
[UnionKey(93)]
[MessagePackObject]
public class CmdRefreshBadlands : ClientInitiatedPlayerCommand
{
    protected override object InternalMutate()
    {
        var badlands = Player.Badlands;
        // The lookup by season number keeps standings that are already recorded from being
        // overwritten with zeros.
        if (badlands.CurrentBadlandsInstance is { } season && !badlands.TryGetFinish(season.BadlandsNumber, out _)) badlands.FinishCurrentSeason(0, 0);
        badlands.CurrentBadlandsInstance = null;
        return null;
    }
}
