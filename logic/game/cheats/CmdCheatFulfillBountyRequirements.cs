/*
 * Declares the command with union key 10, which adds no arguments of its own.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(10)]
[MessagePackObject]
public class CmdCheatFulfillBountyRequirements : SyncedCheatCommand;
