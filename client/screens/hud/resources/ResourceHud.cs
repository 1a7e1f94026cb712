/*
 * Keeps the counters in step with the player, the open screens and the run. OnAfterFrame does this
 * at most about ten times a second and in a fixed order: it takes over a new player, swaps the
 * event's counters, chooses which blocks show, lets amounts that did not fly catch up, and
 * refreshes the caps. The blocks live in m_blocks, which flights and clicks use too, and an amount
 * may lag behind what the player owns while sprites are in the air. Make must run first, since
 * landing flights find the bar through Binder.ResourceHud.
 */
namespace View;

static partial class Binder
{
    public static ResourceHud ResourceHud { get; set; }
}

/// <summary>
/// The bar at the top of the window, over menus and fights: what the player owns. It shows what the open screen is about, and
/// counts what flies to it only when it lands.
/// </summary>
public sealed partial class ResourceHud : Component
{
    /// <summary>In units; all screens begin below it.</summary>
    public const float Height = 96;

    const float SecondsBetweenLooks = 0.1f;

    /// <summary>
    /// Each type in both lists needs a block from Layout, because ChooseCounters indexes m_blocks
    /// directly and a missing key throws.
    /// </summary>
    static readonly ResourceType[]
        s_switchable = [ResourceType.Coin, ResourceType.TournamentChip, ResourceType.EpicMark, ResourceType.LuckyCharm, ResourceType.TowerCore],
        s_shards = [ResourceType.ShardFire, ResourceType.ShardFrost, ResourceType.ShardVoid, ResourceType.ShardPhysical];

    /// <summary>Whose counters these are.</summary>
    Player? m_player;
    CollectLteInstance? m_collection;
    /// <summary>
    /// The same blocks stand in m_blocks, so both must change together, as they do in
    /// FollowCollection.
    /// </summary>
    ResourceBlock[] m_collected = [];
    float m_nextLook;

    static Player? Player => GameLogic.Binder.GameState.Player;
    static DynamicConfiguration Dc => App.Binder.DynamicConfig;
    static MenuSystem Menus => Binder.MenuSystem;

    public ResourceBlock? GetResourceBlock(ResourceType type) => m_blocks.GetValueOrDefault(type);

    /// <summary>Shows what the player owns now, at once.</summary>
    public void ResetCounters()
    {
        foreach (var (type, block) in m_blocks) block.Amount.Set(Player!.Resources.GetResourceAmount(type));
    }

    protected override void OnAfterFrame()
    {
        if (Player is not { } player)
        {
            // Nobody is logged in yet.
            m_mainPanel.Object.ActiveSelf = m_ground.Enabled = m_connectionError.Object.ActiveSelf = false;
            return;
        }
        // A new player is taken over at once, even during a transition. For the same one the bar
        // waits until the transition is over and 0.1 seconds have passed since the last look.
        if (player == m_player && (Menus.InTransition || Time.RealNow < m_nextLook)) return;

        // Has to be asked before m_player is overwritten, or no player would ever look new and the
        // old amounts would stay.
        var isNew = player != m_player;
        (m_player, m_nextLook) = (player, Time.RealNow + SecondsBetweenLooks);
        if (isNew) ResetCounters();
        FollowCollection(player);
        ChooseCounters(player, isNew);
        // Once nothing has flown for a while, this brings each counter into the range from what is
        // owned to that plus the rewards of a boss whose chest is unopened.
        CountWhatDidNotFly();
        ShowCaps(player);
        m_connectionError.Object.ActiveSelf = Network.Binder.ConnectionMonitor is { ConnectionProblems: true };
    }

    void ChooseCounters(Player player, bool instant)
    {
        var dungeon = GameLogic.Binder.GameState.ActiveDungeon;
        var isWanted = (Binder.NavHud.IsVisible || Splash.Instance is not { IsVisible: true }) && !(FirstLesson.IsIn(dungeon) && Binder.TutorialSystem.WillTeach("T003A"));
        // The "or" belongs to the pattern: a run counts as a fight when the navigation is hidden
        // and the topmost menu is either none or a speech bubble.
        var isFighting = dungeon != null && !Binder.NavHud.IsVisible && Menus.GetTopmostActiveMenuType() is MenuType.NONE or MenuType.SpeechBubble;
        m_mainPanel.Object.ActiveSelf = isWanted;
        m_ground.Enabled = isWanted && !isFighting;

        var (areShardsOpen, isPowerOpen) = (AreShardsWanted(), Menus.IsMenuContentTypeInActiveStack(MenuContentType.DungeonNodePopupContent));
        var switchable = ChooseSwitchable(dungeon);
        foreach (var type in s_switchable) m_blocks[type].Show(type == switchable, instant);
        foreach (var type in s_shards) m_blocks[type].Show(areShardsOpen, instant);
        var (keys, tokens) = (m_blocks[ResourceType.Key], m_blocks[ResourceType.Token]);
        // In a fight keys and tokens stay away until a flight to them starts, which FindTarget
        // announces with Await.
        keys.Show(!areShardsOpen && (!isFighting || keys.IsAwaited), instant);
        tokens.Show(!areShardsOpen && !isPowerOpen && (!isFighting || tokens.IsAwaited), instant);
        foreach (var item in m_collected) item.Show(Array.Exists(m_collected, static one => one.IsAwaited), instant);
        Slide(m_level, !areShardsOpen, instant);
        Slide(m_powerPanel, isPowerOpen, instant);
        if (isPowerOpen) m_power.CountTo(player.Characters.ActiveCharacter.GetPower(-1));
    }

    /// <summary>What the present event collects has two counters below the others, which come when some of it does.</summary>
    void FollowCollection(Player player)
    {
        var collection = player.CollectLtes.CurrentCollectLte;
        if (collection == m_collection) return;

        m_collection = collection;
        foreach (var item in m_collected)
        {
            // Leaves m_blocks before its object is destroyed, so that no later look or flight
            // finds a dead block.
            m_blocks.Remove(item.Type);
            item.Object.Destroy();
        }
        m_collected = collection == null ? [] : [AddCollected(collection.ItemAResourceType, 218), AddCollected(collection.ItemBResourceType, 480)];
    }

    ResourceBlock AddCollected(ResourceType type, float x)
    {
        var block = Ui.Add(m_mainPanel, () => Block(type, x, 236).At(Align.Up, x, 16 + Height));
        // Starts at what is owned, so it does not count up from nothing when ChooseCounters first
        // shows it.
        block.Amount.Set(Player!.Resources.GetResourceAmount(type));
        block.Show(false, instant: true);
        return block;
    }

    /// <summary>The topmost screen that wants one has it; a run for prizes of its own shows those.</summary>
    static ResourceType ChooseSwitchable(ActiveDungeon? dungeon)
    {
        // A wish for a type outside s_switchable is passed over and the search goes on below it.
        // After the menus comes the open place of the navigation, then the run's prize, then
        // coins.
        for (var i = Menus.ActiveMenus.Count - 1; i >= 0; i--)
            if (Menus.ActiveMenus[i].ActiveContentObject?.WantedCounter is { } wanted && Array.IndexOf(s_switchable, wanted) >= 0) return wanted;
        if (Binder.NavHud.OpenPlace is { } place) return Array.IndexOf(s_switchable, place.WantedCounter) >= 0 ? place.WantedCounter : ResourceType.Coin;
        return dungeon?.Node.Prize ?? ResourceType.Coin;
    }

    static bool AreShardsWanted()
    {
        for (var i = 0; i < Menus.ActiveMenus.Count; i++)
            if (Menus.ActiveMenus[i].ActiveContentObject?.WantsShards == true) return true;
        return false;
    }

    static void Slide(OffscreenOpenClose panel, bool open, bool instant)
    {
        if (!instant && open == panel.IsOpen) return;

        if (open) panel.Open(instant ? 0 : ConfigUi.SLIDING_PANEL_ENTRY_DURATION);
        else panel.Close(instant ? 0 : ConfigUi.SLIDING_PANEL_EXIT_DURATION / 2, Easing.Function.OUT_CUBIC);
    }

    void ShowCaps(Player player)
    {
        // Keys are left out because WriteKeys already puts their cap behind the amount.
        foreach (var (type, block) in m_blocks)
            if (type != ResourceType.Key) block.ShowCap(player.Resources.GetResourceCap(type, player, Dc));
        m_bonus.Enabled = GameLogic.Binder.ResourceSystem.GetResourceRegenBonusPercent(ResourceType.Key) > 0;
    }

    [ViewService(ViewStep.Huds)]
    static void Make(Transform parent)
    {
        var hud = Binder.ResourceHud = ViewContext.CreateHud<ResourceHud>(parent, CanvasOrder.ResourceHud);
        // Drops need a canvas order of their own, so m_drops is made here and not in Layout.
        // CountWhatDidNotFly asks it for running animations, so it must exist before the first
        // look at a player.
        Ui.Show(() => [hud.m_drops = Ui.Make("Drops").Object.Add<ResourceGainVisualizer>().OverWindow()], CanvasOrder.Drops, parent);
    }
}
