namespace View;

/// <summary>
/// Whoever has no mouse chooses with the arrow keys among all that can be pressed, and presses it with Enter. He writes into the field that he
/// comes to, moves a slider sideways until its end, and rolls on what has nothing to press. A click ends the choice, and so does what comes to lie over it.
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
    Component? m_chosen;
    float m_repeatsAt;
    Menu? m_menu;

    /// <summary>Where the last choice was, in pixels: the next begins there, also on another screen.</summary>
    Vector2? m_place;

    [Template("Assets/Menu/ArrowKeys")]
    static SceneObject Layout() => Ui.Screen<ArrowKeys>(static keys => [keys.m_ring = Ui.Ring(Tone.Frost).At(Align.Center).Hidden()]);

    protected override void OnFrame()
    {
        if (EventSystem.Current is not { IsLive: true } events) return;

        // A tooltip beside it has closed.
        if (m_menu is TooltipMenu && m_chosen?.Object.GetInParents<Menu>() != m_menu) m_menu = Binder.MenuSystem.GetTopmostActiveMenu();

        // Enter has pressed it in this very frame, and shall press nothing else.
        if (m_chosen != null && !Input.WentDown(Keys.Enter)
            && (Input.WentDown(Keys.Escape) || events.Selected != m_chosen.Object || Binder.MenuSystem.GetTopmostActiveMenu() != m_menu || !IsReached(m_chosen)))
            Choose(events, null);
        var written = events.Selected?.Get<InputField>() is { IsFocused: true } field ? field : null;
        var way = new Vector2(written != null ? 0 : Pressed(Keys.Right) - Pressed(Keys.Left), Pressed(Keys.Up) - Pressed(Keys.Down));
        if (way.X != 0 && m_chosen is Slider slider && slider.Value != (way.X > 0 ? 1 : 0)) slider.Value += way.X * slider.KeyStep;
        else if (way != Vector2.Zero && FindNext(m_chosen ?? written, way) is { } next) Choose(events, next);
        else if (way.Y != 0) Roll(way);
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

    void Choose(EventSystem events, Component? next)
    {
        if (next != null || events.Selected == m_chosen?.Object) events.Select(next?.Object);
        m_chosen = next;
        m_ring.Object.ActiveSelf = next != null;
        if (next == null) return;
        if (!IsReached(next)) next.Object.GetInParents<ScrollView>()?.ScrollTo((RectTransform)next.Transform, instant: true);
        (m_place, m_menu) = (PlaceOf(next), Binder.MenuSystem.GetTopmostActiveMenu());
    }

    /// <summary>Shows more of a text that is longer than its window.</summary>
    void Roll(Vector2 way)
    {
        var lists = Everything<ScrollView>().Where(static list => list.IsVertical && list.IsLonger && IsOnTop<IScroll>(list, list.Viewport));
        lists.MinBy(list => Vector2.Distance(PlaceOf(list), m_place ?? default))?.Roll(-way);
    }

    /// <summary>A list is walked to its end, also where it is longer than its window.</summary>
    Component? FindNext(Component? from, Vector2 way)
    {
        var all = Everything<Component>().Where(Answers).ToList();
        var reached = all.Where(IsReached);
        if (from == null)
        {
            // On a new screen one goes on from what Enter would press, and begins there and not in the purse above it.
            if (Binder.MenuSystem.GetTopmostActiveMenu() is { } menu && menu != m_menu)
            {
                if (reached.FirstOrDefault(static thing => thing.Object.Get<EnterKey>() is { Enabled: true }) is { } preset) return Nearest(preset, reached, way) ?? preset;
                if (reached.Where(thing => thing.Object.GetInParents<Menu>() == menu).ToList() is { Count: > 0 } own) reached = own;
            }
            var nearest = reached.MinBy(thing => Vector2.Distance(PlaceOf(thing), m_place ?? new Vector2(Screen.Width, Screen.Height) / 2));
            // What he has written there stands; he wants to go on.
            return nearest is InputField ? Nearest(nearest, reached, way) ?? nearest : nearest;
        }

        var list = from.Object.GetInParents<ScrollView>();
        var listed = list == null ? null : Nearest(from, all.Where(thing => thing.Object.GetInParents<ScrollView>() == list), way);
        return listed ?? Nearest(from, reached, way);
    }

    static Component? Nearest(Component start, IEnumerable<Component> things, Vector2 way)
    {
        var (from, size, across) = (PlaceOf(start), SizeOf(start), new Vector2(MathF.Abs(way.Y), MathF.Abs(way.X)));
        var nearest = (Thing: (Component?)null, Cost: float.PositiveInfinity);
        foreach (var thing in things)
        {
            var (step, touching) = (PlaceOf(thing) - from, (size + SizeOf(thing)) / 2);
            var (ahead, off) = (Vector2.Dot(step, way), MathF.Abs(Vector2.Dot(step, across)));
            if (ahead <= 1 || off >= ahead * FarthestAside) continue;

            var gap = MathF.Max(0, off - Vector2.Dot(touching, across));
            var overlap = MathF.Max(0, Vector2.Dot(touching, Vector2.Abs(way)) - ahead);
            var cost = ahead + gap * Aside + off * OffMiddle + overlap * Alongside;
            if (cost < nearest.Cost) nearest = (thing, cost);
        }
        return nearest.Thing;
    }

    static IEnumerable<T> Everything<T>() where T : Component => Host.Roots.ToArray().SelectMany(static root => root.GetAllInChildren<T>()).Where(static thing => Canvas.Of(thing.Transform) != null);

    static bool Answers(Component thing) => thing switch
    {
        Button button => button.AnswersNow,
        InputField { Interactable: true } or Slider { Interactable: true, KeyStep: > 0 } => CanvasGroup.LetsAnswer(thing),
        _ => false,
    };

    static Vector2 SizeOf(Component thing) => ((RectTransform)thing.Transform).Size * Canvas.Of(thing.Transform)!.ScaleFactor;

    static Vector2 PlaceOf(Component thing)
    {
        var place = (RectTransform)thing.Transform;
        return Canvas.Of(place)!.ToScreen(place.Middle);
    }

    /// <summary>Whether a touch in its middle would reach it.</summary>
    internal static bool IsReached(Component thing) => Answers(thing) && Canvas.Of(thing.Transform) != null && IsOnTop<IPointerDown>(thing, (RectTransform)thing.Transform);

    static bool IsOnTop<T>(Component thing, RectTransform area) where T : class
    {
        var place = Canvas.Of(area)!.ToScreen(area.Middle);
        s_hits.Clear();
        if (new Rect(0, 0, Screen.Width, Screen.Height).Contains(place)) EventSystem.HitAll(place, s_hits);
        return s_hits.Count > 0 && EventSystem.Handler<T>(s_hits[0].Object) == thing.Object;
    }

    [ViewService(ViewStep.Transitions)]
    static void Make(Transform parent) => ViewContext.CreateHud<ArrowKeys>(parent, CanvasOrder.Choice);
}
