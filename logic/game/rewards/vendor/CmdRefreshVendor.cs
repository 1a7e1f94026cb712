/*
 * A client command that adds no data of its own.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(35)]
[MessagePackObject]
public class CmdRefreshVendor : ClientInitiatedPlayerCommand;
