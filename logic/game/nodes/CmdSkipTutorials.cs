using MessagePack;

namespace GameLogic;

[UnionKey(134)]
[MessagePackObject]
public class CmdSkipTutorials : ClientInitiatedPlayerCommand
{
    [Key(6)] public string SkipFromTutorialId { get; set; }
}
