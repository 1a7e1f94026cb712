/*
 * Renews, step by step, the buffs that characters give to others or themselves by being near or by
 * holding a perk. RefreshAuraBuffs ticks the aura timer, serves the player, and then runs through
 * heroes, pets, champions and towers. A typical aura calls Sources to load the perk's sources,
 * EnemiesAround to find targets, and then a helper that extends the running buff or starts one.
 * The lists are shared between methods, so what one call leaves in them lasts only until the next
 * call that fills them. Effects that roll a chance wait for the timer to be idle, while the rest
 * are renewed on each call.
 */
namespace GameLogic;

/// <summary>
/// What a character does to others by being near. Each step an aura renews what it gives for a second, so it ends soon after
/// one has left it.
/// </summary>
partial class BuffSystem
{
    const float AURA_STEP_DURATION = 1, Brief = 1, HeroOfTimeRadius = 6;
    const string RatCritterId = "Support007";

    /// <summary>
    /// Idle about once a second, which lets chance-based effects roll at that pace and not on each
    /// fixed step.
    /// </summary>
    readonly ManualTimer m_auraTimer = new(AURA_STEP_DURATION);
    /// <summary>
    /// Filled by Sources and read by Renew and the aura methods. Ask for one perk, use the list,
    /// and only then ask for the next.
    /// </summary>
    readonly List<PerkSource> m_sources = new(8);
    /// <summary>
    /// EnemiesAround, SpreadFire and Harvest clear and refill it, so none of them may be called
    /// inside a loop over its contents.
    /// </summary>
    readonly List<Character> m_near = new(64);
    readonly List<Character> m_igniting = new(16);
    readonly List<Character> m_holders = new(64);

    void RefreshAuraBuffs(ActiveDungeon dungeon, Room room)
    {
        // Ticks before any aura is looked at, so that all holders in this pass see the same Idle
        // value.
        m_auraTimer.Tick(Engine.Time.FixedStep);
        if (dungeon.PlayerCharacter is { } player) RefreshPlayerAuras(player, dungeon, room);

        // Who holds an aura may die of another's.
        m_holders.Clear();
        // The loops run over this copy, so a change to the room's own list during the pass does
        // not disturb them.
        m_holders.AddRange(room.ActiveCharacters);
        Each(static c => c.IsHero, static (system, hero, dungeon, room) => system.RefreshHeroAuras(hero, dungeon, room), dungeon, room);
        Each(static c => c.IsPet, static (system, pet, _, room) => system.RefreshPetAuras(pet, room), dungeon, room);
        Each(static c => c.IsChampion, static (system, boss, dungeon, room) => system.RefreshBossAuras(boss, dungeon.PlayerCharacter, room), dungeon, room);
        Each(static c => c.IsTower, static (system, tower, _, room) => system.RefreshTowerAuraBuffs(tower, room), dungeon, room);
        // Comes last: a reset any earlier would make the later holders miss their roll.
        if (m_auraTimer.Idle) m_auraTimer.Reset();
    }

    /// <summary>
    /// Death is checked right before each holder's turn, so one killed earlier in the pass gives no
    /// more auras.
    /// </summary>
    void Each(Func<Character, bool> isHolder, Action<BuffSystem, Character, ActiveDungeon, Room> refresh, ActiveDungeon dungeon, Room room)
    {
        for (var i = 0; i < m_holders.Count; i++)
            if (!m_holders[i].IsDead && isHolder(m_holders[i])) refresh(this, m_holders[i], dungeon, room);
    }

    void RefreshPlayerAuras(Character player, ActiveDungeon dungeon, Room room)
    {
        // The call to Sources does two jobs: it tests for the perk and loads the list that Renew
        // reads.
        if (Sources(player, PerkType.AuraFreeze) > 0)
            foreach (var enemy in EnemiesAround(player, ConfigPerks.AuraFreeze.AuraRadius, room)) Renew(enemy, PerkType.AuraFreeze);
        // Needs two pieces of the set, yet uses the first source alone, so an enemy gets one slow
        // and not one for each piece.
        if (ConfigPerks.GetSetPerkInstanceCount(player, PerkType.SetHeroOfTime) >= 2 && Sources(player, PerkType.SetHeroOfTime) > 0)
            foreach (var enemy in EnemiesAround(player, HeroOfTimeRadius, room))
                StartOrRefreshBuffFromPerk(enemy, PerkType.SetHeroOfTime, Brief, ConfigConditions.GlobalSlowedCondition.SpeedModifier, m_sources[0].AsBuffSource());
        if (dungeon.HasDungeonModifier(DungeonModifierType.Nightmare)) RefreshLight(player, room);
        if (dungeon.HasDungeonModifier(DungeonModifierType.TowerSurvival) && room.CountTowersAlive(ConfigGameplay.HERO_TEAM) == 0) HastenEnemies(player, room);

        if (player.Has(PerkType.LowManaAttackSpeed) && player.CurrentManaNormalized <= ConfigPerks.GetPerkConfig(PerkType.LowManaAttackSpeed).Threshold
            && Sources(player, PerkType.LowManaAttackSpeed) > 0) Renew(player, PerkType.LowManaAttackSpeed);
        if (player.IsSetActive(PerkType.SetRegal, 1) && Sources(player, PerkType.SetRegal) > 0) StealDamage(player, room);
        HelpSupports(player, room);
    }

    void RefreshLight(Character player, Room room)
    {
        // The config object doubles as the buff's source, which is how TryRefresh finds the
        // running buff again.
        var source = ConfigDungeonModifiers.GetDungeonModifierConfig(DungeonModifierType.Nightmare);
        // Damage is worked out only when a buff starts: weapon damage of 200 and a DamagePct of 50
        // give 100 a second. A renewal extends the time and leaves that number alone.
        foreach (var enemy in EnemiesAround(player, ConfigDungeonModifiers.Nightmare.AuraOfLightRadius, room))
            if (!TryRefresh(enemy, source, Brief))
                StartBuff(enemy, new()
                {
                    Source = new() { Object = source }, Element = ElementType.Fire, DurationSeconds = Brief,
                    DamagePerSecond = player.GetWeaponDamage() * ConfigDungeonModifiers.Nightmare.DamagePct * 0.01,
                });
    }

    void HastenEnemies(Character player, Room room)
    {
        const int Bonus = ConfigDungeonModifiers.TowerSurvival.MonsterAttackAndMovementSpeedModifierBonus;
        var source = ConfigDungeonModifiers.GetDungeonModifierConfig(DungeonModifierType.TowerSurvival);
        for (var i = 0; i < room.ActiveCharacters.Count; i++)
        {
            var enemy = room.ActiveCharacters[i];
            if (enemy.IsDead || enemy.IsFriendlyTowards(player)) continue;

            // Looks for the buff by its source first, so that the bonus is renewed and not added
            // again at each step.
            if (GetBuffFromSource(enemy, source) is { } buff) RefreshBuffModifierAndDuration(buff, Bonus, Brief);
            else StartBuff(enemy, new()
            {
                Source = new() { Object = source }, BaseStat1 = BaseStatType.AttacksPerSecond, BaseStat2 = BaseStatType.MovementSpeed, Modifier = Bonus, DurationSeconds = Brief,
            });
        }
    }

    /// <summary>The more enemies around, the stronger the hero, and the weaker each of them.</summary>
    void StealDamage(Character player, Room room)
    {
        var enemies = EnemiesAround(player, ConfigPerks.AuraDamageSteal.AuraRadius, room);
        // With nobody near, the hero's bonus is not renewed and runs out within a second.
        if (enemies.Count == 0) return;

        var source = new BuffSource { Object = m_sources[0].PerkInstance };
        // Grows with the crowd: a set strength of 5 and four enemies give 20. An enemy's own loss
        // is a fixed amount, and is started only while it carries no buff from this source.
        StartOrRefreshBuffFromPerk(player, PerkType.AuraDamageSteal, Brief, player.SetStrength(PerkType.SetRegal) * enemies.Count, source, hudShowValue: true);
        foreach (var enemy in enemies)
            if (GetBuffFromSource(enemy, source) == null) StartBuffFromPerk(enemy, PerkType.AuraDamageSteal, Brief, -ConfigPerks.SetRegal.MaxDmgReduction, source);
    }

    void HelpSupports(Character player, Room room)
    {
        if (room.CountSupportCharactersAlive() == 0) return;

        // Counted once and passed to the lambdas, which are static and cannot capture it.
        var friends = room.CountFriendlySupportCharactersAlive(player);
        Help(PerkType.CompanionBonusAttackSpeed, static (source, _) => source);
        Help(PerkType.CompanionBonusDamage, static (source, _) => source);
        // With a source of 5 and four friends the sum is 20; a MaxModifier of 15 would cut it to
        // 15.
        Help(PerkType.CompanionUnityBonusDamage, static (source, friends) => Math.Min(friends * source, ConfigPerks.CompanionUnityBonusDamage.MaxModifier));
        Help(PerkType.SupportDominance,
            static (_, friends) => Math.Min(friends * ConfigPerks.SupportDominance.SupportDamageBoost, ConfigPerks.SupportDominance.MaxModifier), showValue: true);

        void Help(PerkType perk, Func<int, int, int> modifier, bool showValue = false)
        {
            // Loads the sources for the loops below. Each support gets a buff from each source, so
            // two sources give two buffs.
            if (Sources(player, perk) == 0) return;
            for (var i = 0; i < room.ActiveCharacters.Count; i++)
                if (room.ActiveCharacters[i] is { IsSupport: true, IsDead: false } support)
                    foreach (var source in m_sources)
                        StartOrRefreshBuffFromPerk(support, perk, Brief, modifier(source.PerkTotalModifier, friends), source.AsBuffSource(), hudShowValue: showValue);
        }
    }

    void RefreshHeroAuras(Character hero, ActiveDungeon dungeon, Room room)
    {
        // The penalty buff carries no modifier of its own here; it is a hidden mark, looked up by
        // its id, that lapses soon after the condition ends.
        if (dungeon.OvertimeTriggered && dungeon.IsDuel)
        {
            if (GetBuffWithId(hero, BuffId.OvertimePenalty) is { } penalty) RefreshBuffDuration(penalty, Brief);
            else StartBuff(hero, new() { Id = BuffId.OvertimePenalty, DurationSeconds = Brief, IsHidden = true });
        }
        // Without the timer the charm would roll on each step: a 10 percent chance rolled 50 times
        // hits at least once in over 99 percent of cases.
        if (m_auraTimer.Idle && hero.IsSetActive(PerkType.SetCraven, 1) && Sources(hero, PerkType.SetCraven) > 0) Charm(hero, room);
        if (hero.IsSetActive(PerkType.SetTibet, 1) && Sources(hero, PerkType.SetTibet) > 0) Freeze(hero, room);
        if (hero.IsSetActive(PerkType.SetGrillmaster, 1) && Sources(hero, PerkType.SetGrillmaster) > 0)
            foreach (var enemy in EnemiesAround(hero, ConfigPerks.AuraPoisen.AuraRadius, room)) Afflict(enemy, hero, m_sources[0].PerkInstance, CharacterConditionType.Burning);
        if (hero.IsSetActive(PerkType.SetChaos, 1) && Sources(hero, PerkType.SetChaos) > 0)
            foreach (var enemy in EnemiesAround(hero, ConfigPerks.AuraBurn.AuraRadius, room)) Afflict(enemy, hero, m_sources[0].PerkInstance, CharacterConditionType.Poisoned);
        if (m_auraTimer.Idle && hero.IsSetActive(PerkType.SetPyromancer, 1)) SpreadFire(hero, room);
        // Hurts only enemies that are panicked at this step; once panic ends the buff is no longer
        // renewed and fades within a second.
        if (Sources(hero, PerkType.PanicDamage) > 0)
            foreach (var enemy in EnemiesAround(hero, ConfigPerks.Nightmare.Radius, room))
                if (enemy.Panicked.IsActive)
                    Hurt(enemy, m_sources[0].PerkInstance, hero.Strength(PerkType.PanicDamage) * 0.01 * SkillDamage(hero), ElementType.Void, sourceCharacter: hero);
        HinderHealing(hero, room);
    }

    void HinderHealing(Character holder, Room room)
    {
        if (Sources(holder, PerkType.AuraHealReduction) == 0) return;

        // Keyed by source, so an enemy near a holder with two sources carries two of these buffs,
        // each renewed on its own.
        foreach (var enemy in EnemiesAround(holder, ConfigPerks.AuraHealReduction.Radius, room))
            foreach (var source in m_sources)
                if (!TryRefresh(enemy, source.AsBuffSource().Object, Brief))
                    StartBuff(enemy, new()
                    {
                        Id = BuffId.AuraHealReduction, Source = source.AsBuffSource(), Modifier = ConfigPerks.AuraHealReduction.HpGainModifier, DurationSeconds = Brief,
                        SourceCharacter = holder,
                    });
    }

    void Charm(Character hero, Room room)
    {
        var source = m_sources[0].PerkInstance;
        // A running charm is not extended; it has to end before another roll can charm the same
        // enemy.
        foreach (var enemy in EnemiesAround(hero, ConfigPerks.SetCraven.CharmAuraRadius, room))
            if (MathUtil.Proc0100(ConfigPerks.SetCraven.CharmChancePct, Random) && GetBuffFromSource(enemy, source) == null)
                StartBuff(enemy, new()
                {
                    Source = new() { Object = source }, AfflictsCondition = CharacterConditionType.Charm, DurationSeconds = hero.SetStrength(PerkType.SetCraven), SourceCharacter = hero,
                });
    }

    void Freeze(Character hero, Room room)
    {
        foreach (var enemy in EnemiesAround(hero, ConfigPerks.AuraFreeze.AuraRadius, room))
        {
            Chill(enemy, hero, m_sources[0].PerkInstance, hero.GetAfflictedConditionDuration(CharacterConditionType.Frozen));
            // The damage is filed under the second source. Under the first, Hurt would find the
            // chill buff, extend that and never start the damage. This also means that one source
            // alone chills but does not hurt.
            if (m_sources.Count > 1 && enemy.Frozen.IsActive)
                Hurt(enemy, m_sources[1].PerkInstance, hero.SetStrength(PerkType.SetTibet) * 0.01 * SkillDamage(hero), ElementType.Frost, PerkType.SetTibet, hero);
        }
    }

    /// <summary>Whoever burns sets one of his friends on fire.</summary>
    void SpreadFire(Character hero, Room room)
    {
        // Victims are gathered first and lit after the loop, so a fire laid now cannot spread
        // further in the same pass.
        m_igniting.Clear();
        foreach (var burning in room.ActiveCharacters)
        {
            if (burning.IsDead || burning.IsFriendlyTowards(hero) || !burning.Burning.IsActive) continue;

            m_near.Clear();
            room.GetFriendlyCharactersWithinRadius(burning.Position, ConfigPerks.SetPyromancer.BurnSpreadRange, burning, m_near);
            // Runs backwards because RemoveAt shifts the later entries. Those already burning or
            // already picked drop out, so no one is lit twice.
            for (var i = m_near.Count - 1; i >= 0; i--)
                if (m_near[i].Burning.IsActive || m_igniting.Contains(m_near[i])) m_near.RemoveAt(i);
            // Each burning enemy adds at most one victim: three burning light up to three more.
            if (m_near.Count > 0) m_igniting.Add(LangUtil.GetRandomValueFromList(m_near, Random));
        }
        foreach (var victim in m_igniting)
            StartBuff(victim, new()
            {
                AfflictsCondition = CharacterConditionType.Burning, DurationSeconds = ConfigConditions.GlobalBurningCondition.Duration, SourceCharacter = hero,
                DamagePerSecond = SkillDamage(hero) * ConfigConditions.GlobalBurningCondition.SkillDamagePerSecondPct * 0.01,
            });
    }

    void RefreshPetAuras(Character pet, Room room)
    {
        HinderHealing(pet, room);
        if (Sources(pet, PerkType.QuillAura) > 0)
            foreach (var enemy in EnemiesAround(pet, ConfigPerks.QuillAura.AuraRadius, room))
                Hurt(enemy, m_sources[0].PerkInstance, pet.Strength(PerkType.QuillAura) * 0.01 * SkillDamage(pet), ElementType.Void, PerkType.QuillAura, pet);
        if (Sources(pet, PerkType.Plague) == 0) return;

        // Negative, and stronger with more of the pet owner's critters: a strength of 20 and three
        // critters at 2 each give -26. The number is fixed when the buff starts, so a change in
        // their count shows only in a new buff.
        var modifier = -pet.Strength(PerkType.Plague) - room.CountSupportCharactersAlive(RatCritterId, pet.OwningCharacter) * ConfigPerks.Plague.ModifierBonusPerRatCritter;
        foreach (var enemy in EnemiesAround(pet, ConfigPerks.Plague.Radius, room))
            if (!TryRefresh(enemy, m_sources[0].PerkInstance, Brief))
                StartBuff(enemy, new()
                {
                    Id = BuffId.Plague, Source = new() { Object = m_sources[0].PerkInstance }, Modifier = modifier, DurationSeconds = Brief, SourceCharacter = pet,
                });
    }

    void RefreshBossAuras(Character boss, Character player, Room room)
    {
        if (player is { IsDead: false })
        {
            // Adding both body radii measures from edge to edge: an aura of 5 with bodies of 0.5
            // and 1.5 reaches 7 between centres. Height is left out.
            var reach = ConfigPerks.BossAuras.Radius + player.GetRadius() + boss.GetRadius();
            if ((boss.Position - player.Position).ToXzVector3().Length() <= reach)
            {
                if (Sources(boss, PerkType.BossAuraFreeze) > 0) Renew(player, PerkType.BossAuraFreeze, boss);
                if (Sources(boss, PerkType.BossAuraCooldownSlow) > 0) Renew(player, PerkType.BossAuraCooldownSlow, boss);
                AfflictFrom(PerkType.BossAuraBurn, CharacterConditionType.Burning);
                AfflictFrom(PerkType.BossAuraPoison, CharacterConditionType.Poisoned);
            }
            // The storm perks stand outside the distance test, so they reach a living player
            // anywhere.
            AfflictFrom(PerkType.ElementalStormFire, CharacterConditionType.Burning);
            if (Sources(boss, PerkType.ElementalStormFrost) > 0)
                foreach (var source in m_sources) Chill(player, boss, source.AsBuffSource().Object, ConfigConditions.GlobalFrozenCondition.Duration);
            AfflictFrom(PerkType.ElementalStormVoid, CharacterConditionType.Poisoned);
        }
        // From here on the boss's auras work without a living player too.
        if (Sources(boss, PerkType.BossAuraHarvest) > 0) Harvest(boss, room);
        // Healing is a share of maximum health for each source: 1000 health and a modifier of 2
        // give 20 a second.
        if (Sources(boss, PerkType.BossHealthRegen) > 0)
            foreach (var source in m_sources)
                if (!TryRefresh(boss, source.AsBuffSource().Object, Brief))
                    StartBuff(boss, new() { Source = source.AsBuffSource(), HealingPerSecond = boss.GetMaxHp() * source.PerkTotalModifier * 0.01, IsSilent = true, DurationSeconds = Brief });
        if (Sources(boss, PerkType.BossProtection) > 0) Renew(boss, PerkType.BossProtection, boss);
        // Champions are left out, and with them the boss itself.
        if (Sources(boss, PerkType.BossAllyBonusHealth) > 0)
            for (var i = 0; i < room.ActiveCharacters.Count; i++)
                if (room.ActiveCharacters[i] is { IsDead: false, IsChampion: false } ally && ally.IsFriendlyTowards(boss)) Renew(ally, PerkType.BossAllyBonusHealth);

        void AfflictFrom(PerkType perk, CharacterConditionType condition)
        {
            // Replaces the contents of m_sources, so nothing loaded before this call may be used
            // after it.
            if (Sources(boss, perk) == 0) return;
            foreach (var source in m_sources) Afflict(player, boss, source.AsBuffSource().Object, condition, ConfigConditions.GetAfflictedConditionBaseDuration(condition));
        }
    }

    void Harvest(Character boss, Room room)
    {
        m_near.Clear();
        room.GetCharactersWithinRadius(boss.Position, ConfigPerks.BossAuras.Radius, m_near);
        // Nothing here asks which side a victim is on; the boss alone is spared.
        foreach (var victim in m_near)
            if (victim != boss)
                foreach (var source in m_sources)
                    Hurt(victim, source.AsBuffSource().Object, boss.GetWeaponDamage() * ConfigPerks.BossAuraHarvest.WeaponDamagePct * 0.01, boss.GetElement(), PerkType.BossAuraHarvest, boss);
    }

    void RefreshTowerAuraBuffs(Character tower, Room room)
    {
        // The burn, freeze and poison perks of a tower depend on this one: without it they do
        // nothing.
        if (!tower.Has(PerkType.TowerAttackAura)) return;

        var damage = tower.GetSkillDamage(SkillType.NONE);
        // Strength widens the radius in percent: a base of 4 and a strength of 50 give 4 * 150 *
        // 0.01 = 6.
        foreach (var enemy in EnemiesAround(tower, ConfigPerks.TowerAuras.BaseRadius * (100 + tower.Strength(PerkType.TowerAttackAura)) * 0.01f, room))
        {
            // The tower itself is the source, so two towers hurt the same enemy with separate
            // buffs.
            Hurt(enemy, tower, damage, tower.GetElement(), PerkType.NONE, tower);
            // Damage is renewed on each step, but the rolls below wait for the timer. Their buffs
            // carry no source and are not looked up first, so a won roll starts a new one.
            if (!m_auraTimer.Idle) continue;

            if (Procs(PerkType.TowerBurnAura)) StartBuff(enemy, Condition(tower, CharacterConditionType.Burning, ConfigConditions.GlobalBurningCondition.Duration));
            if (Procs(PerkType.TowerFreezeAura)) StartBuff(enemy, Frost(tower, tower.GetAfflictedConditionDuration(CharacterConditionType.Frozen)));
            if (Procs(PerkType.TowerPoisonAura)) StartBuff(enemy, Condition(tower, CharacterConditionType.Poisoned, ConfigConditions.GlobalPoisonedCondition.Duration));
        }
        bool Procs(PerkType perk) => tower.Has(perk) && MathUtil.Proc0100(ConfigPerks.GetPerkConfig(perk).ProcChance, Random);
    }

    static double SkillDamage(Character c) => c.GetSkillDamage(SkillType.NONE);

    /// <summary>Those of a perk that the holder has; the next call forgets them.</summary>
    int Sources(Character holder, PerkType perk)
    {
        // Cleared even when the holder lacks the perk, so the count is then 0 and m_sources[0]
        // must not be read.
        m_sources.Clear();
        if (holder.Has(perk)) holder.GetPerkSources(perk, m_sources);
        return m_sources.Count;
    }

    /// <summary>
    /// The result lives in the shared list, so use it up before the next call.
    /// </summary>
    List<Character> EnemiesAround(Character holder, float radius, Room room)
    {
        m_near.Clear();
        return room.GetEnemyCharactersWithinRadius(holder.Position, radius, lineOfSight: false, holder, m_near);
    }

    /// <summary>
    /// False means that the target has no buff from this source and the caller has to start one.
    /// The source object must be the same from step to step, or each step would start another buff.
    /// </summary>
    bool TryRefresh(Character target, object source, float duration)
    {
        if (GetBuffFromSource(target, source) is not { } buff) return false;

        RefreshBuffDuration(buff, duration);
        return true;
    }

    /// <summary>The buff of a perk, as strong as each of its sources.</summary>
    void Renew(Character target, PerkType perk, Character sourceCharacter = null)
    {
        // Relies on a call to Sources for the same perk just before; with an empty list it does
        // nothing.
        foreach (var source in m_sources) StartOrRefreshBuffFromPerk(target, perk, Brief, source.PerkTotalModifier, source.AsBuffSource(), sourceCharacter);
    }

    /// <summary>
    /// The damage is a rate per second. Calling this on each step keeps one buff alive and does not
    /// multiply the damage.
    /// </summary>
    void Hurt(Character target, object source, double damagePerSecond, ElementType element, PerkType fromPerk = PerkType.NONE, Character sourceCharacter = null)
    {
        if (!TryRefresh(target, source, Brief))
            StartBuff(target, new()
            {
                Source = new() { Object = source }, DamagePerSecond = damagePerSecond, Element = element, FromPerk = fromPerk, DurationSeconds = Brief, SourceCharacter = sourceCharacter,
            });
    }

    void Afflict(Character target, Character holder, object source, CharacterConditionType condition, float? duration = null)
    {
        // Bosses pass a base duration; without one, the holder's own duration for the condition
        // counts.
        var seconds = duration ?? holder.GetAfflictedConditionDuration(condition);
        if (TryRefresh(target, source, seconds)) return;

        var buff = Condition(holder, condition, seconds);
        // Condition leaves the source empty. Unless it is set before the start, the next step
        // could not find this buff and would lay another.
        buff.Source = new() { Object = source };
        StartBuff(target, buff);
    }

    void Chill(Character target, Character holder, object source, float duration)
    {
        // Works as Afflict does, but with a buff that slows and does no damage.
        if (TryRefresh(target, source, duration)) return;

        var buff = Frost(holder, duration);
        buff.Source = new() { Object = source };
        StartBuff(target, buff);
    }

    /// <summary>Burning or poison hurts by half the skill damage of who laid it.</summary>
    static Buff Condition(Character holder, CharacterConditionType condition, float duration) => new()
    {
        AfflictsCondition = condition, DurationSeconds = duration, SourceCharacter = holder,
        DamagePerSecond = SkillDamage(holder) * ConfigConditions.GlobalBurningCondition.SkillDamagePerSecondPct * 0.01,
    };

    /// <summary>
    /// Sets no source: Chill adds one so that it can renew the buff, while a tower's roll uses it
    /// as it is.
    /// </summary>
    static Buff Frost(Character holder, float duration) => new()
    {
        AfflictsCondition = CharacterConditionType.Frozen, BaseStat1 = BaseStatType.AttacksPerSecond, BaseStat2 = BaseStatType.MovementSpeed,
        Modifier = ConfigConditions.GlobalFrozenCondition.SpeedModifier, DurationSeconds = duration, SourceCharacter = holder,
    };
}
