/*
 * Fills the popup's details, and the list of the hero's items below them, from the active item,
 * the parameters and the hero's inventory. For the player's own items Reconstruct calls List,
 * which fills m_listed, then ShowDetails and ShowBag; for Craft and Inspect it calls ShowForeign
 * alone. Both ways end in ShowItem when there is an instance, while ShowForeign falls back to
 * ShowTemplate when there is only a kind of item. These two share ShowHead, ShowSockets, ShowLooks
 * and ShowPerks. The screen is written over in place, so both ways set m_details, m_creation and
 * m_notice on or off. ChangeCard draws one figure with its gain or loss.
 */
namespace View;

/// <summary>The upper part of the screen: the item itself.</summary>
partial class ItemPopupContent
{
    /// <summary>
    /// Expects List to have run and Reconstruct to have chosen the active item; null here means
    /// that the list came out empty.
    /// </summary>
    void ShowDetails()
    {
        var item = m_activeItemInstance;
        m_details.Object.ActiveSelf = item != null;
        m_creation.Object.ActiveSelf = false;
        // One label serves two messages: that there is no item to show, or that the item shown is
        // disabled. For any other item it is hidden, although its text is still set below.
        m_notice.Object.ActiveSelf = item == null || item.IsDisabled(Dc);
        if (item == null)
        {
            m_title.Value = (IsAtSmith ? Loca.BlacksmithTitle : ConfigUi.Items.ItemTypeVisualConfigs[InputParams.ItemType].NameLoca).ToUpperLoca();
            m_notice.Value = IsAtSmith ? $"{ForgeBench.Describe(InputParams.ForgeFunction)}\n{Loca.BlacksmithIdle}" : Loca.UiStatusNotFoundYet;
            return;
        }
        m_notice.Value = Loca.UiStatusDisabled.ToUpperLoca();
        Inspect(item);
        ShowItem(item);
        // A worn item replaces nothing, so it has no losses; any other item would push out what is
        // worn in the same place.
        ShowLosses(IsWorn ? null : Items.GetEquippedItemOfType(item.Template.Type));

        // For a worn item both sides are the same worth, so the three cards show a gain of zero
        // and hide their arrows.
        var (now, then) = (HeroWorth.Of(Hero), IsWorn ? HeroWorth.Of(Hero) : HeroWorth.With(Hero, item));
        m_offense.Show(now.WeaponDamage, then.WeaponDamage);
        m_magic.Show(now.SkillDamage, then.SkillDamage);
        m_defense.Show(now.Health, then.Health);
        ShowActions(item);
    }

    /// <summary>
    /// The instance decides if there is one. Without it ItemId must be set, because the database is
    /// asked for it with no check for null.
    /// </summary>
    ItemTemplate Kind => m_activeItemInstance?.Template ?? App.Binder.StaticConfig.ItemDatabase.GetEntry(InputParams.ItemId!);

    /// <summary>Somebody else's item, or one that can be won.</summary>
    void ShowForeign()
    {
        // Crafting is the one mode that needs the price and the create button; ShowDetails and
        // Inspect leave them hidden.
        m_creation.Object.ActiveSelf = InputParams.Mode == Mode.Craft;
        if (InputParams.Mode == Mode.Craft) ShowCreation(Kind);
        m_notice.Object.ActiveSelf = InputParams.ShowSourceOnInspect && !string.IsNullOrEmpty(Kind.SourceLoca);
        m_notice.Value = Loca.UiStatusUnlockFrom(Kind.SourceLoca);
        // Comparing, selling, equipping, forging, locking and sharing belong to the owner. FitWork
        // makes the work area lower in these modes to match.
        m_changes.Object.ActiveSelf = m_choice.Object.ActiveSelf = m_forge.Object.ActiveSelf = LockButton.Object.ActiveSelf = ShareButton.Object.ActiveSelf = false;
        // ShowDetails turns this off when it has no item, so it has to be turned on again here.
        m_details.Object.ActiveSelf = true;
        HideSmith();
        ShowLosses(null);
        if (m_activeItemInstance is { } item) ShowItem(item);
        else ShowTemplate(Kind);
    }

    /// <summary>
    /// Takes power, rarity and perks from the instance itself, where ShowTemplate has to work them
    /// out from the kind and the parameters.
    /// </summary>
    void ShowItem(ItemInstance item)
    {
        m_figure.Object.Get<GearFigure>()!.Show(item.GetActiveAccessory());
        var rarity = ConfigUi.Items.ItemRarityVisualConfigs[item.GetRarity()].NameLoca;
        // The tags nest, so their order shows: a refined mint item gets the mint tag around the
        // text that already carries the refined one.
        if (item.IsRefined()) rarity = Loca.ItemRefinedRarity(rarity);
        if (item.IsMint(Dc)) rarity = Loca.ItemTagMint(rarity);
        ShowHead(item.GetName(), item.Template, item.GetRarity(), rarity, item.GetEffectivePower(-1));

        ShowSockets(item);
        ShowLooks(item.Template, item);
        ShowPerks(item.Template.Perks.Instances, item.AncientPerks.Instances, item.RandomPerks.Instances);
    }

    void ShowTemplate(ItemTemplate item)
    {
        m_figure.Object.Get<GearFigure>()!.Show(item.GetDefaultCosmetic().Accessory);
        // An override below 1 counts as not given, and the power is then worked out for this hero.
        var power = InputParams.OverridePower >= 1 ? InputParams.OverridePower : CmdCreateItem.GetPowerFor(Hero, item, Dc);
        // Only looking is capped at what can drop. With a maximum of 100, an override of 120 shows
        // as 100 in Inspect but as 120 in Craft.
        if (InputParams.Mode == Mode.Inspect) power = Math.Min(power, Dc.Items.MaximumDropPower);
        var name = InputParams.OverrideAncient ? Loca.ItemTitleShort(Loca.ItemQualityAncient, item.NameLoca) : item.NameLoca;
        ShowHead(name, item, item.Rarity, ConfigUi.Items.ItemRarityVisualConfigs[item.Rarity].NameLoca, power);
        ShowSockets(null);
        ShowLooks(item, null);
        // Describe reads this flag to choose the violet colour, so it must be set before
        // ShowPerks.
        foreach (var perk in item.InitialRandomPerks.Instances) perk.IsReforgeExclusive = Dc.Reforge.ItemTypeSupportsExclusivePerk(item.Type, perk.Type);
        // Perks that are already settled are listed, and the rest become placeholders: a rarity
        // with 3 random perks and 1 initial one gives 2 unknown rows.
        ShowPerks(item.Perks.Instances, [], item.InitialRandomPerks.Instances, Dc.Items.GetItemRarityConfig(item.Rarity).NumRandomPerks - item.InitialRandomPerks.Instances.Count);
    }

    /// <param name="unknown">So many more chance will add.</param>
    void ShowPerks(List<PerkInstance> own, List<PerkInstance> ancient, List<PerkInstance> random, int unknown = 0)
    {
        // A null entry stands for a perk still left to chance. The number is held at zero or more
        // because Enumerable.Repeat throws on a negative count, which would come up if a kind had
        // more initial perks than its rarity grants.
        List<PerkInstance?> all = [.. own, .. ancient, .. random, .. Enumerable.Repeat((PerkInstance?)null, Math.Max(0, unknown))];
        m_perks.Show(all, (cell, perk) =>
        {
            // The list a perk came from decides its row. A placeholder has no click handler. A
            // random perk's click goes to OnRandomPerkClicked, which does nothing without an
            // active instance, so such rows stay silent for a mere kind of item.
            if (perk == null) cell.InitializeAsRow(PerkCell.PerkVisualStyle.Default, Loca.ItemPerkRandomPlaceholder, null);
            else if (random.Contains(perk)) cell.InitializeAsRow(PerkCell.PerkVisualStyle.Default, Describe(perk), OnRandomPerkClicked);
            else cell.InitializeAsRow(StyleOf(perk, ancient.Contains(perk)), NameOf(perk), _ => PerkTooltip.TryOpenPerkTooltip(perk, CountWorn(perk), cell.VisualStyle, cell.TooltipTm), Explain(perk));
        });
        // Placeholders count as rows too, so the text about having no perks appears only when
        // there is neither a known nor an unknown one.
        m_plain.Object.ActiveSelf = all.Count == 0;
    }

    /// <summary>What the hero has now in its place gives him perks, too.</summary>
    void ShowLosses(ItemInstance? worn)
    {
        // Locked ancient perks are left out, since giving them up costs nothing. Fixed and ancient
        // perks are listed by name, random ones by their effect.
        var losses = worn == null ? [] : worn.Template.Perks.Instances.Concat(worn.AncientPerks.Instances.Where(perk => !perk.IsLocked)).Select(NameOf)
            .Concat(worn.RandomPerks.Instances.Select(perk => MenuHelpers.GetFormattedPerkDescription(perk.Type, perk.Modifier, useColors: false))).ToList();
        m_losses.Object.ActiveSelf = losses.Count > 0;
        // There can be losses only if something is worn, which is why worn is not null here.
        if (losses.Count > 0) m_losses.Value = $"{Loca.ItemPerksLost(worn!.GetName())}\n{string.Join("\n", losses)}";
    }

    /// <summary>
    /// Being ancient is asked first, so an ancient perk never gets the look of a set. Whether a
    /// perk is locked matters for ancient ones alone.
    /// </summary>
    static PerkCell.PerkVisualStyle StyleOf(PerkInstance perk, bool isAncient) =>
        isAncient ? perk.IsLocked ? PerkCell.PerkVisualStyle.Disabled : PerkCell.PerkVisualStyle.Ancient
        : perk.GetConfig().IsSetPerk ? PerkCell.PerkVisualStyle.Set : PerkCell.PerkVisualStyle.Unique;

    /// <summary>Of a set, how many pieces are worn. What has no name says what it does.</summary>
    string NameOf(PerkInstance perk) =>
        perk.GetConfig() is { IsSetPerk: true } set ? $"{perk.GetName()} {CountWorn(perk)}/{set.GetMaxNumSetPerkDuplicates()}"
        : perk.GetName() is { Length: > 0 } name ? name : Describe(perk);

    /// <summary>A set that does nothing yet says what it waits for.</summary>
    string Explain(PerkInstance perk) =>
        perk.GetName() is not { Length: > 0 } ? ""
        : perk.GetConfig() is { IsSetPerk: true } set && !set.IsSetPerkRankUnlocked(1, CountWorn(perk)) ? MenuHelpers.Greyed(Loca.ItemPerkSetActivationDescription)
        : MenuHelpers.GetFormattedItemPerkDescription(perk.Type, perk.Modifier, CountWorn(perk)).Trim();

    /// <summary>
    /// The row's name, its explanation and its tooltip all take the count from here, so they agree
    /// on whose pieces are counted.
    /// </summary>
    int CountWorn(PerkInstance perk) => PerkTooltip.CountWorn(perk.Type, Wearer);

    /// <summary>Violet is what only the smith can give.</summary>
    static string Describe(PerkInstance perk) => perk.IsReforgeExclusive
        ? StringHelpers.ColoredText(MenuHelpers.GetFormattedPerkDescription(perk.Type, perk.Modifier, useColors: false), "#B080FFFF")
        : MenuHelpers.GetFormattedPerkDescription(perk.Type, perk.Modifier);

    /// <summary>Whose pieces of a set count: another player's item grows with what he wears.</summary>
    ICharacterStatModifier Wearer => InputParams.ItemInventory is { } shown && shown != Items ? shown : Hero;

    /// <summary>
    /// The power arrives already settled by ShowItem or ShowTemplate, and the number, the stat and
    /// the arrow all use that same value.
    /// </summary>
    void ShowHead(string name, ItemTemplate item, ItemRarity rarity, string rarityName, int power)
    {
        m_title.Value = name.ToUpperLoca();
        // A weapon is named by its subtype, everything else by the place where it is worn.
        var kind = item.Type == ItemType.Weapon ? ConfigUi.Items.ItemSubTypeVisualConfigs[item.SubType].NameLoca : ConfigUi.Items.ItemTypeVisualConfigs[item.Type].NameLoca;
        // The rarity's number is used as an index, so Tone.Rarities must have an entry for each
        // rarity, in the order of the enum.
        m_rarity.Colored(Tone.Rarities[(int)rarity].Light).Value = Loca.ItemTitleShort(rarityName, kind).ToUpperLoca();
        m_rarity.Sized(42, RarityWidth, least: 29);
        m_light.Color = Tone.Rarities[(int)rarity].Light.WithAlpha(0.6f);
        m_elementIcon.Sprite = Sprites.Find(ConfigUi.ELEMENT_TYPE_VISUAL_CONFIGS[item.Element].Sprite);
        m_element.Enabled = item.Type == ItemType.Weapon;
        // Without an instance the comparison with true gives false, so a mere kind of item never
        // shows the mint mark.
        m_mint.Object.ActiveSelf = m_activeItemInstance?.IsMint(Dc) == true;
        m_power.CountTo(power);

        var stat = item.GetSignatureStat();
        m_statIcon.Sprite = Sprites.Find(ConfigUi.SIGNATURE_STAT_SPRITES[stat]);
        m_stat.Value = StringHelpers.MinimizeBigValue(HeroWorth.StatOf(item, power));
        ChangeCard.Point(m_statArrow, HeroWorth.Compare(Items, item, power));
        // Every stat other than health and skill damage falls to the last arm and is called weapon
        // damage.
        m_statName.Value = (stat switch
        {
            BaseStatType.Hp => Loca.StatOverallHealthTitle,
            BaseStatType.SkillDamage => Loca.StatOverallSkillDamageTitle,
            _ => Loca.StatOverallWeaponDamageTitle,
        }).ToLowerLoca();
    }

    /// <summary>In the place of the look that it has stands the one that it was found with.</summary>
    void ShowLooks(ItemTemplate kind, ItemInstance? item)
    {
        // The default look is left out because it appears only in exchange, below. A disabled look
        // stays in the list if the hero has already unlocked it.
        var looks = kind.AllCosmetics.FindAll(look => !look.IsDefaultCosmetic && (!look.IsDisabled(Dc) || Items.IsCosmeticUnlocked(look.Id)));
        m_looks.Object.ActiveSelf = looks.Count > 0 && Function == ForgeFunction.NONE;
        m_looks.Show(looks, (cell, look) =>
        {
            // With looks 1, 2 and 3 and look 2 active, the cells offer 1, the default and 3. If
            // the default itself is active, no cell is exchanged.
            var offered = item != null && look.CosmeticNumber == item.ActiveCosmeticNumber ? kind.GetDefaultCosmetic() : look;
            cell.InitializeWithItemCosmetic(offered.Id, dimmed: !(InputParams.ItemInventory ?? Items).IsCosmeticUnlocked(offered.Id), OnItemCosmeticClicked);
            // OnItemCosmeticClicked casts this back to a look, so it must be the one offered, not
            // the one that the cell was made for.
            cell.Payload = offered;
        });
    }

    void OnItemCosmeticClicked(RewardCell cell) => ExplainLook(cell.RectTm, (ItemCosmetic)cell.Payload!);
    void OnFigureClicked() => ExplainLook(m_figure.Rect, m_activeItemInstance?.GetActiveCosmetic() ?? Kind.GetDefaultCosmetic());

    void ExplainLook(RectTransform beside, ItemCosmetic look) => ItemCosmeticTooltip.Open(beside, new()
    {
        ItemCosmetic = look, ItemInstance = m_activeItemInstance, ItemInventory = InputParams.ItemInventory ?? Items, IsLocalPlayer = IsShowingLocalPlayer(),
    });

    void ShowBag()
    {
        // Found the same way as in List, so that the count and the limit speak of the kind of item
        // listed.
        var type = m_activeItemInstance?.Template.Type ?? InputParams.ItemType;
        var (count, limit) = (Items.CountItems(type), Items.GetInventorySizeLimit(Dc, type));
        m_count.Object.ActiveSelf = !IsAtSmith;
        m_count.Value = $"{count}/{limit}";
        // A full bag is not yet too full: 20/20 stays soft in colour, while 21/20 turns red and
        // brings the warning.
        m_tooMany.Object.ActiveSelf = !IsAtSmith && count > limit;
        m_count.Colored(count > limit ? TextColor.Red : TextColor.Soft);
        // Hidden if the only item to be sold is the one shown, which the ordinary sell button
        // covers; a single other item is enough to offer it.
        SellAllButton.Object.ActiveSelf = !IsAtSmith && FindSoldTogether() is { Count: > 0 } sold && (sold.Count > 1 || sold[0] != m_activeItemInstance);
        // Empty cells fill the grid up to 15 places, or 30 in a wide window. Twelve items in a
        // narrow one get 3 empty cells, sixteen get none.
        var room = InARow * (WindowShape.IsWide ? 6 : 3);
        m_inventory.Show(m_listed.Concat(Enumerable.Repeat((ItemInstance?)null, Math.Max(0, room - m_listed.Count))), (cell, item) =>
        {
            if (item == null)
            {
                cell.Initialize();
                return;
            }
            cell.Initialize(item, OnInventoryItemCellClicked);
            cell.ShowBetter(HeroWorth.IsBetter(Hero, item));
            cell.ShowWorn(Items.IsItemEquipped(item));
            // ShowDetails has already called Inspect for the active item; the other new ones are
            // inspected when OnCleanup runs.
            cell.RefreshNotifier(item.Inspected ? 0 : 1);
            cell.Selected.Object.ActiveSelf = item == m_activeItemInstance;
        });
    }
}

/// <summary>One of the hero's figures, and where it would go: a green arrow up, a red one down.</summary>
public sealed class ChangeCard : Component
{
    /// <summary>
    /// These three are put in by the layout's Change method and must be there before Show is
    /// called.
    /// </summary>
    internal Text Value { get; set; }
    internal Image Arrow { get; set; }
    internal Text Change { get; set; }
    internal double Gain { get; private set; }

    /// <summary>
    /// The large figure is the one after the change: from 1000 to 1250 it shows 1250 with a green
    /// +250 beside it, each shortened if big.
    /// </summary>
    public void Show(double now, double then)
    {
        Value.Value = StringHelpers.MinimizeBigValue(then);
        Gain = then - now;
        Point(Arrow, Gain);
        // The arrow's parent is the row that also holds the change, so both vanish together.
        // Without this, a gain of zero would read as a red minus zero.
        Arrow.Transform.Parent!.Object.ActiveSelf = Gain != 0;
        Change.Value = $"{(Gain > 0 ? "+" : "-")}{StringHelpers.MinimizeBigValue(Math.Abs(Gain))}";
        Change.Colored(Gain > 0 ? TextColor.Green : TextColor.Red);
    }

    /// <summary>Nowhere when nothing would change.</summary>
    internal static void Point(Image arrow, double gain)
    {
        // Only the sign of the gain matters here, so ShowHead can pass the result of a comparison.
        // Zero would pick the green arrow up, but it is hidden.
        arrow.Object.ActiveSelf = gain != 0;
        arrow.Sprite = Sprites.Find(gain < 0 ? "icon_mini_arrow_down" : "icon_mini_arrow_up");
        arrow.Color = gain < 0 ? TextColor.Red : TextColor.Green;
    }
}
