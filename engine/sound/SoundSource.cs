namespace Engine;

/// <summary>Plays a sound, everywhere alike or from its place in the world.</summary>
public sealed class SoundSource : Component
{
    Voice? m_voice;
    int m_turn;

    public SoundClip? Clip { get; set; }
    public MixerGroup Group { get; set; } = Mixer.Main.Group("Master");
    public float Volume { get; set { field = value; Update(); } } = 1;

    /// <summary>Belongs to the sound, and is there whatever volume it is played at.</summary>
    public float Gain { get; set { field = value; Update(); } } = 1;
    public float Pitch { get; set { field = value; Update(); } } = 1;
    public bool Loops { get; set { field = value; Update(); } }

    /// <summary>Whether the listener hears it from the side, and quieter from afar.</summary>
    public bool IsInWorld { get; set; }

    /// <summary>The distance at which half of it is left.</summary>
    public float Reach { get; set; } = 12;

    /// <summary>Where it begins to play, in seconds.</summary>
    public float StartsAt { get; set; }

    /// <summary>How far it has played, in seconds.</summary>
    public float Place => IsPlaying ? m_voice!.Place : 0;

    /// <summary>True from the call of Play on, even while a delay runs.</summary>
    public bool IsPlaying => m_voice is { HasEnded: false, IsStopped: false } && m_voice.Turn == m_turn;

    public void Play(float delay = 0)
    {
        Stop();
        if (Clip == null || !Object.ActiveInHierarchy) return;
        m_voice = Group.Mixer.Start(Clip, Group, MathF.Max(delay, 0), StartsAt, State());
        m_turn = m_voice.Turn;
    }

    public void Stop()
    {
        if (IsPlaying) m_voice!.IsStopped = true;
        m_voice = null;
    }

    protected internal override void OnDisable() => Stop();

    protected internal override void OnAfterFrame()
    {
        if (IsInWorld) Update();
    }

    void Update()
    {
        if (IsPlaying) m_voice!.Set(State());
    }

    VoiceState State()
    {
        var volume = Volume * Gain;
        var (left, right) = (volume, volume);
        if (IsInWorld && Group.Mixer.Listener is { } listener && listener.Exists())
        {
            var way = listener.InversePoint(Transform.Position);
            var distance = way.Length();
            var near = 1 / (1 + distance * distance / (Reach * Reach));
            // Never quite on one side: that is tiring in headphones.
            var pan = distance < 0.01f ? 0 : way.X / distance * 0.7f;
            (left, right) = (volume * near * MathF.Sqrt(1 - pan), volume * near * MathF.Sqrt(1 + pan));
        }
        return new(left, right, Math.Clamp(Pitch, 0.01f, 16), Loops);
    }
}
