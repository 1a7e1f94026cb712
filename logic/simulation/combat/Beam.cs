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

    /// <summary>-1 while it rests in the pool.</summary>
    public int Id { get; set; } = -1;
    public bool IsActive => Id != -1;
    public BeamProperties Properties { get; set; }
    public int KillCounter { get; set; }
    public Vector3 CurrentBeamStartWorldPt { get; set; }
    public Vector3 CurrentBeamEndWorldPt { get; set; }
    public float AutoDestroyTimer { get; set; }
    public float DamagePerHitMultiplier { get; set; } = 1;
    public float RadiusMultiplier { get; set; } = 1;
    public float Radius => Properties.RadiusBase * RadiusMultiplier;
    public Character OwningCharacter { get; set; }
    public Character IntermediateSourceCharacter { get; set; }
    public Character FixedTargetCharacter { get; set; }
    public Beam ParentBeam { get; set; }

    public void Spawn(Character owner, BeamProperties props, Character fixedTargetCharacter = null, Character intermediateSourceCharacter = null) { }
    public void RefreshBeamPosition() { }

    /// <summary>The next blow comes in so many seconds.</summary>
    public void ResetContactTimer(float seconds) { }
    public Character GetPrimaryTarget() => FixedTargetCharacter;
    public Vector3 GetStartPosition() => CurrentBeamStartWorldPt;
    public Vector3 GetEndPosition() => CurrentBeamEndWorldPt;

    public void Destroy()
    {
        Binder.GameState.ActiveDungeon?.ActiveRoom?.ActiveBeams.Remove(this);
        Object.Destroy();
    }

    public void CleanUpForReuse() { }
}

public sealed class BeamProvider(int layer) : ComponentProvider<Beam>("Beam", layer);
