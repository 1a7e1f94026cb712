/*
 * Holds the player's current blacksmith event, null when there is none, and whether the mode is
 * unlocked.
 */
using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class BlacksmithEvents
{
    [Key(0)] public BlacksmithEventInstance? CurrentBlacksmithEvent { get; set; }
    [Key(1)] public bool Unlocked { get; set; }
}
