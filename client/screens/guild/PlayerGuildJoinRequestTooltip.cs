/*
 * Answers one player's request to join the guild. Open packs the player, his name and the chat
 * message into one parameter, which OnPreShow unpacks into m_ip. Both answers go through Resolve,
 * which sends them to the server and closes the tooltip.
 */
namespace View;

/// <summary>Beside the words of somebody who wants to come into the guild: lets him in, or sends him away.</summary>
public sealed class PlayerGuildJoinRequestTooltip : MenuContent
{
    PrettyButton m_accept;
    Text m_name;
    InputParameters m_ip;

    /// <param name="ChatMessageId">With which he has asked.</param>
    public sealed record InputParameters(Guid PlayerId, string Title, int ChatMessageId);

    public static void Open(RectTransform beside, Guid player, string name, int message) =>
        OpenTooltip<PlayerGuildJoinRequestTooltip>(beside, new InputParameters(player, name, message), dims: true);

    protected override void OnPreShow(object? parameter)
    {
        m_ip = (InputParameters)parameter!;
        m_name.Value = m_ip.Title.Plain().ToUpperLoca();
        m_name.Sized(42, width: 560);
        // Without a guild the count is null and the comparison false, so the button is shut, as it
        // is for a full guild: with room for 50, 49 members leave it open and 50 do not. Rejecting
        // stays possible.
        m_accept.Interactable = GameLogic.Binder.GameState.ClientsideGuildState.Guild?.Players.Count < ConfigGuild.MaxMembersInGuild;
    }

    void Resolve(bool isAccepted)
    {
        // The guild may be gone by the time of the click; then nothing is sent, but the tooltip
        // still closes.
        if (GameLogic.Binder.GameState.ClientsideGuildState.Guild != null)
            Network.Binder.MessageInterface.SendInternalGuildRequest(new ResolveJoinRequest
            {
                LinkId = Guid.NewGuid(), RequestId = m_ip.PlayerId, Accepted = isAccepted, ChatMessageId = m_ip.ChatMessageId,
            });
        Close();
    }

    /// <summary>
    /// Leaves the request unanswered. The profile is handed to Close as its follow-up instead of
    /// being opened beforehand.
    /// </summary>
    void OnInspectButtonClick() => Close(() => InspectMenuContent.Open(m_ip.PlayerId, InspectPlayerRequest.InspectPlayerRequestSource.RequestToJoin));

    [Template("Assets/Menu/PlayerGuildJoinRequestTooltip")]
    static SceneObject Layout() => Ui.Tooltip<PlayerGuildJoinRequestTooltip>(screen =>
    [
        screen.m_name = Ui.Label().Heavy(),
        Ui.Button(Loca.UiPromptViewProfile, screen.OnInspectButtonClick).Wide(),
        Ui.Row(20,
            screen.m_accept = Ui.Button(Loca.UiPromptAccept, () => screen.Resolve(true), Tone.Green),
            Ui.Button(Loca.UiPromptReject, () => screen.Resolve(false), Tone.Red)),
    ]);
}
