using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Bench;

static class Stopwatches
{
    const double WarmUpSeconds = 0.2, LongestWarmUpSeconds = 4, Seconds = 0.5;

    /// <summary>
    /// Milliseconds that an action takes when the machine has nothing else to do: of many runs, the slowest of the fastest tenth.
    /// </summary>
    public static Figure Time(Action action)
    {
        WarmUp(action);
        var times = new List<double>(1_000_000);
        var before = GC.GetAllocatedBytesForCurrentThread();
        Repeat(action, Seconds, times);
        var bytes = (GC.GetAllocatedBytesForCurrentThread() - before) / (double)times.Count;
        times.Sort();
        return new(times[times.Count / 10], bytes);
    }

    /// <summary>What this thread has worked so far. Unlike the clock it stands still while other programs have the processor.</summary>
    public static double ProcessorMilliseconds => clock_gettime(ThreadClock, out var time) == 0 ? time.Seconds * 1e3 + time.Nanoseconds / 1e6 : 0;

    const int ThreadClock = 3;

    struct Moment { public long Seconds, Nanoseconds; }

    [DllImport("libc")]
    static extern int clock_gettime(int clock, out Moment time);

    /// <summary>The compiler improves a method in the background once it has run often enough, and on a busy machine that takes its time.</summary>
    static void WarmUp(Action action)
    {
        var end = Stopwatch.GetTimestamp() + (long)(LongestWarmUpSeconds * Stopwatch.Frequency);
        var best = double.MaxValue;
        for (var roundsWithoutGain = 0; roundsWithoutGain < 5 && Stopwatch.GetTimestamp() < end; roundsWithoutGain++)
        {
            var times = new List<double>(100_000);
            Repeat(action, WarmUpSeconds, times);
            Thread.Sleep(100);
            if (times.Min() > best * 0.8) continue;
            best = times.Min();
            roundsWithoutGain = -1;
        }
    }

    static void Repeat(Action action, double seconds, List<double>? times)
    {
        var end = Stopwatch.GetTimestamp() + (long)(seconds * Stopwatch.Frequency);
        long start;
        do
        {
            start = Stopwatch.GetTimestamp();
            action();
            times?.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        }
        while (start < end && times?.Count != times?.Capacity);
    }
}
