/*
 * Bundles a player's inspect data, Badlands number and power into one MessagePack object.
 */
using MessagePack;

namespace Network;

[MessagePackObject]
public class BadlandsServerData
{
    [Key(0)] public PlayerInspectData InspectDataAtHighestCompletedNode { get; set; }
    [Key(1)] public int BadlandsNumber { get; set; }
    [Key(2)] public int PlayerPower { get; set; }
}
