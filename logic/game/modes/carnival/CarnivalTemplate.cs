using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class CarnivalTemplate
{
    public const string DefaultCarnivalTemplateId = "Default";
    public const string QACarnivalTemplateId = "QA";

    [Key(0)] public string Id { get; set; }
    [Key(1)] public List<CarnivalTaskInstance> Tasks { get; set; } = [];
    [Key(2)] public List<CarnivalTemplateVendorSlot> ShopVendorSlotConfigs { get; set; } = [];
    [Key(3)] public ElementType BonusWeaponElementType { get; set; }
    [Key(4)] public int BonusWeaponDamagePercentage { get; set; }
    [Key(5)] public int KeyRegenerationBonusPercentage { get; set; }

    /// <summary>The carnival of those who play without a server.</summary>
    public static CarnivalTemplate CreateDefaultCarnivalTemplate() => new()
    {
        Id = DefaultCarnivalTemplateId,
        Tasks =
        [
            Task(new CompleteCarnivalTasksTask(), 11, Give.Chest(ChestType.Grande), Give.Chest(ChestType.Polar), gems: 50),
            Task(new GainItemsTask(), 10, Pet007(10), PetLook("Pet007_1"), gems: 150),
            Task(new GainItemsTask(), 30, Give.Keys(5), Give.Tokens(50), gems: 250),
            Task(new GainItemsTask(), 60, Give.Tokens(20), Pet007(10)),
            Task(Items(ItemRarity.Common), 20, Give.Keys(5), Give.Tokens(100)),
            Task(Items(ItemRarity.Common), 50, Give.Gems(50), Give.Chest(ChestType.CardPackGold)),
            Task(Items(ItemRarity.Rare), 10, Give.Keys(5), Pet007(25)),
            Task(Items(ItemRarity.Rare), 20, Give.Gems(100), Give.Chest(ChestType.Grande)),
            Task(Items(ItemRarity.Epic), 6, Give.Keys(5), Pet007(50)),
            Task(Items(ItemRarity.Epic), 12, Give.PowerStones(1), Give.Chest(ChestType.CardPackPlatinum)),
            Task(Items(ItemRarity.Legendary), 3, Give.Keys(5), Give.RandomItem(ItemRarity.Legendary)),
            Task(Items(ItemRarity.Legendary), 6, Give.Chest(ChestType.CardPackGold), Give.Chest(ChestType.Luxury)),
            Task(new VisitCarnivalOnDifferentDaysTask(), 7, Give.Keys(5), Give.Tokens(100)),
            Task(new KillEnemiesWithPetTask { PetId = "Pet001" }, 10, Give.Keys(5), Give.Tokens(100)),
            Task(new KillEnemiesWithSkillTask { Skill = SkillType.Leap }, 10, Give.ItemCosmetic("Weapon025_1"), Give.Tokens(100)),
        ],
    };

    /// <summary>Tasks of many kinds, for those who test carnivals.</summary>
    public static CarnivalTemplate CreateQACarnivalTemplate() => new()
    {
        Id = QACarnivalTemplateId,
        Tasks =
        [
            Task(new CompleteCarnivalTasksTask(), 11, Give.Chest(ChestType.Grande), Give.Chest(ChestType.Polar), gems: 50),
            Task(new KillBossesWithWeaponTask { WeaponId = "Weapon001" }, 10, PetLook("Pet003_1"), Pet007(25), gems: 1000),
            Task(Items(ItemRarity.Rare), 1, Pet007(10), PetLook("Pet007_1")),
            Task(new GainItemsTask(), 30, Give.Keys(5), Give.Tokens(50), gems: 500),
            Task(new GainItemsTask(), 60, Give.Tokens(20), Pet007(10)),
            Task(new VisitCarnivalOnDifferentDaysTask(), 7, Give.Keys(5), Give.Tokens(100)),
            Task(new OpenChestsTask { ChestType = ChestType.Silver }, 20, Give.Keys(5), Give.Tokens(100)),
            Task(new KillBossesTask(), 10, PetLook("Pet003_1"), Pet007(25)),
            Task(new KillEnemiesWithKillMethodTask { KillMethod = KillMethod.With_Weapons }, 30, PetLook("Pet003_1"), Pet007(25)),
            Task(new EmpowerItemsTask(), 30, Give.ItemCosmetic("Weapon018_1"), Give.Chest(ChestType.Grande)),
            Task(new WinRumbleMatchesTask(), 20, Give.Keys(5), Pet007(50)),
            Task(new RefineItemsTask(), 10, Give.PowerStones(1), Give.ItemCosmetic("Armor006_1")),
            Task(Items(ItemRarity.Legendary), 3, Give.Keys(5), Give.RandomItem(ItemRarity.Legendary)),
            Task(Items(ItemRarity.Legendary), 6, Give.Chest(ChestType.CardPackGold), Give.Chest(ChestType.Luxury)),
            Task(new OpenChestsTask { ChestType = ChestType.Goodie }, 10, Give.Keys(5), Give.Tokens(100)),
            Task(new CompleteBountiesTask(), 10, Give.Keys(5), Give.Tokens(100)),
            Task(new GainPetCardsTask(), 240, Give.Keys(5), Give.Tokens(100)),
            Task(new GainSkillAndTalentCardsTask(), 240, Give.Keys(5), Give.Tokens(100)),
            Task(new GainCardsTask(), 480, Give.Keys(5), Give.Tokens(100)),
            Task(new GainResourcesInCarnivalTask { ResourceType = ResourceType.Token }, 480, Give.Keys(5), Give.Tokens(100)),
            Task(new GainOrSpendResourcesInCarnivalTask { ResourceType = ResourceType.Coin }, 2400, Give.Keys(5), Give.Tokens(100)),
            Task(new OpenChestsAndPacksTask(), 10, Give.Keys(5), Give.Tokens(100)),
        ],
    };

    static GainItemsOfRarityTask Items(ItemRarity rarity) => new() { ItemRarity = rarity };
    static RewardBlueprint Pet007(int cards) => new RewardBlueprintFixedPet { PetCharacterId = "Pet007", Amount = cards };
    static RewardBlueprint PetLook(string id) => new RewardBlueprintFixedPetCosmetic { PetCosmeticId = id };

    static CarnivalTaskInstance Task(TaskTemplate template, long requirement, RewardBlueprint reward, RewardBlueprint bonus, long gems = 0) => new()
    {
        Template = template,
        Requirement = requirement,
        BaseRewardBlueprint = reward,
        BonusRewardBlueprint = bonus,
        FullCompletionCost = gems > 0 ? new(ResourceType.Gem, gems) : null,
    };
}
