/*
 * A shop entry for a stated amount of one talent.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(5)]
[MessagePackObject]
public class ShopEntryTalent : ShopEntry
{
    [Key(1)] public TalentType TalentType { get; set; }
    [Key(2)] public int Amount { get; set; }
}
