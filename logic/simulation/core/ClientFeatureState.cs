/*
 * Works out a FeatureState afresh at each call, from the kill switches in the configuration and,
 * for some features, from the session, the guild or a ban. The plain modes return their switch as
 * it is. Leaderboards, guilds, tournaments and survivals also pass through UnlessUpdatePending,
 * which closes them while the client needs an update. Nothing is cached, so an answer holds only
 * for the moment it is given.
 */
namespace GameLogic;

/// <summary>Whether a timed mode, its leaderboard or the guild is open to this player now.</summary>
public static class ClientFeatureState
{
    /// <summary>
    /// Without a session service no update counts as pending.
    /// </summary>
    static bool IsUpdatePending => Network.Binder.SessionService is { } session
        && (session.Status == SessionService.SessionStatus.UpdateRequired || session.SharedFeaturesDisabledForUpdate);

    public static FeatureState Badlands(DynamicConfiguration config) => config.KillSwitches.Badlands;
    public static FeatureState Carnival(DynamicConfiguration config) => config.KillSwitches.Carnival;
    public static FeatureState Conquest(DynamicConfiguration config) => config.KillSwitches.Conquest;
    public static FeatureState Stronghold(DynamicConfiguration config) => config.KillSwitches.Stronghold;
    public static FeatureState Rumble(DynamicConfiguration config) => config.KillSwitches.Rumble;
    public static FeatureState CollectLte(DynamicConfiguration config) => config.KillSwitches.CollectLteEnabled;
    public static FeatureState BadlandsLeaderboards(DynamicConfiguration config) => UnlessUpdatePending(config.KillSwitches.BadlandsLeaderboards);
    public static FeatureState StrongholdLeaderboards(DynamicConfiguration config) => UnlessUpdatePending(config.KillSwitches.StrongholdLeaderboards);
    /// <summary>
    /// Starts from Enabled instead of a switch, so the answer is either Enabled or
    /// DisabledForUpdate.
    /// </summary>
    public static FeatureState RumbleLeaderboards(DynamicConfiguration config) => UnlessUpdatePending(FeatureState.Enabled);

    public static FeatureState Guilds(DynamicConfiguration config)
    {
        // The order decides which reason is given: a closed switch first, then offline play or a
        // guild disabled for the UI, and a pending update last.
        var state = config.KillSwitches.Guilds;
        if (state != FeatureState.Enabled) return state;
        if (ServerSelection.OfflineSelected || Binder.GameState?.ClientsideGuildState.Guild?.DisabledFromUi == true) return FeatureState.TemporarilyDisabled;
        return UnlessUpdatePending(state);
    }

    /// <summary>Whether the player is in one and can use it now.</summary>
    public static bool HasGuild(DynamicConfiguration config) => Guilds(config) == FeatureState.Enabled && Binder.GameState?.ClientsideGuildState.Guild != null;

    public static FeatureState Tournament(PlayerState playerState, DynamicConfiguration config) => UnlessBanned(playerState, config.KillSwitches.Tournament);
    public static FeatureState Survival(PlayerState playerState, DynamicConfiguration config) => UnlessBanned(playerState, config.KillSwitches.SurvivalsEnabled);

    /// <summary>
    /// A ban outranks the switch: a banned player gets Banned even where the switch says Hidden. If
    /// the player state or its statistics are still null, nobody counts as banned.
    /// </summary>
    static FeatureState UnlessBanned(PlayerState playerState, FeatureState state) =>
        playerState?.ServerControlledState?.ServerStats?.BannedFromLeaderboards == true ? FeatureState.Banned : UnlessUpdatePending(state);

    /// <summary>
    /// Replaces Enabled only, so a more telling reason survives: ComingSoon stays ComingSoon during
    /// an update.
    /// </summary>
    static FeatureState UnlessUpdatePending(FeatureState state) =>
        state == FeatureState.Enabled && IsUpdatePending ? FeatureState.DisabledForUpdate : state;
}
