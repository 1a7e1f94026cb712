namespace GameLogic;

/// <summary>What perks add to a weapon attack besides its damage.</summary>
static class AttackPerks
{
    static readonly PerkType[] s_casting =
    [
        PerkType.SureBlazingNova, PerkType.ChillMaster, PerkType.SureRoar, PerkType.SureClone, PerkType.SureBane, PerkType.SureTornado, PerkType.SureElectricStorm,
        PerkType.SureFireball,
    ];

    public static void CountAttack(Character source)
    {
        source.AttackSourceCounter = Math.Max(unchecked(source.AttackSourceCounter + 1), 0);
        source.AttackCounterMonkeyMagic = Math.Max(unchecked(source.AttackCounterMonkeyMagic + 1), 0);
    }

    public static bool IsEvery(Character source, PerkType perk, int frequency) => source.Has(perk) && source.AttackSourceCounter % frequency == 0;

    /// <summary>Skills that come with every so many attacks, and the haste that grows with each.</summary>
    public static void TriggerOnHero(Character hero)
    {
        foreach (var perk in s_casting) hero.TryTriggerSkillFromPerk(perk);
        if (hero.Has(PerkType.Frenzy)) StackFrenzy(hero);
    }

    /// <summary>The stacks end one after another.</summary>
    static void StackFrenzy(Character hero)
    {
        var duration = ConfigPerks.GetPerkConfig(PerkType.Frenzy).DurationSeconds;
        var (sources, buffs) = (SourcesOf(hero, PerkType.Frenzy), ListPool<Buff>.Get());
        foreach (var source in sources)
        {
            Binder.BuffSystem.StartBuffFromPerk(hero, PerkType.Frenzy, duration, source.PerkTotalModifier, source.AsBuffSource(), null);
            buffs.Clear();
            Binder.BuffSystem.GetBuffsFromPerk(hero, PerkType.Frenzy, buffs);
            for (var i = 0; i < buffs.Count; i++) Binder.BuffSystem.RefreshBuffDuration(buffs[i], duration + ConfigPerks.Frenzy.DurationDecayInterval * i);
        }
        ListPool<Buff>.Return(buffs);
        ListPool<PerkSource>.Return(sources);
    }

    /// <summary>In percent of the hero's health: the less he has, the more the sword drinks.</summary>
    public static int BloodSwordLifesteal(Character hero)
    {
        if (!hero.Has(PerkType.WeaponBloodSword)) return 0;

        var most = 0;
        foreach (var (health, lifesteal) in ConfigPerks.WeaponBloodSword.LifestealHealthThresholds)
            if (health >= hero.CurrentHpNormalized) most = Math.Max(most, lifesteal);
        return most;
    }

    /// <summary>By how many percent more the attack cleaves, now and then.</summary>
    public static int WildSwing(Character source, Vector3 targetPos)
    {
        const PerkType perk = PerkType.AttackProcCleave;
        if (!source.Has(perk) || !AttackUtils.Roll(ConfigPerks.GetPerkConfig(perk).ProcChance)) return 0;

        Binder.EventBus.SpecialPerkProcced(source, perk, targetPos, null);
        return source.Strength(perk);
    }

    public static void TryStun(Character source, Character target, bool critted)
    {
        if (!source.IsPet && !source.IsHero) return;

        if (critted) StunFromEach(source, target, PerkType.OnCriticalHitStun);
        else if (Roll(source, PerkType.AttackProcStun)) StunFromEach(source, target, PerkType.AttackProcStun);
        else if (source.Has(PerkType.PrimalTactics)) TryPrimalStun(source, target);
    }

    static void StunFromEach(Character source, Character target, PerkType perk)
    {
        if (!source.Has(perk)) return;

        var sources = SourcesOf(source, perk);
        foreach (var from in sources) Stun(source, target, perk, from.PerkTotalModifier, from);
        ListPool<PerkSource>.Return(sources);
    }

    static void TryPrimalStun(Character source, Character target)
    {
        var sources = SourcesOf(source, PerkType.PrimalTactics);
        foreach (var from in sources)
        {
            if (!AttackUtils.Roll(ConfigPerks.PrimalTactics.MeleeStunChancePct)) continue;

            Stun(source, target, PerkType.PrimalTactics, 0, from);
            break;
        }
        ListPool<PerkSource>.Return(sources);
    }

    static void Stun(Character source, Character target, PerkType perk, int modifier, PerkSource from) => Binder.BuffSystem.StartBuffFromPerk(
        target, perk, source.GetAfflictedConditionDuration(CharacterConditionType.Stun), modifier, from.AsBuffSource(), source);

    /// <summary>The conditions that a melee hit may lay on its target.</summary>
    public static void TryAfflict(Character source, Character target)
    {
        if (Procs(source, target, PerkType.AttackProcPoison))
        {
            Binder.EventBus.SpecialPerkProcced(source, PerkType.AttackProcPoison, target.Position, null);
            Affliction.Start(CharacterConditionType.Poisoned, target, source);
        }
        if (!target.IsDead && source.IsHero && IsEvery(source, PerkType.SureBurn, ConfigPerks.SureBurn.TriggerFrequency))
            Affliction.Start(CharacterConditionType.Burning, target, source);
        if (Procs(source, target, PerkType.AttackProcBurn)) Affliction.Start(CharacterConditionType.Burning, target, source);
        if (Procs(source, target, PerkType.AttackProcFreeze)) Affliction.Start(CharacterConditionType.Frozen, target, source);
        if (source.IsInHeroTeam && Procs(source, target, PerkType.AttackProcPanic)) Affliction.Start(CharacterConditionType.Panicked, target, source);
        if (!source.IsHero) return;

        if (Procs(source, target, PerkType.AttackProcMarkAssassin)) Mark(source, target);
        if (Procs(source, target, PerkType.AttackProcTaunt)) Affliction.Start(CharacterConditionType.Taunted, target, source);
        if (Procs(source, target, PerkType.AttackProcSilence)) Affliction.Start(CharacterConditionType.Silenced, target, source);
        if (Procs(source, target, PerkType.AttackProcBleed)) Affliction.Start(CharacterConditionType.Bleeding, target, source);
        TryEntangle(source, target);
    }

    /// <summary>A living weapon holds whom it hits, and hurts him meanwhile.</summary>
    public static void TryEntangle(Character source, Character target)
    {
        const PerkType perk = PerkType.LivingWeapon;
        if (!source.IsHero || !source.Has(perk) || Binder.BuffSystem.HasBuffFromPerk(target, perk) || !AttackUtils.Roll(ConfigPerks.GetPerkConfig(perk).ProcChance)) return;

        Entangle(CharacterConditionType.Bound, 0);
        Entangle(CharacterConditionType.Poisoned, source.GetWeaponDamage() * source.Strength(perk) * 0.01);

        void Entangle(CharacterConditionType condition, double damagePerSecond) => Binder.BuffSystem.StartBuff(target, new()
        {
            AfflictsCondition = condition, DamagePerSecond = damagePerSecond, DurationSeconds = ConfigPerks.LivingWeapon.Duration, FromPerk = perk, SourceCharacter = source,
        });
    }

    static void Mark(Character source, Character target)
    {
        const PerkType perk = PerkType.AttackProcMarkAssassin;
        var sources = SourcesOf(source, perk);
        foreach (var from in sources)
            Binder.BuffSystem.StartOrRefreshBuffFromPerk(target, perk, ConfigPerks.GetPerkConfig(perk).DurationSeconds, from.PerkTotalModifier, from.AsBuffSource(), null);
        ListPool<PerkSource>.Return(sources);
    }

    /// <summary>The strength of frost is the slowness that it brings, and so less than 0.</summary>
    public static int ChanceOf(Character source, PerkType perk) => Math.Abs(source.Strength(perk));
    public static bool Roll(Character source, PerkType perk) => AttackUtils.Roll(ChanceOf(source, perk));
    static bool Procs(Character source, Character target, PerkType perk) => !target.IsDead && Roll(source, perk);

    /// <summary>To be given back: a buff that starts may ask for perk sources itself.</summary>
    internal static List<PerkSource> SourcesOf(Character character, PerkType perk)
    {
        var sources = ListPool<PerkSource>.Get();
        character.GetPerkSources(perk, sources);
        return sources;
    }
}
