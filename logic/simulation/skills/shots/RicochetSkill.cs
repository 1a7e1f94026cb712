/*
 * Throws one shield along a list of targets that is fixed at the moment of the throw.
 * ExecuteRoutine gathers the enemies around the one closest to the character, and ChooseTargets
 * makes a path of their transforms for the projectile to track. Damage and critical hit are rolled
 * once, before the throw.
 */
using System.Collections;
using Engine;
using static GameLogic.Casting;
using static GameLogic.Shooting;

namespace GameLogic;

/// <summary>A shield that flies from enemy to enemy, to some twice.</summary>
[Skill(SkillType.Ricochet)]
public static class RicochetSkill
{
    const float SpawnDistance = 0.5f, SpawnHeight = 0.1f;

    public static void PreExecute(Character c, SkillExecutionParameters ep) { }

    public static IEnumerator ExecuteRoutine(Character c, SkillExecutionParameters ep)
    {
        var config = Config<ConfigSkills.Ricochet>(SkillType.Ricochet, c);
        var from = (c.Position + c.PhysicsBody.Tm.Forward * SpawnDistance) with { Y = SpawnHeight };
        // The search is centred on the closest enemy, not on the character, so it covers a distant
        // group too. Without an enemy it falls back to the character's position.
        var center = CurrentRoom.GetClosestEnemyCharacter(c, lineOfSight: false)?.Position ?? c.Position;
        var enemies = CurrentRoom.GetEnemyCharactersWithinRadiusSortedByDistance(center, config.Radius, lineOfSight: false, c);
        // Stored before TellMidpoint is handed these parameters, so the count is already in them.
        ep.EnemiesAround = enemies.Count;
        // Only the player's own hero gets better at it.
        var level = Binder.GameState.Player.Characters.ActiveCharacter.Skills.GetFirstInstanceOfType(SkillType.Ricochet)?.Level ?? 0;
        var targets = ChooseTargets(enemies, config.BaseTargetCount + level, config.DuplicateTargetCount);
        TellMidpoint(c, SkillType.Ricochet, ep);

        var (damage, critted) = RollCrit(c, SkillDamage(c, SkillType.Ricochet));
        Projectile.Throw(c, new ProjectilePath.TrackedMultiple { SpawnWorlPt = from, TargetTms = targets, UseEasedPath = true }, new()
        {
            Type = ProjectileType.Shield,
            ProjectileRadius = 0.6f,
            ContactStepInterval = 0.01f,
            Speed = 35,
            Damage = damage,
            IsCriticalHit = critted,
            MaxLifetime = 10,
            ElementType = config.SharedData.Element,
            FromSkill = SkillType.Ricochet,
            StunChancePct = 30,
        });
        yield break;
    }

    /// <summary>Round by round, the nearest first.</summary>
    static List<Transform> ChooseTargets(List<Character> enemies, int count, int mostRepeats)
    {
        var targets = new List<Transform>(count);
        // Two enemies A and B, a count of 5 and one repeat give A, B, A, B, as the limit is 2 * 2.
        // Without enemies the limit is 0, so the modulo by zero is never reached.
        for (var i = 0; i < count && i < enemies.Count * (mostRepeats + 1); i++) targets.Add(enemies[i % enemies.Count].PhysicsBody.Tm);
        return targets;
    }
}
