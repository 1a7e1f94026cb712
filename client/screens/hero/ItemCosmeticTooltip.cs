/*
 * Shows one look of an item in a tooltip and puts it on the item if the player wishes. OnPreShow
 * keeps the parameters and decides what the base class displays; Equip uses them later to send the
 * command.
 */
namespace View;

/// <summary>A look of an item.</summary>
public sealed class ItemCosmeticTooltip : CosmeticTooltip
{
    InputParameters m_ip;

    public sealed record InputParameters
    {
        public required ItemCosmetic ItemCosmetic { get; init; }

        /// <summary>What it would be put on; none when it is only looked at.</summary>
        public ItemInstance? ItemInstance { get; init; }
        /// <summary>
        /// Has to come with ItemInstance, since Equip looks up the item's index in it.
        /// </summary>
        public ItemInventory? ItemInventory { get; init; }
        public bool IsLocalPlayer { get; init; } = true;
    }

    public static void Open(RectTransform beside, InputParameters look) => OpenTooltip<ItemCosmeticTooltip>(beside, look);

    protected override void OnPreShow(object? parameter)
    {
        m_ip = (InputParameters)parameter!;
        var look = m_ip.ItemCosmetic;
        // Without an inventory the comparison is with null, so the look counts as found.
        var isFound = m_ip.ItemInventory?.IsCosmeticUnlocked(look.Id) != false;
        var description = look.IsDefaultCosmetic ? Loca.ItemCosmeticBasicDescription : string.IsNullOrEmpty(look.SourceLoca) ? "" : Loca.ItemCosmeticDescription(look.SourceLoca.Golden());
        // Putting it on is offered for the player's own item, if the look is found and not the one
        // it has now.
        Show(look.NameLoca, description, isFound, m_ip.IsLocalPlayer && isFound && m_ip.ItemInstance is { } item && item.ActiveCosmeticNumber != look.CosmeticNumber, m_ip.ItemInstance?.Template.StoryLoca);
    }

    protected override void Equip()
    {
        var (items, item) = (m_ip.ItemInventory!, m_ip.ItemInstance!);
        // Worn and unworn items are numbered separately, so the index means something only
        // together with IsEquipped.
        var isWorn = items.IsItemEquipped(item);
        Execute(new CmdChangeItemCosmetic
        {
            ItemInstanceIdx = isWorn ? items.GetEquippedItemInstanceIndex(item) : items.GetNonEquippedItemInstanceIndex(item), IsEquipped = isWorn, CosmeticNumber = m_ip.ItemCosmetic.CosmeticNumber,
        });
    }

    [Template("Assets/Menu/ItemCosmeticTooltip")]
    static SceneObject Layout() => Layout<ItemCosmeticTooltip>();
}
