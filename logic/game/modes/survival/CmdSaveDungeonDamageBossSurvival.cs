/*
 * Reports a hunt's damage, triggered encounters and node, as built by HuntRun.GetReport.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(153)]
[MessagePackObject]
public class CmdSaveDungeonDamageBossSurvival : ClientInitiatedPlayerCommand
{
    [Key(6)] public double Damage { get; set; }
    [Key(7)] public int Waves { get; set; }
    [Key(8)] public DungeonNode Node { get; set; }
}
