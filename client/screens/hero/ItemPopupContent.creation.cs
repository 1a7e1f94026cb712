/*
 * Covers items that are chosen from the collection and not from the inventory. IsFound divides it:
 * what was collected before is crafted, anything else is unlocked, and price, wording and command
 * follow from that. ShowCreation fills the view, OnCreateButtonClicked asks for agreement, and
 * Create sends the command and turns the popup to the new item.
 */
namespace View;

/// <summary>Items that the player does not have: where they are found, and what it costs to have them made.</summary>
partial class ItemPopupContent
{
    static bool IsFound(ItemTemplate item) => Items.HasCollectedItem(item.Id);

    void ShowCreation(ItemTemplate item)
    {
        ShowPlace(item);
        m_luckyCharm.Object.ActiveSelf = IsFound(item) && !Dc.Loot.FeaturedExclusiveItemIds.Contains(item.Id);
        // Needs what the ordinary charm needs, and a rarity of Epic or Legendary besides.
        m_ancientLuckyCharm.Object.ActiveSelf = m_luckyCharm.Object.ActiveSelf && item.Rarity is (ItemRarity.Epic or ItemRarity.Legendary);
        m_luckyCharm.ShowItem(item, isAncient: false);
        m_ancientLuckyCharm.ShowItem(item, isAncient: true);
        var isFull = Items.HasExceededInventorySizeLimitForItemType(Dc, item.Type);
        // One reason at a time, the strongest first: not found, crafting switched off, no room. An
        // empty text means that nothing stands in the way, and the line is hidden.
        m_source.Value = !IsFound(item) ? SourceOf(item)
            : Dc.KillSwitches.CraftingDisabled ? Loca.ItemCollectedTimes(Items.CountCollectedItems(item.Id)).ToUpperLoca()
            : isFull ? Loca.ItemInventorySizeLimitWarningStatus : "";
        m_source.Object.ActiveSelf = m_source.Value != "";
        // Found items need room and crafting switched on; for others the switch for unlocking
        // decides.
        CreateButton.Object.ActiveSelf = IsFound(item) ? !isFull && !Dc.KillSwitches.CraftingDisabled : Dc.KillSwitches.UnlockItemsGemsEnabled;
        // Without the button there is no price either: the default one hides the tag.
        m_price.Show(CreateButton.Object.ActiveSelf ? PriceOf(item) : default);
        CreateButton.Word = IsFound(item) ? Loca.UiPromptCraft : Loca.UiPromptUnlock;
    }

    /// <summary>What drops from a later act on is found by nobody before.</summary>
    static string SourceOf(ItemTemplate item) =>
        !string.IsNullOrEmpty(item.SourceLoca) ? Loca.UiStatusUnlockFrom(item.SourceLoca)
        : Dc.Loot.TryGetCampaignActToUnlockItem(Dc, item.Id, out var act) && act > (Player.CampaignV2.GetHighestAccessibleAct(1)?.ActId.Number ?? 0) ? Loca.UiStatusUnlockFrom(Loca.CampaignDifficulty1ActTitle(act))
        : Loca.UiStatusNotFoundYet;

    /// <summary>What it is paid with. Whoever pays may hope for more than he sees.</summary>
    static string Offer(ItemTemplate item)
    {
        var payment = ConfigUi.GetResourceTypeVisualConfig(PriceOf(item).Key).NamePluralLocaColored;
        var offer = IsFound(item) ? Loca.ItemCraftDescription(payment) : Loca.ItemUnlockingDescription(payment);
        // Looked up by the way the item is got. A missing entry gives 0, and then the line about
        // ancient ones is left out.
        var chance = item.Rarity is ItemRarity.Epic or ItemRarity.Legendary ? Dc.Loot.AncientDropRateSource.GetValueOrDefault(IsFound(item) ? RewardSourceType.Crafting : RewardSourceType.Unlocking) : 0;
        // The chance is kept in hundredths of what is shown: 250 reads 2.5, with a point in any
        // language.
        return chance == 0 ? offer : $"{offer}\n{Loca.ChestAncientChanceDescription((chance / 100.0).ToString(System.Globalization.CultureInfo.InvariantCulture))}";
    }

    static KeyValuePair<ResourceType, long> PriceOf(ItemTemplate item) =>
        IsFound(item) ? Dc.Items.GetItemCraftingCost(item.Rarity, item.Quality) : Dc.Items.GetItemUnlockingCost(item.Rarity, item.Quality);

    void OnCreateButtonClicked()
    {
        // Held fast here, so that the question and the command are about the same item even if the
        // choice changes meanwhile.
        var item = Kind;
        ConfirmationTooltip.Open(CreateButton, new()
        {
            OverrideTitle = IsFound(item) ? Loca.UiPromptCraft : Loca.UiPromptUnlock, Description = Offer(item), Cost = PriceOf(item), OutOfResourcesContext = OutOfResourcesContext.CraftItem, OkCallback = () => MenuHelpers.WithServer(() => Create(item)),
        });
    }

    /// <summary>The new item is celebrated, for it may be an ancient one, and can be put on at once.</summary>
    void Create(ItemTemplate item)
    {
        var power = CmdCreateItem.GetPowerFor(Hero, item, Dc);
        // IsFound has to be asked before the command runs, since having the item made may change
        // the answer.
        CmdCreateItem command = IsFound(item) ? new CmdCraftItem { ItemId = item.Id, Power = power } : new CmdUnlockItem { ItemId = item.Id, Power = power };
        // Goes on just when the command has succeeded and handed back the item; otherwise the
        // popup stays as it was.
        if (GameLogic.Binder.PlayerCommandProcessor.Execute(command) is not { IsOk: true, MutateResult: ItemInstance made }) return;

        // New parameters without the crafting mode, set before Reconstruct, so that the popup
        // shows the made item among others of its type.
        InputParams = new() { ItemInventory = Items, ItemType = item.Type };
        m_activeItemInstance = made;
        Reconstruct();
        var entry = new RewardEntry { Category = RewardCategory.Item, Id = made.ItemId, Amount = 1 };
        // The command has already given him the item, so claiming is skipped. The entry serves as
        // the key under which the celebration finds the very item made, not just its kind.
        AnnouncementSystem.Celebrate(new(new() { Contents = [entry] })
        {
            SkipRewardClaiming = true, SkipRewardVisualizationAtEnd = true, OverrideClaimedItemInstances = new Dictionary<RewardEntry, ItemInstance> { [entry] = made },
        });
    }
}
