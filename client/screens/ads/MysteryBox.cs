using static App.TrackingEvent;

namespace View;

/// <summary>Something that a beaten monster has left: it opens for whoever watches an advertisement, and pays a little to whoever does not.</summary>
static class MysteryBox
{
    const AdPlacement Placement = AdPlacement.TaskPanelMysteryBox;

    public static bool IsThere => App.Binder.AdsSystem.IsAdReady(Placement);

    /// <param name="icon">What was touched; what the player gets flies from there.</param>
    public static void Offer(RectTransform icon)
    {
        if (Binder.MenuSystem.InTransition || !GameLogic.Binder.GameState.Player.AdMetadata.PreparedAdRewards.TryGetValue(Placement, out var prepared)) return;

        var reward = prepared.GetTrackingRewardType(App.Binder.StaticConfig);
        RewardPopupContent.Open(new()
        {
            Title = Loca.ShopMysteryBoxName, Text = Loca.ShopMysteryBoxDescription, ShopPaymentType = ShopPaymentType.Ad, Icon = MenuHelpers.GetIconSpriteForRewardBluePrint(prepared),
            OkCallback = () => FullscreenAdMenu.Open(new(AdType.RewardedVideo, Placement, reward)),
            CancelCallback = () =>
            {
                if (FullscreenAdMenu.TryOpenInstead()) return;

                GiveConsolation(Placement, icon);
                FullscreenAdMenu.Report(AdViewAction.Decline, Placement, reward, AdType.RewardedVideo);
            },
        });
    }

    /// <summary>Gives what there is for whoever has not watched.</summary>
    internal static void GiveConsolation(AdPlacement placement, RectTransform from)
    {
        var result = GameLogic.Binder.PlayerCommandProcessor.Execute(new CmdDeclineAdView { Placement = placement }, customValidationHandling: true);
        if (!result.IsOk) Binder.Log.Error("Failed to generate rewards for declining ad view");
        else MenuHelpers.VisualizeRewardCollection(result.MutateResult as Reward, ignoreChestType: true, from.Middle, fromMenu: true);
    }
}
