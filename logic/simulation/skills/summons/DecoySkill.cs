using System.Collections;
using Engine;
using static GameLogic.Casting;
using static GameLogic.Summons;

namespace GameLogic;

/// <summary>A frail squire behind the target, to draw enemies away.</summary>
[Skill(SkillType.Decoy)]
public static class DecoySkill
{
    public const string SUMMONED_CHARACTER_ID = "Support003";

    public static ConfigSkills.Decoy GetData(Character c) =>
        c.IsPet ? ConfigSkills.Instance.DecoyCompanion : c.IsChampion ? ConfigSkills.Instance.DecoyBoss : ConfigSkills.Instance.DecoyDefault;

    public static void PreExecute(Character c, SkillExecutionParameters ep) { }

    public static IEnumerator ExecuteRoutine(Character c, SkillExecutionParameters ep)
    {
        var config = GetData(c);
        Stand(c);
        var place = Decoys.BehindTarget(c, config.BehindSummonDistance, config.DefaultSummonDistance);
        // Monsters have no cards; each is a source of its own.
        var source = c.CharacterInstance.Skills?.GetFirstInstanceOfType(SkillType.Decoy) ?? (object)c;
        Summon(c, place, source, c.GetSkillExtraCharges(SkillType.Decoy) + 1);
        yield return TimeUtil.WaitForFixedSeconds(config.WaitAfterSummon);
    }

    public static void Summon(Character sourceCharacter, Vector3 spawnPos, object source, int sourceQuota)
    {
        var lifetime = sourceCharacter.GetLimitedLifetimeForSummon(TemplateOf(SUMMONED_CHARACTER_ID));
        Decoys.KeepQuota(source, sourceQuota);
        var decoy = CmdSpawnCharacter.ExecuteStatic(Support(sourceCharacter, SUMMONED_CHARACTER_ID, spawnPos, sourceCharacter.PhysicsBody.Tm.Rotation) with
        {
            NormalizedStartingHp = GetData(sourceCharacter).HealthMultiplier, LimitedLifetimeSeconds = lifetime, Source = source,
        });
        Binder.BuffSystem.StartBuff(sourceCharacter, new() { DurationSeconds = lifetime, SourceCharacter = decoy });
    }
}

/// <summary>What clones and decoys have in common.</summary>
static class Decoys
{
    const float BeyondTarget = 1.25f, Scatter = 1.5f;

    /// <summary>Beyond the target as the caster sees it; without one near enough, somewhere ahead.</summary>
    public static Vector3 BehindTarget(Character c, float reach, float distanceAhead)
    {
        var from = c.Position.ToXzVector3();
        var wanted = c.TargetCharacter is { } target && Vector3.Distance(from, target.Position.ToXzVector3()) <= reach
            ? target.Position.ToXzVector3() + GroundDirection(from, target.Position) * BeyondTarget
            : from + c.PhysicsBody.Tm.Forward.ToXzVector3() * distanceAhead + new Vector3(Chance.Range(-Scatter, Scatter), 0, Chance.Range(-Scatter, Scatter));
        return CurrentRoom.CalculateNearestEmptySpot(wanted, from - wanted);
    }

    /// <summary>The clone that would leave first makes place for the next. The oldest stays the one to go if it would never leave.</summary>
    public static void KeepQuota(object source, int quota)
    {
        var (count, leaving) = (0, (Character)null);
        foreach (var clone in CurrentRoom.ActiveCharacters)
        {
            if (clone.IsDead || !clone.IsSupport || clone.Source != source) continue;
            count++;
            if (leaving == null || clone.AutoKillTimer > 0 && clone.AutoKillTimer < leaving.AutoKillTimer) leaving = clone;
        }
        if (leaving != null && count >= quota) Dismiss(leaving);
    }
}
