/*
 * Builds the parameters for small popups and tooltips that need nothing from the player. Each
 * method returns a new object, which the menu in its attribute is opened with. The texts are
 * borrowed from other places of the game, so the tooltip about health speaks of quitting; only
 * their look matters here.
 */
namespace Look;

static class CommonSamples
{
    [Sample(MenuContentType.YesNoPopupContent)]
    static object Question() => new YesNoPopupContent.InputParameters
    {
        TitleText = Loca.UiPromptQuit, DescriptionText = Loca.UiPromptQuitDescription, LeftButtonText = Loca.UiPromptNo, RightButtonText = Loca.UiPromptYes,
    };

    [Sample(MenuContentType.InfoTooltip)]
    static object Info() => new InfoTooltip.InputParameters
    {
        Title = Loca.StatOverallHealthTitle, Text = Loca.UiPromptQuitDescription, CornerText = "120", CornerSprite = Sprites.Find("icon_stat_health"),
    };

    [Sample(MenuContentType.StoryPopup)]
    static object Story() => new StoryPopup.InputParameters(Loca.ItemMystery, Loca.ResourceMissingActionUseKey, Sprites.Find("icon_mini_logo_adventure"));

    /// <summary>
    /// The key for not showing it again is borrowed too, from a preference of the developers.
    /// </summary>
    [Sample(MenuContentType.ConfirmationPopupContent)]
    static object Confirmation() => new ConfirmationPopupContent.InputParameters
    {
        Title = Loca.UiPromptConfirm, Description = Loca.UiPromptQuitDescription, ButtonText = Loca.UiPromptOk, DontShowAgainPreferencesKey = PlayerPreferencesBoolKey.DevDebugLoca,
    };

    [Sample(MenuContentType.ErrorPopupContent)]
    static object Error() => new ErrorPopupContent.InputParameters { Error = UserFacingError.SessionError_CommandAckFailed, RequiresRestart = true };

    /// <summary>
    /// The closed farm is told by a node that stands for itself, so no dungeon has to be run: it
    /// carries 1250 coins and a bonus of 90.
    /// </summary>
    [Sample(MenuContentType.FarmClosedCeremony)]
    static object Farm()
    {
        var node = new EventDungeonNode { FarmDungeonParameters = new() { ResourceType = ResourceType.Coin, ResourcesCollected = 1250, BonusResourcesCollected = 90 } };
        return new FarmClosedCeremony.InputParameters(node, 95);
    }

    [Sample(MenuContentType.ConfirmationTooltip)]
    static object Price() => new ConfirmationTooltip.InputParameters { Description = Loca.TalentReplaceDescription, OkButtonText = Loca.UiPromptOk, Cost = new(ResourceType.Gem, 120) };

    /// <summary>
    /// This one has two titles with a text each, and the remaining time is a fixed text that does
    /// not count down.
    /// </summary>
    [Sample(MenuContentType.InfoRegenBonusTooltip)]
    static object Keys() => new InfoRegenBonusTooltip.InputParameters
    {
        Title = Loca.ResourceTypeKeyNamePlural, Text = Loca.ResourceMissingActionUseKey, Title2 = Loca.UiStatusResuming, Text2 = Loca.ItemMystery, TextCooldown = "12min",
    };
}
