/*
 * Damages, hides or replaces the files of save slot 0 and checks what can still be loaded and what
 * the player is told. Most tests write with Save, change the folder through Files, and read again
 * with PlayerLoader.LoadExisting. AesEncryptor holds the key in memory, so a test that touches the
 * key files must call Reload before the change counts. Loading and saving affect each other: after
 * a load that failed for a reason that may pass, a later Save must not overwrite what lies there.
 * Notices and faults collect in static places, and taking them empties these.
 */
using System.Text;
using Engine;

/// <summary>What may happen to the files of a player, and how he gets his game back.</summary>
public class SaveTests : OwnSaves
{
    static readonly StaticConfiguration s_sc = StaticConfiguration.CreateDefault();

    /// <summary>
    /// Runs before each test, because many of them load and save without Game.Start and still need
    /// a configuration and a clock.
    /// </summary>
    public SaveTests()
    {
        App.Binder.StaticConfig = s_sc;
        App.Binder.Time = new();
    }

    /// <summary>
    /// The name under which a save is set aside untouched when loading it has to leave something
    /// out; it carries the version that did so.
    /// </summary>
    static string KeptSave => $"player_0.json.before-{ConfigVersioning.CurrentSemanticVersion}";
    static string PathOf(string name) => Path.Combine(Files.Folder, name);

    /// <summary>
    /// Writes to slot 0, which is player_0.json. A write that fails or is refused throws nothing
    /// here, so the tests find out by loading again. Saving twice leaves the first state behind as
    /// an earlier copy to fall back on.
    /// </summary>
    static PlayerState Save(string name)
    {
        var state = new PlayerState(new() { Id = Guid.NewGuid(), Name = name }, null);
        PlayerLoader.SerializePlayerToPersistentStorage(state, 0);
        return state;
    }

    /// <summary>A folder cannot be read as a file, not even by an administrator.</summary>
    static void PutOutOfReach(string name)
    {
        // The real file is moved aside first, since a folder cannot be made where a file of that
        // name lies. If there is none, as with the .new names, the folder alone blocks the
        // writing.
        if (File.Exists(PathOf(name))) File.Move(PathOf(name), PathOf("away-" + name));
        Directory.CreateDirectory(PathOf(name));
    }

    static void BringBack(string name)
    {
        // The folder must go before the file can have its name back. This Delete takes empty
        // folders alone, so it would also fail if something had been written inside.
        Directory.Delete(PathOf(name));
        if (File.Exists(PathOf("away-" + name))) File.Move(PathOf("away-" + name), PathOf(name));
    }

    [Theory]
    [InlineData("player_0.json")]
    [InlineData("storage.key")]
    public void A_file_that_cannot_be_read_just_now_costs_nothing(string name)
    {
        Save("first");
        Save("second");
        // With its copy still there the key would not be missing at all, and the saves would open
        // as usual.
        if (name == "storage.key") File.Delete(PathOf("storage.key.copy"));
        PutOutOfReach(name);
        AesEncryptor.Reload();

        // Without the newest save the earlier copy is loaded; without the key none can be opened,
        // hence null.
        Assert.Equal(name == "storage.key" ? null : "first", PlayerLoader.LoadExisting(0)?.Player.Name);
        Assert.Equal(Loca.SaveOutOfReach, PlayerLoader.TakeNotice());
        Assert.NotEmpty(Faults.Take());
        // The newest save is out of reach but not lost, so this one must not take its place: once
        // the file is back, "second" is what loads.
        Save("not kept");
        BringBack(name);

        Assert.Equal("second", PlayerLoader.LoadExisting(0).Player.Name);
        Assert.Null(PlayerLoader.TakeNotice());
    }

    [Theory]
    [InlineData("storage.key", 3)]
    [InlineData("storage.key", 16)]
    [InlineData("storage.key.copy", 31)]
    [InlineData("storage.key", null)]
    public void The_key_is_kept_twice_and_one_good_copy_opens_every_save(string damaged, int? wrongByte)
    {
        Save("Ann");
        var (save, key) = (Files.Read("player_0.json"), Files.Read("storage.key"));
        // The first round uses the file as PlayerLoader wrote it, the second one the bare JSON
        // encrypted by AesEncryptor. Both forms must open with the one good copy of the key.
        foreach (var old in new[] { false, true })
        {
            if (old) save = AesEncryptor.Encrypt(Encoding.UTF8.GetBytes(JsonUtils.Serialize(PlayerLoader.LoadExisting(0))));
            Files.Write("player_0.json", save);
            // A range of an array is a new array, so the key itself stays whole for the second
            // round and for the comparison. A null wrongByte cuts the file to 31 bytes; a number
            // flips the lowest bit of that byte.
            var bytes = key[..(wrongByte == null ? 31 : 32)];
            if (wrongByte is int place) bytes[place] ^= 1;
            Files.Write(damaged, bytes);
            AesEncryptor.Reload();

            Assert.Equal("Ann", PlayerLoader.LoadExisting(0)?.Player.Name);
            // Loading also repairs: the damaged file holds the full key again, which the second
            // round needs to start from.
            Assert.Equal(key, Files.Read(damaged));
        }
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Saves_without_their_key_wait_for_it(bool hasAnother)
    {
        Save("Ann");
        var key = Files.Read("storage.key");
        // Both files are changed alike, because one good copy would be enough. Either they are
        // gone, or they hold the reversed bytes, a key of the right length that does not fit the
        // save.
        foreach (var file in new[] { "storage.key", "storage.key.copy" })
            if (hasAnother) Files.Write(file, [.. key.Reverse()]);
            else Files.Delete(file);
        AesEncryptor.Reload();

        Assert.Null(PlayerLoader.LoadExisting(0));
        Assert.Equal(Loca.SaveWithoutKey(Files.Folder), PlayerLoader.TakeNotice());
        Assert.NotEmpty(Faults.Take());
        Save("not kept");

        // One file is enough. In the first case the copy still holds the reversed key, and the
        // save must open all the same.
        Files.Write("storage.key", key);
        AesEncryptor.Reload();
        Assert.Equal("Ann", PlayerLoader.LoadExisting(0).Player.Name);
    }

    [Fact]
    public void A_save_brought_without_its_key_costs_the_one_that_was_there_nothing()
    {
        Save("of another computer");
        var foreign = Files.Read("player_0.json");
        // The keys go too, and Reload makes the encryptor forget the one in memory, so the next
        // Save makes a key that does not fit the foreign file.
        foreach (var file in Files.NamesIn("")) Files.Delete(file);
        AesEncryptor.Reload();
        Save("Ann");
        // Saved twice so that an earlier copy exists when the foreign file takes the place of the
        // newest.
        Save("Ann");
        Files.Write("player_0.json", foreign);

        Assert.Equal("Ann", PlayerLoader.LoadExisting(0)?.Player.Name);
        Assert.Equal(Loca.SaveOfAnotherKey(Files.Folder), PlayerLoader.TakeNotice());
        // The foreign save is put aside byte for byte, so it can still be opened where its key is.
        Assert.Equal(foreign, Files.Read(Files.NamesIn("").Single(name => name.Contains("unreadable"))));
        Faults.Take();
    }

    [Fact]
    public void No_wrong_bit_in_a_save_changes_what_the_player_owns()
    {
        Save("Ann");
        var save = Files.Read("player_0.json");
        // 97 is 12 bytes and 1 bit, so each try moves on to the next bit of a byte: byte 0 bit 0,
        // byte 12 bit 1, byte 24 bit 2. All eight places get their turn without trying every bit.
        for (var bit = 0; bit < save.Length * 8; bit += 97)
        {
            var damaged = save.ToArray();
            damaged[bit / 8] ^= (byte)(1 << bit % 8);
            Files.Write("player_0.json", damaged);
            // One save was made, so there is no earlier copy to fall back on, and null is the one
            // right answer.
            Assert.True(PlayerLoader.LoadExisting(0) == null, $"bit {bit}");
            foreach (var name in Files.NamesIn("").Where(name => name.Contains("unreadable"))) Files.Delete(name);
        }
    }

    [Fact]
    public void The_player_hears_once_that_saving_fails_and_it_is_tried_again()
    {
        // A new file is written under its name with .new first. A folder there keeps the key from
        // being made, and without a key nothing can be saved.
        PutOutOfReach("storage.key.new");
        Save("first");
        Assert.Equal(Loca.SaveFailed(Files.Folder), PlayerLoader.TakeNotice());
        Save("second");
        Assert.Null(PlayerLoader.TakeNotice());
        // What happens aside is logged with the next frame.
        Host.Step();
        // Two failed saves, but one fault, just as there was one notice.
        Assert.Single(Faults.Take());
        BringBack("storage.key.new");
        Save("third");
        Assert.Equal("third", PlayerLoader.LoadExisting(0).Player.Name);
    }

    [Fact]
    public void While_nothing_can_be_written_a_restart_costs_nothing()
    {
        Save("Ann");
        // The new name exists in memory alone; the file still says "Ann". A restart that relied on
        // the file would lose it.
        Game.Start(PlayerLoader.LoadExisting(0)).Name = "Ann, hours later";
        PutOutOfReach("player_0.json.new");

        App.Binder.AppContext.HardReset();
        // The reset is carried out over several frames, so the game is given 60 of them before the
        // check that it is ready.
        for (var frame = 0; frame < 60; frame++) Host.Step();

        Assert.True(App.Binder.AppContext.ContextInitializationComplete);
        Assert.Equal("Ann, hours later", GameLogic.Binder.GameState.Player.Name);
        Assert.NotEmpty(Faults.Take());
        BringBack("player_0.json.new");
        // With the way clear again, the state that was carried through the reset is written.
        GameLogic.Binder.PlayerKeeper.Keep();
        Game.Stop();
        Assert.Equal("Ann, hours later", PlayerLoader.LoadExisting(0).Player.Name);
    }

    [Fact]
    public void What_a_later_version_has_added_is_passed_over()
    {
        // A name and a password that look like dates must come back letter for letter, and not be
        // turned into a date and written in another form.
        var state = new PlayerState(new() { Id = Guid.NewGuid(), Name = "2026-12-24" }, new() { Password = "2026-12-24T18:00:00Z" });
        state.Player.Resources.ResourceAmounts = new() { [ResourceType.Coin] = 7, [ResourceType.Gem] = 8, [ResourceType.Key] = 9 };
        state.ServerControlledState.ServerInitiatedCommandStore.Commands = [new SiCmdReceiveAfkRewards { AfkSeconds = 4 }, new SiCmdClaimAdReward(), new SiCmdReceiveAfkRewards { AfkSeconds = 5 }];
        var claimed = new StashedChests { OverrideClaimedItemInstances = new() { [new() { Id = "Weapon001" }] = new("Weapon001") } };
        state.Player.Rewards.StashedChests.Add(claimed);
        // Makes two things unknown: the resource with 8 pieces and the kind of the middle command.
        // Loading must drop these alone, so 7 and 9 stay, as do the commands with 4 and 5, in
        // their order.
        var json = JsonUtils.Serialize(state).Replace("\"Gem\"", "\"Amber\"").Replace("\"$union\":5", "\"$union\":5000");
        // Encrypted here and not by Save, which could write nothing but names this version knows.
        Files.Write("player_0.json", AesEncryptor.Encrypt(Encoding.UTF8.GetBytes(json)));

        var loaded = PlayerLoader.LoadExisting(0);

        Assert.Equal("2026-12-24", loaded.Player.Name);
        Assert.Equal([(ResourceType.Coin, 7L), (ResourceType.Key, 9L)], loaded.Player.Resources.ResourceAmounts.Select(entry => (entry.Key, entry.Value)));
        Assert.Equal([4, 5], loaded.ServerControlledState.ServerInitiatedCommandStore.Commands.Select(command => ((SiCmdReceiveAfkRewards)command).AfkSeconds));
        Assert.Equal("Weapon001", Assert.Single(loaded.Player.Rewards.StashedChests[0].OverrideClaimedItemInstances).Key.Id);
        Assert.True(PlayerLoader.LoadUsernameAndPassword(out _, out var password, 0));
        Assert.Equal("2026-12-24T18:00:00Z", password);
        // Nothing has been saved since the load, so player_0.json is still the untouched text to
        // compare the kept file with.
        Assert.Equal(Files.Read("player_0.json"), Files.Read(KeptSave));
    }

    [Fact]
    public void What_this_version_has_to_drop_is_kept_for_the_one_that_knows_it()
    {
        Game.Start().Characters.ActiveCharacter.ItemInventory.ItemInstances.Add(new("Weapon999"));
        GameLogic.Binder.PlayerKeeper.Finish();
        var save = Files.Read("player_0.json");

        // From the second start on, the save is one from which the unknown item is already gone.
        // The kept file must stay the first one and not be replaced by these.
        for (var start = 0; start < 3; start++)
        {
            Game.Start(PlayerLoader.LoadExisting(0));
            GameLogic.Binder.PlayerKeeper.Finish();
        }
        Game.Stop();

        Assert.Equal(save, Files.Read(KeptSave));
    }

    [Fact]
    public void A_clock_that_was_ahead_once_holds_nothing_up()
    {
        var dc = new DynamicConfiguration();
        var now = Game.DeviceTime.ToUnixTimeSeconds();
        // 3650 days ahead. Any waiting time counted from such a moment would last about ten years.
        var wrong = now + 3650 * 86400L;
        var state = new PlayerState(PlayerFactory.CreateNew(s_sc, dc, null, wrong), null);
        state.Player.Resources.ResourceAmounts[ResourceType.Key] = 0;
        state.Player.Resources.RenewableResourceTimestamps[ResourceType.Key] = wrong;
        state.Player.Vendor.PreviousRefreshTimestamp = wrong;
        state.Player.Carnivals.VisitTimestamps = [now - 9, wrong];
        // Begins 60 seconds before the wrong time and ends 40 after it, so it lasts 100. Loading
        // moves the start to the present and keeps the length, which gives now + 100 below.
        state.Player.Conquests.CurrentConquest = new() { StartTimeEpoch = wrong - 60, EndTimeEpoch = wrong + 40 };
        state.Player.Conquests.CurrentConquestWeekly = new() { ConquestWeeklyNumber = 5000 };
        state.Player.Tournaments.CurrentTournamentInstance = new() { BucketMetadata = new(1, 1, 5000, new()) };
        PlayerLoader.SerializePlayerToPersistentStorage(state, 0);

        var player = PlayerLoader.LoadExisting(0).Player;

        // The 5 seconds here and below allow for the time that passes between reading the clock
        // and loading.
        Assert.InRange(player.Resources.RenewableResourceTimestamps[ResourceType.Key], now, now + 5);
        Assert.InRange(player.Vendor.SecondsUntilRefresh(now, dc), 1, dc.Shop.VendorRefreshInterval + 5);
        Assert.InRange(player.Conquests.CurrentConquest.EndTimeEpoch, now + 100, now + 105);
        Assert.InRange(ConfigConquest.GetWeeklyEndTimestamp(player.Conquests.CurrentConquestWeekly.ConquestWeeklyNumber), now, now + 8 * 86400);
        Assert.InRange(player.Tournaments.CurrentTournamentInstance.BucketMetadata.TournamentEndTime, now - 86400, now + 8 * 86400);
        // A visit 9 seconds ago is possible, so it stays exactly as it was; the one in the future
        // is brought back to the present.
        Assert.Equal(now - 9, player.Carnivals.VisitTimestamps[0]);
        Assert.InRange(player.Carnivals.VisitTimestamps[1], now, now + 5);
        Assert.InRange(player.CommandExecutionMetadata.LastCommandExecutionTimestamp, now, now + 5);
    }

    [Fact]
    public void A_save_that_does_not_fit_stays_where_it_is()
    {
        // Can be decrypted and is proper JSON, but has a list where the name should be a single
        // text. It is therefore neither damaged nor without its key, and gets a notice of its own.
        var json = """{"Player":{"Name":["one","two"]}}""";
        Files.Write("player_0.json", AesEncryptor.Encrypt(Encoding.UTF8.GetBytes(json)));

        Assert.Null(PlayerLoader.LoadExisting(0));
        Assert.Equal(Loca.SaveOfAnotherVersion, PlayerLoader.TakeNotice());
        Save("not kept");
        Assert.Equal(json, Encoding.UTF8.GetString(AesEncryptor.Decrypt(Files.Read("player_0.json"))));
    }

    [Fact]
    public void A_save_with_which_the_game_cannot_start_stays_as_it_is()
    {
        Save("Ann");
        var save = Files.Read("player_0.json");

        // Titles that are null make the start fail halfway. Quitting and stopping, which would
        // save a running game, must then not write this state over the good one.
        Assert.ThrowsAny<Exception>(() => Game.Start(new(new() { Name = "half changed", Titles = null }, null)));
        Host.TellQuit();
        Game.Stop();

        Assert.Equal(save, Files.Read("player_0.json"));
    }

    [Fact]
    public void Every_record_of_a_save_survives_its_text()
    {
        // The seed stands in the message, so a failing record can be made again by itself.
        for (var seed = 1; seed <= 20; seed++)
        {
            var state = new RandomRecords(seed).Make<PlayerState>();
            // What is absent comes back as the empty thing that a new record has.
            state = JsonUtils.Deserialize<PlayerState>(JsonUtils.Serialize(state));
            Assert.True(MsgPackUtils.DeepEquals(state, JsonUtils.Deserialize<PlayerState>(JsonUtils.Serialize(state))), $"seed {seed}");
        }
    }

    [Fact]
    public void A_file_that_can_be_done_without_stops_nothing()
    {
        // Two pixels of four bytes each, which is why there are eight numbers.
        var picture = new Texture(2, 1, [1, 2, 3, 255, 4, 5, 6, 255]);
        Assert.True(IOUtil.SaveRawTextureToPersistentStorage(picture, "picture"));
        Assert.Equal(picture.Read(), IOUtil.LoadRawTextureFromPersistentStorage("picture", encrypted: true).Read());
        // A file that exists and may not be overwritten is an expected answer and no fault, as the
        // empty list below shows.
        Assert.False(IOUtil.SaveToPersistentStorage("another", "picture", overwrite: false));
        Assert.Empty(Faults.Take());

        // Now reading, writing and deleting all fail. Each must answer with null or false and log
        // the trouble instead of throwing.
        PutOutOfReach("picture");
        Assert.Null(IOUtil.LoadRawTextureFromPersistentStorage("picture", encrypted: true));
        Assert.False(IOUtil.SaveToPersistentStorage("another", "picture"));
        Assert.False(IOUtil.DeleteFileFromPersistentStorage("picture"));
        Assert.NotEmpty(Faults.Take());
    }
}
