/*
 * Same content as CmdUseLuckyCharm, told apart by union key 157.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(157)]
[MessagePackObject]
public class CmdUseLuckyCharmAncient : ClientInitiatedPlayerCommand
{
    [Key(6)] public string ItemId { get; set; }
}
