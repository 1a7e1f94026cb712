/*
 * Plays the carnival and the collection shop the way a player would: Person clicks, waits and
 * reads the screen, while Player is changed and compared directly. The tests unlock an event, have
 * it start, show a tab and open a popup, in that order, because each step needs the one before.
 * Waits between a change and its check give the running game time to react. NewCarnivalTests plays
 * against m_peer instead, whose answers are scripted and whose received events can be read back.
 */
using Binder = View.Binder;

/// <summary>A visit to the carnival.</summary>
public sealed class CarnivalTests : ScreenTests
{
    [Fact]
    public void What_was_done_there_is_paid_and_when_it_leaves_nothing_is_lost()
    {
        Player.Tutorials.TutorialNodes[0].CompletionCount = 1;
        Player.Carnivals.Unlocked = true;
        GameLogic.Binder.PlayerCommandProcessor.Execute(OfflineServer.StartCarnival(App.Binder.Time.ServerSynchronizedTime));
        Binder.NavHud.Show(NavHud.TAB_IDX_MAP);
        CarnivalTasksPopupContent.Open();
        Person.Wait(0.5f);
        var tasks = Player.Carnivals.CurrentCarnival!.Tasks;
        // No task is completed yet, so there is nothing to claim, but having the popup open for
        // half a second must mark the whole list as inspected.
        Assert.Equal((false, true), (Person.Sees("CLAIM"), tasks.TrueForAll(task => task.Inspected)));

        var (first, second) = (tasks[1], tasks[2]);
        Player.Resources.ResourceAmounts[ResourceType.Gem] = 10_000;
        Person.Click("SKIP");
        Person.Click(Binder.MenuContentResources.GetSharedResource<ConfirmationTooltip>().OkButtonWithResources);
        Person.Wait(0.5f);
        // With this preference off, a true answer from ShouldNotifyCarnival has to come from the
        // waiting reward and not from the news that a carnival has begun.
        PlayerPreferences.SetBool(PlayerPreferencesBoolKey.NewCarnivalNotifier, false);
        Assert.True(MenuHelpers.ShouldNotifyCarnival(), "Nothing tells that a reward waits.");
        Person.Click("CLAIM");
        Person.Wait(1);
        // The skipped task counts as completed only once it is claimed. The claim must also pay
        // out in full, leaving no unclaimed reward, and silence the notification.
        Assert.Equal((1, 0, false), (tasks.Count(task => task.Completed), Player.Rewards.UnclaimedRewards.Count, MenuHelpers.ShouldNotifyCarnival()));

        // Paid for but not yet Completed is the state that could get lost when the carnival
        // closes. The task is set to it by hand, and the close command has to complete it without
        // any click on CLAIM.
        var open = tasks.First(task => !task.Completed && task.Template.Type != TaskType.CompleteCarnivalTasks);
        open.CompletionCostPaid = true;
        GameLogic.Binder.PlayerCommandProcessor.Execute(new SiCmdCloseCarnival());
        Person.Wait(2);
        // The null-conditional lets this hold in both outcomes: no carnival afterwards, or a new
        // one with a task list of its own.
        Assert.NotSame(tasks, Player.Carnivals.CurrentCarnival?.Tasks);
        Assert.True(open.Completed && Binder.MenuSystem.IsMenuTypeInActiveStack(MenuType.CeremonyMenu));
    }

    [Fact]
    public void Who_is_there_when_it_leaves_hears_the_farewell()
    {
        GameLogic.Binder.PlayerCommandProcessor.Execute(new CmdSkipTutorials());
        Player.Carnivals.Unlocked = true;
        // No start command is sent here, unlike in the other carnival tests. The game has to bring
        // up a carnival by itself, and the lines below depend on one being current.
        Person.Wait(3);
        Player.Resources.ResourceAmounts[ResourceType.CarnivalTicket] = 7;
        Binder.NavHud.Show(NavHud.TAB_IDX_MAP);
        RealGame.WaitFor(() => Binder.NavHud.IsUndisturbed);
        App.AppContext.OnOpenWithUrl("torvane2://carnival");
        RealGame.WaitFor(() => Binder.MenuSystem.GetTopmostActiveMenuContentType() == MenuContentType.CarnivalTasksPopupContent);
        Person.Wait(1);
        // Zero lies far in the past, so the carnival is over the next time the game compares
        // times, while its popup is still open.
        Player.Carnivals.CurrentCarnival!.EndTimeEpoch = 0;
        RealGame.WaitFor(() => Person.Sees(Loca.CarnivalEndedBannerTitle.ToUpperLoca()));
        Person.Wait(1);
        Person.Click("Close");
        // Closing the banner is not the end: whatever is handed out afterwards has to be played
        // through until the map is free and no reward is left.
        RealGame.Fight(until: () => Binder.NavHud.IsUndisturbed && Player.Rewards.UnclaimedRewards.Count == 0);
    }

    [Fact]
    public void The_host_greets_once_and_takes_his_place_along_when_he_leaves()
    {
        GameLogic.Binder.PlayerCommandProcessor.Execute(new CmdSkipTutorials());
        Player.Carnivals.Unlocked = true;
        GameLogic.Binder.PlayerCommandProcessor.Execute(OfflineServer.StartCarnival(App.Binder.Time.ServerSynchronizedTime));
        Binder.NavHud.Show(NavHud.TAB_IDX_MAP);
        RealGame.WaitFor(() => Binder.NavHud.IsUndisturbed);
        // The order of the two rounds matters: the first visit must bring up the speech bubble,
        // and the second, with the same clicks, must not.
        foreach (var isGreeted in new[] { true, false })
        {
            CarnivalTasksPopupContent.Open();
            Person.Wait(1);
            Person.Click("Place");
            Person.Wait(2);
            Assert.Equal(isGreeted, Binder.MenuSystem.GetTopmostActiveMenuType() == MenuType.SpeechBubble);
            // Enter is pressed only while the bubble is on top; in the second round it would reach
            // the menu below.
            if (isGreeted) Person.Press(Keys.Enter);
            Person.Wait(2);
            // With or without a greeting, the visit must end with the host standing in the
            // character scene.
            Assert.Equal(Player.Carnivals.CurrentCarnival!.HostTemplate.CharacterId, Binder.MenuSystem.CharacterMenuScene.PrimaryCharacter!.CharacterInstance!.CharacterId);
        }
        Player.Carnivals.CurrentCarnival!.EndTimeEpoch = 0;
        RealGame.WaitFor(() => Person.Sees(Loca.CarnivalEndedBannerTitle.ToUpperLoca()));
        // The carnival has ended under the open map, so the map has to fall back to the world tab.
        Assert.Equal(MapMenuContent.TAB_WORLD, Binder.MenuContentResources.GetSharedResource<MapMenuContent>().GetActiveTabIdx());
    }

    [Fact]
    public void What_was_collected_is_turned_into_what_it_buys()
    {
        GameLogic.Binder.PlayerCommandProcessor.Execute(OfflineServer.StartCollectLte(App.Binder.Time.ServerSynchronizedTime));
        var collection = Player.CollectLtes.CurrentCollectLte!;
        foreach (var type in (ResourceType[])[collection.ItemAResourceType, collection.ItemBResourceType, ResourceType.Gem]) Player.Resources.ResourceAmounts[type] = 100;
        // Only a newer game knows this one. To offer it would end in a refusal.
        collection.ShopOffers.Insert(0, new() { StackSize = 1, RewardBlueprint = new RewardBlueprintChest { ChestType = (ChestType)999 } });
        collection.ShopOffers.Add(new() { StackSize = 1, RewardBlueprint = new RewardBlueprintFixedPetCosmetic { PetCosmeticId = "Pet001_1" } });
        Binder.NavHud.Show(NavHud.TAB_IDX_HERO);
        CollectLtePopupContent.Open();
        Person.Wait(0.5f);
        // The chest of unknown type at index 0 gets no cell, so the first cell belongs to
        // ShopOffers[1]. It costs 100 of item B, exactly what was given above, hence the balance
        // of zero below.
        Person.Click(Binder.MenuContentResources.GetSharedResource<CollectLtePopupContent>().Object.GetAllInChildren<CollectShopCell>().First().RedeemButton);
        Person.Wait(1);
        Assert.Equal((1, 0L), (collection.ShopOffers[1].TimesPurchased, Player.Resources.GetResourceAmount(collection.ItemBResourceType)));
        Assert.True(Binder.MenuSystem.IsMenuTypeInActiveStack(MenuType.CeremonyMenu));

        // The ceremony of the first purchase has to be played away before the shop is on top again
        // and its last cell, the cosmetic added at the end, can be clicked.
        RealGame.Fight(until: () => Binder.MenuSystem.GetTopmostActiveMenuContentType() == MenuContentType.CollectLtePopupContent);
        Person.Click(Binder.MenuContentResources.GetSharedResource<CollectLtePopupContent>().Object.GetAllInChildren<CollectShopCell>().Last().RedeemButton);
        Person.Wait(1);
        Assert.True(Binder.MenuSystem.IsMenuTypeInActiveStack(MenuType.CeremonyMenu), "Nobody sees the new look.");
    }
}

/// <summary>A carnival that the server has thought up after the game was made.</summary>
public sealed class NewCarnivalTests() : ServerScreenTests(new())
{
    [Fact]
    public void It_has_its_own_colours_before_anybody_opens_it()
    {
        // The GUID makes the theme name new in each run, so a picture kept from an earlier run
        // cannot satisfy the check.
        var (player, theme, picture) = (GameLogic.Binder.GameState.Player, $"theme{Guid.NewGuid():N}", new Texture(3, 2).ToPng());
        m_peer.Answer = (path, _) => path.Contains(theme) ? (200, "image/png", picture) : null;
        GameLogic.Binder.PlayerCommandProcessor.Execute(OfflineServer.StartCarnival(App.Binder.Time.ServerSynchronizedTime));
        player.Carnivals.CurrentCarnival!.Theme = theme;
        // Showing the world tab is all that happens here. The download must start from that alone,
        // as the title of the test demands.
        Binder.MenuContentResources.GetSharedResource<MapMenuContent>().ShowWorldTab();
        SessionScene.Until(() => Network.Binder.TextureHttpRequest.CheckCarnivalDownloaded(theme));
    }

    [Fact]
    public void The_server_hears_which_side_of_the_invitation_was_turned_over_and_closed()
    {
        m_peer.HoldsEvents = true;
        SessionScene.Until(static () => GameLogic.Binder.GameState.Player.Carnivals.CurrentCarnival != null);
        GameLogic.Binder.GameState.Player.Carnivals.CurrentCarnival!.RewardPassOffer = new() { Iap = new IapCarnivalRewardPass(), Purchased = true };
        AnnouncementPopupContent.Open(PostCheats.Invitation);
        Person.Wait(1);
        // Two turns lead from the front to the back and to the front again, which is why the list
        // below ends with closedfront.
        for (var side = 0; side < 2; side++)
        {
            Person.Click("Turn over");
            Person.Wait(1);
        }
        Input.MovePointer(new(20, 480));
        // The press is held for one step so that the game sees it down before it is released. The
        // point lies near the left edge, where a click closes the popup.
        Input.PressPointer();
        Host.Step();
        Input.ReleasePointer();
        SessionScene.Until(() => Binder.NavHud.IsUndisturbed);
        string[] wanted = ["infopressedback", "infopressedfront", "closedfront"];
        // Events arrive some time after the clicks, so the count is awaited first. The comparison
        // then also fails on a wrong order or a surplus event.
        SessionScene.Until(() => Told().Count() >= wanted.Length);
        Assert.Equal(wanted, Told());

        // Events without a popup_action are dropped. The list is copied first because the peer may
        // still be adding to it, and Single insists on exactly one session.
        IEnumerable<object?> Told() => m_peer.Sessions.Single().Account.Events.ToArray().Select(static told => told.Payload.GetValueOrDefault("popup_action")).Where(static action => action != null);
    }
}
