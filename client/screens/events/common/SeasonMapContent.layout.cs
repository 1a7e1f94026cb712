/*
 * Lays out the scrolling sheet of the map and keeps cells only for stops near the window. Each
 * frame OnFrame first snaps to a wanted stop, then ShowStopsInWindow hands cells that left the
 * range to those that entered it, then RaiseIslands lifts islands by their closeness to the
 * middle. MakeWay must have built the view before any of this. Cells, their trails and the islets
 * are reused, so whatever depends on the stop is set again when a cell is handed out.
 */
using System.Collections;

namespace View;

partial class SeasonMapContent
{
    const float NodeSpacing = 290, Width = 1242, HeadRoom = 330 + ResourceHud.Height, FootRoom = 230;

    /// <summary>So many rows below the window still have ways that lead into it.</summary>
    const int RowsOfLongestWay = 3;

    /// <summary>More than there are in any window.</summary>
    readonly Image[] m_islets = new Image[32];
    RectTransform m_sheet, m_trails, m_places;
    ScrollView m_view;
    float m_raisedAt;

    /// <summary>The way through that country, for the layout of a mode's own map.</summary>
    private protected CanvasGroup MakeWay(Country country)
    {
        var kinds = Enumerable.Range(0, 4).Select(kind => Land.Islet(country, kind)).ToArray();
        var islets = Ui.Make("Islets").Size(Width, 0).At(Align.Down);
        // Two neighbours share a kind, as each row takes two islets: 0 and 1 get the first kind, 2
        // and 3 the second.
        for (var i = 0; i < m_islets.Length; i++) Ui.Put(islets, m_islets[i] = Ui.Image(kinds[i / 2 % kinds.Length]));
        for (var row = 0; row < m_islets.Length / 2; row++) StrewIslets(row);
        m_trails = Ui.Make("Trails").Size(Width, 0).At(Align.Down);
        m_places = Ui.Make("Places").Size(Width, 0).At(Align.Down);
        // The order is the drawing order: trails lie over the islets and below the cells.
        m_sheet = Ui.Put(Ui.Make("Sheet"), islets, m_trails, m_places);
        return Ui.Put(Ui.Make("Way"), Ui.Image(Land.Around(country)).With(static sea => sea.KeepsAspect = false).Fill(), (m_view = Ui.Scroll(0, m_sheet)).Fill()).Object.Add<CanvasGroup>().OverWindow();
    }

    void SnapTo(int stop)
    {
        m_wantedStop = null;
        // The heights that GetScrollPosition reads must be up to date, so the layout is forced
        // first.
        Canvas.ForceUpdate();
        m_view.Stop();
        m_view.VerticalPosition = GetScrollPosition(stop);
    }

    /// <summary>From the middle of the lower edge.</summary>
    Vector2 PlaceOf(SeasonStop stop) => new((stop.Column - (Columns - 1) / 2f) * NodeSpacing, FootRoom + stop.Row * NodeSpacing);

    /// <summary>Where the stop stands in the middle of the window, from 0, the lower end, to 1. Who has several places open also sees the first of them, if the window is high enough for both.</summary>
    float GetScrollPosition(int stop)
    {
        var (spare, place) = (m_view.Content!.Height - m_view.Viewport.Height, PlaceOf(m_way.Stops[stop]).Y);
        var lowerEdge = place - m_view.Viewport.Height / 2;
        var belowNext = PlaceOf(m_way.Stops[FindStop(Math.Min(HighestCompletedNode + 1, NodeCount))]).Y - FootRoom;
        // Example: a window 2000 high and a stop at 3000 give a lower edge of 2000. If the next
        // place is at 2130, belowNext is 1900; the stop then lies 1100 above that edge, and if
        // this leaves HeadRoom free, 1900 wins.
        if (place - belowNext < m_view.Viewport.Height - HeadRoom) lowerEdge = MathF.Min(lowerEdge, belowNext);
        return spare <= 0 ? 0 : Math.Clamp(lowerEdge / spare, 0, 1);
    }

    float LowerEdge => m_view.VerticalPosition * MathF.Max(0, m_view.Content!.Height - m_view.Viewport.Height);

    IEnumerator ScrollTo(int stop)
    {
        const float Speed = 500, MostSeconds = 1.5f;

        var (from, to) = (m_view.VerticalPosition, GetScrollPosition(stop));
        var seconds = MathF.Min((m_view.Content!.Height - m_view.Viewport.Height) * MathF.Abs(to - from) / Speed, MostSeconds);
        // Eases in and out: a quarter of the time covers about 16% of the way, half the time 50%.
        return Motions.Run(seconds, share => m_view.VerticalPosition = from + (to - from) * share * share * (3 - 2 * share));
    }

    void ShowStopsInWindow()
    {
        // Example: a lower edge of 1000 gives floor(770 / 290) = 2, less 3 is -1. With a window
        // 2000 high, high becomes -1 + 3 + 7 + 2 = 11.
        var low = (int)MathF.Floor((LowerEdge - FootRoom) / NodeSpacing) - RowsOfLongestWay;
        var high = low + RowsOfLongestWay + (int)MathF.Ceiling(m_view.Viewport.Height / NodeSpacing) + 2;
        if (m_shownRows == (low, high)) return;

        m_shownRows = (low, high);
        // Forgets the last height, so that RaiseIslands also sets the islands of cells just handed
        // out.
        m_raisedAt = -1;
        // Releasing comes first, so that the loop below can take these cells from the idle stack.
        ReleaseCells(low, high);
        for (var row = Math.Max(low, 0); row <= high; row++) StrewIslets(row);
        for (var i = 0; i < m_cells.Count; i++)
        {
            var stop = m_way.Stops[i];
            if (m_cells[i] != null || stop.Row < low || stop.Row > high) continue;

            var cell = m_cells[i] = m_idleCells.TryPop(out var idle) ? idle : SeasonMapCellOf();
            cell.Object.ActiveSelf = true;
            Draw(cell, stop);
            StandAt(cell.RectTm, PlaceOf(stop));
            SeasonTrail.Show(cell.Trail, stop.Moves, PlaceOf(stop), NodeSpacing);
        }
    }

    /// <summary>Nobody lives there: for the sides of wide windows, one on each.</summary>
    void StrewIslets(int row)
    {
        for (var side = 0; side < 2; side++)
        {
            // Scattered, but fixed for each row and side, so an islet returns to the same place.
            // Row 1, left, gives 758: size 358, at x -1569 and y 598.
            var chance = (row * 2 + side) * 379 % 1000;
            var islet = m_islets[(row * 2 + side) % m_islets.Length].Size(170 + chance % 190, 170 + chance % 190);
            StandAt(islet.Rect, new((side * 2 - 1) * (Width / 2 + 190 + chance), FootRoom + row * NodeSpacing + chance % 170));
        }
    }

    void ReleaseCells(int low, int high)
    {
        for (var i = 0; i < m_cells.Count; i++)
        {
            // Keeps what is empty or within the range. LayWay passes 0 and -1, a range without
            // rows, to release all cells while the old way still matches them.
            if (m_cells[i] is not { } cell || m_way.Stops[i].Row >= low && m_way.Stops[i].Row <= high) continue;

            cell.Object.ActiveSelf = cell.Trail.Object.ActiveSelf = false;
            m_idleCells.Push(cell);
            m_cells[i] = null;
        }
    }

    SeasonMapCell SeasonMapCellOf()
    {
        var trail = Ui.Add(m_trails, () => Ui.Image(null).Tinted(TrailColor));
        StandAt(trail.Rect, default);
        return Ui.Add(m_places, () => SeasonMapCell.Make(OnNodeCellClicked)).With(cell => cell.Trail = trail);
    }

    protected virtual Color TrailColor => Color.Hex("f4dca4");

    void RaiseIslands()
    {
        if (m_raisedAt == LowerEdge) return;

        m_raisedAt = LowerEdge;
        var (middle, half) = (m_raisedAt + m_view.Viewport.Height / 2, m_view.Viewport.Height / 2);
        for (var i = 0; i < m_cells.Count; i++)
            if (m_cells[i] is { } cell) cell.Approach(1 - MathF.Min(MathF.Abs(PlaceOf(m_way.Stops[i]).Y - middle) / half, 1));
    }

    static void StandAt(RectTransform thing, Vector2 place)
    {
        thing.At(Align.Down);
        (thing.Pivot, thing.AnchoredPosition) = (new(0.5f), place);
    }
}
