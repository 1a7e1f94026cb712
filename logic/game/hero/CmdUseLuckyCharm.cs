/*
 * Names by string id the item a lucky charm is used on.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(95)]
[MessagePackObject]
public class CmdUseLuckyCharm : ClientInitiatedPlayerCommand
{
    [Key(6)] public string ItemId { get; set; }
}
