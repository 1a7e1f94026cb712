using MessagePack;

namespace GameLogic;

/// <summary>What the player gets for watching, made before he is asked: one reward for each place where he can be.</summary>
[MessagePackObject]
public class AdMetadata
{
    [Key(0)] public Dictionary<AdPlacement, RewardBlueprint> PreparedAdRewards { get; set; } = [];
    [Key(1)] public long LastDeclineTimestamp { get; set; }

    /// <summary>When a reward was last given before the server had confirmed that the player watched.</summary>
    [Key(2)] public long? PreviousAdPreRewardingTime { get; set; }

    /// <summary>A second goodie box.</summary>
    [Key(3)] public Dictionary<AdPlacement, Reward> RiggedAdRewards { get; set; } = [];

    public static bool IsAdPrepared(AdPlacement placement, Player player) => placement == AdPlacement.DoubleGoodieBox
        ? player.AdMetadata.RiggedAdRewards.ContainsKey(placement)
        : player.AdMetadata.PreparedAdRewards.ContainsKey(placement);

    public static bool CanPrepareAdReward(AdPlacement placement, Player player, DynamicConfiguration dc, long timeNow)
    {
        if (!ConfigRewardAds.AdPlacementUnlocked(placement, player, dc)) return false;

        var ads = player.AdMetadata;
        return placement == AdPlacement.DoubleGoodieBox
            || timeNow >= ads.LastDeclineTimestamp + dc.RewardAds.DeclineCooldownSeconds && !IsAdPrepared(placement, player) && ads.CanPreclaim(timeNow, dc);
    }

    public bool CanPreclaim(long timeNow, DynamicConfiguration dc) => !(timeNow < PreviousAdPreRewardingTime + dc.RewardAds.AllowedAdPreRewardingIntervalSeconds);
}
