/*
 * Carries a collecting event's template in a server-initiated command, under union key 40.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(40)]
[MessagePackObject]
public class SiCmdUpdateCollectLte : ServerInitiatedPlayerCommand
{
    [Key(8)] public CollectLteInstanceTemplate CollectLteInstanceTemplate { get; set; }
}
