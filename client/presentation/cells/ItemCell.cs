namespace View;

/// <summary>
/// Shows an item: one that the player owns, one by its id, or whatever the hero wears in a slot, which it then follows.
/// </summary>
public sealed class ItemCell : Cell<ItemCell>
{
    internal const string CosmeticMark = "icon_mini_cosmetic", MintMark = "icon_mini_mint", PowerStoneMark = "icon_mini_powerstone";
    static readonly string[] s_ancientMarks = ["icon_mini_ancient", "icon_mini_primeval"];

    public ItemType ItemType { get; private set; }
    public ItemInstance? ItemInstance { get; private set; }
    public string? ItemId { get; private set; }

    public void Initialize(ItemInstance item, Action<ItemCell>? clicked = null) => Show(clicked, default, item, null);
    public void Initialize(string itemId, Action<ItemCell>? clicked = null) => Show(clicked, default, null, itemId);
    public void Initialize(ItemType slot, Action<ItemCell>? clicked = null) => Show(clicked, slot, null, null);

    /// <summary>Empty.</summary>
    public void Initialize(Action<ItemCell>? clicked = null) => Show(clicked, default, null, null);

    public ItemInstance? TryGetReferenceItemInstance() =>
        ItemType == ItemType.UNSPECIFIED ? ItemInstance : GameLogic.Binder.GameState.Player?.Characters.ActiveCharacter.ItemInventory.GetEquippedItemOfType(ItemType);

    /// <summary>To be called when something about the item has changed.</summary>
    public void Refresh()
    {
        var item = TryGetReferenceItemInstance();
        var template = item?.Template ?? (ItemId == null ? null : App.Binder.StaticConfig.ItemDatabase.GetEntry(ItemId));
        if (template == null)
        {
            Draw(null, "");
            Backdrop.Sprite = Skins.Well(Tone.Navy);
            Backdrop.Enabled = true;
        }
        else
        {
            var rarity = item?.GetRarity() ?? template.Rarity;
            Draw(item?.GetActiveSprite() ?? template.Sprite, item == null ? "" : $"{item.GetEffectivePower(-1)}", ConfigUi.Items.ItemRarityVisualConfigs[rarity].BackdropSprite);
            Grey(App.Binder.DynamicConfig.KillSwitches.IsItemDisabled(template.Id));
        }
        ShowMarks(item, Mark);
    }

    /// <summary>How many items want to be seen; a call without a number when there is no room for more.</summary>
    public void RefreshNotifier(int count, bool isFull = false) => Button.Notifier = isFull ? "!" : count > 0 ? $"{count}" : null;

    /// <summary>A green arrow: the hero would be stronger with it, or has something stronger for this place.</summary>
    public void ShowBetter(bool isShown) => Mark("icon_mini_arrow_up", isShown, TextColor.Green);

    /// <summary>The player can pay for more power.</summary>
    public void ShowUpgrade(bool isShown) => Mark("icon_mini_upgrade", isShown);

    /// <summary>Grey is what the player has never had.</summary>
    public void ShowFound(bool isFound) => Grey(!isFound);

    /// <summary>The player has spent a clover on it.</summary>
    public void ShowWished(bool isShown, bool isAncient)
    {
        Mark("icon_mini_clover", isShown);
        Mark("icon_mini_ancient", isShown && isAncient);
    }

    /// <summary>The hero has it on.</summary>
    public void ShowWorn(bool isShown) => Mark("icon_mini_checkmark", isShown);

    internal static void ShowMarks(ItemInstance? item, Action<string, bool> mark)
    {
        var ancient = item?.IsAncient() == true ? item.GetAncientIcon() : null;
        foreach (var icon in s_ancientMarks) mark(icon, icon == ancient);
        mark(CosmeticMark, item?.GetActiveCosmetic().IsDefaultCosmetic == false);
        mark(MintMark, item?.IsMint(App.Binder.DynamicConfig) == true);
        mark(PowerStoneMark, item?.HasSocketedPowerStones() == true);
    }

    void Show(Action<ItemCell>? clicked, ItemType slot, ItemInstance? item, string? itemId)
    {
        (ItemType, ItemInstance, ItemId) = (slot, item, itemId);
        Clear(clicked);
        Refresh();
    }
}

public static partial class Ui
{
    public static ItemCell ItemCell(float size = 200) => View.ItemCell.Make(size);
}
