/*
 * Two skills that set up a standing summon ahead of the caster. Each picks the spot and turns the
 * caster to it through GuardPost, waits out the cast time, has MakePlace dismiss the oldest
 * guards, and only then spawns the new one. The config object is the Source of the spawned guard,
 * and MakePlace searches by that same object, so both calls must be given the same one.
 */
using System.Collections;
using Engine;
using static GameLogic.Casting;
using static GameLogic.Summons;

namespace GameLogic;

/// <summary>A sentry that shoots beams. Its arrival throws back what stands around the caster.</summary>
[Skill(SkillType.SolarSentry)]
public static class SolarSentrySkill
{
    const string SentryId = "Support002";
    const float Height = 0.2f, CastTime = 0.3f, PostWaitTime = 0.2f;

    static ConfigSkills.SolarSentry Default => ConfigSkills.Instance.SolarSentryDefault;

    /// <summary>
    /// Sets the cost to FuelMin, whatever ep held before.
    /// </summary>
    public static void PreExecute(Character c, SkillExecutionParameters ep) => ep.FuelCost = Default.SharedData.FuelMin;

    public static IEnumerator ExecuteRoutine(Character c, SkillExecutionParameters ep)
    {
        // Chosen before the wait, so the sentry arrives at this spot even if the caster has moved
        // by then.
        var place = GuardPost.FaceSpotAhead(c, Default.SpawnDistance) with { Y = Height };
        yield return TimeUtil.WaitForFixedSeconds(CastTime);

        // Must come before the spawn, since it leaves one fewer than the limit: with a limit of 2
        // and two standing, one goes and the new one makes two again.
        MakePlace(c, SentryId, Default, Default.SpawnLimit);
        CmdSpawnCharacter.ExecuteStatic(GuardPost.Guard(c, SentryId, place, SkillType.SolarSentry, Default) with { DynamicPerk = Default.UpgradeSummonPerk });
        KnockBack(c, Default.KnockbackRadius, Default.KnockbackForce);
        yield return TimeUtil.WaitForFixedSeconds(PostWaitTime);
    }
}

/// <summary>A tentacle that grows out of the ground.</summary>
[Skill(SkillType.ShadowTentacle)]
public static class ShadowTentacleSkill
{
    public const string CHARACTER_ID = "Support006";

    const float CastTime = 0.15f, PostWaitTime = 0.2f;

    static ConfigSkills.ShadowTentacle Default => ConfigSkills.Instance.ShadowTentacleDefault;

    public static IEnumerator ExecuteRoutine(Character c, SkillExecutionParameters ep)
    {
        var place = GuardPost.FaceSpotAhead(c, Default.SpawnDistance);
        yield return TimeUtil.WaitForFixedSeconds(CastTime);

        MakePlace(c, CHARACTER_ID, Default, Default.SpawnLimit);
        CmdSpawnCharacter.ExecuteStatic(GuardPost.Guard(c, CHARACTER_ID, place, SkillType.ShadowTentacle, Default));
        // Set before TellMidpoint gets ep, so that ep holds the spot where the tentacle was placed
        // and no longer the point that was aimed at.
        ep.TargetWorldPos = place;
        TellMidpoint(c, SkillType.ShadowTentacle, ep);
        yield return TimeUtil.WaitForFixedSeconds(PostWaitTime);
    }
}

/// <summary>Where summons stand that never walk.</summary>
static class GuardPost
{
    /// <summary>
    /// The empty spot nearest to the point ahead, so its true distance can differ from the one
    /// asked for. It also turns the caster, which makes it more than a query.
    /// </summary>
    public static Vector3 FaceSpotAhead(Character c, float distance)
    {
        var spot = CurrentRoom.CalculateNearestEmptySpot(Ahead(c, distance), mask: Layers.ObstacleLayerMask);
        Face(c, spot);
        return spot;
    }

    /// <summary>Looks where its owner looks.</summary>
    public static CmdSpawnCharacter.SpawningData Guard(Character c, string id, Vector3 place, SkillType skill, object source) =>
        Support(c, id, place, Rotations.Look(GroundDirection(c.Position, place))) with
        {
            LimitedLifetimeSeconds = c.GetLimitedLifetimeForSummon(TemplateOf(id)), IsDecoy = true, FromSkill = skill, Source = source,
        };
}
