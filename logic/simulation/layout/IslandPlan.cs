namespace GameLogic;

/// <summary>
/// The ground plan of one island, drawn in a text file the way the player sees it: the top is far from the camera. Each
/// place is one block wide and has two signs, one for its floor and one for what stands there. Walls follow by themselves.
/// </summary>
public sealed class IslandPlan
{
    public const float Block = DungeonBlock.SNAP_RESOLUTION_METERS;

    /// <summary>How an island ends where no other one joins it.</summary>
    public enum Edge { Open, Curb, Wall }

    public enum Floor { None, Exit, Small, Big, Bridge, Special }

    public readonly record struct Place(Floor Floor, char Thing);

    readonly Place[,] m_places;
    readonly bool[,] m_isOutside;
    readonly Edge[] m_edges;
    readonly Vector2 m_middle;

    IslandPlan(string name, Vector2 offset, Edge[] edges, Place[,] places)
    {
        (Name, Offset, m_edges, m_places) = (name, offset, edges, places);
        m_isOutside = new bool[Rows, Columns];
        var (low, high) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        for (var row = 0; row < Rows; row++)
            for (var column = 0; column < Columns; column++)
            {
                if (row == 0 || column == 0 || row == Rows - 1 || column == Columns - 1) MarkOutside(row, column);
                if (IsGround(row, column)) (low, high) = (Vector2.Min(low, new(row, column)), Vector2.Max(high, new(row, column)));
            }
        m_middle = (low + high) / 2;
    }

    public string Name { get; }

    /// <summary>In a scene of several islands, its middle: blocks away from the camera, and blocks to the right.</summary>
    public Vector2 Offset { get; }
    public int Rows => m_places.GetLength(0);
    public int Columns => m_places.GetLength(1);

    public Place At(int row, int column) =>
        (uint)row < (uint)Rows && (uint)column < (uint)Columns ? m_places[row, column] : default;

    public bool IsGround(int row, int column) => At(row, column).Floor > Floor.Exit;
    public bool IsExit(int row, int column) => At(row, column).Floor == Floor.Exit;

    /// <summary>Pits inside an island have a curb on all sides.</summary>
    public Edge EdgeTowards(Side side, int row, int column) =>
        (uint)row < (uint)Rows && (uint)column < (uint)Columns && !m_isOutside[row, column] ? Edge.Curb : m_edges[(int)side];

    /// <summary>The middle of a place, relative to the middle of the island.</summary>
    public Vector3 PointOf(float row, float column) => new Vector3(m_middle.X - row, 0, m_middle.Y - column) * Block;

    /// <summary>Reads all plans of a file below content/, in their order.</summary>
    public static List<IslandPlan> Load(string file)
    {
        var plans = new List<IslandPlan>();
        var rows = new List<string>();
        var (heading, headingLine, line) = ("", 0, 0);
        foreach (var text in ContentFile.ReadLines(file).Append(""))
        {
            line++;
            if (text.StartsWith('#') && heading == "") continue;
            if (text.Trim() != "")
            {
                if (heading == "") (heading, headingLine) = (text, line);
                else rows.Add(text);
                continue;
            }
            if (heading == "") continue;
            try { plans.Add(Parse(heading, rows)); }
            catch (FormatException fault) { throw new InvalidDataException($"content/{file}({headingLine}), {heading.Split(' ')[0]}: {fault.Message}", fault); }
            heading = "";
            rows.Clear();
        }
        return plans;
    }

    static IslandPlan Parse(string heading, List<string> rows)
    {
        var words = heading.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        Edge[] edges = [Edge.Wall, Edge.Wall, Edge.Curb, Edge.Wall];
        var offset = Vector2.Zero;
        foreach (var word in words.AsSpan(1))
        {
            if (word.Split('=') is not [var key, var value]) throw new FormatException($"\"{word}\" is not of the form \"far=Wall\"");
            if (key == "at" && value.Split(',') is [var x, var y] && float.TryParse(x, out offset.X) && float.TryParse(y, out offset.Y)) continue;
            if (!Enum.TryParse<Side>(key, ignoreCase: true, out var side) || !Enum.TryParse<Edge>(value, out var edge))
                throw new FormatException($"\"{word}\" names no side or no kind of edge");
            edges[(int)side] = edge;
        }

        var places = new Place[rows.Count, rows.Max(row => (row.Length + 1) / 2)];
        for (var row = 0; row < rows.Count; row++)
            for (var column = 0; column * 2 < rows[row].Length; column++)
                places[row, column] = new(FloorOf(rows[row][column * 2]), column * 2 + 1 < rows[row].Length ? rows[row][column * 2 + 1] : ' ');
        return new(words[0], offset, edges, places);
    }

    static Floor FloorOf(char sign) => sign switch
    {
        ' ' => Floor.None,
        '+' => Floor.Exit,
        '.' => Floor.Small,
        'O' => Floor.Big,
        '=' => Floor.Bridge,
        '~' => Floor.Special,
        _ => throw new FormatException($"'{sign}' is no kind of floor"),
    };

    void MarkOutside(int row, int column)
    {
        if ((uint)row >= (uint)Rows || (uint)column >= (uint)Columns || m_isOutside[row, column] || IsGround(row, column)) return;
        m_isOutside[row, column] = true;
        foreach (var side in Sides.All) MarkOutside(row + side.RowStep(), column + side.ColumnStep());
    }
}

/// <summary>The sides of a place as the player sees them, in the order in which one walks around with the outside on the right.</summary>
public enum Side { Far, Left, Near, Right }

public static class Sides
{
    public static readonly Side[] All = Enum.GetValues<Side>();

    extension(Side side)
    {
        public Side Next => (Side)(((int)side + 1) % 4);
        public Side Previous => (Side)(((int)side + 3) % 4);
        public int RowStep() => side switch { Side.Far => -1, Side.Near => 1, _ => 0 };
        public int ColumnStep() => side switch { Side.Left => -1, Side.Right => 1, _ => 0 };
        public Vector3 Outward => new(-side.RowStep(), 0, -side.ColumnStep());

        /// <summary>Along the edge, with the outside on the right.</summary>
        public Vector3 Along => side.Next.Outward;
    }
}
