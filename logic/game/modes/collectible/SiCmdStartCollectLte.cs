/*
 * Carries a collecting event's template in a server-initiated command, under union key 27.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(27)]
[MessagePackObject]
public class SiCmdStartCollectLte : ServerInitiatedPlayerCommand
{
    [Key(8)] public CollectLteInstanceTemplate CollectLteInstanceTemplate { get; set; }
}
