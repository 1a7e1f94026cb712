/*
 * Turns events about a character into what its figure shows: trails, shadow, visibility, flash,
 * leaps, scale and worn items. A handler changes the figure itself first and, where they have a
 * part in the event, then tells Animator and Audio, either of which may be null. Skills switch
 * trails and shadow in OnSkillBuildupCompleted and OnSkillExecutionMidpoint; OnSkillExecuted and
 * OnSkillStopped clear the character trail and bring the shadow back, so whatever else a skill
 * turns on has to be undone on both ways out. Leaps only set a duration and height here, and
 * Follow plays them out frame by frame.
 */
namespace View;

// What the room tells a figure, it shows itself, and tells those who move it and speak for it.
partial class CharacterView
{
    const float TrailFade = 0.2f, TrampolineFlight = 0.9f, TrampolineHeight = 5;

    /// <summary>From which side the next sweeping blow comes.</summary>
    public bool AttackSideFlag { get; private set; }

    public void OnTargetFound()
    {
        Animator?.OnTargetFound();
        Audio?.OnTargetFound();
    }

    public void OnMeleeAttackStarted(Character target, bool critted, SkillType fromSkill)
    {
        SetWeaponTrailActive(true);
        Animator?.OnMeleeAttackStarted(target, critted, fromSkill);
        Audio?.OnMeleeAttackStarted(target, critted, fromSkill);
    }

    public void OnMeleeAttackContact(Vector3 at, bool critted)
    {
        Animator?.OnMeleeAttackContact(at, critted);
        Audio?.OnMeleeAttackContact(at, critted);
    }

    public void OnRangedAttackStarted(bool critted)
    {
        Animator?.OnRangedAttackStarted(critted);
        Audio?.OnRangedAttackStarted(critted);
    }

    public void OnSkillActivated(SkillType skill, float buildupTime, SkillExecutionParameters parameters)
    {
        Animator?.OnSkillActivated(skill, buildupTime, parameters);
        Audio?.OnSkillActivated(skill, buildupTime, parameters);
    }

    public void OnSkillBuildupCompleted(SkillType skill, SkillExecutionParameters parameters)
    {
        BeginSkill(skill, parameters);
        Animator?.OnSkillBuildupCompleted(skill, parameters);
        Audio?.OnSkillBuildupCompleted(skill, parameters);
    }

    void BeginSkill(SkillType skill, SkillExecutionParameters parameters)
    {
        Fly(Cue.BuiltUp, new(Character!, skill, parameters));
        switch (skill)
        {
            case SkillType.Leap: SetWeaponTrailActive(true); break;
            case SkillType.SmokeBomb: SpreadSmoke(SmokeBombSkill.GetConfig(Character!).Radius); break;
            // The guard covers both skills: with no enemies around, neither swaps the sprint trail
            // for the character trail.
            case SkillType.FlameDash or SkillType.Omnislash when parameters.EnemiesAround > 0:
                Show(CharacterTrail, true);
                Show(SprintTrail, false);
                break;
        }
        // Comes after the switch, so a skill whose shared config asks for the sprint trail gets it
        // at full strength even if the switch has just hidden it.
        if (ConfigGameplay.GetSharedSkillConfig(skill, Character!).ShowSprintTrailDuringExecution) RefreshSprintTrail(forceMaxStrength: true);
    }

    /// <summary>
    /// Starts the leaps that the skill's show lists for this cue. If several flights match, each
    /// Leap overwrites the one before, so the last in the list is the one seen.
    /// </summary>
    void Fly(Cue cue, in Cast cast)
    {
        foreach (var flight in SkillShow.Of(cast.Skill).Flights)
        {
            // A duration or height of 0 or less means no flight, and then the blade's trail is not
            // lit either.
            if (!flight.IsAt(cue, cast) || flight.Way(cast) is not (> 0 and var seconds, > 0 and var height)) continue;
            Leap(seconds, height);
            if (flight.ShowsBlade) SetWeaponTrailActive(true);
        }
    }

    public void OnSkillExecutionMidpoint(SkillType skill, SkillExecutionParameters parameters)
    {
        ContinueSkill(skill, parameters);
        Animator?.OnSkillExecutionMidpoint(skill, parameters);
        Audio?.OnSkillExecutionMidpoint(skill, parameters);
    }

    void ContinueSkill(SkillType skill, SkillExecutionParameters parameters)
    {
        Fly(Cue.Midpoint, new(Character!, skill, parameters));
        switch (skill, parameters.Phase)
        {
            // The trails stop in every phase, while the shadow depends on it: hidden at 2 and
            // below, shown from 3 on.
            case (SkillType.Frostfall or SkillType.GatheringFall, var phase):
                StopTrails();
                ShowShadow(phase > 2);
                break;
            case (SkillType.CleaveStrike, 0): AttackSideFlag = true; break;
            case (SkillType.SmokeBomb, _): StandInSmoke(); break;
            // Phase 1 hides the figure and phase 2 shows it again; other phases leave it as it is.
            case (SkillType.BlinkVanish, 1 or 2): SetVisibility(parameters.Phase == 2); break;
        }
    }

    /// <summary>Somebody's skill reaches this one.</summary>
    public void OnSkillSuffered(Character caster, SkillType skill)
    {
        // The type of the caster's config picks the motion, not the skill's name: a Lift hangs in
        // the air, a FishPunch goes up and down, and other configs move nothing here.
        switch (ConfigGameplay.GetSkillConfig(skill, caster))
        {
            case ConfigSkills.Lift lift: Lift(lift.LiftDuration, lift.LiftHeight); break;
            case ConfigSkills.FishPunch punch: Leap(punch.FlightDuration, punch.FlightHeight); break;
        }
        Animator?.OnSkillSuffered(skill);
        Audio?.OnSkillSuffered(skill);
    }

    /// <summary>
    /// The flag flips with each executed skill, so the next blow comes from the other side. The
    /// weapon trail fades over TrailFade seconds instead of being switched off.
    /// </summary>
    public void OnSkillExecuted()
    {
        SmoothStopWeaponTrail();
        Show(CharacterTrail, false);
        RefreshSprintTrail();
        ShowShadow(true);
        AttackSideFlag = !AttackSideFlag;
    }

    public void OnSkillStopped(SkillType skill)
    {
        Show(CharacterTrail, false);
        RefreshSprintTrail();
        ShowShadow(true);
        // A stop between phases 1 and 2 would otherwise leave the figure hidden.
        if (skill == SkillType.BlinkVanish) SetVisibility(true);
        Animator?.OnSkillStopped(skill);
        Audio?.OnSkillStopped(skill);
    }

    public void OnBuffStarted(Buff buff)
    {
        if (buff.AfflictsCondition == CharacterConditionType.Staggered) m_flash.Begin();
        RefreshSprintTrail();
        Animator?.OnBuffStarted(buff);
        Audio?.OnBuffStarted(buff);
    }

    public void OnConditionPushed(CharacterConditionType condition)
    {
        Animator?.OnConditionPushed(condition);
        Audio?.OnConditionPushed(condition);
    }

    public void OnConditionPopped(CharacterConditionType condition)
    {
        Animator?.OnConditionPopped(condition);
        Audio?.OnConditionPopped(condition);
    }

    public void OnKilled(Character? killer)
    {
        SetFlashMaterialsEnabled(false);
        // Ending the timer makes the flash colour clear until the next Begin, even if the last
        // blow landed a moment ago.
        m_flash.End();
        StandUpright();
        // FliesFrom has checked that there is a killer and an armature, so both can be used
        // without a test here and in Throw. The direction runs from the killer to the victim.
        if (FliesFrom(killer)) Throw(Character!.Position - killer!.Position);
        Animator?.OnKilled(killer);
        Audio?.OnKilled(killer);
    }

    public void OnRevived()
    {
        SetVisibility(true);
        Animator?.OnRevived();
    }

    public bool FliesFrom(Character? killer) => StaticConfiguration.RAGDOLLS_ENABLED && killer != null && ArmatureTm != null;

    /// <summary>Nothing moves it from now on but the blow.</summary>
    public void Throw(Vector3 attackDirection)
    {
        if (Animator != null) Animator.Enabled = false;
        // A Ragdoll left from an earlier death is used again. It remembers the pose the armature
        // had when it was first added, so the figure should be in its resting pose at the first
        // throw.
        ArmatureTm!.Object.GetOrAdd<Ragdoll>().Throw(attackDirection);
    }

    public void OnToyActivationStarted(Toy toy)
    {
        if (toy.Properties?.Type == ToyType.Trampoline) Leap(TrampolineFlight, TrampolineHeight);
        Animator?.OnToyActivationStarted(toy);
        Audio?.OnToyActivationStarted(toy);
    }

    public void OnSpecialPerkProcced(PerkType perk, bool ofOwner)
    {
        Animator?.OnSpecialPerkProcced(perk, ofOwner);
        Audio?.OnSpecialPerkProcced(perk, ofOwner);
    }

    public void OnRoomCompleted(Room room)
    {
        Animator?.OnRoomCompleted(room);
        Audio?.OnRoomCompleted(room);
    }

    public void OnGameplayEnded()
    {
        SetFlashMaterialsEnabled(false);
        StopTrails();
        Animator?.OnGameplayEnded();
        Audio?.OnGameplayEnded();
    }

    public void OnItemEquipped(ItemInstance item, bool isFirstEquip)
    {
        // Has to precede the change: a FlashMaterial puts back the materials it saved when it was
        // enabled, so a flash that ended after the change would bring the old ones back.
        SetFlashMaterialsEnabled(false);
        RefreshActiveAccessories(item.Template.Type);
        OnCustomized();
        Animator?.OnItemEquipped(item, isFirstEquip);
        Audio?.OnItemEquipped(item, isFirstEquip);
    }

    /// <summary>Hair, face or clothes are others now.</summary>
    public void OnCustomized()
    {
        SetFlashMaterialsEnabled(false);
        RefreshHair();
        RefreshFace();
        RefreshBodyMaterials();
    }

    /// <summary>
    /// Scale returns at once when the target is the same as before, so a form of equal size starts
    /// no motion; otherwise it eases from the size now shown.
    /// </summary>
    public void OnFormChanged() =>
        Scale(ConfigGameplay.GetCharacterVisualScale(GameLogic.Binder.GameState.ActiveDungeon, Character!), ConfigGameplay.VIEW_SCALE_MODIFIER_TRANSITION_DURATION);

    static void Show(WeaponTrail? trail, bool active)
    {
        // Acts only on a change, so a trail that is already running is not started afresh.
        if (trail == null || trail.IsActive == active) return;
        if (active) trail.Activate();
        else trail.Deactivate();
    }

    /// <summary>Who is high in the air has none.</summary>
    void ShowShadow(bool visible)
    {
        if (m_shadow != null) m_shadow.Object.ActiveSelf = visible;
    }

    public void StopTrails()
    {
        Show(CharacterTrail, false);
        Show(SprintTrail, false);
    }

    public void SetWeaponTrailActive(bool active)
    {
        if (!m_activeAccessoriesByType.TryGetValue(ItemType.Weapon, out var weapons)) return;
        foreach (var weapon in weapons) weapon.SetTrailActive(active);
    }

    public void SmoothStopWeaponTrail()
    {
        if (!m_activeAccessoriesByType.TryGetValue(ItemType.Weapon, out var weapons)) return;
        foreach (var weapon in weapons) weapon.SmoothStopTrail(TrailFade);
    }

    /// <summary>The faster he has become by his kills, the brighter his trail.</summary>
    public void RefreshSprintTrail(bool forceMaxStrength = false)
    {
        if (IsMenuView || SprintTrail == null || Character is not { } character) return;

        var isRushing = forceMaxStrength || character.IsExecutingSkillWithSprintTrailVisible;
        // Forced or rushing gives 1, no Sprint buff gives 0, and otherwise the buff's strength is
        // squared: 0.5 gives 0.25, so the trail stays faint until the buff is nearly full.
        var strength = isRushing ? 1 : character.CountBuffsWithId(BuffId.Sprint) == 0 ? 0 : Easing.Apply(character.GetSprintBuffStrength(), Easing.Function.IN_QUAD);
        Show(SprintTrail, strength > 0);
        SprintTrail.Color = GetColor().WithAlpha(strength);
    }

    public void RefreshSpecialFx()
    {
        if (CharacterInstance == null) return;

        Refresh(TournamentChampionFx, PerkType.TournamentChampion);
        Refresh(RumbleChampionFx, PerkType.RumbleChampion);

        void Refresh(PoolableParticleSystem? effect, PerkType perk)
        {
            if (effect == null) return;

            var isWanted = CharacterInstance.GetPerkInstanceCount(perk) > 0;
            // Can be called repeatedly: a live effect is not played again, and one that is already
            // fading is not told to fade twice.
            if (isWanted && !effect.IsAlive()) effect.ParticleSystem.Play();
            else if (!isWanted && effect.IsAlive() && !effect.IsFadingOut()) effect.StopAndFadeOut();
        }
    }
}
