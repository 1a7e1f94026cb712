/*
 * Asks for a confirmation before an item is sent to the guild chat: Open passes the item in,
 * OnPreShow keeps and names it, and the button sends it.
 */
namespace View;

/// <summary>Asks whether the guild shall see an item.</summary>
public sealed class ShareItemTooltip : MenuContent
{
    Text m_name;
    ItemInstance m_item;

    public static void Open(RectTransform beside, ItemInstance item) => OpenTooltip<ShareItemTooltip>(beside, item, dims: true);

    protected override void OnPreShow(object? parameter)
    {
        m_item = (ItemInstance)parameter!;
        m_name.Value = m_item.GetName().ToUpperLoca();
    }

    void OnShareButtonClicked()
    {
        // Membership is checked at the click, not on opening; without a guild nothing is sent and
        // the tooltip just closes.
        if (GameLogic.Binder.GameState.ClientsideGuildState.Guild != null) Network.Binder.ChatService.Send(m_item);
        Close();
    }

    [Template("Assets/Menu/ShareItemTooltip")]
    static SceneObject Layout() => Ui.Tooltip<ShareItemTooltip>(screen =>
    [
        screen.m_name = Ui.Label().Heavy(),
        Ui.Caption(Loca.ItemShareDescription),
        Ui.Button(Loca.UiPromptShare, screen.OnShareButtonClicked, Tone.Green).OnEnter(),
    ]);
}
