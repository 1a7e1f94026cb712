using MessagePack;

namespace GameLogic;

/// <summary>Of an event that servers still know. Nothing follows from it here.</summary>
[UnionKey(19)]
[MessagePackObject]
public class SiCmdSkipBlacksmith : ServerInitiatedPlayerCommand
{
    protected override object InternalMutate() => null;
}
