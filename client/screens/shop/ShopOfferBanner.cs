/*
 * Shows one special offer at a time and leads to the offers in the shop when clicked. Find picks
 * the offer, keeps it in m_offer as long as it is still listed, and turns it into a Face with
 * ground, picture, title and time left. The turn is static and outlives the banner, so a new pick
 * moves on through the list.
 */
namespace View;

/// <summary>Tells of a special offer in the shop, each time of another one.</summary>
public sealed class ShopOfferBanner : MapBanner
{
    /// <summary>Whose turn it is.</summary>
    static int s_turn;

    MultiEntryOfferInstance? m_offer;

    protected override void OnClick() => Binder.NavHud.Show(NavHud.TAB_IDX_SHOP, "Offers", TrackingEvent.TrackingNavigationSource.Map);

    protected override void OnEnable()
    {
        Hear(BeginAnew, On.VendorRefreshed);
        // Forgetting the offer makes the next Find pick again. The turn is kept, so the pick moves
        // on instead of starting over.
        m_offer = null;
        base.OnEnable();
    }

    /// <summary>
    /// Unlike enabling, a refreshed vendor also sets the turn back, and the round begins at the
    /// first offer.
    /// </summary>
    void BeginAnew()
    {
        (s_turn, m_offer) = (0, null);
        Refresh();
    }

    protected override Face? Find()
    {
        if (!KillSwitches.ShopSpecialOfferBannedEnabled || !Player.Tutorials.HasCompletedTutorial(Vendor.UnlockTutorial)) return null;

        var offers = ShopMenuContent.GetOffers().FindAll(static offer => !offer.PurchasedDuringCurrentSession);
        if (offers.Count == 0) return null;
        // With 3 offers the turns 0, 1, 2, 3 pick 0, 1, 2, 0. The turn advances just when a new
        // offer is needed, so repeated calls keep the same one.
        if (m_offer == null || !offers.Contains(m_offer)) m_offer = offers[s_turn++ % offers.Count];

        var rewards = m_offer.GetRewardBlueprints();
        var goods = GetPicture(rewards);
        var isGeneral = goods == "shop_offer_general";
        // The special grounds go only with the general picture, and Weapon060 wins over Weapon059
        // when both are among the rewards.
        var ground = !isGeneral ? "shop_offer_bg" : HasItem(rewards, "Weapon060") ? "shop_offer_bg4" : HasItem(rewards, "Weapon059") ? "shop_offer_bg3" : "shop_offer_bg2";
        return new(Sprites.Find(ground), Sprites.Find(goods), isGeneral ? Loca.ShopLimitedTimeOffer : Loca.ShopOfferTitle, m_offer.DurationSeconds == -1 ? "" : MenuHelpers.Duration(m_offer.SecondsRemaining(Now)));
    }

    static bool HasItem(List<RewardBlueprint> rewards, string id) => rewards.Exists(reward => reward is RewardBlueprintFixedItem item && item.ItemId == id);

    /// <summary>The goods that matter most decide.</summary>
    static string GetPicture(List<RewardBlueprint> rewards)
    {
        // A list and not a set, because two separate gem entries are counted below.
        var resources = rewards.OfType<RewardBlueprintFixedResource>().Select(reward => reward.ResourceType).ToList();
        var chests = rewards.OfType<RewardBlueprintChest>().Select(reward => reward.ChestType).ToHashSet();
        var (hasGems, hasTokens, hasKeys) = (resources.Contains(ShopCardConfigResourceType.Gem), resources.Contains(ShopCardConfigResourceType.Token), resources.Contains(ShopCardConfigResourceType.Key));
        var hasStones = resources.Exists(type => type is >= ShopCardConfigResourceType.PowerStone1 and <= ShopCardConfigResourceType.PowerStone7);
        var hasLuxury = chests.Contains(ChestType.Luxury);
        // The first match wins, so the order decides: gems, tokens and stones give reward3 though
        // reward6 would fit as well, and with keys added they give reward8.
        return hasGems && hasTokens && hasKeys ? "shop_offer_reward8"
            : hasGems && hasLuxury && chests.Contains(ChestType.Grande) ? "shop_offer_reward1"
            : hasGems && hasKeys && hasLuxury ? "shop_offer_reward2"
            : hasGems && hasTokens && hasStones ? "shop_offer_reward3"
            : hasLuxury && chests.Contains(ChestType.CardPackPlatinum) ? "shop_offer_reward4"
            : resources.Count(type => type == ShopCardConfigResourceType.Gem) == 2 ? "shop_offer_reward5"
            : hasGems && hasTokens ? "shop_offer_reward6"
            : hasGems && hasStones ? "shop_offer_reward7"
            : "shop_offer_general";
    }
}
