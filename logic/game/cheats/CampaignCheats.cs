using MessagePack;

namespace GameLogic;

[UnionKey(3)]
[MessagePackObject]
public class CmdCheatUnlockCampaignDungeons : SyncedCheatCommand
{
    [Key(6)] public string UpToPrimaryCampaignNodeId { get; set; }
    [Key(7)] public int UpToFloor { get; set; }
}

[UnionKey(25)]
[MessagePackObject]
public class CmdCheatResetAndProgressCampaign : SyncedCheatCommand
{
    [Key(6)] public int NodeCount { get; set; }
}

[UnionKey(5)]
[MessagePackObject]
public class CmdCheatGainDungeonPoints : SyncedCheatCommand
{
    [Key(6)] public int Amount { get; set; }
}

[UnionKey(6)]
[MessagePackObject]
public class CmdCheatGainEncounterTriggerings : SyncedCheatCommand
{
    [Key(6)] public int Amount { get; set; }
}

[UnionKey(35)]
[MessagePackObject]
public class CmdCheatAdReviveCharacter : SyncedCheatCommand;

[UnionKey(4)]
[MessagePackObject]
public class CmdCheatIncrementTimeOffset : SyncedCheatCommand
{
    [Key(6)] public int Amount { get; set; }
}
