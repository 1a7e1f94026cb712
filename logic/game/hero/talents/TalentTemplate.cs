/*
 * Describes a talent as the game's tables define it: its category, texts, picture and perk. The
 * category decides the element, and the level formula gives the bonus that TalentInstance adds to
 * the perk.
 */
namespace GameLogic;

public enum TalentCategoryType
{
    General = 0,
    Frost = 1,
    Fire = 2,
    Void = 3,
}

/// <summary>A talent and the perk that it grants.</summary>
public partial class TalentTemplate
{
    public TalentType Type { get; init; }
    public TalentCategoryType Category { get; init; }
    [TextKey] public string Name { get; init; }
    public SpriteAtlasEntry Sprite { get; init; }
    public PerkInstance PerkInstance { get; init; }
    /// <summary>
    /// Level 1 adds nothing. With 2 here, level 9 adds 2 * 8 = 16 and level 10 adds 2 * (9 + 1) =
    /// 20.
    /// </summary>
    public int PerkModifierBonusPerLevelUp { get; init; }

    public string NameLoca => ConfigLoca.Lookup(Name);

    /// <summary>
    /// General has no element and falls to NONE.
    /// </summary>
    public ElementType GetElement() => Category switch
    {
        TalentCategoryType.Frost => ElementType.Frost,
        TalentCategoryType.Fire => ElementType.Fire,
        TalentCategoryType.Void => ElementType.Void,
        _ => ElementType.NONE,
    };

    public int GetMaxLevel() => ConfigTalents.MaxLevel;

    /// <summary>From level 10 on, a level counts twice.</summary>
    public int GetBonusModifier(int level) => PerkModifierBonusPerLevelUp * (Math.Max(level - 1, 0) + Math.Max(level - 9, 0));
    public int GetBonusModifier(TalentInstance talentInstance) => talentInstance == null ? 0 : GetBonusModifier(talentInstance.Level);
}
