/*
 * Runs the whirlwind: the caster is pushed ahead, spins in fixed steps and strikes whoever is
 * within the radius. ExecuteRoutine picks one of three variants by perk, and each runs the shared
 * Whirl routine with its own knockback and extra work. Whirl calls StrikeAround in every step and
 * remembers who was struck, so that an enemy is hurt once a turn. GetConfig and GetWhirlProperties
 * supply the numbers by kind of caster and perk.
 */
using System.Collections;
using Engine;
using static GameLogic.Casting;
using static GameLogic.Striking;

namespace GameLogic;

/// <summary>Spins through the room and strikes all around once a turn. Runes let it draw in enemies, throw bombs, or end in a typhoon.</summary>
[Skill(SkillType.Whirlwind, Rank = 3)]
public static partial class WhirlwindSkill
{
    /// <summary>
    /// Compared with the squared length of the velocity, so the caster counts as at rest at a speed
    /// of 1 or less.
    /// </summary>
    const float RestSpeedSquared = 1;

    public struct WhirlProperties
    {
        public float Duration;
        public float Radius;
        public int SpinCount;
    }

    /// <summary>
    /// The order decides when several flags hold: a pet that is also a champion gets the companion
    /// set.
    /// </summary>
    public static ConfigSkills.Whirlwind GetConfig(Character c) =>
        c.IsPet ? ConfigSkills.Instance.WhirlwindCompanion
        : c.IsChampion ? ConfigSkills.Instance.WhirlwindBoss
        : c.IsMinion ? ConfigSkills.Instance.WhirlwindMinion
        : ConfigSkills.Instance.WhirlwindDefault;

    /// <summary>
    /// Typhoon goes before scatter here as in ExecuteRoutine. The two orders must agree, or a
    /// caster with both perks would run one variant with the radius and spins of the other. Half a
    /// second per spin and 4 spins give a duration of 2 seconds.
    /// </summary>
    public static WhirlProperties GetWhirlProperties(Character c)
    {
        var config = GetConfig(c);
        var (radius, spins) = c.Has(PerkType.SkillUpgradeWhirlwindTyphoon) ? (config.TyphoonWhirlRadius, config.TyphoonWhirlSpinCount)
            : c.Has(PerkType.SkillUpgradeWhirlwindScatter) ? (config.ScatterWhirlRadius, config.ScatterWhirlSpinCount)
            : (config.Radius, config.SpinCount);
        return new() { Duration = config.DurationPerSpin * spins, Radius = radius, SpinCount = spins };
    }

    public static bool IsWanted(DefaultChaseState chase) => chase.IsInRange;

    public static void PreExecute(Character c, SkillExecutionParameters ep) { }

    public static IEnumerator ExecuteRoutine(Character c, SkillExecutionParameters ep)
    {
        // There is no yield in this method, so this check and the choice of variant happen at the
        // call, not at the first step. A dead caster gets a routine that ends at once.
        if (c.IsDead) return Enumerable.Empty<object>().GetEnumerator();
        return c.Has(PerkType.SkillUpgradeWhirlwindTyphoon) ? TyphoonWhirl(c, ep)
            : c.Has(PerkType.SkillUpgradeWhirlwindScatter) ? ScatterWhirl(c, ep)
            : VacuumWhirl(c, ep);
    }

    /// <param name="onStep">What else happens in each step, with the seconds since the start.</param>
    static IEnumerator Whirl(Character c, SkillExecutionParameters ep, WhirlProperties whirl, float knockbackForce, Action<float> onStep = null)
    {
        var config = GetConfig(c);
        // Fixed for the whole whirl; stats that change during the spin don't alter it.
        var damage = DamagePerSpin(c, whirl.SpinCount);
        // The characters are forgotten after each turn, the toys never, so a toy is struck only
        // once per whirl.
        var (struck, toys) = (new HashSet<Character>(), new HashSet<Toy>());
        c.Facing = ChooseDirection(c, ep, config);
        var push = Binder.CommandProcessor.ExecuteCharacterSpecific(c, new CmdPushCharacter(c, c.Facing * config.MovementForce, explosion: false, config.MovementDrag));

        var spinTimer = new ManualTimer(whirl.Duration / whirl.SpinCount);
        var spins = 0;
        for (var elapsed = 0f; elapsed < whirl.Duration; elapsed += Time.FixedStep)
        {
            c.ExternallyControlled = true;
            c.PhysicsBody.Object.Layer = Layers.IGNORE_CHARACTERS;
            // Comes before the timer's tick, so the first blows land in the very first step.
            // Enemies who come into reach later in a turn are still struck in that turn.
            StrikeAround(c, ep, config, whirl.Radius, damage, knockbackForce, struck, toys);
            // The angle for one step. With a step of 0.02 seconds and 4 spins in 2 seconds it is
            // 14.4 degrees, and 100 steps make 1440 degrees, which is 4 full turns.
            var turn = Rotations.Euler(0, Time.FixedStep * whirl.SpinCount * 360 / whirl.Duration, 0);
            CmdSetCharacterVelocityAndFacing.ExecuteStatic(c, AtMost(c.Velocity, c.GetMovementSpeed()), Vector3.Transform(c.Facing, turn));
            spinTimer.Tick(Time.FixedStep);
            // A turn is over: the next step may strike the same enemies again. The count keeps the
            // midpoint from being told more often than there are spins, even if rounding adds a
            // step.
            if (spinTimer.Idle && spins < whirl.SpinCount)
            {
                spins++;
                spinTimer.Reset();
                struck.Clear();
                TellMidpoint(c, SkillType.Whirlwind, ep);
            }
            onStep?.Invoke(elapsed);
            yield return Wait.FixedStep;
        }
        // With no enemy left in the room there is nobody to turn to, and the routine ends without
        // waiting for the push to run out.
        if (CurrentRoom.GetEnemyCharacterWithHighestThreat(c, lineOfSight: false) is not { } enemy) yield break;

        Aim(c, enemy);
        // Another skill may have ended the push, and then nothing would slow it down.
        while (push?.IsRunning == true && c.Velocity.LengthSquared() > RestSpeedSquared)
        {
            // Passes the velocity on unchanged, so only the facing follows the enemy while the
            // caster slows down.
            CmdSetCharacterVelocityAndFacing.ExecuteStatic(c, c.Velocity, enemy.Position - c.Position);
            yield return Wait.FixedStep;
        }
    }

    /// <summary>
    /// Scales without changing the direction: a speed of 10 with a limit of 4 is multiplied by 0.4.
    /// Slower movement is left alone.
    /// </summary>
    static Vector3 AtMost(Vector3 velocity, float speed) => velocity.Length() is var now && now > speed ? velocity * (speed / now) : velocity;

    /// <summary>
    /// A given target point wins. Otherwise the most threatening enemy in sight within twice the
    /// basic radius sets the direction, and without one the caster goes straight ahead.
    /// </summary>
    static Vector3 ChooseDirection(Character c, SkillExecutionParameters ep, ConfigSkills.Whirlwind config)
    {
        if (ep.TargetWorldPos is { } point) return GroundDirection(c.Position, point);
        return CurrentRoom.GetEnemyCharacterWithHighestThreat(c, lineOfSight: true, withinRadius: config.Radius * 2) is { } enemy
            ? GroundDirection(c.Position, enemy.Position)
            : c.PhysicsBody.Tm.Forward;
    }

    /// <summary>
    /// Splits the skill damage among the spins, so more spins don't mean more damage in total. With
    /// 100 damage, a focus strength of 20 and 4 spins, each spin deals 100 * 1.2 / 4 = 30. A blow
    /// never deals less than 1, and a caster without an inventory gets neither perk bonus.
    /// </summary>
    static double DamagePerSpin(Character c, int spinCount)
    {
        var damage = c.GetSkillDamage(SkillType.Whirlwind);
        if (c.ItemInventory is { } items)
        {
            if (items.GetEquippedItemOfType(ItemType.Weapon)?.Template.SubType == ItemSubType.TwoHandedSlash) damage *= 1 + c.Strength(PerkType.SkillUpgradeWhirlwindHeavySlash) * 0.01;
            damage *= 1 + c.Strength(PerkType.SkillUpgradeWhirlwindFocus) * 0.01;
        }
        return Math.Max(damage / Math.Max(spinCount, 1), 1);
    }

    static void StrikeAround(
        Character c, SkillExecutionParameters ep, ConfigSkills.Whirlwind config, float radius, double damage, float knockbackForce, HashSet<Character> struck,
        HashSet<Toy> struckToys)
    {
        var enemies = ListPool<Character>.Get();
        CurrentRoom.GetEnemyCharactersWithinRadius(c.Position, radius, lineOfSight: false, c, enemies);
        foreach (var enemy in enemies)
        {
            if (struck.Contains(enemy)) continue;
            // Who is charmed is pushed along unhurt.
            if (!enemy.IsFriendlyTowards(c, ignoreTemporaryConditions: true))
            {
                struck.Add(enemy);
                Strike(c, ep, config, enemy, damage);
            }
            // An enemy struck in this turn was skipped above and so gets one push per turn.
            // Charmed ones are not put among the struck and are pushed in every step.
            if (knockbackForce != 0 && !enemy.IsImmuneToPullEffects) Push(c, enemy, knockbackForce);
        }
        ListPool<Character>.Return(enemies);

        var toys = ListPool<Toy>.Get();
        CurrentRoom.GetToysWithinRadius(c.Position, radius, toys);
        foreach (var toy in toys)
        {
            if (!struckToys.Add(toy)) continue;
            Hit(c, toy, damage, SourceOf(c, SkillType.Whirlwind));
            // Unlike enemies, toys move only with a positive force; a negative one would pull
            // enemies and leave toys where they are.
            if (knockbackForce > 0) PushToy(c, toy, knockbackForce);
        }
        ListPool<Toy>.Return(toys);
    }

    static void Strike(Character c, SkillExecutionParameters ep, ConfigSkills.Whirlwind config, Character enemy, double damage)
    {
        const PerkType frost = PerkType.SkillUpgradeWhirlwindFrost, poison = PerkType.SkillUpgradeWhirlwindPoison;
        // Frost, poison and bleeding start before the blow, so the enemy already carries them when
        // the damage lands.
        if (c.Has(frost)) StartPerkBuffs(c, enemy, frost, c.GetAfflictedConditionDuration(CharacterConditionType.Frozen));
        if (c.Has(poison))
            StartPerkBuffs(c, enemy, poison, ConfigPerks.GetPerkConfig(poison).DurationSeconds, perStrength: c.GetSkillDamage(SkillType.Whirlwind) * 0.01);
        if (c.Has(PerkType.SkillUpgradeWhirlwindFocus) && AttackUtils.Roll(ConfigPerks.SkillUpgradeWhirlwindFocus.BleedChancePct))
            Affliction.Start(CharacterConditionType.Bleeding, enemy, c);
        Hit(c, enemy, damage, SourceOf(c, SkillType.Whirlwind), ep);
        // Reckoned from the damage dealt out, not from the life the enemy lost. At least 1 comes
        // back: a blow of 4 at a fraction of 0.1 rounds to 0 and still heals 1.
        if (c.Has(PerkType.SkillUpgradeWhirlwindLifesteal))
            CmdLifesteal.ExecuteStatic(c, Math.Max(Math.Round(damage * config.LifestealPctOfDamageDealt), 1), silent: false, delay: 0);
    }
}
