/*
 * Plays the opening lessons through the real screens and checks by lesson id which of them were
 * completed. Each test first brings the player into a state, then leaves the controls to Follow,
 * which acts until a condition holds: it taps what the teacher points at, and without a target
 * lets GoOn make one plain move. WaitFor is used where the player only watches. Player and Run are
 * looked up at each use, so code after Restart reads the present state, while a local taken before
 * it may hold an old object.
 */
using static RealGame;

/// <summary>A new player, who does nothing but what he is shown.</summary>
public sealed class TutorialTests
{
    static Player Player => GameLogic.Binder.GameState.Player;
    static ActiveDungeon? Run => GameLogic.Binder.GameState.ActiveDungeon;
    static ItemInstance Weapon => Player.Characters.ActiveCharacter.ItemInventory.GetEquippedItemOfType(ItemType.Weapon)!;
    static NavHud Bar => View.Binder.NavHud;
    static TutorialSystem Teacher => View.Binder.TutorialSystem;
    static MenuType OpenMenu => View.Binder.MenuSystem.GetTopmostActiveMenuType();
    static PrettyButton BossButton => View.Binder.DungeonHud!.FloorProgressionRibbon.ChallengeButton;

    public TutorialTests()
    {
        // Comes before Begin, so that the game already starts with lessons wanted.
        TutorialSystem.IsWanted = true;
        Begin();
    }

    [Fact]
    public void Who_follows_the_hand_comes_from_his_name_to_the_map_even_when_he_closes_the_game_between()
    {
        TellName();
        WaitFor(() => Person.Sees(Loca.TutorialT002A));
        // Nobody but the hero is in the room while the first lesson is spoken.
        Assert.Equal([Run!.PlayerCharacter], Run.ActiveRoom.ActiveCharacters);
        Restart();
        Follow(() => Has("T003B"));
        Assert.Equal(("Torvald", 1), (Player.Name, Run!.Floor));

        // Kept to prove that the lessons up to T020C make him put on another weapon, not only find
        // one.
        var first = Weapon.ItemId;
        Follow(() => Has("T020C"));
        Assert.Equal((2, false), (Run.Floor, first == Weapon.ItemId));

        // Kills the hero outright instead of waiting for a lost fight, since the lesson CT002
        // comes only after a death.
        GameLogic.Binder.DeathSystem.KillCharacter(Run.PlayerCharacter, null, critted: false, instantDestruction: false, DamageSource.NONE);
        WaitFor(() => Person.Sees(Loca.TutorialCT002));
        Person.Wait(0.5f);
        Person.Click("INVENTORY");
        Follow(() => Weapon.GetEmpowerCount() == 1);
        // How many layers are open is not fixed, so Escape is pressed until the bar is gone, five
        // times at the most. The assertion after the loop catches a bar that stays.
        for (var step = 0; step < 5 && Bar.IsVisible; step++)
        {
            Person.Press(Keys.Escape);
            Person.Wait(0.5f);
        }
        Assert.False(Bar.IsVisible);

        // Now he lets his hero fight alone.
        WaitFor(() => Run is { CurrentGameplayState: GameplayState.ACTION });
        // Points are given by hand, as earning them by fighting would take long. With them the
        // teacher turns to the boss button.
        Run.ActiveDungeonSynced.UnsynchronizedDungeonPoints = 1000;
        WaitFor(() => Teacher.Target == BossButton);
        // While the boss button is the target, neither the key nor a tap on the skill may cast.
        CastInVain(() => Person.Press(Keys.One), () => Tap(View.Binder.DungeonHud!.ActiveSkillButtons[1]));
        Person.Click("Hero");
        // A long stay in the menu must not lose the lesson: once it is closed, the boss button has
        // to become the target again.
        Person.Wait(7);
        Person.Press(Keys.Escape);
        WaitFor(() => Teacher.Target == BossButton);
        Tap(BossButton);
        WaitFor(() => Teacher.Target is SkillHudButton);
        // He may rather want to put on something better.
        Person.Click("Hero");
        Assert.True(Bar.IsOpenOnTab(NavHud.TAB_IDX_HERO));
        Person.Press(Keys.Escape);
        WaitFor(() => Teacher.Target is SkillHudButton);
        Follow(() => View.Binder.MenuSystem.GetTopmostActiveMenuContentType() == MenuContentType.SkillPopupContent);
        // The second restart falls in the middle of the skill lesson, with its popup open. Slot 2
        // must still be filled by the time T040C is done.
        Restart();
        Follow(() => Has("T040C"));
        Assert.Equal((3, true), (Run.Floor, Player.Characters.ActiveCharacter.Skills.IsSlotOccupied(2)));
        Follow(() => Has("T060E"));
        Assert.Equal((ConfigTutorials.RiggedGoodieChesFirstItemId, 1), (Weapon.ItemId, Weapon.GetEmpowerCount()));
        Follow(() => Has("T061B"));
        Assert.Equal("C_D1_A1_N1", Run!.Node.NodeId);
    }

    [Fact]
    public void Who_knows_the_first_dungeon_is_only_shown_what_is_new_to_him()
    {
        var hero = Player.Characters.ActiveCharacter;
        // Both counts are set, as the first dungeon and its tutorial node are recorded apart. The
        // restart below then begins with a player who has been there.
        Player.Tutorials.TutorialNodes[0].CompletionCount = Player.CampaignV2.GetNode("C_D1_A1_N1")!.CompletionCount = 1;
        Player.Rank = 4;
        hero.Talents.Instances[0].Level = Player.Pets.Instances[0].Level = 1;
        Restart();
        GameLogic.Binder.TransitionSystem.EnqueueDungeonEnd();
        Follow(() => Has("T140C"));

        // Read through Player again and not through hero, which was taken before the restart.
        Assert.True(Player.Characters.ActiveCharacter.Talents.Instances[0].IsEquipped() && Player.Pets.Instances[0].IsEquipped());
        Assert.Equal((0, false), (Player.RenameCount, Has("T120C")));

        Player.CampaignV2.GetNode("C_D1_A1_N3")!.CompletionCount = 1;
        Person.Click("Map");
        WaitFor(() => Person.Sees(Loca.TutorialCT003A));
        Person.Wait(0.5f);
        Tap(Person.Find(Loca.TutorialCT003A)!);
        Person.Wait(2);
        Assert.Equal((true, MenuType.NONE), (Has("CT003A"), OpenMenu));

        // Once at each of two visits.
        var fireproof = App.Binder.DynamicConfig.ConfigCampaignV2.CampaignAct10.ActId;
        Player.CampaignV2.GetActInstance(fireproof)!.Unlocked = true;
        // The hero tab is shown first in each round, so that opening the map counts as a new
        // visit. The speech must come both times and leave no menu behind.
        for (var visit = 0; visit < 2; visit++)
        {
            Bar.Show(NavHud.TAB_IDX_HERO);
            Person.Wait(0.5f);
            Player.CampaignV2.HighlightedAct = fireproof;
            Bar.Show(NavHud.TAB_IDX_MAP, MenuContentType.CampaignMapContent);
            WaitFor(() => Person.Sees(Loca.TutorialCTT004A));
            Person.Wait(0.5f);
            Tap(Person.Find(Loca.TutorialCTT004A)!);
            Person.Wait(4);
            Assert.Equal(MenuType.NONE, OpenMenu);
        }

        Player.CampaignV2.GetNode(App.Binder.DynamicConfig.UnlockUdi.BountiesAndTitlesUnlockUdi)!.CompletionCount = 1;
        RunShow.StartRun(Player.CampaignV2.GetNode("C_D1_A1_N1")!);
        Follow(() => Has("CT001"));
        Assert.Equal(MenuContentType.BountyPopupContent, View.Binder.MenuSystem.GetTopmostActiveMenuContentType());
    }

    [Fact]
    public void Who_has_seen_how_to_fight_may_leave_out_the_rest_where_that_is_allowed()
    {
        App.Binder.DynamicConfig.KillSwitches.CanSkipTutorialsEnabled = true;
        TellName();
        Follow(() => Has("T002F"));
        WaitFor(() => Person.Sees("SKIP TUTORIAL"));
        // The empty answer stands for a question that is closed without a reply. SKIP has to come
        // last, because it ends the lessons and each round needs the skip button again. Time must
        // stand still while the question is open and run on after every outcome.
        foreach (var answer in new[] { "", "BACK", "SKIP" })
        {
            Person.Click("SKIP TUTORIAL");
            Person.Wait(0.2f);
            Assert.Equal(TimeSystem.FROZEN_TIMESCALE, Time.Scale);
            // A fault that is told closes all else, and nobody answers then.
            if (answer != "") Person.Click(answer);
            else
            {
                View.Binder.MenuSystem.StartRoutine(View.Binder.MenuSystem.WaitAndCloseAllMenus());
                Person.Wait(0.3f);
            }
            Assert.Equal(TimeSystem.DEFAULT_TIMESCALE, Time.Scale);
        }
        WaitFor(() => Run == null && Bar.IsUndisturbed);
        Person.Wait(2);
        // T061B counts as completed although the player never got there, so skipping also marks
        // the later lesson.
        Assert.Equal((2, "", true), (Player.Rank, Teacher.ActiveFtueTutorialId, Has("T061B")));
    }

    [Fact]
    public void Who_closes_the_game_while_time_stands_still_for_a_lesson_has_it_again()
    {
        TellName();
        Follow(() => Teacher.Target is SkillHudButton);
        Restart();
        // The cast was still owed when the game was closed, so the lesson must not have been
        // stored as done.
        Assert.False(Has("T002D"));

        WaitFor(() => Teacher.Target is SkillHudButton);
        // Only the skill that is pointed at may end the lesson: key two does nothing, then key one
        // completes T002D and lets time run again.
        CastInVain(() => Person.Press(Keys.Two));
        Person.Press(Keys.One);
        Person.Wait(0.5f);
        Assert.Equal((true, TimeSystem.DEFAULT_TIMESCALE), (Has("T002D"), Time.Scale));
    }

    [Fact]
    public void All_but_the_target_is_locked_and_a_target_that_never_comes_locks_nothing()
    {
        Player.Tutorials.TutorialNodes[0].CompletionCount = 1;
        // Without a stored run the restart leads to the map rather than back into a dungeon.
        Player.ActiveDungeonSynced = null!;
        Restart();
        TellName();
        Follow(() => Teacher.Target == Bar.TabButtons[NavHud.TAB_IDX_SHOP]);
        // The shop tab is the target now, so a tap on the hero tab must leave the map open.
        Tap(Bar.TabButtons[NavHud.TAB_IDX_HERO]);
        Person.Wait(0.5f);
        Assert.True(Bar.IsOpenOnTab(NavHud.TAB_IDX_MAP));

        // With the content area switched off, the next target inside the shop can't appear. The
        // hero tab must then answer again, or the player would be stuck.
        Bar.ContentAreaTm.Object.ActiveSelf = false;
        Tap(Bar.TabButtons[NavHud.TAB_IDX_SHOP]);
        Person.Wait(0.5f);
        Person.Click("Hero");
        Assert.True(Bar.IsOpenOnTab(NavHud.TAB_IDX_HERO));
        Tap(Bar.TabButtons[NavHud.TAB_IDX_SHOP]);
        Person.Wait(6);
        Assert.True(Has("T120B"));
    }

    static void TellName()
    {
        WaitFor(() => Person.Sees("OK") && !View.Binder.MenuSystem.InTransition);
        // Esc leaves the line, but not the screen.
        Person.Press(Keys.Escape);
        Person.Press(Keys.Escape);
        // The first Escape took the focus from the field, so it has to be clicked before anything
        // can be written.
        Person.Click(View.Binder.MenuContentResources.GetSharedResource<HeroNamingPopupContent>().Object.GetInChildren<InputField>()!);
        Person.Write("Torvald");
        Person.Click("OK");
    }

    /// <summary>The lesson is about something else.</summary>
    static void CastInVain(params Action[] ways)
    {
        // Mana is taken once before all the ways, so even a cast that ends within the half second
        // is noticed by what it cost.
        var (hero, mana) = (Run!.PlayerCharacter, Run.PlayerCharacter.CurrentMana);
        foreach (var cast in ways)
        {
            cast();
            Person.Wait(0.5f);
            Assert.Equal((false, mana), (hero.IsExecutingSkill(), hero.CurrentMana));
        }
    }

    static bool Has(string lesson) => Player.Tutorials.HasCompletedTutorial(lesson);

    /// <summary>Touches what the hand points at, and else only what anybody would.</summary>
    static void Follow(Func<bool> isThere)
    {
        // The condition is asked before each move, so nothing is touched if it already holds. At
        // 0.7 per round the limit of 1500 allows 1500 * 0.7 = 1050 seconds of waiting before the
        // test fails with the lesson and the visible texts.
        for (var moment = 0; !isThere(); moment++)
        {
            Assert.True(moment < 1500, $"He is stuck in lesson \"{Teacher.ActiveFtueTutorialId}\": {string.Join(" | ", Person.Reads())}");
            if (Teacher.Target is { } target) Tap(target);
            else if (!View.Binder.ScreenTransitionEffect.Opaque && !View.Binder.MenuSystem.InTransition) GoOn();
            Person.Wait(0.7f);
        }
    }

    static void GoOn()
    {
        // The order of the cases matters, as only the first that fits is used. Offers to retreat
        // or continue come before speech, and speech before fighting. He fights only during a run,
        // after T003B and with no lesson active; otherwise he just waits for the next round. Once
        // T004A is done a live boss button is preferred, and no skill is cast in that round.
        if (Person.Find("BACK OFF") is { } retreat) Person.Click(retreat);
        else if ((Run is null or { CurrentGameplayState: GameplayState.REVIVAL } || OpenMenu == MenuType.CeremonyMenu) && (Person.Find("CONTINUE") ?? Person.Find("Continue")) is { } next)
            Person.Click(next);
        else if (OpenMenu is MenuType.SpeechBubble or MenuType.CeremonyMenu) Touch(new Vector2(270, 300));
        else if (Run == null || !Has("T003B") || Teacher.ActiveFtueTutorialId != "") return;
        else if (Has("T004A") && BossButton.IsLive) Tap(BossButton);
        else
            foreach (var skill in View.Binder.DungeonHud!.ActiveSkillButtons)
                if (skill.IsInteractable) Tap(skill);
    }

    static void Tap(Component target)
    {
        // Touches the middle of the target on the screen instead of calling its action, so a
        // locked button can still refuse. The target must lie on a canvas.
        var place = (RectTransform)target.Transform;
        Touch(Canvas.Of(place)!.ToScreen(place.Middle));
    }
}
