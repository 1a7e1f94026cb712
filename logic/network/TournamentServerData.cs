/*
 * Carries a player's power and inspect data for one tournament as a MessagePack array in key
 * order.
 */
using MessagePack;

namespace Network;

[MessagePackObject]
public class TournamentServerData
{
    [Key(0)] public PlayerInspectData InspectDataAtHighestCompletedNode { get; set; }
    [Key(1)] public int TournamentNumber { get; set; }
    [Key(2)] public string TournamentId { get; set; }
    [Key(3)] public int PlayerPower { get; set; }
}
