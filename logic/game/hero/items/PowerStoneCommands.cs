/*
 * Lets a player create power stones, set them into items and take them out again. In each command
 * Validate checks the input and the player's resources, and InternalMutate then makes the change
 * without checking again, so it depends on Validate having passed. Creating and unsocketing cost a
 * configured price, socketing costs the stone itself. Tracking and announcing come last, after the
 * state has changed.
 */
using MessagePack;

namespace GameLogic;

/// <summary>Makes a stone out of lesser ones.</summary>
[UnionKey(92)]
[MessagePackObject]
public class CmdCreatePowerStone : ClientInitiatedPlayerCommand
{
    [Key(6)] public ResourceType PowerStone { get; set; }

    /// <summary>
    /// Looks the price up in the configuration at each use, so PowerStone must be a configured
    /// type.
    /// </summary>
    KeyValuePair<ResourceType, long> Price => Dc.Resources.GetResourceTypeConfig(PowerStone).CreationPrice;

    protected override void Validate()
    {
        // ContainsKey must come first, because Price reads the configuration of that type. A price
        // in NONE marks a resource that cannot be created.
        if (!Dc.Resources.ResourceTypeConfigs.ContainsKey(PowerStone) || Price.Key == ResourceType.NONE) Refuse($"Cannot create power stone: {PowerStone}");
        ValidatePlayerHasEnoughResources(Price);
    }

    protected override object InternalMutate()
    {
        GainResources(PowerStone, 1);
        // Losses are passed as negative amounts: a price of 50 goes in as -50.
        LoseResources(Price.Key, -Price.Value);
        Track(() => TrackingEvent.CreateCreatePowerStone(PowerStone, Price));
        Announce(() => Binder.EventBus.PowerStoneCreated(PowerStone));
        return null;
    }
}

/// <summary>Sets a stone into an item. One that was there before is crushed.</summary>
[UnionKey(90)]
[MessagePackObject]
public class CmdSocketPowerStone : ClientInitiatedPlayerCommand
{
    [Key(6)] public int ItemInstanceIdx { get; set; }
    [Key(7)] public bool ItemIsEquipped { get; set; }
    [Key(8)] public ResourceType PowerStone { get; set; }
    [Key(9)] public int PowerStoneSlot { get; set; }

    protected override void Validate()
    {
        var slots = RequireItem(ItemInstanceIdx, ItemIsEquipped).PowerStoneSlots;
        // Slots count from 0, so an item with 2 of them takes 0 and 1. An occupied slot is
        // accepted.
        if (PowerStoneSlot < 0 || PowerStoneSlot >= slots.Count) Refuse($"Invalid power stone slot: {ItemInstanceIdx} / {ItemIsEquipped} / {PowerStoneSlot}");
        if (!Dc.Resources.GetResourceTypeConfig(PowerStone).IsPowerStone) Refuse($"Not a power stone: {PowerStone}");
        ValidatePlayerHasEnoughResources(PowerStone, 1);
    }

    protected override object InternalMutate()
    {
        var ii = HeroItems.GetInstance(ItemInstanceIdx, ItemIsEquipped);
        ii.PowerStoneSlots[PowerStoneSlot] = PowerStone;
        LoseResources(PowerStone, -1);
        Hero.HeroStats.ItemSocketPowerStoneCount++;
        // Comes after the stone is in its slot, so that the power is taken from the item as it now
        // is.
        Hero.HeroStats.TryUpdateHighestHeroPower(Hero.GetPower(-1));
        Track(() => TrackingEvent.CreateSocketPowerStone(ii, PowerStone));
        Announce(() => Binder.EventBus.PowerStoneSocketed(ii));
        return null;
    }
}

/// <summary>
/// Gives the stone back to the player whole, in exchange for its unsocket price.
/// </summary>
[UnionKey(91)]
[MessagePackObject]
public class CmdUnsocketPowerStone : ClientInitiatedPlayerCommand
{
    [Key(6)] public int ItemInstanceIdx { get; set; }
    [Key(7)] public bool ItemIsEquipped { get; set; }
    [Key(8)] public int PowerStoneSlot { get; set; }

    protected override void Validate()
    {
        var slots = RequireItem(ItemInstanceIdx, ItemIsEquipped).PowerStoneSlots;
        var place = $"{ItemInstanceIdx} / {ItemIsEquipped} / {PowerStoneSlot}";
        if (PowerStoneSlot < 0 || PowerStoneSlot >= slots.Count) Refuse($"Invalid power stone slot: {place}");
        // Must precede the price lookup below, which needs a real stone in the slot.
        if (slots[PowerStoneSlot] == ResourceType.NONE) Refuse($"No power stone in slot: {place}");
        ValidatePlayerHasEnoughResources(Dc.Resources.GetResourceTypeConfig(slots[PowerStoneSlot]).UnsocketPrice);
    }

    protected override object InternalMutate()
    {
        var ii = HeroItems.GetInstance(ItemInstanceIdx, ItemIsEquipped);
        // Stone and price are read before the slot is cleared; afterwards it would only yield
        // NONE, and the player would not get the stone back.
        var stone = ii.PowerStoneSlots[PowerStoneSlot];
        var price = Dc.Resources.GetResourceTypeConfig(stone).UnsocketPrice;
        ii.PowerStoneSlots[PowerStoneSlot] = ResourceType.NONE;
        GainResources(stone, 1);
        LoseResources(price.Key, -price.Value);
        Hero.HeroStats.ItemUnsocketPowerStoneCount++;
        Track(() => TrackingEvent.CreateUnsocketPowerStone(ii, stone, price.Value));
        Announce(() => Binder.EventBus.PowerStoneUnsocketed(ii, stone, PowerStoneSlot));
        return null;
    }
}
