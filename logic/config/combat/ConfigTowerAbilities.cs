/*
 * Builds the templates of twelve attacks and six boosts and finds them by type. Attack and Boost
 * choose the category and the prefix of the sprite, then leave the rest to Ability, which uses one
 * number both as the base strength and as the gain per level. TemplatesByType is built from the
 * finished list, and GetTemplate reads only that dictionary.
 */
namespace App;

/// <summary>What the towers of the Stronghold can do.</summary>
public static class ConfigTowerAbilities
{
    /// <summary>
    /// The fire, frost and void forms of an attack share perk and modifier; only type and icon
    /// differ. A change of balance therefore has to be made in all three rows.
    /// </summary>
    public static readonly List<TowerAbilityTemplate> Templates =
    [
        Attack(TowerAbilityType.AttackArrowsFire, "arrow_fire", PerkType.TowerAttackArrows, 2),
        Attack(TowerAbilityType.AttackArrowsFrost, "arrow_frost", PerkType.TowerAttackArrows, 2),
        Attack(TowerAbilityType.AttackArrowsVoid, "arrow_void", PerkType.TowerAttackArrows, 2),
        Attack(TowerAbilityType.AttackBeamFire, "beam_fire", PerkType.TowerAttackBeam, 1),
        Attack(TowerAbilityType.AttackBeamFrost, "beam_frost", PerkType.TowerAttackBeam, 1),
        Attack(TowerAbilityType.AttackBeamVoid, "beam_void", PerkType.TowerAttackBeam, 1),
        Attack(TowerAbilityType.AttackBombsFire, "bomb_fire", PerkType.TowerAttackBombs, 10),
        Attack(TowerAbilityType.AttackBombsFrost, "bomb_frost", PerkType.TowerAttackBombs, 10),
        Attack(TowerAbilityType.AttackBombsVoid, "bomb_void", PerkType.TowerAttackBombs, 10),
        Attack(TowerAbilityType.AttackAuraFire, "aura_fire", PerkType.TowerAttackAura, 20),
        Attack(TowerAbilityType.AttackAuraFrost, "aura_frost", PerkType.TowerAttackAura, 20),
        Attack(TowerAbilityType.AttackAuraVoid, "aura_void", PerkType.TowerAttackAura, 20),
        Boost(TowerAbilityType.MarkArrows, "marked", PerkType.TowerMarkArrows),
        Boost(TowerAbilityType.PanicBeam, "panic", PerkType.TowerPanicBeam),
        Boost(TowerAbilityType.StunBombs, "stun", PerkType.TowerStunBombs),
        Boost(TowerAbilityType.BurnAura, "burn", PerkType.TowerBurnAura),
        Boost(TowerAbilityType.FreezeAura, "chill", PerkType.TowerFreezeAura),
        Boost(TowerAbilityType.PoisonAura, "poison", PerkType.TowerPoisonAura),
    ];

    /// <summary>
    /// Must stay below Templates, which has to be filled first. Two templates of one type would
    /// throw here.
    /// </summary>
    public static Dictionary<TowerAbilityType, TowerAbilityTemplate> TemplatesByType { get; set; } = Templates.ToDictionary(template => template.Type);

    /// <summary>
    /// Does not throw for a type without a template, but returns the default value.
    /// </summary>
    public static TowerAbilityTemplate GetTemplate(TowerAbilityType type) => TemplatesByType.GetValueOrDefault(type);

    /// <summary>
    /// The icon "arrow_fire" becomes "sprite_attack_arrow_fire". A modifier of 2 gives strengths of
    /// 2, 4 and 6 at the first three levels.
    /// </summary>
    static TowerAbilityTemplate Attack(TowerAbilityType type, string icon, PerkType perk, int modifier) =>
        Ability(type, TowerAbilityCategory.AttackType, $"sprite_attack_{icon}", perk, modifier);

    /// <summary>
    /// Boosts share the modifier 10, so they grow by 10 with each level.
    /// </summary>
    static TowerAbilityTemplate Boost(TowerAbilityType type, string icon, PerkType perk) =>
        Ability(type, TowerAbilityCategory.Boost, $"sprite_boost_{icon}", perk, 10);

    /// <summary>Each level adds as much as the first one has.</summary>
    static TowerAbilityTemplate Ability(TowerAbilityType type, TowerAbilityCategory category, string sprite, PerkType perk, int modifier) => new()
    {
        Type = type,
        Category = category,
        Sprite = new("Menu", sprite),
        PerkInstance = new() { Type = perk, BaseModifier = modifier },
        PerkModifierBonusPerLevelUp = modifier,
    };
}
