/*
 * Turns one row of chest data into the ChestConfig that the game reads. Build makes up to three
 * steps, for Pieces, Rewards and Also in this order, and Adapt then writes the row's power limit
 * and element into their rewards. Adapt changes the reward objects in place, so an object shared
 * between rows would end up with the values of the row built last.
 */
using static App.ConfigValues;

namespace App;

/// <summary>What a chest holds: a row of content/Rewards/Chests.csv. The game fills one without rewards by rules of its own.</summary>
class ChestRow
{
    [TextKey] public string Description { get; init; }
    public bool IsCardPack { get; init; }
    /// <summary>
    /// Applies to Rewards alone; Pieces and Also are rolled once.
    /// </summary>
    public int Rolls { get; init; } = 1;
    public LootTable<RewardBlueprint> Rewards { get; init; }

    /// <summary>Is rolled once besides.</summary>
    public LootTable<RewardBlueprint> Also { get; init; }

    /// <summary>One of these items or cosmetics, first of those that the hero still misses.</summary>
    [WearableId] public List<string> Pieces { get; init; }
    public int? MaxItemPower { get; init; }
    public ElementType? Element { get; init; }

    /// <summary>Chances in ten-thousandths: at first, and more for each chest without luck.</summary>
    public int EpicChance { get; init; }
    public int EpicChanceGrowth { get; init; }
    public int LegendaryChance { get; init; }
    public int LegendaryChanceGrowth { get; init; }

    public ChestConfig Build()
    {
        // The order has effects: where ChestConfig looks for the last matching step or reward,
        // Also prevails over Rewards, and Rewards over Pieces.
        List<ChestFillStep> steps = [];
        if (Pieces != null) steps.Add(OnePiece());
        if (Rewards != null) steps.Add(Step(Rolls, Rewards));
        if (Also != null) steps.Add(Step(1, Also));
        // Runs after all steps exist, so that the pieces and the additional rewards are adapted
        // too.
        foreach (var reward in steps.SelectMany(step => step.Rewards)) Adapt(reward);
        // Without steps FillSteps becomes null and not an empty list, because
        // UsesCustomFillFunction tests for null.
        return new()
        {
            Description = Description,
            IsCardPack = IsCardPack,
            FillSteps = steps.Count > 0 ? steps : null,
            EpicPityTimerBasePercentage = EpicChance,
            EpicPityTimerIncrement = EpicChanceGrowth,
            LegendaryPityTimerBasePercentage = LegendaryChance,
            LegendaryPityTimerIncrement = LegendaryChanceGrowth,
        };
    }

    ChestFillStep OnePiece()
    {
        // An id found among the item numbers becomes an item, any other a cosmetic. Equal weights
        // give each piece the same chance.
        var step = Step(1, Weighted([.. Pieces.Select(id => (ItemId.IdToNumberMap.ContainsKey(id) ? Give.Item(id) : Give.ItemCosmetic(id), 1))]));
        step.GuaranteedUncollectedRoll = step.SkipFromRarityDisclosure = step.DisclosePotentialItems = true;
        return step;
    }

    static ChestFillStep Step(int rolls, LootTable<RewardBlueprint> rewards) => new() { RollCount = ConfigChests.FixedRollCount(rolls), LootTable = rewards };

    void Adapt(RewardBlueprint reward)
    {
        // A null limit is written as well and replaces whatever the reward carried.
        if (reward is RewardBlueprintFixedItem item) item.OverrideItemMaxDropPower = MaxItemPower;
        if (reward is RewardBlueprintRandomItem random)
        {
            random.OverrideItemMaxDropPower = MaxItemPower;
            // Without an element the reward keeps the bonus it already has.
            if (Element is { } element) random.ElementTypeBonus = new() { Type = (int)element, Percent = 100 };
        }
        // Both values are set together: without an element the preference is cleared and the
        // requirement is off.
        if (reward is RewardBlueprintRandomCard card) (card.PreferredElementType, card.PreferredElementTypeIsHardRequirement) = (Element, Element != null);
    }
}
