/*
 * Starts the timed events, the carnival and the collecting one, and stocks them for their menus.
 * Open does the work for the carnival and may be called from other samples; Invitation adds the
 * store to it. The word of the gallery decides about the pass.
 */
namespace Look;

static class CarnivalSamples
{
    /// <summary>"./look Assets/Menu/CarnivalTasksPopupContent pass" shows it where the pass is sold, "owned" to who has it.</summary>
    [Sample(MenuContentType.CarnivalMapContent)]
    [Sample(MenuContentType.CarnivalTasksPopupContent)]
    [Sample(MenuContentType.CarnivalShopPopupContent)]
    [Sample(MenuContentType.CarnivalInfoPopupContent)]
    internal static object? Open()
    {
        var player = GameLogic.Binder.GameState.Player;
        player.Carnivals.Unlocked = true;
        GameLogic.Binder.LteSystem.TryRefresh();
        // Only when the refresh brought no carnival is one started by command, so the lines below
        // can count on having one.
        if (player.Carnivals.CurrentCarnival == null) GameLogic.Binder.PlayerCommandProcessor.Execute(OfflineServer.StartCarnival(App.Binder.Time.ServerSynchronizedTime));
        var carnival = player.Carnivals.CurrentCarnival!;
        carnival.Tasks[0].CompletionCostPaid = true;
        // One random source, begun with a fixed 1, serves both the rolling of the slots and the
        // making of the cards. The slots are all rolled before CreateCards runs, so changing that
        // order changes the wares.
        var (random, slots) = (new SynchronizedRandom(1), new ConfigCarnivalGlobalDynamic().VendorSlotTemplates.Values);
        carnival.ShopVendorCards = LteVendor.CreateCards([.. slots.Select(slot => LteVendor.RollSlot(slot, ResourceType.CarnivalTicket, 40, 2, random))], 1, player, App.Binder.StaticConfig, App.Binder.DynamicConfig, random);
        carnival.Theme = "CarnivalHalloween";
        if (Gallery.Word == "pass") ShopSamples.OpenStore();
        if (Gallery.Word == "owned") GameLogic.Binder.PlayerCommandProcessor.Execute(new SiCmdReceiveCarnivalRewardPass());
        return null;
    }

    /// <summary>Where the pass is sold; with the word "free", of a carnival without one.</summary>
    [Sample(MenuContentType.AnnouncementPopupContent)]
    [Sample(MenuContentType.AnnouncementBackPopupContent)]
    static object Invitation()
    {
        Open();
        ShopSamples.OpenStore();
        // The offer is taken away last, because it belongs to the carnival that Open has to
        // provide first.
        if (Gallery.Word == "free") GameLogic.Binder.GameState.Player.Carnivals.CurrentCarnival!.RewardPassOffer = null!;
        return PostCheats.Invitation;
    }

    [Sample(MenuContentType.CollectLtePopupContent)]
    static object? Collect()
    {
        var player = GameLogic.Binder.GameState.Player;
        GameLogic.Binder.PlayerCommandProcessor.Execute(OfflineServer.StartCollectLte(App.Binder.Time.ServerSynchronizedTime));
        // Which resource is collected is known only from the running event, so the command must
        // come before this.
        player.Resources.ResourceAmounts[player.CollectLtes.CurrentCollectLte!.ItemAResourceType] = 60;
        return null;
    }
}
