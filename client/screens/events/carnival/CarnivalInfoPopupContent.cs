/*
 * Explains the carnival in a popup with a welcome text and one fact each for tasks, tickets and
 * the pass. The layout keeps the ticket and pass facts in fields, and OnPreShow hides those that
 * the present carnival does not offer. The fact about tasks is not kept, as it stays visible in
 * any case.
 */
namespace View;

/// <summary>What happens when the carnival is in town.</summary>
public sealed class CarnivalInfoPopupContent : MenuContent
{
    IconWithText m_tickets, m_pass;

    public static void Open() => OpenPopup<CarnivalInfoPopupContent>();

    protected override void OnPreShow(object? parameter)
    {
        var carnival = Player.Carnivals.CurrentCarnival;
        // Without a carnival the left side is null, which is not equal to true, so the fact is
        // hidden.
        m_tickets.Object.ActiveSelf = carnival?.HasShop == true;
        m_pass.Object.ActiveSelf = CarnivalPass.Offer != null;
    }

    [Template("Assets/Menu/CarnivalInfoPopupContent")]
    static SceneObject Layout() => Ui.Screen<CarnivalInfoPopupContent>(screen =>
    [
        Ui.Popup(Loca.CarnivalTitle, screen.Close,
            Ui.Story(Loca.CarnivalInfoWelcomeText).Wrapped().Aligned(Align.Center),
            Ui.Column(12,
                Ui.Fact("icon_mini_checkmark", Loca.CarnivalInfoTasksTitle, Loca.CarnivalInfoTasksDescription),
                screen.m_tickets = Ui.Fact("icon_carnival_ticket", Loca.CarnivalInfoTicketsTitle, Loca.CarnivalInfoTicketsDescription),
                screen.m_pass = Ui.Fact("pass_purple", Loca.CarnivalInfoRewardPassTitle, Loca.CarnivalInfoRewardPassDescription)).Wide()),
    ]);
}
