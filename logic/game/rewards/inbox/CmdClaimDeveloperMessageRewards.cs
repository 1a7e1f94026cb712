/*
 * Points by list index to the message whose rewards are claimed.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(97)]
[MessagePackObject]
public class CmdClaimDeveloperMessageRewards : ClientInitiatedPlayerCommand
{
    [Key(6)] public int DeveloperMessageIdx { get; set; }
}
