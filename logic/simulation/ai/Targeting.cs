/*
 * Chooses which enemy a character attacks, in a simple and a more careful way. Both first bring
 * the character's control point up to date, because GetTargetingArea takes the search radius and
 * centre from it. They then ask the room for the enemy with the highest threat and send a target
 * command only when a reason to switch holds. Simple ignores sight and may leave the character
 * with no target, while Complex keeps the old target when it finds no candidate.
 */
namespace GameLogic;

/// <summary>Whom to attack: the most dangerous enemy, from the character's own point of view.</summary>
public static class Targeting
{
    const int ConfusedSwitchChance = 10;
    const int SightMask = Layers.AllCharactersLayerMask | Layers.ObstacleLayerMask;

    static Room Room => Binder.GameState.ActiveDungeon.ActiveRoom;

    /// <summary>A radius of -1 is no limit.</summary>
    public static (float Radius, Vector3 Center) GetTargetingArea(Character character) => character.TargetControlPoint is { } point
        ? (point.GetRadius(), point.GetCenterWorldPt().ToXzVector3())
        : (-1, character.Position);

    /// <summary>True when it chose another target.</summary>
    public static bool Simple(Character character)
    {
        HeedControlPoint(character);
        var (radius, center) = GetTargetingArea(character);
        var candidate = Room.GetEnemyCharacterWithHighestThreat(character, lineOfSight: false, referenceWorldPt: center, withinRadius: radius);
        var target = character.TargetCharacter;
        // With no candidate, a target that is friendly or invisible is still given up, and the
        // command then sets null. A dead target is kept until there is a candidate. Equal threat
        // does not switch.
        var switches = target == null
            ? candidate != null || Wavers(character)
            : character.IsFriendlyTowards(target) || Wavers(character) || target.IsInvisible
                || candidate != null && (target.IsDead || candidate.GetThreat(character) > target.GetThreat(character));
        if (switches) CmdSetCharacterTarget.ExecuteStatic(character, candidate, character.ManualTargetPos);
        return switches;
    }

    /// <summary>Prefers whom it can see and nobody else attacks, and does not change its mind for little.</summary>
    public static bool Complex(Character character)
    {
        HeedControlPoint(character);
        var (radius, center) = GetTargetingArea(character);
        var isAssassin = character.Has(PerkType.AttackProcMarkAssassin);
        // The first of a pack, number 0, may share a target; those after it first look for one of
        // their own.
        var isFollower = character.OrderNumberWithinPack > 0;
        // Each search runs only if the one before found nobody: first in sight, then without
        // sight, and last without the exclusive, marked and charmed conditions, so a lone enemy is
        // still found.
        var candidate = Room.GetEnemyCharacterWithHighestThreat(
                character, lineOfSight: true, lineOfSightMask: SightMask, referenceWorldPt: center, withinRadius: radius, exclusiveTarget: isFollower,
                requireNonMarkedTarget: isAssassin, requireNonCharmedTarget: true)
            ?? Room.GetEnemyCharacterWithHighestThreat(
                character, lineOfSight: false, referenceWorldPt: center, withinRadius: radius, exclusiveTarget: isFollower,
                requireNonMarkedTarget: isAssassin, requireNonCharmedTarget: true)
            ?? Room.GetEnemyCharacterWithHighestThreat(character, lineOfSight: false, referenceWorldPt: center, withinRadius: radius);
        var target = character.TargetCharacter;
        if (candidate == null || candidate == target) return false;

        // One reason is enough. The extra 1 in the distance test stops flipping between enemies
        // about equally near: with the target at 6, a candidate must be nearer than 5.
        var switches = target == null || target.IsDead || target.IsInvisible || target.Charmed.IsActive
            || candidate.GetThreat(character) > target.GetThreat(character)
            || isAssassin && !candidate.Marked.IsActive
            || PhysicsUtil.DistBetween(character, target) > PhysicsUtil.DistBetween(character, candidate) + 1
            || !PhysicsUtil.LineOfSightCharacterToCharacter(character, target) && PhysicsUtil.LineOfSightCharacterToCharacter(character, candidate);
        if (switches) CmdSetCharacterTarget.ExecuteStatic(character, candidate, character.ManualTargetPos);
        return switches;
    }

    /// <summary>
    /// A chance of 10 in 100 on each call while confused; no roll is made otherwise.
    /// </summary>
    static bool Wavers(Character character) => character.Confused.IsActive && MathUtil.Proc0100(ConfusedSwitchChance, App.Binder.EngineRandom);

    static void HeedControlPoint(Character character)
    {
        var point = Room.GetControlPointWithHighestPriority(character);
        // Sends the command only on a change, not on every call.
        if (point != character.TargetControlPoint) CmdSetControlPointTarget.ExecuteStatic(character, point);
    }
}
