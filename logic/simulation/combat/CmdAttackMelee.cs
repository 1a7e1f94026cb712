/*
 * Plays a melee attack as a coroutine spread over several frames. RaiseArm fixes the critical hit,
 * piercing and damage before the first wait, Touch settles stagger and the kind of damage at
 * contact, and Strike deals the damage a frame later, followed by knockback, lifesteal and cleave.
 * The steps share their results through fields, so one instance serves one swing and the order
 * must hold. Since characters can die or vanish during each wait, the routine checks them again
 * whenever it resumes.
 */
using System.Collections;

namespace GameLogic;

/// <summary>One swing, from the raised arm to the rest after it.</summary>
/// <param name="fromSkill">NONE for an attack of its own accord; a skill's swing lands at once and needs no rest.</param>
public sealed class CmdAttackMelee(Character sourceCharacter, Character targetCharacter, SkillType fromSkill) : IGameplayCommand
{
    /// <summary>
    /// Taken when the command is made, so the whole swing refers to one dungeon even across its
    /// waits.
    /// </summary>
    readonly ActiveDungeon m_dungeon = Binder.GameState.ActiveDungeon;
    bool m_critted, m_staggered, m_dodgeable, m_resistable;
    double m_damage, m_totalDamageDealt;
    DamageSource m_damageSource;
    /// <summary>
    /// Kills by the blow and its cleave together, reported when the swing ends.
    /// </summary>
    int m_killCounter;

    // Whoever is gone has left its body to the pool.
    bool AreBothHere => sourceCharacter is { IsDead: false, CharacterInstance: not null } && targetCharacter.CharacterInstance != null;

    public IEnumerator ExecuteRoutine()
    {
        if (sourceCharacter.PhysicsBody.ShowDebugInfo)
            sourceCharacter.PhysicsBody.Trace($"CmdAttackMelee() sourceDead={sourceCharacter.IsDead} targetDead={targetCharacter.IsDead}");
        // Leaves before the start event, so no listener hears of a swing that never began.
        if (sourceCharacter.IsDead || targetCharacter.IsDead) yield break;

        RaiseArm();
        // Must follow RaiseArm, which decides the m_critted reported here.
        Binder.EventBus.CharacterMeleeAttackStarted(sourceCharacter, targetCharacter, m_critted, fromSkill);
        // Stands in for the point of contact should the swing miss; the end event needs one in any
        // case.
        var contactPt = targetCharacter.Position;
        var isOwnAccord = fromSkill == SkillType.NONE;
        var period = sourceCharacter.GetAttackDuration();
        // Splits the period in two: 1.2 seconds with contact at 0.4 gives 0.48 before the contact
        // and 0.72 after it.
        var contactDelay = period * sourceCharacter.AttackContactTimeNormalized;
        if (isOwnAccord) yield return TimeUtil.WaitForFixedSeconds(contactDelay);
        if (sourceCharacter.IsDead) yield break;

        // The attacker may have turned to another target during the wait, or the target may have
        // died or become unassailable. The swing then hits nothing but still runs its full time.
        if (sourceCharacter.TargetCharacter == targetCharacter && !targetCharacter.IsDead && targetCharacter.CanBeAttacked)
        {
            contactPt = targetCharacter.Position;
            Touch(contactPt);
            // Touch and damage fall in different frames, for skills too, hence the new check of
            // both characters after it.
            yield return null;
            if (AreBothHere) Strike();
        }
        if (isOwnAccord) yield return TimeUtil.WaitForFixedSeconds(period - contactDelay);
        if (sourceCharacter.IsDead) yield break;

        // Cleared before the end event, so listeners find the attacker without a running attack. A
        // skill's swing leaves the field alone.
        if (isOwnAccord) sourceCharacter.AttackRoutine = null;
        Binder.EventBus.CharacterMeleeAttackEnded(sourceCharacter, targetCharacter, contactPt, m_killCounter);
    }

    void RaiseArm()
    {
        sourceCharacter.ResetAttackTimer();
        AttackPerks.CountAttack(sourceCharacter);
        // That hit belongs to a skill.
        var isFlurryDue = sourceCharacter.IsHero && sourceCharacter.Has(PerkType.Pincushion)
            && sourceCharacter.AttackCritSourceCounter % ConfigPerks.Pincushion.TriggerFrequency == 0;
        // A due flurry skips both calls, so it spends no guaranteed critical and starts no
        // Swashbuckler cooldown.
        m_critted = !isFlurryDue && AttackUtils.ProcAttackCrit(sourceCharacter, AttackUtils.ShouldForceAttackCrit(m_dungeon, sourceCharacter));
        (m_dodgeable, m_resistable, var pierceFromPerk) = AttackUtils.ProcAttackPiercing(sourceCharacter);
        // Needs m_critted, so it comes after the critical roll.
        m_damage = AttackUtils.CalculateAttackDamage(m_dungeon, sourceCharacter, AttackType.Melee, m_critted, targetCharacter);
        // Rewards striking from near the end of the range. With a range of 4 and a percentage of
        // 80, it counts beyond 3.2, and a strength of 25 multiplies the damage by 1.25.
        if (sourceCharacter.IsHero && sourceCharacter.Has(PerkType.Reach)
            && PhysicsUtil.DistBetween(sourceCharacter, targetCharacter) > sourceCharacter.GetAttackRange() * ConfigPerks.Reach.KnockbackAttackRangePct * 0.01f)
            m_damage *= (sourceCharacter.Strength(PerkType.Reach) + 100) * 0.01;
        // Still incomplete: the skill and element are filled in at contact.
        m_damageSource = new() { PiercePerkType = pierceFromPerk, Weapon = true };
    }

    void Touch(Vector3 contactPt)
    {
        AttackUtils.TryRecoil(sourceCharacter, contactPt);
        Binder.EventBus.CharacterMeleeAttackContact(sourceCharacter, contactPt, m_critted);
        // Each moment gives perks one chance to act. This one comes before the stagger, the next
        // after its outcome is known.
        ApplyPerks(AttackMoment.BladeTouches);
        // Without a critical hit the two perks add up, so 10 and 15 give 25. Resistance is taken
        // off later, in TryStagger.
        var staggerChance = m_critted ? 100 : sourceCharacter.Strength(PerkType.Flinch) + sourceCharacter.Strength(PerkType.AttackProcStagger);
        m_staggered = staggerChance >= 1 && AttackUtils.TryStagger(staggerChance, sourceCharacter, targetCharacter, m_dungeon);
        ApplyPerks(AttackMoment.BladeStaggers);

        var skill = fromSkill != SkillType.NONE ? fromSkill : sourceCharacter.FromSkill;
        // Has to precede the damage to toys below and everything in Strike, as all of them pass
        // this source on.
        m_damageSource = m_damageSource with { SkillType = skill, ElementType = GetElement(skill) };
        CmdDealDamageToToys.ExecuteStatic(sourceCharacter, sourceCharacter.Position, ConfigToys.AttackInteractionRadius, m_damage, m_critted, m_damageSource);
    }

    /// <summary>
    /// The skill's element goes first, then the weapon's, then the character's own. A weapon whose
    /// element is NONE still counts as an answer, as only a missing weapon falls through.
    /// </summary>
    ElementType GetElement(SkillType skill) => skill != SkillType.NONE
        ? ConfigSkills.GetDefaultSharedData(skill).Element
        : sourceCharacter.ItemInventory?.GetEquippedItemOfType(ItemType.Weapon)?.Template.Element ?? sourceCharacter.GetElement();

    void Strike()
    {
        // Kept from before the damage, so that knockback is measured from where the blow was
        // struck even if the attacker is moved by its effects.
        var origin = sourceCharacter.Position;
        CmdDealDamageToDecos.ExecuteStatic(sourceCharacter, origin, ConfigToys.AttackInteractionRadius, m_damage, m_critted, m_damageSource);
        CmdDealDamageToCharacter.ExecuteStatic(
            sourceCharacter, targetCharacter, m_damage, m_critted, silent: false, blockable: true, m_dodgeable, m_resistable, m_damageSource);
        m_totalDamageDealt += m_damage;
        if (targetCharacter.IsDead) m_killCounter++;
        // Thorns can kill.
        if (sourceCharacter.IsDead) return;

        // Gives 0 if the blow killed the target, and then only the perks' force pushes those hit
        // by the cleave.
        var force = AttackUtils.TryKnockback(m_critted, m_staggered, sourceCharacter, targetCharacter, origin, m_dungeon, skipFollowup: false);
        Lifesteal(ApplyPerks(AttackMoment.BladeDrinks));
        var perked = ApplyPerks(AttackMoment.BladeHits);
        // Percentages and forces of character and perks are summed: 30 and 20 make a cleave of 50
        // percent.
        Cleave(sourceCharacter.GetCleaveDamagePct() + perked.Cleave, force + perked.CleaveForce);
    }

    PerkedAttack ApplyPerks(AttackMoment moment)
    {
        // Built anew for each moment, with the positions of that moment. Perks write their answers
        // into it by reference, and callers read them from the returned copy.
        var attack = new PerkedAttack
        {
            Moment = moment, Source = sourceCharacter, Target = targetCharacter, Origin = sourceCharacter.Position, TargetPos = targetCharacter.Position, Critted = m_critted,
        };
        AttackPerks.Apply(ref attack);
        return attack;
    }

    void Lifesteal(in PerkedAttack perked)
    {
        // Resistance to lifesteal is asked of the target only when a hero attacks.
        if (sourceCharacter.IsHero && AttackPerks.ResistsLifesteal(targetCharacter)) return;

        // The shares of damage and of maximum health are rounded separately, and neither can go
        // below 0: 5 percent of 240 dealt is 12, 2 percent of 1000 health is 20, so 32 in all.
        var amount = Math.Max(Math.Round(m_totalDamageDealt * perked.LifestealOfDamage * 0.01), 0)
            + Math.Max(Math.Round(perked.LifestealOfHealth * 0.01 * sourceCharacter.GetMaxHp()), 0);
        if (amount > 0) CmdLifesteal.ExecuteStatic(sourceCharacter, amount, silent: false, delay: 0);
    }

    /// <summary>Strikes those around the target, too.</summary>
    void Cleave(int percent, float force)
    {
        if (percent < 1) return;

        // The list is borrowed and must go back after the loop. It is centred on the target and so
        // may contain it, which the loop skips because it has had its blow.
        var enemies = ListPool<Character>.Get();
        m_dungeon.ActiveRoom.GetEnemyCharactersWithinRadius(targetCharacter.Position, sourceCharacter.GetCleaveRange(), lineOfSight: false, sourceCharacter, enemies);
        foreach (var enemy in enemies)
            if (enemy != targetCharacter) CleaveInto(enemy, percent, force);
        ListPool<Character>.Return(enemies);
    }

    void CleaveInto(Character enemy, int percent, float force)
    {
        // Worked out again for each enemy, so each gets its own variation. It is asked for without
        // the critical hit, which keeps the doubling of physical rage out; the plain multiplier
        // follows below.
        var damage = AttackUtils.CalculateAttackDamage(m_dungeon, sourceCharacter, AttackType.Melee, critted: false, targetCharacter);
        if (m_critted) damage *= sourceCharacter.GetCriticalHitMultiplier();
        // The share has its own floor: 50 percent of 80 is 40, but 1 percent of 20 is raised to 1.
        damage = Math.Max(percent * 0.01 * damage, 1);
        // Neighbours may dodge and resist even when the main blow pierced, and the hit is not
        // reported as critical although the amount may hold the multiplier.
        CmdDealDamageToCharacter.ExecuteStatic(
            sourceCharacter, enemy, damage, critted: false, silent: false, blockable: true, dodgeable: true, resistable: true, m_damageSource with { Cleave = true });
        m_totalDamageDealt += damage;
        if (enemy.IsDead) m_killCounter++;
        else if (force > 0) AttackUtils.TryPush(enemy, sourceCharacter.Position, force, m_dungeon);
    }
}
