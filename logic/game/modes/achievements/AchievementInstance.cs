/*
 * Keeps what is saved of one achievement, its id and whether it is completed, and joins it to its
 * template. Inject must run before CanBeCompleted, which reads the template.
 */
using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class AchievementInstance : INamesContent
{
    [Key(0)] public short Id { get; set; }
    [Key(1)] public bool Completed { get; set; }

    public AchievementTemplate Template { get; private set; }

    /// <summary>A title that is only shown any more has achievements that nobody completes.</summary>
    public bool IsLegacy { get; private set; }

    public bool IsKnown(StaticConfiguration sc, DynamicConfiguration dc) => ConfigAchievements.AchievementTemplates.ContainsKey(Id);

    public void Inject(bool isLegacy)
    {
        Template = ConfigAchievements.GetTemplate(Id);
        IsLegacy = isLegacy;
    }

    /// <summary>
    /// Progress is rounded down, so only a full 100 passes: 199 of 200 gives 99 and is refused.
    /// </summary>
    public bool CanBeCompleted(PlayerState state, StaticConfiguration sc, long now) =>
        !IsLegacy && !Completed && Template.GetProgressNormalized0100(state, sc, now) > 99;
}
