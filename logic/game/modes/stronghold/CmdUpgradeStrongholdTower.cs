/*
 * Asks for one tower upgrade; it adds no data.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(107)]
[MessagePackObject]
public class CmdUpgradeStrongholdTower : ClientInitiatedPlayerCommand;
