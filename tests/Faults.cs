using System.Reflection;
using System.Runtime.CompilerServices;
using Engine;

[assembly: FaultsFailTests]

/// <summary>The game logs a fault and goes on; a test fails by it. One that provokes faults takes them out of here.</summary>
static class Faults
{
    static readonly List<LogEntry> s_logged = [];

    [ModuleInitializer]
    internal static void Listen() => Log.Written += entry =>
    {
        if (entry.Kind == LogKind.Exception) s_logged.Add(entry);
    };

    /// <summary>The texts of all faults since the last call.</summary>
    public static string[] Take()
    {
        string[] texts = [.. s_logged.Select(fault => fault.Text)];
        s_logged.Clear();
        return texts;
    }

    internal static void ThrowAny()
    {
        if (s_logged.Count == 0) return;

        var all = string.Join("\n", s_logged.Select(fault => $"{fault.Text}\n{fault.StackTrace}").Distinct().Take(5));
        var count = s_logged.Count;
        s_logged.Clear();
        Assert.Fail($"The log holds {count} faults:\n{all}");
    }
}

sealed class FaultsFailTestsAttribute : Xunit.v3.BeforeAfterTestAttribute
{
    /// <summary>The log tells at once only what the main thread says, and the runner moves from thread to thread.</summary>
    public override void Before(MethodInfo methodUnderTest, Xunit.v3.IXunitTest test)
    {
        var own = SynchronizationContext.Current;
        Host.ClaimThread();
        SynchronizationContext.SetSynchronizationContext(own);
    }

    public override void After(MethodInfo methodUnderTest, Xunit.v3.IXunitTest test) => Faults.ThrowAny();
}
