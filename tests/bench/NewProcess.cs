using System.Diagnostics;

namespace Bench;

/// <summary>Measures what happens once, at start-up, when nothing is compiled or loaded yet.</summary>
static class NewProcess
{
    const string Command = "--once";

    /// <summary>Milliseconds of a static function in a process of its own: the best of three.</summary>
    public static double Time(Action action) => Time((Delegate)action);

    /// <summary>The same for one that first sets the stage, and gives the milliseconds itself.</summary>
    public static double Time(Func<double> measure) => Time((Delegate)measure);

    static double Time(Delegate function) => Enumerable.Range(0, 3).Min(_ => Run($"{function.Method.DeclaringType!.FullName}", function.Method.Name));

    /// <summary>True when this process was started to run one function.</summary>
    public static bool Serves(string[] args)
    {
        if (args is not [Command, var type, var method]) return false;

        var function = System.Type.GetType(type)!.GetMethod(method, System.Reflection.BindingFlags.Static | System.Reflection.BindingFlags.NonPublic)!;
        var start = Stopwatch.GetTimestamp();
        var measured = function.Invoke(null, null) as double?;
        Console.WriteLine((measured ?? Stopwatch.GetElapsedTime(start).TotalMilliseconds).ToString(System.Globalization.CultureInfo.InvariantCulture));
        return true;
    }

    static double Run(string type, string method)
    {
        using var process = Process.Start(new ProcessStartInfo("dotnet", [typeof(NewProcess).Assembly.Location, Command, type, method]) { RedirectStandardOutput = true })!;
        return double.Parse(process.StandardOutput.ReadToEnd(), System.Globalization.CultureInfo.InvariantCulture);
    }
}
