using System.Buffers.Binary;
using System.IO.Hashing;

namespace GameLogic;

/// <summary>What a command needs besides its own fields.</summary>
public sealed class PlayerCommandContext(PlayerState playerState, StaticConfiguration staticConfig, DynamicConfiguration dynamicConfig, RealtimeConfiguration? realtimeConfig)
{
    readonly int m_hashSeed = playerState?.ServerControlledState?.HashSeed ?? 0;

    public PlayerState PlayerState { get; } = playerState;
    public StaticConfiguration StaticConfig { get; } = staticConfig;
    public DynamicConfiguration DynamicConfig { get; } = dynamicConfig;
    public RealtimeConfiguration RealtimeConfig { get; private set; } = realtimeConfig;

    /// <summary>What happened, for the statistics. A server keeps them, and where nobody does, none are made.</summary>
    public List<TrackingEvent> TrackingEvents { get; } = [];
    public bool KeepsTrackingEvents { get; init; }

    /// <summary>Raised when the player ran short of something, so that fitting offers can be asked for.</summary>
    public bool TriggerRealtimeConfigurationRefresh { get; set; }

    /// <summary>The player gave something away for what he got, money or what he owns.</summary>
    public bool HasPaid { get; set; }

    /// <summary>What the picture shall hear of it, once the command is done and sent.</summary>
    public Queue<Action> ClientPostCommandActions { get; } = [];

    public Player Player => PlayerState?.Player;

    public void UpdateRealtimeConfig(RealtimeConfiguration rc) => RealtimeConfig = rc;

    /// <summary>The server gives each player a seed of his own, so chance can't be foretold from the number of a command.</summary>
    public uint GetDeterministicRandomSeed(int sequenceNumber)
    {
        Span<byte> bytes = stackalloc byte[4];
        BinaryPrimitives.WriteInt32LittleEndian(bytes, sequenceNumber);
        return XxHash32.HashToUInt32(bytes, m_hashSeed);
    }
}
