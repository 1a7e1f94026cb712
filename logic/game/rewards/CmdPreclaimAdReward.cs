/*
 * Carries just the placement whose ad reward is claimed ahead, under union key 66.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(66)]
[MessagePackObject]
public class CmdPreclaimAdReward : ClientInitiatedPlayerCommand
{
    [Key(6)] public AdPlacement Placement { get; set; }
}
