namespace GameLogic;

/// <summary>A command that the player gives.</summary>
[UnionKey(0)]
public abstract class ClientInitiatedPlayerCommand : BasePlayerCommand
{
    public sealed override byte ProtocolByte => 100;
    public sealed override byte[] Serialize() => MsgPackUtils.Serialize<ClientInitiatedPlayerCommand>(this);
}
