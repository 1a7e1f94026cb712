using MessagePack;

namespace GameLogic;

/// <summary>The hero went down for the first time in its life.</summary>
[UnionKey(71)]
[MessagePackObject]
public class CmdMarkFirstKnockdown : ClientInitiatedPlayerCommand
{
    protected override void Validate()
    {
        if (Player.GetHeroStats().KnockedDownAtLeastOnce) Refuse("Player already KOd before");
    }

    protected override object InternalMutate()
    {
        Player.GetHeroStats().KnockedDownAtLeastOnce = true;
        return null;
    }
}
