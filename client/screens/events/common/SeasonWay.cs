namespace View;

/// <summary>One stop of a season's way, a place or a milestone, and how one goes on from there.</summary>
/// <param name="Number">Of the place; 0 for a milestone.</param>
/// <param name="Moves">Each letter is a step to the next column or row; none after the last stop.</param>
readonly record struct SeasonStop(int Number, MilestoneReward? Milestone, int Column, int Row, string Moves);

/// <summary>The way through a season winds from side to side and never down. It follows from the season's number, so everybody walks the same.</summary>
sealed class SeasonWay
{
    public const char North = 'N', East = 'E', West = 'W';

    readonly SynchronizedRandom m_random;
    readonly HashSet<(int Column, int Row)> m_visited = [];
    readonly int m_columns, m_unchartedFrom;
    int m_column, m_row;
    bool m_goesEast = true;
    string m_moves = "";

    /// <param name="milestones">Each stands behind the place that it asks for.</param>
    /// <param name="unchartedFrom">Before this place the way turns up, and from there on it keeps clear of itself.</param>
    public SeasonWay(uint season, int columns, int places, IReadOnlyList<MilestoneReward> milestones, int unchartedFrom = int.MaxValue)
    {
        (m_random, m_columns, m_unchartedFrom) = (new(season), columns, unchartedFrom);
        m_column = m_random.Range(0, columns);
        for (int number = 1, reached = 0; ;)
        {
            var milestone = reached < milestones.Count && milestones[reached].Requirement == number - 1 ? milestones[reached] : null;
            if (milestone == null && number > places) break;

            var (column, row) = (m_column, m_row);
            GoOn(milestone == null ? number : 0);
            Stops.Add(new(milestone == null ? number : 0, milestone, column, row, m_moves));
            if (milestone == null) number++;
            else reached++;
        }
        if (Stops.Count > 0) Stops[^1] = Stops[^1] with { Moves = "" };
    }

    public List<SeasonStop> Stops { get; } = [];
    public int Rows => m_row + 1;

    void GoOn(int number)
    {
        m_moves = "";
        if (!TryStepAside()) TurnBack();
        if (number + 1 == m_unchartedFrom || Chance(50)) Climb();
        else TryStepAside();

        var isBlocked = number >= m_unchartedFrom && m_visited.Contains((m_column, m_row - 1));
        if (m_moves.Length <= 1 || isBlocked || m_moves[^1] != North && Chance(25)) Climb();
        m_visited.Add((m_column, m_row));
    }

    bool TryStepAside()
    {
        var next = m_column + (m_goesEast ? 1 : -1);
        if (next < 0 || next >= m_columns) return false;

        m_column = next;
        m_moves += m_goesEast ? East : West;
        return true;
    }

    void TurnBack()
    {
        m_moves += North;
        m_row++;
        m_goesEast = !m_goesEast;
    }

    void Climb()
    {
        m_moves += North;
        m_row++;
        m_goesEast = m_column < 1 || m_column < m_columns - 1 && Chance(50);
    }

    bool Chance(int percent) => MathUtil.Proc0100(percent, m_random);
}
