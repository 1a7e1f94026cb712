/*
 * Closes a won tournament fight, adding the chips earned to what SeasonEndCeremony already shows.
 * The overrides supply the base class with the milestones, the progress towards them and the next
 * node to go to. They read the current tournament, which may be gone by then, and fall back to 0
 * or null.
 */
namespace View;

/// <summary>A place of the tournament is won, and with it some chips.</summary>
public sealed class TournamentEndCeremony : SeasonEndCeremony
{
    IconWithText m_chips;

    public static Routine? Open(ActiveDungeon run) => OpenCeremony<TournamentEndCeremony>(run);

    protected override bool IsContinuous => Dc.KillSwitches.ContinuousTournamentEnabled;

    protected override (IReadOnlyList<MilestoneReward>, int) Milestones =>
        (Dc.Tournament.MilestoneRewards, Player.Tournaments.CurrentTournamentInstance?.GetHighestCompletedNodeNumber() ?? 0);

    /// <summary>What a milestone gives is fetched before the way goes on.</summary>
    protected override DungeonNode? FindNext(int wonNode)
    {
        // Null means there is no next node: the tournament is gone or its last node was just won.
        if (Player.Tournaments.CurrentTournamentInstance is not { } tournament || wonNode >= tournament.GetMaxNodeNumber()) return null;

        // After replaying node 5 with 8 completed, the next is 6. After winning node 8 itself, it
        // is the highest accessible node.
        var next = wonNode < tournament.GetHighestCompletedNodeNumber() ? wonNode + 1 : tournament.GetHighestAccessibleNode();
        // Any unclaimed milestone below the next node stops the way on. With next at 6, an
        // unclaimed milestone at 5 gives null, while one at 6 does not.
        return Dc.Tournament.MilestoneRewards.Exists(milestone => milestone.Requirement < next && !tournament.ClaimedMilestoneRewards.Contains(milestone.Requirement)) ? null : tournament.GetNode(next);
    }

    protected override void OnPreShow(object? parameter)
    {
        // The base handles the parameter first; Run is read only after that.
        base.OnPreShow(parameter);
        m_chips.Text2.Value = $"{Dc.Loot.ConvertDungeonScoreToTournamentChips(Run.ActiveDungeonSynced.CompletedDungeonScore)}";
    }

    [Template("Assets/Menu/TournamentEndCeremony")]
    static SceneObject Layout() => Ui.Screen<TournamentEndCeremony>(screen => screen.Make(Loca.CeremonyTournamentEndDescription, ConfigUi.DungeonNodes.DefaultNodeBg, Tone.Gold,
        screen.m_chips = Ui.Stat(ConfigUi.GetResourceTypeVisualConfig(ResourceType.TournamentChip).Icon.SpriteId, Loca.CeremonyTournamentChipsEarnedDescription)));
}
