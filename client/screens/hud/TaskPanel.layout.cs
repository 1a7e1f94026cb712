/*
 * Builds the panel's column and its list of actions, each tying an icon type to a function that
 * counts what waits and to a click handler. Refresh later walks this list to show or hide the
 * icons, and a click goes through OnClick to the action's handler.
 */
namespace View;

partial class TaskPanel
{
    const float Spacing = 12;

    List<TaskPanelAction> m_actions;

    internal static TaskPanel Make()
    {
        var panel = Ui.Column(Spacing).Object.Add<TaskPanel>();
        // The order is a ranking: Refresh gives out the limited places from the top, so the last
        // entries are the first to be left out.
        panel.m_actions =
        [
            new(TaskPanelItemType.PellmarStashChests, static () => StashedChests, StashChestsContent.Open, AlwaysCounts: true),
            new(TaskPanelItemType.BossChallengeBounty, static () => HasFulfilledBossChallenge ? 1 : 0, static () => AnnouncementSystem.BountyAutoClaimAnnouncement(forceShow: true)),
            new(TaskPanelItemType.MysteryBox, static () => MysteryBox.IsThere ? 1 : 0, panel.OnMysteryBoxClicked),
            new(TaskPanelItemType.NewTournament, static () => HasNewTournament ? 1 : 0, OnNewTournamentClicked),
            new(TaskPanelItemType.PlayerRankUp, static () => HasNewRank ? 1 : 0, static () => AnnouncementSystem.PlayerRankUpAnnouncement(skipRewardVisualizationAtEnd: false, forceShow: true)),
            new(TaskPanelItemType.StashedRewards, static () => StashedRewards, panel.OnStashedRewardsClicked),
        ];
        // Icons start hidden, so that the first Refresh with something to show lets them pop in.
        foreach (var action in panel.m_actions) Ui.Put(panel.Transform, action.Item = panel.MakeItem(action).Hidden());
        return panel;
    }

    PrettyButton MakeItem(TaskPanelAction action)
    {
        var look = ConfigUi.TaskPanel.TaskPanelItemConfigs[action.Type];
        var face = Ui.Stack(Ui.Glow(Tone.Gold, look.IconSize.X), Ui.Image(Sprites.Find(look.IconSprite), look.IconSize.X * 0.8f));
        if (look.LabelText is { } text) Ui.Put(face.Transform, Ui.Label(text).Heavy().Golden().At(Align.Down));
        return Ui.Pressable(() => OnClick(action), face).Named($"{action.Type}");
    }
}
