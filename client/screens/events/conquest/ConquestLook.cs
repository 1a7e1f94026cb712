/*
 * Tells the event screens how the conquest presents itself: title, picture, end, target screen and
 * the loot of a node. The values are read from the current conquest on each access, so nothing
 * here has to be refreshed. Without a conquest there is a general title and picture, and no end.
 */
namespace View;

/// <summary>The day's island with its three places.</summary>
sealed class ConquestLook : EventLook
{
    [LookOf(typeof(ConquestNode))] static ModeLook Make() => new ConquestLook();

    static ConquestInstance? Conquest => Player.Conquests.CurrentConquest;

    protected override int Order => 30;
    public override string Title => Conquest is { Title: { } title } ? ConfigLoca.Lookup(title) : Loca.ConquestTitle;
    public override SpriteAtlasEntry Picture => Conquest?.Snapshot ?? new("Map", "sprite_event_conquest");
    protected override string ChosenPicture => Conquest == null ? "" : Dc.ConfigRemoteAssets.ConquestThumbnailKey;
    public override MenuContentType Screen => MenuContentType.ConquestMapContent;
    public override ITimedMode Mode => Player.Conquests;
    public override long? End => Conquest?.EndTimeEpoch;
    public override bool Calls => MenuHelpers.ShouldNotifyConquest();

    public override bool HasPassingPlaces => true;
    /// <summary>
    /// The texts are the same for each node; only the resource differs, as it is the node's own
    /// prize.
    /// </summary>
    public override (ResourceType Type, string Title, string Text)? DescribeLoot(DungeonNode node) =>
        (node.Prize, Loca.DungeonLootFeaturedResourceTitle, Loca.DungeonLootFeaturedResourceDescription);
}
