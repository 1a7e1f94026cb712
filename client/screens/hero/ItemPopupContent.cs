using System.Collections;

namespace View;

/// <summary>
/// One item: what it is, what it gives, and what the hero would gain or lose with it. Below it lies all that the player has
/// of its kind.
/// </summary>
public sealed partial class ItemPopupContent : MenuContent
{
    readonly List<ItemInstance> m_listed = [];
    ItemInstance? m_activeItemInstance;

    public enum Mode
    {
        /// <summary>An item of the player, to be worn, sold and improved.</summary>
        Default,

        /// <summary>One that the player can have made.</summary>
        Craft,

        /// <summary>Somebody else's, or one that can be won: only to be looked at.</summary>
        Inspect,
    }

    public sealed record InputParameters
    {
        public Mode Mode { get; init; }
        public ItemInventory? ItemInventory { get; init; }

        /// <summary>The place of the hero whose item is shown first.</summary>
        public ItemType ItemType { get; init; }
        public ItemInstance? ItemInstance { get; init; }

        /// <summary>What the smith is to do with it; none shows the item itself.</summary>
        public ForgeFunction ForgeFunction { get; init; }

        /// <summary>An item that nobody has yet.</summary>
        public string? ItemId { get; init; }

        /// <summary>Of an item that nobody has yet; by itself that of the best one found so far.</summary>
        public int OverridePower { get; init; }
        public bool OverrideAncient { get; init; }

        /// <summary>Of something that is only looked at, tells where it comes from.</summary>
        public bool ShowSourceOnInspect { get; init; }
    }

    public InputParameters InputParams { get; private set; } = new();

    static DynamicConfiguration Dc => App.Binder.DynamicConfig;
    static CharacterInstance Hero => Player.Characters.ActiveCharacter;
    static ItemInventory Items => Hero.ItemInventory;

    /// <summary>Opened for the smith's work and for no place of the hero: all that he can work on is there.</summary>
    bool IsAtSmith => InputParams is { ForgeFunction: not ForgeFunction.NONE, ItemType: ItemType.UNSPECIFIED };

    bool IsWorn => Items.IsItemEquipped(m_activeItemInstance!);

    public bool IsShowingLocalPlayer() => InputParams.Mode != Mode.Inspect;
    public ItemInstance? GetActiveItemInstance() => m_activeItemInstance;
    public ItemCell? GetFirstInventoryCellWithItemInstance() => m_inventory.Cells.FirstOrDefault(cell => cell.ItemInstance != null && !Items.IsItemEquipped(cell.ItemInstance));
    public ItemCell? GetInventoryCellWithSpecificItem(string itemId) => m_inventory.Cells.FirstOrDefault(cell => cell.ItemInstance?.ItemId == itemId);

    public override void Reconstruct()
    {
        if (InputParams.Mode != Mode.Default)
        {
            m_bag.Object.ActiveSelf = false;
            ShowForeign();
            return;
        }
        List();
        if (m_activeItemInstance == null || !m_listed.Contains(m_activeItemInstance)) m_activeItemInstance = m_listed.FirstOrDefault();
        ShowDetails();
        m_bag.Object.ActiveSelf = !IsAtSmith || m_listed.Count > 0;
        ShowBag();
    }

    public override void Refresh() => Reconstruct();

    public static void Open(InputParameters what) => OpenPopup<ItemPopupContent>(what, what.Mode == Mode.Inspect ? PassingPopupMenu : null);

    protected override void OnPreShow(object? parameter)
    {
        InputParams = (InputParameters)parameter!;
        m_tabs.Selected = Math.Max(0, Array.IndexOf(s_tabs, InputParams.ForgeFunction));
        m_activeItemInstance = InputParams.ItemInstance ?? (InputParams.Mode == Mode.Default ? Items.GetEquippedItemOfType(InputParams.ItemType) : null);
        Reconstruct();
    }

    protected override IEnumerator OnShow(object? parameter)
    {
        m_perkList.VerticalPosition = m_bagList.VerticalPosition = 1;
        m_inventory.Cells.Deal();
        yield break;
    }

    /// <summary>Who has had the list before his eyes has seen what is new in it.</summary>
    protected override void OnCleanup()
    {
        if (InputParams.Mode == Mode.Default)
            foreach (var item in m_listed) Inspect(item);
        m_activeItemInstance = null;
        m_listed.Clear();
    }

    protected override void OnAwake() => m_tabs.Changed += _ => Reconstruct();

    protected override void OnEnable()
    {
        Hear(QueueReconstruct, On.ItemEquipped, On.ItemForged, On.PowerStoneSocketed, On.ItemCosmeticChanged, On.RewardConsumed);
        Hear(On.PowerStoneUnsocketed, OnPowerStoneUnsocketed);
    }

    /// <summary>What the hero wears stands first, then the best.</summary>
    void List()
    {
        m_listed.Clear();
        if (IsAtSmith)
        {
            ListForSmith();
            return;
        }
        var type = m_activeItemInstance?.Template.Type ?? InputParams.ItemType;
        foreach (var item in Items.ItemInstances)
            if (item.Template.Type == type) m_listed.Add(item);
        m_listed.Sort(ItemInstanceComparerNarrow);
        if (Items.GetEquippedItemOfType(type) is { } worn) m_listed.Insert(0, worn);
    }

    /// <summary>Mint items first, then by rarity, then by power; of two that are alike, the one found first.</summary>
    public static int ItemInstanceComparerNarrow(ItemInstance x, ItemInstance y)
    {
        if (x == y) return 0;
        if (x.IsMint(Dc) != y.IsMint(Dc)) return x.IsMint(Dc) ? -1 : 1;
        if (x.GetRarity() != y.GetRarity()) return y.GetRarity().CompareTo(x.GetRarity());
        var (stronger, base_) = (y.GetEffectivePower(-1).CompareTo(x.GetEffectivePower(-1)), y.Power.CompareTo(x.Power));
        return stronger != 0 ? stronger : base_ != 0 ? base_ : Items.GetNonEquippedItemInstanceIndex(x).CompareTo(Items.GetNonEquippedItemInstanceIndex(y));
    }

    /// <summary>By the place where a hero wears them, from the weapon to the cloak.</summary>
    public static int ItemInstanceComparerWide(ItemInstance x, ItemInstance y) =>
        x.Template.Type != y.Template.Type ? x.Template.Type.CompareTo(y.Template.Type) : ItemInstanceComparerNarrow(x, y);

    static void Inspect(ItemInstance item)
    {
        if (item.Inspected || !Items.HasItemInstance(item)) return;
        Execute(new CmdInspectItem { ItemInstanceIdx = IndexOf(item), IsEquipped = Items.IsItemEquipped(item) });
    }

    /// <summary>Its place among what the hero wears, or in his bag.</summary>
    static int IndexOf(ItemInstance item) => Items.IsItemEquipped(item) ? Items.GetEquippedItemInstanceIndex(item) : Items.GetNonEquippedItemInstanceIndex(item);

    void OnInventoryItemCellClicked(ItemCell cell)
    {
        if (cell.ItemInstance == null) return;
        if (cell.ItemInstance == m_activeItemInstance)
        {
            // Whoever has no mouse need not walk to the button.
            if (Input.WentDown(Keys.Enter) && EquipButton.Object.ActiveInHierarchy) EquipButton.Press();
            return;
        }
        m_tabs.Selected = Math.Max(0, Array.IndexOf(s_tabs, InputParams.ForgeFunction));
        m_activeItemInstance = cell.ItemInstance;
        Reconstruct();
        m_perkList.VerticalPosition = 1;
        m_figure.Pop(from: 0.85f);
    }
}
