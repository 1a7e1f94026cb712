/*
 * Declares the command with union key 33, which adds no arguments of its own.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(33)]
[MessagePackObject]
public class CmdCheatFulfillCarnivalTaskRequirements : SyncedCheatCommand;
