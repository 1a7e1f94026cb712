/*
 * Drives three effects that pull enemies and toys to their centre every 0.1 seconds. The vacuum
 * does no more than that, while the implosion and the vortex also strike and scatter in
 * OnPreDestroy. That last blow makes no new search: it falls on those whom the last tick left in
 * Characters and Toys. OnInitialize sets the rhythms to 0, so the first pull comes without a wait.
 */
namespace GameLogic;

/// <summary>It pulls, and does nothing else.</summary>
public sealed class VacuumAreaEffect : PullingAreaEffect<VacuumAreaEffect.CustomProperties>
{
    public struct CustomProperties
    {
        public float PullForce;
        public float Radius;
    }

    Rhythm m_ticks;

    [AreaEffectKind(AreaEffectType.Vacuum)] static AreaEffect Make() => new VacuumAreaEffect();

    protected override void OnInitialize()
    {
        base.OnInitialize();
        m_ticks = new(0);
    }

    protected override void OnFixedUpdate(float dt)
    {
        if (!m_ticks.IsDue(dt, PullInterval)) return;

        FindEnemies(Own.Radius);
        foreach (var enemy in Characters) Pull(enemy, Own.PullForce);
        PullToys(Own.Radius, Own.PullForce);
    }
}

/// <summary>It draws all together and blasts them apart at its end.</summary>
public sealed class ImplosionAreaEffect : PullingAreaEffect<ImplosionAreaEffect.CustomProperties>
{
    const string CritterId = "Support003";
    const float LifestealInterval = 0.1f;

    public struct CustomProperties
    {
        public float Radius;
        public float PullForce;

        /// <summary>At its end.</summary>
        public double Damage;
        public float KnockbackForce;
    }

    Rhythm m_ticks;

    [AreaEffectKind(AreaEffectType.Implosion)] static AreaEffect Make() => new ImplosionAreaEffect();

    protected override void OnInitialize()
    {
        base.OnInitialize();
        m_ticks = new(0);
    }

    protected override void OnFixedUpdate(float dt)
    {
        if (!m_ticks.IsDue(dt, PullInterval)) return;

        // Pull replaces the pulls of those who are found again. Stopping all of them here also
        // lets go of whoever has left the radius since the last tick.
        StopPulls();
        FindEnemies(Own.Radius);
        foreach (var enemy in Characters)
            if (!enemy.IsImmuneToPullEffects) Pull(enemy, Own.PullForce);
        PullToys(Own.Radius, Own.PullForce);
    }

    protected override void OnPreDestroy()
    {
        if (OwningCharacter is not { } owner) return;

        var source = SourceOf(SkillType.Implosion);
        foreach (var toy in Toys) Hit(toy, Own.Damage, source);
        // The stun has a loop of its own, so that all are stunned before the first enemy is hit.
        if (owner.Has(PerkType.SkillUpgradeImplosionStun))
            foreach (var enemy in Characters) Affliction.Start(CharacterConditionType.Stun, enemy, owner);
        foreach (var enemy in Characters) Hit(enemy, Own.Damage, source);
        Reward(owner);
        Scatter(Own.KnockbackForce);
        StopToyPulls();
    }

    void Reward(Character owner)
    {
        if (owner.Has(PerkType.SkillUpgradeImplosionLifesteal))
        {
            // The modifier is a percentage: damage 200 and modifier 5 give 10. The configured
            // damage counts, not what the blow really took.
            var amount = Own.Damage * ConfigPerks.GetBestUniqueModifier(PerkType.SkillUpgradeImplosionLifesteal) * 0.01;
            // One gain for each enemy in Characters, at 0, 0.1, 0.2 seconds and so on. With nobody
            // there the owner gets none.
            for (var i = 0; i < Characters.Count; i++) CmdLifesteal.ExecuteStatic(owner, amount, silent: false, delay: i * LifestealInterval);
        }
        if (owner.Has(PerkType.SkillUpgradeImplosionCritter))
            Binder.CharacterSpawningSystem.SummonSupportCharacters(
                owner, CritterId, owner.Strength(PerkType.SkillUpgradeImplosionCritter), ConfigGameplay.CRITTER_MAX_COUNT);
    }
}

/// <summary>It holds the first few that come near, wears them down and blasts them apart at its end.</summary>
public sealed class VortexAreaEffect : PullingAreaEffect<VortexAreaEffect.CustomProperties>
{
    const float DamageInterval = 0.333f;

    public struct CustomProperties
    {
        public double DamagePerSecond;
        public ElementType ElementType;
        public int EnemiesTrappedMax;

        /// <summary>At its end, as the knockback.</summary>
        public double ImplosionDamage;
        public float ImplosionKnockbackForce;
        public float PullForce;
        public float Radius;
    }

    /// <summary>
    /// Those who have been given a place in this use. Death or escape does not free a place, so
    /// EnemiesTrappedMax limits the whole lifetime and not the moment.
    /// </summary>
    readonly HashSet<Character> m_trapped = [];
    Rhythm m_ticks, m_damageTicks;

    DamageSource Source => new() { AreaEffectType = Type, ElementType = Own.ElementType };

    [AreaEffectKind(AreaEffectType.Vortex)] static AreaEffect Make() => new VortexAreaEffect();

    protected override void OnInitialize()
    {
        base.OnInitialize();
        m_ticks = m_damageTicks = new(0);
        m_trapped.Clear();
    }

    protected override void OnFixedUpdate(float dt)
    {
        // Trap comes before the damage, which goes by the Characters that it fills.
        if (m_ticks.IsDue(dt, PullInterval)) Trap();
        if (Own.DamagePerSecond <= 0 || !m_damageTicks.IsDue(dt, DamageInterval)) return;

        // Characters holds also those without a place and may be some steps old, so both hostility
        // and place are checked here. At 30 damage per second a tick deals 9.99. The loop goes by
        // index, because foreach throws when its list changes during a blow.
        for (var i = 0; i < Characters.Count; i++)
            if (IsHostile(Characters[i]) && m_trapped.Contains(Characters[i])) Hit(Characters[i], Own.DamagePerSecond * DamageInterval, Source);
    }

    void Trap()
    {
        Characters.Clear();
        Room.GetEnemyCharactersWithinRadiusSortedByDistance(Tm.Position, Own.Radius, lineOfSight: false, OwningCharacter, Characters);
        foreach (var enemy in Characters)
        {
            // The immune are passed over, and so are newcomers once the places are taken. With
            // three places and five enemies the nearest three get in, because the list is sorted
            // by distance; later they are still held when others stand nearer.
            if (enemy.IsImmuneToPullEffects || !m_trapped.Contains(enemy) && m_trapped.Count >= Own.EnemiesTrappedMax) continue;

            m_trapped.Add(enemy);
            Hold(enemy);
            Pull(enemy, Own.PullForce);
        }
        PullToys(Own.Radius, Own.PullForce);
    }

    /// <summary>
    /// Each tick renews the hold. With a fixed step of 0.02 it lasts 0.12 seconds and so bridges
    /// the 0.1 between ticks; when the renewals stop, it runs out by itself.
    /// </summary>
    void Hold(Character enemy)
    {
        // Until the next tick has come.
        var duration = PullInterval + Engine.Time.FixedStep;
        if (Binder.BuffSystem.GetBuffWithId(enemy, BuffId.Vortex, OwningCharacter) is { } buff) Binder.BuffSystem.RefreshBuffDuration(buff, duration);
        else Affliction.Start(CharacterConditionType.Trapped, enemy, OwningCharacter, duration, id: BuffId.Vortex);
    }

    protected override void OnPreDestroy()
    {
        if (Own.ImplosionDamage > 0)
        {
            // This also reaches those in the radius who never got a place.
            foreach (var enemy in Characters) Hit(enemy, Own.ImplosionDamage, Source);
            foreach (var toy in Toys) Hit(toy, Own.ImplosionDamage, Source);
        }
        Scatter(Own.ImplosionKnockbackForce);
    }
}
