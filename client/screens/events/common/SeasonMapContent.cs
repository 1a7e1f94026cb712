using System.Collections;

namespace View;

/// <summary>
/// The map of a mode whose places stand on one long way, from below to above. What differs between the modes their own
/// maps say. There are hundreds of stops, so only those in the window have cells.
/// </summary>
public abstract partial class SeasonMapContent : MenuContent
{
    static readonly HashSet<int> s_none = [];

    /// <summary>By the stops of the way; null for those that nobody sees.</summary>
    readonly List<SeasonMapCell?> m_cells = [];
    readonly Stack<SeasonMapCell> m_idleCells = [];
    SeasonWay m_way;
    uint? m_activeMapSeed;
    (int Low, int High) m_shownRows;

    /// <summary>Comes into the middle as soon as the map is on the screen and knows its size.</summary>
    int? m_wantedStop;
    Routine? m_animationRoutine;
    bool m_pendingAnimationCheck;

    /// <summary>Where the map opens the next time, rather than where the player can go on.</summary>
    public DungeonNode? PendingSnapScrollToCell { get; set; }

    /// <summary>From it the way follows; null while there is no season.</summary>
    protected abstract uint? SeasonNumber { get; }
    protected abstract int NodeCount { get; }
    protected abstract int HighestCompletedNode { get; }
    protected abstract int HighestAccessibleNode { get; }
    protected abstract DungeonNode GetNode(int number);
    protected abstract SeasonPlaceLook GetLook(DungeonNode node);

    /// <summary>How many stops fit beside each other.</summary>
    protected virtual int Columns => 3;

    /// <summary>From this place on the way keeps clear of itself.</summary>
    protected virtual int UnchartedStartNode => int.MaxValue;

    /// <summary>Those that stand on the way, in the order of what they ask for.</summary>
    protected virtual IReadOnlyList<MilestoneReward> MilestonesOnWay => [];
    protected virtual HashSet<int> ClaimedMilestones => s_none;

    /// <summary>Reached, but not yet shown to the player.</summary>
    protected virtual HashSet<int> MilestonesPendingUnlock => s_none;

    /// <summary>Whether nobody goes on before he has taken what the milestones behind him give.</summary>
    protected virtual bool MilestonesBarWay => false;

    /// <summary>Who sees the first season for the first time sees its first places open: so many are closed until then, and so many open.</summary>
    protected virtual (int Closed, int Opened, PlayerPreferencesBoolKey Seen)? Introduction => null;

    protected virtual void Claim(MilestoneReward milestone) { }

    /// <summary>Null while it is out of sight.</summary>
    public SeasonMapCell? GetNodeCell(DungeonNode? node) => m_cells.Find(cell => cell != null && cell.Node == node);

    public override void Reconstruct()
    {
        if (Player == null || SeasonNumber is not { } season) return;

        StopRoutine(m_animationRoutine);
        if (m_activeMapSeed != season) LayWay(season);
        m_sheet.Size(Width, m_way.Rows * NodeSpacing + HeadRoom + FootRoom);
        m_wantedStop = PendingSnapScrollToCell is { } node && FindPendingStops().Count == 0 ? FindStop(node.NodeNumber) : FindHighestAccessibleStop();
        PendingSnapScrollToCell = null;
        RefreshMapLayout();
    }

    protected override void OnPreShow(object? parameter) => Reconstruct();
    protected override void OnDisable() => StopRoutine(m_animationRoutine);

    protected override void OnFrame()
    {
        if (SeasonNumber == null)
        {
            MapMenuContent.LeaveMap(ContentType);
            return;
        }
        if (SeasonNumber != m_activeMapSeed) return;

        if (m_wantedStop is { } wanted) SnapTo(wanted);
        ShowStopsInWindow();
        RaiseIslands();
        if (!m_pendingAnimationCheck || m_animationRoutine is { IsRunning: true } || !Binder.NavHud.IsUndisturbed || Binder.AnnouncementSystem.TryTriggerAnnouncement()) return;

        var pending = IsIntroduced ? FindPendingStops() : TakeIntroduction();
        if (pending.Count > 0) m_animationRoutine = StartRoutine(CellUnlockAnimationRoutine(pending));
        else m_pendingAnimationCheck = false;
    }

    /// <summary>Draws all stops anew where they are.</summary>
    protected void RefreshMapLayout()
    {
        for (var i = 0; i < m_cells.Count; i++)
            if (m_cells[i] is { } cell) Draw(cell, m_way.Stops[i]);
        m_pendingAnimationCheck = true;
    }

    bool IsIntroduced => Introduction is not { } first || HighestCompletedNode > 0 || PlayerPreferences.BoolKeyExistsAndIsTrue(first.Seen);

    void LayWay(uint season)
    {
        m_activeMapSeed = season;
        m_way = new(season, Columns, NodeCount, MilestonesOnWay, UnchartedStartNode);
        ReleaseCells(0, -1);
        m_cells.Clear();
        m_cells.AddRange(Enumerable.Repeat<SeasonMapCell?>(null, m_way.Stops.Count));
        m_shownRows = default;
    }

    /// <summary>The stop has been reached, and nothing behind it keeps the player away.</summary>
    bool IsOpen(SeasonStop stop)
    {
        if (stop.Milestone is { Requirement: var requirement }) return requirement < HighestAccessibleNode && !MilestonesPendingUnlock.Contains(requirement);
        if (!IsIntroduced && stop.Number <= Introduction!.Value.Closed || IsBarred(stop.Number)) return false;

        var node = GetNode(stop.Number);
        return Player.ActiveDungeonSynced?.Node == node || !node.PendingUnlockCeremony_ && !node.IsLocked();
    }

    /// <summary>Something that lies before that place is still to be taken.</summary>
    protected bool IsBarred(int number)
    {
        if (!MilestonesBarWay) return false;
        foreach (var milestone in MilestonesOnWay)
            if (milestone.Requirement < number && !ClaimedMilestones.Contains(milestone.Requirement)) return true;
        return false;
    }

    int FindStop(int number) => Math.Max(0, m_way.Stops.FindIndex(stop => stop.Number == number));

    int FindHighestAccessibleStop()
    {
        var highest = HighestAccessibleNode;
        var found = m_way.Stops.FindIndex(stop => stop.Milestone is { } milestone ? milestone.Requirement >= highest || !ClaimedMilestones.Contains(milestone.Requirement) : stop.Number >= highest);
        return found < 0 ? m_way.Stops.Count - 1 : found;
    }

    /// <summary>What has opened since the player looked last.</summary>
    List<int> FindPendingStops()
    {
        var (pending, highest) = (new List<int>(), HighestAccessibleNode);
        for (var i = 0; i < m_way.Stops.Count && m_way.Stops[i].Number <= highest; i++)
        {
            var stop = m_way.Stops[i];
            var isPending = stop.Milestone is { } milestone ? MilestonesPendingUnlock.Contains(milestone.Requirement) : GetNode(stop.Number).PendingUnlockCeremony_;
            if (isPending && !IsBarred(stop.Milestone?.Requirement ?? stop.Number)) pending.Add(i);
        }
        return pending;
    }

    List<int> TakeIntroduction()
    {
        var (_, opened, seen) = Introduction!.Value;
        PlayerPreferences.SetBool(seen, true);
        return [.. Enumerable.Range(1, opened).Select(FindStop)];
    }

    IEnumerator CellUnlockAnimationRoutine(List<int> stops)
    {
        yield return Wait.RealSeconds(0.2f);
        Binder.AudioSystem?.PlaySfx(AudioSourceType.SfxUi_RewardClaim);
        if (stops.Count > 1) yield return ScrollTo(stops[^1]);
        foreach (var index in stops)
        {
            var stop = m_way.Stops[index];
            if (stop.Milestone is { } milestone) MilestonesPendingUnlock.Remove(milestone.Requirement);
            else GetNode(stop.Number).PendingUnlockCeremony_ = false;
            if (m_cells[index] is not { } cell) continue;

            Draw(cell, stop);
            cell.Celebrate();
            yield return index == stops[^1] ? Wait.RealSeconds(0.15f) : null;
        }
        RefreshMapLayout();
    }

    void Draw(SeasonMapCell cell, SeasonStop stop)
    {
        if (stop.Milestone is { } milestone) cell.ShowMilestone(milestone, IsOpen(stop), ClaimedMilestones.Contains(milestone.Requirement));
        else if (GetNode(stop.Number) is var node) cell.ShowPlace(node, GetLook(node), IsOpen(stop), isNext: IsOpen(stop) && stop.Number == HighestCompletedNode + 1);
    }

    void OnNodeCellClicked(SeasonMapCell cell)
    {
        if (MenuSystem.InTransition) return;
        // What bars the way is to be claimed first, and comes into view.
        if (cell.Node is { } barred && IsBarred(barred.NodeNumber)) StartRoutine(ScrollTo(FindHighestAccessibleStop()));
        else if (cell.Node is { } node) DungeonNodePopupContent.Open(node);
        else if (cell.Milestone!.Requirement is var requirement)
        {
            cell.Open(requirement < HighestAccessibleNode, ClaimedMilestones.Contains(requirement), Claim);
            RefreshMapLayout();
        }
    }
}
