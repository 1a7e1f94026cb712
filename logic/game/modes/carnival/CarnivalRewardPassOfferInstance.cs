using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class CarnivalRewardPassOfferInstance
{
    [Key(0)] public IapCarnivalRewardPass Iap { get; set; }
    [Key(1)] public bool Purchased { get; set; }
}
