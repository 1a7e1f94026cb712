/*
 * Checks the developers' tools: the keys F1 to F3, the panel, the console and the local web
 * service. Start launches the game with or without them, and Call sends a request while stepping
 * the game. An ordinary player must find none of these tools, while a developer can list and
 * import saves, receive items, and reach, call and beat a boss. Console commands are tried both as
 * typed lines and as direct calls.
 */
using Binder = View.Binder;

public sealed class DeveloperToolsTests
{
    /// <summary>
    /// The flag has to be set before the game and its view start. The second at the end lets the
    /// first screen come up before anything is pressed.
    /// </summary>
    static Player Start(bool isForDevelopers)
    {
        ConfigApp.IsForDevelopers = isForDevelopers;
        Screen.Resize(540, 960);
        var player = Game.Start();
        ViewContext.Start();
        Person.Wait(1);
        return player;
    }

    [Fact]
    public void A_player_finds_no_developers_tools()
    {
        Start(isForDevelopers: false);
        foreach (var key in new[] { Keys.F1, Keys.F2, Keys.F3, Keys.F4 }) Person.Press(key);
        CheatPopupContent.Toggle();
        Person.Wait(1);

        Assert.Null(Binder.MenuSystem.GetTopmostActiveMenu());
        Assert.Empty(Host.Roots.ToArray().SelectMany(root => root.GetAllInChildren<DeveloperKeys>()));
        // Nothing listens on the port, so the connection itself fails. ThrowsAny also accepts
        // subclasses of the exception.
        Assert.ThrowsAny<HttpRequestException>(() => { Call(HttpMethod.Get, "progress/getAll"); });
    }

    /// <summary>The game goes on while somebody calls.</summary>
    static HttpResponseMessage Call(HttpMethod method, string path, string? origin = null)
    {
        using var client = new HttpClient();
        var request = new HttpRequestMessage(method, $"http://127.0.0.1:{DevToolService.Port}/dev/{path}") { Content = method == HttpMethod.Post ? new ByteArrayContent([]) : null };
        // Browsers add an Origin header to such requests, so setting one makes the call look like
        // it comes from a page.
        if (origin != null) request.Headers.Add("Origin", origin);
        var answer = client.SendAsync(request);
        // Waiting without stepping would stand the game still until the answer came, so steps and
        // short sleeps alternate.
        while (!answer.IsCompleted)
        {
            Host.Step(0.01f);
            Thread.Sleep(5);
        }
        // GetResult throws the request's own exception, where Result would wrap it in an
        // AggregateException that the check for HttpRequestException would miss.
        return answer.GetAwaiter().GetResult();
    }

    [Fact]
    public void Tools_on_this_machine_get_saved_lives_and_pages_in_a_browser_do_not()
    {
        var player = Start(isForDevelopers: true);
        // Only slot 3 is filled for this test, which is why importing 4 is answered with NotFound.
        PlayerLoader.SerializePlayerToPersistentStorage(GameLogic.Binder.GameState.PlayerState, 3);

        var lives = Call(HttpMethod.Get, "progress/getAll").Content.ReadAsStringAsync().Result;
        Assert.Contains(player.Name, lives);
        // The save in slot 3 exists, so the refusal can only be due to the origin; the same path
        // without one is answered with OK below.
        Assert.Equal(System.Net.HttpStatusCode.Forbidden, Call(HttpMethod.Post, "progress/import/3", "https://example.com").StatusCode);
        Assert.Equal(System.Net.HttpStatusCode.NotFound, Call(HttpMethod.Post, "progress/import/4").StatusCode);
        Assert.Equal(System.Net.HttpStatusCode.OK, Call(HttpMethod.Post, "progress/import/3").StatusCode);

        // One of them can go with the game.
        Directory.CreateDirectory(ContentFile.PathOf(PlayerLoader.FixedSaveFolder));
        // Cutting off the first and last character takes the brackets from the JSON list. What
        // remains is one valid save only as long as the list holds a single entry.
        File.WriteAllText(ContentFile.PathOf($"{PlayerLoader.FixedSaveFolder}/Known.json"), lives[1..^1]);
        Assert.Equal(player.Id, PlayerLoader.LoadFixedSave("Known").Player.Id);
        Directory.Delete(ContentFile.PathOf(PlayerLoader.FixedSaveFolder), recursive: true);
    }

    [Fact]
    public void The_console_tells_what_it_did_not_understand()
    {
        Start(isForDevelopers: true);
        Person.Press(Keys.F3);
        Person.Press(Keys.F2);
        Person.Wait(0.6f);
        Assert.True(Person.Sees("draw calls"));

        // Each line is paired with the answer it must get: an unknown word lists the commands, and
        // a missing amount shows the usage. "HP  5" is understood despite its capitals and double
        // space, and is refused only because nobody fights.
        foreach (var (line, answer) in new[] { ("dance", "There is: boss"), ("hp", "hp <amount>"), ("HP  5", "Nobody fights now."), ("dng nowhere 2", "Cannot find dungeon node with id nowhere") })
        {
            // The field is looked up again for each line and emptied, so nothing left from the
            // previous one gets in front of the new text.
            var field = Host.Roots.ToArray().SelectMany(root => root.GetAllInChildren<InputField>()).Last(field => field.IsFocused);
            field.Value = "";
            Person.Write(line);
            Person.Press(Keys.Enter);
            Assert.True(Person.Sees(answer), $"{line}: {string.Join(" | ", Person.Reads())}");
        }
        Person.Press(Keys.F2);
        Assert.False(Person.Sees("Cannot find"));

        Person.Press(Keys.F2);
        Assert.True(Person.Sees("quality"));
        // A slow frame brings them together.
        Input.Press(Keys.Enter);
        // Both keys go in before the next frame runs. Enter on the line must not keep Escape from
        // closing the console.
        Input.Press(Keys.Escape);
        Person.Wait(0.1f);
        Assert.False(Person.Sees("quality"));
    }

    [Fact]
    public void A_developer_gets_resources_items_and_acts_from_the_panel()
    {
        var player = Start(isForDevelopers: true);
        var gems = player.Resources.GetResourceAmount(ResourceType.Gem);
        Person.Press(Keys.F1);
        Person.Wait(1);

        Person.Click("Gems");
        Person.Wait(1);
        Person.Click("1000");
        Person.Wait(1);
        Assert.Equal(gems + 1000, player.Resources.GetResourceAmount(ResourceType.Gem));

        Person.Click("Any item");
        Person.Wait(1);
        Person.Click("Another value");
        Person.Write("Weapon010");
        Person.Wait(0.5f);
        // The typed id narrows the list, and the id in brackets is part of the entry's text, so
        // the click does not depend on the item's name.
        Person.Click("(Weapon010)");
        Person.Wait(1);
        Assert.Contains(player.Characters.ActiveCharacter.ItemInventory.ItemInstances, item => item.ItemId == "Weapon010");

        Person.Click("PROGRESS");
        Person.Click("Complete act");
        Assert.True(player.CampaignV2.HasCompletedAct(new(1, 1)));

        Person.Click("Open event");
        Person.Wait(1);
        Person.Click("Rumble");
        Person.Wait(1);
        Assert.True(player.Rumbles.Unlocked);

        Person.Press(Keys.F1);
        Person.Wait(1);
        Assert.Null(Binder.MenuSystem.GetTopmostActiveMenu());
    }

    [Fact]
    public void The_console_goes_to_a_floor_calls_its_boss_and_wins()
    {
        var player = Start(isForDevelopers: true);
        TitleScene.Build();
        // The commands return null on success and a message for the developer otherwise.
        Assert.Null(ConsoleCommands.GoToDungeon("C_D1_A2_N3", 2));
        // At most 2000 steps of 0.03 seconds, one minute of game time. If the fight has not begun
        // by then, the checks below fail instead of the test hanging.
        for (var i = 0; i < 2000 && GameLogic.Binder.GameState.ActiveDungeon?.CurrentGameplayState != GameplayState.ACTION; i++) Host.Step(0.03f);
        var dungeon = GameLogic.Binder.GameState.ActiveDungeon!;
        Assert.Equal(("C_D1_A2_N3", 2), (dungeon.Node.NodeId, dungeon.Floor));

        // The boss is called before the floor is won, with time after each command for the game to
        // carry it out.
        Assert.Null(ConsoleCommands.CallBoss());
        Person.Wait(6);
        Assert.True(dungeon.ActiveRoom.BossEncounterTriggered);
        Assert.Null(ConsoleCommands.WinFloor());
        Person.Wait(8);
        Assert.True(player.CampaignV2.GetNode("C_D1_A2_N3")!.IsFloorCompleted(2));
    }
}
