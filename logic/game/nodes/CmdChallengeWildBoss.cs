using MessagePack;

namespace GameLogic;

[UnionKey(43)]
[MessagePackObject]
public class CmdChallengeWildBoss : ClientInitiatedPlayerCommand
{
    [Key(6)] public string Udi { get; set; }
}
