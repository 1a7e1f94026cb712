/*
 * Gives projectiles their flight, muzzle, warning and hit effects, chosen by a row per type in
 * s_shots. On spawn the row and the projectile's element decide the look, an effect starts to
 * follow the projectile, and Warn marks the ground for some bombs. A collision plays the hit
 * unless WasJustSeen finds the same one played nearby a moment ago, and it leaves the flight
 * effect running. That effect is stopped when the projectile is about to be destroyed. A type
 * without a row shows nothing when it spawns or collides.
 */
using static GameLogic.EffectType;

namespace View;

// What flies, and what it does where it strikes.
partial class EffectSystem
{
    /// <summary>
    /// The height replaces that of a landing hit; the other two are the seconds and the distance
    /// within which equal hits count as one.
    /// </summary>
    const float LandedHeight = 0.5f, HitPause = 0.12f, HitDistance = 0.8f;

    /// <summary>One kind of projectile.</summary>
    readonly record struct Shot(EffectType Flight, EffectType Hit = NONE, float HitSize = 1)
    {
        /// <summary>It looks where it flies.</summary>
        public bool Turns { get; init; }
        /// <summary>
        /// Rows that leave this or the element tuples out get the enum's zero value, and the checks
        /// here rely on that being NONE.
        /// </summary>
        public EffectType Muzzle { get; init; }

        /// <summary>Its hits lie on the ground.</summary>
        public bool Lands { get; init; }

        /// <summary>As large as its thrower, beside its own size.</summary>
        public bool IsOfOwnersSize { get; init; }

        /// <summary>In place of the first, for one element each.</summary>
        public (EffectType Fire, EffectType Frost, EffectType Void) Flights { get; init; }
        /// <summary>
        /// NONE within a tuple falls back to the usual effect, so an element without a look of its
        /// own can stay in the row.
        /// </summary>
        public (EffectType Fire, EffectType Frost, EffectType Void) Hits { get; init; }

        public EffectType FlightOf(ElementType element) => Choose(Flight, Flights, element);
        public EffectType HitOf(ElementType element) => Choose(Hit, Hits, element);

        static EffectType Choose(EffectType usual, (EffectType Fire, EffectType Frost, EffectType Void) own, ElementType element)
        {
            // A BombRotating of Fire flies as Projectile_BombRotating_Fire, but its Fire hit is
            // NONE and so becomes Projectile_BombRotating_Hit. An element outside these three
            // takes the usual effect too.
            var chosen = element switch { ElementType.Fire => own.Fire, ElementType.Frost => own.Frost, ElementType.Void => own.Void, _ => NONE };
            return chosen == NONE ? usual : chosen;
        }
    }

    /// <summary>
    /// These must stand above s_shots: static fields are set in the order of the text, and further
    /// down the rows would copy empty values.
    /// </summary>
    static readonly Shot
        s_elementalArrow = new(Projectile_Arrow) { Turns = true, Flights = (Projectile_Arrow_Fire, Projectile_Arrow_Frost, Projectile_Arrow_Void) },
        s_typhoon = new(Typhoon);

    /// <summary>
    /// A row without a Hit, such as that of Arrow, plays nothing on collision. Types may share a
    /// look, as Voidbolt does with the hit of Ink.
    /// </summary>
    static readonly Dictionary<ProjectileType, Shot> s_shots = new()
    {
        [ProjectileType.Arrow] = new(Projectile_Arrow) { Turns = true },
        [ProjectileType.ArrowBig] = new(Projectile_ArrowBig) { Turns = true },
        [ProjectileType.Axe] = new(Projectile_Axe, Projectile_Axe_Hit) { Turns = true },
        [ProjectileType.AxeChillmaster] = new(Projectile_Axe_Chillmaster, Projectile_Axe_Hit) { Turns = true },
        [ProjectileType.BigAxe] = new(Projectile_BigAxe, Projectile_BigAxe_Hit) { Turns = true },
        [ProjectileType.Blade] = new(Projectile_Blade, Projectile_Blade_Hit) { Turns = true },
        [ProjectileType.BombRotating] = new(Projectile_BombRotating, Projectile_BombRotating_Hit)
        {
            IsOfOwnersSize = true, Flights = (Projectile_BombRotating_Fire, Projectile_BombRotating_Frost, Projectile_BombRotating_Void),
            Hits = (NONE, Projectile_BombRotating_Hit_Frost, Projectile_BombRotating_Hit_Void),
        },
        [ProjectileType.BombStatic] = new(Projectile_BombStatic, Projectile_BombStatic_Hit),
        [ProjectileType.Bubbles] = new(Projectile_Bubbles, Projectile_Bubbles_Hit),
        [ProjectileType.BucketHelmet] = new(Projectile_BucketHelmet, Projectile_BucketHelmet_Hit) { Turns = true },
        [ProjectileType.Bullet] = new(Projectile_Bullet, Projectile_Bullet_Hit) { Muzzle = Projectile_Bullet_Muzzle },
        [ProjectileType.CannonBall] = new(Projectile_CannonBall, Projectile_CannonBall_Hit) { Lands = true },
        [ProjectileType.Cluster] = new(Projectile_Cluster, Projectile_Cluster_Hit),
        [ProjectileType.Coins] = new(Projectile_Coins, Projectile_Coins_Hit),
        [ProjectileType.CreepWizBlue] = new(Projectile_CreepWizBlue),
        [ProjectileType.CreepWizRed] = new(Projectile_CreepWizRed),
        [ProjectileType.Darkbolt] = new(Projectile_Darkbolt, Projectile_Darkbolt_Hit),
        [ProjectileType.Disc] = new(Projectile_VoidDisc, Projectile_VoidDisc_Hit) { Turns = true },
        [ProjectileType.Dragonball] = new(Projectile_Fireball, Projectile_Dragonball_Hit),
        [ProjectileType.Feathers] = new(Projectile_Splinters2, Projectile_Splinters2_Hit),
        [ProjectileType.Fireball] = new(Projectile_Fireball, Projectile_Fireball_Hit),
        [ProjectileType.FireBomb] = new(Projectile_Fireball, Projectile_FireBomb_Hit),
        [ProjectileType.FireStrike] = new(Projectile_FireStrike, Projectile_FireStrike_Hit) { Lands = true },
        [ProjectileType.FlameBreath] = new(Projectile_FlameBreath, Projectile_Fireball_Hit, HitSize: 0.5f),
        [ProjectileType.FlameWhip] = new(Projectile_FlameWhip, Projectile_Fireball_Hit, HitSize: 0.5f),
        [ProjectileType.Frostball] = new(Projectile_Frostball, Projectile_Frostball_Hit),
        [ProjectileType.GiantHammer] = new(Projectile_GiantHammer, Projectile_GiantHammer_Hit) { Lands = true },
        [ProjectileType.Ham] = new(Projectile_Ham, Projectile_Ham_Hit) { Turns = true },
        [ProjectileType.Hammer] = new(Projectile_Hammer, Projectile_Hammer_Hit) { Lands = true },
        [ProjectileType.Ink] = new(Projectile_Ink, Projectile_Ink_Hit) { Flights = (Projectile_Ink_Fire, Projectile_Ink_Frost, Projectile_Ink_Void) },
        [ProjectileType.InkFat] = new(Projectile_InkFat, Projectile_InkFat_Hit),
        [ProjectileType.Lantern] = new(Projectile_Lantern, Projectile_Lantern_Hit),
        [ProjectileType.MiniTyphoon] = s_typhoon,
        [ProjectileType.Orb] = new(Projectile_Orb, Projectile_Orb_Hit),
        [ProjectileType.PotionRotating] = new(Projectile_PotionRotating, JellyDeath),
        [ProjectileType.Rock] = new(Projectile_Rock, Projectile_Rock_Hit) { IsOfOwnersSize = true },
        [ProjectileType.Shield] = new(Projectile_Shield, Projectile_Shield_Hit),
        [ProjectileType.Shovel] = new(Projectile_Shovel, Projectile_Shovel_Hit) { Turns = true },
        [ProjectileType.SiegeBomb] = new(Projectile_SiegeBomb, Projectile_SiegeBomb_Hit1) { Muzzle = Projectile_SiegeBomb_Muzzle },
        [ProjectileType.SkyboundBolt] = s_elementalArrow,
        [ProjectileType.SkyboundCloneBolt] = s_elementalArrow,
        [ProjectileType.Slam] = new(Projectile_Slam, Projectile_Slam_Hit),
        [ProjectileType.Splinters1] = new(Projectile_Splinters1, Projectile_Splinters1_Hit),
        [ProjectileType.Splinters2] = new(Projectile_Splinters2, Projectile_Splinters2_Hit),
        [ProjectileType.TowerArrow] = s_elementalArrow,
        [ProjectileType.Typhoon] = s_typhoon,
        [ProjectileType.Voidbeam] = new(Projectile_Fireball, Projectile_Voidbeam_Hit),
        [ProjectileType.Voidbolt] = new(Projectile_Voidbolt, Projectile_Ink_Hit),
        [ProjectileType.Web] = new(Projectile_Web, Projectile_Web_Hit),
    };

    /// <summary>
    /// One of these is drawn at random for each hit. The hit in the table row only serves to get
    /// past the check for NONE.
    /// </summary>
    static readonly EffectType[] s_siegeHits = [Projectile_SiegeBomb_Hit1, Projectile_SiegeBomb_Hit2, Projectile_SiegeBomb_Hit3];
    /// <summary>
    /// Kept as objects so that the colour is boxed once and not at each play.
    /// </summary>
    static readonly object s_potion = Color.Hex("3cf800f5"), s_cannon = Color.Hex("2f4475");

    /// <summary>
    /// A ring of the last eight hits that were played; the ninth overwrites the first.
    /// </summary>
    readonly (EffectType Type, float Time, Vector3 At)[] m_lastHits = new (EffectType, float, Vector3)[8];
    int m_hitCount;

    /// <summary>
    /// Zero and below count as not set and give the normal size.
    /// </summary>
    static float SizeOf(in Projectile.ProjectileProperties props) => props.StartSizeMultiplier <= 0 ? 1 : props.StartSizeMultiplier;

    void OnProjectileSpawned(Projectile projectile)
    {
        var (props, owner, tm) = (projectile.Properties, projectile.OwningCharacter, projectile.Transform);
        // The pet condition belongs to Slam alone, since && binds tighter than ||; a Slam without
        // an owner is still shown.
        if (!s_shots.TryGetValue(props.Type, out var shot) || props.Type == ProjectileType.Slam && owner is { IsPet: true }) return;

        // A typhoon is sized by its radius. For rows with IsOfOwnersSize the owner's visual scale
        // stands in for the projectile's multiplier, which counts again when there is no owner.
        var size = shot.Flight == Typhoon ? props.ProjectileRadius
            : shot.IsOfOwnersSize && owner != null ? ConfigGameplay.GetCharacterVisualScale(GameLogic.Binder.GameState.ActiveDungeon, owner) : SizeOf(props);
        if (shot.Muzzle != NONE)
        {
            var muzzle = PlayEffectStatic(tm.Position, shot.Muzzle, startSizeMultiplier: size);
            // The flash stays where the shot began and is turned once to where the owner's body
            // faces.
            if (owner != null) muzzle.Tm.Forward = owner.PhysicsBody.Tm.Forward;
        }
        PlayEffectFollow(tm, shot.FlightOf(props.ElementType), startSizeMultiplier: size, syncForwardDirection: shot.Turns);
        Warn(projectile, props, owner);
    }

    /// <summary>Shows where something will come down or go off.</summary>
    void Warn(Projectile projectile, in Projectile.ProjectileProperties props, Character? owner)
    {
        switch (props.Type)
        {
            // The ring needs both the owner, for the configuration, and a path of this kind, for
            // the target; if either is missing there is no warning.
            case ProjectileType.CannonBall when owner != null && projectile.GetActivePath() is ProjectilePath.Vector path:
                // The ring ends a second before the longest lifetime. That lifetime must be above
                // 1, since a duration of 0 or less would mean no limit.
                Ring(path.VisualTargetWorldPt, 0.25f, props.MaxLifetime - 1, ConfigGameplay.GetSkillConfig<ConfigSkills.CannonStrike>(SkillType.CannonStrike, owner).AreaEffectRadius, s_cannon);
                break;
            case ProjectileType.BombStatic when props.FromSkill == SkillType.FuseBomb && owner != null && projectile.GetActivePath() is ProjectilePath.Curve path:
                var bomb = FuseBombSkill.GetConfig(owner);
                // Stays 0.2 seconds longer than the fuse burns.
                Ring(path.TargetWorldPt, AboveGround, bomb.FuseDuration + 0.2f, bomb.ExplosionRadius, s_red);
                break;
            // A bomb that no skill has thrown is marked where it spawns, for its contact delay and
            // a little more.
            case ProjectileType.BombStatic when props.FromSkill == SkillType.NONE:
                Ring(projectile.Transform.Position, AboveGround, props.ContactDelay + 0.1f, props.AreaEffectRadius, s_red);
                break;
        }

        // The height replaces that of the point and is not added to it, so the ring lies at the
        // same level whatever the target's height.
        void Ring(Vector3 at, float height, float seconds, float radius, object color) =>
            PlayEffectStatic(at with { Y = height }, Telegraph_Ring, seconds, startSizeMultiplier: radius, dynamicParams: color);
    }

    void OnProjectileCollided(Projectile projectile, Vector3 worldPos, int contactCounter)
    {
        var props = projectile.Properties;
        if (!s_shots.TryGetValue(props.Type, out var shot) || shot.Hit == NONE) return;

        var (at, size, hit) = (projectile.Transform.Position, SizeOf(props), shot.HitOf(props.ElementType));
        // Only the height changes; the hit stays below or above the point where the projectile is.
        if (shot.Lands) at.Y = LandedHeight;
        // The skill's own fireball bursts at size 3 whatever its multiplier; other projectiles
        // with the same hit keep theirs.
        if (hit == Projectile_Fireball_Hit && props.FromSkill == SkillType.Fireball) size = 3;
        if (hit == Projectile_Fireball_Hit && props.FromSkill == SkillType.RollingFlame) hit = Projectile_Fireball_Hit_Enhanced;
        // These cases overrule what the row and the multiplier gave: a BombStatic with multiplier
        // 2 bursts one unit higher at size 3, and a FireBomb is as large as its area.
        switch (props.Type)
        {
            case ProjectileType.BombStatic: (at, size) = (at + Vector3.UnitY, size * 1.5f); break;
            case ProjectileType.FireBomb: size = props.AreaEffectRadius; break;
            case ProjectileType.SiegeBomb: hit = s_siegeHits[Binder.EngineRandom.Range(0, s_siegeHits.Length)]; break;
        }
        // Asked only once effect and place are final, because both are compared. Two siege bombs
        // that draw different variants therefore both show.
        if (WasJustSeen(hit, at)) return;

        // HitSize comes on top, so FlameBreath with a multiplier of 1 bursts at 0.5.
        PlayEffectStatic(at, hit, startSizeMultiplier: size * shot.HitSize, dynamicParams: props.Type == ProjectileType.PotionRotating ? s_potion : null);
    }

    /// <summary>A blast tells of each one whom it reaches, and a breath of each of its flames: one look is enough.</summary>
    bool WasJustSeen(EffectType hit, Vector3 at)
    {
        // After a hit at 10.00, an equal one at 10.05 and half a unit away is left out, while one
        // at 10.20 is shown. Entries later than the present time do not count, and distances are
        // compared squared.
        foreach (var (type, time, place) in m_lastHits)
            if (type == hit && Time.FixedNow - time is >= 0 and < HitPause && Vector3.DistanceSquared(at, place) < HitDistance * HitDistance) return true;
        // Only hits that are played get recorded. One that is left out does not lengthen the
        // pause, so a steady stream still shows a hit now and then.
        m_lastHits[m_hitCount++ % m_lastHits.Length] = (hit, Time.FixedNow, at);
        return false;
    }

    void OnProjectilePreDestroy(Projectile projectile)
    {
        // The flight effect is cut loose first and then told to leave its traces.
        StopAllFollowing(projectile.Transform, isSolid: true);
        // These two have no Hit in their rows, so their burst comes here, at the end of the
        // flight, whether or not they struck something.
        if (projectile.Properties.Type is ProjectileType.CreepWizBlue or ProjectileType.CreepWizRed)
            PlayEffectStatic(projectile.Transform.Position, Projectile_Orb_Hit, startSizeMultiplier: SizeOf(projectile.Properties));
    }
}
