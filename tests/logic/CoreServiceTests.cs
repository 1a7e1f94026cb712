/*
 * Tests the services below the game, which is stopped first, by stepping the engine's host by
 * hand. The constructor builds a fresh logger and gathers each written line in m_written; Dispose
 * undoes this, since the log event and the clock are static and would leak into other tests. Time
 * moves only through Host.Step, which makes timeouts, batches and routines exact.
 */
using System.Collections;
using Engine;
using Binder = App.Binder;

/// <summary>The application's clock, log, waits and tasks.</summary>
public class CoreServiceTests : IDisposable
{
    readonly CentralLogger m_logger;
    readonly List<string> m_written = [];

    public CoreServiceTests()
    {
        Game.Stop();
        Network.Binder.EventBus = new();
        m_logger = Context.CreatePersistentSceneObject<CentralLogger>(null);
        Ask(ClientLogLevel.Development);
        // A clock that an earlier test set up would write its time into the lines.
        Binder.Time = null;
        Log.Written += Note;
    }

    public void Dispose()
    {
        Log.Written -= Note;
        // An empty state takes the level override away again.
        m_logger.OnServerControlledStateRefreshed(new());
        Binder.Time = null;
    }

    void Note(LogEntry entry) => m_written.Add(entry.Text);
    void Ask(ClientLogLevel level) => m_logger.OnServerControlledStateRefreshed(new() { LogSettingOverride = new() { MinimumLogLevelOverride = level } });

    [Fact]
    public void The_clock_follows_the_server_but_not_answers_from_before_a_pause()
    {
        var clock = new QueltTime();
        ServerSelection.SelectedServer = ConfigNetwork.LocalHostEntry;
        // Before the first sync there is no time to give, so reading the clock throws.
        Assert.Throws<StartupSequenceException>(() => clock.ServerSynchronizedTime);

        clock.SyncTime(1_000_000);
        Host.Step(1.5f);
        Assert.Equal(1_001_500, clock.ServerSynchronizedTimeMs);
        // Whole seconds are cut off and not rounded: 1,001,500 ms give 1,001.
        Assert.Equal(1_001, clock.ServerSynchronizedTime);

        // The same server time again is no news and must not turn the clock back. One millisecond
        // more is news and does set it, even though the clock had already run further.
        clock.SyncTime(1_000_000);
        Assert.Equal(1_001_500, clock.ServerSynchronizedTimeMs);
        clock.SyncTime(1_000_001);
        Assert.Equal(1_000_001, clock.ServerSynchronizedTimeMs);

        clock.OnApplicationPaused();
        // This ping was sent at the very moment of the pause, so its answer is dropped. One sent a
        // millisecond later counts.
        clock.SyncTimeFromPing(2_000_000, pingSentSyncedMs: 1_000_001);
        Assert.Equal(1_000_001, clock.ServerSynchronizedTimeMs);
        clock.SyncTimeFromPing(2_000_000, pingSentSyncedMs: 1_000_002);
        Assert.Equal(2_000_000, clock.ServerSynchronizedTimeMs);
    }

    [Fact]
    public void The_log_drops_what_is_not_wanted_and_what_repeats()
    {
        Ask(ClientLogLevel.Warning);
        Binder.Log.Debug("small");
        for (var i = 0; i < 35; i++) Binder.Log.Warning("again");
        Log.Warning("from the engine");
        Log.Info("small");

        Assert.Contains("[QXR][]APP|WARNING|again", m_written);
        // Only lines with the application's mark are checked, because the engine's own "small" may
        // be written as well.
        Assert.DoesNotContain(m_written, line => line.Contains("[QXR]") && line.Contains("small"));
        var kept = m_logger.Unsent.Where(line => line.Level == ClientLogLevel.Warning).Select(line => line.Message).ToList();
        Assert.Equal(29, kept.Count(message => message == "again"));
        Assert.Equal(["Exceeded maximum session count for log message: [QXR][]APP|WARNING|again", "from the engine"], kept[29..]);
    }

    [Theory]
    [InlineData(false, "broken")]
    [InlineData(true, "small, broken")]
    public void Developers_read_along(bool isForDevelopers, string heard)
    {
        // Without an override from the server, the developer flag alone decides what is written.
        m_logger.OnServerControlledStateRefreshed(new());
        m_written.Clear();
        ConfigApp.IsForDevelopers = isForDevelopers;
        Binder.Log.Debug("small");
        Binder.Log.Error("broken");
        ConfigApp.IsForDevelopers = false;
        // The fields are split by bars, and the third one is the message.
        Assert.Equal(heard, string.Join(", ", m_written.Where(line => line.StartsWith("[QXR][]")).Select(line => line.Split('|')[2])));
    }

    [Fact]
    public void Kept_lines_are_sent_in_batches()
    {
        var server = new LogServer();
        m_logger.Upload = server;
        for (var i = 0; i < 25; i++) Binder.Log.Error($"fault {i}");
        // One second is too short for a batch. After six seconds in all, 20 lines have arrived and
        // none are waiting.
        Host.Step(1);
        Assert.Empty(server.Received);
        Host.Step(5);
        Assert.Equal(20, server.Received.Count);
        Assert.Empty(m_logger.Unsent);
    }

    [Fact]
    public void One_wait_ends_and_is_seen_before_the_next()
    {
        var holder = Context.CreatePersistentSceneObject<BlockingOperationHolder>(null);
        var isDone = false;
        var wait = new BlockingOperation(timeoutParams: new(2, UserFacingError.SessionError_CommandAckFailed), completionPoll: () => isDone);
        Assert.True(holder.StartNewOperation(wait));
        // At exactly 2 seconds the wait is still running; it must go past its limit to fail.
        Host.Step(2);
        Assert.Equal(BlockingOperation.OperationStatus.InProgress, wait.Status);
        Host.Step(0.1f);
        Assert.Equal(Loca.ErrorConnectionGeneric, wait.Error);

        var next = new BlockingOperation(completionPoll: () => isDone);
        // The first wait has ended, but it holds its place until it is acknowledged, so its error
        // cannot be skipped.
        Assert.False(holder.StartNewOperation(next));
        wait.AcknowledgeCompletion();
        Assert.True(holder.StartNewOperation(next));
        isDone = true;
        Host.Step();
        Assert.Equal((BlockingOperation.OperationStatus.Finished, ""), (next.Status, next.Error));
    }

    [Fact]
    public void A_fault_in_a_nested_task_ends_only_that_part()
    {
        // It waits a frame before throwing, so the fault comes while the nested routine is being
        // resumed and not at the start.
        static IEnumerator Broken()
        {
            yield return null;
            throw new InvalidOperationException("broken");
        }
        var steps = new List<string>();
        IEnumerator Whole()
        {
            yield return Broken();
            steps.Add("went on");
        }
        var tasks = Context.CreatePersistentSceneObject<TaskManager>(null);
        tasks.StartTask(Whole());
        // StartTask logs the fault and goes on with the outer routine. The throwing variant ends
        // the outer routine and hands the fault to the handler, so "went on" appears only once.
        RoutineUtils.StartThrowingRoutine(tasks, Whole(), fault => steps.Add(fault.Message));
        Host.Step();
        Assert.Equal(["went on", "broken"], steps);
        Assert.Contains(m_written, line => line.Contains("APP|ERROR|broken|"));
    }

    /// <summary>
    /// Stands in for the server: it is logged in at once and confirms each batch on the spot, so no
    /// failure has to be played.
    /// </summary>
    sealed class LogServer : ILogUpload
    {
        public List<ClientLogMessage> Received { get; } = [];
        public bool LoggedIn => true;

        public void Send(ClientLogsRequest lines, Action sent, Action<string> failed)
        {
            Received.AddRange(lines.LogMessages);
            sent();
        }
    }
}
