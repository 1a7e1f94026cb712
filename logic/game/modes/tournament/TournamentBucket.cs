/*
 * Holds a bucket's metadata and its player ids, each Guid at most once.
 */
using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class TournamentBucket
{
    [Key(0)] public TournamentBucketMetadata BucketMetadata { get; set; }
    [Key(1)] public HashSet<Guid> PlayerIds { get; set; } = [];
}
