/*
 * Marks a client-initiated command by union key 88 and adds no data.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(88)]
[MessagePackObject]
public class CmdRefreshConquestShop : ClientInitiatedPlayerCommand;
