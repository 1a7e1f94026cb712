/*
 * Describes the carnival as an event: its title, picture, end, screens and signs of news. Picture
 * and end are read from the current carnival at each access, so they follow it when it comes or
 * goes. Without a carnival the picture falls back to a fixed map sprite and the end is null.
 */
namespace View;

/// <summary>The carnival, with tasks for the whole campaign and no places of its own.</summary>
sealed class CarnivalLook : EventLook
{
    [LookOf] static ModeLook Make() => new CarnivalLook();

    static CarnivalInstance? Carnival => Player.Carnivals.CurrentCarnival;

    protected override int Order => 10;
    public override string Title => Loca.CarnivalTitle;
    public override SpriteAtlasEntry Picture => Carnival?.HostTemplate.EventCellIcon ?? new("Map", "sprite_event_carnival");
    public override AudioSourceType ClickSound => AudioSourceType.SfxUi_ButtonTab;
    protected override string ChosenPicture => Dc.ConfigRemoteAssets.CarnivalThumbnailKey;
    public override MenuContentType Screen => MenuContentType.CarnivalTasksPopupContent;
    /// <summary>
    /// Opens the same screen that Screen names, so the two have to be changed together.
    /// </summary>
    public override Action? Enter => CarnivalTasksPopupContent.Open;
    public override Action? Invite => CarnivalInfoPopupContent.Open;
    public override ITimedMode Mode => Player.Carnivals;
    public override long? End => Carnival?.EndTimeEpoch;
    protected override int? FindAnnounced(LteSystem events) => events.GetAvailableCarnivalNumberOrNull();
    protected override PlayerPreferencesBoolKey? News => PlayerPreferencesBoolKey.NewCarnivalNotifier;
    public override bool Calls => MenuHelpers.ShouldNotifyCarnival();
}
