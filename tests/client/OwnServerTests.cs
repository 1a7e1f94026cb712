/*
 * Starts the bench program as a separate server process, plays on it, kills it and starts it again
 * to see what has survived. Both servers get the same temporary folder as their data home, and
 * this folder is all that links the one to the other. The test waits through Await, which ties the
 * steps of the game to real time because the server cannot be stepped along with it.
 */
using System.Diagnostics;
using Network;

/// <summary>The server that ./bench peer starts, as the program that it is.</summary>
public sealed class OwnServerTests : IDisposable
{
    readonly string m_folder = Directory.CreateTempSubdirectory("torvane2-peer-").FullName;
    Process m_server;

    static Player Player => GameLogic.Binder.GameState.Player;
    static Guild? Guild => GameLogic.Binder.GameState.ClientsideGuildState.Guild;

    public OwnServerTests() => m_server = StartServer();

    /// <summary>
    /// The process has to be gone before the folder is deleted, as it might still be writing there.
    /// </summary>
    public void Dispose()
    {
        KillServer();
        Directory.Delete(m_folder, recursive: true);
    }

    [Fact]
    public void Who_plays_on_a_server_that_is_killed_finds_his_hero_and_his_guild_there_again()
    {
        SessionScene.Begin(ConfigNetwork.LocalHostEntry);
        Await(SessionScene.IsIn);
        // The fixed seed makes the choices repeatable. Each command is drawn from the player's
        // state as the one before left it.
        var wishes = new RandomCommands(seed: 1);
        for (var i = 0; i < 100; i++) Do(wishes.Next(GameLogic.Binder.GameState.PlayerState));
        Network.Binder.MessageInterface.SendCreateGuild("Last Light", GuildEmblemId.Default, "", JoiningMode.AnyoneCanJoin, 5);
        Await(() => Guild != null && Network.Binder.ChatService.MessageCount > 0);
        Network.Binder.ChatService.Send("Who put out the torch?");
        // With the message back from the server and nothing unconfirmed, the server has all that
        // is compared later. Only then is the command index taken as the mark to reach.
        Await(static () => Network.Binder.ChatService.GetLatestMessage() is PlayerChatMessage && Network.Binder.PersistentConnection.UnconfirmedCount == 0);
        Assert.Empty(Network.Binder.MessageInterface.UserFacingErrorMessages);
        var (id, done) = (Player.Id, Player.CommandExecutionMetadata.CommandExecutionIndex);

        // Killed and not asked to stop, so only what was stored while it ran can be found again.
        KillServer();
        m_server = StartServer();
        SessionScene.Begin(ConfigNetwork.LocalHostEntry);
        Await(static () => SessionScene.IsIn() && Network.Binder.ChatService.MessageCount > 0);
        Assert.Equal((id, "Last Light"), (Player.Id, Guild?.Name));
        // May be higher than before, since the game can carry out commands of its own after the
        // start, but never lower.
        Assert.InRange(Player.CommandExecutionMetadata.CommandExecutionIndex, done, int.MaxValue);
        Assert.IsType<PlayerChatMessage>(Network.Binder.ChatService.GetLatestMessage());
    }

    /// <summary>Returns when it listens.</summary>
    Process StartServer()
    {
        // Looked for from the test's output folder, so the bench must have been built as Release
        // beforehand.
        var program = Path.Combine(System.AppContext.BaseDirectory, "../../../../bench/bin/Release/net10.0/Bench.dll");
        var server = Process.Start(new ProcessStartInfo("dotnet", [program, "peer"]) { RedirectStandardOutput = true, Environment = { ["XDG_DATA_HOME"] = m_folder } })!;
        // Reads until the line with "Ctrl+C" or until the output ends. At the end ReadLine gives
        // null, which is not false, so the loop stops there too and the next check can find a
        // server that has exited.
        while (server.StandardOutput.ReadLine()?.Contains("Ctrl+C") is false) { }
        Assert.False(server.HasExited);
        // Goes on emptying the pipe. If nobody read it, it would fill up and the server would
        // block on its next line.
        _ = server.StandardOutput.ReadToEndAsync();
        return server;
    }

    void KillServer()
    {
        m_server.Kill();
        m_server.WaitForExit();
        m_server.Dispose();
    }

    /// <summary>The game must not run far ahead of a program with a clock of its own.</summary>
    static void Await(Func<bool> isThere)
    {
        // Each turn sleeps at least 2 ms and moves the game by 5 ms, so the game runs at most
        // about two and a half times as fast as the server's clock. The limit of 60 seconds is
        // real time.
        for (var patience = Stopwatch.StartNew(); !isThere(); Thread.Sleep(2))
        {
            Assert.True(patience.Elapsed.TotalSeconds < 60, "The server does not answer.");
            Host.Step(0.005f);
        }
    }
}
