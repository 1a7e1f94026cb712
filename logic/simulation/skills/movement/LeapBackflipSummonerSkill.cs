/*
 * Leaps backwards when enemies are near, then brings the caster's supports in front of it and
 * strengthens them. The supports are gathered first because their number sets the force of the
 * leap, which Backflip hands to LeapSkill's shared flight. Supports too far off are blinked over
 * after the landing, and UrgeOn starts or renews their buff whether or not there was a leap.
 */
using System.Collections;
using static GameLogic.Casting;
using static GameLogic.Moving;

namespace GameLogic;

/// <summary>Jumps away from its enemies, behind the creatures that it has called, and urges those on.</summary>
[Skill(SkillType.LeapBackflipSummoner)]
public static class LeapBackflipSummonerSkill
{
    const float DangerRadius = 12, Escort = 3, LeastForce = 0.6f;
    const int FullEscort = 3;

    static ConfigSkills.LeapBackflipSummoner Config => ConfigSkills.Instance.LeapBackflipSummonerDefault;

    public static IEnumerator ExecuteRoutine(Character c, SkillExecutionParameters ep)
    {
        if (c.IsDead) yield break;

        PassThroughOthers(c);
        var supports = new List<Character>();
        CurrentRoom.GetAllFriendlySupportCharacters(c, supports);
        // With no enemy within 12 it stays where it is, yet the supports are still called and
        // buffed.
        if (CurrentRoom.CountEnemyCharactersWithinRadius(c.Position, DangerRadius, lineOfSight: false, c) > 0) yield return Backflip(c, ep, supports.Count);

        // Taken after the leap, so it is the landing place that counts. The flight kept the caster
        // facing forwards, which puts this point between it and what it fled from.
        var ahead = c.Position + c.PhysicsBody.Tm.Forward * Escort;
        foreach (var support in supports)
        {
            if (PhysicsUtil.DistBetween(c, support) > Escort) Binder.GameplaySystem.BlinkCharacter(support, ahead, useSpinAnimation: true);
            UrgeOn(support);
        }
        yield return Pause(c, Config.BackflipLeapLandingPauseDuration);
    }

    /// <summary>The more it has called, the shorter.</summary>
    static IEnumerator Backflip(Character c, SkillExecutionParameters ep, int supportCount)
    {
        // Falls evenly from full force with no supports to 0.6 of it with three; one support gives
        // about 0.87.
        var force = Config.BackflipLeapMovementForce * MathUtil.Lerp(1f, LeastForce, (float)supportCount / FullEscort);
        return LeapSkill.LeapRoutine(c, ep, SkillType.LeapBackflipSummoner, (int)LeapSkill.Phase.BeginLeap, new(
            Config.BackflipLeapDuration, -c.Facing, force, c.Facing, Config.FlightKnockbackForce.GetRandom(Rand), Config.FlightKnockbackRadius));
    }

    static void UrgeOn(Character support)
    {
        // The config object itself serves as the buff's source, both here and in the new buff
        // below. That is how a second cast finds the first buff and renews it instead of adding
        // another.
        if (Binder.BuffSystem.GetBuffFromSource(support, Config) is { } buff) Binder.BuffSystem.RefreshBuffDuration(buff, Config.BuffDurationSeconds);
        else
            Binder.BuffSystem.StartBuff(support, new()
            {
                BaseStat1 = BaseStatType.MovementSpeed, BaseStat2 = BaseStatType.WeaponDamage, Modifier = Config.BuffModifier, Source = new() { Object = Config },
                DurationSeconds = Config.BuffDurationSeconds,
            });
    }
}
