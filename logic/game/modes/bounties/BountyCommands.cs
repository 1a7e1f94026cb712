using MessagePack;

namespace GameLogic;

[UnionKey(52)]
[MessagePackObject]
public class CmdCompleteBounty : ClientInitiatedPlayerCommand
{
    [Key(6)] public int InstanceIdx { get; set; }
}

[UnionKey(55)]
[MessagePackObject]
public class CmdInspectBounty : ClientInitiatedPlayerCommand
{
    [Key(6)] public int InstanceIdx { get; set; }
}

[UnionKey(51)]
[MessagePackObject]
public class CmdRefreshBounties : ClientInitiatedPlayerCommand;
