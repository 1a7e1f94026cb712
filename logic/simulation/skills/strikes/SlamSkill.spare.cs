/*
 * Adds further slams built on the same config, Rock, RingOf and PlaceRocks. SpawnConeVariant
 * places a freezing cone around the caster's position. ExecuteRoutine_Drell has no cast time and
 * picks by two perks among a quake, a ring, a quake with a cone, and a single heavy line. It reads
 * config and damage once and hands them to its helpers, so one slam uses the same numbers
 * throughout.
 */
using System.Collections;
using static GameLogic.Casting;

namespace GameLogic;

// Other ways to slam the ground, which no skill uses.
partial class SlamSkill
{
    /// <summary>
    /// The speed is that of the quake's rocks; the heavy line takes RockLineSpeed from the config.
    /// </summary>
    const float HeavyLineStart = 1.5f, HeavyLineLifetime = 10, HeavyRockSpeed = 2;

    /// <summary>A fan of rocks that freeze.</summary>
    public static void SpawnConeVariant(Character c)
    {
        var config = GetConfig(c);
        var rock = Rock(config.RockConeProjectileRadius, config.RockConeProjectileVisualScale, config.RockConeProjectileLifetime, SkillDamage(c, SkillType.Slam));
        PlaceRocks(c, AreaEffectType.RockCone, c.Position, WavesLifetime, new RockConeAreaEffect.CustomProperties
        {
            StartDistance = config.RockConeStartSpawnDistance,
            EndDistance = config.RockConeEndSpawnDistance,
            ProjectileCount = config.RockConeProjectileCount,
            ConeArcDegrees = config.RockConeArcDegrees,
            WaveCount = config.RockConeWaveCount,
            WaveInterval = config.RockConeWaveInterval,
            ProjectileProperties = rock with { FreezeChancePct = 100 },
        });
    }

    /// <summary>At once, where it is aimed: a quake, a splash, both with both runes, or a line that stuns.</summary>
    public static IEnumerator ExecuteRoutine_Drell(Character c, SkillExecutionParameters ep)
    {
        // As this is an iterator, nothing happens until the routine is first advanced; from there
        // it runs to the end without waiting.
        var (config, damage) = (GetConfig(c), SkillDamage(c, SkillType.Slam));
        var (quakes, splashes) = (c.Has(PerkType.SkillUpgradeSlamQuake), c.Has(PerkType.SkillUpgradeSlamSplash));
        if (quakes) SpawnQuake(c, ep, config, damage);
        if (splashes)
        {
            var ring = RingOf(config, damage);
            // With both perks the quake covers the middle and the ring is turned into a cone.
            // Without a target position the effect sits on the caster. The perk's own duration
            // serves as lifetime, not WavesLifetime.
            PlaceRocks(c, quakes ? AreaEffectType.RockCone : AreaEffectType.RockRing, ep.TargetWorldPos ?? c.Position,
                ConfigPerks.GetPerkConfig(PerkType.SkillUpgradeSlamSplash).DurationSeconds, quakes ? ConeFrom(ring, config) : ring);
        }
        // Only for a caster with neither perk.
        if (!quakes && !splashes) ThrowHeavyLine(c, ep, config, damage);
        yield break;
    }

    static void SpawnQuake(Character c, SkillExecutionParameters ep, ConfigSkills.Slam config, double damage)
    {
        // A skill damage of 200 with a RockConcentrationDamagePct of 0.5 gives each rock 100.
        var rock = Rock(
            config.RockConcentrationProjectileRadius, config.RockConcentrationProjectileVisualScale, config.RockConcentrationProjectileLifetime,
            damage * config.RockConcentrationDamagePct);
        // The addition binds tighter than ??, so the centre distance applies only to the fallback:
        // a given target position is used unshifted, and otherwise the quake lies ahead of the
        // caster.
        PlaceRocks(c, AreaEffectType.RockConcentration, ep.TargetWorldPos ?? c.Position + c.Facing * config.RockConcentrationCenterDistance,
            ConfigPerks.GetPerkConfig(PerkType.SkillUpgradeSlamQuake).DurationSeconds, new RockConcentrationAreaEffect.CustomProperties
            {
                ProjectileSpawnRate = config.RockConcentrationProjectileSpawnRate,
                Radius = config.RockConcentrationRadius,
                ProjectileProperties = rock with { Speed = HeavyRockSpeed, StunChancePct = 100 },
            });
    }

    /// <summary>
    /// Start, waves and rocks come from the ring, the rest from the cone's config. The rocks
    /// therefore keep the ring's certain stun and don't freeze as those of SpawnConeVariant do.
    /// </summary>
    static RockConeAreaEffect.CustomProperties ConeFrom(in RockRingAreaEffect.CustomProperties ring, ConfigSkills.Slam config) => new()
    {
        StartDistance = ring.StartRadius,
        EndDistance = config.RockConeEndSpawnDistance,
        ProjectileCount = config.RockConeProjectileCount,
        ConeArcDegrees = config.RockConeArcDegrees,
        WaveCount = ring.WaveCount,
        WaveInterval = ring.WaveInterval,
        ProjectileProperties = ring.ProjectileProperties,
    };

    static void ThrowHeavyLine(Character c, SkillExecutionParameters ep, ConfigSkills.Slam config, double damage)
    {
        // Aims at the given point, or straight ahead if there is none.
        var direction = ep.TargetWorldPos is { } point ? GroundDirection(c.Position, point) : c.Facing;
        // Stops the caster and turns it along the throw, so that body and rock agree.
        CmdSetCharacterVelocityAndFacing.ExecuteStatic(c, Vector3.Zero, direction);
        var rocks = Rock(config.RockLineRadius, scale: 0, HeavyLineLifetime, damage);
        // The lifetime stays at HeavyLineLifetime, so here a higher RockLineSpeed lengthens the
        // reach: at speed 6 the 10 seconds allow up to 60 units, where the ordinary line stops at
        // RockLineDistanceTraveled.
        Projectile.Throw(c, new ProjectilePath.Vector { SpawnWorlPt = (c.Position + direction * HeavyLineStart) with { Y = LineHeight }, Direction = direction },
            rocks with { Speed = config.RockLineSpeed, RequireGroundTouch = true, StunChancePct = 100 });
    }
}
