/*
 * Names by string id the item whose lucky charm is reclaimed.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(123)]
[MessagePackObject]
public class CmdReclaimLuckyCharm : ClientInitiatedPlayerCommand
{
    [Key(6)] public string ItemId { get; set; }
}
