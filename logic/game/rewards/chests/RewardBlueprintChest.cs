/*
 * Turns a chest type into a filled Reward and answers questions about its possible contents from
 * the chest's configuration. Instantiate creates an empty Reward and a ChestFill around it, then
 * fills it with tutorial rewards, configured steps or the boss rules. ChestFill rolls the steps
 * and opens each blueprint, passing along what the chest already holds so that later picks can
 * take it into account. BossChestFill works on the same ChestFill, so both ways of filling share
 * its state.
 */
using MessagePack;

namespace GameLogic;

/// <summary>A chest with all that is in it, as its steps in the configuration say. A boss's chest has rules of its own.</summary>
[UnionKey(4)]
[MessagePackObject]
public class RewardBlueprintChest : RewardBlueprint
{
    [Key(0)] public ChestType ChestType { get; set; }

    /// <summary>
    /// Only a positive override counts; null or zero falls back to the base value.
    /// </summary>
    public override int GetItemMaxDropPower(DynamicConfiguration dc) =>
        dc.Chests.GetChestConfig(ChestType).GetOverrideItemMaxDropPower() is > 0 and var power ? power : base.GetItemMaxDropPower(dc);

    public override int GetItemPowerGuarantee(DynamicConfiguration dc) => dc.Chests.GetChestConfig(ChestType).GetPowerGuarantee();

    public override List<(string Kind, string Id)> GetPotentialItemsDisclosure(DynamicConfiguration dc, StaticConfiguration sc) =>
        dc.Chests.GetChestConfig(ChestType).GetPotentialItemsDisclosure(dc, sc);

    public override LootTable<ItemRarity> GetRarityDisclosure(DynamicConfiguration dc, StaticConfiguration sc) => dc.Chests.GetChestConfig(ChestType).GetRarityDisclosure(dc, sc);

    /// <summary>
    /// Missing fill steps and null rewards pass as known, while a single unknown reward makes the
    /// whole chest unknown.
    /// </summary>
    public override bool IsKnown(StaticConfiguration sc, DynamicConfiguration dc) => Enum.IsDefined(ChestType) && dc.Chests.ChestConfigs.TryGetValue(ChestType, out var chest)
        && (chest.FillSteps ?? []).TrueForAll(step => step.Rewards.All(reward => reward?.IsKnown(sc, dc) != false));
    /// <summary>
    /// An empty step list is invalid, but a missing one is allowed, because the boss chest is
    /// filled without steps.
    /// </summary>
    public override bool IsValid(StaticConfiguration sc, DynamicConfiguration dc) => IsKnown(sc, dc) && dc.Chests.GetChestConfig(ChestType).FillSteps is not { Count: 0 };

    /// <summary>
    /// Gives null for a chest without configuration, which ChestFill.Add takes as nothing to add.
    /// </summary>
    public override Reward Instantiate(Player player, StaticConfiguration sc, DynamicConfiguration dc, IRandom rand) =>
        dc.Chests.ChestConfigs.ContainsKey(ChestType) ? Instantiate(player, sc, dc, rand, null) : null;

    /// <param name="node">The place where the chest was won, if any.</param>
    public Reward Instantiate(Player player, StaticConfiguration sc, DynamicConfiguration dc, IRandom rand, DungeonNode node)
    {
        var reward = new Reward { Chest = ChestType };
        var config = dc.Chests.GetChestConfig(ChestType);
        var fill = new ChestFill(reward, config, player, sc, dc, rand, node);
        // The order decides: the tutorial chest ignores its steps until T120C is completed, and
        // configured steps win over the boss rules even for a Silver chest. Any other chest
        // without steps stays empty.
        if (ChestType == ChestType.Goodie && !player.Tutorials.CompletedTutorials.Contains("T120C"))
            foreach (var lesson in ConfigTutorials.RiggedFirstGoodieChestRewards) fill.Add(lesson);
        else if (config.FillSteps != null) fill.Run(config.FillSteps);
        else if (ChestType == ChestType.Silver) new BossChestFill(fill).Run();
        return reward;
    }
}

/// <summary>Puts things into a chest. They vary: no card comes twice, and item types repeat only when all are there.</summary>
sealed class ChestFill(Reward reward, ChestConfig config, Player player, StaticConfiguration sc, DynamicConfiguration dc, IRandom rand, DungeonNode node)
{
    /// <summary>
    /// Set once a featured item has come out and never cleared, so the limit holds for the whole
    /// chest; use one ChestFill per chest.
    /// </summary>
    bool m_hasFeaturedItem;

    public Reward Reward => reward;
    public ChestConfig Config => config;
    public Player Player => player;
    public StaticConfiguration Sc => sc;
    public DynamicConfiguration Dc => dc;
    public IRandom Random => rand;
    public DungeonNode Node => node;

    /// <summary>
    /// Evaluated anew at each use, so it sees the items added so far. Unknown entries are filtered
    /// out before the database lookup.
    /// </summary>
    public IEnumerable<ItemTemplate> Items =>
        reward.Contents.Where(entry => entry.Category == RewardCategory.Item && entry.IsKnown(sc, dc)).Select(entry => sc.ItemDatabase.GetItem(entry.Id));

    public void Run(List<ChestFillStep> steps)
    {
        foreach (var step in steps)
        {
            // A count table that yields nothing counts as zero, and the step is skipped.
            var count = step.RollCount.Roll(rand)?.Value ?? 0;
            if (count < 1) continue;

            foreach (var roll in step.LootTable.MultiRoll(count, rand, step.NoDuplicateRolls ? 1 : null, step.GetLootTableRollFilter(player))) Add(roll.Value);
        }
    }

    public void Add(RewardBlueprint blueprint)
    {
        // Pets and cards receive the present contents so that they can avoid repeats. If no pet
        // fits, a substitute is rolled instead. Only the contents of the part are kept, so a
        // nested chest is flattened into this one.
        var part = blueprint switch
        {
            RewardBlueprintRandomItem item => Open(item, config.ElementTypeBonus),
            RewardBlueprintRandomPet pet => pet.Instantiate(player, dc, rand, reward.Contents) ?? pet.RollSubstitute(rand).Instantiate(player, sc, dc, rand),
            RewardBlueprintRandomCard card => card.Instantiate(player, dc, rand, reward.Contents),
            _ => blueprint?.Instantiate(player, sc, dc, rand),
        };
        if (part != null) reward.Contents.AddRange(part.Contents);
    }

    /// <summary>The place's own items and those that the player marked come sooner, but only one of them.</summary>
    public Reward Open(RewardBlueprintRandomItem item, ElementTypeBonus bonus)
    {
        // The list of featured items is empty once one has been given. Open adds nothing to the
        // chest itself; the caller appends the contents.
        List<string> featured = m_hasFeaturedItem ? [] : [.. node?.GetFeaturedItems() ?? [], .. player.Characters.ActiveCharacter.ItemInventory.UniversallyFeaturedItemIds];
        var part = item.Instantiate(player, sc, dc, rand, featured, [.. Items.Select(other => other.Type)], bonus, out var isFeatured);
        m_hasFeaturedItem |= isFeatured;
        return part;
    }
}
