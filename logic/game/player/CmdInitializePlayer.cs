using MessagePack;

namespace GameLogic;

[UnionKey(2)]
[MessagePackObject]
public class CmdInitializePlayer : ClientInitiatedPlayerCommand
{
    [Key(6)] public bool CriticalFeaturesDisabled { get; set; }
}
