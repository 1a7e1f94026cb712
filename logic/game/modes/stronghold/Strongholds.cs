using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class Strongholds
{
    [Key(0)] public bool Unlocked { get; set; }
    [Key(1)] public StrongholdInstance CurrentStronghold { get; set; }
    [Key(2)] public List<StrongholdFinish> StrongholdFinishData { get; set; } = [];
    [Key(3)] public int NumNodeCompletions { get; set; }
}
