/*
 * Carries out a contact that has been accepted. OnContact strikes either all around, through
 * Splash, or just what was touched, and then places the area effect, tells the path and the
 * listeners, and may destroy the projectile. HitCharacter and HitToy take isPrimary to tell the
 * one touched from those merely in reach. The blow is dealt before its collider joins m_contacts,
 * which CalculateDamage reads to tell a first contact from a later one.
 */
using Engine;

namespace GameLogic;

// What a projectile does to what it touches.
partial class Projectile
{
    void OnContact(Collider other)
    {
        if (Binder.GameState.ActiveDungeon?.CurrentGameplayState != GameplayState.ACTION)
        {
            // Outside the fight a contact just ends it, and passing false keeps it from flying
            // back.
            Destroy(onGameplayAction: false);
            return;
        }
        var (character, toy) = (CharacterOf(other), ToyOf(other));
        // On the ground both are null. A splash there has no primary target, and everyone in reach
        // is hit as a secondary one.
        if (Properties.IsAoe) Splash(character, toy);
        else
        {
            if (toy != null) HitToy(toy, isPrimary: true);
            if (other.Object.Get<DungeonDeco>() is { } deco) HitDeco(deco);
            if (character != null) HitCharacter(character, isPrimary: true);
        }
        // The blow may have ended the fight, and with it whatever flew.
        if (m_activePath == null) return;

        if (Properties.AreaEffectSpawnType != AreaEffectType.NONE && OwningCharacter != null)
            AreaEffect.Place(Properties.AreaEffectSpawnType, OwningCharacter, Transform.Position.ToXzVector3(), Properties.AreaEffectSpawnProperties);
        m_activePath.OnProjectileCollided(other.Transform.Position);
        // Added only now, so that the whole first splash does full damage, however many it hits.
        m_contacts.Add(other);
        // Raised before it is passed on, so the first contact is reported as 1.
        Binder.EventBus.ProjectileCollided(this, other.Transform.Position, ++m_contactCounter);
        if (Properties.DestroyAfterContact) Destroy(onGameplayAction: true);
    }

    void Splash(Character primaryCharacter, Toy primaryToy)
    {
        var (room, center, radius) = (Binder.GameState.ActiveDungeon.ActiveRoom, Transform.Position, Properties.AreaEffectRadius);
        var toys = ListPool<Toy>.Get();
        room.GetToysWithinRadius(center, radius, toys);
        // Works on a list gathered beforehand, so what a blow changes in the room does not disturb
        // the loop.
        foreach (var toy in toys) HitToy(toy, toy == primaryToy);
        ListPool<Toy>.Return(toys);

        var characters = ListPool<Character>.Get();
        // Without an owner there are no sides, and everyone in reach is hit. A healing projectile
        // takes the owner's friends instead of enemies, and the owner as well at whatever
        // distance.
        if (OwningCharacter == null) room.GetCharactersWithinRadius(center, radius, characters);
        else if (Properties.AllyHealingPctOnHit > 0)
        {
            room.GetFriendlyCharactersWithinRadius(center, radius, OwningCharacter, characters);
            characters.Add(OwningCharacter);
        }
        else room.GetEnemyCharactersWithinRadius(center, radius, lineOfSight: false, OwningCharacter, characters);
        foreach (var character in characters) HitCharacter(character, character == primaryCharacter);
        ListPool<Character>.Return(characters);
    }

    void HitCharacter(Character target, bool isPrimary)
    {
        // In a splash, an earlier blow or perk may have killed someone who is still on the list.
        if (target.IsDead || target.CharacterInstance == null) return;

        Afflict(target);
        if (Properties.GetKnockbackForceOnHit(isPrimary) is > 0 and var force) AttackUtils.TryPush(target, Transform.Position, force, Binder.GameState.ActiveDungeon);
        if (isPrimary)
        {
            Drain(target);
            // ShotTouches comes before the damage, and for skills too. The moments at the end of
            // this method come after it, for weapons only, and only if the target has survived.
            ApplyPerks(AttackMoment.ShotTouches, target);
        }

        var damage = CalculateDamage(target.GetMaxHp(), isPrimary);
        // A projectile without damage still afflicts, pushes and heals; it merely skips the blow
        // and the count of kills.
        if (damage > 0)
        {
            // Those hit beside the primary target get no critical hit, and can neither dodge nor
            // resist.
            CmdDealDamageToCharacter.ExecuteStatic(
                OwningCharacter, target, damage, isPrimary && Properties.IsCriticalHit, silent: false, blockable: true,
                dodgeable: isPrimary && !Properties.IsNotDodgeable, resistable: isPrimary && !Properties.IsNotResistable, Properties.GetDamageSource(cleave: !isPrimary));
            if (target.IsDead) KillCounter++;
        }
        if (target.IsDead) return;

        // The value is a plain share, despite its name: 0.1 gives a target with 200 maximum HP 20
        // back. LifestealPct, in contrast, is in hundredths.
        if (Properties.AllyHealingPctOnHit > 0) CmdGainHp.ExecuteStatic(target, target.GetMaxHp() * Properties.AllyHealingPctOnHit, silent: false);
        if (Properties.FromWeapon) ApplyPerks(isPrimary ? AttackMoment.ShotHits : AttackMoment.ShotSplashes, target);
    }

    void ApplyPerks(AttackMoment moment, Character target)
    {
        if (OwningCharacter is not { } owner) return;

        var attack = new PerkedAttack { Moment = moment, Source = owner, Target = target, Origin = Transform.Position, TargetPos = target.Position };
        AttackPerks.Apply(ref attack);
    }

    /// <summary>
    /// Each chance is rolled by itself, so one blow can start several conditions. The slowing buff,
    /// charm, confusion and Slows need no roll.
    /// </summary>
    void Afflict(Character target)
    {
        Try(Properties.StunChancePct, CharacterConditionType.Stun);
        if (Properties.SlowDurationSeconds > 0)
            Binder.BuffSystem.StartBuff(target, new Buff
            {
                BaseStat1 = BaseStatType.AttacksPerSecond, BaseStat2 = BaseStatType.MovementSpeed, Modifier = Properties.SlowModifier,
                DurationSeconds = Properties.SlowDurationSeconds, FromSkill = Properties.FromSkill, SourceCharacter = OwningCharacter,
            });
        if (Properties.CharmDurationSeconds > 0 && !target.IsChampion) Affliction.Start(CharacterConditionType.Charm, target, OwningCharacter, Properties.CharmDurationSeconds);
        if (Properties.ConfusionDurationSeconds > 0) Affliction.Start(CharacterConditionType.Confusion, target, OwningCharacter, Properties.ConfusionDurationSeconds);
        if (Properties.Slows) Affliction.Start(CharacterConditionType.Slowed, target, OwningCharacter, fromSkill: Properties.FromSkill);
        Try(Properties.BleedChancePct, CharacterConditionType.Bleeding);
        Try(Properties.BurningChancePct, CharacterConditionType.Burning);
        Try(Properties.FreezeChancePct, CharacterConditionType.Frozen);
        Try(Properties.PoisonChancePct, CharacterConditionType.Poisoned);
        Try(Properties.TauntChancePct, CharacterConditionType.Taunted);
        Try(Properties.MarkedChancePct, CharacterConditionType.Marked);
        Try(Properties.SilenceChancePct, CharacterConditionType.Silenced);

        void Try(int chance, CharacterConditionType condition)
        {
            if (AttackUtils.Roll(chance)) Affliction.Start(condition, target, OwningCharacter);
        }
    }

    /// <summary>What the owner draws from whom it meant to hit.</summary>
    void Drain(Character target)
    {
        // Measured by the owner's maximum HP and not by the damage done: 5 percent of 200 gives
        // 10, even from a weak blow.
        if (Properties.LifestealPct > 0 && OwningCharacter is { } owner && !AttackPerks.ResistsLifesteal(target))
            CmdLifesteal.ExecuteStatic(owner, owner.GetMaxHp() * Properties.LifestealPct * 0.01, silent: false, delay: 0);
    }

    void HitToy(Toy toy, bool isPrimary)
    {
        CmdDealDamageToToy.ExecuteStatic(
            OwningCharacter, toy, CalculateDamage(toy.GetMaxHp(), isPrimary), isPrimary && Properties.IsCriticalHit, Properties.GetDamageSource(cleave: !isPrimary));
        // Only a force of 0 is left out here, whereas characters are pushed only by one above 0.
        if (Properties.GetKnockbackForceOnHit(isPrimary) is not 0 and var force) AttackUtils.TryPush(toy, Transform.Position, force);
    }

    /// <summary>
    /// Comes from the branch without a splash, so the deco is always the primary target.
    /// </summary>
    void HitDeco(DungeonDeco deco) => CmdDealDamageToDeco.ExecuteStatic(
        OwningCharacter, deco, CalculateDamage(deco.GetMaxHp(), isPrimaryTarget: true), Properties.IsCriticalHit, Properties.GetDamageSource(cleave: false));

    /// <summary>Pushes along who stays in its way.</summary>
    void ApplyContinuousEffects(Collider other)
    {
        // Unlike a contact, this leaves the projectile flying when the fight is not on.
        if (Binder.GameState.ActiveDungeon?.CurrentGameplayState != GameplayState.ACTION) return;

        var force = Properties.ContinuousKnockbackForce;
        if (ToyOf(other) is { } toy) AttackUtils.TryPush(toy, Transform.Position, force);
        if (CharacterOf(other) is { } character) AttackUtils.TryPush(character, Transform.Position, force, Binder.GameState.ActiveDungeon);
    }

    double CalculateDamage(double targetMaxHp, bool isPrimaryTarget)
    {
        // An override of 0 means there is none. With a damage of 100 and an override of 40, the
        // one touched takes 100 and the others 40.
        var damage = !isPrimaryTarget && Properties.AreaEffectSecondaryTargetDamageOverride != 0 ? Properties.AreaEffectSecondaryTargetDamageOverride : Properties.Damage;
        // The modifier is a change in percent: -25 makes 100 into 75 from the second contact on,
        // and 0 changes nothing.
        if (m_contacts.Count > 0) damage *= (Properties.DamageModifierAfterFirstContact + 100) * 0.01;
        // Here the damage is a share: 0.1 against 500 maximum HP does 50.
        return Properties.DamageIsRelativeToTargetMaxHp ? damage * targetMaxHp : damage;
    }
}
