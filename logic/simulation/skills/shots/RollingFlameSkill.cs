/*
 * Throws a fan of fireballs in a single step, flat or bouncing as the settings say. ExecuteRoutine
 * turns the character, waits, and then calls Roll for each direction of the fan. Roll makes its
 * own critical roll and speed roll, so the fireballs of one cast can differ.
 */
using System.Collections;
using static GameLogic.Casting;
using static GameLogic.Shooting;
using static GameLogic.Striking;

namespace GameLogic;

/// <summary>A fan of fireballs at once.</summary>
[Skill(SkillType.RollingFlame)]
public static class RollingFlameSkill
{
    const float SpawnHeight = 0.5f, Lift = 0.75f, Gravity = 12;

    public static ConfigSkills.RollingFlame GetConfig(Character c) => c.IsChampion ? ConfigSkills.Instance.RollingFlameBoss : ConfigSkills.Instance.RollingFlameDefault;

    /// <summary>It takes the place of plain attacks.</summary>
    public static bool IsWanted(DefaultChaseState chase) => false;

    public static IEnumerator ExecuteRoutine(Character c, SkillExecutionParameters ep)
    {
        var config = GetConfig(c);
        var count = c.Has(PerkType.Barrage) ? config.ProjectileCountUpgraded : config.ProjectileCount;
        var arc = config.ProjectileArcBase + config.ProjectileArcExtraPerProjectile * count;
        FaceTargetOrStand(c);
        // Kept from before the wait, so a turn during it does not shift the fan. The starting
        // position is read only afterwards, in Roll.
        var ahead = c.Facing;
        yield return TimeUtil.WaitForFixedSeconds(config.PreWaitDuration);

        TellMidpoint(c, SkillType.RollingFlame, ep);
        // An arc of 40 with four fireballs gives 20, 10, 0 and -10 degrees.
        for (var i = 0; i < count; i++) Roll(c, config, Fan(ahead, arc, count, i));
        // The recoil comes after the throws, as Roll starts from the character's position. A force
        // of zero means none.
        if (config.SelfKnockbackForce != 0) AttackUtils.TryPushWithDirection(c, -c.Facing, config.SelfKnockbackForce, Dungeon);
    }

    static void Roll(Character c, ConfigSkills.RollingFlame config, Vector3 direction)
    {
        var (damage, critted) = RollCrit(c, c.GetSkillDamage(SkillType.RollingFlame));
        // Five bounces add the upward lift and give a lifetime of 1.5 seconds.
        var path = BouncingPath(c.Position, direction, config.CastDistance, SpawnHeight, config.ProjectileBounceCount, Lift, Gravity, onlyOverGround: false);
        Projectile.Throw(c, path, new()
        {
            Type = ProjectileType.Fireball,
            ProjectileRadius = 0.7f,
            Speed = config.ProjectileSpeedRange.GetRandom(App.Binder.EngineRandom),
            Damage = damage,
            IsCriticalHit = critted,
            MaxLifetime = BouncingLifetime(config.ProjectileBounceCount),
            DestroyAfterContact = config.ProjectileDestroyAfterContact,
            ElementType = config.SharedData.Element,
            FromSkill = SkillType.RollingFlame,
            KnockbackForceOnHit = config.ProjectileKnockbackForce,
        });
    }
}
