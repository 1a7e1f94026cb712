namespace View;

/// <summary>A text that counts up and down to its new value.</summary>
public sealed class Counter : Component
{
    long m_from, m_shown;
    float m_start;

    /// <summary>What is counted to.</summary>
    public long Value { get; private set; }
    public Text Text => field ??= Object.Get<Text>()!;
    public float Seconds { get; set; } = 0.4f;

    /// <summary>How a value is written; by itself in groups of three digits.</summary>
    public Func<long, string> Format { get; init; } = static value => StringHelpers.ThousandSeparated(value);
    public bool IsAnimating => m_shown != Value;

    /// <summary>Shows a value at once.</summary>
    public void Set(long value)
    {
        m_shown = Value = value;
        Text.Value = Format(Math.Max(0, value));
    }

    /// <summary>Counts there, from what it shows now.</summary>
    public void CountTo(long value)
    {
        if (value == Value) return;
        (m_from, Value, m_start) = (m_shown, value, Time.RealNow);
        if (!Object.ActiveInHierarchy) Set(value);
    }

    public void Add(long amount) => CountTo(Value + amount);

    protected override void OnFrame()
    {
        if (!IsAnimating) return;
        var part = Easing.OutQuad(Math.Min(1, (Time.RealNow - m_start) / Seconds));
        m_shown = part >= 1 ? Value : m_from + (long)Math.Round((Value - m_from) * (double)part);
        Text.Value = Format(Math.Max(0, m_shown));
    }

    protected override void OnDisable()
    {
        if (IsAnimating) Set(Value);
    }
}

public static partial class Ui
{
    /// <summary>Makes a text count to its values.</summary>
    public static Counter Counting(this Text text, Func<long, string>? format = null)
    {
        var counter = format == null ? new Counter() : new Counter { Format = format };
        text.Object.Add(counter);
        counter.Set(0);
        return counter;
    }
}
