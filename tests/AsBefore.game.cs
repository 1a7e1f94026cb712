/*
 * Stops the running game and wipes saves, settings and preferences when AsBefore.Restore cleans up
 * after a test.
 */
#nullable enable
using Engine;

partial class AsBefore
{
    static partial void EndGame() => Game.Stop();

    static partial void ForgetDevice()
    {
        (App.Binder.LocaSystem, App.Binder.SocialSystem) = (null!, null!);
        foreach (var slot in new[] { 0, PlayerLoader.OnlineSlot }) PlayerLoader.Wipe(slot);
        SettingsStore.Reload();
        PlayerPreferences.DeleteAll();
    }
}
