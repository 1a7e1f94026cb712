using MessagePack;

namespace GameLogic;

[UnionKey(155)]
[MessagePackObject]
public class CmdSimNodeGainChests : ClientInitiatedPlayerCommand
{
    [Key(6)] public string Udi { get; set; }
}
