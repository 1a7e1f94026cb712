/*
 * Changes resource amounts in three ways: by collecting what has regrown, by selling missing
 * amounts for gems, and by a server command that takes resources back. The two commands from the
 * client check their input in Validate before InternalMutate books anything. Regrowth rests on one
 * timestamp per type, which marks where the unfinished unit began and must be moved along with
 * each payout.
 */
using MessagePack;

namespace GameLogic;

/// <summary>Collects what has come back since the last time. The rest of the time counts towards the next unit, unless all is full.</summary>
[UnionKey(4)]
[MessagePackObject]
public class CmdCollectRenewableResource : ClientInitiatedPlayerCommand
{
    [Key(6)] public ResourceType ResourceType { get; set; }

    protected override void Validate()
    {
        if (!Dc.Resources.ResourceTypeConfigs.ContainsKey(ResourceType)) Refuse($"Unknown resource: {ResourceType}");
    }

    protected override object InternalMutate()
    {
        var timestamps = Player.Resources.RenewableResourceTimestamps;
        // The first collection of a type only starts its clock, so nothing has grown yet.
        timestamps.TryAdd(ResourceType, Timestamp);

        // A start that lies in the future is pulled back to now and stored, so the elapsed time
        // cannot be negative.
        var since = timestamps[ResourceType] = Math.Min(timestamps[ResourceType], Timestamp);
        var interval = Regeneration.GetIntervalSeconds(ResourceType, Player, Dc);
        // Whole units only. An interval of 0 means no regrowth and would otherwise divide by zero.
        var grown = interval == 0 ? 0 : (Timestamp - since) / interval;
        var room = Dc.Resources.GetResourceTypeConfig(ResourceType).RegenerationCap - Player.Resources.GetResourceAmount(ResourceType);
        // An amount above the cap makes room negative; it then counts as 0, so nothing is taken
        // away.
        var amount = Math.Min(grown, Math.Max(room, 0));
        // Leaves the start time alone, so time short of a unit, or units without room, still count
        // at the next call.
        if (amount < 1) return null;

        GainResources(ResourceType, amount);
        // With a start at 1000, an interval of 300 and now at 1950, 3 units have grown. If there
        // is room for 10, the start moves to 1900 and 50 seconds stay credited. If there is room
        // for 2, the surplus is dropped and the clock restarts at 1950.
        timestamps[ResourceType] = grown > room ? Timestamp : since + grown * interval;
        return null;
    }
}

/// <summary>Pays gems for what the player lacks.</summary>
[UnionKey(46)]
[MessagePackObject]
public class CmdBuyMissingResources : ClientInitiatedPlayerCommand
{
    [Key(6)] public Dictionary<ResourceType, long> MissingAmounts { get; set; }
    [Key(7)] public OutOfResourcesContext Context { get; set; }

    /// <summary>More than anything costs, and so little that its price in gems can be reckoned.</summary>
    const long MostAtOnce = 1L << 48;

    /// <summary>
    /// Prices each type by its own conversion table and adds up the gems.
    /// </summary>
    public static long CalculateCost(DynamicConfiguration dc, Dictionary<ResourceType, long> missingAmounts) =>
        missingAmounts.Sum(missing => dc.Resources.MissingResourceConversionTable[missing.Key].CalculateCost(missing.Value));

    protected override void Validate()
    {
        if (MissingAmounts == null) Refuse("Nothing is missing");
        foreach (var (type, amount) in MissingAmounts)
        {
            if (!Dc.Resources.ResourceCanBePurchasedFromOutOfResourcesMenu(type)) Refuse($"ResourceType {type} cannot be bought with gems");
            // Checked before the price is reckoned below. Zero is allowed, and so is the limit
            // itself.
            if (amount is < 0 or > MostAtOnce) Refuse($"Invalid amount of {type}: {amount}");
        }
        ValidatePlayerHasEnoughResources(ResourceType.Gem, CalculateCost(Dc, MissingAmounts));
    }

    protected override object InternalMutate()
    {
        foreach (var (type, amount) in MissingAmounts) GainResources(type, amount);
        // Reckoned from the same amounts that Validate priced; the cost goes in as a negative
        // change.
        LoseResources(ResourceType.Gem, -CalculateCost(Dc, MissingAmounts));
        // The replaced resources become one text, such as "Coin_500;Key_3;".
        Track(() => TrackingEvent.CreatePurchaseEvent("buy_missing", new(ResourceType.Gem, CalculateCost(Dc, MissingAmounts)),
            ("context", $"{Context}"), ("resources_replaced", string.Concat(MissingAmounts.Select(static missing => $"{missing.Key}_{missing.Value};")))));
        m_cc.TriggerRealtimeConfigurationRefresh = true;
        return null;
    }
}

/// <summary>Takes back what the player should not have received. Stones are found in his items, too; other debts stay.</summary>
[UnionKey(42)]
[MessagePackObject]
public class SiCmdRemoveResource : ServerInitiatedPlayerCommand
{
    [Key(8)] public KeyValuePair<ResourceType, long> Resource { get; set; }

    protected override object InternalMutate()
    {
        var (type, amount) = Resource;
        var amounts = Player.Resources.ResourceAmounts;
        // A type without an entry ends the command here, before any socket is searched.
        if (!amounts.TryGetValue(type, out var owned)) return null;

        // PowerStone8 is named apart because its number, 31, lies outside the run from 17 to 23.
        var isStone = type is >= ResourceType.PowerStone1 and <= ResourceType.PowerStone7 or ResourceType.PowerStone8;
        // Taking 5 from 2 stones leaves 0 and a rest of 3 for the sockets; taking 250 from 100
        // coins leaves -150.
        amounts[type] = isStone ? Math.Max(owned - amount, 0) : owned - amount;
        // The rest is zero or negative when the loose stones were enough, and then no socket is
        // touched.
        if (isStone) RemoveFromSockets(type, amount - owned);
        return null;
    }

    void RemoveFromSockets(ResourceType stone, long count)
    {
        // Goes through the item list first and then the item slots, where OfType skips the empty
        // ones.
        foreach (var item in HeroItems.ItemInstances.Concat(HeroItems.ItemSlots.Select(slot => slot.ItemInstance).OfType<ItemInstance>()))
            for (var i = 0; i < item.PowerStoneSlots.Count && count > 0; i++)
            {
                if (item.PowerStoneSlots[i] != stone) continue;

                // The socket is emptied, not removed, so the item keeps its number of sockets.
                item.PowerStoneSlots[i] = ResourceType.NONE;
                count--;
            }
    }
}
