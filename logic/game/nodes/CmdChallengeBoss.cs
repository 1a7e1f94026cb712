using MessagePack;

namespace GameLogic;

[UnionKey(38)]
[MessagePackObject]
public class CmdChallengeBoss : ClientInitiatedPlayerCommand
{
    [Key(6)] public string Udi { get; set; }
}
