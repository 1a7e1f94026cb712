/*
 * Describes the collection event for its card, reading title, picture and end from the current
 * collection at each access, so nothing is stored that could go stale.
 */
namespace View;

/// <summary>A festival whose things are found wherever one fights.</summary>
sealed class CollectLteLook : EventLook
{
    [LookOf] static ModeLook Make() => new CollectLteLook();

    static CollectLteInstance? Festival => Player.CollectLtes.CurrentCollectLte;

    protected override int Order => 20;
    /// <summary>
    /// The card can be offered while a collection is only announced, hence the fallbacks here and
    /// in Picture.
    /// </summary>
    public override string Title => Festival?.GetTitleLoca() ?? Loca.ComingSoon;
    public override SpriteAtlasEntry Picture => Festival?.HomeCardSprite ?? ConfigCollectLte.DefaultHomeCardSprite;
    public override AudioSourceType ClickSound => AudioSourceType.SfxUi_ButtonTab;
    public override MenuContentType Screen => MenuContentType.CollectLtePopupContent;
    public override Action? Enter => CollectLtePopupContent.Open;
    public override ITimedMode Mode => Player.CollectLtes;
    /// <summary>
    /// This also decides whether the event counts as running: EventLook.IsRunning is true as long
    /// as it is not null.
    /// </summary>
    public override long? End => Festival?.EndTimeEpoch;
    protected override int? FindAnnounced(LteSystem events) => events.GetAvailableCollectLteNumberOrNull();
    protected override PlayerPreferencesBoolKey? News => PlayerPreferencesBoolKey.NewCollectLteNotifier;
    public override bool Calls => MenuHelpers.ShouldNotifyCollectLte();
}
