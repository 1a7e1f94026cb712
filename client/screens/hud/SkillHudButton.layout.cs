/*
 * Builds the button's elements and keeps them in the fields that Initialize, Refresh and OnFrame
 * fill and animate later. Make must run first, since it alone sets these fields. Inside the face
 * later elements are meant to lie over earlier ones, so the covers follow the icon and the texts
 * follow the covers.
 */
namespace View;

partial class SkillHudButton
{
    public const float Size = 250;

    static readonly Sprite s_emptySlot = Sprites.Find("uix_skillslotlines"), s_goldBar = Skins.BarFill(Tone.Gold), s_blueBar = Skins.BarFill(Tone.Frost);

    internal Image Image;
    Image m_cooldown, m_chargeUp, m_meter, m_glow, m_key;
    Text m_seconds, m_charges, m_cost;
    ProgressBar m_gauge;
    /// <summary>
    /// Holds all that is seen, while the hit area stays outside it: shrinking the face on a press
    /// leaves the area that takes the pointer at its full size.
    /// </summary>
    CanvasGroup m_face;

    /// <summary>With the number of the key that presses it too.</summary>
    internal static SkillHudButton Make(int slot) => Ui.Part<SkillHudButton>(button =>
    [
        Ui.HitArea(),
        button.m_face = Ui.Put(Ui.Make("Face"),
            Ui.EmptyItem().Tinted(new(1, 1, 1, 0.85f)).Fill(4),
            button.m_glow = Ui.Glow(Tone.Gold, Size * 1.5f, 0.8f).At(Align.Center),
            button.Image = Ui.Icon(null, Size).Fill(),
            button.m_meter = Over(new(0.02f, 0.03f, 0.12f, 0.72f), FillMethod.Vertical, isReversed: true),
            button.m_cooldown = Over(new(0.02f, 0.03f, 0.12f, 0.72f), FillMethod.Radial),
            button.m_chargeUp = Over(new(1, 0.85f, 0.35f, 0.6f), FillMethod.Vertical),
            button.m_seconds = Ui.Heading().Sized(110).At(Align.Center, 0, 4),
            button.m_charges = Ui.Label().Heavy().Golden().Sized(66).At(Align.UpperRight, 14, 10),
            button.m_cost = Ui.Label().Heavy().Sized(48).Colored(Tone.Frost.Light).At(Align.LowerRight, 18, 8),
            button.m_key = Ui.KeyCap(SmallNumbers.Write(slot + 1)).At(Align.UpperLeft, -8, -8),
            button.m_gauge = Ui.Bar(Tone.Frost, height: 34).Size(Size - 30, 34).At(Align.Down, 0, -16)).Object.Add<CanvasGroup>().Fill(),
    ]).Size(Size, Size).Named($"Skill {slot + 1}");

    /// <summary>
    /// Makes a tinted cover whose FillAmount decides how much of it is drawn. It has no sprite yet;
    /// Initialize gives it the skill's icon, so the cover keeps the icon's outline.
    /// </summary>
    static Image Over(Color color, FillMethod method, bool isReversed = false)
    {
        var cover = Ui.Icon(null, Size).Tinted(color).Fill();
        (cover.Type, cover.FillMethod, cover.IsFillReversed) = (ImageType.Filled, method, isReversed);
        return cover;
    }
}
