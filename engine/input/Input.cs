/*
 * Gathers mouse, keys, text and touches into a state that can be asked frame by frame. Events of
 * the window come through Take; simulated ones wait in s_injected until the input phase, and both
 * end in the same Point, Turn and lists. Presses and releases are stored as the value of s_now at
 * which they came, and "went down" means that this equals Now. Tidy opens a new frame at the first
 * call within it: it raises s_now and empties the lists, so it must run before anything is added
 * or compared.
 */
using System.Collections.Concurrent;
using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>Keys by their place on the keyboard.</summary>
public enum Keys
{
    /// <summary>
    /// The numbers are SDL's scancodes: Take and NameOf cast between the two without a table, so a
    /// new key needs its SDL number.
    /// </summary>
    None = 0,
    A = 4, B, C, D, E, F, G, H, I, J, K, L, M, N, O, P, Q, R, S, T, U, V, W, X, Y, Z,
    One = 30, Two, Three, Four, Five, Six, Seven, Eight, Nine, Zero,
    Enter = 40, Escape, Backspace, Tab, Space,
    F1 = 58, F2, F3, F4, F5, F6, F7, F8, F9, F10, F11, F12,
    Home = 74, PageUp, Delete, End, PageDown, Right, Left, Down, Up,
    LeftControl = 224, LeftShift, LeftAlt, RightControl = 228, RightShift,
}

/// <summary>
/// The order matters: Tidy drops touches from Ended upwards, so phases that end a touch must stay
/// last.
/// </summary>
public enum TouchPhase { Began, Moved, Ended, Cancelled }

/// <summary>A finger on the screen; positions are pixels from the lower left.</summary>
public readonly record struct Touch(long Id, TouchPhase Phase, Vector2 Position, Vector2 Delta);

/// <summary>One thing that the pointer did.</summary>
readonly record struct PointerChange(PointerAction Action, Vector2 Position, Vector2 Wheel = default);

enum PointerAction { Move, Down, Up, Wheel }

/// <summary>What the player's hands do, fed by the window and by tests.</summary>
public static unsafe class Input
{
    const int MostKeys = 512;

    /// <summary>
    /// Values of s_now, not of Time.Frame. Zero serves as never, because Tidy raises s_now before
    /// it is compared.
    /// </summary>
    static readonly int[] s_downAt = new int[MostKeys], s_upAt = new int[MostKeys];
    static readonly bool[] s_held = new bool[MostKeys];
    static readonly List<Touch> s_touches = [];
    static readonly List<PointerChange> s_changes = [];
    static readonly List<(Keys Key, string Text)> s_typed = [];
    /// <summary>
    /// Concurrent, so that other threads may add to it while the input phase empties it.
    /// </summary>
    static readonly ConcurrentQueue<Action> s_injected = new();
    static int s_frame = -1, s_now, s_mouseDownAt, s_mouseUpAt;

    static Input()
    {
        Window.Happened += Take;
        Host.Hook(Phase.Input, static () => { while (s_injected.TryDequeue(out var act)) act(); });
    }

    /// <summary>In pixels from the lower left.</summary>
    public static Vector2 MousePosition { get; private set; }
    public static bool IsMouseHeld { get; private set; }

    /// <summary>Where the button last went down.</summary>
    public static Vector2 MouseDownPosition { get; private set; }
    public static bool WentMouseDown => s_mouseDownAt == Now;
    public static bool WentMouseUp => s_mouseUpAt == Now;
    public static ListView<Touch> Touches { get { Tidy(); return new(s_touches); } }

    public static bool IsHeld(Keys key) => s_held[(int)key];
    public static bool WentDown(Keys key) => s_downAt[(int)key] == Now;
    public static bool WentUp(Keys key) => s_upAt[(int)key] == Now;
    public static bool HoldsControl => IsHeld(Keys.LeftControl) || IsHeld(Keys.RightControl);

    /// <summary>What is written on it: keyboards differ from country to country.</summary>
    public static string NameOf(Keys key) =>
        Window.IsOpen && SDL_GetKeyName(SDL_GetKeyFromScancode((SDL_Scancode)key, SDL_Keymod.SDL_KMOD_NONE, true)) is { Length: > 0 } name ? name : $"{key}";

    internal static List<PointerChange> Changes { get { Tidy(); return s_changes; } }

    /// <summary>Keys and text of this frame in the order in which they came, for input fields.</summary>
    internal static List<(Keys Key, string Text)> Typed { get { Tidy(); return s_typed; } }

    /// <summary>Acts as the player does, from the next frame on.</summary>
    public static void MovePointer(Vector2 position) => s_injected.Enqueue(() => Point(new(PointerAction.Move, position)));
    /// <summary>
    /// MousePosition is read when the action runs, so a MovePointer queued before it already
    /// counts.
    /// </summary>
    public static void PressPointer() => s_injected.Enqueue(() => Point(new(PointerAction.Down, MousePosition)));
    public static void ReleasePointer() => s_injected.Enqueue(() => Point(new(PointerAction.Up, MousePosition)));
    public static void TurnWheel(float steps) => s_injected.Enqueue(() => Point(new(PointerAction.Wheel, MousePosition, new(0, steps))));
    public static void Type(string text) => s_injected.Enqueue(() => { Tidy(); s_typed.Add((Keys.None, text)); });

    public static void Hold(Keys key) => s_injected.Enqueue(() => Turn(key, true));
    public static void LetGo(Keys key) => s_injected.Enqueue(() => Turn(key, false));

    /// <summary>
    /// Both run in the same input phase: WentDown and WentUp are then true in one frame, while
    /// IsHeld is already false.
    /// </summary>
    public static void Press(Keys key)
    {
        Hold(key);
        LetGo(key);
    }

    /// <summary>Lets go of everything, as before the first frame.</summary>
    public static void Reset()
    {
        s_injected.Clear();
        Array.Clear(s_held);
        Array.Clear(s_downAt);
        Array.Clear(s_upAt);
        (s_mouseDownAt, s_mouseUpAt, IsMouseHeld, MousePosition) = (0, 0, false, default);
        // Matches no frame, so Tidy runs even if it already did in this one. It raises s_now
        // further, which keeps the zeroed stamps in the past. Touches that have not ended survive
        // Tidy and are cleared after it.
        s_frame = -1;
        Tidy();
        s_touches.Clear();
    }

    /// <summary>Counts the frames in which something was asked or done; clocks may start anew, this does not.</summary>
    static int Now { get { Tidy(); return s_now; } }

    static void Tidy()
    {
        // Asks for a difference, not for a larger number, since Time.Frame may start anew.
        if (s_frame == Time.Frame) return;
        s_frame = Time.Frame;
        // Frames without a call are skipped: a key pressed in frame 5 at count 3 is compared with
        // 4 if the next question comes in frame 9.
        s_now++;
        s_changes.Clear();
        s_typed.Clear();
        // Ended touches stay visible through the frame in which they ended.
        s_touches.RemoveAll(static touch => touch.Phase >= TouchPhase.Ended);
    }

    static void Point(PointerChange change)
    {
        Tidy();
        MousePosition = change.Position;
        if (change.Action == PointerAction.Down) (IsMouseHeld, s_mouseDownAt, MouseDownPosition) = (true, s_now, change.Position);
        if (change.Action == PointerAction.Up) (IsMouseHeld, s_mouseUpAt) = (false, s_now);
        s_changes.Add(change);
    }

    static void Turn(Keys key, bool down)
    {
        Tidy();
        // As an unsigned number a negative key is huge, so one comparison refuses both ends.
        if ((uint)key >= MostKeys) return;
        // A held key repeats its down event. Only the first sets the stamp, but each is added to
        // s_typed below, so that input fields see the repeats.
        if (down && !s_held[(int)key]) s_downAt[(int)key] = s_now;
        if (!down) s_upAt[(int)key] = s_now;
        s_held[(int)key] = down;
        if (down) s_typed.Add((key, ""));
    }

    static void Take(in SDL_Event happened)
    {
        switch (happened.Type)
        {
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION: Point(new(PointerAction.Move, Pixel(happened.motion.windowID, happened.motion.x, happened.motion.y))); break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN: TakeButton(happened.button, PointerAction.Down); break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP: TakeButton(happened.button, PointerAction.Up); break;
            case SDL_EventType.SDL_EVENT_MOUSE_WHEEL: Point(new(PointerAction.Wheel, MousePosition, new(happened.wheel.x, happened.wheel.y))); break;
            case SDL_EventType.SDL_EVENT_KEY_DOWN: Turn((Keys)happened.key.scancode, true); break;
            case SDL_EventType.SDL_EVENT_KEY_UP: Turn((Keys)happened.key.scancode, false); break;
            case SDL_EventType.SDL_EVENT_TEXT_INPUT:
                Tidy();
                s_typed.Add((Keys.None, happened.text.GetText() ?? ""));
                break;
            case SDL_EventType.SDL_EVENT_FINGER_DOWN: Touch(happened.tfinger, TouchPhase.Began); break;
            case SDL_EventType.SDL_EVENT_FINGER_MOTION: Touch(happened.tfinger, TouchPhase.Moved); break;
            case SDL_EventType.SDL_EVENT_FINGER_UP: Touch(happened.tfinger, TouchPhase.Ended); break;
            case SDL_EventType.SDL_EVENT_FINGER_CANCELED: Touch(happened.tfinger, TouchPhase.Cancelled); break;
            // The release of a key may go to another window and never arrive here; the key would
            // stay held. No WentUp is told for it.
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST: Array.Clear(s_held); break;
        }
    }

    static void TakeButton(in SDL_MouseButtonEvent button, PointerAction action)
    {
        // Only the left button presses the pointer; others are ignored.
        if (button.Button == SDLButton.SDL_BUTTON_LEFT) Point(new(action, Pixel(button.windowID, button.x, button.y)));
    }

    static void Touch(in SDL_TouchFingerEvent finger, TouchPhase phase)
    {
        Tidy();
        // SDL gives shares of the window from the upper left: y = 0.25 on a height of 1000 becomes
        // 750. The vertical delta changes its sign for the same reason.
        var position = new Vector2(finger.x * Screen.Width, (1 - finger.y) * Screen.Height);
        var delta = new Vector2(finger.dx * Screen.Width, -finger.dy * Screen.Height);
        var id = (long)finger.fingerID;
        // One entry for each finger: the newest replaces the last, so a finger that lands and
        // lifts within one frame shows only as Ended.
        s_touches.RemoveAll(touch => touch.Id == id);
        s_touches.Add(new(id, phase, position, delta));
    }

    /// <summary>The system counts in points from the upper left.</summary>
    static Vector2 Pixel(SDL_WindowID id, float x, float y)
    {
        int width = 0, height = 0;
        var window = SDL_GetWindowFromID(id);
        // Without a window or its size, points are taken for pixels and only the height is turned
        // over.
        if (window == null || !SDL_GetWindowSize(window, &width, &height) || width == 0 || height == 0) return new(x, Screen.Height - y);
        // With 800 by 600 points on 1600 by 1200 pixels, the point (100, 150) becomes (200, 900).
        return new(x * Screen.Width / width, Screen.Height - y * Screen.Height / height);
    }
}
