/*
 * Places a whirlwind ahead of the character and gives it all it needs to move, pull and hurt
 * without the skill. ExecuteRoutine picks the settings by the kind of character and asks
 * ChooseDirection for the way. It ends after PostWait, however long the whirlwind itself is set to
 * last.
 */
using System.Collections;
using static GameLogic.Casting;
using static GameLogic.Striking;

namespace GameLogic;

/// <summary>A whirlwind that travels ahead and takes along whom it meets.</summary>
[Skill(SkillType.Tornado)]
public static class TornadoSkill
{
    const float SpawnHeight = 0.25f;

    /// <summary>
    /// Pets are asked for first, so a pet that is also a champion gets the companion's settings.
    /// </summary>
    public static ConfigSkills.Tornado GetConfig(Character c) =>
        c.IsPet ? ConfigSkills.Instance.TornadoCompanion : c.IsChampion ? ConfigSkills.Instance.TornadoBoss : ConfigSkills.Instance.TornadoDefault;

    public static IEnumerator ExecuteRoutine(Character c, SkillExecutionParameters ep)
    {
        var config = GetConfig(c);
        // As long as it turns, the skill does not rest.
        Binder.BuffSystem.StartBuff(c, new Buff { FromSkill = SkillType.Tornado, IsHidden = true, DurationSeconds = config.Duration });
        var spot = (c.Position + ChooseDirection(c, ep, config) * config.InitialSpawnDistance) with { Y = SpawnHeight };
        if (!ep.SkipAnimation) Face(c, spot);
        TellMidpoint(c, SkillType.Tornado, ep);
        // It moves on in the direction from the character to the spot, so InitialSpawnDistance
        // must not be zero, or the two would coincide on the ground.
        AreaEffect.Place(AreaEffectType.Tornado, c, spot, new()
        {
            MaxLifetime = config.Duration,
            DangerZoneRadius = config.Radius,
            FromSkill = SkillType.Tornado,
            CustomProperties = new TornadoAreaEffect.CustomProperties
            {
                Radius = config.Radius,
                PullForce = config.PullForce,
                MoveDistance = config.MoveDistance,
                DamagePerSecond = c.GetSkillDamage(SkillType.Tornado),
                MoveDirection = GroundDirection(c.Position, spot),
                MoveEasing = config.MoveEasing,
                CharacterSpinMode = TornadoAreaEffect.SpinMode.Spin,
            },
        });
        // The perk's buffs get the same duration as the whirlwind.
        if (c.Has(PerkType.CritTornado)) StartPerkBuffs(c, c, PerkType.CritTornado, config.Duration);
        if (!ep.SkipAnimation) yield return TimeUtil.WaitForFixedSeconds(config.PostWait);
    }

    static Vector3 ChooseDirection(Character c, SkillExecutionParameters ep, ConfigSkills.Tornado config)
    {
        // A given position wins, then the highest threat in sight within reach: radius 3 and
        // distance 10 search 13. Last comes the closest enemy, at whatever distance and even out
        // of sight.
        var point = ep.TargetWorldPos
            ?? CurrentRoom.GetEnemyCharacterWithHighestThreat(c, lineOfSight: true, withinRadius: config.Radius + config.MoveDistance)?.Position
            ?? CurrentRoom.GetClosestEnemyCharacter(c, lineOfSight: false)?.Position;
        return point is { } there ? GroundDirection(c.Position, there) : c.Facing;
    }
}
