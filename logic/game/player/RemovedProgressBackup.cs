/*
 * Maps a tournament number and two collections of completed nodes to fixed MessagePack slots.
 */
using MessagePack;

namespace App;

[MessagePackObject]
public class RemovedProgressBackup
{
    [Key(0)] public int TournamentNumber { get; set; }
    [Key(1)] public HashSet<int> TournamentNodesCompleted { get; set; }
    [Key(2)] public List<int> BadlandsNodesCompleted { get; set; }
}
