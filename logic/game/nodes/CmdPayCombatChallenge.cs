using MessagePack;

namespace GameLogic;

/// <summary>After the day's free duels each one has its price.</summary>
[UnionKey(146)]
[MessagePackObject]
public class CmdPayCombatChallenge : ClientInitiatedPlayerCommand
{
    protected override void Validate() => ValidatePlayerHasEnoughResources(ResourceType.Gem, Dc.Balance.ChallengePrice);

    protected override object InternalMutate()
    {
        LoseResources(ResourceType.Gem, -Dc.Balance.ChallengePrice);
        return null;
    }
}
