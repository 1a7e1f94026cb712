/*
 * Declares the command with union key 20, which names one ad placement.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(20)]
[MessagePackObject]
public class CmdCheatActivateAdPlacement : SyncedCheatCommand
{
    [Key(6)] public AdPlacement Placement { get; set; }
}
