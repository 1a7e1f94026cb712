using Network;
using static SessionScene;
using Binder = View.Binder;

/// <summary>What waits for a new player on a server, taken by the screens alone.</summary>
public sealed class WelcomeTests : IDisposable
{
    readonly Peer m_peer = new() { FirstPost = PostCheats.Welcome };

    static Player Player => GameLogic.Binder.GameState.Player;
    static bool IsCelebrating => Binder.MenuSystem.IsMenuTypeInActiveStack(MenuType.CeremonyMenu);

    public WelcomeTests()
    {
        PlayerPreferences.DeleteAll();
        Screen.Resize(540, 960);
        ConfigApp.IsForDevelopers = true;
        Boot(m_peer.Entry);
        Host.Step();
        ViewContext.Start();
        Do(new CmdSkipTutorials());
        Do(new CmdCheatUnlockCampaignDungeons { UpToPrimaryCampaignNodeId = "C_D1_A2_N1", UpToFloor = 1 });
        PlayerPreferences.SetLong(PlayerPreferencesLongKey.JoinTournamentTimestamp, long.MaxValue / 2);
        Binder.NavHud.Show(NavHud.TAB_IDX_MAP);
    }

    public void Dispose()
    {
        ConfigApp.IsForDevelopers = false;
        Game.Stop();
        Input.Reset();
        RealGame.Forget();
        ServerSelection.SelectedServer = ConfigNetwork.OfflineServerEntry;
        m_peer.Dispose();
        PlayerPreferences.DeleteAll();
    }

    static void Do(BasePlayerCommand command) => Assert.True(GameLogic.Binder.PlayerCommandProcessor.Execute(command).IsOk);

    static void Await(string text)
    {
        try { Until(() => Person.Sees(text)); }
        catch (TimeoutException) { Assert.Fail($"Nobody ever sees \"{text}\". There is: {string.Join(" | ", Person.Reads())}"); }
        Person.Wait(0.5f);
    }

    /// <summary>Looks at all that is unpacked.</summary>
    static void TakeAll() => Until(() =>
    {
        if (IsCelebrating && !Binder.MenuSystem.InTransition) Person.Press(Keys.Escape);
        return Player.Rewards.UnclaimedRewards.Count == 0 && Binder.NavHud.IsUndisturbed;
    });

    [Fact]
    public void All_of_it_can_be_taken_and_the_server_agrees()
    {
        Await("THANK YOU FOR PLAYING");
        Person.Click("Close");
        Until(() => IsCelebrating);
        Person.Press(Keys.Escape);
        Await("FRESH FROM THE FOREST");
        Person.Click("Buy");
        Await(Loca.ShopLimitedTimeOffer);
        Person.Click(Binder.MenuContentResources.GetSharedResource<RewardOfferPopupContent>().OkButton);
        Until(() => Player.ShopOffers.PurchasedProductPromotions.Count == 1);
        TakeAll();
        Person.Click("WORLD");
        Person.Click("Special offers");
        Await(Loca.SpecialPromotionsCellPointsRequired("300"));
        Person.Click(Loca.SpecialPromotionsCellPointsRequired("300"));
        Until(() => Player.ShopOffers.PurchasedProductPromotions.Count == 2);
        TakeAll();
        InsertPromoCodePopupContent.Open();
        Await(Loca.PopupPromoCodePlaceholder);
        Person.Click(Loca.PopupPromoCodePlaceholder);
        Person.Write(PostCheats.Code);
        Person.Click(Loca.UiPromptSubmit);
        Until(() => IsCelebrating);
        TakeAll();

        Until(() => Network.Binder.PersistentConnection.UnconfirmedCount == 0);
        Assert.Empty(Network.Binder.MessageInterface.UserFacingErrorMessages);
        Assert.Equal(MsgPackUtils.GetBase64HashCodeMD5(m_peer.Accounts.Single().State.Player), MsgPackUtils.GetBase64HashCodeMD5(Player));
    }
}
