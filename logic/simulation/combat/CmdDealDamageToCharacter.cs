/*
 * Takes one attack on a character from its base amount to lost shield and health. ExecuteStatic
 * turns away hits that cannot count, then fills one Hit and hands it by reference through Evades
 * and Reduce, which record on it what they decide. Wound spends the resulting amount, Log writes
 * it down, and the event bus is told last. The list in Hit.Modifiers comes from a pool, so
 * whatever reads it must run before it is returned. Chance comes from the shared
 * Binder.EngineRandom, so the order of the rolls is part of the result.
 */
namespace GameLogic;

/// <summary>
/// A hit, from its strength to the wound: what makes it stronger, whether the target evades it, what the target takes off
/// it, and how much shield and health that costs. Whom it brings to 0, the death system kills.
/// </summary>
public static partial class CmdDealDamageToCharacter
{
    static ActiveDungeon Dungeon => Binder.GameState.ActiveDungeon;

    /// <param name="sourceCharacter">May be null.</param>
    /// <param name="critted">Whoever calls has multiplied the amount already.</param>
    public static void ExecuteStatic(
        Character sourceCharacter, Character targetCharacter, double baseAmount, bool critted, bool silent, bool blockable, bool dodgeable, bool resistable,
        DamageSource fromSource)
    {
        // A missing source passes, a dead one does not. The negated pattern also catches a null
        // target, so the target can be used freely from here on.
        if (sourceCharacter is { IsDead: true } || targetCharacter is not { IsDead: false, CharacterInstance: not null }) return;
        // The last character alive in the room can no longer be hurt.
        if (targetCharacter.IsInvulnerable(fromSource) || Dungeon.ActiveRoom.CountCharactersAlive() == 1) return;
        if (Binder.GameplayBoostsSystem.HasInvulnerabilityFromActiveBoots(targetCharacter)) return;

        // Counted before evasion, because RollDodge reads it for this very attack. At int.MaxValue
        // the sum wraps to a negative number, which Math.Max turns into 0.
        targetCharacter.AttackTargetCounter = Math.Max(unchecked(targetCharacter.AttackTargetCounter + 1), 0);
        var hit = new Hit
        {
            Source = sourceCharacter, Target = targetCharacter, From = fromSource, BaseAmount = baseAmount,
            Critted = critted, Blockable = blockable, Dodgeable = dodgeable, Pierced = !resistable, Silent = silent,
            Modifiers = ListPool<(string, int)>.Get(),
        };
        // Bonuses belong to an attacker; without one the base amount stands.
        var bonus = sourceCharacter == null ? 0 : SumBonuses(hit);
        // Bonus is in percent: 200 with a bonus of 50 becomes 300. A bonus below -100 ends at 0
        // and infinity at double.MaxValue, but NaN slips through Math.Clamp. AfterReductions
        // starts out equal, so that an evaded hit shows no reduction in the log.
        hit.AfterBonuses = hit.AfterReductions = Math.Clamp(baseAmount + baseAmount * bonus * 0.01, 0, double.MaxValue);
        // Reduce is what sets Amount, so an evaded hit costs nothing, yet still goes on to the
        // wound, the log and the event.
        if (!Evades(ref hit)) Reduce(ref hit);
        // Math.Max and Math.Round pass NaN on, so it would otherwise end up in the target's shield
        // and health.
        if (double.IsNaN(hit.Amount))
        {
            Binder.Log.Warning("Encountered NaN damage finalDamage -- setting to 0..");
            hit.Amount = 0;
        }
        Wound(targetCharacter, hit.Amount);
        Log(hit);
        // The log has read the list by now. The hit lets go of it before the event, since the pool
        // may hand the same list to another hit.
        ListPool<(string, int)>.Return(hit.Modifiers);
        (hit.Modifiers, hit.Position) = (null, targetCharacter.Position);
        Binder.EventBus.CharacterDealtDamage(hit);
    }

    /// <summary>Whether the hit comes to nothing.</summary>
    static bool Evades(ref Hit hit)
    {
        hit.Immune = IsImmune(ref hit);
        // Immunity needs no luck, so an immune target leaves the dodge and block rolls undrawn.
        if (hit.Immune) return true;

        // Chance is drawn whether or not the hit can be evaded.
        var dodges = RollDodge(ref hit);
        // Block is tried only when the dodge failed. A dodge that comes up against an undodgeable
        // hit therefore uses up the chance to block, and the hit lands.
        var blocks = !dodges && RollBlock(ref hit);
        hit.Dodged = dodges && hit.Dodgeable;
        hit.Blocked = blocks && hit.Blockable && hit.Dodgeable;
        if (hit.Dodged || hit.Blocked) return true;

        if (EatsFire(hit)) hit.IgnoredFrom = PerkType.FireEater;
        return hit.IgnoredFrom != PerkType.NONE;
    }

    /// <summary>
    /// The term is both the answer and the name for the log: null means not immune. The first match
    /// wins, so a target immune to both physical and melee damage is logged under physical.
    /// </summary>
    static bool IsImmune(ref Hit hit)
    {
        var target = hit.Target;
        if (hit.IsPhysical && target.Has(PerkType.DamageImmunityElementPhysical)) hit.Immunity.Term = "DamageImmunityElementPhysical";
        else if (!hit.IsPhysical && target.HasElementalDamageImmunity(hit.From.ElementType)) hit.Immunity.Term = "DamageImmunityElemental";
        else if (hit.IsMeleeWeapon && target.Has(PerkType.DamageImmunityMelee)) hit.Immunity.Term = "DamageImmunityMelee";
        else if (hit.IsRangedWeapon && target.Has(PerkType.DamageImmunityRanged)) hit.Immunity.Term = "DamageImmunityRanged";
        return hit.Immunity.Term != null;
    }

    static bool RollDodge(ref Hit hit)
    {
        var target = hit.Target;
        // A champion evades at a fixed count instead of by chance: with a strength of 4, attacks
        // 4, 8 and 12. The pattern keeps a strength of 0 away from the modulo, which would throw.
        if (target.IsChampion && target.Has(PerkType.BossDodge) && target.Strength(PerkType.BossDodge) is not 0 and var every && target.AttackTargetCounter % every == 0)
        {
            hit.Dodge = ("BossDodge", 0);
            return true;
        }
        return Roll(target.GetDodgeChancePct(), "DodgeChancePct", ref hit.Dodge);
    }

    /// <summary>
    /// The &amp;&amp; binds tighter than the ||, so a projectile that gets past the set's roll
    /// still faces the general one. Chances of 20 and 10 together block 28 in 100.
    /// </summary>
    static bool RollBlock(ref Hit hit) =>
        hit.From.Projectile && hit.Target.IsHero && hit.Target.IsSetActive(PerkType.SetBucket, 3)
        && Roll(ConfigPerks.SetBucket.ProjectileBlockChance, "SetBucket", ref hit.Block)
        || Roll(hit.Target.GetBlockChancePct(), "BlockChancePct", ref hit.Block);

    /// <summary>
    /// Writes the log entry only on success, so a null term means that the roll failed or was not
    /// made.
    /// </summary>
    static bool Roll(int chance, string term, ref (string, int) log)
    {
        if (!MathUtil.Proc0100(chance, Binder.EngineRandom)) return false;

        log = (term, chance);
        return true;
    }

    /// <summary>
    /// The roll stands last, so no chance is drawn unless the hero has the perk and can still take
    /// another stack of burning.
    /// </summary>
    static bool EatsFire(in Hit hit) =>
        hit.From.Weapon && hit.Target.IsHero && ConfigPerks.GetSetPerkInstanceCount(hit.Target, PerkType.FireEater) > 0
        && hit.Target.Burning.ActiveCount < ConfigGameplay.GetCharacterCondtionBuffStackSizeMax(CharacterConditionType.Burning, hit.Source, hit.Target)
        && MathUtil.Proc0100(ConfigPerks.GetPerkConfig(PerkType.FireEater).ProcChance, Binder.EngineRandom);

    /// <summary>
    /// Percentages come first and caps after them, so a cap limits what would really land. A
    /// pierced hit skips only the work of AfterResistance; the duel's reduction and both caps still
    /// hold for it.
    /// </summary>
    static void Reduce(ref Hit hit)
    {
        var damage = AfterResistance(ref hit);
        var target = hit.Target;
        if (Character.InDuel && target.IsHero)
        {
            var duel = App.Binder.DynamicConfig.Rumble;
            var percent = target.IsMainHero ? duel.AIDamageReductionPctFloat : duel.HeroDamageReductionPctFloat;
            // The log gets whole percents while the damage uses the exact value: 12.5 is written
            // as 12 but leaves 87.5 of 100.
            hit.Modifiers.Add(("RumbleHeroDamageReductionPct", (int)percent));
            damage *= (100 - percent) * 0.01;
        }
        if (IsProtectedFromOneShots(target))
        {
            const int most = ConfigGameplay.HERO_TEAM_ONESHOT_DAMAGE_PROTECTION_PCT;
            hit.Modifiers.Add(("HeroTeamDamageProtection", most));
            damage = Math.Min(damage, target.GetMaxHp() * most * 0.01);
        }
        if (target.IsHero && target.Has(PerkType.DamageClamp))
        {
            hit.Modifiers.Add(("DamageClamp", target.Strength(PerkType.DamageClamp)));
            // The cap is a share of maximum health, not of what is left, so a weakened hero can
            // still fall. With 1000 maximum health and a strength of 30, a hit of 450 becomes 300.
            damage = Math.Min(damage, target.GetMaxHp() * target.Strength(PerkType.DamageClamp) * 0.01);
        }
        hit.Amount = hit.AfterReductions = damage;
    }

    /// <summary>Each reduction takes its share of what the ones before it have left.</summary>
    static double AfterResistance(ref Hit hit)
    {
        var (target, dungeon) = (hit.Target, Dungeon);
        var damage = hit.AfterBonuses;
        Take(ref damage, "GenericDamageReductionPct", target.GetDamageReductionPct(), hit);
        if (!hit.IsPhysical) Take(ref damage, "ElementalDamageReductionPct", target.GetElementalDamageReductionPct(hit.From.ElementType), hit);
        if (hit.Source is { IsElite: true }) Take(ref damage, "EliteDamageReductionPct", target.GetEliteDamageReductionPct(), hit);
        if (target.IsHero && target.Has(PerkType.DamageReductionBucket))
            Take(ref damage, "DamageReductionBucketPct", target.Strength(PerkType.DamageReductionBucket), hit);
        if (target.IsHero && target.Has(PerkType.MonkeyMagic) && target.AttackCounterMonkeyMagic >= ConfigPerks.MonkeyMagic.AttackCountTrigger)
        {
            // The charge is spent by this hit, and the count has to reach the trigger again before
            // the next reduction.
            target.AttackCounterMonkeyMagic = 0;
            Take(ref damage, "MonkeyMagicDamageReductionPct", ConfigPerks.GetBestUniqueModifier(PerkType.MonkeyMagic), hit);
        }
        if (Character.InDuel && dungeon.OvertimeTriggered && target.Has(PerkType.DamageReductionBonusRumbleOvertime))
            Take(ref damage, "DamageReductionBonusRumbleOvertime", target.Strength(PerkType.DamageReductionBonusRumbleOvertime), hit);
        if (target.IsMonster)
        {
            // Elements without a case of their own fall under the physical resistance.
            var (term, resistance) = hit.From.ElementType switch
            {
                ElementType.Fire => ("MonsterElementalResistanceFire", DungeonModifierType.MonsterElementalResistanceFire),
                ElementType.Frost => ("MonsterElementalResistanceFrost", DungeonModifierType.MonsterElementalResistanceFrost),
                ElementType.Void => ("MonsterElementalResistanceVoid", DungeonModifierType.MonsterElementalResistanceVoid),
                _ => ("MonsterElementalResistancePhysical", DungeonModifierType.MonsterElementalResistancePhysical),
            };
            if (dungeon.HasDungeonModifier(resistance)) Take(ref damage, term, ConfigDungeonModifiers.GetDungeonModifierConfig(resistance).Modifier, hit);
        }
        var beforeDeflection = damage;
        Take(ref damage, "DeflectPct", target.GetDeflectPct(), hit);
        // Only the share lost to deflection: 80 with 25 percent deflected leaves 60 and records
        // 20.
        hit.Deflected = beforeDeflection - damage;
        return hit.Pierced ? hit.AfterBonuses : damage;
    }

    /// <summary>
    /// Reductions multiply rather than add up: 20 and then 50 percent take 100 to 80 and then 40,
    /// not 30. Zero percentages are recorded too; the log leaves them out.
    /// </summary>
    static void Take(ref double damage, string term, int percent, in Hit hit)
    {
        hit.Modifiers.Add((term, percent));
        damage *= (100 - percent) * 0.01;
    }

    static bool IsProtectedFromOneShots(Character target) =>
        target.IsTower || target.IsHero && (App.Binder.DynamicConfig.KillSwitches.OneShotProtectionEnabled || Dungeon.Node.ProtectsFromOneShots);

    /// <summary>The shield goes first.</summary>
    static void Wound(Character target, double damage)
    {
        // Worked out before the shield changes. Against a shield of 30, a hit of 100 leaves 70 for
        // health, and the shield event reports 30.
        var overflow = Math.Max(damage - target.CurrentSp, 0);
        target.CurrentSp = Math.Max(Math.Round(target.CurrentSp - damage), 0);
        Binder.EventBus.CharacterSpDamageTaken(target, damage - overflow);
        if (overflow > 0)
        {
            Binder.EventBus.CharacterHpDamageTaken(target, overflow);
            // Health stops at a floor: with 1000 maximum health and a cap of 0.2 it does not fall
            // below 200. A cap of 0 lets it reach 0.
            target.CurrentHp = Math.Max(Math.Round(target.CurrentHp - overflow), target.GetMaxHp() * target.HpNormalizedCap);
        }
        if (!target.IsMainHero) return;

        if (Dungeon.IsDebugDungeon) target.CurrentHp = target.GetMaxHp();
        // Has to happen before the death system looks, as it raises the health of a raging main
        // hero back to 1.
        if (target.CurrentHp < 1 && target.Has(PerkType.SkillUpgradeRageInvulnerability) && Binder.BuffSystem.HasBuffFromSkill(target, SkillType.Rage)) target.CurrentHp = 1;
    }
}
