using Engine;
using MessagePack;

namespace GameLogic;

/// <summary>
/// The only way in which a player changes. A command runs here at once and then on the server, which repeats it: all
/// chance therefore comes from its own generator, and a command that is refused has changed nothing.
/// </summary>
public abstract partial class BasePlayerCommand : UnionBase, IQueltBinaryMessage
{
    const int LongestDifference = 3000;

    /// <summary>What the command works on, from the moment it runs.</summary>
    protected PlayerCommandContext m_cc;
    protected SynchronizedRandom m_random;

    [Key(0)] public long Timestamp { get; set; }

    /// <summary>Its place in the player's history: gaps and repeats are refused.</summary>
    [Key(1)] public int SequenceNumber { get; set; }
    [Key(2)] public byte DynamicConfigId { get; set; }

    /// <summary>Hash of the player as this command left it here. The server compares; without one it doesn't.</summary>
    [Key(3)] public string PlayerHashBefore { get; set; }

    /// <summary>The whole player, for a report when the hashes differ.</summary>
    [Key(4)] public byte[] PlayerStateBefore { get; set; }
    [Key(5)] public byte RealtimeConfigId { get; set; }

    /// <summary>Set by a command that changed only what the server need not know: it takes no number and is not sent.</summary>
    public bool WasClientExecutionOnly { get; protected set; }

    /// <summary>Whether the player must not see the outcome before the server has confirmed it.</summary>
    public virtual bool ExpectAck => false;

    protected Player Player => m_cc.Player;
    protected CharacterInstance Hero => Player.Characters.ActiveCharacter;
    protected StaticConfiguration Sc => m_cc.StaticConfig;
    protected DynamicConfiguration Dc => m_cc.DynamicConfig;

    public object Execute(PlayerCommandContext cc, bool validateHash)
    {
        m_cc = cc;
        m_random = new(cc.GetDeterministicRandomSeed(SequenceNumber), Timestamp);
        ValidateBase();
        var result = MutateBase();
        if (!WasClientExecutionOnly)
        {
            Player.CommandExecutionMetadata.CommandExecutionIndex = SequenceNumber;
            Player.CommandExecutionMetadata.LastCommandExecutionTimestamp = Timestamp;
        }
        if (validateHash && !string.IsNullOrEmpty(PlayerHashBefore)) ValidateHash();
        return result;
    }

    protected virtual void ValidateBase()
    {
        var last = Player.CommandExecutionMetadata;
        if (SequenceNumber != last.CommandExecutionIndex + 1) Refuse($"Invalid sequence number, was {SequenceNumber}, expected {last.CommandExecutionIndex + 1}");
        if (Timestamp < last.LastCommandExecutionTimestamp)
            Refuse($"Invalid timestamp ({Timestamp}), cannot be before previous command execution timestamp {last.LastCommandExecutionTimestamp}.");
        Validate();
    }

    protected virtual object MutateBase() => InternalMutate();

    /// <summary>Refuses what the player may not do. Changes nothing.</summary>
    protected virtual void Validate()
    {
    }

    /// <summary>Changes the player, and gives the caller what it is waiting for: a reward, an item, or null.</summary>
    protected virtual object InternalMutate() => throw new NotImplementedException($"{GetType().Name} has no rules yet.");

    /// <summary>Tells the picture, once the command is done and sent.</summary>
    protected void Announce(Action announcement) => m_cc.ClientPostCommandActions.Enqueue(announcement);

    /// <summary>Tells the statistics, where somebody keeps them.</summary>
    protected void Track(Func<TrackingEvent?> describe)
    {
        if (!m_cc.KeepsTrackingEvents) return;

        try
        {
            if (describe() is { } evt) m_cc.TrackingEvents.Add(evt);
        }
        // What the player does counts, whether it can be described or not.
        catch (Exception fault) { Log.Exception(fault, GetType().Name); }
    }

    protected void Refuse(string reason) => throw new PlayerCommandValidateException(this, reason);

    /// <summary>Runs another command as a part of this one: same moment, same chance, no number of its own.</summary>
    protected object ExecuteEmbedded(ClientInitiatedPlayerCommand command)
    {
        command.m_cc = m_cc;
        command.m_random = m_random;
        command.Timestamp = Timestamp;
        command.SequenceNumber = SequenceNumber;
        command.Validate();
        return command.MutateBase();
    }

    void ValidateHash()
    {
        var hash = MsgPackUtils.GetBase64HashCodeMD5(Player);
        if (hash == PlayerHashBefore) return;

        var difference = PlayerStateBefore == null ? "n/a" : JsonUtils.GetDiff2(Player, MsgPackUtils.Deserialize<Player>(PlayerStateBefore));
        if (difference.Length > LongestDifference) difference = difference[..LongestDifference] + "..<over 3000 char diff redacted>";
        Refuse($"Hash mismatch, expected: {PlayerHashBefore} but was: {hash}. Diff: {difference} \n for command {GetType().Name} \n Content: {JsonUtils.SerializeForDebugLog(this)} ");
    }
}
