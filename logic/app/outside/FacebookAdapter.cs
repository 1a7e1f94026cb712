using System.Collections;
using Engine;

namespace App;

static partial class Binder
{
    /// <summary>Null where nobody can be signed in.</summary>
    public static FacebookAdapter FacebookAdapter { get; set; }
}

/// <summary>Tells the server who the player is in the network of his friends, so that it can show them to him.</summary>
public sealed class FacebookAdapter : Component
{
    Routine m_connectRoutine;

    static ISignIn Friends => Outside.Friends;

    public bool LoggedIn => Friends.UserId != null;

    /// <summary>Asks whoever is not signed in yet. A new attempt takes the place of the last one.</summary>
    /// <param name="failed">Also when the player did not want to.</param>
    public void StartConnect(Action? failed = null)
    {
        StopRoutine(m_connectRoutine);
        m_connectRoutine = StartRoutine(Connect(failed));
    }

    public void Logout()
    {
        if (LoggedIn) Friends.SignOut();
    }

    protected override void OnCreate()
    {
        if (LoggedIn) StartConnect();
    }

    IEnumerator Connect(Action? failed)
    {
        bool? isSignedIn = null;
        Friends.SignIn(asksPlayer: !LoggedIn, (answer, problem) =>
        {
            isSignedIn = answer;
            if (answer) return;

            if (problem == null) Binder.Log.Debug("[Facebook] Cancelled login process");
            else Binder.Log.Error($"[Facebook] Error in login: {problem}");
        });
        while (isSignedIn == null) yield return null;

        string? token = null;
        if (isSignedIn == true)
        {
            Friends.RequestToken(received => token = received ?? "");
            while (token == null) yield return null;
        }
        if (!string.IsNullOrEmpty(token) && long.TryParse(Friends.UserId, out var id))
            Network.Binder.MessageInterface.SendMessage(new RefreshFacebookDataRequest { FacebookId = id, AccessToken = token });
        else failed?.Invoke();
    }
}
