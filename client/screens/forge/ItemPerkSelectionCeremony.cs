/*
 * Makes the player choose one of several perks for an item and hands the choice back to whoever
 * opened the screen. Open passes the InputParameters to OnPreShow, which keeps them in m_ip, shows
 * both prices and gives each perk a cell; OnShow then deals the cells. A click leads to
 * OnRerollPerkCellClick, which closes the screen and calls SelectCallback with the index. Nothing
 * is paid or changed here: that is left to the callback.
 */
using System.Collections;

namespace View;

/// <summary>The smith offers three perks, the present one among them; one must be taken, and is paid for then.</summary>
public sealed class ItemPerkSelectionCeremony : MenuContent
{
    InputParameters m_ip;
    CellGrid<RerollPerkCell> m_choices;
    PriceTag m_primary, m_secondary;

    public sealed record InputParameters
    {
        public required ItemInstance ItemInstance { get; init; }

        /// <summary>The first one is what the item has now.</summary>
        public required List<PerkInstance> PerkChoices { get; init; }
        public required (KeyValuePair<ResourceType, long> Primary, KeyValuePair<ResourceType, long> Secondary) Cost { get; init; }
        public required Action<int> SelectCallback { get; init; }
    }

    public IEnumerable<RerollPerkCell> Choices => m_choices.Cells;

    public static void Open(InputParameters choice) => OpenCeremony<ItemPerkSelectionCeremony>(choice);

    protected override void OnPreShow(object? parameter)
    {
        m_ip = (InputParameters)parameter!;
        m_primary.Show(m_ip.Cost.Primary);
        m_secondary.Show(m_ip.Cost.Secondary);
        m_choices.Show(m_ip.PerkChoices, (cell, perk) =>
        {
            var index = m_ip.PerkChoices.IndexOf(perk);
            // Null leaves the tick out, as nothing is selected before the click that decides.
            // Index 0 is the present perk, so taking it means keeping it.
            cell.Initialize(perk, index, m_ip.ItemInstance, null, OnRerollPerkCellClick, index == 0 ? Loca.UiStatusLabelled(Loca.UiStatusCurrent, Loca.UiPromptKeep) : Loca.UiStatusNew);
            // Initialize hides the info button, so this must come after it.
            cell.OfferExplanation();
        });
    }

    protected override IEnumerator OnShow(object? parameter)
    {
        m_choices.Cells.Deal();
        yield break;
    }

    /// <summary>Whoever has seen the choices takes one.</summary>
    protected override bool MustBeAnswered => true;

    void OnRerollPerkCellClick(RerollPerkCell cell)
    {
        // Both are read before closing, so the callback does not depend on what the screen or the
        // cell holds by then.
        var (choose, index) = (m_ip.SelectCallback, cell.PerkIndex);
        Close(() => choose(index));
    }

    [Template("Assets/Menu/ItemPerkSelectionCeremony")]
    static SceneObject Layout() => Ui.Screen<ItemPerkSelectionCeremony>(screen =>
    [
        Ui.Popup(Loca.UiPromptChooseOne, null,
            screen.m_choices = Ui.Rows(24, RerollPerkCell.Make),
            Ui.Row(40, screen.m_primary = PriceTag.Make(), screen.m_secondary = PriceTag.Make())),
    ]);
}
