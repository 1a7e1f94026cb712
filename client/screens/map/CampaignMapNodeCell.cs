/*
 * Shows one dungeon node as a pressable cell on a map and reports clicks to whoever initialized
 * it. Make builds the images once; Initialize then sets the node and calls Reconstruct, which
 * reads the state of node and player afresh and sets every look from it. Reconstruct also
 * refreshes stars and badge, and OnFrame repeats only the badge about once a second. HangBadge,
 * HideNotifier and Celebrate adjust what Reconstruct has set, so they belong after it.
 */
namespace View;

/// <summary>One place on the map of a land: what waits there, and whether the player has been there, may go there, or must wait.</summary>
public sealed class CampaignMapNodeCell : Component
{
    const float Size = 190, BadgeSize = Size * 0.62f, LastNodeScale = 1.4f, CLOCK_REFRESH_INTERVAL = 1;

    static readonly Color s_lockedColor = Color.Hex("b9b0a3"), s_lockedBorder = Color.Hex("dcdcdc");

    Action<CampaignMapNodeCell>? m_clicked;
    Image m_bg, m_light, m_icon, m_border, m_lock, m_notifier, m_badge, m_badgeIcon;
    Text m_badgeText;
    float m_refreshedAt;

    public PrettyButton Button { get; private set; }

    /// <summary>What he has earned there; a new one is seen once it has been celebrated.</summary>
    public StarContainer Stars { get; private set; }
    public DungeonNode Node { get; private set; }
    public RectTransform RectTm => (RectTransform)Transform;

    internal static CampaignMapNodeCell Make() => Ui.Part<CampaignMapNodeCell>(cell => [cell.Button = Ui.Pressable(cell.OnClick, cell.Build()).Size(Size, Size)]);

    public void Initialize(DungeonNode node, Action<CampaignMapNodeCell> clicked)
    {
        (Node, m_clicked) = (node, clicked);
        Button.Object.Name = node.NodeId;
        Reconstruct();
    }

    CampaignNodeTemplate? Template => (Node as CampaignDungeonNode)?.Template;
    /// <summary>
    /// Outside of the campaign there is no template, and the node itself is asked.
    /// </summary>
    bool IsLast => Template?.IsLastPrimaryNode() ?? Node.IsLastNode();

    public void Reconstruct()
    {
        var isRunning = Player.ActiveDungeonSynced?.Node == Node;
        // A running place counts as open whatever else holds. Any other must be unlocked and have
        // its ceremony behind it, so a freshly unlocked place still looks closed until then.
        var isOpen = isRunning || !Node.PendingUnlockCeremony_ && !Node.IsLocked();
        var sign = ModeLook.Of(Node).GetSign(Node);
        m_bg.Sprite = Sprites.Find(sign?.Ground ?? ConfigUi.DungeonNodes.DefaultNodeBg);
        // The icon of a last place goes before the sign of the mode, and that before the icon of a
        // modifier.
        m_icon.Sprite = Sprites.Find(IsLast ? ConfigUi.DungeonNodes.LastNodeIcon : sign?.Icon ?? ChooseIcon());
        Ui.Grey(!isOpen, m_bg, m_icon, m_border);
        (m_bg.Color, m_border.Color) = isOpen ? (Color.White, Color.White) : (s_lockedColor, s_lockedBorder);
        m_icon.Color = isOpen ? Color.White : s_lockedColor.WithAlpha(0.5f);
        m_border.Sprite = Sprites.Find(sign?.Border ?? ConfigUi.DungeonNodes.DefaultSelectedBorder);
        // Only a place that is open and not yet completed goes without a border.
        m_border.Object.ActiveSelf = Node.IsCompleted || !isOpen;
        (m_lock.Object.ActiveSelf, m_lock.Color) = (!isOpen, Color.White);
        m_light.Object.ActiveSelf = isRunning;
        // This is set anew each time, so a HideNotifier from before is undone here.
        m_notifier.Object.ActiveSelf = isOpen && !Node.Inspected;
        Transform.LocalScale = new(IsLast ? LastNodeScale : 1);
        ShowStars(isOpen);
        RefreshBadge();
    }

    void ShowStars(bool isOpen)
    {
        // With stars switched off, or outside of the campaign, this is null; the comparison below
        // is then false and the stars stay hidden, so the node is never null where they are
        // counted.
        var node = StaticConfiguration.STARS_ENABLED ? Node as CampaignDungeonNode : null;
        Stars.Object.ActiveSelf = isOpen && node?.GetAvailableStarCount() > 0;
        if (Stars.Object.ActiveSelf) Stars.Refresh(Player.CampaignV2.GetCollectedStarsForNode(node!) - (node!.PendingStarGainCeremony ? 1 : 0));
    }

    /// <param name="room">On that side, in units of the map.</param>
    public void HangBadge(bool isLeft, float room = float.PositiveInfinity)
    {
        // The badge hangs inside the scaled cell, so room is divided by the scale, and half a
        // badge is taken off because it is placed by its middle. A last place with 140 units gets
        // 140 / 1.4 - 58.9 = 41.1; without a limit it is 190 * 0.58 = 110.2. Reconstruct sets the
        // scale, so it must have run before.
        var away = MathF.Min(Size * 0.58f, room / Transform.LocalScale.X - BadgeSize / 2);
        m_badge.Rect.AnchoredPosition = new(isLeft ? -away : away, Size * 0.24f);
        // The notifier goes to the other side, so the two do not cover each other.
        m_notifier.Rect.AnchoredPosition = new(Size * (isLeft ? 0.5f : -0.5f), Size * 0.16f);
    }

    /// <summary>Something else points there already.</summary>
    public void HideNotifier() => m_notifier.Object.ActiveSelf = false;

    /// <summary>The place has just opened.</summary>
    public void Celebrate()
    {
        Button.Pop(from: 0.5f, seconds: 0.35f);
        m_bg.Sparkle().Shine();
        DropLock();
    }

    /// <summary>It springs off and falls into the sea.</summary>
    void DropLock()
    {
        const float Seconds = 0.6f, Aside = 70, Leap = 260, Fall = 520, Turn = 140;

        // Reconstruct hides the lock of an open place, so it has to be shown again for the fall.
        m_lock.Object.ActiveSelf = true;
        var home = m_lock.Rect.AnchoredPosition;
        PartMover.Of(m_lock).Begin(PartMover.Kind.Place, Seconds, 0, share =>
        {
            m_lock.Color = Color.White.WithAlpha(1 - share * share);
            // At the end the lock is fully transparent, and way falls back to 0 to bring it home
            // and upright unseen; Reconstruct later makes it white again. At share 0.5 it is 35
            // aside, 260 * 0.5 - 520 * 0.25 = 0 high, level with its start, and falls from there
            // on.
            var way = share < 1 ? share : 0;
            m_lock.Rect.AnchoredPosition = home + new Vector2(Aside * way, Leap * way - Fall * way * way);
            m_lock.Transform.LocalEuler = new(0, 0, -Turn * way);
        });
    }

    void OnClick() => m_clicked?.Invoke(this);

    /// <summary>Bonuses of farms end while one looks at them.</summary>
    protected override void OnFrame()
    {
        // A cell that has been made but not initialized has no node yet. RefreshBadge notes the
        // time, so a Reconstruct also puts off the next turn.
        if (Node != null && Time.RealNow > m_refreshedAt + CLOCK_REFRESH_INTERVAL) RefreshBadge();
    }

    SpriteAtlasEntry ChooseIcon()
    {
        // The first modifier with an icon of its own decides, so the order in which the node lists
        // them matters.
        foreach (var modifier in Node.GetActiveDungeonModifiers())
            if (ConfigUi.DungeonNodes.NodeIconsByDungeonModifier.TryGetValue(modifier, out var icon)) return icon;
        return ConfigUi.DungeonNodes.DefaultNodeIcon;
    }

    /// <summary>Whose boss waits there, or how much more the farm pays now.</summary>
    void RefreshBadge()
    {
        m_refreshedAt = Time.RealNow;
        var bonus = ModeLook.Of(Node).GetBonus(Node)?.Percent ?? 0;
        // The taunt goes once the boss is beaten, and there is none without a template.
        var taunt = Node.IsCompleted || !Node.Kind.HasBoss ? null : Template?.BossTaunt;
        m_badge.Object.ActiveSelf = bonus > 0 || taunt != null;
        if (!m_badge.Object.ActiveSelf) return;

        // If a place has both, the ground is that of the boss, but the text still tells the bonus,
        // such as "+25%".
        m_badge.Sprite = Sprites.Find(taunt != null ? ConfigUi.DungeonNodes.BossNodeBonusBg : ConfigUi.DungeonNodes.FarmNodeBonusBg);
        (m_badgeIcon.Sprite, m_badgeIcon.Enabled) = (Sprites.Find(taunt), taunt != null);
        m_badgeText.Value = bonus > 0 ? $"+{bonus}%" : "";
    }

    Image Build()
    {
        m_bg = Ui.Image(null).Size(Size, Size);
        m_light = Ui.Glow(Tone.Gold, Size * 1.7f, 0.9f).At(Align.Center);
        m_border = Ui.Image(null, Size).At(Align.Center);
        m_icon = Ui.Image(null, Size * 0.52f).At(Align.Center, 0, Size * 0.1f);
        m_lock = Ui.Icon("icon_mini_lock", Size * 0.36f).At(Align.LowerRight, Size * 0.08f, Size * 0.06f);
        m_notifier = Ui.Badge().At(Align.Center);
        Stars = Ui.Stars(0, 3, Size * 0.26f).At(Align.Down, 0, -8);
        m_badge = Ui.Image(null, BadgeSize).At(Align.Center);
        Ui.Put(m_badge.Transform, m_badgeIcon = Ui.Image(null, Size * 0.46f).At(Align.Center, 0, 6), m_badgeText = Ui.Label().Heavy().Sized(40).At(Align.Center, 0, 6));
        // The order is the order of drawing: the glow lies lowest, and the badge covers whatever
        // it overlaps.
        Ui.Put(m_bg.Transform, m_light, m_border, m_icon, m_lock, Stars, m_notifier, m_badge);
        return m_bg;
    }

    static Player Player => GameLogic.Binder.GameState.Player;
}
