/*
 * Passes the player's name, window requests and deep links to the community service.
 * InitializeWithUser signs in without asking the player and, on success, sends his name; a rename
 * event sends it again later. Each of these goes through Send, which forwards a report only while
 * the shared sign-in has a user id. A request that comes too early is logged as an error and
 * dropped, not kept for later.
 */
using Engine;

namespace App;

static partial class Binder
{
    /// <summary>Null where the players have no meeting place outside the game.</summary>
    public static KTPlayService KTPlayService { get; set; }
}

/// <summary>Where players meet outside the game, everybody has the name that he has in it.</summary>
public sealed class KTPlayService : Component
{
    public enum KTPlayInterstitialPlacement { TaskPanel = 0, Autoplay = 1 }

    static ISignIn Community => Outside.Community;

    public void InitializeWithUser(string userId, string userName)
    {
        // A session that is already there is kept, and userName is then not sent from here.
        if (Community.UserId != null) Binder.Log.Debug("Already logged into KTPlay, nothing to do");
        else
            Community.SignIn(asksPlayer: false, (isSignedIn, problem) =>
            {
                // UpdateProfile goes through Send, which checks UserId again, so the id must be
                // set by the time this answer comes.
                if (isSignedIn) UpdateProfile(userName);
                else Binder.Log.Error($"Failed to log into KTPlay with ID {userId}, error is {problem}");
            });
    }

    public void UpdateProfile(string userName) => Send("KTPlay is not logged in", "nickname", userName);
    public void OpenCommunityWindow() => Send("Cannot open Community window: KTPlay is not logged in", "window", null);
    public void OnDeepLinkClicked(string deepLinkId) => Send("Cannot open Community window: KTPlay is not logged in", "link", deepLinkId);

    /// <summary>What the community calls the places where it may show something.</summary>
    public static string GetStringIdentifier(KTPlayInterstitialPlacement placement) => placement switch
    {
        KTPlayInterstitialPlacement.TaskPanel => "zyvktaskpaneliam",
        KTPlayInterstitialPlacement.Autoplay => "zyvkautoplayiam",
        _ => throw new NotImplementedException($"{placement}"),
    };

    protected override void OnEnable() => Hear(OnPlayerRenamed, GameLogic.On.PlayerRenamed);

    /// <summary>
    /// The name is read from the game state when the event arrives.
    /// </summary>
    void OnPlayerRenamed() => UpdateProfile(GameLogic.Binder.GameState.Player.Name);

    static void Send(string refusal, string what, string? value)
    {
        if (Community.UserId == null) Binder.Log.Error(refusal);
        else Outside.Report(Service.Community, what, ("value", value));
    }
}
