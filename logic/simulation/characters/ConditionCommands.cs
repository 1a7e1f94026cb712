/*
 * Keeps conditions as counters on the character. A push raises ActiveCount and a pop lowers it,
 * and only the push that brings it to 1 runs the one-time effects in Begin. Push and pop send
 * their event each time, even if the condition was active before and still is. A form has no
 * counter: the last call wins.
 */
namespace GameLogic;

/// <summary>Lays a condition on a character. It holds until it was popped as often as it was pushed.</summary>
public static class CmdPushCharacterCondition
{
    public static void ExecuteStatic(Character targetCharacter, Character sourceCharacter, CharacterConditionType conditionType)
    {
        var condition = targetCharacter.GetCondition(conditionType);
        condition.ActiveCount++;
        condition.LifetimeTotal++;
        if (sourceCharacter is { IsHero: true }) condition.LifetimeTotalFromHero++;
        // Of two stuns only the first interrupts; after one pop the count is 1 and the stun still
        // holds.
        if (condition.ActiveCount == 1) Begin(targetCharacter, conditionType);
        Binder.EventBus.CharacterConditionPushed(targetCharacter, conditionType);
    }

    static void Begin(Character character, CharacterConditionType conditionType)
    {
        switch (conditionType)
        {
            case CharacterConditionType.Charm:
            case CharacterConditionType.Confusion:
            case CharacterConditionType.Panicked:
            case CharacterConditionType.Staggered:
            case CharacterConditionType.Stun:
            case CharacterConditionType.Bound:
                CmdInterruptCharacter.ExecuteStatic(character, stopSkills: true);
                CmdSetCharacterVelocityAndFacing.ExecuteStatic(character, Vector3.Zero, character.Facing);
                CmdSetCharacterTarget.ExecuteStatic(character, null, Vector3.Zero);
                break;
            // Only channeling is cut off; movement and target are left alone.
            case CharacterConditionType.Silenced:
                CmdStopChannelingSkills.ExecuteStatic(character);
                break;
        }
    }
}

public static class CmdPopCharacterCondition
{
    public static void ExecuteStatic(Character character, CharacterConditionType conditionType)
    {
        var condition = character.GetCondition(conditionType);
        // Held at 0, because at -1 the next push would only reach 0 and skip Begin.
        condition.ActiveCount = Math.Max(condition.ActiveCount - 1, 0);
        Binder.EventBus.CharacterConditionPopped(character, conditionType);
    }
}

public static class CmdChangeCharacterForm
{
    public static void ExecuteStatic(Character character, int newForm, bool silent)
    {
        character.ActiveForm = newForm;
        Binder.EventBus.CharacterFormChanged(character, newForm, silent);
    }
}
