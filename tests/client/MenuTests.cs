/*
 * Plays the client's menus without a screen, through a simulated person who presses keys, clicks,
 * drags and waits, and checks what that person then sees. The constructor starts a game with one
 * button, "Behind", under the menus; a click that reaches it raises m_clicks and so proves that
 * nothing blocks the player any more. Tests open Nervous through Open, a yes-or-no question
 * through Ask, or the game's own popups directly. Opening and closing take time, so a wait stands
 * between a request and most checks. The stack size of the menu system tells how many menus are
 * still open.
 */
using System.Collections;
using Binder = View.Binder;

public sealed class MenuTests
{
    /// <summary>A screen that tells what is done with it, and fails where it is asked to.</summary>
    sealed class Nervous : MenuContent
    {
        /// <summary>
        /// Static, because the screen is made by the menu system and a test reaches it only through
        /// the parameter of an opening. The value stays until the next opening, so hiding and
        /// cleaning up still know it.
        /// </summary>
        static string s_fault = "";

        public override MenuContentType ContentType => MenuContentType.CampaignDifficultySwitcherPopupContent;

        protected override void OnAwake() => Do("awake");
        protected override void OnPreShow(object? parameter)
        {
            // Stored before the first step is tried, so that "before" already fails in this same
            // call. The parameter has to be a string.
            s_fault = (string)parameter!;
            Do("before");
        }
        protected override IEnumerator OnShow(object? parameter)
        {
            // One yield first, so that the failure comes out of a resumed routine and not out of
            // its very first step.
            yield return null;
            Do("show");
            if (s_fault == "never ends") yield return Wait.Until(() => false);
        }
        protected override IEnumerator OnHide()
        {
            // "hide" fails on the first step of the routine. The endless case reads the static
            // field anew on each turn, so a routine still running stops once a later opening
            // stores another fault.
            Do("hide");
            while (s_fault == "never ends") yield return null;
        }
        protected override void OnCleanup() => Do("after");
        public override void Refresh() => Do("refresh");

        static void Do(string step)
        {
            // Only an exact match throws. The step's name is the message, by which the theory
            // below finds the failure again among the reported faults.
            if (s_fault == step) throw new InvalidOperationException(step);
        }

        [Template("Assets/Menu/CampaignDifficultySwitcherPopupContent")]
        static SceneObject Layout() => Ui.Screen<Nervous>(screen => [Ui.Popup("Nervous", screen.Close)]);
    }

    /// <summary>
    /// Counts presses of whichever button a test ties to it. xUnit makes a new instance for each
    /// test, so it starts at zero.
    /// </summary>
    int m_clicks;

    public MenuTests()
    {
        Screen.Resize(540, 960);
        Game.Start();
        ViewContext.Start();
        Ui.Show(() => [Ui.Column(Ui.Button("Behind", () => m_clicks++)).Top(40)]);
        Host.Step();
    }

    /// <summary>
    /// Three times Up ends on row 1, which Enter presses; 29 times Down from there is row 30, far
    /// outside the 500 units that the scroll shows. So the choice has to take the list along.
    /// </summary>
    [Fact]
    public void Who_has_no_mouse_reaches_every_button_with_the_arrows_and_presses_it_with_Enter()
    {
        var pressed = "";
        var rows = Enumerable.Range(1, 30).Select(row => (Element)Ui.Button($"{row}", () => pressed += $"{row} ")).ToArray();
        Ui.Show(() => [Ui.Column(Ui.Scroll(rows).Size(400, 500), Ui.Button("Default", () => pressed += "default ").OnEnter()).At(Align.Center)]);
        Person.Wait(0.3f);

        Press(Keys.Up, Keys.Up, Keys.Up, Keys.Enter);
        Press([.. Enumerable.Repeat(Keys.Down, 29), Keys.Enter]);
        // A click elsewhere takes the choice away from row 30. The next Enter therefore goes to
        // the button marked with OnEnter and not to row 30 again.
        Person.Click("Behind");
        Press(Keys.Enter);
        Assert.Equal("1 30 default ", pressed);
    }

    [Fact]
    public void An_arrow_to_the_side_stays_in_its_row_below_wider_buttons()
    {
        var pressed = "";
        Element[] Row(float width, params string[] names) => [.. names.Select(name => Ui.Button(name, () => pressed += name).Size(width, 110))];
        // Both rows are 900 wide: 2 × 447 + 6 and 3 × 296 + 2 × 6. The middle of "World" lies at
        // 223.5 and that of "Map" at 148, so a search to the right by distance alone could jump up
        // to "World" instead of on to "Hero".
        Ui.Show(() => [Ui.Column(6, Ui.Row(6, Row(447, "World", "Dungeon")), Ui.Row(6, Row(296, "Map", "Hero", "Shop"))).At(Align.Center)]);
        Person.Wait(0.3f);

        Press(Keys.Left, Keys.Left, Keys.Left, Keys.Down, Keys.Right, Keys.Enter);
        Assert.Equal("Hero", pressed);
    }

    [Fact]
    public void Arrows_lead_into_a_line_to_write_and_out_of_it_move_a_slider_and_roll_on_a_long_text()
    {
        var (name, volume, text) = (Ui.Input("Name"), Ui.Slider(0.5f), Ui.Scroll(Ui.Story(string.Concat(Enumerable.Repeat("word ", 400))).Wrapped()));
        volume.KeyStep = 0.1f;
        Ui.Show(() => [Ui.Column(name, volume, Ui.Button("Done", () => m_clicks++), text.Size(600, 300)).Width(600).At(Align.Center)]);
        Person.Wait(0.3f);
        name.Focus();

        // The slider goes from 0.5 to 0.7 with two steps of 0.1, then Up returns to the line. The
        // Left further down takes one step back, which makes the 0.6 that is checked.
        Press(Keys.Down, Keys.Right, Keys.Right, Keys.Up);
        Person.Write("Ann");
        // Enter in the line must not press "Done": m_clicks is 1 at the end, from the Enter after
        // the second Down.
        Press(Keys.Enter);
        Press(Keys.Down, Keys.Left, Keys.Down, Keys.Enter);
        // Below "Done" there is no further button, so Down rolls the text. Its position is 1 at
        // the top and sinks from there.
        Press(Keys.Down);
        Assert.Equal(("Ann", 1, 0.6f, true), (name.Value, m_clicks, MathF.Round(volume.Value, 2), text.Object.Get<ScrollView>()!.VerticalPosition < 1));
    }

    [Fact]
    public void A_tooltip_that_Enter_opens_stays_until_it_is_read_or_an_arrow_goes_on()
    {
        // The button's own action needs the button, so the variable is declared first and filled
        // while the column is built. The action reads it only when pressed.
        PrettyButton asked = null!;
        Ui.Show(() => [Ui.Column(Ui.Button("Other"), asked = Ui.Button("Ask", () => InfoTooltip.Open(asked.TooltipTm, "Gem", "It shines.")), Ui.Button("Buy", () => m_clicks++).OnEnter()).At(Align.Center)]);
        Person.Wait(0.3f);
        Press(Keys.Down, Keys.Enter);
        Person.Wait(0.5f);
        Assert.True(Person.Sees("It shines."));
        // The second Enter only closes the tooltip. It must neither open it again through "Ask"
        // nor fall through to "Buy", which is why m_clicks has to be 0.
        Press(Keys.Enter);
        Person.Wait(0.5f);
        Assert.Equal((false, 0), (Person.Sees("It shines."), m_clicks));

        Press(Keys.Down, Keys.Enter);
        Person.Wait(0.5f);
        Assert.True(Person.Sees("It shines."));
        Press(Keys.Up, Keys.Up);
        Person.Wait(0.5f);
        Assert.False(Person.Sees("It shines."));
    }

    [Fact]
    public void In_a_question_the_first_arrow_leads_from_the_answer_that_Enter_gives_to_the_other()
    {
        YesNoPopupContent.Open(new() { TitleText = "Sure?", LeftButtonText = "No", RightButtonText = "Yes", RightButtonCallback = () => m_clicks++ });
        Person.Wait(0.5f);
        // A single arrow has to be enough. If it only lit up the answer that Enter gives anyway,
        // the callback of "Yes" would not run and m_clicks would stay 0.
        Press(Keys.Right, Keys.Enter);
        Assert.Equal(1, m_clicks);
    }

    /// <summary>
    /// The keys follow each other at once and the wait comes only after the last. Where a key needs
    /// the finished effect of an earlier one, such as an opened tooltip, the test calls this twice.
    /// </summary>
    static void Press(params Keys[] keys)
    {
        Array.ForEach(keys, Person.Press);
        Person.Wait(0.3f);
    }

    /// <summary>
    /// The fault travels as the parameter of the opening and arrives in Nervous.OnPreShow.
    /// </summary>
    static void Open(string fault, MenuType menu = MenuType.CustomPopupMenu) => Binder.MenuSystem.TransitionToMenu(menu, MenuContentType.CampaignDifficultySwitcherPopupContent, fault);

    /// <summary>Whatever goes wrong, and wherever, the player can go on a moment later.</summary>
    [Theory]
    [InlineData("", true)]
    [InlineData("before", false)]
    [InlineData("show", false)]
    [InlineData("hide", true)]
    [InlineData("after", true)]
    [InlineData("never ends", true)]
    public void No_screen_locks_the_player_in_or_out(string fault, bool opens)
    {
        // A failure before or during showing must leave no screen behind; one during hiding or
        // cleaning up must not keep the screen open. Input has to be enabled again in each case,
        // even while OnShow is still waiting for what never comes.
        Open(fault);
        Person.Wait(0.3f);
        Assert.Equal(opens, Person.Sees("NERVOUS"));
        Assert.True(Binder.InputSystem.InputEnabled);
        if (opens) Person.Click("Close");

        Assert.False(Person.Sees("NERVOUS"));
        Assert.Equal(0, Binder.MenuSystem.GetActiveMenuStackSize());
        Person.Click("Behind");
        Assert.Equal(1, m_clicks);
        // A failing step is reported exactly once, with its name in the text. The endless case
        // throws nothing, so nothing may be reported for it.
        Assert.Equal(fault is "" or "never ends" ? 0 : 1, Faults.Take().Count(text => text.Contains(fault)));

        // The same screen must open normally after its failure, so no half-finished transition may
        // be left from the first round.
        Open("");
        Person.Wait(0.3f);
        Assert.True(Person.Sees("NERVOUS"));
    }

    [Fact]
    public void Menus_close_to_the_end_even_when_whoever_waits_for_it_is_stopped()
    {
        Open("");
        Person.Wait(0.3f);
        // The routine belongs to NavHud and gets one step, enough to begin closing, before it is
        // stopped. The closing must not depend on it: the click gets through to "Behind" only if
        // the menus go away on their own.
        var waiting = Binder.NavHud.StartRoutine(Binder.MenuSystem.WaitAndCloseAllMenus());
        Host.Step();
        Binder.NavHud.StopRoutine(waiting);
        Person.Wait(0.3f);
        Person.Click("Behind");
        Assert.Equal(1, m_clicks);
    }

    [Fact]
    public void Menus_lie_on_each_other_and_come_back_in_turn()
    {
        Ask();
        // No time passes since Ask, so the question is still on its way in. A request made
        // meanwhile is turned down with null, and the one after the wait goes through.
        Assert.Null(Binder.MenuSystem.TransitionToMenu(MenuType.CustomPopupMenu2, MenuContentType.InfoTooltip));
        Person.Wait(0.3f);
        Open("", MenuType.CustomPopupMenu2);
        Person.Wait(0.3f);
        // The question is covered by the second menu, and a click on what is covered throws.
        Assert.Throws<InvalidOperationException>(() => Person.Click("NO"));
        Person.Click("Close");
        Person.Press(Keys.Escape);
        Person.Wait(0.3f);
        Assert.Equal(["no"], m_answers);

        Ask();
        Person.Wait(0.3f);
        // Here Enter gives the left answer, as Escape did before, so the list holds "no" twice.
        Person.Press(Keys.Enter);
        Person.Wait(0.3f);
        Assert.Equal(["no", "no"], m_answers);
    }

    [Fact]
    public void A_popup_finds_its_own_place_above_all_that_is_open()
    {
        ItemCollectionMenuContent.Open();
        Person.Wait(0.5f);
        Ask();
        Person.Wait(0.3f);
        InfoTooltip.Open((RectTransform)Person.Find("SURE?")!.Transform, "Look here", "");
        Person.Wait(0.3f);
        ConfirmationPopupContent.Open(new() { Title = "First" });
        Person.Wait(0.3f);
        BountyPopupContent.Open(BountyPopupContent.TAB_TITLES);
        Person.Wait(0.5f);
        // Five things were opened but four are counted: the collection, the question, the
        // confirmation and the bounties. The tooltip gave way to the popup that followed it.
        Assert.Equal(4, Binder.MenuSystem.GetActiveMenuStackSize());

        // There is room for three. The next one takes the place of the last.
        InventoryPopupContent.Open();
        Person.Wait(0.5f);
        Assert.Equal((4, MenuContentType.InventoryPopupContent), (Binder.MenuSystem.GetActiveMenuStackSize(), Binder.MenuSystem.GetTopmostActiveMenuContentType()));
        // From top to bottom. The first Escape closes the inventory and must bring up the
        // confirmation directly, which shows that the bounties are gone and not merely covered.
        foreach (var below in new[] { MenuContentType.ConfirmationPopupContent, MenuContentType.YesNoPopupContent, MenuContentType.ItemCollectionMenuContent })
        {
            Person.Press(Keys.Escape);
            Person.Wait(0.5f);
            Assert.Equal(below, Binder.MenuSystem.GetTopmostActiveMenuContentType());
        }
    }

    [Fact]
    public void What_is_only_looked_at_makes_room_for_the_next()
    {
        Ask();
        Person.Wait(0.3f);
        RewardPopupContent.Open(new() { Title = "Chest", HideButton = true });
        Person.Wait(0.3f);
        ItemPopupContent.Open(new() { Mode = ItemPopupContent.Mode.Inspect, ItemId = "Legs018" });
        Person.Wait(0.5f);
        // Three were opened and two remain: the item took the place of the reward, which had no
        // button to answer, while the question beneath still waits.
        Assert.Equal((2, MenuContentType.ItemPopupContent), (Binder.MenuSystem.GetActiveMenuStackSize(), Binder.MenuSystem.GetTopmostActiveMenuContentType()));
    }

    [Fact]
    public void A_whole_screen_hides_what_lies_behind_from_the_mouse_and_stands_in_one_place_only()
    {
        Open("", MenuType.InstantPopupMenu);
        Person.Wait(0.3f);
        Assert.Throws<InvalidOperationException>(() => Person.Click("Behind"));
        Binder.MenuSystem.TransitionToMenu(MenuType.InstantPopupMenu2, MenuContentType.YesNoPopupContent, new YesNoPopupContent.InputParameters { TitleText = "Sure?" });
        Person.Wait(0.3f);
        Open("", MenuType.InstantPopupMenu);
        Person.Wait(0.5f);
        // The screen was already open below the question. Asking for it again in its own menu
        // leads back to it and takes the question away, instead of stacking a third menu.
        Assert.Equal(1, Binder.MenuSystem.GetActiveMenuStackSize());
        Person.Click("Close");
        Person.Click("Behind");
        Assert.Equal(1, m_clicks);

        // The same screen once more, in another menu.
        Open("");
        Person.Wait(0.3f);
        Open("", MenuType.CustomPopupMenu2);
        Person.Wait(0.5f);
        // One "Close" must now be enough to reach "Behind", so the first menu may not keep a copy
        // of the screen or an empty place.
        Assert.True(Person.Sees("NERVOUS"));
        Person.Click("Close");
        Person.Click("Behind");
        Assert.Equal(2, m_clicks);
    }

    /// <summary>
    /// Holds the answers in the order given, so a callback that ran twice would show as well as a
    /// wrong one.
    /// </summary>
    readonly List<string> m_answers = [];

    /// <summary>
    /// Escape counts as "No" through NavigateBackEqualsToLeftButton, so going back also leaves an
    /// answer in the list.
    /// </summary>
    void Ask() => YesNoPopupContent.Open(new()
    {
        TitleText = "Sure?", LeftButtonText = "No", RightButtonText = "Yes", NavigateBackEqualsToLeftButton = true,
        LeftButtonCallback = () => m_answers.Add("no"), RightButtonCallback = () => m_answers.Add("yes"),
    });

    [Fact]
    public void A_tooltip_closes_on_the_next_click_which_still_counts()
    {
        var tooltip = new TooltipMenu.InputParameters { CenterOnTm = (RectTransform)Person.Find("Behind")!.Transform, MenuContentParams = new InfoTooltip.InputParameters { Title = "Look here" } };
        Binder.MenuSystem.TransitionToMenu(MenuType.TooltipMenu, MenuContentType.InfoTooltip, tooltip);
        Person.Wait(0.3f);
        // A press without movement on the tooltip itself, which must not close it. Only the later
        // click on "Behind" does, and that click still reaches its button.
        Person.Drag(Person.Find("Look here")!, 0, 0, frames: 1);
        Assert.True(Person.Sees("Look here"));
        // It stays beside its place when the window grows.
        Screen.Resize(540, 1400);
        Person.Wait(0.1f);
        Assert.InRange(Person.Find("Behind")!.Transform.Position.Y - Person.Find("Look here")!.Transform.Position.Y, 0, 200);
        Person.Click("Behind");
        Assert.False(Person.Sees("Look here"));
        Assert.Equal(1, m_clicks);
    }

    [Fact]
    public void A_list_that_is_swiped_or_rolled_takes_its_tooltip_away_and_moves_on()
    {
        ScrollView list = null!;
        Ui.Show(() => [list = Ui.Scroll([.. Enumerable.Range(1, 30).Select(row => (Element)Ui.Button($"Row {row}", () => { }))]).Size(400, 700).At(Align.Center)]);
        Person.Wait(0.1f);
        foreach (var (name, isSwiped) in new[] { ("Row 4", true), ("Row 7", false) })
        {
            // Taken anew for each row, since the second round starts where the first one left the
            // list.
            var before = list.Content!.AnchoredPosition.Y;
            var row = Person.Find(name)!;
            Person.Click(row);
            InfoTooltip.Open((RectTransform)row.Transform, "Look here", "");
            Person.Wait(0.3f);
            Assert.True(Person.Sees("LOOK HERE"));
            if (isSwiped) Person.Drag(row, 0, 250);
            else
            {
                // Five turns of -0.2 make one whole turn of -1, spread over five steps as a wheel
                // would send them.
                for (var turn = 0; turn < 5; turn++)
                {
                    Input.TurnWheel(-0.2f);
                    Host.Step();
                }
            }
            Assert.False(Person.Sees("LOOK HERE"));
            Person.Wait(0.5f);
            // The movement that closes the tooltip must also move the list, by 200 at least. A
            // list that stood still would mean that the tooltip had swallowed the gesture.
            Assert.InRange(list.Content.AnchoredPosition.Y - before, 200, 1000);
            Assert.Equal(0, Binder.MenuSystem.GetActiveMenuStackSize());
        }

        // Only a little is left to roll.
        list.NormalizedPosition = default;
        list.Content!.AnchoredPosition -= new Vector2(0, 40);
        InfoTooltip.Open((RectTransform)Person.Find("Row 28")!.Transform, "Look here", "");
        Person.Wait(0.3f);
        Assert.True(Person.Sees("LOOK HERE"));
        Input.TurnWheel(-1);
        Person.Wait(0.5f);
        Assert.False(Person.Sees("LOOK HERE"));
    }

    [Fact]
    public void One_screen_leads_on_to_the_next_and_Esc_back_to_it()
    {
        Open("", MenuType.StackedPopupMenu);
        Person.Wait(0.3f);
        var menu = (StackedPopupMenu)Binder.MenuSystem.GetTopmostActiveMenu()!;
        for (var round = 0; round < 2; round++)
        {
            // Only the second round ends through the button, so OkCallback runs once in the two
            // rounds. Escape leads back without calling it.
            menu.PushContent(MenuContentType.ConfirmationPopupContent, new ConfirmationPopupContent.InputParameters { Title = "Next", ButtonText = "Go on", OkCallback = () => m_clicks++ });
            Person.Wait(0.3f);
            Assert.True(Person.Sees("NEXT") && !Person.Sees("NERVOUS"));
            InfoTooltip.Open((RectTransform)Person.Find("NEXT")!.Transform, "Look here", "");
            Person.Wait(0.3f);
            // The first Escape takes only the tooltip away and leaves the page under it. It needs
            // a second one, or the button, to go back to Nervous.
            Person.Press(Keys.Escape);
            Person.Wait(0.3f);
            Assert.True(Person.Sees("NEXT") && !Person.Sees("Look here"));
            if (round == 0) Person.Press(Keys.Escape);
            else Person.Click("GO ON");
            Person.Wait(0.3f);
            Assert.True(Person.Sees("NERVOUS") && !Person.Sees("NEXT"));
        }
        // A string where the content expects its InputParameters. The failure must be reported,
        // and a single Escape must still lead out of the whole menu.
        menu.PushContent(MenuContentType.ConfirmationPopupContent, "not what it asks for");
        Person.Wait(0.3f);
        Assert.Equal((1, true), (m_clicks, Faults.Take().Length > 0));
        Person.Press(Keys.Escape);
        Person.Wait(0.3f);
        Assert.Equal(0, Binder.MenuSystem.GetActiveMenuStackSize());
    }

    [Fact]
    public void A_fight_stands_still_until_the_seconds_are_counted_down()
    {
        Binder.MenuSystem.TransitionToMenu(MenuType.CustomPopupMenu, MenuContentType.ResumeGameCountdownPopupContent, new ResumeGameCountdownPopupContent.InputParameters("Ready", 2));
        // The checks fall at 0.5, 1.5 and 2.5 seconds, half a second away from each change of the
        // number, so a frame more or less does not matter.
        Person.Wait(0.5f);
        Assert.True(Person.Sees("2") && GameLogic.Binder.TimeSystem.IsPaused);
        Person.Wait(1);
        Assert.True(Person.Sees("1") && GameLogic.Binder.TimeSystem.IsPaused);
        Person.Wait(1);
        Assert.Equal((0, false), (Binder.MenuSystem.GetActiveMenuStackSize(), GameLogic.Binder.TimeSystem.IsPaused));
    }

    [Fact]
    public void Who_does_not_want_to_watch_a_ceremony_clicks_twice()
    {
        var ended = 0;
        var node = new GameLogic.EventDungeonNode { FarmDungeonParameters = new() { ResourceType = GameLogic.ResourceType.Coin, ResourcesCollected = 1250 } };
        var payload = new CeremonyMenu.InputParameters { CeremonyPayload = new FarmClosedCeremony.InputParameters(node, 95), HideCallback = () => ended++ };
        var hooks = 0;
        for (var round = 1; round <= 2; round++)
        {
            Binder.MenuSystem.TransitionToMenu(MenuType.CeremonyMenu, MenuContentType.FarmClosedCeremony, payload);
            var ceremony = Binder.MenuContentResources.GetSharedResource<FarmClosedCeremony>();
            // Hooked up in the first round only, because the shared ceremony is the same object in
            // both. A second subscription would count twice in round two and give 3 instead of 2.
            if (round == 1) ceremony.Animator.CodeHookA += () => hooks++;
            Person.Wait(0.3f);
            Assert.False(Person.Sees("1250"));
            // The first touch jumps to the end of the animation, where the amount is shown and its
            // hook must still have run once. The second one closes the menu and calls
            // HideCallback.
            Touch();
            Assert.True(Person.Sees("1250"));
            Assert.Equal(round, hooks);
            Touch();
            Assert.Equal((round, 0), (ended, Binder.MenuSystem.GetActiveMenuStackSize()));
        }

        static void Touch()
        {
            // While the description is not there to be found, the place of "Behind" is touched
            // instead.
            Person.Drag(Person.Find(Loca.CeremonyFarmCloseDescription) ?? Person.Find("Behind")!, 0, 0, frames: 1);
            Person.Wait(0.3f);
        }
    }
}
