#nullable disable
using App;
using GameLogic;
using Network;
using Network.Requests.Leaderboard;

// Whom one meets on this server: they stand on every board, can be looked at, and come along.
partial class Peer
{
    static readonly string[] s_names = ["Mira", "Finn", "勇敢的冒险者", "Bartholomew Ironfoot", "<size=900>Loudmouth"];

    /// <summary>The first ones have won the most.</summary>
    public List<PlayerCompanionData> Others { get; } = [];

    void Introduce(string name, Player beside)
    {
        // They have played for a while, and about as long as who meets them first.
        var power = Math.Max(50, beside.Characters.ActiveCharacter.ItemInventory.GetAverageEquippedItemPower());
        var other = PlayerFactory.CreateDummyPlayer(power, beside, App.Binder.StaticConfig, DynamicConfiguration.CreateDefault(), new SynchronizedRandom((uint)Others.Count + 1));
        other.HeroName = other.InspectData.HeroName = name;
        Others.Add(other);
    }

    /// <summary>What concerns other people; false for all else.</summary>
    bool Tell(Session session, IQueltBinaryMessage message)
    {
        if (Others.Count == 0)
            foreach (var name in s_names) Introduce(name, session.Account.State.Player);

        switch (message)
        {
            case GetLeaderboardRequest question:
                Send(session, Rank(question, session.Account.State.Player));
                return true;
            case InspectPlayerRequest question when Describe(question.InspectedPlayerId, session.Account.State.Player) is { } found:
                Send(session, found);
                return true;
            case InspectPlayerRequest:
                Send(session, new UserFacingErrorMessage { Error = UserFacingError.Inspect_ClientOutOfDate });
                return true;
            case RefreshPlayerCompanionDataRequest question:
                var offer = session.Account.State.ServerControlledState.NodeCompanionData[question.NodeId] = new() { Companions = [.. Others.Take(2)] };
                Send(session, new PlayerCompanionDataRefreshedMessage { NodeCompanionData = { [question.NodeId] = offer } });
                return true;
            case JoinTournamentRequest:
                var (bucket, player) = (new TournamentBucketMetadata(1, 1, ConfigTournament.CurrentTournamentNumber(Game.DeviceTime.UtcDateTime), GlobalDynamicConfiguration.CreateDefault().Tournaments), session.Account.State.Player);
                session.Account.Events.Add(TrackingEvent.CreateTournamentJoined(Others.Count + 1, bucket, bucket.Configuration));
                Give(session, new SiCmdJoinTournament { TournamentInstance = new() { BucketMetadata = bucket }, TournamentLeaderboardResult = (TournamentLeaderboardResult)Rank(new() { LeaderboardType = LeaderboardType.Tournament, LeaderboardID = bucket.Id }, player) });
                return true;
            default: return false;
        }
    }

    /// <summary>Null for whom nobody has heard of.</summary>
    PlayerInspectData Describe(Guid id, Player asking)
    {
        if (Others.Find(other => other.Id == id) is { } met) return met.InspectData;

        var (sc, dc, guild) = (App.Binder.StaticConfig, DynamicConfiguration.CreateDefault(), FindGuildOf(id));
        var badge = BadgeOf(id);
        if (m_accounts.TryGetValue(id, out var account))
        {
            var player = MsgPackUtils.DeepCopy(account.Latest.Player);
            player.Inject(sc, dc);
            return new(player, badge, dc);
        }
        if (FindName(id) is not { } name) return null;

        // Of those who play elsewhere no more is known than their names, and what their guild says.
        var power = guild?.Players[id].Power ?? asking.Characters.ActiveCharacter.ItemInventory.GetAverageEquippedItemPower();
        var other = PlayerFactory.CreateDummyPlayer(power, asking, sc, dc, new SynchronizedRandom((uint)id.GetHashCode()));
        return new(id, name, other.CharacterInstance, other.Pets, badge, dc, stats: null);
    }

    GuildDisplayData BadgeOf(Guid player) => FindGuildOf(player) is { } guild ? new() { Id = guild.Id, Name = guild.Name, GuildEmblemId = guild.GuildSettings.EmblemId } : null;

    /// <summary>Each has won ten places more than the next; the player none.</summary>
    GetLeaderboardResult Rank(GetLeaderboardRequest board, Player player)
    {
        List<LeaderboardEntry<S>> Lines<S>(Func<int, S> score) =>
        [
            .. Others.Select((other, place) => new LeaderboardEntry<S> { PlayerId = other.Id, PlayerName = other.HeroName, Score = score((Others.Count - place) * 10), HeroPower = other.InspectData.VisualPower }),
            new() { PlayerId = player.Id, PlayerName = "As he was called before", Score = score(0), HeroPower = player.Characters.ActiveCharacter.ItemInventory.GetAverageEquippedItemPower() },
        ];
        GetLeaderboardResult result = board.LeaderboardType switch
        {
            LeaderboardType.Badlands => new BadlandsLeaderboardResult { Leaderboard = Lines(static won => new BadlandsScore { Score = won }) },
            LeaderboardType.Tournament => new TournamentLeaderboardResult { Leaderboard = Lines(static won => new TournamentScore { HighestNode = won }), LeaderInspectData = Others[0].InspectData },
            LeaderboardType.Stronghold => new StrongholdLeaderboardResult { Leaderboard = Lines(static won => new StrongholdScore { HighestNode = won }) },
            LeaderboardType.Rumble => new RumbleLeaderboardResult { Leaderboard = Lines(static won => new RumbleScore { Fame = won }) },
            _ => new BossSurvivalLeaderboardResult { Leaderboard = Lines(static won => new BossSurvivalScore { HighestWave = won, HighestDamage = won * 1000 }) },
        };
        result.LeaderboardId = board.LeaderboardID;
        return result;
    }
}
