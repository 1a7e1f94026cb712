using MessagePack;

namespace Shared.Client.Shared;

[MessagePackObject]
public struct TimeOfWeek
{
    [Key(0)] public WeekDay WeekDay;
    [Key(1)] public TimeSpan TimeOfDay;
}
