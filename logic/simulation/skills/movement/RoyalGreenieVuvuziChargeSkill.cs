/*
 * Drives a charge in a straight line that ends at an obstacle or when its time is up. PreExecute
 * picks the enemy and turns the runner; from then on ExecuteRoutine only follows that facing. At
 * each fixed step it sets the velocity, looks for a wall by the distance covered, and then for
 * characters in contact. Whatever stops the run goes through Collide, which staggers the runner
 * too, while a run that merely times out skips it. Both ways lead to Cleanup.
 */
using System.Collections;
using Engine;
using static GameLogic.Casting;

namespace GameLogic;

/// <summary>Runs straight ahead and shoves aside whom it brushes, until a hero, a fellow that rests or a wall stops it. That hurts it too.</summary>
[Skill(SkillType.RoyalGreenieVuvuziCharge)]
public static class RoyalGreenieVuvuziChargeSkill
{
    const SkillType Self = SkillType.RoyalGreenieVuvuziCharge;

    /// <summary>Who gets less far than this part of a step has run into a wall.</summary>
    const float SLACK_FOR_COLLISION_DETECTION = 0.6f;
    /// <summary>
    /// Added to the runner's radius for characters and toys alike, so contact counts shortly before
    /// the bodies meet.
    /// </summary>
    const float SLACK_FOR_CONTACT = 0.3f;

    public static ConfigSkills.GreenieVuvuziCharge GetConfig(Character c) =>
        c.IsChampion ? ConfigSkills.Instance.GreenieVuvuziChargeBoss : ConfigSkills.Instance.GreenieVuvuziChargeDefault;

    /// <summary>Who charges waits for his moment by himself.</summary>
    public static bool IsWanted(DefaultChaseState chase) => false;

    /// <summary>
    /// Fixes the direction of the whole charge, since the routine never aims again; an enemy that
    /// steps aside afterwards is missed. Without an enemy it reports failure and leaves target and
    /// facing as they were.
    /// </summary>
    public static void PreExecute(Character c, SkillExecutionParameters ep)
    {
        if (CurrentRoom.GetEnemyCharacterWithHighestThreat(c, lineOfSight: false) is not { } enemy)
        {
            ep.PreExecuteFailed = true;
            return;
        }
        CmdSetCharacterTarget.ExecuteStatic(c, null, enemy.Position);
        CmdSetCharacterVelocityAndFacing.ExecuteStatic(c, Vector3.Zero, PhysicsUtil.DirectionTo(c, enemy));
    }

    public static IEnumerator ExecuteRoutine(Character c, SkillExecutionParameters ep)
    {
        var (config, shoved, near) = (GetConfig(c), new HashSet<Character>(), new List<Character>(8));
        // The last position is null in the first step, as there is no distance to judge yet;
        // otherwise a runner at rest would count as stopped by a wall.
        var (speed, last) = (config.ChargeSpeed, (Vector3?)null);
        Moving.PassThroughOthers(c);
        for (var elapsed = 0f; elapsed <= config.ChargeDuration; elapsed += Time.FixedStep)
        {
            // Set anew at each step because the speed changes from step to step.
            CmdSetCharacterVelocityAndFacing.ExecuteStatic(c, c.Facing * speed, c.Facing);
            // With a step of 0.02 and a speed of 10, free running covers 0.2, and 0.12 or less
            // means a wall. The speed here has already been multiplied for the new step, so a
            // multiplier of about 1.67 or more would make free running look like a wall.
            if (last is { } before && Vector3.Distance(before, c.Position) <= Time.FixedStep * speed * SLACK_FOR_COLLISION_DETECTION)
            {
                Collide(c, speed, null);
                break;
            }
            near.Clear();
            CurrentRoom.GetCharactersWithinRadius(c.Position, c.GetRadius() + SLACK_FOR_CONTACT, near);
            if (ShoveUntilStopped(c, near, shoved, config) is { } obstacle)
            {
                Collide(c, speed, obstacle);
                TellMidpoint(c, Self, ep);
                break;
            }
            HitToys(c, config);
            last = c.Position;
            speed *= config.ChargeSpeedMultiplierPerFrame;
            yield return Wait.FixedStep;
        }
        Cleanup(c, ep);
    }

    /// <summary>
    /// Undoes what PreExecute and the routine set up: the layer after PassThroughOthers, the
    /// movement and the target.
    /// </summary>
    public static void Cleanup(Character c, SkillExecutionParameters ep)
    {
        c.AssignToDefaultLayer();
        Stand(c);
        Aim(c, null);
    }

    /// <summary>Answers who stops the run; two that run pass each other.</summary>
    static Character? ShoveUntilStopped(Character c, List<Character> near, HashSet<Character> shoved, ConfigSkills.GreenieVuvuziCharge config)
    {
        // Goes in the order of the list, so bystanders listed before the obstacle are still shoved
        // in this step and those after it are not.
        foreach (var other in near)
        {
            if (other == c) continue;
            var isFellow = other.CharacterId == c.CharacterId;
            if (other.IsHero || isFellow && !other.IsExecutingSkill(Self)) return other;
            // The set lasts for the whole charge and Add answers false for a known character, so
            // nobody is shoved twice.
            if (!isFellow && shoved.Add(other)) Shove(c, other, config);
        }
        return null;
    }

    static void Shove(Character c, Character other, ConfigSkills.GreenieVuvuziCharge config)
    {
        // The facing turned by a quarter on the ground: facing (0, 0, 1) gives (1, 0, 0). A
        // bystander at x = 2 has a dot product of 2 and flies to that side, one at x = -2 to the
        // other; one exactly ahead gives 0 and counts as right.
        var right = new Vector3(c.Facing.Z, 0, -c.Facing.X);
        var isOnTheRight = Vector3.Dot(right, other.Position - c.Position) >= 0;
        AttackUtils.TryPushWithDirection(other, isOnTheRight ? right : -right, config.ChargeBystanderKnockoffForce, Dungeon);
        Stagger(other, config.KnockbackStaggerDuration);
    }

    /// <summary>
    /// Keeps no record of toys, so one that stays in reach is pushed and damaged again at each
    /// step.
    /// </summary>
    static void HitToys(Character c, ConfigSkills.GreenieVuvuziCharge config)
    {
        var radius = c.GetRadius() + SLACK_FOR_CONTACT;
        CmdPushToys.ExecuteStatic(c.Position, radius, config.ChargeBystanderKnockoffForce, CmdPushToy.InteractionMode.Push);
        CmdDealDamageToToys.ExecuteStatic(c, c.Position, radius, SkillDamage(c, Self), critted: false, SourceOf(c, Self));
    }

    /// <summary>
    /// A null other stands for a wall: then only the runner suffers. A hero of the runner's own
    /// team also ends the run, but is neither pushed nor hurt.
    /// </summary>
    static void Collide(Character c, float chargeSpeed, Character? other)
    {
        var config = GetConfig(c);
        if (other != null && !(other.IsHero && other.Team == c.Team))
        {
            // The faster the run, the harder the push, within bounds: a multiplier of 2 at speed
            // 12 gives 24, which a maximum of 20 cuts to 20.
            var force = Math.Clamp(config.ChargeHeroKnockOffMultiplier * chargeSpeed, config.MinHeroKnockOffForce, config.MaxHeroKnockOffForce);
            AttackUtils.TryPushWithDirection(other, PhysicsUtil.DirectionTo(c, other), force, Dungeon);
            // A hero takes damage; a resting fellow takes none, but staggers as long as the
            // runner.
            if (other.IsHero) Hit(c, other, SkillDamage(c, Self), SourceOf(c, Self));
            else Stagger(other, config.SelfStaggerDuration);
        }
        Stagger(c, config.SelfStaggerDuration);
        Binder.CommandProcessor.ExecuteCharacterSpecific(c, new CmdPushCharacter(c, -c.Facing * config.SelfStaggerKnockbackForce, explosion: true));
    }

    static void Stagger(Character c, float seconds) => Affliction.Start(CharacterConditionType.Staggered, c, null, seconds, Self);
}
