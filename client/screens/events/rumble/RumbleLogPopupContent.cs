/*
 * Lists the matches of one rumble in a popup, one row for each. Open hands the rumble over as the
 * popup's parameter, and OnPreShow turns its log round and gives each match to a LogRow. A row
 * keeps its match, so that a tap can open the tooltip about that opponent.
 */
namespace View;

/// <summary>Whom the player has met in the arena, the last one first, and what it has brought him.</summary>
public sealed class RumbleLogPopupContent : MenuContent
{
    CellGrid<LogRow> m_rows;
    Text m_nobody;

    public static void Open(RumbleInstance rumble) => OpenPopup<RumbleLogPopupContent>(rumble);

    protected override void OnPreShow(object? parameter)
    {
        // The parameter has to be the rumble that Open passes; null or another type throws here.
        var log = ((RumbleInstance)parameter!).RumbleLog;
        m_rows.Show(log.Reverse(), static (row, match) => row.Initialize(match));
        m_nobody.Object.ActiveSelf = log.Count == 0;
    }

    [Template("Assets/Menu/RumbleLogPopupContent")]
    static SceneObject Layout() => Ui.Screen<RumbleLogPopupContent>(screen =>
    [
        Ui.Popup(Loca.RumbleLogTitle, screen.Close, Ui.Well(Ui.Scroll(8,
            screen.m_nobody = Ui.Label(Loca.UiStatusNone),
            screen.m_rows = Ui.Rows(8, LogRow.Make)).UpTo(1200)).Padding(10, 6).Wide()),
    ]);

    sealed class LogRow : Component
    {
        GuildEmblemCell m_emblem;
        Text m_name, m_guild, m_change;
        Image m_result;
        RumbleLogSlim m_match;

        public void Initialize(RumbleLogSlim match)
        {
            // Kept for OnInspectClicked, which reads the opponent from it long after this method
            // has returned.
            m_match = match;
            m_emblem.Initialize(match.OpponentGuildEmblemId);
            m_name.Value = match.OpponentHeroName.Plain();
            m_name.Sized(42, width: 460);
            m_guild.Value = string.IsNullOrEmpty(match.OpponentGuildName) ? Loca.GuildNone : match.OpponentGuildName.Plain();
            m_result.Sprite = Skins.Card(match.WasWin ? Tone.Green : Tone.Red);
            // The format writes the sign out, so 8 reads "+8", -8 reads "-8" and 0 reads "+0".
            m_change.Value = match.FameChange.ToString("+0;-0");
        }

        /// <summary>
        /// The tooltip is anchored to the name, and a dummy opponent is marked as invented in the
        /// request.
        /// </summary>
        void OnInspectClicked() =>
            PlayerInspectTooltip.Open((RectTransform)m_name.Transform, new(m_match.OpponentId, m_match.OpponentHeroName, InspectPlayerRequest.InspectPlayerRequestSource.Rumble) { IsInvented = m_match.IsDummy });

        /// <summary>
        /// The inner card round the fame change gives its Image to m_result, which Initialize
        /// colours green or red. Without that step the field would be null there.
        /// </summary>
        internal static LogRow Make() => Ui.Part<LogRow>(row =>
        [
            Ui.Pressable(row.OnInspectClicked, Ui.Card(
                row.m_emblem = GuildEmblemCell.Make(96),
                Ui.Column(0, row.m_name = Ui.Label().Heavy(), row.m_guild = Ui.Caption()).Gather(Align.Left),
                Ui.Space(),
                Ui.Card(
                    Ui.Icon("sprite_rumble_trophy", 56),
                    row.m_change = Ui.Label().Heavy()).Padding(16, 8).Gather(Align.Center).Width(220).With(card => row.m_result = card.Object.Get<Image>()!)).Padding(20, 10).Wide()).Wide(),
        ]).Wide();
    }
}
