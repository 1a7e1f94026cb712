using MessagePack;

namespace GameLogic;

[UnionKey(3)]
[MessagePackObject]
public class CmdSellItem : ClientInitiatedPlayerCommand
{
    [Key(6)] public int ItemInstanceIdx { get; set; }
}
