/*
 * Pins the statistics events that commands and TrackingEvent factories produce, down to key names,
 * key order and value types. Tell runs a command with a context that collects its events, and
 * Write turns a payload into one line that can be compared with an expected text. The last test
 * goes the whole way, from a hero's death in a played room to the event arriving at a Peer.
 */
using static App.TrackingEvent;

/// <summary>What a server is told for its statistics: names, keys and forms that others read.</summary>
public sealed class StatisticsTests
{
    readonly Player m_player = Game.Start();

    /// <summary>Runs a command as a server does that keeps what comes of it.</summary>
    List<TrackingEvent> Tell(BasePlayerCommand command)
    {
        var context = new PlayerCommandContext(GameLogic.Binder.GameState.PlayerState, App.Binder.StaticConfig, App.Binder.DynamicConfig, App.Binder.RealtimeConfig) { KeepsTrackingEvents = true };
        (command.SequenceNumber, command.Timestamp) = (m_player.CommandExecutionMetadata.CommandExecutionIndex + 1, App.Binder.Time.ServerSynchronizedTime);
        // The command carries the next sequence number and the current server time, as one from a
        // client would. It has no state hash to compare, so that check is switched off.
        command.Execute(context, validateHash: false);
        return context.TrackingEvents;
    }

    /// <summary>
    /// The time stamp differs from run to run and is left out. The other keys keep their payload
    /// order, so the expected texts fix that order too, and a null value is written as the word
    /// null.
    /// </summary>
    static string Write(TrackingEvent evt) => string.Join(" ", evt.Payload.Where(static value => value.Key != "$utc-stamp").Select(static value => $"{value.Key}={value.Value ?? "null"}"));

    [Fact]
    public void All_that_a_reward_brings_of_one_kind_is_one_sum()
    {
        // Two coin entries around a gem entry: the coins must be added up to 5 + 7 = 12 in a
        // single currency event, while the item gets an event of its own.
        m_player.Rewards.UnclaimedRewards.Add(new()
        {
            Source = RewardSourceType.Companion, Metadata = new() { ContributorCount = 3 },
            Contents = [Some(ResourceType.Coin, 5), Some(ResourceType.Gem, 2), Some(ResourceType.Coin, 7), new() { Category = RewardCategory.Item, Id = "Weapon028", Amount = 1, FixedPower = 40 }],
        });
        var events = Tell(new CmdConsumeReward { IdxUnclaimedRewards = 0 });

        Assert.Equal("source=companion pity_award=false coins_earned=12 gems_earned=2 companion_used_by=3", Write(events.Find(static evt => evt.EventName == "currency_earned")));
        var item = events.Find(static evt => evt.EventName == "receive_item").Payload;
        Assert.Equal(("Weapon028", "40", "companion", false), (item["item_id"], item["power"], item["source"], item.ContainsKey("item_power_cap")));
        // Two events in all, one for the currencies and one for the item, however many entries the
        // reward holds.
        Assert.Equal(2, events.Count);

        static RewardEntry Some(ResourceType type, long amount) => new() { Category = RewardCategory.Resource, Id = $"{type}", Amount = amount };
    }

    [Fact]
    public void Many_sales_are_one_event()
    {
        var sales = new List<TrackingEvent> { CreateCurrencyEarnedEvent("sellitem"), CreateCurrencyEarnedEvent("sellitem") };
        sales[0].AddOrMergeKey("coins_earned", 3);
        sales[1].AddOrMergeKey("coins_earned", 4);
        // A number merged into the text key "source" must leave no trace: the result still says
        // sellitem. The coins add up to 3 + 4 = 7, and the number of merged events becomes
        // num_items_sold.
        sales[1].AddOrMergeKey("source", 1);
        Assert.Equal("source=sellitem pity_award=false coins_earned=7 num_items_sold=2", Write(MergeCurrencyEarnedFromItemSellingEvents(sales)));
    }

    [Fact]
    public void A_run_is_told_from_its_beginning_to_its_end()
    {
        var begin = Tell(new CmdEnterDungeon { Udi = Udi.Create(m_player.CampaignV2.GetNode("C_D1_A1_N1"), 1) }).Find(static evt => evt.EventName == "floor_entered").Payload;
        // Numbers and the companion flag are expected as text here, since the comparison is with
        // strings.
        Assert.Equal(("default", "campaign", "1", "1", "false"), (begin["gameplay_mode"], begin["node_type"], begin["dungeon"], begin["floor"], begin["companion"]));
        Assert.False(begin.ContainsKey("elemental_flow"));
        Assert.IsType<string[]>(begin["dungeon_modifiers"]);

        // The run has to be ended by the forfeit before it can be left; the exit then reports it.
        Tell(new CmdForfeitDungeon());
        var end = Tell(new CmdExitDungeon { ActivePlaytimeSeconds = 12 }).Find(static evt => evt.EventName == "floor_exited").Payload;
        // Completion is text with two decimals and the duration is the playtime given to the
        // command, but the loadout is a real number.
        Assert.Equal(("0.50", "12", 1), (end["completion"], end["duration_seconds"], end["loadout"]));
        Assert.Equal(m_player.Characters.ActiveCharacter.ItemInventory.GetEquippedItemOfType(ItemType.Weapon)?.ItemId, end["weapon_equipped"]);
    }

    [Fact]
    public void A_forged_item_and_what_was_paid_are_told()
    {
        foreach (var type in ConfigResources.AllResourceTypes) m_player.Resources.ResourceAmounts[type] = 1_000_000;
        // The item starts at power 50 with one refinement, which shows up below as the single star
        // in "Weapon028*".
        var item = new ItemInstance("Weapon028", 50) { Uid = m_player.NewUid(), RefineCount = 1 };
        item.Inject(App.Binder.StaticConfig, App.Binder.DynamicConfig);
        m_player.Characters.ActiveCharacter.ItemInventory.ItemInstances.Add(item);
        // The item was added last, so its index is the count minus one.
        var events = Tell(new CmdForgeItem { ForgeFunction = ForgeFunction.Empower, ItemInstanceIdx = m_player.Characters.ActiveCharacter.ItemInventory.ItemInstances.Count - 1 });

        var told = Assert.Single(events).Payload;
        // The command changes this same instance, so item.Power already holds the new value and
        // the gain is what lies above 50.
        Assert.Equal(("Weapon028*", "50", $"{item.Power - 50}", "0"), (told["item_id"], told["power_before"], told["power_gained"], told["prior_empowerments"]));
        Assert.NotEqual("0", told["coins_spend"]);
    }

    [Fact]
    public void A_milestone_is_told_by_its_place_in_the_row()
    {
        m_player.Survivals.CurrentSurvival = new() { SurvivalNumber = 7 };
        // Index 2 is the third milestone. The command names it by its requirement, but the event
        // must give its place, 3. The space that ends the expected text keeps 30 or 31 from
        // matching.
        var third = App.Binder.DynamicConfig.Survival.MilestoneRewards[2].Requirement;
        Assert.Contains(Tell(new CmdClaimBossSurvivalMilestoneReward { Milestone = third }), static evt => Write(evt).Contains("survival_id=7 milestone_number=3 "));
    }

    /// <summary>
    /// Each event is wrapped in a function because xUnit may read this table before a test instance
    /// has started the game, and some rows need App.Binder.
    /// </summary>
    public static TheoryData<string, Func<TrackingEvent>> Forms => new()
    {
        { "action=offer location=testad ad_type=rewardedvideo", () => CreateAdViewEvent(AdViewAction.Offer, AdPlacement.TestAd, null, AdType.RewardedVideo) },
        { "action=equipped title_id=none title_tier=none", () => CreateTitleEvent("equipped", null) },
        { "action=collectlte_finished collectlte_id=4 unusedItemA=1 unusedItemB=0", () => CreateCollectLteFinished(4, 1, 0) },
        { "action=view promotion_id=P cost_type=free scenario_name=B view_count=2 reward_1_type=gem reward_1_amount=5",
            () => CreateMultiEntryBundleEvent(App.Binder.StaticConfig, "view", new() { PromotionId = "P", AbTestTrackingParameter = "P_B", ViewCount = 2, IngameRewardBlueprints = [new RewardBlueprintFixedResource { ResourceType = ShopCardConfigResourceType.Gem, Amount = 5 }] }) },
        { "guild_name=null player_id=00000000-0000-0000-0000-000000000000 source=Rumble", () => CreatePlayerInspectEvent(default, Guid.Empty, null, InspectPlayerRequest.InspectPlayerRequestSource.Rumble) },
        { "action=finished stronghold_id=1 rank=none highest_node_player=5 result_rewards_player=Success tower_upgrades_player=2 epic_marks_spend_player=9 tower_upgrades_guild=3 number_tower_perks=0 highest_node_guild=0",
            () => CreateStrongholdFinished(1, -1, 5, 2, 9, new() { TowerUpgradeCounts = [1, 2] }, App.Binder.DynamicConfig, StrongholdResolveResult.Success) },
        { "source=bounty picked_choice=3 picked_choice_id=Gem picked_category=Resource choice_1_category=Resource choice_1_id=Coin choice_1_amount=1 choice_3_category=Resource choice_3_id=Gem choice_3_amount=2",
            () => CreateRewardChoiceEvent("bounty", [new() { Contents = [new() { Category = RewardCategory.Resource, Id = "Coin", Amount = 1 }] }, new(), new() { Contents = [new() { Category = RewardCategory.Resource, Id = "Gem", Amount = 2 }] }], 2) },
    };

    [Theory]
    [MemberData(nameof(Forms))]
    public void Keys_without_a_meaning_are_left_out(string payload, Func<TrackingEvent> make) => Assert.Equal(payload, Write(make()));

    /// <summary>
    /// Each row gives the blueprint, its type name, its amount as text and the start of what a
    /// purchase adds to an event.
    /// </summary>
    public static TheoryData<RewardBlueprint, string, string, string> Rewards => new()
    {
        { new RewardBlueprintFixedSkill { SkillType = SkillType.Tornado, Amount = 4 }, "skill_tornado", "4", "shopentry=skill card=Tornado amount=4" },
        { new RewardBlueprintRandomItem(), "mystery_UNSPECIFIED", "1", "shopentry=random_item fixed_item_type=unspecified power_upgrade=null min_rarity=null" },
        { new RewardBlueprintChest { ChestType = ChestType.Silver }, "silver_chest", "1", "shopentry=chest chest_type=silver amount=1" },
        { new RewardBlueprintDynamicSkill { SkillType = SkillType.Tornado, AmountLocked = 3, AmountUnlocked = 1 }, "skill_tornado", "3_1", "shopentry=skill card=Tornado amount=9" },
        { new RewardBlueprintDynamicResource { ResourceType = ShopCardConfigResourceType.Gem, Size = ResourceBundleSize.Small }, "gem", "small", "shopentry=resource resource=gem amount=9" },
        { new RewardBlueprintRandomPet { Amount = new(2, 5) }, "random_pet", "2-5", "shopentry=pet card=" },
    };

    [Theory]
    [MemberData(nameof(Rewards))]
    public void Each_reward_has_a_name(RewardBlueprint reward, string type, string amount, string bought)
    {
        // This event serves as an empty one: Write must show nothing ahead of the shop keys, or
        // the comparison of the beginning would fail.
        var evt = CreateGameRatedEvent();
        reward.AppendShopTrackingData(evt, new() { Contents = [new() { Id = "Pet001", Amount = 9 }] }, App.Binder.StaticConfig);
        Assert.Equal((type, amount), (reward.GetTrackingRewardType(App.Binder.StaticConfig), reward.TrackingAmount));
        Assert.StartsWith(bought, Write(evt));
    }

    [Fact]
    public void Whom_the_hero_fell_to_reaches_the_server()
    {
        using var peer = new Peer();
        SessionScene.Boot(peer.Entry);
        Game.Play(GameLogic.Binder.GameState.Player.Tutorials.TutorialNodes[0]);
        var room = GameLogic.Binder.GameState.ActiveDungeon.ActiveRoom;
        // Monsters appear only as the scene runs on, so the test has to wait for the first one.
        SessionScene.Until(() => room.ActiveCharacters.Exists(static one => one.IsMonster));
        var monster = room.ActiveCharacters.Find(static one => one.IsMonster);
        // The hero is the target and the monster the killer, which is the direction that the
        // knockdown event reports.
        CmdKillCharacter.ExecuteStatic(room.PlayerCharacter, monster, critted: false, instantDestruction: false, DamageSource.NONE);
        // The event travels to the peer while the scene runs, so its arrival is waited for and not
        // expected at once.
        SessionScene.Until(() => peer.Accounts.Single().Events.Exists(static evt => evt.EventName == "knockdown"));

        var fall = peer.Accounts.Single().Events.Find(static evt => evt.EventName == "knockdown").Payload;
        // The killer's name is sent in default English, whatever language the player sees.
        Assert.Equal(("minion", ConfigLoca.LookupDefaultEnglish(monster.Name), "tutorial"), (fall["fight_type"], fall["killer_name"], fall["node_type"]));
    }
}
