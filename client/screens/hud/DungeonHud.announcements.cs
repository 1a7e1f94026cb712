namespace View;

// What it calls out: bosses, and praise.
partial class DungeonHud
{
    internal void AnnounceBoss(ActiveDungeon dungeon)
    {
        var encounter = dungeon.ActiveEncounter?.Encounter;
        var champion = encounter?.GetFirstChampionCharacterId();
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

    /// <summary>He rises behind the lower border. The menus' stage is his, unless the player looks at somebody else on it.</summary>
    void ShowBoss(string characterId)
    {
        if (Binder.NavHud.IsVisible || Binder.MenuSystem.GetTopmostActiveMenu() != null) return;

        Binder.MenuSystem.ResetAndShowMenuCharacter(characterId);
        Boss.Object.ActiveSelf = true;
        Boss.Open(delay: 0.3f);
    }

    void OnMultikillTriggered(Character character, int killCount)
    {
        if (Dungeon?.Node.IsDungeonScoringEnabled() == false && !AnnouncementBanner.IsVisible) FloaterText.ShowOrRefreshMultikill(killCount);
    }
}
