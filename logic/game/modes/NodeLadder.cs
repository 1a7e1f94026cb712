namespace GameLogic;

/// <summary>
/// The numbered places of a season, one above the other. There are hundreds, so each is made when somebody first asks for
/// it, always the same, and none is saved: what the player has completed says what is open.
/// </summary>
public sealed class NodeLadder<T>(Func<int, T> create, Func<int> getHighestAccessible, ICollection<int> completed) where T : DungeonNode
{
    readonly Dictionary<int, T> m_nodes = [];

    public T? GetNode(string nodeId) => int.TryParse(nodeId.AsSpan(nodeId.LastIndexOf('N') + 1), out var number) && number > 0 ? GetNode(number) : null;

    public T GetNode(int number)
    {
        if (m_nodes.TryGetValue(number, out var node)) return node;

        m_nodes[number] = node = create(number);
        (node.Inspected, node.Locked) = (true, number > getHighestAccessible());
        node.CompletionCount = completed.Contains(number) ? 1 : 0;
        return node;
    }

    /// <summary>Brings the places in line with the progress after somebody else has changed it.</summary>
    public void Refresh()
    {
        var highest = getHighestAccessible();
        foreach (var (number, node) in m_nodes)
            (node.Locked, node.CompletionCount) = (number > highest, completed.Contains(number) ? 1 : 0);
    }

    /// <summary>From one place on, the next ones up to a mandatory one are open.</summary>
    public static int FindHighestAccessible(int reached, int last, Func<int, bool> isMandatory)
    {
        if (reached >= last) return last;

        var number = reached + 1;
        while (number < last && !isMandatory(number)) number++;
        return number;
    }
}
