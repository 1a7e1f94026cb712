/*
 * Keeps the player's running subscriptions, one for each type, and changes them on the server's
 * command. A refresh with a receipt replaces the entry of its type, and one without a receipt
 * removes it. IsActive asks only whether an entry exists and does not look at Expiration, so an
 * entry counts until it is removed.
 */
using MessagePack;

namespace GameLogic;

public enum SubscriptionType { None = 0, VipLevel1 = 1 }

/// <summary>What the player pays for again and again. The server says when each begins and ends.</summary>
[MessagePackObject]
public class Subscriptions
{
    [Key(0)] public Dictionary<SubscriptionType, SubscriptionContainer> ActiveSubscriptions { get; set; } = [];

    public bool IsActive(SubscriptionType type) => ActiveSubscriptions.ContainsKey(type);
}

[MessagePackObject]
public class SubscriptionContainer
{
    [Key(0)] public SubscriptionType SubscriptionType { get; set; }
    [Key(1)] public long Expiration { get; set; }
    [Key(2)] public PurchaseReceipt BackingReceipt { get; set; }
    [Key(3)] public string IsoCurrencyCode { get; set; }
}

/// <summary>Without a receipt the subscription is over.</summary>
[UnionKey(11)]
[MessagePackObject]
public class SiCmdRefreshSubscription : ServerInitiatedPlayerCommand
{
    /// <summary>
    /// In the unit of Timestamp, to which it is added: a refresh at 1000 expires at 87400.
    /// </summary>
    public const long RefreshDuration = 86400;

    [Key(8)] public SubscriptionType SubscriptionType { get; set; }
    [Key(9)] public PurchaseReceipt BackingReceipt { get; set; }

    protected override object InternalMutate()
    {
        var active = Player.Subscriptions.ActiveSubscriptions;
        // Removing a type that has no entry changes nothing.
        if (BackingReceipt == null) active.Remove(SubscriptionType);
        else active[SubscriptionType] = new() { SubscriptionType = SubscriptionType, Expiration = Timestamp + RefreshDuration, BackingReceipt = BackingReceipt };
        return null;
    }
}
