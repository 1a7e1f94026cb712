namespace View;

/// <summary>What the blacksmith does while nobody speaks to him: now and then he pulls down his mask or goes back to the forge.</summary>
public sealed class BlacksmithAnimatorScript
{
    float m_waitTime = 7;
    float m_timer;

    /// <summary>Runs each frame of his resting state.</summary>
    public void OnFrame(StateMachine animator)
    {
        m_timer += Time.Step;
        if (m_timer <= m_waitTime) return;

        animator.SetTrigger(MathUtil.Proc0100(50, App.Binder.EngineRandom) ? "MaskOn" : "startForging");
        m_timer -= m_waitTime;
        m_waitTime = Chance.Range(6, 10);
    }
}

/// <summary>Sparks fly when his hammer falls.</summary>
public sealed class BlacksmithParticleScript : Component
{
    public ParticleSystem? SparkParticle { get; set; }

    public void Spark() => SparkParticle?.Play();
}
