namespace View;

/// <summary>What a board is shown with.</summary>
/// <param name="ScoreTitle">What is counted.</param>
public sealed record LeaderboardLook(Board Board, string ScoreTitle)
{
    public IReadOnlyList<LeaderboardTier>? Tiers { get; init; }

    /// <summary>See <see cref="LeaderboardTierCell.Initialize"/>.</summary>
    public ChestType Chest { get; init; }

    /// <summary>Who stays in sight below the list, with his place; asked when the lines are there.</summary>
    public Func<LeaderboardEntry?>? Own { get; init; }

    /// <summary>Who follows after the lines that the board has.</summary>
    public Func<List<LeaderboardEntry>, IEnumerable<LeaderboardEntry>>? Rest { get; init; }

    /// <summary>What else must be there before it can be shown.</summary>
    public Board? Needs { get; init; }

    /// <summary>Whoever stands below adds nothing to what the guild has won.</summary>
    public int Counted { get; init; } = int.MaxValue;
}

/// <summary>A whole board: the best come first, and above each tier stands what its ranks win. It opens where the player stands.</summary>
public sealed class LeaderboardList : Component
{
    readonly List<LeaderboardCell> m_cells = [];
    readonly List<LeaderboardTierCell> m_tierCells = [];
    LinearLayout m_rows;
    ScrollView m_view;
    Text m_scoreTitle;
    AnswerWait m_wait;
    LeaderboardCell m_own;
    Image m_limit;

    /// <summary>A board that is filled while it sleeps moves when it is seen.</summary>
    bool m_mustMove;

    /// <summary>Opens the screen with a board, or tells why nobody can see it now.</summary>
    public static void Open(PrettyButton button, FeatureState state, Action open)
    {
        if (MenuHelpers.ExplainClosed(state) is { } reason) InfoTooltip.Open(button.TooltipTm, Loca.LeaderboardTitle, reason);
        else open();
    }

    public void Show(LeaderboardLook look)
    {
        m_scoreTitle.Value = look.ScoreTitle.ToUpperLoca();
        m_rows.Object.ActiveSelf = m_own.Object.ActiveSelf = false;
        m_wait.Begin(() =>
        {
            var lines = look.Board.FindLines() ?? [];
            ShowLines(look, look.Rest == null ? lines : [.. lines, .. look.Rest(lines)]);
        }, look.Board.Ask, () => look.Needs?.Ask());
    }

    /// <summary>Those whom whoever shows them has ranked himself.</summary>
    public void Show(LeaderboardType type, string scoreTitle, List<LeaderboardEntry> lines)
    {
        m_scoreTitle.Value = scoreTitle.ToUpperLoca();
        m_own.Object.ActiveSelf = false;
        m_wait.End();
        ShowLines(new(new(type, LeaderboardLevel.Guild, ""), scoreTitle), lines);
    }

    void ShowLines(LeaderboardLook look, List<LeaderboardEntry> lines)
    {
        var (type, tiers) = (look.Board.Type, look.Tiers);
        m_rows.Object.ActiveSelf = true;
        m_limit.Object.ActiveSelf = lines.Count > look.Counted;
        var (tier, nextTierStart) = (0, 0);
        for (var i = 0; i < lines.Count; i++)
        {
            if (i == nextTierStart && tier < tiers?.Count)
            {
                Next(m_tierCells, tier, LeaderboardTierCell.Make).Initialize(tiers, tier, look.Chest);
                nextTierStart = tiers[tier++].MinimumRanking;
            }
            if (i == look.Counted) m_limit.Transform.SetAsLastSibling();
            Next(m_cells, i, LeaderboardCell.Make).Initialize(type, lines[i], i + 1, isRaised: i % 2 == 1, isGrey: i >= look.Counted);
        }
        for (var i = tier; i < m_tierCells.Count; i++) m_tierCells[i].Object.ActiveSelf = false;
        for (var i = lines.Count; i < m_cells.Count; i++) m_cells[i].Object.ActiveSelf = false;
        if (look.Own?.Invoke() is { } own) ShowOwn(type, own, lines);
        m_mustMove = true;
    }

    /// <summary>What the player knows of himself is newer than the board.</summary>
    void ShowOwn(LeaderboardType type, LeaderboardEntry own, List<LeaderboardEntry> lines)
    {
        var place = lines.FindIndex(line => own.EntryType == LeaderboardEntry.LeaderboardEntryType.Guild ? line.GuildId == own.GuildId : line.PlayerId == own.PlayerId);
        m_own.Object.ActiveSelf = true;
        m_own.Initialize(type, own, place < 0 ? null : place + 1, percentile: place < 0 ? null : LeaderboardEntry.GetLeaderboardPercentile(lines[place], lines));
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
            Ui.Row(0,
                Ui.Caption(Loca.LeaderboardColumnRankTitle.ToUpperLoca()).Aligned(Align.Left).Width(LeaderboardCell.NamesFrom),
                Ui.Caption(Loca.LeaderboardColumnNameTitle.ToUpperLoca()),
                Ui.Space(),
                list.m_scoreTitle = Ui.Caption()).Padding(24, 0).Wide(),
            Ui.Stack(
                Ui.Well(list.m_view = Ui.Scroll(4, list.m_rows = Ui.Column(4, list.m_limit = Ui.Fill(Tone.Gold.Light).Height(8).Wide()).Wide()).Height(height).Wide()).Wide(),
                (list.m_wait = Ui.AnswerWait()).At(Align.Center)).Wide(),
            Ui.Column(0, list.m_own = LeaderboardCell.Make()).Padding(20, 0).Wide()).Wide(),
    ]).Wide();
}

public static partial class Ui
{
    /// <summary>A list of so many units' height, with the names of its columns above.</summary>
    public static LeaderboardList Leaderboard(float height) => LeaderboardList.Make(height);
}
