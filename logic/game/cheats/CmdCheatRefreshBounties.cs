/*
 * Declares the command with union key 14, which adds no arguments of its own.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(14)]
[MessagePackObject]
public class CmdCheatRefreshBounties : SyncedCheatCommand;
