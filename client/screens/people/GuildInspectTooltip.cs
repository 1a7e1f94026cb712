/*
 * Shows a guild's name beside a given element, with one button that leads to a view of the guild.
 * Open packs the guild, its name and the board into InputParameters, OnPreShow keeps them in m_ip,
 * and the button's handler reads them from there to choose the popup.
 */
namespace View;

/// <summary>Beside a guild's emblem: the way to its members.</summary>
public sealed class GuildInspectTooltip : MenuContent
{
    Text m_name;
    PrettyButton m_inspect;
    InputParameters m_ip;

    /// <param name="InspectSource">On which board the guild was found.</param>
    public sealed record InputParameters(Guid GuildId, string Title, LeaderboardType InspectSource = LeaderboardType.Unknown);

    public static void Open(RectTransform beside, Guid guild, string name, LeaderboardType source = LeaderboardType.Unknown) =>
        OpenTooltip<GuildInspectTooltip>(beside, new InputParameters(guild, name, source), dims: true);

    protected override void OnPreShow(object? parameter)
    {
        m_ip = (InputParameters)parameter!;
        m_name.Value = m_ip.Title.Plain().ToUpperLoca();
        m_name.Sized(42, width: 560);
        // An empty id names no guild that could be looked up, so the name still shows but the
        // button does not respond.
        m_inspect.Interactable = m_ip.GuildId != Guid.Empty;
    }

    /// <summary>
    /// Badlands and Stronghold lead to the member boards of those modes; every other source,
    /// Unknown included, leads to the general guild popup.
    /// </summary>
    void OnInspectButtonClick() => Close(() =>
    {
        if (m_ip.InspectSource == LeaderboardType.Badlands) BadlandsInspectLeaderboardPopupContent.Open(m_ip.GuildId);
        else if (m_ip.InspectSource == LeaderboardType.Stronghold) StrongholdInspectLeaderboardPopupContent.Open(m_ip.GuildId);
        else GuildInfoPopupContent.Open(m_ip.GuildId);
    });

    [Template("Assets/Menu/GuildInspectTooltip")]
    static SceneObject Layout() => Ui.Tooltip<GuildInspectTooltip>(screen =>
    [
        screen.m_name = Ui.Label().Heavy(),
        screen.m_inspect = Ui.Button(Loca.UiPromptInspect, screen.OnInspectButtonClick).OnEnter(),
    ]);
}
