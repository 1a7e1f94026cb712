using MessagePack;

namespace App;

[MessagePackObject]
public class ConfigUnlockUdiDynamic
{
    [Key(0)] public int SkillsUnlockRank { get; set; }
    [Key(1)] public int TalentsUnlockRank { get; set; }
    [Key(2)] public string BountiesAndTitlesUnlockUdi { get; set; }
    [Key(3)] public string BadlandsUnlockUdi { get; set; }
    [Key(4)] public string TournamentUnlockUdi { get; set; }
    [Key(5)] public string CompanionRewardUnlockUdi { get; set; }
    [Key(6)] public string DeveloperMessageUnlockUdi { get; set; }
    [Key(7)] public string TorvaneModeUnlockUdi { get; set; }
    [Key(8)] public string ConquestUnlockUdi { get; set; }
    [Key(9)] public string StrongholdUnlockUdi { get; set; }
    [Key(10)] public string RumbleUnlockUdi { get; set; }
    [Key(11)] public string CarnivalUnlockUdi { get; set; }
    [Key(12)] public string IapPopupUnlockUdi { get; set; }
    [Key(13)] public string CollectLteUnlockUdi { get; set; }
    [Key(14)] public string SurvivalUnlockUdi { get; set; }
    [Key(15)] public int PetsUnlockRank { get; set; }
}
