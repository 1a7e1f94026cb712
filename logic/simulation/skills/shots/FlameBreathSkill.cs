/*
 * Channels a stream of short-lived flames whose reach and fuel cost follow a strength that rises
 * with each breath. ExecuteRoutine pays the starting cost, waits, and then calls Breathe at the
 * channeling interval until IsOver says stop. A second, separate timer decides which breaths can
 * hurt; the others are only for show. Heroes are limited by fuel and others by time, and a
 * deactivation flag ends both.
 */
using System.Collections;
using Engine;
using static GameLogic.Casting;
using static GameLogic.Shooting;

namespace GameLogic;

/// <summary>Breathes fire for as long as the button is held and the fuel lasts; it reaches farther and farther.</summary>
[Skill(SkillType.FlameBreath, Rank = 5)]
public static class FlameBreathSkill
{
    const float SpawnDistance = 0.5f;

    public static ConfigSkills.FlameBreath GetConfig(Character c) => c.IsChampion ? ConfigSkills.Instance.FlameBreathBoss : ConfigSkills.Instance.FlameBreathDefault;

    /// <summary>
    /// Measures against the reach at strength 0.5, so a caster does not begin at a distance only
    /// the strongest flames would cover.
    /// </summary>
    public static bool IsWanted(DefaultChaseState chase) =>
        chase.IsTurnedToTarget && chase.DistanceToTarget < GetConfig(chase.Character).ProjectileDistanceTraveled.Sample(0.5f);

    public static IEnumerator ExecuteRoutine(Character c, SkillExecutionParameters ep)
    {
        var config = GetConfig(c);
        Stand(c);
        // Costs at least 1 even when the cast rounds down to nothing: 5 at a multiplier of 0.1
        // gives 0.5, then 0, then 1.
        Burn(c, Math.Max((int)(c.GetSkillCostMultiplier(SkillType.FlameBreath) * config.FuelCostStart), 1));
        yield return TimeUtil.WaitForFixedSeconds(config.PreWaitDuration);

        // The huge start value makes the first pass breathe at once; adding a small step to it
        // changes nothing. The damage timer starts full, so the first flames do not hurt.
        var (sinceTick, untilDamage, strength) = (float.MaxValue, config.DamageTickInterval, 0f);
        for (var elapsed = 0f; !IsOver(c, config, elapsed); elapsed += Time.FixedStep)
        {
            sinceTick += Time.FixedStep;
            untilDamage -= Time.FixedStep;
            if (sinceTick >= config.SharedData.ChannelingTickInterval)
            {
                // More flames are seen than strike.
                var hurts = untilDamage <= 0;
                // Tested only when a breath is due, so damage waits for the next breath: with
                // breaths every 0.1 and damage every 0.25 seconds, the first hurting flame comes
                // at about 0.3.
                if (hurts) untilDamage = config.DamageTickInterval;
                Breathe(c, config, strength, hurts);
                // Raised after the breath, so the first one has strength 0.
                strength = MathUtil.Clamp01(strength + config.StrengthIncreasePerTick);
                sinceTick = 0;
            }
            yield return Wait.FixedStep;
        }
    }

    /// <summary>
    /// Checked before each step, so a hero whose fuel went on the starting cost does not breathe at
    /// all. The time counts from the end of the first wait.
    /// </summary>
    static bool IsOver(Character c, ConfigSkills.FlameBreath config, float elapsed) =>
        c.SkillDeactivationFlags.Contains(SkillType.FlameBreath) || (c.IsHero ? c.CurrentFuel <= 0 : elapsed >= config.DefaultDuration);

    static void Burn(Character c, int fuel)
    {
        // In a debug dungeon no fuel is taken, so a hero there does not run dry through this
        // skill.
        if (!Dungeon.IsDebugDungeon) CmdGainFuel.ExecuteStatic(c, -fuel, PerkType.NONE);
    }

    static void Breathe(Character c, ConfigSkills.FlameBreath config, float strength, bool hurts)
    {
        // Looks for an enemy only while there is no target, then turns to it on each breath and
        // leaves the velocity as it is.
        if (c.TargetCharacter == null && CurrentRoom.GetClosestEnemyCharacterWithinRadius(c.Position, config.TargetingRange, lineOfSight: false, c) is { } enemy) Aim(c, enemy);
        CmdSetCharacterVelocityAndFacing.ExecuteStatic(c, c.Velocity, c.TargetCharacter is { } target ? PhysicsUtil.DirectionTo(c, target) : c.Facing);
        // Unlike the starting cost this has no minimum, so a small cost can round down to 0.
        Burn(c, (int)(c.GetSkillCostMultiplier(SkillType.FlameBreath) * config.FuelCostPerTick.Sample(strength)));

        var arcBonus = c.Strength(PerkType.SkillUpgradeFireArc);
        var count = config.ProjectileCount + (int)(arcBonus / config.UpgradeArcExtraProjectilePerArcIncrease);
        // One set of properties serves the whole fan. Damage is the skill's damage times the
        // interval, so 30 at 0.25 gives 7.5. Lifetime is reach over speed, so 6 at 12 gives half a
        // second. Flames that don't hurt ignore contacts other than the ground.
        var props = new Projectile.ProjectileProperties
        {
            Type = ProjectileType.FlameBreath,
            ProjectileRadius = config.ProjectileRadius,
            Speed = config.ProjectileSpeed,
            Damage = Math.Max(c.GetSkillDamage(SkillType.FlameBreath) * config.DamageTickInterval, 1),
            MaxLifetime = config.ProjectileDistanceTraveled.Sample(strength) / config.ProjectileSpeed,
            ElementType = config.SharedData.Element,
            FromSkill = SkillType.FlameBreath,
            BurningChancePct = config.UpgradeProjectileBurningChancePct,
            IgnoreNonGroundContacts = !hurts,
        };
        for (var i = 0; i < count; i++)
        {
            // The perk widens the arc as well as adding flames, so the fan does not just get
            // denser.
            var direction = Fan(c.Facing, config.Arc + arcBonus, count, i);
            var mouth = c.Position + direction * SpawnDistance;
            Projectile.Throw(c, new ProjectilePath.Vector { Direction = direction, SpawnWorlPt = c.IsHero ? mouth : ConfigGameplay.GetProjectileSpawnpoint(Dungeon, c, mouth) }, props);
        }
    }
}
