/*
 * Builds three towers that differ only in element, model and icon, and lets content refer to them
 * by id. The attribute checks a name against the ids of these same templates, so a renamed tower
 * stays known.
 */
namespace App;

/// <summary>The towers that defend a stronghold.</summary>
public static class Towers
{
    public static readonly CharacterTemplate Tower001 = Tower("Tower001", ElementType.Fire, CharacterAsset.TowerFire, "icon_tower_beam_fire");
    public static readonly CharacterTemplate Tower002 = Tower("Tower002", ElementType.Frost, CharacterAsset.TowerFrost, "icon_tower_beam_frost");
    public static readonly CharacterTemplate Tower003 = Tower("Tower003", ElementType.Void, CharacterAsset.TowerVoid, "icon_tower_beam_void");

    /// <summary>
    /// A rate of 0.5 attacks per second means one shot every two seconds, and a speed of 0 keeps
    /// the tower in its place.
    /// </summary>
    static CharacterTemplate Tower(string id, ElementType element, CharacterAsset asset, string sprite) => new()
    {
        Id = id,
        Element = element,
        AiBehaviour = AiBehaviourType.Tower,
        RangedProjectileType = ProjectileType.TowerArrow,
        BaseStats =
        {
            ["AttacksPerSecond"] = 0.5, ["AttackRange"] = 10, ["CriticalHitChancePct"] = 0, ["CriticalHitMultiplier"] = 2,
            ["CleaveDamagePct"] = 0, ["CleaveRange"] = 0, ["MovementSpeed"] = 0, ["Threat"] = 0,
        },
        AllCosmetics = [new() { Id = $"{id}_0", Asset = asset, Sprite = new("Menu", sprite) }],
    };
}

/// <summary>A member that names a tower.</summary>
public sealed class TowerIdAttribute : ContentCheckAttribute
{
    protected override string Kind => "tower";
    /// <summary>
    /// The towers are named one by one, so a new tower is refused in content until it is added
    /// here.
    /// </summary>
    protected override bool IsKnown(string name) => name == Towers.Tower001.Id || name == Towers.Tower002.Id || name == Towers.Tower003.Id;
}
