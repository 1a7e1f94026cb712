using System.Collections;
using Engine;

namespace GameLogic;

/// <summary>What most skills do: turn, strike, count, push, rush ahead. Skills take these words with <c>using static</c>.</summary>
public static class Casting
{
    /// <summary>The speeds squared at which a dash ends.</summary>
    public const float DashEnd = 25, SlowdownEnd = 10;

    /// <summary>Asked in each step of a dash; true ends it.</summary>
    public delegate bool HitTest(Character caster, float speed);

    public static ActiveDungeon Dungeon => Binder.GameState.ActiveDungeon;
    public static Room CurrentRoom => Dungeon.ActiveRoom;
    public static IRandom Rand => Binder.EngineRandom;

    /// <summary>The record of the skill that this caster has.</summary>
    public static T Config<T>(SkillType skill, Character c) where T : class, ISkillConfig => ConfigGameplay.GetSkillConfig<T>(skill, c);

    /// <summary>At least 1.</summary>
    public static double SkillDamage(Character c, SkillType skill) => Math.Max(c.GetSkillDamage(skill), 1);

    /// <summary>Along the ground, of length 1; zero when the points are one.</summary>
    public static Vector3 GroundDirection(Vector3 from, Vector3 to) => PhysicsUtil.Direction(Vector3.Zero, (to - from).ToXzVector3());
    public static Vector3 Ahead(Character c, float distance) => c.Position + c.PhysicsBody.Tm.Forward * distance;

    public static void Stand(Character c) => CmdSetCharacterVelocityAndFacing.ExecuteStatic(c, Vector3.Zero, c.Facing);
    public static void Face(Character c, Vector3 point) => CmdSetCharacterVelocityAndFacing.ExecuteStatic(c, Vector3.Zero, GroundDirection(c.Position, point));
    public static void Aim(Character c, Character target) => CmdSetCharacterTarget.ExecuteStatic(c, target, Vector3.Zero);

    public static void TellMidpoint(Character c, SkillType skill, SkillExecutionParameters ep, int? phase = null)
    {
        if (phase is { } given) ep.Phase = given;
        Binder.EventBus.SkillExecutionMidpoint(c, skill, ep);
    }

    /// <summary>The element of the skill as this caster has it.</summary>
    public static DamageSource SourceOf(Character c, SkillType skill) =>
        new() { SkillType = skill, ElementType = ConfigGameplay.GetSharedSkillConfig(skill, c).Element };

    /// <summary>A hit like any other: it can be blocked, dodged and resisted. A kill counts for the cast, unless it is a support or a tower.</summary>
    public static void Hit(Character c, Character target, double damage, DamageSource source, SkillExecutionParameters? ep = null, bool critted = false)
    {
        CmdDealDamageToCharacter.ExecuteStatic(c, target, damage, critted, silent: false, blockable: true, dodgeable: true, resistable: true, source);
        if (ep != null) CountKill(target, ep);
    }

    public static void Hit(Character c, Toy toy, double damage, DamageSource source) => CmdDealDamageToToy.ExecuteStatic(c, toy, damage, critted: false, source);

    /// <param name="force">Away from the caster.</param>
    public static void Hit(Character c, List<Toy> toys, double damage, DamageSource source, float force = 0)
    {
        foreach (var toy in toys)
        {
            Hit(c, toy, damage, source);
            if (force > 0) AttackUtils.TryPush(toy, c.Position, force);
        }
    }

    /// <summary>Breaks a mere minion that is frozen.</summary>
    public static void TryShatter(Character c, Character target, int chance, DamageSource source)
    {
        if (target.Frozen.IsActive && target is { IsMinion: true, IsElite: false } && AttackUtils.Roll(chance))
            Binder.DeathSystem.KillCharacter(target, c, critted: false, instantDestruction: false, source with { Shatter = true });
    }

    public static void CountKill(Character target, SkillExecutionParameters ep)
    {
        if (target is { IsDead: true, IsSupport: false, IsTower: false }) ep.KillCount++;
    }

    /// <summary>Throws back all enemies and toys around the caster.</summary>
    public static void KnockBack(Character c, float radius, float force)
    {
        var enemies = ListPool<Character>.Get();
        CurrentRoom.GetEnemyCharactersWithinRadius(c.Position, radius, lineOfSight: false, c, enemies);
        foreach (var enemy in enemies) AttackUtils.TryPush(enemy, c.Position, force, Dungeon);
        ListPool<Character>.Return(enemies);
        CmdPushToys.ExecuteStatic(c.Position, radius, force, CmdPushToy.InteractionMode.Push);
    }

    /// <summary>Waits, and tells when more than half of the time is over.</summary>
    public static IEnumerator WaitPastMidpoint(Character c, SkillType skill, SkillExecutionParameters ep, float seconds)
    {
        var (elapsed, isTold) = (0f, false);
        while (elapsed < seconds)
        {
            yield return Wait.FixedStep;
            elapsed += Time.FixedStep;
            if (isTold || elapsed <= seconds / 2) continue;

            isTold = true;
            TellMidpoint(c, skill, ep);
        }
    }

    /// <summary>Rushes ahead, ever slower, until it has hit or lost its speed. What was commanded last goes on until something else is.</summary>
    /// <param name="facing">Fixed, for who backs away; else it looks where it goes.</param>
    public static IEnumerator Dash(Character c, Vector3 velocity, float dragPerSecond, HitTest? hits = null, float end = DashEnd, Vector3? facing = null)
    {
        for (var commanded = velocity; commanded.LengthSquared() > end;)
        {
            CmdSetCharacterVelocityAndFacing.ExecuteStatic(c, commanded = velocity, facing ?? velocity);
            PhysicsUtil.ApplyDrag(ref velocity, dragPerSecond, Time.FixedStep);
            if (hits != null && hits(c, velocity.Length())) yield break;
            yield return Wait.FixedStep;
        }
    }
}
