/*
 * Carries just the placement whose ad reward is prepared, under union key 56.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(56)]
[MessagePackObject]
public class CmdPrepareAdReward : ClientInitiatedPlayerCommand
{
    [Key(6)] public AdPlacement Placement { get; set; }
}
