/*
 * Pushes events into SDL's queue and checks what Input reports after the next Host.Step. The
 * constructor resets host and input, so that no key stays held from another test, and opens a
 * window 100 pixels high; Dispose closes it.
 */
using System.Numerics;
using Engine;
using SDL;

public sealed unsafe class InputTests : IDisposable
{
    public InputTests()
    {
        Host.Reset();
        Input.Reset();
        Window.Open("Tests", 200, 100, offscreen: true);
    }

    public void Dispose() => Window.Close();

    static void Push(SDL_EventType type, float x = 0, float y = 0, SDL_Scancode key = 0)
    {
        var happened = new SDL_Event();
        if (type == SDL_EventType.SDL_EVENT_MOUSE_MOTION) happened.motion = new() { x = x, y = y };
        else if (type is SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN or SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP) happened.button = new() { x = x, y = y, button = 1 };
        else happened.key = new() { scancode = key };
        // The type is written last because SDL_Event is a union: assigning motion, button or key
        // overwrites it.
        happened.type = (uint)type;
        // SDL copies the event into its queue, so a pointer to a local is enough.
        SDL3.SDL_PushEvent(&happened);
    }

    [Fact]
    public void The_window_s_events_are_there_for_one_frame_and_y_counts_upwards()
    {
        Push(SDL_EventType.SDL_EVENT_MOUSE_MOTION, 20, 10);
        Push(SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN, 20, 10);
        Push(SDL_EventType.SDL_EVENT_KEY_DOWN, key: SDL_Scancode.SDL_SCANCODE_W);
        // A second press without a release between them, as key repeat sends it, still counts as
        // one key held down.
        Push(SDL_EventType.SDL_EVENT_KEY_DOWN, key: SDL_Scancode.SDL_SCANCODE_W);
        Host.Step();
        // SDL counts y from the top, so 10 becomes 100 - 10 = 90.
        Assert.Equal(new Vector2(20, 90), Input.MousePosition);
        Assert.Equal((true, true, true, true), (Input.WentMouseDown, Input.IsMouseHeld, Input.WentDown(Keys.W), Input.IsHeld(Keys.W)));
        Host.Step();
        Assert.Equal((false, true, false, true), (Input.WentMouseDown, Input.IsMouseHeld, Input.WentDown(Keys.W), Input.IsHeld(Keys.W)));
        Push(SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP, 20, 10);
        Push(SDL_EventType.SDL_EVENT_KEY_UP, key: SDL_Scancode.SDL_SCANCODE_W);
        Host.Step();
        Assert.Equal((true, false, true, false), (Input.WentMouseUp, Input.IsMouseHeld, Input.WentUp(Keys.W), Input.IsHeld(Keys.W)));
    }
}
