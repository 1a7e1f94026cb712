using MessagePack;

namespace GameLogic;

[UnionKey(39)]
[MessagePackObject]
public class SiCmdUpdateRumble : ServerInitiatedPlayerCommand
{
    [Key(8)] public RumbleInstanceTemplate RumbleInstanceTemplate { get; set; }
}
