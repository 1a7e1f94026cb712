/*
 * Shows health, shield, name and conditions over one character and is reused for others.
 * Initialize binds it and sets sizes and colours, the Refresh methods take new values from the
 * character, and Follow moves and fades it every frame. CleanUpForReuse lets the character go,
 * after which Initialize must come before any refresh or Follow. Opacity has two levels: m_all for
 * the whole, set by Follow, and one group each for bars and conditions, set from outside.
 */
namespace View;

/// <summary>Floats over a character: health, shield, the name of a companion, and what it suffers from.</summary>
public sealed class HpIndicator : Component, IPoolable
{
    public enum HpBarType { None, Small, Large }
    public enum SpBarType { None, Small }

    /// <summary>
    /// The step is smaller than the icon, so neighbours overlap by 10.
    /// </summary>
    const float IconSize = 52, IconStep = 42;

    /// <summary>So far below the screen's upper edge the floor's name stands, and nothing floats into it.</summary>
    const float HeadRoom = 200, FadeWay = 60;

    /// <summary>A shield of more percent than that is seen in two parts.</summary>
    const int LargeShield = 10;

    /// <summary>Below that share the hero's own bar calls for help.</summary>
    const float Danger = 0.3f, CallPace = 9, CallSize = 0.22f;

    const float LeastSeen = 0.06f, FaceWidth = 120, FaceHeight = 55, Faint = 0.35f, CoverRate = 12;

    static readonly Sprite s_red = Skins.BarFill(Tone.Red), s_green = Skins.BarFill(Tone.Green), s_blue = Skins.BarFill(Tone.Frost), s_steel = Skins.BarFill(Tone.Steel), s_fire = Skins.BarFill(Tone.Fire);

    /// <summary>Of these there is one icon for each time they hold.</summary>
    static readonly CharacterConditionType[] s_stacking = [CharacterConditionType.Bleeding, CharacterConditionType.Burning, CharacterConditionType.Frozen, CharacterConditionType.Poisoned];
    /// <summary>
    /// Icons appear from left to right in this order.
    /// </summary>
    static readonly (CharacterConditionType Type, Sprite Icon)[] s_conditions =
    [
        (CharacterConditionType.Bleeding, Icon("bleeding")), (CharacterConditionType.Burning, Icon("burning")), (CharacterConditionType.Frozen, Icon("frozen")),
        (CharacterConditionType.Poisoned, Icon("poisoned")), (CharacterConditionType.Charm, Icon("charmed")), (CharacterConditionType.Marked, Icon("marked")),
        (CharacterConditionType.Panicked, Icon("panicked")), (CharacterConditionType.Silenced, Icon("silenced")), (CharacterConditionType.Stun, Icon("stunned")),
        (CharacterConditionType.Bound, Icon("bound")), (CharacterConditionType.Confusion, Icon("confused")), (CharacterConditionType.Invulnerable, Icon("invulnerable")),
    ];

    /// <summary>
    /// Grows to the largest number needed so far; surplus icons are switched off and kept for
    /// later.
    /// </summary>
    readonly List<Image> m_icons = [];
    CanvasGroup m_all, m_hpAndTitle, m_conditions;
    VitalBar m_hp, m_sp;
    Image m_spDivisor;
    Text m_title;
    CharacterView? m_view;
    Vector3 m_worldOffset;
    int m_iconCount;
    /// <summary>
    /// Eased share of visibility, 1 when clear and moving towards Faint over the hero's face.
    /// </summary>
    float m_cover = 1;
    bool m_hasBar, m_isInDanger;

    public Character? CharacterAttached { get; private set; }
    public bool IsHpVisible => m_hpAndTitle.Alpha > 0;

    /// <summary>Who shows nothing need not be moved.</summary>
    public bool ShowsSomething => CharacterAttached != null && (m_hasBar && IsHpVisible || m_iconCount > 0 && m_conditions.Alpha > 0);

    static Sprite Icon(string name) => Sprites.Find($"icon_condition_{name}");

    internal static HpIndicator Make()
    {
        var indicator = Ui.Make(nameof(HpIndicator)).Object.Add<HpIndicator>();
        // Anchors and size are zero, so the position set in Follow counts from the parent's lower
        // left corner.
        var place = (RectTransform)indicator.Transform;
        (place.AnchorMin, place.AnchorMax, place.SizeDelta) = (default, default, default);
        (indicator.m_hp, indicator.m_sp) = (MakeBar(), MakeBar());
        indicator.m_spDivisor = Ui.Fill(new(0.03f, 0.04f, 0.13f)).Size(4, 12).At(Align.Center);
        indicator.m_spDivisor.TakesPointer = false;
        Ui.Put(indicator.m_sp.Place, indicator.m_spDivisor);
        indicator.m_all = place.Object.Add<CanvasGroup>();
        Ui.Put(place,
            indicator.m_hpAndTitle = Group(indicator.m_sp.Place, indicator.m_hp.Place, indicator.m_title = Ui.Caption().Heavy().Size(400, 44)),
            indicator.m_conditions = Group());
        return indicator;
    }

    static CanvasGroup Group(params ReadOnlySpan<Element> parts)
    {
        var group = Ui.Put(Ui.Make("Group"), parts);
        group.SizeDelta = default;
        return group.Object.Add<CanvasGroup>();
    }

    static VitalBar MakeBar()
    {
        var ground = Ui.Fill(new(0.03f, 0.04f, 0.13f, 0.85f));
        var (loss, fill) = (LossMark.Make(3), Ui.Fill(Color.White).Fill(3));
        (ground.Sprite, ground.Type, ground.TakesPointer) = (Skins.Groove(Tone.Navy), ImageType.NinePart, false);
        (fill.Type, fill.TakesPointer) = (ImageType.Filled, false);
        // The loss is put in before the fill and so lies behind it.
        return new(Ui.Put(ground.Transform, loss, fill), loss, fill);
    }

    public void Initialize(Character character, HpBarType hpBar, SpBarType spBar, Vector3 worldOffset)
    {
        (CharacterAttached, m_worldOffset, m_hasBar) = (character, worldOffset, hpBar != HpBarType.None);
        // Can be null; Follow then takes the character's own position.
        m_view = Binder.RoomView!.GetCharacterViewForCharacter(character);
        var isLarge = hpBar == HpBarType.Large;
        var isOurs = character.Team == ConfigGameplay.HERO_TEAM;
        var (width, height) = isLarge ? (250, 32) : isOurs ? (170, 26) : (140, 22);
        // Red for foes and for every large bar, green for our leading hero, blue for the others on
        // our side.
        if (m_hasBar) m_hp.Show(isLarge || !isOurs ? s_red : character is { IsHero: true, IsLeader: true } ? s_green : s_blue, width, height);
        else m_hp.Hide();
        if (spBar == SpBarType.Small) m_sp.Show(s_steel, width, 18);
        else m_sp.Hide();
        m_spDivisor.Enabled = character.GetShieldPct() > LargeShield;
        // Half the health bar plus half the shield's 18, so the shield rests directly on top: for
        // a height of 26 its centre is at 22.
        m_sp.Place.AnchoredPosition = new(0, height / 2f + 9);
        m_title.Rect.AnchoredPosition = new(0, spBar == SpBarType.Small ? 54 : 32);
        m_title.Value = isOurs && character is { IsHero: true, IsLocalPlayerCharacter: false } ? character.Nickname.Plain() : "";
        // Instant, so that a reused bar does not slide from the last character's values.
        RefreshHp(instant: true);
        RefreshSp(instant: true);
        // Must follow the title, since the icons stand higher when there is a name.
        RefreshConditions();
        m_all.Alpha = 1;
    }

    /// <summary>Who lives has something left that one can see.</summary>
    public void RefreshHp(bool instant)
    {
        var share = Share(CharacterAttached!.CurrentHp, CharacterAttached.GetMaxHp());
        // One point of 1000 is drawn as 0.06 instead of 0.001, while zero stays empty. The call
        // for help below uses the true share. A hidden bar jumps, as nobody would see it move.
        m_hp.Go(share > 0 ? MathF.Max(share, LeastSeen) : 0, instant || !IsHpVisible);
        if (CharacterAttached.IsMainHero) CallForHelp(share is > 0 and < Danger);
    }

    void CallForHelp(bool isInDanger)
    {
        if (isInDanger == m_isInDanger) return;

        m_isInDanger = isInDanger;
        m_hp.Look = isInDanger ? s_fire : s_green;
        // Follow swells the bar only in danger, so without this it would keep the size of its last
        // beat.
        m_hp.Place.LocalScale = Vector3.One;
    }

    public void RefreshSp(bool instant) => m_sp.Go(Share(CharacterAttached!.CurrentSp, CharacterAttached.GetMaxSp()), instant || !IsHpVisible);
    public void SetHpVisibility(bool visible) => m_hpAndTitle.Alpha = visible ? 1 : 0;
    public void SetConditionVisibility(bool visible) => m_conditions.Alpha = visible ? 1 : 0;

    public void RefreshConditions()
    {
        m_iconCount = 0;
        foreach (var (type, sprite) in s_conditions)
        {
            var active = CharacterAttached!.GetCondition(type).ActiveCount;
            // Three times Burning and twice Stun give four icons: three for the first, one for the
            // second.
            for (var i = Array.IndexOf(s_stacking, type) >= 0 ? active : Math.Min(active, 1); i > 0; i--) ShowIcon(m_iconCount++, sprite);
        }
        for (var i = 0; i < m_icons.Count; i++)
        {
            m_icons[i].Enabled = i < m_iconCount;
            // Centres the row around zero: four icons stand at -63, -21, 21 and 63.
            m_icons[i].Rect.AnchoredPosition = new((i - (m_iconCount - 1) / 2f) * IconStep, 0);
        }
        ((RectTransform)m_conditions.Transform).AnchoredPosition = new(0, m_title.Value == "" ? 58 : 96);
    }

    void ShowIcon(int index, Sprite sprite)
    {
        // The index grows by one from zero, so at most one icon is missing here.
        if (index == m_icons.Count) m_icons.Add(Ui.Add(m_conditions.Transform, static () => Ui.Icon(null, IconSize)));
        m_icons[index].Sprite = sprite;
    }

    public void CleanUpForReuse()
    {
        // Restores colour and scale before the character is let go, so the next one does not
        // inherit the alarm.
        CallForHelp(false);
        (CharacterAttached, m_view, m_iconCount) = (null, null, 0);
        m_all.Alpha = 0;
        m_hpAndTitle.Alpha = m_conditions.Alpha = 1;
    }

    /// <summary>Once a frame, when figures and camera stand where they belong. A foe's bar does not hide the hero's face.</summary>
    internal void Follow(Camera camera, float unitsPerPixel, float step, Vector2 heroFace)
    {
        m_hp.Tick(step);
        // Swells between 1 and 1.22, one beat in about 0.7 seconds.
        if (m_isInDanger) m_hp.Place.LocalScale = new(1 + CallSize * MathF.Abs(MathF.Sin(Time.Now * CallPace / 2)));
        m_sp.Tick(step);
        var head = camera.WorldToScreen((m_view?.Transform.Position ?? CharacterAttached!.Position) + m_worldOffset);
        // Only foes give way, and only within 120 to either side and 55 above or below the face.
        var isInFace = CharacterAttached!.Team != ConfigGameplay.HERO_TEAM && MathF.Abs(head.X - heroFace.X) * unitsPerPixel < FaceWidth
            && MathF.Abs(head.Y - heroFace.Y) * unitsPerPixel < FaceHeight;
        // Moves by a part of what is left: a fifth at a step of 1/60. The limit of 1 keeps a long
        // step from overshooting.
        m_cover += ((isInFace ? Faint : 1) - m_cover) * MathF.Min(1, step * CoverRate);
        // At 200 or less below the upper edge nothing is seen, at 230 half, from 260 on all of it,
        // each time multiplied by the cover.
        m_all.Alpha = MarketingModeController.HidesHealth ? 0 : m_cover * Math.Clamp(((Screen.Height - head.Y) * unitsPerPixel - HeadRoom) / FadeWay, 0, 1);
        ((RectTransform)Transform).AnchoredPosition = new(head.X * unitsPerPixel, head.Y * unitsPerPixel);
    }

    /// <summary>
    /// A maximum of zero, as for a character without a shield, gives 0 instead of a division by
    /// zero.
    /// </summary>
    static float Share(double part, double all) => all > 0 ? (float)Math.Clamp(part / all, 0, 1) : 0;
}
