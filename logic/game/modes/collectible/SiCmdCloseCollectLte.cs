/*
 * Marks a server-initiated command by union key 41 and adds no data.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(41)]
[MessagePackObject]
public class SiCmdCloseCollectLte : ServerInitiatedPlayerCommand;
