/*
 * Declares a command without data or steps of its own.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(18)]
[MessagePackObject]
public class CmdRefreshEventDungeons : ClientInitiatedPlayerCommand;
