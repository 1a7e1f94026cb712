using MessagePack;

namespace GameLogic;

[UnionKey(81)]
[MessagePackObject]
public class CmdChangeConquestDifficulty : ClientInitiatedPlayerCommand
{
    [Key(6)] public int NewDifficulty { get; set; }
}

[UnionKey(87)]
[MessagePackObject]
public class CmdClaimConquestMilestoneReward : ClientInitiatedPlayerCommand
{
    [Key(6)] public int Milestone { get; set; }
    [Key(7)] public int ChosenRewardIdx { get; set; }
}

[UnionKey(125)]
[MessagePackObject]
public class CmdClaimConquestWeeklyMilestoneReward : ClientInitiatedPlayerCommand
{
    [Key(6)] public int Milestone { get; set; }
}

/// <summary>Ends a conquest whose day is over.</summary>
[UnionKey(105)]
[MessagePackObject]
public class CmdCompleteConquest : ClientInitiatedPlayerCommand
{
    protected override void Validate()
    {
        if (Player.Conquests.CurrentConquest?.HasEnded(Timestamp) != true) Refuse("Unable to Complete Conquest, no conquest exists or it has not ended");
    }

    protected override object InternalMutate()
    {
        Player.Conquests.PreviousDifficulty = Player.Conquests.CurrentConquest.Difficulty;
        Player.Conquests.CurrentConquest = null;
        Announce(() => Binder.EventBus.ConquestRefreshed());
        return null;
    }
}

[UnionKey(89)]
[MessagePackObject]
public class CmdPurchaseConquestShopOffer : ClientInitiatedPlayerCommand
{
    [Key(6)] public int OfferRefreshId { get; set; }
}

[UnionKey(80)]
[MessagePackObject]
public class CmdRefreshConquest : ClientInitiatedPlayerCommand;

[UnionKey(88)]
[MessagePackObject]
public class CmdRefreshConquestShop : ClientInitiatedPlayerCommand;
