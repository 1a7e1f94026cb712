/*
 * Builds and fills one titled block of the shop page: a heading row with two pressable counters
 * above a grid of goods. Make lays everything out once, with both counters hidden. The page then
 * calls Show for the goods, ShowTime for the countdown and ShowOwned for the stock, and the two
 * click handlers answer from what those calls and BonusEnd left behind.
 */
namespace View;

/// <summary>A part of the shop's page: its name, what runs out there, and what it sells. Without goods it is not there.</summary>
sealed class ShopSection : Component
{
    internal const float Gap = 22;

    PrettyButton m_owned, m_time;
    ResourceType m_ownedType;
    Text m_timeText, m_ownedText;
    Image m_ownedIcon;

    public Text Title { get; private set; }
    public CellGrid<ShopEntryCell> Cells { get; private set; }

    /// <summary>In seconds of the server's time; 0 for none.</summary>
    public long BonusEnd { get; set; }

    public static ShopSection Make(string title, int columns, float height)
    {
        // Gaps lie between cells and not at the edges, so three columns share the page width less
        // two gaps, that is less 44.
        var width = (ShopMenuContent.PageWidth - (columns - 1) * Gap) / columns;
        return Ui.Part<ShopSection>(section =>
        [
            Ui.Column(18,
                Ui.Row(16,
                    section.Title = Ui.Heading(title.ToUpperLoca()), Ui.Space(),
                    section.m_owned = Ui.Pressable(section.OnOwnedClicked, Ui.Row(8, section.m_ownedIcon = Ui.Icon(null, 60), section.m_ownedText = Ui.Label())).Hidden(),
                    section.m_time = Ui.Pressable(section.OnTimeClicked, Ui.Row(8, Ui.Icon("icon_mini_time", 56), section.m_timeText = Ui.Label().Golden())).Hidden()).Wide(),
                section.Cells = Ui.Grid(columns, new(width, height), Gap).Object.Add(new CellGrid<ShopEntryCell> { Make = () => ShopEntryCell.Make(width, height) })),
        ]).Wide();
    }

    public void Show<T>(IEnumerable<T> goods, Action<ShopEntryCell, T> fill)
    {
        Cells.Show(goods, fill);
        // Asked after the grid is filled, so a section whose goods ran out hides itself and comes
        // back with the next filled list.
        Object.ActiveSelf = Cells.Cells.Any();
    }

    public void ShowTime(long seconds)
    {
        // Zero or less hides the counter; the text is still written, clamped to 0. 599 shows
        // minutes and seconds, 600 hours and minutes, and 86400 goes to Duration.
        m_time.Object.ActiveSelf = seconds > 0;
        m_timeText.Value = seconds switch
        {
            < 600 => StringHelpers.SecondsToStringMinutesSeconds(Math.Max(seconds, 0)),
            < 86400 => StringHelpers.SecondsToStringHoursMinutes(seconds),
            _ => MenuHelpers.Duration(seconds),
        };
    }

    /// <summary>What is no bonus comes anew.</summary>
    void OnTimeClicked()
    {
        if (BonusEnd == 0) InfoTooltip.Open(m_time.TooltipTm, Loca.ShopStatusRestockTimerTitle, Loca.ShopStatusRestockTimerDescription);
    }

    public void ShowOwned(ResourceType type, long amount)
    {
        // Kept for OnOwnedClicked, which explains the type shown last.
        m_ownedType = type;
        m_owned.Object.ActiveSelf = true;
        m_ownedIcon.Sprite = Sprites.Find(ConfigUi.GetResourceTypeVisualConfig(type).Floater);
        m_ownedText.Value = ResourceBlock.Write(amount);
    }

    void OnOwnedClicked()
    {
        var look = ConfigUi.GetResourceTypeVisualConfig(m_ownedType);
        InfoTooltip.Open(m_owned.TooltipTm, look.NamePluralLoca, look.GetDescriptionLoca(m_ownedType, App.Binder.DynamicConfig));
    }
}
