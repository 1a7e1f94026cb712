/*
 * Asks to unlock the stronghold; it adds no data.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(103)]
[MessagePackObject]
public class CmdUnlockStronghold : ClientInitiatedPlayerCommand;
