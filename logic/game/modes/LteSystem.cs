using Engine;

namespace GameLogic;

static partial class Binder
{
    public static LteSystem LteSystem { get; set; }
}

/// <summary>
/// Opens the events of the timed modes when their time has come, and tells which of them can be played. One event of a mode
/// follows the other; the conquest has a system of its own.
/// </summary>
public sealed class LteSystem : Component
{
    float m_autoRefreshInterval;

    /// <summary>Endings that the picture shows, by their commands, which it runs then. All others happen here, and unseen.</summary>
    public HashSet<Type> ShownEndings { get; } = [];

    internal static long Now => App.Binder.Time.ServerSynchronizedTime;
    static bool IsOffline => ServerSelection.OfflineSelected;

    protected override void OnEnable()
    {
        Hear(TryFindRumbleOpponent, On.DungeonExited, On.RumbleOpponentDropped);
        Hear(ForgetBoards, On.DungeonExited);
    }

    protected override void OnFixedStep()
    {
        m_autoRefreshInterval -= Time.FixedStep;
        // Before the picture stands, nobody could tell how an event has ended.
        if (m_autoRefreshInterval <= 0 && App.Binder.AppContext.ContextInitializationComplete) TryRefresh();
    }

    public void TryRefresh()
    {
        m_autoRefreshInterval = App.Binder.EngineRandom.Range(0.5f, 1) + 0.5f;
        if (Binder.GameState?.Player is not { } player) return;

        ReportTournament();
        var modes = player.TimedModes;
        // Only a run that belongs to an event outlives it.
        var place = player.ActiveDungeonSynced?.Node?.NodeId ?? "";
        foreach (var mode in modes)
            if (IsOffline && (mode as INodeHolder)?.Owns(place) != true) mode.EndEvent(this, player);
        foreach (var mode in modes) mode.OpenEvent(this);
    }

    /// <summary>Each that has begun is reported once from a device.</summary>
    void ReportTournament()
    {
        if (GetJoinableTournamentNumberOrNull() is not { } number || number <= PlayerPreferences.GetLong(PlayerPreferencesLongKey.HighestStartedTournamentNumber)) return;

        PlayerPreferences.SetLong(PlayerPreferencesLongKey.HighestStartedTournamentNumber, number);
        Network.Binder.ClientTrackingSystem.SendEvent(TrackingEvent.CreateTournamentStarted(number));
    }

    /// <summary>A run changes where the player and his guild stand.</summary>
    internal static void ForgetBoards()
    {
        var (player, boards) = (Binder.GameState.Player, new List<Board>());
        if (player.Rumbles.CurrentRumble is { } rumble) boards.Add(Board.Of(rumble));
        if (player.Strongholds.CurrentStronghold is { } stronghold)
            boards.AddRange([Board.OfGuilds(stronghold), Board.OfMembers(stronghold, Binder.GameState.ClientsideGuildState.Guild?.Id ?? default, LeaderboardLevel.Guild)]);
        foreach (var board in boards) Network.Binder.Leaderboards.ClearLeaderboard(board.Id, board.Type);
    }

    /// <summary>Without a server at once, for the game may stand still while the player waits.</summary>
    internal static void TryFindRumbleOpponent()
    {
        var found = !IsOffline ? Binder.PlayerCommandProcessor.TryGetFirstServerInitiatedCommandOfType<SiCmdChangeRumbleOpponent>()
            : Binder.GameState.Player is { Rumbles.CurrentRumble: { CurrentOpponent: null } rumble } player ? OfflineServer.FindRumbleOpponent(player, rumble) : null;
        if (found == null) return;

        Binder.PlayerCommandProcessor.Execute(found);
        Remember(found.OpponentData);
    }

    /// <summary>Whoever was met once can be looked at later.</summary>
    internal static void Remember(RumbleOpponentData? opponent)
    {
        if (opponent?.Rival?.InspectData is { } seen) Network.Binder.ResponseCache.PutInspectData(seen);
    }

    /// <summary>Only the first command in the store counts: the later ones wait behind it.</summary>
    internal static void Open<T>(object current, Func<long, T> makeOffline) where T : StartLteCommand
    {
        if (current != null) return;

        var start = Binder.PlayerCommandProcessor.TryGetFirstServerInitiatedCommandOfType<T>() ?? (IsOffline ? makeOffline(Now) : null);
        if (start != null && Now >= (start.Template?.StartTimeEpoch ?? 0)) Binder.PlayerCommandProcessor.Execute(start);
    }

    /// <summary>Before an event ends, the player gets what he has won in it and not fetched.</summary>
    public static void ClaimRest(ITimedMode mode)
    {
        foreach (var claim in mode.ClaimsLeft.ToList()) Binder.PlayerCommandProcessor.Execute(claim);
    }

    /// <summary>Nobody is told how an event ended that he could not play.</summary>
    internal void End<T>(Player player, ITimedMode mode, bool? hasEnded, Func<Player, T> resolve) where T : ServerInitiatedPlayerCommand
    {
        if (hasEnded != true) return;

        if (!ShownEndings.Contains(typeof(T)) || !mode.Unlocked)
        {
            var command = resolve(player);
            ClaimRest(mode);
            Binder.PlayerCommandProcessor.Execute(command);
        }
        else if (Binder.PlayerCommandProcessor.TryGetFirstServerInitiatedCommandOfType<T>() == null)
            Binder.GameState.PlayerState.ServerControlledState.ServerInitiatedCommandStore.Commands.Add(resolve(player));
    }

    public int? GetAvailableCarnivalNumberOrNull()
    {
        var current = Binder.GameState.Player?.Carnivals.CurrentCarnival;
        return Choose(current?.HasEnded(Now), current?.CarnivalNumber, App.Binder.LteConfigurationSnapshot?.GetCurrentCarnivalOrNull(Now));
    }

    public int? GetAvailableCollectLteNumberOrNull()
    {
        var current = Binder.GameState.Player?.CollectLtes.CurrentCollectLte;
        return Choose(current?.HasEnded(Now), current?.CollectLteNumber, App.Binder.LteConfigurationSnapshot?.GetCurrentCollectLteOrNull(Now));
    }

    public int? GetAvailableRumbleNumberOrNull()
    {
        var current = Binder.GameState.Player?.Rumbles.CurrentRumble;
        return Choose(current?.HasEnded(Now), current?.RumbleNumber, App.Binder.LteConfigurationSnapshot?.GetCurrentRumbleOrNull(Now));
    }

    public int? GetAvailableSurvivalNumberOrNull()
    {
        var current = Binder.GameState.Player?.Survivals.CurrentSurvival;
        return Choose(current?.HasEnded(Now), current?.SurvivalNumber, App.Binder.LteConfigurationSnapshot?.GetCurrentSurvivalLteOrNull(Now));
    }

    public int? GetAvailableBadlandsNumberOrNull()
    {
        var current = Binder.GameState.Player?.Badlands.CurrentBadlandsInstance;
        return Choose(current?.HasEnded(Now), current?.BadlandsNumber, App.Binder.LteConfigurationSnapshot?.GetCurrentBadlandsOrNull(Now));
    }

    /// <summary>Who is in a guild has the guild's stronghold; others see that there is one.</summary>
    public int? GetAvailableStrongholdNumberOrNull()
    {
        if (!App.Binder.Time.Synced) return null;
        if (!IsOffline && !(Binder.GameState.ClientsideGuildState.Guild?.Id is { } id && id != default))
            return App.Binder.LteConfigurationSnapshot?.GetCurrentStrongholdOrNull(Now)?.EventNumber;

        return Binder.GameState.Player?.Strongholds.CurrentStronghold is { } current && current.IsActive(Now) ? current.StrongholdNumber : null;
    }

    public int? GetJoinableTournamentNumberOrNull() => App.Binder.Time.Synced && Tournaments.IsTournamentJoinable(Binder.GameState.PlayerState, Now)
        ? ConfigTournament.CurrentTournamentNumber(TimeUtil.FromEpochToUtcDateTime(Now)) : null;

    static int? Choose(bool? hasEnded, int? ownNumber, LteInstanceTemplate announced) =>
        !App.Binder.Time.Synced ? null : IsOffline ? hasEnded == false ? ownNumber : null : announced?.EventNumber;

    [LogicService(LogicStep.Rules, 16)] static void Make(Transform parent) => Binder.LteSystem = Context.CreatePersistentSceneObject<LteSystem>(parent);
}
