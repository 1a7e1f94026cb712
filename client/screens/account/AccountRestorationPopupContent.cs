/*
 * Lets the player choose between two states of the game and hands the answer to the session
 * service. Offer registers Open as the service's AskForChoice, so the service decides when the
 * popup appears and supplies the other state and the login. The OK button answers with that other
 * state, while closing in another way answers null through OnCleanup. Both go through Choose,
 * which passes on only the first answer of a showing.
 */
namespace View;

/// <summary>The account outside the game knows another hero than this device: the player keeps one of them.</summary>
public sealed class AccountRestorationPopupContent : MenuContent
{
    InputParameters m_inputParams;
    bool m_hasChosen;
    Text m_title, m_message;

    public readonly record struct InputParameters(PlayerState PreviousPlayerState, UserApiConnectArgs UserApiConnectArgs);

    /// <summary>In place of all that is open.</summary>
    static void Open(PlayerState previous, UserApiConnectArgs login) => MenuSystem.StartRoutine(
        MenuSystem.CloseAllMenusAndTransitionToNewMenu(MenuType.TechPopupMenu, MenuContentType.AccountRestorationPopupContent, new InputParameters(previous, login)));

    public override bool OnBackgroundOverlayClicked() => true;

    protected override void OnPreShow(object? parameter)
    {
        (m_inputParams, m_hasChosen) = ((InputParameters)parameter!, false);
        // Without a social system the name is empty, and Trim removes the space left in front of
        // the alert text.
        m_title.Value = $"{App.Binder.SocialSystem?.DisplayName} {Loca.UiStatusAlert}".Trim().ToUpperLoca();
        // The other state may lack a player; the message then shows an empty name and rank 0.
        var other = m_inputParams.PreviousPlayerState.Player;
        m_message.Value = Loca.AccountRestorationDisclaimer(other?.Name.Plain() ?? "", other?.Rank ?? 0);
    }

    /// <summary>However it goes away, somebody waits for the answer.</summary>
    protected override void OnCleanup() => Choose(null);

    void OnOk()
    {
        // The choice must come before Close: the cleanup answers null if nothing has been chosen
        // by then, and the other state would be lost.
        Choose(m_inputParams.PreviousPlayerState);
        Close();
    }

    void Choose(PlayerState? other)
    {
        if (m_hasChosen) return;

        m_hasChosen = true;
        Network.Binder.SessionService?.ResolveConflict(other, m_inputParams.UserApiConnectArgs);
    }

    [ViewService(ViewStep.Menus)]
    static void Offer(Transform parent) => Network.Binder.SessionService?.AskForChoice = Open;

    [Template("Assets/Menu/AccountRestorationPopupContent")]
    static SceneObject Layout() => Ui.Screen<AccountRestorationPopupContent>(screen =>
    [
        Ui.Popup(screen.m_title = Ui.Heading(), null,
            screen.m_message = Ui.Story().Wrapped().Aligned(Align.Center),
            Ui.Row(24,
                Ui.Button(Loca.UiPromptCancel, screen.Close, Tone.Gold).OnEnter().Grow(),
                Ui.Button(Loca.UiPromptOk, screen.OnOk).Grow()).Wide()),
    ]);
}
