/*
 * Decides how a character strikes, whether by melee, by projectile or by a skill that replaces
 * plain attacks, and tells which skills it owns, can pay for and is running. The kind of attack is
 * settled in order: the replacing skill first, then the hero's weapon, then the template, with
 * melee as what is left. Running casts are the keys of SkillRoutines, which the state queries scan
 * along with each skill's shared config. Attack rate and costs come from the stat getters of the
 * same class and are asked anew at each call.
 */
namespace GameLogic;

/// <summary>How a character attacks, which skills it has, and which of them run.</summary>
partial class Character
{
    /// <summary>
    /// The pause after a strike counts as attacking too, so neither a new auto attack nor a blink
    /// can start until the timer has run out.
    /// </summary>
    public bool IsAttacking => AttackRoutine != null || AttackCooldownTimer > 0;
    public bool CanAutoAttack => !AutoAttacksDisabled && !ManualJoystickControllingActive && !IsAttacking && GetAttacksPerSecond() > 0;
    /// <summary>
    /// Buffs are left out of the rate, so a passing slowdown to zero does not change which kind of
    /// attacker it is.
    /// </summary>
    public bool UsesMeleeAttack => !UsesRangedAttack && !UsesSkillAttack && GetAttacksPerSecond(includeBuffs: false) > 0;
    public bool UsesSkillAttack => GetAutoAttackSkillType() != SkillType.NONE;
    /// <summary>
    /// Only ranged is tested, so a character with a skill attack, or with no attack at all, reads
    /// as Melee.
    /// </summary>
    public AttackType AttackType => UsesRangedAttack ? AttackType.Ranged : AttackType.Melee;
    ItemTemplate WeaponTemplate => IsHero ? ItemInventory?.GetEquippedItemOfType(ItemType.Weapon)?.Template : null;

    public ProjectileType RangedProjectileType => WeaponTemplate?.ProjectileType ?? Template.RangedProjectileType;

    /// <summary>Share of an attack after which it lands.</summary>
    public float AttackContactTimeNormalized => WeaponTemplate?.AttackContactTimeNormalized ?? Template.AttackContactTimeNormalized;

    public bool UsesRangedAttack
    {
        get
        {
            if (UsesSkillAttack) return false;
            if (WeaponTemplate is not { } weapon) return RangedProjectileType != ProjectileType.NONE && GetAttacksPerSecond(includeBuffs: false) > 0;
            // Such a weapon shoots only beyond the switch range and strikes at or within it;
            // without a target the weapon's own kind decides below.
            if (weapon.IsRangedToMeleeWeapon && TargetCharacter is { } target) return PhysicsUtil.DistBetween(this, target) > ConfigGameplay.RANGED_TO_MELEE_SWITCH_RANGE;
            return weapon.IsRangedWeapon();
        }
    }

    public bool IsExecutingChannelingSkill => IsExecutingSkillWith(static skill => skill.UsesChanneling);
    public bool IsExecutingCancellableSkill => IsExecutingSkillWith(static skill => skill.CanBeCancelled);
    public bool IsExecutingSkillWithSprintTrailVisible => IsExecutingSkillWith(static skill => skill.ShowSprintTrailDuringExecution);
    public bool IsMovedBySkill => IsExecutingSkillWith(static skill => skill.ExternalControl);
    public bool IsInvisible =>
        IsExecutingSkill(SkillType.Vanish) || IsExecutingSkill(SkillType.Blink) || IsExecutingSkill(SkillType.Flashfire) || IsExecutingSkill(SkillType.BlinkVanish);

    /// <summary>A decoy is there to be attacked, other supports and pets are not.</summary>
    public bool CanBeAttacked => !IsInvulnerable(DamageSource.NONE) && (IsDecoy || !IsPet && !IsSupport);

    public void CompleteAttackTimer() => AttackCooldownTimer = 0;
    /// <summary>
    /// The pause is the inverse of the rate: 2 attacks per second give 0.5 seconds. A rate of zero
    /// gives float.MaxValue, which keeps IsAttacking true until the timer is set again.
    /// </summary>
    public void ResetAttackTimer() => AttackCooldownTimer = GetAttacksPerSecond() is > 0 and var rate ? 1 / rate : float.MaxValue;

    /// <summary>The skill that takes the place of plain attacks.</summary>
    public SkillType GetAutoAttackSkillType()
    {
        if (IsClone) return SkillType.NONE;
        if (IsTower) return SkillType.TowerAttack;
        // A hero returns here either way, so an equipped Beam or Blast does not replace its weapon
        // attack.
        if (IsHero)
            return GetPerkInstanceCount(PerkType.WeaponCravenStaff) > 0 || GetPerkInstanceCount(PerkType.WeaponThornsStaff) > 0 ? SkillType.Beam : SkillType.NONE;

        foreach (var skill in s_attackSkills)
            if (HasSkill(skill)) return skill;
        return SkillType.NONE;
    }

    /// <summary>
    /// The order is the priority: who has both Blast and GroundSlam attacks with Blast.
    /// </summary>
    static readonly SkillType[] s_attackSkills = [SkillType.Beam, SkillType.Blast, SkillType.Hype, SkillType.RollingFlame, SkillType.GroundSlam];

    public bool IsExecutingSkill() => SkillRoutines.Count > 0;
    public bool IsExecutingSkill(SkillType type) => SkillRoutines.ContainsKey(type);

    bool IsExecutingSkillWith(Func<ConfigSkills.SharedData, bool> quality)
    {
        foreach (var type in SkillRoutines.Keys)
            if (ConfigGameplay.GetSharedSkillConfig(type, this) is { } skill && quality(skill)) return true;
        return false;
    }

    /// <summary>Of a hero only the equipped skills count.</summary>
    public bool HasSkill(SkillType type) => CharacterInstance?.Skills is { } skills
        ? skills.IsSkillTypeEquipped(type)
        : DynamicSkills.HasSkillType(type) || Template?.FixedSkills?.HasSkillType(type) == true;

    /// <summary>
    /// Appends without clearing, so the caller brings an empty list, and CharacterInstance must be
    /// set. Fixed and dynamic skills are added for heroes too, unlike in HasSkill.
    /// </summary>
    public void GetSkills(List<SkillInstance> outSkills)
    {
        if (CharacterInstance.Skills is { } skills)
        {
            for (var slot = 0; slot < ConfigSkills.Instance.MaxSkillSlotsCount; slot++)
                if (skills.GetEquippedInstance(slot) is { } skill) outSkills.Add(skill);
        }
        if (Template.FixedSkills != null) outSkills.AddRange(Template.FixedSkills.Instances);
        outSkills.AddRange(DynamicSkills.Instances);
    }

    public SkillInstance GetFirstVanguardableSkillInstance() => Template.FixedSkills?.GetFirstVanguardableSkillInstance();

    /// <summary>It may cast without the mana for it.</summary>
    public bool CanOveruseMana(ActiveDungeon activeDungeon) =>
        IsHero && !activeDungeon.IsDuel
        && GetPerkInstanceCount(PerkType.Overheat) > 0 && !Binder.GameplaySystem.IsPerkOnCooldown(this, PerkType.Overheat);

    /// <summary>It has what the skill costs, and nothing forbids the cast.</summary>
    public bool IsSkillUsable(SkillType type, ActiveDungeon activeDungeon) => !IsDead && !Binder.SkillSystem.IsSkillOnCooldown(this, type) && CanAffordSkill(type, activeDungeon);

    /// <summary>It has what the skill costs: mana, fuel, souls or a full gauge.</summary>
    public bool CanAffordSkill(SkillType type, ActiveDungeon activeDungeon)
    {
        var skill = ConfigGameplay.GetSharedSkillConfig(type, this);
        // Enough mana for the cast or for one channeling tick, whichever is more: a cost of 5
        // against 0.5 seconds at 15 per second asks for 7.
        var mana = Math.Max(GetSkillManaCost(type), (int)(skill.ChannelingTickInterval * GetSkillManaCostPerSecond(type)));
        // Overusing waives the mana alone; fuel and souls must still be there.
        if (CurrentMana < mana && !CanOveruseMana(activeDungeon) || CurrentFuel < skill.FuelMin || CurrentSouls < GetSkillSoulsCost(type)) return false;
        // Without any gauges the comparison with null is false, so the skill counts as not
        // charged. A buff still running from the same skill also blocks it.
        return !skill.UsesChargeGauge || SkillGauges?.GetValueOrDefault(type) >= skill.GaugeMax && !Binder.BuffSystem.HasBuffFromSkill(this, type);
    }

    /// <summary>Some perks cast a skill with every so many attacks.</summary>
    public void TryTriggerSkillFromPerk(PerkType perk)
    {
        if (!ConfigPerks.PerkSkillsCast.TryGetValue(perk, out var skill)) return;

        var every = GetGenericModifierForPerkType(perk);
        // The test for less than 1 must come first, as it keeps the remainder from dividing by
        // zero. With 5, the attacks counted 5, 10 and 15 trigger the skill.
        if (every < 1 || AttackSourceCounter % every != 0) return;
        Binder.SkillSystem.ActivateSkill(this, new SkillActivation { SkillType = skill, FromPerk = perk, ManaCostOverride = 0 });
    }

    public bool IsInvulnerable(DamageSource damageSource)
    {
        if (IsPet || Template?.Invulnerable == true || Binder.BuffSystem?.HasInvulnerabilityFromActiveBuffs(this) == true) return true;
        // Damage from a buff passes the protection that running skills give, but not that of a
        // pet, a template or a buff.
        if (damageSource.Buff) return false;

        foreach (var type in SkillRoutines.Keys)
            if ((IsChampion || IsHero) && HasSkillInvulnerability(type) || ConfigGameplay.GetSharedSkillConfig(type, this)?.Invulnerability == true) return true;
        return false;
    }
}
