namespace View;

/// <summary>The pass, with which each task of the carnival pays a second reward. It is shown only where it can be bought or is owned.</summary>
static class CarnivalPass
{
    static CarnivalInstance? Carnival => GameLogic.Binder.GameState.Player.Carnivals.CurrentCarnival;

    public static CarnivalRewardPassOfferInstance? Offer => Carnival?.RewardPassOffer is { } offer && (offer.Purchased || MenuHelpers.HasStore) ? offer : null;
    public static bool IsOwned => Offer is { Purchased: true };
    public static bool IsForSale => Offer is { Purchased: false } offer && MenuHelpers.GetPrice(offer.Iap) != "";

    public static void Buy(RectTransform beside)
    {
        if (IsOwned) InfoTooltip.Open(beside, Loca.CarnivalRewardPassTitle, Loca.ShopStatusPurchasedDescription);
        else if (Offer is { } offer) MenuHelpers.BuyForMoney(offer.Iap, Loca.CarnivalRewardPassTitle);
    }

    /// <summary>A picture in the carnival's own colours; null where it has none.</summary>
    public static Sprite? FindPicture(string name) => Carnival?.Theme is { } theme ? Sprites.FindSent(new(theme, name)) ?? Downloads?.GetSprite(theme, name) : null;

    static Network.TextureHttpRequest? Downloads => Network.Binder.TextureHttpRequest;

    /// <summary>A carnival can be newer than the game, and has its own colours when the player first opens it.</summary>
    public static void FetchPictures()
    {
        if (ServerSelection.OfflineSelected || Carnival?.Theme is not { Length: > 0 } theme) return;
        // Where pictures come one by one, whoever looks for one asks for it.
        if (App.Binder.DynamicConfig.KillSwitches.AddressableEnabled) Array.ForEach(Network.TextureHttpRequest.ThemeParts, static part => FindPicture(part));
        else if (Sprites.FindSent(new(theme, "pass")) == null && Downloads?.CheckCarnivalDownloaded(theme) == false) Downloads.AddThemeToDownload(theme);
    }

    /// <summary>They are on their way.</summary>
    public static bool AwaitsPictures => Downloads?.GetDownloadStatus() == Network.TextureHttpRequestDownloadStatus.Downloading;

    /// <summary>The server may invite to the carnival and its pass, and says with which words.</summary>
    public static PopupAnnouncement? Invitation => App.Binder.DynamicConfig.KillSwitches.CarnivalPopupEnabled ? GameLogic.Binder.GameState.Player.Inbox.GetPopupAnnouncementAtIndex(0) : null;

    /// <summary>Not before the player has seen that the carnival is in town, and not for a pass that he has. One without a pass invites, too.</summary>
    public static bool MayInvite => Carnival != null && (Offer == null || IsForSale) && !PlayerPreferences.BoolKeyExistsAndIsTrue(PlayerPreferencesBoolKey.NewCarnivalNotifier)
        && GameLogic.Binder.GameState.Player.CampaignV2.HasCompletedNode(App.Binder.DynamicConfig.UnlockUdi.CarnivalUnlockUdi);
}
