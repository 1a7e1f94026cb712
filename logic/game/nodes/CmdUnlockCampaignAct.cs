/*
 * Adds one campaign act id, under key 6, to the command.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(34)]
[MessagePackObject]
public class CmdUnlockCampaignAct : ClientInitiatedPlayerCommand
{
    [Key(6)] public CampaignActId ActId { get; set; }
}
