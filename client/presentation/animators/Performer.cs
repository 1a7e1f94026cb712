namespace View;

/// <summary>
/// Acts for one character, by movement or by voice. The room tells its view what happens to the character, and the view
/// tells it; it listens to nothing itself.
/// </summary>
public abstract class Performer : Component
{
    protected CharacterView View { get; private set; } = null!;

    /// <summary>Null in menus.</summary>
    protected Character? Character => View.Character;

    internal void Initialize(CharacterView view) => View = view;

    /// <summary>The view has got another character.</summary>
    public virtual void OnReset() { }
    public virtual void OnCleanup() { }
    public virtual void OnSetVisibility(bool visible) { }

    public virtual void OnSpawn() { }
    public virtual void OnKilled(Character? killer) { }
    public virtual void OnRevived() { }

    /// <summary>Greets the player, in menus.</summary>
    public virtual void OnIntro() { }

    /// <summary>It has somebody to fight.</summary>
    public virtual void OnTargetFound() { }
    public virtual void OnMeleeAttackStarted(Character target, bool critted, SkillType fromSkill) { }
    public virtual void OnMeleeAttackContact(Vector3 at, bool critted) { }
    public virtual void OnRangedAttackStarted(bool critted) { }
    public virtual void OnSkillActivated(SkillType skill, float buildupTime, SkillExecutionParameters parameters) { }
    public virtual void OnSkillBuildupCompleted(SkillType skill, SkillExecutionParameters parameters) { }
    public virtual void OnSkillExecutionMidpoint(SkillType skill, SkillExecutionParameters parameters) { }
    public virtual void OnSkillStopped(SkillType skill) { }

    /// <summary>The midpoint of somebody else's skill that is aimed at this character.</summary>
    public virtual void OnSkillSuffered(SkillType skill) { }
    public virtual void OnBuffStarted(Buff buff) { }
    public virtual void OnConditionPushed(CharacterConditionType condition) { }
    public virtual void OnConditionPopped(CharacterConditionType condition) { }
    public virtual void OnToyActivationStarted(Toy toy) { }

    /// <summary>A perk of the character itself, or of its owner.</summary>
    public virtual void OnSpecialPerkProcced(PerkType perk, bool ofOwner) { }
    public virtual void OnRoomCompleted(Room room) { }
    public virtual void OnGameplayEnded() { }
    public virtual void OnItemEquipped(ItemInstance item, bool isFirstEquip) { }
}
