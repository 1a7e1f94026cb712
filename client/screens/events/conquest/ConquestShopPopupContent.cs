/*
 * Fills the conquest's shop, which has one tab for the day's goods and one for the collection of
 * exclusive items. Reconstruct writes both tabs and shows the selected one; it runs on opening, on
 * a change of tab, and after rewards or resources have come in. Vendor cards hand their taps to
 * ShopMenuContent, while the bundle is bought here, through an offer popup that calls back.
 */
using System.Collections;

namespace View;

/// <summary>What epic marks buy today, and the items that nobody finds anywhere else.</summary>
public sealed partial class ConquestShopPopupContent : MenuContent
{
    const int TAB_IDX_SHOP = 0, TAB_IDX_COLLECTION = 1;

    static ConquestInstance? Conquest => Player.Conquests.CurrentConquest;
    /// <summary>
    /// Null if the offer is switched off, missing or no longer valid. It is worked out on each
    /// read, so two reads at different times can differ.
    /// </summary>
    static ShopOfferInstance? Bundle => App.Binder.DynamicConfig is { KillSwitches.ConquestShopOfferEnabled: true } dc && Conquest?.ShopOffer is { } offer && offer.IsValid(App.Binder.StaticConfig, dc) ? offer : null;
    static ItemInventory Items => Player.Characters.ActiveCharacter.ItemInventory;

    public override ResourceType WantedCounter => ResourceType.EpicMark;

    public static void Open() => OpenPopup<ConquestShopPopupContent>();

    protected override void OnPreShow(object? parameter) => Reconstruct();

    protected override IEnumerator OnShow(object? parameter)
    {
        // Done on opening and not in Reconstruct, so a purchase or a change of tab does not throw
        // the player's scroll position away.
        m_shopTab.VerticalPosition = m_collectionTab.VerticalPosition = 1;
        yield break;
    }

    protected override void OnEnable() => Hear(QueueReconstruct, On.RewardConsumed, On.ResourcesGained);

    public override void Reconstruct()
    {
        if (Conquest is not { } conquest) return;

        m_shopTab.Object.ActiveSelf = m_tabs.Selected == TAB_IDX_SHOP;
        m_collectionTab.Object.ActiveSelf = m_tabs.Selected == TAB_IDX_COLLECTION;
        m_bundleSection.Object.ActiveSelf = Bundle != null;
        if (Bundle is { } bundle) m_bundle.Attach(bundle.ToCard(), _ => OnBundleClicked(bundle));
        m_vendor.Show(ShopMenuContent.GetKnown(conquest.ShopVendorCards), static (cell, card) => cell.Initialize(card, ShopMenuContent.OnVendorCardClicked, VendorLocation.Conquest));
        m_vendor.ShowTime(conquest.GetSecondsRemaining(App.Binder.Time.ServerSynchronizedTime));
        ShowCollection();
    }

    void ShowCollection()
    {
        // A collection that the database does not know adds nothing. The sort is stable, so items
        // of one type keep the order of the config.
        var items = App.Binder.DynamicConfig.Conquest.ExclusiveItemCollections.SelectMany(static set => App.Binder.StaticConfig.ItemDatabase.GetItems(set) ?? []).OrderBy(static item => item.Type).ToList();
        // Rounds up to whole rows, and to one at least: 12 items give (12 + 4) / 5 = 3 rows with
        // three empty cells at the end, and no items give one empty row.
        var rows = Math.Max((items.Count + ItemsInRow - 1) / ItemsInRow, 1);
        m_collection.Show(Enumerable.Range(0, rows * ItemsInRow), (cell, place) =>
        {
            if (place >= items.Count)
            {
                cell.Initialize();
                return;
            }
            cell.Initialize(items[place].Id, OnItemClicked);
            cell.ShowFound(Items.HasCollectedItem(items[place].Id));
        });
    }

    /// <summary>The next day may begin meanwhile.</summary>
    void OnBundleClicked(ShopOfferInstance bundle) => RewardOfferPopupContent.Open(bundle.ToCard(), () =>
    {
        // The bundle was captured when the popup opened. If the current one is another by now, or
        // none, nothing is bought.
        if (Bundle == bundle && Execute(new CmdPurchaseConquestShopOffer { OfferRefreshId = bundle.RefreshId })) QueueReconstruct();
    });

    void OnItemClicked(ItemCell cell) => ItemPopupContent.Open(new() { Mode = ItemPopupContent.Mode.Inspect, ItemInventory = Items, ItemId = cell.ItemId, ShowSourceOnInspect = true });
}
