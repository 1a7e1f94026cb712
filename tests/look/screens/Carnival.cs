namespace Look;

static class CarnivalSamples
{
    [Sample(MenuContentType.CarnivalTasksPopupContent)]
    [Sample(MenuContentType.CarnivalShopPopupContent)]
    [Sample(MenuContentType.CarnivalInfoPopupContent)]
    static object? Open()
    {
        var player = GameLogic.Binder.GameState.Player;
        player.Carnivals.Unlocked = true;
        GameLogic.Binder.LteSystem.TryRefresh();
        if (player.Carnivals.CurrentCarnival == null) GameLogic.Binder.PlayerCommandProcessor.Execute(OfflineServer.StartCarnival(App.Binder.Time.ServerSynchronizedTime));
        player.Carnivals.CurrentCarnival!.Tasks[0].CompletionCostPaid = true;
        return null;
    }

    [Sample(MenuContentType.CollectLtePopupContent)]
    static object? Collect()
    {
        var player = GameLogic.Binder.GameState.Player;
        GameLogic.Binder.PlayerCommandProcessor.Execute(OfflineServer.StartCollectLte(App.Binder.Time.ServerSynchronizedTime));
        player.Resources.ResourceAmounts[player.CollectLtes.CurrentCollectLte!.ItemAResourceType] = 60;
        return null;
    }
}
