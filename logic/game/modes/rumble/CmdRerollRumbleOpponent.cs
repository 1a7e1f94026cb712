/*
 * Drops the current rumble opponent and announces it, so that another can be found. Validate
 * refuses without a current rumble.
 */
using MessagePack;

namespace GameLogic;

/// <summary>Somebody else, please. When the player asks for it, he pays.</summary>
[UnionKey(109)]
[MessagePackObject]
public class CmdRerollRumbleOpponent : ClientInitiatedPlayerCommand
{
    [Key(6)] public bool UserInitiated { get; set; }

    protected override void Validate()
    {
        if (Player.Rumbles.CurrentRumble == null) Refuse("No active RumbleInstance found");
    }

    protected override object InternalMutate()
    {
        Player.Rumbles.CurrentRumble.DropCurrentOpponent();
        Announce(() => Binder.EventBus.RumbleOpponentDropped());
        // A drop the player did not ask for ends here, uncounted and free of charge.
        if (!UserInitiated) return null;

        Player.Rumbles.CurrentRumble.OpponentRerollCount++;
        LoseResources(ResourceType.Gem, -Dc.Balance.RerollPrice);
        return null;
    }
}
