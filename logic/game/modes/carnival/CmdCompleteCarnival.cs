/*
 * Asks to complete the carnival; it adds no data of its own.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(117)]
[MessagePackObject]
public class CmdCompleteCarnival : ClientInitiatedPlayerCommand;
