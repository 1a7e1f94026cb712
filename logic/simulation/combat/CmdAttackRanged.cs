/*
 * Fires one projectile as a coroutine. Aim picks the projectile's properties, critical hit and
 * damage at once; after the wind-up, Load adds speed, element, perks and cleave, and Release
 * chooses a path and throws. All of it gathers in m_props, so nothing may be added after the
 * throw. A target that vanishes during the wait is dropped, and the shot goes on towards the
 * remembered point.
 */
using System.Collections;
using Engine;

namespace GameLogic;

/// <summary>One shot at a target, or at a point.</summary>
/// <param name="targetCharacter">May be null.</param>
/// <param name="targetWorldPt">Zero is where the target stands.</param>
public sealed class CmdAttackRanged(Character sourceCharacter, Character targetCharacter, Vector3 targetWorldPt) : IGameplayCommand
{
    /// <summary>
    /// Replaces the speed of the projectile's prototype for heroes and pets; others keep theirs.
    /// </summary>
    const float SpeedOfHeroes = 20;

    readonly ActiveDungeon m_dungeon = Binder.GameState.ActiveDungeon;
    /// <summary>
    /// Read when the command is made, so a change of weapon during the wind-up does not alter this
    /// shot. Null without an inventory or a weapon.
    /// </summary>
    readonly ItemInstance m_weapon = sourceCharacter.ItemInventory?.GetEquippedItemOfType(ItemType.Weapon);
    Projectile.ProjectileProperties m_props;

    public IEnumerator ExecuteRoutine()
    {
        // The squared length is compared, so a point within 0.00001 of the origin counts as not
        // given.
        var hasPoint = targetWorldPt.LengthSquared() >= 1e-10f;
        if (sourceCharacter.IsDead || targetCharacter is { IsDead: true } || targetCharacter == null && !hasPoint) yield break;

        // Fixed here, before the wait: if the target is later lost, the shot flies to where it
        // stood at the start.
        if (!hasPoint) targetWorldPt = targetCharacter.Position;
        var type = sourceCharacter.RangedProjectileType;
        if (type == ProjectileType.NONE)
        {
            Binder.Log.Error($"No projectile type specified, skipping ranged attack: {sourceCharacter.CharacterId}");
            yield break;
        }
        // Comes before the start event, which reports the critical hit decided in it.
        Aim(type);
        Binder.EventBus.CharacterRangedAttackStarted(sourceCharacter, targetWorldPt, m_props.IsCriticalHit);
        yield return TimeUtil.WaitForFixedSeconds(sourceCharacter.GetAttackDuration() * m_props.SpawnTimeNormalized);
        // A target that has turned invisible cancels the shot. The attack timer has been reset by
        // then, and no end event follows.
        if (sourceCharacter.IsDead || targetCharacter?.IsInvisible == true) yield break;

        // Whoever was taken away meanwhile has left its body to the pool.
        if (targetCharacter is { CharacterInstance: null }) targetCharacter = null;
        // Uses the remembered point, so the recoil has a direction even without a target.
        AttackUtils.TryRecoil(sourceCharacter, targetWorldPt);
        Load();
        Release();
        Binder.EventBus.CharacterRangedAttackEnded(sourceCharacter, targetWorldPt);
    }

    void Aim(ProjectileType type)
    {
        m_props = ConfigGameplay.PROJECTILE_PROTOTYPE_PROPERTIES[type];
        (m_props.FromWeapon, m_props.FromSkill, m_props.FromWeaponSubType) = (true, sourceCharacter.FromSkill, m_weapon?.Template.SubType ?? default);
        sourceCharacter.ResetAttackTimer();
        AttackPerks.CountAttack(sourceCharacter);

        var isForced = AttackUtils.ShouldForceAttackCrit(m_dungeon, sourceCharacter);
        // Asked only when nothing else forces the critical hit, so Bullseye is noted as the cause
        // just where it made the difference. A shot at a mere point has no mark to look for.
        if (!isForced && sourceCharacter.IsHero && targetCharacter?.Marked.IsActive == true && sourceCharacter.Has(PerkType.Bullseye))
        {
            isForced = true;
            m_props.FromPerk = PerkType.Bullseye;
        }
        m_props.IsCriticalHit = AttackUtils.ProcAttackCrit(sourceCharacter, isForced);
        // The answers say what the target can do, while the projectile stores what it cannot,
        // hence the negation on the next line.
        var (dodgeable, resistable, piercePerk) = AttackUtils.ProcAttackPiercing(sourceCharacter);
        (m_props.IsNotDodgeable, m_props.IsNotResistable, m_props.PierceFromPerk) = (!dodgeable, !resistable, piercePerk);
        m_props.Damage = AttackUtils.CalculateAttackDamage(m_dungeon, sourceCharacter, AttackType.Ranged, m_props.IsCriticalHit, targetCharacter);
    }

    /// <summary>What the projectile carries besides its damage.</summary>
    void Load()
    {
        // Set before the perks are applied, so that they can still change it.
        if (sourceCharacter.IsHero || sourceCharacter.IsPet) m_props.Speed = SpeedOfHeroes;
        m_props.ElementType = m_weapon?.Template.Element ?? sourceCharacter.GetElement();
        // Shot refers to m_props itself, so perks can alter the projectile directly; lifesteal and
        // cleave come back in the struct and are added below.
        var attack = new PerkedAttack
        {
            Moment = AttackMoment.ShotLeaves, Source = sourceCharacter, Target = targetCharacter, Origin = sourceCharacter.Position,
            TargetPos = targetCharacter?.Position ?? targetWorldPt, Shot = ref m_props,
        };
        AttackPerks.Apply(ref attack);
        // Added to whatever the properties hold already, be it from the prototype or from a perk.
        m_props.LifestealPct += attack.LifestealOfHealth;
        LoadCleave(sourceCharacter.GetCleaveDamagePct() + attack.Cleave);
    }

    void LoadCleave(int percent)
    {
        // Without cleave, the area settings stay as the prototype and the perks left them.
        if (percent <= 0) return;

        m_props.AreaEffectRadius = sourceCharacter.GetCleaveRange();
        // Leaves out the critical hit, so those beside the target get a share of plain damage: 40
        // percent of 50 is 20, and never less than 1.
        var damage = AttackUtils.CalculateAttackDamage(m_dungeon, sourceCharacter, AttackType.Ranged, critted: false, targetCharacter);
        m_props.AreaEffectSecondaryTargetDamageOverride = Math.Max(percent * 0.01 * damage, 1);
    }

    void Release()
    {
        var from = ConfigGameplay.GetProjectileSpawnpoint(m_dungeon, sourceCharacter, targetWorldPt);
        // Has to come before the throw, because a bouncing path also changes m_props.
        var path = ChoosePath(from);
        Projectile.Throw(sourceCharacter, path, m_props);
        // Switched only after the shot has left, so the hands alternate from one shot to the next.
        sourceCharacter.ShootWithRightHand = !sourceCharacter.ShootWithRightHand;
    }

    IProjectilePath ChoosePath(Vector3 from)
    {
        const float curveEndHeight = 0.2f;
        // Types without an entry give 0 and fly straight. A curve takes precedence over tracking
        // and bouncing.
        if (ConfigGameplay.PROJECTILE_CURVE_HEIGHT.GetValueOrDefault(m_props.Type) is > 0 and var height)
        {
            var end = (targetCharacter?.Position ?? targetWorldPt) with { Y = curveEndHeight };
            // The arc grows with the distance: a factor of 0.25 over 8 units rises by 2.
            return new ProjectilePath.Curve { SpawnWorlPt = from, TargetWorldPt = end, Height = height * Vector3.Distance(from, end) };
        }
        // Without a living target there is no body to follow, so the projectile keeps one
        // direction.
        if (targetCharacter is not { IsDead: false }) return new ProjectilePath.Vector { SpawnWorlPt = from, Direction = PhysicsUtil.Direction(from, targetWorldPt) };

        var bounces = sourceCharacter.IsHero && (sourceCharacter.IsSetActive(PerkType.SetSiegemaster, 1) || sourceCharacter.Has(PerkType.LivingWeapon));
        // Falls back to following the single target when Bounce finds nobody else.
        return bounces && Bounce(from) is { } path ? path : new ProjectilePath.Tracked { SpawnWorlPt = from, TargetTm = targetCharacter.PhysicsBody.Tm };
    }

    /// <summary>From the target to those around it, and back again. Null when it is alone.</summary>
    IProjectilePath Bounce(Vector3 from)
    {
        var enemies = ListPool<Character>.Get();
        m_dungeon.ActiveRoom.GetEnemyCharactersWithinRadiusSortedByDistance(
            targetCharacter.Position, ConfigPerks.SetSiegemaster.BounceTargetDistanceMax, lineOfSight: false, sourceCharacter, enemies);
        // Taking the target out and putting it in front makes it the first to be hit, whether or
        // not the search returned it.
        enemies.Remove(targetCharacter);
        enemies.Insert(0, targetCharacter);
        var (count, hits) = (enemies.Count, CountBounces());
        var targets = new List<Transform>(hits);
        // With the target alone, count is 1 and the loop does not run; the empty list then gives
        // null before m_props is touched.
        for (var i = 0; i < hits && count > 1; i++)
        {
            var place = i % count;
            targets.Add(enemies[place % 2 == 0 ? place : count - place].PhysicsBody.Tm);
        }
        ListPool<Character>.Return(enemies);
        if (targets.Count == 0) return null;

        (m_props.ContactStepInterval, m_props.DestroyAfterContact) = (0.01f, false);
        // These settings apply only to bouncing shots: later hits use another damage modifier, and
        // the projectile outlives its first contact.
        m_props.DamageModifierAfterFirstContact = ConfigPerks.SetSiegemaster.ProjectileSecondaryTargetDamageModifier;
        m_props.KnockbackForceOnHit = ConfigPerks.SetSiegemaster.ProjectileKnockbackForceOnHit;
        return new ProjectilePath.TrackedMultiple { TargetTms = targets, SpawnWorlPt = from };
    }

    /// <summary>
    /// Counts hits, the first target included, not jumps.
    /// </summary>
    int CountBounces()
    {
        int hits;
        // Starts at 2 and goes on while rolls succeed. With a maximum of 4, one success and one
        // failure give 3. The limit is tested first, so no roll is made once it is reached.
        if (StaticConfiguration.PROTO_LOWER_SET_PERK_REQUIREMENT_ENABLED)
            for (hits = 2; hits < ConfigPerks.SetSiegemaster.MaxProjectileTargetCount && AttackUtils.Roll(ConfigPerks.SetSiegemaster.ProjectileBounceChancePct);) hits++;
        else hits = sourceCharacter.SetStrength(PerkType.SetSiegemaster) + 1;
        // Living Weapon comes on top and is not held to the limit above: 3 hits and 2 jumps make
        // 5.
        return sourceCharacter.Has(PerkType.LivingWeapon) ? hits + ConfigPerks.LivingWeapon.JumpToEnemiesCount : hits;
    }
}
