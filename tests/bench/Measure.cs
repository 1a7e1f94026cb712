namespace Bench;

public enum Unit { Milliseconds, Seconds, TimesRealTime }

/// <summary>
/// Marks a static function that measures something. One that returns an action sets the stage for it: the action is then run
/// many times, and may allocate nothing unless it is allowed to. One that returns a number has measured for itself.
/// </summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class MeasureAttribute(string what, Unit unit, double atMost = double.PositiveInfinity, double atLeast = 0) : MarkAttribute
{
    public string What => what;
    public bool MayAllocate { get; init; }

    public bool IsMet(Figure figure) => figure.Value <= atMost && figure.Value >= atLeast && (MayAllocate || figure.Bytes is null or < 1);

    public string Limit => double.IsFinite(atMost) ? $"< {Write(atMost)}" : atLeast > 0 ? $"> {Write(atLeast)}" : "";

    public string Write(double value) => unit switch
    {
        Unit.Milliseconds => $"{value:0.###} ms",
        Unit.Seconds => $"{value:0.##} s",
        _ => $"{value:0} x",
    };
}

/// <param name="Bytes">Allocated in each run; null where nobody counted.</param>
public readonly record struct Figure(double Value, double? Bytes);
