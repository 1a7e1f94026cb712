/*
 * Carries a carnival's template in a server-initiated command, under union key 20.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(20)]
[MessagePackObject]
public class SiCmdStartCarnival : ServerInitiatedPlayerCommand
{
    [Key(8)] public CarnivalInstanceTemplate CarnivalInstanceTemplate { get; set; }
}
