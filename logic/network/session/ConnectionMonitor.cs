using Engine;

namespace Network;

static partial class Binder
{
    public static ConnectionMonitor ConnectionMonitor { get; set; }
}

/// <summary>Asks the server every few seconds whether it still hears, and knows how long it has been silent.</summary>
public sealed class ConnectionMonitor : Component
{
    const int AnswersPerSummary = 10;

    readonly List<int> m_latencies = new(AnswersPerSummary);
    readonly ConnectionStatus m_status = new(nameof(ConnectionMonitor));
    double? m_nextScheduledPingTimestamp, m_lastUnAckedPingStartedTimestamp;

    /// <summary>When the last answer came, by the device's clock in milliseconds.</summary>
    public long? PingReceiveTime { get; private set; }

    /// <summary>Seconds since the oldest question that has no answer yet.</summary>
    public float TimeSincePingSend => m_lastUnAckedPingStartedTimestamp is { } start ? (float)(Time.RealNowExact - start) : 0;

    /// <summary>Who plays by himself misses nobody.</summary>
    public bool ConnectionOk => ServerSelection.OfflineSelected
        || Binder.PersistentConnection is { Connected: true } && TimeSincePingSend <= ConfigNetwork.ConnectionProblemsThresholdSeconds;
    public bool ConnectionProblems => NoResponseIn(ConfigNetwork.ConnectionProblemsThresholdSeconds);
    public bool ConnectionProblemsForStore => NoResponseIn(ConfigNetwork.ConnectionProblemsThresholdSecondsForStore);
    public bool ConnectionLost => NoResponseIn(ConfigNetwork.ConnectionLostThresholdSeconds);

    public bool NoResponseIn(float seconds) => TimeSincePingSend > seconds;

    public void CheckWithPing()
    {
        PingReceiveTime = null;
        Ping();
    }

    protected override void OnEnable()
    {
        Hear(On.PingResponseReceived, OnPingResponseReceived);
        Hear(On.PersistentConnectionOpened, () => m_nextScheduledPingTimestamp = Time.RealNowExact);
    }

    /// <summary>Also while the window is out of sight, for the game goes on there and the server must hear of it.</summary>
    protected override void OnFrame()
    {
        if (m_status.IsDue)
            m_status.Tell((nameof(m_lastUnAckedPingStartedTimestamp), m_lastUnAckedPingStartedTimestamp), (nameof(m_nextScheduledPingTimestamp), m_nextScheduledPingTimestamp));
        if (App.Binder.Time is { Synced: true } && m_nextScheduledPingTimestamp <= Time.RealNowExact) Ping();
    }

    void Ping()
    {
        if (ServerSelection.OfflineSelected) return;

        m_lastUnAckedPingStartedTimestamp ??= Time.RealNowExact;
        m_nextScheduledPingTimestamp = Time.RealNowExact + ConfigNetwork.PingIntervalSeconds;
        if (Binder.PersistentConnection.Connected) Binder.PersistentConnection.SendPingMessage(new());
    }

    void OnPingResponseReceived(PingResponse response)
    {
        PingReceiveTime = TimeUtil.CurrentTimeInMilliseconds;
        m_latencies.Add((int)(TimeSincePingSend * 1000));
        if (m_latencies.Count == AnswersPerSummary)
        {
            Binder.Log.Debug($"{m_latencies.Count} succesful pings in a row. Latency Avg: {(int)m_latencies.Average()} Min: {m_latencies.Min()} Max: {m_latencies.Max()} ");
            m_latencies.Clear();
        }
        m_nextScheduledPingTimestamp = Time.RealNowExact + ConfigNetwork.PingIntervalSeconds;
        m_lastUnAckedPingStartedTimestamp = null;
    }
}
