/*
 * Skill routines that run step by step: what stands before the first wait happens as soon as the
 * caller starts stepping, the rest only when that wait ends. Some strike all around the caster,
 * ClusterSkill throws projectiles, BossSlamSkill hands over to another skill, and the others heal,
 * wait or start a buff. The buff skills share ShieldSkill.Raise and differ only in the stat and
 * the numbers they pass. No state is kept here between casts.
 */
using System.Collections;
using Engine;
using static GameLogic.Casting;
using static GameLogic.Striking;

namespace GameLogic;

// Skills that nobody in the game has: no record in the skill tables, and no [Skill] that would bind them.

/// <summary>Throws back and hurts whoever stands near, and is gone for a while.</summary>
public static class VanishSkill
{
    public static IEnumerator ExecuteRoutine(Character c, SkillExecutionParameters ep)
    {
        // BlastDamagePct is multiplied in as it stands, so 0.5 means half of the skill damage.
        var damage = c.GetSkillDamage(SkillType.NONE) * ConfigSkills.Vanish.BlastDamagePct;
        var enemies = ListPool<Character>.Get();
        CurrentRoom.GetEnemyCharactersWithinRadius(c.Position, ConfigSkills.Vanish.BlastRadius, lineOfSight: false, c, enemies);
        foreach (var enemy in enemies)
        {
            Push(c, enemy, ConfigSkills.Vanish.BlastPushForce);
            Hit(c, enemy, damage, new() { SkillType = SkillType.Vanish }, ep);
        }
        // The pooled list goes back before the wait, so it is not held for the whole Duration, nor
        // lost if the routine is stopped meanwhile.
        ListPool<Character>.Return(enemies);
        yield return TimeUtil.WaitForFixedSeconds(ConfigSkills.Vanish.Duration);
    }
}

/// <summary>Takes a share of everybody's health, friend or foe, and throws them away from a point.</summary>
public static class ExplosionSkill
{
    public static IEnumerator ExecuteRoutine(Character c, SkillExecutionParameters ep, double damageShare)
    {
        ExecuteStatic(c, c.Position, ep, damageShare);
        yield break;
    }

    /// <param name="c">Null when nobody caused it.</param>
    public static void ExecuteStatic(Character c, Vector3 center, SkillExecutionParameters? ep, double damageShare)
    {
        // The pattern fails on null, so an explosion that nobody caused goes on; only a dead
        // causer stops it.
        if (c is { IsDead: true }) return;

        foreach (var victim in CurrentRoom.GetCharactersWithinRadius(center, ConfigSkills.Explosion.Radius))
        {
            // Everyone in the radius is pushed, but supports take no damage. The caster's own
            // share is dealt with a null source, so he does not figure as his own attacker. At 200
            // maximum health and a share of 0.25 the damage is 50.
            AttackUtils.TryPush(victim, center, ConfigSkills.Explosion.PushForce, Dungeon);
            if (!victim.IsSupport) Hit(victim == c ? null : c, victim, victim.GetMaxHp() * damageShare, new() { SkillType = SkillType.Explosion }, ep);
        }
    }
}

/// <summary>An attack on all who are in its reach at once.</summary>
public static class PoisonPuffSkill
{
    public static IEnumerator ExecuteRoutine(Character c, SkillExecutionParameters ep)
    {
        // At least 1, so a weapon damage of 0 still makes a hit.
        var damage = Math.Max(c.GetWeaponDamage(), 1);
        var enemies = ListPool<Character>.Get();
        CurrentRoom.GetEnemyCharactersWithinRadius(c.Position, c.GetAttackRange(), lineOfSight: false, c, enemies);
        foreach (var enemy in enemies) Hit(c, enemy, damage, new() { SkillType = SkillType.PoisonPuff }, ep);
        ListPool<Character>.Return(enemies);
        yield break;
    }
}

/// <summary>Spins around and throws a handful of bombs that fall before it.</summary>
public static class ClusterSkill
{
    const float HandHeight = 1, MaxLifetime = 5;

    public static IEnumerator ExecuteRoutine(Character c, SkillExecutionParameters ep)
    {
        yield return c.PhysicsBody.SpinAroundRoutine(1, ConfigSkills.Cluster.SpinDuration, Easing.Function.LINEAR, counterclockwise: false);
        // All bombs leave together once the spin is over, fanned out in equal steps from half the
        // arc downwards. With an arc of 90 and 3 projectiles the angles are 45, 15 and -15.
        for (var i = 0; i < ConfigSkills.Cluster.NumProjectiles; i++) Throw(c, ConfigSkills.Cluster.ThrowArc / 2 - ConfigSkills.Cluster.ThrowArc / ConfigSkills.Cluster.NumProjectiles * i);
        yield return TimeUtil.WaitForFixedSeconds(ConfigSkills.Cluster.WaitAfterSpin);
    }

    static void Throw(Character c, float angle)
    {
        // The facing is turned about the vertical axis by the angle, and VerticalLift is added
        // afterwards, so the lift is the same for each bomb.
        var path = new ProjectilePath.Vector
        {
            SpawnWorlPt = c.Position + Vector3.UnitY * HandHeight,
            Direction = Vector3.Transform(c.Facing, Rotations.Euler(0, angle, 0)) + Vector3.UnitY * ConfigSkills.Cluster.VerticalLift,
            GravityFactor = ConfigSkills.Cluster.ProjectileGravityFactor,
        };
        // Speed is drawn anew for each bomb, which scatters the places where they land.
        // MaxLifetime bounds a bomb that touches nothing.
        Projectile.Throw(c, path, new()
        {
            Type = ProjectileType.Cluster,
            ProjectileRadius = ConfigSkills.Cluster.ProjectileRadius,
            AreaEffectRadius = ConfigSkills.Cluster.ProjectileDamageRadius,
            Speed = Rand.Range(ConfigSkills.Cluster.ProjectileSpeedMin, ConfigSkills.Cluster.ProjectileSpeedMax),
            Damage = c.GetSkillDamage(SkillType.NONE) * ConfigSkills.Cluster.ProjectileDamagePct,
            MaxLifetime = MaxLifetime,
            ContactsWithGround = true,
            DestroyAfterContact = true,
            FromSkill = SkillType.Cluster,
        });
    }
}

/// <summary>Leaps back, and slams the ground.</summary>
public static class BossSlamSkill
{
    public static IEnumerator ExecuteRoutine(Character c, SkillExecutionParameters ep)
    {
        yield return c.PhysicsBody.LeapBackRoutine(ConfigSkills.BossSlam.Data.PostLeapWaitTime);
        // The blow comes from this second activation, whose build-up is set to 0 so that it
        // follows the leap without a further delay.
        Binder.SkillSystem.ActivateSkill(c, new() { SkillType = SkillType.Slam, BuildupTimeOverride = 0 });
    }
}

/// <summary>Heals whom it is cast on.</summary>
public static class HealSkill
{
    public static IEnumerator ExecuteRoutine(Character c, SkillExecutionParameters ep)
    {
        // A missing or dead target gets nothing. LifeGainPct is a fraction: at 0.2, a maximum
        // health of 1000 gives 200.
        if (ep.TargetCharacter is { IsDead: false } target) CmdGainHp.ExecuteStatic(target, target.GetMaxHp() * ConfigSkills.Heal.LifeGainPct, silent: false);
        yield break;
    }
}

/// <summary>Attacks faster for a while.</summary>
public static class FrenzySkill
{
    public static IEnumerator ExecuteRoutine(Character c, SkillExecutionParameters ep) =>
        ShieldSkill.Raise(c, BaseStatType.AttacksPerSecond, ConfigSkills.Frenzy.AttackSpeedMultiplier, ConfigSkills.Frenzy.Duration);
}

/// <summary>Takes less damage for a while.</summary>
public static class ShieldSkill
{
    public static IEnumerator ExecuteRoutine(Character c, SkillExecutionParameters ep) =>
        Raise(c, BaseStatType.DamageReduction, ConfigSkills.Shield.Data.DamageReductionBonusPct, ConfigSkills.Shield.Data.Duration);

    /// <summary>
    /// The routine ends as soon as the buff is started, so the caster is not held; the buff runs on
    /// by its own DurationSeconds.
    /// </summary>
    internal static IEnumerator Raise(Character c, BaseStatType stat, int percent, float seconds)
    {
        Binder.BuffSystem.StartBuff(c, new() { BaseStat1 = stat, Modifier = percent, DurationSeconds = seconds });
        yield break;
    }
}

/// <summary>A boss ducks for a moment.</summary>
public static class BossDefenderSkill
{
    public static IEnumerator ExecuteRoutine(Character c, SkillExecutionParameters ep) =>
        ShieldSkill.Raise(c, BaseStatType.DamageReduction, ConfigSkills.BossDefender.Data.DamageReductionBonusPct, ConfigSkills.BossDefender.Data.Duration);
}

/// <summary>Only holds its caster up.</summary>
public static class MidasSkill
{
    public static IEnumerator ExecuteRoutine(Character c, SkillExecutionParameters ep) => TimeUtil.WaitForFixedSeconds(ConfigSkills.Midas.Data.Duration);
}
