/*
 * Starts a session without a server, from a player state the caller already has. OfflineLogin sets
 * the clock, fills in what is missing, adds shop offers and runs the command that initialises the
 * player, all in one call and without waiting. Status becomes LoggedIn at the very end.
 */
namespace Network;

partial class SessionService
{
    const int HourSeconds = 3600, DaySeconds = 24 * HourSeconds;

    /// <summary>Gives a player on this device alone all that a server would send him.</summary>
    public void OfflineLogin(PlayerState state)
    {
        // The device's clock stands in for the server's. This must precede the next line, which
        // reads the time used for the offers and the session start.
        App.Binder.Time.SyncTime(Game.DeviceTime.ToUnixTimeMilliseconds());
        var now = App.Binder.Time.ServerSynchronizedTime;
        state.ServerControlledState ??= new();
        GameLogic.Binder.GameState.PlayerState = state;

        // The products have to be in the list before CreateOffers looks them up by their ids.
        var products = App.Binder.RealtimeConfig.IapProducts;
        products.MultiEntryBundles.AddRange(ConfigIapProducts.GenerateOfflineMultiEntryBundles());
        products.CarnivalRewardPasses.AddRange(ConfigIapProducts.GenerateOfflineCarnivalRewardPasses());
        // A player who already has offers at this place keeps them; the new ones are then dropped.
        state.Player.ShopOffers.ActiveInstances.TryAdd(ShopOffers.IngamePlacement.ShopMenuTop1, CreateOffers(products, now));
        App.Binder.DynamicConfig.ConfigId = state.ServerControlledState.DynamicConfigurationMetaData?.LatestGeneratedHashId ?? 0;
        (state.ServerControlledState.ServerStats ??= new() { CreatedTimestamp = now }).SessionStartTimestamps.Add(now);

        var processor = GameLogic.Binder.PlayerCommandProcessor;
        // The processor needs the player and the configurations before it can execute anything.
        processor.Initialize(state, App.Binder.StaticConfig, App.Binder.DynamicConfig, App.Binder.RealtimeConfig);
        var start = new CmdInitializePlayer();
        var result = processor.Execute(start, customValidationHandling: true);
        // Goes to the caller as an exception, unlike a failure in Login, and leaves Status
        // untouched.
        if (!result.IsOk) throw result.Exception;
        if (start.HasDroppedContent) PlayerLoader.KeepAsItIs(0);
        Status = SessionStatus.LoggedIn;
    }

    static List<MultiEntryOfferInstance> CreateOffers(ConfigIapProducts products, long now)
    {
        return
        [
            new()
            {
                // Paid in the game with 2000 EpicMark; the bundles below name a store product
                // instead.
                IngamePrice = new(ResourceType.EpicMark, 2000),
                IngameRewardBlueprints = [new RewardBlueprintFixedPet { PetCharacterId = "Pet002", Amount = 10 }, new RewardBlueprintFixedPetCosmetic { PetCosmeticId = "Pet002_1" }],
                LocalizedTitle = Loca.ShopExtraOfferTitle, AvatarId = "Pet002_1", ValueStickerNumber = 2, Priority = 2020, StartTimestamp = now, DurationSeconds = DaySeconds, StackSize = 1,
            },
            Bundle(1, 24, 250, sticker: 3, avatar: "Pet001_1"), Bundle(2, 20, 500), Bundle(3, 16, 1000, sticker: 5), Bundle(4, 16, 2500), Bundle(5, 16, 2000), Bundle(6, 16, 1500),
        ];

        // Bundle(2, 20, 500) looks up "OfflineBundle2", lasts 20 * 3600 = 72000 seconds from now
        // and has priority 500, without sticker or avatar.
        MultiEntryOfferInstance Bundle(int number, int hours, int priority, int sticker = 0, string avatar = null) => new()
        {
            Iap = products.GetMultiEntryOrNull($"OfflineBundle{number}"),
            AvatarId = avatar, ValueStickerNumber = sticker, Priority = priority, StartTimestamp = now, DurationSeconds = hours * HourSeconds, StackSize = 1,
        };
    }
}
