/*
 * Holds the size of the global rumble leaderboard and its reward tiers; the methods pass a
 * standing on to helpers of the tier list, so tiers, rewards and the lowest rewarded rank follow
 * from that one list.
 */
using MessagePack;
using Tier = GameLogic.RumbleLeaderboardTierConfiguration;

namespace App;

[MessagePackObject]
public class ConfigRumbleGlobalDynamic
{
    [Key(0)] public int LeaderboardSize { get; set; } = 100;
    [Key(1)] public List<Tier> RumbleTierConfigurations { get; set; } = EventRewards.Tiers<Tier>(EventLeaderboard.Rumble);

    /// <summary>Offline opponents follow the hero's power of now instead of its highest ever.</summary>
    [Key(2)] public bool UseCurrentPowerForMatchmaking { get; set; }

    public int GetTierForStanding(int standing) => RumbleTierConfigurations.TierOf(standing);
    public List<RewardBlueprint> GetRewardsForStanding(int standing) => RumbleTierConfigurations.RewardsOf(standing);
    public int GetMinimumGlobalRankForRewards() => RumbleTierConfigurations.LowestRewardedRank();
}
