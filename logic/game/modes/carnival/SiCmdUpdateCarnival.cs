/*
 * Carries a carnival's template in a server-initiated command, under union key 29.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(29)]
[MessagePackObject]
public class SiCmdUpdateCarnival : ServerInitiatedPlayerCommand
{
    [Key(8)] public CarnivalInstanceTemplate CarnivalInstanceTemplate { get; set; }
}
