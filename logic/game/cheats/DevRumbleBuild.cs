/*
 * Pairs a build name with opponent data in one serializable object.
 */
using MessagePack;

namespace App;

[MessagePackObject]
public class DevRumbleBuild
{
    [Key(0)] public string BuildName { get; set; }
    [Key(1)] public RumbleOpponentData OpponentData { get; set; }
}
