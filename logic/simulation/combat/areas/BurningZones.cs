/*
 * Defines three zones that burn or poison whoever is inside: Bane, FireWall and FireSpot. Their
 * constructors give ZoneAreaEffect an interval, and their Tick passes radius, damage per second,
 * element and condition to Harm. Bane and FireWall replace the starting lifetime by one of their
 * own and turn the result of Harm into Intensity. Bane alone also prolongs itself, and FireSpot
 * alone damages decorations.
 */
using static GameLogic.CharacterConditionType;

namespace GameLogic;

/// <summary>A poison cloud that stays for as long as there is somebody to poison.</summary>
public sealed class BaneAreaEffect() : ZoneAreaEffect<BaneAreaEffect.CustomProperties>(interval: 0.5f, startsAtOnce: false)
{
    public struct CustomProperties
    {
        public double DamagePerSecond;
        public int DebuffProcChancePerSecond;

        /// <summary>How long it stays after it has last found somebody.</summary>
        public float LifetimeFadeDuration;
        public float LifetimeMin;
        public float Radius;

        /// <summary>For the skill that places it.</summary>
        public int StackCount;
    }

    [AreaEffectKind(AreaEffectType.Bane)] static AreaEffect Make() => new BaneAreaEffect();

    protected override void OnInitialize()
    {
        base.OnInitialize();
        // Must follow the base call, which fills Own. It replaces the MaxLifetime that Initialize
        // had put there.
        Lifetime = Own.LifetimeMin;
    }

    protected override void Tick()
    {
        var enemies = Harm(Own.Radius, Own.DamagePerSecond, ElementType.Void, Own.DebuffProcChancePerSecond, Poisoned, DurationOf(Poisoned));
        // A quarter for each one that Harm reports: 2 give 0.5, and 4 or more give 1.
        Intensity = MathUtil.Clamp01(enemies * 0.25f);
        if (enemies == 0) return;

        // Raises the time left but never shortens it. With a fade of 2 seconds, 0.4 left becomes
        // 2, while 5 left stays 5.
        Lifetime = Math.Max(Lifetime, Own.LifetimeFadeDuration);
        Binder.EventBus.AreaEffectExecutionMidpoint(this, default);
    }
}

public sealed class FireWallAreaEffect() : ZoneAreaEffect<FireWallAreaEffect.CustomProperties>(interval: 0.3f, startsAtOnce: true)
{
    public struct CustomProperties
    {
        public double DamagePerSecond;
        public int DebuffProcChancePerSecond;

        /// <summary>For the skill that places it, as is the count.</summary>
        public float LifetimeFadeDuration;
        public float LifetimeMin;
        public float Radius;
        public int StackCount;
    }

    [AreaEffectKind(AreaEffectType.FireWall)] static AreaEffect Make() => new FireWallAreaEffect();

    protected override void OnInitialize()
    {
        base.OnInitialize();
        // Nothing in this class prolongs it afterwards, so enemies inside don't keep the wall up.
        Lifetime = Own.LifetimeMin;
    }

    protected override void Tick()
    {
        var enemies = Harm(Own.Radius, Own.DamagePerSecond, ElementType.Fire, Own.DebuffProcChancePerSecond, Burning, DurationOf(Burning));
        Intensity = MathUtil.Clamp01(enemies * 0.25f);
    }
}

/// <summary>Burning ground; what stands on it for decoration burns, too.</summary>
public sealed class FireSpotAreaEffect() : ZoneAreaEffect<FireSpotAreaEffect.CustomProperties>(interval: 0.5f, startsAtOnce: false)
{
    public struct CustomProperties
    {
        public double DamagePerSecond;
        public int DebuffProcChancePerSecond;
        public float Radius;
    }

    [AreaEffectKind(AreaEffectType.FireSpot)] static AreaEffect Make() => new FireSpotAreaEffect();

    protected override void Tick()
    {
        Harm(Own.Radius, Own.DamagePerSecond, ElementType.Fire, Own.DebuffProcChancePerSecond, Burning, ConfigConditions.GlobalBurningCondition.Duration);
        // Harm gets damage per second, but this command wants the amount for one tick: at an
        // interval of 0.5, 10 per second is 5 here.
        CmdDealDamageToDecos.ExecuteStatic(OwningCharacter, Tm.Position, Own.Radius, Own.DamagePerSecond * Interval, critted: false, SourceOf(ElementType.Fire));
    }
}
