/*
 * A bat's dash at its prey, a single hit, and a flight back at a random slant. PreExecute finds
 * the prey, turns the bat and stores the direction, which ExecuteRoutine uses for both flights.
 * Settings depend on the bat's element, and the same trigger range limits both the wish to dash
 * and the search for prey.
 */
using System.Collections;
using Engine;
using static GameLogic.Casting;

namespace GameLogic;

/// <summary>Bites in passing, and flutters back.</summary>
[Skill(SkillType.BatDash, Rank = 1)]
public static class BatDashSkill
{
    /// <summary>
    /// Any element without a case of its own gets the default set.
    /// </summary>
    public static ConfigSkills.BatDash GetConfig(Character c) => c.GetElement() switch
    {
        ElementType.Fire => ConfigSkills.Instance.BatDashFire,
        ElementType.Frost => ConfigSkills.Instance.BatDashFrost,
        ElementType.Void => ConfigSkills.Instance.BatDashVoid,
        _ => ConfigSkills.Instance.BatDashDefault,
    };

    /// <summary>Bats dash one after another.</summary>
    public static bool IsWanted(DefaultChaseState chase) =>
        CurrentRoom.CountFriendlyCharactersExecutingSkill(chase.Character) == 0 && chase.DistanceToTarget < GetConfig(chase.Character).TriggerRange;

    public static void PreExecute(Character c, SkillExecutionParameters ep)
    {
        if (c.TargetCharacter == null && CurrentRoom.GetEnemyCharacterWithHighestThreat(c, lineOfSight: true, withinRadius: GetConfig(c).TriggerRange) is { } prey) Aim(c, prey);
        if (c.TargetCharacter is { } target) Face(c, target.Position);
        else ep.PreExecuteFailed = true;
        // Read after Face, so the dash follows the new facing and not the one before the turn.
        ep.MovementDir = c.Facing;
    }

    public static IEnumerator ExecuteRoutine(Character c, SkillExecutionParameters ep)
    {
        var config = GetConfig(c);
        // Set before the dash, which goes through characters; contact is found by the overlap test
        // in the callback instead.
        c.PhysicsBody.Object.Layer = Layers.IGNORE_CHARACTERS;
        var hasHit = false;
        yield return Dash(c, ep.MovementDir * config.MovementForce, config.DragPerSecond, (_, _) => hasHit = PhysicsUtil.CharactersOverlap(c, c.TargetCharacter, 0));
        // A miss ends the skill here, without a flight back.
        if (!hasHit) yield break;

        Hit(c, c.TargetCharacter, c.GetSkillDamage(SkillType.BatDash), SourceOf(c, SkillType.BatDash));
        TellMidpoint(c, SkillType.BatDash, ep);
        Stand(c);
        // Lets one fixed step pass between standing still and the second dash.
        yield return Wait.FixedStep;

        // A drawn size of 30 becomes 30 or -30, so the bat veers to either side.
        var angle = config.ReturnAngle.GetRandom(Rand) * MathUtil.RandomSign(Rand);
        var forward = Vector3.Transform(ep.MovementDir, Rotations.Euler(0, angle, 0));
        // The bat moves against forward but keeps facing along it, so it flies backwards with its
        // eyes roughly on the prey.
        yield return Dash(c, -forward * config.ReturnMovementForce, config.ReturnDragPerSecond, facing: forward);
    }
}
