using MessagePack;

namespace GameLogic;

[UnionKey(17)]
[MessagePackObject]
public class SiCmdStartRumble : ServerInitiatedPlayerCommand
{
    [Key(8)] public RumbleInstanceTemplate RumbleInstanceTemplate { get; set; }
}
