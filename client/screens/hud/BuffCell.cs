/*
 * Shows one buff or one boost as a row with a title and the time left, and is used again through a
 * pool. Initialize takes what to show and Begin resets the row; from then on OnFrame refreshes it
 * about twice a second. When RemovalFlag is set the texts freeze, and CanBeRemoved turns true once
 * the shortest showing time has also run out. CleanUpForReuse must come before the next
 * Initialize, which sets only one of Buff and Boost.
 */
namespace View;

/// <summary>What strengthens or weakens the hero for a while, and for how long. Nothing flits by: a cell is seen for a second at least.</summary>
public sealed class BuffCell : Component, IPoolable
{
    const float MINIMUM_TIME_VISIBLE_SECONDS = 1, ShortestCounted = 2, Height = 74, TimeWidth = 160;
    internal const float Width = 660;

    CanvasGroup m_group;
    Image m_ground;
    Text m_title, m_duration;
    float m_refreshTimer, m_minimumTimer;
    int m_seconds, m_count;

    public Buff? Buff { get; private set; }
    public GameplayBoost? Boost { get; private set; }

    /// <summary>What it showed is over.</summary>
    public bool RemovalFlag { get; set; }
    public bool CanBeRemoved => RemovalFlag && m_minimumTimer <= 0;

    internal static BuffCell Make()
    {
        var cell = new BuffCell();
        cell.m_ground = Ui.EmptyItem(Height).Size(Width, Height);
        (cell.m_ground.Rect.AnchorMin, cell.m_ground.Rect.AnchorMax, cell.m_ground.Rect.Pivot, cell.m_ground.TakesPointer) = (new(0, 1), new(0, 1), new(0, 1), false);
        // The title ends where the last 160 units begin, which belong to the time, so the two
        // never overlap.
        cell.m_title = Ui.Label().Within(Width - TimeWidth - 30).Aligned(Align.Left).Fill(22, 0, TimeWidth, 0);
        cell.m_duration = Ui.Label().Heavy().Aligned(Align.Right).Fill(Width - TimeWidth, 0, 20, 0);
        Ui.Put(cell.m_ground.Transform, cell.m_title, cell.m_duration);
        cell.m_group = cell.m_ground.Object.Add<CanvasGroup>();
        return cell.m_ground.Object.Add(cell);
    }

    public void Initialize(Buff buff)
    {
        Buff = buff;
        Begin(buff.IsBeneficial ? TextColor.Green : TextColor.Red);
    }

    public void Initialize(GameplayBoost boost)
    {
        Boost = boost;
        Begin(TextColor.Gold);
    }

    /// <summary>
    /// With neither Buff nor Boost, OnFrame leaves the cell alone.
    /// </summary>
    public void CleanUpForReuse()
    {
        (Buff, Boost) = (null, null);
        m_group.Alpha = 0;
    }

    /// <summary>Which place from the top it has.</summary>
    internal void StandAt(int place) => m_ground.Rect.AnchoredPosition = new(0, -place * (Height + 8));

    /// <summary>
    /// The -1 means that nothing is written yet, so the first Refresh fills in the title even if
    /// the count is 0.
    /// </summary>
    void Begin(Color color)
    {
        (RemovalFlag, m_minimumTimer, m_seconds, m_count) = (false, MINIMUM_TIME_VISIBLE_SECONDS, -1, -1);
        m_title.Color = color;
        m_duration.Value = "";
        m_group.Alpha = 1;
        Refresh();
    }

    protected override void OnFrame()
    {
        if (Buff == null && Boost == null) return;

        // Real time, so the second also passes while the game stands.
        m_minimumTimer = Math.Max(0, m_minimumTimer - Time.RealStep);
        m_refreshTimer -= Time.RealStep;
        if (m_refreshTimer <= 0) Refresh();
    }

    public void Refresh()
    {
        // The random pause spreads the work: cells filled in the same frame soon refresh in
        // different ones.
        m_refreshTimer = Binder.EngineRandom.Range(0.4f, 0.6f);
        if (RemovalFlag) return;

        if (Buff is { } buff) Refresh(buff);
        else if (Boost is { } boost)
        {
            // A boost's title is written only once; m_count serves here as the mark that it has
            // been done.
            if (m_count < 0) m_title.Value = boost.ShowModifier ? $"{boost.Name} {boost.Perk?.Modifier}%" : boost.Name;
            m_count = 0;
            ShowSeconds(boost.TimeRemaining);
        }
    }

    void Refresh(Buff buff)
    {
        // One cell stands for all buffs of this id on the character. The title is made anew only
        // when their number changes: three of them with a modifier of 20 can read "Name x3 20%".
        var count = buff.Character.CountBuffsWithId(buff.Id);
        if (count != m_count)
        {
            m_count = count;
            m_title.Value = $"{ConfigLoca.LookupCounted(buff.Name, 1)}{(count > 1 && !buff.HudDontShowMultiplier ? $" x{count}" : "")}{(buff.HudShowValue ? $" {buff.Modifier}%" : "")}";
        }
        // Buffs shorter than 2 seconds in all, permanent ones and those that ask for it keep the
        // empty time from Begin.
        if (buff.DurationSeconds < ShortestCounted || buff.HudDontShowDuration || buff.IsPermanent) return;
        // The stack lasts as long as its longest buff, so that one's time is shown.
        ShowSeconds((GameLogic.Binder.BuffSystem.GetBuffWithMostTimeRemaining(buff.Character, buff.Id) ?? buff).SecondsRemaining);
    }

    void ShowSeconds(float left)
    {
        // Only whole seconds count: going from 7.9 to 7.2 builds no new text.
        if ((int)left == m_seconds) return;

        m_seconds = (int)left;
        m_duration.Value = StringHelpers.SecondsToStringMinutesSecondsColon(m_seconds);
    }
}
