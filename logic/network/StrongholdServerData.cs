/*
 * Serialises inspect data, a stronghold number and the player's power in slots 0 to 2.
 */
using MessagePack;

namespace Network;

[MessagePackObject]
public class StrongholdServerData
{
    [Key(0)] public PlayerInspectData InspectDataAtHighestCompletedNode { get; set; }
    [Key(1)] public int StrongholdNumber { get; set; }
    [Key(2)] public int PlayerPower { get; set; }
}
