namespace View;

/// <summary>What an event gives for getting further, and how far the player is. All is asked anew when something changed.</summary>
public sealed record MilestoneTrack(IReadOnlyList<MilestoneReward> Milestones, Func<int> Value, Func<int, bool> IsClaimed, Func<int, string> Requirement)
{
    /// <summary>Of what is counted.</summary>
    public SpriteAtlasEntry? Icon { get; init; }

    /// <summary>What stands for a reward that cannot be shown itself; null where it can.</summary>
    public Func<MilestoneReward, (SpriteAtlasEntry Icon, string Name, string Kind)?> Sign { get; init; } = static _ => null;

    /// <summary>Null where everything comes by itself.</summary>
    public Action<MilestoneReward>? Claim { get; init; }
}

/// <summary>All milestones of a track, the first at the foot. The rail beside them tells how far the player is; the ladder opens there.</summary>
public sealed class MilestoneLadder : Component
{
    readonly List<MilestoneCell> m_cells = [];
    MilestoneTrack m_track;
    LinearLayout m_rungs;
    ScrollView m_view;
    float m_height;

    /// <summary>A ladder that is filled while it sleeps moves when it is seen.</summary>
    bool m_mustMove;

    public void Show(MilestoneTrack track)
    {
        m_track = track;
        m_view.Height(MathF.Min(m_height, track.Milestones.Count * MilestoneCell.Height + 32));
        Refresh();
        m_mustMove = true;
    }

    public void Refresh()
    {
        var (milestones, value) = (m_track.Milestones, m_track.Value());
        while (m_cells.Count < milestones.Count)
        {
            m_cells.Add(Ui.Add(m_rungs.Transform, () => MilestoneCell.Make(OnClaimed)));
            m_cells[^1].Transform.SetAsFirstSibling();
        }
        var tip = Math.Max(0, LastReached(value));
        for (var i = 0; i < m_cells.Count; i++)
        {
            m_cells[i].Object.ActiveSelf = i < milestones.Count;
            if (i < milestones.Count) m_cells[i].Initialize(milestones[i], m_track, Share(milestones, i, value), i == tip ? value : null);
        }
    }

    protected override void OnFrame()
    {
        if (!m_mustMove) return;

        m_mustMove = false;
        if (m_track.Milestones.Count > 0) m_view.ScrollTo((RectTransform)m_cells[Math.Max(0, LastReached(m_track.Value()))].Transform, instant: true);
    }

    void OnClaimed(MilestoneCell cell)
    {
        if (Binder.MenuSystem.InTransition) return;
        // At its end an event gives by itself what is left.
        if (m_track.IsClaimed(cell.Milestone.Requirement)) Refresh();
        else m_track.Claim!(cell.Milestone);
    }

    /// <summary>The highest rung whose rail is filled at all.</summary>
    int LastReached(int value)
    {
        var last = -1;
        for (var i = 0; i < m_track.Milestones.Count; i++)
            if (Share(m_track.Milestones, i, value) > 0) last = i;
        return last;
    }

    /// <summary>The rail of a rung goes from half-way to the one before to half-way to the next.</summary>
    internal static float Share(IReadOnlyList<MilestoneReward> milestones, int rung, int value)
    {
        var here = milestones[rung].Requirement;
        if (value >= here && rung + 1 < milestones.Count && milestones[rung + 1].Requirement == here) return 1;
        if (value <= here)
        {
            var low = rung == 0 ? 0 : (milestones[rung - 1].Requirement + here) / 2f;
            return here <= low ? 0.5f : Math.Clamp(0.5f * (value - low) / (here - low), 0, 1);
        }
        if (rung == milestones.Count - 1) return 1;

        var high = (here + milestones[rung + 1].Requirement) / 2f;
        return Math.Clamp(0.5f + 0.5f * (value - here) / (high - here), 0, 1);
    }

    internal static MilestoneLadder Make(float height) => Ui.Part<MilestoneLadder>(ladder =>
    {
        ladder.m_height = height;
        return [Ui.Well(ladder.m_view = Ui.Scroll(0, ladder.m_rungs = Ui.Column(0).Padding(0, 20).Wide()).Height(height).Wide()).Padding(10, 6).Wide()];
    }).Wide();
}

public static partial class Ui
{
    /// <summary>A list of milestones, at most so many units high.</summary>
    public static MilestoneLadder Milestones(float height) => MilestoneLadder.Make(height);
}
