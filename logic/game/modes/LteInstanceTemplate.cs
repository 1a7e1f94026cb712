using MessagePack;

namespace GameLogic;

/// <summary>One event of a timed mode as the server has planned it.</summary>
public abstract class LteInstanceTemplate : UnionBase
{
    [Key(0)] public int EventNumber { get; set; }
    [Key(1)] public long StartTimeEpoch { get; set; }
    [Key(2)] public long EndTimeEpoch { get; set; }

    public bool IsOngoing(long now) => StartTimeEpoch < now && now < EndTimeEpoch;

    /// <summary>In its last second it has not ended yet.</summary>
    public bool HasEnded(long now) => EndTimeEpoch < now;
}
