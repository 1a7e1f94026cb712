/*
 * Moves the running rumble to the template's version and times, leaving the player's progress
 * alone.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(39)]
[MessagePackObject]
public class SiCmdUpdateRumble : UpdateLteCommand
{
    [Key(8)] public RumbleInstanceTemplate RumbleInstanceTemplate { get; set; }

    protected override LteInstanceTemplate Template => RumbleInstanceTemplate;

    protected override Action Update()
    {
        // Nothing to update, so the base class gets no announcement.
        if (Player.Rumbles.CurrentRumble is not { } rumble) return null;

        rumble.UpdateRumbleSettings(RumbleInstanceTemplate);
        // Handed back uncalled; the base class receives it as the action.
        return Binder.EventBus.RumbleRefreshed;
    }
}
