/*
 * Runs the home screen and the way from it into a dungeon and back. Start takes stock with Count
 * and then starts the routine Run, which hides the home, enters the dungeon, waits for its end and
 * shows the home again with the result. ShowResult compares what the player holds with that stock
 * and adds the rewards that OnRewardConsumed has gathered, so Count must come before anything is
 * won. OnResultRead then shows waiting rewards and, if m_isOnMap is set, goes back to the map. The
 * black cover hides each change of scene.
 */
using System.Collections;

namespace View;

static partial class Binder
{
    /// <summary>
    /// Set by HomeScreen.Make and null until then, although the type does not say so.
    /// </summary>
    public static HomeScreen HomeScreen { get; set; } = null!;
}

/// <summary>
/// Between two runs the hero stands before the gate, with all that he owns. One button leads into the next dungeon; when it
/// is over, he is back here and tells what he won.
/// </summary>
public sealed partial class HomeScreen : Component
{
    static readonly ResourceType[] s_purse = [ResourceType.Coin, ResourceType.Gem, ResourceType.Key];

    /// <summary>
    /// The amounts at the last Count. ShowResult subtracts them from the present ones.
    /// </summary>
    readonly Dictionary<ResourceType, long> m_before = [];
    readonly List<RewardEntry> m_found = [];
    /// <summary>
    /// While this is running, Start and WinAtOnce do nothing.
    /// </summary>
    Routine? m_run;
    /// <summary>
    /// Stays set after the run, because ShowResult reads from it how many floors were won and how
    /// often the hero fell.
    /// </summary>
    RunDirector? m_director;

    /// <summary>He set out from the map, and looks there first when he is back.</summary>
    bool m_isOnMap;
    int m_rankBefore;

    static Player Player => GameLogic.Binder.GameState.Player;
    static CharacterInstance Hero => Player.Characters.ActiveCharacter;
    static ScreenTransitionEffect Cover => Binder.ScreenTransitionEffect;

    /// <summary>
    /// Also true while the result lies over the home; IsIdle rules that out.
    /// </summary>
    public bool IsShown => m_home.Object.ActiveSelf;

    /// <summary>All that was won has been seen, and nothing is open.</summary>
    public bool IsIdle => IsShown && !m_result.Object.ActiveSelf && !Cover.Opaque && Splash.Instance is not { IsVisible: true } && !Binder.MenuSystem.InTransition
        && Binder.MenuSystem.GetActiveMenuStackSize() == 0 && !m_isCelebrating && !Player.CanRankUp(App.Binder.DynamicConfig.Balance);

    public void AskToLeaveRun() => Binder.MenuSystem.TransitionToMenu(MenuType.TechPopupMenu, MenuContentType.YesNoPopupContent, new YesNoPopupContent.InputParameters
    {
        TitleText = Loca.UiPromptForfeit,
        DescriptionText = Loca.UiPromptForfeitDescription,
        LeftButtonText = Loca.UiPromptNo,
        RightButtonText = Loca.UiPromptYes,
        RightButtonCallback = LeaveRun,
        NavigateBackEqualsToLeftButton = true,
        DisableCloseButton = true,
    });

    /// <summary>
    /// Each handler added here is taken off again in OnDisable, so a new one belongs in both.
    /// Otherwise a disabled screen would go on answering events, and enabling it again would make
    /// it answer twice.
    /// </summary>
    protected override void OnEnable()
    {
        var events = GameLogic.Binder.EventBus;
        events.OnGameStateInitialized += OnGameStateInitialized;
        events.OnGameplayEndingStarted += OnGameplayEndingStarted;
        events.OnGameplayStateChanged += OnGameplayStateChanged;
        events.OnRewardConsumed += OnRewardConsumed;
        Binder.EventBus.OnMenuChanged += OnMenuChanged;
    }

    protected override void OnDisable()
    {
        var events = GameLogic.Binder.EventBus;
        events.OnGameStateInitialized -= OnGameStateInitialized;
        events.OnGameplayEndingStarted -= OnGameplayEndingStarted;
        events.OnGameplayStateChanged -= OnGameplayStateChanged;
        events.OnRewardConsumed -= OnRewardConsumed;
        Binder.EventBus.OnMenuChanged -= OnMenuChanged;
    }

    void OnGameStateInitialized()
    {
        // The home must stand before the splash fades, or the player would look at an empty
        // screen.
        ShowHome();
        StartRoutine(Splash.Instance.AnimateToTransparent());
        StartRoutine(ShowRewards());
    }

    /// <summary>Where the player has not been yet, or the run that he was in when he closed the game.</summary>
    static (DungeonNode Node, int Floor) GetNext()
    {
        // The first tutorial node goes before all else until it is completed. Then comes the
        // running dungeon, unless it is a campaign node whose template is marked as lost, and last
        // the node that the campaign recommends.
        DungeonNode node = Player.Tutorials.TutorialNodes[0] is { IsCompleted: false } first ? first
            : Player.ActiveDungeonSynced?.Node is { } running and not CampaignDungeonNode { Template.IsLost: true } ? running
            : Player.CampaignV2.GetNextRecommendedCampaignNode(Player, out _);
        // The running dungeon is asked for first: a place won earlier that is now being played on
        // floor 3 gives 3, not 1.
        return (node, FloorOf(node));
    }

    static bool IsRunning(DungeonNode node) => Player.ActiveDungeonSynced?.Node == node;

    /// <summary>Where he goes on; a place that was won begins anew.</summary>
    static int FloorOf(DungeonNode node) => IsRunning(node) ? Player.ActiveDungeonSynced.Floor : node.AllFloorsCompleted() ? 1 : node.GetHighestAccessibleFloor();

    /// <summary>Goes to a place that the player chose on the map, and back there.</summary>
    public void StartRun(DungeonNode node, List<Guid>? companions)
    {
        m_isOnMap = true;
        Start(node, FloorOf(node), companions);
    }

    void OnFight()
    {
        m_isOnMap = false;
        var (node, floor) = GetNext();
        // A companion is looked for when a new run begins; one that is being continued gets none
        // from here.
        Start(node, floor, Player.ActiveDungeonSynced == null ? NetworkUtils.FindCompanion(node) : null);
    }

    void OnMap() => Binder.MenuSystem.TransitionToMenu(MenuType.InstantPopupMenu, MenuContentType.MapMenuContent);

    void Start(DungeonNode node, int floor, List<Guid>? companions)
    {
        // A second click during a run must not get as far as Count, which would wipe the stock
        // that the result is measured against.
        if (m_run is { IsRunning: true }) return;

        Count();
        m_run = StartRoutine(Run(node, floor, companions));
    }

    /// <summary>Pays for all chests of a place that was won before, without going there.</summary>
    public void WinAtOnce(DungeonNode node)
    {
        if (m_run is { IsRunning: true }) return;

        Count();
        // Count has to come before this, since the command can already change what the player
        // holds. If it is refused, the menus stay open and no result is shown.
        if (!GameLogic.Binder.PlayerCommandProcessor.Execute(new CmdSimNodeGainChests { Udi = Udi.Create(node) }).IsOk) return;

        // Comes before Show, because ShowResult measures what the player holds at that moment.
        HeadlessPlayer.TakeRewards(Player);
        m_isOnMap = true;
        StartRoutine(Show());

        IEnumerator Show()
        {
            // The result is part of the home screen, so the menus over it have to go first.
            yield return Binder.MenuSystem.WaitAndCloseAllMenus();
            ShowPlayer();
            ShowResult(node, isWon: true);
        }
    }

    /// <summary>What he has before he wins more.</summary>
    void Count()
    {
        m_found.Clear();
        m_before.Clear();
        m_rankBefore = Player.Rank;
        // ShowResult walks through these same keys, so a resource without a visual config is never
        // reported as won.
        foreach (var type in ConfigUi.RESOURCE_TYPE_VISUAL_CONFIGS.Keys) m_before[type] = Player.Resources.GetResourceAmount(type);
    }

    void OnUpgrade()
    {
        HeadlessPlayer.UseCards(Player);
        HeadlessPlayer.Empower(Player);
        ShowPlayer();
        m_power.Text.Pulse();
    }

    void LeaveRun()
    {
        if (m_director.Exists()) m_director.Leave();
        Binder.DungeonHud?.GiveUp();
    }

    IEnumerator Run(DungeonNode node, int floor, List<Guid>? companions)
    {
        // Whether he won is told by this count having grown: 2 before and 3 after is a victory, 2
        // and 2 a defeat.
        var timesWon = node.CompletionCount;
        // A won place is reset so that it can be played again. A running one is left alone, or its
        // progress would be lost.
        if (!IsRunning(node) && node.AllFloorsCompleted()) GameLogic.Binder.PlayerCommandProcessor.Execute(new CmdResetNode { Udi = Udi.Create(node) });
        yield return Cover.FadeToBlackRoutine();
        yield return Binder.MenuSystem.InstantCloseAllMenus();
        TitleScene.IsShown = m_home.Object.ActiveSelf = false;
        // From here the director plays. The loop below looks again each frame and ends when the
        // director is no longer busy and no dungeon is active, so the home does not come back
        // between two floors.
        m_director = Game.Enter(node, floor, companions);
        m_director.IsPlayed = true;
        while (m_director.IsBusy || GameLogic.Binder.GameState.ActiveDungeon != null) yield return null;

        Cover.SetOpaque(true);
        ShowHome();
        ShowResult(node, node.CompletionCount > timesWon);
        var isRewardWaiting = Player.Rewards.UnclaimedRewards.Count > 0;
        // Straight back to the map only if there is nothing to show. Otherwise OnResultRead opens
        // it after the result and the rewards.
        if (m_isOnMap && !m_result.Object.ActiveSelf && !isRewardWaiting) OnMap();
        yield return Cover.FadeFromBlackRoutine();
        // No result means no button to press, so the waiting rewards are started from here, after
        // the cover has gone.
        if (isRewardWaiting && !m_result.Object.ActiveSelf) OnResultRead();
    }

    /// <summary>Nobody watches how one floor is taken down and the next one is built.</summary>
    void OnGameplayEndingStarted(ActiveDungeon dungeon)
    {
        if (!dungeon.SeamlessTransition) Cover.SetOpaque(true);
    }

    void OnGameplayStateChanged(GameplayState previous, GameplayState current)
    {
        // Lifts the cover that Run or the end of the last floor has laid over the scene, once
        // there is something to play.
        if (current == GameplayState.ACTION) Cover.FadeFromBlackRoutine();
    }

    void OnRewardConsumed(Player player, Reward reward)
    {
        // Resources are left out because ShowResult finds them by comparing amounts; gathered here
        // as well, they would be shown twice.
        foreach (var entry in reward.Contents)
            if (entry.Category != RewardCategory.Resource) m_found.Add(entry);
    }

    void ShowHome()
    {
        TitleScene.IsShown = true;
        TitleScene.Clear();
        Binder.MenuSystem.ResetAndShowMenuHero(Hero, silent: true);
        m_home.Object.ActiveSelf = true;
        ShowPlayer();
        Binder.AudioSystem?.TransitionToSnapshot(AudioMixerSnapshotType.Menu, 1);
        Binder.AudioSystem?.PlayMusic(AudioSourceType.Music_Menu);
        Binder.AudioSystem?.PlayAmbience(AudioSourceType.Ambience_Menu);

        var (node, floor) = GetNext();
        m_next.Value = node.GetName();
        m_floor.Value = Loca.AnnouncementFloorNumber(floor);
        m_fight.Text!.Value = (Player.ActiveDungeonSynced == null ? Loca.UiPromptFight : Loca.UiPromptContinue).ToUpperLoca();
    }

    /// <summary>On the hero's screen much can have changed.</summary>
    void OnMenuChanged(Menu? left, Menu? shown)
    {
        // Acts when the last menu has closed over a visible home, not when one menu gives way to
        // another.
        if (shown != null || !m_home.Object.ActiveSelf) return;

        Binder.MenuSystem.ResetAndShowMenuHero(Hero, silent: true);
        ShowPlayer();
        ShowNewRewards();
    }

    void ShowPlayer()
    {
        m_name.Value = Player.Name;
        m_rank.Value = $"{Player.Rank}";
        var needed = App.Binder.DynamicConfig.Balance.XpRequiredForPlayerRankUp(Player.Rank);
        // The bar stops at full while the label tells the true numbers: 150 of 200 fills 0.75, and
        // 250 of 200 fills 1 beside "250 / 200".
        var xp = Player.Resources.GetResourceAmount(ResourceType.Xp);
        (m_experience.Value, m_experience.Label.Value) = (Math.Min(1, (float)xp / needed), $"{xp} / {needed}");
        m_power.CountTo(Hero.GetPower(-1));
        for (var i = 0; i < s_purse.Length; i++) m_amounts[i].CountTo(Player.Resources.GetResourceAmount(s_purse[i]));
        // Must come before the settings badge below, which asks whether the map button is shown.
        m_map.Object.ActiveSelf = m_shop.Object.ActiveSelf = Player.Tutorials.TutorialNodes[0].IsCompleted;
        if (Player.CampaignV2.GetNextRecommendedCampaignNode(Player, out _) is { } next) m_map.Icon!.Sprite = Sprites.Find(next.Template.Act.Icon);
        m_map.Notifier = Player.CampaignV2.Acts.Exists(act => act.PendingUnlockCeremony || act.GetFirstNodeWithPendingUnlockAnnouncement() != null) ? "!" : null;
        m_settings.Notifier = m_map.Object.ActiveSelf && PreferencesPopupContent.HasNews ? "!" : null;
        m_upgrade.Object.ActiveSelf = HeadlessPlayer.FindItemToEmpower(Player) != null;
    }

    void ShowResult(DungeonNode node, bool isWon)
    {
        // Only gains count: 500 coins before and 620 now are shown as 120, while what was spent or
        // stayed the same drops out.
        var won = m_before.Select(old => (Type: old.Key, Gain: Player.Resources.GetResourceAmount(old.Key) - old.Value)).Where(gain => gain.Gain > 0).ToList();
        // Who has only turned round need not be told, and chests speak for themselves.
        if (won.Count == 0 && m_found.Count == 0 && (m_director is { FloorsWon: 0, Defeats: 0 } || Player.Rewards.UnclaimedRewards.Count > 0)) return;

        m_resultTitle.Value = (isWon ? Loca.UiStatusVictory : Loca.UiStatusDefeat).ToUpperLoca();
        m_resultPlace.Value = node.GetName();
        m_resultRank.Value = Loca.UiStatusLevelNumber(Player.Rank);
        m_resultRank.Object.ActiveSelf = Player.Rank > m_rankBefore;
        // Resources and other rewards fill their cells by different methods, so each becomes an
        // action that fills one cell, and a single grid can show both.
        m_won.Show(won.Select(gain => (Action<RewardCell>)(cell => cell.InitializeWithResource(gain.Type, gain.Gain)))
            .Concat(m_found.Select(entry => (Action<RewardCell>)(cell => cell.InitializeWithRewardEntry(entry)))).Take(MostShown), (cell, show) => show(cell));
        m_result.Object.ActiveSelf = true;
        m_won.Cells.Deal();
        // OnResultRead takes the listener off again. While a menu is open, going back leaves that
        // menu first and the result stays.
        Binder.InputSystem.PushBackNavigationListener(GoBack);
    }

    void GoBack()
    {
        if (Binder.MenuSystem.GetTopmostActiveMenu() != null) Binder.MenuSystem.ReturnToPreviousMenu();
        else OnResultRead();
    }

    void OnResultRead()
    {
        Binder.InputSystem.PopBackNavigationListener(GoBack);
        m_result.Object.ActiveSelf = false;
        StartRoutine(GoOn());

        IEnumerator GoOn()
        {
            // The map waits until the rewards are done. By then the home may be hidden because a
            // new run has begun, and the map must not open over that.
            yield return ShowRewards();
            if (m_isOnMap && m_home.Object.ActiveSelf) OnMap();
        }
    }

    [ViewService(ViewStep.Huds)]
    static void Make(Transform parent) => Binder.HomeScreen = ViewContext.CreateHud<HomeScreen>(parent, CanvasOrder.NavHud);
}
