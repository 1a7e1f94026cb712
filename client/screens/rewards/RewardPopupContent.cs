/*
 * Presents one reward with its picture, odds, chest chances and price, and runs the purchase or
 * claim. OnPreShow stores the parameters and resets the state, then Reconstruct fills every
 * control and ends in Refresh, which redraws the button and sets the time of the next update.
 * OnFrame repeats one of the two about once a second. A click on the button passes the checks in
 * OnOkButtonClicked before Confirm calls OkCallback; closing without that calls CancelCallback
 * from OnHide.
 */
using System.Collections;

namespace View;

/// <summary>One reward before it is bought or opened: what may be inside, how likely that is, and what it costs.</summary>
public sealed partial class RewardPopupContent : MenuContent
{
    const float RefreshSeconds = 1;

    /// <summary>
    /// On the clock of Time.RealNow, not server time; Refresh pushes it forward.
    /// </summary>
    float m_refreshAt;
    /// <summary>
    /// Must stay within LootCarousel: OnPreShow sets it to 0 and Turn wraps it around.
    /// </summary>
    int m_activeLootCarouselIdx;
    /// <summary>
    /// The first tells OnHide whether the player confirmed; the second switches ShowLoot between
    /// carousel and drop rates.
    /// </summary>
    bool m_okClicked, m_dropRatesVisible;

    /// <summary>
    /// Starts as an empty record, so that WantedCounter and WantsShards can be read before
    /// OnPreShow.
    /// </summary>
    public InputParameters InputParams { get; private set; } = new();

    public sealed record InputParameters
    {
        public SpriteAtlasEntry? Icon { get; init; }
        public SpriteAtlasEntry? IconBackdrop { get; init; }

        /// <summary>A large picture without a frame, in place of the icon.</summary>
        public SpriteAtlasEntry? Floater { get; init; }
        /// <summary>
        /// Counts only when the floater is what is shown: a ProgressBarIcon wins over it and has a
        /// fixed scale.
        /// </summary>
        public float FloaterScale { get; init; } = 1;

        /// <summary>A card, in place of both, with how far the player's own has come.</summary>
        public SpriteAtlasEntry? ProgressBarIcon { get; init; }
        public float ProgressBarValue { get; init; }
        /// <summary>
        /// Left empty, it hides the bar even when there is a ProgressBarIcon.
        /// </summary>
        public string ProgressBarText { get; init; } = "";
        public Tone? ToneWhenFull { get; init; }
        public string Title { get; init; } = "";
        public string Text { get; init; } = "";
        public string OfferRibbonText { get; init; } = "";
        /// <summary>
        /// A value of 0, the default, means no price: the button then shows a word and no resource
        /// is checked.
        /// </summary>
        public KeyValuePair<ResourceType, long> Cost { get; init; }
        public ShopPaymentType ShopPaymentType { get; init; }

        /// <summary>What may be inside: "item" or "item_cosmetic", and its id.</summary>
        public IReadOnlyList<(string Kind, string Id)> LootCarousel { get; init; } = [];
        public LootTable<ItemRarity>? DropRateLootTable { get; init; }

        /// <summary>Rows that say something else than rarities.</summary>
        public IReadOnlyDictionary<ItemRarity, (string Label, string Percentage)>? OverrideDropRateTable { get; init; }
        public Action? OkCallback { get; init; }

        /// <summary>Nothing is bought that the server would not hear of.</summary>
        public bool NeedsServer { get; init; }

        /// <summary>Called when the popup closes in any other way.</summary>
        public Action? CancelCallback { get; init; }
        /// <summary>
        /// Null hides the power button; an empty text does not.
        /// </summary>
        public string? PowerText { get; init; }
        public string? PowerTooltipText { get; init; }
        public SkillType SkillType { get; init; }
        public TalentType TalentType { get; init; }
        public string? PetId { get; init; }
        public ChestType ChestType { get; init; }

        /// <summary>In seconds of the server's time; locked until then.</summary>
        public long UnlockTimestamp { get; init; }
        /// <summary>
        /// Also changes the kind of menu in which Open shows the popup.
        /// </summary>
        public bool HideButton { get; init; }
        public ElementType Element { get; init; }
        public string? InspectItemId { get; init; }
        public bool ShowShardTopPanel { get; init; }
        public bool ShowCosmeticInfo { get; init; }
    }

    public override ResourceType WantedCounter => InputParams.Cost.Key;
    public override bool WantsShards => InputParams.ShowShardTopPanel;

    static DynamicConfiguration Dc => App.Binder.DynamicConfig;
    /// <summary>
    /// Null and empty tables both count as none, so the info button never opens an empty list.
    /// </summary>
    bool HasDropRates => InputParams.DropRateLootTable is { Entries.Count: > 0 } || InputParams.OverrideDropRateTable is { Count: > 0 };
    /// <summary>
    /// The info button then opens the card's own popup instead of the drop rates.
    /// </summary>
    bool HasCard => InputParams.SkillType != default || InputParams.TalentType != default || !string.IsNullOrEmpty(InputParams.PetId);

    public static void Open(InputParameters what) => OpenPopup<RewardPopupContent>(what, what.HideButton ? PassingPopupMenu : MenuType.CustomPopupMenu2);

    protected override void OnPreShow(object? parameter)
    {
        InputParams = (InputParameters)parameter!;
        m_activeLootCarouselIdx = 0;
        m_okClicked = false;
        // A table of its own texts is open from the start. Reconstruct hides the info button in
        // that case, so the player cannot switch back to the carousel.
        m_dropRatesVisible = InputParams.OverrideDropRateTable != null;
        Reconstruct();
    }

    protected override IEnumerator OnShow(object? parameter)
    {
        if (m_ribbon.Object.ActiveSelf) m_ribbon.Pop(0.2f);
        yield break;
    }

    protected override IEnumerator OnHide()
    {
        // Confirm sets the flag before it closes, so a confirmed popup does not count as
        // cancelled.
        if (!m_okClicked) InputParams.CancelCallback?.Invoke();
        yield break;
    }

    protected override void OnFrame()
    {
        // Both branches end in Refresh, which moves m_refreshAt on; without that the work would be
        // done every frame. While the countdown is visible everything is rebuilt, so that the time
        // ticks and the button appears once the lock ends.
        if (Time.RealNow < m_refreshAt) return;
        // What opens while one looks at it can be had then.
        if (m_unlockTime.Object.ActiveSelf) Reconstruct();
        else Refresh();
    }

    public override void Reconstruct()
    {
        var now = App.Binder.Time.ServerSynchronizedTime;
        // The default timestamp of 0 lies in the past, so a reward without one is open.
        var isLocked = InputParams.UnlockTimestamp > now;
        m_title.Value = InputParams.Title.ToUpperLoca();
        m_title.Sized(56, width: 720);
        m_ribbonText.Value = InputParams.OfferRibbonText;
        m_ribbon.Object.ActiveSelf = InputParams.OfferRibbonText != "";
        ShowPicture();

        // A locked chest explains its timer in place of its own text; other locked rewards keep
        // theirs.
        Write(m_description, isLocked && InputParams.ChestType != ChestType.NONE ? Loca.ShopChestUnlockTimerDescription : InputParams.Text);
        Write(m_unlockTime, isLocked ? MenuHelpers.Duration(InputParams.UnlockTimestamp - now) : "");
        var lines = DescribeChest(InputParams.ChestType);
        // Slots beyond the lines returned get an empty text, which hides what an earlier chest
        // left there.
        for (var i = 0; i < m_chestLines.Length; i++) Write(m_chestLines[i], i < lines.Length ? lines[i] : "");
        m_power.Object.ActiveSelf = InputParams.PowerText != null;
        m_power.Text!.Value = InputParams.PowerText ?? "";

        ShowLoot();
        OkButton.Object.ActiveSelf = !isLocked && !InputParams.HideButton;
        m_info.Object.ActiveSelf = InputParams.OverrideDropRateTable == null && (HasDropRates || HasCard);
        m_inspect.Object.ActiveSelf = !string.IsNullOrEmpty(InputParams.InspectItemId);
        Refresh();
    }

    public override void Refresh()
    {
        m_refreshAt = Time.RealNow + RefreshSeconds;
        var hasPrice = InputParams.ShopPaymentType == ShopPaymentType.Resources && InputParams.Cost.Value > 0;
        OkButton.Icon!.Object.ActiveSelf = hasPrice;
        // The text and its colour are set together here, since ShowPrice handles the button in the
        // other case.
        if (hasPrice) OkButton.ShowPrice(InputParams.Cost.Key, InputParams.Cost.Value);
        else (OkButton.Text!.Value, OkButton.Text.Color) = ((InputParams.ShopPaymentType == ShopPaymentType.Ad ? Loca.UiPromptWatch : Loca.UiPromptClaim).ToUpperLoca(), TextColor.White);
    }

    void ShowPicture()
    {
        // The card wins over the floater, and the floater over the icon. Only the icon is framed,
        // which also decides the backdrop and the scale below.
        var picture = InputParams.ProgressBarIcon ?? InputParams.Floater ?? InputParams.Icon;
        var isFramed = InputParams.ProgressBarIcon == null && InputParams.Floater == null;
        m_backdrop.Sprite = Sprites.Find(InputParams.IconBackdrop ?? new("Menu", "icon_backdrop"));
        m_backdrop.Enabled = isFramed;
        m_picture.Sprite = Sprites.Find(picture);
        m_picture.Transform.LocalScale = new(isFramed ? 0.76f : InputParams.ProgressBarIcon == null ? InputParams.FloaterScale : 0.9f);
        // Unframed pictures carry no element, except those of pets.
        m_element.Object.ActiveSelf = InputParams.Element != ElementType.NONE && (isFramed || InputParams.PetId != null);
        if (m_element.Object.ActiveSelf) m_element.Sprite = Sprites.Find(ConfigUi.ELEMENT_TYPE_VISUAL_CONFIGS[InputParams.Element].Sprite);
        m_cosmetic.Object.ActiveSelf = InputParams.ShowCosmeticInfo;
        m_progress.Object.ActiveSelf = InputParams.ProgressBarIcon != null && InputParams.ProgressBarText != "";
        (m_progress.ToneWhenFull, m_progress.Value, m_progress.Label.Value) = (InputParams.ToneWhenFull, InputParams.ProgressBarValue, InputParams.ProgressBarText);
    }

    /// <summary>How near the player is to something ancient.</summary>
    static string[] DescribeChest(ChestType chest)
    {
        var (loot, chests) = (Dc.Loot, Dc.Chests);
        // The rate is divided by 100 to give percent: 250 is written as "2.5".
        if (chests.TournamentChests.Contains(chest)) return [Loca.ChestAncientChanceDescription(Plain(loot.AncientDropRateTournamentChests / 100.0))];
        if (chest == ChestType.CardPackPlatinum)
            return [Loca.WishListLuckyCharmDescrMegaPack1(loot.PlatinumChestsOpeningPity - Player.PitySystem.OpenedPlatinumChest, new("ff7468")), Loca.WishListLuckyCharmDescrMegaPack2];

        var isElemental = chests.ElementalChests.Contains(chest);
        // Only these two chests and the elemental ones have more to tell; the empty array hides
        // all three lines.
        if (chest is not (ChestType.Grande or ChestType.Luxury) && !isElemental) return [];

        var pity = loot.AncientDropRateChests.GetValueOrDefault(chest);
        var rolls = chests.GetChestRollCount(chest);
        var chance = Loca.ChestAncientChanceDescription(Plain(pity == null ? 0 : Player.PitySystem.CalculateAncientDropRatePerChest(Dc, chest, pity)));
        // Turns a guarantee counted in rolls into one counted in chests: 100 rolls at 4 a chest
        // make 25 openings. Without pity data or rolls it is 0, which also avoids a division by
        // zero.
        var openings = Loca.ChestAncientInOppeningsDescription(pity == null || rolls == 0 ? 0 : pity.PityGuarantied / rolls);
        if (isElemental) return [chance, openings, Loca.ShopCosmeticBundle(Plain(loot.ElementalChestsCosmeticDropRate / 100.0))];
        return chest == ChestType.Luxury ? [chance, openings, Loca.ChestAncientLuckyCloverDescription] : [chance, openings];

        // The invariant culture keeps the decimal point the same in every language.
        static string Plain(double percent) => percent.ToString(System.Globalization.CultureInfo.InvariantCulture);
    }

    /// <summary>
    /// The carousel and the drop rates share one place, and m_dropRatesVisible lets at most one of
    /// them show.
    /// </summary>
    void ShowLoot()
    {
        m_carousel.Object.ActiveSelf = !m_dropRatesVisible && InputParams.LootCarousel.Count > 0;
        if (m_carousel.Object.ActiveSelf) ShowLootCell();
        m_dropRates.Object.ActiveSelf = m_dropRatesVisible && HasDropRates;
        if (m_dropRates.Object.ActiveSelf) m_dropRates.Show(GetDropRates(), (row, rate) => (row.Text.Value, row.Text2.Value) = rate);
    }

    /// <summary>
    /// Goes through the rarities in the order of their values. Override texts replace the loot
    /// table entirely, and a rarity without a row is skipped, as is one with no chance. Shares are
    /// rounded to whole percent, halves to the even number: 0.125 becomes "12%". ShowLoot asks only
    /// when HasDropRates holds, so the loot table exists whenever there are no override texts.
    /// </summary>
    IEnumerable<(string Label, string Percentage)> GetDropRates()
    {
        foreach (var rarity in Enum.GetValues<ItemRarity>())
        {
            if (InputParams.OverrideDropRateTable is { Count: > 0 } texts)
            {
                if (texts.TryGetValue(rarity, out var row)) yield return row;
            }
            else if (LootTableUtil.CalculateProbabilityForRarity(InputParams.DropRateLootTable!, rarity) is > 0 and var chance)
                yield return (ConfigUi.Items.ItemRarityVisualConfigs[rarity].NameLoca.ToUpperLoca(), $"{MathF.Round((float)chance * 100)}%");
        }
    }

    /// <summary>
    /// Needs a carousel that is not empty. One cell serves all pieces, so its payload is replaced
    /// along with its picture.
    /// </summary>
    void ShowLootCell()
    {
        var (kind, id) = InputParams.LootCarousel[m_activeLootCarouselIdx];
        m_lootCell.Object.ActiveSelf = kind is "item" or "item_cosmetic";
        if (kind == "item") m_lootCell.InitializeWithItem(id, clicked: OnLootCarouselCellClicked);
        if (kind == "item_cosmetic") m_lootCell.InitializeWithItemCosmetic(id, clicked: OnLootCarouselCellClicked);
        m_lootCell.Payload = kind == "item" ? new RewardBlueprintFixedItem { ItemId = id } : new RewardBlueprintFixedItemCosmetic { ItemCosmeticId = id };
    }

    void OnLootCarouselCellClicked(RewardCell cell) => MenuHelpers.DefaultRewardCellClickHandler(cell);

    void Turn(int step)
    {
        var count = InputParams.LootCarousel.Count;
        if (count < 2) return;

        // The count is added because % keeps the sign in C#. Of 3 pieces, a step back from 0 gives
        // (0 - 1 + 3) % 3 = 2, and a step on from 2 gives 6 % 3 = 0.
        m_activeLootCarouselIdx = (m_activeLootCarouselIdx + step + count) % count;
        ShowLootCell();
        m_lootCell.Pop(from: 0.85f);
    }

    /// <summary>
    /// The first kind of card that is set wins: skill, then talent, then pet. Without a card the
    /// button toggles between drop rates and carousel.
    /// </summary>
    void OnInfoClicked()
    {
        if (InputParams.SkillType != default) SkillPopupContent.Open(new(InputParams.SkillType, SkillPopupContent.Mode.View));
        else if (InputParams.TalentType != default) TalentPopupContent.Open(new(InputParams.TalentType, TalentPopupContent.Mode.View));
        else if (InputParams.PetId is { Length: > 0 } pet)
            PetPopupContent.Open(new() { Mode = PetPopupContent.Mode.View, PetInstance = Player.Pets.GetFirstInstanceWithId(pet)!, PetInventory = Player.Pets });
        else
        {
            m_dropRatesVisible = !m_dropRatesVisible;
            ShowLoot();
        }
    }

    void OnInspectClicked() => ItemPopupContent.Open(new()
    {
        Mode = ItemPopupContent.Mode.Inspect, ItemId = InputParams.InspectItemId, ItemInventory = Player.Characters.ActiveCharacter.ItemInventory,
    });

    void OnPowerClicked()
    {
        if (!string.IsNullOrEmpty(InputParams.PowerTooltipText)) InfoTooltip.Open(m_power.TooltipTm, Loca.ItemPowerGuaranteeTitle, InputParams.PowerTooltipText);
    }

    /// <summary>
    /// The order matters: connection first, then the price, then the server if NeedsServer asks for
    /// it. When resources are missing, this same method is handed on as the callback, so a new
    /// attempt goes through every check again.
    /// </summary>
    void OnOkButtonClicked()
    {
        if (Network.Binder.ConnectionMonitor is { ConnectionProblemsForStore: true })
        {
            InfoTooltip.Open(OkButton.TooltipTm, Loca.UiStatusWarning, Loca.ErrorConnectionGeneric);
            return;
        }
        var (type, price) = InputParams.Cost;
        if (InputParams.ShopPaymentType != ShopPaymentType.Free && price > 0 && !Player.Resources.HasEnoughResources(type, price))
        {
            MenuHelpers.OfferWhatIsMissing(OutOfResourcesContext.ShopPurchase, OnOkButtonClicked, type, price);
            return;
        }
        if (InputParams.NeedsServer) MenuHelpers.WithServer(Confirm);
        else Confirm();
    }

    void Confirm()
    {
        // Set before the callback, which may itself close the popup; OnHide would otherwise report
        // a cancellation.
        m_okClicked = true;
        InputParams.OkCallback?.Invoke();
        // Whoever begins a ceremony lets it take the popup's place.
        if (!MenuSystem.InTransition) Close();
    }

    /// <summary>
    /// An empty text also switches its object off, so that it takes no part in the popup.
    /// </summary>
    static void Write(Text text, string value)
    {
        text.Value = value;
        text.Object.ActiveSelf = value != "";
    }
}
