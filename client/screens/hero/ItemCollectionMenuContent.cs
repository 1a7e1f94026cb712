/*
 * Lists the items by set, with those found and those wished for marked, and opens the crafting
 * popup at a click. OnPreShow brings the sets already built up to date, then OnShow lets Fill add
 * the missing ones, one in a frame. m_sets holds what is built and also tells Fill where to go on,
 * so leaving the screen early loses nothing. PointOut waits until Fill is through before it
 * scrolls to the wanted set.
 */
using System.Collections;
using static GameLogic.ItemCollectionType;

namespace View;

/// <summary>All items that there are, by sets: what was found once can be made again.</summary>
public sealed partial class ItemCollectionMenuContent : MenuContent
{
    /// <summary>
    /// The order of the rarities and of the sets in them is the order on the screen. A set that is
    /// missing here is not shown at all.
    /// </summary>
    public static readonly Dictionary<ItemRarity, ItemCollectionType[]> CollectionsPerRarity = new()
    {
        [ItemRarity.Legendary] =
        [
            Nightmare, Pyromancer, Tibet, DreddWarrior, Regal, Miasma, Harbinger, Dragonscale, Boreal, Siegemaster, Admiral, Ironclad, Chaos, Grillmaster, Leviathan, Scourge, Skybound, HeroOfTime,
            MonkeyKing, Beamsson, WeaponsLegendary, NamedLegendary,
        ],
        [ItemRarity.Epic] = [Craven, Tundra, Royal, Ignito, Mariner, Nocturnal, Blackguard, Vindicator, Swashbuckler, CampaignUniquesEpic, UniquesEpic],
        [ItemRarity.Rare] = [Warrior, Farmer, Scoundrel, Blacksmith, WeaponsRare],
        [ItemRarity.Common] = [Starter, Peasant, Patched, Villager, WeaponsCommon],
    };

    public override ResourceType WantedCounter => ResourceType.LuckyCharm;

    /// <summary>
    /// A type that is not named here would come first, since IndexOf gives -1 for it.
    /// </summary>
    static readonly ItemType[] s_order = [ItemType.Helmet, ItemType.Bracers, ItemType.Chest, ItemType.Legs, ItemType.Cloak, ItemType.Weapon];

    /// <summary>
    /// Its count is the index of the next set to build, so sets may be added in the order of Fill
    /// and in no other.
    /// </summary>
    readonly List<(ItemCollectionType Type, CellGrid<ItemCell> Items)> m_sets = [];
    Routine? m_filling;
    /// <summary>
    /// Stays true once set: the grids are built once and from then on just refreshed.
    /// </summary>
    bool m_isFilled;

    static DynamicConfiguration Dc => App.Binder.DynamicConfig;
    static ItemInventory Items => Player.Characters.ActiveCharacter.ItemInventory;

    public override void Refresh()
    {
        // Counts over the whole inventory, so the number is right even while sets are still being
        // built.
        m_count.Value = $"{Items.ItemCollections.Values.Sum(set => set.NumItemsCollected.Count)}";
        foreach (var set in m_sets)
            foreach (var cell in set.Items.Cells) Show(cell, cell.ItemId!);
    }

    /// <param name="set">The one that is pointed out.</param>
    public static void Open(ItemCollectionType set = NONE) => OpenScreen<ItemCollectionMenuContent>(set);

    protected override void OnPreShow(object? parameter)
    {
        ShowKnownSets();
        Refresh();
    }

    protected override IEnumerator OnShow(object? parameter)
    {
        // A second Fill beside a running one would put two sets into a frame.
        if (!m_isFilled && m_filling is not { IsRunning: true }) m_filling = StartRoutine(Fill());
        // Open without a set passes NONE, and then nothing is pointed out.
        if (parameter is ItemCollectionType and not NONE) StartRoutine(PointOut((ItemCollectionType)parameter));
        yield break;
    }

    protected override void OnCleanup()
    {
        // Fill pauses after a set has been stored, so stopping it leaves no half-built set behind.
        StopRoutine(m_filling);
        m_filling = null;
    }

    protected override void OnEnable() => Hear(QueueRefresh, On.ItemCrafted, On.LuckyCharmUsed, On.LuckyCharmReclaimed);

    /// <summary>A set in each frame, so that nobody waits for hundreds of items; goes on where it was left.</summary>
    IEnumerator Fill()
    {
        // Sets without items in the database are dropped before counting, so that m_sets.Count
        // fits this list.
        var sets = CollectionsPerRarity.SelectMany(entry => entry.Value, (entry, set) => (entry.Key, set)).Where(entry => App.Binder.StaticConfig.ItemDatabase.GetItems(entry.set) != null).ToList();
        while (m_sets.Count < sets.Count)
        {
            var (rarity, set) = sets[m_sets.Count];
            var items = App.Binder.StaticConfig.ItemDatabase.GetItems(set)!;
            var grid = AddSet(Dc.Items.GetItemCollectionConfig(set).NameLoca, rarity, items.Count);
            // By type, then act, then rarity: a helmet from act 3 stands before bracers from act
            // 1.
            grid.Show(items.OrderBy(item => Array.IndexOf(s_order, item.Type)).ThenBy(ActOf).ThenBy(item => item.Rarity), (cell, item) => Show(cell, item.Id));
            m_sets.Add((set, grid));
            // Before the frame ends, so that a hidden set does not flash up.
            ShowKnownSets();
            yield return null;
        }
        m_isFilled = true;
    }

    /// <summary>The first in which it is found; 0 for what no act keeps back.</summary>
    static int ActOf(ItemTemplate item) => Dc.Loot.TryGetCampaignActToUnlockItem(Dc, item.Id, out var act) ? act : 0;

    /// <summary>The server can keep a set secret for a while.</summary>
    void ShowKnownSets()
    {
        foreach (var (type, items) in m_sets) items.Transform.Parent!.Object.ActiveSelf = !Dc.Items.GetItemCollectionConfig(type).Hidden;
        // A second pass, because a line can hold two sets: it goes when both are hidden, which is
        // known after the first pass.
        foreach (var (_, items) in m_sets)
        {
            var line = items.Transform.Parent!.Parent!;
            line.Object.ActiveSelf = line.Children.Any(static set => set.Object.ActiveSelf);
        }
    }

    IEnumerator PointOut(ItemCollectionType type)
    {
        const float SecondsToArrive = 0.3f;
        while (!m_isFilled) yield return null;
        // Find gives an empty tuple for a set that was not built, and a hidden one is not active;
        // both end here.
        if (m_sets.Find(set => set.Type == type).Items is not { Object.ActiveInHierarchy: true } items) yield break;

        m_list.ScrollTo((RectTransform)items.Transform.Parent!);
        // Gives the list time to arrive, or the pulse would be over before the set is in view.
        yield return Wait.RealSeconds(SecondsToArrive);
        items.Pulse(1.05f, 0.5f);
    }

    void Show(ItemCell cell, string id)
    {
        cell.Initialize(id, OnItemClicked);
        cell.ShowFound(Items.HasCollectedItem(id));
        var isAncient = Items.AncientLuckyCharmedItemIds.Contains(id);
        // An ancient wish counts as a wish even where the item is not among the ordinary ones.
        cell.ShowWished(isAncient || Items.LuckyCharmedItemIds.Contains(id), isAncient);
    }

    void OnItemClicked(ItemCell cell) => ItemPopupContent.Open(new() { Mode = ItemPopupContent.Mode.Craft, ItemInventory = Items, ItemId = cell.ItemId });

    void OnLuckyCharmButtonClicked() => LuckyCharmTooltip.Open(LuckyCharmButton.TooltipTm);
}
