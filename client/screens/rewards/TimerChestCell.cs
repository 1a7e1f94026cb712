/*
 * Shows the chests that unlock with time in two forms: a cell that opens one chest or offers it
 * for gems, and a row of signs for use during a run. In both, OnFrame compares the real clock with
 * m_refreshAt, and Refresh redraws and sets the next moment a random span ahead. Both ask
 * CanBeOpened whether a chest is ready, so they follow the same rule. A cell is given its chest
 * through Initialize, while the row reads the player's slots itself.
 */
namespace View;

/// <summary>A place for a chest that opens by itself in time. Whoever cannot wait pays gems.</summary>
public sealed class TimerChestCell : Component
{
    /// <summary>
    /// Each Refresh draws a new span from this range, so cells made together drift apart instead of
    /// redrawing in the same frame.
    /// </summary>
    const float ShortestInterval = 0.15f, LongestInterval = 0.3f;

    Image m_chest;
    Image m_empty;
    Text m_time, m_open;
    LinearLayout m_price;
    Text m_priceText;
    float m_refreshAt;

    static Player Player => GameLogic.Binder.GameState.Player;

    public Reward? Reward { get; private set; }
    public PrettyButton Button { get; private set; }

    bool IsReady => CanBeOpened(Reward);
    /// <summary>
    /// Needs a chest to be there, so it is read only while one is waiting or after the null check
    /// in OnClick. It is worked out from the seconds left at each call.
    /// </summary>
    long Price => App.Binder.DynamicConfig.Loot.GetTimerChestUnlockPrice(Reward!.SecondsToUnlock);

    /// <summary>
    /// Null matches neither pattern and gives false, so empty slots can be passed in.
    /// </summary>
    internal static bool CanBeOpened(Reward? chest) => chest is { IsUnlocked: true } or { IsUnlockingAndReadyToUnlock: true };

    public void Initialize(Reward? chest)
    {
        Reward = chest;
        // An empty place keeps its former sprite; Refresh hides the whole image instead.
        if (chest != null) m_chest.Sprite = Sprites.Find(ConfigUi.ChestTypeVisualConfigs[chest.Chest].FloaterClosed);
        Refresh();
    }

    public void Refresh()
    {
        // Set before the early return below, or a cell that is empty or ready would refresh on
        // every frame.
        m_refreshAt = Time.RealNow + Chance.Range(ShortestInterval, LongestInterval);
        // A cell is empty, ready or waiting, one at a time. Only the last gets past the return
        // below, which is why Reward can be taken as present there.
        var isWaiting = Reward != null && !IsReady;
        m_chest.Object.ActiveSelf = Reward != null;
        m_empty.Object.ActiveSelf = Reward == null;
        m_open.Object.ActiveSelf = Reward != null && IsReady;
        m_price.Object.ActiveSelf = isWaiting;
        m_time.Object.ActiveSelf = isWaiting;
        if (!isWaiting) return;

        // A locked chest shows a word in place of the time, but still has its price.
        m_time.Value = Reward!.IsLocked ? Loca.UiStatusLocked : StringHelpers.SecondsToStringHoursMinutesOrSeconds(Reward.SecondsToUnlock);
        m_priceText.Value = $"{Price}";
    }

    protected override void OnFrame()
    {
        if (Time.RealNow >= m_refreshAt) Refresh();
    }

    void OnClick()
    {
        if (Reward is not { } chest) return;
        // Asked anew rather than taken from what is drawn: a chest that became ready since the
        // last refresh opens without the offer to pay.
        if (IsReady)
        {
            AnnouncementSystem.Celebrate(new(chest));
            return;
        }
        var look = ConfigUi.ChestTypeVisualConfigs[chest.Chest];
        // The price is fixed when the popup opens, but the slot is looked up only when the player
        // agrees, because the command knows the chest by its index alone.
        RewardPopupContent.Open(new()
        {
            Title = look.NameLoca, Floater = look.FloaterClosed, ChestType = chest.Chest, Cost = new(ResourceType.Gem, Price), ShopPaymentType = ShopPaymentType.Resources,
            OkCallback = () => GameLogic.Binder.PlayerCommandProcessor.Execute(new CmdUnlockTimerChest { SlotIdx = Player.Rewards.TimerChests.GetSlotIdx(chest) }),
        });
    }

    internal static TimerChestCell Make(float size) => Ui.Part<TimerChestCell>(cell =>
    [
        cell.Button = Ui.Pressable(cell.OnClick, Ui.Card(Ui.Column(4,
            cell.m_chest = Ui.Image(null, size * 0.5f),
            cell.m_empty = Ui.EmptyItem(size * 0.7f),
            cell.m_time = Ui.Caption(),
            cell.m_price = Ui.Row(6, Ui.Icon(ConfigUi.GetResourceTypeVisualConfig(ResourceType.Gem).Floater.SpriteId, 46), cell.m_priceText = Ui.Label().Heavy()),
            cell.m_open = Ui.Label(Loca.UiPromptOpen.ToUpperLoca()).Golden())).Gather(Align.Center).Size(size, size)).Size(size, size),
    ]);
}

/// <summary>In a run: the places for such chests, one sign each. It glows when one can be opened, and leads to where that is done.</summary>
public sealed class TimerChestQuickView : Component
{
    static readonly Color s_waiting = Color.Hex("ad72ff"), s_ready = Color.Hex("ffc110");

    /// <summary>
    /// One image for each slot, under the same index. Refresh adds the missing ones before its
    /// loop, which would otherwise reach past the end.
    /// </summary>
    readonly List<Image> m_slots = [];
    LinearLayout m_row;
    Image m_glow;
    float m_refreshAt;

    static Player Player => GameLogic.Binder.GameState.Player;

    public void Refresh()
    {
        m_refreshAt = Time.RealNow + Chance.Range(0.75f, 1.25f);
        var slots = Player.Rewards.TimerChests.Slots;
        while (m_slots.Count < slots.Count) m_slots.Add(Ui.Add(m_row.Transform, static () => Ui.Image(null, 44)));
        for (var i = 0; i < slots.Count; i++)
        {
            m_slots[i].Sprite = slots[i] == null ? Sprites.Find("icon_mini_checkbox") : Skins.Disc(Tone.Common);
            // White for an empty slot; a chest's disc is coloured by whether it can be opened.
            m_slots[i].Color = slots[i] == null ? Color.White : TimerChestCell.CanBeOpened(slots[i]) ? s_ready : s_waiting;
        }
        m_glow.Object.ActiveSelf = slots.Exists(TimerChestCell.CanBeOpened);
    }

    protected override void OnEnable()
    {
        Hear(On.RewardConsumed, OnRewardConsumed);
        Hear(HurryUp, On.TimerChestGained);
    }

    /// <summary>
    /// Draws nothing itself. Zero lies in the past, so the next frame that OnFrame accepts does the
    /// refresh, and several events before it cost only one.
    /// </summary>
    void HurryUp() => m_refreshAt = 0;

    void OnRewardConsumed(Player player, Reward reward)
    {
        if (reward.Chest != ChestType.NONE) HurryUp();
    }

    protected override void OnFrame()
    {
        // Besides the time, this needs no open menu and a dungeon that is not finishing a room or
        // ending. Until then m_refreshAt stays in the past, so the row catches up on the first
        // frame that allows it.
        if (Time.RealNow >= m_refreshAt && Binder.MenuSystem.GetTopmostActiveMenuType() == MenuType.NONE
            && GameLogic.Binder.GameState.ActiveDungeon is { CurrentGameplayState: not (GameplayState.ROOM_COMPLETION or GameplayState.END_CEREMONY or GameplayState.ENDED) }) Refresh();
    }

    static void OnClick()
    {
        // While the navigation is already visible, a click does nothing.
        if (!Binder.NavHud.IsVisible) Binder.NavHud.Show(NavHud.TAB_IDX_SHOP, source: TrackingEvent.TrackingNavigationSource.Unknown);
    }

    internal static TimerChestQuickView Make() => Ui.Part<TimerChestQuickView>(view =>
    [
        Ui.Pressable(OnClick, Ui.Stack(view.m_glow = Ui.Glow(Tone.Gold, 260, 0.9f), Ui.Card(Ui.Icon("sprite2_floater_chest_open", 84), view.m_row = Ui.Row(8)))),
    ]);
}
