using Network;

namespace Bench;

/// <summary>The server of the tests as a program of its own, for developers who want to play on one. It has no game: only players, their commands, guilds, the events of all modes, and a letter, a code and offers for each of them.</summary>
static class OwnServer
{
    /// <summary>A second server on this machine has players of its own.</summary>
    static readonly string s_folder = Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData), ConfigNetwork.LocalHostEntry.Uri.Port is var port and not 5000 ? $"Torvane2-peer-{port}" : "Torvane2-peer");

    public static int Run(bool startsAnew)
    {
        Log.Written += static entry => Console.WriteLine(entry.Kind == LogKind.Exception ? entry.StackTrace : entry.Text);
        // Developers may cheat on it.
        ConfigApp.IsForDevelopers = true;
        // Some commands ask whether there is a server.
        ServerSelection.SelectedServer = ConfigNetwork.LocalHostEntry;
        App.Binder.StaticConfig = StaticConfiguration.CreateDefault();
        App.Binder.GlobalDynamicConfiguration = GlobalDynamicConfiguration.CreateDefault();
        TellTime();
        if (startsAnew && Directory.Exists(s_folder)) Directory.Delete(s_folder, recursive: true);
        Directory.CreateDirectory(s_folder);

        using var peer = new Peer(ConfigNetwork.LocalHostEntry) { FirstPost = View.PostCheats.Welcome, HoldsEvents = true };
        foreach (var file in Directory.GetFiles(s_folder)) peer.Restore(file, File.ReadAllBytes(file));
        peer.Keep = Keep;
        Console.WriteLine($"{peer.Accounts.Count()} players in {s_folder}. Play with ./play --server {peer.Entry.Id}; Ctrl+C ends the server.");
        var neighbours = new Neighbours(peer);
        for (; ; Thread.Sleep(1))
        {
            TellTime();
            Host.Step(0.001f);
            neighbours.Live();
        }
    }

    /// <summary>A server has nobody to ask what time it is.</summary>
    static void TellTime()
    {
        App.Binder.Time = new();
        App.Binder.Time.SyncTime(Game.DeviceTime.ToUnixTimeMilliseconds());
    }

    /// <summary>A file is there as a whole, whenever the server is killed.</summary>
    static void Keep(string name, byte[] bytes)
    {
        var file = Path.Combine(s_folder, name);
        File.WriteAllBytes(file + ".new", bytes);
        File.Move(file + ".new", file, overwrite: true);
    }
}
