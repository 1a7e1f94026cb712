/*
 * Declares the command with union key 34, which adds no arguments of its own.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(34)]
[MessagePackObject]
public class CmdCheatCompleteConquestWeekly : SyncedCheatCommand;
