/*
 * Lets the player fight the previous rumble opponent again: it takes the reroll price in gems,
 * counts the rematch and restores the opponent. Validate refuses when there is no current rumble.
 */
using MessagePack;

namespace GameLogic;

/// <summary>The same one again, for a price.</summary>
[UnionKey(135)]
[MessagePackObject]
public class CmdRematchRumbleOpponent : ClientInitiatedPlayerCommand
{
    protected override void Validate()
    {
        if (Player.Rumbles.CurrentRumble == null) Refuse("No active RumbleInstance found");
    }

    protected override object InternalMutate()
    {
        LoseResources(ResourceType.Gem, -Dc.Balance.RerollPrice);
        Player.Rumbles.CurrentRumble.OpponentRematchCount++;
        Player.Rumbles.CurrentRumble.RemachPreviousOpponent();
        return null;
    }
}
