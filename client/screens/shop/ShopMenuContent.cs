/*
 * Fills the shop page and keeps it current while it is open. OnPreShow records the visit and calls
 * Reconstruct, which lays out the sections from the configuration and the player's state. OnFrame
 * then calls Refresh twice a second to update the timers, and a change in the store's readiness
 * queues a new Reconstruct, as do the events heard in OnEnable. GetOffers, GetGachas and GetKnown
 * hold the filters for what may be shown; the offer banner uses the first as well.
 */
using System.Collections;

namespace View;

/// <summary>Everything that the player can have for what he earns: special offers, the vendor's cards of today, chests, packs of cards and resources.</summary>
public sealed partial class ShopMenuContent : MenuContent
{
    const float RefreshSeconds = 0.5f;

    float m_refreshAt;

    /// <summary>When the page was filled.</summary>
    bool m_wasStoreReady;

    static DynamicConfiguration Dc => App.Binder.DynamicConfig;
    static long Now => App.Binder.Time.ServerSynchronizedTime;

    public ShopEntryCell? GetVendorShopEntryCell(VendorShopCard card) => m_vendor.Cells.Cells.FirstOrDefault(cell => cell.VendorCard == card);

    protected override void OnPreShow(object? parameter)
    {
        // What comes only now is seen as well.
        AnnouncementSystem.ExecuteAllSent<SiCmdTriggerMultiEntryShopOffer>();
        // A view is recorded only when the interval has passed: with a last view at 1000 and an
        // interval of 60, opening at 1059 records nothing and at 1060 it does. The commands run
        // before Reconstruct, so the page is built from the state they leave.
        if (Player.Vendor is { } vendor && Now >= vendor.LastViewTimestamp + Dc.Shop.VendorViewRecordInterval)
        {
            Execute(new CmdViewActiveShopOffers());
            Execute(new CmdViewVendor());
        }
        if (MenuHelpers.HasStore) App.Binder.IapService.RetryFailedInitialization("shop opened");
        Reconstruct();
    }

    /// <summary>Can be opened with the name of a section, and then shows that one first.</summary>
    protected override IEnumerator OnShow(object? parameter)
    {
        // The top comes first, so an unknown or hidden section name leaves the page there.
        Page.VerticalPosition = 1;
        if (parameter is string section) OnScrollToEntity(section);
        yield break;
    }

    protected override void OnCleanup()
    {
        // Offers are marked as inspected on leaving the page, and no command is sent when none is
        // left to mark.
        if (Player.ShopOffers.CountUninspectedOffers() > 0) Execute(new CmdInspectActiveShopOffers());
    }

    protected override void OnEnable() => Hear(QueueReconstruct, On.VendorRefreshed, On.RewardConsumed, On.ResourcesGained);

    protected override void OnFrame()
    {
        if (Time.RealNow >= m_refreshAt) Refresh();
    }

    public override void Reconstruct()
    {
        var offers = GetOffers().OrderByDescending(static offer => offer.Priority).ThenBy(static offer => offer.SecondsRemaining(Now)).ToList();
        // A lone offer has position 0; three offers get 1, 2 and 3 in the order just sorted.
        for (var i = 0; i < offers.Count; i++) offers[i].CarouselPosition = offers.Count == 1 ? 0 : i + 1;
        m_offers.Show(offers, static (cell, offer) => cell.Attach(offer, OnOfferClicked, ShopOffers.IngamePlacement.ShopMenuTop1));
        m_offers.Object.ActiveSelf = offers.Count > 0;
        m_vendor.Show(GetKnown(Player.Vendor?.CurrentShopCards), (cell, card) => cell.Initialize(card, OnVendorCardClicked));
        // The placement number is the index into m_gachas. A lookup gives an empty sequence for a
        // missing key, so a placement without goods is still shown anew, with no cells.
        var gachas = GetGachas().ToLookup(gacha => (int)gacha.Placement);
        for (var placement = 0; placement < m_gachas.Length; placement++)
        {
            m_gachas[placement].Show(gachas[placement], (cell, gacha) => cell.Initialize(gacha, OnGachaClicked));
            m_gachas[placement].BonusEnd = LastOf(gachas[placement].Select(static gacha => gacha.BonusEndTimeEpoch));
        }
        m_resources.Show(Dc.Shop.FixedResourceCards.Where(static card => IsKnown(card.Value)), (cell, card) => cell.Initialize(card, OnFixedCardClicked));
        // Remembered while the page is filled, so that Refresh can tell when the page no longer
        // fits the store. Until the store is ready, the spinner shows and the list of gems stays
        // empty.
        m_wasStoreReady = MenuHelpers.IsStoreReady;
        m_waiting.Object.ActiveSelf = MenuHelpers.HasStore && !m_wasStoreReady;
        List<(IapGemBundle Bundle, SpriteAtlasEntry Icon)> gems = m_wasStoreReady ? [.. GetGemBundles()] : [];
        m_gems.Show(gems, static (cell, pack) => cell.Initialize(pack.Bundle, pack.Icon, OnGemBundleClicked));
        m_gems.BonusEnd = LastOf(gems.Select(static pack => pack.Bundle.BonusEndTimeEpoch));
        Refresh();

        // Takes the last end above 0 in the order of the cells, not the latest in time: 0, 700, 0
        // give 700, and no bonus at all gives 0.
        static long LastOf(IEnumerable<long> ends) => ends.LastOrDefault(static end => end > 0);
    }

    /// <summary>Chests and packs, as they stand in the shop.</summary>
    internal static IEnumerable<GachaConfig> GetGachas() => Dc.Shop.GachaConfigs.Values.Where(static gacha => IsKnown(gacha) && gacha.IsActiveForPlayer(Player, Dc))
        .OrderByDescending(gacha => gacha.SortOrder).ThenBy(gacha => HashUtil.GetHashCode(gacha.Id));

    /// <summary>Some slots of a vendor are empty.</summary>
    internal static IEnumerable<VendorShopCard> GetKnown(IEnumerable<VendorShopCard?>? cards) => (cards ?? []).OfType<VendorShopCard>().Where(static card => card.RewardBlueprint is { } goods && IsKnown(goods));

    /// <summary>A newer server may sell what this version does not know.</summary>
    static bool IsKnown(INamesContent goods) => goods.IsKnown(App.Binder.StaticConfig, Dc);

    /// <summary>
    /// Offers for money are left out until the store is ready. A missing list counts as empty, so
    /// callers need no null check.
    /// </summary>
    internal static List<MultiEntryOfferInstance> GetOffers() =>
        Player.ShopOffers.GetInstances(ShopOffers.IngamePlacement.ShopMenuTop1)?.FindAll(offer => offer.IsVisible(Now) && (MenuHelpers.IsStoreReady || !offer.IsIap)) ?? [];

    static IEnumerable<(IapGemBundle Bundle, SpriteAtlasEntry Icon)> GetGemBundles()
    {
        var bundles = App.Binder.RealtimeConfig.IapProducts.GemBundles;
        // Zip pairs placements and icons by position and ends with the shorter list. A placement
        // without bundle or price is skipped together with its icon, so the others keep theirs.
        foreach (var (placement, icon) in ConfigIapProducts.ValidPlacements.Zip(ConfigUi.GemPackIcons))
            if (bundles.GetValueOrDefault(placement) is { } bundle && MenuHelpers.GetPrice(bundle) != "") yield return (bundle, icon);
    }

    public override void Refresh()
    {
        // Set here and not in OnFrame, so that a call from Reconstruct also puts off the next
        // look.
        m_refreshAt = Time.RealNow + RefreshSeconds;
        if (m_wasStoreReady != MenuHelpers.IsStoreReady) QueueReconstruct();
        if (Player.Vendor is { } vendor) m_vendor.ShowTime(vendor.SecondsUntilRefresh(Now, Dc));
        foreach (var section in m_gachas) section.ShowTime(section.BonusEnd - Now);
        m_gems.ShowTime(m_gems.BonusEnd - Now);
        foreach (var offer in m_offers.Cells) offer.Refresh();
        m_gachas[SetChests].ShowOwned(ResourceType.LegendaryVoucher, Player.Resources.GetResourceAmount(ResourceType.LegendaryVoucher));
    }

    public override void OnScrollToEntity(string entity)
    {
        // The offers are no ShopSection and are missing from m_sections, but they stand first on
        // the page, so the top will do.
        if (entity == "Offers") Page.VerticalPosition = 1;
        else if (m_sections.GetValueOrDefault(entity) is { Object.ActiveSelf: true } section) Page.ScrollTo(section.Title.Rect);
    }
}
