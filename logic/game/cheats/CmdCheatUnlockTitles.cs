/*
 * Declares the command with union key 19, whose title id may be null.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(19)]
[MessagePackObject]
public class CmdCheatUnlockTitles : SyncedCheatCommand
{
    [Key(6)] public short? SingleTitleId { get; set; }
}
