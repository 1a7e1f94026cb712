using MessagePack;
using static App.ConfigValues;

namespace App;

/// <summary>Milestone choices and vendor slots from which a Conquest is made without a server.</summary>
[MessagePackObject]
public class ConfigConquestGlobalDynamic
{
    [Key(0)] public Dictionary<string, LootTable<RewardBlueprint>> MilestoneRewardTemplates { get; set; } = new()
    {
        ["Default10CardReward"] = Cards(10),
        ["Default20CardReward"] = Cards(20),
    };

    [Key(1)] public Dictionary<string, VendorSlotConfig> VendorSlotTemplates { get; set; } = new()
    {
        ["ConquestSlot1Default"] = Slot(1, new ShopCardRandomCardConfig
        {
            Cost = Price(ResourceType.EpicMark, 2000),
            Amount = 20,
            PreferredPlayerOwnership = PreferredCardOwnershipType.ShouldNotOwn,
            CardType = Weighted((RewardCategory.Skill, 100), (RewardCategory.Talent, 100)),
        }),
        ["ConquestSlot2Default"] = Slot(1, new ShopCardRandomCardConfig
        {
            Cost = Price(ResourceType.EpicMark, 2000),
            Amount = 20,
            PreferredPlayerOwnership = PreferredCardOwnershipType.ShouldOwn,
            CardType = Only(RewardCategory.Pet, 100),
        }),
        ["ConquestSlot3Default"] = Slot(-1, new ShopCardGenericConfig
        {
            Cost = Price(ResourceType.EpicMark, 1500),
            RewardBlueprint = Give.RandomItem(ItemRarity.Epic),
        }),
    };

    static LootTable<RewardBlueprint> Cards(int amount) => Weighted(
        (Give.PetCards(amount, PreferredCardOwnershipType.MustOwn), 40),
        (Give.PetCards(amount, PreferredCardOwnershipType.ShouldNotOwn), 10),
        (Give.SkillCards(amount, PreferredCardOwnershipType.MustOwn), 25),
        (Give.TalentCards(amount, PreferredCardOwnershipType.MustOwn), 25));

    static VendorSlotConfig Slot(int stackSize, DynamicShopCardConfig card) =>
        new() { LootTable = Only(new VendorLootTableEntry { CardConfig = card, StackSize = stackSize }, 100) };
}
