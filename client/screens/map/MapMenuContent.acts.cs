using System.Collections;

namespace View;

/// <summary>The islands of the world side by side. The one in the middle is large, and a click leads there; others come to the middle first.</summary>
partial class MapMenuContent
{
    /// <summary>At this distance a card is as small as it gets; beyond the second, nobody sees it.</summary>
    const float FarAway = 600, OutOfSight = 2400;

    readonly List<CampaignActCell> m_campaignActCells = [];
    Routine? m_animationRoutine;

    /// <summary>Where the islands rest, or will.</summary>
    int m_page;

    public CampaignActCell? GetActCell(CampaignActId act) => m_campaignActCells.Find(cell => cell.ActId == act);

    public void ScrollToActCell(CampaignActCell cell, bool instant)
    {
        if (m_campaignActCells.IndexOf(cell) is var page and >= 0) m_scrollSnap.GoTo(page, animated: !instant);
    }

    /// <summary>The island comes into the middle, and opens.</summary>
    public IEnumerator ActUnlockAnimationRoutine(CampaignActId act)
    {
        if (GetActCell(act) is not { } cell) yield break;

        ScrollToActCell(cell, instant: false);
        Campaign.HighlightedAct = act;
        yield return Wait.RealSeconds(0.7f);
        yield return cell.Open(act, OnActCellClicked);
        // Others may have opened with it.
        ReconstructTabWorld();
    }

    void ReconstructTabWorld()
    {
        var acts = App.Binder.DynamicConfig.ConfigCampaignV2.ActTemplates;
        while (m_campaignActCells.Count <= acts.Count) m_campaignActCells.Add(Ui.Add(m_acts.Transform, CampaignActCell.Make));
        for (var i = 0; i < acts.Count; i++) m_campaignActCells[i].Initialize(new(i + 1, 1), OnActCellClicked);
        m_campaignActCells[^1].Initialize(new(-1, 1), OnActCellClicked);
        CarnivalPass.FetchPictures();
        ReconstructEvents();
        ReconstructQuests();
        FitEnds();
        if (m_animationRoutine is not { IsRunning: true } && m_campaignActCells.Find(cell => cell.ActId.Number == Campaign.HighlightedAct.Number) is { } highlighted)
            ScrollToActCell(highlighted, instant: true);
        RefreshActScroller();
    }

    /// <summary>The first and the last island can stand in the middle, too.</summary>
    void FitEnds()
    {
        var end = (m_actView.Viewport.Width - CampaignActCell.Width) / 2;
        if (MathF.Abs(m_acts.Padding.Left - end) < 0.5f) return;
        m_acts.Padding = m_acts.Padding with { Left = end, Right = end };
        m_scrollSnap.UpdatePages();
    }

    void RefreshActScroller()
    {
        FitEnds();
        var (window, content) = (m_actView.Viewport.Rect.Center.X, m_actView.Content!.LocalPosition.X);
        foreach (var cell in m_campaignActCells)
        {
            var distance = MathF.Abs(content + cell.RectTm.LocalPosition.X + cell.RectTm.Rect.Center.X - window);
            cell.Button.Object.ActiveSelf = distance < OutOfSight;
            if (distance < OutOfSight) cell.Approach(1 - Math.Clamp(distance / FarAway, 0, 1));
        }
    }

    void OnActCellClicked(CampaignActCell cell)
    {
        if (!cell.IsInMiddle)
        {
            ScrollToActCell(cell, instant: false);
            return;
        }
        if (cell.ActId.Number > 0) GoToAct(cell.ActId);
    }

    /// <summary>The way to the dungeons leads to the island that the player has brought into the middle.</summary>
    void OnTabClicked(int tab)
    {
        if (tab == TAB_DUNGEON && m_campaignActCells[m_page].ActId is { Number: > 0 } shown && shown.Number != Campaign.HighlightedAct.Number) GoToAct(shown);
        else ShowTab(tab);
    }

    void GoToAct(CampaignActId act)
    {
        Campaign.HighlightedAct = act;
        ShowDungeonTab(MenuContentType.CampaignMapContent);
    }

    void OnCampaignSliderValueChanged(float value)
    {
        var page = (int)MathF.Round(value * (m_campaignActCells.Count - 1));
        if (page != m_page) m_scrollSnap.GoTo(page);
    }

    void OnPageChangeStarted(int page)
    {
        if (page != m_page) m_sea.Sail(Math.Sign(page - m_page));
        m_page = page;
        m_campaignSlider.Value = page / MathF.Max(1, m_campaignActCells.Count - 1);
    }
}
