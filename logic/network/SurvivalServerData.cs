/*
 * Serialises inspect data, a survival number, the player's power, two scores and a list of
 * finishes, which starts empty, in slots 0 to 5.
 */
using MessagePack;

namespace Network;

[MessagePackObject]
public class SurvivalServerData
{
    [Key(0)] public PlayerInspectData InspectDataAtHighestCompletedNode { get; set; }
    [Key(1)] public int SurvivalNumber { get; set; }
    [Key(2)] public int PlayerPower { get; set; }
    [Key(3)] public BossSurvivalScore BestScore { get; set; }
    [Key(4)] public BossSurvivalScore TotalScore { get; set; }
    [Key(5)] public List<SurvivalFinish> SurvivalFinishData { get; set; } = [];
}
