namespace View;

/// <summary>Shows a list by cells, which it keeps and uses again.</summary>
public sealed class CellGrid<TCell> : Component where TCell : Component
{
    readonly List<TCell> m_cells = [];

    public required Func<TCell> Make { get; init; }

    /// <summary>Those that show something now.</summary>
    public IEnumerable<TCell> Cells => m_cells.Where(cell => cell.Object.ActiveSelf);

    /// <summary>One cell for each thing, filled by the caller.</summary>
    public void Show<T>(IEnumerable<T> things, Action<TCell, T> fill)
    {
        var count = 0;
        foreach (var thing in things)
        {
            if (count == m_cells.Count) m_cells.Add(Ui.Add(Transform, Make));
            m_cells[count].Object.ActiveSelf = true;
            fill(m_cells[count++], thing);
        }
        for (; count < m_cells.Count; count++) m_cells[count].Object.ActiveSelf = false;
    }
}

public static partial class Ui
{
    /// <summary>A grid of square cells, so many in a row: <c>Ui.Cells(5, 200, Ui.CardCell)</c>.</summary>
    public static CellGrid<TCell> Cells<TCell>(int columns, float size, Func<float, TCell> cell) where TCell : Component =>
        Grid(columns, new(size, size), 24).Object.Add(new CellGrid<TCell> { Make = () => cell(size) });

    /// <summary>So many in a row while the window is wide.</summary>
    public static CellGrid<TCell> Spread<TCell>(this CellGrid<TCell> grid, int columns) where TCell : Component
    {
        var layout = grid.Object.Get<GridLayout>()!;
        var fewer = layout.LineLength;
        layout.Arranged((layout, isWide) => layout.LineLength = isWide ? columns : fewer);
        return grid;
    }

    /// <summary>With what is left for the last line in its middle.</summary>
    public static CellGrid<TCell> Centered<TCell>(this CellGrid<TCell> grid) where TCell : Component
    {
        grid.Object.Get<GridLayout>()!.CentersLastLine = true;
        return grid;
    }

    /// <summary>The same in a column, each as high as what it says.</summary>
    public static CellGrid<TRow> Rows<TRow>(float spacing, Func<TRow> row) where TRow : Component => Column(spacing).Object.Add(new CellGrid<TRow> { Make = row }).Wide();
}
