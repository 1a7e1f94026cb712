/*
 * Works out the hero's health, damage, speed, chances, mana and skill costs from template, items,
 * perks and sets. Most methods start from a base value, add perk and set percentages, apply the
 * base stat bonuses if includeBonuses is true, and then round or clamp. Nothing is cached here, so
 * a change of equipment shows in the next call. Template must have been injected, and
 * ItemInventory must be present for the item sums. The order of sums, products and casts decides
 * the result, so keep it when changing a formula.
 */
namespace GameLogic;

/// <summary>
/// The hero's strength in numbers. Screens ask for totals; a fight asks without bonuses and adds those of its own.
/// Precision and roundings are those of the server, which judges the same hero.
/// </summary>
partial class CharacterInstance
{
    /// <summary>
    /// Asks for presence alone: a fixed bonus behind it is granted once, however many copies of the
    /// perk there are. Strength reads the modifier instead.
    /// </summary>
    bool Has(PerkType perk) => GetPerkInstanceCount(perk) >= 1;
    int Strength(PerkType perk) => GetGenericModifierForPerkType(perk);
    int SetStrength(PerkType set) => ConfigPerks.GetSetPerkModifier(set, ConfigPerks.GetSetPerkInstanceCount(this, set));
    /// <summary>
    /// Ranks have their own piece requirements, so a hero who meets a high one can have the lower
    /// ones active too.
    /// </summary>
    bool IsSetActive(PerkType set, int rank) => ConfigPerks.GetSetPerkInstanceCount(this, set) >= ConfigPerks.GetSetPerkDuplicateRequirement(set, rank);
    /// <summary>
    /// Used where the bonus works on an amount. Bonus, below, is for stats that are percentages
    /// already and simply adds its points.
    /// </summary>
    double Apply(BaseStatType stat, double amount) => CharacterStatModifierUtil.ApplyBaseStatBonuses(stat, amount, GetBaseStatModifier(stat));
    int Bonus(BaseStatType stat, bool includeBonuses) => includeBonuses ? GetBaseStatModifier(stat) : 0;
    /// <summary>
    /// Null without an inventory or an equipped weapon; callers have to allow for that.
    /// </summary>
    ItemTemplate Weapon => ItemInventory?.GetEquippedItemOfType(ItemType.Weapon)?.Template;

    public float GetBaseStatFloat(BaseStatType prop) => Template.BaseStatsFloat[prop];

    public double GetBaseHp(DynamicConfiguration dc, int? overridePower = null, int powerCap = -1) => ItemsWorth(BaseStatType.Hp, dc, overridePower, powerCap);
    public double GetBaseWeaponDamage(DynamicConfiguration dc, int? overridePower = null, int powerCap = -1) => ItemsWorth(BaseStatType.WeaponDamage, dc, overridePower, powerCap);
    public double GetBaseSkillDamage(DynamicConfiguration dc, int? overridePower = null, int powerCap = -1) => ItemsWorth(BaseStatType.SkillDamage, dc, overridePower, powerCap);

    /// <summary>A companion fights with the power of the hero that it joins.</summary>
    double ItemsWorth(BaseStatType stat, DynamicConfiguration dc, int? overridePower, int powerCap)
    {
        double sum = 0;
        foreach (var slot in ItemInventory.ItemSlots)
        {
            // An item counts toward its signature stat alone, so health, weapon damage and skill
            // damage come from separate items.
            if (slot.ItemInstance is not { } item || item.GetSignatureStat() != stat) continue;

            // The override replaces the power of the items one by one, and the cap is passed on in
            // both cases.
            sum += overridePower is { } power ? item.GetSignatureStatValueWithOverridePower(dc, power, powerCap) : item.GetSignatureStatValue(dc, powerCap);
        }
        return sum;
    }

    public double GetMaxHp(DynamicConfiguration dc, PetInventory pets, bool includeBonuses = true, int? overridePower = null, int powerCap = -1)
    {
        // These percentages are added up before they multiply: 10 and 5 turn 1000 health into
        // 1150, not 1155. The pet counts if it is in slot 0.
        var percent = 100 + Strength(PerkType.ControllingLeash) + Strength(PerkType.Overheat) + SetStrength(PerkType.SetBoreal)
            + (pets?.GetEquippedInstance(0)?.GetGenericModifierForPerkType(PerkType.HealthyBody) ?? 0);
        var hp = GetBaseHp(dc, overridePower, powerCap) * percent * 0.01;
        // Rounded down after the bonuses, and at least 1, so a hero without health items is still
        // alive.
        return Math.Max(Math.Floor(includeBonuses ? Apply(BaseStatType.Hp, hp) : hp), 1);
    }

    public double GetWeaponDamage(DynamicConfiguration dc, bool includeBonuses = true, int? overridePower = null, int powerCap = -1)
    {
        // Unlike in GetMaxHp, the factors below multiply one another: 1.2 and 1.1 give 1.32.
        var damage = GetBaseWeaponDamage(dc, overridePower, powerCap);
        var weapon = Weapon;
        // The pattern covers both weapon kinds, and the set is required for either. A missing
        // weapon matches neither.
        if (weapon?.SubType is ItemSubType.Fists or ItemSubType.Blunt && IsSetActive(PerkType.SetFirstBlood, 2))
            damage *= ConfigPerks.SetFirstBlood.WeaponDamageMultiplier;
        // Counts per equipped fire skill: strength 10 with two of them gives a factor of 1.2.
        // Skills is read only when the perk is there.
        if (Has(PerkType.DamageBonusFireSkill))
            damage *= 1 + Strength(PerkType.DamageBonusFireSkill) * Skills.CountEquippedOfElement(ElementType.Fire) * 0.01;
        if (Has(PerkType.DamageBonusElementalRunes))
            damage *= 1 + Strength(PerkType.DamageBonusElementalRunes) * CountElementsOfSkills() * 0.01;
        if (weapon != null) damage *= weapon.WeaponDamageMultiplier;
        return Math.Max(Math.Floor(includeBonuses ? Apply(BaseStatType.WeaponDamage, damage) : damage), 0);
    }

    /// <summary>
    /// Counts different elements, not skills: two fire skills and one void skill give 2. Skills
    /// without an element are left out, as the loop begins at Fire and relies on the order of the
    /// enum.
    /// </summary>
    int CountElementsOfSkills()
    {
        var count = 0;
        for (var element = ElementType.Fire; element <= ElementType.Void; element++)
            if (Skills.CountEquippedOfElement(element) > 0) count++;
        return count;
    }

    /// <summary>A hero without a weapon does not attack.</summary>
    public float GetAttacksPerSecond(DynamicConfiguration dc, bool includeBonuses = true)
    {
        if (Weapon is not { } weapon) return 0;

        var percent = 100 + SetStrength(PerkType.SetVindicator);
        if (weapon.SubType == ItemSubType.OneHandedSlash && IsSetActive(PerkType.SetChef, 2)) percent += ConfigPerks.SetChef.SwordAttackSpeedModifier;
        // Whole-number division: a strength of 25 at a ratio of 2 would add 12.
        percent += SetStrength(PerkType.SetBoreal) / ConfigPerks.SetBoreal.BonusAttackSpeedModifierRatio;
        // Ranger helps these four weapon kinds; with others its strength is ignored.
        if (weapon.SubType is ItemSubType.RangedStaff or ItemSubType.Cannon or ItemSubType.Pistol or ItemSubType.Discs) percent += Strength(PerkType.Ranger);

        var speed = weapon.GetBaseStatFloat(BaseStatType.AttacksPerSecond) * (percent * 0.01f);
        if (includeBonuses) speed = (float)Apply(BaseStatType.AttacksPerSecond, speed);
        // The cap comes last, so it holds for the bonuses as well.
        return Math.Clamp(speed, 0, dc.Balance.StatsCapAttacksPerSecond);
    }

    /// <summary>
    /// Multiplies damage that is already rounded down by speed that is already capped, so the speed
    /// cap limits this figure too.
    /// </summary>
    public double GetWeaponDps(DynamicConfiguration dc, bool includeBonuses = true) =>
        ItemTemplate.RoundToTens(GetWeaponDamage(dc, includeBonuses) * GetAttacksPerSecond(dc, includeBonuses));

    /// <summary>
    /// Shows damage per second, not damage per hit.
    /// </summary>
    public double CalculateVisualWeaponDamage(DynamicConfiguration dc) => Math.Truncate(GetWeaponDps(dc));
    public double CalculateVisualSkillDamage(DynamicConfiguration dc) => Math.Truncate(GetSkillDamage(SkillType.NONE, dc));
    public double CalculateVisualHealth(DynamicConfiguration dc, PetInventory pets) => Math.Truncate(GetMaxHp(dc, pets));

    /// <summary>Of no skill in particular: the damage that the hero's screen shows.</summary>
    public double GetSkillDamage(SkillType forSkillType, DynamicConfiguration dc, bool includeBonuses = true, int? overridePower = null, int powerCap = -1)
    {
        var damage = GetBaseSkillDamage(dc, overridePower, powerCap);
        var percent = 100 + Strength(PerkType.SupportMastery);
        // Without shared data for the type, the skill's multiplier and slot bonus are left out,
        // and the general damage remains.
        if (ConfigSkills.GetDefaultSharedData(forSkillType) is { } skill)
        {
            if (Skills != null) damage *= skill.GetDamageMultiplier(Skills.GetFirstInstanceOfType(forSkillType));
            percent += SkillSlotBonusPct(skill.Slot);
        }
        // 1000 damage, a skill multiplier of 2 and perks of 20 and 15 make 1000 * 2 * 1.35 = 2700.
        damage *= percent * 0.01;
        return Math.Max(Math.Floor(includeBonuses ? Apply(BaseStatType.SkillDamage, damage) : damage), 0);
    }

    int SkillSlotBonusPct(int slot)
    {
        var percent = slot switch
        {
            0 => Strength(PerkType.Dominance) + Strength(PerkType.DamageBonusPrimarySkillRumble),
            1 => Strength(PerkType.DamageBonusSecondarySkillRumble),
            2 => Strength(PerkType.DamageBonusUltimateSkillRumble) + Strength(PerkType.UltimateMastery),
            _ => 0,
        };
        // The ultimate in slot 2 gets the whole mastery above. The other two slots get a share, in
        // whole numbers, if all three skills have the same element.
        if (slot is 0 or 1 && Has(PerkType.UltimateMastery) && AreSkillsOfOneElement())
            percent += Strength(PerkType.UltimateMastery) / ConfigPerks.UltimateMastery.BonusSplit;
        return percent;
    }

    bool AreSkillsOfOneElement()
    {
        // Begins at NONE, so three skills without an element also count as one element, unlike in
        // CountElementsOfSkills.
        for (var element = ElementType.NONE; element <= ElementType.Void; element++)
            if (Skills != null && Skills.CountEquippedOfElement(element) == 3) return true;
        return false;
    }

    public int GetDamageReductionPct(DynamicConfiguration dc, bool includeBonuses = true)
    {
        // The cast drops the fraction of the base stat before whole percentages are added.
        var percent = (int)GetBaseStatFloat(BaseStatType.DamageReduction) + Strength(PerkType.Ironhide) + Bonus(BaseStatType.DamageReduction, includeBonuses);
        if (Weapon?.SubType == ItemSubType.Fists && IsSetActive(PerkType.SetFirstBlood, 3)) percent += ConfigPerks.SetFirstBlood.DamageReductionBonusPct;
        percent += SetStrength(PerkType.SetLeviathan);
        // Clamped after the whole sum: what lies above the cap is lost, and a negative sum becomes
        // 0.
        return Math.Clamp(percent, 0, dc.Balance.StatsCapDamageReductionPct);
    }

    public int GetBlockChancePct(DynamicConfiguration dc, bool includeBonuses = true)
    {
        var percent = (int)GetBaseStatFloat(BaseStatType.BlockChancePct) + Strength(PerkType.BossStopper) + Strength(PerkType.SharpenedSenses)
            + Bonus(BaseStatType.BlockChancePct, includeBonuses);
        if (IsSetActive(PerkType.SetMariner, 1)) percent += ConfigPerks.SetMariner.BlockChancePctModifier;
        if (Has(PerkType.StickyFeet)) percent += ConfigPerks.StickyFeet.BlockChancePctModifier;
        return Math.Clamp(percent, 0, dc.Balance.StatsCapBlockChancePct);
    }

    public int GetCleaveDamagePct(DynamicConfiguration dc, bool includeBonuses = true)
    {
        var percent = (int)GetBaseStatFloat(BaseStatType.CleaveDamagePct) + Strength(PerkType.BoostedCleave) + Strength(PerkType.Heatwave)
            + Bonus(BaseStatType.CleaveDamagePct, includeBonuses);
        // Multiplies the finished sum, so it must stay after the additions and before the clamp:
        // 40 at a multiplier of 1.5 would become 60. Skipped when bonuses are not wanted.
        if (includeBonuses && Has(PerkType.Duelist)) percent = (int)(ConfigPerks.Duelist.CleaveDamageMultiplier * percent);
        return Math.Clamp(percent, 0, dc.Balance.StatsCapCleaveDamagePct);
    }

    public int GetCriticalHitChancePct(DynamicConfiguration dc, bool includeBonuses = true)
    {
        var percent = (int)GetBaseStatFloat(BaseStatType.CriticalHitChancePct) + Bonus(BaseStatType.CriticalHitChancePct, includeBonuses);
        if (Has(PerkType.OnCriticalHitPiranha)) percent += ConfigPerks.OnCriticalHitPiranha.BonusCriticalHitPct;
        if (Has(PerkType.HammerKnocker)) percent += ConfigPerks.OnCriticalHitPiranha.BonusCriticalHitPct;
        if (Has(PerkType.Pulverize)) percent += ConfigPerks.OnCriticalHitPiranha.BonusCriticalHitPct;
        return Math.Clamp(percent, 0, dc.Balance.StatsCapCriticalHitChancePct);
    }

    /// <summary>
    /// BoostedDodge does not add to the template's chance; the higher of the two counts. A base of
    /// 10 with BoostedDodge 25 and DancingFlame 5 gives 30.
    /// </summary>
    public int GetDodgeChancePct(DynamicConfiguration dc, bool includeBonuses = true) => Math.Clamp(
        Math.Max((int)GetBaseStatFloat(BaseStatType.DodgeChancePct), Strength(PerkType.BoostedDodge)) + Strength(PerkType.DancingFlame)
            + Bonus(BaseStatType.DodgeChancePct, includeBonuses),
        0, dc.Balance.StatsCapDodgeChancePct);

    /// <summary>
    /// Has no upper or lower limit here, unlike the chances above.
    /// </summary>
    public int GetShieldPct(bool includeBonuses = true) =>
        (int)GetBaseStatFloat(BaseStatType.Sp) + Strength(PerkType.SupportDominance) + Bonus(BaseStatType.Sp, includeBonuses)
        + (IsSetActive(PerkType.SetDragonscale, 1) ? ConfigPerks.SetDragonscale.ShieldPctModifier : 0);

    public int GetEliteDamageReductionPct(DynamicConfiguration dc) => Math.Clamp(
        Strength(PerkType.DamageReductionBonusElites) + (IsSetActive(PerkType.SetBucket, 1) ? ConfigPerks.SetBucket.EliteDamageReductionBonusPct : 0),
        0, dc.Balance.StatsCapEliteDamageReductionPct);

    public int GetEliteDamageBonusPct() => Strength(PerkType.DamageBonusElites);
    public int GetPhysicalDamageModifier() =>
        SetStrength(PerkType.SetIronclad) + Strength(PerkType.PhysicalRage) + Strength(PerkType.DamageBonusPhysical);
    public int GetDeflectPct() => Strength(PerkType.CoreBonusDeflect);
    public int GetReflectPct() => Strength(PerkType.CoreBonusReflect);
    /// <summary>
    /// StickyFeet gives full resistance, whatever the core bonus is.
    /// </summary>
    public int GetStaggerResistancePct() => Has(PerkType.StickyFeet) ? 100 : Strength(PerkType.CoreBonusStaggerResistance);
    public int GetHpRegenBonusPct(bool includeBonuses = true) => Bonus(BaseStatType.HpRegen, includeBonuses);

    public int GetAfflictedConditionDurationBonusPct(CharacterConditionType conditionType) => conditionType switch
    {
        CharacterConditionType.Frozen => Strength(PerkType.Everfrost),
        CharacterConditionType.Stun => Strength(PerkType.DurationBonusStun),
        _ => 0,
    };

    /// <summary>
    /// The two divisions round down separately: 8 talent ranks and 7 skill ranks give 2 + 2 - 1 =
    /// 3, though 15 / 3 - 1 would be 4.
    /// </summary>
    public int GetPerkImpact() => Math.Max(Talents.CountEquippedTalentRanks() / 3 + Skills.CountEquippedSkillRanks() / 3 - 1, 0);

    public float GetCriticalHitMultiplier(bool includeBonuses = true)
    {
        // Strengths are whole percentages and the multiplier is a factor: 2 with a strength of 50
        // becomes 2.5.
        var multiplier = GetBaseStatFloat(BaseStatType.CriticalHitMultiplier) + SetStrength(PerkType.SetTundra) * 0.01f + Strength(PerkType.Duelist) * 0.01f;
        if (IsSetActive(PerkType.SetRuzaveduzUzadad, 1)) multiplier += ConfigPerks.SetRuzaveduzUzadad.SprintCriticalHitMultiplierBonusPct * 0.01f;
        return includeBonuses ? (float)Apply(BaseStatType.CriticalHitMultiplier, multiplier) : multiplier;
    }

    public float GetCleaveRange(bool includeBonuses = true)
    {
        // The three strengths are added before they scale the range: 20 and 10 make it 1.3 times
        // as wide.
        var range = GetBaseStatFloat(BaseStatType.CleaveRange) * ((Strength(PerkType.BoostedCleave) + Strength(PerkType.Heatwave) + Strength(PerkType.MortarBlast) + 100) * 0.01f);
        return includeBonuses ? (float)Apply(BaseStatType.CleaveRange, range) : range;
    }

    public float GetMovementSpeed(bool includeBonuses = true)
    {
        var speed = GetBaseStatFloat(BaseStatType.MovementSpeed);
        return includeBonuses ? (float)Apply(BaseStatType.MovementSpeed, speed) : speed;
    }

    public int GetManaBonusPct() =>
        Strength(PerkType.CoreBonusMana) + (Has(PerkType.Arrogance) ? ConfigPerks.Arrogance.ManaBonusPct : 0) + Strength(PerkType.Barrage) + Strength(PerkType.Inspiration);
    /// <summary>
    /// A bonus of 50 on a cap of 100 gives 150; fractions are cut off.
    /// </summary>
    public int GetMaxMana() => (int)((GetManaBonusPct() * 0.01f + 1) * ConfigSkills.Instance.ManaCap);
    public int GetManaRegenBonusPct() => Strength(PerkType.CoreBonusManaRegen);
    /// <summary>
    /// At least 1, so that rounding down cannot stop the regeneration.
    /// </summary>
    public int GetManaRegenRatePerSecond() => Math.Max((int)((GetManaRegenBonusPct() * 0.01f + 1) * ConfigSkills.Instance.ManaRegenerationPerSecond), 1);
    public int GetMaxSouls() => ConfigSkills.Instance.SoulsCap;

    public float GetSkillCostMultiplier(SkillType skillType)
    {
        // Halves the cost of Roar; the fire discount below multiplies with it if both apply. The
        // skill needs shared data, as its element is read without a null check.
        var multiplier = skillType == SkillType.Roar && IsSetActive(PerkType.SetRoarMaster, 3) ? 0.5f : 1;
        return ConfigSkills.GetDefaultSharedData(skillType).Element == ElementType.Fire && IsSetActive(PerkType.SetChef, 3)
            ? multiplier * ConfigPerks.SetChef.FireSkillManaCostMultiplier
            : multiplier;
    }

    public int GetSkillManaCost(SkillType skillType, bool includeBonuses = true) => Cost(skillType, ConfigSkills.GetDefaultSharedData(skillType).ManaCost, includeBonuses);
    public int GetSkillManaCostPerSecond(SkillType skillType, bool includeBonuses = true) =>
        Cost(skillType, ConfigSkills.GetDefaultSharedData(skillType).ManaCostPerSecond, includeBonuses);
    /// <summary>
    /// Limited to the most souls a hero can hold, so that the skill stays affordable.
    /// </summary>
    public int GetSkillSoulsCost(SkillType skillType, bool includeBonuses = true) =>
        Math.Min(Cost(skillType, ConfigSkills.GetDefaultSharedData(skillType).SoulsCost, includeBonuses), GetMaxSouls());

    /// <summary>
    /// Rounds down in the player's favour: a cost of 25 at 0.5 becomes 12.
    /// </summary>
    int Cost(SkillType skillType, int cost, bool includeBonuses) => includeBonuses ? (int)(GetSkillCostMultiplier(skillType) * cost) : cost;
}
