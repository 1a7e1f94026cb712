namespace View;

/// <summary>An item as one line of a list: its name, its power, and whether it is better than what the hero wears in its place.</summary>
public sealed class ItemCellHorizontal : Component
{
    ItemCell m_cell = null!;
    Text m_name = null!, m_power = null!;
    Image m_arrow = null!;
    Action<ItemCellHorizontal>? m_clicked;

    public ItemInstance ItemInstance { get; private set; } = null!;

    /// <summary>What has not been identified keeps its secrets.</summary>
    public void Initialize(ItemInstance item, Action<ItemCellHorizontal>? clicked = null)
    {
        (ItemInstance, m_clicked) = (item, clicked);
        var items = GameLogic.Binder.GameState.Player.Characters.ActiveCharacter.ItemInventory;
        var isWorn = items.IsItemEquipped(item);
        m_cell.Initialize(item);
        m_cell.Text.Value = "";
        m_cell.ShowWorn(isWorn);
        m_cell.RefreshNotifier(item.Inspected ? 0 : 1);
        m_name.Colored(isWorn ? TextColor.Gold : TextColor.Soft).Value = (item.Identified ? item.Template.NameLoca : Loca.UiStatusUnidentified).ToUpperLoca();
        m_power.Value = item.Identified ? $"{item.GetEffectivePower(-1)}" : "???";
        ChangeCard.Point(m_arrow, item.Identified && !isWorn ? HeroWorth.Compare(items, item.Template, item.GetEffectivePower(-1)) : 0);
    }

    internal static ItemCellHorizontal Make() => Ui.Part<ItemCellHorizontal>(row =>
    [
        Ui.Pressable(() => row.m_clicked?.Invoke(row), Ui.Card(
            row.m_cell = Ui.ItemCell(110),
            row.m_name = Ui.Label(),
            Ui.Space(),
            row.m_arrow = Ui.Icon(null, 44),
            Ui.Icon("icon_mini_power", 56),
            row.m_power = Ui.Label().Golden())).Wide(),
    ]).Wide();
}
