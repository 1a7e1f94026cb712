using MessagePack;

namespace GameLogic;

[UnionKey(5)]
[MessagePackObject]
public class CmdExitDungeon : ClientInitiatedPlayerCommand
{
    [Key(6)] public bool WasVictory { get; set; }
    [Key(7)] public int ActivePlaytimeSeconds { get; set; }
    [Key(8)] public string CombatLog { get; set; }
}
