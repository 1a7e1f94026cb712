/*
 * Launches a salvo at the enemies around a centre, which is the target if it can be attacked and
 * otherwise the caster. The enemies are listed before the first delay, but their positions are
 * read only when the balls are launched. All balls leave in the same step and fly in the same
 * direction; Shoot sets each one back by its own distance, so that they land one after another.
 */
using System.Collections;
using Engine;
using static GameLogic.Casting;

namespace GameLogic;

/// <summary>A salvo from out of sight that strikes one spot after another.</summary>
[Skill(SkillType.CannonStrike)]
public static class CannonStrikeSkill
{
    /// <summary>
    /// The extra lifetime keeps a ball from vanishing just before it touches the ground.
    /// </summary>
    const float BallRadius = 0.6f, LifetimeAfterImpact = 1;

    public static IEnumerator ExecuteRoutine(Character c, SkillExecutionParameters ep)
    {
        var config = Config<ConfigSkills.CannonStrike>(SkillType.CannonStrike, c);
        var damage = SkillDamage(c, SkillType.CannonStrike);
        // Without the active set there is a single ball; with it, its strength is the number of
        // balls.
        var count = c.IsSetActive(PerkType.SetAdmiral, 1) ? c.SetStrength(PerkType.SetAdmiral) : 1;
        var center = c.TargetCharacter is { } target && Room.CharacterWithinAttackRange(c, target) ? target.Position : c.Position;
        // Who comes near during the delay is not added to the list.
        var enemies = CurrentRoom.GetEnemyCharactersWithinRadius(center, config.TargetingRadius, lineOfSight: false, c);
        yield return TimeUtil.WaitForFixedSeconds(config.PreCastDelay);

        Stand(c);
        // Tilts first and turns to the caster's facing second. The other way round, the tilt would
        // be about a fixed axis and depend on where the caster looks.
        var flight = Vector3.Transform(Vector3.Transform(Vector3.UnitZ, Rotations.Euler(config.VisualAngle, 0, 0)), Rotations.Look(c.Facing));
        for (var i = 0; i < count; i++)
        {
            // Every other ball is aimed, beginning with the first: of 5 balls, 0, 2 and 4 seek an
            // enemy and 1 and 3 fall at random. Without enemies all fall at random. The same enemy
            // may be drawn more than once.
            var isAimed = i % 2 == 0 && enemies.Count > 0;
            var spot = isAimed ? LangUtil.GetRandomValueFromList(enemies, Rand).Position : center + Beside(config.TargetingRadius);
            // With a first impact at 1, an interval of 0.3 and a speed of 20, the third ball
            // strikes at 1.6 and so begins 32 units back along the flight.
            Shoot(c, config, CurrentRoom.CalculateNearestEmptySpot(spot, mask: Layers.ObstacleLayerMask), flight, damage, config.FirstImpactTime + i * config.ImpactTimeInterval);
        }
        yield return TimeUtil.WaitForFixedSeconds(config.PostCastDelay);
    }

    /// <summary>
    /// Lays the two coordinates of the disc on the ground, as x and z. The pattern always matches
    /// and only gives the point a name.
    /// </summary>
    static Vector3 Beside(float radius) => Chance.InDisc() is var at ? new Vector3(at.X, 0, at.Y) * radius : default;

    /// <summary>The later a ball is to strike, the farther away it begins.</summary>
    static void Shoot(Character c, ConfigSkills.CannonStrike config, Vector3 spot, Vector3 flight, double damage, float impactTime) => Projectile.Throw(
        c, new ProjectilePath.Vector { Direction = flight, SpawnWorlPt = spot - flight * config.VisualSpeed * impactTime, VisualTargetWorldPt = spot }, new()
        {
            Type = ProjectileType.CannonBall,
            ProjectileRadius = BallRadius,
            AreaEffectRadius = config.AreaEffectRadius,
            Speed = config.VisualSpeed,
            Damage = damage,
            MaxLifetime = impactTime + LifetimeAfterImpact,
            DestroyAfterContact = true,
            ContactsWithGround = true,
            IgnoreNonGroundContacts = true,
            ElementType = config.SharedData.Element,
            FromSkill = SkillType.CannonStrike,
            StunChancePct = 100,
        });
}
