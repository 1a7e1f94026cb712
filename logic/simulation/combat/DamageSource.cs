namespace GameLogic;

/// <summary>Where a hit comes from.</summary>
public readonly record struct DamageSource
{
    public static readonly DamageSource NONE;

    public SkillType SkillType { get; init; }
    public PerkType PerkType { get; init; }

    /// <summary>The perk by which a hit goes through its target.</summary>
    public PerkType PiercePerkType { get; init; }
    public ElementType ElementType { get; init; }
    public AreaEffectType AreaEffectType { get; init; }
    public bool Weapon { get; init; }
    public bool Projectile { get; init; }
    public bool Beam { get; init; }
    public bool Cleave { get; init; }
    public bool Shatter { get; init; }
    public bool Buff { get; init; }
}
