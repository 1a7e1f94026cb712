/*
 * Holds the effects that the rows of the perk table call through Apply, one after another for the
 * same attack. An effect either acts at once, by starting buffs, pushing or healing, or adds to
 * the attack passed by reference, whose lifesteal, cleave and shot chances outlast the call. Later
 * rows see what earlier ones wrote, as with the stun flag. Chance is drawn in row order, so the
 * place and number of rolls in an effect matter to those after it.
 */
namespace GameLogic;

// What perks do when their moment has come.
partial class AttackPerks
{
    /// <summary>The strength of frost is the slowness that it brings, and so less than 0.</summary>
    static int ChanceOf(Character source, PerkType perk) => Math.Abs(source.Strength(perk));

    /// <summary>
    /// Wraps an effect so that it runs when the attacker's attack counter is a multiple of the
    /// frequency: with 3, at 0, 3, 6 and so on. The frequency must not be 0. The table passes it in
    /// when it is first built, so a later change of the configuration doesn't reach it.
    /// </summary>
    static Effect Every(int frequency, Effect effect) => (ref attack, perk) =>
    {
        if (attack.Source.AttackSourceCounter % frequency == 0) effect(ref attack, perk);
    };

    static void Cast(ref PerkedAttack attack, PerkType perk) => attack.Source.TryTriggerSkillFromPerk(perk);

    /// <summary>A haste that grows with each attack. The stacks end one after another.</summary>
    static void StackFrenzy(ref PerkedAttack attack, PerkType perk)
    {
        var (hero, duration) = (attack.Source, ConfigPerks.GetPerkConfig(perk).DurationSeconds);
        var (sources, buffs) = (SourcesOf(hero, perk), ListPool<Buff>.Get());
        foreach (var source in sources)
        {
            Binder.BuffSystem.StartBuffFromPerk(hero, perk, duration, source.PerkTotalModifier, source.AsBuffSource(), null);
            buffs.Clear();
            Binder.BuffSystem.GetBuffsFromPerk(hero, perk, buffs);
            // Each further buff ends one interval later. With a duration of 5 and an interval of
            // 0.5, three buffs last 5, 5.5 and 6 seconds, so the haste fades in steps.
            for (var i = 0; i < buffs.Count; i++) Binder.BuffSystem.RefreshBuffDuration(buffs[i], duration + ConfigPerks.Frenzy.DurationDecayInterval * i);
        }
        ListPool<Buff>.Return(buffs);
        ListPool<PerkSource>.Return(sources);
    }

    // Health that the attacker regains.

    static void DrinkDamage(ref PerkedAttack attack, PerkType perk) => attack.LifestealOfDamage += attack.Source.Strength(perk);

    /// <summary>The less health the hero has, the more his sword drinks.</summary>
    static void DrinkWhenWeak(ref PerkedAttack attack, PerkType perk)
    {
        // Takes the highest lifesteal among the thresholds that health doesn't exceed, so their
        // order is free. With 3 up to 0.5 and 8 up to 0.25, a health of 0.2 gives 8, 0.4 gives 3,
        // and 0.6 gives 0.
        var most = 0;
        foreach (var (health, lifesteal) in ConfigPerks.WeaponBloodSword.LifestealHealthThresholds)
            if (health >= attack.Source.CurrentHpNormalized) most = Math.Max(most, lifesteal);
        Drink(ref attack, most);
    }

    static void DrinkByChance(ref PerkedAttack attack, PerkType perk)
    {
        // A beam heals straight away in Drink, so resistance is checked here first, and a
        // resisting target costs no draw.
        if (attack.Moment == AttackMoment.BeamHits && ResistsLifesteal(attack.Target)) return;

        if (AttackUtils.Roll(ChanceOf(attack.Source, perk))) Drink(ref attack, ConfigPerks.AttackProcLifesteal.PctOfMaxHealth);
    }

    /// <summary>A blade drinks all at once, a shot when it arrives.</summary>
    static void Drink(ref PerkedAttack attack, int percentOfHealth)
    {
        // The value is in percent of maximum health: 5 with 400 health gives 20. Other moments
        // only add it to the attack, where it sums with other perks.
        if (attack.Moment == AttackMoment.BeamHits) CmdLifesteal.ExecuteStatic(attack.Source, attack.Source.GetMaxHp() * percentOfHealth * 0.01, silent: false, delay: 0);
        else attack.LifestealOfHealth += percentOfHealth;
    }

    public static bool ResistsLifesteal(Character target) => target.IsChampion && target.Has(PerkType.BossResistLifesteal);

    // Stuns.

    static void StunWhenCritical(ref PerkedAttack attack, PerkType perk)
    {
        if (attack.Critted) StunFromEach(attack, perk);
    }

    static void StunByChance(ref PerkedAttack attack, PerkType perk)
    {
        // A critical hit stops before the roll and draws no chance.
        if (attack.Critted || !AttackUtils.Roll(ChanceOf(attack.Source, perk))) return;

        StunFromEach(attack, perk);
        // Tells PrimalTactics, which has a later row, that this attack has already stunned.
        attack.Stunned = true;
    }

    /// <summary>
    /// Starts a stun for each source of the perk, with that source's own share as modifier.
    /// </summary>
    static void StunFromEach(in PerkedAttack attack, PerkType perk)
    {
        var sources = SourcesOf(attack.Source, perk);
        foreach (var from in sources) Stun(attack, perk, from.PerkTotalModifier, from);
        ListPool<PerkSource>.Return(sources);
    }

    static void StunUnlessStunned(ref PerkedAttack attack, PerkType perk)
    {
        if (attack.Critted || attack.Stunned) return;

        var sources = SourcesOf(attack.Source, perk);
        foreach (var from in sources)
        {
            // Each source rolls until one succeeds: two sources at 20 percent stun with 36
            // percent. Leaving by break and not by return still gives the list back to the pool.
            if (!AttackUtils.Roll(ConfigPerks.PrimalTactics.MeleeStunChancePct)) continue;

            Stun(attack, perk, 0, from);
            break;
        }
        ListPool<PerkSource>.Return(sources);
    }

    static void Stun(in PerkedAttack attack, PerkType perk, int modifier, PerkSource from) => Binder.BuffSystem.StartBuffFromPerk(
        attack.Target, perk, attack.Source.GetAfflictedConditionDuration(CharacterConditionType.Stun), modifier, from.AsBuffSource(), attack.Source);

    static void StunEveryNth(ref PerkedAttack attack, PerkType perk)
    {
        if (!AttackUtils.IsEveryNth(attack.Source, perk)) return;

        // A leaving shot hasn't arrived, so it carries a certain stun along instead of starting
        // one. The shot may be touched at this moment only, as the reference is meant for leaving
        // shots.
        if (attack.Moment == AttackMoment.ShotLeaves) attack.Shot.StunChancePct = 100;
        else Affliction.Start(CharacterConditionType.Stun, attack.Target, attack.Source, ConfigPerks.GetPerkConfig(perk).DurationSeconds);
    }

    // Other conditions.

    /// <summary>The perk's strength is the chance that the condition comes.</summary>
    static Effect Lay(CharacterConditionType condition) => (ref attack, perk) =>
    {
        var chance = ChanceOf(attack.Source, perk);
        // This branch comes first because a leaving shot may have no target to ask. It stores the
        // chance without rolling, and replaces what was stored for that condition.
        if (attack.Moment == AttackMoment.ShotLeaves) attack.Shot.ChanceOf(condition) = chance;
        // A beam draws chance for the dead, too.
        else if ((!attack.Target.IsDead || attack.Moment == AttackMoment.BeamHits) && AttackUtils.Roll(chance)) Affliction.Start(condition, attack.Target, attack.Source);
    };

    static void PoisonVisibly(ref PerkedAttack attack, PerkType perk)
    {
        // The dead are ruled out before the roll, so they cost no draw.
        if (attack.Target.IsDead || !AttackUtils.Roll(ChanceOf(attack.Source, perk))) return;

        Binder.EventBus.SpecialPerkProcced(attack.Source, perk, attack.Target.Position, null);
        Affliction.Start(CharacterConditionType.Poisoned, attack.Target, attack.Source);
    }

    /// <summary>
    /// Has no roll of its own, since its row wraps it in Every and the attack count decides.
    /// </summary>
    static void Burn(ref PerkedAttack attack, PerkType perk) => Affliction.Start(CharacterConditionType.Burning, attack.Target, attack.Source);

    static void Mark(ref PerkedAttack attack, PerkType perk)
    {
        // One roll decides for all sources together; after that each source starts or renews its
        // own mark.
        if (attack.Target.IsDead || !AttackUtils.Roll(ChanceOf(attack.Source, perk))) return;

        var sources = SourcesOf(attack.Source, perk);
        foreach (var from in sources)
            Binder.BuffSystem.StartOrRefreshBuffFromPerk(
                attack.Target, perk, ConfigPerks.GetPerkConfig(perk).DurationSeconds, from.PerkTotalModifier, from.AsBuffSource(), null);
        ListPool<PerkSource>.Return(sources);
    }

    /// <summary>A living weapon holds whom it hits, and hurts him meanwhile.</summary>
    static void Entangle(ref PerkedAttack attack, PerkType perk)
    {
        var (source, target) = (attack.Source, attack.Target);
        // A target already held is passed over before the roll, so its hold is neither renewed nor
        // doubled. Both buffs below carry this perk, so either one is enough to be found here.
        if (Binder.BuffSystem.HasBuffFromPerk(target, perk) || !AttackUtils.Roll(ConfigPerks.GetPerkConfig(perk).ProcChance)) return;

        Bind(CharacterConditionType.Bound, 0);
        // Strength is a percentage of weapon damage for each second: 80 damage at strength 25
        // makes 20.
        Bind(CharacterConditionType.Poisoned, source.GetWeaponDamage() * source.Strength(perk) * 0.01);

        void Bind(CharacterConditionType condition, double damagePerSecond) => Binder.BuffSystem.StartBuff(target, new()
        {
            AfflictsCondition = condition, DamagePerSecond = damagePerSecond, DurationSeconds = ConfigPerks.LivingWeapon.Duration, FromPerk = perk, SourceCharacter = source,
        });
    }

    // Pushes, and wider swings.

    static void Push(in PerkedAttack attack, float force) => AttackUtils.TryPush(attack.Target, attack.Origin, force, Binder.GameState.ActiveDungeon);

    static void PushByChance(ref PerkedAttack attack, PerkType perk)
    {
        if (AttackUtils.Roll(ConfigPerks.GetPerkConfig(perk).ProcChance)) Push(attack, attack.Source.GetKnockback());
    }

    static void PushLikeMonkeys(ref PerkedAttack attack, PerkType perk)
    {
        Push(attack, ConfigPerks.MonkeyMagic.KnockbackForce);
        // Adds instead of assigning, because several rows may widen the same swing: 30 from one
        // and 20 from another make 50.
        attack.Cleave += ConfigPerks.MonkeyMagic.BonusCleaveDamage;
        attack.CleaveForce += ConfigPerks.MonkeyMagic.KnockbackForce;
    }

    static void SwingLikeWarriors(ref PerkedAttack attack, PerkType perk)
    {
        // Only the target is pushed; unlike MonkeyMagic, this adds no force to the cleave.
        Push(attack, ConfigPerks.ClassWarriorPassive.KnockbackForce);
        attack.Cleave += attack.Source.Strength(perk);
    }

    static void SwingWildly(ref PerkedAttack attack, PerkType perk)
    {
        if (!AttackUtils.Roll(ConfigPerks.GetPerkConfig(perk).ProcChance)) return;

        // Uses the stored position, since a leaving shot may have no target.
        Binder.EventBus.SpecialPerkProcced(attack.Source, perk, attack.TargetPos, null);
        attack.Cleave += attack.Source.Strength(perk);
    }
}
