namespace Look;

static class QuestSamples
{
    /// <summary>One that is open and one that is done. "./look Assets/Menu/QuestsPopupContent won" shows the first to claim.</summary>
    [Sample(MenuContentType.QuestsPopupContent)]
    static object? InEachState()
    {
        var player = GameLogic.Binder.GameState.Player;
        player.Quests.QuestInstances = [.. new[] { false, true }.Select(static done => new QuestInstance { QuestId = QuestId.Quest001, Completed = done })];
        if (Gallery.Word == "won") player.CampaignV2.GetNode("C_D1_A2_N7")!.CompletionCount = 1;
        return null;
    }
}
