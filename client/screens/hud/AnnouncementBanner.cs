/*
 * Unfolds a band across the picture, shows up to two lines of text on it and folds it again. Show
 * stops an earlier run, sets texts and colour and starts Run, which does everything else in steps:
 * open, reveal the lines by fading or slamming, hold until m_end, fade, close. Finish only cuts
 * the hold short, so the closing steps still play, while Hide stops the run and makes the band
 * vanish at once.
 */
using System.Collections;

namespace View;

/// <summary>A band across the picture that names a floor or a boss. What is dangerous slams in.</summary>
public sealed class AnnouncementBanner : Component
{
    const float Height = 290, LongestLine = 1180;

    Image m_band;
    Text m_text1, m_text2;
    CanvasGroup m_group1, m_group2;
    Routine? m_routine;
    /// <summary>
    /// Game time up to which the lines stay. Run sets it once the band is open; 0 lies in the past,
    /// so the waiting loop ends at its next check.
    /// </summary>
    float m_end;

    /// <summary>
    /// True from the call of Show on, thus also during the delay, when the band is still folded.
    /// </summary>
    public bool IsVisible => m_routine is { IsRunning: true };

    internal static AnnouncementBanner Make()
    {
        var banner = new AnnouncementBanner { m_band = Ui.Fill(Color.Hex("0b1134").WithAlpha(0.86f)), m_text1 = Ui.Label().Heavy().Golden().Sized(64), m_text2 = Ui.Title().Sized(112) };
        banner.m_text1.At(Align.Center, 0, 78);
        banner.m_text2.At(Align.Center, 0, -35);
        (banner.m_group1, banner.m_group2) = (banner.m_text1.Object.Add<CanvasGroup>(), banner.m_text2.Object.Add<CanvasGroup>());
        var place = (RectTransform)banner.m_band.Transform;
        (place.AnchorMin, place.AnchorMax, place.SizeDelta) = (new(0, 0.7f), new(1, 0.7f), new(0, Height));
        Ui.Put(place, Line(Align.Up), Line(Align.Down), banner.m_text1, banner.m_text2);
        banner.m_band.TakesPointer = false;
        // The banner sits on the band's own object, so scaling its Transform folds the band, both
        // edges and both texts together.
        banner.m_band.Object.Add(banner);
        banner.Transform.LocalScale = Vector3.Zero;
        return banner;

        static Image Line(Align edge)
        {
            var line = Ui.Fill(Tone.Gold.Color);
            line.TakesPointer = false;
            return edge == Align.Up ? line.Height(6).Top() : line.Height(6).Bottom();
        }
    }

    /// <summary>
    /// A null text counts as empty. The delay is in real seconds and is not stretched by
    /// durationMultiplier; every other step is.
    /// </summary>
    public void Show(string? text1, string? text2, bool slam, float delay = 0, float durationMultiplier = 1, Color? bgColor = null)
    {
        // Two runs at once would both write the scale and the opacity.
        StopRoutine(m_routine);
        (m_text1.Value, m_text2.Value) = ((text1 ?? "").ToUpperLoca() ?? "", (text2 ?? "").ToUpperLoca() ?? "");
        m_text1.Sized(64, LongestLine);
        m_text2.Sized(112, LongestLine);
        // A lone second line moves to the middle; under a first one it stands 35 units below it.
        m_text2.Rect.AnchoredPosition = new(0, m_text1.Value == "" ? 0 : -35);
        m_band.Color = (bgColor ?? Color.Hex("0b1134")).WithAlpha(0.86f);
        (m_group1.Alpha, m_group2.Alpha) = (0, 0);
        m_routine = StartRoutine(Run(slam, delay, durationMultiplier));
    }

    public void Hide()
    {
        StopRoutine(m_routine);
        Transform.LocalScale = Vector3.Zero;
    }

    /// <summary>It closes now: what it covers has begun to matter.</summary>
    public void Finish() => m_end = 0;

    protected override void OnDisable() => Hide();

    IEnumerator Run(bool slam, float delay, float pace)
    {
        Open(0);
        if (delay > 0) yield return Wait.RealSeconds(delay);
        yield return Motions.Run(0.35f * pace, Open, Easing.Function.OUT_BOUNCE);
        yield return Wait.RealSeconds(0.15f * pace);

        // It stays while the game stands still.
        m_end = Time.Now + 2 * pace;
        // The hold began before this step, so the reveal uses part of it. At pace 1 the slams take
        // about 0.25 + 0.1 + 0.2 + 0.1 + 3 × 0.1 = 0.95 of the 2 seconds, the fade 0.3.
        if (slam) yield return Slam(pace);
        else yield return Motions.Run(0.3f * pace, share => m_group1.Alpha = m_group2.Alpha = share);
        while (Time.Now < m_end) yield return null;

        yield return Motions.Run(0.15f * pace, share => m_group1.Alpha = m_group2.Alpha = 1 - share);
        // Runs the opening backwards; the easing first dips below 0, so the band swells a little
        // before it shuts.
        yield return Motions.Run(0.2f * pace, share => Open(1 - share), Easing.Function.IN_BACK);
        Transform.LocalScale = Vector3.Zero;
    }

    void Open(float share) => Transform.LocalScale = new(1, share, 1);

    IEnumerator Slam(float pace)
    {
        yield return Wait.RealSeconds(0.25f * pace);
        yield return Slam(m_text1, m_group1, 0.9f, 0.1f, pace);
        yield return Wait.RealSeconds(0.2f * pace);
        yield return Slam(m_text2, m_group2, 0.8f, 0.2f, pace);
        foreach (var shake in (float[])[0.03f, 0.02f, 0.01f])
        {
            Shake(shake, 0.001f);
            yield return Wait.RealSeconds(0.1f * pace);
        }
    }

    IEnumerator Slam(Text line, CanvasGroup group, float pitch, float shake, float pace)
    {
        group.Alpha = 1;
        Binder.AudioSystem?.PlaySfx(AudioSourceType.SfxUi_UISlam, AudioSystem.PlaybackParameters.After(0.1f * pace) with { PitchMin = pitch, PitchMax = pitch });
        // The line falls from five times its size to its own, faster and faster, and the camera
        // shakes only when it has landed.
        yield return Motions.Run(0.1f * pace, share => line.Transform.LocalScale = new(5 - 4 * share), Easing.Function.IN_QUART);
        Shake(shake, 0.01f);
        Shake(0.05f, 0.001f);
    }

    static void Shake(float intensity, float decay) => Binder.RoomView?.RoomCamera.ShakeCamera(intensity, decay);
}
