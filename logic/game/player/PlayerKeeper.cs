using Engine;

namespace GameLogic;

static partial class Binder
{
    public static PlayerKeeper PlayerKeeper { get; set; }
}

partial class EventBus
{
    /// <summary>A command was run.</summary>
    /// <param name="hasPaid">It took something for what it gave.</param>
    public partial void PlayerChanged(bool hasPaid);
}

/// <summary>
/// Alone decides when the player is saved: soon after he has changed, and at once when he has paid, when a run begins or ends,
/// and when the game may end.
/// </summary>
public sealed class PlayerKeeper : Component
{
    const float QuietSeconds = 2, LongestWaitSeconds = 10, RetrySeconds = 30;

    /// <summary>Null while all is kept.</summary>
    float? m_firstChange;
    float m_lastChange, m_lastTry;
    bool m_isDue;

    /// <summary>A fight has no time to spare, and it saves when it begins and ends.</summary>
    static bool IsFighting => Binder.GameState is { ActiveDungeon: not null, Player.ActiveDungeonSynced: not null };

    /// <summary>A player with whom the game could not start is half changed, and his save stays as it was.</summary>
    static bool IsKept => Binder.GameState.Player != null && Network.Binder.SessionService is { LoggedIn: true } && !PlayerLoader.IsWithheld(PlayerLoader.CurrentSlot);

    /// <summary>Before all of this goes. Returns when the player is on the disk.</summary>
    public void Finish()
    {
        try
        {
            CmdCompleteRoom.BookUnfinishedVictory();
        }
        finally
        {
            KeepWithPoints();
            PlayerLoader.FinishSaving();
        }
    }

    /// <summary>Takes the player as he is now.</summary>
    public void Keep()
    {
        if (!IsKept) return;

        HeroStatsCacheUtils.TryFlush();
        (m_firstChange, m_isDue, m_lastTry) = (null, false, Time.RealNow);
        var state = Binder.GameState.PlayerState;
        PlayerLoader.BeginSaving(state, PlayerLoader.CurrentSlot);
        // The way back in when the save itself is lost.
        if (state.ServerControlledState?.Password is { Length: > 0 } password)
        {
            PlayerPreferences.SetEncryptedString(PlayerPreferencesEncryptedStringKey.PlayerIdBackup, state.Player.Id.ToString());
            PlayerPreferences.SetEncryptedString(PlayerPreferencesEncryptedStringKey.PasswordBackup, password);
        }
    }

    protected override void OnEnable()
    {
        Hear(On.PlayerChanged, OnPlayerChanged);
        // What else follows from the end of a run happens in the same frame.
        Hear(KeepSoon, On.GameplayStarted, On.GameplayEnded, On.RoomCompleted);
    }

    protected override void OnDisable() => PlayerLoader.FinishSaving();

    protected override void OnFrame()
    {
        var now = Time.RealNow;
        var isQuiet = now - m_lastChange >= QuietSeconds || now - m_firstChange >= LongestWaitSeconds;
        if (m_isDue || m_firstChange != null && isQuiet && !IsFighting || PlayerLoader.IsFailing && now - m_lastTry >= RetrySeconds) Keep();
    }

    protected override void OnPause(bool paused)
    {
        if (paused) KeepWithPoints();
    }

    protected override void OnFocus(bool focused)
    {
        if (!focused) KeepWithPoints();
    }

    protected override void OnQuit() => Finish();

    void OnPlayerChanged(bool hasPaid)
    {
        m_lastChange = Time.RealNow;
        m_firstChange ??= m_lastChange;
        m_isDue |= hasPaid;
    }

    /// <summary>The player looks away and may not come back. The points of a run are no part of him yet.</summary>
    void KeepWithPoints()
    {
        if (!IsKept) return;

        Keep();
        if (Binder.GameState.Player.ActiveDungeonSynced is { Node.KeepsPoints: true, FullySynchronizedLoot: false, UnsynchronizedDungeonPoints: > 0 and var points })
            PlayerPreferences.SetString(PlayerPreferencesStringKey.TransientDungeonPoints, points.ToString());
        else PlayerPreferences.DeleteKey(PlayerPreferencesStringKey.TransientDungeonPoints);
    }

    void KeepSoon() => m_isDue = true;
}
