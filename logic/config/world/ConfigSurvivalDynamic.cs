/*
 * Carries the serialized tuning of the survival mode: rewards, encounters, wave power, revives and
 * entries. The lists have no initialisers and stay null until set.
 */
using MessagePack;

namespace App;

[MessagePackObject]
public class ConfigSurvivalDynamic
{
    [Key(0)] public List<MilestoneReward> MilestoneRewards { get; set; }
    [Key(1)] public SurvivalEncounterConfiguration BossInitEncounterConfiguration { get; set; }
    [Key(2)] public List<MinionsSurvivalEncounterConfiguration> MinionsEncounterConfiguration { get; set; }
    /// <summary>
    /// A list of pairs keeps its order and, unlike a dictionary, accepts a repeated key.
    /// </summary>
    [Key(3)] public List<KeyValuePair<int, float>> WavesPower { get; set; }
    [Key(4)] public int MaxRevives { get; set; }
    [Key(5)] public int MaxEntries { get; set; }
    [Key(6)] public long EntriesRefreshInterval { get; set; }
    [Key(7)] public List<KeyValuePair<string, float>> BosesSkillsCooldowns { get; set; }
}
