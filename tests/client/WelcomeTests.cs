/*
 * Walks a new player through the gifts, offers and promo code that the first post brings, then
 * compares the player's state with the server's. The constructor sets up the post and unlocks the
 * needed dungeons, and the one test takes everything in the order in which the screens present it.
 * Read waits for a text to appear and settle, and TakeAll clears the rewards after each purchase
 * or code.
 */
using static SessionScene;
using Binder = View.Binder;

/// <summary>What waits for a new player on a server, taken by the screens alone.</summary>
public sealed class WelcomeTests : ServerScreenTests, IDisposable
{
    static Player Player => GameLogic.Binder.GameState.Player;
    static bool IsCelebrating => Binder.MenuSystem.IsMenuTypeInActiveStack(MenuType.CeremonyMenu);

    public WelcomeTests() : base(new() { FirstPost = PostCheats.Welcome })
    {
        // Switched on before the cheat command is sent.
        ConfigApp.IsForDevelopers = true;
        Do(new CmdCheatUnlockCampaignDungeons { UpToPrimaryCampaignNodeId = "C_D1_A2_N1", UpToFloor = 1 });
    }

    /// <summary>
    /// Naming IDisposable again on the class brings the framework's call here. The flag is static
    /// and would otherwise stay on for later tests. The plain Dispose call goes to the inherited
    /// method, not back to this one.
    /// </summary>
    void IDisposable.Dispose()
    {
        ConfigApp.IsForDevelopers = false;
        Dispose();
    }

    static void Read(string text)
    {
        Await(text);
        Person.Wait(0.5f);
    }

    /// <summary>Looks at all that is unpacked.</summary>
    static void TakeAll() => Until(() =>
    {
        // The condition also acts: each time it is asked, it closes an open ceremony, but not
        // during a transition.
        if (IsCelebrating && !Binder.MenuSystem.InTransition) Person.Press(Keys.Escape);
        return Player.Rewards.UnclaimedRewards.Count == 0 && Binder.NavHud.IsUndisturbed;
    });

    [Fact]
    public void All_of_it_can_be_taken_and_the_server_agrees()
    {
        Read("THANK YOU FOR PLAYING");
        Person.Click("Close");
        Until(() => IsCelebrating);
        Person.Press(Keys.Escape);
        Read("FRESH FROM THE FOREST");
        Person.Click("Buy");
        Read(Loca.ShopLimitedTimeOffer);
        Person.Click(Binder.MenuContentResources.GetSharedResource<RewardOfferPopupContent>().OkButton);
        // Awaited before TakeAll, which would end at once if the rewards had not arrived yet.
        Until(() => Player.ShopOffers.PurchasedProductPromotions.Count == 1);
        TakeAll();
        Person.Click("WORLD");
        Person.Click("Special offers");
        Read(Loca.SpecialPromotionsCellPointsRequired("300").ToUpperLoca());
        Person.Click(Loca.SpecialPromotionsCellPointsRequired("300").ToUpperLoca());
        Until(() => Player.ShopOffers.PurchasedProductPromotions.Count == 2);
        TakeAll();
        InsertPromoCodePopupContent.Open();
        Read(Loca.PopupPromoCodeDescription);
        Person.Wait(1);
        Person.Write(PostCheats.Code);
        Person.Click(Loca.UiPromptSubmit.ToUpperLoca());
        Until(() => IsCelebrating);
        TakeAll();
        AssertAgreement(m_peer);
    }
}
