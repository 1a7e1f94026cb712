/*
 * Adds up the percentage by which a hit's damage is raised. SumBonuses creates one Bonuses and
 * hands it by reference through the Add methods, each of which looks at one side of the hit and
 * adds the terms that apply. Named terms also land in the hit's own list of modifiers, while the
 * sum goes back to the caller. Reckoning a hit is not a mere reading: two of the steps can kill
 * the target on the spot, so do it once per hit.
 */
using static GameLogic.PerkType;

namespace GameLogic;

// What makes a hit stronger, in percent that add up: its element, the rules of the dungeon, and perks, many of which count
// only against a target that suffers already.
partial class CmdDealDamageToCharacter
{
    /// <summary>A sum that notes each of its terms. The towers of heroes help all who fight for them.</summary>
    ref struct Bonuses(in Hit hit, Character tower)
    {
        /// <summary>
        /// A struct, so it must travel by ref: a method that took it by value would add to a copy,
        /// and its terms would appear in the list but not in the sum.
        /// </summary>
        readonly Character m_source = hit.Source;
        /// <summary>
        /// Left null unless the target is a monster, which makes every Tower call below do nothing.
        /// </summary>
        readonly Character m_tower = hit.Target.IsMonster ? tower : null;
        /// <summary>
        /// The hit's own list, not a copy, so whoever holds the hit sees the terms.
        /// </summary>
        readonly List<(string, int)> m_log = hit.Modifiers;

        public int Sum { get; private set; }

        public void Add(string term, int percent)
        {
            m_log.Add((term, percent));
            Sum += percent;
        }

        /// <summary>
        /// Counts without a note, so the noted terms can come to less than Sum.
        /// </summary>
        public void AddSilently(int percent) => Sum += percent;

        public void Perk(PerkType perk, string term)
        {
            // A perk the attacker lacks leaves no term behind, not even a zero.
            if (m_source.Has(perk)) Add(term, m_source.Strength(perk));
        }

        /// <summary>
        /// Uses the tower's perk and strength; what the attacker has plays no part.
        /// </summary>
        public void Tower(PerkType perk, string term)
        {
            if (m_tower?.Has(perk) == true) Add(term, m_tower.Strength(perk));
        }

        /// <summary>
        /// The caller decides whether the set counts, since the conditions differ; the strength is
        /// the attacker's.
        /// </summary>
        public void Set(PerkType set, string term, bool active)
        {
            if (active) Add(term, m_source.SetStrength(set));
        }

        public void Rule(DungeonModifierType modifier, string term)
        {
            // The percentage comes from the modifier's configuration and is the same for all
            // attackers.
            if (Dungeon.HasDungeonModifier(modifier)) Add(term, ConfigDungeonModifiers.GetDungeonModifierConfig(modifier).Modifier);
        }
    }

    static int SumBonuses(in Hit hit)
    {
        var (source, target) = (hit.Source, hit.Target);
        // Only the first tower of the hero team is asked, so further towers add nothing here.
        var sum = new Bonuses(hit, Dungeon.ActiveRoom.GetFirstTower(ConfigGameplay.HERO_TEAM));

        // Added without a condition, so this term is noted even when it is 0.
        sum.Add("ElementalDamageModifier", source.GetElementalDamageModifier(App.Binder.DynamicConfig, hit.From.ElementType));
        if (hit.IsPhysical) sum.Add("PhysicalDamageModifier", source.GetPhysicalDamageModifier());
        AddRules(ref sum, hit.From.ElementType);
        if (target.IsElite) sum.Add("EliteDamageBonusPct", source.GetEliteDamageBonusPct());
        // Takes a fixed value from the configuration instead of the perk's strength. A target that
        // is both elite and king gets it once.
        if (source.Has(CursedSlash) && (target.IsElite || target.IsKing)) sum.Add("CursedSlashPerk", ConfigPerks.GetPerkConfig(CursedSlash).ModifierMax);
        AddConditions(ref sum, hit);
        AddElements(ref sum, hit);
        if (hit.From.Weapon) AddWeapon(ref sum, hit);
        AddStacks(ref sum, hit);

        // Comes after all conditions have been read, so a death here cannot change this hit's sum.
        if (hit.From.SkillType == SkillType.Implosion) TryKillAtOnce(source, target, ConfigSkills.Instance.ImplosionDefault.InstantDeathChance);
        return sum.Sum;
    }

    /// <summary>
    /// Exactly one branch runs, but within it each active modifier counts: two of 20 and 10 give
    /// 30.
    /// </summary>
    static void AddRules(ref Bonuses sum, ElementType element)
    {
        switch (element)
        {
            case ElementType.Frost:
                sum.Rule(DungeonModifierType.FrostVortex, "FrostFlowModifier");
                sum.Rule(DungeonModifierType.RumbleFrost, "RumbleFrostModifier");
                sum.Rule(DungeonModifierType.BossSurvivalFrost, "BossSurvivalFrostModifier");
                sum.Rule(DungeonModifierType.TournamentFrost, "TournamentFrostModifier");
                break;
            case ElementType.Fire:
                sum.Rule(DungeonModifierType.FireVortex, "FireFlowModifier");
                sum.Rule(DungeonModifierType.RumbleFire, "RumbleFireModifier");
                sum.Rule(DungeonModifierType.BossSurvivalFire, "BossSurvivalFireModifier");
                sum.Rule(DungeonModifierType.TournamentFire, "TournamentFireModifier");
                break;
            case ElementType.Void:
                sum.Rule(DungeonModifierType.VoidVortex, "VoidFlowModifier");
                sum.Rule(DungeonModifierType.RumbleVoid, "RumbleVoidModifier");
                sum.Rule(DungeonModifierType.BossSurvivalVoid, "BossSurvivalVoidModifier");
                sum.Rule(DungeonModifierType.TournamentVoid, "TournamentVoidModifier");
                break;
            // Physical hits end up here, as does any element without a branch of its own.
            default:
                sum.Rule(DungeonModifierType.BossSurvivalPhysical, "BossSurvivalPhysicaldModifier");
                sum.Rule(DungeonModifierType.TournamentPhysical, "TournamentPhysicalModifier");
                break;
        }
    }

    /// <summary>
    /// The conditions are separate tests, not alternatives, so a target that suffers from several
    /// collects the terms of each. ElementalFlux stands under burning, frozen and poisoned: with a
    /// strength of 10, a target that is all three gives 30.
    /// </summary>
    static void AddConditions(ref Bonuses sum, in Hit hit)
    {
        var (source, target, withWeapon) = (hit.Source, hit.Target, hit.From.Weapon);
        if (target.Burning.IsActive)
        {
            sum.Perk(DamageBonusBurningTarget, "DamageBonusBurningTarget");
            // Counts on top of the general bonus against burning targets, and only for weapon
            // hits.
            if (withWeapon) sum.Perk(DamageBonusBurningTargetWeapon, "DamageBonusBurningTargetWeapon");
            sum.Set(SetPyromancer, "SetPyromancer", source.IsSetActive(SetPyromancer));
            sum.Perk(Pyromancy, "Pyromancy");
            sum.Perk(FieryTemper, "FieryTemper");
            sum.Tower(TowerBurnAura, "TowerBurnAura");
            sum.Perk(ElementalFlux, "ElementalFlux");
        }
        if (target.Frozen.IsActive)
        {
            sum.Perk(DamageBonusFrozenTarget, "DamageBonusFrozenTarget");
            if (withWeapon) sum.Perk(DamageBonusFrozenTargetWeapon, "DamageBonusFrozenTargetWeapon");
            sum.Perk(Frostbite, "Frostbite");
            sum.Perk(ColdHearted, "ColdHearted");
            sum.Set(SetNocturnal, "SetNocturnal", source.IsSetActive(SetNocturnal, 1));
            sum.Tower(TowerFreezeAura, "TowerFreezeAura");
            sum.Perk(ElementalFlux, "ElementalFlux");
        }
        if (target.Marked.IsActive)
        {
            sum.Perk(BountyMaster, "BountyMaster");
            sum.Tower(TowerMarkArrows, "TowerMarkArrows");
        }
        if (target.Poisoned.IsActive)
        {
            sum.Perk(Corruption, "Corruption");
            sum.Perk(Parasitic, "Parasitic");
            sum.Tower(TowerPoisonAura, "TowerPoisonAura");
            sum.Set(SetMiasma, "SetMiasma", StaticConfiguration.PROTO_LOWER_SET_PERK_REQUIREMENT_ENABLED);
            sum.Perk(ElementalFlux, "ElementalFlux");
            sum.Perk(BanefulBash, "BanefulBash");
        }
        // These three share one test, so being slowed and bound at once gives the bonus once. A
        // stun below adds it a second time: 10 becomes 20.
        if (target.Slowed.IsActive || target.Trapped.IsActive || target.Bound.IsActive) sum.Perk(ExposeWeakness, "ExposeWeakness");
        if (target.Stunned.IsActive)
        {
            sum.Perk(DamageBonusStunnedTarget, "DamageBonusStunnedTarget");
            sum.Perk(Ruthless, "Ruthless");
            sum.Perk(RoaringCleave, "RoaringCleave");
            sum.Perk(ExposeWeakness, "ExposeWeakness");
            sum.Tower(TowerStunBombs, "TowerStunBombs");
        }
        if (target.Panicked.IsActive)
        {
            sum.Perk(PanicBoom, "PanicBoom");
            // May kill the target in the middle of the sum. The tests that follow then look at a
            // target that may be dead already.
            if (source.Has(PanicBoom)) TryKillAtOnce(source, target, ConfigPerks.PanicBoom.ProcChance);
            sum.Tower(TowerPanicBeam, "TowerPanicBeam");
        }
        if (target.Bleeding.IsActive) sum.Perk(BloodLust, "Bloodlust");
        // One or many ailments make no difference here: the set adds its strength once.
        sum.Set(SetChaos, "SetChaos", Suffers(target) && source.IsSetActive(SetChaos));
    }

    /// <summary>
    /// A mark is not among these, so a target that is only marked does not count as suffering.
    /// </summary>
    static bool Suffers(Character target) =>
        target.Bleeding.IsActive || target.Burning.IsActive || target.Charmed.IsActive || target.Confused.IsActive || target.Frozen.IsActive
        || target.Panicked.IsActive || target.Poisoned.IsActive || target.Silenced.IsActive || target.Slowed.IsActive || target.Stunned.IsActive
        || target.Trapped.IsActive || target.Bound.IsActive;

    static void AddElements(ref Bonuses sum, in Hit hit)
    {
        var source = hit.Source;
        // Turns the attacker's own protection into frost damage: a reduction of 20 with a modifier
        // of 2 adds 40. It is not noted among the terms.
        if (hit.From.ElementType == ElementType.Frost && source.IsSetActive(SetLeviathan, 1))
            sum.AddSilently(source.GetDamageReductionPct() * ConfigPerks.GetBestUniqueModifier(SetLeviathan));
        sum.Set(SetDragonscale, "SetDragonscale", hit.From.ElementType == ElementType.Fire && source.IsSetActive(SetDragonscale));
    }

    static void AddWeapon(ref Bonuses sum, in Hit hit)
    {
        var (source, target) = (hit.Source, hit.Target);
        // Those struck by a cleave get neither of these two bonuses; the ones after this block
        // apply to them as well.
        if (!hit.From.Cleave)
        {
            if (target.Poisoned.IsActive && source.Has(WeaponPoisonBranches))
                sum.Add("WeaponPoisonBranches", ConfigPerks.WeaponPoisonBranches.PoisonedTargetWeaponDamageBonus);
            if (target.Panicked.IsActive) sum.Perk(HammerKnocker, "HammerKnocker");
        }
        // Takes the lower configured value rather than the perk's strength.
        if (target.Confused.IsActive && source.Has(TimeWarp)) sum.Add("TimeWarp", ConfigPerks.GetPerkConfig(TimeWarp).ModifierMin);
        sum.Perk(WeaponAffinity, "WeaponAffinity");
        // One or the other: a weapon hit that is not melee is treated as ranged.
        if (hit.IsMeleeWeapon) sum.Perk(PrimalTactics, "PrimalTactics");
        else sum.Perk(RangedMastery, "RangedMastery");
    }

    static void AddStacks(ref Bonuses sum, in Hit hit)
    {
        var source = hit.Source;
        // Grows with each buff: 5 percent per stack and 3 stacks give 15. With the perk but no
        // stacks, a term of 0 is noted.
        if (source.Has(ShatterSurge)) sum.Add("ShatterSurge", ConfigPerks.ShatterSurge.DamageBonusPerStackPct * source.CountBuffsFromPerk(ShatterSurge));
        // All or nothing: one stack short of the maximum adds nothing.
        if (source.Has(WeaponThornsStaff) && source.CountBuffsFromPerk(WeaponThornsStaff) == ConfigPerks.WeaponThornsStaff.MaxStack)
            sum.Add("WeaponThornsStaff", ConfigPerks.WeaponThornsStaff.DamageBonus);
        sum.Set(SetSiegemaster, "SetSiegemaster", StaticConfiguration.PROTO_LOWER_SET_PERK_REQUIREMENT_ENABLED && hit.IsRangedWeapon);
        if (Character.InDuel && Dungeon.OvertimeTriggered) sum.Perk(DamageBonusRumbleOvertime, "DamageBonusRumbleOvertime");
        // It is the attacker, not the target, who must be burning. This return ends the method for
        // most hits, so a new bonus unrelated to FireEater has to go above it.
        if (!source.Burning.IsActive || hit.From.ElementType != ElementType.Fire || ConfigPerks.GetSetPerkInstanceCount(source, FireEater) < 1) return;

        // The more it has lost, the more it gains, up to twice as much.
        var strength = source.Strength(FireEater);
        sum.Add("FireEater", strength);
        // Adds the lost share of health times the strength, cut down to a whole number. At a
        // quarter of its health and a strength of 40, the attacker gains 40 and then 30, of which
        // only the 40 is noted.
        sum.AddSilently((int)((1 - source.CurrentHp / source.GetMaxHp()) * strength));
    }

    /// <summary>Lesser foes can burst into a cloud of poison. The hit that did it is still reckoned up.</summary>
    static void TryKillAtOnce(Character source, Character target, int chance)
    {
        // The roll comes first, so it is made even against heroes, elites and kings, whom this
        // cannot kill.
        if (!MathUtil.Proc0100(chance, App.Binder.EngineRandom) || target.IsHero || target.IsElite || target.IsKing) return;

        // Raised while the target still lives, with the target as the one who performs the
        // explosion, so its place can still be read.
        Binder.EventBus.SkillExecutionMidpoint(target, SkillType.PoisonExplosion, new()
        {
            TargetWorldPos = target.GetGroundLevelWorldPos(),
            CastRadius = ConfigSkills.Instance.PoisonExplosionDefault.Radius,
        });
        // The kill is credited to the attacker, but without a damage source, so it names neither
        // the weapon nor the skill behind the hit.
        Binder.DeathSystem.KillCharacter(target, source, critted: false, instantDestruction: true, DamageSource.NONE);
    }
}
