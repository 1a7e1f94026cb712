using MessagePack;
using static App.ConfigValues;

namespace App;

/// <summary>
/// Every drop of the game. Chances are in ten-thousandths, and so are the reward multipliers, of the standard worth of
/// coins or shards at the power of the place.
/// </summary>
[MessagePackObject]
public class ConfigLoot
{
    public const int HundredPercent = 10000;

    [Key(0)] public RewardBlueprint DefaultAchievementReward { get; set; } = Give.Gems(25);
    [Key(71)] public RewardBlueprint TorvaneAchievementReward { get; set; } = Give.Gems(125);

    [Key(1)] public int MinionItemDropChance { get; set; }
    [Key(2)] public int WildEliteItemDropChance { get; set; }

    /// <summary>Rarity of a boss's items; the powers below hold better rarities back from young heroes.</summary>
    [Key(3)] public LootTable<ItemRarity> GameplayItemDropRarityLootTable { get; set; } =
        Weighted((ItemRarity.Common, 650), (ItemRarity.Rare, 300), (ItemRarity.Epic, 40), (ItemRarity.Legendary, 10));
    [Key(11)] public int MinAvgPowerForRareDrops { get; set; }
    [Key(12)] public int MinAvgPowerForEpicDrops { get; set; } = 15;
    [Key(13)] public int MinAvgPowerForLegendaryDrops { get; set; } = 20;
    [Key(4)] public LootTable<ItemRarity> GameplayItemDropRarityLevelledLootTable { get; set; } = new();

    /// <summary>Rarity of the random items that menus give.</summary>
    [Key(5)] public LootTable<ItemRarity> MetagameItemDropRarityLootTable { get; set; } =
        Weighted((ItemRarity.Common, 1000), (ItemRarity.Rare, 950), (ItemRarity.Epic, 40), (ItemRarity.Legendary, 10));

    [Key(6)] public LootTable<int> ItemDropPowerOffsetTable { get; set; } = new();
    [Key(7)] public LootTable<int> DefaultItemDropPowerOffsetTable { get; set; } = Weighted((3, 0), (2, 0), (1, 0), (0, 800));
    [Key(9)] public LootTable<int> ItemDropPowerLevelledOffsetTable { get; set; } = new();

    [Key(10)] public LootTable<ResourceType> ShardRandomLootTable { get; set; } = Weighted(
        (ResourceType.ShardFire, 250), (ResourceType.ShardFrost, 250), (ResourceType.ShardPhysical, 250), (ResourceType.ShardVoid, 250));

    /// <summary>Items that only their campaign nodes give.</summary>
    [Key(14)] public HashSet<string> FeaturedExclusiveItemIds { get; set; } =
        ["Armor018", "Bracers018", "Bracers019", "Cloak018", "Cloak019", "Legs018", "Legs019", "Weapon031", "Weapon059"];
    [Key(15)] public int MaxNumUniversallyFeaturedItems { get; set; } = 3;
    [Key(16)] public int MaxNumLuckyCharmedItems { get; set; } = 3;
    [Key(80)] public int MaxNumLuckyCharmedWishList { get; set; } = 3;

    /// <summary>Items that join the random drops when the campaign reaches a difficulty, or an act.</summary>
    [Key(17)] public Dictionary<int, List<string>> ItemsUnlockedByCampaignDifficulty { get; set; } = [];
    [Key(68)] public Dictionary<int, List<string>> ItemsUnlockedByCampaignAct { get; set; } = new()
    {
        [10] = ["Weapon036", "Weapon033", "Weapon034", "Bracers024", "Armor023", "Cloak024", "Legs024", "Bracers025", "Cloak025", "Helmet025", "Legs025"],
        [20] = ["Bracers021", "Armor020", "Legs021", "Helmet021", "Bracers023", "Armor022", "Helmet023", "Legs023", "Cloak023", "Weapon053", "Weapon058", "Cloak040"],
    };

    [Key(18)] public int NumTimerChestSlots { get; set; } = 3;

    /// <summary>Minutes of waiting that one gem buys.</summary>
    [Key(19)] public long TimerChestUnlockPrice { get; set; } = 5;
    [Key(20)] public List<ChestType> TimerChestDropCycle { get; set; } = [.. Enumerable.Range(0, 30).Select(position => position switch
    {
        2 or 21 => ChestType.Timer002,
        12 => ChestType.Timer001,
        _ => ChestType.NONE,
    })];

    [Key(21)] public int MinionCoinDropChance { get; set; }
    [Key(22)] public int MinionCoinDropRewardMultiplier { get; set; } = 10;
    [Key(23)] public int WildEliteCoinDropChance { get; set; }
    [Key(24)] public int WildEliteCoinDropRewardMultiplier { get; set; } = 1000;
    [Key(25)] public int MinionShardDropChance { get; set; }
    [Key(26)] public int MinionShardDropRewardMultiplier { get; set; } = 10;
    [Key(27)] public int WildEliteShardDropChance { get; set; }
    [Key(28)] public int WildEliteShardDropRewardMultiplier { get; set; } = 10;
    [Key(29)] public int MinionTokenDropChance { get; set; }
    [Key(30)] public int WildEliteTokenDropChance { get; set; }
    [Key(31)] public int DungeonScoreToTournamentChipConversionRate { get; set; } = 1;

    /// <summary>Size of a farm node's pool, of which its monsters drop their shares.</summary>
    [Key(32)] public Dictionary<ResourceType, int> FarmResourcePoolRewardMultipliers { get; set; } = new()
    {
        [ResourceType.Coin] = 1800,
        [ResourceType.ShardFire] = 3000,
        [ResourceType.ShardVoid] = 3000,
        [ResourceType.ShardFrost] = 3000,
        [ResourceType.ShardPhysical] = 3000,
        [ResourceType.ShardRandom] = 4000,
    };
    [Key(33)] public int MinionFarmResourceDropChance { get; set; } = HundredPercent;
    [Key(34)] public int WildEliteFarmResourceDropChance { get; set; } = HundredPercent;
    [Key(35)] public int WildEliteFarmResouceDropMultiplier { get; set; } = 4;
    [Key(67)] public CampaignFarmNodeBonus FarmResourceMultipliers { get; set; } = new();
    [Key(36)] public int EliteDungeonPointMultiplier { get; set; } = HundredPercent;

    [Key(37)] public int BossEncounterGemDropChance { get; set; } = 1500;
    [Key(38)] public MinMaxInt BossEncounterGemDropRange { get; set; } = new(2, 3);
    [Key(39)] public int BossEncounterCoinDropChance { get; set; } = HundredPercent;
    [Key(40)] public int BossEncounterCoinRewardMultiplier { get; set; } = 150;
    [Key(41)] public int BossEncounterShardDropChance { get; set; } = HundredPercent;
    [Key(42)] public int BossEncounterShardRewardMultiplier { get; set; } = 400;

    /// <summary>What a boss without a chest gives.</summary>
    [Key(43)] public int DefaultBossCoinRewardMultiplier { get; set; } = 20;
    [Key(44)] public int DefaultBossShardRewardMultiplier { get; set; } = 20;
    [Key(45)] public int BossEncounterConquestEpicMarkDropChance { get; set; } = 4000;
    [Key(46)] public long BossEncounterConquestEpicMarkRewardAmount { get; set; } = 50;

    /// <summary>This one is in hundred-thousandths.</summary>
    [Key(47)] public int BossEncounterMintLeafDropChance { get; set; } = 10;
    [Key(48)] public int BossEncounterLuckyCharmDropChance { get; set; } = 50;
    [Key(49)] public int BossEncounterPowerStoneDropChance { get; set; } = 1000;
    [Key(50)] public LootTable<ResourceType> BossEncounterPowerStoneDropTable { get; set; } = Weighted(
        (ResourceType.PowerStone1, 95), (ResourceType.PowerStone2, 5), (ResourceType.PowerStone3, 0), (ResourceType.PowerStone4, 0),
        (ResourceType.PowerStone5, 0), (ResourceType.PowerStone6, 0), (ResourceType.PowerStone7, 0));

    /// <summary>Items follow the hero's best power over all item types, not the best of their own type.</summary>
    [Key(8)] public bool BossEncounterItemDropPowerUsesGlobalBest { get; set; } = true;
    [Key(61)] public int BossEncounterDailyNoChestRewardLimit { get; set; } = 100;
    [Key(62)] public bool BossEncounterCanDropLockedChests { get; set; } = true;
    [Key(63)] public int BossEncounterCarnivalTicketDropChance { get; set; } = 800;
    [Key(64)] public MinMaxInt BossEncounterCarnivalTicketDropRange { get; set; } = new(3, 5);
    [Key(65)] public int BossEncounterTowerCoreDropChance { get; set; } = 2000;
    [Key(66)] public MinMaxInt BossEncounterTowerCoreDropRange { get; set; } = new(1, 1);
    [Key(69)] public MinMaxInt BossEncounterItemADropRange { get; set; } = new(1, 1);
    [Key(70)] public MinMaxInt BossEncounterItemBDropRange { get; set; } = new(1, 1);

    /// <summary>Keys that an automatic win costs.</summary>
    [Key(72)] public int BossEncounterAutoWinCost { get; set; } = 3;

    [Key(51)] public bool TorvaneModeNoChestBossDropsDisabled { get; set; }
    [Key(52)] public bool TorvaneModeLimitedVersionEnabled { get; set; } = true;
    [Key(53)] public bool TorvaneModePreferencesDisabledByDefault { get; set; }
    [Key(54)] public int MultikillMinKillCount { get; set; } = 3;

    /// <summary>After a longer pause the game starts anew.</summary>
    [Key(55)] public int AfkSecondsMinimum { get; set; } = 900;
    [Key(56)] public int AfkCoinGainCapPct { get; set; } = 80;
    [Key(57)] public int AfkCoinGainFrequencySeconds { get; set; } = 60;
    [Key(58)] public int AfkCoinGainMultiplierPct { get; set; } = 10;
    [Key(59)] public int AfkShardGainCap { get; set; } = 250;
    [Key(60)] public int AfkShardGainFrequencySeconds { get; set; } = 900;

    [Key(73)] public Dictionary<RewardSourceType, int> AncientDropRateSource { get; set; } = new()
    {
        [RewardSourceType.Crafting] = 400,
        [RewardSourceType.VendorConquest] = 10,
        [RewardSourceType.Vendor] = 10,
        [RewardSourceType.Bounty] = 1,
    };
    [Key(74)] public Dictionary<ChestType, ChestsAncientPity> AncientDropRateChests { get; set; } = new()
    {
        [ChestType.FireItems] = Pity(40),
        [ChestType.VoidItems] = Pity(40),
        [ChestType.FrostItems] = Pity(40),
        [ChestType.PhysicalItems] = Pity(40),
        [ChestType.Grande] = Pity(20),
        [ChestType.Luxury] = Pity(40),
    };
    [Key(75)] public int AncientDropRateTournamentChests { get; set; } = 2500;

    /// <summary>From each of these campaign acts on.</summary>
    [Key(76)] public Dictionary<int, int> AncientDropRateSilverChests { get; set; } = new() { [34] = 200, [0] = 10 };
    [Key(77)] public int ElementalChestsCosmeticDropRate { get; set; } = 500;
    [Key(78)] public int PlatinumChestsOpeningPity { get; set; } = 10;
    [Key(79)] public int PlatinumChestsCardsRewardPity { get; set; } = 90;
    [Key(81)] public int AncientDropRateConquest { get; set; } = 200;

    /// <summary>Chance that an ancient item is primeval.</summary>
    [Key(82)] public int PrimalDropRate { get; set; } = 200;

    static ChestsAncientPity Pity(int dropChance) =>
        new() { DropChance = dropChance, PityGuarantied = 24, PityStartPoint = 12, ProgressionPower = 2 };

    public bool TryGetCampaignActToUnlockItem(DynamicConfiguration dc, string itemId, out int act)
    {
        for (act = 1; act <= dc.ConfigCampaignV2.HighestActNumber; act++)
            if (ItemsUnlockedByCampaignAct.TryGetValue(act, out var items) && items.Contains(itemId)) return true;

        act = 0;
        return false;
    }

    public long GetTimerChestUnlockPrice(long secondsLeft) => TimerChestUnlockPrice == 0 ? 0 : secondsLeft / (TimerChestUnlockPrice * 60);

    public ChestType GetNextCycledTimeChest(int index) =>
        StaticConfiguration.TIMER_CHEST_FEATURE_ENABLED && TimerChestDropCycle.Count > 0 ? TimerChestDropCycle[Math.Abs(index) % TimerChestDropCycle.Count] : ChestType.NONE;

    public long ConvertDungeonScoreToTournamentChips(int score) =>
        DungeonScoreToTournamentChipConversionRate == 0 ? 0 : score / DungeonScoreToTournamentChipConversionRate;

    /// <summary>Draws only for rarities that can be ancient: the server draws the same numbers.</summary>
    public bool GetAncientRollResult(ItemRarity rarity, int chance, SynchronizedRandom rand) =>
        rarity is ItemRarity.Epic or ItemRarity.Legendary && rand.Range(0, HundredPercent) < chance;

    public static int FromScaledLootPercentage(int scaled) => scaled / 100;
    public static int ToScaledLootPercentage(int percentage) => percentage * HundredPercent / 100;
    public static long CalculateScaledPercentageBonus(long amount, int scaledPercentage) => amount * scaledPercentage / HundredPercent;

    public static int CalculateScaledCoinBonusModifier(Player player)
    {
        var hero = player.Characters.ActiveCharacter;
        var pet = player.Pets.GetEquippedInstance(0);
        return CoinBonusOf(hero)
            + (pet == null ? 0 : ToScaledLootPercentage(pet.GetGenericModifierForPerkType(PerkType.DragonGreed)))
            + hero.GetGenericModifierForPerkType(PerkType.TournamentChampion);
    }

    public static int CalculateScaledShardBonusModifier(Player player, bool includeBoosts)
    {
        var hero = player.Characters.ActiveCharacter;
        return hero.GetGenericModifierForPerkType(PerkType.ResourceBonusShards)
            + (includeBoosts ? hero.GetGenericModifierForPerkType(PerkType.RumbleChampion) : 0);
    }

    public static int CalculateUnscaledCoinBonusModifier(Player player) => CalculateScaledCoinBonusModifier(player) / 100;
    public static int CalculateUnscaledShardBonusModifier(Player player, bool includeBoosts) => CalculateScaledShardBonusModifier(player, includeBoosts) / 100;
    public static int CalculateWeaponDamageCoinBonusModifier(ICharacterStatModifier source) => CoinBonusOf(source) / 100;

    static int CoinBonusOf(ICharacterStatModifier source) =>
        source.GetGenericModifierForPerkType(PerkType.ResourceBonusCoins)
        + Math.Min(source.GetGenericModifierForPerkType(PerkType.TaxCollector), ConfigPerks.TaxCollector.MaxModifierPct);

    /// <summary>The chance of an ancient item rises from the start point to certainty at the guaranteed count.</summary>
    [MessagePackObject]
    public class ChestsAncientPity
    {
        [Key(0)] public int DropChance { get; set; }
        [Key(1)] public int PityGuarantied { get; set; }
        [Key(2)] public int PityStartPoint { get; set; }
        [Key(3)] public int ProgressionPower { get; set; }
    }
}
