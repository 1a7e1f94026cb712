/*
 * Follows a player's data without a running game: PlayerFactory makes it, PlayerLoader writes and
 * reads it, and commands repair it or pay rewards into it. The save tests damage files on disk by
 * hand and then look at which player comes back and which notice TakeNotice holds. The other tests
 * build a player in memory and execute a command on it directly, with the hash check switched off.
 * They share one static configuration, while the constructor gives each test a new dynamic
 * configuration and a new time.
 */
using System.Text;
using Engine;

/// <summary>A life without a window: a player is made, saved, lost and found again.</summary>
public class PlayerLifeTests : OwnSaves
{
    /// <summary>
    /// Created once for the class; the tests only hand it on and read from it.
    /// </summary>
    static readonly StaticConfiguration s_sc = StaticConfiguration.CreateDefault();

    public PlayerLifeTests()
    {
        App.Binder.StaticConfig = s_sc;
        App.Binder.DynamicConfig = new();
        App.Binder.Time = new();
    }

    [Fact]
    public void A_new_player_has_all_that_he_needs()
    {
        var player = PlayerFactory.CreateNew(s_sc, new(), null, 1_700_000_000);
        var hero = player.Characters.ActiveCharacter;

        Assert.Equal((125, 30, 0), (player.Resources.GetResourceAmount(ResourceType.Gem), player.Resources.GetResourceAmount(ResourceType.Key), player.Resources.GetResourceAmount(ResourceType.Token)));
        Assert.Equal(["Weapon001", "Bracers001", "Helmet001", "Armor001", "Legs001", "Cloak001"], hero.ItemInventory.ItemSlots.Select(slot => slot.ItemInstance.ItemId));
        // The items are numbered from 0 in the order of their slots.
        Assert.Equal([0, 1, 2, 3, 4, 5], hero.ItemInventory.ItemSlots.Select(slot => slot.ItemInstance.Uid.Value));
        Assert.Equal(8, hero.Loadouts.Instances.Count);
        // FindIndex gives the first match, so 0 means that the first loadout is worn; with none
        // worn it would be -1.
        Assert.Equal(0, hero.Loadouts.Instances.FindIndex(loadout => loadout.Equipped));
        Assert.Equal(hero.Template.SkillPrototypes.Count, hero.Skills.Instances.Count);
        Assert.Equal(s_sc.CharacterDatabase.GetPetCharacters().Count, player.Pets.Instances.Count);
        Assert.Equal((48, 1), (player.CampaignV2.Acts.Count, player.CampaignV2.Acts.Count(act => act.Unlocked)));
        // Looks through the nodes of all 48 acts, so a node left open in a locked act would show
        // up too.
        Assert.Equal(["C_D1_A1_N1"], player.CampaignV2.Acts.SelectMany(act => act.Nodes).Where(node => !node.Locked).Select(node => node.NodeId));
        // Since a new player stands at 0, the first command executed on him must carry number 1,
        // as those further down do.
        Assert.Equal(0, player.CommandExecutionMetadata.CommandExecutionIndex);

        var first = Assert.Single(player.Tutorials.TutorialNodes);
        var foes = new List<KeyValuePair<CharacterFamily, int>>();
        // The method fills the list it is given and returns the pool that way.
        first.GetEnemyFamilyPool(first.GetFloorCount(), foes);
        Assert.Equal([CharacterFamily.GobboRoyal, CharacterFamily.Bat], foes.Select(foe => foe.Key));
        // The boss waits on floor 3; for floor 4 there is none, and the answer is null.
        Assert.Equal((DungeonThemeType.Jungle, ("EC_ChampionBossFight", "GobboRoyalChampion007"), null), (first.GetTheme(), first.GetBossEncounter(3), first.GetBossEncounter(4)));
    }

    [Fact]
    public void A_saved_player_comes_back_as_he_was()
    {
        var state = PlayerLoader.LoadExistingOrCreateNew(0);
        state.ServerControlledState.Password = "secret";
        PlayerLoader.SerializePlayerToPersistentStorage(state, 0);

        var loaded = PlayerLoader.LoadExisting(0);

        // Compared in two ways: the JSON difference names the fields that went astray, while the
        // binary comparison covers what MessagePack writes.
        Assert.Equal("", JsonUtils.GetDiff(state, loaded));
        Assert.True(MsgPackUtils.DeepEquals(state, loaded));
        // Reads only the account from the save, with the id taken from Player and the password
        // from ServerControlledState.
        Assert.True(PlayerLoader.LoadUsernameAndPassword(out var id, out var password, 0));
        Assert.Equal((state.Player.Id, "secret"), (id, password));
    }

    [Fact]
    public void No_damage_to_a_save_costs_the_player_his_game()
    {
        var state = PlayerLoader.LoadExistingOrCreateNew(0);
        // Several saves in a row, so that the replacing of an older file is exercised as well as
        // the first writing.
        foreach (var name in new[] { "first", "second", "third" })
        {
            state.Player.Name = name;
            PlayerLoader.SerializePlayerToPersistentStorage(state, 0);
        }
        Assert.Equal("third", PlayerLoader.LoadExisting(0).Player.Name);
        Assert.Null(PlayerLoader.TakeNotice());

        // Killed between the two steps of a save: the old file has its new name, the new one is half there.
        Files.Rename("player_0.json", "player_0.json.previous", overwrite: true);
        Files.Write("player_0.json.new", [1, 2, 3]);
        // The main file is missing and the new one is garbage, so the previous one is taken.
        // Nothing was lost, and so the player gets no notice.
        Assert.Equal("third", PlayerLoader.LoadExisting(0).Player.Name);
        Assert.Null(PlayerLoader.TakeNotice());
        // Two saves are needed: the first puts "third" back as the main file, the second moves it
        // to the copy and makes "fourth" the main one.
        PlayerLoader.SerializePlayerToPersistentStorage(state, 0);
        state.Player.Name = "fourth";
        PlayerLoader.SerializePlayerToPersistentStorage(state, 0);

        var bytes = Files.Read("player_0.json");
        // Half a file cannot be read, so the loader falls back to the copy. "fourth" is gone, and
        // this time the player is told.
        Files.Write("player_0.json", bytes.AsSpan(0, bytes.Length / 2));
        Assert.Equal("third", PlayerLoader.LoadExisting(0).Player.Name);
        Assert.Equal(Loca.SaveRestoredFromCopy, PlayerLoader.TakeNotice());

        // Now the copy is spoilt too and a new player has to be made. Both bad files are set aside
        // under names with "unreadable" instead of being overwritten, which accounts for the 2
        // below.
        Files.Write("player_0.json.previous", [1, 2, 3]);
        Assert.NotEqual("third", PlayerLoader.LoadExistingOrCreateNew(0).Player.Name);
        Assert.Equal(Loca.SaveUnreadable, PlayerLoader.TakeNotice());
        Assert.Equal(2, Files.NamesIn("").Count(name => name.Contains("unreadable")));
    }

    [Fact]
    public void An_account_outlives_a_save_that_cannot_be_read()
    {
        var id = Guid.NewGuid();
        // Encrypted like a real save, so that reading fails only at the contents, where "none"
        // does not fit Rank. The three dollar signs let the JSON keep its own braces, and only the
        // id is filled in.
        Files.Write("player_0.json", AesEncryptor.Encrypt(Encoding.UTF8.GetBytes($$$"""{"Player":{"Id":"{{{id}}}","Rank":"none"},"ServerControlledState":{"Password":"secret"}}""")));

        Assert.Null(PlayerLoader.LoadExisting(0));

        // The account is still found in the file that LoadExisting gave up on, so the player can
        // be recognised although his progress cannot be read.
        Assert.True(PlayerLoader.LoadUsernameAndPassword(out var found, out var password, 0));
        Assert.Equal((id, "secret"), (found, password));
    }

    [Fact]
    public void What_no_longer_fits_is_repaired_and_nothing_is_lost()
    {
        var player = PlayerFactory.CreateNew(s_sc, new(), null, 1_700_000_000);
        var items = player.Characters.ActiveCharacter.ItemInventory;
        // Each of these lines spoils one thing: a seventh slot with a weapon of too much power, an
        // empty helmet slot, an unknown item, five stones in one weapon, two pets in the same
        // place and an unknown hero.
        items.ItemSlots.Add(new() { CompatibleItemType = ItemType.Weapon, ItemInstance = new("Weapon002", 9999) });
        items.ItemSlots[2].ItemInstance = null;
        items.ItemInstances.Add(new("WeaponOfALaterVersion"));
        items.ItemSlots[0].ItemInstance.PowerStoneSlots = [ResourceType.PowerStone1, ResourceType.PowerStone1, ResourceType.PowerStone1, ResourceType.PowerStone1, ResourceType.PowerStone1];
        player.Pets.Instances[0].EquippedSlotIdx = player.Pets.Instances[1].EquippedSlotIdx = 0;
        player.Characters.Instances.Add(new() { CharacterId = "HeroOfALaterVersion" });

        new CmdInitializePlayer { SequenceNumber = 1, Timestamp = 1_700_000_001 }.Execute(new(new(player, null), s_sc, new(), null), false);

        Assert.Single(player.Characters.Instances);
        Assert.Equal(6, items.ItemSlots.Count);
        Assert.Equal("Helmet001", items.ItemSlots[2].ItemInstance.ItemId);
        // The weapon from the surplus slot has moved to the bag with its power cut to the maximum.
        // The unknown item is dropped, which is why exactly one is left.
        var extra = Assert.Single(items.ItemInstances);
        Assert.Equal(("Weapon002", new DynamicConfiguration().Items.GetMaxPower(false)), (extra.ItemId, extra.Power));
        // Stones that no longer fit go back to the player's resources, so those in the weapon and
        // those in the purse still make 5.
        Assert.Equal(5, player.Resources.GetResourceAmount(ResourceType.PowerStone1) + items.ItemSlots[0].ItemInstance.PowerStoneSlots.Count);
        // One of the two pets keeps place 0 and the other is left with a negative index, which
        // means not equipped.
        Assert.Equal([0], player.Pets.Instances.Select(pet => pet.EquippedSlotIdx).Where(slot => slot >= 0));
    }

    /// <summary>
    /// The place depends on the power of the items. 441 and 442 stand on either side of a border
    /// between acts 27 and 28.
    /// </summary>
    [Theory]
    [InlineData(9, "C_D1_A1_N1", 1)]
    [InlineData(70, "C_D1_A7_N1", 7)]
    [InlineData(441, "C_D1_A27_N1", 27)]
    [InlineData(442, "C_D1_A28_N1", 28)]
    public void Players_of_the_old_map_find_their_place_on_the_new_one(int power, string target, int openActs)
    {
        var player = PlayerFactory.CreateNew(s_sc, new(), null, 1_700_000_000);
        // All slots get the same power, so it does not matter how the slots are weighed against
        // each other.
        foreach (var slot in player.Characters.ActiveCharacter.ItemInventory.ItemSlots) (slot.ItemInstance.Power, slot.ItemInstance.PowerStoneSlots) = (power, []);
        player.Campaign = new() { Acts = [new() { ActId = new(1, 1) }] };

        new CmdInitializePlayer { SequenceNumber = 1, Timestamp = 1_700_000_001 }.Execute(new(new(player, null), s_sc, new(), null), false);

        var node = player.CampaignV2.GetNode(target);
        Assert.True(node.FloorInstances[0].Completed);
        Assert.Equal(openActs, player.CampaignV2.Acts.Count(act => act.Unlocked));
        // The act of the target is open but not finished: with power 70, act 7 is the last open
        // one and act 6 the highest completed.
        Assert.Equal(openActs - 1, player.CampaignV2.GetHighestCompletedAct(1));
    }

    /// <summary>
    /// The levels agree with power divided by 60 and rounded up: 60 gives 1, 61 gives 2 and 301
    /// gives 6.
    /// </summary>
    [Theory]
    [InlineData(60, 1)]
    [InlineData(61, 2)]
    [InlineData(301, 6)]
    public void A_rival_can_be_made_for_any_hero(int power, int level)
    {
        var player = PlayerFactory.CreateNew(s_sc, new(), null, 1_700_000_000);
        // The rival is rolled, so twenty seeds are tried; as they are fixed, a failure can be
        // repeated.
        for (var seed = 1u; seed <= 20; seed++)
        {
            var (hero, pets) = PlayerFactory.CreateDummyRumbleOpponent(power, player, s_sc, new(), new SynchronizedRandom(seed));

            Assert.Equal(6, hero.ItemInventory.ItemSlots.Count);
            // The power is met only roughly: for 60 anything from 55 to 120 will do.
            Assert.InRange(hero.GetPower(-1), power - 5, power + 60);
            Assert.Equal((3, 4), (hero.Skills.Instances.Count, hero.Talents.Instances.Count));
            Assert.All(hero.Skills.Instances, skill => Assert.Equal(level, skill.Level));
            Assert.Single(pets.Instances);
        }
    }

    [Fact]
    public void A_friend_joins_the_first_fights_without_a_server()
    {
        var dc = new DynamicConfiguration();
        var state = new PlayerState { Player = PlayerFactory.CreateNew(s_sc, dc, null, 1_700_000_000) };
        // The copy goes through MessagePack, so whatever is not serialised is missing from it.
        // Inject then hands it the configurations before anything is asked of it.
        var friend = MsgPackUtils.DeepCopy(ConfigTutorials.CreateRiggedTutorialCompanion(state, s_sc, dc, new SynchronizedRandom(1)));
        friend.Inject(s_sc, dc);

        // The companion carries the id of the player himself.
        Assert.Equal(("Maestra", CompanionType.Rigged, state.Player.Id), (friend.HeroName, friend.CompanionType, friend.Id));
        Assert.Equal([SkillType.Flashfire, SkillType.BlazingNova, SkillType.FlameBreath], friend.CharacterInstance.Skills.Instances.Select(skill => skill.SkillType));
        Assert.Equal(dc.Items.MinimumPower, friend.CharacterInstance.GetPower(-1));
        Assert.All(friend.CharacterInstance.ItemInventory.ItemSlots, slot => Assert.NotEmpty(slot.ItemInstance.RandomPerks.Instances));
        Assert.True(friend.InspectData.VisualHealthDouble > 0);
        Assert.Equal(GuildEmblemId.Default, friend.InspectData.GuildEmblemId);
    }

    [Fact]
    public void A_reward_gives_items_money_and_cards_and_pays_for_what_is_too_much()
    {
        var dc = new DynamicConfiguration();
        var player = PlayerFactory.CreateNew(s_sc, dc, null, 1_700_000_000);
        var skill = player.Characters.ActiveCharacter.Skills.Instances.First(card => card.IsUnlocked());
        var locked = player.Characters.ActiveCharacter.Skills.Instances.First(card => card.IsLocked());
        var (coins, needed) = (player.Resources.GetResourceAmount(ResourceType.Coin), dc.Balance.DuplicatesRequiredForSkillMaxLevel(skill.Level));
        // With automatic selling left on, the weapon might be turned into money and not reach the
        // bag.
        player.Preferences.ItemAutoSellEnabled.Clear();
        player.Rewards.UnclaimedRewards.Add(new()
        {
            Source = RewardSourceType.BossEncounter,
            Contents =
            [
                new() { Category = RewardCategory.Item, Id = ItemId.Weapon010, FixedPower = 50 },
                new() { Category = RewardCategory.Resource, Id = nameof(ResourceType.Coin), Amount = 100 },
                new() { Category = RewardCategory.Resource, Id = nameof(ResourceType.Coin), Amount = 100, Disabled = true },
                new() { Category = RewardCategory.Skill, Id = $"{skill.SkillType}", Amount = needed + 7 },
                new() { Category = RewardCategory.Skill, Id = $"{locked.SkillType}", Amount = dc.Balance.DuplicatesRequiredForSkillLevelUp(0) },
            ],
        });
        // The command writes its results into the two lists, so the caller has to supply them.
        var claim = new CmdConsumeReward { IdxUnclaimedRewards = 0, SequenceNumber = 1, Timestamp = 1_700_000_001, OutClaimedItemInstances = [], OutConvertedRewardEntries = [] };

        claim.Execute(new(new(player, null), s_sc, dc, null), false);

        Assert.Empty(player.Rewards.UnclaimedRewards);
        var item = Assert.Single(claim.OutClaimedItemInstances).Value;
        Assert.Equal((item, 50), (Assert.Single(player.Characters.ActiveCharacter.ItemInventory.ItemInstances), item.Power));
        // Duplicates stop at what the skill needs, and the locked skill has been opened at level
        // 1.
        Assert.Equal((needed, 1), (skill.Duplicates, locked.Level));
        var converted = Assert.Single(claim.OutConvertedRewardEntries).Value;
        Assert.Equal((7, dc.Balance.OverflownCardDuplicateConversion.Convert(7)), (converted.CardDuplicatesConverted, converted.Resources[0].Value));
        // The surplus cards may have been paid in coins, and that part is taken off first. What
        // remains is 100 and not 200, because the disabled entry gives nothing.
        Assert.Equal(coins + 100, player.Resources.GetResourceAmount(ResourceType.Coin) - (converted.Resources[0].Key == ResourceType.Coin ? converted.Resources[0].Value : 0));
    }
}
