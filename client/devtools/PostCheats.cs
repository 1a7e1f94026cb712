namespace View;

/// <summary>What a server sends to a player without being asked. It waits there like all that comes from one.</summary>
static class PostCheats
{
    /// <summary>What the player types to get his gift.</summary>
    public const string Code = "TORVANE";

    const int Day = 86400;

    static long Now => App.Binder.Time.ServerSynchronizedTime;

    static void Send(ServerInitiatedPlayerCommand command)
    {
        command.LinkId = Guid.NewGuid();
        IapService.GrantRewards(command);
    }

    [Cheat("Rewards", "Letter with gifts")]
    public static void SendLetter() => Send(new SiCmdReceiveDeveloperMessage
    {
        DeveloperMessage = new()
        {
            ShowBannerPopup = true, LocalizedTitle = "Thank you for playing", LocalizedTextShort = "We have packed a small gift for you.",
            LocalizedText = "We have packed a small gift for you.\n\nTell us what you would like to see next!", AvatarId = "Pet003_1",
            RewardBlueprints = [new RewardBlueprintFixedResource { ResourceType = ShopCardConfigResourceType.Gem, Amount = 50 }, new RewardBlueprintChest { ChestType = ChestType.Luxury }],
            DeepLinkTarget = "https://example.org/", DeepLinkLocalizedText = "Tell us",
        },
    });

    [Cheat("Rewards", "Promotion code")]
    public static void SendCode() => Send(new SiCmdReceivePromoCode
    {
        PromoCode = new()
        {
            PromotionId = $"code-{Now}", PromoKey = Code, TimestampEnd = Now + Day,
            RewardBlueprints = [new RewardBlueprintFixedResource { ResourceType = ShopCardConfigResourceType.Gem, Amount = 100 }, new RewardBlueprintFixedPet { PetCharacterId = "Pet003", Amount = 10 }],
        },
    });

    [Cheat("Rewards", "Offer on the map")]
    public static void SendOffer()
    {
        var id = $"offer-{Now}";
        SendOffer(ShopOffers.IngamePlacement.ShopMenuTop1, id, "Fresh from the forest", price: 100);
        Send(new SiCmdReceiveIapPopupAnnouncement { IapPopupAnnouncement = new() { Placement = ShopOffers.IngamePlacement.ShopMenuTop1, PromotionId = id, PopupShowCount = 1 } });
    }

    /// <summary>The points to pay them with are the server's affair, too.</summary>
    [Cheat("Rewards", "Offers for points")]
    public static void SendOffersForPoints()
    {
        var points = GameLogic.Binder.GameState.PlayerState.ServerControlledState.SpecialPromotionsPoints;
        (points.CurrencyPoints, points.TokenPoints, points.GemsPoints) = (1200, 300, 0);
        points.TopupRewardsResetDate = points.DailySpecialResetDate = points.GemShopResetDate = (ulong)(Now + 3 * Day);
        foreach (var placement in Enum.GetValues<ShopOffers.IngamePlacement>().Where(ShopOffers.IsSpecialPromotion))
            foreach (var cost in new[] { 300, 1000, 2500 }) SendOffer(placement, $"{placement}-{cost}-{Now}", "", points: cost);
    }

    static void SendOffer(ShopOffers.IngamePlacement placement, string id, string title, int price = 0, int points = 0) => Send(new SiCmdTriggerMultiEntryShopOffer
    {
        Placement = placement, PromotionId = id, LocalizedTitle = title, DurationSeconds = 3 * Day, StackSize = 2, Priority = 3000, PointsRequired = points,
        IngamePrice = new(ResourceType.Gem, price), AvatarId = points == 0 ? "Pet003_1" : "", ValueStickerNumber = points == 0 ? 3 : 0,
        IngameRewardBlueprints = [new RewardBlueprintFixedPet { PetCharacterId = "Pet003", Amount = 5 + points / 100 }, new RewardBlueprintChest { ChestType = ChestType.Luxury }],
    });

    /// <summary>It is shown where the carnival's pass can be bought.</summary>
    [Cheat("Rewards", "Invitation to the pass")]
    public static void SendInvitation() => Send(new SiCmdReceivePopupAnnouncement { PopupAnnouncement = Invitation });

    public static PopupAnnouncement Invitation => new()
    {
        PromoId = $"pass-{Now}", Times = 1, SpecialReward = true, LocalizedFrontTitle = "The night of the pumpkins", LocalizedFrontShortDesc1 = "A week full of prizes", LocalizedFrontShortDesc2 = "Whoever has the pass wins twice",
        LocalizedFrontAllPlayerItemsTitle = "For everybody", LocalizedFrontEventNewsTitle = "New", LocalizedFrontEventNewsSubtitle = "A lantern that nobody else has", LocalizedBackTitle = "The night of the pumpkins",
        LocalizedBackRewardPassTitle = "With the pass", LocalizedBackRewardPassDescription = "Each activity pays a second prize.\\nAlso those that you have done already.",
    };
}
