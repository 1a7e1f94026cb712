using MessagePack;

namespace GameLogic;

/// <summary>A small union beside the real commands, by which the server's developers test the wire.</summary>
public abstract class CmdAbstractBaseClass : UnionBase
{
    [Key(0)] public long Timestamp { get; set; }
    [Key(1)] public int SequenceNumber { get; set; }
    [Key(2)] public CommandSource Source { get; set; }
}

[UnionKey(0)]
[MessagePackObject]
public class CmdTestCommand : CmdAbstractBaseClass
{
    public CmdTestCommand() { }
    public CmdTestCommand(IMessageConfiguration<CmdTestCommand> configuration) => configuration.Configure(this);

    [Key(3)] public Guid Id { get; set; }
    [Key(4)] public string Value { get; set; }
    [Key(5)] public string Description { get; set; }
}

[UnionKey(1)]
[MessagePackObject]
public class CmdMiddleClass : CmdAbstractBaseClass, IAfterReading
{
    [Key(3)] public double Numeral { get; set; }
    [Key(4)] public WeekDay DayOfWeek { get; set; }

    /// <summary>What the base holds is written for others only.</summary>
    void IAfterReading.AfterReading() => (Timestamp, SequenceNumber, Source) = (0, 0, 0);
}

/// <summary>Fills a message that was just made.</summary>
public interface IMessageConfiguration<in T>
{
    void Configure(T message);
}
