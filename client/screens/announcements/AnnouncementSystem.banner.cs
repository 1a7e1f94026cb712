namespace View;

// The name of the floor, wave or rival that comes next, across the picture.
partial class AnnouncementSystem
{
    /// <summary>Whoever looked at his hero meanwhile has been on that floor for so long that nobody need tell him its name.</summary>
    const float SecondsOfNews = 10;

    (string Text1, string Text2, bool Slam, float Since)? m_pendingBannerAnnouncement;

    void OnGameplayLoadingStarted(ActiveDungeon dungeon)
    {
        var run = dungeon.ActiveDungeonSynced;
        if (dungeon.IsTutorialDungeon || dungeon.IsDebugDungeon || run.TorvaneModeActive && dungeon.SeamlessTransition) return;

        var (title, line) = ModeLook.Of(dungeon.Node).Announce(dungeon);
        m_pendingBannerAnnouncement = (title, line, false, dungeon.ActivePlaytimeSeconds);
    }

    void OnAnnouncementEncounterStepStarted(string text1, string text2) => m_pendingBannerAnnouncement = (text1, text2, true, Dungeon?.ActivePlaytimeSeconds ?? 0);

    /// <summary>Waits until the praise for a fight has gone, and the player is back in the run.</summary>
    bool BannerAnnouncement()
    {
        if (m_pendingBannerAnnouncement is not { } banner) return false;
        if (Binder.DungeonHud is not { AnnouncementBanner.IsLive: true } hud || Dungeon?.ActivePlaytimeSeconds - banner.Since > SecondsOfNews)
        {
            m_pendingBannerAnnouncement = null;
            return false;
        }
        if (hud.FloaterText.IsVisible || Binder.NavHud.IsVisible) return true;

        m_pendingBannerAnnouncement = null;
        Binder.AudioSystem?.PlaySfx(AudioSourceType.SfxUi_BannerAnnounceFloor, 0.2f);
        hud.AnnouncementBanner.Show(GetFormattedText(banner.Text1), GetFormattedText(banner.Text2), banner.Slam);
        return true;
    }

    static string GetFormattedText(string? text) => (text ?? "").Replace("$NumEncountersTriggered$", $"{Dungeon?.NumEncountersTriggered}").Replace("$DungeonName$", Dungeon?.Node.GetName());
}
