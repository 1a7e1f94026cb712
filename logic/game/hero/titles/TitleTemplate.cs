namespace GameLogic;

/// <summary>A distinction that is earned tier by tier.</summary>
public partial class TitleTemplate
{
    public List<Tier> Tiers { get; init; }

    /// <summary>Shows what was earned, and gives nothing more.</summary>
    public bool IsLegacy { get; init; }

    public class Tier
    {
        [TextKey] public string Name { get; init; }
        public SpriteAtlasEntry Icon { get; init; }

        /// <summary>What must be achieved for it.</summary>
        public List<AchievementId> Achievements { get; init; }

        public string NameLoca => ConfigLoca.Lookup(Name);
    }
}
