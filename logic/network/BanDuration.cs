/*
 * Numbers the ban lengths from none to permanent, in rising order.
 */
namespace App;

public enum BanDuration
{
    None = 0,
    OneDay = 1,
    TwoDays = 2,
    OneWeek = 3,
    OneMonth = 4,
    Permanent = 5,
}
