namespace View;

/// <summary>Whether a timed mode has something new that the player has not been shown yet.</summary>
partial class MenuHelpers
{
    static DynamicConfiguration Dc => App.Binder.DynamicConfig;

    public static bool ShouldNotifyNewTournament() =>
        Player is { Tournaments: { Unlocked: true, CurrentTournamentInstance: null } } && ClientFeatureState.Tournament(State, Dc) == FeatureState.Enabled
        && GameLogic.Binder.LteSystem?.GetJoinableTournamentNumberOrNull() != null && !Flag(PlayerPreferencesBoolKey.TournamentAlertSuppressed);

    /// <summary>A gift, or offers that he has not seen.</summary>
    public static bool ShouldNotifyShop() => Player.Vendor?.ShouldNotifyGoodieChest(Player) == true || Player.ShopOffers.CountUninspectedOffers() > 0
        || GameLogic.Binder.PlayerCommandProcessor.HasServerInitiatedCommandOfType<SiCmdTriggerMultiEntryShopOffer>();

    public static bool ShouldNotifyConquest() =>
        Player is { Conquests: { Unlocked: true, CurrentConquest: not null } } && ClientFeatureState.Conquest(Dc) == FeatureState.Enabled
            && Flag(PlayerPreferencesBoolKey.NewConquestNotifier);

    public static bool ShouldNotifyRumble() =>
        Player is { Rumbles: { Unlocked: true, CurrentRumble: not null } } && ClientFeatureState.Rumble(Dc) == FeatureState.Enabled && Flag(PlayerPreferencesBoolKey.NewRumbleNotifier);

    public static bool ShouldNotifyCollectLte() =>
        Player is { CollectLtes: { Unlocked: true, CurrentCollectLte: not null } }
            && ClientFeatureState.CollectLte(Dc) == FeatureState.Enabled && Flag(PlayerPreferencesBoolKey.NewCollectLteNotifier);

    /// <summary>A hunt calls as long as it has something to win: there are chances every day, but boxes only for the first fights.</summary>
    public static bool ShouldNotifySurvival() =>
        Player is { Survivals: { Unlocked: true, CurrentSurvival: { } hunt } } && ClientFeatureState.Survival(State, Dc) == FeatureState.Enabled
        && (Flag(PlayerPreferencesBoolKey.NewSurvivalNotifier)
            || Flag(PlayerPreferencesBoolKey.EntryAvailableSurvivalNotifier) && Dc.Survival.GetMilestoneRewards().Exists(box => !hunt.ClaimedMilestoneRewards.Contains(box.Requirement)));

    public static bool ShouldNotifyCarnival() =>
        Player is { Carnivals: { Unlocked: true, CurrentCarnival: { } carnival } } && ClientFeatureState.Carnival(Dc) == FeatureState.Enabled
        && (Flag(PlayerPreferencesBoolKey.NewCarnivalNotifier) || carnival.HasTaskNotifiers(App.Binder.StaticConfig, Player, HeroStatsCacheUtils.CachedHeroStats));

    /// <summary>Why something is closed to this player; null while it is open.</summary>
    public static string? ExplainClosed(FeatureState state) => state switch
    {
        FeatureState.ComingSoon => Loca.KillswitchFeatureComingSoon,
        FeatureState.TemporarilyDisabled => Loca.KillswitchFeatureTemporarilyDisabled,
        FeatureState.Banned => Loca.BanLeaderboard,
        FeatureState.DisabledForUpdate => Loca.KillswitchFeatureDisabledForUpdate,
        _ => null,
    };

    static PlayerState State => GameLogic.Binder.GameState.PlayerState;
    static bool Flag(PlayerPreferencesBoolKey key) => PlayerPreferences.BoolKeyExistsAndIsTrue(key);
}
