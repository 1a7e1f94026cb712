namespace View;

/// <summary>
/// Whoever has no mouse chooses with the arrow keys among all that can be pressed, and presses it with Enter. A click ends the choice, and so
/// does what comes to lie over it.
/// </summary>
public sealed class ArrowKeys : Component
{
    const float RingMargin = 8, SecondsToRepeat = 0.4f, SecondsBetweenRepeats = 0.09f;

    /// <summary>What lies straight ahead is meant rather than what is nearer, but aside; and what lies too far aside is not ahead.</summary>
    const float Aside = 2.5f, FarthestAside = 4;

    /// <summary>A wide button has much straight ahead of it. What its middle points at comes first.</summary>
    const float OffMiddle = 0.3f;

    /// <summary>What reaches back beside the button stands above or below it rather than ahead.</summary>
    const float Alongside = 2;

    static readonly List<PointerHit> s_hits = [];

    Image m_ring = null!;
    Button? m_chosen;
    float m_repeatsAt;
    Menu? m_menu;

    /// <summary>Where the last choice was, in pixels: the next begins there, also on another screen.</summary>
    Vector2? m_place;

    [Template("Assets/Menu/ArrowKeys")]
    static SceneObject Layout() => Ui.Screen<ArrowKeys>(static keys => [keys.m_ring = Ui.Ring(Tone.Frost).At(Align.Center).Hidden()]);

    protected override void OnFrame()
    {
        if (EventSystem.Current is not { IsLive: true } events) return;

        // Enter has pressed it in this very frame, and shall press nothing else.
        if (m_chosen != null && !Input.WentDown(Keys.Enter)
            && (Input.WentDown(Keys.Escape) || events.Selected != m_chosen.Object || Binder.MenuSystem.GetTopmostActiveMenu() != m_menu || !IsReached(m_chosen)))
            Choose(events, null);
        var writes = events.Selected?.Get<InputField>() is { IsFocused: true };
        var way = new Vector2(writes ? 0 : Pressed(Keys.Right) - Pressed(Keys.Left), Pressed(Keys.Up) - Pressed(Keys.Down));
        if (way != Vector2.Zero && FindNext(way) is { } next) Choose(events, next);
        else if (Input.WentDown(Keys.Enter) && events.Selected == null && Binder.TutorialSystem?.Target is Button taught) taught.OnSubmit();
        if (m_chosen != null) m_ring.Surround((RectTransform)m_chosen.Transform, RingMargin);
    }

    /// <summary>Whoever holds a key walks on through a long list.</summary>
    int Pressed(Keys key)
    {
        var isNew = Input.WentDown(key);
        if (!isNew && (!Input.IsHeld(key) || Time.RealNow < m_repeatsAt)) return 0;
        m_repeatsAt = Time.RealNow + (isNew ? SecondsToRepeat : SecondsBetweenRepeats);
        return 1;
    }

    void Choose(EventSystem events, Button? button)
    {
        if (button != null || events.Selected == m_chosen?.Object) events.Select(button?.Object);
        m_chosen = button;
        m_ring.Object.ActiveSelf = button != null;
        if (button == null) return;
        if (!IsReached(button)) button.Object.GetInParents<ScrollView>()?.ScrollTo((RectTransform)button.Transform, instant: true);
        (m_place, m_menu) = (PlaceOf(button), Binder.MenuSystem.GetTopmostActiveMenu());
    }

    /// <summary>A list is walked to its end, also where it is longer than its window.</summary>
    Button? FindNext(Vector2 way)
    {
        var buttons = Host.Roots.ToArray().SelectMany(static root => root.GetAllInChildren<Button>()).Where(static button => button.AnswersNow && Canvas.Of(button.Transform) != null).ToList();
        var reached = buttons.Where(IsReached);
        if (m_chosen == null)
        {
            // On a new screen one goes on from what Enter would press.
            if (Binder.MenuSystem.GetTopmostActiveMenu() != m_menu && reached.FirstOrDefault(static button => button.Object.Get<EnterKey>() is { Enabled: true }) is { } preset)
                return Nearest(preset, reached, way) ?? preset;
            return reached.MinBy(button => Vector2.Distance(PlaceOf(button), m_place ?? new Vector2(Screen.Width, Screen.Height) / 2));
        }

        var list = m_chosen.Object.GetInParents<ScrollView>();
        var listed = list == null ? null : Nearest(m_chosen, buttons.Where(button => button.Object.GetInParents<ScrollView>() == list), way);
        return listed ?? Nearest(m_chosen, reached, way);
    }

    static Button? Nearest(Button start, IEnumerable<Button> buttons, Vector2 way)
    {
        var (from, size, across) = (PlaceOf(start), SizeOf(start), new Vector2(MathF.Abs(way.Y), MathF.Abs(way.X)));
        var nearest = (Button: (Button?)null, Cost: float.PositiveInfinity);
        foreach (var button in buttons)
        {
            var (step, touching) = (PlaceOf(button) - from, (size + SizeOf(button)) / 2);
            var (ahead, off) = (Vector2.Dot(step, way), MathF.Abs(Vector2.Dot(step, across)));
            if (ahead <= 1 || off >= ahead * FarthestAside) continue;

            var gap = MathF.Max(0, off - Vector2.Dot(touching, across));
            var overlap = MathF.Max(0, Vector2.Dot(touching, Vector2.Abs(way)) - ahead);
            var cost = ahead + gap * Aside + off * OffMiddle + overlap * Alongside;
            if (cost < nearest.Cost) nearest = (button, cost);
        }
        return nearest.Button;
    }

    static Vector2 SizeOf(Button button) => ((RectTransform)button.Transform).Size * Canvas.Of(button.Transform)!.ScaleFactor;

    static Vector2 PlaceOf(Button button)
    {
        var place = (RectTransform)button.Transform;
        return Canvas.Of(place)!.ToScreen(place.Middle);
    }

    /// <summary>Whether a click in its middle would press it.</summary>
    internal static bool IsReached(Button button)
    {
        if (!button.AnswersNow || Canvas.Of(button.Transform) == null) return false;
        var place = PlaceOf(button);
        s_hits.Clear();
        if (new Rect(0, 0, Screen.Width, Screen.Height).Contains(place)) EventSystem.HitAll(place, s_hits);
        return s_hits.Count > 0 && EventSystem.Handler<IPointerClick>(s_hits[0].Object) == button.Object;
    }

    [ViewService(ViewStep.Transitions)]
    static void Make(Transform parent) => ViewContext.CreateHud<ArrowKeys>(parent, CanvasOrder.Choice);
}
