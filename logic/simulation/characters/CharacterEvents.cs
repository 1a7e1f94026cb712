/*
 * Declares the messages by which the simulation tells others what became of a character: spawning,
 * targets, conditions, gains, buffs and upgrades. They are public partial methods, so C# demands
 * an implementing declaration with the same signature for each, and a changed parameter list must
 * be changed there and at the callers too. The spawning system both raises such messages and
 * listens to them.
 */
namespace GameLogic;

/// <summary>What happens to a character.</summary>
partial class EventBus
{
    public partial void CharacterSpawnStarted(Character character);
    public partial void CharacterSpawned(Character character);
    /// <summary>
    /// Raised once per pack, after its last member has had its fixed step and before a burst flies
    /// apart. A pack that is broken off does not raise it.
    /// </summary>
    public partial void MonsterPackSpawned(Vector3 spawnWorldPt);
    public partial void CharacterPreDestroyed(Character character);
    /// <summary>
    /// The spawning system answers this for heroes by refreshing their summons and pets.
    /// </summary>
    public partial void CharacterRevived(Character character, bool reviveInPlace, float normalizedHpGain, PerkType fromPerk);
    public partial void CharacterInterrupted(Character character, bool stopSkills);

    /// <summary>
    /// Carries the former target, which a listener could not otherwise learn from the message.
    /// </summary>
    public partial void CharacterTargetUpdated(Character character, Character oldTarget);
    public partial void CharacterManualTargetUpdated(Character character, Vector3 targetWorldPt);
    public partial void CharacterControlPointTargetUpdated(Character character, DungeonControlPoint oldTarget);
    public partial void CharacterConditionPushed(Character character, CharacterConditionType conditionType);
    public partial void CharacterConditionPopped(Character character, CharacterConditionType conditionType);
    public partial void CharacterPreBlink(Character character, Vector3 target);
    public partial void CharacterBlinked(Character character, Vector3 target);
    public partial void CharacterFormChanged(Character character, int currentForm, bool silent);

    public partial void CharacterHpGained(Character character, double amount, double initHealth, bool silent);
    public partial void CharacterSpGained(Character character, double amount, bool silent);
    public partial void SpReseted(Character character);
    public partial void CharacterManaGained(Character character, int amount, int amountOverflow, bool silent, PerkType fromPerk);
    public partial void FocusGained(Character character, int amount, PerkType fromPerk);
    public partial void FocusRefreshed(Character character);
    public partial void FuelGained(Character character, int amount, PerkType fromPerk);
    public partial void SoulsGained(Character character, int amount, PerkType fromPerk);

    public partial void BuffStarted(Character character, Buff buff);
    public partial void BuffRefreshed(Character character, Buff buff);
    public partial void BuffPreEnd(Character character, Buff buff);
    public partial void BuffEnded(Character character, Buff buff);

    public partial void CharacterUnlocked(Character character);
    public partial void CharacterUpgraded(Character character);
}
