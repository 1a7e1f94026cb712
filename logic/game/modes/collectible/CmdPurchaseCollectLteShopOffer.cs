using MessagePack;

namespace GameLogic;

[UnionKey(137)]
[MessagePackObject]
public class CmdPurchaseCollectLteShopOffer : ClientInitiatedPlayerCommand
{
    [Key(6)] public int InstanceIdx { get; set; }
}
