/*
 * Holds the drop chances, reward multipliers and loot tables, and does the small calculations that
 * depend on them. Construction fills the object from the drops content, after the property
 * initializers have run. Instance methods then answer questions about unlock acts, timer chests,
 * tournament chips and ancient rolls from those values. The static methods need no loaded tables:
 * they convert between whole percent and ten-thousandths and add up the coin and shard bonuses of
 * a player's perks. Both scales are plain integers, so a caller must know which one it holds.
 */
using MessagePack;

namespace App;

/// <summary>
/// Every drop of the game, as content/Rewards/Drops.json says. Chances are in ten-thousandths, and so are the reward
/// multipliers, of the standard worth of coins or shards at the power of the place.
/// </summary>
[MessagePackObject]
public class ConfigLoot
{
    /// <summary>
    /// The scale of chances and multipliers: 10000 is 100 percent, 2500 is 25 percent and 1 is a
    /// hundredth of a percent.
    /// </summary>
    public const int HundredPercent = 10000;

    [Key(0)] public RewardBlueprint DefaultAchievementReward { get; set; }
    /// <summary>
    /// Key numbers are not in the order of declaration. They fix the position in the serialized
    /// array, so properties may be moved within the class, but a new one needs a number that is not
    /// yet taken.
    /// </summary>
    [Key(71)] public RewardBlueprint TorvaneAchievementReward { get; set; }

    [Key(1)] public int MinionItemDropChance { get; set; }
    [Key(2)] public int WildEliteItemDropChance { get; set; }
    [Key(3)] public LootTable<ItemRarity> GameplayItemDropRarityLootTable { get; set; }
    [Key(11)] public int MinAvgPowerForRareDrops { get; set; }
    [Key(12)] public int MinAvgPowerForEpicDrops { get; set; }
    [Key(13)] public int MinAvgPowerForLegendaryDrops { get; set; }
    /// <summary>
    /// Starts as an empty table and not as null, so it can be read even if the content does not set
    /// it. The tables without an initializer depend on the content or on deserialization.
    /// </summary>
    [Key(4)] public LootTable<ItemRarity> GameplayItemDropRarityLevelledLootTable { get; set; } = new();
    [Key(5)] public LootTable<ItemRarity> MetagameItemDropRarityLootTable { get; set; }

    [Key(6)] public LootTable<int> ItemDropPowerOffsetTable { get; set; } = new();
    [Key(7)] public LootTable<int> DefaultItemDropPowerOffsetTable { get; set; }
    [Key(9)] public LootTable<int> ItemDropPowerLevelledOffsetTable { get; set; } = new();

    [Key(10)] public LootTable<ResourceType> ShardRandomLootTable { get; set; }
    [Key(14), WearableId] public HashSet<string> FeaturedExclusiveItemIds { get; set; }
    [Key(15)] public int MaxNumUniversallyFeaturedItems { get; set; }
    [Key(16)] public int MaxNumLuckyCharmedItems { get; set; }
    [Key(80)] public int MaxNumLuckyCharmedWishList { get; set; }
    [Key(17)] public Dictionary<int, List<string>> ItemsUnlockedByCampaignDifficulty { get; set; } = [];
    /// <summary>
    /// Keyed by act number. It has no initial value and TryGetCampaignActToUnlockItem reads it
    /// without a null check, so it must be filled before that call.
    /// </summary>
    [Key(68)] public Dictionary<int, List<string>> ItemsUnlockedByCampaignAct { get; set; }

    [Key(18)] public int NumTimerChestSlots { get; set; }
    /// <summary>
    /// Works as the number of minutes that one unit of price buys, not as a total price. A higher
    /// value therefore makes opening cheaper. Zero makes GetTimerChestUnlockPrice return 0.
    /// </summary>
    [Key(19)] public long TimerChestUnlockPrice { get; set; }
    /// <summary>
    /// The order of the entries is the order in which GetNextCycledTimeChest hands out chests, and
    /// an entry may be repeated to come up more often.
    /// </summary>
    [Key(20)] public List<ChestType> TimerChestDropCycle { get; set; }

    [Key(21)] public int MinionCoinDropChance { get; set; }
    /// <summary>
    /// On the scale of this class 5000 gives half of the standard worth and 20000 gives double.
    /// </summary>
    [Key(22)] public int MinionCoinDropRewardMultiplier { get; set; }
    [Key(23)] public int WildEliteCoinDropChance { get; set; }
    [Key(24)] public int WildEliteCoinDropRewardMultiplier { get; set; }
    [Key(25)] public int MinionShardDropChance { get; set; }
    [Key(26)] public int MinionShardDropRewardMultiplier { get; set; }
    [Key(27)] public int WildEliteShardDropChance { get; set; }
    [Key(28)] public int WildEliteShardDropRewardMultiplier { get; set; }
    [Key(29)] public int MinionTokenDropChance { get; set; }
    [Key(30)] public int WildEliteTokenDropChance { get; set; }
    /// <summary>
    /// The score needed for one chip, so a higher value gives fewer chips. Zero turns the
    /// conversion off.
    /// </summary>
    [Key(31)] public int DungeonScoreToTournamentChipConversionRate { get; set; }
    [Key(32)] public Dictionary<ResourceType, int> FarmResourcePoolRewardMultipliers { get; set; }
    [Key(33)] public int MinionFarmResourceDropChance { get; set; }
    [Key(34)] public int WildEliteFarmResourceDropChance { get; set; }
    [Key(35)] public int WildEliteFarmResouceDropMultiplier { get; set; }
    [Key(67)] public CampaignFarmNodeBonus FarmResourceMultipliers { get; set; } = new();
    [Key(36)] public int EliteDungeonPointMultiplier { get; set; }

    [Key(37)] public int BossEncounterGemDropChance { get; set; }
    [Key(38)] public MinMaxInt BossEncounterGemDropRange { get; set; }
    [Key(39)] public int BossEncounterCoinDropChance { get; set; }
    [Key(40)] public int BossEncounterCoinRewardMultiplier { get; set; }
    [Key(41)] public int BossEncounterShardDropChance { get; set; }
    [Key(42)] public int BossEncounterShardRewardMultiplier { get; set; }
    [Key(43)] public int DefaultBossCoinRewardMultiplier { get; set; }
    [Key(44)] public int DefaultBossShardRewardMultiplier { get; set; }
    [Key(45)] public int BossEncounterConquestEpicMarkDropChance { get; set; }
    [Key(46)] public long BossEncounterConquestEpicMarkRewardAmount { get; set; }
    [Key(47)] public int BossEncounterMintLeafDropChance { get; set; }
    [Key(48)] public int BossEncounterLuckyCharmDropChance { get; set; }
    [Key(49)] public int BossEncounterPowerStoneDropChance { get; set; }
    [Key(50)] public LootTable<ResourceType> BossEncounterPowerStoneDropTable { get; set; }
    [Key(8)] public bool BossEncounterItemDropPowerUsesGlobalBest { get; set; }
    [Key(61)] public int BossEncounterDailyNoChestRewardLimit { get; set; }
    [Key(62)] public bool BossEncounterCanDropLockedChests { get; set; }
    [Key(63)] public int BossEncounterCarnivalTicketDropChance { get; set; }
    [Key(64)] public MinMaxInt BossEncounterCarnivalTicketDropRange { get; set; }
    [Key(65)] public int BossEncounterTowerCoreDropChance { get; set; }
    [Key(66)] public MinMaxInt BossEncounterTowerCoreDropRange { get; set; }
    [Key(69)] public MinMaxInt BossEncounterItemADropRange { get; set; }
    [Key(70)] public MinMaxInt BossEncounterItemBDropRange { get; set; }
    [Key(72)] public int BossEncounterAutoWinCost { get; set; }

    [Key(51)] public bool TorvaneModeNoChestBossDropsDisabled { get; set; }
    [Key(52)] public bool TorvaneModeLimitedVersionEnabled { get; set; }
    [Key(53)] public bool TorvaneModePreferencesDisabledByDefault { get; set; }
    [Key(54)] public int MultikillMinKillCount { get; set; }
    [Key(55)] public int AfkSecondsMinimum { get; set; }
    [Key(56)] public int AfkCoinGainCapPct { get; set; }
    [Key(57)] public int AfkCoinGainFrequencySeconds { get; set; }
    [Key(58)] public int AfkCoinGainMultiplierPct { get; set; }
    [Key(59)] public int AfkShardGainCap { get; set; }
    [Key(60)] public int AfkShardGainFrequencySeconds { get; set; }

    [Key(73)] public Dictionary<RewardSourceType, int> AncientDropRateSource { get; set; }
    [Key(74)] public Dictionary<ChestType, ChestsAncientPity> AncientDropRateChests { get; set; }
    [Key(75)] public int AncientDropRateTournamentChests { get; set; }
    [Key(76)] public Dictionary<int, int> AncientDropRateSilverChests { get; set; }
    [Key(77)] public int ElementalChestsCosmeticDropRate { get; set; }
    [Key(78)] public int PlatinumChestsOpeningPity { get; set; }
    [Key(79)] public int PlatinumChestsCardsRewardPity { get; set; }
    [Key(81)] public int AncientDropRateConquest { get; set; }
    [Key(82)] public int PrimalDropRate { get; set; }

    /// <summary>
    /// MessagePack also creates the object through this constructor, so a deserialized instance
    /// reads the content first and then takes the received values over it. Each construction opens
    /// the content again.
    /// </summary>
    public ConfigLoot() => ContentJson.Open("Rewards/Drops").Fill(this);

    /// <summary>
    /// Finds the lowest act that lists the item. Acts run from 1 to the highest act of the campaign
    /// configuration, and an act without an entry is skipped.
    /// </summary>
    public bool TryGetCampaignActToUnlockItem(DynamicConfiguration dc, string itemId, out int act)
    {
        // The out parameter is the loop counter itself, so on success it already holds the act
        // that was found.
        for (act = 1; act <= dc.ConfigCampaignV2.HighestActNumber; act++)
            if (ItemsUnlockedByCampaignAct.TryGetValue(act, out var items) && items.Contains(itemId)) return true;

        // After a full search the counter stands one past the highest act, so it is reset to 0,
        // which is no valid act.
        act = 0;
        return false;
    }

    /// <summary>
    /// With a price of 10, one unit covers 600 seconds, so 10800 seconds left cost 18. The division
    /// drops the remainder, so 599 seconds cost 0. The zero check also prevents a division by zero.
    /// </summary>
    public long GetTimerChestUnlockPrice(long secondsLeft) => TimerChestUnlockPrice == 0 ? 0 : secondsLeft / (TimerChestUnlockPrice * 60);

    /// <summary>
    /// Wraps the index around the cycle: with four entries, index 6 gives entry 2. A negative index
    /// is mirrored, so -1 gives entry 1 and not the last one. Math.Abs throws for int.MinValue.
    /// NONE comes back when the feature is off or the cycle is empty.
    /// </summary>
    public ChestType GetNextCycledTimeChest(int index) =>
        StaticConfiguration.TIMER_CHEST_FEATURE_ENABLED && TimerChestDropCycle.Count > 0 ? TimerChestDropCycle[Math.Abs(index) % TimerChestDropCycle.Count] : ChestType.NONE;

    /// <summary>
    /// Whole chips only: at a rate of 50, a score of 1234 gives 24. The zero check prevents a
    /// division by zero.
    /// </summary>
    public long ConvertDungeonScoreToTournamentChips(int score) =>
        DungeonScoreToTournamentChipConversionRate == 0 ? 0 : score / DungeonScoreToTournamentChipConversionRate;

    /// <summary>Draws only for rarities that can be ancient: the server draws the same numbers.</summary>
    public bool GetAncientRollResult(ItemRarity rarity, int chance, SynchronizedRandom rand) =>
        rarity is ItemRarity.Epic or ItemRarity.Legendary && rand.Range(0, HundredPercent) < chance;

    /// <summary>
    /// Drops the fraction: 1250 becomes 12, and anything below 100 becomes 0. Converting back does
    /// not restore it.
    /// </summary>
    public static int FromScaledLootPercentage(int scaled) => scaled / 100;
    /// <summary>
    /// Turns 25 into 2500. The product is formed as an int before the division, so a percentage
    /// above 214748 would exceed its range.
    /// </summary>
    public static int ToScaledLootPercentage(int percentage) => percentage * HundredPercent / 100;
    /// <summary>
    /// Returns the bonus alone, without the amount it is based on: 250 at 1500 gives 37, with the
    /// half dropped. The product is a long, which leaves room for large amounts.
    /// </summary>
    public static long CalculateScaledPercentageBonus(long amount, int scaledPercentage) => amount * scaledPercentage / HundredPercent;

    /// <summary>
    /// Adds the parts in ten-thousandths: the hero's coin perks, the pet's perk and the tournament
    /// perk. For example 1500 from the hero, 5 percent from the pet and 300 from the tournament
    /// perk give 1500 + 500 + 300 = 2300.
    /// </summary>
    public static int CalculateScaledCoinBonusModifier(Player player)
    {
        var hero = player.Characters.ActiveCharacter;
        // Only slot 0 counts, and without a pet there the part is 0. The pet's modifier is taken
        // as whole percent, so it is scaled up before it joins the hero's values.
        var pet = player.Pets.GetEquippedInstance(0);
        return CoinBonusOf(hero)
            + (pet == null ? 0 : ToScaledLootPercentage(pet.GetGenericModifierForPerkType(PerkType.DragonGreed)))
            + hero.GetGenericModifierForPerkType(PerkType.TournamentChampion);
    }

    /// <summary>
    /// Unlike the coin bonus this has no pet part and no cap. The flag decides whether the
    /// RumbleChampion perk is included.
    /// </summary>
    public static int CalculateScaledShardBonusModifier(Player player, bool includeBoosts)
    {
        var hero = player.Characters.ActiveCharacter;
        return hero.GetGenericModifierForPerkType(PerkType.ResourceBonusShards)
            + (includeBoosts ? hero.GetGenericModifierForPerkType(PerkType.RumbleChampion) : 0);
    }

    /// <summary>
    /// Divides after adding, so fractions of the parts can still make up a whole percent: 150 and
    /// 150 give 3, where rounding each first would give 2.
    /// </summary>
    public static int CalculateUnscaledCoinBonusModifier(Player player) => CalculateScaledCoinBonusModifier(player) / 100;
    public static int CalculateUnscaledShardBonusModifier(Player player, bool includeBoosts) => CalculateScaledShardBonusModifier(player, includeBoosts) / 100;
    /// <summary>
    /// Covers only the perks of the given source, in whole percent. The pet and TournamentChampion
    /// parts of the player's bonus are left out.
    /// </summary>
    public static int CalculateWeaponDamageCoinBonusModifier(ICharacterStatModifier source) => CoinBonusOf(source) / 100;

    /// <summary>
    /// The cap limits TaxCollector alone; ResourceBonusCoins is added in full. The limit is
    /// compared without conversion, so it must be in the same unit as the modifier.
    /// </summary>
    static int CoinBonusOf(ICharacterStatModifier source) =>
        source.GetGenericModifierForPerkType(PerkType.ResourceBonusCoins)
        + Math.Min(source.GetGenericModifierForPerkType(PerkType.TaxCollector), ConfigPerks.TaxCollector.MaxModifierPct);

    /// <summary>The chance of an ancient item rises from the start point to certainty at the guaranteed count.</summary>
    [MessagePackObject]
    public class ChestsAncientPity
    {
        /// <summary>
        /// Keys start again at 0 because this class is serialized as an array of its own,
        /// independent of the numbers in ConfigLoot.
        /// </summary>
        [Key(0)] public int DropChance { get; set; }
        [Key(1)] public int PityGuarantied { get; set; }
        [Key(2)] public int PityStartPoint { get; set; }
        [Key(3)] public int ProgressionPower { get; set; }
    }
}
