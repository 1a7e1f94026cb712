namespace View;

/// <summary>A whole board: the best come first, and above each tier stands what its ranks win. It opens where the player stands.</summary>
public sealed class LeaderboardList : Component
{
    readonly List<LeaderboardCell> m_cells = [];
    readonly List<LeaderboardTierCell> m_tierCells = [];
    LinearLayout m_rows;
    ScrollView m_view;
    Text m_scoreTitle;

    /// <summary>A board that is filled while it sleeps moves when it is seen.</summary>
    bool m_mustMove;

    /// <summary>Opens the screen with a board, or tells why nobody can see it now.</summary>
    public static void Open(PrettyButton button, FeatureState state, Action open)
    {
        if (MenuHelpers.ExplainClosed(state) is { } reason) InfoTooltip.Open(button.TooltipTm, Loca.LeaderboardTitle, reason);
        else open();
    }

    /// <param name="scoreTitle">What is counted.</param>
    /// <param name="chest">See <see cref="LeaderboardTierCell.Initialize"/>.</param>
    public void Show(LeaderboardType type, IReadOnlyList<LeaderboardEntry> board, string scoreTitle, IReadOnlyList<LeaderboardTier>? tiers = null, ChestType chest = ChestType.NONE)
    {
        m_scoreTitle.Value = scoreTitle.ToUpperLoca();
        var (tier, nextTierStart) = (0, 0);
        for (var i = 0; i < board.Count; i++)
        {
            if (i == nextTierStart && tier < tiers?.Count)
            {
                Next(m_tierCells, tier, LeaderboardTierCell.Make).Initialize(tiers, tier, chest);
                nextTierStart = tiers[tier++].MinimumRanking;
            }
            Next(m_cells, i, LeaderboardCell.Make).Initialize(type, board[i], i + 1, isRaised: i % 2 == 1);
        }
        for (var i = tier; i < m_tierCells.Count; i++) m_tierCells[i].Object.ActiveSelf = false;
        for (var i = board.Count; i < m_cells.Count; i++) m_cells[i].Object.ActiveSelf = false;
        m_mustMove = true;
    }

    protected override void OnFrame()
    {
        if (!m_mustMove) return;

        m_mustMove = false;
        if (m_cells.Find(static cell => cell.Object.ActiveSelf && cell.IsOwn) is { } own) m_view.ScrollTo((RectTransform)own.Transform, instant: true);
        else m_view.VerticalPosition = 1;
    }

    T Next<T>(List<T> cells, int index, Func<T> make) where T : Component
    {
        if (index == cells.Count) cells.Add(Ui.Add(m_rows.Transform, make));
        cells[index].Object.ActiveSelf = true;
        cells[index].Transform.SetAsLastSibling();
        return cells[index];
    }

    internal static LeaderboardList Make(float height) => Ui.Part<LeaderboardList>(list =>
    [
        Ui.Column(8,
            Ui.Row(0, Ui.Caption(Loca.LeaderboardColumnRankTitle.ToUpperLoca()).Aligned(Align.Left).Width(LeaderboardCell.NamesFrom), Ui.Caption(Loca.LeaderboardColumnNameTitle.ToUpperLoca()), Ui.Space(), list.m_scoreTitle = Ui.Caption()).Padding(24, 0).Wide(),
            Ui.Well(list.m_view = Ui.Scroll(4, list.m_rows = Ui.Column(4).Wide()).Height(height).Wide()).Wide()).Wide(),
    ]).Wide();
}

public static partial class Ui
{
    /// <summary>A list of so many units' height, with the names of its columns above.</summary>
    public static LeaderboardList Leaderboard(float height) => LeaderboardList.Make(height);
}
