/*
 * Stores the opponent and the type of duel in the player's challenge. For a combat duel it also
 * lists the opponent's worn items as possible prizes.
 */
using MessagePack;

namespace GameLogic;

/// <summary>Chooses whom to fight. In a real fight the winner may get what the other wears.</summary>
[UnionKey(145)]
[MessagePackObject]
public class CmdSetChallengeOpponent : ClientInitiatedPlayerCommand
{
    /// <summary>
    /// The weights add up to 100 when all six are worn. An empty slot gets no entry, so a weapon
    /// and a helmet alone stand at 15 to 17.
    /// </summary>
    static readonly (ItemType Type, int Weight)[] s_prizes =
        [(ItemType.Weapon, 15), (ItemType.Bracers, 17), (ItemType.Legs, 17), (ItemType.Helmet, 17), (ItemType.Chest, 17), (ItemType.Cloak, 17)];

    [Key(6)] public PlayerCompanionData Opponent { get; set; }
    [Key(7)] public PlayerChallenge.ChallengeType Type { get; set; }

    protected override void Validate()
    {
        if (Opponent == null) Refuse("Opponent is null");
    }

    protected override object InternalMutate()
    {
        var challenge = Player.PlayerChallenge;
        // Made anew each time, so no prizes remain from an earlier opponent.
        challenge.OpponentItemsDropTable = new();
        if (Type == PlayerChallenge.ChallengeType.Combat)
        {
            if (challenge.DateLastCombatDuel < PlayerChallenge.Today) challenge.CombatDuelsDayNr = 0;
            foreach (var (type, weight) in s_prizes)
                if (Opponent.InspectData?.ItemInventory?.GetEquippedItemOfType(type) is { } item)
                    challenge.OpponentItemsDropTable.Entries.Add(new() { Value = new RewardBlueprintFixedItem { ItemId = item.ItemId }, Weight = weight });
        }
        // Must run before the next line overwrites the current opponent.
        challenge.AddCurrentOpponentToPrevious();
        (challenge.CurrentOpponent, challenge.DuelType) = (Opponent, Type);
        return null;
    }
}
