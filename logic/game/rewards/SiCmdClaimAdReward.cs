/*
 * Carries the ad placement whose reward the server lets the player claim.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(5)]
[MessagePackObject]
public class SiCmdClaimAdReward : ServerInitiatedPlayerCommand
{
    [Key(8)] public AdPlacement Placement { get; set; }
}
