/*
 * Marks a client-initiated command by union key 105 and adds no data.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(105)]
[MessagePackObject]
public class CmdCompleteConquest : ClientInitiatedPlayerCommand;
