/*
 * Sets the rules for runs in which waves attack a place held by hero and towers. Most are
 * constants from the configuration that WaveRun's members are overridden with. Begin gives the
 * node fresh parameters, RollEncounters draws the waves from the encounter pool, and End notes the
 * waves completed and closes the node.
 */
namespace GameLogic;

using Towers = ConfigGameplayModes.TowerSurvival;

/// <summary>Monsters storm a fortress that the hero holds with the guild's towers.</summary>
sealed class TowerRun : WaveRun
{
    public override GameplayMode GameplayMode => GameplayMode.TowerSurvival;
    public override int NumWaves => Towers.NumEncounters;
    public override bool AwardsBossRewards => false;
    public override DungeonStage Stage => new("TowerSurvival", "TowerSurvival_001", false);
    public override DungeonMoodType? GetMood(DungeonThemeType theme) => ConfigMoods.TOWER_SURVIVAL_MOODS.GetValueOrDefault(theme, DungeonMoodType.MoodBossHunt);
    public override int MinionCountIncrease => Towers.MinionCountMultiplierPctIncreasePerEncounter;
    /// <summary>
    /// The first encounter gets no increase: at 10 per encounter, the third gets 20.
    /// </summary>
    public override int GetPowerIncrease(float playedSeconds, int encountersTriggered) => Towers.PowerIncreasePerEncounter * (encountersTriggered - 1);
    public override bool AreMonstersAlert => true;
    public override int HeroSpawnpoint => 0;
    public override bool CanCompanionsRevive => false;
    /// <summary>
    /// The hero starts at spawnpoint 0 and the monsters gather at 1, so the room needs at least
    /// two.
    /// </summary>
    public override Vector3 ChooseEncounterCenter(ActiveDungeon dungeon) => dungeon.ActiveRoom.CharacterSpawnpoints[1].WorldPt;

    public override void Furnish(DungeonNode node) => (node.TowerSurvivalDungeonParameters, node.Closed) = (new(), true);
    /// <summary>
    /// Replaced, not reused, so that an earlier run's wave count does not linger.
    /// </summary>
    public override void Begin(DungeonNode node) => node.TowerSurvivalDungeonParameters = new();
    /// <summary>
    /// Writes into the existing parameters, so these must have been created by Furnish or Begin.
    /// </summary>
    public override void End(DungeonNode node, ActiveDungeonSynced run) => (node.TowerSurvivalDungeonParameters.NumWavesCompleted, node.Closed) = (run.GetNumEncountersCompleted(), true);

    public override IEnumerable<Encounter> RollEncounters(ActiveDungeonSynced run, Player player, DynamicConfiguration dc, IRandom random) =>
        RollWaves(run, random, Towers.EncounterPool, EncounterId.TowerSurvivalBossEncounter);
}
