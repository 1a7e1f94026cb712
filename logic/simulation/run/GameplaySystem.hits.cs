/*
 * Turns combat events into perk effects: a finished cast, a melee contact, a critical projectile
 * or a dealt hit comes in, and buffs, conditions, resources or further blows go out. Critical hits
 * from skills, melee and projectiles all meet in OnHeroCrit. OnCharacterDealtDamage lets a struck
 * hero answer first and only then pays the hero or pet that struck, so the attacker may already be
 * dead when his part runs. Reactions can deal damage of their own, and m_echoes limits how deeply
 * the handler may nest. Lists taken from a ListPool are borrowed for one method and given back
 * before it ends.
 */
using static App.ConfigPerks;
using static GameLogic.CharacterConditionType;

namespace GameLogic;

// What perks do when a hero casts, strikes or is struck.
partial class GameplaySystem
{
    const string CritterId = "Support003";
    /// <summary>
    /// BloodFrequency divides the hero's attack counter in HitByHero. AnyElement is the open upper
    /// end of a draw, so 3 yields 0, 1 or 2. MostEchoes is the number of nested damage events that
    /// still get a reaction.
    /// </summary>
    const int SkillSlotOfCooldownPerks = 2, AnyElement = 3, BloodFrequency = 3, MostEchoes = 8;

    /// <summary>
    /// Tried in this order after a hero's cast. StartPerkBuffs skips perks that the hero lacks, so
    /// an entry here needs no check of its own.
    /// </summary>
    static readonly PerkType[] s_postSkillUsePerks = [PerkType.OnSkillAttackSpeed, PerkType.OnSkillDamage];

    /// <summary>Two that throw each other's blows back would do so for ever.</summary>
    int m_echoes;

    static void Deal(Character source, Character target, double damage, DamageSource from = default) => Casting.Hit(source, target, damage, from);
    /// <summary>
    /// The chance is in whole percent. A roll draws from the shared Random, so adding or moving one
    /// changes the outcome of the rolls after it.
    /// </summary>
    static bool Roll(int chance, int tries = 1) => MathUtil.Proc0100(chance, Random, tries);
    /// <summary>
    /// Has comes first, so a hero without the perk spends no random number. The number of tries
    /// comes from the hero's weapon.
    /// </summary>
    static bool RollForWeapon(Character hero, PerkType perk) => hero.Has(perk) && Roll(GetPerkConfig(perk).ProcChance, hero.GetWeaponSpecialProcTryCount());

    /// <summary>One buff for each thing that gives the perk, as strong as that makes it.</summary>
    static void StartPerkBuffs(
        Character holder, PerkType perk, Character? on = null, float? duration = null, int chance = 100, int? modifier = null, bool refresh = false, Character? source = null)
    {
        if (!holder.Has(perk)) return;

        // The holder's sources decide how many buffs start, even when the buff lands on somebody
        // else through the on parameter. The list is pooled and goes back after the loop, so
        // nothing may hold on to it.
        var sources = AttackPerks.SourcesOf(holder, perk);
        foreach (var from in sources)
        {
            // Each source rolls for itself: with a chance of 25 and two sources, none, one or two
            // buffs can start. At the default of 100 the roll is skipped and no random number is
            // used.
            if (chance < 100 && !Roll(chance)) continue;

            // Null means "take the default": the holder, the perk's configured duration, the
            // source's own strength. A modifier of 0 is not null and therefore replaces the
            // strength.
            var (target, seconds, strength) = (on ?? holder, duration ?? GetPerkConfig(perk).DurationSeconds, modifier ?? from.PerkTotalModifier);
            if (refresh) Binder.BuffSystem.StartOrRefreshBuffFromPerk(target, perk, seconds, strength, from.AsBuffSource(), source);
            else Binder.BuffSystem.StartBuffFromPerk(target, perk, seconds, strength, from.AsBuffSource(), source);
        }
        ListPool<PerkSource>.Return(sources);
    }

    /// <summary>
    /// The function is asked once for each card, so the offset can differ by skill. OnHeroCrit
    /// passes a share of each skill's own cooldown, Credit passes one number for all cards.
    /// </summary>
    static void OffsetFrostCooldowns(Character hero, Func<SkillType, float> seconds)
    {
        var cards = ListPool<SkillInstance>.Get();
        hero.CharacterInstance.Skills.GetAllInstances(SkillSlotOfCooldownPerks, ElementType.Frost, cards);
        foreach (var card in cards) Binder.SkillSystem.OffsetCooldownForSkill(hero, card.SkillType, seconds(card.SkillType));
        ListPool<SkillInstance>.Return(cards);
    }

    void OnSkillBuildupCompleted(Character character, SkillType skillType, SkillExecutionParameters parameters)
    {
        if (character is not { IsHero: true } hero) return;

        foreach (var perk in s_postSkillUsePerks) StartPerkBuffs(hero, perk);

        // The set and the upgrade for Roar lead to the same perk, so having both brings no second
        // helping. The perk chosen here only says whose config to read; a hero with just the set
        // uses the upgrade's numbers too.
        var sureCrit = skillType switch
        {
            SkillType.Roar when hero.Has(PerkType.SkillUpgradeRoarCrit) || hero.IsSetActive(PerkType.SetRoarMaster, 1) => PerkType.SkillUpgradeRoarCrit,
            SkillType.Leap when hero.Has(PerkType.SkillUpgradeLeapCrit) => PerkType.SkillUpgradeLeapCrit,
            _ => PerkType.NONE,
        };
        if (sureCrit != PerkType.NONE)
        {
            var config = GetPerkConfig(sureCrit);
            // The larger number wins and they are not added: with 3 sure criticals left, a draw of
            // 2 leaves 3 and a draw of 5 makes it 5. The + 1 lets ModifierMax itself be drawn,
            // since the upper end of an integer range is left out.
            hero.NumNextAttacksAreGuaranteedCriticals = Math.Max(hero.NumNextAttacksAreGuaranteedCriticals, Random.Range(config.ModifierMin, config.ModifierMax + 1));
        }
        // The healing grows with the focus spent: a strength of 2 and a cost of 3 give 6 percent
        // of maximum health. Casts that cost no focus give nothing.
        if (parameters.FocusCost >= 1 && hero.Has(PerkType.FocusHealthRegen)) GainHealth(hero, hero.Strength(PerkType.FocusHealthRegen) * parameters.FocusCost);
    }

    void OnSkillExecutionMidpoint(Character character, SkillType skillType, SkillExecutionParameters parameters)
    {
        // Only these two pairs of skill and phase report a critical from here; a CleaveStrike in
        // phase 0 or 1 passes by. The target point must be set as well, because OnHeroCrit places
        // its effects around it.
        var counts = (skillType, parameters.Phase) is (SkillType.Pincushion, 0) or (SkillType.CleaveStrike, 2);
        if (counts && character is { IsHero: true } && parameters is { Critted: true, TargetWorldPos: { } point }) OnHeroCrit(character, point);
    }

    void OnCharacterMeleeAttackContact(Character character, Vector3 contactWorldPt, bool critted)
    {
        if (character is not { IsHero: true } hero) return;

        if (critted) OnHeroCrit(hero, contactWorldPt);
        // The pattern reads the strength once, keeps it in mana and goes on only if it is above
        // zero. The same form is used throughout the class.
        if (hero.Strength(PerkType.OnHitMana) is > 0 and var mana) GainMana(hero, mana);
        // The perk's strength is itself the chance: 15 means 15 in 100.
        if (Roll(hero.Strength(PerkType.OnHitSummonCritter))) SummonCritter(hero);
        StartPerkBuffs(hero, PerkType.MeleeAttackDamageResistance, refresh: true);
    }

    /// <summary>
    /// CRITTER_MAX_COUNT is passed as the limit whichever perk calls. Without a point the spawning
    /// system picks the place; a kill passes the spot where the victim fell.
    /// </summary>
    static void SummonCritter(Character hero, Vector3? point = null) =>
        Binder.CharacterSpawningSystem.SummonSupportCharacters(hero, CritterId, 1, ConfigGameplay.CRITTER_MAX_COUNT, point);

    /// <summary>The first thing that a shot hits counts as a blow like any other.</summary>
    void OnProjectileCollided(Projectile projectile, Vector3 worldPos, int contactCounter)
    {
        // Contact 1 is left out here, so the extra critical effects start with contact 2.
        if (projectile.OwningCharacter is not { IsHero: true } hero || contactCounter < 2 || !projectile.Properties.IsCriticalHit) return;
        if (projectile.Properties.FromSkill == SkillType.RollingFlame)
        {
            // RollingFlame gets critical effects at most once per cooldown. The cooldown starts
            // before OnHeroCrit runs, so criticals that follow within it return here.
            if (IsPerkOnCooldown(hero, PerkType.SkillUpgradeRollingFlame)) return;
            ActivateCooldownForPerk(hero, PerkType.SkillUpgradeRollingFlame, ConfigSkills.Instance.RollingFlameDefault.OnCriticalHitProcCooldown);
        }
        OnHeroCrit(hero, worldPos);
    }

    /// <summary>
    /// The perks are tested one by one and do not exclude each other, so a single critical can set
    /// off several. A hero with both sources of piranhas summons twice at the same point.
    /// </summary>
    void OnHeroCrit(Character hero, Vector3 worldPt)
    {
        if (hero.IsSetActive(PerkType.SetPiranhas, 1)) SummonPiranhas(hero, PerkType.SetPiranhas, worldPt);
        if (hero.Has(PerkType.OnCriticalHitPiranha)) SummonPiranhas(hero, PerkType.OnCriticalHitPiranha, worldPt);
        if (hero.Has(PerkType.WeaponPoisonBranches))
        {
            // The circle is drawn around the point of impact and not around the hero, and line of
            // sight is not asked for.
            var near = Dungeon.ActiveRoom.GetEnemyCharactersWithinRadius(worldPt, WeaponPoisonBranches.CriticalHitPoisonRadius, lineOfSight: false, hero, ListPool<Character>.Get());
            foreach (var enemy in near) Affliction.Start(Poisoned, enemy, hero);
            ListPool<Character>.Return(near);
        }
        if (hero.Has(PerkType.CritExplosion)) Explode(hero, worldPt, PerkType.CritExplosion, ElementType.Fire, CritExplosion.Radius);
        if (hero.IsSetActive(PerkType.SetRuzaveduzUzadad, 3)) Binder.SkillSystem.EndSkillCooldownTimers(hero);
        if (hero.Has(PerkType.Inspiration)) GainMana(hero, Inspiration.CritManaRegenPct);
        // The strength is a percentage of each skill's own cooldown: 8 seconds and a strength of
        // 10 give an offset of 0.8 seconds.
        if (hero.Has(PerkType.WeaponTwisterSword))
            OffsetFrostCooldowns(hero, skill => ConfigGameplay.GetSharedSkillConfig(skill, hero).Cooldown * hero.Strength(PerkType.WeaponTwisterSword) * 0.01f);
    }

    /// <summary>
    /// Count and limit are the same for both perks that lead here. The perk only decides which
    /// config is recorded as the source of the summons.
    /// </summary>
    static void SummonPiranhas(Character hero, PerkType perk, Vector3 point) => Binder.CharacterSpawningSystem.SummonSupportCharacters(
        hero, CharacterSpawningSystem.GetPiranhaId(hero), OnCriticalHitPiranha.SummonCount, ConfigGameplay.PIRANHA_MAX_COUNT, point, source: GetPerkConfig(perk));

    void OnCharacterDealtDamage(Hit hit)
    {
        // Returning before the count goes up keeps it balanced. Levels 0 to 7 are handled; an
        // event nested deeper gets no reaction, which ends the chain.
        if (m_echoes >= MostEchoes) return;

        m_echoes++;
        // The finally lowers the count even if a reaction throws. Otherwise each failure would use
        // up a level for good, and after eight of them no hit would get a reaction.
        try
        {
            // This is no either-or with the next line: when one hero hits another, the target
            // answers and the attacker still collects his effects. A hit without a source matches
            // neither of the branches below.
            if (hit.Target.IsHero) Answer(hit);
            if (hit.Source is { IsHero: true }) HitByHero(hit);
            else if (hit.Source is { IsPet: true, OwningCharacter: not null }) HitByPet(hit.Source, hit.Target, hit.From);
        }
        finally { m_echoes--; }
    }

    /// <summary>What a hero gives back to who hits him, and gains from it.</summary>
    void Answer(in Hit hit)
    {
        var (hero, source, from) = (hit.Target, hit.Source, hit.From);
        if (hit.Deflected > 0) Deal(hero, source, Math.Round(hit.Deflected));
        // Reflection is a percentage of the damage dealt. 25 percent of 50 is 12.5, which
        // Math.Round takes to the even neighbour, 12.
        if (hero.GetReflectPct() is > 0 and var reflected) Deal(hero, source, Math.Round(reflected * hit.Amount * 0.01));
        // Read only now, because the deflected and reflected blows above may have killed the
        // attacker. Null stands for both a dead attacker and none at all.
        var livingSource = source is { IsDead: false } ? source : null;
        if (livingSource != null && !hit.Dodged && source != hero && (from.Weapon || from.Projectile || from.Beam) && hero.IsSetActive(PerkType.SetDreddWarrior, 1))
        {
            // The answer is a percentage of the hero's skill damage, and nothing is dealt if that
            // comes to zero. This blow can kill too, hence the new look at IsDead before the
            // panic.
            if (hero.GetSkillDamage(SkillType.NONE) * hero.SetStrength(PerkType.SetDreddWarrior) * 0.01 is > 0 and var damage)
                Deal(hero, source, damage, new() { ElementType = ElementType.Void });
            if (!source.IsDead && Roll(SetDreddWarrior.PanicDebuffProcChance)) Affliction.Start(Panicked, source, hero);
        }
        // The source may be dead or null here. AnswerBlock tests it itself, since some rewards for
        // a block need no attacker.
        if (hit.Blocked) AnswerBlock(hero, source);
        // Only a Torchform that is already burning is set back to its duration; a dodge does not
        // start one.
        if (hit.Dodged && hero.Has(PerkType.DancingFlame) && Binder.BuffSystem.GetBuffFromSkill(hero, SkillType.Torchform) is { } flame)
            Binder.BuffSystem.RefreshBuffDuration(flame, TorchformSkill.GetBuffDuration(hero));
        if (hit.Dodged && hero.IsSetActive(PerkType.SetSwashbuckler, 1)) OffsetCooldownForPerk(hero, PerkType.SetSwashbuckler, Swashbuckler.OnDodgeCooldownModifier);
        // Rewards for blocking and dodging stand above this line because they work without an
        // attacker. Everything below reads the source.
        if (source == null) return;

        // A negative percentage takes mana away: a strength of 10 costs the hero 10 percent of his
        // own maximum mana.
        if (source.IsChampion && from.Weapon && source.Has(PerkType.OnHitManaSteal)) GainMana(hero, -source.Strength(PerkType.OnHitManaSteal));
        if (!source.IsDead && (from.Weapon || from.Projectile || from.Beam) && hero.IsSetActive(PerkType.SetIronclad, 1) && Roll(GetPerkConfig(PerkType.SetIronclad).ProcChance))
            Affliction.Start(Stun, source, hero);
        // The roles are the reverse of the stun above: here the hero is afflicted and the attacker
        // is named as the cause.
        if (!source.IsDead && hit.IgnoredFrom == PerkType.FireEater) Affliction.Start(Burning, hero, source);
    }

    void AnswerBlock(Character hero, Character source)
    {
        if (hero.Has(PerkType.SharpenedSenses)) CmdGainFocus.ExecuteStatic(hero, 1, PerkType.SharpenedSenses);
        // The cooldown starts before the nova is cast, so a block that happens while the nova does
        // its work finds the set not ready.
        if (IsSetReady(hero, PerkType.SetMariner) && Roll(SetMariner.OnBlockSkillCastChancePct))
        {
            ActivateCooldownForPerk(hero, PerkType.SetMariner, SetMariner.OnBlockSkillCastCooldown);
            DeepSeaNovaSkill.ExecuteStatic(hero, null);
        }
        if (source is { IsDead: false })
        {
            if (hero.Has(PerkType.BossStopper)) Affliction.Start(Frozen, source, hero);
            if (hero.Has(PerkType.Blight))
            {
                Affliction.Start(Panicked, source, hero);
                Binder.EventBus.SpecialPerkProcced(hero, PerkType.Blight, source.Position, null);
            }
        }
        // From here on everything belongs to SetRegal. A new reward for blocking has to go above
        // this return, or it would wait for that set.
        if (!IsSetReady(hero, PerkType.SetRegal)) return;

        ActivateCooldownForPerk(hero, PerkType.SetRegal, SetRegal.OnBlockHealthRegenCooldown);
        GainHealth(hero, hero.SetStrength(PerkType.SetRegal));
    }

    void HitByHero(in Hit hit)
    {
        var (hero, enemy, from) = (hit.Source, hit.Target, hit.From);
        // Cleaved targets bring no fuel, so a swing through a crowd does not pay for each enemy.
        // The cast to int drops any fraction.
        if (from.Weapon && !from.Cleave && !hit.Immune && from.ElementType == ElementType.Fire && hero.Has(PerkType.WeaponMatchstickWand))
            CmdGainFuel.ExecuteStatic(hero, (int)WeaponMatchstickWand.WeaponAttackFuelGainMultiplier, PerkType.NONE);
        if (enemy.IsElite) StartPerkBuffs(hero, PerkType.OnEliteHitDamageBonus, chance: GetPerkConfig(PerkType.OnEliteHitDamageBonus).ProcChance);
        // A champion's thorns bite back for a percentage of its weapon damage: 200 damage and a
        // strength of 15 return 30. The blow may kill the hero, so panic is rolled only if he
        // still lives.
        if (!hit.Dodged && enemy.IsChampion && enemy.Has(PerkType.BossThorns))
        {
            Deal(enemy, hero, enemy.GetWeaponDamage() * enemy.Strength(PerkType.BossThorns) * 0.01);
            if (!hero.IsDead && Roll(BossThorns.PanicDebuffProcChance)) Affliction.Start(Panicked, hero, enemy);
        }
        if (from.Weapon) HitWithWeapon(hero, enemy, from);
        // Attack counts 3, 6 and 9 pass, 4 does not. The counter is only read here, so all targets
        // struck while it stands at 6 qualify, and damage other than the weapon's counts as well.
        if (hero.AttackSourceCounter % BloodFrequency == 0 && hero.Has(PerkType.BloodOfLegEnds)) Bleed(hero, enemy, from);
        // The or belongs to the pattern, so the perk and the roll are required for all three
        // skills and not just for the last.
        if (from.SkillType is SkillType.FlameBreath or SkillType.FireTornadoStorm or SkillType.SolarSentry && hero.Has(PerkType.Heatsink) && Roll(Heatsink.PanicChancePct))
            Affliction.Start(Panicked, enemy, hero);
    }

    void HitWithWeapon(Character hero, Character enemy, DamageSource from)
    {
        // Many perks give a cleaved target another chance than the one aimed at. Perks that test
        // !from.Cleave leave cleaved targets out altogether.
        int ChanceOf(int primary, int cleave) => from.Cleave ? cleave : primary;

        if (!from.Cleave && RollForWeapon(hero, PerkType.WeaponMatchstickWand)) Affliction.Start(Burning, enemy, hero);
        if (!from.Cleave && RollForWeapon(hero, PerkType.Heatwave)) Affliction.Start(Burning, enemy, hero);
        // Only enemies close by are pushed: with a range of 4 and 50 percent, those within 2.
        if (hero.Has(PerkType.Reach) && PhysicsUtil.DistBetween(hero, enemy) <= hero.GetAttackRange() * Reach.KnockbackAttackRangePct * 0.01f)
            AttackUtils.TryPush(enemy, hero.Position, Reach.KnockbackForce, Dungeon);
        if (!from.Cleave && RollForWeapon(hero, PerkType.OverwhelmingPoison)) Overwhelm(hero, enemy);
        if (RollForWeapon(hero, PerkType.PanicDamage)) Affliction.Start(Panicked, enemy, hero);
        // A blow that Bullseye itself caused places no new mark, so the perk cannot feed itself.
        if (!from.Cleave && from.PerkType != PerkType.Bullseye && hero.Has(PerkType.Bullseye) && Roll(ChanceToMark(enemy))) Affliction.Start(CharacterConditionType.Marked, enemy, hero);
        // The element is drawn only after the chance has come up, with equal odds for 0, 1 and 2.
        if (hero.Has(PerkType.ElementalFlux) && Roll(ChanceOf(ElementalFlux.ProcChancePrimary, ElementalFlux.ProcChanceCleave), hero.GetWeaponSpecialProcTryCount()))
            Affliction.Start(Random.Range(0, AnyElement) switch { 0 => Burning, 1 => Frozen, _ => Poisoned }, enemy, hero);
        if (hero.Has(PerkType.CursedSlash) && Roll(ChanceOf(CursedSlash.ProcChancePrimary, CursedSlash.ProcChanceCleave))) Affliction.Start(Poisoned, enemy, hero);
        if (hero.UsesRangedAttack && hero.Has(PerkType.Ranger) && Roll(ChanceOf(Ranger.ProcChancePrimary, Ranger.ProcChanceCleave)))
            Binder.BuffSystem.StartBuff(enemy, new() { AfflictsCondition = Bleeding, SourceCharacter = hero, DurationSeconds = ConfigConditions.GlobalBleedingCondition.Duration });
        if (RollForWeapon(hero, PerkType.TimeWarp)) Affliction.Start(Confusion, enemy, hero);
        if (enemy.Frozen.IsActive && IsPerkReady(hero, PerkType.Showoff)) ShowOff(hero, enemy);
    }

    /// <summary>
    /// Minions are marked more easily the more they are worth: a multiplier of 3 at 2 percent per
    /// point gives 6 percent. Character types not listed are never marked.
    /// </summary>
    static int ChanceToMark(Character enemy) => enemy.CharacterType switch
    {
        CharacterType.Champion => Bullseye.MarkProcChanceChampion,
        CharacterType.Minion => enemy.Template.DungeonPointMultiplier * Bullseye.MarkProcChanceMinionPerDungeonPointMultiplier,
        CharacterType.Hero => Bullseye.MarkProcChanceHero,
        _ => 0,
    };

    static void Overwhelm(Character hero, Character enemy)
    {
        // Poison from anybody is renewed, as the source is not compared. The new poison starts
        // after the loop, because adding a buff while the list is being walked could break the
        // walk.
        foreach (var buff in enemy.Buffs)
            if (buff.AfflictsCondition == Poisoned) Binder.BuffSystem.RefreshBuffDuration(buff, ConfigConditions.GlobalPoisonedCondition.Duration);
        Affliction.Start(Poisoned, enemy, hero);
    }

    void ShowOff(Character hero, Character enemy)
    {
        var frozen = ConfigConditions.GlobalFrozenCondition.Duration;
        foreach (var buff in enemy.Buffs)
            if (buff.AfflictsCondition == Frozen) Binder.BuffSystem.ProlongBuffDuration(buff, frozen * Showoff.BonusFrozenDuration);
        // The cooldown belongs to the hero and not to the enemy, so until it ends his hits prolong
        // no other freeze either.
        ActivateCooldownForPerk(hero, PerkType.Showoff, frozen + Showoff.BonusFrozenDuration);
    }

    static void Bleed(Character hero, Character enemy, DamageSource from)
    {
        // A hero can be his own target, as when Overheat burns him; he does not bleed from that.
        if (enemy != hero) Affliction.Start(Bleeding, enemy, hero);
        if (!from.Cleave || !Roll(BloodOfLegEnds.ProcChanceCleave)) return;

        // After a successful roll on a cleaving blow the bleeding spreads around the struck enemy,
        // as far as the hero cleaves. The struck enemy is passed over in the loop, having been
        // dealt with above.
        var near = Dungeon.ActiveRoom.GetEnemyCharactersWithinRadius(enemy.Position, hero.GetCleaveRange(), lineOfSight: false, hero, ListPool<Character>.Get());
        foreach (var other in near)
            if (other != enemy) Affliction.Start(Bleeding, other, hero);
        ListPool<Character>.Return(near);
    }

    static void HitByPet(Character pet, Character enemy, DamageSource from)
    {
        // Not null, because the caller has checked it. The perks are read from the pet, while
        // focus, health and mana go to its owner.
        var owner = pet.OwningCharacter;
        if (pet.Strength(PerkType.OnKillFocus) is > 0 and var focus) CmdGainFocus.ExecuteStatic(owner, focus, PerkType.NONE);
        // The strengths for kills and for hits are added and paid on this hit: 2 and 3 heal the
        // owner by 5 percent in one go.
        if (pet.Strength(PerkType.OnKillHealth) + pet.Strength(PerkType.OnHitHealth) is > 0 and var health) GainHealth(owner, health);
        if (pet.Strength(PerkType.OnKillMana) + pet.Strength(PerkType.OnHitMana) is > 0 and var mana) GainMana(owner, mana);
        // The pet holds the perk but the enemy gets the buff, for the general duration of slowing.
        // The buff on the next line stays on the pet and lasts for one of its attacks.
        if (from.Beam) StartPerkBuffs(pet, PerkType.SureSlow, enemy, ConfigConditions.GlobalSlowedCondition.Duration, refresh: true, source: pet);
        if (from.Weapon && enemy.Stunned.IsActive) StartPerkBuffs(pet, PerkType.MightyPincers, duration: pet.GetAttackDuration(), refresh: true);
    }

    /// <summary>Who spends mana that he does not have pays with his health.</summary>
    void OnCharacterManaGained(Character character, int amount, int amountOverflow, bool silent, PerkType fromPerk)
    {
        // Only a negative overflow, mana spent beyond what was there, goes on. How much was
        // missing plays no part, as the damage is a fixed share of maximum health.
        if (amountOverflow >= 0 || !character.IsHero || !character.Has(PerkType.Overheat)) return;

        Deal(character, character, character.GetMaxHp() * Overheat.DamagePercent / 100, new() { ElementType = ElementType.Fire });
        ActivateCooldownForPerk(character, PerkType.Overheat, Overheat.Cooldown);
    }
}
