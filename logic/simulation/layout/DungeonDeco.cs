/*
 * Holds the state of one placed decoration: its hit points, its turn and the lights and particles
 * it carries. TryInitialize gathers the children and the original rotation once, and the refresh
 * methods call it first, so they also work before OnCreate. RefreshRotation and RefreshLights then
 * apply the room's random source and mood. Whether it can break follows from the configuration of
 * its category.
 */
using Engine;

namespace GameLogic;

/// <summary>A light that a decoration carries. The room's mood gives it its colour, unless it keeps its own.</summary>
public interface IDecoLight
{
    Color Color { get; set; }
    bool LockColor { get; }
    float LightIntensity { get; set; }
    bool LockIntensity { get; }
    void SetVisible(bool visible);
}

/// <summary>A decoration that stands in the room and may break.</summary>
public sealed class DungeonDeco : Component
{
    readonly List<IDecoLight> m_lights = [];
    readonly List<ParticleSystem> m_particleSystems = [];
    Quaternion m_origLocalRotation;
    Color m_activeColor;
    float m_activeIntensity;
    bool m_initialized;

    public Transform Tm => Transform;

    /// <summary>In degrees, the steps in which it may be turned; 0 keeps it as it is.</summary>
    public int RandomRotationGranularity { get; set; }
    public List<MarkerSpawnPointSpectator> SpectatorSpawnpoints { get; } = [];
    public string DecoAssetId { get; set; }
    public DungeonIsland AttachedToIsland { get; set; }
    public Direction Direction { get; set; }
    public DungeonDecoCategoryType DecoCategoryType { get; set; }
    public SphereCollider TriggerCollider { get; set; }
    public double CurrentHp { get; set; }

    /// <summary>
    /// What cannot be destroyed has a maximum of 0 and starts with 0 hit points; the second test
    /// keeps it from counting as broken.
    /// </summary>
    public bool IsBroken => CurrentHp <= 0 && GetMaxHp() > 0;
    public bool IsWall => GetConfig().IsWall;
    public bool IsRemovableWall => GetConfig().IsRemovableWall;

    public void TryInitialize()
    {
        if (m_initialized) return;
        m_initialized = true;

        Object.GetAllInChildren(m_lights, Search.All);
        Object.GetAllInChildren(m_particleSystems, Search.All);
        Object.GetAllInChildren(SpectatorSpawnpoints, Search.AsIfActive);
        m_origLocalRotation = Tm.LocalRotation;
        // Reads the category of this moment; if DecoCategoryType changes later, CurrentHp stays as
        // it is until CleanUpForReuse or a direct write.
        CurrentHp = GetMaxHp();
    }

    public ConfigDecos.DecoConfig GetConfig() => ConfigDecos.GetDecoConfig(DecoCategoryType);
    public double GetMaxHp() => GetConfig().CanBeDestroyed ? 1 : 0;
    public float GetRadius() => 0.5f;
    public Color GetActiveColor() => m_activeColor;
    public float GetActiveIntensity() => m_activeIntensity;
    public void CleanUpForReuse() => CurrentHp = GetMaxHp();

    public void RefreshRotation(IRandom rand)
    {
        TryInitialize();
        if (RandomRotationGranularity < 0) Log.Error($"Only positive rotation values supported: {Object.Name}", Object);
        // With 0 nothing is drawn from the random source, so changing a granularity to or from 0
        // shifts the later draws of the same seed.
        if (RandomRotationGranularity <= 0) return;

        var steps = rand.Range(0, 360 / RandomRotationGranularity + 1);
        // Turned from the original rotation, not the present one, so repeated calls do not add up.
        // With a granularity of 90, step 1 gives 90 degrees and step 3 gives 270.
        Tm.LocalRotation = Rotations.Euler(0, steps * RandomRotationGranularity, 0) * m_origLocalRotation;
    }

    public void RefreshLights(Color color, float intensity)
    {
        TryInitialize();
        var visible = intensity > 0;
        foreach (var light in m_lights)
        {
            if (!light.LockColor) light.Color = color;
            // A light with locked intensity keeps its visibility too, even when the room's
            // intensity is 0; the particle systems below follow the room regardless.
            if (light.LockIntensity) continue;
            light.LightIntensity = intensity;
            light.SetVisible(visible);
        }
        foreach (var system in m_particleSystems) system.Object.ActiveSelf = visible;
        (m_activeColor, m_activeIntensity) = (color, intensity);
    }

    protected override void OnCreate() => TryInitialize();
}
