/*
 * Lets the player report somebody for cheating, for a bad name, or for both. The two switches hold
 * the choice; Refresh derives the send button from them and the remaining count from the report
 * metadata, and OnSendClicked turns the choice into a command and closes the popup.
 */
using Source = Network.InspectPlayerRequest.InspectPlayerRequestSource;

namespace View;

/// <summary>Tells the server that somebody cheats, or has a name that hurts others.</summary>
public sealed class ReportPlayerPopupContent : MenuContent
{
    public Toggle Cheating;
    PrettyButton m_send;
    Toggle m_name;
    Text m_left;
    InputParameters m_ip;

    /// <param name="Source">Where the player was seen.</param>
    public sealed record InputParameters(Guid TargetPlayerId, Source Source);

    public static void Open(Guid player, Source source) => OpenPopup<ReportPlayerPopupContent>(new InputParameters(player, source));

    /// <summary>What was chosen for this player stays chosen.</summary>
    protected override void OnPreShow(object? parameter)
    {
        var ip = (InputParameters)parameter!;
        // Has to run before m_ip is overwritten. On the first opening m_ip is null, which equals
        // no id, so both switches start off; opening it again for the same player leaves them
        // alone.
        if (ip.TargetPlayerId != m_ip?.TargetPlayerId) Cheating.IsOn = m_name.IsOn = false;
        m_ip = ip;
        // Called outright, since for the same player no switch changes, yet the remaining count
        // may have.
        Refresh();
    }

    public override void Refresh()
    {
        var left = Player.ReportMetadata.ReportsRemainingThisPeriod;
        m_left.Value = Loca.ReportReportsRemainingThisWeek(left);
        // A negative count hides the line, while 0 is still shown.
        m_left.Object.ActiveSelf = left >= 0;
        m_send.Interactable = Cheating.IsOn || m_name.IsOn;
    }

    void OnSendClicked()
    {
        Execute(new CmdReportPlayer(m_ip.Source, m_ip.TargetPlayerId, Cheating.IsOn, m_name.IsOn));
        Close();
    }

    [Template("Assets/Menu/ReportPlayerPopupContent")]
    static SceneObject Layout() => Ui.Screen<ReportPlayerPopupContent>(screen =>
    [
        Ui.Popup(Loca.ReportTitle, screen.Close,
            Ui.Card(Ui.Label(Loca.ReportReasonCheating), Ui.Space(), screen.Cheating = Ui.Switch(false, _ => screen.Refresh())).Padding(30, 20).Wide(),
            Ui.Card(Ui.Label(Loca.ReportReasonInappropriateName), Ui.Space(), screen.m_name = Ui.Switch(false, _ => screen.Refresh())).Padding(30, 20).Wide(),
            screen.m_left = Ui.Caption(),
            screen.m_send = Ui.Button(Loca.UiPromptSend, screen.OnSendClicked, Tone.Gold).OnEnter().Wide()),
    ]);
}
