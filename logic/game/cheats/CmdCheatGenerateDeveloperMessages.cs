using MessagePack;

namespace GameLogic;

[UnionKey(26)]
[MessagePackObject]
public class CmdCheatGenerateDeveloperMessages : SyncedCheatCommand
{
    [Key(6)] public int Amount { get; set; }
}
