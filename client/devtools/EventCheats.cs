/*
 * Cheats that open the timed events, complete their places and change their opponents. Each builds
 * a command for RewardCheats.Execute, which tells the player of a refusal, except that OpenEvent
 * goes through ProgressCheats to complete the campaign node behind an event. Cheats that need a
 * running event pass it through Open first, which reports a missing one and lets them stop.
 */
namespace View;

/// <summary>The events of the timed modes: open, won, and with any opponent.</summary>
static class EventCheats
{
    static Player Player => GameLogic.Binder.GameState.Player;

    static void Execute(BasePlayerCommand command) => RewardCheats.Execute(command);

    /// <summary>
    /// Gives back what it got, so that a caller can test and name the event in one pattern. On null
    /// the player has been told already and the caller has only to do nothing.
    /// </summary>
    static T? Open<T>(T? current) where T : class
    {
        if (current == null) Cheat.Tell("This event is not open now.");
        return current;
    }

    /// <summary>Plays as far as the event's place on the map, and whatever opens on the way is open as well.</summary>
    [Cheat("Progress", "Open event", Question = "Which event?", ChoicesFrom = nameof(Events))]
    static void OpenEvent(string name)
    {
        // An unknown name, or a place that the campaign does not have, ends the cheat without a
        // word.
        if (!EventPlaces.TryGetValue(name, out var place) || Player.CampaignV2.GetNode(place) is not { } node) return;

        // All floors of the node are asked for, so it counts as completed and not merely reached.
        // A completed node is left alone, but the unlocking below still runs.
        if (!node.IsCompleted) ProgressCheats.Complete(node, node.GetFloorCount());
        // The body is empty because the call itself is what matters. It is repeated until a round
        // returns nothing.
        while (ModeUnlocks.UnlockDue().Count > 0) { }
    }

    static IEnumerable<string> Events() => EventPlaces.Keys;

    /// <summary>
    /// Built anew at each read, so it follows the configuration in force. Case is ignored: "boss
    /// HUNT" finds "Boss hunt".
    /// </summary>
    static Dictionary<string, string> EventPlaces
    {
        get
        {
            var places = App.Binder.DynamicConfig.UnlockUdi;
            return new(StringComparer.OrdinalIgnoreCase)
            {
                ["Badlands"] = places.BadlandsUnlockUdi, ["Boss hunt"] = places.SurvivalUnlockUdi, ["Carnival"] = places.CarnivalUnlockUdi, ["Collecting"] = places.CollectLteUnlockUdi,
                ["Conquest"] = places.ConquestUnlockUdi, ["Rumble"] = places.RumbleUnlockUdi, ["Stronghold"] = places.StrongholdUnlockUdi, ["Tournament"] = places.TournamentUnlockUdi,
            };
        }
    }

    [Cheat("Progress", "Bounties: fulfil")]
    static void FulfilBounties() => Execute(new CmdCheatFulfillBountyRequirements());

    [Cheat("Progress", "Bounties: new")]
    static void RefreshBounties() => Execute(new CmdCheatRefreshBounties());

    [Cheat("Progress", "Carnival: fulfil tasks")]
    static void FulfilCarnivalTasks() => Execute(new CmdCheatFulfillCarnivalTaskRequirements());

    /// <summary>
    /// The command carries a target for the fame, while the victories below go as an amount.
    /// </summary>
    [Cheat("Progress", "Rumble: fame", Question = "Set Rumble fame", Choices = [0, 100, 300, 600, 1000, 1500, 2500])]
    static void SetRumbleFame(int fame) => Execute(new CmdCheatSetRumbleFame { TargetFame = fame });

    [Cheat("Progress", "Rumble: victories", Question = "Gain Rumble victories", Choices = [1, 5, 10, 50, 100])]
    static void GainRumbleVictories(int count) => Execute(new CmdCheatGainRumbleVictories { Amount = count });

    [Cheat("Progress", "Badlands: next place")]
    static void WinBadlandsNode()
    {
        // A list of one: the furthest node that can be entered now.
        if (Open(Player.Badlands.CurrentBadlandsInstance) is { } season) Execute(new CmdCheatCompleteBadlandNodes { NodeNumbers = [season.GetHighestAccessibleNode()] });
    }

    [Cheat("Progress", "Badlands: places", Question = "Complete X Badland nodes", Choices = [5, 25, 50, 200])]
    static void WinBadlandsNodes(int count)
    {
        // Counts from the first node, not from where the player stands. With 25 asked for and 12
        // nodes in the season, the list is 1 to 12.
        if (Open(Player.Badlands.CurrentBadlandsInstance) is { } season) Execute(new CmdCheatCompleteBadlandNodes { NodeNumbers = UpTo(Math.Min(count, season.GetMaxNodeNumber())) });
    }

    /// <summary>
    /// Enumerable.Range throws on a negative count, hence the floor of zero: 3 gives 1, 2, 3, and
    /// -2 gives an empty list.
    /// </summary>
    public static List<int> UpTo(int number) => [.. Enumerable.Range(1, Math.Max(number, 0))];

    [Cheat("Progress", "Stronghold: places", Question = "Complete next X Stronghold nodes", Choices = [5, 25, 50, 100, 200])]
    static void WinStrongholdNodes(int count)
    {
        // Counts onward from the highest completed node, unlike the Badlands, and no further than
        // the last. With 40 nodes and 37 completed, 5 becomes 3.
        if (Open(Player.Strongholds.CurrentStronghold) is { } stronghold)
            Execute(new CmdCheatCompleteStrongholdNodes { NodeCount = Math.Min(count, stronghold.GetMaxNodeNumber() - stronghold.GetHighestCompletedNodeNumber()) });
    }

    /// <summary>
    /// Offline play has a command of its own for this; both carry the one chosen ability.
    /// </summary>
    [Cheat("Progress", "Stronghold: abilities", Question = "Stronghold Tower Abilities +1", ChoicesFrom = nameof(TowerAbilities))]
    static void GainTowerAbility(TowerAbilityType ability) =>
        Execute(ServerSelection.OfflineSelected ? new CmdCheatStrongholdUpgradesOffline { Upgrades = [ability] } : new CmdCheatStrongholdUpgrades { Upgrades = [ability] });

    /// <summary>
    /// Pairs the name to show with the enum's own name, which is what comes back as the choice.
    /// Without a stronghold the list is empty.
    /// </summary>
    static IEnumerable<(string, string)> TowerAbilities() => Player.Strongholds.CurrentStronghold?.GetActiveTowerAbilities(TowerAbilityCategory.UNSPECIFIED, App.Binder.DynamicConfig)
        .Select(type => (ConfigTowerAbilities.GetTemplate(type).NameLoca, $"{type}")) ?? [];

    [Cheat("Progress", "Tournament: places", Question = "Complete next X tournament nodes", Choices = [5, 25, 50, 200])]
    static void WinTournamentNodes(int count)
    {
        // Capped at the nodes that are left, as in the Stronghold.
        if (Open(Player.Tournaments.CurrentTournamentInstance) is { } tournament)
            Execute(new CmdCheatCompleteTournamentNodes { NodeCount = Math.Min(count, tournament.GetMaxNodeNumber() - tournament.GetHighestCompletedNodeNumber()) });
    }

    /// <summary>
    /// The rank is drawn once, so all completions of one call share it. More than 1000 are cut to
    /// 1000.
    /// </summary>
    [Cheat("Progress", "Tournament: top five", Question = "Top 5 completions", Choices = [1, 5, 10, 20])]
    static void WinTournaments(int count) => Execute(new CmdCheatGainTournamentCompletions { Rank = Binder.EngineRandom.Range(1, 6), Amount = Math.Min(count, 1000) });

    [Cheat("Progress", "Conquest: win")]
    static void WinConquest()
    {
        // The event is only tested here; the command does not name it.
        if (Open(Player.Conquests.CurrentConquest) != null) Execute(new CmdCheatCompleteConquest());
    }

    [Cheat("Progress", "Conquest: win week")]
    static void WinConquestWeek()
    {
        if (Open(Player.Conquests.CurrentConquestWeekly) != null) Execute(new CmdCheatCompleteConquestWeekly());
    }

    [Cheat("Progress", "Rumble: rival's power", Choices = [20, 50, 100, 150, 200, 300, 400])]
    static void SetOpponentPower(int power)
    {
        // Either no Rumble or no opponent in it counts as not open. The opponent's present data go
        // along with the new power.
        if (Open(Player.Rumbles.CurrentRumble?.CurrentOpponent) is { } opponent) Execute(new CmdCheatChangeRumbleOpponent { OpponentData = opponent, FixPower = power });
    }

    [Cheat("Progress", "Carnival: announce", Choices = ["ThanksgivingCarnival", "XmasCarnival", "Xmas2Carnival"])]
    static void AnnounceCarnival(string type)
    {
        // With a server selected nothing happens and nothing is told. Each announcement gets a
        // fresh LinkId, so two of the same type stay distinct.
        if (ServerSelection.OfflineSelected) Execute(new SiCmdReceivePopupAnnouncement { LinkId = Guid.NewGuid(), PopupAnnouncement = new() { Type = type, Times = 1 } });
    }
}
