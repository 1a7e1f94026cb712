namespace View;

/// <summary>How the player hears of others: by the developers' letters, and where players meet outside the game.</summary>
public sealed class CommunicationSubmenuTooltip : MenuContent
{
    PrettyButton m_messages;

    internal static bool HasCommunity => App.Binder.KTPlayService != null;

    /// <summary>Where there are only letters, they are opened at once.</summary>
    public static void Open(RectTransform beside)
    {
        if (HasCommunity) OpenTooltip<CommunicationSubmenuTooltip>(beside, isBelow: true);
        else InboxPopupContent.Open();
    }

    protected override void OnPreShow(object? parameter)
    {
        m_messages.Interactable = InboxPopupContent.IsUnlocked;
        InboxPopupContent.Notify(m_messages);
    }

    void OnCommunityButtonClicked() => Close(static () => App.Binder.KTPlayService?.OpenCommunityWindow());

    [Template("Assets/Menu/CommunicationSubmenuTooltip")]
    static SceneObject Layout() => Ui.Tooltip<CommunicationSubmenuTooltip>(screen =>
    [
        screen.m_messages = Ui.Button(Loca.InboxMessages, InboxPopupContent.Open).Wide(),
        Ui.Button(Loca.CommunityTitle, screen.OnCommunityButtonClicked).Wide(),
    ]);
}
