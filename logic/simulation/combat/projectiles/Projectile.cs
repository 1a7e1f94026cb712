/*
 * Carries a pooled projectile from its throw to its return to the pool. Throw takes one out, and
 * Initialize fills it, starts its path and lists it in the active room. Each fixed step then runs
 * the timers and lets the path move it, while the trigger callbacks pass colliders through
 * AcceptsContact on to OnContact. A path in m_activePath marks it as in flight: stepping, contacts
 * and Destroy do nothing without one, and CleanUpForReuse clears it.
 */
using Engine;

namespace GameLogic;

static partial class Binder
{
    public static ObjectPool<Projectile> ProjectilePool { get; set; }
}

/// <summary>Something that flies and strikes.</summary>
public sealed partial class Projectile : Component, IPoolable, ITriggerEnter, ITriggerStay, ITriggerExit
{
    /// <summary>
    /// INVISIBLE_BUT_ATTACKABLE is the number of a layer and must be shifted into a bit; the other
    /// three are masks already.
    /// </summary>
    const int Victims = Layers.AllCharactersLayerMask | 1 << Layers.INVISIBLE_BUT_ATTACKABLE | Layers.ToyLayerMask | Layers.DecoLayerMask;
    const float ReturnHeight = 0.75f, ReturnDuration = 0.5f;
    static int s_count;

    readonly ManualTimer m_contactStepTimer = new();
    /// <summary>
    /// What it has struck so far. It bars repeated contacts where they must be unique, and
    /// CalculateDamage takes a set that is not empty as the sign of a later contact.
    /// </summary>
    readonly HashSet<Collider> m_contacts = [];
    /// <summary>
    /// Both count down in seconds. The delay simply runs on below zero, where it no longer holds
    /// contacts back.
    /// </summary>
    float m_lifetimeTimer, m_contactDelayTimer;
    int m_contactCounter, m_groundTouches;
    bool m_hasStruckGround;
    IProjectilePath m_activePath;

    public int Id { get; set; }

    /// <summary>May be none, when the shooter has died.</summary>
    public Character OwningCharacter { get; set; }
    public ProjectileProperties Properties { get; set; }
    public SphereCollider SphereCollider { get; private set; }
    public Body Rigidbody { get; private set; }

    /// <summary>Characters that died of it.</summary>
    public int KillCounter { get; set; }

    /// <summary>It is the copy that flies back.</summary>
    public bool IsOnReturn { get; set; }

    /// <summary>Where it will strike.</summary>
    public Vector3 GetDangerZoneCenter() => m_activePath is ProjectilePath.Curve curve ? curve.TargetWorldPt : Transform.Position;

    /// <summary>In seconds.</summary>
    public float GetLifetime() => Properties.MaxLifetime - m_lifetimeTimer;
    public IProjectilePath GetActivePath() => m_activePath;

    /// <summary>Takes a projectile from the pool and sets it on its way.</summary>
    public static Projectile Throw(Character owner, IProjectilePath path, ProjectileProperties props)
    {
        var projectile = Binder.ProjectilePool.GetObject();
        projectile.Object.ActiveSelf = true;
        projectile.Initialize(owner, path, props);
        return projectile;
    }

    /// <summary>Whoever calls also makes its object active.</summary>
    public void Initialize(Character owner, IProjectilePath path, ProjectileProperties props)
    {
        (Id, OwningCharacter, Properties) = (s_count++, owner, props);
        SphereCollider.Radius = props.ProjectileRadius;
        // With IgnoreNonGroundContacts and ContactsWithGround both set, it senses the ground
        // alone; with the first and not the second, the mask is 0 and it senses nothing.
        SphereCollider.SensedLayers = (props.IgnoreNonGroundContacts ? 0 : Victims) | (props.ContactsWithGround ? Layers.GroundLayerMask : 0);
        SphereCollider.Enabled = true;
        m_contactStepTimer.Initialize(props.ContactStepInterval);
        (m_contactCounter, m_lifetimeTimer, m_contactDelayTimer) = (0, props.MaxLifetime, props.ContactDelay);
        (m_groundTouches, m_hasStruckGround) = (0, false);
        m_contacts.Clear();
        m_activePath = path;
        // Owner and properties must be set by now, since paths read the speed from them here. The
        // room and the listeners come after, and so meet a projectile that is already in its
        // place.
        path.Start(this);
        Binder.GameState.ActiveDungeon.ActiveRoom.ActiveProjectiles.Add(this);
        Binder.EventBus.ProjectileSpawned(this);
    }

    /// <param name="onGameplayAction">It ended by what it did, not because the room is cleared.</param>
    public void Destroy(bool onGameplayAction)
    {
        // One blow can lead here twice, as when it ends the fight and the room is cleared. Without
        // this check the same object could go back to the pool a second time.
        if (m_activePath == null) return;

        // Has to come before the return to the pool, because the copy takes its start, properties
        // and contacts from this one. A copy on its return does not fly back again, and without a
        // living owner there is nowhere to go.
        if (onGameplayAction && Properties.Return && !IsOnReturn && OwningCharacter is { IsDead: false }) FlyBack();
        Binder.EventBus.ProjectilePreDestroy(this);
        Binder.GameState.ActiveDungeon?.ActiveRoom?.ActiveProjectiles.Remove(this);
        Binder.ProjectilePool.ReturnObject(this);
    }

    public void CleanUpForReuse()
    {
        (Id, OwningCharacter, m_activePath, KillCounter, IsOnReturn) = (0, null, null, 0, false);
        // Curve and Follow make the body kinematic, while Vector flies by its velocity, so the
        // next user must find this switched off.
        SphereCollider.Enabled = Rigidbody.IsKinematic = false;
        Rigidbody.Velocity = Vector3.Zero;
    }

    /// <summary>Whom it follows is gone from the fight, or out of its sight.</summary>
    internal void Disengage(Character character) => m_activePath?.TryDisengage(character.PhysicsBody.Tm, character.Position);

    internal void Launch(Vector3 from, Vector3 velocity)
    {
        Transform.Position = from;
        FlyAlong(velocity);
    }

    internal void FlyAlong(Vector3 velocity)
    {
        Rigidbody.Velocity = velocity;
        // A vector of no length has no direction to face. The limit is on the squared length, so
        // it stands for a speed of 0.00001.
        if (velocity.LengthSquared() > 1e-10f) Transform.Forward = velocity;
    }

    protected override void OnCreate()
    {
        Rigidbody = Object.Add<Body>();
        SphereCollider = Object.Add(new SphereCollider { IsTrigger = true, Enabled = false });
    }

    protected override void OnEnable() => Hear(On.SkillBuildupCompleted, OnSkillBuildupCompleted);

    void OnSkillBuildupCompleted(Character character, SkillType skillType, SkillExecutionParameters executionParameters)
    {
        // It matters only to paths that have their own TryDisengage; the default one does nothing.
        if (ConfigGameplay.GetSharedSkillConfig(skillType, character)?.DisengagesBeamsAndProjectiles == true) Disengage(character);
    }

    protected override void OnFixedStep()
    {
        if (m_activePath == null) return;

        // A timer that has run out stays idle until the next step comes by here. The triggers in
        // between thus all find the contact due, and several victims can be struck in the same
        // step.
        if (Properties.ContactStepInterval > 0 && m_contactStepTimer.Idle) m_contactStepTimer.Reset();
        m_contactStepTimer.Tick(Time.FixedStep);
        m_lifetimeTimer -= Time.FixedStep;
        m_contactDelayTimer -= Time.FixedStep;

        // The ground is looked for only under RequireGroundTouch. Once either reason holds, the
        // path is not moved any more.
        var hasEnded = m_lifetimeTimer <= 0 || Properties.RequireGroundTouch && !PhysicsUtil.IsAboveGround(Transform.Position);
        if (!hasEnded) m_activePath.Update(this, Time.FixedStep, out hasEnded);
        if (hasEnded) Destroy(onGameplayAction: true);
    }

    void FlyBack()
    {
        // The duration is fixed, so the speed of the projectile plays no part. From a distance of
        // 4 the bow rises 3 above its higher end and still takes half a second.
        var copy = Throw(OwningCharacter, new ProjectilePath.Follow
        {
            Height = ReturnHeight * Vector3.Distance(Transform.Position, OwningCharacter.Position),
            CustomTravelDuration = ReturnDuration,
            SpawnWorlPt = Transform.Position,
            Target = OwningCharacter,
            Easing = Easing.Function.SMOOTHSTEP,
            TargetPosition = static owner => owner.ShootingMarkers?.OffHand ?? owner.Position + Vector3.UnitY,
        }, Properties);
        // From now on AcceptsContact refuses any character, toy or deco in the set copied below.
        // If the throw struck something, that set is not empty, so DamageModifierAfterFirstContact
        // applies from the first blow on the way back.
        copy.IsOnReturn = true;
        // It starts in whom it has just struck.
        copy.m_contacts.UnionWith(m_contacts);
    }

    public void OnTriggerEnter(Collider other)
    {
        // What is fast may have left the next time.
        if (Properties.ContactStepInterval > 0) OnTriggerStay(other);
        else if (other.Object.Layer == Layers.GROUND) OnGroundEnter(other);
        else if (AcceptsContact(other)) OnContact(other);
    }

    public void OnTriggerExit(Collider other)
    {
        // Over two pieces the count goes 1, 2, then 1, 0 on leaving, and only at 0 may the ground
        // be struck anew. Stepped contacts do not count on entering, so the count can fall below
        // zero here and is set back.
        if (other.Object.Layer == Layers.GROUND && --m_groundTouches <= 0) (m_groundTouches, m_hasStruckGround) = (0, false);
    }

    /// <summary>A floor is made of many pieces; who lands on several at once strikes once.</summary>
    void OnGroundEnter(Collider ground)
    {
        // Counted even when the contact is refused, because the exit will be counted too. A touch
        // refused during the contact delay leaves the flag unset, so the next piece can still
        // strike.
        m_groundTouches++;
        if (m_hasStruckGround || !AcceptsContact(ground)) return;
        m_hasStruckGround = true;
        OnContact(ground);
    }

    public void OnTriggerStay(Collider other)
    {
        // Without an interval no step is ever due here: the contact came on entering, and staying
        // brings only the continuous effects.
        var isStepDue = Properties.ContactStepInterval > 0 && m_contactStepTimer.Idle;
        if (!isStepDue && !Properties.HasContinuousEffects || !AcceptsContact(other)) return;

        if (Properties.HasContinuousEffects) ApplyContinuousEffects(other);
        if (isStepDue) OnContact(other);
    }

    /// <summary>
    /// The order of the tests matters. Ground that counts is accepted first, so it needs no owner
    /// and may be struck again. An exclusive target is then settled by its transform alone, before
    /// owner, death or friendship are looked at. Whatever is left needs an owner.
    /// </summary>
    bool AcceptsContact(Collider other)
    {
        if (m_activePath == null || m_contactDelayTimer > 0) return false;

        var isGround = other.Object.Layer == Layers.GROUND;
        if (isGround && Properties.ContactsWithGround) return true;
        if (Properties.IgnoreNonGroundContacts || !isGround && (Properties.RequireUniqueNonGroundContacts || IsOnReturn) && m_contacts.Contains(other)) return false;
        if (m_activePath.TryGetExclusiveTargetTm(out var onlyTarget)) return onlyTarget == other.Transform;
        if (OwningCharacter is not { } owner) return false;
        // Decos and toys can be struck only when a hero has thrown it.
        if (CharacterOf(other) is not { } character) return owner.IsHero && (other.Object.Layer == Layers.DECOS || ToyOf(other) != null);

        return !character.IsDead && character.CanBeAttacked && (Properties.FriendlyFire || !character.IsFriendlyTowards(owner, ignoreTemporaryConditions: true));
    }

    static Character CharacterOf(Collider collider) => collider.Object.Get<PhysicsBody>()?.AttachedCharacter;
    static Toy ToyOf(Collider collider) => collider.Object.Get<ToyPhysicsBody>()?.AttachedToy;
}

public sealed class ProjectileProvider(int layer) : ComponentProvider<Projectile>("Projectile", layer)
{
    /// <summary>
    /// Throw and Destroy use this pool, so it has to be made before the first throw.
    /// </summary>
    [LogicService(LogicStep.Projectiles)] static void Make(Transform parent) => Binder.ProjectilePool = ObjectPoolUtils.PoolFor(new ProjectileProvider(Layers.PROJECTILES), 64);
}
