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
    public int PerkModifierBonusPerLevelUp { get; init; }

    public string NameLoca => ConfigLoca.Lookup(Name);
}
