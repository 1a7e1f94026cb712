/*
 * Kill task narrowed to one KillMethod value, serialized under key 0.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(33)]
[MessagePackObject]
public class KillEnemiesWithKillMethodTask : TaskTemplate
{
    [Key(0)] public KillMethod KillMethod { get; set; }
}
