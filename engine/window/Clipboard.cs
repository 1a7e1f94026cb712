using static SDL.SDL3;

namespace Engine;

/// <summary>What the player copies and pastes.</summary>
public static class Clipboard
{
    public static string Text
    {
        get => Window.IsOpen ? SDL_GetClipboardText() ?? "" : "";
        set { if (Window.IsOpen) SDL_SetClipboardText(value); }
    }
}
