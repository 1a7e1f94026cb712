/*
 * Moves the room's camera after its target and shakes it. RoomView calls Follow once a frame; it
 * hands the position to the ultimate mode here or to FollowOtherwise, and each works out a goal
 * that Approach nears by a share. SetCameraModeTarget starts the smoothing over for a new target.
 * FollowBlink runs as a routine that owns the position while it lasts, so Follow leaves it alone
 * then. BeginRun takes up the hero, and EndRun lets go of him.
 */
using System.Collections;

namespace View;

// It goes where the hero goes, a little ahead of him, and shakes when he hits hard.
partial class RoomCamera
{
    const float Running = 1, FovGain = 10, MostExtraFov = 3, BlinkFollowDuration = 0.4f, PaceToFallen = 5;

    CameraShake m_shake = null!;
    Character? m_target;
    Vector3 m_velocityMovingAverage, m_facingMovingAverage, m_towardsBoss;
    Routine? m_blinkRoutine;
    EffectType m_weatherType;
    SceneObject? m_weather;

    /// <summary>For moments in which it must keep up at any price.</summary>
    public bool AggressiveLerping { get; set; }

    public Character? GetCameraModeTarget() => m_target;

    /// <summary>Without a target it stays where it is.</summary>
    public void SetCameraModeTarget(Character? target)
    {
        // Setting the same target again must not wipe the averages, or the camera would lose its
        // lead.
        if (m_target == target) return;
        (m_target, m_velocityMovingAverage, m_facingMovingAverage, m_towardsBoss) = (target, default, default, default);
    }

    /// <summary>Shows a floor from its beginning.</summary>
    internal void BeginRun(ActiveDungeon dungeon)
    {
        Show(dungeon.Mood, dungeon.HasDungeonModifier(DungeonModifierType.Nightmare));
        if (!dungeon.SeamlessTransition) FovAnimator.SetDefaultFov();
        ResetToDefaultOrientationAndTarget(dungeon.PlayerCharacter);
    }

    public void ResetToDefaultOrientationAndTarget(Character? hero)
    {
        if (hero == null) return;

        m_shake.EndShake();
        Orientation = 90;
        LookAt(hero.Position);
        SetCameraModeTarget(hero);
    }

    public void ShowWeather(EffectType weather)
    {
        if (weather == m_weatherType && m_weather.Exists()) return;

        m_weather?.Destroy();
        (m_weather, m_weatherType) = (null, weather);
        if (weather == EffectType.NONE) return;

        // Whirls stand far away.
        WeatherTransform.LocalPosition = new(0, 0, weather.ToString().Contains("Vortex") ? 20 : 12);
        m_weather = AssetUtil.Instantiate(weather, WeatherTransform);
        m_weather.Get<PoolableParticleSystem>()?.ParticleSystem.Play();
    }

    internal void Follow(float step)
    {
        if (GameLogic.Binder.GameState.ActiveDungeon is not { ActiveRoom: { } room, PlayerCharacter: { } hero }) return;

        m_shake.Calm();
        // A dead hero's light stays where he last stood alive. In a blink there is no target, and
        // the glide moves the light instead.
        if (m_target is { IsDead: false }) CustomShaderParameters.HeroLightWorldPos = m_target.Position + s_heroLightWorldPosOffset;
        // A target without a figure, or no target, leaves the camera where it is.
        if (m_blinkRoutine is not { IsRunning: true } && Binder.RoomView!.GetCharacterViewForCharacter(m_target) is { } view)
        {
            if (Mode == CameraMode.Ultimate1) Follow(view, step);
            else FollowOtherwise(view.Character!, step);
        }
        if (ConfigDevice.DeviceQuality >= DeviceQualityType.Med) WatchFighters(room, hero);
        // While time stands still, a shake would not end.
        if (Time.Scale <= TimeSystem.FROZEN_TIMESCALE) m_shake.EndShake();
        else m_shake.Step(step);
    }

    void Follow(CharacterView view, float step)
    {
        if (view.Character!.IsDead)
        {
            // He lies in the middle, and time hardly passes for him.
            Approach(view.Transform.Position with { Y = 0 } + Offset, PaceToFallen * Time.RealStep);
            return;
        }
        // Half new, half old at each call: from rest to a steady 4 it gives 2, 3, 3.5.
        m_velocityMovingAverage = (view.Character.Velocity + m_velocityMovingAverage) / 2;
        var speed = m_velocityMovingAverage.Length();
        LookAhead(view.Character, view.Transform.Forward, speed > Running ? ConfigCamera.CAMERA_ULTIMATE1_RUNNING_SENSITIVITY : ConfigCamera.CAMERA_ULTIMATE1_STATIONARY_SENSITIVITY);
        TakeInBoss(view.Character, step);
        // The height of the figure is dropped, so a leap does not lift the camera.
        var goal = view.Transform.Position with { Y = 0 } + Offset + m_facingMovingAverage * ConfigCamera.CAMERA_ULTIMATE1_DISTANCE_FACTOR + m_towardsBoss;
        var pace = ConfigCamera.CAMERA_ULTIMATE1_FOLLOW_SPEED * (AggressiveLerping ? 2 : 1);
        Approach(goal, pace * step);
        // An animation of the field of view has the say until it ends.
        if (FovAnimator.IsAnimating) return;

        // A speed of 6 at a step of 1/60 widens the view by 1; from 18 on it stays at 3.
        var wanted = FovAnimator.DefaultFov + Math.Clamp(speed * FovGain * step, 0, MostExtraFov);
        var rate = AggressiveLerping ? 10 : speed > Running ? 1 : 0.5f;
        Camera.FieldOfView += (wanted - Camera.FieldOfView) * Math.Clamp(rate * step, 0, 1);
    }

    /// <summary>A boss who strikes from afar is in sight before he does, also where the skills lie over the lower border. In a slim window the hero stays in it.</summary>
    void TakeInBoss(Character hero, float step)
    {
        const float Near = 5, Share = 0.45f, Most = 3.6f, Pace = 2.5f, NearBelow = 3.5f, ShareBelow = 0.55f, RoomAside = 4;

        Vector3 wanted = default;
        if (GameLogic.Binder.GameState.ActiveDungeon?.ActiveRoom is { BossEncounterTriggered: true } room && (room.GetFirstAliveChampion() ?? room.GetFirstAliveElite()) is { } boss)
        {
            var way = (boss.Position - hero.Position) with { Y = 0 };
            var distance = way.Length();
            // A boss 9 away draws the camera (9 - 5) * 0.45 = 1.8 towards him; from 13 on it is
            // 3.6. Beyond Near the distance cannot be zero, so the division holds.
            if (distance > Near) wanted = way * (MathF.Min((distance - Near) * Share, Most) / distance);

            // Down is the level way from the hero to the camera, which is the lower border on the
            // screen. A window of 9 to 16 allows 4 * 9 / 16 = 2.25 sideways.
            var (right, down, most) = (Transform.Right, Unit(Offset with { Y = 0 }), RoomAside * Screen.Width / Screen.Height);
            // A boss 6 straight below gets (6 - 3.5) * 0.55 = 1.375 on top of the 0.45 from above.
            var below = Math.Clamp((Vector3.Dot(way, down) - NearBelow) * ShareBelow, 0, Most);
            wanted = right * Math.Clamp(Vector3.Dot(wanted, right), -most, most) + down * (Vector3.Dot(wanted, down) + below);
        }
        // Without a boss the wish is zero, so the pull eases away.
        m_towardsBoss = Vector3.Lerp(m_towardsBoss, wanted, Math.Clamp(Pace * step, 0, 1));
    }

    /// <summary>Who whirls looks nowhere.</summary>
    void LookAhead(Character target, Vector3 facing, float share)
    {
        if (!target.IsExecutingSkill(SkillType.Whirlwind)) m_facingMovingAverage = Vector3.Lerp(m_facingMovingAverage, facing, share);
    }

    /// <summary>
    /// The share is held to 1, so that a long step lands on the goal and not beyond it.
    /// </summary>
    void Approach(Vector3 goal, float share) => Transform.Position = Vector3.Lerp(Transform.Position, goal, Math.Clamp(share, 0, 1));

    /// <summary>Glides to where the hero has gone in no time.</summary>
    internal void FollowBlink(Character hero)
    {
        // Two glides at once would both write the position.
        StopRoutine(m_blinkRoutine);
        m_blinkRoutine = StartRoutine(Glide());

        IEnumerator Glide()
        {
            var from = Transform.Position;
            var view = Binder.RoomView!.GetCharacterViewForCharacter(hero);
            SetCameraModeTarget(null);
            // Without a figure there is no glide, and the hero is the target at once.
            for (var time = 0f; time < BlinkFollowDuration && view != null; time += Time.Step)
            {
                Transform.Position = Vector3.Lerp(from, view.Transform.Position with { Y = 0 } + Offset, Easing.Apply(time / BlinkFollowDuration, Easing.Function.SMOOTHSTEP));
                CustomShaderParameters.HeroLightWorldPos = view.Transform.Position + s_heroLightWorldPosOffset;
                yield return null;
            }
            SetCameraModeTarget(hero);
        }
    }

    /// <summary>Menus stand still.</summary>
    public void ShakeCamera(float intensity, float decay, float delay = 0)
    {
        if (Binder.MenuSystem?.GetTopmostActiveMenu() == null) m_shake.Shake(intensity, decay, delay);
    }

    internal void EndRun()
    {
        // A glide left running would make the hero the target again after the run.
        StopRoutine(m_blinkRoutine);
        SetCameraModeTarget(null);
        m_shake.EndShake();
        StopSeeingThrough();
    }
}
