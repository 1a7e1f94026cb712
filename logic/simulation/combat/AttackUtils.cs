/*
 * Settles what a single attack does beyond its animation: how hard it hits, whether it is critical
 * or piercing, and which bodies it shoves. Attack commands ask ShouldForceAttackCrit first, hand
 * the answer to ProcAttackCrit, and then pass the result to CalculateAttackDamage, so these three
 * belong in that order. Stagger, recoil and knockback come later, at contact. Several of the
 * questions also change state: they use up guaranteed criticals, start a cooldown or raise an
 * event, so ask each once per attack. Movement is not applied here but sent as push commands to
 * Binder.CommandProcessor.
 */
namespace GameLogic;

/// <summary>What attacks, projectiles and skills have in common: damage, critical hits, pushes.</summary>
public static class AttackUtils
{
    /// <summary>
    /// Compared with AttackSourceCounter by remainder, so the counter values 5, 10, 15 and so on
    /// force a critical hit.
    /// </summary>
    const int SureShotFrequency = 5;
    /// <summary>
    /// Added to the knockback force for the attacker's own slide: a target pushed with 5 is
    /// followed with 8.
    /// </summary>
    const float KnockbackFollowupBonus = 3;

    /// <summary>
    /// The target matters only to weapon damage, and ranged attacks at a mere point pass null for
    /// it.
    /// </summary>
    public static double CalculateAttackDamage(ActiveDungeon ad, Character sourceCharacter, AttackType attackType, bool critted, Character targetCharacter)
    {
        var skill = sourceCharacter.Template.AttackDamageSkillType;
        // Skill damage counts as damage per second here, so it is shared out among the attacks of
        // a second: 100 at 2 attacks per second gives 50 a hit.
        var damage = skill != SkillType.NONE
            ? sourceCharacter.GetSkillDamage(skill) / sourceCharacter.GetAttacksPerSecond()
            : sourceCharacter.GetWeaponDamage(targetCharacter: targetCharacter);
        // Only melee varies. With a variation of 0.1, a damage of 100 lands between 90 and 110,
        // and never starts below 1; ranged damage has no such floor here.
        if (attackType == AttackType.Melee)
        {
            const float variation = ConfigGameplay.GLOBAL_MELEE_DAMAGE_VARIATION_PCT;
            damage = Math.Max(damage + damage * Binder.EngineRandom.Range(-variation, variation), 1);
        }
        // Applied after the variation, so both multiply. A base of 100 with a multiplier of 2.5
        // gives 250, or 500 with physical rage, which counts only when the damage came from the
        // weapon and not from a skill.
        if (critted) damage *= sourceCharacter.GetCriticalHitMultiplier() * (skill == SkillType.NONE && HasPhysicalRage(sourceCharacter) ? 2 : 1);

        return attackType switch
        {
            AttackType.Melee when ad.HasDungeonModifier(DungeonModifierType.Brawl) => damage * ConfigDungeonModifiers.Brawl.DamageMultiplier,
            AttackType.Ranged when ad.HasDungeonModifier(DungeonModifierType.Ranger) => damage * ConfigDungeonModifiers.Ranger.DamageMultiplier,
            _ => damage,
        };
    }

    /// <summary>
    /// Needs a weapon in hand whose element is NONE. Without an inventory or a weapon the
    /// comparison is null against NONE, which is false.
    /// </summary>
    static bool HasPhysicalRage(Character character) =>
        character.IsHero && character.Has(PerkType.PhysicalRage)
        && character.ItemInventory?.GetEquippedItemOfType(ItemType.Weapon)?.GetElement() == ElementType.NONE;

    public static bool ProcAttackCrit(Character sourceCharacter, bool forceCrit)
    {
        // A forced critical hit makes no roll at all.
        if (!forceCrit && !Roll(sourceCharacter.GetCriticalHitChancePct())) return false;

        sourceCharacter.AttackCritSourceCounter++;
        // A guaranteed critical is used up by whatever critical hit comes, even one won by the
        // roll: 2 become 1, and 0 stays 0.
        sourceCharacter.NumNextAttacksAreGuaranteedCriticals = Math.Max(sourceCharacter.NumNextAttacksAreGuaranteedCriticals - 1, 0);
        return true;
    }

    /// <summary>What a target cannot do against the attack, and the perk to which that is due.</summary>
    public static (bool Dodgeable, bool Resistable, PerkType PiercePerk) ProcAttackPiercing(Character sourceCharacter) =>
        sourceCharacter.IsHero && Roll(sourceCharacter.Strength(PerkType.AttackProcTrueStrike) + sourceCharacter.Strength(PerkType.TrueStrike))
            ? (false, false, PerkType.AttackProcTrueStrike)
            : (true, true, PerkType.NONE);

    /// <summary>
    /// The order matters, as evaluation stops at the first true. UseSwashbuckler starts a cooldown
    /// when it says yes, so it is asked only once no guaranteed critical is left to spend.
    /// </summary>
    public static bool ShouldForceAttackCrit(ActiveDungeon ad, Character sourceCharacter) =>
        sourceCharacter.NumNextAttacksAreGuaranteedCriticals >= 1
        || UseSwashbuckler(sourceCharacter)
        || sourceCharacter.IsHero && sourceCharacter.Has(PerkType.SureshotCriticalHit) && sourceCharacter.AttackSourceCounter % SureShotFrequency == 0
        || sourceCharacter.IsChampion && IsEveryNth(sourceCharacter, PerkType.BossCriticalHit)
        || sourceCharacter.IsHero && Binder.BuffSystem.HasBuffFromPerk(sourceCharacter, PerkType.CritTornado);

    static bool UseSwashbuckler(Character character)
    {
        const PerkType set = PerkType.SetSwashbuckler;
        if (!character.IsSetActive(set, 1) || Binder.GameplaySystem.IsPerkOnCooldown(character, set)) return false;

        // Saying yes spends the effect: until this cooldown ends, the check above refuses. Calling
        // this merely to look would waste it.
        Binder.GameplaySystem.ActivateCooldownForPerk(character, set, character.SetStrength(set));
        return true;
    }

    /// <summary>The perk's strength says with how many attacks it comes.</summary>
    internal static bool IsEveryNth(Character character, PerkType perk) =>
        character.Has(perk) && character.Strength(perk) is > 0 and var every && character.AttackSourceCounter % every == 0;

    /// <summary>
    /// Draws from Binder.EngineRandom, the generator that also gives the melee variation and the
    /// knockback force.
    /// </summary>
    internal static bool Roll(int chance) => MathUtil.Proc0100(chance, Binder.EngineRandom);

    public static bool TryRecoil(Character c, Vector3 targetWorldPt)
    {
        // The pattern both checks that recoil is above 0 and names it, so a character without
        // recoil gets no push command.
        if (c.IsDead || c.ItemInventory?.GetEquippedItemOfType(ItemType.Weapon) == null || c.GetRecoil() is not (> 0 and var recoil)) return false;

        // The minus sign drives the shooter away from the target: recoil 2 with the target along
        // (1, 0, 0) gives a velocity of (-2, 0, 0).
        Push(c, -recoil * c.Position.XzVector3DirectionTo(targetWorldPt), explosion: false);
        return true;
    }

    public static bool TryStagger(int baseChance, Character sourceCharacter, Character targetCharacter, ActiveDungeon activeDungeon)
    {
        // Replaces the chance that was passed in, rather than adding to it; resistance is still
        // taken off below.
        if (sourceCharacter.IsMonster && activeDungeon.HasDungeonModifier(DungeonModifierType.Paranormal)) baseChance = ConfigDungeonModifiers.Paranormal.MonsterStaggerChance;
        var resistance = targetCharacter.GetStaggerResistancePct();
        if (targetCharacter.Has(PerkType.StickyFeet)) ShowStickyFeet(targetCharacter);
        // Resistance is subtracted, not multiplied: 30 against 10 leaves a chance of 20, and a
        // critical hit's 100 can still fail.
        if (!Roll(baseChance - resistance)) return false;

        // The length depends on the side of the one struck, not on the attacker.
        Binder.BuffSystem.StartBuff(targetCharacter, new Buff
        {
            Id = BuffId.Stagger,
            AfflictsCondition = CharacterConditionType.Staggered,
            SourceCharacter = sourceCharacter,
            DurationSeconds = targetCharacter.IsInHeroTeam ? ConfigConditions.StaggerDurationAgainstHero : ConfigConditions.StaggerDurationAgainstMonsters,
        });
        return true;
    }

    /// <summary>The force that was used; 0 is none.</summary>
    /// <param name="skipFollowup">The attacker does not slide after its target.</param>
    public static float TryKnockback(
        bool critted, bool staggered, Character sourceCharacter, Character targetCharacter, Vector3 originWorldPt, ActiveDungeon ad, bool skipFollowup)
    {
        // A target killed by the blow is not pushed, so callers may ask after dealing damage.
        if (sourceCharacter == null || targetCharacter.IsDead) return 0;

        // The perk's roll comes first and brings a random force of its own. Failing that, only a
        // critical or staggering blow uses the attacker's knockback, and any other blow has force
        // 0.
        var force = ProcsKnockback(sourceCharacter) ? ConfigPerks.AtkProcKnockback.KnockbackForce.GetRandom(Binder.EngineRandom)
            : critted || staggered ? sourceCharacter.GetKnockback() : 0;
        if (StandsFirm(targetCharacter, ad)) return 0;
        if (force <= 0) return force;

        // Measured from the point passed in, not from where the attacker stands now, so the caller
        // decides which moment counts.
        var direction = originWorldPt.XzVector3DirectionTo(targetCharacter.Position);
        Push(targetCharacter, force * direction);
        if (!ConfigGameplay.KNOCKBACK_FOLLOWUP_ENABLED || skipFollowup || sourceCharacter.IsMonster) return force;

        if (sourceCharacter.PhysicsBody.ShowDebugInfo) sourceCharacter.PhysicsBody.Trace("trigger knockback slide");
        // The attacker slides the same way as the target, a little later and a little harder, to
        // stay in reach. It may go on acting meanwhile, as the push does not disable it.
        var followup = new CmdPushCharacter(sourceCharacter, (force + KnockbackFollowupBonus) * direction, explosion: true, characterDisabledDuringPush: false);
        Binder.CommandProcessor.ExecuteCharacterSpecific(sourceCharacter, followup, ConfigGameplay.KNOCKBACK_FOLLOWUP_DELAY);
        return force;
    }

    /// <summary>
    /// A support with an owner can get two chances: its own perk if it is in the hero team, then
    /// its owner's companion perk if that roll fails.
    /// </summary>
    static bool ProcsKnockback(Character source) =>
        source.IsInHeroTeam && Roll(source.Strength(PerkType.AttackProcKnockback))
        || source.IsSupport && source.OwningCharacter is { } owner && Roll(owner.Strength(PerkType.CompanionAttackProcKnockback));

    /// <summary>Away from a point; less than 0 pulls.</summary>
    public static void TryPush(Character targetCharacter, Vector3 originWorldPt, float force, ActiveDungeon ad)
    {
        // A missing, dead or bodiless target is passed over, so callers need not check for these.
        if (targetCharacter is { IsDead: false, PhysicsBody: not null }) TryPushWithDirection(targetCharacter, originWorldPt.XzVector3DirectionTo(targetCharacter.Position), force, ad);
    }

    public static void TryPushWithDirection(Character targetCharacter, Vector3 direction, float force, ActiveDungeon ad)
    {
        // StandsFirm is asked last because its yes can raise an event, which the dead must not
        // cause.
        if (targetCharacter is { IsDead: false } && !StandsFirm(targetCharacter, ad)) Push(targetCharacter, direction * force);
    }

    public static void TryPush(Toy targetToy, Vector3 originWorldPt, float force)
    {
        if (targetToy is not { Active: true }) return;

        var velocity = force * originWorldPt.XzVector3DirectionTo(targetToy.Tm.Position);
        Binder.CommandProcessor.ExecuteToySpecific(targetToy, new CmdPushToy(targetToy, velocity, CmdPushToy.InteractionMode.Push, explosion: true));
    }

    /// <summary>
    /// Asking can also show: when StickyFeet is the reason, the perk's event is raised before true
    /// comes back. Nightmare holds monsters without any event.
    /// </summary>
    static bool StandsFirm(Character target, ActiveDungeon ad)
    {
        if (target.IsMonster && ad.HasDungeonModifier(DungeonModifierType.Nightmare)) return true;
        if (!target.IsHero || !target.Has(PerkType.StickyFeet)) return false;

        ShowStickyFeet(target);
        return true;
    }

    static void ShowStickyFeet(Character character) => Binder.EventBus.SpecialPerkProcced(character, PerkType.StickyFeet, character.Position, null);

    /// <summary>
    /// Checks nothing itself. Whether the character is alive and may be moved must be settled by
    /// the caller.
    /// </summary>
    static void Push(Character character, Vector3 velocity, bool explosion = true) =>
        Binder.CommandProcessor.ExecuteCharacterSpecific(character, new CmdPushCharacter(character, velocity, explosion));
}
