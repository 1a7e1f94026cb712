using MessagePack;

namespace GameLogic;

[UnionKey(17)]
[MessagePackObject]
public class CmdCheatPurchaseIap : SyncedCheatCommand
{
    [Key(6)] public IapStoreProduct Product { get; set; }
}
