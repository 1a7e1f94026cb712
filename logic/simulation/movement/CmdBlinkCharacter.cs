/*
 * Moves a character by setting its position, after an optional wait and between two optional
 * spins. The routine first stops the body, drops its target and interrupts what it was doing, then
 * picks a free spot, announces it, moves the body between two fixed steps and announces the
 * arrival.
 */
using System.Collections;
using Engine;

namespace GameLogic;

/// <summary>Takes a character from one place to another in no time.</summary>
public sealed class CmdBlinkCharacter(Character character, Vector3 targetWorldPt, float waitBefore, bool useSpinAnimation) : IGameplayCommand
{
    const float SpinDuration = 0.2f;

    public IEnumerator ExecuteRoutine()
    {
        var body = character.PhysicsBody;
        character.ExternallyControlled = true;
        CmdSetCharacterVelocityAndFacing.ExecuteStatic(character, Vector3.Zero, character.Facing);
        CmdSetCharacterTarget.ExecuteStatic(character, null, Vector3.Zero);
        CmdInterruptCharacter.ExecuteStatic(character, stopSkills: true);
        // An earlier blink that this one broke off has let go of the character.
        character.ExternallyControlled = true;
        if (waitBefore > 0) yield return Wait.Seconds(waitBefore);

        // Chosen only after the wait, so that whoever has stepped onto the target meanwhile is
        // taken into account.
        var spot = Binder.GameState.ActiveDungeon.ActiveRoom.CalculateNearestEmptySpot(targetWorldPt);
        Binder.EventBus.CharacterPreBlink(character, spot);
        if (useSpinAnimation) yield return body.SpinAroundRoutine(1, SpinDuration, Easing.Function.IN_CUBIC, counterclockwise: false);
        yield return Wait.FixedStep;
        body.Tm.Position = spot;
        yield return Wait.FixedStep;
        Binder.EventBus.CharacterBlinked(character, spot);
        if (useSpinAnimation) yield return body.SpinAroundRoutine(1, SpinDuration, Easing.Function.OUT_CUBIC, counterclockwise: false);
        // Without the spin, nothing else in this routine lets go of the character.
        character.ExternallyControlled = false;
    }
}
