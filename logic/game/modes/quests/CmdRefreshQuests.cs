/*
 * Declares the quest refresh command, which carries no fields of its own.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(30)]
[MessagePackObject]
public class CmdRefreshQuests : ClientInitiatedPlayerCommand;
