/*
 * Times the whole game as a process of its own, from its launch to its exit. Both measures hand
 * Time the word that follows --smoke, and the shortest of five runs counts.
 */
using System.Diagnostics;

namespace Bench;

static class Start
{
    [Measure("From the command to the first picture, and out again", Unit.Seconds, atMost: 1)]
    static double FirstPicture() => Time("picture");

    [Measure("From the command to the home screen, and out again", Unit.Seconds, atMost: 3)]
    static double Home() => Time("scene");

    static double Time(string end)
    {
        var best = double.PositiveInfinity;
        // One folder serves all five runs: what one leaves there, the next one finds.
        var saves = Directory.CreateTempSubdirectory("torvane2-bench-").FullName;
        var command = new ProcessStartInfo("dotnet", [Path.Combine(System.AppContext.BaseDirectory, "Torvane2.dll"), "--smoke", end]) { RedirectStandardOutput = true, Environment = { ["TORVANE2_DATA"] = saves } };
        for (var i = 0; i < 5; i++)
        {
            var start = Stopwatch.GetTimestamp();
            using var game = Process.Start(command)!;
            game.WaitForExit();
            // A run that fails may end early and would then win as the fastest.
            if (game.ExitCode != 0) throw new InvalidOperationException($"The game ended with code {game.ExitCode}.");
            best = Math.Min(best, Stopwatch.GetElapsedTime(start).TotalSeconds);
        }
        Directory.Delete(saves, recursive: true);
        return best;
    }
}
