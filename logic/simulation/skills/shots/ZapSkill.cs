/*
 * Casts one beam at the closest enemy, which strikes once and then only stays to be seen.
 * PreExecute aims at that enemy, in sight or not, or reports failure when there is none.
 * ExecuteRoutine does not search again but uses the character's target, so PreExecute must come
 * first.
 */
using System.Collections;
using static GameLogic.Casting;

namespace GameLogic;

/// <summary>A flash that strikes the nearest enemy once.</summary>
[Skill(SkillType.Zap)]
public static class ZapSkill
{
    public static void PreExecute(Character c, SkillExecutionParameters ep)
    {
        if (CurrentRoom.GetClosestEnemyCharacter(c, lineOfSight: false) is { } enemy) Aim(c, enemy);
        else ep.PreExecuteFailed = true;
    }

    public static IEnumerator ExecuteRoutine(Character c, SkillExecutionParameters ep)
    {
        var config = Config<ConfigSkills.Zap>(SkillType.Zap, c);
        var muzzle = ConfigGameplay.GetBeamSpawnHeightAndDistance(Dungeon, c);
        // The longest possible tick interval keeps a second hit from coming.
        var beam = Beam.Cast(c, new()
        {
            Type = config.BeamType, RadiusBase = config.BeamRadius, SpawnHeight = muzzle.X, SpawnDistance = muzzle.Y,
            DamagePerHitBase = SkillDamage(c, SkillType.Zap), DamageTickInterval = float.MaxValue, FromSkill = SkillType.Zap,
        }, c.TargetCharacter);
        beam.AutoDestroyTimer = config.Duration;
        // Its next blow would come after the end of time.
        beam.ResetContactTimer(0);
        yield break;
    }
}
