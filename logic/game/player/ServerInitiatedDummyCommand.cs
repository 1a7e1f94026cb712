using MessagePack;

namespace GameLogic;

/// <summary>Does nothing but take its number.</summary>
[UnionKey(0)]
[MessagePackObject]
public class ServerInitiatedDummyCommand : ServerInitiatedPlayerCommand
{
    protected override object InternalMutate() => null;
}
