/*
 * Books the result of a match and looks after the opponents. BookMatch works out the new fame
 * while the opponent is still set, updates the counts here and in the player's Rumbles, then drops
 * the opponent and logs him. The dropped one stays available for a rematch, and his id joins a
 * short queue of those recently met.
 */
namespace GameLogic;

/// <summary>What a match changes: fame, counts, and whom the player meets next.</summary>
partial class RumbleInstance
{
    // What the map has still to show.
    public int PendingFameGainVisualization { get; set; }
    public bool PendingVictoryVisualization { get; set; }
    /// <summary>
    /// The change of the last booked match; the pending value above adds up over several.
    /// </summary>
    public int PreviousFameGain { get; private set; }

    public void BookMatch(IDungeonExit exit)
    {
        // Booking clears the opponent, so a second call for the same match changes nothing.
        if (CurrentOpponent == null) return;

        var (rumbles, isWon) = (exit.Player.Rumbles, exit.Run.WasVictory);
        // The floor comes from the fame before the match. With 105 fame, a milestone at 100 and a
        // change of -20, the result is 100, not 85.
        var fame = Math.Max(Fame + exit.Dc.Rumble.CalculateFameChange(isWon, Fame, CurrentOpponent.Fame), GetFameMin());
        // Taken before Fame is overwritten, and after the floor: in that example -5, not -20.
        PreviousFameGain = fame - Fame;
        PendingFameGainVisualization += PreviousFameGain;
        Fame = fame;
        rumbles.HighestFame = Math.Max(rumbles.HighestFame, fame);
        if (isWon)
        {
            VictoryCount++;
            rumbles.TotalVictoryCount++;
            PendingVictoryVisualization = true;
        }
        MatchCount++;
        rumbles.TotalMatchCount++;
        LastMatchPowerUsed = exit.Player.Characters.ActiveCharacter.GetPower(-1);
        // Dropping comes last, since the fame change above needs the opponent. The call hands him
        // over for the log.
        LogRumble(DropCurrentOpponent(), isWon, PreviousFameGain, exit.Dc);
    }

    /// <summary>Nobody falls below a milestone of fame that he has reached.</summary>
    public int GetFameMin() => DynamicConfiguration.Rumble.MilestoneRewardsUseFame
        ? DynamicConfiguration.Rumble.GetMilestoneRewards().TakeWhile(milestone => milestone.Requirement <= Fame).LastOrDefault()?.Requirement ?? 0 : 0;

    /// <summary>He can be asked for a rematch, and does not come again too soon by himself.</summary>
    public RumbleOpponentData? DropCurrentOpponent()
    {
        if (CurrentOpponent is not { } dropped) return null;

        PreviousOpponent = dropped;
        // The oldest ids leave first once the queue is longer than the configured minimum.
        PreviousOpponents.Enqueue(dropped.PlayerData.Id);
        while (PreviousOpponents.Count > ConfigRumble.MinimumOpponentsBeforeSameCanBeSeen) PreviousOpponents.Dequeue();
        CurrentOpponent = null;
        return dropped;
    }

    /// <summary>
    /// PreviousOpponent is kept, so both properties then hold the same object. Null if nobody has
    /// been dropped yet.
    /// </summary>
    public RumbleOpponentData? RemachPreviousOpponent() => CurrentOpponent = PreviousOpponent;

    void LogRumble(RumbleOpponentData opponent, bool isWon, int fameChange, DynamicConfiguration dc)
    {
        // The setter allows null, so a missing log is replaced before anything is added.
        RumbleLog ??= [];
        RumbleLog.Enqueue(new()
        {
            OpponentId = opponent.PlayerData.Id,
            IsDummy = opponent.IsDummy,
            OpponentHeroName = opponent.PlayerData.HeroName,
            OpponentGuildName = opponent.PlayerData.GuildName,
            OpponentGuildEmblemId = opponent.PlayerData.InspectData?.GuildEmblemId ?? GuildEmblemId.Default,
            WasWin = isWon,
            FameChange = fameChange,
        });
        while (RumbleLog.Count > dc.Rumble.RumbleLogSize) RumbleLog.Dequeue();
    }
}
