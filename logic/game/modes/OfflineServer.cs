namespace GameLogic;

/// <summary>
/// Does for a player without a server what the server would do: it opens the events of the timed modes, and ends them when
/// their time is over. Where players are ranked, companions take the place of the others.
/// </summary>
public static class OfflineServer
{
    const int DaySeconds = 86_400;
    const int YearSeconds = 365 * DaySeconds;

    /// <summary>As many as most hunters survive.</summary>
    const int WavesOfHunt = 2;

    /// <summary>Long enough for tasks that take several days.</summary>
    const int WeekSeconds = 7 * DaySeconds;

    /// <summary>Who plays a little each day has enough for the first reward after a week.</summary>
    const int CollectionSeconds = 4 * WeekSeconds;

    /// <summary>Whoever has so much fame meets nobody but masters.</summary>
    const int FameAmongMasters = 1000;

    /// <summary>The rules of a duel spare the player's rival; so much power makes up for it.</summary>
    const int RivalsAdvantage = 4;

    public static SiCmdStartStronghold StartStronghold(long now)
    {
        var midnight = TimeUtil.NextMatchAsEpoch(TimeUtil.FromEpochToUtcDateTime(now), ConfigStronghold.StrongholdEpoch.Hour, 0, 0) - DaySeconds;
        var towers = App.Binder.GlobalDynamicConfiguration.Stronghold.GetDungeonModifierType(midnight);
        var number = ConfigStronghold.GetStrongholdNumber(TimeUtil.FromEpochToUtcDateTime(now));
        return Send(new SiCmdStartStronghold
        {
            StrongholdInstanceTemplateV2 = StrongholdInstanceTemplateV2.Generate(number, new()
            {
                StartTimeEpoch = midnight, DurationSeconds = WeekSeconds, DungeonModifier = towers, StrongholdNumber = number,
            }),
        });
    }

    public static SiCmdStartRumble StartRumble(long now)
    {
        var number = DaysSince(ConfigRumble.RumbleEpoch, now);
        return Send(new SiCmdStartRumble { RumbleInstanceTemplate = RumbleInstanceTemplate.Generate(number, new() { StartTimeEpoch = now, DurationSeconds = YearSeconds, RumbleNumber = number }) });
    }

    public static SiCmdStartSurvival StartSurvival(long now)
    {
        var number = DaysSince(ConfigSurvival.SurvivalEpoch, now);
        return Send(new SiCmdStartSurvival
        {
            SurvivalInstanceTemplate = SurvivalInstanceTemplate.Generate(number, new()
            {
                StartTimeEpoch = now, DurationSeconds = YearSeconds, DungeonModifier = DungeonModifierType.BossSurvivalFire, BossId = ConfigSurvival.DefaultBossId, SurvivalNumber = number,
            }),
        });
    }

    public static SiCmdStartBadlands StartBadlands(long now)
    {
        var season = Math.Max(ConfigBadlands.CurrentBadlandsNumber(TimeUtil.FromEpochToUtcDateTime(now)), 1);
        return Send(new SiCmdStartBadlands { BadlandsInstanceTemplate = BadlandsInstanceTemplate.Generate(season, new() { StartTimeEpoch = now, DurationSeconds = YearSeconds, BadlandsSeason = season }) });
    }

    public static SiCmdStartCarnival StartCarnival(long now)
    {
        var number = DaysSince(ConfigCarnival.CarnivalEpoch, now);
        var schedule = new ScheduledCarnivalTemplate
        {
            StartTimeEpoch = now,
            DurationSeconds = WeekSeconds,
            CarnivalNumber = number,
            HostId = CarnivalHostId.Andre,
            BackgroundSprite = ConfigCarnival.DefaultBackgroundSprite,
            BannerSprite = ConfigCarnival.DefaultBannerSprite,
            Title = new() { PrimaryLocaKey = ConfigCarnival.DefaultTitle },
            IapRewardPassQuorvProductId = "OfflineCarnivalRewardPass",
        };
        return Send(new SiCmdStartCarnival { CarnivalInstanceTemplate = CarnivalInstanceTemplate.Generate(number, CarnivalTemplate.CreateDefaultCarnivalTemplate(), schedule, new()) });
    }

    public static SiCmdStartCollectLte StartCollectLte(long now)
    {
        var schedule = ScheduledCollectLteTemplate.CreateDefaultCollectLteTemplate(now, CollectionSeconds);
        schedule.CollectNumber = DaysSince(ConfigCarnival.CarnivalEpoch, now);
        return Send(new SiCmdStartCollectLte { CollectLteInstanceTemplate = CollectLteInstanceTemplate.Generate(schedule) });
    }

    public static SiCmdStartConquest StartConquest(long now)
    {
        var date = TimeUtil.FromEpochToUtcDateTime(now);
        var schedule = new ScheduledConquestTemplate { StartTimeEpoch = TimeUtil.NextMatchAsEpoch(date, ConfigConquest.ResetHourUtc, 0, 0) - DaySeconds, DurationSeconds = DaySeconds };
        return Send(new SiCmdStartConquest
        {
            ConquestInstanceTemplateV2 = ConquestInstanceTemplateV2.Generate(ConfigConquest.CurrentConquestNumber(date), ConquestTemplate.CreateDefaultConquestTemplate(), schedule, new()),
        });
    }

    /// <summary>The week's tournament, among players of the hero's own strength. Null between two weeks.</summary>
    public static SiCmdJoinTournament? JoinTournament(Player player, long now)
    {
        var date = TimeUtil.FromEpochToUtcDateTime(now);
        if (ConfigTournament.GetTournamentState(date) == TournamentState.Ended) return null;

        var rules = App.Binder.GlobalDynamicConfiguration.Tournaments;
        var bucket = new TournamentBucketMetadata(rules.GetPowerBracket(player.GetHeroStats().HighestHeroPower), 1, ConfigTournament.CurrentTournamentNumber(date), rules);
        return Send(new SiCmdJoinTournament { TournamentInstance = new() { BucketMetadata = bucket } });
    }

    /// <summary>The player's bracket. Each companion has got one place farther than the next.</summary>
    public static List<LeaderboardEntry> RankTournament(Player player, TournamentInstance tournament)
    {
        var size = tournament.BucketMetadata.Configuration.PlayerCountPerBucket;
        return PlaceAmongOthers(Rank(player, tournament.GetHighestCompletedNodeNumber()), size, (other, place) => other with { Score = size - place, Score2 = 0 });
    }

    /// <summary>All who hunt the great bosses. Each companion has been on one hunt more than the next, and strikes about as hard as the player.</summary>
    public static List<LeaderboardEntry> RankHunters(Player player)
    {
        var (total, balance) = (Binder.GameState.PlayerState.ServerControlledState?.Survival?.TotalScore ?? new(), App.Binder.DynamicConfig.Balance);
        var (own, size) = (Rank(player, total.HighestWave) with { Damage = total.HighestDamage }, Network.Binder.DummyPlayerDatabase.GetDatabase().Count + 1);
        double Typical(int power) => balance.PowerCurve(power, balance.EnemyHealthMultiplier * balance.EnemyEliteHealthMultiplier);
        var skill = Math.Max(total.HighestDamage / Math.Max(total.HighestWave, 1) / Typical(own.Power), 1);
        return PlaceAmongOthers(own, size, (other, place) =>
        {
            var waves = (size - 1 - place) * WavesOfHunt;
            return other with { Score = waves, Score2 = 0, Damage = waves * skill * Typical(other.Power) };
        });
    }

    /// <summary>All who defend a stronghold, by the farthest place that they have won. Between them the companions stand all along the way.</summary>
    public static List<LeaderboardEntry> RankStronghold(Player player, StrongholdInstance stronghold)
    {
        const int Size = ConfigLeaderboards.STRONGHOLD_GVG_NUMBER_OF_RESULTS;
        var (own, step) = (Rank(player, stronghold.GetHighestCompletedNodeNumber()), stronghold.GetMaxNodeNumber() / Size);
        return PlaceAmongOthers(own with { Score2 = own.Score }, Size, (other, place) => other with { Score = (Size - place) * step, Score2 = (Size - place) * step });
    }

    /// <summary>One victory leads past one companion. Whoever has not fought yet is not ranked.</summary>
    public static List<LeaderboardEntry> RankRumble(Player player, RumbleInstance rumble)
    {
        var (size, step) = (App.Binder.GlobalDynamicConfiguration.Rumble.LeaderboardSize, App.Binder.DynamicConfig.Rumble.FameCurveWin.Sample(0));
        var board = PlaceAmongOthers(Rank(player, rumble.Fame), size, (other, place) => other with { Score = (size - place) * step, Score2 = 0 });
        if (rumble.MatchCount == 0) board.RemoveAll(entry => entry.PlayerId == player.Id);
        return board;
    }

    /// <summary>The player stands above all whom he has passed.</summary>
    static List<LeaderboardEntry> PlaceAmongOthers(LeaderboardEntry own, int size, Func<LeaderboardEntry, int, LeaderboardEntry> place)
    {
        var season = ConfigBadlands.CurrentBadlandsNumber(TimeUtil.FromEpochToUtcDateTime(App.Binder.Time.ServerSynchronizedTime));
        var others = Network.Binder.DummyPlayerDatabase.GetDummyLeaderboard(ConfigLeaderboards.GetBadlandsGlobalLeaderboardId(season));
        var board = others.Take(size - 1).Select(place).ToList();
        board.Insert(board.Count(other => other.Score >= own.Score), own);
        return board;
    }

    /// <summary>All whom the player could meet in a season of the Badlands, or those of his country; he himself once he has won a place there.</summary>
    public static List<LeaderboardEntry> RankBadlands(Player player, int season, bool isRegional)
    {
        var country = Binder.GameState.PlayerState.ServerControlledState?.ServerStats?.Country;
        var id = isRegional ? ConfigLeaderboards.GetBadlandsRegionalLeaderboardId(season, country) : ConfigLeaderboards.GetBadlandsGlobalLeaderboardId(season);
        var board = Network.Binder.DummyPlayerDatabase.GetDummyLeaderboard(id).ToList();
        var score = player.Badlands.CurrentBadlandsInstance is { } current && current.BadlandsNumber == season ? current.GetHighestCompletedNodeNumber()
            : player.Badlands.TryGetFinish(season, out var finish) ? finish.HighestNode : 0;
        if (score > 0) board.Add(Rank(player, score));
        board.Sort(LeaderboardEntry.LeaderboardEntryComparer);
        return board;
    }

    public static LeaderboardEntry Rank(Player player, int score) => new()
    {
        PlayerId = player.Id, PlayerName = player.Name, Score = score, Power = player.Characters.ActiveCharacter.GetPower(-1), EquippedTitle = player.Titles?.EquippedTitle,
    };

    /// <summary>Somebody as strong as the player's fame asks for: at first he wears what he has found, and with more and more fame it is a master in his best gear.</summary>
    public static SiCmdChangeRumbleOpponent FindRumbleOpponent(Player player, RumbleInstance rumble)
    {
        var (dc, rand) = (App.Binder.DynamicConfig, Binder.EngineRandom);
        var power = App.Binder.GlobalDynamicConfiguration.Rumble.UseCurrentPowerForMatchmaking ? player.Characters.ActiveCharacter.GetPower(-1) : player.GetHeroStats().HighestHeroPower;
        power = Math.Min(power, dc.Rumble.PowerCap);
        var range = dc.Rumble.GetPowerMinMax(rumble.Fame);
        int Limit(int wanted) => Math.Clamp(wanted, dc.Items.MinimumPower, dc.Rumble.PowerCap);

        var strength = rand.Range(Limit(power + range.Min), Limit(power + range.Max) + 1);
        var (opponent, fame) = rand.Range(0, FameAmongMasters) < rumble.Fame ? (MakeMaster(player, strength), rumble.Fame) : MeetNeighbour(player, rumble, Limit(strength - RivalsAdvantage));
        return Send(new SiCmdChangeRumbleOpponent { OpponentData = new() { Fame = fame, Power = power, IsDummy = true, PlayerData = opponent } });
    }

    static PlayerCompanionData MakeMaster(Player player, int power)
    {
        var (sc, dc, rand) = (App.Binder.StaticConfig, App.Binder.DynamicConfig, Binder.EngineRandom);
        var (hero, pets) = PlayerFactory.CreateDummyRumbleOpponent(power, player, sc, dc, rand);
        return PlayerFactory.Introduce(hero, pets, dc, rand);
    }

    /// <summary>Who stands next to the player on the board, with gear for a fair fight. Whoever he has just met stays away for a while.</summary>
    static (PlayerCompanionData Rival, int Fame) MeetNeighbour(Player player, RumbleInstance rumble, int power)
    {
        var (sc, dc) = (App.Binder.StaticConfig, App.Binder.DynamicConfig);
        var companions = Network.Binder.DummyPlayerDatabase.GetDatabase();
        var next = RankRumble(player, rumble).Where(other => companions.Exists(known => known.Id == other.PlayerId) && !rumble.PreviousOpponents.Contains(other.PlayerId))
            .MinBy(other => Math.Abs(other.Score - rumble.Fame));
        if (next == null) return (PlayerFactory.CreateDummyPlayer(power, player, sc, dc, Binder.EngineRandom), rumble.Fame);

        var rival = MsgPackUtils.DeepCopy(companions.Find(known => known.Id == next.PlayerId));
        foreach (var slot in rival.CharacterInstance.ItemInventory.ItemSlots) slot.ItemInstance?.Power = power;
        rival.Inject(sc, dc);
        rival.InspectData = new(rival.Id, rival.HeroName, rival.CharacterInstance, rival.Pets, null, dc, null) { GuildName = rival.GuildName, EquippedTitle = next.EquippedTitle };
        return (rival, next.Score);
    }

    public static SiCmdResolveRumble ResolveRumble(Player player) => Send(new SiCmdResolveRumble { RumbleNumber = player.Rumbles.CurrentRumble.RumbleNumber });
    public static SiCmdCloseCarnival CloseCarnival(Player player) => Send(new SiCmdCloseCarnival());
    public static SiCmdCloseCollectLte CloseCollectLte(Player player) => Send(new SiCmdCloseCollectLte());

    /// <summary>Whoever has won nothing in it is not ranked.</summary>
    public static SiCmdResolveBadlands ResolveBadlands(Player player)
    {
        var (number, tiers) = (player.Badlands.CurrentBadlandsInstance.BadlandsNumber, App.Binder.GlobalDynamicConfiguration.Badlands);
        int Place(bool isRegional) => RankBadlands(player, number, isRegional).FindIndex(entry => entry.PlayerId == player.Id) + 1;
        var (everywhere, nearby) = (Place(isRegional: false), Place(isRegional: true));
        return Send(new SiCmdResolveBadlands
        {
            BadlandsNumber = number, FinalStandingPlayer = everywhere, FinalStandingLocalPlayer = nearby,
            Rewards = [.. tiers.GetPlayerRewardsForStanding(everywhere), .. tiers.GetLocalPlayerRewardsForStanding(nearby)],
        });
    }

    /// <summary>The milestones pay when all is over.</summary>
    public static SiCmdResolveStronghold ResolveStronghold(Player player)
    {
        var stronghold = player.Strongholds.CurrentStronghold;
        var result = Send(new SiCmdResolveStronghold { StrongholdNumber = stronghold.StrongholdNumber, Result = StrongholdResolveResult.NoScore });
        var won = stronghold.CompletedNodeNumbers.Count;
        if (won < 1) return result;

        var reached = Binder.GameState.ClientsideGuildState.GetStrongholdMilestones().FindAll(milestone => milestone.Requirement <= won);
        result.Result = StrongholdResolveResult.Success;
        result.FinalStanding = RankStronghold(player, stronghold).FindIndex(entry => entry.PlayerId == player.Id) + 1;
        result.Rewards = RewardBlueprintFixedResource.SumUp(reached.Select(milestone => MsgPackUtils.DeepCopy(milestone.RewardBlueprint)));
        result.GuildTrackingData = new() { NodesCompletedGuild = won, HighestMilestoneReachedGuild = reached.Count };
        return result;
    }

    /// <summary>Whoever has not hunted is not ranked.</summary>
    public static SiCmdResolveSurvival ResolveSurvival(Player player)
    {
        var survival = player.Survivals.CurrentSurvival;
        var result = Send(new SiCmdResolveSurvival { SurvivalNumber = survival.SurvivalNumber });
        if (survival.DungeonsCompleted < 1) return result;

        result.FinalStanding = RankHunters(player).FindIndex(entry => entry.PlayerId == player.Id) + 1;
        result.Rewards = App.Binder.GlobalDynamicConfiguration.Survival.GetRewardsForStanding(result.FinalStanding);
        return result;
    }

    /// <summary>Whoever has won nothing in it is not ranked.</summary>
    public static SiCmdResolveTournament ResolveTournament(Player player)
    {
        var tournament = player.Tournaments.CurrentTournamentInstance;
        var (bucket, result) = (tournament.BucketMetadata, Send(new SiCmdResolveTournament { BucketId = tournament.BucketMetadata.Id, Result = TournamentResolveResult.AlreadyResolved }));
        if (tournament.GetHighestCompletedNodeNumber() < 1) return result;

        result.Result = TournamentResolveResult.Success;
        result.FinalRanking = RankTournament(player, tournament).FindIndex(entry => entry.PlayerId == player.Id) + 1;
        result.Rewards = bucket.Configuration.GetRewardsForStanding(result.FinalRanking, bucket.TournamentNumber);
        return result;
    }

    /// <summary>Commands are known by their link: one that came before is not run again.</summary>
    static T Send<T>(T command) where T : ServerInitiatedPlayerCommand
    {
        command.LinkId = Guid.NewGuid();
        return command;
    }

    static int DaysSince(DateTime epoch, long now) => (int)((now - TimeUtil.ToEpoch(epoch)) / DaySeconds);
}
