/*
 * Defines runs fought as a fixed number of waves around the hero. WaveRun holds what such runs
 * share and rolls the waves, and SurvivalRun adds costs, growth, the encounter pool and the state
 * kept on the node. RollEncounters passes that pool and the boss encounter to RollWaves, which
 * builds each wave only when the caller asks for it.
 */
namespace GameLogic;

/// <summary>The hero stays where he is, and monsters come in waves.</summary>
public abstract class WaveRun : RunKind
{
    public override GameplayMode GameplayMode => GameplayMode.Survival;
    public override bool AsksForPoints => false;
    public override DungeonMoodType? GetMood(DungeonThemeType theme) => DungeonMoodType.MoodBossHunt;
    public override List<(DungeonTaskType Type, string Param)> GetTasks(ActiveDungeon dungeon) => [(DungeonTaskType.SurviveAllEncounters, $"{NumWaves}")];
    public override Vector3 ChooseEncounterCenter(ActiveDungeon dungeon) => dungeon.PlayerCharacter.Position;

    /// <summary>The boss comes once, after so many encounters of the run.</summary>
    protected IEnumerable<Encounter> RollWaves(ActiveDungeonSynced run, IRandom random, LootTable<string> pool, string bossEncounter)
    {
        // Counts from the encounters already triggered. With 10 waves and none triggered, the boss
        // is at index 9, the tenth wave; with 4 triggered it is at index 5, again the tenth of the
        // run. Once all 10 are triggered the index is -1 and no boss comes.
        var bossAt = NumWaves - 1 - run.NumEncountersTriggered;
        for (var i = 0; i < NumWaves; i++)
        {
            // Only ordinary waves draw from the pool; the boss wave takes no roll, so its place
            // affects the draws after it.
            var encounter = ConfigEncounters.CreateEncounter(i == bossAt ? bossEncounter : pool.Roll(random).Value);
            encounter.Steps.Insert(0, i == bossAt
                ? ConfigEncounters.SurvivalBossPreSteps(run.Node.GetBossEncounter(run.Floor)?.CharacterId) : ConfigEncounters.SurvivalDefaultPreSteps());
            encounter.Steps.Add(ConfigEncounters.SurvivalDefaultPostSteps());
            yield return encounter;
        }
    }
}

/// <summary>A place of the campaign where a boss comes with the last wave.</summary>
public sealed class SurvivalRun : WaveRun
{
    public override int NumWaves => ConfigGameplayModes.Survival.NumEncounters;
    public override (bool IsFirstFree, long Keys) OpeningCost => (ConfigGameplayModes.Survival.FirstEntryFree, ConfigGameplayModes.Survival.OpeningCostKeys);
    public override DungeonLayoutType? Layout => DungeonLayoutType.Arena;
    public override int MinionCountIncrease => ConfigGameplayModes.Survival.MinionCountMultiplierPctIncreasePerEncounter;
    /// <summary>
    /// The first encounter adds nothing, the third adds twice the configured increase.
    /// </summary>
    public override int GetPowerIncrease(float playedSeconds, int encountersTriggered) => ConfigGameplayModes.Survival.PowerIncreasePerEncounter * (encountersTriggered - 1);
    public override void CountCompletion(HeroStats stats) => stats.NumSurvivalNodeCompletions++;

    public override void Furnish(DungeonNode node) => (node.SurvivalDungeonParameters, node.Closed) = (new(), true);
    public override void Begin(DungeonNode node) => node.SurvivalDungeonParameters = new();
    /// <summary>
    /// Writes into the parameters that Furnish or Begin put on the node, so one of them must have
    /// run before.
    /// </summary>
    public override void End(DungeonNode node, ActiveDungeonSynced run) => (node.SurvivalDungeonParameters.NumWavesCompleted, node.Closed) = (run.GetNumEncountersCompleted(), true);

    public override IEnumerable<Encounter> RollEncounters(ActiveDungeonSynced run, Player player, DynamicConfiguration dc, IRandom random) =>
        RollWaves(run, random, ConfigGameplayModes.Survival.EncounterPool, EncounterId.SurvivalBossEncounter);
}
