/*
 * Takes gems for a revive in the active run and counts it there.
 */
using MessagePack;

namespace GameLogic;

/// <summary>Pays for another life in this run. It grows dearer each time.</summary>
[UnionKey(42)]
[MessagePackObject]
public class CmdPurchaseRevive : ClientInitiatedPlayerCommand
{
    protected override void Validate()
    {
        if (Player.ActiveDungeonSynced == null) Refuse("Trying to revive out of dungeon");
        ValidatePlayerHasEnoughResources(ResourceType.Gem, Player.ActiveDungeonSynced.GetCurrentRevivePrice(Dc));
    }

    protected override object InternalMutate()
    {
        // The price is read before the count goes up, so the player pays just what Validate
        // checked.
        LoseResources(ResourceType.Gem, -Player.ActiveDungeonSynced.GetCurrentRevivePrice(Dc));
        Player.ActiveDungeonSynced.NumRevivesUsed++;
        return null;
    }
}
