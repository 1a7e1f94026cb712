/*
 * Fills one cell of an offer's goods from a reward blueprint. Initialize asks FindLargePicture
 * first, because the stone it may return also decides the count and the power note, and then takes
 * the title lines from Describe. Each call sets the picture, texts, mint mark, plus and power note
 * whether or not they apply, so nothing of an earlier reward stays in a cell that is used again.
 */
namespace View;

/// <summary>One of the things in an offer, with its name and how much there is of it.</summary>
public sealed class OfferRewardCell : Component
{
    const float MostWidth = 290, PictureSize = 170, PlusWidth = 56;

    RewardCell m_reward;
    Text m_title, m_plus, m_count, m_power;
    LinearLayout m_powerNote;

    internal static OfferRewardCell Make() => Ui.Part<OfferRewardCell>(cell =>
    [
        Ui.Row(10,
            cell.m_plus = Ui.Heading("+").Golden().Height(PictureSize),
            Ui.Column(10,
                Ui.Stack(
                    cell.m_reward = Ui.Reward(PictureSize),
                    cell.m_count = Ui.Label().Heavy().Golden().At(Align.UpperRight, 2, 2),
                    (cell.m_powerNote = Ui.Row(2, Ui.Icon("icon_mini_power", 44), cell.m_power = Ui.Label().Golden().Heavy()).Gather(Align.Center)).At(Align.LowerLeft, 2, 2)),
                cell.m_title = Ui.Label().Sized(34).Wrapped(MostWidth).Aligned(Align.Center).With(static name => name.OutlineWidth = 0.1f)).Gather(Align.Up)).Gather(Align.Up),
    ]);

    /// <param name="count">Several chests of one kind are shown as one.</param>
    /// <param name="room">How wide it may be with all that belongs to it.</param>
    internal void Initialize(RewardBlueprint blueprint, int count, bool isFirst, float room, Action explained)
    {
        // Both are null for a reward that is no shop resource or has no look of its own; the cell
        // then draws the picture from the blueprint.
        var (picture, stone) = FindLargePicture(blueprint);
        if (picture != null) m_reward.InitializeWithBox(picture);
        else m_reward.InitializeWithRewardBlueprint(blueprint);
        // InitializeWithBox is given only a picture, so the blueprint is attached here for both
        // branches.
        m_reward.Payload = blueprint;
        // The usual click handler still runs, and the offer hears of the click after it.
        m_reward.SetClickCallback(cell =>
        {
            MenuHelpers.DefaultRewardCellClickHandler(cell);
            explained();
        });
        m_reward.Text.Value = "";
        m_reward.ShowMint(IsMint(blueprint));
        var (first, name) = Describe(blueprint);
        m_title.Value = name == "" ? first : $"{first}\n<color=#92C4FF>{name}</color>";
        // OfferGoods shares its width among the kinds. Four kinds in 1040 leave 260 each, so the
        // title gets 260 - 56 = 204; two kinds leave 520, and the title stops at 290. The plus is
        // taken off for the first cell too, though it is hidden there.
        m_title.Width(MathF.Min(MostWidth, room - PlusWidth));
        // For power stones the number is the amount inside the blueprint, so one blueprint of 3
        // stones shows "3x". For all else it is how many equal rewards were grouped, and a
        // resource's amount stands in the title. The cast holds because a stone is returned only
        // for a RewardBlueprintFixedResource.
        var amount = stone == null ? count : ((RewardBlueprintFixedResource)blueprint).Amount;
        m_count.Value = amount > 1 ? $"{amount}x" : "";
        // A stone brings its own boost; other rewards get their power text from MenuHelpers, and
        // an empty one hides the note.
        m_power.Value = stone != null ? $"+{stone.PowerBoost}" : MenuHelpers.GetRewardBlueprintPowerTexts(blueprint).Label;
        m_powerNote.Object.ActiveSelf = m_power.Value != "";
        m_plus.Object.ActiveSelf = !isFirst;
    }

    /// <summary>Gems come in a pack, and power stones lie on a cushion.</summary>
    static (SpriteAtlasEntry? Picture, ConfigResources.ResourceTypeConfig? Stone) FindLargePicture(RewardBlueprint blueprint)
    {
        // The lookup also gives the resource type used below, so it has to succeed before that
        // type is read.
        if (blueprint is not RewardBlueprintShopResource one || ConfigUi.GetVisualConfigForShopCardConfigResourceType(one.ResourceType, out var type) is not { } look) return default;
        var resources = App.Binder.DynamicConfig.Resources;
        // A resource with a dynamic amount may get the large picture but never a stone, since
        // Initialize reads a fixed amount from the blueprint when there is one.
        return (look.FancyFloater, one is RewardBlueprintFixedResource && resources.PowerStones.Contains(type) ? resources.GetResourceTypeConfig(type) : null);
    }

    /// <summary>What is as rare as that is always new.</summary>
    static bool IsMint(RewardBlueprint blueprint) => blueprint switch
    {
        RewardBlueprintFixedItem one => IsAlwaysMint(App.Binder.StaticConfig.ItemDatabase.GetEntry(one.ItemId)?.Rarity),
        RewardBlueprintRandomItem one => one.GuaranteedMint || IsAlwaysMint(one.FixedMinRarity),
        _ => false,
    };

    /// <summary>
    /// Only a chance above 99 counts as certain. A null rarity, as from an item id that the
    /// database does not know, gives false.
    /// </summary>
    static bool IsAlwaysMint(ItemRarity? rarity) => rarity is { } known && App.Binder.DynamicConfig.Items.GetItemRarityConfig(known).MintChance100 > 99;

    /// <summary>
    /// Gives the title's two lines; an empty Name makes Initialize show the first line alone.
    /// </summary>
    static (string First, string Name) Describe(RewardBlueprint blueprint)
    {
        var (items, characters) = (App.Binder.StaticConfig.ItemDatabase, App.Binder.StaticConfig.CharacterDatabase);
        // The order of the arms matters. A fixed item that is not in the database fails its guard
        // and falls through to the last arm, and a random item is tested for rarity and type
        // together before either alone. Random cards show the least amount, so a range of 5 to 10
        // reads as 5. A dynamic resource's amount is calculated during this call, so the title
        // keeps that number until the cell is filled again.
        return blueprint switch
        {
            RewardBlueprintChest one => (ConfigUi.ChestTypeVisualConfigs[one.ChestType].NameLoca, ""),
            RewardBlueprintFixedItem one when items.GetEntry(one.ItemId) is { } item => (TitleOf(item.Rarity, item.Type), one.OverrideAncient ? Loca.ItemTitleShort(Loca.ItemQualityAncient, item.NameLoca) : item.NameLoca),
            RewardBlueprintRandomItem one => (one switch
            {
                { FixedMinRarity: { } rarity, FixedItemType: not ItemType.UNSPECIFIED } => TitleOf(rarity, one.FixedItemType),
                { FixedMinRarity: { } rarity } => Loca.ItemTitleShort2(NameOf(rarity)),
                { FixedItemType: not ItemType.UNSPECIFIED } => Loca.ItemTitleShort(Loca.UiPromptRandom, ConfigUi.Items.ItemTypeVisualConfigs[one.FixedItemType].NameLoca),
                _ => Loca.ItemRandomTitle,
            }, Loca.ItemMystery),
            RewardBlueprintFixedResource one => FindLargePicture(one).Stone == null ? Resource(one, one.Amount) : (Resource(one, one.Amount).Name, ""),
            RewardBlueprintDynamicResource one => Resource(one, one.CalculateCurrentDynamicAmount(GameLogic.Binder.GameState.Player, App.Binder.DynamicConfig, App.Binder.EngineRandom)),
            RewardBlueprintFixedSkill one => (Loca.ShopCards(one.Amount), ConfigSkills.GetDefaultSharedData(one.SkillType)!.NameLoca),
            RewardBlueprintFixedTalent one => (Loca.ShopCards(one.Amount), ConfigTalents.GetTalentTemplate(one.TalentType)!.NameLoca),
            RewardBlueprintFixedPet one => (Loca.ShopCards(one.Amount), characters.GetEntry(one.PetCharacterId).NameLoca),
            RewardBlueprintFixedItemCosmetic one => (Loca.ItemCosmeticMilestoneTitle, items.GetCosmetic(one.ItemCosmeticId)!.NameLoca),
            RewardBlueprintFixedPetCosmetic one => (Loca.PetCosmeticMilestoneTitle, characters.GetCosmetic(one.PetCosmeticId)!.NameLoca),
            RewardBlueprintFixedHeroCosmetic one => (Loca.HeroCosmeticFacialHairsTitle, ConfigHeroCosmetics.GetHeroCosmetic(one.HeroCosmeticId).NameLoca),
            RewardBlueprintRandomSkill one => (Loca.ShopCards(one.Amount.Min), Loca.SpecialPromotionsCellRandomSkill),
            RewardBlueprintRandomTalent one => (Loca.ShopCards(one.Amount.Min), Loca.SpecialPromotionsCellRandomTalent),
            RewardBlueprintRandomPet one => (Loca.ShopCards(one.Amount.Min), Loca.SpecialPromotionsCellRandomPet),
            _ => (MenuHelpers.DescribeReward(blueprint).Name, ""),
        };
    }

    /// <summary>
    /// Without a visual config the name is empty and the amount stands alone.
    /// </summary>
    static (string First, string Name) Resource(RewardBlueprintShopResource one, long amount) =>
        (StringHelpers.ThousandSeparated(amount), ConfigUi.GetVisualConfigForShopCardConfigResourceType(one.ResourceType, out _)?.NamePluralShortLoca ?? "");

    static string TitleOf(ItemRarity rarity, ItemType type) => Loca.ItemTitleShort(NameOf(rarity), ConfigUi.Items.ItemTypeVisualConfigs[type].NameLoca);
    static string NameOf(ItemRarity rarity) => ConfigUi.Items.ItemRarityVisualConfigs[rarity].NameLoca;
}
