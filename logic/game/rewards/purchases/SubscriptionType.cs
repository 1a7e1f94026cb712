/*
 * Numbers the subscription types explicitly, since MessagePack writes enums as numbers by default.
 */
namespace GameLogic;

public enum SubscriptionType
{
    None = 0,
    VipLevel1 = 1,
}
