/*
 * Builds the events about screens, advertisements, prompts and offers, and hands them to the
 * caller without sending them. Each goes through Now, which stamps the time and leaves out a value
 * whose key is null; If makes use of that for keys that apply in some cases. Enum members travel
 * by name, mostly in lower case, so renaming one changes what the statistics receive.
 */
namespace App;

// What the player does with the screens, with advertisements and with offers.
partial class TrackingEvent
{
    /// <summary>Whence the player came to the shop or to the map.</summary>
    public enum TrackingNavigationSource
    {
        /// <summary>
        /// HeroInventory travels as "heroinventory"; the numbers are not sent.
        /// </summary>
        Unknown = 0, System = 1, ResourceHud = 2, DungeonHud = 3, HeroInventory = 4, Guild = 5, Map = 6, Shop = 7, BackButton = 8, SwordsButton = 9, ItemPopup = 10, TaskPanel = 11,
    }

    public enum AdViewAction { Offer = 0, Watch = 1, Decline = 2, Reward = 3, CloseAdScreen = 4 }
    public enum AdType { RewardedVideo = 0, Interstitial = 1 }

    public enum CanivalPopupAction
    {
        DisplayedByTimer = 0, DisplayedByBanner = 1, PurchasedFront = 2, PurchasedBack = 3, ClosedFront = 4, ClosedBack = 5, InfoPressedFront = 6, InfoPressedBack = 7,
    }

    public static TrackingEvent CreateShopOpenedEvent(TrackingNavigationSource source) => Now("shop_opened", ("source", Lower(source)));
    public static TrackingEvent CreateMapOpenedEvent(TrackingNavigationSource source) => Now("map_opened", ("source", Lower(source)));

    /// <param name="rewardType">What the advertisement pays; null when it pays nothing.</param>
    public static TrackingEvent CreateAdViewEvent(AdViewAction action, AdPlacement placement, string? rewardType, AdType adType) => Now("ad_view",
        ("action", Lower(action)), ("location", Lower(placement)), (If(rewardType != null, "reward_type"), rewardType), ("ad_type", Lower(adType)));

    /// <param name="action">"view", "displayed", "displayed_popup", "click_purchase", "click_purchase_popup", "purchased", or "click_info" and "click_info_popup" with the place of the reward, from 0.</param>
    public static TrackingEvent CreateMultiEntryBundleEvent(StaticConfiguration sc, string action, MultiEntryOfferInstance offer)
    {
        // An empty scenario becomes null, yet its key is still sent, since Now looks at the key
        // and not at the value.
        var (price, scenario) = (offer.IngamePrice, offer.AbTestTrackingParameter);
        if (string.IsNullOrEmpty(scenario)) scenario = null;
        else if (!string.IsNullOrEmpty(offer.PromotionId) && scenario.Contains($"{offer.PromotionId}_")) scenario = scenario[(offer.PromotionId.Length + 1)..];

        // An offer for real money has no price here, even if IngamePrice is filled. A price of
        // 2000 EpicMark gives cost_amount "2000" and cost_type "epicmark"; with neither, cost_type
        // is "free" and cost_amount is missing.
        var hasPrice = !offer.IsIap && price.Key != ResourceType.NONE;
        // A carousel position of -1 means none and leaves the key out; position 0 is sent as "0".
        var evt = Now("multientry_bundle",
            ("action", action),
            ("promotion_id", offer.PromotionId),
            (If(offer.CarouselPosition != -1, "carousel_position"), Text(offer.CarouselPosition)),
            (If(offer.IsIap, "product_id"), offer.Iap?.StoreProductId),
            (If(hasPrice, "cost_amount"), Text(price.Value)),
            ("cost_type", offer.IsIap ? "iap" : hasPrice ? Lower(price.Key) : "free"),
            ("scenario_name", scenario),
            ("view_count", Text(offer.ViewCount)));
        // The number rises in the first key and is used again in the second, so their order
        // matters: the first reward gives reward_1_type and reward_1_amount, the next
        // reward_2_type and reward_2_amount. Without rewards there are no such keys.
        var number = 0;
        foreach (var reward in offer.GetRewardBlueprints() ?? [])
            evt.With(($"reward_{++number}_type", reward.GetTrackingRewardType(sc)), ($"reward_{number}_amount", reward.TrackingAmount));
        return evt;
    }

    public static TrackingEvent CreateVisitDungeonClicked(string itemId, bool collected) => Now("visit_dungeon_clicked", ("item_id", itemId), ("collected", Text(collected)));
    /// <summary>
    /// Text writes "true" or "false", while the dialog of the "att" event is interpolated and reads
    /// "True" or "False".
    /// </summary>
    public static TrackingEvent CreatePushPromptEvent(bool approved) => Now("push_prompt", ("notifications_approved", Text(approved)));

    /// <summary>What the player has answered when he was asked whether he may be recognised in other games.</summary>
    public static TrackingEvent CreateIDFAResult(string result, bool dialogShown) => Now("att", ("dialog", $"{dialogShown}"), ("action", result));
    /// <summary>
    /// The seconds stay a number here and are not turned into text.
    /// </summary>
    public static TrackingEvent CreateGameLoadEvent(long secondsElapsed) => Now("game_load", ("loadingtime_s", secondsElapsed));

    /// <summary>
    /// A null or empty guild id leaves guild_id out, but guild_name is sent even when null. The
    /// source keeps its capitals, unlike in the shop and map events.
    /// </summary>
    public static TrackingEvent CreatePlayerInspectEvent(Guid playerId, Guid? guildId, string? guildName, InspectPlayerRequest.InspectPlayerRequestSource source) => Now("player_inspect",
        (If(guildId is { } guild && guild != Guid.Empty, "guild_id"), $"{guildId}"), ("guild_name", guildName), ("player_id", $"{playerId}"), ("source", $"{source}"));
}
