namespace GameLogic;

/// <summary>A developer's shortcut that also runs on the server. Offline there is no one to cheat, and some features use it.</summary>
[UnionKey(2)]
public abstract class SyncedCheatCommand : BasePlayerCommand
{
    public sealed override byte ProtocolByte => 197;
    public sealed override byte[] Serialize() => MsgPackUtils.Serialize<SyncedCheatCommand>(this);

    protected sealed override void ValidateBase()
    {
        if (!ConfigApp.CheatsEnabled && !ServerSelection.OfflineSelected) Refuse("Cheats not allowed outside of Dev");
        base.ValidateBase();
    }
}
