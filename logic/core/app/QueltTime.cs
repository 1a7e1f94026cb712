/*
 * Keeps a server clock running between syncs: SyncTime stores the server's milliseconds beside the
 * engine's RealNow, and a read adds the engine time passed since then. OnApplicationPaused leaves
 * a mark by which SyncTimeFromPing sorts out ping answers before it hands the rest to SyncTime,
 * which clears the mark. Until a first sync, ServerSynchronizedTimeMs answers only when offline
 * play is selected, and otherwise throws.
 */
using Engine;

namespace App;

static partial class Binder
{
    public static QueltTime Time { get; set; }
}

/// <summary>The server's time, carried on by the engine's clock since the server last told it. Offline it follows the device.</summary>
public sealed class QueltTime
{
    /// <summary>
    /// Null until SyncTime first accepts a value; m_engineTimeAtSync means something only once this
    /// is set.
    /// </summary>
    long? m_serverTimeMsSync;
    float m_engineTimeAtSync;
    /// <summary>
    /// 0 means that no pause was noted since the last accepted sync.
    /// </summary>
    long m_pausedAtSyncedMs;

    public bool Synced => m_serverTimeMsSync != null;
    public long ServerSynchronizedTime => ServerSynchronizedTimeMs / 1000;
    public DateTime ServerSynchronizedDateTimeUtc => DateTime.UnixEpoch.AddSeconds(ServerSynchronizedTime);

    public long ServerSynchronizedTimeMs
    {
        get
        {
            // A sync at 1000000 read 2.5 engine seconds later gives 1002500, plus the cheat
            // offset, which is added on reading and not stored.
            if (m_serverTimeMsSync is { } synced) return synced + (long)((Time.RealNow - m_engineTimeAtSync) * 1000 + CheatOffsetMs);
            if (Network.ServerSelection.OfflineSelected) return Game.DeviceTime.ToUnixTimeMilliseconds() + CheatOffsetMs;

            throw new StartupSequenceException("Tried to access QueltTime.ServerSynchronizedTime) before it is available");
        }
    }

    public string LogTimestamp
    {
        get
        {
            // Unlike ServerSynchronizedTimeMs this does not throw before a sync, so logging works
            // during startup, and it leaves out the cheat offset.
            var now = m_serverTimeMsSync is { } synced
                ? DateTimeOffset.FromUnixTimeMilliseconds(synced).AddSeconds(Time.RealNow - m_engineTimeAtSync).ToLocalTime()
                : DateTimeOffset.Now;
            return now.ToString("dd'.'MM'.'yyyy HH':'mm':'ss':'fff 'GMT'zzz", System.Globalization.CultureInfo.InvariantCulture);
        }
    }

    static long CheatOffsetMs => ConfigApp.CheatsEnabled && GameLogic.Binder.GameState?.Player is { } player ? player.CheatLocalTimeOffset * 1000 : 0;

    public void SyncTime(long serverTimeMs)
    {
        // A comparison with null is false, so the first sync passes. An equal time is rejected
        // too.
        if (m_serverTimeMsSync >= serverTimeMs)
        {
            Binder.Log.Debug($"SyncTime: rejected out-of-order update (serverTimeMs={serverTimeMs}, lastSync={m_serverTimeMsSync})");
            return;
        }
        if (Synced && serverTimeMs < ServerSynchronizedTimeMs)
            Binder.Log.Warning($"SyncTime: correcting clock backward by {ServerSynchronizedTimeMs - serverTimeMs}ms");

        m_serverTimeMsSync = serverTimeMs;
        m_engineTimeAtSync = Time.RealNow;
        m_pausedAtSyncedMs = 0;
    }

    /// <summary>The answer to a ping from before a pause tells how late it was long ago, so it is not taken.</summary>
    public void SyncTimeFromPing(long serverTimeMs, long pingSentSyncedMs)
    {
        // With a pause at 5000, an answer to a ping sent at 4000 is skipped and one sent at 6000
        // is taken.
        if (m_pausedAtSyncedMs == 0 || pingSentSyncedMs == 0 || m_pausedAtSyncedMs < pingSentSyncedMs) SyncTime(serverTimeMs);
        else Binder.Log.Debug($"SyncTimeFromPing: skipped answer to a ping sent before the app was paused (pingSent={pingSentSyncedMs}, pausedAt={m_pausedAtSyncedMs})");
    }

    /// <summary>Makes up for a time in which the engine's clock stood still.</summary>
    public void Advance(long milliseconds) => m_serverTimeMsSync += milliseconds;

    public void OnApplicationPaused()
    {
        // Reading the time before a sync could throw, hence the check.
        if (Synced) m_pausedAtSyncedMs = ServerSynchronizedTimeMs;
    }
}
