namespace GameLogic;

/// <summary>How a tower attacks, or what its attacks do besides. Its texts are those of its perk.</summary>
public partial class TowerAbilityTemplate
{
    public TowerAbilityType Type { get; init; }
    public TowerAbilityCategory Category { get; init; }
    public SpriteAtlasEntry Sprite { get; init; }
    public PerkInstance PerkInstance { get; init; }
    public int PerkModifierBonusPerLevelUp { get; init; }

    public string NameLoca => ConfigPerks.GetPerkConfig(PerkInstance.Type).NameLoca;
    public string DescriptionLoca => ConfigPerks.GetPerkConfig(PerkInstance.Type).DescriptionLoca;

    public int GetBonusModifier(int level) => level == 0 ? 0 : PerkModifierBonusPerLevelUp * (level - 1);
}
