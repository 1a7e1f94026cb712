/*
 * Handles what is done with the chosen item: equip, sell, lock, share, empower and recharge.
 * ShowActions decides which controls are seen, and the click handlers check again before they act,
 * since the state may have changed. Changes go through commands, and after a successful one
 * Reconstruct draws the popup anew. Selling many goes through the queue m_onSale, which
 * MassSellRoutine empties slowly and OnHide at once. PriceTag, at the end, shows one part of a
 * price.
 */
using System.Collections;

namespace View;

/// <summary>What the player can do with the item.</summary>
partial class ItemPopupContent
{
    /// <summary>If the coins of each flew, nobody would see the screen any more.</summary>
    const int ItemsPerPayment = 5;

    /// <summary>
    /// Still to be sold, taken from the end. MassSellRoutine and OnHide share it, so an item is
    /// taken out before its sale is tried.
    /// </summary>
    readonly List<ItemInstance> m_onSale = [];

    static ActiveDungeon? Run => GameLogic.Binder.GameState.ActiveDungeon;

    /// <summary>
    /// An item is either worn, and gets the forge, or not, and gets the choice of equipping and
    /// selling. A disabled one gets neither.
    /// </summary>
    void ShowActions(ItemInstance item)
    {
        var isDisabled = item.IsDisabled(Dc);
        m_changes.Object.ActiveSelf = true;
        m_choice.Object.ActiveSelf = !IsWorn && !isDisabled;
        SellButton.Object.ActiveSelf = !item.Locked;
        SellButton.Text!.Value = StringHelpers.MinimizeBigValue(CoinsFor(item));
        LockButton.Object.ActiveSelf = true;
        ShareButton.Object.ActiveSelf = ClientFeatureState.HasGuild(Dc) && Function == ForgeFunction.NONE;
        LockButton.Icon!.Color = item.Locked ? Color.White : Color.White.WithAlpha(0.35f);
        m_forge.Object.ActiveSelf = IsWorn && !isDisabled;
        if (IsWorn) ShowForge(item);
        ShowSmith(item);
    }

    /// <summary>
    /// Asks the sell command for its own reward, so that the button names what the sale will bring;
    /// 0 if there are no coins in it.
    /// </summary>
    static long CoinsFor(ItemInstance item) =>
        CmdSellItem.CreateReward(Dc, App.Binder.StaticConfig, item.ItemId, item.GetRarity(), item.Power).Contents.Find(static entry => entry.Id == $"{ResourceType.Coin}")?.Amount ?? 0;

    void ShowForge(ItemInstance item)
    {
        var (done, steps) = (item.GetVisualEmpowerCount(Dc), Dc.Items.GetItemRarityConfig(item.GetRarity()).NumEmpowerSteps);
        // A rarity without steps counts as full, which also avoids dividing by zero. With 3 of 4
        // steps done the bar stands at 0.75.
        m_empowered.Value = steps == 0 ? 1 : (float)done / steps;
        m_empowered.Label.Value = $"{done}/{steps}";

        var isFull = item.IsAtMaxEmpowerCount(Dc) || item.IsAtMaxPower(Dc);
        // Recharging helps against used-up steps, not against the highest power. So an item with 4
        // of 4 steps and power to gain can be recharged, while one at full power just shows its
        // status.
        var canRecharge = isFull && !item.IsAtMaxPower(Dc) && !Dc.KillSwitches.EmpowerRechargingDisabled;
        m_prices.Object.ActiveSelf = EmpowerButton.Object.ActiveSelf = !isFull;
        EmpowerRechargeButton.Object.ActiveSelf = canRecharge;
        m_empowerStatus.Object.ActiveSelf = isFull && !canRecharge;
        if (isFull) return;

        var (coins, shards) = EmpowerCosts(item);
        m_coins.Show(coins);
        m_shards.Show(shards);
        // Here the cost counts, so the mark does not call him to something he cannot pay.
        EmpowerButton.Notifier = item.CanEmpower(Player, Dc, ignoreCost: false) ? "!" : null;
    }

    /// <summary>One lesson pays for what it teaches.</summary>
    static bool IsEmpoweredFree(ItemInstance item) => CmdForgeItem.IsFree(item, ForgeFunction.Empower, Binder.TutorialSystem.ActiveFtueTutorialId, Dc);

    /// <summary>
    /// A free step gives empty prices, and PriceTag hides those.
    /// </summary>
    static (KeyValuePair<ResourceType, long> Primary, KeyValuePair<ResourceType, long> Secondary) EmpowerCosts(ItemInstance item) =>
        IsEmpoweredFree(item) ? default : (Dc.Items.GetPrimaryForgeCost(ForgeFunction.Empower, item, Player, Dc), Dc.Items.GetSecondaryForgeCost(ForgeFunction.Empower, item, Player, Dc, 0));

    void OnShareButtonClicked() => ShareItemTooltip.Open(ShareButton.TooltipTm, m_activeItemInstance!);

    void OnEquipButtonClicked()
    {
        if (m_activeItemInstance is not { } item || IsWorn) return;
        if (LacksMintItems(item, out var needed))
        {
            InfoTooltip.Open(EquipButton.TooltipTm, Loca.UiPromptCannotEquip, $"{Loca.ItemEquipPreventDuringTournament}\n\n{Loca.TournamentItemsRequired(needed)}");
            return;
        }
        // A refused command means that the popup shows something outdated, so it is closed.
        if (!PutOn(new CmdEquipItem { ItemInstanceIdx = Items.GetNonEquippedItemInstanceIndex(item) }, customValidationHandling: true))
        {
            Close();
            return;
        }
        Binder.AudioSystem?.PlayItemEquipSfx(item.Template.Type, item.Template.SubType);
        // Picked before Reconstruct, which works out the gains anew once the item is worn.
        var improved = Array.FindAll([m_offense, m_magic, m_defense], static card => card.Gain > 0);
        Reconstruct();
        m_figure.Pulse(1.18f).Sparkle();
        // Looked up after Reconstruct, as the cells may show other items by then; without a match
        // nothing shines.
        m_inventory.Cells.FirstOrDefault(cell => cell.ItemInstance == item)?.Backdrop.Shine();
        foreach (var card in improved) card.Value.Pulse(1.5f);
    }

    /// <summary>Whoever is half dead in a fight stays it, however much health his new things give him.</summary>
    internal static bool PutOn(BasePlayerCommand things, bool customValidationHandling = false)
    {
        // The share of health is taken before the change and applied to the new maximum: 30 of 100
        // is 0.3, and with a new maximum of 200 it becomes 60. Outside a run there is no fighter
        // and nothing to keep.
        var fighter = Run?.PlayerCharacter;
        var health = fighter?.CurrentHpNormalized ?? 1;
        if (!GameLogic.Binder.PlayerCommandProcessor.Execute(things, customValidationHandling).IsOk) return false;

        if (fighter != null) fighter.CurrentHp = health * fighter.GetMaxHp(true);
        return true;
    }

    /// <summary>A tournament asks for a number of mint items, from its beginning to its end.</summary>
    static bool LacksMintItems(ItemInstance item, out int needed)
    {
        needed = Run?.Node.GetEntranceItemEquipRequirement() ?? 0;
        // The count is given the worn piece whose place the new one takes. If 3 are needed and 2
        // are counted, a mint item may be put on and another may not. Outside a run needed is 0
        // and nothing is refused.
        return needed > 0 && Items.CountEquippedMintItems(Dc, Items.GetEquippedItemOfType(item.Template.Type)) + (item.IsMint(Dc) ? 1 : 0) < needed;
    }

    /// <summary>What is dear, or belongs to a loadout, is sold only after a question.</summary>
    void OnSellButtonClicked()
    {
        if (m_activeItemInstance is not { } item || IsWorn || item.Locked) return;
        var isInLoadout = Hero.Loadouts.GetFirstInstanceWithItem(item) != null;
        var losesStones = item.HasSocketedPowerStones() && Dc.Resources.PowerStonesAreDestroyedWhenSellingItem;
        // Up to Rare it is sold without a question, unless a loadout holds it or stones would be
        // lost with it.
        if (!isInLoadout && !losesStones && item.GetRarity() <= ItemRarity.Rare)
        {
            OnSellConfirmed();
            return;
        }
        // The loadout warning goes before the one about rarity.
        var question = isInLoadout ? Loca.ItemSellLoadoutWarning : Loca.ItemSellRarityWarning(ConfigUi.Items.ItemRarityVisualConfigs[item.GetRarity()].NameLoca);
        if (!losesStones)
        {
            ConfirmationTooltip.Open(SellButton, new() { Description = question, OkButtonText = Loca.UiPromptSell, OkCallback = OnSellConfirmed });
            return;
        }
        PowerStoneSellConfirmationTooltip.Open(SellButton.TooltipTm, new(item, question, OnSellConfirmed));
    }

    void OnSellConfirmed()
    {
        // Asked again, because the answer to a question comes later than the click.
        if (m_activeItemInstance is not { } item || IsWorn) return;
        Binder.AudioSystem?.PlaySfx(AudioSourceType.SfxUi_ItemSell);
        // The place is needed after the item has left the list.
        var place = m_listed.IndexOf(item);
        if (!Execute(new CmdSellItem { ItemInstanceIdx = Items.GetNonEquippedItemInstanceIndex(item), UiSource = SellButton.TooltipTm })) return;

        m_listed.Remove(item);
        // The next one moves up into the choice. When the last of 4 is sold, place is 3 and the
        // new last index 2 is taken; an empty list leaves no choice.
        m_activeItemInstance = m_listed.Count == 0 ? null : m_listed[Math.Min(place, m_listed.Count - 1)];
        Reconstruct();
    }

    /// <summary>All that are as rare as the chosen one; where there are none, as beside what the hero wears, the least rare ones.</summary>
    List<ItemInstance> FindSoldTogether()
    {
        var free = m_listed.FindAll(IsFree);
        if (m_activeItemInstance is not { } chosen || free.Count == 0) return [];

        // If he has chosen a worn Epic and just Common and Rare ones are free, the Common ones go.
        var rarity = free.Exists(item => item.GetRarity() == chosen.GetRarity()) ? chosen.GetRarity() : free.Min(static item => item.GetRarity());
        return free.FindAll(item => item.GetRarity() == rarity);
    }

    /// <summary>What a loadout holds is kept, and so are stones: nobody would see in the list that they go, too.</summary>
    static bool IsFree(ItemInstance item) =>
        !item.Locked && item.Identified && !Items.IsItemEquipped(item) && !item.HasSocketedPowerStones()
            && Hero.Loadouts.GetFirstInstanceWithItem(item) == null;

    void OnMassSellButtonClicked()
    {
        // The same list is priced in the question and sold after it, so he sells what he was asked
        // about, less what SellNext then skips.
        var sold = FindSoldTogether();
        if (sold.Count == 0) return;
        var rarity = sold[0].GetRarity();
        ConfirmationTooltip.Open(SellAllButton, new()
        {
            Description = $"{Loca.ItemSellAllRarityWarning(ConfigUi.Items.ItemRarityVisualConfigs[rarity].NameLoca)}\n\n{Loca.ItemSellAllPrice(sold.Count, StringHelpers.MinimizeBigValue(sold.Sum(CoinsFor)))}",
            OkButtonText = Loca.UiPromptSell,
            OkCallback = () => StartRoutine(MassSellRoutine(sold)),
        });
    }

    /// <summary>One after another, so that one sees them go.</summary>
    IEnumerator MassSellRoutine(List<ItemInstance> items)
    {
        Binder.AudioSystem?.PlaySfx(AudioSourceType.SfxUi_ItemSell);
        m_onSale.AddRange(items);
        while (m_onSale.Count > 0)
        {
            // Counted from the end: of 12 items those with 11, 6 and 1 left are paid visibly, so
            // the last one is among them.
            SellNext(isPaidVisibly: (m_onSale.Count - 1) % ItemsPerPayment == 0);
            Reconstruct();
            yield return Wait.RealSeconds(0.05f);
            // What he has opened meanwhile may be about the next one.
            while (MenuSystem.InTransition || MenuSystem.GetTopmostActiveMenu() != m_contentMenu) yield return null;
        }
    }

    void SellNext(bool isPaidVisibly)
    {
        var item = m_onSale[^1];
        // Removed first, so that a refused sale is not tried again and the loops come to an end.
        m_onSale.RemoveAt(m_onSale.Count - 1);
        // He may have locked it meanwhile, or put it on.
        if (IsFree(item) && Items.GetNonEquippedItemInstanceIndex(item) is >= 0 and var index)
            Execute(new CmdSellItem { ItemInstanceIdx = index, UiSource = (isPaidVisibly ? SellAllButton.TooltipTm : null)! });
    }

    /// <summary>Whoever leaves before the last one is gone has sold them all the same.</summary>
    protected override IEnumerator OnHide()
    {
        while (m_onSale.Count > 0) SellNext(isPaidVisibly: false);
        // The loop above does not wait, so the queue is empty by now, and a MassSellRoutine that
        // still runs finds nothing left to do.
        yield break;
    }

    void OnLockClicked()
    {
        if (m_activeItemInstance is not { } item) return;
        // Worn and unworn items have separate indices, so IsEquipped has to agree with the index.
        Execute(new CmdSetItemLock { ItemInstanceIdx = IndexOf(item), IsEquipped = IsWorn, LockedState = !item.Locked });
        Reconstruct();
    }

    void OnUpgradeButtonClicked()
    {
        if (m_activeItemInstance is not { } item || !IsWorn || item.IsAtMaxEmpowerCount(Dc)) return;
        var (coins, shards) = EmpowerCosts(item);
        // In the free lesson the cost is ignored, or a player without shards would be stuck in it.
        if (!item.CanEmpower(Player, Dc, ignoreCost: IsEmpoweredFree(item)))
        {
            // Gets this method as its callback, so that another try checks and prices everything
            // anew.
            MenuHelpers.TryOpenOutOfResourcesMenu(OutOfResourcesContext.ForgeEmpower, OnUpgradeButtonClicked, (coins.Key, coins.Value), (shards.Key, shards.Value));
            return;
        }
        // Celebrate is handed on and not called here, for the ceremony comes first.
        ItemEmpowerCeremony.Open(item, Celebrate);
    }

    void OnRechargeButtonClicked()
    {
        if (m_activeItemInstance is not { } item || !IsWorn) return;
        var cost = Dc.Items.GetPrimaryForgeCost(ForgeFunction.Recharge, item, Player, Dc);
        // The command is made and sent when he agrees; if it is refused, nothing is celebrated.
        ConfirmationTooltip.Open(EmpowerRechargeButton, new()
        {
            Description = Loca.ItemEmpowerResetDescription(ConfigUi.GetResourceTypeVisualConfig(cost.Key).NamePluralLoca, Dc.Items.GetItemRarityConfig(item.GetRarity()).NumEmpowerSteps),
            OverrideTitle = Loca.UiPromptRecharge, OkButtonText = Loca.UiPromptRecharge2, Cost = cost, OutOfResourcesContext = OutOfResourcesContext.ForgeRecharge,
            OkCallback = () => { if (Execute(Forge(item, ForgeFunction.Recharge))) Celebrate(); },
        });
    }

    /// <summary>
    /// The item must be worn, as its slot is looked up among the equipped ones.
    /// </summary>
    internal static CmdForgeItem Forge(ItemInstance item, ForgeFunction function) => new()
    {
        ForgeFunction = function, ItemSlotIdx = Items.GetEquippedItemInstanceIndex(item), TutorialId = Binder.TutorialSystem.ActiveFtueTutorialId,
    };

    void Celebrate()
    {
        Binder.AudioSystem?.PlaySfx(AudioSourceType.SfxUi_Empower);
        // First the new numbers, then the movement, so that what pulses is already up to date.
        Reconstruct();
        m_figure.Pulse(1.18f).Sparkle();
        m_power.Text.Pulse();
    }
}

/// <summary>A part of a price: in red what the player lacks.</summary>
public sealed class PriceTag : Component
{
    internal Image Icon { get; set; }
    internal Text Text { get; set; }

    internal static PriceTag Make() => Ui.Part<PriceTag>(tag => [Ui.Row(10, tag.Icon = Ui.Icon(null, 56), tag.Text = Ui.Label().Heavy())]);

    public void Show(KeyValuePair<ResourceType, long> price)
    {
        // An empty price, as for a free step, hides the tag.
        Object.ActiveSelf = price.Key != ResourceType.NONE && price.Value > 0;
        if (!Object.ActiveSelf) return;
        Icon.Sprite = Sprites.Find(ConfigUi.GetResourceTypeVisualConfig(price.Key).Floater);
        var amount = StringHelpers.MinimizeBigValue(price.Value);
        // Another choice, another price.
        if (Text.Value != amount && Object.ActiveInHierarchy) Text.Pulse();
        Text.Value = amount;
        // Coloured even if the amount is the same, since what he owns may have changed.
        Text.Colored(GameLogic.Binder.GameState.Player.Resources.HasEnoughResources(price) ? TextColor.White : TextColor.Red);
    }
}
