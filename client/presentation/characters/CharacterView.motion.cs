namespace View;

// The figure goes where the body goes, a little softer, and leaps while the body slides along the ground.
partial class CharacterView : IShootingMarkers
{
    const float BODY_FOLLOW_RATE = 18, LiftRoundness = 0.1f, PetLeap = 0.3f;

    float m_lastTargetScale = 1, m_scaleFrom = 1, m_scaleTime, m_scaleDuration;
    Transform? m_shadow;
    Vector3 m_shadowPlace;

    /// <summary>How high the ground is for one who leaps: 0 or less.</summary>
    float m_ground;

    // A leap, or a lift that hangs in the air; none while its duration is 0.
    float m_leapTime, m_leapDuration, m_leapHeight;
    bool m_isLift;

    Vector3? IShootingMarkers.Projectile => FromHere(ProjectileSpawnpoint);
    Vector3? IShootingMarkers.AlternateProjectile => FromHere(AlternateProjectileSpawnpoint);
    Vector3? IShootingMarkers.Beam => FromHere(BeamSpawnpoint);
    Vector3? IShootingMarkers.OffHand => AccessorySockets?.GetValueOrDefault(AccessorySocketType.WeaponOffhand)?.Position;

    Vector3? FromHere(Transform? marker) => marker == null ? null : Transform.InversePoint(marker.Position);

    /// <summary>Once each frame, before cameras and effects look where the figure is.</summary>
    public void Follow(float step)
    {
        if (Character is not { } character || IsMenuView) return;

        ApplyFlashColor(character);
        Grow();
        if (character.IsDead)
        {
            FollowFlight(step);
            return;
        }

        var body = character.PhysicsBody.Tm;
        var share = Math.Clamp(step * BODY_FOLLOW_RATE, 0, 1);
        Transform.Position = Vector3.Lerp(Transform.Position, m_leapDuration > 0 ? body.Position with { Y = Height(step) } : body.Position, share);
        StayOnGround((body.Position.Y - Transform.Position.Y) / Transform.LocalScale.Y);
        if (!ConfigCharacters.ViewRotationDisabled.Contains(CharacterAsset))
            Transform.Rotation = Quaternion.Slerp(Transform.Rotation, body.Rotation, character.ExternallyControlled ? MathF.Min(1, 2 * share) : share);
        FollowBlow(step);
        FollowTwirl(step);
    }

    /// <summary>Its shadow, and what tells the player's hero from others, don't leap with it.</summary>
    void StayOnGround(float ground)
    {
        if (ground == m_ground) return;

        m_ground = ground;
        if (m_shadow != null) m_shadow.LocalPosition = m_shadowPlace + Vector3.UnitY * ground;
        if (m_heroMark != null) m_heroMark.Transform.LocalPosition = Vector3.UnitY * ground;
        if (m_petMark != null) m_petMark.Transform.LocalPosition = Vector3.UnitY * ground;
    }

    /// <summary>Appears where its body is.</summary>
    public void Place(float scale)
    {
        (Transform.Position, Transform.Rotation) = (Character!.PhysicsBody.Tm.Position, Character.PhysicsBody.Tm.Rotation);
        Transform.LocalScale = new(scale);
        (m_lastTargetScale, m_scaleDuration) = (scale, 0);
    }

    public void Scale(float target, float seconds)
    {
        if (target == m_lastTargetScale) return;

        (m_lastTargetScale, m_scaleFrom, m_scaleTime, m_scaleDuration) = (target, Transform.LocalScale.X, 0, seconds);
        if (seconds <= 0) Transform.LocalScale = new(target);
    }

    void Grow()
    {
        if (m_scaleTime >= m_scaleDuration) return;

        m_scaleTime = MathF.Min(m_scaleTime + Time.RealStep, m_scaleDuration);
        Transform.LocalScale = new(m_scaleFrom + (m_lastTargetScale - m_scaleFrom) * Easing.Apply(m_scaleTime / m_scaleDuration, Easing.Function.OUT_BACK));
    }

    /// <summary>Pets are small: one sees their leaps when they are higher.</summary>
    public void Leap(float seconds, float height) => (m_leapTime, m_leapDuration, m_leapHeight, m_isLift) = (0, seconds, height + (Character is { IsPet: true } ? PetLeap : 0), false);
    public void Lift(float seconds, float height) => (m_leapTime, m_leapDuration, m_leapHeight, m_isLift) = (0, seconds, height, true);

    /// <summary>A leap comes down faster than it went up.</summary>
    float Height(float step)
    {
        m_leapTime += step;
        var progress = m_leapTime / m_leapDuration;
        if (progress >= 1)
        {
            m_leapDuration = 0;
            return 0;
        }
        if (m_isLift) return MathF.Pow(MathF.Sin(MathF.PI * progress), LiftRoundness) * m_leapHeight;
        return MathF.Sin(MathF.PI * MathF.Min(progress > 0.75f ? progress * 1.2f : progress, 1)) * m_leapHeight;
    }

    /// <summary>Of several weapons in one hand it shows one.</summary>
    void ChooseWeapons()
    {
        if (IsHeroAsset) return;

        ChooseAmong("WeaponPrimary");
        ChooseAmong("WeaponOffhand");
    }

    void ChooseAmong(string hand)
    {
        if (ArmatureTm?.FindDeep(hand) is not { Children.Count: > 1 } held) return;

        var chosen = Binder.EngineRandom.Range(0, held.Children.Count);
        for (var i = 0; i < held.Children.Count; i++) held.Children[i].Object.ActiveSelf = i == chosen;
    }
}
