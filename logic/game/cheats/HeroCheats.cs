using MessagePack;

namespace GameLogic;

[UnionKey(0)]
[MessagePackObject]
public class CmdCheatGainAllItems : SyncedCheatCommand
{
    [Key(6)] public int Level { get; set; } = 1;
}

[UnionKey(8)]
[MessagePackObject]
public class CmdCheatSetAllItemPowerLevel : SyncedCheatCommand
{
    [Key(6)] public int TargetPower { get; set; }
    [Key(7)] public bool OnlyEquipped { get; set; }
}

[UnionKey(9)]
[MessagePackObject]
public class CmdCheatSetSkillsAndTalentsLevel : SyncedCheatCommand
{
    [Key(6)] public int TargetLevel { get; set; }
    [Key(7)] public bool ResetDuplicates { get; set; }
}

[UnionKey(23)]
[MessagePackObject]
public class CmdCheatSetPetsLevel : SyncedCheatCommand
{
    [Key(6)] public int TargetLevel { get; set; }
    [Key(7)] public bool ResetDuplicates { get; set; }
}

[UnionKey(11)]
[MessagePackObject]
public class CmdCheatUnlockAllItemCosmetics : SyncedCheatCommand;

[UnionKey(24)]
[MessagePackObject]
public class CmdCheatUnlockAllPetCosmetics : SyncedCheatCommand;

[UnionKey(19)]
[MessagePackObject]
public class CmdCheatUnlockTitles : SyncedCheatCommand
{
    [Key(6)] public short? SingleTitleId { get; set; }
}

[UnionKey(15)]
[MessagePackObject]
public class CmdSetItemMintTag : SyncedCheatCommand
{
    [Key(6)] public bool IsMint { get; set; }
}
