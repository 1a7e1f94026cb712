/*
 * Resamples one clip to the mixer's rate and adds it to a stereo bus, block by block. Start arms
 * the voice and Set hands it new wishes while it plays; AddTo mixes a block, and Skip passes the
 * same time without sound, both moving the one delay and place. IsStopped is only a request:
 * HasEnded follows once AddTo has faded the voice out, or at once in Skip.
 */
namespace Engine;

readonly record struct VoiceState(float Left, float Right, float Pitch, bool Loops);

/// <summary>One sound that is being heard.</summary>
sealed class Voice
{
    double m_place;
    int m_delay;
    float m_left, m_right;
    SoundClip m_clip = null!;

    // Written by the main thread at any time, read once a block.
    volatile float m_leftWanted, m_rightWanted, m_pitch;
    volatile bool m_loops;
    public volatile bool IsStopped;

    public MixerGroup Group { get; private set; } = null!;
    public bool HasEnded { get; private set; }

    /// <summary>Tells a source whether the voice is still its own.</summary>
    public int Turn { get; private set; }

    public void Set(in VoiceState state) => (m_leftWanted, m_rightWanted, m_pitch, m_loops) = (state.Left / SoundClip.Full, state.Right / SoundClip.Full, state.Pitch, state.Loops);

    /// <summary>In seconds.</summary>
    public float Place => (float)(Volatile.Read(ref m_place) / m_clip.Rate);

    public void Start(SoundClip clip, MixerGroup group, int delay, double place, in VoiceState state)
    {
        (m_clip, Group, m_delay, m_place) = (clip, group, delay, place);
        (HasEnded, IsStopped) = (false, false);
        Set(state);
        // Whoever joins in halfway comes in softly.
        m_left = m_right = place > 0 ? 0 : -1;
        Turn++;
    }

    public void AddTo(Span<float> bus)
    {
        if (HasEnded) return;
        // Without frames the clip is either not ready, and the voice waits with its delay
        // untouched, or ready and empty, and the voice ends.
        if (m_clip.Frames == 0)
        {
            HasEnded = IsStopped || m_clip.IsReady;
            return;
        }
        var frames = bus.Length / 2;
        var first = Math.Min(m_delay, frames);
        m_delay -= first;
        // With blocks of 1024 frames and a delay of 1500, the first block stays silent and the
        // second begins at frame 476. A stopped voice goes on instead, to reach the line that ends
        // it.
        if (first == frames && !IsStopped) return;
        // A new sound starts at once; every later change of loudness takes a block, so that nothing clicks.
        var (left, right) = IsStopped ? (0, 0) : (m_leftWanted, m_rightWanted);
        // A negative level marks a voice that has not sounded yet, so there is nothing to ramp
        // from.
        if (m_left < 0) (m_left, m_right) = (left, right);
        var (leftStep, rightStep) = ((left - m_left) / frames, (right - m_right) / frames);
        var samples = m_clip.Samples;
        var (isStereo, count, step) = (m_clip.Channels == 2, m_clip.Frames, m_pitch * m_clip.Rate / Mixer.Rate);
        for (var i = first; i < frames; i++)
        {
            var at = (int)m_place;
            // The last frame blends into the first when looping and into itself otherwise, so that
            // nothing is read past the end.
            var next = at + 1 < count ? at + 1 : m_loops ? 0 : at;
            var part = (float)(m_place - at);
            m_left += leftStep;
            m_right += rightStep;
            if (isStereo)
            {
                bus[i * 2] += (samples[at * 2] + (samples[next * 2] - samples[at * 2]) * part) * m_left;
                bus[i * 2 + 1] += (samples[at * 2 + 1] + (samples[next * 2 + 1] - samples[at * 2 + 1]) * part) * m_right;
            }
            else
            {
                var sample = samples[at] + (samples[next] - samples[at]) * part;
                bus[i * 2] += sample * m_left;
                bus[i * 2 + 1] += sample * m_right;
            }
            if (!Move(step)) return;
        }
        (m_left, m_right) = (left, right);
        HasEnded = IsStopped;
    }

    /// <summary>Lets time pass unheard.</summary>
    public void Skip(int frames)
    {
        var waited = Math.Min(m_delay, frames);
        m_delay -= waited;
        if (IsStopped || m_clip.IsReady && m_clip.Frames == 0) HasEnded = true;
        else if (m_clip.IsReady && frames > waited) Move((frames - waited) * (double)m_pitch * m_clip.Rate / Mixer.Rate);
    }

    bool Move(double step)
    {
        m_place += step;
        if (m_place < m_clip.Frames) return true;
        // The remainder keeps the overshoot: 1000.5 in a clip of 1000 frames becomes 0.5. A step
        // from Skip may span several rounds at once.
        if (m_loops) m_place %= m_clip.Frames;
        else HasEnded = true;
        return m_loops;
    }
}
