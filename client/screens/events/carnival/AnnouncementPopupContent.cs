/*
 * Makes the two sides of the carnival invitation: the front lists what the tasks pay with and
 * without the pass, the back describes the pass. Both take their texts from the PopupAnnouncement
 * with which they are opened, and turning over opens the other side with the same one. The shared
 * template stores that invitation, calls Reconstruct and runs clock, purchase, closing and
 * reports. Each Reconstruct writes its own words and then calls the base, which needs the picture
 * and buttons that MakeCard and MakeFoot create in Layout.
 */
namespace View;

/// <summary>The front: what the tasks of the carnival pay, with the pass and without it.</summary>
public sealed class AnnouncementPopupContent : AnnouncementPopupTemplate
{
    const int Columns = 5;

    Text m_title, m_line1, m_line2, m_passTitle, m_freeTitle, m_newsTitle, m_newsSubtitle;
    Image m_element;
    LinearLayout m_value, m_pass;
    RewardCell m_special;
    CellGrid<RewardCell> m_premium, m_free;

    /// <summary>
    /// More than a picture name: the template compares it with "bg_back" to tell which side is
    /// reported.
    /// </summary>
    protected override string Ground => "bg_front";

    public static void Open(PopupAnnouncement invitation) => OpenPopup<AnnouncementPopupContent>(invitation, MenuType.CustomPopupMenu);

    public override void Reconstruct()
    {
        // Without a carnival nothing is written, and the base is not called either, so picture,
        // price and clock stay as they are.
        if (Carnival is not { } carnival) return;

        // Fire, Frost and Void show their own sprite; another bonus element, or one without a
        // visual config, gets the icon of the Key resource.
        m_element.Sprite = Sprites.Find(ConfigUi.ELEMENT_TYPE_VISUAL_CONFIGS.TryGetValue(carnival.BonusWeaponElementType, out var element) && carnival.BonusWeaponElementType is ElementType.Fire or ElementType.Frost or ElementType.Void
            ? element.Sprite : ConfigUi.GetResourceTypeVisualConfig(ResourceType.Key).Icon);
        Write(m_title, Invitation.LocalizedFrontTitle);
        Write(m_line1, Invitation.LocalizedFrontShortDesc1);
        Write(m_line2, Invitation.LocalizedFrontShortDesc2);
        Write(m_passTitle, Invitation.LocalizedBackRewardPassTitle);
        Write(m_freeTitle, Invitation.LocalizedFrontAllPlayerItemsTitle);
        Write(m_newsTitle, Invitation.LocalizedFrontEventNewsTitle);
        Write(m_newsSubtitle, Invitation.LocalizedFrontEventNewsSubtitle);
        // The sticker needs a pass that can be bought now, while the pass card below needs only an
        // offer. A pass that is not for sale can thus still show its prizes.
        m_value.Object.ActiveSelf = CarnivalPass.IsForSale;
        m_pass.Object.ActiveSelf = CarnivalPass.Offer != null;
        CarnivalTasksPopupContent.InspectAll(carnival);
        ShowPrizes(carnival.Tasks);
        base.Reconstruct();
    }

    void ShowPrizes(List<CarnivalTaskInstance> tasks)
    {
        var shop = App.Binder.DynamicConfig.Shop;
        // The special prize is the bonus of the first task, if the invitation asks for one. It is
        // null when there are no tasks, and its large cell is then hidden.
        var special = Invitation.SpecialReward ? tasks.FirstOrDefault()?.BonusRewardBlueprint : null;
        m_special.Object.ActiveSelf = special != null;
        if (special != null) Show(m_special, (special, AmountOf(special)), leastShown: 2);
        // The first task is skipped only when its bonus already stands in the large cell, so that
        // it isn't counted twice.
        Show(m_premium, tasks.Skip(special == null ? 0 : 1).Select(static task => task.BonusRewardBlueprint), shop.CarnivalPremiumRewardsPopupCount);
        Show(m_free, tasks.Select(static task => task.BaseRewardBlueprint), shop.CarnivalFreeRewardsPopupCount);
    }

    /// <summary>What several tasks pay is shown once, with the sum. One more than the limit has room.</summary>
    static void Show(CellGrid<RewardCell> cells, IEnumerable<RewardBlueprint?> prizes, int limit) =>
        cells.Show(prizes.Where(static prize => KeyOf(prize) != null).GroupBy(KeyOf).Take(limit + 1), static (cell, same) => Show(cell, (same.First()!, same.Sum(AmountOf)), leastShown: 1));

    /// <summary>
    /// Amounts below leastShown are left blank. A single special prize, with 2 as the least, shows
    /// no number, while the same amount in the grids, with 1, shows "x1".
    /// </summary>
    static void Show(RewardCell cell, (RewardBlueprint Prize, long Amount) what, int leastShown)
    {
        cell.InitializeWithPrize(what.Prize);
        cell.Text.Value = what.Amount < leastShown ? "" : $"x{StringHelpers.MinimizeBigValue(what.Amount)}";
    }

    /// <summary>
    /// Prizes with the same key share one cell: 50, 100 and 50 of one resource become a single cell
    /// with 200. A null key drops the prize from the grids, so a new kind of blueprint needs a case
    /// here to be seen.
    /// </summary>
    static string? KeyOf(RewardBlueprint? prize) => prize switch
    {
        RewardBlueprintChest one => $"{one.ChestType}",
        RewardBlueprintFixedItem one => one.ItemId,
        RewardBlueprintFixedItemCosmetic one => one.ItemCosmeticId,
        RewardBlueprintFixedPet one => one.PetCharacterId,
        RewardBlueprintFixedPetCosmetic one => one.PetCosmeticId,
        RewardBlueprintFixedResource one => $"{one.ResourceType}",
        RewardBlueprintFixedSkill one => $"{one.SkillType}",
        RewardBlueprintFixedTalent one => $"{one.TalentType}",
        RewardBlueprintFixedHeroCosmetic one => $"{one.HeroCosmeticId}",
        _ => null,
    };

    /// <summary>
    /// A kind without an amount counts as 1, so two equal chests add up to 2. A new kind that
    /// carries an amount needs its own case, or its sum will count tasks instead.
    /// </summary>
    static long AmountOf(RewardBlueprint? prize) => prize switch
    {
        RewardBlueprintFixedPet one => one.Amount,
        RewardBlueprintFixedResource one => one.Amount,
        RewardBlueprintFixedSkill one => one.Amount,
        RewardBlueprintFixedTalent one => one.Amount,
        _ => 1,
    };

    /// <summary>
    /// Null and empty texts hide their element, so a line that the invitation leaves out leaves no
    /// gap on the card.
    /// </summary>
    static void Write(Text text, string? value)
    {
        text.Value = value ?? "";
        text.Object.ActiveSelf = text.Value != "";
    }

    void OnTurnOver() => AnnouncementBackPopupContent.Open(Invitation);

    /// <summary>
    /// MakeFoot sets the clock and both buttons, and MakeCard the ground picture; the template's
    /// Reconstruct uses them without a check, so neither call may be dropped.
    /// </summary>
    [Template("Assets/Menu/AnnouncementPopupContent")]
    static SceneObject Layout() => Ui.Screen<AnnouncementPopupContent>(screen =>
    [
        screen.MakeCard(
            Ui.Row(20, screen.m_element = Ui.Icon(null, 100), screen.m_title = Ui.Heading().Within(760)).Gather(Align.Center),
            screen.m_line1 = Ui.Label().Wrapped().Aligned(Align.Center),
            screen.m_line2 = Ui.Caption().Colored(TextColor.White).Wrapped().Aligned(Align.Center),
            screen.m_pass = Ui.Card(Tone.Void, Ui.Column(16,
                Ui.Row(20, screen.m_passTitle = Ui.Label().Heavy().Golden(), screen.m_value = CarnivalOfferCell.MakeSticker()).Gather(Align.Center),
                screen.m_special = Ui.Reward(220),
                screen.m_premium = Ui.Cells(Columns, 160, Ui.Reward).Centered()).Gather(Align.Center).Grow()).Wide(),
            Ui.Card(Ui.Column(16,
                screen.m_freeTitle = Ui.Label().Heavy(),
                screen.m_free = Ui.Cells(Columns, 130, Ui.Reward).Centered()).Gather(Align.Center).Grow()).Wide(),
            screen.m_newsTitle = Ui.Label().Heavy().Golden(),
            screen.m_newsSubtitle = Ui.Caption().Colored(TextColor.White).Wrapped().Aligned(Align.Center),
            screen.MakeFoot(screen.OnTurnOver)),
    ]);
}

/// <summary>The back: what the pass is.</summary>
public sealed class AnnouncementBackPopupContent : AnnouncementPopupTemplate
{
    Text m_title, m_passTitle, m_description;

    /// <summary>
    /// This exact text makes the template report the actions of the back; another name would have
    /// them counted for the front.
    /// </summary>
    protected override string Ground => "bg_back";

    public static void Open(PopupAnnouncement invitation) => OpenPopup<AnnouncementBackPopupContent>(invitation, MenuType.CustomPopupMenu);

    /// <summary>
    /// Needs no running carnival for its words, unlike the front, and so reaches the base each
    /// time.
    /// </summary>
    public override void Reconstruct()
    {
        m_title.Value = Invitation.LocalizedBackTitle ?? "";
        m_passTitle.Value = Invitation.LocalizedBackRewardPassTitle ?? "";
        m_description.Value = Unescape(Invitation.LocalizedBackRewardPassDescription ?? "");
        base.Reconstruct();
    }

    /// <summary>A server may write "\n" for a new line. What is no such sign stays as it is written.</summary>
    static string Unescape(string text)
    {
        // Unescape turns the other regex escapes into characters too, such as "\t" into a tab. It
        // throws on a sign it doesn't know or on a lone backslash at the end, and then the whole
        // text is returned unchanged, with any "\n" in it still written out.
        try { return System.Text.RegularExpressions.Regex.Unescape(text); }
        catch (ArgumentException) { return text; }
    }

    void OnTurnOver() => AnnouncementPopupContent.Open(Invitation);

    [Template("Assets/Menu/AnnouncementBackPopupContent")]
    static SceneObject Layout() => Ui.Screen<AnnouncementBackPopupContent>(screen =>
    [
        screen.MakeCard(
            screen.m_title = Ui.Heading().Within(860),
            Ui.Stack(Ui.Rays(Tone.Void, 620), Ui.Icon("pass_purple", 360)).Height(420),
            Ui.Card(Tone.Void, Ui.Column(16,
                screen.m_passTitle = Ui.Label().Heavy().Golden(),
                screen.m_description = Ui.Story().Colored(TextColor.White).Wrapped().Aligned(Align.Center)).Gather(Align.Center).Grow()).Wide(),
            screen.MakeFoot(screen.OnTurnOver)),
    ]);
}
