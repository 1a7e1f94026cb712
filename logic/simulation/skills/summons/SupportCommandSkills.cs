/*
 * Makes the supports of a caster dash, leap or sacrifice themselves by activating skills on them
 * through Binder.SkillSystem. PreExecute refuses a skill by setting PreExecuteFailed, and
 * ExecuteRoutine fetches a list of supports and commands some or all of them. Dashes and serial
 * blasts go through CastInTurn, which spreads them over time; the other routines give their
 * commands at once. Each list is a snapshot taken when the routine starts, so it can hold supports
 * that die during the pauses.
 */
using System.Collections;
using static GameLogic.Casting;
using static GameLogic.SupportCommands;

namespace GameLogic;

/// <summary>All supports dash, one after the other.</summary>
[Skill(SkillType.DashSupports)]
public static class DashSupportsSkill
{
    public static void PreExecute(Character c, SkillExecutionParameters ep) => RefuseWithoutSupports(c, ep);

    public static IEnumerator ExecuteRoutine(Character c, SkillExecutionParameters ep)
    {
        var config = Config<ConfigSkills.DashSupports>(SkillType.DashSupports, c);
        // int.MaxValue lifts the limit, so the whole list gets its turn.
        yield return CastInTurn(SupportsOf(c), SkillType.Dash, int.MaxValue, config.DelayBetweenActivations);
    }
}

/// <summary>All supports leap at the most dangerous enemy, one after the other, and the caster with them.</summary>
[Skill(SkillType.LeapSupports)]
public static class LeapSupportsSkill
{
    /// <summary>
    /// No check for supports comes before this: with none, the loop does nothing and the caster
    /// leaps alone.
    /// </summary>
    public static IEnumerator ExecuteRoutine(Character c, SkillExecutionParameters ep)
    {
        var config = Config<ConfigSkills.LeapSupports>(SkillType.LeapSupports, c);
        // The target is looked up once, from the caster, so all leap at the same spot even if the
        // enemy moves meanwhile. With no enemy in sight within the radius the position is null.
        var leap = new SkillActivation
        {
            SkillType = SkillType.Leap,
            ManualTargetWorldPos = CurrentRoom.GetEnemyCharacterWithHighestThreat(c, lineOfSight: true, withinRadius: config.ClosestEnemyDistanceThreshold)?.Position,
        };
        var supports = SupportsOf(c);
        // All are activated in the same step, and the growing buildup alone sets them apart: a
        // delay of 0.2 gives 0.2, 0.4, 0.6. The with expression changes a copy, so leap itself
        // stays without an override for the caster.
        for (var i = 0; i < supports.Count; i++) Binder.SkillSystem.ActivateSkill(supports[i], leap with { BuildupTimeOverride = config.DelayBetweenActivations * (i + 1) });
        Binder.SkillSystem.ActivateSkill(c, leap);
        yield break;
    }
}

/// <summary>Supports blow themselves up, first those who are nearest to an enemy.</summary>
[Skill(SkillType.SummonBlastSacrifice)]
public static class SummonBlastSacrificeSkill
{
    public static void PreExecute(Character c, SkillExecutionParameters ep) => RefuseWithoutSupports(c, ep);

    public static IEnumerator ExecuteRoutine(Character c, SkillExecutionParameters ep)
    {
        var config = Config<ConfigSkills.SummonBlastSacrifice>(SkillType.SummonBlastSacrifice, c);
        // The order is fixed before the first blast; supports that move during the pauses are not
        // sorted again.
        yield return CastInTurn(SupportsNearestToEnemies(c), SkillType.Blast, config.SacrificeCountMax, config.DelayBetweenActivations);
    }
}

/// <summary>The support that is nearest to an enemy blows itself up.</summary>
[Skill(SkillType.SacrificeSupportsOne)]
public static class SacrificeSupportsOneSkill
{
    public static void PreExecute(Character c, SkillExecutionParameters ep)
    {
        RefuseWithoutSupports(c, ep);
        // A lone blast also needs a living enemy; the other sacrifices ask only for a living
        // support.
        if (CurrentRoom.CountEnemiesAlive(c) == 0) ep.PreExecuteFailed = true;
    }

    public static IEnumerator ExecuteRoutine(Character c, SkillExecutionParameters ep)
    {
        // The pattern fits a list of one or more and takes its first. An empty list ends the
        // routine with neither blast nor pause.
        if (SupportsNearestToEnemies(c) is not [var nearest, ..]) yield break;

        Command(nearest, SkillType.Blast);
        // The wait follows the blast, so it keeps this skill running and does not delay the
        // explosion.
        yield return TimeUtil.WaitForFixedSeconds(Config<ConfigSkills.SacrificeSupportsOne>(SkillType.SacrificeSupportsOne, c).DelayBetweenActivations.GetRandom(Rand));
    }
}

/// <summary>The support that is nearest to an enemy dies to make the others stronger.</summary>
[Skill(SkillType.SummonBuffSacrifice)]
public static class SummonBuffSacrificeSkill
{
    public static void PreExecute(Character c, SkillExecutionParameters ep) => RefuseWithoutSupports(c, ep);

    public static IEnumerator ExecuteRoutine(Character c, SkillExecutionParameters ep)
    {
        if (SupportsNearestToEnemies(c) is [var nearest, ..]) Command(nearest, SkillType.BlastBuff);
        yield break;
    }
}

/// <summary>Nothing happens yet.</summary>
[Skill(SkillType.ShadowLeash)]
public static class ShadowLeashSkill
{
    public static IEnumerator ExecuteRoutine(Character c, SkillExecutionParameters ep) { yield break; }
}

/// <summary>What skills have in common that make supports cast.</summary>
static class SupportCommands
{
    /// <summary>
    /// Only ever sets the flag and never clears it, so a caller can add further checks after it, as
    /// SacrificeSupportsOne does.
    /// </summary>
    public static void RefuseWithoutSupports(Character c, SkillExecutionParameters ep)
    {
        if (CurrentRoom.CountFriendlySupportCharactersAlive(c) == 0) ep.PreExecuteFailed = true;
    }

    /// <summary>Oldest first.</summary>
    public static List<Character> SupportsOf(Character c)
    {
        // A new list for each call, so a routine can keep it across its pauses while the room's
        // own characters change.
        var supports = new List<Character>();
        CurrentRoom.GetAllFriendlySupportCharacters(c, supports);
        return supports;
    }

    /// <summary>
    /// Distances are measured once per support, at the time of the call.
    /// </summary>
    public static List<Character> SupportsNearestToEnemies(Character c) => [.. SupportsOf(c).OrderBy(DistanceToEnemy)];

    /// <summary>
    /// Walls are ignored. With no enemy each support gets float.MaxValue, and as OrderBy is stable
    /// the list then stays oldest first.
    /// </summary>
    static float DistanceToEnemy(Character support) =>
        CurrentRoom.GetClosestEnemyCharacter(support, lineOfSight: false) is { } enemy ? PhysicsUtil.DistBetween(support, enemy) : float.MaxValue;

    public static void Command(Character support, SkillType skill) => Binder.SkillSystem.ActivateSkill(support, new() { SkillType = skill });

    /// <summary>Who has died before its turn is passed over without a pause.</summary>
    public static IEnumerator CastInTurn(List<Character> supports, SkillType skill, int most, MinMax pause)
    {
        // The limit is compared with the index and not with the casts made: with most at 3 and the
        // second of five supports dead, the first and third cast and the fourth is not reached.
        for (var i = 0; i < supports.Count && i < most; i++)
        {
            if (supports[i].IsDead) continue;

            Command(supports[i], skill);
            // Drawn anew for each cast. It also follows the last one, so the calling skill ends
            // only after that pause.
            yield return TimeUtil.WaitForFixedSeconds(pause.GetRandom(Rand));
        }
    }
}
