using MessagePack;
using static App.ConfigValues;

namespace App;

/// <summary>What every chest holds.</summary>
[MessagePackObject]
public class ConfigChests
{
    const int ItemPower = 650;

    [Key(0)] public Dictionary<ChestType, ChestConfig> ChestConfigs { get; set; } = new()
    {
        [ChestType.NONE] = new(),
        [ChestType.Admiral] = Set(LocaId.ChestAdmiralDescription, "Weapon046", "Bracers030", "Helmet030", "Armor029", "Legs030", "Cloak030"),
        [ChestType.Black] = Items(null, 1, RandomItem(ItemRarity.Epic, overridePower: null)),
        [ChestType.CardPackGold] = Cards(LocaId.ShopCardGachaDescription, 40),
        [ChestType.CardPackPlatinum] = Cards(LocaId.ShopCardGachaDescription, 90),
        [ChestType.CardPackFire] = Cards(LocaId.ShopFireCardGachaDescription, 75, ElementType.Fire),
        [ChestType.CardPackFrost] = Cards(LocaId.ShopFrostCardGachaDescription, 75, ElementType.Frost),
        [ChestType.CardPackVoid] = Cards(LocaId.ShopVoidCardGachaDescription, 75, ElementType.Void),
        [ChestType.CardPackPhysical] = Cards(LocaId.ShopPhysicalCardGachaDescription, 75, ElementType.NONE),
        [ChestType.CardPackSilver] = SilverCards(),
        [ChestType.Corruptor] = Set(LocaId.ChestCorruptorDescription, "Bracers007", "Helmet007", "Armor007", "Legs007", "Cloak007", "Weapon053"),
        [ChestType.Gold] = new(),
        [ChestType.Goodie] = Goodies(),
        [ChestType.Grande] = Items(LocaId.ChestGrandeDescription, 2, RandomItem(ItemRarity.Epic, 920), RandomItem(ItemRarity.Legendary, 80)),
        [ChestType.Guild] = new(),
        [ChestType.HeroCosmetic] = Single(LocaId.ChestHeroCosmeticDescription, new RewardBlueprintRandomHeroCosmetic()),
        [ChestType.ItemCosmetic] = Single(LocaId.ChestItemCosmeticDescription, new RewardBlueprintRandomItemCosmetic()),
        [ChestType.Luxury] = Luxury(LocaId.ChestLuxuryDescription),
        [ChestType.FireItems] = Luxury(LocaId.ChestFireDescription, ElementType.Fire),
        [ChestType.FrostItems] = Luxury(LocaId.ChestFrostDescription, ElementType.Frost),
        [ChestType.VoidItems] = Luxury(LocaId.ChestVoidDescription, ElementType.Void),
        [ChestType.PhysicalItems] = Luxury(LocaId.ChestPhysicalDescription, ElementType.NONE),
        [ChestType.Ancient] = Items(LocaId.ChestAncientDescription, 1, RandomItem(ItemRarity.Epic, orBetter: true)),
        [ChestType.LegendaryAncient] = Items(LocaId.ChestLegendaryAncientDescription, 1, RandomItem(ItemRarity.Legendary, orBetter: true)),
        [ChestType.Miasma] = Set(LocaId.ChestMiasmaDescription, "Weapon033", "Bracers021", "Helmet021", "Armor020", "Legs021", "Cloak021"),
        [ChestType.Mystery] = new(),
        [ChestType.PetCosmetic] = Single(LocaId.ChestPetCosmeticDescription, new RewardBlueprintRandomPetCosmetic()),
        [ChestType.Polar] = Set(LocaId.ChestPolarDescription, "Bracers016", "Helmet016", "Armor016", "Legs016", "Cloak016", "Weapon022"),
        [ChestType.Pyro] = Set(LocaId.ChestPyroDescription, "Bracers006", "Helmet006", "Armor006", "Legs006", "Cloak006"),
        [ChestType.Regal] = Set(LocaId.ChestRegalDescription, "Weapon032", "Bracers020", "Helmet020", "Armor019", "Legs020", "Cloak020"),
        [ChestType.Harbinger] = Set(LocaId.ChestHarbingerDescription, "Weapon034", "Bracers023", "Helmet023", "Armor022", "Legs023", "Cloak023"),
        [ChestType.Dragonscale] = Set(LocaId.ChestDragonscaleDescription, "Weapon043", "Bracers027", "Helmet027", "Armor026", "Legs027", "Cloak027"),
        [ChestType.Boreal] = Set(LocaId.ChestBorealDescription, "Weapon044", "Bracers028", "Helmet028", "Armor027", "Legs028", "Cloak028"),
        [ChestType.Siegemaster] = Set(LocaId.ChestSiegemasterDescription, "Weapon045", "Bracers029", "Helmet029", "Armor028", "Legs029", "Cloak029"),
        [ChestType.Ironclad] = Set(LocaId.ChestIroncladDescription, "Weapon047", "Bracers031", "Helmet031", "Armor030", "Legs031", "Cloak031"),
        [ChestType.Chaos] = Set(LocaId.ChestChaosDescription, "Weapon048", "Bracers032", "Helmet032", "Armor031", "Legs032", "Cloak032"),
        [ChestType.Grillmaster] = Set(LocaId.ChestGrillmasterDescription, "Weapon049", "Bracers033", "Helmet033", "Armor032", "Legs033", "Cloak033"),
        [ChestType.Leviathan] = Set(LocaId.ChestLeviathanDescription, "Weapon050", "Bracers034", "Helmet034", "Armor033", "Legs034", "Cloak034"),
        [ChestType.Scourge] = Set(LocaId.ChestScourgeDescription, "Weapon051", "Bracers035", "Helmet035", "Armor034", "Legs035", "Cloak035"),
        [ChestType.HeroOfTime] = Set(LocaId.ChestHeroOfTimeDescription, "Weapon055", "Bracers038", "Helmet038", "Armor037", "Legs038", "Cloak038"),
        [ChestType.MonkeyKing] = Set(LocaId.ChestMonkeyKingDescription, "Weapon057", "Bracers039", "Helmet039", "Armor038", "Legs039", "Cloak039"),
        [ChestType.Silver] = new()
        {
            EpicPityTimerBasePercentage = -500,
            EpicPityTimerIncrement = 20,
            LegendaryPityTimerBasePercentage = -20000,
            LegendaryPityTimerIncrement = 200,
        },
        [ChestType.Timer001] = new(),
        [ChestType.Timer002] = new(),
        [ChestType.Wood] = new(),
        [ChestType.Skybound] = Set(LocaId.ChestScourgeDescription, "Weapon052", "Bracers036", "Helmet036", "Armor035", "Legs036", "Cloak036"),
        [ChestType.Beamsson] = Set(LocaId.ChestScourgeDescription, "Bracers037", "Helmet037", "Armor036", "Legs037", "Cloak037"),
        [ChestType.ItemCosmeticCollectLte] = Cosmetics(LocaId.ChestItemCosmeticDescription,
            "Armor034_1", "Armor019_2", "Armor026_1", "Bracers035_1", "Bracers020_2", "Bracers027_1", "Cloak035_1", "Cloak020_2", "Cloak027_1",
            "Helmet035_1", "Helmet020_2", "Helmet027_1", "Helmet017_1", "Legs035_1", "Legs020_2", "Legs027_1", "Weapon051_1", "Weapon032_2",
            "Weapon043_1", "Armor016_1", "Bracers016_1", "Cloak016_1", "Helmet016_1", "Legs016_1", "Armor026_2", "Bracers027_2", "Cloak027_2",
            "Helmet027_2", "Legs027_2", "Weapon043_2", "Weapon058_1", "Weapon006_2", "Weapon009_2"),
        [ChestType.ItemCosmeticCollectLte2] = Cosmetics(LocaId.ChestItemCosmeticDescription,
            "Armor026_2", "Bracers027_2", "Cloak027_2", "Helmet027_2", "Legs027_2", "Weapon043_2", "Weapon058_1", "Weapon006_2", "Weapon009_2"),
        [ChestType.MajesticRegalCosmetic] = Cosmetics(LocaId.ChestMajesticRegalCosmeticDescription,
            "Armor019_1", "Bracers020_1", "Cloak020_1", "Helmet020_1", "Legs020_1", "Weapon032_1"),
        [ChestType.TyrianRegalCosmetic] = Cosmetics(LocaId.ChestTyrianRegalCosmeticDescription,
            "Armor019_2", "Bracers020_2", "Cloak020_2", "Helmet020_2", "Legs020_2", "Weapon032_2"),
        [ChestType.BeamssonGoldCosmetic] = Cosmetics(LocaId.ChestBeamssonDescription,
            "Armor036_1", "Bracers037_1", "Cloak037_1", "Helmet037_1", "Legs037_1"),
    };

    /// <summary>Opens a locked or stashed chest at once.</summary>
    [Key(1)] public KeyValuePair<ResourceType, long> LockedChestOpenPrice { get; set; } = Price(ResourceType.Gem, 20);

    [Key(2)] public List<ChestType> TournamentChests { get; set; } =
    [
        ChestType.Admiral, ChestType.Boreal, ChestType.Chaos, ChestType.Corruptor, ChestType.Dragonscale, ChestType.Grillmaster,
        ChestType.Harbinger, ChestType.Ironclad, ChestType.Leviathan, ChestType.Miasma, ChestType.Polar, ChestType.Pyro, ChestType.Regal,
        ChestType.Scourge, ChestType.Siegemaster, ChestType.Skybound, ChestType.MonkeyKing, ChestType.HeroOfTime,
    ];

    [Key(3)] public List<ChestType> ElementalChests { get; set; } =
        [ChestType.FireItems, ChestType.FrostItems, ChestType.VoidItems, ChestType.PhysicalItems];

    public ChestConfig GetChestConfig(ChestType chestType) => ChestConfigs[chestType];

    public int GetChestRollCount(ChestType chestType) =>
        GetChestConfig(chestType).FillSteps?.Sum(step => step.RollCount.Entries.Sum(entry => entry.Value)) ?? 0;

    public static LootTable<int> FixedRollCount(int numRolls) => Only(numRolls, 100);

    /// <summary>One piece of a set, pieces that the hero still misses first.</summary>
    static ChestConfig Set(string description, params string[] items) => OneOf(description, items.Select(id =>
        (RewardBlueprint)new RewardBlueprintFixedItem { ItemId = id, OverrideItemMaxDropPower = ItemPower }));

    static ChestConfig Cosmetics(string description, params string[] cosmetics) => OneOf(description, cosmetics.Select(Give.ItemCosmetic));

    static ChestConfig OneOf(string description, IEnumerable<RewardBlueprint> rewards) => new()
    {
        Description = description,
        FillSteps =
        [
            new()
            {
                RollCount = FixedRollCount(1),
                GuaranteedUncollectedRoll = true,
                SkipFromRarityDisclosure = true,
                DisclosePotentialItems = true,
                LootTable = Weighted([.. rewards.Select(reward => (reward, 1))]),
            },
        ],
    };

    static ChestConfig Single(string description, RewardBlueprint reward) => Items(description, 1, (reward, 100));

    static ChestConfig Items(string description, int rolls, params (RewardBlueprint, int)[] items) =>
        new() { Description = description, FillSteps = [Step(rolls, items)] };

    static ChestFillStep Step(int rolls, params (RewardBlueprint, int)[] rewards) =>
        new() { RollCount = FixedRollCount(rolls), LootTable = Weighted(rewards) };

    static ChestConfig Luxury(string description, ElementType? element = null) =>
        Items(description, 3, RandomItem(ItemRarity.Epic, 850, element: element), RandomItem(ItemRarity.Legendary, 150, element: element));

    static (RewardBlueprint, int) RandomItem(ItemRarity rarity, int weight = 100, int? overridePower = ItemPower, bool orBetter = false, ElementType? element = null) =>
        (new RewardBlueprintRandomItem
        {
            FixedMinRarity = rarity,
            FixedMaxRarity = orBetter ? null : rarity,
            OverrideItemMaxDropPower = overridePower,
            ElementTypeBonus = element is { } type ? new() { Type = (int)type, Percent = 100 } : null,
        }, weight);

    static ChestConfig Cards(string description, int amount, ElementType? element = null)
    {
        MinMaxInt cards = new(amount, amount);
        var isRequired = element != null;
        return new()
        {
            Description = description,
            IsCardPack = true,
            FillSteps =
            [
                Step(3,
                    (new RewardBlueprintRandomTalent { Amount = cards, PreferredElementType = element, PreferredElementTypeIsHardRequirement = isRequired }, 350),
                    (new RewardBlueprintRandomSkill { Amount = cards, PreferredElementType = element, PreferredElementTypeIsHardRequirement = isRequired }, 350),
                    (new RewardBlueprintRandomPet { Amount = cards, PreferredElementType = element, PreferredElementTypeIsHardRequirement = isRequired }, 300)),
            ],
        };
    }

    static ChestConfig SilverCards()
    {
        MinMaxInt cards = new(5, 12);
        return new()
        {
            IsCardPack = true,
            FillSteps =
            [
                Step(1, (new RewardBlueprintRandomSkill { Amount = cards }, 50), (new RewardBlueprintRandomTalent { Amount = cards }, 50)),
                Step(1, (new RewardBlueprintRandomTalent { Amount = cards }, 100)),
            ],
        };
    }

    static ChestConfig Goodies() => new()
    {
        Description = LocaId.ChestGoodieDescription,
        FillSteps =
        [
            Step(1, (Give.Bundle(ShopCardConfigResourceType.Gem, ResourceBundleSize.Small), 100)),
            Step(1,
                (Give.Scaled(ShopCardConfigResourceType.Coin, 330), 30),
                (Give.Gems(25), 6),
                (Give.Keys(2), 20),
                (Give.Keys(3), 7),
                (Give.Tokens(5), 20),
                (Give.Tokens(10), 10),
                (Give.SkillCards(5, PreferredCardOwnershipType.ShouldOwn), 0),
                (Give.TalentCards(5, PreferredCardOwnershipType.ShouldOwn), 0)),
        ],
    };
}
