using MessagePack;

namespace GameLogic;

partial class EventBus
{
    /// <summary>The player needs somebody else to fight.</summary>
    public partial void RumbleOpponentDropped();
}

/// <summary>Somebody has been found for the next match.</summary>
[UnionKey(16)]
[MessagePackObject]
public class SiCmdChangeRumbleOpponent : ServerInitiatedPlayerCommand
{
    [Key(8)] public RumbleOpponentData OpponentData { get; set; }

    protected override object InternalMutate()
    {
        if (Player.Rumbles.CurrentRumble is not { } rumble) return null;

        rumble.CurrentOpponent = OpponentData;
        OpponentData?.PlayerData?.Inject(Sc, Dc);
        return null;
    }
}
