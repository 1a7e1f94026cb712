/*
 * Keeps a number of completed waves as one serialized field.
 */
using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class TowerSurvivalDungeonParameters
{
    [Key(0)] public int NumWavesCompleted { get; set; }
}
