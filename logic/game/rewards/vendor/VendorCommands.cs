/*
 * Changes vendor tables through player commands that lay out, sell, reroll and record views of
 * cards. Refresh and purchase check in Validate what their InternalMutate then takes for granted.
 * A refresh raises the vendor's RunningId and stamps it on the new cards; a purchase names that id
 * and a slot, and finds the card again from them. Refresh and reroll both make cards with
 * RollForSlot, which reads the player's current table and so needs Player.Vendor to exist.
 */
using MessagePack;

namespace GameLogic;

partial class EventBus
{
    public partial void VendorRefreshed();
}

/// <summary>Lays out new cards, slot by slot: later cards avoid what earlier ones offer.</summary>
[UnionKey(35)]
[MessagePackObject]
public class CmdRefreshVendor : ClientInitiatedPlayerCommand
{
    protected override void Validate()
    {
        // Without a vendor the comparison is null == false, which does not refuse, so the very
        // first layout passes.
        if (Player.Vendor?.CanRefresh(Timestamp, Dc) == false) Refuse("Too early to refresh vendor");
    }

    protected override object InternalMutate()
    {
        var vendor = Player.Vendor ??= new();
        // Emptied before the rolls, because RollForSlot hands this list to the blueprint
        // generator: it must hold only cards of the new layout.
        vendor.CurrentShopCards.Clear();
        // Raised before the rolls so that the new cards carry the new id. A purchase that still
        // names the old id then finds nothing.
        vendor.RunningId++;
        // The smaller number wins: with 6 slots configured and 4 enabled, slots 0 to 3 are rolled.
        var slots = Math.Min(Dc.Shop.VendorSlotConfigs.Count, Dc.Shop.MaxVendorSlotsEnabled);
        // A slot that rolls nothing leaves no gap: if slot 1 gives null, the card of slot 2 lies
        // at index 1 with CardSlot 2.
        for (var slot = 0; slot < slots; slot++)
            if (RollForSlot(vendor.RunningId, slot, Player, Dc, Sc, m_random) is { } card) vendor.CurrentShopCards.Add(card);
        // CanRefresh counts the next interval from here.
        vendor.PreviousRefreshTimestamp = Timestamp;
        Announce(() => Binder.EventBus.VendorRefreshed());
        return null;
    }

    /// <summary>Null when the slot has nothing to offer to this player.</summary>
    public static VendorShopCard? RollForSlot(int refreshId, int slotIndex, Player player, DynamicConfiguration dc, StaticConfiguration sc, IRandom rand)
    {
        // The table may have been larger on the day of the save.
        var slot = dc.Shop.VendorSlotConfigs.ElementAtOrDefault(slotIndex);
        // One pattern covers three cases: no such slot, a roll without result, and an entry
        // without a CardConfig.
        if (slot?.LootTable.Roll(rand)?.Value is not { CardConfig: { } config } entry) return null;
        if (config.GenerateRewardBlueprint(player, dc, sc, rand, player.Vendor.CurrentShopCards) is not { } blueprint) return null;

        // A StackSize below 1 is stored as -1, which the card reads as endless; 3 stays 3. A free
        // card gets its BaseCost too, since its later stacks are paid with resources.
        return new()
        {
            VendorRefreshId = refreshId,
            CardSlot = slotIndex,
            MaxStackSize = entry.StackSize < 1 ? -1 : entry.StackSize,
            BaseCost = config.Cost,
            ShopPaymentMethod = slot.FirstIsFree ? ShopPaymentType.Free : ShopPaymentType.Resources,
            RewardBlueprint = blueprint,
            PriceIncreaseFunction = entry.PriceIncreaseFunction,
            SwitchItemTypeOnPurchase = config is ShopCardMysteryItemConfig { SwitchItemTypeOnPurchase: true },
        };
    }
}

/// <summary>Buys one stack of a card, at any vendor.</summary>
[UnionKey(36)]
[MessagePackObject]
public class CmdPurchaseVendorShopCard : ClientInitiatedPlayerCommand
{
    public CmdPurchaseVendorShopCard() { }
    /// <summary>
    /// Takes only what identifies the card. Price and reward are read from the player's own state
    /// when the command runs.
    /// </summary>
    public CmdPurchaseVendorShopCard(VendorShopCard card, VendorLocation location) => (VendorRefreshId, CardSlotId, Location) = (card.VendorRefreshId, card.CardSlot, location);

    [Key(6)] public int VendorRefreshId { get; set; }
    [Key(7)] public int CardSlotId { get; set; }
    [Key(8)] public VendorLocation Location { get; set; }

    string Place => $"Location: {Location} RefreshId: {VendorRefreshId} SlotIndex: {CardSlotId}";

    /// <summary>
    /// Used for chests other than goodie chests; InternalMutate gives the remaining rewards a fixed
    /// source.
    /// </summary>
    RewardSourceType Source => Location switch
    {
        VendorLocation.Conquest => RewardSourceType.VendorConquest,
        VendorLocation.Carnival => RewardSourceType.VendorCarnival,
        _ => RewardSourceType.Vendor,
    };

    /// <summary>
    /// The shop compares the id with the RunningId of the whole table, the other two with the id on
    /// each card. An unknown location, or no current conquest or carnival, gives null.
    /// </summary>
    VendorShopCard FindCard() => Location switch
    {
        VendorLocation.Shop => Player.Vendor.TryGetVendorCard(VendorRefreshId, CardSlotId),
        VendorLocation.Conquest => FindIn(Player.Conquests.CurrentConquest?.ShopVendorCards),
        VendorLocation.Carnival => FindIn(Player.Carnivals.CurrentCarnival?.ShopVendorCards),
        _ => null,
    };

    VendorShopCard FindIn(List<VendorShopCard> cards) => cards?.Find(card => card?.VendorRefreshId == VendorRefreshId && card.CardSlot == CardSlotId);

    protected override void Validate()
    {
        var card = FindCard();
        // The checks below read the card without another null test, so they rely on Refuse not
        // returning.
        if (card == null) Refuse($"No such card in vendor. {Place}");
        // A free stack skips this check. The cost is that of the next stack, the same that Pay
        // takes.
        if (card.ShopPaymentMethod == ShopPaymentType.Resources) ValidatePlayerHasEnoughResources(card.GetCurrentCost(Location, Player, Dc));
        if (card.IsFullyPurchased()) Refuse($"Already purchased. {Place}");
        ValidateConnection();
    }

    protected override object InternalMutate()
    {
        var card = FindCard();
        // A goodie chest counts as such at any location, and other chests take the source of their
        // location.
        var reward = AddUnclaimedReward(card.RewardBlueprint, card.RewardBlueprint switch
        {
            RewardBlueprintChest { ChestType: ChestType.Goodie } => RewardSourceType.GoodieChest,
            RewardBlueprintChest => Source,
            _ => RewardSourceType.Vendor,
        });
        if (reward is { Source: RewardSourceType.GoodieChest } && Dc.KillSwitches.DoubleGoodieBoxEnabled)
            ExecuteEmbedded(new CmdPrepareAdReward { Placement = AdPlacement.DoubleGoodieBox });
        // The price depends on NumStacksPurchased, which Pay raises, so it is the price of this
        // stack only when the lambda runs before Pay.
        Track(() => DescribePurchase(TrackingEvent.CreateVendorPurchase(card, Location, card.GetCurrentCost(Location, Player, Dc)), card.RewardBlueprint, reward));
        Pay(card);
        // Comes after Pay because the coin price of a random item depends on its FixedItemType:
        // switched earlier, the player would be charged for the next type. With no stack left
        // there is nothing to switch.
        if (card is { SwitchItemTypeOnPurchase: true, RewardBlueprint: RewardBlueprintRandomItem item } && !card.IsFullyPurchased()) SwitchItemType(item);
        reward?.Flatten();
        // Reads the method as Pay left it: a free card with stacks left is on Resources by now and
        // sets the flag too.
        if (card.ShopPaymentMethod == ShopPaymentType.Resources) m_cc.TriggerRealtimeConfigurationRefresh = true;
        return reward;
    }

    /// <summary>Only the first stack of a free card is free.</summary>
    void Pay(VendorShopCard card)
    {
        // Taken before the count goes up. With a linear price of 100 the first stack costs 100;
        // read one line later it would be 200.
        var cost = card.GetCurrentCost(Location, Player, Dc);
        card.NumStacksPurchased++;
        // A free card costs nothing here. With 3 stacks, the first purchase leaves 2, so the card
        // turns to Resources and the second stack has a price.
        if (card.ShopPaymentMethod == ShopPaymentType.Resources) LoseResources(cost.Key, -cost.Value);
        else if (!card.IsFullyPurchased()) card.ShopPaymentMethod = ShopPaymentType.Resources;
    }

    void SwitchItemType(RewardBlueprintRandomItem item)
    {
        // A copy, so that Remove does not change the list in the configuration. Without the
        // current type, the draw is among the others.
        var others = Dc.Items.HeroItemTypes.ToList();
        others.Remove(item.FixedItemType);
        // The server never draws the last one either.
        item.FixedItemType = others[m_random.Range(0, others.Count - 1)];
    }
}

/// <summary>
/// Records a look at the shop by time and count, and leaves the cards as they are.
/// </summary>
[UnionKey(129)]
[MessagePackObject]
public class CmdViewVendor : ClientInitiatedPlayerCommand
{
    protected override object InternalMutate()
    {
        Player.Vendor.LastViewTimestamp = Timestamp;
        Player.Vendor.ViewCount++;
        return null;
    }
}

/// <summary>Replaces cards on the vendor's table that the player can no longer gain from.</summary>
[UnionKey(44)]
[MessagePackObject]
public class CmdRerollInvalidVendorCards : ClientInitiatedPlayerCommand
{
    protected override object InternalMutate()
    {
        var cards = Player.Vendor.CurrentShopCards;
        // Replaces in place, so the list keeps its length and a failed roll leaves null. The new
        // card keeps the old refresh id, without which a purchase could not find it under the
        // unchanged RunningId.
        for (var slot = 0; slot < cards.Count; slot++)
            if (cards[slot] is { } card && !IsWorthBuying(card.RewardBlueprint)) cards[slot] = CmdRefreshVendor.RollForSlot(card.VendorRefreshId, slot, Player, Dc, Sc, m_random);
        return null;
    }

    /// <summary>
    /// A card without a blueprint is replaced, and kinds not named here are kept. One copy of an
    /// unlocked skill is not worth buying, while 10 copies are until it reaches its highest level.
    /// </summary>
    bool IsWorthBuying(RewardBlueprint blueprint) => blueprint switch
    {
        null => false,
        RewardBlueprintFixedSkill skill => IsWorthBuying(Player.Characters.GetFirstSkillInstanceOfType(skill.SkillType), skill.Amount),
        RewardBlueprintFixedTalent talent => IsWorthBuying(Player.Characters.GetFirstTalentInstanceOfType(talent.TalentType), talent.Amount),
        RewardBlueprintFixedPet pet => IsWorthBuying(Player.Pets.GetFirstInstanceWithId(pet.PetCharacterId), pet.Amount),
        _ => true,
    };

    /// <summary>A single card is there to unlock, a pile of them to level up.</summary>
    static bool IsWorthBuying(Card card, int amount) => card == null || !(amount == 1 ? card.IsUnlocked() : card.IsAtMaxLevel());
}
