namespace View;

// Letters from the developers, and what they bring.
partial class AnnouncementSystem
{
    static DynamicConfiguration Dc => App.Binder.DynamicConfig;

    /// <summary>For letters without a picture.</summary>
    static Sprite Logo => Sprites.Find(App.Binder.LocaSystem?.ActiveLanguage is LanguageCodes.ChineseSimplified or LanguageCodes.ChineseTraditional ? "splash_logo_cn" : "splash_logo");

    [Announcement(AnnouncementLayer.Menu, 7)]
    static bool DeveloperMessageAnnouncement()
    {
        if (!InboxPopupContent.IsUnlocked) return false;
        if (ExecuteSent<SiCmdReceiveDeveloperMessage>(out _)) return true;
        if (Player.Inbox.GetFirstDeveloperMessagePendingBannerAnnouncement() is { } letter) return ShowLetter(letter);

        return FindUnclaimed(RewardSourceType.DeveloperMessage) is { } gift && Celebrate(new(gift) { ForceHighlightAllRewardEntries = true }, closeTop: true);
    }

    /// <summary>Whoever closes the banner has his gifts at once; whoever wants to read more finds them in the letter.</summary>
    static bool ShowLetter(DeveloperMessage letter) => ShowBanner(new()
    {
        Title = letter.LocalizedTitle.ToUpperLoca(), Description = string.IsNullOrEmpty(letter.LocalizedTextShort) ? letter.LocalizedText : letter.LocalizedTextShort,
        ShieldSprite = Sprites.FindSent(letter.ImageSprite) ?? Logo, AvatarId = letter.FindAvatarId(App.Binder.StaticConfig), ItemId = letter.FindItemId(App.Binder.StaticConfig),
        VisualizedRewardBlueprints = letter.FindRewards(App.Binder.StaticConfig, Dc),
        OnShowCallback = () => InboxPopupContent.Inspect(letter),
        ReadMoreCallback = () => InboxPopupContent.Open(letter),
        HideCallback = wantsMore =>
        {
            // One that could not be shown must not come again and again.
            InboxPopupContent.Inspect(letter);
            if (!wantsMore && letter.HasUnclaimedRewards) InboxPopupContent.Claim(letter);
        },
    }, MenuType.CustomPopupMenu);
}
