/*
 * Holds a weekday with a time of day, and converts the pair to and from one JSON string. The
 * converter writes what ToString gives and reads it back through the checked TimeOfDay setter;
 * TimeUtil.SecondsBetween measures the distance between two such moments.
 */
using MessagePack;
using Newtonsoft.Json;

namespace Shared.Client.Shared;

[MessagePackObject]
public struct TimeOfWeek
{
    TimeSpan m_timeOfDay;

    [Key(0)] public WeekDay WeekDay;

    [Key(1)]
    public TimeSpan TimeOfDay
    {
        readonly get => m_timeOfDay;
        // A negative component throws before the field is written, so the old time survives.
        set
        {
            Check(value.Hours, 23, "hour");
            Check(value.Minutes, 59, "minute");
            Check(value.Seconds, 59, "second");
            m_timeOfDay = value;
        }
    }

    /// <summary>
    /// This is also the JSON form: changing it changes what the converter writes and must be able
    /// to read.
    /// </summary>
    public readonly override string ToString() => $"{WeekDay} {TimeOfDay}";

    static void Check(int component, int most, string name)
    {
        if (component < 0 || component > most)
            throw new ArgumentOutOfRangeException(nameof(TimeOfDay), $"Time of day must have {name} component value between 0 and {most}");
    }
}

/// <summary>Written as "Thursday 12:00:00"; the time may be missing.</summary>
public sealed class TimeOfWeekJsonConverter : JsonConverter<TimeOfWeek>
{
    public override void WriteJson(JsonWriter writer, TimeOfWeek value, JsonSerializer serializer) => writer.WriteValue(value.ToString());

    public override TimeOfWeek ReadJson(JsonReader reader, Type type, TimeOfWeek existingValue, bool hasExistingValue, JsonSerializer serializer)
    {
        var text = reader.Value?.ToString();
        // Null and empty text throw instead of passing for Sunday midnight.
        if (string.IsNullOrEmpty(text)) throw new JsonSerializationException($"Failed to deserialize Weekly Schedule value: {existingValue}");

        var words = text.Split(' ');
        var time = new TimeOfWeek { WeekDay = Enum.Parse<WeekDay>(words[0], ignoreCase: true) };
        // A day alone leaves the time at midnight.
        if (words.Length == 2) time.TimeOfDay = TimeSpan.Parse(words[1], System.Globalization.CultureInfo.InvariantCulture);
        return time;
    }
}
