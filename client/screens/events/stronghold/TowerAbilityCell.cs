/*
 * Shows one tower ability as a card that opens its tooltip when pressed; Make builds the card and
 * Initialize fills it, and can be called again for another ability.
 */
namespace View;

/// <summary>What towers can do: its picture, its name, and how well they do it.</summary>
public sealed class TowerAbilityCell : Component
{
    internal const float Width = 360;

    const float Height = 250;

    /// <summary>
    /// Read when the card is pressed, so the tooltip explains the ability given last.
    /// </summary>
    TowerAbilityInstance m_ability;
    TowerCell m_picture;
    Text m_name;

    public void Initialize(TowerAbilityInstance ability)
    {
        m_ability = ability;
        m_picture.Initialize(ability.Template.Sprite, ability.Level);
        m_name.Value = ability.Template.NameLoca;
        // Locked abilities have a softer name. The name gets 320 of the card's 360, which leaves
        // 40 for the margins.
        m_name.Colored(ability.IsLocked() ? TextColor.Soft : TextColor.White).Sized(38, Width - 40);
    }

    internal static TowerAbilityCell Make() => Ui.Part<TowerAbilityCell>(cell =>
    [
        Ui.Pressable(() => TowerAbilityTooltip.Open((RectTransform)cell.Transform, cell.m_ability), Ui.Card(Ui.Column(6,
            cell.m_picture = TowerCell.Make(),
            cell.m_name = Ui.Label())).Gather(Align.Center).Size(Width, Height)).Size(Width, Height),
    ]).Size(Width, Height);
}
