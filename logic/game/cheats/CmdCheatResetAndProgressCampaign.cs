using MessagePack;

namespace GameLogic;

[UnionKey(25)]
[MessagePackObject]
public class CmdCheatResetAndProgressCampaign : SyncedCheatCommand
{
    [Key(6)] public int NodeCount { get; set; }
}
