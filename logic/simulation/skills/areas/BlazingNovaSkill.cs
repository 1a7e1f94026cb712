/*
 * Bursts once around a point ahead of the caster, hitting and pushing all who are not his friends.
 * PreExecute has to run first, since it leaves the centre in ep.TargetWorldPos; without it Burst
 * falls back on the caster's own position. ExecuteRoutine then waits, bursts, and waits out the
 * rest of the animation. The same ep collects the number of kills.
 */
using System.Collections;
using static GameLogic.Casting;
using static GameLogic.Striking;

namespace GameLogic;

/// <summary>A ring of fire a few steps ahead. Some catch fire, and now and then one bursts.</summary>
[Skill(SkillType.BlazingNova)]
public static class BlazingNovaSkill
{
    const PerkType Upgrade = PerkType.SkillUpgradeBlazingNovaBurnSustain;

    public static ConfigSkills.BlazingNova GetConfig(Character c) =>
        c.IsPet ? ConfigSkills.Instance.BlazingNovaCompanion : c.IsChampion ? ConfigSkills.Instance.BlazingNovaBoss : ConfigSkills.Instance.BlazingNovaDefault;

    public static void PreExecute(Character c, SkillExecutionParameters ep)
    {
        // With no enemy at all the centre lies straight ahead. It is CastDistance away in either
        // case, so the target gives the direction only, not the distance.
        var target = c.TargetCharacter ?? CurrentRoom.GetClosestEnemyCharacter(c, lineOfSight: false);
        var direction = target != null ? GroundDirection(c.Position, target.Position) : c.Facing;
        var center = c.Position + direction * GetConfig(c).CastDistance;
        ep.TargetWorldPos = center;
        Face(c, center);
    }

    public static IEnumerator ExecuteRoutine(Character c, SkillExecutionParameters ep)
    {
        var config = GetConfig(c);
        // A cast set off by a perk skips both waits and bursts at once.
        var waits = ep.FromPerk == PerkType.NONE;
        if (waits && config.PreWaitDuration > 0)
        {
            Stand(c);
            yield return TimeUtil.WaitForFixedSeconds(config.PreWaitDuration);
        }
        TellMidpoint(c, SkillType.BlazingNova, ep);
        Burst(c, ep, config);
        if (waits && config.PreWaitDuration < config.AnimationDuration) yield return TimeUtil.WaitForFixedSeconds(config.AnimationDuration - config.PreWaitDuration);
    }

    static void Burst(Character c, SkillExecutionParameters ep, ConfigSkills.BlazingNova config)
    {
        var (damage, source, center) = (c.GetSkillDamage(SkillType.BlazingNova), SourceOf(c, SkillType.BlazingNova), ep.TargetWorldPos ?? c.Position);
        var isUpgraded = c.Has(Upgrade);
        foreach (var other in CurrentRoom.GetCharactersWithinRadius(center, config.Radius))
        {
            // Temporary conditions are ignored, so a friend who has turned for a while is still
            // spared.
            if (other.IsFriendlyTowards(c, ignoreTemporaryConditions: true)) continue;

            Hit(c, other, damage, source);
            // This roll and the next are separate, and neither needs the upgrade. Kings, elites
            // and heroes can burn but not blow up.
            if (AttackUtils.Roll(ConfigPerks.SkillUpgradeBlazingNovaBurnSustain.BurnChancePct)) Affliction.Start(CharacterConditionType.Burning, other, c);
            if (AttackUtils.Roll(ConfigPerks.SkillUpgradeBlazingNovaBurnSustain.ExplodeOnHitPct) && other is { IsKing: false, IsElite: false, IsHero: false }) BlowUp(c, other);
            Push(c, other, isUpgraded ? config.KnockbackForceUpgraded : config.KnockbackForce);
            // Hit is not given ep here, so kills are counted by hand, after both the hit and
            // BlowUp had their chance. Rekindle comes after the burn roll and so includes a fire
            // just lit.
            if (other.IsDead) ep.KillCount++;
            else if (isUpgraded) Rekindle(other);
        }
        Hit(c, CurrentRoom.GetToysWithinRadius(center, config.Radius), damage, source, config.KnockbackForce);
        CmdDealDamageToDecos.ExecuteStatic(c, c.Position, config.Radius, damage, critted: false, source);
    }

    static void BlowUp(Character c, Character victim)
    {
        // Told before the kill, because the victim is destroyed at once and his position is
        // needed. The radius is that of the caster's explosion.
        TellMidpoint(victim, SkillType.FireExplosion, new() { TargetWorldPos = victim.GetGroundLevelWorldPos(), CastRadius = FireExplosionSkill.GetConfig(c).Radius });
        Binder.DeathSystem.KillCharacter(victim, c, critted: false, instantDestruction: true, DamageSource.NONE);
    }

    /// <summary>All its fires burn as long again as at first.</summary>
    static void Rekindle(Character victim)
    {
        // A fire of 4 seconds with 1 left is refreshed with 4, no matter who lit it.
        foreach (var buff in victim.Buffs)
            if (buff.AfflictsCondition == CharacterConditionType.Burning) Binder.BuffSystem.RefreshBuffDuration(buff, buff.DurationSeconds);
    }
}
