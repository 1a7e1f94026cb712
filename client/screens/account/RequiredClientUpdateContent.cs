/*
 * Offers a newer client in a popup: Open passes the configured address along as InputParameters,
 * OnPreShow keeps it, and the update button hands it to Web.Open.
 */
namespace View;

/// <summary>There is a newer game. The player can go on with this one, but not with everything.</summary>
public sealed class RequiredClientUpdateContent : MenuContent
{
    public readonly record struct InputParameters(string DownloadUrl);

    public string DownloadUrl { get; set; } = "";

    public static void Open() => OpenPopup<RequiredClientUpdateContent>(new InputParameters(ConfigTechShared.DownloadUrl));

    public override bool OnBackgroundOverlayClicked() => true;

    /// <summary>
    /// The button reads the property when it is pressed, not when Layout builds it, so the address
    /// set here is the one that counts.
    /// </summary>
    protected override void OnPreShow(object? parameter) => DownloadUrl = ((InputParameters)parameter!).DownloadUrl;

    [Template("Assets/Menu/RequiredClientUpdateContent")]
    static SceneObject Layout() => Ui.Screen<RequiredClientUpdateContent>(screen =>
    [
        Ui.Popup(Loca.UiPromptUpdate, null,
            Ui.Story(Loca.UpdateAvailable).Wrapped().Aligned(Align.Center),
            Ui.Row(24,
                Ui.Button(Loca.UiPromptLater, screen.Close).Grow(),
                Ui.Button(Loca.UiPromptUpdate, () => Web.Open(screen.DownloadUrl), Tone.Gold).OnEnter().Grow()).Wide()),
    ]);
}
