/*
 * Plays the opening of an act on a cell that is still drawn locked. Open shakes and bursts the
 * lock, fills the cell anew through Initialize, lifts the land, draws the grey veil off it and
 * ends with LookOut. The act's pending ceremony must be cleared before Initialize runs, or the
 * cell is drawn locked again.
 */
using System.Collections;

namespace View;

/// <summary>A new land: its lock bursts, it heaves out of the sea, colours run over it from its peak, and the first of its monsters looks out.</summary>
partial class CampaignActCell
{
    const float Depth = 150;

    internal IEnumerator Open(CampaignActId act, Action<CampaignActCell>? clicked)
    {
        yield return Motions.Run(0.3f, share => m_lock.Transform.LocalEuler = new(0, 0, 16 * MathF.Sin(share * 30)));
        // The shake ends at sin(30), about -0.99, which is almost 16 degrees aside, so the lock is
        // set straight by hand.
        m_lock.Transform.LocalEuler = default;
        m_lock.Sparkle(EffectType.UI_StarBurst, 2);
        Binder.AudioSystem?.PlaySfx(AudioSourceType.SfxUi_RewardSlamBig);

        // Before the veil is set up, because the veil copies the sprite that this gives to the
        // icon.
        Initialize(act, clicked);
        (m_veil.Sprite, m_veil.Type, m_veil.FillMethod, m_veil.FillAmount) = (Icon.Sprite, ImageType.Filled, FillMethod.Vertical, 1);
        Ui.Grey(true, m_veil);
        m_veil.Object.ActiveSelf = m_foam.Object.ActiveSelf = true;
        var home = Icon.Rect.AnchoredPosition;
        yield return Motions.Run(0.6f, share =>
        {
            Icon.Rect.AnchoredPosition = m_veil.Rect.AnchoredPosition = home - new Vector2(0, Depth * (1 - share));
            // OUT_BACK runs beyond 1 before it settles: the land may rise a little above its home,
            // but the foam's share is clamped, or its sine would turn negative.
            m_foam.Color = Color.White.WithAlpha(0.9f * MathF.Sin(Math.Clamp(share, 0, 1) * MathF.PI));
            m_foam.Transform.LocalScale = new(0.6f + 0.5f * share);
        }, Easing.Function.OUT_BACK);
        m_foam.Object.ActiveSelf = false;

        Binder.AudioSystem?.PlaySfx(AudioSourceType.SfxUi_RewardMagic);
        yield return Motions.Run(0.45f, share => m_veil.FillAmount = 1 - share);
        m_veil.Object.ActiveSelf = false;
        Icon.Sparkle(size: 2).Shine();
        yield return LookOut(act);
        m_title.Spring(from: 3, seconds: 0.2f);
    }

    /// <summary>Up from behind the land, a glance to both sides, and down again.</summary>
    IEnumerator LookOut(CampaignActId act)
    {
        const float Seconds = 0.5f, Low = 60, High = 310, Tilt = 12;
        var families = Campaign.GetActInstance(act)!.ActTemplate.EnemyFamilySets;
        if (families is not { Count: > 0 }) yield break;

        m_monster.Sprite = Sprites.Find($"map_monster_{families[0]}".ToLowerInvariant());
        m_monster.Object.ActiveSelf = true;
        var aside = m_monster.Rect.AnchoredPosition.X;
        yield return Motions.Run(Seconds, share =>
        {
            // The sine is cut off at 1, so the monster is up after about 14% of the time, stays
            // there, and sinks in the last 14%. Meanwhile it tilts once to each side.
            var height = MathF.Min(1, 2.4f * MathF.Sin(Math.Clamp(share, 0, 1) * MathF.PI));
            m_monster.Rect.AnchoredPosition = new(aside, Low + (High - Low) * height);
            m_monster.Transform.LocalEuler = new(0, 0, Tilt * MathF.Sin(share * MathF.Tau));
        });
        m_monster.Object.ActiveSelf = false;
    }
}
