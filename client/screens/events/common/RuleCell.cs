/*
 * Lays out a card with icon, title and description, ending in either a select button or a
 * checkmark. Make builds the parts once; a subclass then fills them through Show, as often as its
 * content changes.
 */
namespace View;

/// <summary>One of several rules for an event. The player chooses which of them holds.</summary>
public abstract class RuleCell<TCell> : Component where TCell : RuleCell<TCell>, new()
{
    const float TextWidth = 430;

    Action<TCell>? m_clicked;
    Image m_icon, m_selected;
    Text m_title, m_description;
    PrettyButton m_select;

    protected void Show(SpriteAtlasEntry? icon, string title, string description, bool isActive, Action<TCell> clicked)
    {
        // The button built in Make looks this field up at click time, so a later Show replaces the
        // callback without rewiring, and a click before the first Show does nothing.
        m_clicked = clicked;
        m_icon.Sprite = Sprites.Find(icon);
        m_title.Value = title.ToUpperLoca();
        m_title.Sized(42, TextWidth);
        m_description.Value = description;
        (m_selected.Object.ActiveSelf, m_select.Object.ActiveSelf) = (isActive, !isActive);
    }

    internal static TCell Make() => Ui.Part<TCell>(cell =>
    [
        Ui.Card(
            cell.m_icon = Ui.Icon(null, 130),
            Ui.Column(6, cell.m_title = Ui.Label().Heavy(), cell.m_description = Ui.Story().Aligned(Align.Left).Wrapped(TextWidth)).Gather(Align.Left).Grow(),
            cell.m_select = Ui.Button(Loca.UiPromptActivate, () => cell.m_clicked?.Invoke(cell)).With(static button => button.Text!.Sized(38)),
            cell.m_selected = Ui.Icon("icon_mini_checkmark", 90)).Wide(),
    ]).Wide();
}
