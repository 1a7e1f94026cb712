/*
 * Draws one row of the letter list. Make builds its parts and Initialize fills them, and a row may
 * be filled again with another letter, because the press handler reads m_letter and m_clicked only
 * at the moment of the press.
 */
namespace View;

/// <summary>A letter among others: green until it has been read, golden while it holds a gift.</summary>
public sealed class DeveloperMessageCell : Component
{
    const int LongestTitle = 53;

    DeveloperMessage m_letter;
    Action<DeveloperMessage>? m_clicked;
    Image m_envelope;
    Text m_title, m_date;
    PrettyButton m_button;

    internal static DeveloperMessageCell Make() => Ui.Part<DeveloperMessageCell>(cell =>
    [
        cell.m_button = Ui.Pressable(() => cell.m_clicked?.Invoke(cell.m_letter), Ui.Card(
            cell.m_envelope = Ui.Icon(null, 110),
            Ui.Column(6, cell.m_title = Ui.Label().Wrapped().Aligned(Align.Left), cell.m_date = Ui.Caption()).Gather(Align.Left).Grow())).Wide(),
    ]).Wide();

    public void Initialize(DeveloperMessage letter, Action<DeveloperMessage> clicked)
    {
        (m_letter, m_clicked) = (letter, clicked);
        var isWaiting = !letter.Inspected || letter.HasUnclaimedRewards;
        // Not being read outranks the gift: an unread letter with a gift is green, and turns gold
        // once it is inspected. The envelope and the text know only waiting or not.
        m_button.Bg!.Sprite = Skins.Card(!letter.Inspected ? Tone.Green : letter.HasUnclaimedRewards ? Tone.Gold : Tone.Navy);
        m_envelope.Sprite = Sprites.Find(isWaiting ? "sprite_mail_closed" : "sprite_mail_open");
        m_title.Colored(isWaiting ? TextColor.White : TextColor.Soft).Value = InboxPopupContent.Cut(letter.LocalizedTitle, LongestTitle);
        m_date.Colored(isWaiting ? TextColor.White : TextColor.Soft).Value = InboxPopupContent.DateOf(letter);
    }
}
