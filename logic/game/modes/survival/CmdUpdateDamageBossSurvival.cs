/*
 * Carries the damage gathered since BossSurvivalSystem last booked.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(150)]
[MessagePackObject]
public class CmdUpdateDamageBossSurvival : ClientInitiatedPlayerCommand
{
    [Key(6)] public double Damage { get; set; }
}
