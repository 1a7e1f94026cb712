/*
 * Keeps cooldowns, charge gauges and the player's mana, fuel, focus and souls in step with the
 * events of a fight. OnEnable subscribes a handler to each event through Hear, and the handlers
 * work from the event's arguments and from counters, gauges and timers stored on the characters. A
 * cast passes through two of them: charges and cooldown are settled when the build-up completes,
 * the gauge is emptied when the skill is executed. Kills fill the gauge again.
 */
namespace GameLogic;

// What happens in a fight and bears on skills.
partial class SkillSystem
{
    protected override void OnEnable()
    {
        Hear(On.GameplayStarted, OnGameplayStarted);
        Hear(On.SkillBuildupCompleted, OnSkillBuildupCompleted);
        Hear(On.SkillExecuted, OnSkillExecuted);
        Hear(On.MultikillTriggered, OnMultikillTriggered);
        Hear(On.CharacterDealtDamage, OnCharacterDealtDamage);
        Hear(On.CharacterKilled, OnCharacterKilled);
        Hear(On.ToyActivated, OnToyActivated);
        Hear(On.SkillsChanged, OnSkillsChanged);
    }

    void OnGameplayStarted(ActiveDungeon activeDungeon)
    {
        // A seamless transition leaves the meters as they were. Otherwise mana, fuel and souls
        // start full and focus starts empty.
        if (activeDungeon.SeamlessTransition || activeDungeon.PlayerCharacter is not { } player) return;
        (player.CurrentMana, player.CurrentFuel, player.CurrentFocus, player.CurrentSouls) = (player.GetMaxMana(), player.GetMaxFuel(), 0, player.GetMaxSouls());
    }

    /// <summary>A skill with charges rests only after the last one.</summary>
    void OnSkillBuildupCompleted(Character character, SkillType skillType, SkillExecutionParameters parameters)
    {
        // Skills on a charge gauge leave here, so this handler counts no charges for them and
        // starts no cooldown.
        if (Binder.GameState.ActiveDungeon is not { } dungeon || ConfigGameplay.GetSharedSkillConfig(skillType, character).UsesChargeGauge) return;

        IncreaseSkillActivationCounter(character, skillType);
        // The counter already includes this cast. With 2 extra charges the first two casts give 2
        // < 1 and 2 < 2, both false; the third gives 2 < 3, starts the cooldown and sets the
        // counter back to 0. A cast with NoCooldown still counts.
        if (character.GetSkillExtraCharges(skillType) < character.SkillActivationCountersSinceCooldown[skillType] && !parameters.NoCooldown
            && !(character.IsHero && dungeon.IsDebugDungeon))
        {
            ActivateCooldownForSkill(character, skillType);
            character.SkillActivationCountersSinceCooldown[skillType] = 0;
        }
        character.LastSkillActivation = skillType;
    }

    void OnSkillExecuted(Character character, SkillType skillType, SkillExecutionParameters parameters)
    {
        if (character.SkillGauges?.ContainsKey(skillType) == true && ConfigGameplay.GetSharedSkillConfig(skillType, character).UsesChargeGauge) character.SkillGauges[skillType] = 0;
        // Rolled only if this cast cost fuel and left the hero at 0. Half the maximum comes back,
        // with an odd unit rounded in his favour: a maximum of 5 gives 3.
        if (parameters.FuelCost > 0 && character is { IsHero: true, CurrentFuel: 0 } && MathUtil.Proc0100(character.Strength(PerkType.FuelRecharge), Binder.EngineRandom))
            CmdGainFuel.ExecuteStatic(character, (character.GetMaxFuel() + 1) / 2, PerkType.FuelRecharge);
    }

    void OnMultikillTriggered(Character character, int killCount)
    {
        if (character.IsHero && MathUtil.Proc0100(character.Strength(PerkType.MultikillCooldownReset), Binder.EngineRandom)) EndSkillCooldownTimers(character);
    }

    void OnCharacterDealtDamage(Hit hit)
    {
        // With a TriggerFrequency of 3, cleaves at counter 3, 6 and 9 get through and shorten each
        // cooldown timer by the perk's strength.
        if (hit.Source is not { IsHero: true } hero || !hit.From.Cleave || !hero.Has(PerkType.ClassWarriorPassiveUpgrade2)
            || hero.AttackSourceCounter % ConfigPerks.ClassWarriorPassive.TriggerFrequency != 0) return;
        for (var i = 0; i < hero.SkillCooldownTimers.Count; i++) hero.SkillCooldownTimers.ValueAt(i).AddAndClamp(-hero.Strength(PerkType.ClassWarriorPassiveUpgrade2));
    }

    void OnToyActivated(Toy toy, Character character, SkillType withSkill)
    {
        // Strength is a percentage, and the cast to int drops the fraction: 5 percent of 50 mana
        // is 2.5 and gives 2.
        if (character is { IsInHeroTeam: true } && toy.IsBox && character.Has(PerkType.BoxBreakerMana))
            CmdGainMana.ExecuteStatic(character, (int)(character.Strength(PerkType.BoxBreakerMana) * 0.01 * character.GetMaxMana()), silent: false, PerkType.BoxBreakerMana);
    }

    void OnCharacterKilled(Character target, Character killer, bool critted, DamageSource fromSource)
    {
        if (Binder.GameState.ActiveDungeon is not { } dungeon) return;
        // Stands before the state check, so a kill by anyone on the team fills the player's gauge
        // even outside ACTION.
        if (killer is { IsInHeroTeam: true }) FillGauge(dungeon.PlayerCharacter);
        if (dungeon.CurrentGameplayState != GameplayState.ACTION) return;

        if (!target.IsInHeroTeam && target.HasSkill(SkillType.SpiderSpawner)) SpiderSpawnerSkill.ExecuteStatic(target, new());
        if (killer is { IsHero: true } && target.ConditionsActiveAtTimeOfDeath.Contains(CharacterConditionType.Poisoned) && killer.IsSetActive(PerkType.SetMiasma, 1))
            PoisonExplosionSkill.ExecuteStatic(killer, new() { TargetWorldPos = target.PositionAtTimeOfDeath });
        if (target.OwningCharacter != null && target.Source == ConfigSkills.Instance.ShiftDefault)
            ShiftSkill.Explode(target.OwningCharacter, new() { TargetWorldPos = target.PositionAtTimeOfDeath });
    }

    void FillGauge(Character player)
    {
        if (player?.CharacterInstance.Skills.GetFirstEquippedSkillUsingChargeGauge() is null or SkillType.NONE) return;

        var skill = player.CharacterInstance.Skills.GetFirstEquippedSkillUsingChargeGauge();
        if (Binder.BuffSystem.HasBuffFromSkill(player, skill)) return;
        player.SkillGauges ??= [];
        // A kill is worth 1 plus the perk's strength: at strength 2 a gauge at 4 goes to 7.
        player.SkillGauges[skill] = player.SkillGauges.GetValueOrDefault(skill) + 1 + player.Strength(PerkType.SkillUpgradeRageFillRate);
    }

    void OnSkillsChanged(SkillType equippedSkill, SkillType unequippedSkill, bool quickSwitch)
    {
        if (Binder.GameState.ActiveDungeon is not { PlayerCharacter: { } player } dungeon) return;

        if (equippedSkill != SkillType.NONE && unequippedSkill != SkillType.NONE) Exchange(player, ConfigSkills.GetDefaultSharedData(unequippedSkill), equippedSkill);
        if (!player.HasSkill(SkillType.Bane)) dungeon.ActiveRoom.DestroyAllAreaEffects(AreaEffectType.Bane);
    }

    /// <summary>Nobody gets round a cooldown or a meter by changing skills.</summary>
    void Exchange(Character player, ConfigSkills.SharedData old, SkillType equipped)
    {
        var skill = ConfigSkills.GetDefaultSharedData(equipped);
        if (skill.Slot != old.Slot) return;

        if (old.Cooldown == 0 && skill.Cooldown > 0) ActivateCooldownForSkill(player, equipped);
        // A negative gain of the whole amount empties the meter. If the old skill showed that
        // meter too, the amount is kept.
        if (!old.ShowFuelMeterOnButton && skill.ShowFuelMeterOnButton) CmdGainFuel.ExecuteStatic(player, -player.CurrentFuel, PerkType.NONE);
        if (!old.ShowSoulsMeterOnButton && skill.ShowSoulsMeterOnButton) CmdGainSouls.ExecuteStatic(player, -player.CurrentSouls, PerkType.NONE);
    }
}
