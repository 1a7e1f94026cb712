using MessagePack;

namespace GameLogic;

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

/// <summary>Asks the server for a new conquest; the player changes with its answer.</summary>
[UnionKey(80)]
[MessagePackObject]
public class CmdRefreshConquest : ClientInitiatedPlayerCommand
{
    protected override object InternalMutate() => null;
}

/// <summary>The same for the conquest's shop.</summary>
[UnionKey(88)]
[MessagePackObject]
public class CmdRefreshConquestShop : ClientInitiatedPlayerCommand
{
    protected override object InternalMutate() => null;
}

[UnionKey(82)]
[MessagePackObject]
public class CmdUnlockConquest() : UnlockModeCommand("Conquests")
{
    protected override ITimedMode Mode => Player.Conquests;
}
