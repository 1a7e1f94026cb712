/// <summary>
/// Uses the interface as a person does: finds things by what is written on them, and can only touch what is really there
/// to touch. Icon buttons answer to the name of their icon.
/// </summary>
static class Person
{
    /// <summary>Nobody clicks faster, and no screen may make anybody wait longer.</summary>
    const float MomentBetweenClicks = 0.3f;

    static readonly List<PointerHit> s_hits = [];

    public static void Click(string text) => Click(Find(text) ?? throw Missing(text));

    public static void Click(Component target)
    {
        var place = CenterOf(target);
        CheckReach(target, place);
        Input.MovePointer(place);
        Input.PressPointer();
        Host.Step();
        Input.ReleasePointer();
        Wait(MomentBetweenClicks);
    }

    /// <summary>Pulls from the middle of a thing, so many units of the interface to the right and up.</summary>
    public static void Drag(Component target, float x, float y, int frames = 10)
    {
        var place = CenterOf(target);
        var way = new Vector2(x, y) * Canvas.Of(target.Transform)!.ScaleFactor;
        Input.MovePointer(place);
        Input.PressPointer();
        for (var i = 1; i <= frames; i++)
        {
            Input.MovePointer(place + way * i / frames);
            Host.Step();
        }
        Input.ReleasePointer();
        Host.Step();
    }

    public static void Write(string text)
    {
        Input.Type(text);
        Host.Step();
    }

    public static void Press(Keys key)
    {
        Input.Press(key);
        Host.Step();
    }

    public static void Wait(float seconds)
    {
        for (; seconds > 0; seconds -= 1f / 30) Host.Step(1f / 30);
    }

    public static bool Sees(string text) => Find(text) != null;

    /// <summary>Everything that is written on the screen now, from back to front.</summary>
    public static List<string> Reads() => [.. Everything<Text>().Where(IsSeen).Select(text => text.Value).Where(value => value != "")];

    /// <summary>The text, or the named thing, that is on the screen now; whole texts come before parts of texts, and buttons may write it in capitals.</summary>
    public static Component? Find(string text) => FindExactly(text) ?? FindExactly(text.ToUpperLoca());

    static Component? FindExactly(string text) =>
        (Component?)Everything<Text>().LastOrDefault(found => found.Value == text && IsSeen(found))
        ?? (Component?)Everything<Button>().LastOrDefault(found => found.Object.Name == text && IsSeen(found))
        ?? Everything<Text>().LastOrDefault(found => found.Value.Contains(text) && IsSeen(found));

    /// <summary>All buttons that a finger reaches now, and where.</summary>
    public static List<(Button Button, Vector2 Place)> Touchable() =>
        [.. Everything<Button>().Where(IsSeen).Select(button => (button, CenterOf(button))).Where(static found => IsOnTop(found.Item1, found.Item2))];

    static bool IsOnTop(Component target, Vector2 place)
    {
        s_hits.Clear();
        EventSystem.HitAll(place, s_hits);
        return s_hits.Count > 0 && EventSystem.Handler<IPointerClick>(s_hits[0].Object) == target.Object;
    }

    static IEnumerable<T> Everything<T>() where T : Component => Host.Roots.ToArray().SelectMany(root => root.GetAllInChildren<T>()).Where(found => found.IsLive);

    static bool IsSeen(Component thing)
    {
        if (Canvas.Of(thing.Transform) is not { IsLive: true } canvas || !canvas.Root.IsLive) return false;
        for (var group = thing.Object.GetInParents<CanvasGroup>(); group != null; group = group.Transform.Parent?.Object.GetInParents<CanvasGroup>())
            if (group.Alpha < 0.05f) return false;
        var place = CenterOf(thing);
        if (!new Rect(0, 0, Screen.Width, Screen.Height).Contains(place)) return false;
        for (var mask = thing.Transform.Parent?.Object.GetInParents<Mask>(); mask != null; mask = mask.Transform.Parent?.Object.GetInParents<Mask>())
            if (!Covers(mask.Rect, place, canvas)) return false;
        return true;
    }

    static bool Covers(RectTransform rect, Vector2 place, Canvas canvas)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        rect.GetWorldCorners(corners);
        var (low, high) = (canvas.ToScreen(corners[0]), canvas.ToScreen(corners[2]));
        return place.X >= low.X && place.Y >= low.Y && place.X <= high.X && place.Y <= high.Y;
    }

    static Vector2 CenterOf(Component thing)
    {
        var rect = (RectTransform)thing.Transform;
        var canvas = Canvas.Of(rect) ?? throw new InvalidOperationException($"\"{thing.Object.Name}\" stands on no canvas.");
        return canvas.ToScreen(rect.Middle);
    }

    static void CheckReach(Component target, Vector2 place)
    {
        s_hits.Clear();
        EventSystem.HitAll(place, s_hits);
        var wanted = EventSystem.Handler<IPointerClick>(target.Object) ?? throw new InvalidOperationException($"\"{target.Object.Name}\" is nothing to click.");
        if (s_hits.Count == 0) throw new InvalidOperationException($"\"{target.Object.Name}\" cannot be touched.");
        if (EventSystem.Handler<IPointerClick>(s_hits[0].Object) != wanted) throw new InvalidOperationException($"\"{target.Object.Name}\" lies behind \"{s_hits[0].Object.Name}\".");
    }

    static InvalidOperationException Missing(string text) => new($"Nobody sees \"{text}\". There is: {string.Join(" | ", Reads())}");
}
