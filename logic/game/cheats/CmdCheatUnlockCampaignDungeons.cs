/*
 * Declares the command with union key 3, which carries a campaign node id and a floor number.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(3)]
[MessagePackObject]
public class CmdCheatUnlockCampaignDungeons : SyncedCheatCommand
{
    [Key(6)] public string UpToPrimaryCampaignNodeId { get; set; }
    [Key(7)] public int UpToFloor { get; set; }
}
