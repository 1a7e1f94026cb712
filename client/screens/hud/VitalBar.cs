/*
 * Animates a bar's fill towards a value, while a LossMark shows what was lost. Go sets the goal
 * and the duration, and Tick must then be called with the time passed to move the fill.
 */
namespace View;

/// <summary>A small bar over somebody's head: it falls quickly and rises slowly.</summary>
sealed class VitalBar(RectTransform place, Image loss, Image fill)
{
    readonly LossMark m_loss = new(loss, fill);
    float m_from, m_to = 1, m_time, m_duration;

    public RectTransform Place => place;

    public void Show(Sprite look, float width, float height)
    {
        place.Object.ActiveSelf = true;
        place.SizeDelta = new(width, height);
        Look = look;
    }

    public Sprite? Look { set => fill.Sprite = value; }

    public void Hide() => place.Object.ActiveSelf = false;

    public void Go(float value, bool instant)
    {
        // Repeating the current goal must not restart the easing.
        if (!instant && value == m_to) return;

        (m_from, m_to, m_time) = (fill.FillAmount, value, 0);
        // Starts from what is visible now, so a change in the middle of a movement goes on without
        // a jump.
        m_duration = instant ? 0 : value < m_from ? ConfigUi.HP_LOSS_INDICATOR_ANIMATION_SPEED : ConfigUi.HP_GAIN_INDICATOR_ANIMATION_SPEED;
        if (instant)
        {
            fill.FillAmount = value;
            m_loss.End();
        }
        else if (value < m_from) m_loss.Begin(m_from);
    }

    public void Tick(float step)
    {
        m_loss.Tick(step);
        // After an instant change both are 0, which also keeps the division below from a zero
        // duration.
        if (m_time >= m_duration) return;

        m_time = MathF.Min(m_time + step, m_duration);
        fill.FillAmount = m_from + (m_to - m_from) * Easing.Apply(m_time / m_duration, Easing.Function.OUT_CUBIC);
    }
}
