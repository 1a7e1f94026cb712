/*
 * Takes a promo code, looks it up among the player's codes and redeems it. OnPreShow first
 * executes the promo code commands that the server has sent, so that OnSubmit looks into an
 * up-to-date list. FindObstacle gives the reason for a refusal, and the redeem command runs only
 * when there is none.
 */
using System.Collections;

namespace View;

/// <summary>Takes a code, and gives what it stands for.</summary>
public sealed class InsertPromoCodePopupContent : MenuContent
{
    InputField m_code;
    Text m_prompt, m_warning;

    public static void Open() => OpenPopup<InsertPromoCodePopupContent>();

    protected override void OnPreShow(object? parameter)
    {
        AnnouncementSystem.ExecuteAllSent<SiCmdReceivePromoCode>();
        AnnouncementSystem.ExecuteAllSent<SiCmdRemovePromoCode>();
        m_code.Value = "";
        Warn("");
    }

    protected override IEnumerator OnShow(object? parameter)
    {
        while (MenuSystem.InTransition) yield return null;
        // The focus waits for the end of the transition.
        m_code.Focus();
    }

    /// <summary>
    /// An empty text means that nothing is wrong and brings the prompt back. OnSubmit reads the
    /// warning again to learn whether it may go on.
    /// </summary>
    void Warn(string text)
    {
        m_warning.Value = text;
        m_warning.Object.ActiveSelf = text != "";
        m_prompt.Object.ActiveSelf = text == "";
    }

    /// <summary>
    /// The first match wins, so a code that is both claimed and expired is reported as claimed.
    /// Null comes first, which lets the last case read the code. The end itself still counts: with
    /// an end of 1000, a code is good at 1000 and expired at 1001.
    /// </summary>
    static string FindObstacle(PromoCode? code) => code switch
    {
        null => Loca.PromoCodeRedeemErrorInvalid,
        { HasRewards: false } => Loca.PromoCodeRedeemErrorRewards,
        { PromoClaimed: true } => Loca.PromoCodeRedeemErrorClaimed,
        _ => code.TimestampEnd < App.Binder.Time.ServerSynchronizedTime ? Loca.PromoCodeRedeemErrorExpired : "",
    };

    void OnSubmit()
    {
        var code = Player.PromoCodes.GetPromoWithKey(m_code.Value.Trim());
        Warn(FindObstacle(code));
        // Past this check the code is not null, since FindObstacle answers null with a text.
        if (m_warning.Value != "") m_code.Focus();
        else if (GameLogic.Binder.PlayerCommandProcessor.Execute(new CmdRedeemPromoCode { PromoKey = code!.PromoKey }).MutateResult is Reward gift)
            AnnouncementSystem.Celebrate(new(gift) { ForceHighlightAllRewardEntries = true }, closeTop: true);
    }

    [Template("Assets/Menu/InsertPromoCodePopupContent")]
    static SceneObject Layout() => Ui.Screen<InsertPromoCodePopupContent>(screen =>
    [
        Ui.Popup(Loca.PopupPromoCodeTitle, screen.Close,
            screen.m_prompt = Ui.Label(Loca.PopupPromoCodeDescription).Wrapped().Aligned(Align.Center),
            screen.m_warning = Ui.Label().Colored(TextColor.Red).Wrapped().Aligned(Align.Center),
            screen.m_code = Ui.Input(Loca.PopupPromoCodePlaceholder),
            Ui.Row(24,
                Ui.Button(Loca.UiPromptCancel, screen.Close).Grow(),
                Ui.Button(Loca.UiPromptSubmit, screen.OnSubmit, Tone.Gold).OnEnter().Grow()).Wide()),
    ]);
}
