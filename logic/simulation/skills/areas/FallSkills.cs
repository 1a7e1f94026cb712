/*
 * Carries a caster through jump, glide and drop, then applies the impact of the skill in question.
 * Each routine makes one Fall per cast, waits for Begin, which ends at the moment of impact, deals
 * its effects and waits for End. The order matters: Begin moves the caster, so his position read
 * before it would be the place he left. Frostfall strikes at once, while GatheringFall first pulls
 * and then strikes.
 */
using System.Collections;
using Engine;
using static GameLogic.Casting;

namespace GameLogic;

/// <summary>Falls on the most dangerous enemy and freezes all who stand there.</summary>
[Skill(SkillType.Frostfall)]
public static class FrostfallSkill
{
    public static IEnumerator ExecuteRoutine(Character c, SkillExecutionParameters ep)
    {
        var config = Config<ConfigSkills.Frostfall>(SkillType.Frostfall, c);
        var fall = new Fall(c, SkillType.Frostfall, ep, config);
        yield return fall.Begin();

        var (damage, source) = (SkillDamage(c, SkillType.Frostfall), SourceOf(c, SkillType.Frostfall));
        var shatterChance = c.IsSetActive(PerkType.SetHarbinger, 1) ? config.UpgradeShatterChancePct : 0;
        foreach (var enemy in CurrentRoom.GetEnemyCharactersWithinRadius(c.Position, config.Radius, lineOfSight: false, c))
        {
            if (enemy.IsDead) continue;

            // The freeze is started before the shatter roll, and the damage comes last.
            Affliction.Start(CharacterConditionType.Frozen, enemy, c);
            TryShatter(c, enemy, shatterChance, source);
            Hit(c, enemy, damage, source, ep);
            AttackUtils.TryKnockback(critted: false, staggered: true, c, enemy, c.Position, Dungeon, skipFollowup: true);
        }
        Hit(c, CurrentRoom.GetToysWithinRadius(c.Position, config.Radius), damage, source, c.GetKnockback());
        yield return fall.End();
    }
}

/// <summary>Falls on the most dangerous enemy, draws in all others, and stuns them.</summary>
[Skill(SkillType.GatheringFall)]
public static class GatheringFallSkill
{
    public static IEnumerator ExecuteRoutine(Character c, SkillExecutionParameters ep)
    {
        var config = Config<ConfigSkills.GatheringFall>(SkillType.GatheringFall, c);
        var fall = new Fall(c, SkillType.GatheringFall, ep, config);
        yield return fall.Begin();

        var (damage, source) = (SkillDamage(c, SkillType.GatheringFall), SourceOf(c, SkillType.GatheringFall));
        PullIn(c, config);
        // Gives the pull time to work. Enemies are looked up again afterwards, so those drawn into
        // DamageRadius are caught and those still outside are not.
        yield return TimeUtil.WaitForFixedSeconds(config.PullDuration);

        // The bonus is in percent: 2 seconds with a bonus of 50 become 3.
        var stun = config.StunDuration * (1 + c.GetAfflictedConditionDurationBonusPct(CharacterConditionType.Stun) * 0.01f);
        foreach (var enemy in CurrentRoom.GetEnemyCharactersWithinRadius(c.Position, config.DamageRadius, lineOfSight: false, c))
        {
            if (enemy.IsDead) continue;

            Stun(c, enemy, config, stun);
            Hit(c, enemy, damage, source, ep);
        }
        Hit(c, CurrentRoom.GetToysWithinRadius(c.Position, config.DamageRadius), damage, source, c.GetKnockback());
        yield return fall.End();
    }

    /// <summary>Who is near already needs less of it.</summary>
    static void PullIn(Character c, ConfigSkills.GatheringFall config)
    {
        var room = CurrentRoom;
        // The circles lie within each other, so the smallest has to be tested first. With a
        // PullForce of 8 the enemies get 2, 4 and 8 from the inside out, and the minus sign turns
        // the push into a pull towards the caster.
        var close = room.GetEnemyCharactersWithinRadius(c.Position, config.PullRadius * 0.25f, lineOfSight: false, c);
        var medium = room.GetEnemyCharactersWithinRadius(c.Position, config.PullRadius * 0.5f, lineOfSight: false, c);
        foreach (var enemy in room.GetEnemyCharactersWithinRadius(c.Position, config.PullRadius, lineOfSight: false, c))
            AttackUtils.TryPush(enemy, c.Position, -config.PullForce * (close.Contains(enemy) ? 0.25f : medium.Contains(enemy) ? 0.5f : 1), Dungeon);
    }

    static void Stun(Character c, Character enemy, ConfigSkills.GatheringFall source, float duration)
    {
        // The config object marks the stun as this skill's own, so a second fall renews it instead
        // of adding another.
        if (Binder.BuffSystem.GetBuffFromSource(enemy, source) is { } stun) Binder.BuffSystem.RefreshBuffDuration(stun, duration);
        else Binder.BuffSystem.StartBuff(enemy, new()
        {
            AfflictsCondition = CharacterConditionType.Stun, DurationSeconds = duration, Source = new() { Object = source }, SourceCharacter = c,
        });
    }
}

/// <summary>Up, over to the enemy, and down: what all falls have in common but the impact.</summary>
sealed class Fall(Character c, SkillType skill, SkillExecutionParameters ep, ConfigSkills.IFall config)
{
    /// <summary>
    /// The number goes out with each midpoint, so changing one changes what the listeners receive.
    /// </summary>
    enum Phase { Jump = 0, Glide = 1, Drop = 2, Impact = 3, Rest = 4 }

    public IEnumerator Begin()
    {
        Tell(Phase.Jump);
        Stand(c);
        LoseAttackers();
        yield return TimeUtil.WaitForFixedSeconds(config.JumpDuration);

        Binder.BuffSystem.EndConditionBuffsForCharacter(c, CharacterConditionType.NONE);
        var (start, end) = (c.Position, ChooseSpot(config.MaxRepositionDistance));
        // Written before the glide is told, so whoever hears of it can read the goal from ep.
        ep.TargetWorldPos = end;
        Tell(Phase.Glide);
        // Progress is 1 minus the share of time left: with 0.3 of 0.4 seconds to go it is 0.25
        // before easing. A duration of 0 skips the loop, and with it the move and the division.
        for (var left = config.RepositionDuration; left > 0; left -= Time.FixedStep)
        {
            c.ExternallyControlled = true;
            c.PhysicsBody.Object.Layer = Layers.INVISIBLE;
            c.PhysicsBody.Tm.Position = Vector3.Lerp(start, end, Math.Clamp(Easing.Apply(1 - left / config.RepositionDuration, Easing.Function.SMOOTHSTEP), 0, 1));
            yield return Wait.FixedStep;
        }
        Tell(Phase.Drop);
        yield return TimeUtil.WaitForFixedSeconds(config.FallDuration * config.FallImpactPointNormalized);
        Tell(Phase.Impact);
    }

    /// <summary>
    /// Belongs after Begin: it waits out only the part of the fall that Begin left over.
    /// </summary>
    public IEnumerator End()
    {
        Tell(Phase.Rest);
        yield return TimeUtil.WaitForFixedSeconds(config.FallDuration * (1 - config.FallImpactPointNormalized));
    }

    void Tell(Phase phase) => TellMidpoint(c, skill, ep, (int)phase);

    void LoseAttackers()
    {
        var characters = CurrentRoom.ActiveCharacters;
        // Only the living whose target is the caster are interrupted; everyone else carries on.
        for (var i = 0; i < characters.Count; i++)
            if (characters[i] is { IsDead: false } other && other != c && other.TargetCharacter == c) CmdInterruptCharacter.ExecuteStatic(other, stopSkills: true);
    }

    Vector3 ChooseSpot(float reach)
    {
        var (room, start) = (CurrentRoom, c.Position);
        // With no enemy in reach he goes half the reach straight ahead.
        var wanted = room.GetEnemyCharacterWithHighestThreat(c, lineOfSight: false, withinRadius: reach)?.Position ?? Ahead(c, reach * 0.5f);
        var spot = room.AdjustToNearestGridPoint(wanted);
        // The grid can carry the spot past the reach, so it is measured again. With a reach of 6,
        // a spot that snapped to 6.4 is drawn back to 6 along the same line and set on the grid
        // anew.
        return Vector3.Distance(start, spot) > reach ? room.AdjustToNearestGridPoint(start + PhysicsUtil.Direction(start, spot) * reach) : spot;
    }
}
