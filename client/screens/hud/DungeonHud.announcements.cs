/*
 * Clears the screen for a boss and names him, and shows multikills as floating text. AnnounceBoss
 * first puts away whatever would be in the way, then brings him on through ShowBoss and raises the
 * banner.
 */
namespace View;

// What it calls out: bosses, and praise.
partial class DungeonHud
{
    internal void AnnounceBoss(ActiveDungeon dungeon)
    {
        var encounter = dungeon.ActiveEncounter?.Encounter;
        var champion = encounter?.GetFirstChampionCharacterId();
        // A champion goes before an ordinary boss. If there is neither, nobody appears and the
        // banner comes without a name.
        var boss = champion ?? encounter?.GetFirstNonMinionCharacterId();
        FloaterText.Hide();
        OpenCloseAllPanels(visible: false, instant: false);
        OpenCloseCutsceneBorders(open: true, ConfigTutorials.CutsceneBorderOpenDuration);
        // Nobody strolls about in the middle of that.
        MapButton.Object.ActiveSelf = ChestButton.Object.ActiveSelf = BountiesButton.Object.ActiveSelf = false;
        if (boss != null) ShowBoss(boss);
        Binder.AudioSystem?.PlaySfx(AudioSourceType.SfxUi_BannerAnnounceBoss);
        AnnouncementBanner.Show(Loca.AnnouncementBoss, boss == null ? "" : BossTexts.NameOf(App.Binder.StaticConfig.CharacterDatabase.GetEntry(boss), champion != null, dungeon), slam: true);
    }

    void OnMultikillTriggered(Character character, int killCount)
    {
        // Without a dungeon the comparison with false fails too, so nothing is shown.
        if (Dungeon?.Node.IsDungeonScoringEnabled() == false && !AnnouncementBanner.IsVisible) FloaterText.ShowOrRefreshMultikill(killCount);
    }
}
