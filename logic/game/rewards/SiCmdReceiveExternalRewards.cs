/*
 * Carries a list of ready-made rewards from the server to the player.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(4)]
[MessagePackObject]
public class SiCmdReceiveExternalRewards : ServerInitiatedPlayerCommand
{
    [Key(8)] public List<Reward> Rewards { get; set; }
}
