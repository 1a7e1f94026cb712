/*
 * Turns a dash into the start of a lasting form. ExecuteRoutine starts or renews the buff, works
 * out a free spot to end on and dashes until that distance is covered. ExecutePulse belongs to the
 * time after that: each call burns the surroundings once, and it keeps no timer and does not check
 * the buff itself.
 */
using System.Collections;
using static GameLogic.Casting;
using static GameLogic.Moving;

namespace GameLogic;

/// <summary>Darts through its enemies as a flame, and strikes faster for a while.</summary>
[Skill(SkillType.Torchform, Rank = 6)]
public static class TorchformSkill
{
    public static ConfigSkills.Torchform GetConfig(Character c) => c.IsChampion ? ConfigSkills.Instance.TorchformBoss : ConfigSkills.Instance.TorchformDefault;

    /// <summary>
    /// Used for a new buff and for a renewed one, so the perk lengthens both.
    /// </summary>
    public static float GetBuffDuration(Character c) => c.Has(PerkType.DancingFlame) ? GetConfig(c).BuffDurationUpgraded : GetConfig(c).BuffDuration;

    public static bool IsWanted(DefaultChaseState chase) => true;

    public static IEnumerator ExecuteRoutine(Character c, SkillExecutionParameters ep)
    {
        var config = GetConfig(c);
        StartBuff(c, config);
        var start = c.Position;
        // The wished end may be blocked, so direction and distance below are both taken from the
        // free spot instead.
        var end = CurrentRoom.CalculateNearestEmptySpot(
            ep.TargetWorldPos ?? start + TowardsThreat(c, config.ClosestEnemyDistanceThreshold) * config.DefaultDashDistance);
        var distance = (end - start).ToXzVector3().Length();
        c.PhysicsBody.Object.Layer = Layers.INVISIBLE;
        yield return Dash(c, GroundDirection(start, end) * config.DashMovementForce, config.DashDragPerSecond, (_, _) =>
        {
            // Ends by distance from the start, not by reaching the point: for 6 units the dash
            // goes on at 5.9 and ends at the first step at 6 or beyond. If the free spot is the
            // start itself, the first check already ends it.
            if (Vector3.Distance(start, c.Position) < distance) return false;
            Striking.FaceTargetOrStand(c);
            return true;
        });
    }

    /// <summary>Burns who is near while the form lasts.</summary>
    public static void ExecutePulse(Character c)
    {
        var config = GetConfig(c);
        // Scaled so that the damage over time does not hang on the interval: 40 at an interval of
        // 0.5 gives 20 a pulse, at 0.25 it gives 10.
        var (damage, source) = (c.GetSkillDamage(SkillType.Torchform) * config.PulseInterval, SourceOf(c, SkillType.Torchform));
        var enemies = ListPool<Character>.Get();
        CurrentRoom.GetEnemyCharactersWithinRadius(c.Position, config.PulseRadius, lineOfSight: false, c, enemies);
        foreach (var enemy in enemies) Hit(c, enemy, damage, source);
        ListPool<Character>.Return(enemies);
        CmdDealDamageToToys.ExecuteStatic(c, c.Position, config.PulseRadius, damage, critted: false, source);
        // Raised at every pulse, even when nobody was near.
        Binder.EventBus.SpecialPerkProcced(c, PerkType.SkillUpgradeTorchformPulse, c.Position, null);
    }

    static void StartBuff(Character c, ConfigSkills.Torchform config)
    {
        // A second cast during the form only renews the time; a further buff would add its attack
        // speed on top.
        if (Binder.BuffSystem.GetBuffFromSkill(c, SkillType.Torchform) is { } buff) Binder.BuffSystem.RefreshBuffDuration(buff, GetBuffDuration(c));
        else
            Binder.BuffSystem.StartBuff(c, new()
            {
                FromSkill = SkillType.Torchform, BaseStat1 = BaseStatType.AttacksPerSecond, Modifier = config.BuffModifier, DurationSeconds = GetBuffDuration(c), IsHidden = true,
            });
    }
}
