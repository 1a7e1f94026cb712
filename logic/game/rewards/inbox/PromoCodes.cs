/*
 * Keeps the player's promo codes and handles their whole life. The server adds a code with
 * SiCmdReceivePromoCode and takes it away with SiCmdRemovePromoCode, which goes by the promotion's
 * id. The player redeems one with CmdRedeemPromoCode, which goes by the typed key. A redeemed code
 * stays in the list with PromoClaimed set, which blocks another use.
 */
using MessagePack;

namespace GameLogic;

/// <summary>The codes that the server expects from this player.</summary>
[MessagePackObject]
public class PromoCodes
{
    [Key(0)] public List<PromoCode> PromosList { get; set; } = [];

    /// <summary>
    /// Compares exactly, upper and lower case included; if two codes share a key, the earlier one
    /// is found.
    /// </summary>
    public PromoCode? GetPromoWithKey(string key) => PromosList.Find(code => code.PromoKey == key);
}

[MessagePackObject]
public class PromoCode
{
    [Key(0)] public string PromotionId { get; set; }

    /// <summary>The server's affair: a code that is here can be redeemed.</summary>
    [Key(1)] public long TimestampStart { get; set; }

    /// <summary>The last second in which it can be redeemed.</summary>
    [Key(2)] public long TimestampEnd { get; set; }

    /// <summary>What the player types.</summary>
    [Key(3)] public string PromoKey { get; set; }
    [Key(4)] public bool PromoClaimed { get; set; }
    [Key(5)] public List<RewardBlueprint> RewardBlueprints { get; set; }

    public bool HasRewards => RewardBlueprints is { Count: > 0 };
    public bool HasUnclaimedRewards => HasRewards && !PromoClaimed;
}

[UnionKey(25)]
[MessagePackObject]
public class SiCmdReceivePromoCode : ServerInitiatedPlayerCommand
{
    [Key(8)] public PromoCode PromoCode { get; set; }

    protected override void Validate()
    {
        if (PromoCode == null) Refuse("Cannot process null PromoCode");
    }

    protected override object InternalMutate()
    {
        Player.PromoCodes.PromosList.Add(PromoCode);
        return null;
    }
}

[UnionKey(26)]
[MessagePackObject]
public class SiCmdRemovePromoCode : ServerInitiatedPlayerCommand
{
    /// <summary>The promotion's id, not the code.</summary>
    [Key(8)] public string PromoId { get; set; }

    protected override void Validate()
    {
        if (PromoId == null) Refuse("Cannot process null id");
    }

    protected override object InternalMutate()
    {
        var codes = Player.PromoCodes.PromosList;
        // Removes the first match only. If none is found, Find gives null and Remove leaves the
        // list as it was.
        codes.Remove(codes.Find(code => code.PromotionId == PromoId));
        return null;
    }
}

[UnionKey(133)]
[MessagePackObject]
public class CmdRedeemPromoCode : ClientInitiatedPlayerCommand
{
    [Key(6)] public string PromoKey { get; set; }

    protected override void Validate()
    {
        var code = Player.PromoCodes.GetPromoWithKey(PromoKey);
        // Comes first, as the later checks read from the code.
        if (code == null) Refuse($"No Promo Code found: {PromoKey}");
        if (!code.HasRewards) Refuse($"Promo Code has no rewards: {PromoKey}");
        if (code.PromoClaimed) Refuse($"Promo Code rewards already claimed: {PromoKey}");
        // With TimestampEnd 1000, a command stamped 1000 still passes and one stamped 1001 is
        // refused.
        if (code.TimestampEnd < Timestamp) Refuse($"Promo Code expired: {PromoKey}");
    }

    protected override object InternalMutate()
    {
        var code = Player.PromoCodes.GetPromoWithKey(PromoKey);
        var reward = AddUnclaimedReward(code.RewardBlueprints, RewardSourceType.PromoCode);
        // Without this mark the same key would pass Validate again until it expires or is removed.
        code.PromoClaimed = true;
        return reward;
    }
}
