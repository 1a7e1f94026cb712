/*
 * Tunes Boss Survival by wave: which minions come, and how much power a wave adds. Both wave
 * tables are read from the front, and the first entry whose count is above the wave wins, so their
 * counts must rise. Milestones are looked up by their exact requirement. Beside these stand the
 * limits on revives and entries, and the cooldowns by boss.
 */
using MessagePack;

namespace App;

/// <summary>Boss Survival: one boss, and waves of minions that never end.</summary>
[MessagePackObject]
public class ConfigSurvivalDynamic
{
    /// <summary>By completed runs.</summary>
    [Key(0)] public List<MilestoneReward> MilestoneRewards { get; set; } = EventRewards.Milestones(EventMilestones.BossSurvival);

    /// <summary>The minions that stand beside the boss.</summary>
    [Key(1)] public SurvivalEncounterConfiguration BossInitEncounterConfiguration { get; set; } = Encounter(new(10, 15), new(2, 5), new(0.5f, 0.5f));

    /// <summary>Each entry holds for the waves below its count.</summary>
    [Key(2)] public List<MinionsSurvivalEncounterConfiguration> MinionsEncounterConfiguration { get; set; } =
    [
        new() { WaveCount = 5, SurvivalEncounterConfiguration = Encounter(new(15, 20), new(2, 5), new(0.5f, 0.5f)) },
        new() { WaveCount = 8, SurvivalEncounterConfiguration = Encounter(new(15, 20), new(3, 5), new(0.5f, 1)) },
        new() { WaveCount = 10, SurvivalEncounterConfiguration = Encounter(new(20, 30), new(3, 5), new(1, 1.5f)) },
        new() { WaveCount = 15, SurvivalEncounterConfiguration = Encounter(new(20, 30), new(5, 5), new(1.5f, 2)) },
        new() { WaveCount = 100, SurvivalEncounterConfiguration = Encounter(new(30, 40), new(5, 10), new(2, 2.5f)) },
    ];

    /// <summary>Power that each wave below the count adds.</summary>
    [Key(3)] public List<KeyValuePair<int, float>> WavesPower { get; set; } = [new(5, 3), new(10, 5), new(15, 10), new(100, 15)];
    [Key(4)] public int MaxRevives { get; set; } = 2;
    [Key(5)] public int MaxEntries { get; set; } = 5;

    /// <summary>Seconds until an entry comes back.</summary>
    [Key(6)] public long EntriesRefreshInterval { get; set; } = 18000;
    [Key(7)] public List<KeyValuePair<string, float>> BosesSkillsCooldowns { get; set; } =
    [
        new("SurvivalBossChampion001", 3), new("SurvivalBossChampion002", 0.9f), new("SurvivalBossChampion003", 3),
        new("SurvivalBossChampion004", 5), new("SurvivalBossChampion005", 4),
    ];

    /// <summary>
    /// Hands out the configured list itself, so a caller that changes it changes the configuration.
    /// </summary>
    public List<MilestoneReward> GetMilestoneRewards() => MilestoneRewards;
    /// <summary>
    /// The milestone is a requirement, not a position, and must match exactly: a number of runs
    /// between two milestones gives null.
    /// </summary>
    public MilestoneReward? GetMilestoneReward(int milestone) => MilestoneRewards.Find(reward => reward.Requirement == milestone);
    /// <summary>
    /// Gives the position in the list, or -1 when no entry has exactly this requirement.
    /// </summary>
    public int GetMilestoneIndex(int milestone) => MilestoneRewards.FindIndex(reward => reward.Requirement == milestone);
    public bool HasMilestoneReward(int milestone) => GetMilestoneReward(milestone) != null;

    /// <summary>
    /// A count is an exclusive upper bound. By default wave 4 gets the first entry, wave 5 already
    /// the second, and from wave 100 on the result is null, for which callers must be ready.
    /// </summary>
    public SurvivalEncounterConfiguration? GetEncounterConfiguration(int waveCount) =>
        MinionsEncounterConfiguration.Find(entry => entry.WaveCount > waveCount)?.SurvivalEncounterConfiguration;

    /// <summary>
    /// The first count above the wave decides: by default waves 0 to 4 add 3, waves 5 to 9 add 5,
    /// waves 10 to 14 add 10, and waves 15 to 99 add 15.
    /// </summary>
    public float GetWavePowerIncrease(int waveCount)
    {
        foreach (var (wave, power) in WavesPower)
            if (wave > waveCount) return power;
        return 3;
    }

    /// <summary>
    /// The pairs are structs, so an unknown boss finds the default pair and gets 0 instead of an
    /// exception. If an ID stands twice, the first entry counts.
    /// </summary>
    public float GetBosesSkillsCooldowns(string bossID) => BosesSkillsCooldowns.Find(boss => boss.Key == bossID).Value;

    /// <summary>
    /// Uses one pack range for the first pack and for the reinforcements. Spawner count and waiting
    /// time are the same in all encounters built here.
    /// </summary>
    static SurvivalEncounterConfiguration Encounter(MinMaxInt enemies, MinMaxInt pack, MinMax interval) => new()
    {
        TotalEnemyCountMinMax = enemies,
        InitialPackSize = pack,
        ReinforcementPackSize = pack,
        ReinforcementSpawnIntervalSeconds = interval,
        SpawnerCount = 4,
        WaitDurationSeconds = 7,
    };
}

/// <summary>
/// One step of the wave table. It stores no lower bound, because that is the count of the entry
/// before; changing one count therefore moves the border of two steps.
/// </summary>
[MessagePackObject]
public class MinionsSurvivalEncounterConfiguration
{
    [Key(0)] public int WaveCount { get; set; }
    [Key(1)] public SurvivalEncounterConfiguration SurvivalEncounterConfiguration { get; set; }
}
