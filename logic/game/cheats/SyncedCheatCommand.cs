namespace GameLogic;

/// <summary>A developer's shortcut that also runs on the server. Who plays offline needs a few of them as well.</summary>
[Message(QueltBinaryProtocol.ClientToServer.SyncedCheatCommand)]
[UnionKey(2)]
public abstract class SyncedCheatCommand : BasePlayerCommand
{
    /// <summary>Whether it does for players without a server what the server would.</summary>
    protected virtual bool ReplacesServer => false;

    protected sealed override void ValidateBase()
    {
        if (!ConfigApp.CheatsEnabled && !(ReplacesServer && ServerSelection.OfflineSelected)) Refuse("Cheats not allowed outside of Dev");
        base.ValidateBase();
    }
}
