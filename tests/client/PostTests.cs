/*
 * Sends server commands straight into the game and checks what the player sees and what he owns
 * afterwards. The constructor first completes the nodes that letters and purchase popups depend
 * on, then opens the map and lets it settle. Send hands a command over, waiting lets the game act
 * on it, and TakeAll clears the celebration so that the next step meets a free screen. Gems are
 * compared with an amount read beforehand, which shows a gift that is lost or given twice.
 */
using Binder = View.Binder;

/// <summary>Letters, codes and whatever else comes from a server without being asked for.</summary>
public sealed class PostTests : ScreenTests
{
    public PostTests()
    {
        Player.Tutorials.TutorialNodes[0].CompletionCount = 1;
        // Which nodes unlock these popups is read from the configuration, and a node that does not
        // exist would fail here.
        foreach (var place in new[] { App.Binder.DynamicConfig.UnlockUdi.DeveloperMessageUnlockUdi, App.Binder.DynamicConfig.UnlockUdi.IapPopupUnlockUdi }) Player.CampaignV2.GetNode(place)!.CompletionCount = 1;
        Binder.NavHud.Show(NavHud.TAB_IDX_MAP);
        Person.Wait(1);
    }

    long Gems => Player.Resources.GetResourceAmount(ResourceType.Gem);
    static bool IsCelebrating => Binder.MenuSystem.IsMenuTypeInActiveStack(MenuType.CeremonyMenu);

    static void Send(ServerInitiatedPlayerCommand command) => IapService.GrantRewards(command);

    static List<RewardBlueprint> Some(int gems) => [new RewardBlueprintFixedResource { ResourceType = ShopCardConfigResourceType.Gem, Amount = gems }];

    /// <summary>
    /// Every call makes a new LinkId, so a repeated letter has to be the same object sent again.
    /// </summary>
    static SiCmdReceiveDeveloperMessage Letter(string title, string pet = "") => new()
    {
        LinkId = Guid.NewGuid(), DeveloperMessage = new() { ShowBannerPopup = true, LocalizedTitle = title, LocalizedText = "Read me", AvatarId = pet, RewardBlueprints = Some(40) },
    };

    /// <summary>
    /// Presses Escape until the ceremony has left the menu stack. The limit of 20 tries keeps a
    /// stuck ceremony from hanging the run; the caller's own checks then have to show it. Without a
    /// ceremony this merely waits a second.
    /// </summary>
    static void TakeAll()
    {
        for (var i = 0; i < 20 && IsCelebrating; i++)
        {
            Person.Press(Keys.Escape);
            Person.Wait(0.5f);
        }
        Person.Wait(1);
    }

    [Fact]
    public void A_gift_in_a_letter_is_given_once_however_often_it_is_sent_and_wherever_it_is_taken()
    {
        var (before, first) = (Gems, Letter("First", pet: "Pet003_x"));
        Send(first);
        Person.Wait(2);
        Assert.True(Person.Sees("FIRST"));
        Person.Click("Close");
        Person.Wait(1);
        Assert.True(IsCelebrating);
        TakeAll();
        Send(first);
        Send(Letter("Second", pet: "A pet of tomorrow"));
        Person.Wait(2);
        Person.Click("READ MORE");
        Person.Wait(1);
        // The repeated first letter has added neither gems nor a message, and the second is in the
        // inbox but not yet claimed: 40 gems more, two letters.
        Assert.Equal((before + 40, 2), (Gems, Player.Inbox.DeveloperMessages.Count));

        Person.Click("CLAIM");
        Person.Wait(1);
        TakeAll();
        // Both letters carry 40 gems, so one gift each makes 80.
        Assert.Equal(before + 80, Gems);
        Assert.True(Person.Sees(Loca.UiStatusRewardsClaimed) && !Person.Sees("CLAIM"));
        Person.Click("INBOX");
        Assert.True(Person.Sees("First") && Person.Sees("Second"));
    }

    [Fact]
    public void A_code_gives_once_and_tells_why_another_does_not()
    {
        var now = App.Binder.Time.ServerSynchronizedTime;
        // One code that works, one whose end passed a second ago, one without rewards, and one
        // that is withdrawn again below by its id.
        foreach (var code in new PromoCode[]
        {
            new() { PromotionId = "1", PromoKey = "GOOD", TimestampEnd = now + 600, RewardBlueprints = Some(30) }, new() { PromotionId = "2", PromoKey = "LATE", TimestampEnd = now - 1, RewardBlueprints = Some(30) },
            new() { PromotionId = "3", PromoKey = "EMPTY", TimestampEnd = now + 600 }, new() { PromotionId = "4", PromoKey = "GONE", TimestampEnd = now + 600, RewardBlueprints = Some(30) },
        }) Send(new SiCmdReceivePromoCode { LinkId = Guid.NewGuid(), PromoCode = code });
        Send(new SiCmdRemovePromoCode { LinkId = Guid.NewGuid(), PromoId = "4" });
        var before = Gems;
        // The order matters: GOOD can only be refused as claimed after " GOOD " has been accepted.
        // Blanks around a code are ignored but small letters are not, and a withdrawn code gets
        // the same answer as an unknown one.
        foreach (var (code, answer) in new[]
        {
            ("good", Loca.PromoCodeRedeemErrorInvalid), ("LATE", Loca.PromoCodeRedeemErrorExpired), ("EMPTY", Loca.PromoCodeRedeemErrorRewards), ("GONE", Loca.PromoCodeRedeemErrorInvalid),
            (" GOOD ", ""), ("GOOD", Loca.PromoCodeRedeemErrorClaimed),
        })
        {
            InsertPromoCodePopupContent.Open();
            Person.Wait(1);
            Person.Write(code);
            Person.Click(Loca.UiPromptSubmit.ToUpperLoca());
            Person.Wait(1);
            // A celebration has to appear for the accepted code and must not appear for a refused
            // one.
            Assert.Equal(answer == "", IsCelebrating);
            Assert.True(answer == "" || Person.Sees(answer), $"\"{code}\" is not told \"{answer}\".");
            TakeAll();
            // A refusal leaves the popup standing. After a success there is no such button to look
            // for, and Click throws when it finds nothing.
            if (answer != "") Person.Click("Close");
            Person.Wait(1);
        }
        Assert.Equal(before + 30, Gems);
    }

    [Fact]
    public void What_is_taken_back_is_gone_and_a_faulty_gift_does_not_hold_up_the_next_for_long()
    {
        Player.Resources.ResourceAmounts[ResourceType.Gem] = 500;
        Send(new SiCmdRemoveResource { LinkId = Guid.NewGuid(), Resource = new(ResourceType.Gem, 200) });
        // This command brings no rewards at all and is the faulty one; it has to leave exactly one
        // fault behind.
        Send(new SiCmdReceiveExternalRewards { LinkId = Guid.NewGuid() });
        Person.Wait(2);
        // 500 gems less 200 leave 300, so the removal went through in spite of the fault beside
        // it.
        Assert.Equal((300L, 1), (Gems, Faults.Take().Length));
        Send(new SiCmdReceiveExternalRewards { LinkId = Guid.NewGuid(), Rewards = [new() { Source = RewardSourceType.AdminTool, Contents = [new() { Category = RewardCategory.Resource, Id = "Gem", Amount = 5 }] }] });
        // The good gift may be held up for about a minute of game time. Wait runs this in steps of
        // a thirtieth of a second, some 1860 of them, not in real time.
        Person.Wait(62);
        Assert.True(IsCelebrating);
    }

    [Fact]
    public void A_guilds_chest_outlives_the_fault_that_closes_its_banner()
    {
        var before = Gems;
        Send(new SiCmdResolveGuildChest { LinkId = Guid.NewGuid(), ChestLevel = 1, GuildChestRewards = Some(50) });
        Person.Wait(2);
        // The flag goes up while the chest's banner is open, so the banner is interrupted before
        // the player has taken anything. The 50 gems must still arrive, and once only.
        GameLogic.Binder.PlayerCommandProcessor.PendingValidationRecovery = true;
        Person.Wait(1);
        Person.Click("CONTINUE");
        Person.Wait(2);
        Person.Press(Keys.Escape);
        Person.Wait(2);
        TakeAll();
        Assert.Equal(before + 50, Gems);
    }

    [Fact]
    public void A_gift_waits_until_the_player_has_read_of_a_fault()
    {
        GameLogic.Binder.PlayerCommandProcessor.PendingValidationRecovery = true;
        Send(new SiCmdReceivePromoCode { LinkId = Guid.NewGuid(), PromoCode = new() { PromoKey = "GOOD" } });
        // With the flag up, this call has to leave the code waiting instead of dropping it; the
        // same call after the flag is lowered then delivers it. The list would be empty if the
        // first call had used the command up.
        AnnouncementSystem.ExecuteAllSent<SiCmdReceivePromoCode>();
        GameLogic.Binder.PlayerCommandProcessor.PendingValidationRecovery = false;
        AnnouncementSystem.ExecuteAllSent<SiCmdReceivePromoCode>();
        Assert.Single(Player.PromoCodes.PromosList);
    }
}
