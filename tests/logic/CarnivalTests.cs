/// <summary>
/// Runs the carnival through commands, as the game does, on a fresh game for each test. Try
/// executes a command and hands back its validation fault or null, and Do demands that there is
/// none. Collect raises the collection counters directly, which moves the item tasks without any
/// fighting. The tests then follow the carnival from visits and paid tasks to its closing, to
/// changed plans and to content the game does not know.
/// </summary>
public sealed class CarnivalTests
{
    readonly Player m_player = Game.Start();

    public CarnivalTests()
    {
        App.Binder.RealtimeConfig.IapProducts.CarnivalRewardPasses = ConfigIapProducts.GenerateOfflineCarnivalRewardPasses();
        // 60 frames of 1/30 second let two seconds of game time pass. The tests rely on a current
        // carnival being there afterwards.
        for (var frame = 0; frame < 60; frame++) Engine.Host.Step(1 / 30f);
    }

    /// <summary>
    /// Read anew on each use, because commands can replace the current carnival, and it is null
    /// once the carnival is closed.
    /// </summary>
    CarnivalInstance Carnival => m_player.Carnivals.CurrentCarnival;
    CarnivalTaskInstance Task(TaskType type) => Carnival.GetFirstTaskInstance(type);

    /// <summary>
    /// The cast lets null through but fails on an exception of another type, so only refusals by
    /// validation come back to the caller.
    /// </summary>
    static PlayerCommandValidateException Try(BasePlayerCommand command) =>
        (PlayerCommandValidateException)GameLogic.Binder.PlayerCommandProcessor.Execute(command, customValidationHandling: true).Exception;

    static void Do(BasePlayerCommand command) => Assert.Null(Try(command));

    void Collect(ItemRarity rarity, int count)
    {
        var item = App.Binder.StaticConfig.ItemDatabase.GetAllItems().First(item => item.Rarity == rarity);
        var collections = m_player.Characters.ActiveCharacter.ItemInventory.ItemCollections;
        // The collection may not exist yet, so it is added on demand. The count is added to what
        // is there, so repeated calls sum up.
        if (!collections.TryGetValue(item.ItemCollection, out var collection)) collections[item.ItemCollection] = collection = new();
        collection.NumItemsCollected[item.Id] = collection.NumItemsCollected.GetValueOrDefault(item.Id) + count;
    }

    [Fact]
    public void All_that_was_earned_is_paid_in_the_end_and_a_late_pass_pays_its_share()
    {
        for (var day = 0; day < 7; day++)
        {
            Do(new CmdVisitCarnival());
            // A second visit on the same day must be accepted without a fault.
            Do(new CmdVisitCarnival());
            // SyncTime takes milliseconds while the clock gives seconds, hence the factor 1000.
            // The clock is moved only six times, so the loop ends on the seventh day and not after
            // it.
            if (day < 6) App.Binder.Time.SyncTime((App.Binder.Time.ServerSynchronizedTime + 86_400) * 1000);
        }
        Collect(ItemRarity.Rare, 3);
        // One gem short of the price of 105, to get the refusal first.
        m_player.Resources.ResourceAmounts[ResourceType.Gem] = 104;
        m_player.Resources.ResourceAmounts[ResourceType.CarnivalTicket] = 7;
        // Commands name a task by its index in the carnival, not by the instance.
        var (items, idx) = (Task(TaskType.GainItems), Carnival.GetIndexForTaskInstance(Task(TaskType.GainItems)));
        Assert.Equal("Player does not have enough of Gem. Expected: 105 Has: 104", Try(new CmdPayCarnivalTaskCompletionCost { InstanceIdx = idx }).Message);
        m_player.Resources.ResourceAmounts[ResourceType.Gem] = 105;
        Do(new CmdPayCarnivalTaskCompletionCost { InstanceIdx = idx });
        // Paying takes all 105 gems and makes the task skippable, but leaves its progress at 30.
        // The completion is a command of its own.
        Assert.Equal((0, 30, true), (m_player.Resources.GetResourceAmount(ResourceType.Gem), items.GetProgressNormalized0100(App.Binder.StaticConfig, m_player, null), items.IsSkippable));
        Do(new CmdCompleteCarnivalTask { InstanceIdx = idx });
        Assert.Equal($"Carnival task is already completed: {idx}", Try(new CmdCompleteCarnivalTask { InstanceIdx = idx }).Message);
        Assert.Equal("Carnival reward pass isn't available or isn't purchased", Try(new CmdClaimCarnivalTaskBonusReward { InstanceIdx = idx }).Message);

        Do(new SiCmdCloseCarnival { LinkId = Guid.NewGuid() });
        static string[] Names(Reward reward) => [.. reward.Contents.Select(entry => $"{entry.Amount} {entry.Id}").Order()];
        // The entries are sorted as text, so "10 Pet007" comes before "5 Key". The 7 gems match
        // the 7 tickets that were left.
        Assert.Equal([["7 Gem"], ["10 Pet007", "5 Key"]], m_player.Rewards.UnclaimedRewards.Select(Names));
        // Two completions are counted although only one task was completed by command.
        Assert.Equal((null, 2), (Carnival, m_player.Carnivals.NumTaskCompletions));

        // The pass arrives after the closing, when Carnival is already null, so its share has to
        // come from the cached reward, which must be gone afterwards.
        Do(new SiCmdReceiveCarnivalRewardPass { LinkId = Guid.NewGuid() });
        Assert.Equal(["1 Pet007_1", "100 Token"], Names(m_player.Rewards.UnclaimedRewards[^1]));
        Assert.Null(m_player.Carnivals.CachedRewardPassReward);
    }

    [Fact]
    public void A_change_of_plans_keeps_the_progress_of_what_stays()
    {
        // The deep copy keeps the edits below away from the template the tasks came from.
        var plan = MsgPackUtils.DeepCopy(new CarnivalInstanceTemplate { EndTimeEpoch = Carnival.EndTimeEpoch + 9, Tasks = CarnivalTemplate.CreateDefaultCarnivalTemplate().Tasks });
        Collect(ItemRarity.Epic, 6);
        plan.Tasks[2].Requirement = 31;
        // Added at the end, so the tasks before it keep their index; this one is the last of the
        // 16 progress values.
        plan.Tasks.Add(new() { Template = new OpenChestsTask { ChestType = ChestType.Silver }, Requirement = 5 });
        Do(new SiCmdUpdateCarnival { LinkId = Guid.NewGuid(), CarnivalInstanceTemplate = plan });

        int[] progress = [.. Carnival.Tasks.Select(task => task.GetProgressNormalized0100(App.Binder.StaticConfig, m_player, null))];
        // The unchanged task at index 1 still stands at 60 from the six epic items, while the
        // changed task at index 2 and the added one show 0.
        Assert.Equal([0, 60, 0, 10, 0, 0, 0, 0, 100, 50, 0, 0, 0, 0, 0, 0], progress);
        // The plan names no host, and the carnival has the default one.
        Assert.Equal((plan.EndTimeEpoch, ConfigCarnival.GetHostTemplate(ConfigCarnival.DefaultHostId)), (Carnival.EndTimeEpoch, Carnival.HostTemplate));
    }

    /// <summary>The server may be newer than the game.</summary>
    [Fact]
    public void Tasks_and_rewards_of_an_unknown_kind_keep_neither_the_player_nor_the_carnival_from_going_on()
    {
        var plan = MsgPackUtils.DeepCopy(new CarnivalInstanceTemplate
        {
            EndTimeEpoch = Carnival.EndTimeEpoch, IapRewardPassQuorvProductId = "OfflineCarnivalRewardPass", Tasks = CarnivalTemplate.CreateQACarnivalTemplate().Tasks, VendorSlotContents = [new()],
        });
        // A missing template, a chest type of 999 and an item id without an item play the content
        // of a newer server.
        plan.Tasks[1].Template = null;
        plan.Tasks[2].BonusRewardBlueprint = new RewardBlueprintChest { ChestType = (ChestType)999 };
        (plan.Tasks[3].BonusRewardBlueprint, plan.Tasks[3].CompletionCostPaid) = (new RewardBlueprintFixedItem { ItemId = "Weapon999", BasePowerUpgrade = 5 }, true);
        Open();
        // The command gets its own copy, so nothing the carnival does to its tasks reaches the
        // plan used again below.
        Do(new SiCmdUpdateCarnival { LinkId = Guid.NewGuid(), CarnivalInstanceTemplate = MsgPackUtils.DeepCopy(plan) });
        Collect(ItemRarity.Rare, 1);
        Do(new SiCmdCloseCarnival { LinkId = Guid.NewGuid() });
        Assert.Equal((null, 2), (Carnival, m_player.Carnivals.NumTaskCompletions));

        Open();
        Do(new CmdInitializePlayer());
        // The task without a template is kept as well, so indexes into the plan stay valid.
        Assert.Equal(plan.Tasks.Count, Carnival.Tasks.Count);

        void Open() => Do(new SiCmdStartCarnival { LinkId = Guid.NewGuid(), CarnivalInstanceTemplate = MsgPackUtils.DeepCopy(plan) });
    }

    /// <summary>
    /// The words shown to players can differ from the enum names: Frozen is told as chilled and
    /// Goodie as free.
    /// </summary>
    public static TheoryData<TaskTemplate, string> Wishes => new()
    {
        { new GainItemsOfRarityTask { ItemRarity = ItemRarity.Mythic }, "Collect Mythic items" },
        { new KillEnemiesByFamilyTask { TargetFamilySet = CharacterFamilySet.Snake }, "Kill Snakes" },
        { new KillEnemiesWithCondition { Condition = CharacterConditionType.Frozen }, "Kill Chilled enemies" },
        { new DebuffEnemiesTask { ConditionType = CharacterConditionType.Frozen }, "Chill enemies" },
        { new KillEnemiesWithPetTask { PetId = "Pet007" }, "Kill enemies with Richard" },
        { new SpendResourcesInCarnivalTask { ResourceType = ResourceType.ShardRandom }, "Spend shards" },
        { new OpenChestsTask { ChestType = ChestType.Goodie }, "Open Free chests" },
    };

    [Theory]
    [MemberData(nameof(Wishes))]
    public void Tasks_say_what_they_ask_for(TaskTemplate task, string text) => Assert.Equal(text, task.GetDescriptionLoca(App.Binder.DynamicConfig, App.Binder.StaticConfig, 1));

    [Fact]
    public void A_designer_can_ask_for_everything_that_a_task_can_be_about()
    {
        foreach (var type in Enum.GetValues<TaskType>().Where(type => type != TaskType.UNSPECIFIED))
        {
            // A bare type name either parses into a task of that type or is refused because a
            // parameter is missing. Record.Exception also catches a failed Assert.Equal, whose
            // message does not start that way, so a wrong type fails on the next line.
            var fault = Record.Exception(() => Assert.Equal(type, TaskTemplate.Parse($"{type}").Type));
            Assert.True(fault == null || fault.Message.StartsWith($"behind '{type}' belongs one "), $"{type}: {fault?.Message}");
        }
    }
}
