/*
 * Builds the letters, codes, offers and announcements of a server and puts them into the player's
 * store of server commands. The menu's cheats pass through Post, which works only offline and
 * picks the current player; Welcome calls the same builders for the player it is given, without
 * that check. Send adds to the store, and nothing is executed here. SendOffersForPoints also sets
 * the player's balance of points.
 */
namespace View;

/// <summary>What a server sends to a player without being asked. It waits with him until the game can show it.</summary>
static class PostCheats
{
    /// <summary>What the player types to get his gift.</summary>
    public const string Code = "TORVANE";

    /// <summary>
    /// In seconds, like Now, so the two can be added.
    /// </summary>
    const int Day = 86400;

    /// <summary>
    /// Taken from the device's clock in whole seconds. It goes into identities as well as end
    /// times, so the same thing sent twice within a second has the same identity.
    /// </summary>
    static long Now => Game.DeviceTime.ToUnixTimeSeconds();

    /// <summary>
    /// Made anew at each read, so PromoId carries the moment of reading. The doubled backslash in
    /// the last text leaves a backslash and an n in it, where the letter below has real line
    /// breaks.
    /// </summary>
    public static PopupAnnouncement Invitation => new()
    {
        PromoId = $"pass-{Now}", Times = 1, SpecialReward = true, LocalizedFrontTitle = "The night of the pumpkins", LocalizedFrontShortDesc1 = "A week full of prizes", LocalizedFrontShortDesc2 = "Whoever has the pass wins twice",
        LocalizedFrontAllPlayerItemsTitle = "For everybody", LocalizedFrontEventNewsTitle = "New", LocalizedFrontEventNewsSubtitle = "A lantern that nobody else has", LocalizedBackTitle = "The night of the pumpkins",
        LocalizedBackRewardPassTitle = "With the pass", LocalizedBackRewardPassDescription = "Each activity pays a second prize.\\nAlso those that you have done already.",
    };

    /// <summary>
    /// Post takes an Action of PlayerState, so the name passed here means the overload with a
    /// player. The method does not call itself.
    /// </summary>
    [Cheat("Rewards", "Letter with gifts")] public static void SendLetter() => Post(SendLetter);
    [Cheat("Rewards", "Promotion code")] public static void SendCode() => Post(SendCode);
    [Cheat("Rewards", "Offer on the map")] public static void SendOffer() => Post(SendOffer);
    [Cheat("Rewards", "Offers for points")] public static void SendOffersForPoints() => Post(SendOffersForPoints);

    /// <summary>Some of everything, for who is new on a server for developers.</summary>
    public static void Welcome(PlayerState player)
    {
        SendLetter(player);
        SendCode(player);
        SendOffer(player);
        SendOffersForPoints(player);
        Send(player, new SiCmdReceivePopupAnnouncement { PopupAnnouncement = Invitation });
    }

    /// <summary>A server knows what it has sent, and takes nothing else for a gift.</summary>
    static void Post(Action<PlayerState> send)
    {
        if (ServerSelection.OfflineSelected) send(GameLogic.Binder.GameState.PlayerState);
        else Cheat.Tell("Only the server itself can send this.");
    }

    /// <summary>
    /// Only appends: the command waits in the store, behind those added earlier.
    /// </summary>
    static void Send(PlayerState player, ServerInitiatedPlayerCommand command) => player.ServerControlledState.ServerInitiatedCommandStore.Commands.Add(command);

    static void SendLetter(PlayerState player) => Send(player, new SiCmdReceiveDeveloperMessage
    {
        DeveloperMessage = new()
        {
            ShowBannerPopup = true, LocalizedTitle = "Thank you for playing", LocalizedTextShort = "We have packed a small gift for you.",
            LocalizedText = "We have packed a small gift for you.\n\nTell us what you would like to see next!", AvatarId = "Pet003_1",
            RewardBlueprints = [new RewardBlueprintFixedResource { ResourceType = ShopCardConfigResourceType.Gem, Amount = 50 }, new RewardBlueprintChest { ChestType = ChestType.Luxury }],
            DeepLinkTarget = "https://example.org/", DeepLinkLocalizedText = "Tell us",
        },
    });

    /// <summary>
    /// Valid for one day from now. The identity changes with the time but the key does not, so
    /// every code sent is typed in the same way.
    /// </summary>
    static void SendCode(PlayerState player) => Send(player, new SiCmdReceivePromoCode
    {
        PromoCode = new()
        {
            PromotionId = $"code-{Now}", PromoKey = Code, TimestampEnd = Now + Day,
            RewardBlueprints = [new RewardBlueprintFixedResource { ResourceType = ShopCardConfigResourceType.Gem, Amount = 100 }, new RewardBlueprintFixedPet { PetCharacterId = "Pet003", Amount = 10 }],
        },
    });

    static void SendOffer(PlayerState player)
    {
        // Read once and kept, because the announcement must name the very offer sent before it.
        // Two reads of Now could fall into different seconds.
        var id = $"offer-{Now}";
        SendOffer(player, ShopOffers.IngamePlacement.ShopMenuTop1, id, "Fresh from the forest", price: 100);
        Send(player, new SiCmdReceiveIapPopupAnnouncement { IapPopupAnnouncement = new() { Placement = ShopOffers.IngamePlacement.ShopMenuTop1, PromotionId = id, PopupShowCount = 1 } });
    }

    /// <summary>With enough points to pay for some.</summary>
    static void SendOffersForPoints(PlayerState player)
    {
        // The balance is replaced, not added to. Where CurrencyPoints are asked for, 1200 pays for
        // the offers at 300 or 1000 but not for the one at 2500.
        var points = player.ServerControlledState.SpecialPromotionsPoints;
        (points.CurrencyPoints, points.TokenPoints, points.GemsPoints) = (1200, 300, 0);
        // Three days ahead, as long as the offers themselves last.
        points.TopupRewardsResetDate = points.DailySpecialResetDate = points.GemShopResetDate = (ulong)(Now + 3 * Day);
        // Three offers for each special placement. Placement and cost are part of the identity,
        // since Now alone would be the same for offers made in one second.
        foreach (var placement in Enum.GetValues<ShopOffers.IngamePlacement>().Where(ShopOffers.IsSpecialPromotion))
            foreach (var cost in new[] { 300, 1000, 2500 }) SendOffer(player, placement, $"{placement}-{cost}-{Now}", "", points: cost);
    }

    /// <summary>
    /// Serves both kinds of offer. With no points it is a gem offer with an avatar and a sticker of
    /// 3; with points it has neither, and its gem price stays 0. The pets grow with the cost: 5 +
    /// points / 100 gives 5 for a gem offer, then 8, 15 and 30 for 300, 1000 and 2500 points.
    /// </summary>
    static void SendOffer(PlayerState player, ShopOffers.IngamePlacement placement, string id, string title, int price = 0, int points = 0) => Send(player, new SiCmdTriggerMultiEntryShopOffer
    {
        Placement = placement, PromotionId = id, LocalizedTitle = title, DurationSeconds = 3 * Day, StackSize = 2, Priority = 3000, PointsRequired = points,
        IngamePrice = new(ResourceType.Gem, price), AvatarId = points == 0 ? "Pet003_1" : "", ValueStickerNumber = points == 0 ? 3 : 0,
        IngameRewardBlueprints = [new RewardBlueprintFixedPet { PetCharacterId = "Pet003", Amount = 5 + points / 100 }, new RewardBlueprintChest { ChestType = ChestType.Luxury }],
    });
}
