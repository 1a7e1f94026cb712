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
        if (PlaceOf(InputParams.ItemId!) is { } place) MapMenuContent.GoTo(place);
    }

    static CampaignDungeonNode? PlaceOf(string item) => Player.CampaignV2.GetHighestUnlockedNodeForFeaturedItem(item);
}
