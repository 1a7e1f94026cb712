/*
 * Turns the configured slots of an event shop into cards a player can buy. RollSlot picks one loot
 * entry for a slot and stamps price and stack size on it. CreateCards takes a list of such entries
 * and builds the reward of each for the given player. Both draw from the random source they are
 * handed, so the order of the calls affects the results.
 */
namespace GameLogic;

/// <summary>The small shops that events bring with them.</summary>
public static class LteVendor
{
    /// <summary>Rolls what one slot offers. The template sets price and stack for all that may come.</summary>
    public static VendorLootTableEntry RollSlot(VendorSlotConfig slot, ResourceType costType, long cost, int stackSize, IRandom rand)
    {
        // The loop overwrites cost and stack size in the entries, so it works on a copy; otherwise
        // the template would keep them.
        var table = MsgPackUtils.DeepCopy(slot).LootTable;
        foreach (var entry in table.Entries)
        {
            entry.Value.CardConfig.Cost = new(costType, costType == ResourceType.NONE ? 0 : cost);
            entry.Value.StackSize = stackSize == 0 ? -1 : stackSize;
        }
        return table.Roll(rand).Value;
    }

    /// <summary>Slots that have nothing to offer to this player stay empty.</summary>
    public static List<VendorShopCard> CreateCards(List<VendorLootTableEntry> slots, int refreshId, Player player, StaticConfiguration sc, DynamicConfiguration dc, IRandom rand)
    {
        var cards = new List<VendorShopCard>();
        for (var slot = 0; slot < slots.Count; slot++)
        {
            var (entry, config) = (slots[slot], slots[slot].CardConfig);
            // A skipped slot keeps its number: if slot 1 of three yields nothing, the cards carry
            // 0 and 2.
            if (config?.GenerateRewardBlueprint(player, dc, sc, rand, cards) is not { } blueprint) continue;

            cards.Add(new()
            {
                CardSlot = slot,
                VendorRefreshId = refreshId,
                BaseCost = config.Cost,
                MaxStackSize = entry.StackSize >= 1 ? entry.StackSize : -1,
                ShopPaymentMethod = ShopPaymentType.Resources,
                PriceIncreaseFunction = entry.PriceIncreaseFunction,
                RewardBlueprint = blueprint,
                Name = config.Name,
                Description = config.Description,
                SwitchItemTypeOnPurchase = config is ShopCardMysteryItemConfig { SwitchItemTypeOnPurchase: true },
            });
        }
        return cards;
    }
}
