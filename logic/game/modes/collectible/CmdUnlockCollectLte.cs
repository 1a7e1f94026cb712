/*
 * Marks a client-initiated command by union key 136 and adds no data.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(136)]
[MessagePackObject]
public class CmdUnlockCollectLte : ClientInitiatedPlayerCommand;
