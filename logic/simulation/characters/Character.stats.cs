namespace GameLogic;

/// <summary>What a character is able to do, all that helps or hinders it counted in.</summary>
partial class Character : StatModifierGroup
{
    const float LargeRadiusMultiplier = 1.333f;

    protected override int MemberCount => 4;
    protected override ICharacterStatModifier Member(int index) => index switch { 0 => CharacterInstance, 1 => PetInstance, 2 => Template?.FixedPerks, _ => DynamicPerks };

    public float GetBaseStatFloat(BaseStatType stat) => Template?.BaseStatsFloat.GetValueOrDefault(stat) ?? 0;
    public double GetBaseStatDouble(BaseStatType stat) => Template?.BaseStatsDouble.GetValueOrDefault(stat) ?? 0;
    public int CalculateTotalBaseStatBonusModifier(BaseStatType stat, bool includeBuffs = true) => GetBaseStatModifier(stat);

    // Health, power and damage.
    public float CurrentHpNormalized => Share(CurrentHp, GetMaxHp());
    public float CurrentManaNormalized => Share(CurrentMana, GetMaxMana());
    public float CurrentFuelNormalized => Share(CurrentFuel, GetMaxFuel());
    public double GetMaxHp(bool includeBuffs = true) => GetBaseStatDouble(BaseStatType.Hp);
    public int GetHpPct(bool includeBuffs = true) => 100;
    public int GetShieldPct(bool includeBuffs = true) => 0;
    public double GetMaxSp(bool includeBuffs = true) => 0;
    public int GetPower() => 0;
    public double GetWeaponDamage(bool includeBuffs = true, Character targetCharacter = null) => 0;
    public double GetSkillDamage(SkillType skillType, bool includeBuffs = true, bool includeBlackguardBonus = true) => 0;

    /// <summary>How much another character wants to attack this one.</summary>
    public float GetThreat(Character referenceCharacter, bool includeBuffs = true) => GetBaseStatFloat(BaseStatType.Threat);

    // Attack.
    public float GetAttacksPerSecond(bool includeBuffs = true) => GetBaseStatFloat(BaseStatType.AttacksPerSecond);
    public float GetAttackDuration() => 1 / GetAttacksPerSecond();
    public float GetAttackRange(bool includeBuffs = true) => GetBaseStatFloat(BaseStatType.AttackRange);
    public int GetCriticalHitChancePct(bool includeBuffs = true) => 0;
    public float GetCriticalHitMultiplier(bool includeBuffs = true) => 1;
    public int GetCleaveDamagePct(bool includeBuffs = true) => 0;
    public float GetCleaveRange(bool includeBuffs = true) => GetBaseStatFloat(BaseStatType.CleaveRange);
    public int GetRecoil(bool includeBuffs = true) => 0;
    public int GetKnockback(bool includeBuffs = true) => 0;
    public int GetPhysicalDamageModifier() => 0;
    public int GetEliteDamageBonusPct() => 0;
    public int GetWeaponSpecialProcTryCount() => 1;
    public int GetPerkImpact() => 0;

    // Defence.
    public int GetBlockChancePct(bool includeBuffs = true) => 0;
    public int GetDodgeChancePct(bool includeBuffs = true) => 0;
    public int GetDamageReductionPct(bool includeBuffs = true) => 0;
    public int GetStaggerResistancePct(bool includeBuffs = true) => 0;
    public int GetDeflectPct(bool includeBuffs = true) => 0;
    public int GetReflectPct(bool includeBuffs = true) => 0;
    public int GetEliteDamageReductionPct() => 0;

    // Movement.
    public float GetRadius(bool includeBuffs = true) =>
        MathF.Max(GetBaseStatFloat(BaseStatType.Radius) * (IsChampion || IsElite ? LargeRadiusMultiplier : 1), 0.01f);
    public float GetMovementSpeed(bool includeBuffs = true) => GetBaseStatFloat(BaseStatType.MovementSpeed);
    public float GetSprintBuffStrength() => 0;
    public float RotationSpeed => GetBaseStatFloat(BaseStatType.MovementSpeed) is > 0 and var speed ? speed * 1.5f : 10;

    // Resources.
    public int GetMaxMana() => CharacterInstance?.GetMaxMana() ?? 0;
    public int GetMaxSouls() => CharacterInstance?.GetMaxSouls() ?? 0;
    public int GetMaxFocus() => ConfigSkills.Instance.FocusCap;
    public int GetMaxFuel() => IsHero ? ConfigSkills.Instance.FuelCap : 0;
    public int GetHpRegenBonusPct() => 0;
    public int GetHpGainModifier() => 0;
    public int GetManaRegenBonusPct() => 0;
    public int GetManaRegenRatePerSecond() => 1;
    public int GetFuelRegenBonusPct() => 0;
    public int GetFuelRegenRatePerSecond() => 1;
    public int GetSoulsRegenRatePerSecond() => 1;
    public int GetRumbleSoulsRegenRatePerSecond() => 1;

    // Skills and summons.
    public float GetSkillCostMultiplier(SkillType skillType) => 1;
    public int GetSkillManaCost(SkillType skillType) => 0;
    public int GetSkillManaCostPerSecond(SkillType skillType) => 0;
    public int GetSkillSoulsCost(SkillType skillType) => 0;
    public int GetSkillBaseCooldownOffset(SkillType skillType) => 0;
    public float GetSkillCooldown(SkillType skillType, float? overrideBaseCooldown = null) => 0;
    public float GetSummonLifetimeBonusPct(CharacterTemplate summoned) => 0;
    public float GetLimitedLifetimeForSummon(CharacterTemplate summoned) => summoned.LimitedLifetimeSeconds;
    public float GetAfflictedConditionDuration(CharacterConditionType condition) => ConfigConditions.GetAfflictedConditionBaseDuration(condition);
    public int GetAfflictedConditionDurationBonusPct(CharacterConditionType condition) => 0;

    static float Share(double current, double most) => most > 0 ? (float)Math.Clamp(current / most, 0, 1) : 0;
}
