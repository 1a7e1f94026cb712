using MessagePack;

namespace App;

/// <summary>The tutorial's dungeon and the gifts with which it leaves nothing to chance.</summary>
[MessagePackObject]
public class ConfigTutorialsDynamic
{
    static readonly string s_defaultShopUnlockUdi = Udi.Create("C_D1_A1_N2", 3);

    [Key(0)] public string ShopUnlockUdi { get; set; } = s_defaultShopUnlockUdi;

    /// <summary>Items and their power that a boss gives the first time, in place of random ones.</summary>
    [Key(1)] public Dictionary<string, List<KeyValuePair<string, int>>> RiggedBossItemRewards { get; set; } = new()
    {
        [Udi.Create("T_N1", 1)] = [new("Weapon028", 5)],
        [Udi.Create("T_N1", 2)] = [new("Armor009", 5)],
        [Udi.Create("T_N1", 3)] = [new("Helmet012", 6)],
    };
    [Key(2)] public Dictionary<string, long> RiggedBossXp { get; set; } = [];
    [Key(3)] public string PowerStoneUnlockUdi { get; set; } = "C_D1_A9_N12";
    [Key(4)] public bool CampaignNarrativeEnabled { get; set; } = true;

    [Key(5)] public DungeonLayoutType DungeonLayout { get; set; } = DungeonLayoutType.Islands;
    [Key(6)] public DungeonThemeType Theme { get; set; } = DungeonThemeType.Jungle;
    [Key(7)] public List<HashSet<string>> EnemySetsByFloor { get; set; } =
    [
        ["GobboRoyal002"],
        ["GobboRoyal002", "GobboRoyal004"],
        ["GobboRoyal002", "GobboRoyal004", "Bat001"],
    ];

    /// <summary>Encounter and boss of each floor.</summary>
    [Key(8)] public List<KeyValuePair<string, string>> BossEncountersByFloor { get; set; } =
        [new("EC_TutorialBossFight003", null), new("EC_TutorialBossFight004", null), new("EC_ChampionBossFight", "GobboRoyalChampion007")];

    [Key(9)] public string ShowEmpowermentSuggestionUntilAct { get; set; } = "C_D1_A2";

    /// <summary>What a player who skips the tutorial wears.</summary>
    [Key(10)] public List<KeyValuePair<string, int>> RiggedSkipTutorialsItems { get; set; } =
        [new("Weapon005", 5), new("Bracers002", 7), new("Legs001", 4), new("Helmet012", 15), new("Armor008", 6), new("Cloak002", 7)];

    public bool IsDefaultShopUnlockPointActive() => ShopUnlockUdi == s_defaultShopUnlockUdi;
}
