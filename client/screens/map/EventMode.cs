namespace View;

/// <summary>A timed mode as the world shows it: whether there is one now, who may enter, and where its card leads.</summary>
sealed class EventMode
{
    /// <summary>From left to right.</summary>
    public static readonly EventMode[] All =
    [
        new()
        {
            Title = static () => Loca.CarnivalTitle, Picture = static () => Player.Carnivals.CurrentCarnival?.HostTemplate.EventCellIcon ?? new("Map", "sprite_event_carnival"),
            Screen = MenuContentType.CarnivalTasksPopupContent, Enter = CarnivalTasksPopupContent.Open, Invite = CarnivalInfoPopupContent.Open, News = PlayerPreferencesBoolKey.NewCarnivalNotifier,
            Mode = static () => Player.Carnivals, State = static () => ClientFeatureState.Carnival(Dc), Place = static udis => udis.CarnivalUnlockUdi,
            End = static () => Player.Carnivals.CurrentCarnival?.EndTimeEpoch, Announced = static events => events.GetAvailableCarnivalNumberOrNull(), Calls = MenuHelpers.ShouldNotifyCarnival,
        },
        new()
        {
            Title = static () => Player.CollectLtes.CurrentCollectLte is { Title: { } title } ? ConfigLoca.Lookup(title) : Loca.ComingSoon,
            Picture = static () => Player.CollectLtes.CurrentCollectLte?.HomeCardSprite ?? ConfigCollectLte.DefaultHomeCardSprite,
            Screen = MenuContentType.CollectLtePopupContent, Enter = CollectLtePopupContent.Open, News = PlayerPreferencesBoolKey.NewCollectLteNotifier,
            Mode = static () => Player.CollectLtes, State = static () => ClientFeatureState.CollectLte(Dc), Place = static udis => udis.CollectLteUnlockUdi,
            End = static () => Player.CollectLtes.CurrentCollectLte?.EndTimeEpoch, Announced = static events => events.GetAvailableCollectLteNumberOrNull(), Calls = MenuHelpers.ShouldNotifyCollectLte,
        },
        new()
        {
            Title = static () => Player.Conquests.CurrentConquest is { Title: { } title } ? ConfigLoca.Lookup(title) : Loca.ConquestTitle,
            Picture = static () => Player.Conquests.CurrentConquest?.Snapshot ?? new("Map", "sprite_event_conquest"), Screen = MenuContentType.ConquestMapContent,
            Mode = static () => Player.Conquests, State = static () => ClientFeatureState.Conquest(Dc), Place = static udis => udis.ConquestUnlockUdi,
            End = static () => Player.Conquests.CurrentConquest?.EndTimeEpoch, Calls = MenuHelpers.ShouldNotifyConquest,
        },
        new()
        {
            Title = static () => Loca.StrongholdTitle, Picture = static () => new("Map", "sprite_event_stronghold"), Screen = MenuContentType.StrongholdMapContent,
            Mode = static () => Player.Strongholds, State = static () => ClientFeatureState.Stronghold(Dc), Place = static udis => udis.StrongholdUnlockUdi,
            End = static () => Player.Strongholds.CurrentStronghold?.EndTimeEpoch, Announced = static events => events.GetAvailableStrongholdNumberOrNull(),
            LastSeen = PlayerPreferencesLongKey.HighestAnnouncedStrongholdNumber, Refusal = RefuseStronghold,
        },
        new()
        {
            Title = static () => Loca.SurvivalTitle, Picture = static () => new("Map", "sprite_event_boss_survivor"),
            Screen = MenuContentType.BossSurvivalMapContent, Invite = BossSurvivalInfoPopupContent.Open, News = PlayerPreferencesBoolKey.NewSurvivalNotifier,
            Mode = static () => Player.Survivals, State = static () => ClientFeatureState.Survival(PlayerState, Dc), Place = static udis => udis.SurvivalUnlockUdi,
            End = static () => Player.Survivals.CurrentSurvival?.EndTimeEpoch, Announced = static events => events.GetAvailableSurvivalNumberOrNull(), Calls = MenuHelpers.ShouldNotifySurvival,
        },
        new()
        {
            Title = static () => Loca.RumbleTitle, Picture = static () => new("Map", "sprite_event_rumble"),
            Screen = MenuContentType.RumbleMapContent, Invite = RumbleInfoPopupContent.Open, News = PlayerPreferencesBoolKey.NewRumbleNotifier,
            Mode = static () => Player.Rumbles, State = static () => ClientFeatureState.Rumble(Dc), Place = static udis => udis.RumbleUnlockUdi,
            End = static () => Player.Rumbles.CurrentRumble?.EndTimeEpoch, Announced = static events => events.GetAvailableRumbleNumberOrNull(), IsJoined = static () => Player.Rumbles.CurrentRumble is { Joined: true },
            Calls = static () => Player.Rumbles.CurrentRumble is { Joined: true } rumble && rumble.HasUnclaimedMilestoneRewards(),
        },
        new()
        {
            Title = static () => Loca.TournamentTitle, Picture = static () => new("Map", "sprite_event_tournament"),
            Screen = MenuContentType.TournamentMapContent, Invite = TournamentInfoPopupContent.Open, BeginsWithPlayer = true,
            Mode = static () => Player.Tournaments, State = static () => ClientFeatureState.Tournament(PlayerState, Dc), Place = static udis => udis.TournamentUnlockUdi,
            End = static () => Player.Tournaments.CurrentTournamentInstance?.BucketMetadata.TournamentEndTime, Calls = MenuHelpers.ShouldNotifyNewTournament,
        },
        new()
        {
            Title = static () => Loca.BadlandsTitle, Picture = static () => new("Map", "sprite_event_badlands"), Screen = MenuContentType.BadlandsMapContent, News = PlayerPreferencesBoolKey.NewBadlandsNotifier,
            Mode = static () => Player.Badlands, State = static () => ClientFeatureState.Badlands(Dc), Place = static udis => udis.BadlandsUnlockUdi,
            End = static () => Player.Badlands.CurrentBadlandsInstance?.EndTimeEpoch, Announced = static events => events.GetAvailableBadlandsNumberOrNull(),
        },
    ];

    public required Func<string> Title { get; init; }
    public required Func<SpriteAtlasEntry> Picture { get; init; }

    /// <summary>Its map, or a screen of its own.</summary>
    public required MenuContentType Screen { get; init; }

    /// <summary>Opens the screen that it has in place of a map.</summary>
    public Action? Enter { get; init; }

    /// <summary>Tells what it is to those who have not joined, or while there is none.</summary>
    public Action? Invite { get; init; }
    public required Func<ITimedMode> Mode { get; init; }
    public required Func<FeatureState> State { get; init; }

    /// <summary>Whoever has won there may enter.</summary>
    public required Func<ConfigUnlockUdiDynamic, string> Place { get; init; }

    /// <summary>When the one that goes on is over; null while there is none.</summary>
    public required Func<long?> End { get; init; }

    /// <summary>The number of one that is known, though it has not begun for this player.</summary>
    public Func<LteSystem, int?> Announced { get; init; } = static _ => null;

    /// <summary>Each player has his own, which begins when he joins.</summary>
    public bool BeginsWithPlayer { get; init; }
    public Func<bool> IsJoined { get; init; } = static () => true;

    /// <summary>Set until the player has turned its card over.</summary>
    public PlayerPreferencesBoolKey? News { get; init; }

    /// <summary>The same where events have numbers: the last one whose card he has turned over.</summary>
    public PlayerPreferencesLongKey? LastSeen { get; init; }

    /// <summary>Whether something in it waits for the player.</summary>
    public Func<bool> Calls { get; init; } = static () => false;

    /// <summary>Why this player cannot take part in the one that goes on.</summary>
    public Func<string?> Refusal { get; init; } = static () => null;

    static Player Player => GameLogic.Binder.GameState.Player;
    static PlayerState PlayerState => GameLogic.Binder.GameState.PlayerState;
    static DynamicConfiguration Dc => App.Binder.DynamicConfig;

    public bool IsRunning => End() != null;
    public bool IsEntered => IsRunning && IsJoined();
    public bool IsOpen => Mode().Unlocked && State() == FeatureState.Enabled && (IsRunning || BeginsWithPlayer);
    public bool IsNew => Mode().Unlocked && (News is { } news && PlayerPreferences.BoolKeyExistsAndIsTrue(news) || LastSeen is { } seen && Number > PlayerPreferences.GetLong(seen));
    public bool IsOffered => MenuContentResources.Has(Screen) && State() != FeatureState.Hidden
        && (IsRunning || BeginsWithPlayer || Number != null);

    /// <summary>Its card in the world is new, or marked.</summary>
    public bool CallsPlayer => (IsNew || Calls()) && IsOffered;

    int? Number => GameLogic.Binder.LteSystem is { } events ? Announced(events) : null;

    public void TurnOver()
    {
        if (News is { } news) PlayerPreferences.SetBool(news, false);
        if (LastSeen is { } seen) PlayerPreferences.SetLong(seen, Number ?? 0);
    }

    /// <summary>Why nobody can enter, or this player cannot; null when he can.</summary>
    public string? Explain() => MenuHelpers.ExplainClosed(State())
        ?? (!Mode().Unlocked ? DescribeUnlocking(Place(Dc.UnlockUdi)) : !IsEntered && Invite == null ? Loca.KillswitchFeatureTemporarilyDisabled : Refusal());

    /// <summary>Tells where in the campaign one has to win first.</summary>
    internal static string DescribeUnlocking(string place) => Player.CampaignV2.GetNode(place) switch
    {
        null => Loca.KillswitchFeatureComingSoon,
        { } last when last.IsLastNode() => Loca.UiUnlockFeatureDescriptionCampaignAct(last.Template.Act.GetDescription()),
        { } node => Loca.UiUnlockFeatuteDescription(node.GetName()),
    };

    static string? RefuseStronghold()
    {
        if (GameLogic.Binder.GameState.ClientsideGuildState.GetCurrentStronghold() == null) return Loca.StrongholdFeatureUnlockDescription;
        return Dc.KillSwitches.StrongholdGuildJoinCheck && Player.Strongholds.CurrentStronghold?.StartTimeEpoch < Player.GuildHistory.JoinedDate ? Loca.GuildJoinedTime : null;
    }
}
