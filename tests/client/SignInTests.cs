/*
 * Checks the two kinds of accounts outside the game: the friends network and the account shown in
 * the settings. The constructor puts a visitor in place of the network, and his Identity decides
 * whether signing in succeeds. Callbacks and events are counted, so that an answer given twice is
 * noticed as well as one that is missing.
 */
using Network;
using Binder = View.Binder;

/// <summary>What the player sees of his accounts outside the game.</summary>
public sealed class SignInTests : ScreenTests
{
    readonly Visitor m_friends = new();

    public SignInTests()
    {
        Outside.Friends = m_friends;
        App.Binder.FacebookAdapter = new SceneObject("Friends").Add<FacebookAdapter>();
    }

    [Fact]
    public void Who_does_not_sign_in_to_his_friends_network_reads_so_and_who_does_goes_on()
    {
        // Counts the endings of both attempts. The refused one must call back too, so the total is
        // 2 after the successful one.
        var endings = 0;
        FacebookConnectPopupContent.Open(() => endings++);
        Person.Wait(1);
        Assert.True(Person.Sees("We apologize!"));
        Person.Click("OK");
        Person.Wait(0.5f);

        m_friends.Identity = "12";
        FacebookConnectPopupContent.Open(() => endings++);
        Person.Wait(1);
        Assert.Equal((2, 0), (endings, Binder.MenuSystem.GetActiveMenuStackSize()));
    }

    [Fact]
    public void The_settings_offer_only_an_account_that_there_is_and_ask_before_it_is_left()
    {
        PreferencesPopupContent.Open();
        Person.Wait(0.5f);
        Assert.False(Person.Sees("Ann (test)") || Person.Sees("ACCOUNT SUPPORT"));
        App.Binder.SocialSystem = new App.Social.TestSocialSystem("Ann");
        ServerSelection.SelectedServer = ConfigNetwork.LocalHostEntry;
        // The settings are already open, so the event is what tells them of the new account and
        // server.
        App.Binder.EventBus.SocialSystemStateChanged(App.Social.SocialSystemState.Undefined);
        Person.Wait(0.2f);
        Person.Click("Account info");
        Assert.True(Person.Sees(Loca.AccountSupportInfoButtonDescription));
        Person.Press(Keys.Escape);
        Person.Wait(0.5f);

        // Only YES may raise the event: the count is still 0 after NO and exactly 1 at the end.
        var left = 0;
        App.Binder.EventBus.OnDisconnectSocialSystem += () => left++;
        Person.Click("Ann (test)");
        Person.Wait(0.5f);
        Person.Click("NO");
        Person.Wait(0.5f);
        Assert.Equal(0, left);
        Person.Click("Ann (test)");
        Person.Wait(0.5f);
        ServerSelection.SelectedServer = ConfigNetwork.OfflineServerEntry;
        Person.Click("YES");
        Person.Wait(0.5f);
        Assert.Equal(1, left);
    }
}
