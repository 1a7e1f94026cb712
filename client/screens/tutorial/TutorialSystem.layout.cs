using SkiaSharp;

namespace View;

// The hand that points, a ring round what it means, and what keeps the player from everything else.
partial class TutorialSystem
{
    const float HandSize = 230, RingMargin = 14;

    /// <summary>Whoever presses elsewhere sees the ring draw in on what is meant, and the hand knock.</summary>
    const float SecondsOfCall = 0.45f, RingCalls = 60, HandCalls = 0.35f;

    /// <summary>What a screen has just opened may still be on its way in: the hand does not point before there is something to see.</summary>
    const float SecondsToCome = 0.15f, SecondsComing = 0.2f;

    static readonly Sprite s_hand = new("pointing hand", new(160), DrawHand);

    PointerLock m_lock = null!;
    Image m_ring = null!, m_hand = null!;
    CanvasGroup m_pointer = null!;
    float m_pointsSince;

    /// <summary>What the hand points at now.</summary>
    public Component? Target { get; private set; }

    /// <summary>Nothing answers but what the hand points at.</summary>
    bool IsLocked => m_lock.Object.ActiveSelf;

    /// <summary>Whether a lesson keeps the player from it just now.</summary>
    public bool Forbids(Transform thing)
    {
        if (!IsLocked) return false;
        for (var place = thing; place != null; place = place.Parent)
            if (place == Target?.Transform) return false;
        return true;
    }

    /// <summary>While a lesson holds the fight, only the skill is cast that it asks for. Whoever tries another is shown what is meant.</summary>
    public bool Refuses(SkillHudButton skill)
    {
        var isHeldForOther = ActiveFtueTutorialId != "" && Target is not SkillHudButton && GameLogic.Binder.TimeSystem.IsTutorialSlowdownEnabled;
        if (!isHeldForOther && !Forbids(skill.Transform)) return false;

        m_lock.Refuse();
        return true;
    }

    [Template("Assets/Menu/TutorialSystem")]
    static SceneObject Layout() => Ui.Screen<TutorialSystem>(screen =>
    [
        screen.m_lock = Ui.Make("Tutorial lock").Object.Add<PointerLock>().OverWindow().Hidden(),
        screen.m_pointer = Ui.Put(Ui.Make("Pointer"),
            screen.m_ring = Ui.Ring().At(Align.Center),
            screen.m_hand = Ui.Image(s_hand, HandSize).At(Align.Center)).Object.Add<CanvasGroup>().Hidden(),
    ]);

    internal void PointAt(Component target, bool locksOthers = true)
    {
        if (target != Target) (Target, m_pointsSince) = (target, Time.RealNow);
        var call = MathF.Pow(Math.Clamp(1 - (Time.RealNow - m_lock.RefusedAt) / SecondsOfCall, 0, 1), 2);
        var (low, high) = m_ring.Surround((RectTransform)target.Transform, RingMargin + RingCalls * call);
        m_lock.Gap = new(low.X, low.Y, high.X - low.X, high.Y - low.Y);
        (m_lock.Object.ActiveSelf, m_pointer.Object.ActiveSelf) = (locksOthers, true);
        m_pointer.Alpha = Math.Clamp((Time.RealNow - m_pointsSince - SecondsToCome) / SecondsComing, 0, 1);

        var (middle, scale) = ((low + high) / 2, Canvas.Of(m_ring.Transform)!.ScaleFactor);

        // It comes from below, or from above where there is no room, and taps on the edge: what is written there can be read.
        var isBelow = low.Y > HandSize * 0.8f * scale;
        var away = (high.Y - low.Y) * 0.5f + HandSize * (0.46f + 0.1f * MathF.Abs(MathF.Sin(Time.RealNow * 4)) + 0.4f * (1 - m_pointer.Alpha)) * scale;
        m_hand.Transform.LocalScale = new Vector3(1, isBelow ? 1 : -1, 1) * (1 + HandCalls * call);
        m_hand.Transform.Position = new(middle.X, middle.Y + (isBelow ? -away : away), 0);
    }

    void PointAtNothing()
    {
        Target = null;
        m_lock.Object.ActiveSelf = m_pointer.Object.ActiveSelf = false;
    }

    static void DrawHand(SKCanvas canvas)
    {
        using var outline = new SKPaint { IsAntialias = true, Style = SKPaintStyle.StrokeAndFill, StrokeWidth = 11, Color = new(0x1a, 0x12, 0x30) };
        using var skin = new SKPaint { IsAntialias = true, Shader = SKShader.CreateLinearGradient(new(0, 8), new(0, 144), [SKColors.White, new(0xff, 0xd9, 0x8a)], SKShaderTileMode.Clamp) };
        using var crease = new SKPaint { IsAntialias = true, StrokeWidth = 4, StrokeCap = SKStrokeCap.Round, Color = new(0xb0, 0x7a, 0x40) };
        foreach (var paint in new[] { outline, skin })
        {
            // Forefinger, two that are bent, palm and thumb.
            canvas.DrawRoundRect(62, 8, 28, 100, 14, 14, paint);
            canvas.DrawRoundRect(86, 58, 26, 50, 13, 13, paint);
            canvas.DrawRoundRect(108, 66, 26, 50, 13, 13, paint);
            canvas.DrawRoundRect(50, 78, 84, 66, 26, 26, paint);
            canvas.Save();
            canvas.RotateDegrees(-28, 42, 102);
            canvas.DrawRoundRect(30, 74, 28, 56, 14, 14, paint);
            canvas.Restore();
        }
        canvas.DrawLine(88, 72, 88, 100, crease);
        canvas.DrawLine(110, 78, 110, 102, crease);
    }
}

/// <summary>Lies over the window and takes every press, but for one gap.</summary>
sealed class PointerLock : HitArea, IPointerDown
{
    /// <summary>When somebody last pressed what he may not.</summary>
    public float RefusedAt { get; private set; } = float.NegativeInfinity;

    /// <summary>On the screen, in pixels.</summary>
    public Rect Gap { get; set; }

    public void OnPointerDown(PointerEvent pointer) => Refuse();

    public void Refuse() => RefusedAt = Time.RealNow;

    protected override bool IsHitAt(Vector2 local)
    {
        var world = Rect.Point(new(local, 0));
        return !Gap.Contains(new(world.X, world.Y));
    }
}
