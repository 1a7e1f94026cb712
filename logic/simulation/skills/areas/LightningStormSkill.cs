/*
 * Picks a target before the cast and then leaves one storm area that strikes by itself. PreExecute
 * aims at the highest threat in the search radius, and ExecuteRoutine reads the choice back from
 * c.TargetCharacter. Without a target in reach the storm is placed ahead of the caster. With
 * ep.SkipAnimation the aiming, the turning and the closing wait fall away.
 */
using System.Collections;
using static GameLogic.Casting;

namespace GameLogic;

/// <summary>Lightning strikes around the most dangerous enemy, the more often the longer the button was held.</summary>
[Skill(SkillType.LightningStorm)]
public static class LightningStormSkill
{
    const float PostWaitTime = 0.5f;

    static ConfigSkills.LightningStorm ConfigOf(Character c) => Config<ConfigSkills.LightningStorm>(SkillType.LightningStorm, c);

    public static void PreExecute(Character c, SkillExecutionParameters ep)
    {
        if (ep.SkipAnimation) return;
        if (CurrentRoom.GetEnemyCharacterWithHighestThreat(c, lineOfSight: false, withinRadius: ConfigOf(c).PrimaryTargetSearchRadius) is not { } enemy) return;

        Aim(c, enemy);
        ep.EnemiesAround = 1;
    }

    public static IEnumerator ExecuteRoutine(Character c, SkillExecutionParameters ep)
    {
        var (config, target) = (ConfigOf(c), c.TargetCharacter);
        if (target != null && !ep.SkipAnimation) Face(c, target.Position);
        // The distance is measured again, since the target may have moved away or been set by
        // something other than PreExecute.
        var place = target != null && PhysicsUtil.DistBetween(c, target) <= config.PrimaryTargetSearchRadius ? target.Position : Ahead(c, config.PrimaryTargetSearchRadius);
        // A storm of 6 seconds with 12 strikes gets one every 0.5 seconds.
        var interval = config.Duration / config.NumStrikes.Sample(ep.ChargeBuildup);
        AreaEffect.Place(AreaEffectType.LightningStorm, c, place, new()
        {
            MaxLifetime = config.Duration, DangerZoneRadius = config.Radius,
            CustomProperties = new LightningStormAreaEffect.CustomProperties
            {
                DamagePerStrike = SkillDamage(c, SkillType.LightningStorm), Radius = config.Radius, StrikeInterval = new(interval, interval),
            },
        });
        if (!ep.SkipAnimation) yield return TimeUtil.WaitForFixedSeconds(PostWaitTime);
    }
}
