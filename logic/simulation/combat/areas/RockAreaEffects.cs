/*
 * Sends rocks straight up out of the ground, at random places, in a cone or in a ring. The base
 * class throws one rock from a given point. The random kind calls it on its own rhythm, while the
 * two wave kinds share a timer and a counter that give the distance of each wave and hand it to
 * RaiseWave, where it is spread over angles and goes back to Raise rock by rock. OnInitialize
 * resets timer and counter, so a new use starts again with the first wave.
 */
using Engine;

namespace GameLogic;

/// <summary>Ground out of which rocks rise.</summary>
public abstract class RockAreaEffect<T> : AreaEffect<T> where T : struct
{
    protected void Raise(Vector3 from, Projectile.ProjectileProperties rock) =>
        Projectile.Throw(OwningCharacter, new ProjectilePath.Vector { Direction = Vector3.UnitY, SpawnWorlPt = from }, rock);
}

/// <summary>Anywhere in a circle, one by one.</summary>
public sealed class RockConcentrationAreaEffect : RockAreaEffect<RockConcentrationAreaEffect.CustomProperties>
{
    public struct CustomProperties
    {
        public Projectile.ProjectileProperties ProjectileProperties;

        /// <summary>Seconds between two rocks.</summary>
        public float ProjectileSpawnRate;
        public float Radius;
    }

    Rhythm m_rocks;

    [AreaEffectKind(AreaEffectType.RockConcentration)] static AreaEffect Make() => new RockConcentrationAreaEffect();

    protected override void OnInitialize()
    {
        base.OnInitialize();
        m_rocks = new(0);
    }

    protected override void OnFixedUpdate(float dt)
    {
        // IsDue is asked once in a step, so no more than one rock rises per step, however short
        // ProjectileSpawnRate is.
        if (!m_rocks.IsDue(dt, Own.ProjectileSpawnRate)) return;

        var place = Chance.InDisc() * Own.Radius;
        // The disc is flat: its Y becomes the Z of the world, and the rock starts at the height of
        // the area.
        Raise(Tm.Position + new Vector3(place.X, 0, place.Y), Own.ProjectileProperties);
    }
}

/// <summary>In waves, each further out than the last.</summary>
public abstract class RockWavesAreaEffect<T> : RockAreaEffect<T> where T : struct
{
    int m_waveCounter;
    Rhythm m_waves;

    /// <summary>Where the first and the last wave rise, how many waves there are, and the seconds between them.</summary>
    protected abstract (float Start, float End, int Count, float Interval) Waves { get; }
    protected abstract void RaiseWave(float distance);

    protected override void OnInitialize()
    {
        base.OnInitialize();
        (m_waveCounter, m_waves) = (0, new(0));
    }

    protected override void OnFixedUpdate(float dt)
    {
        var (start, end, count, interval) = Waves;
        // A count of 0 gives no wave at all. After the last wave the steps do nothing more; the
        // effect does not end itself here.
        if (m_waveCounter >= count || !m_waves.IsDue(dt, interval)) return;

        // From 2 to 8 in four waves gives 2, 4, 6 and 8. A single wave rises at the start, which
        // also avoids a division by zero.
        RaiseWave(count > 1 ? start + (end - start) / (count - 1) * m_waveCounter : start);
        m_waveCounter++;
    }

    protected void Raise(Vector3 forward, float degrees, float distance, in Projectile.ProjectileProperties rock)
    {
        var direction = Vector3.Transform(forward, Rotations.Euler(0, degrees, 0));
        // Without its height the direction stays level, so a tilted forward vector does not lift
        // or sink the rocks.
        Raise(Tm.Position + PhysicsUtil.Direction(Vector3.Zero, direction.ToXzVector3()) * distance, rock);
    }
}

public sealed class RockConeAreaEffect : RockWavesAreaEffect<RockConeAreaEffect.CustomProperties>
{
    public struct CustomProperties
    {
        public float StartDistance;
        public float EndDistance;

        /// <summary>In each wave.</summary>
        public int ProjectileCount;
        public Projectile.ProjectileProperties ProjectileProperties;
        public float ConeArcDegrees;
        public int WaveCount;
        public float WaveInterval;
    }

    Vector3 m_direction;

    [AreaEffectKind(AreaEffectType.RockCone)] static AreaEffect Make() => new RockConeAreaEffect();

    protected override (float, float, int, float) Waves => (Own.StartDistance, Own.EndDistance, Own.WaveCount, Own.WaveInterval);

    protected override void OnInitialize()
    {
        base.OnInitialize();
        // Kept from the start, so later waves go the same way even when the owner has turned.
        m_direction = OwningCharacter.Facing;
    }

    protected override void RaiseWave(float distance)
    {
        var step = Own.ConeArcDegrees / Own.ProjectileCount;
        // The fan is centred on the direction: 90 degrees and three rocks give a step of 30 and
        // angles of -30, 0 and 30, so the outer rocks stand half a step inside the arc. A single
        // rock goes straight ahead. The 2f keeps the half for even counts.
        for (var i = 0; i < Own.ProjectileCount; i++) Raise(m_direction, step * (i - (Own.ProjectileCount - 1) / 2f), distance, Own.ProjectileProperties);
    }
}

public sealed class RockRingAreaEffect : RockWavesAreaEffect<RockRingAreaEffect.CustomProperties>
{
    public struct CustomProperties
    {
        public float EndRadius;
        public Projectile.ProjectileProperties ProjectileProperties;

        /// <summary>In each wave.</summary>
        public int ProjectileCount;
        public float StartRadius;
        public int WaveCount;
        public float WaveInterval;
    }

    [AreaEffectKind(AreaEffectType.RockRing)] static AreaEffect Make() => new RockRingAreaEffect();

    protected override (float, float, int, float) Waves => (Own.StartRadius, Own.EndRadius, Own.WaveCount, Own.WaveInterval);

    protected override void RaiseWave(float distance)
    {
        // Four rocks stand at 0, 90, 180 and 270 degrees from the forward direction. Their number
        // is the same in each wave, so the gaps widen with the distance.
        for (var i = 0; i < Own.ProjectileCount; i++) Raise(Tm.Forward, 360f / Own.ProjectileCount * i, distance, Own.ProjectileProperties);
    }
}
