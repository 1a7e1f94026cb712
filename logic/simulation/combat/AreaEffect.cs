using Engine;

namespace GameLogic;

static partial class Binder
{
    public static TypedObjectPool<AreaEffect, AreaEffectType> AreaEffectPool { get; set; }
}

partial class EventBus
{
    public partial void AreaEffectExecutionMidpoint(AreaEffect areaEffect, AreaEffectExecutionParameters executionParameters);
}

public struct AreaEffectExecutionParameters
{
    /// <summary>May be none.</summary>
    public Character TargetCharacter;
}

/// <summary>Something that acts on all who stand in its place.</summary>
public partial class AreaEffect : Component, IPoolable
{
    public int Id { get; set; }
    public AreaEffectType Type { get; set; }

    /// <summary>May be none.</summary>
    public Character OwningCharacter { get; set; }
    public AreaEffectProperties Properties { get; set; }

    /// <summary>Characters that died of it.</summary>
    public int KillCounter { get; set; }

    /// <summary>From 0 to 1, how strong it looks.</summary>
    public float Intensity { get; set; }
    public Transform Tm => Transform;

    public Vector3 GetDangerZoneCenter() => Tm.Position;

    /// <summary>Sets an effect from the pool up in the room.</summary>
    public void Initialize(Character owner, Vector3 spawnWorldPt, AreaEffectProperties props) { }

    public void Destroy()
    {
        Binder.GameState.ActiveDungeon?.ActiveRoom?.ActiveAreaEffects.Remove(this);
        Object.Destroy();
    }

    public virtual void CleanUpForReuse() { }
}
