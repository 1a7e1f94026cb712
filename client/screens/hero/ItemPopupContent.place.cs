namespace View;

/// <summary>The place of the campaign where the item is found more often, and the way there.</summary>
partial class ItemPopupContent
{
    /// <summary>Who fights now cannot go elsewhere.</summary>
    void ShowPlace(ItemTemplate item)
    {
        var place = GameLogic.Binder.GameState.ActiveDungeon == null ? PlaceOf(item.Id) : null;
        m_place.Object.ActiveSelf = place != null;
        if (place == null) return;
        m_place.Text!.Value = Loca.ItemFeaturedDescription($"\"{place.GetName()}\"");
        m_place.Text.Sized(36, width: 820);
    }

    void OnGoToDungeonNodeClicked()
    {
        var item = InputParams.ItemId!;
        if (PlaceOf(item) is not { } place) return;

        Network.Binder.ClientTrackingSystem.SendEvent(TrackingEvent.CreateVisitDungeonClicked(item, Player.Characters.ActiveCharacter.ItemInventory.HasCollectedItem(item)));
        MapMenuContent.GoTo(place, TrackingEvent.TrackingNavigationSource.ItemPopup);
    }

    static CampaignDungeonNode? PlaceOf(string item) => Player.CampaignV2.GetHighestUnlockedNodeForFeaturedItem(item);
}
