/*
 * Runs three kinds of things that lie on the ground: a campfire with no behaviour of its own, a
 * flag that is carried, and a box that heals. The flag and the box look for characters on a Rhythm
 * of 0.1 seconds, which OnInitialize makes and OnFixedUpdate then relies on. The flag keeps its
 * finder in Carrier and goes with him from step to step, while the box destroys itself once it has
 * been used.
 */
namespace GameLogic;

/// <summary>It only burns.</summary>
public sealed class CampfireAreaEffect : AreaEffect
{
    [AreaEffectKind(AreaEffectType.Campfire)] static AreaEffect Make() => new CampfireAreaEffect();
}

/// <summary>A hero who comes near takes it along, and walks slower for it.</summary>
public sealed class FlagAreaEffect : AreaEffect
{
    const float FLAG_RADIUS = 2, CONTACT_STEP_INTERVAL = 0.1f, LetGoFactor = 1.5f, BurdenDuration = 1;
    const int FLAG_CARRIER_MOVEMENT_DEBUFF_MODIFIER = -33;

    Rhythm m_contacts;

    /// <summary>May be none.</summary>
    public Character Carrier { get; private set; }

    [AreaEffectKind(AreaEffectType.Flag)] static AreaEffect Make() => new FlagAreaEffect();

    protected override void OnInitialize() => (Carrier, m_contacts) = (null, new(CONTACT_STEP_INTERVAL));
    protected override void OnPreDestroy() => Carrier = null;

    protected override void OnFixedUpdate(float dt)
    {
        // IsDue stands first so that the rhythm gets its dt in every step, carried or not. A fight
        // is needed to pick the flag up, but not to keep it.
        if (m_contacts.IsDue(dt, CONTACT_STEP_INTERVAL) && Carrier == null && Binder.GameState.ActiveDungeon.CurrentGameplayState == GameplayState.ACTION) FindCarrier();
        // With a hero radius of 0.5 the limit is (0.5 + 2) * 1.5 = 3.75. FollowCarrier puts the
        // flag on its carrier in each step, so the hold breaks by death or by a leap beyond the
        // limit between two steps.
        if (Carrier is { IsDead: false } && PhysicsUtil.DistBetween(Carrier, Tm.Position) <= (Carrier.GetRadius() + FLAG_RADIUS) * LetGoFactor) FollowCarrier();
        else Carrier = null;
    }

    void FindCarrier()
    {
        var heroes = ListPool<Character>.Get();
        Room.GetHeroesWithinRadius(Tm.Position, FLAG_RADIUS, ConfigGameplay.HERO_TEAM, heroes);
        if (heroes.Count > 0) Carrier = heroes[0];
        ListPool<Character>.Return(heroes);
    }

    void FollowCarrier()
    {
        Tm.Position = Carrier.Position;
        // Looked up with this flag as the source, so that one buff is renewed instead of a new one
        // piling up in each step. After the last renewal the slowness runs on for up to a second.
        if (Binder.BuffSystem.GetBuffFromSource(Carrier, this) is { } burden) Binder.BuffSystem.RefreshBuffDuration(burden, BurdenDuration);
        else Binder.BuffSystem.StartBuff(Carrier, new Buff
        {
            Source = new() { Object = this }, BaseStat1 = BaseStatType.MovementSpeed, Modifier = FLAG_CARRIER_MOVEMENT_DEBUFF_MODIFIER, DurationSeconds = BurdenDuration,
        });
    }
}

/// <summary>It heals the first hurt hero who comes.</summary>
public sealed class HpBoxAreaEffect : AreaEffect
{
    const float HP_BOX_HEALING_PCT = 1, RADIUS = 2, CONTACT_STEP_INTERVAL = 0.1f;

    /// <summary>For who draws it.</summary>
    public struct CustomProperties { public int Number; }

    Rhythm m_contacts;

    [AreaEffectKind(AreaEffectType.HpBox)] static AreaEffect Make() => new HpBoxAreaEffect();

    protected override void OnInitialize() => m_contacts = new(CONTACT_STEP_INTERVAL);

    protected override void OnFixedUpdate(float dt)
    {
        if (!m_contacts.IsDue(dt, CONTACT_STEP_INTERVAL)) return;

        var visitors = ListPool<Character>.Get();
        Room.GetCharactersWithinRadius(Tm.Position, RADIUS, visitors);
        var isFight = Binder.GameState.ActiveDungeon.CurrentGameplayState == GameplayState.ACTION;
        // Outside of a fight this stays null and nobody is healed. In a fight the box stays where
        // it is until a hurt hero comes.
        var hurt = isFight ? visitors.Find(static visitor => visitor is { IsHero: true, CurrentHpNormalized: < 1 }) : null;
        if (hurt != null) CmdGainHp.ExecuteStatic(hurt, hurt.GetMaxHp() * HP_BOX_HEALING_PCT, silent: false);
        // Outside of a fight it only vanishes.
        if (hurt != null || !isFight && visitors.Count > 0) Destroy();
        ListPool<Character>.Return(visitors);
    }
}
