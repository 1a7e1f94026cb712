namespace GameLogic;

/// <summary>Who presents a carnival, and with which words.</summary>
public sealed class CarnivalHostTemplate
{
    public CarnivalHostId HostId { get; init; }

    /// <summary>The figure on the map.</summary>
    public string CharacterId { get; init; }
    public string Name { get; init; }
    public string Greetings { get; init; }
    public string EndBannerDescription { get; init; }
    public string EndBannerDescriptionUnclaimedReward { get; init; }
    public SpriteAtlasEntry EndBannerIcon { get; init; }
    public SpriteAtlasEntry EventCellIcon { get; init; }
}
