/*
 * Gives each title template an instance with matching tiers and achievements. Tiers are fitted
 * before Inject, and achievements that are still wanted keep their instances.
 */
namespace GameLogic;

/// <summary>Titles and achievements change with the tables, and keep what was earned.</summary>
partial class CmdInitializePlayer
{
    void InitializeTitles()
    {
        foreach (var (id, template) in ConfigTitles.TitleTemplates)
        {
            if (!Player.Titles.Instances.TryGetValue(id, out var title)) Player.Titles.Instances[id] = title = new() { Id = id };
            FitTiers(title.AchievementInstancesByTier, template.Tiers);
            // -1 stands below the first tier, so it is the lowest value allowed. With three tiers,
            // 5 becomes 2.
            title.UnlockedTier = Math.Clamp(title.UnlockedTier, -1, template.Tiers.Count - 1);
            title.Inject();
        }
    }

    static void FitTiers(List<List<AchievementInstance>> earned, List<TitleTemplate.Tier> tiers)
    {
        if (earned.Count > tiers.Count) earned.RemoveRange(tiers.Count, earned.Count - tiers.Count);
        while (earned.Count < tiers.Count) earned.Add([]);
        for (var tier = 0; tier < tiers.Count; tier++)
        {
            var wanted = tiers[tier].Achievements.ConvertAll(id => (short)id);
            // Only achievements no longer listed for this tier go; the loop below adds the missing
            // ones.
            earned[tier].RemoveAll(achievement => !wanted.Contains(achievement.Id));
            foreach (var id in wanted)
                if (!earned[tier].Exists(achievement => achievement.Id == id)) earned[tier].Add(new() { Id = id });
        }
    }
}
