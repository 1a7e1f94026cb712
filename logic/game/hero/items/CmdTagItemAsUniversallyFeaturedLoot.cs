/*
 * Carries an item id and the new value of its tag.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(84)]
[MessagePackObject]
public class CmdTagItemAsUniversallyFeaturedLoot : ClientInitiatedPlayerCommand
{
    [Key(6)] public string ItemId { get; set; }
    [Key(7)] public bool NewTagValue { get; set; }
}
