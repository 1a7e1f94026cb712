/*
 * Works out how much a character can bear and deal, and how strongly it draws attacks. GetMaxHp
 * and GetWeaponDamage choose a base by CharacterType, multiply it by rank and place, and then
 * bring in bonuses and buffs through Apply. Heroes start from their CharacterInstance, towers from
 * their TowerInstance and monsters from the power of the dungeon. Pets and supports ask the same
 * methods of OwningCharacter, which must therefore be set. GetThreat takes its base from RawThreat
 * and then weighs conditions, rank and distance.
 */
namespace GameLogic;

/// <summary>Health, power, damage and threat.</summary>
partial class Character
{
    /// <summary>
    /// Given to towers and to the lure of one support, before the distance is weighed.
    /// </summary>
    const int TowerThreat = 9999;

    /// <summary>
    /// Yields 0 both without a template and for a stat the template does not list.
    /// </summary>
    public float GetBaseStatFloat(BaseStatType stat) => Template?.BaseStatsFloat.GetValueOrDefault(stat) ?? 0;
    public double GetBaseStatDouble(BaseStatType stat) => Template?.BaseStatsDouble.GetValueOrDefault(stat) ?? 0;

    /// <summary>
    /// Always from 0 to 1. BuffSystem multiplies it with a new maximum to keep the share of health
    /// when that maximum changes.
    /// </summary>
    public float CurrentHpNormalized => Share(CurrentHp, GetMaxHp());
    public int GetPower() => CharacterInstance.GetPower(Dungeon.GetPowerCap());
    /// <summary>
    /// A percentage of the health without buffs, so a health buff does not enlarge the shield: 1000
    /// health at 15 percent give 150.
    /// </summary>
    public double GetMaxSp(bool includeBuffs = true) => Math.Max(GetMaxHp(false) * GetShieldPct(includeBuffs) * 0.01, 0);
    public int GetHpPct(bool includeBuffs = true) => (IsHero ? Strength(PerkType.HealthyBody) : 0) + BuffBonus(BaseStatType.Hp, includeBuffs);
    /// <summary>
    /// Percentages from gear, perks and buffs are added, not multiplied. Whoever is no hero takes
    /// the value of its template instead of gear and perks, cut to a whole number.
    /// </summary>
    public int GetShieldPct(bool includeBuffs = true) => GetBaseStatModifier(BaseStatType.Sp) + BuffBonus(BaseStatType.Sp, includeBuffs)
        + (IsHero ? CharacterInstance.GetShieldPct(false) + Strength(PerkType.Shield) + DynamicPerks.GetGenericModifierForPerkType(PerkType.SupportDominance)
            : (int)GetBaseStatFloat(BaseStatType.Sp));

    /// <summary>
    /// A maximum of 0 gives 0 instead of a division by zero.
    /// </summary>
    static float Share(double current, double most) => most > 0 ? (float)Math.Clamp(current / most, 0, 1) : 0;

    public double GetMaxHp(bool includeBuffs = true)
    {
        // A pet or support starts from the full health of its owner and is scaled by its own
        // template below: an owner with 1000 and an HpMultiplier of 0.3 give 300.
        var hp = CharacterType switch
        {
            CharacterType.Hero => CharacterInstance.GetMaxHp(Config, Binder.GameState.Player.Pets, false, CompanionPower(), Dungeon.GetPowerCap()),
            CharacterType.Pet or CharacterType.Support => OwningCharacter.GetMaxHp(includeBuffs),
            CharacterType.Tower => TowerInstance.GetMaxHp(Config, PlayerPower, false),
            _ => MonsterStrength(Dungeon.Node.GetMonsterHealth(Balance), ConfigDungeonModifiers.Companion.MonsterHpMultiplier),
        };
        // Champion is asked first, so a champion that is also marked elite gets only the
        // champion's factors.
        if (IsChampion) hp *= Template.HpMultiplier * Dungeon.Node.GetChampionHealth(Balance);
        else if (IsElite) hp *= Template.EliteHpMultiplier * Balance.EnemyEliteHealthMultiplier;
        else hp *= Template.HpMultiplier;
        if (IsChampion || IsElite) hp *= Dungeon.GetBossHealthMultiplierPct() * 0.01;
        hp *= Dungeon.Node.GetHealthFactor(this);

        hp = Apply(BaseStatType.Hp, hp, includeBuffs);
        // The percentage comes on top of what Apply returned: 1000 with 25 percent give 1250. At
        // least 1 is left, so a share of health can be formed.
        return Math.Max(Math.Floor(hp + hp * GetHpPct(includeBuffs) * 0.01), 1);
    }

    /// <summary>While there is such a list, what a damage grows from is written down in it, step by step.</summary>
    internal static List<(string Step, double Damage)> DamageSteps { get; set; }

    /// <summary>
    /// The list is static and shared. The steps of a pet therefore include those of its owner,
    /// whose GetSkillDamage runs on the way.
    /// </summary>
    static void Note(string step, double damage) => DamageSteps?.Add((step, damage));

    /// <summary>Of one attack.</summary>
    public double GetWeaponDamage(bool includeBuffs = true, Character targetCharacter = null)
    {
        // For a pet, the damage of the owner is spread over its attacks: 100 at 2 attacks per
        // second with a bonus of 20 percent give 100 * (0.5 + 0.2) = 70.
        var damage = CharacterType switch
        {
            CharacterType.Hero => HeroWeaponDamage(),
            CharacterType.Pet => OwnerDamage(includeBuffs) * (1 / GetBaseStatFloat(BaseStatType.AttacksPerSecond) + PetInstance.GetBaseDamageBonusModifierPct(Config) * 0.01)
                * BurnOfOwner(),
            CharacterType.Support => OwnerDamage(includeBuffs) * SetsOfOwner() * BurnOfOwner(),
            CharacterType.Tower => TowerInstance.GetDamage(Config, PlayerPower, false),
            _ => MonsterStrength(Dungeon.Node.GetMonsterDamage(Balance), ConfigDungeonModifiers.Companion.MonsterDamageMultiplier),
        };
        Note(IsHero ? "from its items" : IsPet || IsSupport ? "from its owner" : "with the rules of the dungeon", damage);
        if (IsChampion) damage *= Template.DamageMultiplier * Balance.EnemyChampionDamageMultiplier;
        else if (IsElite) damage *= Template.EliteDamageMultiplier * Balance.EnemyEliteDamageMultiplier;
        else damage *= Template.DamageMultiplier;
        Note("by its Damage in content/Database", damage);
        if (IsChampion || IsElite) damage *= Dungeon.GetBossDamageMultiplierPct() * 0.01;
        damage *= Dungeon.Node.GetDamageFactor(this);
        Note("in this place", damage);

        damage = Apply(BaseStatType.WeaponDamage, damage, includeBuffs) * CarnivalBonus();
        // The set adds a flat amount after the bonuses, limited to a multiple of the damage
        // reached so far. The target matters only in a duel.
        if (IsHero && IsSetActive(PerkType.SetBeamsson, 1))
            damage += SetDamage(PerkType.SetBeamsson, BaseStatType.WeaponDamage, targetCharacter, damage * ConfigPerks.SetBeamsson.DamageCapMultiplier, includeBuffs);
        Note("with WeaponDamage bonuses", damage);
        return Math.Max(Math.Floor(damage), 0);
    }

    /// <summary>
    /// Heroes ask their items, pets and supports their owner, and the rest multiply their weapon
    /// damage by the factor of the skill, or by 1 if it has no configuration. Unlike weapon damage,
    /// the result is not rounded.
    /// </summary>
    public double GetSkillDamage(SkillType skillType, bool includeBuffs = true, bool includeBlackguardBonus = true)
    {
        var damage = CharacterType switch
        {
            CharacterType.Hero => CharacterInstance.GetSkillDamage(skillType, Config, false, CompanionPower(), Dungeon.GetPowerCap()),
            CharacterType.Pet => OwnerSkillDamage(skillType, includeBuffs),
            CharacterType.Support => OwnerSkillDamage(skillType, includeBuffs) * RoyalSetOfOwner(),
            _ => GetWeaponDamage(includeBuffs) * (ConfigGameplay.GetSharedSkillConfig(skillType, this)?.DamageMultiplier ?? 1),
        };
        Note("with this skill", damage);
        damage = Apply(BaseStatType.SkillDamage, damage, includeBuffs);
        // Left out when a pet or support asks for its owner's damage, so the set does not
        // strengthen them too.
        if (includeBlackguardBonus && IsHero && IsSetActive(PerkType.SetBlackguard, 1))
            damage += SetDamage(
                PerkType.SetBlackguard, BaseStatType.SkillDamage, GetPvpOpponentHero(Dungeon), damage * ConfigPerks.SetBlackguard.DamageCapMultiplier, includeBuffs);
        Note("with SkillDamage bonuses", damage);
        return damage;
    }

    /// <summary>
    /// Without a hero in the dungeon, the player's active character stands in. A dungeon is needed
    /// either way, for the power cap.
    /// </summary>
    static int PlayerPower => (Dungeon.PlayerCharacter?.CharacterInstance ?? Binder.GameState.Player.Characters.ActiveCharacter).GetPower(Dungeon.GetPowerCap());

    /// <summary>Heroes of others join with a power near that of the player's own; null for him and in duels.</summary>
    int? CompanionPower()
    {
        if (IsLocalPlayerCharacter || InDuel) return null;

        var (power, range) = (PlayerPower, Balance.CompanionPowerOffsetRange);
        // A companion of power 500 beside a player of 100 counts as 105 if the range goes from -10
        // to 5.
        return Math.Clamp(GetPower(), power + range.Min, power + range.Max);
    }

    double MonsterStrength(int multiplier, double companionMultiplier)
    {
        var heroPower = PlayerPower - Balance.ItemBasePower;
        var power = Dungeon.Power;
        // Bosses are only lifted towards the hero, while minions are held near him from both
        // sides. With a dungeon power of 50, a hero power of 80 and offsets of -5 for bosses and
        // -10 to 10 for minions, a boss fights at 75 and a minion at 70.
        if (Dungeon.ShouldUseMonsterPowerOffseting)
        {
            var range = Balance.MinionPowerOffsetRange;
            if (IsChampion || IsElite) power = Math.Max(power, heroPower + Balance.BossPowerOffsetMin);
            else if (IsMinion) power = Math.Clamp(power, heroPower + range.Min, heroPower + range.Max);
        }
        var strength = Balance.PowerCurve(power, multiplier);
        // Asked here although Note asks again, so that the text is not built when nobody keeps a
        // list.
        if (DamageSteps != null) Note($"at power {power}", strength);
        // The adjustment is in percent and applies only to the monster team.
        if (IsMonster) strength += strength * Dungeon.Node.GetMonsterAdjustment(Balance, power, heroPower) / 100;
        return InDungeonWith(DungeonModifierType.Companion) ? strength * companionMultiplier : strength;
    }

    double HeroWeaponDamage()
    {
        var damage = CharacterInstance.GetWeaponDamage(Config, false, CompanionPower(), Dungeon.GetPowerCap());
        // At or below the threshold, so a hero exactly on it gets the bonus.
        if (IsSetActive(PerkType.SetSpartan, 2) && CurrentHpNormalized <= ConfigPerks.SetSpartan.LowHealthThreshold)
            damage *= ConfigPerks.SetSpartan.LowHealthWeaponDamageMultiplier;
        // Only while focus is full: a strength of 20 then gives 1.2 times the damage.
        return Has(PerkType.FocusDamageBonus) && CurrentFocus >= GetMaxFocus() ? damage * (1 + Strength(PerkType.FocusDamageBonus) * 0.01) : damage;
    }

    /// <summary>
    /// The owner's damage without a particular skill, at least 1, so a weak owner never leaves a
    /// pet with nothing to multiply.
    /// </summary>
    double OwnerDamage(bool includeBuffs) => Math.Max(OwningCharacter.GetSkillDamage(SkillType.NONE, includeBuffs, false), 1);
    /// <summary>
    /// Multiplies by the template here, because GetSkillDamage does not; weapon damage gets that
    /// factor later, in GetWeaponDamage.
    /// </summary>
    double OwnerSkillDamage(SkillType skillType, bool includeBuffs) =>
        Math.Max(OwningCharacter.GetSkillDamage(skillType, includeBuffs, false) * Template.DamageMultiplier, 1);

    /// <summary>
    /// The perk is the owner's, but the element must be that of the pet or support itself.
    /// </summary>
    int BurnOfOwner() => OwningCharacter.Has(PerkType.BurnHealthRegen) && GetElement() == ElementType.Fire ? ConfigPerks.BurnHealthRegen.SupportDamageMultiplier : 1;
    double RoyalSetOfOwner() => OwningCharacter.IsSetActive(PerkType.SetRoyal) ? 1 + OwningCharacter.SetStrength(PerkType.SetRoyal) * 0.01 : 1;
    /// <summary>
    /// The two bonuses multiply: a royal set of 25 percent and the doubling together give 2.5.
    /// </summary>
    double SetsOfOwner() => RoyalSetOfOwner() * (CharacterId is "Support001" or "Support005" && OwningCharacter.IsSetActive(PerkType.SetPiranhas, 2) ? 2 : 1);

    double CarnivalBonus()
    {
        // Without a carnival, or with a bonus of 0, the factor is 1 and the damage stays as it is.
        if (!IsHero || Binder.GameState.Player?.Carnivals?.CurrentCarnival is not { BonusWeaponDamagePercentage: not 0 } carnival) return 1;
        return WeaponTemplate?.Element == carnival.BonusWeaponElementType ? 1 + carnival.BonusWeaponDamagePercentage * 0.01 : 1;
    }

    /// <summary>Damage that a set adds by the strength of the foes, not by that of the hero.</summary>
    double SetDamage(PerkType set, BaseStatType stat, Character duelOpponent, double most, bool includeBuffs)
    {
        // In a duel the power of the opponent counts, or that of its owner if it has one. Without
        // an opponent the power of the dungeon is used.
        var strength = InDuel && duelOpponent != null
            ? Balance.PowerCurve((duelOpponent.OwningCharacter ?? duelOpponent).GetPower(), Balance.HeroDamageMultiplier)
            : Balance.PowerCurve(Dungeon.Power, Dungeon.Node.GetMonsterDamage(Balance));
        // If the set brings 500 but most is 300, 300 are added.
        return Math.Min(Apply(stat, strength * SetStrength(set) * 0.01, includeBuffs), most);
    }

    /// <summary>How much another character wants to attack this one.</summary>
    public float GetThreat(Character referenceCharacter, bool includeBuffs = true)
    {
        var threat = RawThreat(referenceCharacter, includeBuffs);
        // Nothing below could raise a threat of 0 again, except confusion, which therefore cannot
        // make such a character a target.
        if (threat <= 0) return 0;

        var buffs = Binder.BuffSystem;
        // A hero in panic does not go for the champion that frightened him. The eldest panic buff
        // decides.
        if (IsChampion && referenceCharacter.IsHero
            && buffs.GetFirstBuffWithAfflictionCondition(referenceCharacter, CharacterConditionType.Panicked)?.SourceCharacter == this) return 0;
        // While taunted, it sees no threat in anyone but the character that laid the eldest taunt.
        if (referenceCharacter.Taunted.IsActive
            && buffs.GetFirstBuffWithAfflictionCondition(referenceCharacter, CharacterConditionType.Taunted) is { } taunt && taunt.SourceCharacter != this) return 0;

        // To the confused every possible target weighs the same, so only distance still tells them
        // apart.
        if (referenceCharacter.Confused.IsActive) threat = 1;
        else
        {
            if (IsChampion) threat *= ConfigGameplay.THREAT_MULTIPLIER_CHAMPION;
            else if (IsElite) threat *= ConfigGameplay.THREAT_MULTIPLIER_ELITE;
            if (Charmed.IsActive) threat *= 0.5f;
            // Multiplies with the line before: a target both charmed and marked counts 5 times.
            if (Marked.IsActive) threat *= 10;
        }
        var distance = PhysicsUtil.DistBetween(this, referenceCharacter);
        // Within the threshold the threat is whole; at twice that distance half of it is left. In
        // duels distance does not count.
        return distance > 0 && !InDuel ? threat * Math.Clamp(ConfigGameplay.THREAT_DISTANCE_INFLUENCE_THRESHOLD / distance, 0, 1) : threat;
    }

    float RawThreat(Character reference, bool includeBuffs)
    {
        // The order of these questions matters: clones and decoys can be supports as well and must
        // be caught before the rules for supports. The owner's answer already contains his
        // distance, and GetThreat then weighs that of the clone too.
        if (IsClone) return OwningCharacter.GetThreat(reference, includeBuffs) * ConfigSkills.Instance.ShadowCloneDefault.ThreatMultiplier;
        if (IsTower) return TowerThreat;
        if (IsDecoy) return 2 * (OwningCharacter?.GetThreat(reference, includeBuffs) ?? GetBaseStatFloat(BaseStatType.Threat));
        if (IsPet) return 0;
        // Heroes, minions and champions end here, with the threat of their template and its
        // bonuses.
        if (!IsSupport) return (float)Apply(BaseStatType.Threat, GetBaseStatFloat(BaseStatType.Threat), includeBuffs);

        if (CharacterId == "Support002" && OwningCharacter?.Has(PerkType.SkillUpgradeSolarSentryLure) == true) return TowerThreat;
        return InDuel && reference.IsSupport ? Dungeon.PlayerCharacter.GetThreat(this) : 0;
    }
}
