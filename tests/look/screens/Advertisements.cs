using Binder = View.Binder;

namespace Look;

/// <summary>What a player sees where somebody brings advertisements. Each is a dark second.</summary>
[Hall("Interface")]
static class AdvertisementSamples
{
    /// <summary>"./look advertisement" shows the box that a monster has left, "offer" what is said of it, "dark" an advertisement that does not answer, "double" a chest that can be had twice, and "revive" a hunter who has fallen.</summary>
    [Exhibit("advertisement")]
    static float Show()
    {
        var advertiser = new Advertiser { NeverAnswers = Gallery.Word == "dark" };
        Screens.Begin();
        Outside.Advertiser = advertiser;
        var player = GameLogic.Binder.GameState.Player;
        player.Tutorials.TutorialNodes[0].CompletionCount = 1;
        player.CampaignV2.GetNode("C_D1_A1_N1")!.CompletionCount = 1;
        App.Binder.AdsSystem.Initialize(player.Id);
        if (Gallery.Word == "revive") return Fall(player);
        if (Gallery.Word == "double")
        {
            AnnouncementSystem.Celebrate(new(new()
            {
                Source = RewardSourceType.GoodieChest, CurrentState = RewardState.Unlocked,
                Contents = [new() { Category = RewardCategory.Resource, Id = "Gem", Amount = 25 }, new() { Category = RewardCategory.Resource, Id = "Coin", Amount = 500 }],
            }) { OfferDoubleReward = true, SkipHighlighting = true });
            return 3;
        }
        App.Binder.AdsSystem.TryActivatePlacement(AdPlacement.TaskPanelMysteryBox);
        Binder.NavHud.Show(NavHud.TAB_IDX_MAP);
        Binder.MenuContentResources.GetSharedResource<MapMenuContent>().ShowWorldTab();
        if (Gallery.Word == "offer") MysteryBox.Offer((RectTransform)Binder.NavHud.Transform);
        if (Gallery.Word != "dark") return 1.5f;

        FullscreenAdMenu.Open(new(TrackingEvent.AdType.RewardedVideo, AdPlacement.TaskPanelMysteryBox));
        return 6;
    }

    /// <summary>Only a server gives lives for advertisements.</summary>
    static float Fall(Player player)
    {
        player.Survivals.Unlocked = true;
        for (var i = 0; i < 200 && player.Survivals.CurrentSurvival == null; i++) Window.StepUnseen(1 / 30f);
        RunShow.StartRun(player.Survivals.CurrentSurvival!.GetNode(1));
        var state = GameLogic.Binder.GameState;
        while (state.ActiveDungeon is not { CurrentGameplayState: GameplayState.ACTION }) Window.StepUnseen(1 / 30f);
        ShopSamples.OpenStore();
        CmdKillCharacter.ExecuteStatic(state.ActiveDungeon.PlayerCharacter, null!, critted: false, instantDestruction: false, DamageSource.NONE);
        return 8;
    }
}
