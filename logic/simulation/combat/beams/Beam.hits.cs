using Engine;
using static GameLogic.CharacterConditionType;

namespace GameLogic;

// What a beam does to what it touches.
partial class Beam
{
    static readonly (PerkType Perk, CharacterConditionType Condition)[] s_afflictions =
    [
        (PerkType.AttackProcBleed, Bleeding), (PerkType.AttackProcBurn, Burning), (PerkType.AttackProcFreeze, Frozen),
        (PerkType.AttackProcPoison, Poisoned), (PerkType.AttackProcSilence, Silenced), (PerkType.AttackProcTaunt, Taunted),
    ];

    void TryContact(Collider other)
    {
        if (Binder.GameState.ActiveDungeon?.CurrentGameplayState != GameplayState.ACTION) return;

        var (character, toy) = (other.Object.Get<PhysicsBody>()?.AttachedCharacter, other.Object.Get<ToyPhysicsBody>()?.AttachedToy);
        if (character != null ? !CanHit(character) : toy == null || !OwningCharacter.IsHero) return;

        var critted = Properties.CanCriticalHit && AttackUtils.ProcAttackCrit(OwningCharacter, AttackUtils.ShouldForceAttackCrit(Binder.GameState.ActiveDungeon, OwningCharacter));
        var (dodgeable, resistable, piercePerk) = AttackUtils.ProcAttackPiercing(OwningCharacter);
        var source = new DamageSource
        {
            Beam = true, Weapon = Properties.FromWeapon, SkillType = Properties.FromSkill, PiercePerkType = piercePerk, ElementType = GetElement(),
        };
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
        if (Properties.FromSkill == SkillType.NONE) return OwningCharacter.GetElement();
        return ConfigGameplay.GetSharedSkillConfig(Properties.FromSkill, OwningCharacter)?.Element ?? ElementType.NONE;
    }

    double CalculateDamage(bool critted)
    {
        var damage = Properties.DamagePerHitBase * DamagePerHitMultiplier;
        if (Binder.GameState.ActiveDungeon.HasDungeonModifier(DungeonModifierType.Ranger)) damage *= ConfigDungeonModifiers.Ranger.DamageMultiplier;
        return critted ? damage * OwningCharacter.GetCriticalHitMultiplier() : damage;
    }

    void Hit(Character target, bool critted, bool dodgeable, bool resistable, DamageSource source)
    {
        var owner = OwningCharacter;
        CmdDealDamageToCharacter.ExecuteStatic(owner, target, CalculateDamage(critted), critted, silent: false, blockable: true, dodgeable, resistable, source);
        if (target.IsDead) KillCounter++;
        // Thorns can kill.
        if (!IsActive || owner.IsDead) return;

        if (owner.IsHero)
        {
            if (owner.Has(PerkType.WeaponBloodSword)) CmdLifesteal.ExecuteStatic(owner, owner.GetMaxHp() * AttackPerks.BloodSwordLifesteal(owner) * 0.01, silent: false, delay: 0);
            if (AttackPerks.IsEvery(owner, PerkType.MonkeyMagic, ConfigPerks.MonkeyMagic.AttackCountTrigger))
                AttackUtils.TryPush(target, owner.Position, ConfigPerks.MonkeyMagic.KnockbackForce, Binder.GameState.ActiveDungeon);
            AttackPerks.TriggerOnHero(owner);
        }
        if (!(target.IsChampion && target.Has(PerkType.BossResistLifesteal)) && AttackPerks.Roll(owner, PerkType.AttackProcLifesteal))
            CmdLifesteal.ExecuteStatic(owner, Math.Max(owner.GetMaxHp() * ConfigPerks.AttackProcLifesteal.PctOfMaxHealth * 0.01, 0), silent: false, delay: 0);
        foreach (var (perk, condition) in s_afflictions)
            if (AttackPerks.Roll(owner, perk)) Affliction.Start(condition, target, owner);
    }
}
