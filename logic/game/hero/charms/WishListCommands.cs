/*
 * Adds a wish to the player's wish list for one lucky charm, or removes it and gives the charm
 * back. In both commands Validate settles whether the change is allowed, and InternalMutate then
 * moves the charm and the wish together.
 */
using MessagePack;

namespace GameLogic;

/// <summary>Spends a charm to wish for the cards of a skill, a talent or a pet.</summary>
[UnionKey(159)]
[MessagePackObject]
public class CmdUseLuckyCharmWishList : ClientInitiatedPlayerCommand
{
    [Key(6)] public WishItem Item { get; set; }

    protected override void Validate()
    {
        // A null item gives null here, which is not true, so it is refused before the wish list is
        // asked.
        if (Item?.IsKnown(Sc, Dc) != true || !Player.WishList.CanLuckyCharmedItem(Item, Player, Dc)) Refuse($"Cannot tag item as universally featured loot: {Item}");
    }

    protected override object InternalMutate()
    {
        LoseResources(ResourceType.LuckyCharm, -1);
        Player.WishList.AddLuckyCharmedItem(Item);
        Track(() => TrackingEvent.CreateLuckyCharmUsedEvent($"{Item}"));
        // The event carries null, where the commands that mark items pass an item id. Listeners
        // have to cope with both.
        Announce(() => Binder.EventBus.LuckyCharmUsed(null));
        return null;
    }
}

[UnionKey(160)]
[MessagePackObject]
public class CmdReclaimLuckyCharmWishList : ClientInitiatedPlayerCommand
{
    [Key(6)] public WishItem Item { get; set; }

    protected override void Validate()
    {
        // IsKnown is not asked here, so a wish can still be given back when its content no longer
        // exists.
        if (Item == null || !Player.WishList.IsItemLuckyCharmed(Item)) Refuse($"Item is not lucky glovered: {Item}");
    }

    protected override object InternalMutate()
    {
        Player.WishList.RemoveLuckyCharmedItem(Item);
        GainResources(ResourceType.LuckyCharm, 1, RewardSourceType.LuckyCharmReclaimed);
        Track(() => TrackingEvent.CreateLuckyCharmReclaimedEvent($"{Item}"));
        Announce(() => Binder.EventBus.LuckyCharmReclaimed(null));
        return null;
    }
}
