using Engine;

namespace GameLogic;

static partial class Binder
{
    public static ObjectPool<Beam> BeamPool { get; set; }
}

/// <summary>A ray that strikes for as long as it is held.</summary>
public sealed partial class Beam : Component, IPoolable
{
    public struct BeamProperties
    {
        public BeamType Type;
        public float RadiusBase;
        public float SpawnHeight;
        public float SpawnDistance;
        public double DamagePerHitBase;
        public float DamageTickInterval;
        public bool CanCriticalHit;
        public SkillType FromSkill;
        public bool FromWeapon;
        public bool FriendlyFireEnabled;

        /// <summary>It follows its owner's target when it has none of its own.</summary>
        public bool AutoTargetCharacter;
        public float DefaultRange;
        public bool HitSecondaryTargets;

        /// <summary>NONE takes that of the skill or the owner.</summary>
        public ElementType Element;
    }

    const int Victims = Layers.RegularCharactersLayerMask | Layers.ToyLayerMask;
    const int INACTIVE_ID = -1;
    const float EndHeight = 0.75f;

    /// <summary>Seconds that a beam lives unless whoever holds it renews its timer.</summary>
    public const float AUTO_DESTROY_CHECK_INTERVAL = 0.25f;

    static readonly Contact[] s_contacts = new Contact[64];
    static int s_count;

    float m_contactTimer;
    int m_parentId;

    /// <summary>-1 while it rests in the pool.</summary>
    public int Id { get; set; } = INACTIVE_ID;
    public bool IsActive => Id != INACTIVE_ID;
    public BeamProperties Properties { get; set; }

    /// <summary>Characters that died of it.</summary>
    public int KillCounter { get; set; }
    public Vector3 CurrentBeamStartWorldPt { get; set; }
    public Vector3 CurrentBeamEndWorldPt { get; set; }

    /// <summary>At 0 the beam ends.</summary>
    public float AutoDestroyTimer { get; set; }
    public float DamagePerHitMultiplier { get; set; } = 1;
    public float RadiusMultiplier { get; set; } = 1;
    public float Radius => Properties.RadiusBase * RadiusMultiplier;
    public Character OwningCharacter { get; set; }

    /// <summary>From whom it goes on, as a link of a chain. May be null, as the target and the parent.</summary>
    public Character IntermediateSourceCharacter { get; set; }
    public Character FixedTargetCharacter { get; set; }

    /// <summary>It ends with that one.</summary>
    public Beam? ParentBeam
    {
        get;
        set => (field, m_parentId) = (value, value?.Id ?? INACTIVE_ID);
    }

    /// <summary>Takes a beam from the pool and lights it. It goes out at once unless its timer is renewed in each step.</summary>
    public static Beam Cast(Character owner, BeamProperties props, Character? fixedTargetCharacter = null, Character? intermediateSourceCharacter = null)
    {
        var beam = Binder.BeamPool.GetObject();
        beam.Object.ActiveSelf = true;
        beam.Spawn(owner, props, fixedTargetCharacter, intermediateSourceCharacter);
        return beam;
    }

    /// <summary>Whoever calls also makes its object active.</summary>
    public void Spawn(Character owner, BeamProperties props, Character? fixedTargetCharacter = null, Character? intermediateSourceCharacter = null)
    {
        (Id, OwningCharacter, Properties) = (s_count++, owner, props);
        AttackPerks.CountAttack(owner);
        (AutoDestroyTimer, DamagePerHitMultiplier, RadiusMultiplier) = (AUTO_DESTROY_CHECK_INTERVAL, 1, 1);
        (IntermediateSourceCharacter, FixedTargetCharacter) = (intermediateSourceCharacter, fixedTargetCharacter);
        Binder.GameState.ActiveDungeon.ActiveRoom.ActiveBeams.Add(this);
        RefreshBeamPosition();
        m_contactTimer = props.DamageTickInterval / 2;
        Binder.EventBus.BeamSpawned(this);
    }

    public void Destroy()
    {
        if (!IsActive) return;

        Binder.EventBus.BeamPreDestroy(this);
        Binder.GameState.ActiveDungeon?.ActiveRoom?.ActiveBeams.Remove(this);
        Binder.BeamPool.ReturnObject(this);
    }

    public void CleanUpForReuse()
    {
        (OwningCharacter, IntermediateSourceCharacter, FixedTargetCharacter, ParentBeam) = (null, null, null, null);
        (Id, Properties, KillCounter, m_contactTimer) = (INACTIVE_ID, default, 0, 0);
    }

    /// <summary>The next blow comes in so many seconds.</summary>
    public void ResetContactTimer(float seconds) => m_contactTimer = seconds;

    public Character? GetPrimaryTarget() =>
        OwningCharacter == null ? null : FixedTargetCharacter ?? (Properties.AutoTargetCharacter ? OwningCharacter.TargetCharacter : null);

    public void RefreshBeamPosition() => (CurrentBeamStartWorldPt, CurrentBeamEndWorldPt) = (GetStartPosition(), GetEndPosition());

    public Vector3 GetStartPosition()
    {
        var from = IntermediateSourceCharacter?.Position
            ?? (OwningCharacter is { } owner ? owner.Position + owner.PhysicsBody.Tm.Forward * Properties.SpawnDistance : Vector3.Zero);
        return from + Vector3.UnitY * Properties.SpawnHeight;
    }

    /// <summary>Its target, or straight ahead.</summary>
    public Vector3 GetEndPosition()
    {
        if ((IntermediateSourceCharacter ?? OwningCharacter) is not { } anchor) return Vector3.Zero;

        var to = GetPrimaryTarget()?.Position ?? anchor.Position + anchor.PhysicsBody.Tm.Forward * Properties.DefaultRange;
        return to + Vector3.UnitY * EndHeight;
    }

    protected override void OnEnable() => Hear(On.SkillBuildupCompleted, OnSkillBuildupCompleted);

    /// <summary>Some skills shake it off.</summary>
    void OnSkillBuildupCompleted(Character character, SkillType skillType, SkillExecutionParameters executionParameters)
    {
        if (IsActive && character == GetPrimaryTarget() && ConfigGameplay.GetSharedSkillConfig(skillType, character)?.DisengagesBeamsAndProjectiles == true) Destroy();
    }

    protected override void OnFixedStep()
    {
        if (!IsActive) return;

        AutoDestroyTimer -= Time.FixedStep;
        if (AutoDestroyTimer <= 0 || OwningCharacter == null || ParentBeam is { } parent && parent.Id != m_parentId
            || IntermediateSourceCharacter is { IsDead: true } || FixedTargetCharacter is { IsDead: true })
        {
            Destroy();
            return;
        }
        RefreshBeamPosition();
        if (m_contactTimer <= 0)
        {
            m_contactTimer = Properties.DamageTickInterval;
            Sweep();
        }
        if (m_contactTimer > 0) m_contactTimer -= Time.FixedStep;
    }

    void Sweep()
    {
        var (start, end) = (CurrentBeamStartWorldPt, CurrentBeamEndWorldPt);
        var length = Vector3.Distance(OwningCharacter.Position, end) + OwningCharacter.GetRadius();
        var count = Physics.SphereSweepAll(start, Radius, PhysicsUtil.Direction(start, end), length, Victims, s_contacts);
        // A blow can end the beam.
        for (var i = 0; i < count && IsActive; i++) TryContact(s_contacts[i].Collider);
    }
}

public sealed class BeamProvider(int layer) : ComponentProvider<Beam>("Beam", layer)
{
    [LogicService(LogicStep.Beams)] static void Make(Transform parent) => Binder.BeamPool = ObjectPoolUtils.PoolFor(new BeamProvider(Layers.PROJECTILES), 64);
}
