/*
 * Presses the developers' buttons in a running game and checks that game and save survive them.
 * Cheat.FindAll supplies the buttons, Use or a direct call sets one off, and Settle waits until no
 * transition, curtain or spinner is left. Answer then works through any picker that has opened.
 * The other tests follow single tools further: shared rumble builds, the marketing mode and the
 * debug dungeon.
 */
using static RealGame;

/// <summary>The developers' panel in the real game, button by button.</summary>
public sealed class CheatPanelTests
{
    /// <summary>They end the game, as they should.</summary>
    static readonly string[] s_faults = ["Crash", "Throw an exception", "Require update"];

    static MenuSystem Menus => View.Binder.MenuSystem;

    public CheatPanelTests()
    {
        // The flag must be set before Begin, which starts the game, so that the game starts as a
        // developer's.
        ConfigApp.IsForDevelopers = true;
        Begin();
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void No_button_harms_the_game_or_the_save(bool isRich)
    {
        string[] riches = isRich ? ["Account: best", "Complete campaign", "A lot of everything"] : [];
        // The list leaves out s_faults, and the riches are looked up in it by label. In the rich
        // run those three are therefore pressed twice, first as preparation and again in their
        // turn.
        var cheats = Cheat.FindAll().Where(cheat => !s_faults.Contains(cheat.Label)).ToList();
        foreach (var cheat in riches.Select(label => cheats.Find(cheat => cheat.Label == label)!).Concat(cheats))
        {
            // Repeated in each round, so that announcements are off whatever the previous button
            // did.
            BeUndisturbed();
            cheat.Use();
            Settle();
            // The label is put in front of the message because otherwise nothing would tell which
            // of the many buttons left a screen that cannot be clicked.
            try { Answer(); }
            catch (InvalidOperationException fault) { throw new InvalidOperationException($"{cheat.Label}: {fault.Message}"); }
            Assert.True(Faults.Take() is [], $"{cheat.Label} is at fault.");

            // Finish comes before loading, so that the save read back from slot 0 holds what the
            // button just did.
            GameLogic.Binder.PlayerKeeper.Finish();
            Assert.Equal(GameLogic.Binder.GameState.Player.Id, PlayerLoader.LoadExisting(0)?.Player.Id);
            // An ordinary command serves as a probe: it must still be accepted after each button.
            Assert.True(GameLogic.Binder.PlayerCommandProcessor.Execute(new CmdToggleTorvaneMode()).IsOk, $"After {cheat.Label} the player can do nothing any more.");
        }
    }

    [Fact]
    public void A_hero_whom_one_developer_shares_is_fought_by_another()
    {
        BeUndisturbed();
        var player = GameLogic.Binder.GameState.Player;
        GameLogic.Binder.LteSystem.TryRefresh();
        Use("Rumble: share build");
        Person.Click("Another value");
        Person.Write("Wall");
        Person.Press(Keys.Enter);
        // Both conditions are needed. The build may be listed while the blocking operation is
        // still closing, and the next button could not start its own then.
        Listen(() => DevToolService.RumbleBuilds.ContainsKey("Wall") && App.Binder.BlockingOperationHolder.CanStartNewOperation);

        Use("Rumble: fight build");
        Listen(() => Person.Sees("Wall") && App.Binder.BlockingOperationHolder.CanStartNewOperation);
        Settle();
        Person.Click("Wall");
        Settle();
        // The shared build is the player's own, so the opponent has to carry his id. A power above
        // zero shows that the hero arrived with usable values.
        Assert.Equal(player.Id, player.Rumbles.CurrentRumble!.CurrentOpponent!.PlayerData.Id);
        Assert.True(player.Rumbles.CurrentRumble.CurrentOpponent.PlayerData.CharacterInstance.GetPower(-1) > 0);
    }

    [Fact]
    public void Who_makes_a_film_hides_what_disturbs_and_gets_it_back()
    {
        // One entry for each thing that can be hidden or slowed, true when it is. The first is
        // inverted because an enabled canvas means a visible bar.
        static bool[] WhatIsHidden() =>
            [!Canvas.Of(View.Binder.NavHud.Transform)!.Enabled, MarketingModeController.HidesHealth, MarketingModeController.HidesTexts, MarketingModeController.HidesFlashes, MarketingModeController.HidesFlights, Time.Scale < 1];
        static bool[] PressAll()
        {
            foreach (var key in new[] { Keys.C, Keys.V, Keys.N, Keys.X, Keys.PageDown, Keys.G, Keys.Seven, Keys.Up }) Person.Press(key);
            Person.Wait(0.2f);
            return WhatIsHidden();
        }
        BeUndisturbed();
        // Outside the marketing mode the same keys must do nothing.
        Assert.DoesNotContain(true, PressAll());
        Use("Marketing mode");
        Assert.DoesNotContain(false, PressAll());
        // R undoes everything while the mode stays on. Everything is then hidden once more, so
        // that the last check proves that leaving the mode restores it as well.
        Person.Press(Keys.R);
        Person.Wait(0.2f);
        Assert.DoesNotContain(true, WhatIsHidden());
        PressAll();
        Use("Marketing mode");
        Assert.DoesNotContain(true, WhatIsHidden());
    }

    [Fact]
    public void A_developer_chooses_whom_he_fights()
    {
        static ActiveDungeon Run() => GameLogic.Binder.GameState.ActiveDungeon;
        // True only when a living character of this family stands in the active room of a debug
        // dungeon. No run, or no room yet, counts as false, so it can be polled while loading.
        static bool IsFighting(CharacterFamily family) => Run() is { IsDebugDungeon: true, ActiveRoom: { } room }
            && room.ActiveCharacters.Exists(character => !character.IsDead && character.Template?.Family == family);

        Use("Debug dungeon");
        WaitFor(() => IsFighting(CharacterFamily.CravenFire));
        // The buttons are told apart only by their order in the scene: index 0 changes the family
        // and index 2 the number of enemies. Another selector placed before them would shift these
        // indices.
        var next = Host.Roots.ToArray().SelectMany(root => root.GetAllInChildren<PrettyButton>()).Where(button => button.IsLive && button.Text?.Value == ">").ToList();
        Person.Click(next[0]);
        Person.Click(next[2]);
        Assert.Equal((true, 10), (Run().DebugMinionFamily != CharacterFamily.CravenFire, Run().DebugMinionSpawnCount));
        WaitFor(() => IsFighting(Run().DebugMinionFamily) && !IsFighting(CharacterFamily.CravenFire));

        GameLogic.Binder.TransitionSystem.EnqueueDungeonEnd();
        WaitFor(() => Run() == null && View.Binder.NavHud.IsVisible);
    }

    static void Use(string label)
    {
        Cheat.FindAll().Find(cheat => cheat.Label == label)!.Use();
        Settle();
    }

    /// <summary>The other side answers in its own time.</summary>
    static void Listen(Func<bool> isThere) => WaitFor(() =>
    {
        // WaitFor advances the game's time, but an operation under way also needs real time, so
        // the thread sleeps for 15 ms at each poll. Without a holder there is nothing to wait for.
        if (App.Binder.BlockingOperationHolder is { CanStartNewOperation: false }) Thread.Sleep(15);
        return isThere();
    });

    /// <summary>Takes the first of what is offered, as long as something is asked.</summary>
    static void Answer()
    {
        // A loop, because choosing from one picker can open the next.
        while (Menus.GetTopmostActiveMenuContentType() == MenuContentType.CheatStringPickerContent)
        {
            var picker = View.Binder.MenuContentResources.GetSharedResource<CheatStringPickerContent>();
            // OK is passed over so that a value gets chosen. A picker that offers none is closed
            // instead.
            var first = picker.Object.GetAllInChildren<PrettyButton>().FirstOrDefault(button => button.IsLive && button.Text is { Value: not "OK" });
            if (first != null) Person.Click(first);
            else Person.Click("Close");
            Settle();
        }
    }

    /// <summary>Nobody else asks for attention, as when the panel is open.</summary>
    static void BeUndisturbed() => View.Binder.AnnouncementSystem.Enabled = false;

    static void Settle()
    {
        // The pause comes first so that a transition has time to begin; checked at once, the
        // condition could be true before anything has started.
        Person.Wait(0.5f);
        // Some shortcuts ask another game, which answers in its own time.
        Listen(() => !Splash.Instance.IsVisible && !Menus.InTransition && !View.Binder.ScreenTransitionEffect.IsCovering && !View.Binder.BlockingSpinnerOverlay.IsVisible);
    }
}
