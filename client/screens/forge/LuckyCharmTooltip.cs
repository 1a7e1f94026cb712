/*
 * Shows two grids of wished items for the active character, each filled up with empty cells to the
 * number that the config allows. OnPreShow calls Show once for each list, and a click on an item
 * opens its popup in Craft mode.
 */
namespace View;

/// <summary>The items that the player has wished for with a clover, and how many more he may: plain ones above, ancient ones below.</summary>
public sealed class LuckyCharmTooltip : MenuContent
{
    const int InARow = 3;

    CellGrid<ItemCell> m_items, m_ancientItems;

    static ItemInventory Items => Player.Characters.ActiveCharacter.ItemInventory;

    public static void Open(RectTransform beside) => OpenTooltip<LuckyCharmTooltip>(beside, dims: true);

    protected override void OnPreShow(object? parameter)
    {
        Show(m_items, Items.LuckyCharmedItemIds, isAncient: false);
        Show(m_ancientItems, Items.AncientLuckyCharmedItemIds, isAncient: true);
    }

    static void Show(CellGrid<ItemCell> cells, List<string> wished, bool isAncient)
    {
        // Repeat throws on a negative count, so a list beyond the limit gives 0 free places: with
        // a limit of 6, 2 wished items leave 4, and 7 leave none but are all shown.
        var free = Math.Max(0, App.Binder.DynamicConfig.Loot.MaxNumLuckyCharmedItems - wished.Count);
        // An empty id marks a free place; its cell gets no click handler.
        cells.Show(wished.Concat(Enumerable.Repeat("", free)), (cell, id) =>
        {
            if (id == "") cell.Initialize();
            else cell.Initialize(id, OnInventoryItemCellClicked);
            cell.ShowWished(id != "", isAncient);
        });
    }

    static void OnInventoryItemCellClicked(ItemCell cell) => ItemPopupContent.Open(new() { Mode = ItemPopupContent.Mode.Craft, ItemInventory = Items, ItemId = cell.ItemId });

    [Template("Assets/Menu/LuckyCharmTooltip")]
    static SceneObject Layout() => Ui.Tooltip<LuckyCharmTooltip>(screen =>
    [
        Ui.Label(Loca.ItemLuckyCharmListTitle.ToUpperLoca()),
        screen.m_items = Ui.Cells(InARow, 160, Ui.ItemCell),
        Ui.Label(Loca.ItemQualityAncient).Colored(Tone.Epic.Light),
        screen.m_ancientItems = Ui.Cells(InARow, 160, Ui.ItemCell),
    ]);
}
