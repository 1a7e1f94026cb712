namespace GameLogic;

partial class OfflineServer
{
    /// <summary>Whoever has so much fame meets nobody but masters.</summary>
    const int FameAmongMasters = 1000;

    /// <summary>The rules of a duel spare the player's rival; so much power makes up for it.</summary>
    const int RivalsAdvantage = 4;

    public static SiCmdStartRumble StartRumble(long now)
    {
        var number = DaysSince(ConfigRumble.RumbleEpoch, now);
        return new SiCmdStartRumble { RumbleInstanceTemplate = RumbleInstanceTemplate.Generate(number, new() { StartTimeEpoch = now, DurationSeconds = YearSeconds, RumbleNumber = number }) };
    }

    /// <summary>One victory leads past one companion. Whoever has not fought yet is not ranked.</summary>
    public static List<LeaderboardEntry> RankRumble(Player player, RumbleInstance rumble)
    {
        var (size, step) = (App.Binder.GlobalDynamicConfiguration.Rumble.LeaderboardSize, App.Binder.DynamicConfig.Rumble.FameCurveWin.Sample(0));
        var board = PlaceAmongOthers(LeaderboardEntry.Of(player, rumble.Fame, rumble.LastMatchPowerUsed), size, (other, place) => other with { Score = ScoreOf(other, size - place, step), Score2 = 0 });
        if (rumble.MatchCount == 0) board.RemoveAll(entry => entry.PlayerId == player.Id);
        return board;
    }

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
        return new SiCmdChangeRumbleOpponent { OpponentData = new() { Fame = fame, Power = power, IsDummy = true, PlayerData = opponent } };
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

    public static SiCmdResolveRumble ResolveRumble(Player player) => new() { RumbleNumber = player.Rumbles.CurrentRumble.RumbleNumber };
}
