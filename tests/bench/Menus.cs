/*
 * Measures one frame of a scrolling list of 90 cards, with drawing switched off in the driver so
 * that the processor's share remains. Frame builds the interface once, and its action moves the
 * list and steps the host.
 */
using SDL;

namespace Bench;

static class Menus
{
    const int Rows = 90;

    [Measure("A frame of interface: a list in motion, 1,500 quads and more", Unit.Milliseconds, atMost: 0.3)]
    static Action Frame()
    {
        OpenBlind();
        Sprite.IsAwaited = true;
        var list = Ui.Scroll(8, [.. Enumerable.Range(0, Rows).Select(Row)]);
        Ui.Show(() => [Ui.Backdrop(), Ui.Panel(list).Fill(20)]);
        return () =>
        {
            // Runs from 0 to just under 1 in 400 frames, then jumps back: frame 500 gives 0.25.
            list.VerticalPosition = Time.Frame % 400 / 400f;
            Host.Step();
        };
    }

    static Element Row(int i) => Ui.Card(Ui.Icon("icon_stat_attack", 70), Ui.Label($"Sword of many words {i}").Grow(), Ui.Button("Equip")).Height(90).Wide();

    /// <summary>A picture that the driver is told not to draw: what is left is the game's own work.</summary>
    static void OpenBlind()
    {
        if (Window.IsOpen) return;
        SDL3.SDL_setenv_unsafe("GALLIUM_NOOP", "1", 1);
        Window.Open("Bench", 1080, 1920, offscreen: true);
    }
}
