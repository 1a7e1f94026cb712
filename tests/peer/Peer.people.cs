/*
 * Gives a player other people to meet. Tell takes his messages and invents a handful of others the
 * first time it is called; after that it answers for boards, inspections, companions and joining a
 * tournament. Rank builds a board from the invented ones, the accounts and the guilds, with
 * FindStanding supplying the line of each account, and FindPlace reads a place from the same board
 * when a mode ends. Describe turns an id into a person, whether invented, with an account here or
 * known by name alone. The order of Others matters, since it decides both the scores and who comes
 * along.
 */
#nullable disable
using App;
using GameLogic;
using Network;
using Network.Requests.Leaderboard;

// Whom one meets on this server: they stand on every board, can be looked at, and come along.
partial class Peer
{
    /// <summary>
    /// At most six come along, and guild mates do not take the places of the invented ones.
    /// </summary>
    const int MostMates = 4, MostStrangers = 2;

    static readonly string[] s_names = ["Mira", "Finn", "勇敢的冒险者", "Bartholomew Ironfoot", "<size=900>Loudmouth"];

    /// <summary>The first ones have won the most.</summary>
    public List<PlayerCompanionData> Others { get; } = [];

    void Introduce(string name, Player beside)
    {
        // They have played for a while, and about as long as who meets them first.
        var power = Math.Max(50, beside.Characters.ActiveCharacter.ItemInventory.GetAverageEquippedItemPower());
        // The seed is 1 for the first and goes up by one, so the others differ from each other but
        // come out alike on each run with the same player beside them.
        var other = PlayerFactory.CreateDummyPlayer(power, beside, App.Binder.StaticConfig, DynamicConfiguration.CreateDefault(), new SynchronizedRandom((uint)Others.Count + 1));
        // Both names are needed: the boards read HeroName, while an inspection sends only
        // InspectData.
        other.HeroName = other.InspectData.HeroName = name;
        Others.Add(other);
    }

    /// <summary>Who would come along: first those of his guild, who are there now before all others.</summary>
    NodeCompanionData OfferCompanions(Player player)
    {
        // He himself is left out, and those last seen come first; Notice keeps LastOnline up to
        // date. Without a guild the list is empty and only the invented ones are offered.
        var mates = Guilds.Where(guild => guild.Players.ContainsKey(player.Id)).SelectMany(static guild => guild.Players.Values).Where(mate => mate.Id != player.Id).OrderByDescending(static mate => mate.LastOnline).Take(MostMates);
        return new() { Companions = [.. mates.Select(mate => Describe(mate.Id, player)), .. Others.Take(MostStrangers)] };
    }

    /// <summary>What concerns other people; false for all else.</summary>
    bool Tell(Session session, IQueltBinaryMessage message)
    {
        // Runs before the message is looked at, so any first message fills the list, and its
        // sender sets how strong the others are for everybody who comes later.
        if (Others.Count == 0)
            foreach (var name in s_names) Introduce(name, session.Account.State.Player);

        switch (message)
        {
            case GetLeaderboardRequest question:
                Send(session, Rank(question, session.Account.State.Player));
                return true;
            // Describe is part of the condition, so an id that nobody knows falls through to the
            // next case, which answers with an error.
            case InspectPlayerRequest question when Describe(question.InspectedPlayerId, session.Account.State.Player) is { } found:
                Send(session, found.InspectData);
                return true;
            case InspectPlayerRequest:
                Send(session, new UserFacingErrorMessage { Error = UserFacingError.Inspect_ClientOutOfDate });
                return true;
            case RefreshPlayerCompanionDataRequest question:
                // The offer is stored under its node in the player's state and the very same one
                // is sent, so the server holds what the player was shown.
                var offer = session.Account.State.ServerControlledState.NodeCompanionData[question.NodeId] = OfferCompanions(session.Account.State.Player);
                Send(session, new PlayerCompanionDataRefreshedMessage { NodeCompanionData = { [question.NodeId] = offer } });
                return true;
            case JoinTournamentRequest:
                // The board goes out inside the joining command and is therefore ranked before he
                // has this tournament. FindStanding still gives him a line, with 0 nodes. The
                // event counts him too: five others and himself make 6.
                var (bucket, player) = (new TournamentBucketMetadata(1, 1, ConfigTournament.CurrentTournamentNumber(Game.DeviceTime.UtcDateTime), GlobalDynamicConfiguration.CreateDefault().Tournaments), session.Account.State.Player);
                session.Account.Events.Add(TrackingEvent.CreateTournamentJoined(Others.Count + 1, bucket, bucket.Configuration));
                Give(session, new SiCmdJoinTournament { TournamentInstance = new() { BucketMetadata = bucket }, TournamentLeaderboardResult = (TournamentLeaderboardResult)Rank(new() { LeaderboardType = LeaderboardType.Tournament, LeaderboardID = bucket.Id }, player) });
                return true;
            default: return false;
        }
    }

    /// <summary>Null for whom nobody has heard of.</summary>
    PlayerCompanionData Describe(Guid id, Player asking)
    {
        // From the best known to the least: an invented one is returned as he stands in the list,
        // an account as a copy, and whoever is left is made up around his name.
        if (Others.Find(other => other.Id == id) is { } met) return met;

        var (sc, dc, badge) = (App.Binder.StaticConfig, DynamicConfiguration.CreateDefault(), BadgeOf(id));
        if (m_accounts.TryGetValue(id, out var account))
        {
            // He plays on; whoever met him keeps him as he was.
            var state = MsgPackUtils.DeepCopy(account.Latest);
            // The copy has been through serialization, so it is given the configurations before a
            // companion is made from it.
            state.Player.Inject(sc, dc);
            var mate = new PlayerCompanionData(state, CompanionType.GuildMember, badge, dc);
            mate.Inject(sc, dc);
            return mate;
        }
        // Null reaches the player as the error for an inspection that finds nobody.
        if (FindName(id) is not { } name) return null;

        // Of those who play elsewhere no more is known than their names, and what their guild says.
        var power = FindGuildOf(id)?.Players[id].Power ?? asking.Characters.ActiveCharacter.ItemInventory.GetAverageEquippedItemPower();
        // The seed comes from the id, so the same stranger looks the same each time as long as his
        // power does. That is what his guild has on record, or else the asker's own item power.
        var other = PlayerFactory.CreateDummyPlayer(power, asking, sc, dc, new SynchronizedRandom((uint)id.GetHashCode()));
        (other.Id, other.HeroName, other.GuildId, other.GuildName, other.CompanionType) = (id, name, badge?.Id ?? default, badge?.Name, CompanionType.GuildMember);
        // Made anew after id and name are set; otherwise an inspection would show those of the
        // dummy.
        other.InspectData = new(id, name, other.CharacterInstance, other.Pets, badge, dc, stats: null);
        return other;
    }

    /// <summary>
    /// Null without a guild, which the board lines and Describe turn into default values.
    /// </summary>
    GuildDisplayData BadgeOf(Guid player) => FindGuildOf(player) is { } guild ? BadgeOf(guild) : null;
    static GuildDisplayData BadgeOf(Guild guild) => new() { Id = guild.Id, Name = guild.Name, GuildEmblemId = guild.GuildSettings.EmblemId };

    /// <summary>A line of a board before it is known what its mode counts.</summary>
    /// <param name="Members">Of a guild; null for a player.</param>
    sealed record Standing(Guid Id, string Name, int Power, int Won, double Damage, GuildDisplayData Guild, TitleInfo? Title = null, int? Members = null);

    /// <summary>The best come first. Of those who were invented each has won ten places more than the next; all who play here have what they have won.</summary>
    GetLeaderboardResult Rank(GetLeaderboardRequest board, Player asking)
    {
        var isHunt = board.LeaderboardType == LeaderboardType.BossSurvival;
        // Put into a list at once, because the guild level goes through it again for each guild
        // and FindStanding may have to wake accounts. OfType drops the nulls of those who take no
        // part.
        List<Standing> players = [.. m_accounts.Values.Select(account => FindStanding(board, account, asking)).OfType<Standing>()];
        // A guild scores the sum of its players, so 12 and 8 make 20. With five invented ones the
        // scores are 50 down to 10. The sort keeps equal scores in their order and the invented
        // ones come first, so a player with 30 stands behind the third of them, at place 4.
        var standings = (board.LeaderboardLevel switch
        {
            LeaderboardLevel.Guilds => Guilds.Select(guild => new Standing(guild.Id, guild.Name, 0, players.Where(player => player.Guild?.Id == guild.Id).Sum(static player => player.Won), 0, BadgeOf(guild), Members: guild.Players.Count)),
            LeaderboardLevel.Guild or LeaderboardLevel.EnemyGuild => players.Where(player => player.Guild is { } guild && board.LeaderboardID.Contains($"{guild.Id}")),
            _ => Others.Select((other, place) => new Standing(other.Id, other.HeroName, other.InspectData.VisualPower, (Others.Count - place) * 10, (Others.Count - place) * 10_000, null)).Concat(players),
        }).OrderByDescending(standing => isHunt ? standing.Damage : standing.Won).ToList();

        // The level chose the lines, the type now chooses how they are scored. The tournament
        // board also shows its leader, so it needs at least one line.
        GetLeaderboardResult result = board.LeaderboardType switch
        {
            LeaderboardType.Badlands => new BadlandsLeaderboardResult { Leaderboard = Lines(static one => new BadlandsScore { Score = one.Won, GuildPlayerCount = one.Members }) },
            LeaderboardType.Tournament => new TournamentLeaderboardResult { Leaderboard = Lines(static one => new TournamentScore { HighestNode = one.Won }), LeaderInspectData = Describe(standings[0].Id, asking).InspectData },
            LeaderboardType.Stronghold => new StrongholdLeaderboardResult { Leaderboard = Lines(static one => new StrongholdScore { HighestNode = one.Won, GuildPlayerCount = one.Members }) },
            LeaderboardType.Rumble => new RumbleLeaderboardResult { Leaderboard = Lines(static one => new RumbleScore { Fame = one.Won }) },
            _ => new BossSurvivalLeaderboardResult { Leaderboard = Lines(static one => new BossSurvivalScore { HighestWave = one.Won, HighestDamage = one.Damage }) },
        };
        result.LeaderboardId = board.LeaderboardID;
        return result;

        // Shared by all the boards, which differ only in the score they make of a line. Whoever
        // has no guild gets the default id and emblem.
        List<LeaderboardEntry<S>> Lines<S>(Func<Standing, S> score) => standings.ConvertAll(one => new LeaderboardEntry<S>
        {
            PlayerId = one.Id, PlayerName = one.Name, Score = score(one), HeroPower = one.Power, EquippedTitle = one.Title,
            GuildId = one.Guild?.Id ?? default, GuildName = one.Guild?.Name, GuildEmblemId = one.Guild?.GuildEmblemId ?? GuildEmblemId.Default,
        });
    }

    /// <summary>Null for who takes no part. Whoever asks sees himself all the same.</summary>
    Standing FindStanding(GetLeaderboardRequest board, Account account, Player asking)
    {
        // An account can be there without its state, and everything below reads the state.
        if (account.State == null) Wake(account);
        var (player, hunt) = (account.State.Player, account.State.ServerControlledState.Survival?.TotalScore);
        // Null means that he takes no part. For badlands the running season is tried first, if its
        // number is the one asked for; any other number is looked up among the finished ones. A
        // tournament counts only if its bucket is the one on the board.
        var won = board.LeaderboardType switch
        {
            LeaderboardType.Badlands when player.Badlands.CurrentBadlandsInstance is { } season && season.BadlandsNumber == board.LeaderboardNumber => season.GetHighestCompletedNodeNumber(),
            LeaderboardType.Badlands => player.Badlands.TryGetFinish(board.LeaderboardNumber ?? 0, out var finish) ? finish.HighestNode : null,
            LeaderboardType.Tournament => player.Tournaments.CurrentTournamentInstance is { } tournament && tournament.BucketMetadata.Id == board.LeaderboardID ? tournament.GetHighestCompletedNodeNumber() : null,
            LeaderboardType.Stronghold => player.Strongholds.CurrentStronghold?.GetHighestCompletedNodeNumber(),
            LeaderboardType.Rumble => player.Rumbles.CurrentRumble?.Fame,
            _ => hunt?.HighestWave,
        };
        // The asker gets a line with 0 even if he takes no part, so that he can find himself on
        // the board. Anybody else without a score is left out.
        return won == null && player != asking ? null
            : new(player.Id, player.Name, player.Characters.ActiveCharacter.ItemInventory.GetAverageEquippedItemPower(), won ?? 0, hunt?.HighestDamage ?? 0, BadgeOf(player.Id), player.Titles?.EquippedTitle);
    }

    /// <summary>The player's place on a board, as he reads it there.</summary>
    int FindPlace(Player player, Board board) =>
        1 + Rank(new() { LeaderboardType = board.Type, LeaderboardLevel = board.Level, LeaderboardID = board.Id, LeaderboardNumber = board.Number }, player).Show().FindIndex(line => line.PlayerId == player.Id);
}
