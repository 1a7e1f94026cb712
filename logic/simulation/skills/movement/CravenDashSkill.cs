/*
 * A joint ambush in which each craven runs its own copy of the skill. IsWanted does more than
 * answer: it recruits the partners, gives them the victim and starts their skills. In
 * ExecuteRoutine each one slides unseen to a place around the victim, waits, and then dashes
 * through it, hitting once at most. The places differ by the craven's number within its pack.
 */
using System.Collections;
using Engine;
using static GameLogic.Casting;

namespace GameLogic;

/// <summary>Several cravens take their places around one victim, unseen, and run it through from all sides.</summary>
[Skill(SkillType.CravenDash, Rank = 1)]
public static class CravenDashSkill
{
    /// <summary>
    /// Two besides the one that asks, so at least three take part.
    /// </summary>
    const int Partners = 2;
    const float DegreesBetweenMembers = 15, MostDegrees = 60;

    /// <summary>A craven dashes only when two others dash with him.</summary>
    public static bool IsWanted(DefaultChaseState chase)
    {
        var (craven, target) = (chase.Character, chase.Character.TargetCharacter);
        var range = Config<ConfigSkills.CravenDash>(SkillType.CravenDash, craven).TriggerRange;
        if (chase.DistanceToTarget > range) return false;

        // Borrowed from a pool and given back below, so no reference to it may outlive this
        // method.
        var partners = ListPool<Character>.Get();
        // A partner must be of the same kind and side, alive, idle, off cooldown and in range of
        // the same victim.
        foreach (var other in CurrentRoom.ActiveCharacters)
            if (other != craven && other != target && !other.IsDead && other.Asset == craven.Asset && other.IsFriendlyTowards(craven) && other.HasSkill(SkillType.CravenDash)
                && !other.IsExecutingSkill() && !Binder.SkillSystem.IsSkillOnCooldown(other, SkillType.CravenDash) && PhysicsUtil.DistBetween(other, target) <= range) partners.Add(other);
        var isEnough = partners.Count >= Partners;
        // Everyone in the list is started, not just the two needed. Their own IsWanted is not
        // asked here, which would recruit again.
        if (isEnough)
            foreach (var partner in partners)
            {
                // The target is set before the skill starts, since PreExecute looks for a victim
                // of its own only when there is none.
                CmdSetCharacterTarget.ExecuteStatic(partner, target, Vector3.Zero);
                Binder.SkillSystem.ActivateSkill(partner, new() { SkillType = SkillType.CravenDash });
            }
        ListPool<Character>.Return(partners);
        return isEnough;
    }

    public static void PreExecute(Character c, SkillExecutionParameters ep)
    {
        if (c.TargetCharacter == null && CurrentRoom.GetEnemyCharacterWithHighestThreat(c, lineOfSight: true) is { } victim) Aim(c, victim);
        // Only the force stored here is used later. The direction would be stale once the craven
        // has changed its place.
        AutoDashSkill.AimDash(c, ep, Config<ConfigSkills.CravenDash>(SkillType.CravenDash, c).MovementForce);
    }

    public static IEnumerator ExecuteRoutine(Character c, SkillExecutionParameters ep)
    {
        var config = Config<ConfigSkills.CravenDash>(SkillType.CravenDash, c);
        c.PhysicsBody.Object.Layer = Layers.INVISIBLE_BUT_ATTACKABLE;
        if (c.TargetCharacter != null) yield return TakePlace(c, config);

        TellMidpoint(c, SkillType.CravenDash, ep);
        // Read after TakePlace, which has turned the craven towards the victim from its new
        // position.
        var (direction, hasHit) = (c.Facing, false);
        yield return Dash(c, direction * ep.MovementForce, config.DragPerSecond, (_, _) =>
        {
            // The craven stays in contact over several steps while it passes, and the flag keeps
            // that to one hit.
            if (!hasHit && PhysicsUtil.CharactersOverlap(c, c.TargetCharacter, 0))
            {
                hasHit = true;
                RunThrough(c, c.TargetCharacter, direction, config);
                TellMidpoint(c, SkillType.CravenDash, ep);
            }
            // Contact is not reported as an end, so the dash goes on through the victim.
            return false;
        });
    }

    static void RunThrough(Character c, Character target, Vector3 direction, ConfigSkills.CravenDash config)
    {
        var source = SourceOf(c, SkillType.CravenDash);
        // An invulnerable victim is neither pushed nor staggered, not merely unhurt.
        if (target.IsInvulnerable(source)) return;

        // The push follows the dash, not the line between the two bodies, which would change side
        // as the craven passes.
        AttackUtils.TryPushWithDirection(target, direction, config.PushForce, Dungeon);
        AttackUtils.TryStagger(config.StaggerProcChance, c, target, Dungeon);
        Hit(c, target, c.GetSkillDamage(SkillType.CravenDash), source);
    }

    static IEnumerator TakePlace(Character c, ConfigSkills.CravenDash config)
    {
        var (start, target) = (c.Position, c.TargetCharacter.Position);
        // Number 0 draws from 0 to 15 degrees, number 1 from 15 to 30, number 2 from 30 to 45. Odd
        // numbers are mirrored, so 1 ends up between -15 and -30 and the pack spreads to both
        // sides.
        var least = DegreesBetweenMembers * c.OrderNumberWithinPack;
        var angle = Rand.Range(least, MathF.Min(least + DegreesBetweenMembers, MostDegrees)) * (c.OrderNumberWithinPack % 2 == 0 ? 1 : -1);
        // Starts from the craven's own side of the victim and turns by the angle. A trigger range
        // of 6 puts it 5 away, and it is never placed nearer than 1.
        var place = target + Vector3.Transform(GroundDirection(target, start), Rotations.Euler(0, angle, 0)) * MathF.Max(config.TriggerRange - 1, 1);
        // A place too far off is pulled back along the way there, so the craven covers the
        // greatest distance allowed and no more.
        if (Vector3.Distance(start, place) > config.RepositionMaxDistance) place = start + PhysicsUtil.Direction(start, place) * config.RepositionMaxDistance;

        for (var left = config.RepositionDuration; left >= 0; left -= Time.FixedStep)
        {
            // With a duration of 0.4 and 0.1 left, progress is 0.75 before easing. Both ends were
            // fixed at the start, so the path does not follow a moving victim.
            c.PhysicsBody.Tm.Position = Vector3.Lerp(start, place, Easing.Apply(Math.Clamp(1 - left / config.RepositionDuration, 0, 1), Easing.Function.OUT_CUBIC));
            // The facing does follow the victim's present position, and the last one becomes the
            // dash direction.
            if (c.TargetCharacter != null) Face(c, c.TargetCharacter.Position);
            else Stand(c);
            yield return Wait.FixedStep;
        }
        yield return TimeUtil.WaitForFixedSeconds(config.WaitAfterReposition);
    }
}
