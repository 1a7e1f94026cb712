using System.Collections;
using Engine;

/// <summary>Counts down by the steps that its owner gives it. Idle once it has run out.</summary>
public sealed class ManualTimer
{
    float m_originalTimeSet;
    float m_timeRemaining;

    public ManualTimer() => Idle = true;
    public ManualTimer(float duration) => Initialize(duration);

    public bool Idle { get; private set; }

    public void Initialize(float duration)
    {
        m_originalTimeSet = duration;
        Reset();
    }

    public void Reset()
    {
        m_timeRemaining = m_originalTimeSet;
        Idle = false;
    }

    public void End()
    {
        m_timeRemaining = 0;
        Idle = true;
    }

    /// <summary>True in the one step in which the time runs out.</summary>
    public bool Tick(float dt)
    {
        if (Idle) return false;

        m_timeRemaining -= dt;
        if (m_timeRemaining > 0) return false;

        End();
        return true;
    }

    /// <summary>Time added to a timer that has run out starts it again.</summary>
    public void AddAndClamp(float addedSeconds)
    {
        m_timeRemaining = Math.Clamp(m_timeRemaining + addedSeconds, 0, Math.Max(m_originalTimeSet, 0));
        if (m_timeRemaining > 0) Idle = false;
    }

    public void SetNormalizedProgress(float p) => m_timeRemaining = (1 - Math.Clamp(p, 0, 1)) * m_originalTimeSet;

    public float GetTimeRemaining() => m_timeRemaining;
    public float GetTimeElapsed() => m_originalTimeSet - m_timeRemaining;
    public float GetOriginalTimeSet() => m_originalTimeSet;
    public float GetNormalizedProgress() => m_originalTimeSet <= 0 ? 1 : Math.Clamp(GetTimeElapsed() / m_originalTimeSet, 0, 1);

    /// <summary>Counts down in real time, whatever the speed of the game.</summary>
    public IEnumerator TickUntilEndUnscaled()
    {
        while (!Idle && !Tick(Time.RealStep)) yield return null;
    }
}
