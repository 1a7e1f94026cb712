namespace View;

// What it calls out: floors, waves, bosses, and praise.
partial class DungeonHud
{
    (string Text1, string Text2, bool Slam)? m_pendingBanner;

    void OnGameplayLoadingStarted(ActiveDungeon dungeon)
    {
        var run = dungeon.ActiveDungeonSynced;
        if (dungeon.IsTutorialDungeon || dungeon.IsDebugDungeon || run.TorvaneModeActive && dungeon.SeamlessTransition) return;

        var node = dungeon.Node;
        var (title, line) = node switch
        {
            { IsFarmNode: true } => (node.GetName(), CallToCollect(node.FarmDungeonParameters.ResourceType)),
            { IsSurvivalNode: true } => (node.GetName(), Loca.AnnouncementSurvival(ConfigGameplayModes.Survival.NumEncounters)),
            { IsTowerSurvivalNode: true } => (node.GetName(), Loca.AnnouncementSurvival(ConfigGameplayModes.TowerSurvival.NumEncounters)),
            _ when dungeon.IsBossSurvivalNode => (Loca.SurvivorTitleShort, Loca.UiPromptFight),
            { IsBadlandsNode: true } => (Loca.BadlandsTitle, Loca.AnnouncementNodeNumber(node.NodeNumber)),
            { IsTournamentNode: true } => (Loca.TournamentTitle, Loca.AnnouncementNodeNumber(node.NodeNumber)),
            _ when dungeon.IsRumbleNode || dungeon.IsChallengeNode => (node.GetName(), Loca.AnnouncementBeatRivalHero),
            _ => (node.GetName(), run.TorvaneModeActive ? Loca.DungeonModifierTorvaneModeName : Loca.AnnouncementFloorNumber(dungeon.Floor)),
        };
        m_pendingBanner = (title, line, false);
    }

    static string CallToCollect(ResourceType type) => App.Binder.DynamicConfig.Resources.Shards.Contains(type)
        ? Loca.AnnouncementFarmShard : Loca.AnnouncementFarmGeneric(ConfigUi.GetResourceTypeVisualConfig(type).NamePluralLoca);

    void OnAnnouncementEncounterStepStarted(string text1, string text2) => m_pendingBanner = (Fill(text1), Fill(text2), true);

    static string Fill(string? text) => (text ?? "").Replace("$NumEncountersTriggered$", $"{Dungeon?.NumEncountersTriggered}").Replace("$DungeonName$", Dungeon?.Node.GetName());

    void ShowPendingBanner()
    {
        if (m_pendingBanner is not { } banner || FloaterText.IsVisible || Dungeon is not { CurrentGameplayState: GameplayState.ACTION }) return;

        m_pendingBanner = null;
        Binder.AudioSystem?.PlaySfx(AudioSourceType.SfxUi_BannerAnnounceFloor, 0.2f);
        AnnouncementBanner.Show(banner.Text1, banner.Text2, banner.Slam);
    }

    internal void AnnounceBoss(ActiveDungeon dungeon)
    {
        var encounter = dungeon.ActiveEncounter?.Encounter;
        var champion = encounter?.GetFirstChampionCharacterId();
        var boss = champion ?? encounter?.GetFirstNonMinionCharacterId();
        m_pendingBanner = null;
        FloaterText.Hide();
        Binder.AudioSystem?.PlaySfx(AudioSourceType.SfxUi_BannerAnnounceBoss);
        AnnouncementBanner.Show(Loca.AnnouncementBoss, boss == null ? "" : BossTexts.NameOf(App.Binder.StaticConfig.CharacterDatabase.GetEntry(boss), champion != null, dungeon), slam: true);
    }

    void OnMultikillTriggered(Character character, int killCount)
    {
        if (Dungeon?.Node.IsDungeonScoringEnabled() == false && !AnnouncementBanner.IsVisible) FloaterText.ShowOrRefreshMultikill(killCount);
    }
}
