using MessagePack;

namespace GameLogic;

[UnionKey(28)]
[MessagePackObject]
public class CmdClaimEncounterLoot : ClientInitiatedPlayerCommand
{
    [Key(6)] public int FrameNumber { get; set; }
    [Key(7)] public int EncounterNumber { get; set; }
    [Key(8)] public short MonsterCharacterId { get; set; }
    [Key(9)] public CharacterType EnemyType { get; set; }
    [Key(10)] public bool WasElitePack { get; set; }
}
