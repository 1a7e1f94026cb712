/*
 * Holds ground that acts on whoever is hostile to its owner: Web, FrozenPool and Inferno. The
 * shared Tick collects the targets within Radius by GetHostile and hands them one by one to Touch,
 * where a kind decides what happens. Web only slows, FrozenPool slows, hurts and may hold or
 * freeze, and Inferno hurts and burns. Damage per second is multiplied by Interval to get the
 * share of one tick.
 */
using static App.ConfigConditions;
using static GameLogic.CharacterConditionType;

namespace GameLogic;

/// <summary>Ground that deals with each one who is hostile to its owner.</summary>
public abstract class HostileZoneAreaEffect<T>(float interval, bool startsAtOnce) : ZoneAreaEffect<T>(interval, startsAtOnce) where T : struct
{
    protected abstract float Radius { get; }
    protected abstract void Touch(Character target);

    protected override void Tick()
    {
        var targets = ListPool<Character>.Get();
        // Goes by what the targets feel for the owner, not the reverse; without an owner, it takes
        // whoever isn't of the team that the owner had.
        GetHostile(Radius, targets);
        foreach (var target in targets) Touch(target);
        ListPool<Character>.Return(targets);
    }

    /// <summary>
    /// Uses BuffSource as the source, by which FrozenPool finds the slow again.
    /// </summary>
    protected void Slow(Character target, SkillType fromSkill) =>
        Affliction.Keep(Slowed, target, OwningCharacter, BuffSource, GlobalSlowedCondition.Duration, fromSkill, BuffId.Web);
}

public sealed class WebAreaEffect() : HostileZoneAreaEffect<WebAreaEffect.CustomProperties>(interval: 0.333f, startsAtOnce: true)
{
    public struct CustomProperties
    {
        public SkillType FromSkill;
        public float Radius;
    }

    [AreaEffectKind(AreaEffectType.Web)] static AreaEffect Make() => new WebAreaEffect();

    protected override float Radius => Own.Radius;
    protected override void Touch(Character target) => Slow(target, Own.FromSkill);
}

public sealed class FrozenPoolAreaEffect() : HostileZoneAreaEffect<FrozenPoolAreaEffect.CustomProperties>(interval: 0.75f, startsAtOnce: false)
{
    public struct CustomProperties
    {
        public SkillType FromSkill;
        public float Radius;
        public double DamagePerSecond;
        public int DebuffProcChancePerSecond;
    }

    [AreaEffectKind(AreaEffectType.FrozenPool)] static AreaEffect Make() => new FrozenPoolAreaEffect();

    protected override float Radius => Own.Radius;

    protected override void Touch(Character target)
    {
        // Comes before the lookup below, which searches for a buff from this same BuffSource.
        Slow(target, Own.FromSkill);
        // At 0.75 seconds a tick, 20 per second make 15. The skill comes from the custom
        // properties and overrides the one that SourceOf takes from Properties.
        if (Hit(target, Own.DamagePerSecond * Interval, SourceOf(ElementType.Frost) with { SkillType = Own.FromSkill })) KillCounter++;
        // The chance is given per second and converted to one tick; whoever fails the roll has
        // still been slowed and hurt.
        if (!AttackUtils.Roll(MathUtil.GetProcChancePerTick0100(Interval, Own.DebuffProcChancePerSecond))) return;

        // Whom the pool already slows, it holds for as long as frost would; only who shook that off freezes.
        if (Binder.BuffSystem.GetBuffFromSource(target, BuffSource) is { } slow) Binder.BuffSystem.RefreshBuffDuration(slow, DurationOf(Frozen));
        else Affliction.Start(Frozen, target, OwningCharacter, GlobalFrozenCondition.Duration);
    }
}

public sealed class InfernoAreaEffect() : HostileZoneAreaEffect<InfernoAreaEffect.CustomProperties>(interval: 0.333f, startsAtOnce: true)
{
    public struct CustomProperties
    {
        public double BaseDamagePerSecond;
        public SkillType FromSkill;
        public float Radius;
    }

    [AreaEffectKind(AreaEffectType.Inferno)] static AreaEffect Make() => new InfernoAreaEffect();

    protected override float Radius => Own.Radius;

    protected override void Touch(Character target)
    {
        // This overload takes the element from the skill's shared data, NONE if there is no such
        // data, and leaves the area effect type unset.
        Hit(target, Own.BaseDamagePerSecond * Interval, SourceOf(Own.FromSkill));
        // Needs no roll: whoever is touched burns, for the global duration and not one that
        // depends on the owner.
        Affliction.Keep(Burning, target, OwningCharacter, BuffSource, GlobalBurningCondition.Duration);
    }
}
