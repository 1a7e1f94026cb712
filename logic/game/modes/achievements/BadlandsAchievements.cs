/*
 * Measures goals against the counts and records in the player's Badlands state, which is only read
 * here. There are three shapes: a count of completed nodes, a single record that must reach a node
 * number, and a number of seasons whose records reach a threshold. The concrete goals supply a
 * name and the figure to look at, while the two abstract bases do the comparing for those derived
 * from them. The inherited progress calculation turns the outcome into 0 to 100.
 */
namespace GameLogic;

public class CompleteBadlandsAchievement : AchievementTemplate
{
    public int NodeCount { get; init; }
    public int BadlandsSeason { get; init; }

    public override string GetNameLoca(DynamicConfiguration dc) => Loca.AchievementCompleteBadlandsName(ConfigBadlands.GetBadlandsTitleLoca(BadlandsSeason));
    /// <summary>
    /// The season plays no part in the count; it only picks the title shown in the name.
    /// </summary>
    public override int GetCurrentValue(PlayerState state, StaticConfiguration sc, long now) => (int)state.Player.Badlands.NumNodeCompletions;
    public override int GetRequiredValue(StaticConfiguration sc) => NodeCount;
}

/// <summary>
/// Getting past the node is enough: with 20 as the highest completed node, a goal of 15 is done.
/// </summary>
public class CompleteBadlandsNodeAchievement : DeedAchievement
{
    public int NodeNumber { get; init; }
    public int BadlandsSeason { get; init; }

    public override string GetNameLoca(DynamicConfiguration dc) =>
        Loca.AchievementCompleteBadlandsNodeName(NodeNumber, ConfigBadlands.GetBadlandsTitleLoca(BadlandsSeason));
    protected override bool IsDone(PlayerState state) => state.Player.Badlands.GetHighestCompletedNodeNumber() >= NodeNumber;
}

/// <summary>A far node of the Badlands, reached under a condition. The season is only part of the name: the records are of all seasons.</summary>
public abstract class BadlandsRecordAchievement : DeedAchievement
{
    public int MinimumNodeNumber { get; init; }
    public int BadlandsSeason { get; init; }

    protected string Season => ConfigBadlands.GetBadlandsTitleLoca(BadlandsSeason);

    /// <summary>The highest node that was completed under the condition.</summary>
    protected abstract int Record(Badlands badlands);

    /// <summary>
    /// A record equal to the minimum suffices. Subclasses return 0 where nothing is recorded, which
    /// stays below a minimum of 1 or more.
    /// </summary>
    protected override bool IsDone(PlayerState state) => Record(state.Player.Badlands) >= MinimumNodeNumber;
}

public class CompleteBadlandsWithItemSetAchievement : BadlandsRecordAchievement
{
    public PerkType SetPerk { get; init; }

    public override string GetNameLoca(DynamicConfiguration dc) =>
        Loca.AchievementCompleteBadlandsWithItemSetName(MinimumNodeNumber, ConfigPerks.GetPerkConfig(SetPerk).NameLoca);
    /// <summary>
    /// Records are kept per set perk; a set without an entry gives 0.
    /// </summary>
    protected override int Record(Badlands badlands) => badlands.HighestNodeCompletedWithFullItemSet.GetValueOrDefault(SetPerk);
}

public class CompleteBadlandsWithoutSkillsAchievement : BadlandsRecordAchievement
{
    public override string GetNameLoca(DynamicConfiguration dc) => Loca.AchievementCompleteBadlandsWithoutSkillsName(MinimumNodeNumber, Season);
    /// <summary>
    /// One record without a key, so this goal needs no parameter beyond the node number.
    /// </summary>
    protected override int Record(Badlands badlands) => badlands.HighestNodeCompletedWithoutActivatingSkills;
}

public class CompleteBadlandsWithSingleElementSkillsAchievement : BadlandsRecordAchievement
{
    public ElementType ElementType { get; init; }

    public override string GetNameLoca(DynamicConfiguration dc) =>
        Loca.AchievementCompleteBadlandsWithSingleElementSkillsName(MinimumNodeNumber, GetElementNameLoca(ElementType));
    /// <summary>
    /// The element is the key of the record, and also supplies the word in the name.
    /// </summary>
    protected override int Record(Badlands badlands) => badlands.HighestNodeCompletedWithOnlySkillElement.GetValueOrDefault(ElementType);
}

public class CompleteBadlandsWithSingleRarityItemsAchievement : BadlandsRecordAchievement
{
    public ItemRarity ItemRarity { get; init; }

    public override string GetNameLoca(DynamicConfiguration dc) =>
        Loca.AchievementCompleteBadlandsWithSingleRarityItemsName(MinimumNodeNumber, Season, GetItemRarityNameLoca(ItemRarity));
    /// <summary>
    /// Looks up the best node for exactly this rarity; records of other rarities do not count
    /// towards it.
    /// </summary>
    protected override int Record(Badlands badlands) => badlands.HighestNodeCompletedWithOnlyItemItemRarity.GetValueOrDefault(ItemRarity);
}

public class CompleteBadlandsWithVortexAchievement : BadlandsRecordAchievement
{
    public DungeonModifierType VortexModifier { get; init; }

    /// <summary>
    /// NONE stands for the normal vortex here and has a text of its own, so no modifier config is
    /// looked up for it.
    /// </summary>
    public override string GetNameLoca(DynamicConfiguration dc) => Loca.AchievementCompleteBadlandsWithVortexName(MinimumNodeNumber, Season,
        VortexModifier == DungeonModifierType.NONE ? Loca.BadlandsNormalVortexName : ConfigDungeonModifiers.GetDungeonModifierConfig(VortexModifier).NameLoca);
    /// <summary>
    /// NONE is used as a key like the other modifiers.
    /// </summary>
    protected override int Record(Badlands badlands) => badlands.HighestNodeCompletedWithVortex.GetValueOrDefault(VortexModifier);
}

/// <summary>
/// Counts completed nodes of the champion Badlands, so NodeCount is an amount here and not the
/// number of a node.
/// </summary>
public class CompleteBadlandsChampionAchievement : AchievementTemplate
{
    public int NodeCount { get; init; }

    public override string GetNameLoca(DynamicConfiguration dc) => Loca.AchievementCompleteBadlandsChampionName;
    public override int GetCurrentValue(PlayerState state, StaticConfiguration sc, long now) => (int)state.Player.Badlands.ChampionNumNodeCompletions;
    public override int GetRequiredValue(StaticConfiguration sc) => NodeCount;
}

/// <summary>The same feat in several seasons of the Badlands.</summary>
public abstract class BadlandsSeasonsAchievement : AchievementTemplate
{
    /// <summary>
    /// How many seasons must show the feat, not the number of one season.
    /// </summary>
    public int BadlandsNumber { get; init; }

    /// <summary>The record of each season.</summary>
    protected abstract IEnumerable<int> Records(Badlands badlands);
    /// <summary>
    /// The node number that a season's record must reach to be counted.
    /// </summary>
    protected abstract int Threshold { get; }

    /// <summary>
    /// With a threshold of 50, records of 30, 50 and 80 give 2. If three seasons are required, that
    /// is a progress of 66.
    /// </summary>
    public override int GetCurrentValue(PlayerState state, StaticConfiguration sc, long now) => Records(state.Player.Badlands).Count(node => node >= Threshold);
    public override int GetRequiredValue(StaticConfiguration sc) => BadlandsNumber;
}

/// <summary>
/// NodeCount serves as the threshold, so it is the node to reach in a season and not a number of
/// completions.
/// </summary>
public class CompleteBadlandsChampionAchievementHighNode : BadlandsSeasonsAchievement
{
    public int NodeCount { get; init; }

    protected override int Threshold => NodeCount;
    public override string GetNameLoca(DynamicConfiguration dc) => Loca.AchievementCompleteBadlandsChampionNodeName(NodeCount);
    protected override IEnumerable<int> Records(Badlands badlands) => badlands.HighestNodeCompletedChampionBadlands.Values;
}

public class CompleteBadlandsChampionWithoutSkillsAchievement : BadlandsSeasonsAchievement
{
    public int MinimumNodeNumber { get; init; }

    protected override int Threshold => MinimumNodeNumber;
    public override string GetNameLoca(DynamicConfiguration dc) => Loca.AchievementCompleteBadlandsChampionWithoutSkillsName(MinimumNodeNumber);
    /// <summary>
    /// The values hold one record for each season entered there; the keys are not needed, since
    /// only the number of good seasons matters.
    /// </summary>
    protected override IEnumerable<int> Records(Badlands badlands) => badlands.HighestNodeCompletedWithoutActivatingSkillsChampionBadlands.Values;
}

public class CompleteBadlandsChampionWithSingleRarityItemsAchievement : BadlandsSeasonsAchievement
{
    public int MinimumNodeNumber { get; init; }
    public ItemRarity ItemRarity { get; init; }

    protected override int Threshold => MinimumNodeNumber;
    public override string GetNameLoca(DynamicConfiguration dc) =>
        Loca.AchievementCompleteBadlandsChampionWithSingleRarityItemsName(MinimumNodeNumber, GetItemRarityNameLoca(ItemRarity));
    /// <summary>
    /// Each season has its own records by rarity. A season without one for this rarity yields 0 and
    /// so does not count under a threshold of 1 or more.
    /// </summary>
    protected override IEnumerable<int> Records(Badlands badlands) =>
        badlands.HighestNodeCompletedWithOnlyItemItemRarityChampionBadlands.Values.Select(records => records.GetValueOrDefault(ItemRarity));
}
