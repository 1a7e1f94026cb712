/*
 * Lays out the popup that searches for guilds, and the cell that draws one guild found. Layout
 * builds the widgets and stores them in the screen's fields, while their handlers call into the
 * rest of the class. Every change of an option hands Change a new set of options. A result cell is
 * built once by Make without a guild and filled by Show; its two clicks, inspect and join, read
 * the guild that Show stored last.
 */
namespace View;

partial class GuildSearchPopupContent
{
    /// <summary>
    /// The stack around the list is 16 higher, 1256 in all, which leaves room for the well's
    /// padding of 8 above and below.
    /// </summary>
    const float ListHeight = 1240;

    InputField m_input;
    PrettyButton m_optionsButton;
    Text m_title, m_optionsInfo;
    /// <summary>
    /// The row m_more is the last child of the scroll, so it comes below the found guilds, whereas
    /// m_wait lies centred over the whole list.
    /// </summary>
    LinearLayout m_optionsPanel, m_listPanel, m_more;
    ChoiceRow m_chest, m_members, m_power;
    Toggle m_full, m_ineligible;
    ScrollView m_view;
    CellGrid<GuildSearchResultCell> m_cells;
    AnswerWait m_wait;

    /// <summary>
    /// The filter button's handler reads m_optionsPanel at the click and not while building, as the
    /// panel is assigned only further down. Each switch copies m_options with one property
    /// replaced, so the other choices survive; the clear button passes a fresh set and so drops
    /// them all.
    /// </summary>
    [Template("Assets/Menu/GuildSearchPopupContent")]
    static SceneObject Layout() => Ui.Screen<GuildSearchPopupContent>(screen =>
    [
        Ui.Popup(Loca.GuildSearchTitle, screen.Close,
            Ui.Row(16,
                screen.m_input = Ui.Input(Loca.GuildSettingsNameTitle, InputValidationUtil.MaxGuildNameLength, InputValidationUtil.ValidateGuildNameInput).With(input => input.Ended += _ => screen.OnNameWritten()),
                screen.m_optionsButton = Ui.IconButton("icon_mini_filter", () => screen.ShowOptions(!screen.m_optionsPanel.Object.ActiveSelf), size: 96).Named(Loca.GuildSearchAdvancedOptionsToggleTitle),
                Ui.Button(Loca.UiPromptSearch, screen.OnSearchButtonClicked, Tone.Green).Height(106)).Wide(),
            screen.m_optionsPanel = Ui.Column(30,
                screen.m_chest = Ui.Choice(Loca.GuildSearchGuildChestLevelTitle, screen.OnChest),
                screen.m_members = Ui.Choice(Loca.GuildSettingsMemberCountTitle, screen.OnMembers),
                screen.m_power = Ui.Choice(Loca.GuildSettingsRequiredPowerTitle, screen.OnPower),
                Choice(Loca.GuildSearchShowFullGuildsEnabled, screen.m_full = Ui.Switch(false, isOn => screen.Change(screen.m_options with { ShowFullGuilds = isOn }))),
                Choice(Loca.GuildSearchShowIneligibleGuildsEnabled, screen.m_ineligible = Ui.Switch(false, isOn => screen.Change(screen.m_options with { ShowRequiredPowerIneligibleGuilds = isOn }))),
                Ui.Row(30,
                    screen.m_optionsInfo = Ui.Caption(),
                    Ui.Space(),
                    Ui.Button(Loca.UiPromptClear, () => screen.Change(new()), Tone.Red).Height(96)).Wide()).Padding(0, 30).Wide(),
            screen.m_listPanel = Ui.Column(14,
                screen.m_title = Ui.Caption(),
                Ui.Stack(
                    Ui.Well(screen.m_view = Ui.Scroll(6,
                        screen.m_cells = Ui.Rows(6, () => GuildSearchResultCell.Make(screen.OnJoin)),
                        screen.m_more = Ui.Row(20, Ui.Spinner(64), Ui.Caption(Loca.UiStatusPendingLoad)).Gather(Align.Center).Wide()).Height(ListHeight).Wide()).Padding(12, 8).Fill(),
                    (screen.m_wait = Ui.AnswerWait()).At(Align.Center)).Height(ListHeight + 16).Wide()).Wide()),
    ]);

    void OnNameWritten()
    {
        // Only Enter starts a search; an input that ends in another way starts nothing here.
        if (m_input.EndedWith == Keys.Enter) OnSearchButtonClicked();
    }

    static LinearLayout Choice(string name, Toggle toggle) => Ui.Row(20, Ui.Label(name), Ui.Space(), toggle).Wide();
}

/// <summary>A guild that was found, and the way into it.</summary>
public sealed class GuildSearchResultCell : Component
{
    const float Height = 176, TextWidth = 430;
    /// <summary>
    /// Counted in characters for the cut, which comes before the text is made plain and sized.
    /// </summary>
    const int LongestMotto = 30;

    Image m_ground;
    GuildEmblemCell m_emblem;
    Text m_name, m_motto, m_members, m_power;
    PrettyButton m_join;
    /// <summary>
    /// Set by Show. The click handlers are created before there is a guild, so they must look here
    /// at the moment of the click.
    /// </summary>
    GuildQuickData m_guild;

    /// <summary>
    /// Writes every visible part anew, so the same cell can be given another guild. With isAsked
    /// the button is shut and says that the request is sent.
    /// </summary>
    public void Show(GuildQuickData guild, bool isRaised, bool isAsked)
    {
        m_guild = guild;
        m_ground.Enabled = isRaised;
        m_emblem.Initialize(guild.EmblemId);
        m_name.Value = guild.Name.Plain();
        m_name.Sized(42, TextWidth);
        m_motto.Value = InboxPopupContent.Cut(guild.Motto, LongestMotto).Plain();
        m_motto.Sized(30, TextWidth);
        (m_members.Value, m_power.Value) = ($"{guild.NumberOfPlayers}/{ConfigGuild.MaxMembersInGuild}", $"{guild.RequiredPower}+");
        // A hero who has never changed his clothes has no record of his power yet.
        var hero = GameLogic.Binder.GameState.Player.Characters.ActiveCharacter;
        // All conditions must hold: nothing asked yet, no guild of one's own, a guild that takes
        // people, a free place and enough power. The better of the two power values counts: with
        // 620 as the highest, 480 now and 500 required, the player may join.
        m_join.Interactable = !isAsked && GameLogic.Binder.GameState.ClientsideGuildState.Guild == null && guild.JoiningMode != JoiningMode.NotJoinable
            && guild.NumberOfPlayers < ConfigGuild.MaxMembersInGuild && Math.Max(hero.HeroStats.HighestHeroPower, hero.GetPower(-1)) >= guild.RequiredPower;
        // A sent request takes precedence over the joining mode. A guild that takes nobody also
        // reads "join", but its button is shut by the condition above.
        m_join.Word = isAsked ? Loca.UiStatusSent : guild.JoiningMode == JoiningMode.RequestToJoin ? Loca.UiPromptRequest : Loca.UiPromptJoin;
        m_join.Text!.Sized(34, 160);
    }

    /// <summary>
    /// The background image is fetched only once the card is complete, and must exist on the card's
    /// object, since Show switches it on and off.
    /// </summary>
    internal static GuildSearchResultCell Make(Action<GuildQuickData> join) => Ui.Part<GuildSearchResultCell>(cell =>
    [
        Ui.Pressable(() => GuildInspectTooltip.Open((RectTransform)cell.m_emblem.Transform, cell.m_guild.Id, cell.m_guild.Name), Ui.Card(
            cell.m_emblem = GuildEmblemCell.Make(132),
            Ui.Column(4,
                cell.m_name = Ui.Label().Heavy(), cell.m_motto = Ui.Caption(),
                Ui.Row(10,
                    Ui.Icon("icon_mini_group", 40),
                    cell.m_members = Ui.Caption().Golden(),
                    Ui.Space(16),
                    Ui.Icon("icon_mini_power", 40),
                    cell.m_power = Ui.Caption().Golden())).Gather(Align.Left).Width(TextWidth),
            Ui.Space(),
            cell.m_join = Ui.Button("", () => join(cell.m_guild), Tone.Green).Size(210, 100)).Padding(18, 8).Height(Height).Wide().With(row => cell.m_ground = row.Object.Get<Image>()!)).Wide(),
    ]).Wide();
}
