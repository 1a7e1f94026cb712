/*
 * Names one wished-for card by type and id; IsKnown tells whether that name exists as content of
 * its type.
 */
using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class WishItem : INamesContent
{
    [Key(0)] public string Item { get; set; }
    [Key(1)] public WishType ItemType { get; set; }

    /// <summary>
    /// A type outside the three cases is unknown, and so is a talent or skill name that does not
    /// parse.
    /// </summary>
    public bool IsKnown(StaticConfiguration sc, DynamicConfiguration dc) => ItemType switch
    {
        WishType.Pet => sc.CharacterDatabase.HasEntry(Item),
        WishType.Talent => Enum.TryParse<TalentType>(Item, out _),
        WishType.Skill => Enum.TryParse<SkillType>(Item, out _),
        _ => false,
    };
}
