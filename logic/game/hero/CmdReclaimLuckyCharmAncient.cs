/*
 * Same content as CmdReclaimLuckyCharm, told apart by union key 158.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(158)]
[MessagePackObject]
public class CmdReclaimLuckyCharmAncient : ClientInitiatedPlayerCommand
{
    [Key(6)] public string ItemId { get; set; }
}
