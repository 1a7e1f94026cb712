/*
 * Shoots one big arrow along the character's facing. PreExecute picks the enemy with the highest
 * threat, in sight or not, and turns the character to it; ExecuteRoutine only follows that facing,
 * so the aim must be settled before. Without an enemy, PreExecute reports failure and turns
 * nobody.
 */
using System.Collections;
using static GameLogic.Casting;

namespace GameLogic;

/// <summary>An arrow that nothing stops.</summary>
[Skill(SkillType.PowerShot, Rank = 2)]
public static class PowerShotSkill
{
    const float FlightHeight = 0.5f, Lifetime = 10;

    public static bool IsWanted(DefaultChaseState chase) => true;

    public static void PreExecute(Character c, SkillExecutionParameters ep)
    {
        if (CurrentRoom.GetEnemyCharacterWithHighestThreat(c, lineOfSight: false) is not { } enemy)
        {
            ep.PreExecuteFailed = true;
            return;
        }
        Aim(c, enemy);
        Face(c, enemy.Position);
    }

    public static IEnumerator ExecuteRoutine(Character c, SkillExecutionParameters ep)
    {
        var config = Config<ConfigSkills.PowerShot>(SkillType.PowerShot, c);
        // The arrow starts CastDistance ahead, but at a fixed height, whatever the character's
        // own.
        Projectile.Throw(c, new ProjectilePath.Vector { Direction = c.Facing, SpawnWorlPt = (c.Position + c.Facing * config.CastDistance) with { Y = FlightHeight } }, new()
        {
            Type = ProjectileType.ArrowBig,
            ProjectileRadius = config.ProjectileRadius,
            Speed = config.ProjectileSpeed,
            Damage = c.GetSkillDamage(SkillType.PowerShot),
            MaxLifetime = Lifetime,
            ElementType = config.SharedData.Element,
            FromSkill = SkillType.PowerShot,
        });
        // Nothing is waited for; this only makes the method an iterator.
        yield break;
    }
}
