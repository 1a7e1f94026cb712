/*
 * Hands out what perks give around a death, and also on revival, on a new buff, on broken boxes
 * and decorations and at the end of an encounter. OnCharacterKilled sorts each death: a hero's own
 * kill is rewarded and heals him, a kill by him or by his pet, support or tower is credited to
 * him, and a fallen support is mourned by its owner. What the victim suffered and where it stood
 * is read from records of its time of death. Buffs started here come back through OnBuffStarted,
 * where their source may earn a further effect.
 */
using static App.ConfigPerks;
using static GameLogic.CharacterConditionType;

namespace GameLogic;

// What perks do when somebody falls, rises or is cursed, when things break, and between two fights.
partial class GameplaySystem
{
    /// <summary>
    /// Multiplied by the victim's dungeon point multiplier in Credit: a multiplier of 2 is worth 12
    /// souls.
    /// </summary>
    const int SoulsPerPoint = 6;

    /// <summary>
    /// Pairs each perk with the element that the killing damage must have. HealKiller walks the
    /// whole table, so a new pair needs no further code.
    /// </summary>
    static readonly (PerkType Perk, ElementType Element)[] s_healingElements =
        [(PerkType.OnKillHealthFire, ElementType.Fire), (PerkType.OnKillHealthFrost, ElementType.Frost), (PerkType.OnKillHealthVoid, ElementType.Void)];

    void OnCharacterKilled(Character target, Character killer, bool critted, DamageSource fromSource)
    {
        // A death without a killer ends here, before Mourn as well, so its owner gains nothing
        // from such a loss.
        if (killer == null) return;

        if (killer.IsChampion && fromSource.PerkType == PerkType.BossAuraHarvest) GainHealth(killer, BossAuraHarvest.HpGainPct);
        if (killer.IsHero)
        {
            // Only kills by the hero's own hand come here. What his summons kill reaches him
            // through Credit alone.
            RewardKiller(killer, target, fromSource);
            HealKiller(killer, target, fromSource);
        }
        // Yields the hero himself, or the owner of a pet, support or tower, or null for other
        // killers. The owner need not be a hero, which the next line checks.
        var credited = killer.IsHero ? killer : killer.IsPet || killer.IsSupport || killer.IsTower ? killer.OwningCharacter : null;
        if (credited is { IsHero: true }) Credit(credited, target, fromSource);
        if (target is { IsSupport: true, OwningCharacter: { } owner }) Mourn(owner, target);
    }

    static void RewardKiller(Character hero, Character killed, DamageSource from)
    {
        if (hero.Has(PerkType.OnKillSummonCritter))
        {
            var sources = AttackPerks.SourcesOf(hero, PerkType.OnKillSummonCritter);
            // Each source of the perk rolls with its own strength as the chance, so two sources
            // can bring two critters from one kill.
            foreach (var source in sources)
                if (Roll(source.PerkTotalModifier)) SummonCritter(hero, killed.PositionAtTimeOfDeath);
            ListPool<PerkSource>.Return(sources);
        }
        if (hero.Strength(PerkType.OnKillMana) is > 0 and var mana) GainMana(hero, mana);
        // Paid on top of the general mana for a kill, so a weapon kill can bring both.
        if (from.Weapon && hero.Strength(PerkType.OnKillManaWeapon) is > 0 and var weaponMana) GainMana(hero, weaponMana);
        StartPerkBuffs(hero, PerkType.OnKillAttackSpeed);
        StartPerkBuffs(hero, PerkType.OnKillDamage);
        // Elites and champions do not rise. The two perks below are independent, so a minion that
        // died poisoned inside a vortex can be raised by both.
        if (killed is { IsMinion: true, IsElite: false })
        {
            // Raise lengthens the lifetime by the hero's bonus: 20 seconds with a bonus of 50
            // percent become 30.
            if (killed.BuffIdsActiveAtTimeOfDeath.Contains(BuffId.Vortex) && hero.IsSetActive(PerkType.SetNightmare, 1))
                Raise(hero, killed, PerkType.SetNightmare, SetNightmare.SummonCountLimit, SetNightmare.SummonLifetime);
            // The roll stands before the perk check, so a random number is drawn for poisoned
            // victims even if the hero lacks the perk. Swapping the two would shift later rolls.
            if (killed.ConditionsActiveAtTimeOfDeath.Contains(Poisoned) && Roll(Corruption.SummonProcChance) && hero.Has(PerkType.Corruption))
                Raise(hero, killed, PerkType.Corruption, Corruption.SummonCountLimit, Corruption.SummonLifetime);
        }
        if (hero.IsSetActive(PerkType.SetTundra, 1)) CmdGainFocus.ExecuteStatic(hero, 1, PerkType.SetTundra);
        if (from.SkillType == SkillType.Lifedrain && hero.Has(PerkType.ControllingLeash)) GainMana(hero, ControllingLeash.ManaGainPct);
    }

    /// <summary>The fallen fights on for who felled it.</summary>
    static void Raise(Character hero, Character killed, PerkType perk, int limit, float lifetime) => Binder.CharacterSpawningSystem.SummonSupportCharacters(
        hero, killed.CharacterId, 1, limit, killed.PositionAtTimeOfDeath, lifetime * (hero.GetSummonLifetimeBonusPct(killed.Template) + 100) * 0.01f, GetPerkConfig(perk));

    static void HealKiller(Character hero, Character killed, DamageSource from)
    {
        // Whoever is worth more heals more.
        var points = killed.Template.DungeonPointMultiplier;
        bool Was(CharacterConditionType condition) => killed.ConditionsActiveAtTimeOfDeath.Contains(condition);
        // Heals by percent times factor and does nothing without strength: 2 percent for a victim
        // worth 3 points gives 6 percent of maximum health. With the factor left at 1, the
        // victim's worth does not matter.
        void HealBy(PerkType perk, int factor = 1)
        {
            if (hero.Strength(perk) is > 0 and var percent) GainHealth(hero, percent * factor);
        }

        if (Was(Frozen) && hero.Has(PerkType.ColdHearted)) GainHealth(hero, ColdHearted.HealthRegenPct);
        if (from.SkillType == SkillType.Frostfall) HealBy(PerkType.SkillUpgradeFrostfallHeal);
        if (from.Weapon) HealBy(PerkType.Lifedrinker);
        if (from.SkillType != SkillType.NONE) HealBy(PerkType.OnSkillKillHealth, points);
        // Killing damage without an element counts for all three perks, fire damage only for the
        // fire one.
        foreach (var (perk, element) in s_healingElements)
            if (from.ElementType == ElementType.NONE || from.ElementType == element) HealBy(perk, points);
        if (Was(Poisoned) && hero.Has(PerkType.Parasitic)) GainHealth(hero, Parasitic.HealthRegenPct);
        if (Was(Panicked)) HealBy(PerkType.OnKillHealthPanicked, points);
        if (Was(Bleeding)) HealBy(PerkType.OnKillHealthBleeding, points);
    }

    /// <summary>Kills of pets, supports and towers count for their hero.</summary>
    void Credit(Character hero, Character killed, DamageSource from)
    {
        // With a multiplier of 2 there are 12 souls; a bonus of 30 percent makes 15.6, and the
        // cast to int leaves 15.
        var souls = killed.Template.DungeonPointMultiplier * SoulsPerPoint;
        CmdGainSouls.ExecuteStatic(hero, hero.Has(PerkType.SoulsBonus) ? (int)((hero.Strength(PerkType.SoulsBonus) + 100) * souls * 0.01f) : souls, PerkType.NONE);
        if (from.ElementType == ElementType.Fire && hero.Has(PerkType.FuelRegenPyromancer) && !FuelRegenPyromancer.RegenSkillExclude.Contains(from.SkillType))
            CmdGainFuel.ExecuteStatic(hero, FuelRegenPyromancer.RegenPerProc, PerkType.FuelRegenPyromancer);
        Stack(hero, PerkType.WeaponThornsStaff, WeaponThornsStaff.MaxStack, WeaponThornsStaff.SoulsCooldown);
        // The cooldown is tested before the roll, so no random number is used while it runs. The
        // set itself is looked at last.
        if (from.ElementType == ElementType.Fire && !IsPerkOnCooldown(hero, PerkType.SetIgnito) && Roll(SetIgnito.ProcChance) && hero.IsSetActive(PerkType.SetIgnito, 1))
        {
            ActivateCooldownForPerk(hero, PerkType.SetIgnito, SetIgnito.ProcCooldown);
            GainMana(hero, hero.SetStrength(PerkType.SetIgnito), PerkType.SetIgnito);
        }
        // Everything below is for shattered victims only; rewards for any kill must stay above.
        if (!from.Shatter) return;

        // The offset is the same for each frost card: a set strength of 2 passes -2 seconds.
        if (hero.IsSetActive(PerkType.SetHarbinger, 1)) OffsetFrostCooldowns(hero, _ => -hero.SetStrength(PerkType.SetHarbinger));
        Stack(hero, PerkType.ShatterSurge, ShatterSurge.MaxStack, ShatterSurge.StackCooldown);
    }

    /// <summary>
    /// Adds one timed stack per call while there are fewer than most. At the limit nothing is
    /// started or renewed, so a new stack has to wait until an old one has run out.
    /// </summary>
    static void Stack(Character hero, PerkType perk, int most, float seconds)
    {
        if (hero.Has(perk) && hero.CountBuffsFromPerk(perk) < most)
            Binder.BuffSystem.StartBuff(hero, new() { FromPerk = perk, DurationSeconds = seconds, StackSizeLimitFromId = most });
    }

    /// <summary>What the death of a summon means to its owner.</summary>
    void Mourn(Character owner, Character support)
    {
        if (owner.Has(PerkType.OnSupportDeathHealth)) GainHealth(owner, OnSupportDeathHealth.HealthGainPct);
        // For these three clones the cooldown of their set is started by their death, on the
        // owner.
        if (support.CharacterId == SkyboundCloneId) ActivateCooldownForPerk(owner, PerkType.SetSkybound, SetSkybound.Cooldown);
        if (support.CharacterId == MonkeyCloneId) ActivateCooldownForPerk(owner, PerkType.SetSunWukong, SetSunWukong.Cooldown);
        if (support.CharacterId == ScourgeGhostId) ActivateCooldownForPerk(owner, PerkType.SetScourge, SetSScourge.Cooldown);
        // Both tests are needed: the source must be the ShadowClone skill, whose config is used
        // below, and the fallen must be the clone itself.
        if (support.Source is not ConfigSkills.ShadowClone skill || support.CharacterId != ShadowCloneSkill.CHARACTER_ID) return;

        // Shadow clones share their pain.
        var linked = ListPool<Character>.Get();
        Dungeon.ActiveRoom.GetSupportCharacters(support.CharacterId, linked, skill, owner);
        // Each linked clone loses a share of its own maximum health: 25 percent of 400 is 100. The
        // damage names no source, so no character is given as the one who dealt it.
        foreach (var clone in linked)
            CmdDealDamageToCharacter.ExecuteStatic(
                null, clone, clone.GetMaxHp() * skill.HealthPctCostOnLinkedKill * 0.01, critted: false, silent: false, blockable: true, dodgeable: false, resistable: true, default);
        ListPool<Character>.Return(linked);
    }

    void OnCharacterRevived(Character character, bool reviveInPlace, float normalizedHpGain, PerkType fromPerk)
    {
        if (!character.IsHero) return;

        // Asks for more health than anyone can have and leaves it to the command to stop at the
        // maximum.
        if (character.Has(PerkType.InstantReviveUpgradeMaxHealth)) CmdGainHp.ExecuteStatic(character, double.MaxValue, silent: false);
        if (character.Has(PerkType.RiseAndShine)) Rise(character);
    }

    void OnBuffStarted(Character character, Buff buff)
    {
        // Counted before the test below, so the new debuff is included: with a frequency of 5, the
        // fifth and the tenth bring invulnerability. The counter goes up for all characters, but
        // only heroes make use of it here.
        if (buff.IsDebuff) character.DebuffTargetCounter++;
        if (buff.FromSkill == SkillType.Torchform) FindCooldown(character, PerkType.SkillUpgradeTorchformPulse)?.End();
        if (buff.SourceCharacter is { } source) RewardCurse(source, character, buff);
        if (buff.IsDebuff && character.IsHero && character.Has(PerkType.OnDebuffInvulnerability) && character.DebuffTargetCounter % OnDebuffInvulnerability.TriggerFrequency == 0)
            MakeInvulnerable(character, PerkType.OnDebuffInvulnerability, OnDebuffInvulnerability.Duration);
    }

    static void RewardCurse(Character source, Character victim, Buff buff)
    {
        switch (buff.AfflictsCondition)
        {
            case Stun when source.IsHero:
                Quicken(source, PerkType.Ruthless, Ruthless.AttackSpeedBonusModifier);
                if (source.IsSetActive(PerkType.SetAdmiral, 1)) Affliction.Start(CharacterConditionType.Marked, victim, source);
                break;
            // Only the first burn on a victim quickens the hero. A second one makes the count 2
            // and matches no case.
            case Burning when source.IsHero && victim.Burning.ActiveCount == 1:
                Quicken(source, PerkType.FieryTemper, FieryTemper.AttackSpeedBonusModifier);
                break;
            // Pets can earn this as well. The negative strength lowers both attack and movement
            // speed for as long as the poison lasts. The slowing is itself a buff with a source,
            // but Slowed matches no case here, so it sets off nothing more.
            case Poisoned when (source.IsHero || source.IsPet) && source.Has(PerkType.StickyPoison):
                Binder.BuffSystem.StartBuff(victim, new()
                {
                    AfflictsCondition = Slowed, BaseStat1 = BaseStatType.AttacksPerSecond, BaseStat2 = BaseStatType.MovementSpeed,
                    Modifier = -source.Strength(PerkType.StickyPoison), DurationSeconds = buff.DurationSeconds, SourceCharacter = source,
                });
                break;
        }
    }

    /// <summary>The new buff keeps the earlier ones alive.</summary>
    static void Quicken(Character hero, PerkType perk, int modifier)
    {
        if (!hero.Has(perk)) return;

        var duration = GetPerkConfig(perk).DurationSeconds;
        // Older buffs are renewed before the new one starts, so they all end together: one with 1
        // second left goes back to the full duration and runs out with the newcomer.
        foreach (var buff in hero.Buffs)
            if (buff.FromPerk == perk) Binder.BuffSystem.RefreshBuffDuration(buff, duration);
        StartPerkBuffs(hero, perk, modifier: modifier, source: hero);
    }

    void OnToyActivated(Toy toy, Character character, SkillType withSkill)
    {
        // Only boxes opened by a hero count. Other toys give neither firewood nor an explosion.
        if (!toy.IsBox || character is not { IsHero: true }) return;

        GatherFirewood(character);
        if (character.Has(PerkType.ExplodingSmashables))
            Explode(character, toy.Tm.Position, PerkType.ExplodingSmashables, character.GetElement(), ExplodingSmashables.Radius, ExplodingSmashables.KnockbackForce);
    }

    void OnDecoBroke(DungeonDeco deco, Character killer, bool critted, DamageSource fromSource)
    {
        if (killer is { IsHero: true }) GatherFirewood(killer);
    }

    static void GatherFirewood(Character hero)
    {
        if (!hero.IsSetActive(PerkType.SetGrillmaster, 1)) return;

        // There is only ever one firewood buff to look after here: more wood renews its time and
        // does not make it stronger.
        if (Binder.BuffSystem.GetBuffWithId(hero, BuffId.Firewood) is { } burning) Binder.BuffSystem.RefreshBuffDuration(burning, Firewood.DurationSeconds);
        else Binder.BuffSystem.StartBuff(hero, new() { Id = BuffId.Firewood, DurationSeconds = Firewood.DurationSeconds, Modifier = Firewood.Modifier, SourceCharacter = hero });
    }

    void OnEncounterEnded()
    {
        // The encounter may end with no dungeon, room or player left, hence the pattern. The mana
        // is a plain amount and not a percentage as in GainMana.
        if (Dungeon is { ActiveRoom: not null, PlayerCharacter: { } hero } && hero.IsSetActive(PerkType.SetChef, 1))
            CmdGainMana.ExecuteStatic(hero, SetChef.OnEncounterEndedManaGain, silent: false, PerkType.NONE);
    }
}
