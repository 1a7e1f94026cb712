/*
 * Picks another place for a character to fight from in the active room and orders it there. Each
 * public method returns false, with no order given, when it does not apply, and true once it has
 * sent the character off. Wanted points go through FreeSpotAt, so the order names an empty spot
 * near the point and not the point itself. Walking goes through SendTo; Bodyguard may blink
 * instead and reports that in didBlink.
 */
using Engine;

namespace GameLogic;

/// <summary>Other places to fight from.</summary>
public static class Positioning
{
    const int Attempts = 5;
    const float SpotRadius = 0.25f, GuardOffset = 1.25f, GuardStep = 0.3f;

    static Room Room => Binder.GameState.ActiveDungeon.ActiveRoom;

    static bool IsBusy(Character character) => character.IsAttacking || character.IsExecutingSkill();
    static Vector3 FreeSpotAt(Vector3 wanted) => Room.CalculateNearestEmptySpot(wanted, emptySpotRadius: SpotRadius);
    static void SendTo(Character character, Vector3 spot) => CmdSetCharacterTarget.ExecuteStatic(character, null, spot);

    /// <summary>Somewhere on its side of the target, from where it sees it.</summary>
    public static bool RepositionAfterAttack(Character character)
    {
        if (IsBusy(character)) return false;

        var target = character.TargetCharacter;
        // With an attack range of 8 the step is 6 to 8 long. It is measured from where the
        // character stands, not from the target.
        var distance = character.GetAttackRange() * Chance.Range(0.75f, 1f);
        // Without a target it backs away from where it faces.
        var direction = target != null ? PhysicsUtil.DirectionTo(target, character) : -character.PhysicsBody.Tm.Forward;
        for (var i = 0; i < Attempts; i++)
        {
            var spot = FreeSpotAt(character.Position + Vector3.Transform(direction, Rotations.Euler(0, Chance.Range(-90f, 90f), 0)) * distance);
            // A spot without sight of the target, or of the character's own place when there is no
            // target, costs one of the attempts.
            if (!(target != null ? PhysicsUtil.LineOfSightToCharacter(spot, target) : PhysicsUtil.LineOfSightToWorldPos(spot, character.Position))) continue;

            SendTo(character, spot);
            return true;
        }
        return false;
    }

    public static bool FlankOpponent(Character character)
    {
        if (character.TargetCharacter is not { } target || IsBusy(character)) return false;

        var side = MathUtil.Proc0100(50, Binder.EngineRandom) ? 1 : -1;
        SendTo(character, FreeSpotAt(target.Position + target.PhysicsBody.Tm.Right * side * character.GetAttackRange()));
        return true;
    }

    /// <summary>Keeps near the hero who leads.</summary>
    public static bool Bodyguard(Character character, float leaderMaxDistance, out bool didBlink)
    {
        didBlink = false;
        if (Room.GetFirstAliveHeroLeaderOrDefault(character.Team) is not { } leader || leader == character) return false;
        // The leader's own attack range widens the leash: with a limit of 3 and a range of 8, the
        // guard stays put up to 8.
        if (PhysicsUtil.DistBetween(character, leader) <= MathF.Max(leaderMaxDistance, leader.GetAttackRange())) return false;

        var body = leader.PhysicsBody.Tm;
        // Even and odd pack numbers take opposite sides, so that guards do not all want one spot.
        var side = character.OrderNumberWithinPack % 2 == 0 ? GuardOffset : -GuardOffset;
        var spot = FreeSpotAt(body.Position + body.Forward * 0.5f + body.Right * side);
        didBlink = character.CanBlink(spot);
        if (didBlink) Binder.GameplaySystem.BlinkCharacter(character, spot, useSpinAnimation: true);
        else SendTo(character, Vector3.Lerp(character.Position, spot, GuardStep));
        return true;
    }
}
