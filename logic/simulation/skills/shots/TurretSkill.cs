/*
 * Spawns a turret on the character's team and then rests for half a second. The direction comes
 * from a given position, else from the current target, else from ManualOrForward. The turret gets
 * its lifetime from its template, not from the skill's settings.
 */
using System.Collections;
using Engine;
using static GameLogic.Casting;
using static GameLogic.Shooting;

namespace GameLogic;

/// <summary>Sets up a turret that shoots by itself for a while.</summary>
[Skill(SkillType.Turret)]
public static class TurretSkill
{
    const float Height = 0.2f, Rest = 0.5f;

    public static IEnumerator ExecuteRoutine(Character c, SkillExecutionParameters ep)
    {
        var point = ep.TargetWorldPos ?? c.TargetCharacter?.Position;
        var ahead = point is { } there ? GroundDirection(c.Position, there) : ManualOrForward(c);
        // SpawnDistance is only a wish: the nearest empty spot to that point is taken.
        var spot = CurrentRoom.CalculateNearestEmptySpot(c.Position + ahead * Config<ConfigSkills.Turret>(SkillType.Turret, c).SpawnDistance) with { Y = Height };
        // Comes before the spawn, which takes the turret's rotation from the character's facing.
        Face(c, spot);
        var template = SupportCharacters.Support002;
        CmdSpawnCharacter.ExecuteStatic(new()
        {
            CharacterTemplate = template,
            SpawnWorldPos = spot,
            SpawnWorldRot = Rotations.Look(c.Facing),
            CharacterType = CharacterType.Support,
            Team = c.Team,
            LimitedLifetimeSeconds = template.LimitedLifetimeSeconds,
            // It is as strong as its owner.
            OwningCharacter = c,
        });
        yield return TimeUtil.WaitForFixedSeconds(Rest);
    }
}
