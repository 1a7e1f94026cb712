/*
 * Changes a character's speed, facing, targets and waypoint at once, within the caller's step. The
 * target commands compare with the old value first and raise events only on a change, so a caller
 * may repeat them freely. A manual waypoint is passed on as a target point without a target
 * character, and PathPlanner then walks to that point.
 */
namespace GameLogic;

/// <summary>Gives a character its speed, and the direction in which it looks.</summary>
public static class CmdSetCharacterVelocityAndFacing
{
    public static void ExecuteStatic(Character character, Vector3 velocity, Vector3 facing)
    {
        character.Velocity = velocity;
        // A facing of (0, 0, 4) is stored as (0, 0, 1). One too short to have a direction becomes
        // zero, which PhysicsBody reads as no wish to turn.
        character.Facing = facing.Length() is > 1e-5f and var length ? facing / length : Vector3.Zero;
    }
}

/// <summary>Chooses whom a character attacks, or a point that it walks to.</summary>
public static class CmdSetCharacterTarget
{
    public static void ExecuteStatic(Character character, Character targetCharacter, Vector3 manualTargetPos)
    {
        var pointChanged = (manualTargetPos - character.ManualTargetPos).LengthSquared() >= 1e-10f;
        var oldTarget = character.TargetCharacter;
        if (targetCharacter == oldTarget && !pointChanged) return;

        if (character.PhysicsBody.ShowDebugInfo)
            character.PhysicsBody.Trace($"CmdSetCharacterTarget() targetCharacter={targetCharacter?.PhysicsBody.Object.Name ?? "none"} manualTargetPos={manualTargetPos}");
        (character.TargetCharacter, character.ManualTargetPos) = (targetCharacter, manualTargetPos);
        // Raised for a new point too, even if the target character stays the same: PathingSystem
        // hears it and asks for a new path.
        Binder.EventBus.CharacterTargetUpdated(character, oldTarget);
        if (pointChanged) Binder.EventBus.CharacterManualTargetUpdated(character, manualTargetPos);
    }
}

public static class CmdSetControlPointTarget
{
    public static void ExecuteStatic(Character character, DungeonControlPoint targetControlPoint)
    {
        var oldTarget = character.TargetControlPoint;
        if (targetControlPoint == oldTarget) return;

        character.TargetControlPoint = targetControlPoint;
        Binder.EventBus.CharacterControlPointTargetUpdated(character, oldTarget);
    }
}

/// <summary>Sends a character to a point that the player chose; whom it attacked is forgotten.</summary>
public static class CmdAssignManualWaypoint
{
    public static void ExecuteStatic(Character character, Vector3 waypointWorldPos)
    {
        // Less than 0.00001 away counts as the same point, and then the attack target stays as
        // well.
        if ((waypointWorldPos - character.ManualWaypoint).LengthSquared() < 1e-10f) return;

        character.ManualWaypoint = waypointWorldPos;
        CmdSetCharacterTarget.ExecuteStatic(character, null, waypointWorldPos);
    }
}
