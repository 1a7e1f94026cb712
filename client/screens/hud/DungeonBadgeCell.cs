/*
 * Shows one scoring badge and carries the state of its own movement. Initialize fills it from the
 * badge's config, Refresh then replaces the score with what the running dungeon makes of it, and
 * Go starts a movement. The owner has to call Tick until IsMoving turns false. Place, scale and
 * text opacity travel together as X, Y and Z of m_from and m_to, and a zero m_from marks a pop-in.
 */
namespace View;

/// <summary>A badge that a feat has earned, with its score.</summary>
public sealed class DungeonBadgeCell : Component, IPoolable
{
    const float Size = 220;

    CanvasGroup m_root, m_texts;
    Image m_bg, m_icon, m_scoreIcon;
    Text m_title, m_score;
    Vector3 m_from, m_to;
    float m_time, m_duration;

    public DungeonBadgeType Type { get; private set; }
    public bool IsMoving => m_time < m_duration;

    internal static DungeonBadgeCell Make()
    {
        var cell = new DungeonBadgeCell { m_bg = Ui.Icon(null, Size).At(Align.Center), m_icon = Ui.Icon(null, Size * 0.6f).At(Align.Center), m_scoreIcon = Ui.Icon(null, 52) };
        (cell.m_title, cell.m_score) = (Ui.Caption().Heavy().Sized(34).Wrapped(310).Aligned(Align.Up), Ui.Label().Heavy().Golden());
        var texts = Ui.Column(0, cell.m_title, Ui.Row(8, cell.m_scoreIcon, cell.m_score)).At(Align.Down);
        (texts.Rect.Pivot, texts.Rect.AnchoredPosition) = (new(0.5f, 1), new(0, 4));
        var place = Ui.Put(Ui.Make(nameof(DungeonBadgeCell)), cell.m_bg, cell.m_icon, texts).Size(Size, Size);
        place.At(Align.UpperRight);
        (cell.m_root, cell.m_texts) = (place.Object.Add<CanvasGroup>(), texts.Object.Add<CanvasGroup>());
        return place.Object.Add(cell);
    }

    public void Initialize(DungeonBadgeType type)
    {
        Type = type;
        var badge = ConfigDungeonScoring.GetDungeonBadgeConfig(type);
        (m_bg.Sprite, m_icon.Sprite) = (Sprites.Find(badge.Bg), Sprites.Find(badge.Icon));
        m_bg.Material = Resources.Load<Material>($"Materials/{badge.BgMaterial}");
        (m_title.Value, m_score.Value) = (badge.NameLoca.ToUpperLoca(), $"{badge.Score}");
        // A pooled cell may still show the icon from its last use; Refresh turns it on again only
        // under the Scoring modifier.
        m_scoreIcon.Object.ActiveSelf = false;
    }

    /// <summary>What it is worth in this run.</summary>
    public void Refresh(ActiveDungeon dungeon)
    {
        // Reads Type, so Initialize has to come first.
        m_score.Value = $"{ConfigDungeonScoring.GetDungeonBadgeConfig(Type).GetMultipliedScore(dungeon.ActiveDungeonSynced)}";
        if (!dungeon.HasDungeonModifier(DungeonModifierType.Scoring)) return;
        m_scoreIcon.Sprite = Sprites.Find(ConfigDungeonModifiers.GetDungeonModifierConfig(DungeonModifierType.Scoring).ScoreIcon);
        m_scoreIcon.Object.ActiveSelf = m_scoreIcon.Sprite != null;
    }

    /// <summary>Pops in at the front, or moves on and makes room; X is its place and Y its size.</summary>
    internal void Go(float place, float scale, float seconds, bool popsIn = false)
    {
        var rect = (RectTransform)Transform;
        (m_from, m_to) = (popsIn ? Vector3.Zero : new(rect.AnchoredPosition.X, rect.LocalScale.X, m_texts.Alpha), new(place, scale, popsIn ? 1 : 0));
        (m_time, m_duration) = (0, seconds);
        // CleanUpForReuse left the root transparent, and without this a reused cell would stay
        // unseen.
        if (popsIn) (m_root.Alpha, m_texts.Alpha) = (1, 1);
    }

    internal void Tick(float step, bool fades)
    {
        // Held at the duration, so the last step has a share of exactly 1 and lands on m_to.
        m_time = MathF.Min(m_time + step, m_duration);
        // The owner ticks only while IsMoving, which means the duration is above zero here.
        var share = m_time / m_duration;
        var eased = Easing.Apply(share, m_from == Vector3.Zero ? Easing.Function.OUT_BACK : Easing.Function.SMOOTHSTEP);
        var now = m_from + (m_to - m_from) * eased;
        ((RectTransform)Transform).AnchoredPosition = new(now.X, 0);
        Transform.LocalScale = new(now.Y);
        // When popping in, the texts are opaque from the start; when pushed on, their target is 0,
        // so only the front badge keeps its title and score.
        m_texts.Alpha = m_from == Vector3.Zero ? 1 : now.Z;
        // Takes the plain share, not the eased one: halfway through the time the badge is half
        // transparent.
        if (fades) m_root.Alpha = 1 - share;
    }

    public void CleanUpForReuse() => m_root.Alpha = 0;
}
