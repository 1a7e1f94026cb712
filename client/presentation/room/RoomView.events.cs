/*
 * Links the events of the simulation to the figures and the camera. OnEnable subscribes the
 * handlers, among them those for loading, spawning and death. The usual handler looks up the
 * figure of its character and passes the event on; a character without a figure is skipped.
 * Critical hits, skills, perks and blinks also reach RoomCamera. Changes to equipment, looks and
 * boosts go through CharacterView.Shown instead, where figures in menus are found as well.
 */
namespace View;

// Each event finds the figure that it concerns.
partial class RoomView
{
    /// <summary>Both stand still for a moment in which a critical blow lands; the fight goes on.</summary>
    const float CriticalHold = 0.06f;

    protected override void OnEnable()
    {
        Hear(On.GameplayLoadingStarted, OnGameplayLoadingStarted);
        Hear(On.GameplayStarted, OnGameplayStarted);
        Hear(On.GameplayEnded, OnGameplayEnded);
        Hear(On.GameplayStateChanged, OnGameplayStateChanged);
        Hear(On.CharacterSpawned, OnCharacterSpawned);
        Hear(On.CharacterKilled, OnCharacterKilled);
        Hear(On.CharacterRevived, OnCharacterRevived);
        // Bound straight to the method that also clears up at the end of a floor.
        Hear(On.CharacterPreDestroyed, RemoveCharacterView);
        Hear(On.ToySpawned, OnToySpawned);
        Hear(On.ToyPreDestroy, OnToyPreDestroy);
        Hear(On.CharacterDealtDamage, OnCharacterDealtDamage);
        Hear(On.CharacterTargetUpdated, OnCharacterTargetUpdated);
        Hear(On.CharacterMeleeAttackStarted, OnCharacterMeleeAttackStarted);
        Hear(On.CharacterMeleeAttackContact, OnCharacterMeleeAttackContact);
        Hear(On.CharacterMeleeAttackEnded, OnCharacterMeleeAttackEnded);
        Hear(On.CharacterRangedAttackStarted, OnCharacterRangedAttackStarted);
        Hear(On.CharacterInterrupted, OnCharacterInterrupted);
        Hear(On.CharacterAttackStopped, OnCharacterAttackStopped);
        Hear(On.SkillActivated, OnSkillActivated);
        Hear(On.SkillBuildupCompleted, OnSkillBuildupCompleted);
        Hear(On.SkillExecutionMidpoint, OnSkillExecutionMidpoint);
        Hear(On.SkillExecuted, OnSkillExecuted);
        Hear(On.SkillStopped, OnSkillStopped);
        Hear(On.BuffStarted, OnBuffStarted);
        Hear(On.BuffEnded, OnBuffEnded);
        Hear(On.CharacterConditionPushed, OnCharacterConditionPushed);
        Hear(On.CharacterConditionPopped, OnCharacterConditionPopped);
        Hear(On.CharacterPreBlink, OnCharacterPreBlink);
        Hear(On.CharacterBlinked, OnCharacterBlinked);
        Hear(On.CharacterFormChanged, OnCharacterFormChanged);
        Hear(On.ToyActivationStarted, OnToyActivationStarted);
        Hear(On.SpecialPerkProcced, OnSpecialPerkProcced);
        Hear(On.RoomCompleted, OnRoomCompleted);
        Hear(On.ItemEquipped, OnItemEquipped);
        Hear(On.ItemCosmeticChanged, OnItemCosmeticChanged);
        // This handler takes no arguments, and the overload wants handler and event the other way
        // round.
        Hear(OnCharacterCustomized, On.CharacterCustomized);
        // Start and end need the same refresh, so one handler serves both.
        Hear(On.BoostStarted, OnBoostChanged);
        Hear(On.BoostEnded, OnBoostChanged);
    }

    void OnGameplayStateChanged(GameplayState previousState, GameplayState currentState)
    {
        // Only the step into ACTION counts; other changes leave the trails alone.
        if (currentState != GameplayState.ACTION) return;
        foreach (var view in m_characterViews) view.RefreshSprintTrail();
    }

    void OnCharacterDealtDamage(Hit hit)
    {
        // Silent hits and those of zero or less show nothing: no reaction of the figure and no
        // shake.
        if (hit.Silent || hit.Amount <= 0) return;

        GetCharacterViewForCharacter(hit.Target)?.OnDamaged(hit);
        // The target's figure reacts to any hit that gets this far, the camera only to the main
        // hero's critical ones.
        if (hit is { Critted: true, Source.IsMainHero: true }) RoomCamera.OnHeroCrit(hit.Source, hit.From);
    }

    void OnCharacterTargetUpdated(Character character, Character oldTarget)
    {
        if (character.TargetCharacter != null) GetCharacterViewForCharacter(character)?.OnTargetFound();
    }

    void OnCharacterMeleeAttackStarted(Character source, Character target, bool crit, SkillType fromSkill) =>
        GetCharacterViewForCharacter(source)?.OnMeleeAttackStarted(target, crit, fromSkill);

    void OnCharacterMeleeAttackContact(Character character, Vector3 contactWorldPt, bool critted)
    {
        GetCharacterViewForCharacter(character)?.OnMeleeAttackContact(contactWorldPt, critted);
        // The contact is passed on for everybody, but only a hero's critical blow makes the pair
        // hold.
        if (!critted || !character.IsHero) return;

        Hold(character);
        // Without a target the lookup gives null, and only the hero holds.
        Hold(character.TargetCharacter);

        // Only a ClipAnimator can hold; with another animator the cast gives null and nothing
        // happens. At 60 frames a second the hold lasts about four.
        void Hold(Character? one) => (GetCharacterViewForCharacter(one)?.Animator as ClipAnimator)?.Hold(CriticalHold);
    }

    void OnCharacterMeleeAttackEnded(Character source, Character target, Vector3 contactWorldPt, int killCount) => GetCharacterViewForCharacter(source)?.SmoothStopWeaponTrail();
    void OnCharacterRangedAttackStarted(Character source, Vector3 targetWorldPt, bool crit) => GetCharacterViewForCharacter(source)?.OnRangedAttackStarted(crit);
    void OnCharacterInterrupted(Character character, bool stopSkills) => GetCharacterViewForCharacter(character)?.SetWeaponTrailActive(false);
    void OnCharacterAttackStopped(Character character) => GetCharacterViewForCharacter(character)?.SetWeaponTrailActive(false);

    void OnSkillActivated(Character character, SkillType skill, float buildupTime, SkillExecutionParameters parameters) =>
        GetCharacterViewForCharacter(character)?.OnSkillActivated(skill, buildupTime, parameters);

    void OnSkillBuildupCompleted(Character character, SkillType skill, SkillExecutionParameters parameters) =>
        GetCharacterViewForCharacter(character)?.OnSkillBuildupCompleted(skill, parameters);

    void OnSkillExecutionMidpoint(Character character, SkillType skill, SkillExecutionParameters parameters)
    {
        if (character == null) return;

        // A skill that takes hold of several names each in turn.
        var victim = parameters.TargetCharacter is { } named && named != character ? named : character.TargetCharacter;
        // The victim is the named target, or the caster's own when none is named or the caster is
        // named himself. The victim's figure is told before the caster's.
        if (victim != character) GetCharacterViewForCharacter(victim)?.OnSkillSuffered(character, skill);
        GetCharacterViewForCharacter(character)?.OnSkillExecutionMidpoint(skill, parameters);
        // The camera is told even when neither has a figure, as shakes go by the skill and its
        // caster.
        RoomCamera.OnSkill(Cue.Midpoint, new(character, skill, parameters));
    }

    void OnSkillExecuted(Character character, SkillType skill, SkillExecutionParameters parameters)
    {
        GetCharacterViewForCharacter(character)?.OnSkillExecuted();
        // The cue sets this apart from the midpoint, so that a skill's shake comes at its own
        // moment.
        RoomCamera.OnSkill(Cue.Executed, new(character, skill, parameters));
    }

    void OnSkillStopped(Character character, SkillType skill) => GetCharacterViewForCharacter(character)?.OnSkillStopped(skill);
    void OnBuffStarted(Character character, Buff buff) => GetCharacterViewForCharacter(character)?.OnBuffStarted(buff);
    void OnBuffEnded(Character character, Buff buff) => GetCharacterViewForCharacter(character)?.RefreshSprintTrail();
    void OnCharacterConditionPushed(Character character, CharacterConditionType condition) => GetCharacterViewForCharacter(character)?.OnConditionPushed(condition);
    void OnCharacterConditionPopped(Character character, CharacterConditionType condition) => GetCharacterViewForCharacter(character)?.OnConditionPopped(condition);

    void OnCharacterPreBlink(Character character, Vector3 target)
    {
        GetCharacterViewForCharacter(character)?.StopTrails();
        // With no target the camera waits where it is while the hero jumps; OnCharacterBlinked
        // then starts the glide from there.
        if (character.IsMainHero) RoomCamera.SetCameraModeTarget(null);
    }

    void OnCharacterBlinked(Character character, Vector3 target)
    {
        if (character.IsMainHero) RoomCamera.FollowBlink(character);
    }

    void OnCharacterFormChanged(Character character, int currentForm, bool silent) => GetCharacterViewForCharacter(character)?.OnFormChanged();
    void OnToyActivationStarted(Toy toy, Character character, SkillType withSkill) => GetCharacterViewForCharacter(character)?.OnToyActivationStarted(toy);

    void OnSpecialPerkProcced(Character character, PerkType perk, Vector3 worldPos, object payload)
    {
        RoomCamera.OnPerk(character, perk);
        // The character's own figure hears it with ofOwner false, and then the figures of those
        // that the character owns hear it with true.
        GetCharacterViewForCharacter(character)?.OnSpecialPerkProcced(perk, ofOwner: false);
        foreach (var view in m_characterViews)
            if (view.Character!.OwningCharacter == character) view.OnSpecialPerkProcced(perk, ofOwner: true);
    }

    void OnRoomCompleted(Room room)
    {
        foreach (var view in m_characterViews) view.OnRoomCompleted(room);
    }

    void OnItemEquipped(CharacterInstance character, ItemInstance item, ItemInstance replaced, bool isFirstEquip)
    {
        // Matched by instance among the shown figures, since the same hero can stand in the room
        // and in a menu.
        foreach (var view in CharacterView.Shown)
            if (view.CharacterInstance == character) view.OnItemEquipped(item, isFirstEquip);
    }

    /// <summary>
    /// Null will do for the replaced item because OnItemEquipped does not read it. A new look is
    /// shown as if the item were put on again, but not for the first time.
    /// </summary>
    void OnItemCosmeticChanged(CharacterInstance character, ItemInstance item) => OnItemEquipped(character, item, null!, isFirstEquip: false);

    void OnCharacterCustomized()
    {
        // Figures in menus are refreshed whoever they show, in the room only that of the local
        // player.
        foreach (var view in CharacterView.Shown)
            if (view.IsMenuView || view.Character is { IsLocalPlayerCharacter: true }) view.OnCustomized();
    }

    void OnBoostChanged(CharacterInstance character, BoostInstance boost)
    {
        // Which boost it was, and whether it began or ended, is not passed on.
        foreach (var view in CharacterView.Shown)
            if (view.CharacterInstance == character) view.RefreshSpecialFx();
    }
}
