/*
 * Kill task narrowed to one weapon, whose id is serialized under key 0.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(34)]
[MessagePackObject]
public class KillEnemiesWithWeaponTask : TaskTemplate
{
    [Key(0)] public string WeaponId { get; set; }
}
