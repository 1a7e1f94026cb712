/*
 * Turns four skills into areas that go on working after the cast. Hurricane and Inferno place one
 * area at the caster; Sandstorm and FireTornadoStorm build a template with Storm.Tornado and hand
 * it to Storm.Place, whose storm sends out the tornadoes. FireTornadoStorm and Inferno scale with
 * Storm.ShareOfFuel, and the former needs PreExecute to have put its cost on ep. Each routine ends
 * by holding the caster's cast for Storm.PostWaitTime.
 */
using System.Collections;
using static GameLogic.Casting;

namespace GameLogic;

/// <summary>A whirl around the caster. It gives him mana while he stands in it.</summary>
[Skill(SkillType.Hurricane)]
public static class HurricaneSkill
{
    public static IEnumerator ExecuteRoutine(Character c, SkillExecutionParameters ep)
    {
        var config = Config<ConfigSkills.Hurricane>(SkillType.Hurricane, c);
        Stand(c);
        // The skill damage goes in as damage per second, undivided, so a longer Duration means
        // more in all: 10 over 6 seconds adds up to 60.
        AreaEffect.Place(AreaEffectType.Tornado, c, c.Position with { Y = Storm.Height }, new()
        {
            MaxLifetime = config.Duration, DangerZoneRadius = config.Radius, FromSkill = SkillType.Hurricane,
            CustomProperties = new TornadoAreaEffect.CustomProperties
            {
                Radius = config.Radius, PullForce = config.PullForce, DamagePerSecond = c.GetSkillDamage(SkillType.Hurricane), MoveEasing = Easing.Function.LINEAR,
                OwningCharacterManaRegenPerSecond = config.ManaRegenPerSecond, CharacterSpinMode = TornadoAreaEffect.SpinMode.SpinWithinRadiusOnly,
            },
        });
        yield return TimeUtil.WaitForFixedSeconds(Storm.PostWaitTime);
    }
}

/// <summary>A storm ahead that sends tornadoes at the target.</summary>
[Skill(SkillType.Sandstorm, Rank = 3)]
public static class SandstormSkill
{
    /// <summary>
    /// Half the way a tornado travels, so one sent straight at the target has way to spare.
    /// </summary>
    public static bool IsWanted(DefaultChaseState chase) => chase.DistanceToTarget < Config<ConfigSkills.Sandstorm>(SkillType.Sandstorm, chase.Character).ChildTornadoMoveDistance * 0.5f;

    public static IEnumerator ExecuteRoutine(Character c, SkillExecutionParameters ep)
    {
        var config = Config<ConfigSkills.Sandstorm>(SkillType.Sandstorm, c);
        // Without a target the storm goes where the caster faces.
        var direction = c.TargetCharacter is { } target ? PhysicsUtil.DirectionTo(c, target) : c.Facing;
        CmdSetCharacterVelocityAndFacing.ExecuteStatic(c, Vector3.Zero, direction);
        var tornado = Storm.Tornado(SkillType.Sandstorm, config.ChildTornadoDuration, new()
        {
            Radius = config.ChildTornadoRadius, PullForce = config.ChildTornadoPullForce, MoveDistance = config.ChildTornadoMoveDistance,
            DamagePerSecond = SkillDamage(c, SkillType.Sandstorm), MoveEasing = config.ChildTornadoMoveEasing, DamageToys = true,
        });
        // The interval also sets the storm's life, as Storm.Place multiplies it by the count: 0.5
        // seconds and 6 tornadoes make 3 seconds.
        Storm.Place(c, direction * config.StormSpawnDistance, config.ChildTornadoSpawnCount, new()
        {
            ChildTornadoAreaEffectProps = tornado, ChildTornadoMoveDirectionRandomnessArc = config.ChildTornadoMoveDirectionRandomnessArc,
            ChildTornadoSpawnInterval = config.ChildTornadoSpawnInterval, FromSkill = SkillType.Sandstorm,
        });
        yield return TimeUtil.WaitForFixedSeconds(Storm.PostWaitTime);
    }
}

/// <summary>The more fuel, the more tornadoes of fire.</summary>
[Skill(SkillType.FireTornadoStorm)]
public static class FireTornadoStormSkill
{
    const int FuelCost = 50;
    const float BurnDuration = 5;

    /// <summary>The boss that has it only threatens with it.</summary>
    public static bool IsWanted(DefaultChaseState chase) => false;

    /// <summary>
    /// Has to run before ExecuteRoutine, which adds ep.FuelCost back to the fuel when it counts the
    /// tornadoes.
    /// </summary>
    public static void PreExecute(Character c, SkillExecutionParameters ep) => ep.FuelCost = FuelCost;

    public static IEnumerator ExecuteRoutine(Character c, SkillExecutionParameters ep)
    {
        var config = Config<ConfigSkills.FireTornadoStorm>(SkillType.FireTornadoStorm, c);
        Stand(c);
        var tornado = Storm.Tornado(SkillType.FireTornadoStorm, config.ChildTornadoDuration, new()
        {
            Radius = config.ChildTornadoRadius, PullForce = config.ChildTornadoPullForce, MoveDistance = config.ChildTornadoMoveDistance,
            DamagePerSecond = SkillDamage(c, SkillType.FireTornadoStorm), MoveEasing = config.ChildTornadoMoveEasing,
            CharacterSpinMode = TornadoAreaEffect.SpinMode.Spin, DamageToys = true,
        });
        // Searched no farther than the storm's own place. An enemy beyond that does not turn the
        // storm, which then goes the way the body points.
        var enemy = CurrentRoom.GetClosestEnemyCharacterWithinRadius(c.Position, config.StormSpawnDistance, lineOfSight: false, c);
        var direction = enemy != null ? GroundDirection(c.Position, enemy.Position) : c.PhysicsBody.Tm.Forward;
        // With a maximum of 100 and 30 left after paying 50, the share is (30 + 50) / 100 = 0.8,
        // so the cost does not shrink the storm. A maximum of 0 gives a share of 0. Perk strength
        // comes after the sampling and can lift the count above the configured range.
        var count = config.ChildTornadoSpawnCount.Sample(Storm.ShareOfFuel(c, ep.FuelCost)) + c.Strength(PerkType.SkillUpgradeFireTornadoStorm);
        var storm = Storm.Place(c, direction * config.StormSpawnDistance, count, new()
        {
            ChildTornadoAreaEffectProps = tornado, ChildTornadoMoveDirectionRandomnessArc = config.ChildTornadoMoveDirectionRandomnessArc,
            ChildTornadoSpawnDistance = config.ChildTornadoSpawnDistance, ChildTornadoSpawnInterval = config.ChildTornadoSpawnInterval, FromSkill = SkillType.FireTornadoStorm,
        });
        // One roll for the whole storm: either everyone near it who is not yet burning is set
        // alight, or nobody.
        if (AttackUtils.Roll(config.BurnChance)) BurnAround(c, storm.Tm.Position, config.StormBurnDistance);
        yield return TimeUtil.WaitForFixedSeconds(Storm.PostWaitTime);
    }

    static void BurnAround(Character c, Vector3 storm, float radius)
    {
        // Who burns already is passed over, so this adds no second fire to the one at work.
        foreach (var enemy in CurrentRoom.GetEnemyCharactersWithinRadius(storm, radius, lineOfSight: false, c))
            if (!enemy.Burning.IsActive)
                Binder.BuffSystem.StartBuff(enemy, new() { AfflictsCondition = CharacterConditionType.Burning, DurationSeconds = BurnDuration, SourceCharacter = c });
    }
}

/// <summary>The ground burns around the caster: the more fuel, the wider and the longer.</summary>
[Skill(SkillType.Inferno)]
public static class InfernoSkill
{
    public static void PreExecute(Character c, SkillExecutionParameters ep) { }

    public static IEnumerator ExecuteRoutine(Character c, SkillExecutionParameters ep)
    {
        // PreExecute puts no cost on ep here, so the share comes from the fuel held at this
        // moment: 30 of 100 gives 0.3.
        var (config, fuel) = (Config<ConfigSkills.Inferno>(SkillType.Inferno, c), Storm.ShareOfFuel(c));
        var (radius, duration) = (config.Radius.Sample(fuel), config.Duration.Sample(fuel));
        Stand(c);
        // The skill damage is spread over the duration: 60 over 4 seconds is 15 per second. More
        // fuel thus burns longer and wider without raising the base total. The sampled duration
        // has to be above zero for this division.
        AreaEffect.Place(AreaEffectType.Inferno, c, c.Position, new()
        {
            MaxLifetime = duration, DangerZoneRadius = radius,
            CustomProperties = new InfernoAreaEffect.CustomProperties
            {
                BaseDamagePerSecond = config.DealBaseDamage ? c.GetSkillDamage(SkillType.Inferno) / duration : 0, FromSkill = SkillType.Inferno, Radius = radius,
            },
        });
        yield return TimeUtil.WaitForFixedSeconds(Storm.PostWaitTime);
    }
}

/// <summary>What storms have in common.</summary>
static class Storm
{
    public const float Height = 0.25f, PostWaitTime = 0.5f;

    /// <summary>From 0 to 1, as it was before the cost.</summary>
    public static float ShareOfFuel(Character c, int paid = 0) => c.GetMaxFuel() is > 0 and var most ? Math.Clamp((float)(c.CurrentFuel + paid) / most, 0, 1) : 0;

    /// <summary>
    /// Takes the danger zone from own.Radius, so that must be set before the call. Nothing is
    /// placed here; the result is a template for a storm to use.
    /// </summary>
    public static AreaEffect.AreaEffectProperties Tornado(SkillType skill, float duration, TornadoAreaEffect.CustomProperties own) =>
        new() { MaxLifetime = duration, DangerZoneRadius = own.Radius, FromSkill = skill, CustomProperties = own };

    /// <summary>It lasts until all its tornadoes have come.</summary>
    public static AreaEffect Place(Character c, Vector3 way, int tornadoes, TornadoStormAreaEffect.CustomProperties own) =>
        AreaEffect.Place(AreaEffectType.TornadoStorm, c, (c.Position + way) with { Y = Height }, new()
        {
            MaxLifetime = own.ChildTornadoSpawnInterval * tornadoes, CustomProperties = own,
        });
}
