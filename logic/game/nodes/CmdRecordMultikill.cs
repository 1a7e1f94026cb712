/*
 * Adds the kills to the hero's statistics, if a run is active.
 */
using MessagePack;

namespace GameLogic;

/// <summary>Several enemies fell at once.</summary>
[UnionKey(54)]
[MessagePackObject]
public class CmdRecordMultikill : ClientInitiatedPlayerCommand
{
    [Key(6)] public int KillCount { get; set; }

    protected override void Validate()
    {
        if (Player.ActiveDungeonSynced == null) Refuse("Player not in dungeon");
    }

    protected override object InternalMutate()
    {
        // Enemies are summed, not occasions: 3 and then 4 add 7.
        Player.GetHeroStats().MultikilledEnemies += KillCount;
        return null;
    }
}
