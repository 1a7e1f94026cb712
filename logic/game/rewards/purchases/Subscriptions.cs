using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class Subscriptions
{
    [Key(0)] public Dictionary<SubscriptionType, SubscriptionContainer> ActiveSubscriptions { get; set; } = [];
}
