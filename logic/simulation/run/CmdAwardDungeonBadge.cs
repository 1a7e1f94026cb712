/*
 * Writes one earned badge into the player's run and hero statistics, then announces it. Validate
 * refuses a type that is already in the run's set for the active encounter; InternalMutate fills
 * that set, and CmdStartSyncedEncounter empties it.
 */
using MessagePack;

namespace GameLogic;

/// <summary>Counts a feat for the score of the run, once in each encounter.</summary>
[UnionKey(48)]
[MessagePackObject]
public class CmdAwardDungeonBadge : ClientInitiatedPlayerCommand
{
    [Key(6)] public DungeonBadgeType BadgeType { get; set; }

    protected override void Validate()
    {
        if (Player.ActiveDungeonSynced is not { } run) Refuse("Player not in dungeon");
        else if (ConfigDungeonScoring.GetDungeonBadgeConfig(BadgeType) == null) Refuse($"Badge config not found: {BadgeType}");
        else if (run.BadgesAwardedInActiveEncounter.Contains(BadgeType)) Refuse($"Badge already awarded during active encounter: {BadgeType}");
    }

    protected override object InternalMutate()
    {
        var run = Player.ActiveDungeonSynced;
        var (type, score) = (BadgeType, ConfigDungeonScoring.GetDungeonBadgeConfig(BadgeType).GetMultipliedScore(run));
        // This list spans encounters, so a type can stand in it more than once.
        run.DungeonBadges.Add(new(type, score));
        run.BadgesAwardedInActiveEncounter.Add(type);
        var earned = Player.GetHeroStats().DungeonBadgesEarned;
        // A type missing so far counts as 0, so its first badge stores 1.
        earned[type] = earned.GetValueOrDefault(type) + 1;
        Announce(() => Binder.EventBus.DungeonBadgeGained(type, score));
        return null;
    }
}
