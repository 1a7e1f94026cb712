namespace View;

/// <summary>Below the islands lie the cards of the timed modes.</summary>
partial class MapMenuContent
{
    const float SecondsBetweenClocks = 1, EventSpacing = 20, RoomForEvents = EventCell.Height + 40;

    readonly List<EventCell> m_eventCells = [];

    /// <summary>Modes whose cards have still to tell that they have opened.</summary>
    readonly List<ITimedMode> m_openedModes = [];
    float m_nextClock;
    int m_openEvents = -1, m_shownEvents;

    /// <summary>Events begin and end while one looks at them. From a dungeon one sees how many call.</summary>
    void ReconstructEvents()
    {
        m_nextClock = Time.RealNow + SecondsBetweenClocks;
        var isWorld = m_activeTabIdx == TAB_WORLD;
        m_tabButtons.Notify(TAB_WORLD, isWorld ? 0 : CountInWorld());
        if (!isWorld) return;

        m_specialOffersButton.Object.ActiveSelf = SpecialPromotionsContent.IsOffered;
        m_mysteryBoxButton.Object.ActiveSelf = MysteryBox.IsThere;
        if (m_eventCells.Count == 0)
            foreach (var mode in EventLook.All) m_eventCells.Add(Ui.Add(m_events.Transform, () => EventCell.Make(mode, OnEventCellClicked)));
        var shown = 0;
        foreach (var cell in m_eventCells)
        {
            cell.Object.ActiveSelf = cell.Mode.IsOffered;
            if (!cell.Object.ActiveSelf) continue;

            cell.Reconstruct();
            shown++;
        }
        PutOpenOnesFirst();
        if (m_eventView.Object.ActiveSelf != shown > 0) MakeRoomForEvents(shown > 0);
        var side = MathF.Max(EventSpacing, (m_eventView.Viewport.Width - shown * (EventCell.Width + EventSpacing)) / 2);
        if (m_events.Padding.Left != side) m_events.Padding = m_events.Padding with { Left = side, Right = side, Top = EventSpacing };
        if (m_shownEvents == shown) return;

        m_shownEvents = shown;
        m_eventView.Stop();
        m_eventView.NormalizedPosition = default;
    }

    /// <summary>Nobody should have to look for them behind those that are still closed.</summary>
    void PutOpenOnesFirst()
    {
        var open = 0;
        for (var i = 0; i < m_eventCells.Count; i++)
            if (m_eventCells[i].Mode.IsOpen) open |= 1 << i;
        if (open == m_openEvents) return;

        m_openEvents = open;
        foreach (var cell in m_eventCells.OrderBy(static cell => !cell.Mode.IsOpen)) cell.Transform.SetAsLastSibling();
    }

    void MakeRoomForEvents(bool isThere)
    {
        m_eventView.Object.ActiveSelf = isThere;
        m_actView.Fill(0, ActsBottom + (isThere ? RoomForEvents : 0), 0, isThere ? 340 : 60);
        m_campaignSlider.At(Align.Down, 0, SliderBottom + (isThere ? RoomForEvents : 0));
    }

    void CelebrateOpenedModes()
    {
        EventCell? first = null;
        foreach (var cell in m_eventCells)
        {
            if (!cell.Object.ActiveSelf || !m_openedModes.Contains(cell.Mode.Mode)) continue;

            first ??= cell;
            cell.Celebrate();
        }
        if (first != null) m_eventView.ScrollTo((RectTransform)first.Transform);
        m_openedModes.Clear();
    }

    void OnEventCellClicked(EventCell cell)
    {
        var mode = cell.Mode;
        if (MenuSystem.InTransition) return;
        if (cell.IsSecret) cell.Reveal();
        else if (mode.Explain() is { } reason) InfoTooltip.Open(cell.Button.TooltipTm, mode.Title, reason);
        else Enter(mode);
    }

    void Enter(EventLook mode)
    {
        if (!mode.IsEntered) mode.Invite!();
        else if (mode.Enter is { } enter) enter();
        else
        {
            mode.OnEntered();
            ShowDungeonTab(mode.Screen);
        }
    }

    /// <summary>Where the link leads that has opened the game: to the event, or to what is told of it while there is none. A mode that the player does not know yet stays closed.</summary>
    void FollowLink()
    {
        EventLook wanted = App.AppContext.GetDeepLinkAction() == DeepLinkActions.OpenRumbleMenu ? EventLook.All.OfType<RumbleLook>().Single() : EventLook.All.OfType<CarnivalLook>().Single();
        App.AppContext.ResetDeepLinkAction();
        if (!wanted.IsHidden && wanted.Explain() == null) Enter(wanted);
    }
}
