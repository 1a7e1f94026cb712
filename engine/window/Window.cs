using System.Collections;
using System.Diagnostics;
using System.Runtime.InteropServices;
using System.Text;
using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>The one window of the game, or, offscreen, a picture that nobody sees until it is saved.</summary>
public static unsafe class Window
{
    public delegate void EventListener(in SDL_Event happened);

    static SDL_Window* s_window;
    static SDL_GLContextState* s_context;
    static Action? s_onInput, s_onDrawing;
    static bool s_isUnseen, s_isPaused, s_isEnlarged;

    /// <summary>Where it stands when it fills no display; none when that is not to be remembered.</summary>
    static WindowPlace? s_place;

    public static bool IsOpen => s_window != null;
    public static bool IsOffscreen { get; private set; }

    /// <summary>Set when the player closes the window; <see cref="Run"/> then returns.</summary>
    public static bool IsClosing { get; set; }

    /// <summary>Most frames a second.</summary>
    public static int FrameRate { get; set; } = 60;

    /// <summary>The game fills the display. The system may take a moment to make it so.</summary>
    public static bool IsFullScreen
    {
        get => IsOpen && (SDL_GetWindowFlags(s_window) & SDL_WindowFlags.SDL_WINDOW_FULLSCREEN) != 0;
        set { if (IsOpen && !IsOffscreen && value != IsFullScreen) SDL_SetWindowFullscreen(s_window, value); }
    }

    /// <summary>Raised for each event of the system, before the frame that it belongs to.</summary>
    public static event EventListener? Happened;

    /// <summary>Throws <see cref="NoDisplayException"/> with a sentence for the player when there is nothing to draw on.</summary>
    /// <param name="remembersPlace">It opens where it was closed last, and that large.</param>
    public static void Open(string title, int width, int height, bool offscreen = false, bool remembersPlace = false)
    {
        if (IsOpen) throw new InvalidOperationException("The window is open already.");
        IsOffscreen = offscreen;
        IsClosing = s_isPaused = false;
        if (offscreen) SDL_SetHint("SDL_VIDEO_DRIVER"u8, "offscreen"u8);
        SDL_SetHint("SDL_APP_NAME"u8, "Torvane 2"u8);
        // Else a quick tap comes twice under window managers that focus by click, and a switch goes on and off again.
        SDL_SetHint("SDL_VIDEO_X11_XINPUT2"u8, "0"u8);
        if (!SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO)) throw NoDisplay();

        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, (int)SDL_GLProfile.SDL_GL_CONTEXT_PROFILE_CORE);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_DEPTH_SIZE, 0);
        var place = remembersPlace && !offscreen ? WindowPlace.Remembered : null;
        if (place is { } last) (width, height) = (last.Width, last.Height);
        else if (!offscreen) FitDisplay(ref width, ref height);
        s_window = SDL_CreateWindow(title, width, height, SDL_WindowFlags.SDL_WINDOW_OPENGL | SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY | SDL_WindowFlags.SDL_WINDOW_HIDDEN);
        s_context = s_window == null ? null : SDL_GL_CreateContext(s_window);
        if (s_context == null)
        {
            var fault = NoDisplay();
            Close();
            throw fault;
        }
        if (place is { } known) SDL_SetWindowPosition(s_window, known.X, known.Y);
        SDL_ShowWindow(s_window);
        if (place is { IsMaximized: true }) SDL_MaximizeWindow(s_window);
        if (remembersPlace && !offscreen) s_place = place ?? PlaceNow();
        SDL_GL_SetSwapInterval(offscreen ? 0 : 1);
        Gpu.Open(name => SDL_GL_GetProcAddress(name));
        if (offscreen) Screen.Resize(width, height);
        else TakeSize();
        Host.Hook(Phase.Input, s_onInput = Pump);
        Host.Hook(Phase.Drawing, s_onDrawing = Draw);
    }

    /// <summary>Whatever lies beyond a small display could never be clicked.</summary>
    static void FitDisplay(ref int width, ref int height)
    {
        const int Frame = 48;

        SDL_Rect room;
        if (!SDL_GetDisplayUsableBounds(SDL_GetPrimaryDisplay(), &room)) return;
        width = Math.Min(width, room.w);
        height = Math.Min(height, room.h - Frame);
    }

    /// <summary>A full display is no place to return to.</summary>
    static void TakePlace()
    {
        const SDL_WindowFlags Filling = SDL_WindowFlags.SDL_WINDOW_FULLSCREEN | SDL_WindowFlags.SDL_WINDOW_MINIMIZED;

        var flags = SDL_GetWindowFlags(s_window);
        if (s_place is { } place && (flags & Filling) == 0) s_place = (flags & SDL_WindowFlags.SDL_WINDOW_MAXIMIZED) != 0 ? place with { IsMaximized = true } : PlaceNow();
    }

    static WindowPlace PlaceNow()
    {
        int x, y, width, height;
        SDL_GetWindowPosition(s_window, &x, &y);
        SDL_GetWindowSize(s_window, &width, &height);
        return new(x, y, width, height);
    }

    public static void Close()
    {
        s_place?.Remember();
        s_place = null;
        if (s_onInput != null) Host.Unhook(Phase.Input, s_onInput);
        if (s_onDrawing != null) Host.Unhook(Phase.Drawing, s_onDrawing);
        s_onInput = s_onDrawing = null;
        Gpu.Close();
        if (s_context != null) SDL_GL_DestroyContext(s_context);
        if (s_window != null) SDL_DestroyWindow(s_window);
        s_context = null;
        s_window = null;
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO);
    }

    /// <summary>Runs frames in real time, at least one, until the player closes the window or that many seconds have passed.</summary>
    public static void Run(float seconds = float.PositiveInfinity)
    {
        // Logging out, or the keys that end a command, close the game as its window does: with everything saved.
        using var onEnd = PosixSignalRegistration.Create(PosixSignal.SIGTERM, Leave);
        using var onBreak = PosixSignalRegistration.Create(PosixSignal.SIGINT, Leave);
        using var onHangUp = PosixSignalRegistration.Create(PosixSignal.SIGHUP, Leave);
        var clock = Stopwatch.StartNew();
        var (last, next) = (0.0, 0.0);
        do
        {
            var now = clock.Elapsed.TotalSeconds;
            Host.Step((float)(now - last));
            last = now;
            // Counted from frame to frame, so that the mean is right on displays of any other rate.
            next = Math.Max(next + 1.0 / FrameRate, now);
            var rest = next - clock.Elapsed.TotalSeconds;
            if (rest > 0) Thread.Sleep(TimeSpan.FromSeconds(rest));
        }
        while (!IsClosing && clock.Elapsed.TotalSeconds < seconds);
    }

    static void Leave(PosixSignalContext signal) => signal.Cancel = IsClosing = true;

    /// <summary>Runs a frame without drawing it: the quick way to a later moment.</summary>
    public static void StepUnseen(float seconds)
    {
        s_isUnseen = true;
        try { Host.Step(seconds); }
        finally { s_isUnseen = false; }
    }

    /// <summary>The last frame as a picture of its own.</summary>
    public static Texture Capture()
    {
        var seen = Painter.Picture ?? throw new InvalidOperationException("Nothing was drawn yet.");
        var pixels = seen.Read();
        for (var alpha = 3; alpha < pixels.Length; alpha += 4) pixels[alpha] = 255;
        return new(seen.Width, seen.Height, pixels);
    }

    /// <summary>Hands over a picture so many times larger than the window, in which nothing changes meanwhile.</summary>
    public static IEnumerator CaptureLarge(int times, Action<Texture> take)
    {
        var (width, height) = (Screen.Width, Screen.Height);
        Screen.Resize(width * times, height * times);
        s_isEnlarged = true;
        try
        {
            // The interface first has to find its places.
            for (var frame = 0; frame < 2; frame++) yield return null;
            take(Capture());
        }
        finally
        {
            Screen.Resize(width, height);
            s_isEnlarged = false;
        }
    }

    static void Pump()
    {
        SDL_Event happened;
        while (SDL_PollEvent(&happened))
        {
            switch (happened.Type)
            {
                case SDL_EventType.SDL_EVENT_QUIT: IsClosing = true; break;
                case SDL_EventType.SDL_EVENT_WINDOW_MOVED or SDL_EventType.SDL_EVENT_WINDOW_RESIZED: TakePlace(); break;
                case SDL_EventType.SDL_EVENT_WINDOW_PIXEL_SIZE_CHANGED: if (!IsOffscreen) TakeSize(); break;
                case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED: Host.TellFocused(true); break;
                case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST: Host.TellFocused(false); break;
                case SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED: Pause(true); break;
                case SDL_EventType.SDL_EVENT_WINDOW_RESTORED: Pause(false); break;
            }
            Happened?.Invoke(in happened);
        }
    }

    // A window is restored from its full size too.
    static void Pause(bool paused)
    {
        if (paused == s_isPaused) return;
        s_isPaused = paused;
        Host.TellPaused(paused);
    }

    static void Draw()
    {
        const SDL_WindowFlags Away = SDL_WindowFlags.SDL_WINDOW_MINIMIZED | SDL_WindowFlags.SDL_WINDOW_HIDDEN | SDL_WindowFlags.SDL_WINDOW_OCCLUDED;
        if (s_isUnseen || !IsOffscreen && (SDL_GetWindowFlags(s_window) & Away) != 0) return;
        Painter.DrawFrame();
        if (!IsOffscreen && !s_isEnlarged) SDL_GL_SwapWindow(s_window);
    }

    static void TakeSize()
    {
        int width, height;
        SDL_GetWindowSizeInPixels(s_window, &width, &height);
        Screen.Resize(width, height);
        Screen.Dpi = 96 * SDL_GetWindowDisplayScale(s_window);
    }

    /// <summary>A sentence of the system's own, for when there is no picture to show it in. Waits until the player has read it.</summary>
    public static void ShowMessage(string title, string text) => SDL_ShowSimpleMessageBox(SDL_MessageBoxFlags.SDL_MESSAGEBOX_INFORMATION, title, text, null);

    /// <summary>The same with two answers. False also where it cannot be shown.</summary>
    public static bool Ask(string title, string text, string yes, string no)
    {
        fixed (byte* titleText = Encoding.UTF8.GetBytes(title + '\0'), message = Encoding.UTF8.GetBytes(text + '\0'), yesText = Encoding.UTF8.GetBytes(yes + '\0'), noText = Encoding.UTF8.GetBytes(no + '\0'))
        {
            var buttons = stackalloc SDL_MessageBoxButtonData[]
            {
                new() { buttonID = 1, text = yesText, flags = SDL_MessageBoxButtonFlags.SDL_MESSAGEBOX_BUTTON_RETURNKEY_DEFAULT },
                new() { buttonID = 0, text = noText, flags = SDL_MessageBoxButtonFlags.SDL_MESSAGEBOX_BUTTON_ESCAPEKEY_DEFAULT },
            };
            var box = new SDL_MessageBoxData
            {
                flags = SDL_MessageBoxFlags.SDL_MESSAGEBOX_WARNING, window = s_window, title = titleText, message = message, numbuttons = 2, buttons = buttons,
            };
            int answer;
            return SDL_ShowMessageBox(&box, &answer) && answer == 1;
        }
    }

    static NoDisplayException NoDisplay() =>
        new($"Torvane 2 found no display to draw on ({SDL_GetError()}). Start it in a desktop session with OpenGL 3.3.");
}

public sealed class NoDisplayException(string sentence) : Exception(sentence);
