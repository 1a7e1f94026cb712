/*
 * Sets the rules for a timed hunt on one boss, who is joined by waves of minions. Begin gives the
 * node fresh parameters, RollEncounters yields the boss and then the waves, and End adds waves and
 * time and closes the node. GetReport turns these parameters into the command to send. The damage
 * is not measured here but read from DamageDealt.
 */
namespace GameLogic;

using Hunt = ConfigGameplayModes.BossSurvival;

/// <summary>One great boss lives on from wave to wave, for as long as there is time.</summary>
sealed class HuntRun : WaveRun
{
    public override int NumWaves => Hunt.NumEncounters;
    public override int TimeLimitSeconds => Hunt.TimeLimitSeconds;
    public override bool AwardsBossRewards => false;
    public override DungeonStage Stage => new("BossSurvival", "BossSurvival_001", false);
    public override int MinionCountIncrease => Hunt.MinionCountMultiplierPctIncreasePerEncounter;
    /// <summary>
    /// The first encounter gets no increase. If the third is configured with 2.5, it gets 2.5 * 2 =
    /// 5. Round takes halves to the even number.
    /// </summary>
    public override int GetPowerIncrease(float playedSeconds, int encountersTriggered) =>
        (int)MathF.Round(App.Binder.DynamicConfig.Survival.GetWavePowerIncrease(encountersTriggered) * (encountersTriggered - 1));
    /// <summary>
    /// Allows for the boss, who lives on when a wave is done.
    /// </summary>
    public override int MonstersLeftBehind => 1;
    public override bool SurroundsHero => true;
    public override AttackType MinionAttack => AttackType.Melee;
    public override int HeroSpawnpoint => 0;
    public override float SecondFormScale => ConfigGameplay.SURVIVAL_CHAMPION_FORM2_VIEW_SCALE_MULTIPLIER;
    public override long GetRevivePrice(ConfigBalance balance, int revivesUsed) => balance.BossSurvivalRevivePriceBase;

    public override void Begin(DungeonNode node) => node.BossSurvivalDungeonParameters = new();
    public override void End(DungeonNode node, ActiveDungeonSynced run)
    {
        // Updates the object from Begin instead of replacing it, as DamageDealt must survive for
        // GetReport.
        var hunt = node.BossSurvivalDungeonParameters;
        (hunt.NumWavesCompleted, hunt.TimeSpent, node.Closed) = (run.NumEncountersTriggered, run.ActivePlaytimeSeconds, true);
    }

    /// <summary>The boss is there.</summary>
    public override bool HasBegun(Room room) => room.ActiveCharacters.Count > 1;
    public override bool ReportsItself => true;

    /// <summary>Each hunt counts, however it ended.</summary>
    public override ClientInitiatedPlayerCommand GetReport(DungeonNode node, int encountersTriggered) => node.BossSurvivalDungeonParameters is { } hunt
        ? new CmdSaveDungeonDamageBossSurvival { Damage = hunt.DamageDealt, Waves = encountersTriggered, Node = node } : null;

    /// <summary>
    /// Needs a current survival whose BossIndex lies within BossList.
    /// </summary>
    public override IEnumerable<Encounter> RollEncounters(ActiveDungeonSynced run, Player player, DynamicConfiguration dc, IRandom random)
    {
        var boss = ConfigEncounters.CreateBossSurvivalBossFightEncounter(ConfigSurvival.BossList[player.Survivals.CurrentSurvival.BossIndex], dc.Survival.BossInitEncounterConfiguration);
        // Put in front, so that they come before the boss's own steps.
        boss.Steps.Insert(0, ConfigEncounters.BossSurvivalBossPreSteps());
        yield return boss;
        // These follow the boss, so 10 waves make 11 encounters. Configurations are looked up from
        // wave 0.
        for (var wave = 0; wave < NumWaves; wave++) yield return ConfigEncounters.CreateBossSurvivalMinionsWavesEncounter(dc.Survival.GetEncounterConfiguration(wave));
    }
}
