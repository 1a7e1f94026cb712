/*
 * Two popups around the deletion of an account: the first asks for it, the second offers to take
 * it back when the game starts. Both depend on the same kill switch and on DeletionStatus, in
 * opposite senses, so the conditions IsOffered and IsDue never hold together. Each sends its
 * command through Execute and moves on only if that returns true. The three pages of the first
 * popup are built together in Layout, and Show switches between them.
 */
using System.Collections;

namespace View;

/// <summary>Leads to the deletion of the account in three pages, so that nobody gets there by accident.</summary>
public sealed class AccountDeletionPopupContent : MenuContent
{
    const float FadeSeconds = 0.3f;

    /// <summary>
    /// Layout sets these while it builds the popup. Show touches all three, so the popup must be
    /// built before OnPreShow runs.
    /// </summary>
    LinearLayout m_information, m_deletion, m_confirmation;

    /// <summary>Who plays by himself has no account, and whoever leaves need not say it twice.</summary>
    public static bool IsOffered =>
        !ServerSelection.OfflineSelected && App.Binder.DynamicConfig.KillSwitches.AccountDeletionEnabled && Player.AccountDeletion is not { DeletionStatus: true };

    public static void Open() => OpenPopup<AccountDeletionPopupContent>();

    public override bool OnBackgroundOverlayClicked() => true;

    /// <summary>
    /// Each showing begins at the first page, even if the popup was last left on a later one.
    /// </summary>
    protected override void OnPreShow(object? parameter) => Show(m_information);

    void Show(LinearLayout page)
    {
        foreach (var one in new[] { m_information, m_deletion, m_confirmation }) one.Object.ActiveSelf = one == page;
        page.FadeIn(FadeSeconds);
    }

    void OnContinue() => Show(m_deletion);

    void OnDelete()
    {
        // If Execute returns false the player stays on the deletion page and can press again; the
        // confirmation must not claim a request that was not accepted.
        if (Execute(new CmdRequestAccountDeletion())) Show(m_confirmation);
    }

    [Template("Assets/Menu/AccountDeletionPopupContent")]
    static SceneObject Layout() => Ui.Screen<AccountDeletionPopupContent>(screen =>
    [
        Ui.Popup(Loca.AccountDeletionTitle, null,
            screen.m_information = screen.Page(Loca.AccountDeletionInfoDescription, Ui.Button(Loca.UiPromptContinue, screen.OnContinue)),
            screen.m_deletion = screen.Page(Loca.AccountDeletionDeleteDescription, Ui.Button(Loca.UiPromptDelete, screen.OnDelete, Tone.Red)),
            screen.m_confirmation = Ui.Column(30,
                Ui.Story(Loca.AccountDeletionConfirmationDescription).Wrapped(), Ui.Button(Loca.UiPromptOk, screen.Close, Tone.Gold).OnEnter()).Wide()),
    ]);

    /// <summary>
    /// Cancel, not the button that leads on, carries OnEnter on both pages built here. The
    /// confirmation page is laid out separately because nothing is left to cancel there.
    /// </summary>
    LinearLayout Page(string text, PrettyButton next) => Ui.Column(30,
        Ui.Story(text).Wrapped(),
        Ui.Row(24, Ui.Button(Loca.UiPromptCancel, Close, Tone.Gold).OnEnter().Grow(), next.Grow()).Wide()).Wide();
}

/// <summary>Whoever comes back while his account is being deleted keeps it, or leaves.</summary>
public sealed class AccountDeletionGameStartPopup : MenuContent
{
    /// <summary>
    /// A null AccountDeletion fails the pattern as well, so without a running deletion nothing is
    /// asked.
    /// </summary>
    public static bool IsDue => App.Binder.DynamicConfig.KillSwitches.AccountDeletionEnabled && Player.AccountDeletion is { DeletionStatus: true };

    /// <summary>Ends when he has chosen.</summary>
    public static IEnumerator Ask()
    {
        // After the transition the loop looks once a frame, and ends only when no transition runs
        // and the popup has left the stack. Whoever runs this routine can therefore go on knowing
        // that the popup is gone.
        yield return MenuSystem.CloseAllMenusAndTransitionToNewMenu(MenuType.TechPopupMenu, MenuContentType.AccountDeletionGameStartPopup);
        while (MenuSystem.InTransition || MenuSystem.IsMenuContentTypeInActiveStack(MenuContentType.AccountDeletionGameStartPopup)) yield return null;
    }

    protected override bool MustBeAnswered => true;

    void OnCancel()
    {
        // Closing is what ends the wait in Ask, so it happens only after the command went through;
        // otherwise the question stays open.
        if (Execute(new CmdCancelAccountDeletion())) Close();
    }

    [Template("Assets/Menu/AccountDeletionGameStartPopup")]
    static SceneObject Layout() => Ui.Screen<AccountDeletionGameStartPopup>(screen =>
    [
        Ui.Popup(Loca.AccountDeletionCancelTitle, null,
            Ui.Story(Loca.AccountDeletionCancelDescription).Wrapped().Aligned(Align.Center),
            Ui.Row(24,
                Ui.Button(Loca.UiPromptCancel, screen.OnCancel, Tone.Gold).OnEnter().Grow(),
                Ui.Button(Loca.UiPromptExit, static () => Window.IsClosing = true).Grow()).Wide()),
    ]);
}
