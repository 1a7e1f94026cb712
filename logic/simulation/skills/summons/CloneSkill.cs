/*
 * Summons one or more short-lived allies near the caster's target. ExecuteRoutine buffs the
 * caster, waits for the cast and calls Summon for each clone, with the caster itself as the shared
 * source. Summon first makes room under the quota, then spawns the clone and starts the buffs tied
 * to it. LifetimeFrom gives clone and buffs the same lifetime.
 */
using System.Collections;
using static GameLogic.Casting;
using static GameLogic.Summons;

namespace GameLogic;

/// <summary>Squires that appear behind the caster's target.</summary>
[Skill(SkillType.Clone)]
public static class CloneSkill
{
    public const string CLONE_CHARACTER_ID = "Support003";

    public static ConfigSkills.Clone GetConfig(Character c) =>
        c.IsPet ? ConfigSkills.Instance.CloneCompanion : c.IsChampion ? ConfigSkills.Instance.CloneChampion : ConfigSkills.Instance.CloneDefault;

    public static IEnumerator ExecuteRoutine(Character c, SkillExecutionParameters ep)
    {
        var config = GetConfig(c);
        // Starts before the cast is done and so runs out sooner than the clones it goes with.
        Binder.BuffSystem.StartBuff(c, new() { DurationSeconds = LifetimeFrom(c), FromSkill = SkillType.Clone });
        Stand(c);
        yield return TimeUtil.WaitForFixedSeconds(config.CastDuration);

        for (var i = 0; i < config.NumberOfClones; i++)
        {
            // The place is worked out for each clone, so later ones follow a target that moves.
            // The quota counts extra charges: 2 clones and 1 extra charge allow 3 at a time.
            Summon(c, Decoys.BehindTarget(c, config.BehindSummonDistance, config.DefaultSummonDistance), i, c, config.NumberOfClones + c.GetSkillExtraCharges(SkillType.Clone));
            if (config.NumberOfClones > 1) yield return TimeUtil.WaitForFixedSeconds(config.WaitBetweenSummons);
        }
    }

    /// <param name="roleCounter">Its number among those that come together.</param>
    /// <param name="source">Who shares it shares the quota: one clone goes when the next would be too many.</param>
    public static void Summon(Character sourceCharacter, Vector3 spawnPos, int roleCounter, object source, int sourceQuota)
    {
        var (config, lifetime) = (GetConfig(sourceCharacter), LifetimeFrom(sourceCharacter));
        // Must come before the spawn, or the new clone would be counted too. With 3 alive and a
        // quota of 3, one leaves and the new one makes 3 again.
        Decoys.KeepQuota(source, sourceQuota);
        var clone = CmdSpawnCharacter.ExecuteStatic(Support(sourceCharacter, CLONE_CHARACTER_ID, spawnPos, sourceCharacter.PhysicsBody.Tm.Rotation) with
        {
            NormalizedStartingHp = sourceCharacter.Has(PerkType.SkillUpgradeCloneDecoy) ? config.DecoyHpMultiplier : config.BaseHpMultiplier,
            LimitedLifetimeSeconds = lifetime, OrderNumberWithinPack = roleCounter, Source = source,
        });
        Binder.BuffSystem.StartBuff(clone, new() { DurationSeconds = lifetime, SourceCharacter = clone });
        // Each clone brings its own healing, fixed when it is summoned: 500 maximum life and a
        // strength of 2 give 10 per second.
        if (sourceCharacter.Has(PerkType.SkillUpgradeCloneHeal))
            Binder.BuffSystem.StartBuff(sourceCharacter, new()
            {
                DurationSeconds = lifetime, FromPerk = PerkType.SkillUpgradeCloneHeal, SourceCharacter = clone,
                HealingPerSecond = sourceCharacter.GetMaxHp() * sourceCharacter.Strength(PerkType.SkillUpgradeCloneHeal) * 0.01,
            });
    }

    static float LifetimeFrom(Character c) => c.GetLimitedLifetimeForSummon(TemplateOf(CLONE_CHARACTER_ID));
}
