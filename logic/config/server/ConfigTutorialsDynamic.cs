using MessagePack;

namespace App;

[MessagePackObject]
public class ConfigTutorialsDynamic
{
    [Key(0)] public string ShopUnlockUdi { get; set; }
    [Key(1)] public Dictionary<string, List<KeyValuePair<string, int>>> RiggedBossItemRewards { get; set; }
    [Key(2)] public Dictionary<string, long> RiggedBossXp { get; set; }
    [Key(3)] public string PowerStoneUnlockUdi { get; set; }
    [Key(4)] public bool CampaignNarrativeEnabled { get; set; }
    [Key(5)] public DungeonLayoutType DungeonLayout { get; set; }
    [Key(6)] public DungeonThemeType Theme { get; set; }
    [Key(7)] public List<HashSet<string>> EnemySetsByFloor { get; set; }
    [Key(8)] public List<KeyValuePair<string, string>> BossEncountersByFloor { get; set; }
    [Key(9)] public string ShowEmpowermentSuggestionUntilAct { get; set; }
    [Key(10)] public List<KeyValuePair<string, int>> RiggedSkipTutorialsItems { get; set; }
}
