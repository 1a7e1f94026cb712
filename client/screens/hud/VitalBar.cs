namespace View;

/// <summary>A small bar over somebody's head: it falls quickly and rises slowly. What a blow took stays bright for a moment.</summary>
sealed class VitalBar(RectTransform place, Image loss, Image fill)
{
    const float LossStays = 0.25f, LossPace = 1.2f;

    float m_from, m_to = 1, m_time, m_duration, m_lossStays;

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
        if (!instant && value == m_to) return;

        (m_from, m_to, m_time) = (fill.FillAmount, value, 0);
        m_duration = instant ? 0 : value < m_from ? ConfigUi.HP_LOSS_INDICATOR_ANIMATION_SPEED : ConfigUi.HP_GAIN_INDICATOR_ANIMATION_SPEED;
        if (instant) (fill.FillAmount, loss.Enabled) = (value, false);
        else if (value < m_from)
        {
            if (!loss.Enabled) (loss.Enabled, loss.FillAmount) = (true, m_from);
            m_lossStays = LossStays;
        }
    }

    public void Tick(float step)
    {
        if (loss.Enabled && (m_lossStays -= step) <= 0) loss.Enabled = (loss.FillAmount -= step * LossPace) > fill.FillAmount;
        if (m_time >= m_duration) return;

        m_time = MathF.Min(m_time + step, m_duration);
        fill.FillAmount = m_from + (m_to - m_from) * Easing.Apply(m_time / m_duration, Easing.Function.OUT_CUBIC);
    }
}
