/*
 * Carries a request to craft an item, given by id and power.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(45)]
[MessagePackObject]
public class CmdCraftItem : ClientInitiatedPlayerCommand
{
    [Key(6)] public string ItemId { get; set; }
    [Key(7)] public int Power { get; set; }
}
