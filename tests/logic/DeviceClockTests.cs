/*
 * Runs the game on a clock that the tests turn by hand. The constructor puts m_device behind
 * Game.Clock and starts the game. Play moves the clock together with the frames, while Sleep lets
 * it jump and then runs frames that take no time. The tests then compare the game's synchronised
 * time, the player and his events with what the clock has done. Game.Clock is static, so Dispose
 * puts the usual one back.
 */
using Engine;

/// <summary>What the device's clock does while the game runs, and between two games.</summary>
public sealed class DeviceClockTests : OwnSaves, IDisposable
{
    const int Minute = 60, Hour = 3600;

    readonly Func<DateTimeOffset> m_usual = Game.Clock;
    DateTimeOffset m_device = new(2027, 1, 6, 20, 0, 0, 500, TimeSpan.Zero);

    public DeviceClockTests()
    {
        // Set before the start, so the game sees no other time. The lambda reads the field at each
        // call, so changing m_device is enough to move time.
        Game.Clock = () => m_device;
        Game.Start();
        GameLogic.Binder.PlayerKeeper.Finish();
    }

    /// <summary>
    /// Disposing through the interface ends here, so the base must be called by hand. The game
    /// stops while it still has the clock it was started with.
    /// </summary>
    void IDisposable.Dispose()
    {
        Game.Stop();
        Game.Clock = m_usual;
        base.Dispose();
    }

    static Player Player => GameLogic.Binder.GameState.Player;
    static DateTime Now => App.Binder.Time.ServerSynchronizedDateTimeUtc;

    /// <summary>The game's frames go on meanwhile.</summary>
    void Play(int seconds)
    {
        // Clock and frame advance by the same second, so the game never sees a gap.
        for (var second = 0; second < seconds; second++)
        {
            m_device = m_device.AddSeconds(1);
            Host.Step(1);
        }
    }

    void Sleep(int seconds)
    {
        m_device = m_device.AddSeconds(seconds);
        // Long enough for a new start.
        for (var frame = 0; frame < 60; frame++) Host.Step(0);
    }

    [Fact]
    public void A_long_sleep_begins_the_game_anew_but_a_minimised_window_does_not()
    {
        var (player, start) = (Player, Now);
        Host.TellPaused(true);
        Play(16 * Minute);
        Host.TellPaused(false);
        Host.Step();
        Sleep(15 * Minute);
        // 16 minutes of frames while paused and a jump of 15 make 31, and the player is still the
        // same object.
        Assert.Equal((player, 31 * Minute), (Player, (Now - start).TotalSeconds));

        Sleep(9 * Hour);
        // Nine hours are long enough: the player is loaded anew as another object with the same
        // id, and no time is lost in the count.
        Assert.NotSame(player, Player);
        Assert.Equal((player.Id, 31 * Minute + 9 * Hour), (Player.Id, (Now - start).TotalSeconds));
    }

    [Fact]
    public void A_device_that_lost_its_time_ends_no_event()
    {
        Play(Minute);
        Do(OfflineServer.StartCarnival(App.Binder.Time.ServerSynchronizedTime));
        var (last, carnival) = (Now, JsonUtils.Serialize(Player.Carnivals.CurrentCarnival));
        GameLogic.Binder.PlayerKeeper.Finish();
        // The device falls back to 1970 while no game runs. The new game must go on from the last
        // time it knew, or the carnival would change.
        m_device = DateTimeOffset.UnixEpoch;
        Game.Start(PlayerLoader.LoadExisting(0));
        Assert.Equal((last, carnival), (Now, JsonUtils.Serialize(Player.Carnivals.CurrentCarnival)));

        // The net tells the device what time it is.
        Sleep((int)(last.AddDays(2) - m_device).TotalSeconds);
        // Now the device is ahead of the remembered time, so the game follows it again.
        Assert.Equal(last.AddDays(2), Now);
    }

    [Fact]
    public void A_duel_that_ends_after_midnight_is_the_first_of_the_new_day()
    {
        var opponent = new PlayerCompanionData(GameLogic.Binder.GameState.PlayerState, CompanionType.Random, null, App.Binder.DynamicConfig);
        m_device = new(2027, 1, 6, 23, 52, 0, TimeSpan.Zero);
        var counts = new List<int>();
        for (var duel = 0; duel < 3; duel++)
        {
            Do(new CmdSetChallengeOpponent { Opponent = opponent, Type = PlayerChallenge.ChallengeType.Combat });
            if (duel > 0) Do(new CmdResetNode { Udi = "Challenge_N1" });
            Do(new CmdEnterDungeon { Udi = "Challenge_N1_F1" });
            // The duels end at 23:55, 23:58 and 00:01. The third began before midnight but is
            // counted when it ends, so the number starts again at 1.
            m_device = m_device.AddMinutes(3);
            Do(new CmdExitDungeon());
            counts.Add(Player.PlayerChallenge.CombatDuelsDayNr);
        }
        Assert.Equal([1, 2, 1], counts);
    }
}
