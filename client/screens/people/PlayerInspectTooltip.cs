using Source = Network.InspectPlayerRequest.InspectPlayerRequestSource;

namespace View;

/// <summary>Beside another player's name: what crowns he wears, and the way to his hero.</summary>
public sealed class PlayerInspectTooltip : MenuContent
{
    /// <summary>Whoever has won one of the great events wears it for a while.</summary>
    public static readonly BoostType[] Crowns = [BoostType.TournamentChampion, BoostType.RumbleChampion, BoostType.BadlandsChampion];

    PrettyButton m_select, m_inspect;
    Text m_name, m_fame, m_hidden;
    LinearLayout m_fameRow;
    CellGrid<CrownRow> m_crowns;
    InputParameters m_ip;

    /// <param name="Title">The player's name.</param>
    /// <param name="Source">Where he was seen.</param>
    public sealed record InputParameters(Guid PlayerId, string Title, Source Source)
    {
        /// <summary>What whoever opens it knows of him already.</summary>
        public PlayerInspectData? InspectData { get; init; }
        public IReadOnlyList<BoostType> Crowns { get; init; } = [];

        /// <summary>What he has won in duels.</summary>
        public int? RumbleFame { get; init; }

        /// <summary>Takes him along; null where nobody is chosen.</summary>
        public Action? Select { get; init; }

        /// <summary>Only this game has ever heard of him.</summary>
        public bool IsInvented { get; init; }
    }

    public static void Open(RectTransform beside, InputParameters player) => OpenTooltip<PlayerInspectTooltip>(beside, player, dims: true);

    protected override void OnPreShow(object? parameter)
    {
        m_ip = (InputParameters)parameter!;
        m_name.Value = m_ip.Title.Plain().ToUpperLoca();
        m_name.Sized(42, width: 560);
        (m_fameRow.Object.ActiveSelf, m_fame.Value) = (m_ip.RumbleFame != null, $"{m_ip.RumbleFame}");
        m_crowns.Show(Crowns.Where(crown => m_ip.Crowns.Contains(crown) || m_ip.InspectData?.Boosts?.IsBoostActive(crown) == true), static (row, crown) => row.Show(crown));
        m_crowns.Object.ActiveSelf = m_crowns.Cells.Any();
        var isKnown = m_ip.InspectData != null || Profiles.CanInspect(m_ip.PlayerId, m_ip.IsInvented);
        m_inspect.Object.ActiveSelf = isKnown;
        m_hidden.Object.ActiveSelf = !isKnown;
        m_inspect.Word = m_ip.Select == null ? Loca.UiPromptViewProfile : Loca.UiPromptInspect;
        m_select.Object.ActiveSelf = m_ip.Select != null;
    }

    void OnInspectButtonClick() => Close(() =>
    {
        if (m_ip.InspectData is { } known) InspectMenuContent.Open(known, m_ip.Source);
        else InspectMenuContent.Open(m_ip.PlayerId, m_ip.Source);
    });

    void OnSelectButtonClick() => Close(m_ip.Select);

    [Template("Assets/Menu/PlayerInspectTooltip")]
    static SceneObject Layout() => Ui.Tooltip<PlayerInspectTooltip>(screen =>
    [
        Ui.Row(24, screen.m_name = Ui.Label().Heavy(), screen.m_fameRow = Ui.Row(8, Ui.Icon("sprite_rumble_trophy", 52), screen.m_fame = Ui.Label().Golden())),
        screen.m_crowns = Ui.Rows(8, CrownRow.Make),
        screen.m_hidden = Ui.Caption(Loca.UiPromptCannotInspectHero),
        Ui.Row(20,
            screen.m_inspect = Ui.Button("", screen.OnInspectButtonClick).OnEnter(),
            screen.m_select = Ui.Button(Loca.UiPromptSelect, screen.OnSelectButtonClick, Tone.Gold)),
    ]);

    sealed class CrownRow : Component
    {
        Text m_name;

        public void Show(BoostType crown) => m_name.Value = ConfigBoosts.GetTemplate(crown).NameLoca;

        internal static CrownRow Make() => Ui.Part<CrownRow>(row => [Ui.Row(12, Ui.Icon("sprite4_icon_simplecrown", 56), row.m_name = Ui.Label().Golden())]);
    }
}
