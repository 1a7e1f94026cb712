/// <summary>What chests, ranks and milestones bring.</summary>
public class RewardTests
{
    /// <summary>
    /// Shared by all tests here, so none may change it. The dynamic configuration and the player
    /// are made anew for each test case, because xUnit creates a new instance of the class for
    /// each, and tests alter those freely.
    /// </summary>
    static readonly StaticConfiguration s_sc = StaticConfiguration.CreateDefault();

    readonly DynamicConfiguration m_dc = new();
    readonly Player m_player;
    readonly PlayerCommandContext m_context;

    CharacterInstance Hero => m_player.Characters.ActiveCharacter;

    public RewardTests()
    {
        // The global binder gets the same object as m_context, so a test's change to m_dc shows by
        // either way.
        App.Binder.DynamicConfig = m_dc;
        m_player = PlayerFactory.CreateNew(s_sc, m_dc, null, 1_700_000_000);
        m_context = new(new(m_player, new()), s_sc, m_dc, null);
        // With no tutorial completed, a Goodie chest has fixed contents. One completed entry gives
        // the other tests ordinary chests.
        m_player.Tutorials.CompletedTutorials.Add("T120C");
    }

    /// <summary>
    /// Runs a command as the next in the player's sequence and returns its result; a refused
    /// command throws PlayerCommandValidateException. The time is the same for every command, so a
    /// test that needs time to pass moves a stored timestamp back instead.
    /// </summary>
    object Do(BasePlayerCommand command)
    {
        command.SequenceNumber = m_player.CommandExecutionMetadata.CommandExecutionIndex + 1;
        command.Timestamp = 1_700_000_000;
        return command.Execute(m_context, validateHash: false);
    }

    /// <summary>
    /// Only makes the reward. It does not reach the player until a test adds it to
    /// UnclaimedRewards, but making it can already move the player's pity timer.
    /// </summary>
    Reward Fill(ChestType chest, uint seed, DungeonNode node = null) =>
        new RewardBlueprintChest { ChestType = chest }.Instantiate(m_player, s_sc, m_dc, new SynchronizedRandom(seed), node);

    [Fact]
    public void Every_chest_can_be_filled_and_opened()
    {
        // Silver is taken even if it has no FillSteps of its own. Twenty seeds for each chest let
        // different rolls of its loot come up.
        foreach (var (chest, _) in m_dc.Chests.ChestConfigs.Where(entry => entry.Value.FillSteps != null || entry.Key == ChestType.Silver))
            for (var seed = 1u; seed <= 20; seed++)
            {
                var reward = Fill(chest, seed);
                Assert.True(reward.Contents.Count > 0, $"{chest} is empty.");
                m_player.Rewards.UnclaimedRewards.Add(reward);
                // Each reward is consumed before the next is added, so the new one is always at
                // index 0. If consuming left one behind, the check for an empty list below would
                // fail.
                Do(new CmdConsumeReward { IdxUnclaimedRewards = 0 });
            }
        Assert.Empty(m_player.Rewards.UnclaimedRewards);
        Assert.True(Hero.Skills.CountUnlockedSkills(1) > 10);
    }

    [Fact]
    public void A_first_goodie_chest_holds_what_the_lesson_needs()
    {
        // Undoes what the constructor completed, so that the player counts as a beginner again and
        // gets the fixed contents.
        m_player.Tutorials.CompletedTutorials.Clear();

        Assert.Equal([("Weapon009", 1), ("Gem", 10)], Fill(ChestType.Goodie, 1).Contents.Select(entry => (entry.Id, entry.Amount)));
    }

    [Fact]
    public void Bosses_make_up_for_bad_luck()
    {
        // With a base of 0 the first chest cannot trigger the timer. The increment of 2500 then
        // adds up over the chests that follow, 2500, 5000, 7500, 10000, so any five in a row must
        // hold a lucky one. The epic increment is 0 to keep that timer out of the way.
        var silver = m_dc.Chests.GetChestConfig(ChestType.Silver);
        (silver.LegendaryPityTimerBasePercentage, silver.LegendaryPityTimerIncrement, silver.EpicPityTimerIncrement) = (0, 2500, 0);
        // Legendary items have to come from the pity timer alone, or the last check would find one
        // in a chest without luck.
        m_dc.Loot.MinAvgPowerForRareDrops = 1000;
        var node = m_player.CampaignV2.GetNode("C_D1_A1_N1");

        // ToList matters: each Fill moves the pity timer on, so the chests must be made once and
        // in order. A lazy query would fill new ones at every enumeration, with the timer in
        // another state.
        var found = Enumerable.Range(1, 40).Select(seed => Fill(ChestType.Silver, (uint)seed, node)).ToList();

        var lucky = found.ConvertAll(reward => reward.Metadata.PityTimerTriggered == true);
        Assert.False(lucky[0]);
        // Windows of five start at 0 to 34, so the last one covers chests 34 to 38.
        Assert.All(Enumerable.Range(0, 35), first => Assert.Contains(true, lucky.Skip(first).Take(5)));
        Assert.All(found.Zip(lucky), pair =>
            Assert.Equal(pair.Second, pair.First.Contents.Exists(entry => entry.Category == RewardCategory.Item && s_sc.ItemDatabase.GetItem(entry.Id).Rarity == ItemRarity.Legendary)));
    }

    /// <summary>
    /// With 9 opened, one short of PityStartPoint, the item rate is still the plain DropChance of
    /// 50. At 14 and 17 it has climbed to 2777 and 6595, and the rate for a whole chest reaches 100
    /// before PityGuarantied does.
    /// </summary>
    [Theory]
    [InlineData(9, 50, 8.5)]
    [InlineData(14, 2777, 77.6)]
    [InlineData(17, 6595, 100)]
    public void Nobody_waits_for_ever_for_something_ancient(int opened, int nextItem, double nextChest)
    {
        var pity = new ConfigLoot.ChestsAncientPity { PityStartPoint = 10, PityGuarantied = 20, ProgressionPower = 1, DropChance = 50 };
        m_player.PitySystem.OpenedChestsLuxury = opened;

        Assert.Equal(nextItem, m_player.PitySystem.CalculateAncientDropRate(ChestType.Luxury, pity, 1));
        Assert.Equal(nextChest, m_player.PitySystem.CalculateAncientDropRatePerChest(m_dc, ChestType.Luxury, pity));
    }

    [Fact]
    public void Each_rank_brings_something_new_as_long_as_there_is_any()
    {
        // Enough for every rank, while half the maximum leaves room to add more without overflow.
        m_player.Resources.ResourceAmounts[ResourceType.Xp] = long.MaxValue / 2;
        // Locks Leap before the count is taken, so that something is left for the tenth rank-up to
        // bring.
        Hero.Skills.GetFirstInstanceOfType(SkillType.Leap).Level = 0;
        // A rank may bring a skill, a talent or a pet, so only the sum of all three is sure to
        // grow by one each time.
        var skills = Hero.Skills.CountUnlockedSkills(1) + Hero.Talents.CountUnlockedTalents(1) + m_player.Pets.CountUnlockedPets(1);

        // Nine rank-ups lead from rank 1 to rank 10.
        for (var i = 0; i < 9; i++) Do(new CmdRankUpPlayer());

        Assert.Equal(10, m_player.Rank);
        Assert.Equal(skills + 9, Hero.Skills.CountUnlockedSkills(1) + Hero.Talents.CountUnlockedTalents(1) + m_player.Pets.CountUnlockedPets(1));
        Assert.True(Hero.Skills.IsSkillTypeUnlocked(SkillType.GatheringFall));

        Do(new CmdRankUpPlayer());
        Assert.True(Hero.Skills.IsSkillTypeUnlocked(SkillType.Leap));
    }

    [Fact]
    public void Amounts_of_one_resource_are_added_up()
    {
        RewardBlueprint Coins(long amount) => new RewardBlueprintFixedResource { ResourceType = ShopCardConfigResourceType.Coin, Amount = amount };
        var shards = new RewardBlueprintFixedResource { ResourceType = ShopCardConfigResourceType.ShardAll, Amount = 7 };

        var joined = RewardFactory.InstantiateMultipleBlueprints([Coins(5), shards, Coins(5)], RewardSourceType.PromoCode, m_player, m_dc, s_sc, new SynchronizedRandom(1));

        // ShardAll becomes one entry of 7 for each of four shards, not 7 shared among them. The
        // two coin blueprints become a single entry of 5 + 5 = 10, which stands after the shards
        // although a coin blueprint came first.
        Assert.Equal(["ShardFire 7", "ShardFrost 7", "ShardVoid 7", "ShardPhysical 7", "Coin 10"], joined.Contents.Select(entry => $"{entry.Id} {entry.Amount}"));
    }

    /// <summary>
    /// The chest starts with tokens and no item, so an item found in it later must have been added
    /// by opening it.
    /// </summary>
    static Reward BossChest(RewardState state = RewardState.Locked, string udi = null) => new()
    {
        Source = RewardSourceType.BossEncounter,
        Chest = ChestType.Silver,
        CurrentState = state,
        Metadata = { DropUdi = udi },
        Contents = [RewardFactory.CreateResourceRewardEntry(ResourceType.Token, 3, null, null)],
    };

    [Fact]
    public void Time_that_one_chest_does_not_need_opens_the_next()
    {
        Reward Chest(long seconds) => new() { CurrentState = RewardState.Locked, SecondsToUnlock = seconds };
        var chests = m_player.Rewards.TimerChests;
        chests.Slots = [null, Chest(300), Chest(100), Chest(50)];
        Do(new CmdSetActiveUnlockingTimerChest { SlotIdx = 2 });
        // Commands run at 1_700_000_000, so this makes 250 seconds pass. Slot 2 uses 100 of them,
        // and the other 150 bring slot 1 from 300 down to 150. Slot 3 keeps its 50.
        chests.LastRefreshTimestamp = 1_700_000_000 - 250;

        Do(new CmdRefreshTimerChests());
        // The second refresh must change nothing, because the first has already used up the 250
        // seconds.
        Do(new CmdRefreshTimerChests());

        // Slot 0 is null and has to be skipped before the states are read.
        Assert.Equal([(RewardState.Unlocking, 150L), (RewardState.Unlocked, 0L), (RewardState.Locked, 50L)], chests.Slots.Skip(1).Select(chest => (chest.CurrentState, chest.SecondsToUnlock)));
        Do(new CmdSetActiveUnlockingTimerChest { SlotIdx = 3 });
        // The chest that is set aside is locked again but keeps the time it has gained, 150
        // seconds and not 300.
        Assert.Equal((RewardState.Locked, 150L, 3), (chests.Slots[1].CurrentState, chests.Slots[1].SecondsToUnlock, chests.UnlockingIndex));
    }

    [Fact]
    public void A_stashed_chest_opens_for_a_key_and_remembers_its_place()
    {
        m_player.Rewards.UnclaimedRewards.AddRange([BossChest(), BossChest(udi: Udi.Create("C_D1_A1_N1", 1))]);
        Assert.Equal(true, Do(new CmdStashChestReward { IdxUnclaimedRewards = 0 }));
        // Stashing takes the reward out of the list, so the second chest has moved to index 0 by
        // now.
        Assert.Equal(true, Do(new CmdStashChestReward { IdxUnclaimedRewards = 0 }));
        m_player.Resources.ResourceAmounts[ResourceType.Key] = 0;
        Assert.Throws<PlayerCommandValidateException>(() => Do(new CmdConsumeStashChest()));
        m_player.Resources.ResourceAmounts[ResourceType.Key] = 1;

        var opened = (StashedChests)Do(new CmdConsumeStashChest());
        // Counted after the opening and compared again after the claim: the claim must not hand
        // out the chest's items a second time.
        var items = m_player.Characters.ActiveCharacter.ItemInventory.ItemInstances.Count;
        Do(new CmdDiscardStashChest());

        Assert.Equal(0, m_player.Resources.GetResourceAmount(ResourceType.Key));
        // The opened chest comes back unlocked and with items. The discarded one comes back locked
        // and without any, so only its tokens are left.
        Assert.Equal([(true, true), (false, false)], m_player.Rewards.UnclaimedRewards.Select(reward => (reward.IsUnlocked, reward.ContainsRewardsOfCategory(RewardCategory.Item))));
        Assert.Equal(opened.ChestReward.CountContentsOfCategory(RewardCategory.Item), opened.OverrideClaimedItemInstances.Count);
        Do(new CmdConsumeReward { IdxUnclaimedRewards = 0 });
        Assert.Equal(items, m_player.Characters.ActiveCharacter.ItemInventory.ItemInstances.Count);
    }

    [Fact]
    public void What_a_newer_server_gives_comes_without_what_is_unknown_here()
    {
        // Of all these only the five gems are known. The null and each 999 must be left out
        // without an exception and without spoiling the gems beside them.
        List<RewardBlueprint> gifts =
        [
            null, new RewardBlueprintFixedItem { ItemId = "Weapon999" }, new RewardBlueprintChest { ChestType = (ChestType)999 }, new RewardBlueprintFixedResource { ResourceType = ShopCardConfigResourceType.Gem, Amount = 5 },
            new RewardBlueprintFixedSkill { SkillType = (SkillType)999, Amount = 3 }, new RewardBlueprintFixedTalent { TalentType = (TalentType)999, Amount = 3 }, new RewardBlueprintFixedBoost { BoostType = (BoostType)999 },
            new RewardBlueprintFixedHeroCosmetic { HeroCosmeticId = (HeroCosmeticId)999 }, new RewardBlueprintFixedTowerAbility { TowerAbilityType = (TowerAbilityType)999 },
            new RewardBlueprintRandomItem { FixedItemType = (ItemType)999 }, new RewardBlueprintRandomItem { FixedMinRarity = (ItemRarity)999 }, new RewardBlueprintDynamicResource { ResourceType = ShopCardConfigResourceType.Key, Size = (ResourceBundleSize)999 },
            new RewardBlueprintRandomResource { LootTable = new() { Entries = [new() { Value = (ResourceType)999 }] }, Amount = 1 },
        ];
        // The only loot entry names nothing, so the roll finds nothing to give and the chest stays
        // empty instead of throwing.
        m_dc.Chests.ChestConfigs[ChestType.Wood] = new() { FillSteps = [new() { RollCount = ConfigChests.FixedRollCount(1), LootTable = new() { Entries = [new()] } }] };
        Assert.Empty(Fill(ChestType.Wood, 1).Contents);

        Do(new SiCmdReceiveIapPurchaseRewards { RewardBlueprints = gifts });
        Do(new SiCmdResolveGuildChest { GuildChestRewards = gifts });
        Do(new SiCmdReceiveDeveloperMessage { DeveloperMessage = new() { RewardBlueprints = gifts } });
        // Unlike the other gifts, those of a message reach the player only when claimed. The index
        // is left at 0, the only message.
        Do(new CmdClaimDeveloperMessageRewards());
        // These contents arrive ready-made and not as blueprints, so unknown categories have to be
        // sorted out here too. The unknown chest type costs the reward its wrapping, not its gem.
        Do(new SiCmdReceiveExternalRewards { Rewards = [new() { Chest = (ChestType)999, Contents = [new() { Category = (RewardCategory)999 }, new() { Category = RewardCategory.Resource, Id = "Gem" }] }] });

        Assert.False(m_player.Rewards.UnclaimedRewards[^1].IsWrappedInsideChest);
        Assert.Equal([(RewardSourceType.IapPurchase, "Gem"), (RewardSourceType.GuildChest, "Gem"), (RewardSourceType.DeveloperMessage, "Gem"), (RewardSourceType.UNSPECIFIED, "Gem")],
            m_player.Rewards.UnclaimedRewards.Select(static reward => (reward.Source, Assert.Single(reward.Contents).Id)));
    }

    [Fact]
    public void A_code_and_a_message_pay_once()
    {
        List<RewardBlueprint> gems = [new RewardBlueprintFixedResource { ResourceType = ShopCardConfigResourceType.Gem, Amount = 5 }];
        // Returns the message, so that each check below also proves why a command was refused and
        // not just that it was.
        string Refusal(BasePlayerCommand command) => Assert.Throws<PlayerCommandValidateException>(() => Do(command)).Message;
        void Receive(string key, long end, List<RewardBlueprint> rewards) =>
            Do(new SiCmdReceivePromoCode { PromoCode = new() { PromotionId = key, PromoKey = key, TimestampEnd = end, RewardBlueprints = rewards } });
        // The end is inclusive: a code that ends at this very second can still be redeemed, one
        // that ended a second earlier cannot. Receiving the late one is no error, as the end
        // matters only at redemption.
        Receive("Gems", 1_700_000_000, gems);
        Receive("Late", 1_699_999_999, gems);
        Receive("Gone", 1_700_000_000, gems);
        Do(new SiCmdRemovePromoCode { PromoId = "Gone" });
        // The inbox keeps 15 messages. Of 17 the two eldest, 0 and 1, drop out, so message 2 moves
        // to index 0 and message 16, the only one with gems, to index 14.
        for (var i = 0; i < 17; i++) Do(new SiCmdReceiveDeveloperMessage { DeveloperMessage = new() { LocalizedTitle = $"{i}", RewardBlueprints = i == 16 ? gems : [] } });

        Do(new CmdRedeemPromoCode { PromoKey = "Gems" });
        Do(new CmdClaimDeveloperMessageRewards { DeveloperMessageIdx = 14 });

        Assert.Equal([RewardSourceType.PromoCode, RewardSourceType.DeveloperMessage], m_player.Rewards.UnclaimedRewards.Select(reward => reward.Source));
        Assert.Equal("Promo Code rewards already claimed: Gems", Refusal(new CmdRedeemPromoCode { PromoKey = "Gems" }));
        Assert.Equal("Promo Code expired: Late", Refusal(new CmdRedeemPromoCode { PromoKey = "Late" }));
        Assert.Equal("No Promo Code found: Gone", Refusal(new CmdRedeemPromoCode { PromoKey = "Gone" }));
        Assert.Equal("DeveloperMessage rewards already claimed: 14", Refusal(new CmdClaimDeveloperMessageRewards { DeveloperMessageIdx = 14 }));
        Assert.Equal("DeveloperMessage has no rewards: 0", Refusal(new CmdClaimDeveloperMessageRewards()));
        Assert.Equal("2", m_player.Inbox.DeveloperMessages[0].LocalizedTitle);
    }

    [Fact]
    public void The_player_chooses_among_known_things_of_different_kinds()
    {
        MinMaxInt amount = new(3, 3);
        List<RewardBlueprint> offers =
        [
            new RewardBlueprintRandom { Source = RewardSourceType.TournamentMilestone }, new RewardBlueprintRandom { Source = RewardSourceType.TournamentMilestone },
            new RewardBlueprintRandom { Source = RewardSourceType.TournamentMilestone }, new RewardBlueprintRandomSkill { Amount = amount }, new RewardBlueprintRandomSkill { Amount = amount },
            new RewardBlueprintRandomTalent { Amount = amount }, new RewardBlueprintRandomPet { Amount = amount }, new RewardBlueprintRandom { Source = RewardSourceType.Gacha },
        ];
        for (var seed = 1u; seed <= 20; seed++)
        {
            var resolved = new List<RewardBlueprint>();
            // Turns each offer into a concrete one and keeps their order, which the checks below
            // rely on when they pick results by position.
            RewardBlueprint.PreResolveBlueprints(offers, resolved, guaranteedNotNull: true, m_player, m_dc, s_sc, new SynchronizedRandom(seed), preventDuplicateItemCosmetics: true);

            Assert.Equal(offers.Count, resolved.Count);
            Assert.DoesNotContain(resolved, reward => reward is RewardBlueprintRandom or RewardBlueprintRandomCard or RewardBlueprintDynamicResource);
            var resources = resolved.Take(3).OfType<RewardBlueprintFixedResource>().Select(reward => reward.ResourceType).ToList();
            // Distinct keeps the first of each kind, so the lists are equal only if no resource
            // occurs twice. Offers that became something else are not in the list.
            Assert.Equal(resources.Distinct(), resources);
            Assert.NotEqual(((RewardBlueprintFixedSkill)resolved[3]).SkillType, ((RewardBlueprintFixedSkill)resolved[4]).SkillType);
            Assert.Equal(10, ((RewardBlueprintFixedResource)resolved[^1]).Amount);
        }
    }

    [Fact]
    public void Friends_who_took_the_hero_along_share_what_they_found()
    {
        // One second past the restriction period, so the old claim no longer holds back new ones.
        m_player.CommandExecutionMetadata.CompanionRewardClaimTimestamps = [1_700_000_000 - m_dc.Companions.CompanionRewardRestrictionPeriodSeconds - 1];
        Do(new SiCmdReceiveCompanionRewards { VuvuziIds = [Guid.NewGuid(), Guid.NewGuid(), Guid.NewGuid()] });

        var reward = Assert.Single(m_player.Rewards.UnclaimedRewards);
        Assert.Equal((RewardSourceType.Companion, 3, false), (reward.Source, reward.Metadata.ContributorCount, reward.Metadata.IsFakeCompanionReward));
        Assert.Equal(reward.Contents.Count, reward.Contents.DistinctBy(entry => entry.Id).Count());
        // The expired claim is dropped and each of the three friends adds one: 1 - 1 + 3 = 3.
        Assert.Equal(3, m_player.CommandExecutionMetadata.CompanionRewardClaimTimestamps.Count);
    }
}
