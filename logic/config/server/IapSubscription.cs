/*
 * Marks a store product as a subscription of a given type.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(2)]
[MessagePackObject]
public class IapSubscription : IapStoreProduct
{
    [Key(5)] public SubscriptionType SubscriptionType { get; set; }
}
