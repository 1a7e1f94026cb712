/*
 * Shows one act of the campaign, or a stub for acts to come, as a cell that grows as it nears the
 * middle. Make builds the parts, Initialize fills them through Reconstruct or ReconstructStub, and
 * Approach sets the size, the facts and the swell. The same cell can be filled again for another
 * act, so each of the two ways sets what the other may have changed. The veil, the foam and the
 * monster stay hidden until the opening in the other half of the class uses them.
 */
namespace View;

/// <summary>An act of the campaign as an island in the world: how strong one should be, what its last boss gives, and how far the player is.</summary>
public sealed partial class CampaignActCell : Component
{
    public const float Width = 780, Size = 900;

    static readonly Color s_openPower = Color.Hex("90BFFF"), s_lockedPower = Color.Hex("B2B6BC");

    Action<CampaignActCell>? m_clicked;
    Text m_title, m_subtitle, m_power, m_starCount;
    Image m_element, m_crown, m_lock, m_veil, m_foam, m_monster;
    RewardCell m_loot;
    CanvasGroup m_facts;
    HoverTransformAnimation m_swell;
    LinearLayout m_powerBadge, m_stars;

    public CampaignActId ActId { get; private set; }
    public PrettyButton Button { get; private set; }
    public Image Icon { get; private set; }

    /// <summary>The way there is not open yet, or nobody has seen it open.</summary>
    public bool IsDrawnLocked { get; private set; }
    /// <summary>
    /// Set by Approach alone, so it holds the state of the last call.
    /// </summary>
    public bool IsInMiddle { get; private set; }
    public RectTransform RectTm => (RectTransform)Transform;

    static Campaign Campaign => GameLogic.Binder.GameState.Player.CampaignV2;

    internal static CampaignActCell Make() => Ui.Part<CampaignActCell>(cell => [cell.Button = Ui.Pressable(cell.OnClick, cell.Build()).Size(Width, Size).Light()]).Size(Width, Size);

    /// <summary>A number below 0 stands for the acts that nobody has built yet.</summary>
    public void Initialize(CampaignActId act, Action<CampaignActCell>? clicked)
    {
        (ActId, m_clicked) = (act, clicked);
        Button.Object.Name = act.Number < 0 ? "Coming soon" : $"Act {act.Number}";
        // An act with a number of 0 or more must exist in the campaign, since the result is used
        // without a check.
        if (act.Number < 0) ReconstructStub();
        else Reconstruct(Campaign.GetActInstance(act)!);
    }

    /// <summary>How near it is to the middle, from 0 to 1: what lies aside is small and tells nothing.</summary>
    public void Approach(float closeness)
    {
        // At 0 the scale is 700 / 900, about 0.78; at 0.5 it is 800 / 900, about 0.89; at 1 the
        // cell has its full size.
        Button.Transform.LocalScale = new((700 + 200 * closeness) / Size);
        m_facts.Alpha = closeness;
        // The land swells only beyond 0.75, so an act at exactly 0.75 still counts as lying aside.
        m_swell.IsHovering = IsInMiddle = closeness > 0.75f;
    }

    void Reconstruct(CampaignActInstance act)
    {
        // An act that is unlocked but has not had its ceremony is still drawn locked, so that Open
        // has a lock to burst.
        IsDrawnLocked = act.PendingUnlockCeremony || !act.Unlocked;
        // The element and the loot come from the exit node, the power from the act itself. Each
        // act needs such a node.
        var exit = act.GetExitNode()!.Template;
        Icon.Sprite = Sprites.Find(act.ActTemplate.Icon);
        (m_title.Value, m_subtitle.Value) = (act.ActTemplate.NameLoca.ToUpperLoca(), act.ActTemplate.GetDescription().ToUpperLoca());
        m_title.Sized(58, width: 620);
        m_crown.Object.ActiveSelf = act.AllPrimaryNodesCompleted();
        m_lock.Object.ActiveSelf = IsDrawnLocked;
        m_element.Sprite = Sprites.Find(ConfigUi.ELEMENT_TYPE_VISUAL_CONFIGS[exit.Element].MapSprite);
        m_power.Colored(IsDrawnLocked ? s_lockedPower : s_openPower).Value = $"{act.ActTemplate.PowerRange.Min}";
        m_loot.Object.ActiveSelf = !string.IsNullOrEmpty(exit.RiggedItemRewardOnFirstCompletion);
        if (m_loot.Object.ActiveSelf) m_loot.InitializeWithItem(exit.RiggedItemRewardOnFirstCompletion);
        // Called for open acts too, with false, which gives the colours back to a cell that was
        // grey before.
        Ui.Grey(IsDrawnLocked, Icon, m_element, m_loot.Icon, m_loot.Backdrop);
        // ReconstructStub turns these off, so they have to be turned on again when the cell passes
        // to a real act.
        m_element.Object.ActiveSelf = m_powerBadge.Object.ActiveSelf = true;
        m_stars.Object.ActiveSelf = StaticConfiguration.STARS_ENABLED && !IsDrawnLocked;
        m_starCount.Value = $"{Campaign.GetCollectedStarsForAct(ActId.Number)}/{Campaign.GetTotalStarsForAct(ActId.Number)}";
    }

    void ReconstructStub()
    {
        (m_title.Value, m_subtitle.Value) = (Loca.CampaignActComingSoon, "");
        Icon.Sprite = Sprites.Find("badlands_platform_large_2");
        Ui.Grey(true, Icon);
        m_lock.Object.ActiveSelf = true;
        // All that tells of a real act is hidden, since a stub has no act instance to read it
        // from.
        m_crown.Object.ActiveSelf = m_element.Object.ActiveSelf = m_powerBadge.Object.ActiveSelf = m_loot.Object.ActiveSelf = m_stars.Object.ActiveSelf = false;
    }

    void OnClick() => m_clicked?.Invoke(this);

    CanvasGroup Build()
    {
        m_facts = Ui.Make("Facts").Object.Add<CanvasGroup>().Fill();
        m_powerBadge = Ui.Row(10, Ui.Icon("icon_mini_power", 76), m_power = Ui.Heading()).At(Align.UpperRight, 20, 150);
        Ui.Put(m_facts.Transform,
            m_element = Ui.Icon(null, 110).At(Align.UpperLeft, 20, 130),
            m_powerBadge,
            m_loot = Ui.Reward(170).At(Align.Right, 0, -130),
            Ui.Column(8,
                Ui.Plate(m_title = Ui.Heading()),
                m_subtitle = Ui.Label(),
                m_stars = Ui.Row(10, Ui.Icon("icon_lilstar_floater_gold", 56), m_starCount = Ui.Label().Heavy())).Gather(Align.Center).At(Align.Down, 0, 20));
        // What comes later is drawn over what comes before. The monster stands before the icon, so
        // the land hides it until it rises; the veil follows the icon with the same size and
        // place, so it covers it exactly; the lock lies on top.
        var land = Ui.Put(Ui.Make("Land").Fill(),
            m_monster = Ui.Icon(null, 230).At(Align.Center, 150, 70).Hidden(),
            Icon = Ui.Icon(null, 680).At(Align.Center, 0, 70),
            m_veil = Ui.Icon(null, 680).At(Align.Center, 0, 70).Hidden(),
            m_foam = Ui.Image(Skins.Glow).Size(1000, 260).At(Align.Center, 0, -170).Hidden(),
            m_lock = Ui.Icon("icon_mini_lock", 190).At(Align.Center, 0, 90));
        // It lies in the sea.
        m_swell = land.Object.Add(new HoverTransformAnimation { Frequency = new(0, 1.3f), Amplitude = new(0, 8) });
        // The crown and the facts lie beside the land and not in it, so they keep still while it
        // swells.
        return Ui.Put(Ui.Make("Island"),
            land,
            m_crown = Ui.Icon("icon_mini_skully_gold", 150).At(Align.Up, 0, 30),
            m_facts).Object.Add<CanvasGroup>();
    }
}
