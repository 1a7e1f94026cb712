/*
 * Turns a collider the beam meets into damage. TryContact drops contacts outside the ACTION state
 * or with targets the beam may not hit, rolls crit and piercing once for the blow, and sends toys
 * straight to the damage command and characters through Hit. Hit also counts kills and runs the
 * attack perks. A blow can end the beam itself, so IsActive is read again after the damage before
 * anything more is done in its name.
 */
using Engine;

namespace GameLogic;

// What a beam does to what it touches.
partial class Beam
{
    void TryContact(Collider other)
    {
        if (Binder.GameState.ActiveDungeon?.CurrentGameplayState != GameplayState.ACTION) return;

        var (character, toy) = (other.Object.Get<PhysicsBody>()?.AttachedCharacter, other.Object.Get<ToyPhysicsBody>()?.AttachedToy);
        // CanHit alone judges a character. Without one there must be a toy, and a hero must own
        // the beam.
        if (character != null ? !CanHit(character) : toy == null || !OwningCharacter.IsHero) return;

        var critted = Properties.CanCriticalHit && AttackUtils.ProcAttackCrit(OwningCharacter, AttackUtils.ShouldForceAttackCrit(Binder.GameState.ActiveDungeon, OwningCharacter));
        var (dodgeable, resistable, piercePerk) = AttackUtils.ProcAttackPiercing(OwningCharacter);
        var source = new DamageSource
        {
            Beam = true, Weapon = Properties.FromWeapon, SkillType = Properties.FromSkill, PiercePerkType = piercePerk, ElementType = GetElement(),
        };
        // Read before the blow, so that the event tells where the target stood when it was struck.
        var at = other.Transform.Position;
        if (toy != null) CmdDealDamageToToy.ExecuteStatic(OwningCharacter, toy, CalculateDamage(critted), critted, source);
        else Hit(character, critted, dodgeable, resistable, source);
        if (IsActive) Binder.EventBus.BeamCollided(this, at);
    }

    bool CanHit(Character character) =>
        character != OwningCharacter && character != IntermediateSourceCharacter && !character.IsDead
        && (Properties.HitSecondaryTargets || character == GetPrimaryTarget())
        && (Properties.FriendlyFireEnabled || !character.IsFriendlyTowards(OwningCharacter, ignoreTemporaryConditions: true));

    ElementType GetElement()
    {
        if (Properties.Element != ElementType.NONE) return Properties.Element;
        // The owner's element stands in only for beams without a skill. A skill that has no config
        // gives NONE, not the owner's element.
        if (Properties.FromSkill == SkillType.NONE) return OwningCharacter.GetElement();
        return ConfigGameplay.GetSharedSkillConfig(Properties.FromSkill, OwningCharacter)?.Element ?? ElementType.NONE;
    }

    double CalculateDamage(bool critted)
    {
        // A base of 10 with a multiplier of 1.5 makes 15, and a critical multiplier of 2 makes
        // that 30.
        var damage = Properties.DamagePerHitBase * DamagePerHitMultiplier;
        if (Binder.GameState.ActiveDungeon.HasDungeonModifier(DungeonModifierType.Ranger)) damage *= ConfigDungeonModifiers.Ranger.DamageMultiplier;
        return critted ? damage * OwningCharacter.GetCriticalHitMultiplier() : damage;
    }

    void Hit(Character target, bool critted, bool dodgeable, bool resistable, DamageSource source)
    {
        var owner = OwningCharacter;
        CmdDealDamageToCharacter.ExecuteStatic(owner, target, CalculateDamage(critted), critted, silent: false, blockable: true, dodgeable, resistable, source);
        // CanHit has refused the dead, so a target that is dead now died in this blow.
        if (target.IsDead) KillCounter++;
        // Thorns can kill.
        if (!IsActive || owner.IsDead) return;

        var attack = new PerkedAttack { Moment = AttackMoment.BeamHits, Source = owner, Target = target, Origin = owner.Position, TargetPos = target.Position, Critted = critted };
        AttackPerks.Apply(ref attack);
    }
}
