using MessagePack;

namespace GameLogic;

[UnionKey(13)]
[MessagePackObject]
public class CmdEquipItem : ClientInitiatedPlayerCommand
{
    [Key(6)] public int ItemInstanceIdx { get; set; }
}
