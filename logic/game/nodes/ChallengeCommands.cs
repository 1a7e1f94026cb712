/*
 * Commands for boss fights and for duels between players. The boss commands find a node and floor
 * by Udi and mark the challenge on that floor. For a duel, CmdSetChallengeOpponent stores the
 * opponent, the duel type and, in combat, a table of the opponent's items, all in
 * Player.PlayerChallenge, where the arena node reads them. CmdPayCombatChallenge takes the gem
 * price in a separate command, so choosing an opponent costs nothing by itself.
 */
using MessagePack;

namespace GameLogic;

/// <summary>Wakes the boss of the floor.</summary>
[UnionKey(38)]
[MessagePackObject]
public class CmdChallengeBoss : ClientInitiatedPlayerCommand
{
    [Key(6)] public string Udi { get; set; }

    protected override void Validate()
    {
        // InternalMutate clears badges on the active dungeon, so there has to be one.
        if (Player.ActiveDungeonSynced == null) Refuse("Cannot challenge boss when ActiveDungeonSynced is not set");
        if (!App.Udi.TryParse(Udi, Player, out var node, out var floor)) Refuse($"Invalid node: {Udi}");
        if (node.GetFloorInstance(floor) == null) Refuse($"Invalid floor: {Udi}");
        if (!node.IsFloorAccessible(floor)) Refuse($"Floor not accessible: UDI={Udi} / Floor={floor}");
    }

    protected override object InternalMutate()
    {
        App.Udi.TryParse(Udi, Player, out var node, out var floor);
        // The cost is asked for before BossChallenged is set, so it is the price of a floor in its
        // state before this challenge.
        SpendKeys(node.GetBossChallengeKeyCost(floor));
        node.GetFloorInstance(floor).BossChallenged = true;
        Player.ActiveDungeonSynced.BadgesAwardedInActiveEncounter.Clear();
        Player.Rewards.FreeRiggedItemEmpowerement = null;
        return null;
    }
}

/// <summary>Wakes a boss that stands in the way.</summary>
[UnionKey(43)]
[MessagePackObject]
public class CmdChallengeWildBoss : ClientInitiatedPlayerCommand
{
    [Key(6)] public string Udi { get; set; }

    protected override void Validate()
    {
        if (!App.Udi.TryParse(Udi, Player, out var node, out var floor)) Refuse($"Invalid node: {Udi}");
        if (node.GetFloorInstance(floor) == null) Refuse($"Invalid floor: {Udi}");
        if (!node.IsFloorAccessible(floor)) Refuse($"Floor not accessible: {floor}");
    }

    protected override object InternalMutate()
    {
        App.Udi.TryParse(Udi, Player, out var node, out var floor);
        // A count and not a flag, as one floor can have several such bosses; CmdResetNode sets it
        // back to 0.
        node.GetFloorInstance(floor).NumWildBossesChallenged++;
        return null;
    }
}

/// <summary>Builds the arena for duels anew.</summary>
[UnionKey(144)]
[MessagePackObject]
public class CmdGenerateChallengeNode : ClientInitiatedPlayerCommand
{
    protected override object InternalMutate()
    {
        Player.PlayerChallenge.Inject(Sc, Dc);
        return null;
    }
}

/// <summary>Chooses whom to fight. In a real fight the winner may get what the other wears.</summary>
[UnionKey(145)]
[MessagePackObject]
public class CmdSetChallengeOpponent : ClientInitiatedPlayerCommand
{
    /// <summary>
    /// The weights add up to 100 when all six are worn. Empty places add no entry, so with only a
    /// weapon and a helmet they stand at 15 to 17.
    /// </summary>
    static readonly (ItemType Type, int Weight)[] s_prizes =
        [(ItemType.Weapon, 15), (ItemType.Bracers, 17), (ItemType.Legs, 17), (ItemType.Helmet, 17), (ItemType.Chest, 17), (ItemType.Cloak, 17)];

    [Key(6)] public PlayerCompanionData Opponent { get; set; }
    [Key(7)] public PlayerChallenge.ChallengeType Type { get; set; }

    protected override void Validate()
    {
        if (Opponent == null) Refuse("Opponent is null");
        // An opponent without inspect data or inventory passes and simply has nothing to win. If
        // there is an inventory, its slot list must exist and hold no null.
        if (Opponent.InspectData?.ItemInventory is { } items && items.ItemSlots?.Contains(null) != false) Refuse("The opponent's items are no whole set");
    }

    protected override object InternalMutate()
    {
        var challenge = Player.PlayerChallenge;
        // Emptied for friendly duels too, so that the items of an earlier opponent do not stay on
        // offer.
        challenge.OpponentItemsDropTable = new();
        if (Type == PlayerChallenge.ChallengeType.Combat)
        {
            challenge.CountFromNewDay();
            foreach (var (type, weight) in s_prizes)
                if (Opponent.InspectData?.ItemInventory?.GetEquippedItemOfType(type) is { } item)
                    challenge.OpponentItemsDropTable.Entries.Add(new() { Value = new RewardBlueprintFixedItem { ItemId = item.ItemId }, Weight = weight });
        }
        // Must run before the next line, which overwrites the current opponent.
        challenge.AddCurrentOpponentToPrevious();
        (challenge.CurrentOpponent, challenge.DuelType) = (Opponent, Type);
        return null;
    }
}

/// <summary>After the day's free duels each one has its price.</summary>
[UnionKey(146)]
[MessagePackObject]
public class CmdPayCombatChallenge : ClientInitiatedPlayerCommand
{
    protected override void Validate() => ValidatePlayerHasEnoughResources(ResourceType.Gem, Dc.Balance.ChallengePrice);

    protected override object InternalMutate()
    {
        // The price is handed over as a negative amount.
        LoseResources(ResourceType.Gem, -Dc.Balance.ChallengePrice);
        return null;
    }
}
