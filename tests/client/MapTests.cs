/*
 * Checks the map screen: how acts and events open, where clicks, keys and drags lead, and which
 * warnings and rewards are shown. The tests put the player's progress in place directly, often
 * with Win, then bring up the map with Open and let Person.Wait run the animations before they
 * read the screen. Several also change the game's configuration to provoke a state that play would
 * not easily reach.
 */
using Binder = View.Binder;

/// <summary>Where the player can go, and what the map tells him of it.</summary>
public sealed class MapTests : ScreenTests
{
    static MapMenuContent Map => Binder.MenuContentResources.GetSharedResource<MapMenuContent>();

    /// <summary>
    /// Marks each place of the act as open and completed once. It does not open the next act; a
    /// test that needs it does so itself.
    /// </summary>
    CampaignActInstance Win(int number)
    {
        var act = Player.CampaignV2.GetActInstance(new(number, 1))!;
        foreach (var node in act.Nodes) (node.Locked, node.CompletionCount) = (false, 1);
        return act;
    }

    static void Open()
    {
        Binder.NavHud.Show(NavHud.TAB_IDX_MAP);
        Person.Wait(0.5f);
    }

    [Fact]
    public void An_act_that_has_opened_comes_into_the_middle_of_the_world_and_leads_to_its_land()
    {
        Win(1);
        var second = Player.CampaignV2.GetActInstance(new(2, 1))!;
        CmdUnlockCampaignAct.Mutate(second);
        // Leaves the opening still to be celebrated. The map has to play that and clear the flag,
        // which is checked after about two seconds.
        second.PendingUnlockCeremony = true;
        Open();
        Assert.True(Player.Conquests.Unlocked);
        Person.Wait(2);
        Assert.False(second.PendingUnlockCeremony);
        Person.Click(Map.GetActCell(second.ActId)!.Button);
        Assert.True(Person.Sees("DAMP ISLE") && Person.Sees("0 / 5"));
        Person.Wait(0.1f);
        // The act's first place must lie well within the screen's height without any scrolling by
        // the player.
        Assert.InRange(Person.Find("C_D1_A2_N1")!.Transform.Position.Y, 250, 700);
        Input.Press(Keys.Enter);
        Person.Wait(0.5f);
        Assert.True(Person.Sees("DAMP ISLE 1"));
        Person.Click("Close");

        Person.Click("icon_mini_arrow_up");
        Person.Wait(0.6f);
        Person.Click("C_D1_A3_N1");
        Assert.True(Person.Sees("VOLCANIC FORGE 1"));
        Person.Click("Close");
        // Dragging to the right goes back from the third act to the second.
        Person.Drag(Binder.MenuContentResources.GetSharedResource<CampaignMapContent>(), 300, 0);
        Person.Wait(0.6f);
        Assert.True(Person.Sees("DAMP ISLE"));

        Person.Click("WORLD");
        // Brings the first act into view, and the land shown afterwards must be that one, although
        // the second was looked at last.
        Map.ScrollToActCell(Map.GetActCell(new(1, 1))!, instant: false);
        Person.Wait(1);
        Person.Click("DUNGEON");
        Assert.NotNull(Person.Find("C_D1_A1_N1"));
    }

    [Fact]
    public void Of_two_acts_that_have_opened_at_once_both_are_seen_open()
    {
        Win(1);
        CampaignActInstance[] opened = [.. Player.CampaignV2.Acts.Where(static act => act.ActId is { Number: 2 or 3, Difficulty: 1 })];
        foreach (var act in opened) act.Unlocked = act.PendingUnlockCeremony = true;
        Open();
        Person.Wait(5);
        // Asks what is drawn, not what the player data says, since the data was already open
        // before the map was.
        Assert.All(opened, static act => Assert.False(Map.GetActCell(act.ActId)!.IsDrawnLocked));
    }

    [Fact]
    public void A_land_appears_though_the_window_changes_before_it_is_painted()
    {
        LandView view = null!;
        Ui.Show(() => [view = LandView.Make()]);
        Host.Step();
        view.Show(new(Player.CampaignV2.GetActInstance(new(1, 1))!.ActTemplate.Icon.SpriteId, new(1000, 2000), [new(500, 300), new(500, 900)], [[new(500, 300), new(500, 900)]], new(500, 1500), seed: 1));
        // No frame is stepped between Show and the new size, so the change catches the picture
        // unfinished.
        Screen.Resize(1080, 1920);
        // Limited by ten seconds of real time, not by a number of frames. The image being enabled
        // is the sign that the land has appeared.
        Assert.True(SpinWait.SpinUntil(() =>
        {
            Host.Step();
            return view.Object.Get<Image>()!.Enabled;
        }, 10_000));
    }

    [Fact]
    public void Where_a_place_does_not_open_the_player_stays_and_can_try_again()
    {
        Open();
        var shop = App.Binder.DynamicConfig.Shop;
        var cards = shop.FixedResourceCards;
        // Without its cards the shop fails while opening. The fault must be recorded, and the
        // player must be left on a working map with input enabled.
        shop.FixedResourceCards = null!;
        Binder.NavHud.SetActiveTabIndex(NavHud.TAB_IDX_SHOP);
        Person.Wait(0.3f);
        Assert.NotEmpty(Faults.Take());
        Assert.True(Binder.NavHud.IsOpenOnTab(NavHud.TAB_IDX_MAP) && Map.Object.ActiveInHierarchy && Binder.InputSystem.InputEnabled);

        shop.FixedResourceCards = cards;
        Binder.NavHud.SetActiveTabIndex(NavHud.TAB_IDX_SHOP);
        // Checked without a frame in between: the second try has to open the shop at once.
        Assert.True(Binder.MenuContentResources.GetSharedResource<ShopMenuContent>().Object.ActiveInHierarchy);
    }

    [Theory]
    [InlineData(4, "")]
    [InlineData(5, "HARD")]
    [InlineData(10, "VERY HARD")]
    public void Who_is_too_weak_for_a_place_is_warned(int lacking, string warning)
    {
        var node = Win(2).Nodes[0];
        // Each worn item is set below this level by the number under test: 4 too few gives no
        // warning, 5 gives the first and 10 the stronger one.
        var recommended = node.GetPower(Player) + App.Binder.DynamicConfig.Balance.ItemBasePower;
        foreach (var slot in Player.Characters.ActiveCharacter.ItemInventory.ItemSlots) slot.ItemInstance?.Power = recommended - lacking;
        DungeonNodePopupContent.Open(node);
        Person.Wait(0.5f);
        // Both warnings end in the same word, so one search finds either. If none is found, the
        // null becomes the empty string that the first case expects.
        Assert.Equal(warning, Person.Reads().Find(text => text.EndsWith("HARD")) ?? "");
        Assert.True(Person.Sees("ENTER"));
    }

    [Fact]
    public void Who_looks_for_an_item_is_led_to_the_place_where_it_is_found()
    {
        ItemPopupContent.Open(new() { Mode = ItemPopupContent.Mode.Craft, ItemId = "Legs018", ItemInventory = Player.Characters.ActiveCharacter.ItemInventory });
        Person.Wait(0.5f);
        // The link has to lead into a land that is still closed, so the place is shown, but as
        // locked.
        Person.Click("featured on");
        Person.Wait(1.5f);
        Assert.True(Person.Sees("DAMP ISLE 5") && Person.Sees("LOCKED"));
    }

    [Fact]
    public void Each_event_tells_how_it_opens_and_is_open_once_its_place_is_won()
    {
        // Each explanation must speak of completing something and contain no '$'.
        Assert.All(EventLook.All, static mode => Assert.True(mode.Explain() is { } reason && reason.Contains("complet", StringComparison.OrdinalIgnoreCase) && !reason.Contains('$')));
        for (var act = 1; act < 10; act++) Win(act);
        // Repeats until a call has nothing more to open.
        while (ModeUnlocks.UnlockDue().Count > 0) { }
        Person.Wait(5);
        Assert.All(EventLook.All, static mode => Assert.True(mode.IsOpen, mode.Title));
    }

    [Fact]
    public void An_event_that_was_closed_for_a_while_has_its_old_place_among_the_cards()
    {
        for (var act = 1; act < 10; act++) Win(act);
        while (ModeUnlocks.UnlockDue().Count > 0) { }
        Open();
        Map.ShowWorldTab();
        var cards = ReadCards();
        Player.Conquests.Unlocked = false;
        // While closed, the event moves to the end of the cards; once open again, the whole order
        // must equal the first reading.
        Assert.IsType<ConquestLook>(ReadCards()[^1]);
        Player.Conquests.Unlocked = true;
        Assert.Equal(cards, ReadCards());

        static List<EventLook> ReadCards()
        {
            // The cards follow a change only after a while, so each reading waits first.
            Person.Wait(1.1f);
            return [.. Map.Object.GetAllInChildren<EventCell>().Select(static card => card.Mode)];
        }
    }

    [Fact]
    public void The_cards_are_seen_from_the_first_when_one_more_has_come()
    {
        for (var act = 1; act < 10; act++) Win(act);
        while (ModeUnlocks.UnlockDue().Count > 0) { }
        // Hidden before the map opens, so that its card can arrive later as the additional one.
        App.Binder.DynamicConfig.KillSwitches.Conquest = FeatureState.Hidden;
        Open();
        Map.ShowWorldTab();
        Person.Wait(1.5f);
        var list = Map.Object.GetInChildren<EventCell>()!.Object.GetInParents<ScrollView>()!;
        list.NormalizedPosition = Vector2.One;
        Person.Wait(1.5f);
        // The list stays at its end while nothing is added, so the jump to the start below comes
        // from the new card.
        Assert.Equal(1, list.NormalizedPosition.X, 0.01f);
        App.Binder.DynamicConfig.KillSwitches.Conquest = FeatureState.Enabled;
        Person.Wait(1.5f);
        Assert.Equal(0, list.NormalizedPosition.X, 0.01f);
    }

    [Fact]
    public void A_reward_is_shown_on_the_map_until_it_is_hidden_and_tells_of_a_touch()
    {
        var (bubble, touches) = (default(FeaturedRewardTooltip)!, 0);
        Ui.Show(() => [bubble = FeaturedRewardTooltip.Make().At(Align.Center)]);
        bubble.Initialize(new RewardBlueprintChest { ChestType = ChestType.Silver }, () => touches++);
        // An instant hide must work without a single frame, while the later one gets 0.2 seconds
        // to finish.
        bubble.Hide(instant: true);
        Assert.False(bubble.IsVisible);
        bubble.Show();
        Person.Wait(0.7f);
        Person.Click(bubble.Object.GetInChildren<PrettyButton>()!);
        bubble.Hide();
        Person.Wait(0.2f);
        Assert.Equal((1, false), (touches, bubble.IsVisible));
    }
}
