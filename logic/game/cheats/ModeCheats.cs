using MessagePack;

namespace GameLogic;

[UnionKey(29)]
[MessagePackObject]
public class CmdCheatChangeRumbleOpponent : SyncedCheatCommand
{
    [Key(6)] public RumbleOpponentData OpponentData { get; set; }
    [Key(7)] public int FixPower { get; set; }
}

[UnionKey(13)]
[MessagePackObject]
public class CmdCheatCompleteBadlandNodes : SyncedCheatCommand
{
    [Key(6)] public List<int> NodeNumbers { get; set; }
}

[UnionKey(22)]
[MessagePackObject]
public class CmdCheatCompleteConquest : SyncedCheatCommand;

[UnionKey(34)]
[MessagePackObject]
public class CmdCheatCompleteConquestWeekly : SyncedCheatCommand;

[UnionKey(27)]
[MessagePackObject]
public class CmdCheatCompleteStrongholdNodes : SyncedCheatCommand
{
    [Key(6)] public int NodeCount { get; set; }
}

[UnionKey(16)]
[MessagePackObject]
public class CmdCheatCompleteTournamentNodes : SyncedCheatCommand
{
    [Key(6)] public int NodeCount { get; set; }
}

[UnionKey(10)]
[MessagePackObject]
public class CmdCheatFulfillBountyRequirements : SyncedCheatCommand;

[UnionKey(33)]
[MessagePackObject]
public class CmdCheatFulfillCarnivalTaskRequirements : SyncedCheatCommand;

[UnionKey(31)]
[MessagePackObject]
public class CmdCheatGainRumbleVictories : SyncedCheatCommand
{
    [Key(6)] public int Amount { get; set; }
}

[UnionKey(18)]
[MessagePackObject]
public class CmdCheatGainTournamentCompletions : SyncedCheatCommand
{
    [Key(6)] public int Rank { get; set; }
    [Key(7)] public int Amount { get; set; }
}

[UnionKey(14)]
[MessagePackObject]
public class CmdCheatRefreshBounties : SyncedCheatCommand;

[UnionKey(30)]
[MessagePackObject]
public class CmdCheatSetRumbleFame : SyncedCheatCommand
{
    [Key(6)] public int TargetFame { get; set; }
}

[UnionKey(28)]
[MessagePackObject]
public class CmdCheatStrongholdUpgrades : SyncedCheatCommand
{
    [Key(6)] public int? Levels { get; set; }
    [Key(7)] public List<TowerAbilityType> Upgrades { get; set; }
}

[UnionKey(32)]
[MessagePackObject]
public class CmdCheatStrongholdUpgradesOffline : SyncedCheatCommand
{
    [Key(6)] public int? Levels { get; set; }
    [Key(7)] public List<TowerAbilityType> Upgrades { get; set; }
}
