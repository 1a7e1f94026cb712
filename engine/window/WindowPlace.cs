using System.Globalization;
using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>Where a window stands on the desktop, and how large it is while it does not fill a display.</summary>
readonly record struct WindowPlace(int X, int Y, int Width, int Height, bool IsMaximized = false)
{
    const string Setting = "Window";

    /// <summary>None at the first start, and when its display is gone.</summary>
    public static WindowPlace? Remembered => TryRead(SettingsStore.Text(Setting)) is { } place && place.IsInReach() ? place : null;

    public void Remember() => SettingsStore.Set(Setting, string.Create(CultureInfo.InvariantCulture, $"{X} {Y} {Width} {Height} {(IsMaximized ? 1 : 0)}"));

    static WindowPlace? TryRead(string text)
    {
        Span<int> numbers = stackalloc int[5];
        var count = 0;
        foreach (var part in text.Split(' '))
            if (count == numbers.Length || !int.TryParse(part, CultureInfo.InvariantCulture, out numbers[count++])) return null;
        return count == numbers.Length && numbers[2] > 0 && numbers[3] > 0 ? new(numbers[0], numbers[1], numbers[2], numbers[3], numbers[4] != 0) : null;
    }

    /// <summary>Whoever cannot reach the upper edge of a window cannot move it.</summary>
    unsafe bool IsInReach()
    {
        using var displays = SDL_GetDisplays();
        if (displays == null) return false;
        for (var i = 0; i < displays.Count; i++)
        {
            SDL_Rect room;
            if (SDL_GetDisplayUsableBounds(displays[i], &room)
                && X + Width / 2 >= room.x && X + Width / 2 < room.x + room.w && Y >= room.y && Y < room.y + room.h && Width <= room.w && Height <= room.h) return true;
        }
        return false;
    }
}
