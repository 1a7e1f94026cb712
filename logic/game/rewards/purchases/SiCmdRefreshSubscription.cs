/*
 * Carries a subscription type and its backing receipt as data of a server-initiated command.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(11)]
[MessagePackObject]
public class SiCmdRefreshSubscription : ServerInitiatedPlayerCommand
{
    [Key(8)] public SubscriptionType SubscriptionType { get; set; }
    [Key(9)] public PurchaseReceipt BackingReceipt { get; set; }
}
