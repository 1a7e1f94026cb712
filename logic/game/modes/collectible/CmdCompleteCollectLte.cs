/*
 * Marks a client-initiated command by union key 138 and adds no data.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(138)]
[MessagePackObject]
public class CmdCompleteCollectLte : ClientInitiatedPlayerCommand;
