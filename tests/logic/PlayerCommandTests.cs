/*
 * Runs player commands through a PlayerCommandProcessor and checks what becomes of them:
 * validation, mutation, numbering, sending, and the actions that follow. Server records what would
 * go out over the network, and Command lets a test supply the mutation as a delegate and, if
 * wanted, a reason for refusal. Some tests go round the processor and call Execute on a command
 * with a context of their own, to reach the checks of sequence, time and hash. The constructor
 * fills static binders that the commands read, so it has to run before any command does.
 */
using Engine;

public class PlayerCommandTests : IDisposable
{
    /// <summary>
    /// Keeps the very objects that were sent, so tests can compare them with the commands they
    /// executed. The cast makes anything but a player command fail.
    /// </summary>
    sealed class Server : MessageInterface
    {
        public List<BasePlayerCommand> Received { get; } = [];
        public override void SendMessage(IQueltBinaryMessage message) => Received.Add((BasePlayerCommand)message);
    }

    /// <summary>
    /// The delegate receives the command itself and so reaches the protected parts of the base
    /// class through Draw, Say, KeepHere, Run and Change. Without a refusal text validation passes.
    /// </summary>
    sealed class Command(Func<Command, object> change, string refusal = null) : ClientInitiatedPlayerCommand
    {
        public int Draw => m_random.Range(0, 1_000_000);
        public void Say(Action action) => m_cc.ClientPostCommandActions.Enqueue(action);
        public void KeepHere() => WasClientExecutionOnly = true;
        public object Run(ClientInitiatedPlayerCommand other) => ExecuteEmbedded(other);
        public long Change(ResourceType type, long amount, RewardSourceType source = 0) => AlterResources(type, amount, source: source);

        protected override void Validate()
        {
            if (refusal != null) Refuse(refusal);
        }

        protected override object InternalMutate() => change(this);
    }

    readonly Server m_server = new();
    readonly Player m_player = new();
    readonly PlayerCommandProcessor m_processor;

    public PlayerCommandTests()
    {
        App.Binder.Time = new();
        App.Binder.Time.SyncTime(1_700_000_000_000);
        // The number comes back as DynamicConfigId of an executed command.
        App.Binder.DynamicConfig = new() { ConfigId = 7 };
        Network.Binder.MessageInterface = m_server;
        // A server other than the offline one, so cheats are refused unless a test selects
        // otherwise.
        ServerSelection.SelectedServer = ConfigNetwork.LocalHostEntry;
        m_player.Characters.Instances.Add(new() { HeroStats = new(), ItemInventory = new() });
        GameLogic.Binder.GameState.PlayerState = new(m_player, new() { HashSeed = 5 });
        m_processor = new SceneObject("Commands").Add<PlayerCommandProcessor>();
        m_processor.Initialize(GameLogic.Binder.GameState.PlayerState, new(), App.Binder.DynamicConfig, null);
    }

    /// <summary>
    /// The binders are static and outlive the test object. What is not reset here, such as the time
    /// and the selected server, is set anew by the constructor before each test.
    /// </summary>
    public void Dispose()
    {
        Network.Binder.MessageInterface = null;
        GameLogic.Binder.GameState = new();
    }

    [Fact]
    public void Commands_are_numbered_sent_and_heard_in_order()
    {
        var heard = "";
        // The first action throws on purpose: the second must run all the same. It notes how many
        // commands the server has by then, and the expected "1" shows that sending comes before
        // these actions.
        var first = new Command(it => { it.Say(() => throw new Exception("a screen is broken")); it.Say(() => heard += m_server.Received.Count); return it.Draw; });
        var hidden = new Command(it => { it.KeepHere(); return null; });
        var second = new Command(it => it.Run(new Command(inner => inner.Draw)));

        Assert.True(m_processor.Execute(first).IsOk);
        Assert.True(m_processor.Execute(hidden).IsOk);
        var draw = m_processor.Execute(second).MutateResult;

        Assert.Equal("1", heard);
        Assert.Equal([first, second], m_server.Received);
        // A command kept on the client uses up no number: hidden gets 1, is not sent, and second
        // gets 1 again.
        Assert.Equal((0, 1, 1, 7), (first.SequenceNumber, hidden.SequenceNumber, second.SequenceNumber, second.DynamicConfigId));
        Assert.Equal(1, m_player.CommandExecutionMetadata.CommandExecutionIndex);
        // The random numbers can be worked out from outside: sequence number 1 as four
        // little-endian bytes is hashed with the player's HashSeed 5, and the result seeds the
        // generator together with the timestamp. The embedded command draws the first number of
        // that same sequence.
        Assert.Equal(new SynchronizedRandom(System.IO.Hashing.XxHash32.HashToUInt32([1, 0, 0, 0], 5), second.Timestamp).Range(0, 1_000_000), draw);
    }

    [Fact]
    public void A_refusal_changes_nothing_and_stops_everything_until_the_player_knows()
    {
        var refused = new Command(_ => throw new Exception("must not run"), "not now");

        // With custom handling the caller gets the exception and the processor stays open. The
        // second call, without it, reports a fault and blocks the processor.
        Assert.Equal("not now", m_processor.Execute(refused, customValidationHandling: true).Exception.Message);
        Assert.False(m_processor.PendingValidationRecovery);
        m_processor.Execute(refused);
        Assert.Contains("not now", Assert.Single(Faults.Take()));
        var gift = new ServerInitiatedDummyCommand();
        var store = GameLogic.Binder.GameState.PlayerState.ServerControlledState.ServerInitiatedCommandStore;
        store.Commands.Add(gift);

        // While recovery is pending a command that is valid in itself is turned away too, with
        // ValidationError set but no exception. The gift is therefore still unspent further down.
        Assert.Equal((true, null), (m_processor.Execute(gift).ValidationError, m_processor.Execute(gift).Exception));
        Assert.Empty(m_server.Received);
        // The index of a fresh Player is -1, so neither the refused nor the blocked commands have
        // counted.
        Assert.Equal(-1, m_player.CommandExecutionMetadata.CommandExecutionIndex);

        m_processor.PendingValidationRecovery = false;
        Assert.Same(gift, m_processor.TryGetFirstServerInitiatedCommandOfType<ServerInitiatedDummyCommand>());
        Assert.True(m_processor.Execute(gift).IsOk);
        Assert.Empty(store.Commands);
        // The same gift is put back after its execution; it lies in the store but must not be
        // offered a second time.
        store.Commands.Add(gift);
        Assert.False(m_processor.HasServerInitiatedCommandOfType<ServerInitiatedDummyCommand>());
        Assert.Null(m_processor.TryGetFirstServerInitiatedCommandOfType<ServerInitiatedDummyCommand>());
    }

    [Fact]
    public void The_order_of_commands_and_the_state_they_leave_are_checked()
    {
        var context = new PlayerCommandContext(new(m_player, null), new(), new(), null);
        void Fails(string reason, BasePlayerCommand command) =>
            Assert.StartsWith(reason, Assert.Throws<PlayerCommandValidateException>(() => command.Execute(context, validateHash: true)).Message);

        // Leaves index 0 and timestamp 9 behind, so the next command must carry number 1 and a
        // time not before 9.
        new CmdToggleTorvaneMode { Timestamp = 9 }.Execute(context, true);

        Fails("Invalid sequence number, was 2, expected 1", new CmdToggleTorvaneMode { SequenceNumber = 2, Timestamp = 9 });
        Fails("Invalid timestamp (8)", new CmdToggleTorvaneMode { SequenceNumber = 1, Timestamp = 8 });
        // Number and time are right here, an equal timestamp being allowed, so the check gets as
        // far as the hash.
        Fails("Hash mismatch, expected: x", new CmdSetDeviceQualityId { SequenceNumber = 1, Timestamp = 9, PlayerHashBefore = "x", PlayerStateBefore = MsgPackUtils.Serialize(m_player) });
    }

    [Fact]
    public void What_no_game_sends_is_refused()
    {
        m_player.ActiveDungeonSynced = new();
        ClientInitiatedPlayerCommand[] faulty =
        [
            new CmdRecordMultikill { KillCount = -1 }, new CmdCollectRenewableResource { ResourceType = (ResourceType)9999 }, new CmdCreatePowerStone { PowerStone = (ResourceType)9999 },
            new CmdCustomizeCharacter(), new CmdFlushHeroStatsCache { Cache = new() { KillsWithPet = null } }, new CmdStartContextTutorial(), new CmdPrepareAdReward { Placement = AdPlacement.Revive },
            new CmdSetChallengeOpponent { Opponent = new() { InspectData = new() { ItemInventory = new() { ItemSlots = null } } } },
        ];
        // Custom handling is essential: otherwise the first refusal would block the processor, and
        // those after it would come back without an exception.
        Assert.All(faulty, command => Assert.NotNull(m_processor.Execute(command, customValidationHandling: true).Exception));
    }

    [Fact]
    public void Developers_shortcuts_work_where_there_is_no_one_to_cheat()
    {
        var online = new CmdCheatChangeRumbleOpponent();
        Assert.Equal("Cheats not allowed outside of Dev", m_processor.Execute(online, true).Exception.Message);
        ServerSelection.SelectedServer = ConfigNetwork.OfflineServerEntry;
        // The same command object passes now, so the server is looked up at execution and not when
        // the command is made.
        Assert.True(m_processor.Execute(online, true).IsOk);
    }

    /// <summary>
    /// Spending stops at zero: 20 less 30 takes only 20. A gain stops at long.MaxValue, though the
    /// returned change is still the full 5. A balance already below zero is not lifted to zero: -10
    /// and 4 make -6.
    /// </summary>
    [Theory]
    [InlineData(100, -30, RewardSourceType.UNSPECIFIED, -30, 70)]
    [InlineData(20, -30, RewardSourceType.UNSPECIFIED, -20, 0)]
    [InlineData(long.MaxValue - 1, 5, RewardSourceType.PromoCode, 5, long.MaxValue)]
    [InlineData(-10, 4, RewardSourceType.UNSPECIFIED, 4, -6)]
    [InlineData(5, 0, RewardSourceType.UNSPECIFIED, 0, 5)]
    public void Nobody_owes_and_nothing_overflows(long owned, long change, RewardSourceType source, long net, long left)
    {
        m_player.Resources.ResourceAmounts[ResourceType.Gem] = owned;

        Assert.Equal(net, m_processor.Execute(new Command(it => it.Change(ResourceType.Gem, change, source))).MutateResult);
        Assert.Equal(left, m_player.Resources.GetResourceAmount(ResourceType.Gem));
    }

    [Fact]
    public void What_is_full_takes_nothing_but_what_was_promised()
    {
        var config = App.Binder.DynamicConfig.Resources.GetResourceTypeConfig(ResourceType.Key);
        config.ResourceCap = 50;
        m_player.Resources.ResourceAmounts[ResourceType.Key] = 45;

        // From 45 only 5 fit under the cap of 50, and then none. The L is needed because
        // MutateResult is an object, and a boxed int does not equal a boxed long.
        Assert.Equal(5L, m_processor.Execute(new Command(it => it.Change(ResourceType.Key, 10))).MutateResult);
        Assert.Equal(0L, m_processor.Execute(new Command(it => it.Change(ResourceType.Key, 10))).MutateResult);
        // A promo code ignores the cap, so 50 becomes 60.
        Assert.Equal(10L, m_processor.Execute(new Command(it => it.Change(ResourceType.Key, 10, RewardSourceType.PromoCode))).MutateResult);
        Assert.Equal(60, m_player.Resources.GetResourceAmount(ResourceType.Key));
    }
}
