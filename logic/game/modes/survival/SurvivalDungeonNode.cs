/*
 * Defines the dungeon node on which survival runs are played, with its theme, layout, monster
 * strength and boss. Inject ties it to its SurvivalInstance, whose BossIndex picks the boss of the
 * run. BeginRun takes an entry from the player's current event, and EndRun moves on to the next
 * boss and counts the run. Monster factors come from SurvivalMinion rows where there is one.
 */
using MessagePack;

namespace GameLogic;

/// <summary>The arena of the great bosses, who take turns from run to run.</summary>
[UnionKey(10)]
[MessagePackObject]
public class SurvivalDungeonNode : SeasonNode
{
    public SurvivalInstance SurvivalInstance { get; private set; }

    public override bool HasLeaderboard => true;
    /// <summary>
    /// With no current event HasEnded yields null, and null != false is true, so a missing event
    /// counts as over.
    /// </summary>
    public override bool IsEventOver(Player player, long now) => player.Survivals?.CurrentSurvival?.HasEnded(now) != false;

    public override DungeonNodeType GetNodeType() => DungeonNodeType.BossSurvival;
    public override string GetName() => Loca.SurvivalTitle;
    public override int GetPower(Player player) => player.Characters.ActiveCharacter.GetHighestPowerAttribute(-1);
    public override bool MatchesHero => true;
    public override DungeonThemeType GetTheme() => DungeonThemeType.Forge;
    public override DungeonLayoutType GetDungeonLayout() => DungeonLayoutType.BossSurvival;
    /// <summary>
    /// Gives the same boss on any floor. It needs SurvivalInstance, so Inject must have run.
    /// </summary>
    public override (string EncounterId, string CharacterId)? GetBossEncounter(int floor) => Fight(ConfigSurvival.BossList[SurvivalInstance.BossIndex]);
    public override bool WildElitesCanSpawn() => true;

    /// <summary>They gain on the hero by their waves alone. As they match the best that he wears, a new weapon would make them several times as strong.</summary>
    public override int GetMonsterAdjustment(ConfigBalance balance, int power, int heroPower) =>
        base.GetMonsterAdjustment(balance, power, GetPower(Binder.GameState.Player) - balance.ItemBasePower);

    /// <summary>
    /// Dividing by the template's multiplier cancels it: a row of 3 with a multiplier of 1.5 gives
    /// 2, and 2 times 1.5 is the row's 3 again. Monsters without a row keep factor 1.
    /// </summary>
    public override double GetHealthFactor(Character character) => SurvivalMinion.Of(character) is { } own ? own.Hp / character.Template.HpMultiplier : 1;
    public override double GetDamageFactor(Character character) => SurvivalMinion.Of(character) is { } own ? own.Damage / character.Template.DamageMultiplier : 1;

    public static string GenerateNodeId(int number) => $"Survivor_N{number}";

    public void Inject(SurvivalInstance instance, StaticConfiguration sc, DynamicConfiguration dc)
    {
        // Set first, so that it is in place when the base class takes its configuration.
        SurvivalInstance = instance;
        Inject(sc, dc, "v1");
    }

    public override void BeginRun(Player player, DynamicConfiguration dc, long timestamp)
    {
        base.BeginRun(player, dc, timestamp);
        if (player.Survivals.CurrentSurvival is not { } survival) return;

        // Entries come back from the moment on which the first one is missing.
        if (survival.EntriesLeft == dc.Survival.MaxEntries) survival.LastEntryTimestamp = timestamp;
        // Stops at 0, so a run bought with no entries left does not push the count below zero.
        survival.EntriesLeft = Math.Max(survival.EntriesLeft - 1, 0);
    }

    public override void EndRun(IDungeonExit exit)
    {
        base.EndRun(exit);
        if (exit.Player.Survivals.CurrentSurvival is not { } survival) return;

        // Wraps round at the end of the list: with 3 bosses, index 2 is followed by 0.
        survival.BossIndex = (survival.BossIndex + 1) % ConfigSurvival.BossList.Count;
        // Counts the run however it ended. ClaimsLeft measures milestones by this number, and
        // ResolveSurvival ranks only players who have at least 1.
        survival.DungeonsCompleted++;
    }

    protected override IEnumerable<string> GetBossCharacterIds() => ConfigSurvival.BossList;
}
