/*
 * Two independent bonuses, one for coins and one for shards, each a percentage with its own end
 * time. Callers pass the current time in the same unit, and a bonus that is over counts as 0.
 */
using MessagePack;

namespace GameLogic;

/// <summary>For a while farm nodes pay more, in percent.</summary>
[MessagePackObject]
public class CampaignFarmNodeBonus
{
    [Key(0)] public int NodeFarmCoins { get; set; }
    [Key(1)] public long NodeFarmCoinsEndTimeEpoch { get; set; }
    [Key(2)] public int NodeFarmShards { get; set; }
    [Key(3)] public long NodeFarmShardsEndTimeEpoch { get; set; }

    public int FarmNodeCoinsGetMultiplier(long now) => FarmNodeCoinsHasEnded(now) ? 0 : NodeFarmCoins;
    /// <summary>
    /// The end time itself still counts: with an end of 1000 the bonus holds at 1000, with 0
    /// seconds remaining, and is over at 1001.
    /// </summary>
    public bool FarmNodeCoinsHasEnded(long now) => NodeFarmCoinsEndTimeEpoch < now;
    public long FarmNodeCoinsGetSecondsRemaining(long now) => Math.Max(NodeFarmCoinsEndTimeEpoch - now, 0);

    public int FarmNodeShardsGetMultiplier(long now) => FarmNodeShardsHasEnded(now) ? 0 : NodeFarmShards;
    public bool FarmNodeShardsHasEnded(long now) => NodeFarmShardsEndTimeEpoch < now;
    public long FarmNodeShardsGetSecondsRemaining(long now) => Math.Max(NodeFarmShardsEndTimeEpoch - now, 0);
}
