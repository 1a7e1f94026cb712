/*
 * Casts one beam and holds it on a target, step by step, until its time is up or the target can't
 * be held. IsWanted tells the AI when to cast, PreExecute chooses the enemy or fails the cast, and
 * ExecuteRoutine casts the beam with PropertiesOf and renews it in each fixed step. GetConfig is
 * asked anew by IsWanted and ExecuteRoutine, so both work from the caster's present kind and
 * element. The routine ends by destroying the caster's beams.
 */
using System.Collections;
using Engine;
using static GameLogic.Casting;
using static GameLogic.Channeling;

namespace GameLogic;

/// <summary>Holds a beam on one enemy. The longer it lasts, the more it hurts, and in the end it burns, freezes or poisons.</summary>
[Skill(SkillType.Beam, Rank = 3, Needs = SkillNeeds.Target)]
public static class BeamSkill
{
    const int CravensBlows = 3, CravensChance = 50;

    /// <summary>How far beyond its reach a target may step back.</summary>
    const float Patience = 1.05f;

    /// <summary>
    /// The order decides: heroes come first, then the snake king, and in the switch a pet or tower
    /// wins over a minion or champion. A fire pet that is also a minion gets BeamCompanionFire; an
    /// element or caster without a row gets BeamDefault.
    /// </summary>
    public static ConfigSkills.Beam GetConfig(Character c)
    {
        var (skills, element) = (ConfigSkills.Instance, c.GetElement());
        if (c.IsHero) return skills.BeamHero;
        if (c.Family == CharacterFamily.Snake && c.IsKing && !c.IsPet && !c.IsTower) return skills.BeamSnakeKing;
        return (element, c.IsPet || c.IsTower, c.IsMinion || c.IsChampion) switch
        {
            (ElementType.Fire, true, _) => skills.BeamCompanionFire,
            (ElementType.Frost, true, _) => skills.BeamCompanionFrost,
            (ElementType.Void, true, _) => skills.BeamCompanionVoid,
            (ElementType.Fire, _, true) => skills.BeamMinionFire,
            (ElementType.Frost, _, true) => skills.BeamMinionFrost,
            (ElementType.Void, _, true) => skills.BeamMinionVoid,
            _ => skills.BeamDefault,
        };
    }

    /// <summary>Cravens think of it at every third blow, and snakes turn while they shoot.</summary>
    public static bool IsWanted(DefaultChaseState chase)
    {
        var c = chase.Character;
        // For cravens the roll comes last, so it is made only when they are turned to the target
        // and the counter is a multiple of three, 0 included. Snakes are asked for their cooldown
        // instead of their facing.
        var isReady = chase.Kind switch
        {
            AiBehaviourType.Craven => chase.IsTurnedToTarget && c.AttackSourceCounter % CravensBlows == 0 && chase.Roll(CravensChance),
            AiBehaviourType.Snake => !Binder.SkillSystem.IsSkillOnCooldown(c, SkillType.Beam),
            _ => chase.IsTurnedToTarget,
        };
        // MaxRange only limits when the AI starts. Once cast, the beam reaches as far as the
        // caster's attack range.
        return isReady && chase.Sensors.LineOfSightToTargetCharacter && chase.DistanceToTarget < GetConfig(c).MaxRange;
    }

    public static void PreExecute(Character c, SkillExecutionParameters ep)
    {
        if (CurrentRoom.GetClosestEnemyCharacter(c, lineOfSight: true) is not { } enemy)
        {
            // With no enemy in sight there is nothing to aim at, so the cast is reported as
            // failed.
            ep.PreExecuteFailed = true;
            return;
        }
        // Rather one that does not fight for it at the moment.
        if (enemy.IsFriendlyTowards(c)) enemy = CurrentRoom.GetClosestEnemyCharacter(c, lineOfSight: true, requireNonCharmedTarget: true) ?? enemy;
        // If no other enemy is in sight, the friendly one is still aimed at.
        Aim(c, enemy);
    }

    public static IEnumerator ExecuteRoutine(Character c, SkillExecutionParameters ep)
    {
        if (c.TargetCharacter == null) yield break;

        var (config, range, hasAfflicted) = (GetConfig(c), c.GetAttackRange(), false);
        Face(c, c.TargetCharacter.Position);
        var beam = Beam.Cast(c, PropertiesOf(c, config, range));
        // A beam object can come to stand for another beam, and its Id then differs. The loop
        // compares it so as not to steer a beam that is no longer this one.
        var id = beam.Id;
        for (var elapsed = 0f; elapsed < config.Duration && !c.SkillDeactivationFlags.Contains(SkillType.Beam) && beam.Id == id; elapsed += Time.FixedStep)
        {
            // Only a lost target is replaced, by the farthest enemy in sight. The elapsed time
            // runs on, so the damage stays as high as it was. With DebuffAfterSeconds 2 and a jump
            // at 3 seconds, the new target is afflicted in the same step.
            if (config.JumpToNextTarget && c.TargetCharacter == null
                && CurrentRoom.GetFarthestEnemyCharacterWithinRadius(c.Position, range, lineOfSight: true, c) is { } next)
            {
                Aim(c, next);
                hasAfflicted = false;
                beam.ResetContactTimer(beam.Properties.DamageTickInterval);
            }
            // Has to follow the jump and precede TurnTo, which needs a target. With a range of 10
            // the target may step back to 10.5. One that has turned friendly is held only while no
            // other enemy is within range.
            if (!CanHold(c, range)) break;

            // The destroy timer is set anew in each step, or the beam would go out by itself
            // before the loop ends. Dividing by Duration is sound because a Duration of zero never
            // enters the loop.
            TurnTo(c, c.TargetCharacter);
            (beam.AutoDestroyTimer, beam.DamagePerHitMultiplier) = (Beam.AUTO_DESTROY_CHECK_INTERVAL, config.DamageMultiplierOverTime.Sample(elapsed / config.Duration));
            if (!hasAfflicted && config.DebuffAfterSeconds >= 0 && elapsed >= config.DebuffAfterSeconds)
            {
                Afflict(c, config.SharedData.Element);
                hasAfflicted = true;
            }
            yield return Wait.FixedStep;
        }
        CurrentRoom.DestroyAllBeamsFromCharacter(c);
    }

    /// <summary>The target is still there, an enemy, near enough and ahead.</summary>
    static bool CanHold(Character c, float range) =>
        c.TargetCharacter is { } target
        && (!target.IsFriendlyTowards(c) || CurrentRoom.GetClosestEnemyCharacter(c, lineOfSight: false, withinRadius: range, requireNonCharmedTarget: true) == null)
        && PhysicsUtil.DistBetween(c, target, includeRadiuses: true) <= range * Patience
        && Vector3.Dot(c.Facing, GroundDirection(c.Position, target.Position)) >= 0;

    /// <summary>
    /// Needs a target, which CanHold has just confirmed in the same step. Elements other than these
    /// three start no condition.
    /// </summary>
    static void Afflict(Character c, ElementType element)
    {
        var condition = element switch
        {
            ElementType.Void => CharacterConditionType.Poisoned,
            ElementType.Frost => CharacterConditionType.Frozen,
            ElementType.Fire => CharacterConditionType.Burning,
            _ => CharacterConditionType.NONE,
        };
        if (condition != CharacterConditionType.NONE) Affliction.Start(condition, c.TargetCharacter, c);
    }

    /// <summary>For some it is their weapon, and strikes like one.</summary>
    static Beam.BeamProperties PropertiesOf(Character c, ConfigSkills.Beam config, float range)
    {
        var props = FromMuzzle(c, config.BeamType, config.Radius, range);
        (props.AutoTargetCharacter, props.Element) = (true, config.SharedData.Element);
        // Staff bearers, pets and towers strike with weapon damage at their attack pace and can
        // crit; all others use the skill's damage and the tick interval of the config. If a caster
        // has both staffs, the craven one decides.
        var (isCraven, isThorns) = (c.Has(PerkType.WeaponCravenStaff), c.Has(PerkType.WeaponThornsStaff));
        if (!isCraven && !isThorns && !c.IsPet && !c.IsTower)
        {
            (props.FromSkill, props.DamagePerHitBase, props.DamageTickInterval) = (SkillType.Beam, c.GetSkillDamage(SkillType.Beam), config.DamageTickInterval);
            return props;
        }
        (props.FromWeapon, props.CanCriticalHit, props.DamagePerHitBase, props.DamageTickInterval) = (true, true, c.GetWeaponDamage(), c.GetAttackDuration());
        if (isCraven)
        {
            // Cleave damage goes into the beam itself: 50 percent gives (50 + 100) * 0.01 = 1.5
            // times the weapon damage.
            props.DamagePerHitBase *= (c.GetCleaveDamagePct() + 100) * 0.01;
            (props.Element, props.Type, props.HitSecondaryTargets) = (ElementType.Fire, BeamType.Fire, true);
        }
        else if (isThorns)
        {
            (props.Element, props.Type) = (ElementType.Void, BeamType.Void);
            // Only at exactly the full stack does the beam hit secondary targets, and only then is
            // it twice as wide.
            props.HitSecondaryTargets = c.CountBuffsFromPerk(PerkType.WeaponThornsStaff) == ConfigPerks.WeaponThornsStaff.MaxStack;
            if (props.HitSecondaryTargets) props.RadiusBase *= 2;
            props.SpawnHeight -= 0.15f;
            props.SpawnDistance += 0.1f;
        }
        else props.HitSecondaryTargets = c.Has(PerkType.PetCleave);
        return props;
    }
}
