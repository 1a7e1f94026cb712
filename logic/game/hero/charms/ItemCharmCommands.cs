/*
 * Spends a lucky charm to mark an item, or removes the mark and returns the charm. One base class
 * does all the work, and the two flags that the four commands pass to it choose the direction and
 * the list. Validate has to run first, since InternalMutate does not check again that the mark or
 * the charm exists.
 */
using MessagePack;

namespace GameLogic;

/// <summary>A charm is spent to mark an item that the player longs for, and comes back when he gives up the mark.</summary>
public abstract class ItemCharmCommand(bool isReclaim, bool isAncient) : ClientInitiatedPlayerCommand
{
    [Key(6)] public string ItemId { get; set; }

    /// <summary>
    /// Ordinary and ancient marks are kept in separate lists, so reclaiming one kind leaves the
    /// other untouched. Both are paid with the same LuckyCharm resource.
    /// </summary>
    List<string> Marked => isAncient ? HeroItems.AncientLuckyCharmedItemIds : HeroItems.LuckyCharmedItemIds;
    bool CanMark => isAncient ? HeroItems.CanAncientLuckyCharmItem(ItemId, Player, Dc) : HeroItems.CanLuckyCharmItem(ItemId, Player, Dc);

    protected override void Validate()
    {
        if (!Sc.ItemDatabase.HasEntry(ItemId)) Refuse($"Item not found: {ItemId}");
        // Without this check a charm would be gained for a mark that was never made, because
        // Remove ignores an id that is missing.
        if (isReclaim && !Marked.Contains(ItemId)) Refuse($"Item is not lucky glovered: {ItemId}");
        if (!isReclaim && !CanMark) Refuse($"Cannot tag item as universally featured loot: {ItemId}");
    }

    protected override object InternalMutate()
    {
        if (isReclaim)
        {
            Marked.Remove(ItemId);
            GainResources(ResourceType.LuckyCharm, 1, RewardSourceType.LuckyCharmReclaimed);
            Track(() => TrackingEvent.CreateLuckyCharmReclaimedEvent(ItemId));
            Announce(() => Binder.EventBus.LuckyCharmReclaimed(ItemId));
            return null;
        }
        // LoseResources takes the change as a negative number, while GainResources above takes a
        // positive one.
        LoseResources(ResourceType.LuckyCharm, -1);
        Marked.Add(ItemId);
        Track(() => TrackingEvent.CreateLuckyCharmUsedEvent(ItemId));
        Announce(() => Binder.EventBus.LuckyCharmUsed(ItemId));
        return null;
    }
}

[UnionKey(95)]
[MessagePackObject]
public class CmdUseLuckyCharm() : ItemCharmCommand(isReclaim: false, isAncient: false);

[UnionKey(123)]
[MessagePackObject]
public class CmdReclaimLuckyCharm() : ItemCharmCommand(isReclaim: true, isAncient: false);

[UnionKey(157)]
[MessagePackObject]
public class CmdUseLuckyCharmAncient() : ItemCharmCommand(isReclaim: false, isAncient: true);

[UnionKey(158)]
[MessagePackObject]
public class CmdReclaimLuckyCharmAncient() : ItemCharmCommand(isReclaim: true, isAncient: true);
