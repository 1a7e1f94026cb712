/*
 * Slams the ground after a cast time, sending out either one rock in a straight line or waves of
 * rocks in a ring. PreExecute turns the caster, ExecuteRoutine holds it still and waits, and the
 * perk then decides between SpawnLineVariant and SpawnRingVariant. The line is thrown as a
 * projectile, whereas the ring is an area effect that carries the properties of its rocks. RingOf,
 * Rock and PlaceRocks are shared with the other variants of this class.
 */
using System.Collections;
using static GameLogic.Casting;

namespace GameLogic;

/// <summary>Rocks that run ahead along the ground or, with a rune, break out in a ring.</summary>
[Skill(SkillType.Slam)]
public static partial class SlamSkill
{
    const float LineStart = 0.5f, LineHeight = 0.1f, RingDistance = 2, WavesLifetime = 5;

    /// <summary>
    /// The order settles overlaps: a pet that is also a champion gets SlamCompanion, and a champion
    /// that is also a minion gets SlamBoss.
    /// </summary>
    public static ConfigSkills.Slam GetConfig(Character c) =>
        c.IsPet ? ConfigSkills.Instance.SlamCompanion
        : c.IsChampion ? ConfigSkills.Instance.SlamBoss
        : c.IsMinion ? ConfigSkills.Instance.SlamMinion
        : ConfigSkills.Instance.SlamDefault;

    public static void PreExecute(Character c, SkillExecutionParameters ep)
    {
        // A position given with the skill wins over the target character, and that over the manual
        // target.
        if (c.HasTarget) Face(c, ep.TargetWorldPos ?? c.TargetCharacter?.Position ?? c.ManualTargetPos);
        else Stand(c);
    }

    public static IEnumerator ExecuteRoutine(Character c, SkillExecutionParameters ep)
    {
        Stand(c);
        yield return TimeUtil.WaitForFixedSeconds(GetConfig(c).CastDuration);
        // Asked after the cast, so the perk counts as it stands when the rocks come out.
        if (c.Has(PerkType.SkillUpgradeSlamSplash)) SpawnRingVariant(c);
        else SpawnLineVariant(c);
    }

    public static void SpawnLineVariant(Character c)
    {
        var (config, forward) = (GetConfig(c), c.PhysicsBody.Tm.Forward);
        // The rock starts half a unit ahead at a fixed height, whatever the caster's own. Its
        // lifetime is distance over speed, so changing the speed alone leaves the reach as it was.
        Projectile.Throw(c, new ProjectilePath.Vector { SpawnWorlPt = (c.Position + forward * LineStart) with { Y = LineHeight }, Direction = forward }, new()
        {
            Type = ProjectileType.Slam,
            ProjectileRadius = config.RockLineRadius,
            Speed = config.RockLineSpeed,
            Damage = SkillDamage(c, SkillType.Slam),
            MaxLifetime = config.RockLineDistanceTraveled / config.RockLineSpeed,
            RequireGroundTouch = true,
            FromSkill = SkillType.Slam,
            StartSizeMultiplier = config.RockLineVisualScale,
        });
    }

    public static void SpawnRingVariant(Character c) => PlaceRocks(
        c, AreaEffectType.RockRing, c.Position + c.Facing * RingDistance, WavesLifetime, RingOf(GetConfig(c), SkillDamage(c, SkillType.Slam)));

    /// <summary>
    /// The rocks are passed as a plain object, so the compiler won't notice properties that don't
    /// belong to the area effect type. Callers must keep the two matched.
    /// </summary>
    static void PlaceRocks(Character c, AreaEffectType type, Vector3 place, float lifetime, object rocks) =>
        AreaEffect.Place(type, c, place.ToXzVector3(), new() { MaxLifetime = lifetime, CustomProperties = rocks });

    static RockRingAreaEffect.CustomProperties RingOf(ConfigSkills.Slam config, double damage) => new()
    {
        StartRadius = config.RockRingStartRadius,
        EndRadius = config.RockRingEndRadius,
        ProjectileCount = config.RockRingProjectileCount,
        WaveCount = config.RockRingWaveCount,
        WaveInterval = config.RockRingWaveInterval,
        ProjectileProperties = Rock(config.RockRingProjectileRadius, config.RockRingProjectileVisualScale, config.RockRingProjectileLifetime, damage) with { StunChancePct = 100 },
    };

    /// <summary>
    /// Speed 1 is only a start: the ring and the cone keep it, while others replace it using with.
    /// Stun and freeze chances are added by callers the same way.
    /// </summary>
    static Projectile.ProjectileProperties Rock(float radius, float scale, float lifetime, double damage) => new()
    {
        Type = ProjectileType.Slam,
        ProjectileRadius = radius,
        Speed = 1,
        Damage = damage,
        MaxLifetime = lifetime,
        FromSkill = SkillType.Slam,
        StartSizeMultiplier = scale,
    };
}
