/*
 * Marks a client-initiated command by union key 82 and adds no data.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(82)]
[MessagePackObject]
public class CmdUnlockConquest : ClientInitiatedPlayerCommand;
