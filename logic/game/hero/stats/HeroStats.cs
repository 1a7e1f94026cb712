/*
 * Stores the counters, records and sets of a hero's history as plain serialized data; the other
 * half of the class holds the logic that updates, reads and merges them. The integer keys fix the
 * position of each value in the serialized form, so a key must not be renumbered or given to
 * another value. Collections start empty, but loaded data can set them to null, which IsWhole
 * tests for. A new value is merged only if Combine is extended too.
 */
using MessagePack;

namespace GameLogic;

/// <summary>
/// What a hero has done in its life. Goals and rewards read it. The events of a fight are gathered in a record of their
/// own and merged into the hero's by <see cref="Combine"/>.
/// </summary>
[MessagePackObject]
public partial class HeroStats
{
    /// <summary>
    /// Combine leaves this list as it is.
    /// </summary>
    [Key(0)] public List<string> EquippedItemIds { get; set; } = [];
    /// <summary>
    /// Stays out of Combine, unlike the two power records below.
    /// </summary>
    [Key(1)] public Dictionary<ItemType, int> HighestEncounteredItemLevelPerType { get; set; } = [];
    /// <summary>
    /// Holds the raw power per item type as EncounterItem saw it. Readers cap it at the configured
    /// maximum, and Combine writes the capped value back.
    /// </summary>
    [Key(2)] public Dictionary<ItemType, int> HighestEncounteredItemPowerPerType { get; set; } = [];
    /// <summary>
    /// The same record with the power offset of the item's rarity taken off, so that items of
    /// different rarities can be compared.
    /// </summary>
    [Key(3)] public Dictionary<ItemType, int> HighestEncounteredNormalizedItemPowerPerType { get; set; } = [];
    /// <summary>
    /// This streak and the next belong to the hero's own record and aren't merged. The streaks per
    /// chest type are kept in ChestStats.
    /// </summary>
    [Key(4)] public int BossKillsWithoutEpicPlus { get; set; }
    [Key(5)] public int BossKillsWithoutLegendary { get; set; }
    [Key(6)] public Dictionary<DungeonBadgeType, int> DungeonBadgesEarned { get; set; } = [];
    [Key(7)] public long EnemiesKilledWithWeaponDamage { get; set; }
    [Key(8)] public long EnemiesKilledWithSkillDamage { get; set; }
    [Key(9)] public Dictionary<ElementType, long> EnemiesKilledWithElementDamage { get; set; } = [];
    [Key(10)] public long EnemiesKilledWithCompanion { get; set; }
    [Key(11)] public long MultikilledEnemies { get; set; }
    [Key(12)] public long EliteBossesKilled { get; set; }
    [Key(13)] public long ChampionBossesKilled { get; set; }
    /// <summary>
    /// Entries appear when a chest type is first counted, so a missing one means zero. A null entry
    /// makes IsWhole return false.
    /// </summary>
    [Key(14)] public Dictionary<ChestType, ChestStats> ChestStats { get; set; } = [];
    [Key(15)] public Dictionary<SkillType, long> KillsWithSkill { get; set; } = [];
    [Key(16)] public Dictionary<ElementType, long> KillsWithWeaponByElement { get; set; } = [];
    [Key(17)] public long NumFarmNodeCompletions { get; set; }
    /// <summary>
    /// Not merged by Combine: a knockdown noted in another record doesn't set it here.
    /// </summary>
    [Key(18)] public bool KnockedDownAtLeastOnce { get; set; }
    [Key(19)] public HashSet<ItemRarity> FullMintLoadoutEquipped { get; set; } = [];
    [Key(20)] public int HighestHeroPower { get; set; }
    [Key(21)] public int HighestNumPerfectItemPerksRerolled { get; set; }
    [Key(22)] public long NumTorvaneModeFloorCompletions { get; set; }
    [Key(23)] public List<string> EquippedPetIds { get; set; } = [];
    /// <summary>
    /// Neither these stones nor the spent resources below are taken over by Combine.
    /// </summary>
    [Key(24)] public HashSet<ResourceType> EncounteredPowerStones { get; set; } = [];
    [Key(25)] public Dictionary<ResourceType, long> SpentResources { get; set; } = [];
    [Key(26)] public int ItemEmpowerCount { get; set; }
    [Key(27)] public int ItemSocketPowerStoneCount { get; set; }
    [Key(28)] public int ItemUnsocketPowerStoneCount { get; set; }
    [Key(29)] public int ItemRefineCount { get; set; }
    [Key(30)] public int ItemRerollCount { get; set; }
    [Key(31)] public int ItemReforgeCount { get; set; }
    [Key(32)] public int ItemRechargeCount { get; set; }
    [Key(33)] public Dictionary<string, long> EnemiesKilledById { get; set; } = [];
    [Key(34)] public Dictionary<string, long> PetCardsGained { get; set; } = [];
    [Key(35)] public Dictionary<SkillType, long> SkillCardsGained { get; set; } = [];
    [Key(36)] public Dictionary<TalentType, long> TalentCardsGained { get; set; } = [];
    [Key(37)] public Dictionary<CharacterConditionType, long> DebuffStartedCount { get; set; } = [];
    [Key(38)] public Dictionary<ElementType, long> NodesCompletedByElementType { get; set; } = [];
    [Key(39)] public Dictionary<CharacterFamilySet, long> EnemiesKilledByFamilySet { get; set; } = [];
    /// <summary>
    /// Weapon ids are the keys. The count methods read a null id as an empty string, because a
    /// dictionary refuses null keys.
    /// </summary>
    [Key(40)] public Dictionary<string, long> KillsWithWeapon { get; set; } = [];
    [Key(41)] public int RangedWeaponKills { get; set; }
    [Key(42)] public Dictionary<string, long> KillsWithPet { get; set; } = [];
    [Key(43)] public Dictionary<string, long> EliteBossesKilledWithWeapon { get; set; } = [];
    [Key(44)] public Dictionary<string, long> ChampionBossesKilledWithWeapon { get; set; } = [];
    [Key(45)] public long NumHordeNodeCompletions { get; set; }
    [Key(46)] public long NumParanormalNodeCompletions { get; set; }
    [Key(47)] public long NumNightmareNodeCompletions { get; set; }
    [Key(48)] public long NumSurvivalNodeCompletions { get; set; }
    [Key(49)] public Dictionary<CharacterConditionType, long> KillsWithCondition { get; set; } = [];
}
