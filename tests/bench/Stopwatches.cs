using System.Diagnostics;

namespace Bench;

static class Stopwatches
{
    const double WarmUpSeconds = 0.5, Seconds = 0.5;

    /// <summary>
    /// Milliseconds that an action takes when the machine has nothing else to do: of many runs, the slowest of the fastest tenth.
    /// </summary>
    public static Figure Time(Action action)
    {
        // The compiler improves a method in the background once it has run often enough.
        Repeat(action, WarmUpSeconds / 2, null);
        Thread.Sleep(200);
        Repeat(action, WarmUpSeconds / 2, null);

        var times = new List<double>(1_000_000);
        var before = GC.GetAllocatedBytesForCurrentThread();
        Repeat(action, Seconds, times);
        var bytes = (GC.GetAllocatedBytesForCurrentThread() - before) / (double)times.Count;
        times.Sort();
        return new(times[times.Count / 10], bytes);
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
