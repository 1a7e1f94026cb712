/*
 * Lists guilds to join, at first recommended ones, then the results of a search. Begin empties the
 * list and asks for page 0 through m_wait; the answer comes as an event, is kept in m_answer and
 * is added by TakePage. OnFrame watches m_nextPage and asks for another page when a search is
 * scrolled near its end. The options are changed in a separate panel, drawn by Refresh, and take
 * effect with the next search.
 */
namespace View;

/// <summary>Finds a guild: first those that would suit the player, then those that he looks for. More come as he reads on.</summary>
public sealed partial class GuildSearchPopupContent : MenuContent
{
    const int PAGE_SIZE = 50;
    /// <summary>
    /// The scroll position runs from 1 at the top to 0 at the end, so this is the last twentieth.
    /// </summary>
    const float NearEnd = 0.05f;

    static readonly MinMaxInt s_memberRange = new(1, ConfigGuild.MaxMembersInGuild);

    readonly List<GuildQuickData> m_results = [];
    /// <summary>
    /// Guilds asked to be joined since the popup was opened. It outlives a new search, so a guild
    /// found again is still marked.
    /// </summary>
    readonly HashSet<Guid> m_asked = [];
    AdvancedOptions m_options = new();

    /// <summary>What was looked for; null shows what suits the player.</summary>
    Search? m_search;
    /// <summary>
    /// Null while the current question is open; Ask clears it and the event fills it.
    /// </summary>
    SearchGuildsResult? m_answer;
    Inquiry? m_nextPage;
    /// <summary>
    /// The total is the answer's count, or the number already listed once EndList has closed the
    /// list.
    /// </summary>
    int m_lastPage, m_total;

    /// <summary>
    /// Unchangeable, so a running search keeps the options it began with for its later pages, even
    /// while the player alters m_options.
    /// </summary>
    sealed record AdvancedOptions
    {
        public int GuildChestLevelMin { get; init; } = ConfigGuild.SearchGuildChestLevelRange.Min;
        public int ActiveMemberCountMin { get; init; } = s_memberRange.Min;
        public int RequiredPowerMin { get; init; } = ConfigGuild.SettingsRequiredPowerRange.Min;
        public bool ShowFullGuilds { get; init; }
        public bool ShowRequiredPowerIneligibleGuilds { get; init; }

        public int CountActive()
        {
            // A fresh record holds the defaults to compare with. A raised chest level together
            // with full guilds shown counts as 2.
            var plain = new AdvancedOptions();
            return (GuildChestLevelMin > plain.GuildChestLevelMin ? 1 : 0) + (ActiveMemberCountMin > plain.ActiveMemberCountMin ? 1 : 0) + (RequiredPowerMin > plain.RequiredPowerMin ? 1 : 0)
                + (ShowFullGuilds ? 1 : 0) + (ShowRequiredPowerIneligibleGuilds ? 1 : 0);
        }
    }

    /// <param name="Source">How the server is told that a guild was found.</param>
    sealed record Search(string Name, AdvancedOptions Options, string Source);

    static MessageInterface Server => Network.Binder.MessageInterface;
    bool HasAllResults => m_results.Count >= m_total;

    public static void Open() => OpenPopup<GuildSearchPopupContent>();

    protected override void OnPreShow(object? parameter)
    {
        (m_input.Value, m_options) = ("", new());
        m_asked.Clear();
        ShowOptions(false);
        Begin(null, Loca.GuildSearchStatusPendingSuggestions);
    }

    protected override void OnEnable() => Hear(On.SearchGuildResultReceived, OnSearchGuildResultReceived);

    protected override void OnCleanup()
    {
        m_wait.End();
        // Without an inquiry OnFrame has nothing left to watch.
        m_nextPage = null;
    }

    protected override void OnFrame()
    {
        var next = m_nextPage?.Look();
        // The list is empty until the first page is in, which keeps this from asking too early.
        // With 50 of 120 guilds listed and the position at 0.04, page 1 is asked for.
        // Recommendations have no further pages.
        if (next == Inquiry.Result.Answered) TakePage();
        else if (next == Inquiry.Result.Failed) EndList();
        else if (m_nextPage == null && m_search != null && !HasAllResults && m_results.Count > 0 && m_view.VerticalPosition < NearEnd) m_nextPage = Ask(m_lastPage + 1);
    }

    void OnSearchGuildResultReceived(SearchGuildsResult result) => m_answer = result;

    void OnSearchButtonClicked()
    {
        var name = m_input.Value.Trim();
        // Has to be settled before ShowOptions closes the panel, as the source depends on whether
        // it is open. A name outranks the panel.
        var search = new Search(name, m_options, name != "" ? "name_search" : m_optionsPanel.Object.ActiveSelf ? "advanced_search" : "empty_search");
        ShowOptions(false);
        Begin(search, Loca.GuildSearchStatusPendingResults);
    }

    void Begin(Search? search, string status)
    {
        (m_search, m_nextPage, m_total) = (search, null, 0);
        m_results.Clear();
        m_title.Value = status;
        // The list is empty here, so the cells are cleared and the handler is not called.
        m_cells.Show(m_results, static (_, _) => { });
        m_wait.Begin(TakePage, () => Ask(0));
    }

    Inquiry Ask(int page)
    {
        // Otherwise the previous page's answer would satisfy the new inquiry at once.
        m_answer = null;
        return new(Send, () => m_answer != null);

        void Send()
        {
            // Unless guilds beyond the player's power are wanted, the highest required power asked
            // for is that of his active character.
            if (m_search is not { Options: var options } search) Server.SendGetRecommendedGuilds();
            else
                Server.SendSearchGuilds(search.Name, options.ActiveMemberCountMin, ConfigGuild.MaxMembersInGuild, options.ShowFullGuilds, options.RequiredPowerMin,
                    options.ShowRequiredPowerIneligibleGuilds ? ConfigGuild.SettingsRequiredPowerRange.Max : Player.Characters.ActiveCharacter.GetPower(-1), options.GuildChestLevelMin, onlyJoinable: true, page, PAGE_SIZE);
        }
    }

    void TakePage()
    {
        // Whether this is the first page must be read before the guilds are added.
        var (answer, isFirst) = (m_answer!, m_results.Count == 0);
        (m_nextPage, m_lastPage, m_total) = (null, answer.PageIndex, answer.TotalCount);
        // Recommendations are sorted by joining mode, then the fullest first; search results are
        // listed as the answer gives them.
        m_results.AddRange(m_search == null ? answer.Guilds.Values.OrderBy(static guild => guild.JoiningMode).ThenByDescending(static guild => guild.NumberOfPlayers) : answer.Guilds.Values);
        // A page without anything new is the last one, whatever was promised.
        if (answer.Guilds.Count == 0) EndList();
        else Reconstruct();
        // Later pages leave the position alone, or the reader would be thrown back to the top.
        if (isFirst) m_view.VerticalPosition = 1;
    }

    /// <summary>
    /// Lowers the total to what is there, so 50 of 120 becomes 50 of 50. HasAllResults then holds
    /// and OnFrame stops asking, also after a failed page.
    /// </summary>
    void EndList()
    {
        (m_nextPage, m_total) = (null, m_results.Count);
        Reconstruct();
    }

    public override void Reconstruct()
    {
        m_title.Value = (m_search == null && m_results.Count > 0 ? Loca.GuildSearchStatusSuggestions(m_total) : Loca.GuildSearchStatusResults(m_total)).ToUpperLoca();
        var row = 0;
        m_cells.Show(m_results, (cell, guild) => cell.Show(guild, isRaised: row++ % 2 == 1, m_asked.Contains(guild.Id)));
        m_more.Object.ActiveSelf = m_search != null && !HasAllResults;
    }

    void OnJoin(GuildQuickData guild)
    {
        m_asked.Add(guild.Id);
        // The place in the list is counted from 1.
        Server.SendJoinGuild(guild.Id, m_search?.Source ?? "recommended", m_results.IndexOf(guild) + 1);
        Reconstruct();
    }

    void ShowOptions(bool isOpen)
    {
        m_optionsPanel.Object.ActiveSelf = isOpen;
        m_listPanel.Object.ActiveSelf = !isOpen;
        // Draws the options from m_options, so OnPreShow resets those before it calls this.
        Refresh();
    }

    void Change(AdvancedOptions options)
    {
        m_options = options;
        Refresh();
    }

    public override void Refresh()
    {
        var active = m_options.CountActive();
        m_optionsButton.Notifier = active > 0 ? $"{active}" : null;
        m_optionsInfo.Value = Loca.GuildSearchAdvancedOptionsDescription(active);
        m_chest.Show(Loca.GuildSearchGuildChestLevelOptionTitle(m_options.GuildChestLevelMin), m_options.GuildChestLevelMin, ConfigGuild.SearchGuildChestLevelRange);
        m_members.Show($"{m_options.ActiveMemberCountMin}+", m_options.ActiveMemberCountMin, s_memberRange);
        m_power.Show($"{m_options.RequiredPowerMin}+", m_options.RequiredPowerMin, ConfigGuild.SettingsRequiredPowerRange);
        (m_full.IsOn, m_ineligible.IsOn) = (m_options.ShowFullGuilds, m_options.ShowRequiredPowerIneligibleGuilds);
    }

    void OnChest(int way) => Change(m_options with { GuildChestLevelMin = Step(m_options.GuildChestLevelMin, way, ConfigGuild.SearchGuildChestLevelRange) });
    void OnMembers(int way) => Change(m_options with { ActiveMemberCountMin = Step(m_options.ActiveMemberCountMin, way, s_memberRange) });

    /// <summary>
    /// One step moves the power by the configured step size, not by 1.
    /// </summary>
    void OnPower(int way) =>
        Change(m_options with { RequiredPowerMin = Step(m_options.RequiredPowerMin, way * ConfigGuild.SettingsRequiredPowerStepSize, ConfigGuild.SettingsRequiredPowerRange) });

    /// <summary>
    /// At either end the value stays put: 1 member and a step of -1 gives 0, which is raised to 1
    /// again.
    /// </summary>
    internal static int Step(int value, int way, MinMaxInt range) => Math.Clamp(value + way, range.Min, range.Max);
}
