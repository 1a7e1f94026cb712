/*
 * Records whether a carnival's pass was bought; Purchased is serialized, while the other two flags
 * start false again after loading.
 */
using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class CarnivalRewardPassOfferInstance
{
    [Key(0)] public IapCarnivalRewardPass Iap { get; set; }
    [Key(1)] public bool Purchased { get; set; }

    /// <summary>The player has not been thanked yet.</summary>
    [IgnoreMember] public bool PendingPurchaseCeremony { get; set; }
    [IgnoreMember] public bool PurchasedDuringCurrentSession { get; set; }
}
