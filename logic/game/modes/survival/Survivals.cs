using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class Survivals
{
    [Key(0)] public SurvivalInstance CurrentSurvival { get; set; }
    [Key(1)] public bool Unlocked { get; set; }
    [Key(2)] public List<SurvivalFinish> SurvivalFinishData { get; set; } = [];
    [Key(3)] public List<SurvivalFinish> SurvivalFinishDataV2 { get; set; } = [];
}
