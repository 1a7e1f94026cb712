namespace View;

// One badge, on the best next step, hops; all others are dots.
partial class HeroMenuContent
{
    const float SecondsBetweenHops = 3;

    PrettyButton? m_bestStep;
    float m_nextHop;

    /// <param name="improvable">For these places something stronger lies in the bag.</param>
    void CalmBadges(List<ItemCell> improvable)
    {
        var worn = improvable.Union(m_itemCells).Select(static cell => cell.Button);
        PrettyButton[] all = [.. worn, SkillsButton, TalentsButton, PetsButton, InventoryButton, CustomizeButton, LettersButton, SettingsButton];
        m_bestStep = Array.Find(all, static button => button.Notifier != null);
        foreach (var button in all) button.IsNotifierCalm = button != m_bestStep;
    }

    protected override void OnFrame()
    {
        if (Time.RealNow < m_nextHop) return;

        m_nextHop = Time.RealNow + SecondsBetweenHops;
        // Letters come unasked.
        if (InboxPopupContent.HasNews != (LettersButton.Notifier != null)) QueueRefresh();
        m_bestStep?.HopNotifier();
    }
}
