/*
 * Enters a won node into each record whose condition the run fulfilled.
 * BadlandsDungeonNode.Complete calls UpdateRecords, which checks equipment, skills and vortex on
 * the active character and the run. Some records span seasons and others are kept per season
 * number, and the two Raise helpers write both together.
 */
namespace GameLogic;

/// <summary>The highest nodes that were won under some condition. Achievements read them.</summary>
partial class Badlands
{
    /// <summary>Milestones that the map has still to show.</summary>
    public HashSet<int> MilestoneRewardPendingUnlockCeremony { get; } = [];

    public void UpdateRecords(IDungeonExit exit)
    {
        var (hero, number) = (exit.Player.Characters.ActiveCharacter, exit.Run.Node.NodeNumber);
        // Records that are keyed by season need its number, so this block is skipped without one.
        // The sets, vortex and skill element below are recorded either way.
        if (CurrentBadlandsInstance is { } season)
        {
            LadderProgress.Raise(HighestNodeCompletedChampionBadlands, season.BadlandsNumber, number);
            if (hero.ItemInventory.TryGetSingleEquippedRarity(requireMint: false) is { } rarity) RaiseRarity(season.BadlandsNumber, rarity, number);
            // NONE as the last activated skill means that the run used no skill.
            if (exit.Run.LastSkillActivation == SkillType.NONE) RaiseWithoutSkills(season.BadlandsNumber, number);
        }
        foreach (var set in ConfigPerks.AllSetPerks)
            if (hero.ItemInventory.IsFullItemSetEquipped(set, exit.Sc)) LadderProgress.Raise(HighestNodeCompletedWithFullItemSet, set, number);
        LadderProgress.Raise(HighestNodeCompletedWithVortex, exit.Run.GetFirstVortexDungeonModifier(), number);
        if (hero.Skills.TryGetSingleEquippedElement() is { } element) LadderProgress.Raise(HighestNodeCompletedWithOnlySkillElement, element, number);
    }

    /// <summary>
    /// Updates the record across seasons and the one for this season. The inner dictionary is
    /// created and stored on the season's first entry, before it is raised.
    /// </summary>
    internal void RaiseRarity(int season, ItemRarity rarity, int number)
    {
        LadderProgress.Raise(HighestNodeCompletedWithOnlyItemItemRarity, rarity, number);
        if (!HighestNodeCompletedWithOnlyItemItemRarityChampionBadlands.TryGetValue(season, out var records))
            HighestNodeCompletedWithOnlyItemItemRarityChampionBadlands[season] = records = [];
        LadderProgress.Raise(records, rarity, number);
    }

    /// <summary>
    /// The record across seasons is a single number and takes a plain maximum, so a lower node
    /// leaves it alone. The season's own record sits in a dictionary.
    /// </summary>
    internal void RaiseWithoutSkills(int season, int number)
    {
        HighestNodeCompletedWithoutActivatingSkills = Math.Max(HighestNodeCompletedWithoutActivatingSkills, number);
        LadderProgress.Raise(HighestNodeCompletedWithoutActivatingSkillsChampionBadlands, season, number);
    }
}
