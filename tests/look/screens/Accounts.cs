using Network;
using static Network.SessionService;

namespace Look;

/// <summary>What stands between a player and his server.</summary>
[Hall("Interface")]
static class Accounts
{
    [Sample(MenuContentType.AccountRestorationPopupContent)]
    static object Restoration() => new AccountRestorationPopupContent.InputParameters(new(new() { Name = "Sir <b>Bob", Rank = 27 }, null), new());

    [Sample(MenuContentType.RequiredClientUpdateContent)]
    static object Update() => new RequiredClientUpdateContent.InputParameters(ConfigTechShared.DownloadUrl);

    /// <summary>Why a player is not let in: `./look start-prompt ban`, `update` or `error`; and what a developer is asked before he is: `server`.</summary>
    [Exhibit("start-prompt")]
    static float Prompt()
    {
        Screens.Begin();
        TitleScene.Build();
        var splash = Splash.Show();
        splash.Cover();
        if (Gallery.Word == "server")
        {
            ConfigApp.IsForDevelopers = true;
            PlayerPreferences.DeleteKey(PlayerPreferencesStringKey.DevServerId);
            ServerSelection.Initialize(null);
            splash.Begin();
            return 2;
        }
        var session = new SceneObject("Session").Add<SessionService>();
        (session.Status, session.LoginError) = Gallery.Word switch
        {
            "ban" => (SessionStatus.Banned, default),
            "update" => (SessionStatus.UpdateRequired, default),
            _ => (SessionStatus.Failed, UserFacingError.ServerError_Maintenance),
        };
        splash.ShowSession(session);
        return 1;
    }
}
