namespace View;

/// <summary>One of the things in an offer, with its name and how much there is of it.</summary>
public sealed class OfferRewardCell : Component
{
    const float Width = 250, Size = 170;

    RewardCell m_reward;
    Text m_title, m_plus, m_count;

    internal static OfferRewardCell Make() => Ui.Part<OfferRewardCell>(cell =>
    [
        Ui.Row(10,
            cell.m_plus = Ui.Heading("+").Golden().Height(Size),
            Ui.Column(10,
                Ui.Stack(cell.m_reward = Ui.Reward(Size), cell.m_count = Ui.Label().Heavy().Golden().At(Align.LowerRight, 2, 2)),
                cell.m_title = Ui.Caption().Colored(TextColor.White).Wrapped(Width).Aligned(Align.Center)).Gather(Align.Up)).Gather(Align.Up),
    ]);

    /// <param name="count">Several chests of one kind are shown as one.</param>
    void Initialize(RewardBlueprint blueprint, int count, bool isFirst)
    {
        m_reward.InitializeWithPrize(blueprint);
        m_reward.Text.Value = "";
        var (first, name) = Describe(blueprint);
        m_title.Value = name == "" ? first : $"{first}\n<color=#92C4FF>{name}</color>";
        m_count.Value = count > 1 ? $"{count}x" : "";
        m_plus.Object.ActiveSelf = !isFirst;
    }

    internal static void ShowAll(CellGrid<OfferRewardCell> row, IReadOnlyList<RewardBlueprint> blueprints)
    {
        var kinds = blueprints.GroupBy(blueprint => blueprint is RewardBlueprintChest chest ? chest.ChestType : (object)blueprint).ToList();
        row.Show(kinds, (cell, kind) => cell.Initialize(kind.First(), kind.Count(), kind == kinds[0]));
    }

    static (string First, string Name) Describe(RewardBlueprint blueprint)
    {
        var (items, characters) = (App.Binder.StaticConfig.ItemDatabase, App.Binder.StaticConfig.CharacterDatabase);
        return blueprint switch
        {
            RewardBlueprintChest one => (ConfigUi.ChestTypeVisualConfigs[one.ChestType].NameLoca, ""),
            RewardBlueprintFixedItem one when items.GetEntry(one.ItemId) is { } item => (TitleOf(item.Rarity, item.Type), one.OverrideAncient ? $"{Loca.ItemQualityAncient} {item.NameLoca}" : item.NameLoca),
            RewardBlueprintRandomItem one => (one switch
            {
                { FixedMinRarity: { } rarity, FixedItemType: not ItemType.UNSPECIFIED } => TitleOf(rarity, one.FixedItemType),
                { FixedMinRarity: { } rarity } => Loca.ItemTitleShort2(NameOf(rarity)),
                { FixedItemType: not ItemType.UNSPECIFIED } => Loca.ItemTitleShort(Loca.UiPromptRandom, ConfigUi.Items.ItemTypeVisualConfigs[one.FixedItemType].NameLoca),
                _ => Loca.ItemRandomTitle,
            }, Loca.ItemMystery),
            RewardBlueprintFixedResource one => Resource(one, one.Amount),
            RewardBlueprintDynamicResource one => Resource(one, one.CalculateCurrentDynamicAmount(GameLogic.Binder.GameState.Player, App.Binder.DynamicConfig, App.Binder.EngineRandom)),
            RewardBlueprintFixedSkill one => (Loca.ShopCards(one.Amount), ConfigSkills.GetDefaultSharedData(one.SkillType)!.NameLoca),
            RewardBlueprintFixedTalent one => (Loca.ShopCards(one.Amount), ConfigTalents.GetTalentTemplate(one.TalentType)!.NameLoca),
            RewardBlueprintFixedPet one => (Loca.ShopCards(one.Amount), characters.GetEntry(one.PetCharacterId).NameLoca),
            RewardBlueprintFixedItemCosmetic one => (Loca.ItemCosmeticMilestoneTitle, items.GetCosmetic(one.ItemCosmeticId)!.NameLoca),
            RewardBlueprintFixedPetCosmetic one => (Loca.PetCosmeticMilestoneTitle, characters.GetCosmetic(one.PetCosmeticId)!.NameLoca),
            RewardBlueprintFixedHeroCosmetic one => (Loca.HeroCosmeticFacialHairsTitle, ConfigHeroCosmetics.GetHeroCosmetic(one.HeroCosmeticId).NameLoca),
            _ => ("", ""),
        };
    }

    static (string First, string Name) Resource(RewardBlueprintShopResource one, long amount) =>
        (StringHelpers.ThousandSeparated(amount), ConfigUi.GetVisualConfigForShopCardConfigResourceType(one.ResourceType, out _)?.NamePluralShortLoca ?? "");

    static string TitleOf(ItemRarity rarity, ItemType type) => Loca.ItemTitleShort(NameOf(rarity), ConfigUi.Items.ItemTypeVisualConfigs[type].NameLoca);
    static string NameOf(ItemRarity rarity) => ConfigUi.Items.ItemRarityVisualConfigs[rarity].NameLoca;
}

public static partial class Ui
{
    /// <summary>All that an offer holds, side by side.</summary>
    public static CellGrid<OfferRewardCell> OfferRewards() => Row(10).Gather(Align.Up).Object.Add(new CellGrid<OfferRewardCell> { Make = OfferRewardCell.Make });
}
