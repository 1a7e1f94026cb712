using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class TimerChests
{
    [Key(0)] public List<Reward> Slots { get; set; } = [];
    [Key(1)] public int UnlockingIndex { get; set; } = -1;
    [Key(2)] public long LastRefreshTimestamp { get; set; }
    [Key(3)] public int CycleDropIndex { get; set; }
}
