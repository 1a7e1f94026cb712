using MessagePack;

namespace GameLogic;

[UnionKey(29)]
[MessagePackObject]
public class CmdStartSyncedEncounter : ClientInitiatedPlayerCommand
{
    [Key(6)] public int ActivePlaytimeSeconds { get; set; }
}
