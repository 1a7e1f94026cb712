/*
 * Loads the achievement templates once and rekeys them from AchievementId to short; GetTemplate
 * throws KeyNotFoundException for an id without one.
 */
namespace App;

/// <summary>What the player can achieve: content/World/Achievements.json.</summary>
public static class ConfigAchievements
{
    public static readonly Dictionary<short, AchievementTemplate> AchievementTemplates =
        ContentJson.Load<Dictionary<AchievementId, AchievementTemplate>>("World/Achievements").ToDictionary(entry => (short)entry.Key, entry => entry.Value);

    public static AchievementTemplate GetTemplate(short id) => AchievementTemplates[id];
}
