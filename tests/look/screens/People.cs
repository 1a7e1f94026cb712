/*
 * Fills the social screens with invented people, guilds and boards. GoOnline builds a leaderboard
 * for each event that is open and hands it to the local leaderboard store through Send, as if a
 * server had answered; Lines makes the entries, and the score function given to it turns a rank
 * into that event's kind of score. The inspect samples do the same for a guild that is not the
 * player's, or dress up a dummy player in Champion. Boards are stored under an id, so a sample
 * must build that id from the same event and guild that its screen will ask for.
 */
using Source = Network.InspectPlayerRequest.InspectPlayerRequestSource;

namespace Look;

/// <summary>Other people, with names as long and as strange as they may be. With --online a screen is shown as on a server that is full of them.</summary>
[Hall("Interface")]
static class PeopleSamples
{
    /// <summary>
    /// Lines wraps around this list, but Champion needs index 2 and Founded index 1.
    /// </summary>
    static readonly string[] s_guilds = ["Night Owls", "Brotherhood of Steam", "龙之公会", "The Last To Leave"];

    static Player Player => GameLogic.Binder.GameState.Player;

    /// <summary>The boards that a server would send, for all events that are open.</summary>
    public static void GoOnline()
    {
        // One guild serves throughout: its id goes into the board ids and marks its own line, and
        // its members get the stronghold progress.
        var guild = GuildSamples.Found();
        // Lines calls the score function with count - place, so the best score comes first. With
        // 20 lines won runs from 20 down to 1, and the player stands at index 20 / 3 = 6, where
        // won is 14.
        if (Player.Tournaments.CurrentTournamentInstance is { } tournament)
            Send(new Network.TournamentLeaderboardResult { LeaderboardId = Board.Of(tournament).Id, Leaderboard = Lines(20, static won => new TournamentScore { HighestNode = won }) });
        if (Player.Rumbles.CurrentRumble is { } rumble)
            Send(new Network.RumbleLeaderboardResult { LeaderboardId = Board.Of(rumble).Id, Leaderboard = Lines(100, static won => new RumbleScore { Fame = won * 12 }) });
        if (Player.Survivals.CurrentSurvival is { } hunt)
            Send(new Network.BossSurvivalLeaderboardResult { LeaderboardId = Board.Of(hunt).Id, Leaderboard = Lines(100, static won => new BossSurvivalScore { HighestWave = won, HighestDamage = won * 1e9 }) });
        if (Player.Strongholds.CurrentStronghold is { } stronghold)
        {
            var place = 0;
            // Starts the guild's progress afresh, so the loop below writes into empty records.
            guild.CurrentStronghold = new();
            foreach (var member in guild.Players.Keys)
            {
                // Uses place before the next statement raises it, so both values belong to the
                // same member: the tenth has place 9 and gets 9 nodes and level 9 % 9 = 0.
                guild.CurrentStronghold.PlayerSpecificNodesCompleted[member] = place % 17;
                guild.CurrentStronghold.PlayerSpecificTowerUpgrades[member] = new() { Level = place++ % 9 };
            }
            // With a guild passed, its id is set at index 50 / 3 = 16 and the player's id at none.
            // There won is 34, which gives node 3400 and 12 + 34 % 39 = 46 players; the remainder
            // keeps that count between 12 and 50.
            Send(new Network.StrongholdLeaderboardResult { LeaderboardId = Board.OfGuilds(stronghold).Id, Leaderboard = Lines(50, static won => new StrongholdScore { HighestNode = won * 100, GuildPlayerCount = 12 + won % 39 }, guild) });
            Send(new Network.StrongholdLeaderboardResult { LeaderboardId = Board.OfMembers(stronghold, guild.Id, LeaderboardLevel.Guild).Id, Leaderboard = Lines(55, static won => new StrongholdScore { HighestNode = won }) });
        }
        // Without open Badlands the method ends here, so a board for another event has to be sent
        // above this line. Past it, season is set.
        if (Player.Badlands.CurrentBadlandsInstance is not { BadlandsNumber: var season }) return;

        // These boards rank people, so Lines gets no guild and places the player, on the guild's
        // own board of 50 as well.
        foreach (var level in new[] { LeaderboardLevel.Global, LeaderboardLevel.Local, LeaderboardLevel.Guild })
            Send(new Network.BadlandsLeaderboardResult { LeaderboardId = Board.OfBadlands(season, level, guild.Id).Id, Leaderboard = Lines(level == LeaderboardLevel.Guild ? 50 : 100, static won => new BadlandsScore { Score = won }) });
        Send(new Network.BadlandsLeaderboardResult { LeaderboardId = Board.OfBadlands(season, LeaderboardLevel.Guilds).Id, Leaderboard = Lines(100, static won => new BadlandsScore { Score = won * 40, GuildPlayerCount = 50 }, guild) });
    }

    static void Send(Network.GetLeaderboardResult board) => Network.Binder.Leaderboards.AddLeaderboard(board);

    /// <param name="guild">The player's own, on a board that compares guilds.</param>
    static List<Network.LeaderboardEntry<S>> Lines<S>(int count, Func<int, S> score, Guild? guild = null) => [.. Enumerable.Range(0, count).Select(place => new Network.LeaderboardEntry<S>
    {
        PlayerId = guild == null && place == count / 3 ? Player.Id : Guid.NewGuid(), PlayerName = GuildSamples.Names[place % GuildSamples.Names.Length], Score = score(count - place),
        GuildId = guild != null && place == count / 3 ? guild.Id : Guid.NewGuid(), GuildName = s_guilds[place % s_guilds.Length], GuildEmblemId = GuildSamples.Emblem(place),
        EquippedTitle = place % 3 == 0 ? new TitleInfo((short)(place % 8)) : null, HeroPower = 460 - place, ChampionCrownExpiresAt = place < 2 ? long.MaxValue : 0, RumbleCrownExpiresAt = place == 0 ? long.MaxValue : 0,
    })];

    [Sample(MenuContentType.StrongholdInspectLeaderboardPopupContent)]
    static object Defenders()
    {
        // The guild is a new id that stands for strangers. The board is stored under it and the
        // same id is returned, so that the popup can find that board.
        var (stronghold, guild) = (StrongholdSamples.Open(), Guid.NewGuid());
        GuildSamples.Found();
        Send(new Network.StrongholdLeaderboardResult { LeaderboardId = Board.OfMembers(stronghold, guild, LeaderboardLevel.EnemyGuild).Id, Leaderboard = Lines(50, static won => new StrongholdScore { HighestNode = won }) });
        return guild;
    }

    [Sample(MenuContentType.BadlandsInspectLeaderboardPopupContent)]
    static object Wanderers()
    {
        // Works as Defenders does, with the season's number in the id of the board.
        var (season, guild) = (BadlandsSamples.Open(), Guid.NewGuid());
        GuildSamples.Found();
        Send(new Network.BadlandsLeaderboardResult { LeaderboardId = Board.OfBadlands(season.BadlandsNumber, LeaderboardLevel.EnemyGuild, guild).Id, Leaderboard = Lines(50, static won => new BadlandsScore { Score = won }) });
        return guild;
    }

    static PlayerInspectData Champion()
    {
        var rival = Network.Binder.DummyPlayerDatabase.GetDatabase()[0].InspectData;
        (rival.HeroName, rival.GuildName) = (GuildSamples.Names[3], s_guilds[2]);
        // Each crown starts now and lasts three days, so it has not run out when the screen is
        // shown.
        foreach (var crown in PlayerInspectTooltip.Crowns) rival.Boosts.Instances.Add(new() { Type = crown, StartTimestamp = App.Binder.Time.ServerSynchronizedTime, DurationSeconds = 3 * 86_400 });
        // Comes after the crowns, so that they are in the list when the configs are handed in.
        rival.Inject(App.Binder.StaticConfig, App.Binder.DynamicConfig);
        return rival;
    }

    /// <summary>"newer" shows one whose game this one cannot read.</summary>
    [Sample(MenuContentType.InspectMenuContent)]
    static object Inspected()
    {
        var rival = Champion();
        rival.TooNewVersion = Gallery.Word == "newer";
        return new InspectMenuContent.InputParameters(rival.Id, default, rival);
    }

    /// <summary>"hidden" shows one of whom nothing is known, "companion" one who can be chosen.</summary>
    [Sample(MenuContentType.PlayerInspectTooltip)]
    static object Named() => Gallery.Word == "hidden" ? new PlayerInspectTooltip.InputParameters(Guid.NewGuid(), GuildSamples.Names[1], Source.Rumble)
        : new PlayerInspectTooltip.InputParameters(Guid.NewGuid(), GuildSamples.Names[3], Source.Rumble)
        {
            InspectData = Champion(), RumbleFame = 1234, Select = Gallery.Word == "companion" ? static () => { } : null,
        };

    [Sample(MenuContentType.GuildInspectTooltip)]
    static object Founded() => new GuildInspectTooltip.InputParameters(Guid.NewGuid(), s_guilds[1]);

    [Sample(MenuContentType.FriendsPopupContent)]
    static object? Known()
    {
        // Replaces the friends and pairs each name with its mirror in the same list: the first
        // gets the last as its user name, the second the last but one.
        GameLogic.Binder.GameState.PlayerState.ServerControlledState.SocialNetworkData.FacebookFriends = [.. GuildSamples.Names.Select(static (name, place) => new PlayerFriendQuickData { Id = Guid.NewGuid(), DisplayName = name, FacebookUserName = GuildSamples.Names[^(place + 1)] })];
        return null;
    }

    [Sample(MenuContentType.ReportPlayerPopupContent)]
    static object Reported()
    {
        // Leaves reports to spend, so that the popup is not shown for a player who has used them
        // up.
        Player.ReportMetadata.ReportsRemainingThisPeriod = 3;
        return new ReportPlayerPopupContent.InputParameters(Guid.NewGuid(), default);
    }
}
