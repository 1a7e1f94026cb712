/*
 * Asks for a tower milestone's reward, by milestone and chosen index.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(106)]
[MessagePackObject]
public class CmdClaimStrongholdTowerUpgradeMilestoneReward : ClientInitiatedPlayerCommand
{
    [Key(6)] public int Milestone { get; set; }
    [Key(7)] public int ChosenRewardIdx { get; set; }
}
