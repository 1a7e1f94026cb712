/*
 * Spins the caster while fireballs leave one by one, spread over a fan that was fixed when the
 * spin began. ExecuteRoutine derives arc and count from the fuel, steps SpinRoutine by hand and
 * calls Throw whenever enough time has passed. SpinRoutine is public and only turns and moves the
 * caster, so it works without the throwing.
 */
using System.Collections;
using Engine;
using static GameLogic.Casting;
using static GameLogic.Shooting;

namespace GameLogic;

/// <summary>Spins and throws fireballs all over an arc, the more the fuller the gauge.</summary>
[Skill(SkillType.FireballWhirl)]
public static class FireballWhirlSkill
{
    const float ShareOfThrowing = 0.8f, SpawnDistance = 0.75f, SpawnHeight = 0.5f, Lift = 1.5f, Gravity = 18;

    public static IEnumerator ExecuteRoutine(Character c, SkillExecutionParameters ep)
    {
        var config = Config<ConfigSkills.FireballWhirl>(SkillType.FireballWhirl, c);
        var arcBonus = config.UpgradeArcEnabled ? c.Strength(PerkType.SkillUpgradeFireArc) : 0;
        var arc = arcBonus + config.ProjectileArc.Sample(c.CurrentFuelNormalized);
        // The cast drops fractions: a bonus of 60 at 25 per ball adds 2 balls.
        var count = config.ProjectileCount.Sample(c.CurrentFuelNormalized) + (int)(arcBonus / config.UpgradeArcExtraProjectilePerArcIncrease);
        // Kept from before the spin, otherwise the fan would turn along with the caster.
        var ahead = c.PhysicsBody.Tm.Forward;

        var spin = SpinRoutine(c, config.DurationPerProjectile * count, count);
        var (thrown, sinceThrow) = (0, 0f);
        // Each call runs one step of the spin, and the throwing ends with it. What the spin yields
        // is ignored, so the loop has to wait for the next step itself.
        while (spin.MoveNext())
        {
            sinceThrow += Time.FixedStep;
            // Throws come a little faster than the spin allows for, so the last one fits in
            // despite rounding to whole steps. With 0.1 seconds and 10 balls, the spin takes 1
            // second and the throws about 0.8.
            if (sinceThrow >= config.DurationPerProjectile * ShareOfThrowing && thrown < count)
            {
                // The index is passed before it is raised, so it runs from 0 to count - 1.
                Throw(c, config, Fan(ahead, arc, count, thrown++));
                sinceThrow = 0;
            }
            yield return Wait.FixedStep;
        }
    }

    static void Throw(Character c, ConfigSkills.FireballWhirl config, Vector3 direction)
    {
        // The bounce count shapes both the path and the lifetime, so the two must be given the
        // same value.
        var bounces = c.Strength(PerkType.SkillUpgradeFireballWhirlBounce);
        Projectile.Throw(c, BouncingPath(c.Position, direction, SpawnDistance, SpawnHeight, bounces, Lift, Gravity, onlyOverGround: true), new()
        {
            Type = ProjectileType.Fireball,
            ProjectileRadius = 0.7f,
            AreaEffectRadius = config.ProjectileAreaEffectRadius,
            Speed = 15,
            Damage = c.GetSkillDamage(SkillType.FireballWhirl),
            MaxLifetime = BouncingLifetime(bounces),
            KnockbackForceOnHit = config.ProjectileKnockbackForce,
            BurningChancePct = c.Strength(PerkType.SkillUpgradeFireballWhirlBurning),
            FromSkill = SkillType.FireballWhirl,
        });
    }

    /// <summary>Turns about itself while it drifts on.</summary>
    public static IEnumerator SpinRoutine(Character c, float duration, int spinCount)
    {
        // Each turn is measured from this first facing and not from the last step, so no error
        // builds up. Halfway through 4 spins the angle is 720 degrees.
        var facing = c.Facing;
        for (var elapsed = 0f; elapsed < duration; elapsed += Time.FixedStep)
        {
            var (speed, most) = (c.Velocity.Length(), c.GetMovementSpeed());
            // Drifting is capped at the normal movement speed with its direction kept: speed 8
            // against a limit of 6 is scaled by 0.75.
            CmdSetCharacterVelocityAndFacing.ExecuteStatic(c, speed > most ? c.Velocity * (most / speed) : c.Velocity, Turn(facing, elapsed / duration * spinCount * 360));
            yield return Wait.FixedStep;
        }
    }
}
