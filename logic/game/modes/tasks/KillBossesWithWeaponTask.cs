/*
 * Boss-kill task for one weapon, whose id MessagePack stores under key 0.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(39)]
[MessagePackObject]
public class KillBossesWithWeaponTask : TaskTemplate
{
    [Key(0)] public string WeaponId { get; set; }
}
