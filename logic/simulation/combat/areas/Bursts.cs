/*
 * Holds the area effects that strike in single blows: an explosion, a bomb with a delay and a
 * storm of lightning. Explosion strikes in its first step and destroys itself. VoidBomb only
 * counts in its steps and does its damage in OnPreDestroy, which Destroy calls. LightningStorm
 * picks a random enemy whenever its Rhythm is due, until its lifetime is over. All of them strike
 * through Hit of the base class, which does nothing once the effect is gone or the fight has
 * ended.
 */
namespace GameLogic;

/// <summary>One blast, in the step after it was placed.</summary>
public sealed class ExplosionAreaEffect : AreaEffect<ExplosionAreaEffect.CustomProperties>
{
    public struct CustomProperties
    {
        public double Damage;
        public ElementType ElementType;

        /// <summary>For those who hear of it.</summary>
        public PerkType FromPerk;
        public float KnockbackForce;
        public float Radius;
    }

    [AreaEffectKind(AreaEffectType.Explosion)] static AreaEffect Make() => new ExplosionAreaEffect();

    protected override void OnFixedUpdate(float dt)
    {
        var targets = ListPool<Character>.Get();
        GetHostile(Own.Radius, targets);
        foreach (var target in targets)
        {
            AttackUtils.TryPush(target, Tm.Position, Own.KnockbackForce, Binder.GameState.ActiveDungeon);
            // The source is built by hand and not by SourceOf, so it names neither an area effect
            // nor a skill, only the element.
            Hit(target, Own.Damage, new() { ElementType = Own.ElementType });
        }
        ListPool<Character>.Return(targets);
        // If a blow has already ended the effect, this returns at once, since Destroy ignores an
        // effect that is no longer placed.
        Destroy();
    }
}

/// <summary>It blasts when it ends, whatever ends it.</summary>
public sealed class VoidBombAreaEffect : AreaEffect<VoidBombAreaEffect.CustomProperties>
{
    public struct CustomProperties
    {
        public double Damage;

        /// <summary>Seconds until it goes off.</summary>
        public float Delay;
        public float Radius;
    }

    float m_timer;

    [AreaEffectKind(AreaEffectType.VoidBomb)] static AreaEffect Make() => new VoidBombAreaEffect();

    protected override void OnInitialize()
    {
        base.OnInitialize();
        // Instances come back from the pool, so the time counted for the last bomb has to be
        // cleared.
        m_timer = 0;
    }

    protected override void OnFixedUpdate(float dt)
    {
        m_timer += dt;
        // A delay of 0 goes off in the first step. If the lifetime runs out before the delay, the
        // base class destroys the bomb, and it blasts then.
        if (Own.Delay <= m_timer) Destroy();
    }

    protected override void OnPreDestroy()
    {
        // Destroy clears IsPlaced only after this method, so Hit and HitToys still get through
        // here.
        var enemies = ListPool<Character>.Get();
        GetEnemies(Tm.Position, Own.Radius, enemies);
        foreach (var enemy in enemies)
            if (Hit(enemy, Own.Damage, SourceOf(ElementType.Void))) KillCounter++;
        ListPool<Character>.Return(enemies);
        HitToys(Tm.Position, Own.Radius, Own.Damage, SourceOf(ElementType.Void));
    }
}

/// <summary>Strikes one enemy after another, whomever it will.</summary>
public sealed class LightningStormAreaEffect : AreaEffect<LightningStormAreaEffect.CustomProperties>
{
    public struct CustomProperties
    {
        public double DamagePerStrike;
        public float Radius;
        public MinMax StrikeInterval;
    }

    Rhythm m_strikes;

    [AreaEffectKind(AreaEffectType.LightningStorm)] static AreaEffect Make() => new LightningStormAreaEffect();

    protected override void OnInitialize()
    {
        base.OnInitialize();
        // With 0 as first interval the storm is due in its first step.
        m_strikes = new(0);
    }

    protected override void OnFixedUpdate(float dt)
    {
        if (!m_strikes.IsDue(dt, 0)) return;

        // The 0 given to IsDue is replaced here by a random wait. It is drawn before the search,
        // so a storm that finds nobody also waits it out before looking again.
        m_strikes = new(Own.StrikeInterval.GetRandom(Binder.EngineRandom));
        var enemies = ListPool<Character>.Get();
        GetEnemies(Tm.Position, Own.Radius, enemies);
        var target = enemies.Count > 0 ? LangUtil.GetRandomValueFromList(enemies, Binder.EngineRandom) : null;
        ListPool<Character>.Return(enemies);
        if (target != null) Strike(target);
    }

    void Strike(Character target)
    {
        Binder.EventBus.AreaEffectExecutionMidpoint(this, new() { TargetCharacter = target });
        var isDead = Hit(target, Own.DamagePerStrike, SourceOf(SkillType.LightningStorm));
        // Only a target that survives and isn't stunned yet is stunned, so strikes in quick
        // succession don't start a second stun on top.
        if (!isDead && !target.Stunned.IsActive) Affliction.Start(CharacterConditionType.Stun, target, OwningCharacter);
    }
}
