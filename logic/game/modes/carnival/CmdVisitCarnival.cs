/*
 * Reports a visit to the carnival; it adds no data of its own.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(126)]
[MessagePackObject]
public class CmdVisitCarnival : ClientInitiatedPlayerCommand;
