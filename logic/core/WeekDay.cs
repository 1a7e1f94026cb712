/*
 * Numbers the days as System.DayOfWeek does, which TimeUtil.NextMatchAsEpoch relies on when
 * subtracting them.
 */
namespace App;

public enum WeekDay
{
    Sunday = 0,
    Monday = 1,
    Tuesday = 2,
    Wednesday = 3,
    Thursday = 4,
    Friday = 5,
    Saturday = 6,
}
