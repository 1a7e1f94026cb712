/*
 * Stores a season's number and its start and end dates, serialized by the keys 0 to 2.
 */
using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class BadlandsSeason
{
    [Key(0)] public int Number { get; set; }
    [Key(1)] public long StartDate { get; set; }
    [Key(2)] public long EndDate { get; set; }
}
