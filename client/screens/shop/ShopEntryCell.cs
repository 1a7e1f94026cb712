/*
 * Fills a shop cell with one of four kinds of goods: a vendor card, a fixed card, a gacha or a
 * bundle of gems. Each Initialize overload calls Clear, then stores its goods, then draws picture
 * and price through shared helpers. Clear has to come before the storing, because it empties the
 * stored goods. A click hands the cell to the callback, which reads the goods back from the
 * property of its kind.
 */
namespace View;

/// <summary>One thing that the shop sells: its picture, its name and, on green, what it costs.</summary>
public sealed partial class ShopEntryCell : Component
{
    Action<ShopEntryCell>? m_clicked;

    /// <summary>
    /// Clear empties this and the other goods before an overload sets its own, so at most one kind
    /// is held. A click handler therefore has to be passed to the overload of its own kind.
    /// </summary>
    public VendorShopCard? VendorCard { get; private set; }
    public VendorLocation Vendor { get; private set; }
    public KeyValuePair<string, FixedShopCardConfig> FixedCard { get; private set; }
    public GachaConfig? Gacha { get; private set; }
    public IapGemBundle? GemBundle { get; private set; }

    public void Initialize(VendorShopCard card, Action<ShopEntryCell> clicked, VendorLocation vendor = VendorLocation.Shop)
    {
        var visuals = MenuHelpers.GetVendorVisuals(card);
        var chest = (card.RewardBlueprint as RewardBlueprintChest)?.ChestType ?? ChestType.NONE;
        // Whatever is not paid with resources counts as free here, an advertisement included. A
        // free card that is not yet taken is a gift, and gets the green surface and the moving
        // picture.
        var (isSold, isFree) = (card.IsFullyPurchased(), card.ShopPaymentMethod != ShopPaymentType.Resources);
        var isGift = isFree && !isSold;
        Clear(clicked);
        (VendorCard, Vendor) = (card, vendor);
        if (chest == ChestType.NONE) Draw(visuals.TitleShort, visuals.Icon, visuals.ProgressBarText == "" && !visuals.IsNew ? visuals.IconBg : null);
        else Draw(visuals.TitleShort, isSold ? ConfigUi.ChestTypeVisualConfigs[chest].FloaterClosed : visuals.Floater);
        m_surface.Sprite = Skins.Card(isGift ? Tone.Green : Tone.Void);
        m_hover.IsHovering = isGift;
        m_mark.Sprite = visuals.ShowCosmeticInfo
            ? Sprites.Find(ItemCell.CosmeticMark)
            : card.RewardBlueprint is RewardBlueprintRandomItem { GuaranteedMint: true } ? Sprites.Find(ItemCell.MintMark) : null;
        m_mark.Enabled = m_mark.Sprite != null;

        ShowNote(isSold ? "" : visuals.IsNew ? Loca.UiStatusNew2.ToUpperLoca() : visuals.PowerText, hasPower: !visuals.IsNew);
        m_progress.Object.ActiveSelf = !isSold && visuals.ProgressBarText != "";
        // Has to come after Draw, since it measures the title and may replace the scale that Draw
        // gave the picture.
        if (m_progress.Object.ActiveSelf) StandBetweenNameAndBar();
        (m_progress.ToneWhenFull, m_progress.Value, m_progress.Label.Value) = (visuals.ToneWhenFull, visuals.ProgressBarValue ?? 0, visuals.ProgressBarText);
        // An endless stack counts as 1 and so shows no number, as does a last piece; 3 left give
        // x3. The label stands higher while the bar is shown.
        var stacks = card.HasInfiniteStackSize() ? 1 : card.GetCurrentStackSize();
        m_stacks.At(Align.LowerLeft, 28, m_progress.Object.ActiveSelf ? 146 : 112).Value = stacks > 1 ? $"x{stacks}" : "";
        // Sold is asked first, because a claimed gift is still free by its payment method and
        // would otherwise invite another claim.
        if (isSold) ShowSold(isFree ? Loca.UiStatusClaimed : Loca.ShopStatusPurchasedTitle);
        else if (isFree) ShowPrice(Loca.UiPromptClaim.ToUpperLoca());
        else ShowPrice(card.GetCurrentCost(vendor, GameLogic.Binder.GameState.Player, App.Binder.DynamicConfig));
    }

    public void Initialize(KeyValuePair<string, FixedShopCardConfig> card, Action<ShopEntryCell> clicked)
    {
        Clear(clicked);
        FixedCard = card;
        Draw(MenuHelpers.GetTitleAndDescriptionForRewardBlueprint(card.Value.RewardBlueprint).Title, card.Value.Sprite);
        ShowPrice(card.Value.Cost);
    }

    public void Initialize(GachaConfig gacha, Action<ShopEntryCell> clicked)
    {
        var chest = ((RewardBlueprintChest)gacha.RewardBlueprint).ChestType;
        var look = ConfigUi.ChestTypeVisualConfigs[chest];
        Clear(clicked);
        Gacha = gacha;
        if (Sprites.Find(gacha.BackgroundSprite) is { } surface) m_surface.Sprite = surface;
        Draw(gacha.NameLoca, look.FloaterOpened, scale: look.Scale);
        ShowNote(MenuHelpers.GetRewardBlueprintPowerTexts(gacha.RewardBlueprint).Label, hasPower: true);
        m_lock.Object.ActiveSelf = !gacha.IsUnlocked(App.Binder.Time.ServerSynchronizedTime);
        m_description.Value = gacha.GetDescriptionLoca(App.Binder.DynamicConfig);
        ShowPrice(gacha.Cost);
        // The old price appears only beside a lower one: a full cost of 500 and a cost of 400 show
        // both, equal ones just the cost.
        if (gacha.FullCost.Value > gacha.Cost.Value) ShowOldPrice(gacha.FullCost.Value);
        // Build gives a rise above 0 to wide cells alone, so it serves as the test for room.
        // Narrow cells keep these extras as Clear left them, hidden or empty.
        if (m_rise > 0) ShowExtras(gacha, chest);
    }

    /// <summary>What a server may add for a while.</summary>
    void ShowExtras(GachaConfig gacha, ChestType type)
    {
        var chest = App.Binder.DynamicConfig.Chests.GetChestConfig(type);
        m_subtitle.Value = gacha.NameSubtitleLoca ?? "";
        m_subtitleRow.Object.ActiveSelf = m_subtitle.Value != "";
        m_leftLaurel.Object.ActiveSelf = m_rightLaurel.Object.ActiveSelf = gacha.Id == "MegaCardGacha";
        var bonus = chest.HasBonusRewards() ? chest.GetBonusTitleLoca(type)?.ToUpperLoca() ?? "" : "";
        // No word is broken.
        m_bonus.Value = bonus.Split(' ').MaxBy(static word => word.Length)!;
        // The longest word is in the label while Sized fits the font to BonusWidth, and the whole
        // text replaces it afterwards. BONUS REWARDS is thus sized by REWARDS.
        m_bonus.Sized(34, BonusWidth).Value = bonus;
        m_elementBonus.Object.ActiveSelf = chest.ElementTypeBonus is { Percent: > 0 };
        // ElementTypeBonus may be null when the row is hidden, so nothing below may run then.
        if (!m_elementBonus.Object.ActiveSelf) return;

        var element = ConfigUi.ELEMENT_TYPE_VISUAL_CONFIGS[(ElementType)chest.ElementTypeBonus.Type];
        m_element.Sprite = Sprites.Find(element.Sprite);
        m_elementText.Colored(((Color)element.ColorMenu).Lit(TextColor.LeastLight)).Value = $"{chest.ElementTypeBonus.Percent}%";
    }

    public void Initialize(IapGemBundle gems, SpriteAtlasEntry icon, Action<ShopEntryCell> clicked)
    {
        var hasBonus = gems.BonusAmount > 0 && App.Binder.Time.ServerSynchronizedTime < gems.BonusEndTimeEpoch;
        Clear(clicked);
        GemBundle = gems;
        Draw(Loca.ResourceAmount(StringHelpers.ThousandSeparated(gems.Amount), Loca.ResourceTypeGemNamePlural), icon);
        ShowNote(hasBonus ? $"+{StringHelpers.ThousandSeparated(gems.BonusAmount)}" : "", hasPower: false);
        ShowPrice(App.Binder.IapService.GetFormattedPrice(gems));
    }

    /// <summary>
    /// Resets parts that some overloads leave alone, such as stacks, bar, lock and old price, for a
    /// cell may be initialized again with other goods.
    /// </summary>
    void Clear(Action<ShopEntryCell> clicked)
    {
        (m_clicked, VendorCard, FixedCard, Gacha, GemBundle) = (clicked, null, default, null, null);
        m_surface.Sprite = Skins.Card(Tone.Void);
        m_stacks.Value = m_bonus.Value = "";
        m_subtitleRow.Object.ActiveSelf = m_elementBonus.Object.ActiveSelf = false;
        m_frame.At(Align.Center, 0, m_rise);
        m_progress.Object.ActiveSelf = m_lock.Object.ActiveSelf = m_hover.IsHovering = m_oldPrice.Object.ActiveSelf = m_mark.Enabled = false;
        ShowNote("", hasPower: false);
    }

    void Draw(string title, SpriteAtlasEntry? picture, SpriteAtlasEntry? backdrop = null, float scale = 1)
    {
        m_title.Value = title.ToUpperLoca();
        m_backdrop.Sprite = Sprites.Find(backdrop);
        m_backdrop.Enabled = m_backdrop.Sprite != null;
        Picture.Sprite = Sprites.Find(picture);
        // A picture shrinks to 0.76 to stay inside its backdrop, and the given scale is ignored
        // then.
        Picture.Transform.LocalScale = new(m_backdrop.Enabled ? 0.76f : scale);
    }

    void StandBetweenNameAndBar()
    {
        // A title wider than its box wraps, so the picture stands at 20 instead of 30 and shrinks
        // to 0.85. With one line it keeps the scale from Draw.
        var hasTwoLines = m_title.PreferredWidth > m_title.Rect.Width;
        m_frame.At(Align.Center, 0, hasTwoLines ? 20 : 30);
        if (hasTwoLines) Picture.Transform.LocalScale = new(0.85f);
    }

    void ShowNote(string text, bool hasPower)
    {
        m_note.Object.ActiveSelf = text != "";
        m_noteIcon.Object.ActiveSelf = hasPower;
        m_noteText.Value = text;
    }

    void ShowPrice(KeyValuePair<ResourceType, long> cost)
    {
        // The text overload hides the currency icon, so the icon is set after it, and shown only
        // for a cost above 0. A cost of 0 reads as free.
        ShowPrice(cost.Value == 0 ? Loca.UiPromptFree.ToUpperLoca() : StringHelpers.ThousandSeparated(cost.Value));
        m_currency.Object.ActiveSelf = cost.Value > 0;
        m_currency.Sprite = Sprites.Find(ConfigUi.GetResourceTypeVisualConfig(cost.Key).Floater);
    }

    void ShowPrice(string text)
    {
        m_price.Value = text;
        m_priceTag.Sprite = Skins.ButtonFace(Tone.Green);
        m_currency.Object.ActiveSelf = false;
    }

    void ShowOldPrice(long amount)
    {
        m_oldPrice.Value = StringHelpers.ThousandSeparated(amount);
        m_oldPrice.Object.ActiveSelf = true;
    }

    void ShowSold(string text)
    {
        ShowPrice(text.ToUpperLoca());
        m_priceTag.Sprite = Skins.Well(Tone.Navy);
    }
}
