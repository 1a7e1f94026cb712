/*
 * Declares the command with union key 11, which adds no arguments of its own.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(11)]
[MessagePackObject]
public class CmdCheatUnlockAllItemCosmetics : SyncedCheatCommand;
