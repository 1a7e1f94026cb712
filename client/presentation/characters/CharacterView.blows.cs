namespace View;

// A blow moves whom it hits: the figure is thrown the way of the blow, leans and is squashed. Its body stays where the fight needs it.
partial class CharacterView
{
    const float Outward = 0.05f, Upright = 0.22f, Way = 0.3f, Lean = 24, Squash = 0.16f;

    /// <summary>How much of it is seen on who is only brushed or is a hero, on champions, and of a critical blow.</summary>
    const float Slight = 0.4f, OnChampion = 0.25f, Critical = 1.6f;

    /// <summary>Who dies of a blow flies off as a white shape.</summary>
    internal const float FlightDuration = 0.05f, FlightWay = 0.8f;

    const float TwirlDuration = 0.6f;

    (Vector3 Position, Quaternion Rotation, Vector3 Scale) m_rest;
    Transform? m_twirled;
    Quaternion m_twirlRest;
    float m_twirlTime = float.MaxValue;
    Vector3 m_blow;
    float m_blowTime = float.MaxValue, m_blowForce, m_flightTime = float.MaxValue;

    public void OnDamaged(in Hit hit)
    {
        m_flash.Begin(hit.From.Cleave ? Slight : 1);
        if (hit.Source is not { } source || hit.From.Buff || Character is not { IsDead: false } character || m_flightTime < FlightDuration) return;

        var force = (hit.From.Cleave || character.IsHero ? Slight : 1) * (character.IsChampion ? OnChampion : 1) * (hit.Critted ? Critical : 1);
        // In the moment of a blow all around are brushed, too.
        if (m_blowTime < Outward && force < m_blowForce) return;

        // Who still leans is thrown on from there.
        m_blowTime = m_blowTime < Upright ? Thrown(m_blowTime) * Outward : 0;
        (m_blow, m_blowForce) = (source.Position.XzVector3DirectionTo(character.Position), force);
    }

    static float Thrown(float time) => time < Outward ? time / Outward : 1 - Easing.Apply((time - Outward) / (Upright - Outward), Easing.Function.SMOOTHSTEP);

    void FollowBlow(float step)
    {
        if (m_blowTime >= Upright || ArmatureTm == null) return;

        m_blowTime += step;
        if (m_blowTime >= Upright)
        {
            StandUpright();
            return;
        }
        var share = Thrown(m_blowTime) * m_blowForce;
        var way = Vector3.Transform(m_blow, Quaternion.Inverse(Transform.Rotation));
        ArmatureTm.LocalPosition = m_rest.Position + way * (share * Way / Transform.LocalScale.X);
        ArmatureTm.LocalScale = m_rest.Scale * new Vector3(1 + share * Squash / 2, 1 - share * Squash, 1 + share * Squash / 2);
        if (way != default) ArmatureTm.LocalRotation = Rotations.About(Vector3.Cross(Vector3.UnitY, way), share * Lean) * m_rest.Rotation;
    }

    void StandUpright()
    {
        if (m_blowTime == float.MaxValue || ArmatureTm == null) return;

        m_blowTime = float.MaxValue;
        (ArmatureTm.LocalPosition, ArmatureTm.LocalRotation, ArmatureTm.LocalScale) = m_rest;
    }

    /// <summary>Twice around in his hand, for want of somebody to strike.</summary>
    internal void TwirlWeapon()
    {
        if (m_twirlTime < TwirlDuration || GetActiveAccessory(ItemType.Weapon) is not { } weapon || weapon.UsesTransformSpringAnimation()) return;

        (m_twirled, m_twirlRest, m_twirlTime) = (weapon.Transform, weapon.Transform.LocalRotation, 0);
    }

    void FollowTwirl(float step)
    {
        if (m_twirlTime >= TwirlDuration) return;

        m_twirlTime += step;
        if (!m_twirled.Exists()) return;

        var share = Easing.Apply(MathF.Min(1, m_twirlTime / TwirlDuration), Easing.Function.SMOOTHSTEP);
        m_twirled!.LocalRotation = m_twirlRest * Rotations.About(Vector3.UnitX, share * 720);
        if (m_twirlTime >= TwirlDuration) m_twirled.LocalRotation = m_twirlRest;
    }

    /// <summary>It vanishes where the blow has sent it.</summary>
    internal void FlyOff(Vector3 killer)
    {
        (m_flightTime, m_blow) = (0, killer.XzVector3DirectionTo(Transform.Position));
        m_flash.Begin();
    }

    void FollowFlight(float step)
    {
        if (m_flightTime >= FlightDuration) return;

        m_flightTime += step;
        Transform.Position += m_blow * (step / FlightDuration * FlightWay);
        if (m_flightTime >= FlightDuration) SetVisibility(false);
    }
}
