using MessagePack;

namespace App;

[MessagePackObject]
public class ConfigTournamentGlobalDynamic
{
    [Key(0)] public int PlayerCountPerBucket { get; set; }
    [Key(1)] public List<TournamentLeaderboardTierConfiguration> TournamentTierConfigurations { get; set; }
    [Key(3)] public List<TournamentBracketConfiguration> PowerBracketConfigurations { get; set; }
    [Key(4)] public List<TournamentRuleset> TournamentRulesetRotation { get; set; }
    [Key(5)] public List<MilestoneReward> MilestoneRewards { get; set; }
    [Key(6)] public StepCurveInt TournamentNodePowerCurve { get; set; }
    [Key(7)] public List<KeyValuePair<int, int>> NodeAccessItemEquipCountRequirements { get; set; }
    [Key(8)] public int ScoreStartValue { get; set; }
    [Key(9)] public int ScoreIncreasePerNode { get; set; }
    [Key(10)] public int ScoreMaximum { get; set; }
    [Key(11)] public List<ChestType> AutomaticChestRotation { get; set; }
    [Key(12)] public Dictionary<int, ChestType> AutomaticChestOverride { get; set; }
    [Key(13)] public int UseMaximumHeroPower { get; set; }
}
