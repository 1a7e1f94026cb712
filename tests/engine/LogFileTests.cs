/*
 * Checks that the log of one run is kept under a second name by the next, that personal names are
 * replaced in it, and that repeated or endless messages keep the file small; the constructor opens
 * the log and Dispose closes it.
 */
using Engine;

public sealed class LogFileTests : IDisposable
{
    public LogFileTests() => LogFile.Open(static () => ["Al", null]);
    public void Dispose() => LogFile.Close();

    static string Read(string name) => System.Text.Encoding.UTF8.GetString(Files.Read(name)!);

    [Fact]
    public void The_log_of_the_last_run_is_kept_and_names_nobody()
    {
        // "Al" is hidden only as a whole word, so "alarm" stays; the null among the names is
        // passed over.
        Log.Warning($"Al falls, alarm in {Environment.GetFolderPath(Environment.SpecialFolder.UserProfile)}/saves of {Environment.UserName}");
        LogFile.Close();
        LogFile.Open(static () => []);
        Log.Info("A new run");
        Assert.EndsWith("Warning: (hidden) falls, alarm in ~/saves of (user)\n", Read(LogFile.PreviousName));
        Assert.EndsWith("Plain: A new run\n", Read(LogFile.Name));
    }

    [Fact]
    public void Faults_without_end_fill_no_disk_and_push_out_no_other()
    {
        Log.Warning("The first fault");
        for (var frame = 0; frame < 3000; frame++) Log.Warning("In each frame " + new string('x', 1000));
        Log.Warning("Another");
        // Of 3000 equal messages one is written and 2999 are counted.
        Assert.Matches("The first fault\n.*\n  \\(2999 times more\\)\n.*Another\n$", Read(LogFile.Name));

        // Numbered, these are all different and make about 3 MB: old ones must go, and the newest
        // must stay.
        for (var frame = 0; frame < 3000; frame++) Log.Warning($"{frame} {new string('x', 1000)}");
        Assert.InRange(Files.Read(LogFile.Name)!.Length, 500_000, 1_100_000);
        Assert.Contains("Warning: 2999 xxx", Read(LogFile.Name));
    }
}
