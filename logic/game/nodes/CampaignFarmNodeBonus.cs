using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class CampaignFarmNodeBonus
{
    [Key(0)] public int NodeFarmCoins { get; set; }
    [Key(1)] public long NodeFarmCoinsEndTimeEpoch { get; set; }
    [Key(2)] public int NodeFarmShards { get; set; }
    [Key(3)] public long NodeFarmShardsEndTimeEpoch { get; set; }
}
