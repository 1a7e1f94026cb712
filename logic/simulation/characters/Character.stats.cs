/*
 * Works out a character's fight numbers on demand: attack, defence, movement, resources, and the
 * costs and cooldowns of skills. Most getters start from a base value, which a hero takes from its
 * CharacterInstance and others from their base stats, add what perks and the dungeon bring, and
 * pass it through Apply or Percent with the includeBuffs flag. Results are not kept, so a change
 * in fuel, health, target or conditions shows at the next call. Bonuses are whole percents, hence
 * the recurring (bonus + 100) * 0.01. Many getters read CharacterInstance directly and need it to
 * be set.
 */
namespace GameLogic;

/// <summary>What a character is able to do in a fight, all that helps or hinders it counted in.</summary>
partial class Character
{
    /// <summary>
    /// FollowerLag is taken off for each place in the pack, and FollowerHaste multiplies what
    /// remains. Place 2 gets 0.94 * 1.1 = 1.034 of the speed, place 4 gets 0.88 * 1.1 = 0.968, so
    /// the front places close up while the rear ones trail.
    /// </summary>
    const float LargeRadiusMultiplier = 1.333f, FollowerLag = 0.03f, FollowerHaste = 1.1f;

    // Attack.
    public float GetAttackDuration() => 1 / GetAttacksPerSecond();
    public int GetWeaponSpecialProcTryCount() => IsSetActive(PerkType.SetChaos, 1) ? 2 : 1;
    public int GetPerkImpact() => CharacterInstance.GetPerkImpact();
    /// <summary>
    /// The cast to float matters: 2 buffs of at most 5 give 0.4, where whole numbers would give 0
    /// until the stack is full.
    /// </summary>
    public float GetSprintBuffStrength() => CountBuffsWithId(BuffId.Sprint) / (float)ConfigGameplay.SPRINTING_MAX_NUM_BUFFS;

    /// <summary>
    /// Zero means that the character has no plain attack, and the attack queries rely on that. Only
    /// a hero has a floor above zero, so slowing effects cannot stop it altogether.
    /// </summary>
    public float GetAttacksPerSecond(bool includeBuffs = true)
    {
        var (rate, least) = (GetBaseStatFloat(BaseStatType.AttacksPerSecond), 0f);
        if (IsHero)
        {
            rate = CharacterInstance.GetAttacksPerSecond(Config, false);
            least = ConfigGameplay.ATTACKS_PER_SECOND_MIN_HERO_PCT * 0.01f;
            // One of the four conditions on the hero itself is enough, and several do not add up.
            // A set strength of 25 multiplies the rate by 1.25, and 0 leaves it as it is.
            if (Bleeding.IsActive || Burning.IsActive || Frozen.IsActive || Poisoned.IsActive) rate *= (SetStrength(PerkType.SetVindicator) + 100) * 0.01f;
        }
        // Math.Clamp throws when the lower bound is above the upper one, so the cap in Balance
        // must not be set below the hero's floor.
        return Math.Clamp((float)Apply(BaseStatType.AttacksPerSecond, rate, includeBuffs), least, Balance.StatsCapAttacksPerSecond);
    }

    /// <summary>
    /// A Beam attacker takes its reach from the skill's config and ignores the weapon; others use
    /// the weapon's range, or the base stat when no weapon is equipped.
    /// </summary>
    public float GetAttackRange(bool includeBuffs = true)
    {
        var range = GetAutoAttackSkillType() == SkillType.Beam
            ? ConfigGameplay.GetSkillConfig<ConfigSkills.Beam>(SkillType.Beam, this).MaxRange
            : WeaponTemplate?.GetBaseStatFloat(BaseStatType.AttackRange) ?? GetBaseStatFloat(BaseStatType.AttackRange);
        range = (float)Apply(BaseStatType.AttackRange, range, includeBuffs);
        // The light radius limits the finished range, after modifiers and buffs, so no bonus
        // reaches beyond it.
        return InDungeonWith(DungeonModifierType.Nightmare) ? MathF.Min(range, ConfigDungeonModifiers.Nightmare.AuraOfLightRadius) : range;
    }

    /// <summary>A hero brings its own value, others that of their kind.</summary>
    int Percent(BaseStatType stat, int ofHero, bool includeBuffs, int cap) => Math.Clamp(
        (IsHero ? ofHero : (int)GetBaseStatFloat(stat)) + GetBaseStatModifier(stat) + BuffBonus(stat, includeBuffs), 0, cap);

    public int GetCriticalHitChancePct(bool includeBuffs = true)
    {
        // Leaves before modifiers and buffs are added, so nothing can give a clone a critical
        // chance.
        if (IsClone) return 0;

        var ofHero = 0;
        if (IsHero)
        {
            ofHero = CharacterInstance.GetCriticalHitChancePct(Config, false);
            if (IsSetActive(PerkType.SetSpartan, 3) && CurrentHpNormalized <= ConfigPerks.SetSpartan.CriticalHealthThreshold)
                ofHero += ConfigPerks.SetSpartan.CriticalHealthCriticalHitChancePctBonus;
            // The bonus grows with the sprint stack and is cut to a whole number: a strength of
            // 0.4 with a maximum of 25 adds 10.
            if (IsSetActive(PerkType.SetRuzaveduzUzadad, 2))
                ofHero += (int)(GetSprintBuffStrength() * ConfigPerks.SetRuzaveduzUzadad.SprintCriticalHitChancePctBonusMax);
        }
        // For others than heroes ofHero is still 0 here, and Percent reads the base stat in its
        // place.
        return Percent(BaseStatType.CriticalHitChancePct, ofHero, includeBuffs, Balance.StatsCapCriticalHitChancePct);
    }

    /// <summary>
    /// Focus counts for a hero only, each point adding its percent: 3 points at 10 percent add 0.3.
    /// A clone starts from its owner's value without buffs, the owner's focus included, and then
    /// Apply runs for the clone itself.
    /// </summary>
    public float GetCriticalHitMultiplier(bool includeBuffs = true)
    {
        var multiplier = GetBaseStatFloat(BaseStatType.CriticalHitMultiplier);
        if (IsHero) multiplier = CharacterInstance.GetCriticalHitMultiplier(false) + CurrentFocus * ConfigGameplay.CRITICAL_HIT_MULTIPLIER_PCT_PER_FOCUS * 0.01f;
        else if (IsClone) multiplier = OwningCharacter.GetCriticalHitMultiplier(false);
        return (float)Apply(BaseStatType.CriticalHitMultiplier, multiplier, includeBuffs);
    }

    public int GetCleaveDamagePct(bool includeBuffs = true)
    {
        // A pet cleaves by the PetCleave perk alone; its base stat is not read.
        var percent = IsPet ? Has(PerkType.PetCleave) ? ConfigPerks.PetCleave.CleaveDamagePct : 0
            : IsHero ? CharacterInstance.GetCleaveDamagePct(Config, false) : (int)GetBaseStatFloat(BaseStatType.CleaveDamagePct);
        percent += GetBaseStatModifier(BaseStatType.CleaveDamagePct) + BuffBonus(BaseStatType.CleaveDamagePct, includeBuffs);
        // Scales the whole sum, modifiers and buffs included, but before the cap: 40 + 10 with a
        // multiplier of 0.5 gives 25.
        if (IsHero && Has(PerkType.Duelist)) percent = (int)(percent * ConfigPerks.Duelist.CleaveDamageMultiplier);
        return Math.Clamp(percent, 0, Balance.StatsCapCleaveDamagePct);
    }

    public float GetCleaveRange(bool includeBuffs = true)
    {
        // MortarBlast widens what PetCleave gives: a range of 2 with a strength of 50 becomes 3.
        // Without PetCleave the range is 0, and the factor changes nothing.
        var range = IsPet ? (Has(PerkType.PetCleave) ? ConfigPerks.PetCleave.CleaveRange : 0) * (1 + Strength(PerkType.MortarBlast) * 0.01f)
            : IsHero ? CharacterInstance.GetCleaveRange(false) : GetBaseStatFloat(BaseStatType.CleaveRange);
        return (float)Apply(BaseStatType.CleaveRange, range, includeBuffs);
    }

    public float GetRecoil(bool includeBuffs = true) => GetBaseStatFloat(BaseStatType.Recoil) + GetBaseStatModifier(BaseStatType.Recoil);
    public float GetKnockback(bool includeBuffs = true) => GetBaseStatFloat(BaseStatType.Knockback) + GetBaseStatModifier(BaseStatType.Knockback);

    public int GetPhysicalDamageModifier()
    {
        // Pets and supports use the modifier of their own CharacterInstance and get no boost of
        // the run; the rest, such as plain enemies, have 0.
        if (!IsHero) return IsPet || IsSupport ? CharacterInstance.GetPhysicalDamageModifier() : 0;
        return CharacterInstance.GetPhysicalDamageModifier() + BoostStrength(GameplayBoostType.PhysicalDamage, PerkType.DamageBonusPhysical);
    }

    /// <summary>
    /// Pets and supports take this from their owner, unlike the physical modifier above, so both
    /// the owner and its CharacterInstance must be set.
    /// </summary>
    public int GetEliteDamageBonusPct() => IsPet || IsSupport ? OwningCharacter.CharacterInstance.GetEliteDamageBonusPct() : IsHero ? CharacterInstance.GetEliteDamageBonusPct() : 0;

    /// <summary>What a boost of the run adds by a perk of its own.</summary>
    int BoostStrength(GameplayBoostType boost, PerkType perk) => Binder.GameplayBoostsSystem.GetPerkInstanceCount(this, perk) > 0
        ? Binder.GameplayBoostsSystem.GetBoostWithType(this, boost)?.Perk?.Modifier ?? 0
        : 0;

    // Defence.
    public int GetBlockChancePct(bool includeBuffs = true) => Percent(
        BaseStatType.BlockChancePct, IsHero ? CharacterInstance.GetBlockChancePct(Config, false) : 0, includeBuffs, Balance.StatsCapBlockChancePct);

    public int GetDodgeChancePct(bool includeBuffs = true)
    {
        // Outside a dungeon nobody dodges, and the player lookup below relies on Dungeon being
        // set.
        if (Dungeon == null) return 0;

        var ofHero = 0;
        if (IsHero)
        {
            ofHero = CharacterInstance.GetDodgeChancePct(Config, false) + StrengthBelowThreshold(PerkType.LowHpDodge);
            if (CurrentFuel >= ConfigPerks.FuelDodgeBonus.FuelThreshold) ofHero += Strength(PerkType.FuelDodgeBonus);
            if (CurrentSp > 0) ofHero += Strength(PerkType.EscapeArtist);
            // The player's character must have a source of the perk, while the amount added is the
            // strength of this hero.
            if (Dungeon.PlayerCharacter is { } player && CharacterStatModifierUtil.GetPerkSources(player, PerkType.CatReflexes).Count > 0)
                ofHero += Strength(PerkType.CatReflexes);
        }
        return Percent(BaseStatType.DodgeChancePct, ofHero, includeBuffs, Balance.StatsCapDodgeChancePct);
    }

    public int GetDamageReductionPct(bool includeBuffs = true)
    {
        var ofHero = 0;
        if (IsHero)
        {
            // The modifier counts once for each point of fuel: 1 with 20 fuel adds 20, before
            // Percent applies the cap.
            ofHero = CharacterInstance.GetDamageReductionPct(Config, false)
                + CharacterInstance.GetGenericModifierForPerkType(PerkType.DamageReductionBonusPerFuel) * CurrentFuel;
            if (Has(PerkType.Steadfast) && IsExecutingChannelingSkill) ofHero += Strength(PerkType.Steadfast);
        }
        return Percent(BaseStatType.DamageReduction, ofHero, includeBuffs, Balance.StatsCapDamageReductionPct);
    }

    public int GetStaggerResistancePct(bool includeBuffs = true) => CharacterInstance.GetStaggerResistancePct();
    public int GetDeflectPct(bool includeBuffs = true) => CharacterInstance.GetDeflectPct();
    public int GetReflectPct(bool includeBuffs = true) => CharacterInstance.GetReflectPct();
    public int GetEliteDamageReductionPct() => CharacterInstance.GetEliteDamageReductionPct(Config);

    // Movement.
    public float GetRadius(bool includeBuffs = true) => MathF.Max(
        (float)Apply(BaseStatType.Radius, GetBaseStatFloat(BaseStatType.Radius), includeBuffs) * (IsChampion || IsElite ? LargeRadiusMultiplier : 1), 0.01f);

    /// <summary>How fast it turns.</summary>
    public float RotationSpeed => GetBaseStatFloat(BaseStatType.MovementSpeed) is not 0 and var speed ? speed * 1.5f : 10;

    public float GetMovementSpeed(bool includeBuffs = true)
    {
        if (IsStationary) return 0;
        // The owner's finished speed is taken whole, so the clone's own throttling and template
        // multiplier have no part in it.
        if (IsClone) return OwningCharacter.GetMovementSpeed(includeBuffs);

        var speed = IsHero ? CharacterInstance.GetMovementSpeed(false) : GetBaseStatFloat(BaseStatType.MovementSpeed);
        // Throttling comes before the rule for followers, so a slowed follower is still lifted to
        // its leader's speed. The leader is asked through this same method; the test against
        // itself ends that recursion.
        speed = (float)(Apply(BaseStatType.MovementSpeed, speed, includeBuffs) * MovementSpeedThrottlingNormalized);
        // Who follows keeps up with the hero who leads.
        if (IsInHeroTeam && (OrderNumberWithinPack > 0 || IsPet || IsSupport) && !InDuel && Dungeon?.ActiveRoom?.GetFirstAliveHeroLeader(Team) is { } leader && leader != this)
            speed = MathF.Max(speed, leader.GetMovementSpeed()) * (1 - FollowerLag * OrderNumberWithinPack) * FollowerHaste;
        // The template's factor applies last, to a follower's raised speed as well, and the result
        // cannot fall below 0.
        return MathF.Max(speed * Template.MovementSpeedMultiplier, 0);
    }

    // Resources.
    public float CurrentManaNormalized => Share(CurrentMana, GetMaxMana());
    public float CurrentFuelNormalized => Share(CurrentFuel, GetMaxFuel());
    public int GetMaxMana() => CharacterInstance.GetMaxMana();
    public int GetMaxSouls() => CharacterInstance.GetMaxSouls();
    public int GetMaxFocus() => ConfigSkills.Instance.FocusCap + Strength(PerkType.PerfectFocus);

    public int GetMaxFuel()
    {
        if (!IsHero) return 0;

        var percent = Strength(PerkType.Heatsink) + (IsSetActive(PerkType.SetGrillmaster) ? SetStrength(PerkType.SetGrillmaster) : 0);
        // Flat storage is added before the percent, so it is scaled too: a cap of 100 with 20
        // storage and 25 percent gives 150.
        return (int)((ConfigSkills.Instance.FuelCap + Strength(PerkType.FuelStorage)) * (percent + 100) * 0.01f);
    }

    public int GetHpRegenBonusPct() => (IsHero ? CharacterInstance.GetHpRegenBonusPct(false) : 0) + GetBaseStatModifier(BaseStatType.HpRegen);

    /// <summary>
    /// The buff sums are added with their sign, so a buff lowers the gain only through a negative
    /// modifier.
    /// </summary>
    public int GetHpGainModifier() => (IsHero ? Strength(PerkType.HealingBoost) : 0)
        + Binder.BuffSystem.GetGenericModifierSumFromActiveBuffsWithId(this, BuffId.AuraHealReduction)
        + Binder.BuffSystem.GetGenericModifierSumFromActiveBuffsWithId(this, BuffId.Plague);

    public int GetManaRegenBonusPct()
    {
        if (!IsHero) return 0;

        var percent = Strength(PerkType.CoreBonusManaRegen) + BoostStrength(GameplayBoostType.ManaRegeneration, PerkType.CoreBonusManaRegen);
        if (CurrentFuel >= ConfigPerks.FuelManaRegenBonus.FuelThreshold) percent += CharacterInstance.GetGenericModifierForPerkType(PerkType.FuelManaRegenBonus);
        // Blood lust pays only while the current target bleeds; without a target the comparison
        // with null is false.
        return Has(PerkType.BloodLust) && TargetCharacter?.Bleeding.IsActive == true ? percent + ConfigPerks.BloodLust.ManaGain : percent;
    }

    public int GetManaRegenRatePerSecond() => PerSecond(ConfigSkills.Instance.ManaRegenerationPerSecond, GetManaRegenBonusPct());
    public int GetFuelRegenBonusPct() => Binder.BuffSystem.GetGenericModifierSumFromActiveBuffsWithId(this, BuffId.Firewood);
    public int GetFuelRegenRatePerSecond() => PerSecond(ConfigSkills.Instance.FuelRegerationPerSecond, GetFuelRegenBonusPct());
    public int GetSoulsRegenRatePerSecond() => PerSecond(ConfigSkills.Instance.SoulsRegenPerSecond, 0);
    public int GetRumbleSoulsRegenRatePerSecond() => PerSecond(ConfigSkills.Instance.SoulsRegerationPerSecond, 0);
    /// <summary>
    /// Cuts to a whole number, so 5 with a bonus of 50 gives 7. At least 1 comes back, so even a
    /// bonus of -100 does not stop the regeneration.
    /// </summary>
    static int PerSecond(int rate, int bonusPct) => Math.Max((int)(rate * (bonusPct + 100) * 0.01f), 1);

    // Skills and summons.
    static bool SkillsCostMore => InDungeonWith(DungeonModifierType.Brawl) || InDungeonWith(DungeonModifierType.Ranger);

    /// <summary>
    /// Without a CharacterInstance the factor is 1. The mana, per-second and souls costs all go
    /// through here, so a change reaches each of them.
    /// </summary>
    public float GetSkillCostMultiplier(SkillType skillType) =>
        (CharacterInstance?.GetSkillCostMultiplier(skillType) ?? 1) * (IsHero && SkillsCostMore ? ConfigDungeonModifiers.Brawl.SkillCostMultiplier : 1);

    /// <summary>
    /// The fraction is dropped after multiplying: 15 at 1.5 costs 22.
    /// </summary>
    public int GetSkillManaCost(SkillType skillType) => InDungeonWith(DungeonModifierType.RumbleSuper)
        ? 0
        : (int)((CharacterInstance?.GetSkillManaCost(skillType, false) ?? 0) * GetSkillCostMultiplier(skillType));

    public int GetSkillManaCostPerSecond(SkillType skillType)
    {
        var cost = (int)((CharacterInstance?.GetSkillManaCostPerSecond(skillType) ?? 0) * GetSkillCostMultiplier(skillType));
        // A cost of 0 stays 0, so a skill without a drain does not get one from the minimum.
        // Others cost at least a share of the mana regeneration: at a share of 1.5 and 10 mana per
        // second, a cost of 8 becomes 15.
        return cost == 0 ? 0 : Math.Max((int)(ConfigSkills.Instance.ManaCostPerSecondMinAsRegenRate * GetManaRegenRatePerSecond()), cost);
    }

    /// <summary>
    /// Capped at the most souls it can hold, so a raised cost stays payable with a full stock: 8 at
    /// 1.5 is 12, but with a maximum of 10 it costs 10.
    /// </summary>
    public int GetSkillSoulsCost(SkillType skillType) =>
        CharacterInstance == null ? 0 : Math.Min(CharacterInstance.GetMaxSouls(), (int)(GetSkillCostMultiplier(skillType) * CharacterInstance.GetSkillSoulsCost(skillType)));

    /// <summary>
    /// Seconds, not percent: GetSkillCooldown adds them to the base before its percent modifier, so
    /// a negative strength shortens the cooldown.
    /// </summary>
    public int GetSkillBaseCooldownOffset(SkillType skillType) => !IsPet ? 0 : skillType switch
    {
        SkillType.ManaRestore => Strength(PerkType.ManaRush),
        SkillType.Charge => Strength(PerkType.EagerAuger),
        _ => 0,
    };

    /// <param name="overrideBaseCooldown">Less than 0 is that of the skill.</param>
    public float GetSkillCooldown(SkillType skillType, float overrideBaseCooldown = -1)
    {
        // An override of 0 is taken as given; only a negative one falls back to the config.
        var seconds = (overrideBaseCooldown >= 0 ? overrideBaseCooldown : ConfigGameplay.GetSharedSkillConfig(skillType, this).Cooldown) + GetSkillBaseCooldownOffset(skillType);
        // The percent works on base and offset together: 10 seconds with an offset of -2 and a
        // modifier of -25 give 6. The dungeon factors below then multiply that result one after
        // the other.
        seconds += seconds * GetSkillCooldownModifier(skillType) * 0.01f;
        if (IsHero && SkillsCostMore) seconds *= ConfigDungeonModifiers.Brawl.SkillCostMultiplier;
        if (IsChampion && InDungeonWith(DungeonModifierType.ChampionHyperactive)) seconds *= ConfigDungeonModifiers.ChampionHyperactive.ChampionSkillCooldownMultiplier;
        return InDungeonWith(DungeonModifierType.Paranormal) ? seconds * ConfigDungeonModifiers.Paranormal.SkillCooldownMultiplier : seconds;
    }

    /// <summary>
    /// The two bonuses add up instead of multiplying: 30 and 20 make 50, which turns a summon's
    /// limit of 10 seconds into 15.
    /// </summary>
    public float GetSummonLifetimeBonusPct(CharacterTemplate summoned) =>
        Strength(PerkType.CompanionBonusDuration) + (Has(PerkType.SupportMastery) ? ConfigPerks.SupportMastery.SummonLifetimeBonusPct : 0);

    /// <summary>0 or less is no limit.</summary>
    public float GetLimitedLifetimeForSummon(CharacterTemplate summoned) => summoned.LimitedLifetimeSeconds is var seconds && seconds > 0
        ? seconds * (GetSummonLifetimeBonusPct(summoned) + 100) * 0.01f
        : seconds;

    public int GetAfflictedConditionDurationBonusPct(CharacterConditionType condition) => CharacterInstance.GetAfflictedConditionDurationBonusPct(condition);
    /// <summary>
    /// The bonus is a percent of the base: 4 seconds with 25 last 5.
    /// </summary>
    public float GetAfflictedConditionDuration(CharacterConditionType condition) =>
        ConfigConditions.GetAfflictedConditionBaseDuration(condition) * (1 + GetAfflictedConditionDurationBonusPct(condition) * 0.01f);
}
