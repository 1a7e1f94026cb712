using MessagePack;

namespace GameLogic;

[UnionKey(76)]
[MessagePackObject]
public class CmdEquipCharacterLoadout : ClientInitiatedPlayerCommand
{
    [Key(6)] public int LoadoutInstanceIdx { get; set; }
}
