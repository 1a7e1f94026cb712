/*
 * Changes the small states of a hero's items: lock, inspected mark, auto-sell, featured tag and
 * look. Validate refuses bad input, and InternalMutate relies on that when it looks the item up
 * again by index and equipped flag. Except for auto-sell, which has no check of its own, the
 * commands follow this pair of steps. What others must hear of goes out through Announce and Track
 * after the state has changed.
 */
using MessagePack;

namespace GameLogic;

/// <summary>A locked item is not sold by mistake.</summary>
[UnionKey(41)]
[MessagePackObject]
public class CmdSetItemLock : ClientInitiatedPlayerCommand
{
    [Key(6)] public int ItemInstanceIdx { get; set; }
    [Key(7)] public bool IsEquipped { get; set; }
    [Key(8)] public bool LockedState { get; set; }

    protected override void Validate() => RequireItem(ItemInstanceIdx, IsEquipped);

    protected override object InternalMutate()
    {
        HeroItems.GetInstance(ItemInstanceIdx, IsEquipped).Locked = LockedState;
        return null;
    }
}

/// <summary>The player has looked at it.</summary>
[UnionKey(14)]
[MessagePackObject]
public class CmdInspectItem : ClientInitiatedPlayerCommand
{
    [Key(6)] public int ItemInstanceIdx { get; set; }
    [Key(7)] public bool IsEquipped { get; set; }

    protected override void Validate() => RequireItem(ItemInstanceIdx, IsEquipped);

    protected override object InternalMutate()
    {
        var ii = HeroItems.GetInstance(ItemInstanceIdx, IsEquipped);
        ii.Inspected = true;
        // Announced after the flag is set, so that a listener reading the item finds it inspected.
        Announce(() => Binder.EventBus.ItemInspected(ii));
        return null;
    }
}

/// <summary>Whether bosses' items of a rarity turn into their price at once.</summary>
[UnionKey(98)]
[MessagePackObject]
public class CmdToggleItemAutoSell : ClientInitiatedPlayerCommand
{
    [Key(6)] public ItemRarity Rarity { get; set; }
    [Key(7)] public bool Mint { get; set; }

    protected override object InternalMutate()
    {
        // Mint and other items have separate sets, so switching a rarity for one leaves the other
        // as it was.
        var sold = Mint ? Player.Preferences.ItemAutoSellMintEnabled : Player.Preferences.ItemAutoSellEnabled;
        // Remove tells whether the rarity was in the set. With Epic in it, one call takes Epic out
        // and the next puts it back, so sending the command twice changes nothing.
        if (!sold.Remove(Rarity)) sold.Add(Rarity);
        return null;
    }
}

/// <summary>Marks what should be found next, free of charge.</summary>
[UnionKey(84)]
[MessagePackObject]
public class CmdTagItemAsUniversallyFeaturedLoot : ClientInitiatedPlayerCommand
{
    [Key(6)] public string ItemId { get; set; }
    [Key(7)] public bool NewTagValue { get; set; }

    protected override void Validate()
    {
        if (!Sc.ItemDatabase.HasEntry(ItemId)) Refuse($"Item not found: {ItemId}");
        // The further condition holds for setting a tag alone; an item that exists can be untagged
        // even when it could not be tagged now.
        if (NewTagValue && !HeroItems.CanTagItemAsUniversallyFeaturedLoot(ItemId, Player, Dc)) Refuse($"Cannot tag item as universally featured loot: {ItemId}");
    }

    protected override object InternalMutate()
    {
        if (NewTagValue) HeroItems.UniversallyFeaturedItemIds.Add(ItemId);
        else HeroItems.UniversallyFeaturedItemIds.Remove(ItemId);
        Announce(Binder.EventBus.ItemTaggedAsUniversallyFeaturedLoot);
        return null;
    }
}

[UnionKey(49)]
[MessagePackObject]
public class CmdChangeItemCosmetic : ClientInitiatedPlayerCommand
{
    [Key(6)] public int ItemInstanceIdx { get; set; }
    [Key(7)] public bool IsEquipped { get; set; }
    [Key(8)] public int CosmeticNumber { get; set; }

    protected override void Validate()
    {
        var ii = RequireItem(ItemInstanceIdx, IsEquipped);
        // The look must exist for this item and also be unlocked. The unlock is kept per cosmetic
        // id, which is built from the item id and the number, so it holds for all copies of that
        // item.
        if (!ii.HasCosmetic(CosmeticNumber)) Refuse($"Item doesn't have cosmetic: {ItemInstanceIdx} / {IsEquipped} / {CosmeticNumber}");

        var id = ItemCosmetic.CreateItemCosmeticId(ii.ItemId, CosmeticNumber);
        if (!HeroItems.IsCosmeticUnlocked(id)) Refuse($"Item cosmetic not unlocked: {id}");
    }

    protected override object InternalMutate()
    {
        var hero = Hero;
        var ii = HeroItems.GetInstance(ItemInstanceIdx, IsEquipped);
        ii.ActiveCosmeticNumber = CosmeticNumber;
        Track(() => TrackingEvent.CreateEquipItemCosmetic(ii.Template, CosmeticNumber));
        Announce(() => Binder.EventBus.ItemCosmeticChanged(hero, ii));
        return null;
    }
}

[UnionKey(50)]
[MessagePackObject]
public class CmdUnlockItemCosmetic : ClientInitiatedPlayerCommand
{
    [Key(6)] public string CosmeticId { get; set; }
    [Key(7)] public string Source { get; set; }

    protected override void Validate()
    {
        // Keeps the same id from being unlocked, and its receipt tracked, a second time.
        if (HeroItems.IsCosmeticUnlocked(CosmeticId)) Refuse($"Item cosmetic already unlocked: {CosmeticId}");
    }

    protected override object InternalMutate()
    {
        HeroItems.UnlockedNonDefaultItemCosmetics.Add(CosmeticId);
        // An id without a cosmetic in the database gives a null event here instead of failing on
        // look.Item.
        Track(() => Sc.ItemDatabase.GetCosmetic(CosmeticId) is { } look ? TrackingEvent.CreateReceiveItemCosmetic(Source, look.Item, look.CosmeticNumber, HeroItems.HasCollectedItem(look.Item.Id)) : null);
        return null;
    }
}
