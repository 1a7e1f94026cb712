/*
 * Marks a client-initiated command by union key 80 and adds no data.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(80)]
[MessagePackObject]
public class CmdRefreshConquest : ClientInitiatedPlayerCommand;
