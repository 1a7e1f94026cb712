/*
 * Starts a sign-in to the friends' network and closes by itself when that succeeds. OnPreShow
 * chooses the first text, OnShow starts Connect, and Connect waits for the outcome. After a
 * failure the popup stays with a reason and a button; both that button and success close it with
 * the caller's callback.
 */
using System.Collections;

namespace View;

/// <summary>Signs the player in to the network of his friends, and stays until that has ended.</summary>
public sealed class FacebookConnectPopupContent : MenuContent
{
    Text m_text;
    PrettyButton m_button;
    InputParameters m_inputParams;

    /// <param name="CompletionCallback">Called when the popup is done with.</param>
    public readonly record struct InputParameters(Action? CompletionCallback);

    static FacebookAdapter? Friends => App.Binder.FacebookAdapter;

    public static void Open(Action? done = null) => OpenPopup<FacebookConnectPopupContent>(new InputParameters(done));

    [Cheat("Debug", "Friends' network")]
    static void Try() => Open();

    protected override void OnPreShow(object? parameter)
    {
        // Without given parameters the default leaves the callback null.
        m_inputParams = parameter is InputParameters given ? given : default;
        // The button stays hidden while the sign-in is pending; Fail brings it back.
        if (Friends != null && Network.Binder.ConnectionMonitor.ConnectionOk) (m_text.Value, m_button.Object.ActiveSelf) = (Loca.UiStatusPendingConnection, false);
        else Fail(Loca.FriendsNetworkUnreachable);
    }

    protected override IEnumerator OnShow(object? parameter)
    {
        if (Friends != null) StartRoutine(Connect(Friends));
        yield break;
    }

    IEnumerator Connect(FacebookAdapter friends)
    {
        // Set by the callback passed to StartConnect. The loop below ends on login or failure, but
        // also waits out a running menu transition, so that Close does not fall into the middle of
        // one.
        var hasFailed = false;
        friends.StartConnect(() => hasFailed = true);
        while (!friends.LoggedIn && !hasFailed || MenuSystem.InTransition) yield return null;

        if (hasFailed) Fail(Loca.FriendsNetworkFailed);
        else Close(m_inputParams.CompletionCallback);
    }

    /// <summary>
    /// Text and button change together, so the player has a way out whenever a reason is shown.
    /// </summary>
    void Fail(string why) => (m_text.Value, m_button.Object.ActiveSelf) = (why, true);

    [Template("Assets/Menu/FacebookConnectPopupContent")]
    static SceneObject Layout() => Ui.Screen<FacebookConnectPopupContent>(screen =>
    [
        Ui.Popup(Loca.FriendsNetworkTitle, null,
            screen.m_text = Ui.Story().Wrapped().Aligned(Align.Center),
            screen.m_button = Ui.Button(Loca.UiPromptOk, () => screen.Close(screen.m_inputParams.CompletionCallback), Tone.Gold).OnEnter().Width(420)),
    ]);
}
