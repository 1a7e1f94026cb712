/// <summary>What chests, ranks and milestones bring.</summary>
public class RewardTests
{
    static readonly StaticConfiguration s_sc = StaticConfiguration.CreateDefault();

    readonly DynamicConfiguration m_dc = new();
    readonly Player m_player;
    readonly PlayerCommandContext m_context;

    CharacterInstance Hero => m_player.Characters.ActiveCharacter;

    public RewardTests()
    {
        App.Binder.DynamicConfig = m_dc;
        m_player = PlayerFactory.CreateNew(s_sc, m_dc, null, 1_700_000_000);
        m_context = new(new(m_player, new()), s_sc, m_dc, null);
        m_player.Tutorials.CompletedTutorials.Add("T120C");
    }

    object Do(BasePlayerCommand command)
    {
        command.SequenceNumber = m_player.CommandExecutionMetadata.CommandExecutionIndex + 1;
        command.Timestamp = 1_700_000_000;
        return command.Execute(m_context, validateHash: false);
    }

    Reward Fill(ChestType chest, uint seed, DungeonNode node = null) =>
        new RewardBlueprintChest { ChestType = chest }.Instantiate(m_player, s_sc, m_dc, new SynchronizedRandom(seed), node);

    [Fact]
    public void Every_chest_can_be_filled_and_opened()
    {
        foreach (var (chest, _) in m_dc.Chests.ChestConfigs.Where(entry => entry.Value.FillSteps != null || entry.Key == ChestType.Silver))
            for (var seed = 1u; seed <= 20; seed++)
            {
                var reward = Fill(chest, seed);
                Assert.True(reward.Contents.Count > 0, $"{chest} is empty.");
                m_player.Rewards.UnclaimedRewards.Add(reward);
                Do(new CmdConsumeReward { IdxUnclaimedRewards = 0 });
            }
        Assert.Empty(m_player.Rewards.UnclaimedRewards);
        Assert.True(Hero.Skills.CountUnlockedSkills(1) > 10);
    }

    [Fact]
    public void A_first_goodie_chest_holds_what_the_lesson_needs()
    {
        m_player.Tutorials.CompletedTutorials.Clear();

        Assert.Equal([("Weapon009", 1), ("Gem", 10)], Fill(ChestType.Goodie, 1).Contents.Select(entry => (entry.Id, entry.Amount)));
    }

    [Fact]
    public void Bosses_make_up_for_bad_luck()
    {
        var silver = m_dc.Chests.GetChestConfig(ChestType.Silver);
        (silver.LegendaryPityTimerBasePercentage, silver.LegendaryPityTimerIncrement, silver.EpicPityTimerIncrement) = (0, 2500, 0);
        m_dc.Loot.MinAvgPowerForRareDrops = 1000;
        var node = m_player.CampaignV2.GetNode("C_D1_A1_N1");

        var found = Enumerable.Range(1, 40).Select(seed => Fill(ChestType.Silver, (uint)seed, node)).ToList();

        var lucky = found.ConvertAll(reward => reward.Metadata.PityTimerTriggered == true);
        Assert.False(lucky[0]);
        Assert.All(Enumerable.Range(0, 35), first => Assert.Contains(true, lucky.Skip(first).Take(5)));
        Assert.All(found.Zip(lucky), pair =>
            Assert.Equal(pair.Second, pair.First.Contents.Exists(entry => entry.Category == RewardCategory.Item && s_sc.ItemDatabase.GetItem(entry.Id).Rarity == ItemRarity.Legendary)));
    }

    [Fact]
    public void Each_rank_brings_something_new_as_long_as_there_is_any()
    {
        m_player.Resources.ResourceAmounts[ResourceType.Xp] = long.MaxValue / 2;
        Hero.Skills.GetFirstInstanceOfType(SkillType.Leap).Level = 0;
        var skills = Hero.Skills.CountUnlockedSkills(1) + Hero.Talents.CountUnlockedTalents(1) + m_player.Pets.CountUnlockedPets(1);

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

        Assert.Equal(["ShardFire 7", "ShardFrost 7", "ShardVoid 7", "ShardPhysical 7", "Coin 10"], joined.Contents.Select(entry => $"{entry.Id} {entry.Amount}"));
    }
}
