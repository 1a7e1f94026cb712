/*
 * Works out how strong a character is: perk counts, perk strengths, and the percentages added to
 * its basic stats. Five carriers of perks are handed to the base class, whose slow sums are kept
 * in three arrays that share one stamp. Every cached getter goes through FreshSums, which empties
 * the arrays when the stamp no longer fits. CalculateTotalBaseStatBonusModifier then adds what may
 * change at any moment, such as buffs, boosts, health, fuel and dungeon rules, and so is worked
 * out anew on each call. Whoever changes a perk carrier must call ForgetPerkSums, or old sums may
 * be served.
 */
namespace GameLogic;

/// <summary>
/// The sums over all that makes a character stronger. They are asked for thousands of times a second and change seldom, so
/// each perk's sums are kept until what carries perks changes.
/// </summary>
partial class Character : StatModifierGroup
{
    /// <summary>
    /// The arrays are indexed by the enum's number, so their length comes from the highest value
    /// and not from how many names there are: values 0, 1 and 7 would need 8 slots.
    /// </summary>
    static readonly int s_perkCount = (int)Enum.GetValues<PerkType>().Max() + 1;
    static readonly int s_statCount = (int)Enum.GetValues<BaseStatType>().Max() + 1;
    /// <summary>
    /// Shared by all characters: one step forward makes the sums of each of them stale, and each
    /// clears its own at its next question.
    /// </summary>
    static int s_epoch;

    /// <summary>
    /// Null means not summed yet, which keeps it apart from a sum that is truly 0 and need not be
    /// worked out again.
    /// </summary>
    readonly int?[] m_perkCounts = new int?[s_perkCount];
    readonly int?[] m_perkModifiers = new int?[s_perkCount];
    readonly int?[] m_statModifiers = new int?[s_statCount];
    (int Epoch, int DynamicPerks, CharacterInstance Hero, PetInstance Pet) m_summed;

    /// <summary>
    /// Must match the indexes that Member answers, 0 to 4; a new carrier needs a new case there and
    /// a higher count here.
    /// </summary>
    protected override int MemberCount => 5;
    protected override ICharacterStatModifier Member(int index) =>
        index switch { 0 => CharacterInstance, 1 => PetInstance, 2 => TowerInstance, 3 => Template?.FixedPerks, _ => DynamicPerks };

    /// <summary>After somebody has put on, learnt or lost something. A character sees by itself that it has more or fewer perks of the run.</summary>
    public static void ForgetPerkSums() => s_epoch++;

    /// <summary>
    /// FreshSums runs before the slot is read, so a stale sum is gone by then, and the base class
    /// is asked only when the slot is empty.
    /// </summary>
    public override int GetPerkInstanceCount(PerkType perkType) => FreshSums(m_perkCounts)[(int)perkType] ??= base.GetPerkInstanceCount(perkType);
    public override int GetGenericModifierForPerkType(PerkType perkType) => FreshSums(m_perkModifiers)[(int)perkType] ??= base.GetGenericModifierForPerkType(perkType);
    public override int GetBaseStatModifier(BaseStatType stat) => FreshSums(m_statModifiers)[(int)stat] ??= base.GetBaseStatModifier(stat);

    /// <summary>
    /// The buffs' share is added outside the cache, since a buff that starts or ends does not touch
    /// the stamp.
    /// </summary>
    public override int GetSkillCooldownModifier(SkillType skillType) =>
        base.GetSkillCooldownModifier(skillType) + Binder.BuffSystem.GetSkillCooldownModifierSumFromActiveBuffs(this, skillType);

    /// <summary>Who fights for another also has the elements of its owner.</summary>
    public override int GetElementalDamageModifier(DynamicConfiguration dc, ElementType element) =>
        base.GetElementalDamageModifier(dc, element) + Binder.GameplayBoostsSystem.GetGameplayBoostElementalDamage(this, dc, element)
        + (IsPet || IsSupport ? OwningCharacter?.CharacterInstance.GetElementalDamageModifier(dc, element) ?? 0 : 0);

    /// <summary>
    /// With a cap of 75, a sum of 90 gives 75 and a sum of -10 gives 0, so reduction never turns
    /// into extra damage.
    /// </summary>
    public override int GetElementalDamageReductionPct(ElementType element) =>
        Math.Clamp(base.GetElementalDamageReductionPct(element), 0, Balance.StatsCapElementalDamageReductionPct);

    static DynamicConfiguration Config => App.Binder.DynamicConfig;
    static ConfigBalance Balance => Config.Balance;
    static ActiveDungeon Dungeon => Binder.GameState.ActiveDungeon;
    /// <summary>
    /// False when there is no dungeon, so callers need no check of their own.
    /// </summary>
    static bool InDungeonWith(DungeonModifierType modifier) => Dungeon?.HasDungeonModifier(modifier) == true;
    internal static bool InDuel => Dungeon?.IsDuel == true;

    public bool Has(PerkType perk) => GetPerkInstanceCount(perk) > 0;
    public int Strength(PerkType perk) => GetGenericModifierForPerkType(perk);
    public int SetStrength(PerkType set) => ConfigPerks.GetSetPerkModifier(set, ConfigPerks.GetSetPerkInstanceCount(this, set));
    /// <summary>
    /// A rank is reached when the pieces counted are at least as many as that rank requires.
    /// </summary>
    public bool IsSetActive(PerkType set, int rank) => ConfigPerks.GetSetPerkInstanceCount(this, set) >= ConfigPerks.GetSetPerkDuplicateRequirement(set, rank);

    /// <summary>Its second rank, or the first where one piece less is enough.</summary>
    public bool IsSetActive(PerkType set) => IsSetActive(set, StaticConfiguration.PROTO_LOWER_SET_PERK_REQUIREMENT_ENABLED ? 2 : 1);
    /// <summary>
    /// Health exactly at the threshold counts as below it.
    /// </summary>
    bool IsBelowThreshold(PerkType perk) => CurrentHpNormalized <= ConfigPerks.GetPerkConfig(perk).Threshold;
    /// <summary>
    /// The threshold is looked up only when the perk has some strength. With strength 40 and
    /// threshold 0.3, health 0.3 gives 40 and health 0.31 gives 0.
    /// </summary>
    int StrengthBelowThreshold(PerkType perk) => Strength(perk) is not 0 and var strength && IsBelowThreshold(perk) ? strength : 0;
    double Apply(BaseStatType stat, double amount, bool includeBuffs) =>
        CharacterStatModifierUtil.ApplyBaseStatBonuses(stat, amount, CalculateTotalBaseStatBonusModifier(stat, includeBuffs));
    int BuffBonus(BaseStatType stat, bool includeBuffs) => includeBuffs ? Binder.BuffSystem.GetBaseStatModifierSumFromActiveBuffs(this, stat) : 0;

    /// <summary>
    /// Returns the same array it was given, emptied first if the stamp has changed. The stamp sees
    /// the number of dynamic perks but not which they are, and it holds neither the tower nor the
    /// template; such changes are noticed only through ForgetPerkSums.
    /// </summary>
    int?[] FreshSums(int?[] sums)
    {
        var now = (s_epoch, DynamicPerks.Instances.Count, CharacterInstance, PetInstance);
        if (m_summed != now)
        {
            // One stamp stands for all three arrays, so they must be cleared together. Clearing
            // just the one asked for would let the other two pass as fresh with old sums.
            m_summed = now;
            Array.Clear(m_perkCounts);
            Array.Clear(m_perkModifiers);
            Array.Clear(m_statModifiers);
        }
        return sums;
    }

    /// <summary>Percent, from perks, buffs, boosts, and the dungeon's own rules.</summary>
    public int CalculateTotalBaseStatBonusModifier(BaseStatType stat, bool includeBuffs = true)
    {
        var percent = GetBaseStatModifier(stat) + BuffBonus(stat, includeBuffs);
        // Without buffs the boosts are left out too, but perks and the additions below still
        // count.
        if (includeBuffs) percent += Binder.GameplayBoostsSystem.GetBaseStatModifierSumFromActiveBoosts(this, stat);
        return percent + stat switch
        {
            BaseStatType.AttacksPerSecond => AttackSpeedBonus(),
            BaseStatType.Hp => HealthBonus(),
            BaseStatType.MovementSpeed => MovementSpeedBonus(),
            BaseStatType.SkillDamage => DamageBonus(ConfigDungeonModifiers.MintBonus.SkillDamage),
            BaseStatType.WeaponDamage => DamageBonus(ConfigDungeonModifiers.MintBonus.WeaponDamage) + SummonSetBonus(),
            _ => 0,
        };
    }

    int AttackSpeedBonus()
    {
        var percent = StrengthBelowThreshold(PerkType.LowHpAttackSpeed);
        // Grows with the health lost: at a quarter of health and strength 40 it adds (1 - 0.25) *
        // 40 = 30. The cast drops any fraction.
        if (Has(PerkType.BerserkersBlood)) percent += (int)((1 - CurrentHpNormalized) * Strength(PerkType.BerserkersBlood));
        if (CurrentFuel >= ConfigPerks.FuelAttackSpeedBonus.FuelThreshold) percent += Strength(PerkType.FuelAttackSpeedBonus);
        // What follows is for champions only, and the dungeon modifiers add up when several are
        // present.
        if (!IsChampion) return percent;

        if (InDungeonWith(DungeonModifierType.Badlands)) percent += ConfigDungeonModifiers.Badlands.ChampionAttackSpeedModifier;
        if (InDungeonWith(DungeonModifierType.ChampionArcane)) percent += ConfigDungeonModifiers.ChampionArcane.ChampionAttackSpeedModifier;
        if (InDungeonWith(DungeonModifierType.ChampionHyperactive)) percent += ConfigDungeonModifiers.ChampionHyperactive.ChampionAttackSpeedModifier;
        return percent;
    }

    /// <summary>
    /// A champion in such a dungeon gets this modifier; everyone else falls through to the mint
    /// bonus, which is 0 for all but heroes.
    /// </summary>
    int HealthBonus() => IsChampion && InDungeonWith(DungeonModifierType.ChampionDurable)
        ? ConfigDungeonModifiers.ChampionDurable.ChampionHpModifier
        : MintBonus(ConfigDungeonModifiers.MintBonus.MaxHealth);

    int MovementSpeedBonus()
    {
        var percent = CurrentFuel >= ConfigPerks.FuelMovementBonus.FuelThreshold ? Strength(PerkType.FuelMovementBonus) : 0;
        // Stands before the monster check, so it depends on being a champion alone.
        if (IsChampion && InDungeonWith(DungeonModifierType.ChampionHyperactive)) percent += ConfigDungeonModifiers.ChampionHyperactive.ChampionMovementSpeedModifier;
        if (!IsMonster) return percent;

        if (InDungeonWith(DungeonModifierType.Badlands)) percent += ConfigDungeonModifiers.Badlands.MonsterMovementSpeedModifier;
        if (InDungeonWith(DungeonModifierType.TowerSurvival)) percent += ConfigDungeonModifiers.TowerSurvival.MonsterMovementSpeedModifier;
        return percent + (Dungeon?.Node.MonsterSpeedBonusPct ?? 0);
    }

    int DamageBonus(int perMintItem)
    {
        var percent = StrengthBelowThreshold(PerkType.LowHpDamage) + MintBonus(perMintItem);
        // The opposite side of the threshold from the low health perk: health must be above it,
        // and exactly at it adds nothing.
        return Strength(PerkType.HighHpDamage) is not 0 and var strength && !IsBelowThreshold(PerkType.HighHpDamage) ? percent + strength : percent;
    }

    /// <summary>
    /// Paid for each mint item worn: 5 per item and 3 items give 15.
    /// </summary>
    int MintBonus(int perItem) => IsHero && InDungeonWith(DungeonModifierType.MintBonus) ? perItem * ItemInventory.CountEquippedMintItems(Config) : 0;

    /// <summary>
    /// A support character takes over the strength of its owner's set, provided that its kind
    /// belongs to a set and the owner has that set at rank 1. Others get 0.
    /// </summary>
    int SummonSetBonus()
    {
        if (!IsSupport || OwningCharacter == null) return 0;

        var set = CharacterId switch
        {
            "Support008" => PerkType.SetSkybound,
            "Support009" => PerkType.SetSunWukong,
            "Support0010" => PerkType.SetScourge,
            _ => PerkType.NONE,
        };
        return set != PerkType.NONE && OwningCharacter.IsSetActive(set, 1) ? OwningCharacter.SetStrength(set) : 0;
    }
}
