using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// Adds all voices up, group by group. The sound device asks it for numbers on a thread of its own, tests do so directly;
/// with neither, time passes silently.
/// </summary>
public sealed class Mixer
{
    public const int Rate = 48000;
    internal const int LongestBlock = 1024;
    /// <summary>The echo's loudness where there are no walls.</summary>
    const float Nowhere = -10000;

    readonly Lock m_lock = new();
    readonly List<MixerGroup> m_groups = [];
    readonly List<MixerSnapshot> m_snapshots = [];
    readonly List<Voice> m_voices = [];
    readonly Stack<Voice> m_idle = [];
    readonly Dictionary<string, float> m_floats = [];
    readonly Hall m_hall = new(1);
    readonly float[] m_echo = new float[LongestBlock * 2];
    MixerSnapshot[] m_blended = [];
    float[] m_weights = [];
    MixerLevel[] m_from = [], m_to = [];
    float m_blendLeft, m_blendLength, m_peak, m_room;
    double m_owed;

    public static Mixer Main { get; } = new();

    Mixer() => Host.Hook(Phase.Drawing, Pass);

    /// <summary>Where sounds in the world are heard from.</summary>
    public Transform? Listener { get; set; }
    public float Volume { get; set; } = 1;

    /// <summary>Takes down what would be heard while no device plays it, left and right in turn.</summary>
    public List<float>? Recording { get; set; }
    public int VoiceCount { get { lock (m_lock) return m_voices.Count; } }

    /// <summary>The group of that name, which is made when it is first asked for: perhaps as a part of another.</summary>
    public MixerGroup Group(string name, MixerGroup? whole = null)
    {
        foreach (var known in m_groups)
            if (known.Name == name) return known;
        var made = new MixerGroup { Name = name, Mixer = this, Whole = whole, Level = BlendedLevel(name) };
        lock (m_lock) m_groups.Add(made);
        return made;
    }

    public void Add(MixerSnapshot snapshot) => m_snapshots.Add(snapshot);
    public MixerSnapshot? FindSnapshot(string name) => m_snapshots.Find(snapshot => snapshot.Name == name);

    /// <summary>Moves to a mixture of snapshots, in seconds of real time, so that a pause does not hold it up; without any, all play in full.</summary>
    public void Blend(ReadOnlySpan<MixerSnapshot> snapshots, ReadOnlySpan<float> weights, float duration)
    {
        (m_blended, m_weights) = (snapshots.ToArray(), weights.ToArray());
        Array.Resize(ref m_from, m_groups.Count);
        Array.Resize(ref m_to, m_groups.Count);
        for (var i = 0; i < m_groups.Count; i++) (m_from[i], m_to[i]) = (m_groups[i].Level, BlendedLevel(m_groups[i].Name));
        m_blendLeft = m_blendLength = MathF.Max(duration, 0);
        ShowBlend();
    }

    /// <summary>What the chosen snapshots make of a group together, also of one that comes later.</summary>
    MixerLevel BlendedLevel(string group)
    {
        float volume = 0, muffle = 0, total = 0;
        for (var i = 0; i < m_blended.Length; i++)
        {
            var level = m_blended[i].Of(group);
            volume += level.Volume * m_weights[i];
            muffle += level.Muffle * m_weights[i];
            total += m_weights[i];
        }
        return total > 0 ? new(volume / total, muffle / total) : MixerLevel.Full;
    }

    /// <summary>"ReverbRoom" is the echo's loudness in hundredths of a decibel, "ReverbDecay" its length in seconds.</summary>
    public void SetFloat(string name, float value)
    {
        m_floats[name] = value;
        var room = m_floats.GetValueOrDefault("ReverbRoom", Nowhere);
        lock (m_lock) (m_room, m_hall.Seconds) = (room <= Nowhere ? 0 : MathF.Pow(10, room / 2000), m_floats.GetValueOrDefault("ReverbDecay", 1));
    }

    internal Voice Start(SoundClip clip, MixerGroup group, float delay, float place, in VoiceState state)
    {
        lock (m_lock)
        {
            var voice = m_idle.Count > 0 ? m_idle.Pop() : new Voice();
            voice.Start(clip, group, (int)(delay * Rate), (double)place * clip.Rate, state);
            m_voices.Add(voice);
            return voice;
        }
    }

    /// <summary>Writes the next moments, left and right in turn.</summary>
    public void Render(Span<float> output)
    {
        lock (m_lock)
        {
            for (var done = 0; done < output.Length; done += LongestBlock * 2)
                RenderBlock(output.Slice(done, Math.Min(LongestBlock * 2, output.Length - done)));
        }
    }

    void RenderBlock(Span<float> output)
    {
        output.Clear();
        var echo = m_echo.AsSpan(0, output.Length);
        echo.Clear();
        foreach (var group in m_groups)
        {
            if (group.Bus.Length == 0) group.Bus = new float[LongestBlock * 2];
            group.Bus.AsSpan(0, output.Length).Clear();
        }
        foreach (var voice in m_voices) voice.AddTo(voice.Group.Bus.AsSpan(0, output.Length));
        foreach (var group in m_groups) group.Listen(output.Length / 2);
        // Parts are younger than their whole, and go into it before it is heard.
        for (var i = m_groups.Count - 1; i >= 0; i--)
        {
            m_groups[i].GiveWay(output.Length / 2);
            AddGroup(m_groups[i], m_groups[i].Whole is { } whole ? whole.Bus.AsSpan(0, output.Length) : output, echo);
        }
        if (m_room > 0) m_hall.AddTo(output, echo, m_room);
        Limit(output);
        DropEnded();
    }

    static void AddGroup(MixerGroup group, Span<float> output, Span<float> echo)
    {
        // Every change of loudness takes a block, so that nothing clicks.
        var wanted = group.Volume * group.Level.Volume;
        var step = group.LastVolume < 0 ? 0 : (wanted - group.LastVolume) / output.Length;
        group.LastVolume = wanted;
        // A dull group keeps only its low notes: 1 lets everything through.
        var open = 1 - group.Level.Muffle * 0.94f;
        for (var i = 0; i < output.Length; i += 2)
        {
            var volume = wanted - step * (output.Length - 2 - i);
            group.LeftMemory += (group.Bus[i] - group.LeftMemory) * open;
            group.RightMemory += (group.Bus[i + 1] - group.RightMemory) * open;
            var (left, right) = (group.LeftMemory * volume, group.RightMemory * volume);
            output[i] += left;
            output[i + 1] += right;
            echo[i] += left * group.Echo;
            echo[i + 1] += right * group.Echo;
        }
    }

    /// <summary>Turns down for a moment what would be too loud for the device.</summary>
    void Limit(Span<float> output)
    {
        for (var i = 0; i < output.Length; i += 2)
        {
            var loudest = MathF.Max(MathF.Abs(output[i]), MathF.Abs(output[i + 1])) * Volume;
            m_peak = MathF.Max(loudest, m_peak * 0.9998f);
            var gain = Volume * (m_peak > 0.98f ? 0.98f / m_peak : 1);
            output[i] *= gain;
            output[i + 1] *= gain;
        }
    }

    void DropEnded()
    {
        for (var i = m_voices.Count - 1; i >= 0; i--)
        {
            if (!m_voices[i].HasEnded) continue;
            m_idle.Push(m_voices[i]);
            m_voices[i] = m_voices[^1];
            m_voices.RemoveAt(m_voices.Count - 1);
        }
    }

    void Pass()
    {
        if (m_blendLeft > 0)
        {
            m_blendLeft -= Time.RealStep;
            ShowBlend();
        }
        if (SoundDevice.IsOpen) return;
        m_owed += Time.RealStep * Rate;
        var frames = (int)m_owed;
        m_owed -= frames;
        if (Recording != null)
        {
            var from = Recording.Count;
            CollectionsMarshal.SetCount(Recording, from + frames * 2);
            Render(CollectionsMarshal.AsSpan(Recording)[from..]);
            return;
        }
        lock (m_lock)
        {
            foreach (var voice in m_voices) voice.Skip(frames);
            DropEnded();
        }
    }

    void ShowBlend()
    {
        var share = m_blendLength > 0 ? Math.Clamp(1 - m_blendLeft / m_blendLength, 0, 1) : 1;
        for (var i = 0; i < m_to.Length; i++)
            m_groups[i].Level = new(m_from[i].Volume + (m_to[i].Volume - m_from[i].Volume) * share, m_from[i].Muffle + (m_to[i].Muffle - m_from[i].Muffle) * share);
    }
}
