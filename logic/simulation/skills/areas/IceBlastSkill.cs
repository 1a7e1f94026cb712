/*
 * Runs the blast as one coroutine: windup, midpoint, burst, recovery. ExecuteRoutine starts it
 * with its waits, while another skill can call Blast with instant set and gets the burst without a
 * pause. Burst then strikes enemies, toys and decorations in the same arc, with one damage value
 * taken at the start.
 */
using System.Collections;
using static GameLogic.Casting;
using static GameLogic.Striking;

namespace GameLogic;

/// <summary>A breath of frost on all who stand before the caster. Who is frozen already may fall to pieces.</summary>
[Skill(SkillType.IceBlast, Rank = 4)]
public static class IceBlastSkill
{
    const float Windup = 0.2f, Recovery = 0.3f;

    public static ConfigSkills.IceBlast GetConfig(Character c) => c.IsChampion ? ConfigSkills.Instance.IceBlastBoss : ConfigSkills.Instance.IceBlastDefault;

    public static bool IsWanted(DefaultChaseState chase) => chase.DistanceToTarget <= GetConfig(chase.Character).Range;

    public static IEnumerator ExecuteRoutine(Character c, SkillExecutionParameters ep) => Blast(c, ep, instant: false);

    /// <param name="instant">Without its own waits, inside another skill.</param>
    public static IEnumerator Blast(Character c, SkillExecutionParameters ep, bool instant)
    {
        // Taken before the windup, so what changes on the caster during those 0.2 seconds no
        // longer counts.
        var damage = SkillDamage(c, SkillType.IceBlast);
        FaceTargetOrStand(c);
        if (!instant) yield return TimeUtil.WaitForFixedSeconds(Windup);

        TellMidpoint(c, SkillType.IceBlast, ep);
        Burst(c, ep, damage);
        if (!instant) yield return TimeUtil.WaitForFixedSeconds(Recovery);
    }

    static void Burst(Character c, SkillExecutionParameters ep, double damage)
    {
        var (config, source) = (GetConfig(c), SourceOf(c, SkillType.IceBlast));
        foreach (var enemy in CurrentRoom.GetEnemyCharactersInFrontalArc(c, config.ConeArcDegrees, config.Range))
        {
            if (enemy.IsDead) continue;

            // Counts the living in the arc, before shatter or damage can kill them.
            ep.EnemiesAround++;
            // Comes before the new frost below, so this blast's own ice cannot help to shatter an
            // enemy in the same pass.
            TryShatter(c, enemy, config.ShatterChancePct, source);
            Hit(c, enemy, damage, source, ep);
            // Who died of the hit is neither pushed nor frozen.
            if (enemy.IsDead) continue;

            Push(c, enemy, config.KnockbackForce);
            Affliction.Start(CharacterConditionType.Frozen, enemy, c);
        }
        Hit(c, CurrentRoom.GetToysInFrontalArc(c, config.ConeArcDegrees, config.Range), damage, source, config.KnockbackForce);

        var decos = new List<DungeonDeco>();
        CurrentRoom.GetDecosInFrontalArc(c, config.ConeArcDegrees, config.Range, decos);
        foreach (var deco in decos) CmdDealDamageToDeco.ExecuteStatic(c, deco, damage, critted: false, source);
    }
}
