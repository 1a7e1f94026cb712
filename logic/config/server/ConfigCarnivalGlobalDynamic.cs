using MessagePack;
using static App.ConfigValues;

namespace App;

/// <summary>Vendor slots from which a carnival is made without a server: the event sets price and stack.</summary>
[MessagePackObject]
public class ConfigCarnivalGlobalDynamic
{
    [Key(0)] public Dictionary<string, VendorSlotConfig> VendorSlotTemplates { get; set; } = new()
    {
        ["Keys5"] = Slot(Give.Keys(5)),
        ["Keys10"] = Slot(Give.Keys(10)),
        ["ChestGrande"] = Slot(ChestType.Grande),
        ["ChestLuxury"] = Slot(ChestType.Luxury),
        ["ChestCardPackGold"] = Slot(ChestType.CardPackGold),
        ["ChestCardPackPlatinum"] = Slot(ChestType.CardPackPlatinum),
        ["Tokens50"] = Slot(Give.Tokens(50)),
        ["Tokens100"] = Slot(Give.Tokens(100)),
        ["ItemCosmeticBlueNovaBlade"] = Slot(Give.ItemCosmetic("Weapon006_1")),
        ["ItemCosmeticLuckyMagnets"] = Slot(Give.ItemCosmetic("Weapon024_1")),
    };

    static VendorSlotConfig Slot(RewardBlueprint reward) => Slot(new ShopCardGenericConfig { RewardBlueprint = reward });
    static VendorSlotConfig Slot(ChestType chest) => Slot(new ShopCardChestConfig { ChestType = chest });

    static VendorSlotConfig Slot(DynamicShopCardConfig card)
    {
        card.Cost = Price(ResourceType.Gem, 100);
        return new() { LootTable = Only(new VendorLootTableEntry { CardConfig = card, StackSize = -1 }, 100) };
    }
}
