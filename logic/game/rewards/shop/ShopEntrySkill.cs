/*
 * A shop entry for a stated amount of one skill.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(4)]
[MessagePackObject]
public class ShopEntrySkill : ShopEntry
{
    [Key(1)] public SkillType SkillType { get; set; }
    [Key(2)] public int Amount { get; set; }
}
