/*
 * Handles clicks on shop cells, from the explaining popup to the reward. Vendor cards, fixed cards
 * and gachas open a popup whose OkCallback ends in Buy, which executes the command through TryBuy
 * and then either collects the reward at once or has it celebrated. Gems and offers for real money
 * go to MenuHelpers.BuyForMoney instead. After a purchase in Buy, the menu around the cell is
 * asked to reconstruct itself.
 */
namespace View;

/// <summary>What is clicked is explained first, and bought in the popup that does so.</summary>
partial class ShopMenuContent
{
    /// <summary>The same at every vendor.</summary>
    internal static void OnVendorCardClicked(ShopEntryCell cell)
    {
        // The handler needs a cell that was initialized with a vendor card; for any other this is
        // null and the next line fails.
        var card = cell.VendorCard!;
        if (card.IsFullyPurchased())
        {
            ExplainSold(cell);
            return;
        }
        var visuals = MenuHelpers.GetVendorVisuals(card);
        // Cost and command both take cell.Vendor, so popup and purchase speak of the same vendor.
        // Nothing is bought until the popup calls OkCallback, and by then the card may have been
        // replaced.
        RewardPopupContent.Open(new()
        {
            Title = visuals.TitleLong, Text = visuals.Description, Icon = visuals.Icon, IconBackdrop = visuals.IconBg, Floater = visuals.Floater,
            ProgressBarIcon = visuals.ProgressBarText == "" ? null : visuals.Icon, ProgressBarValue = visuals.ProgressBarValue ?? 0, ProgressBarText = visuals.ProgressBarText,
            ToneWhenFull = visuals.ToneWhenFull,
            DropRateLootTable = visuals.RarityLootTable, PowerText = visuals.PowerText == "" ? null : visuals.PowerText, PowerTooltipText = visuals.PowerToolTipText,
            SkillType = visuals.SkillType, TalentType = visuals.TalentType, PetId = visuals.PetId, Element = visuals.Element,
            InspectItemId = visuals.InspectItemId, ShowCosmeticInfo = visuals.ShowCosmeticInfo, ShowShardTopPanel = IsSpentOnItems(card.RewardBlueprint),
            OfferRibbonText = visuals.HideOfferRibbon || card.HasInfiniteStackSize() ? "" : Loca.ShopStatusOffersLeft(card.GetCurrentStackSize()),
            // No advertisement belongs to a card of the vendor.
            Cost = card.GetCurrentCost(cell.Vendor, Player, Dc), ShopPaymentType = card.ShopPaymentMethod == ShopPaymentType.Ad ? ShopPaymentType.Free : card.ShopPaymentMethod,
            NeedsServer = card.RewardBlueprint is RewardBlueprintRandomItem, OkCallback = () => Buy(new CmdPurchaseVendorShopCard(card, cell.Vendor), cell),
        });
    }

    /// <summary>Then the player sees how much he has of all that the smith wants.</summary>
    static bool IsSpentOnItems(RewardBlueprint reward) =>
        reward is RewardBlueprintFixedResource { ResourceType: ShopCardConfigResourceType.Token or (>= ShopCardConfigResourceType.RandomShard and <= ShopCardConfigResourceType.ShardAll) };

    void OnFixedCardClicked(ShopEntryCell cell)
    {
        // The key of the pair is kept, because the command names the card by it and not by its
        // contents.
        var (id, card) = cell.FixedCard;
        RewardPopupContent.Open(new()
        {
            Title = card.NameLoca, Text = MenuHelpers.GetTitleAndDescriptionForRewardBlueprint(card.RewardBlueprint).Description, Floater = card.Sprite, ShowShardTopPanel = IsSpentOnItems(card.RewardBlueprint),
            Cost = card.Cost, ShopPaymentType = ShopPaymentType.Resources, OkCallback = () => Buy(new CmdPurchaseFixedShopCard { CardId = id }, cell),
        });
    }

    void OnGachaClicked(ShopEntryCell cell)
    {
        var gacha = cell.Gacha!;
        var blueprint = (RewardBlueprintChest)gacha.RewardBlueprint;
        var (look, chest) = (ConfigUi.ChestTypeVisualConfigs[blueprint.ChestType], Dc.Chests.GetChestConfig(blueprint.ChestType));
        var (power, explanation) = MenuHelpers.GetRewardBlueprintPowerTexts(blueprint);
        // Item gachas show their possible items and rarities. The others leave both out and may
        // bring a drop table that overrides the usual one.
        var hasItems = gacha is ItemGachaConfig;
        RewardPopupContent.Open(new()
        {
            Title = gacha.NameLoca, Text = gacha.GetDescriptionLoca(Dc), Floater = look.FloaterOpened, FloaterScale = look.Scale, ChestType = blueprint.ChestType,
            PowerText = power == "" ? null : power, PowerTooltipText = explanation, UnlockTimestamp = gacha.UnlockTimestamp,
            LootCarousel = hasItems ? blueprint.GetPotentialItemsDisclosure(Dc, App.Binder.StaticConfig) ?? [] : [],
            DropRateLootTable = hasItems ? blueprint.GetRarityDisclosure(Dc, App.Binder.StaticConfig) : null,
            OverrideDropRateTable = hasItems ? null : chest.TryGetOverrideDropRateTable(blueprint.ChestType, Dc),
            Cost = gacha.Cost, ShopPaymentType = ShopPaymentType.Resources, NeedsServer = true, OkCallback = () => Pull(cell),
        });
    }

    /// <summary>Whoever finds the last thing that was in such a chest sees the set that he has completed.</summary>
    static void Pull(ShopEntryCell cell)
    {
        var (gacha, items, database) = (cell.Gacha!, Player.Characters.ActiveCharacter.ItemInventory, App.Binder.StaticConfig.ItemDatabase);
        // Has to be read before the purchase, which may add the missing item; afterwards the
        // earlier state could not be told.
        var wasComplete = items.HasChestCollectionComplete(Dc, App.Binder.StaticConfig, gacha);
        // The last argument runs when the celebration closes. Buy does not use it if the reward
        // goes straight into the counters.
        Buy(new CmdPullGacha { GachaId = gacha.Id }, cell, () => MenuSystem.ReturnToPreviousMenu(closeTooltipMenu: true, () =>
        {
            // Goes on only when this pull turned an incomplete collection into a complete one; one
            // that was full before opens nothing.
            if (wasComplete || !items.HasChestCollectionComplete(Dc, App.Binder.StaticConfig, gacha)) return;
            var first = gacha.RewardBlueprint.GetPotentialItemsDisclosure(Dc, App.Binder.StaticConfig)!.Find(static thing => thing.Kind == "item");
            // Find gives a default entry when the chest lists no item, and its Id is null then.
            if (first.Id != null) ItemCollectionMenuContent.Open(database.GetItem(first.Id).ItemCollection);
        }));
    }

    static void OnGemBundleClicked(ShopEntryCell cell) => MenuHelpers.BuyForMoney(cell.GemBundle!, Loca.ResourceTypeGemNamePlural);

    /// <summary>The same wherever an offer of the shop is shown.</summary>
    internal static void OnOfferClicked(MultiEntryOfferCell cell)
    {
        var offer = cell.OfferInstance;
        // An offer for money skips the popup here. For the rest the result of TryBuy is not read,
        // since the menu is rebuilt either way and then shows what is still on offer.
        if (offer.IsIap) MenuHelpers.BuyForMoney(offer.Iap, Loca.ShopOfferTitle);
        else RewardOfferPopupContent.Open(offer, () => MenuHelpers.WithServer(() =>
        {
            TryBuy(new CmdPurchaseIngameMultiEntryOffer { Placement = cell.Placement, PromotionId = offer.PromotionId });
            cell.Object.GetInParents<MenuContent>()?.QueueReconstruct();
        }));
    }

    /// <summary>New cards may be laid out while the player thinks about one of the old. Then he buys nothing, and sees why.</summary>
    static PlayerCommandProcessor.ExecuteResult TryBuy(ClientInitiatedPlayerCommand purchase) => GameLogic.Binder.PlayerCommandProcessor.Execute(purchase, customValidationHandling: true);

    /// <summary>What has a counter flies into it; everything else is unpacked before the player's eyes.</summary>
    static void Buy(ClientInitiatedPlayerCommand purchase, ShopEntryCell cell, Action? close = null)
    {
        // A refused purchase, or one that yields no Reward, ends here, without lesson, celebration
        // or rebuilding.
        if (TryBuy(purchase) is not { IsOk: true, MutateResult: Reward reward }) return;

        if (reward.Source == RewardSourceType.GoodieChest) LearnShop();
        // One entry without a visible counter is enough for the celebration: gems alone can fly,
        // gems together with an item cannot. TrueForAll is true for an empty list, so an unwrapped
        // reward without entries is collected too.
        if (!reward.IsWrappedInsideChest && reward.Contents.TrueForAll(IsCounted)) Collect(reward, cell);
        else AnnouncementSystem.Celebrate(new(reward)
        {
            ForceHighlightAllRewardEntries = reward.Chest == ChestType.Goodie, OfferDoubleReward = reward.Chest == ChestType.Goodie && App.Binder.DynamicConfig.KillSwitches.DoubleGoodieBoxEnabled,
            CloseCallback = close,
        }, closeTop: true);
        cell.Object.GetInParents<MenuContent>()?.QueueReconstruct();
    }

    /// <summary>
    /// The category is asked first, because the id is read as a resource only in that case. A
    /// counter that exists but is hidden does not count, as nothing could be seen flying into it.
    /// </summary>
    static bool IsCounted(RewardEntry entry) => entry.Category == RewardCategory.Resource && Binder.ResourceHud.GetResourceBlock(entry.GetIdAsResourceType()) is { IsShown: true };

    static void Collect(Reward reward, ShopEntryCell cell)
    {
        // Relies on the purchase having put this reward among the unclaimed ones, for IndexOf
        // gives -1 otherwise. The flight is shown only when the command succeeds.
        if (Execute(new CmdConsumeReward { IdxUnclaimedRewards = Player.Rewards.UnclaimedRewards.IndexOf(reward) }))
            MenuHelpers.VisualizeRewardCollection(reward, ignoreChestType: true, cell.Picture.Rect.Middle, fromMenu: true);
    }

    /// <summary>The first gift holds the same for everybody; who has it knows how the shop works.</summary>
    static void LearnShop()
    {
        // Lessons already completed are passed over, so later gifts send no needless commands.
        foreach (var lesson in ConfigTutorials.ShopTutorials)
            if (!Player.Tutorials.HasCompletedTutorial(lesson)) Execute(new CmdCompleteTutorial { TutorialId = lesson });
    }

    static void ExplainSold(ShopEntryCell cell) => InfoTooltip.Open(cell.Picture.Rect, MenuHelpers.GetVendorVisuals(cell.VendorCard!).TitleLong, Loca.ShopStatusPurchasedDescription);
}
