/*
 * Carries the request to refresh the timer chests, without further data.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(20)]
[MessagePackObject]
public class CmdRefreshTimerChests : ClientInitiatedPlayerCommand;
