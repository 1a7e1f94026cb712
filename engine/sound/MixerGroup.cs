namespace Engine;

/// <summary>Sounds that are made louder, quieter and duller together.</summary>
public sealed class MixerGroup
{
    /// <summary>From this height on a sound counts as heard in full.</summary>
    const float Loud = 0.1f;
    /// <summary>What is left of it after one sample: it is forgotten within some 120 milliseconds, and noticed within 2.</summary>
    const float Memory = 0.99983f, Notice = 0.01f;

    internal float[] Bus = [];
    internal float LeftMemory, RightMemory;
    /// <summary>As loud as it was at the end of the last block; below 0 before the first.</summary>
    internal float LastVolume = -1;
    (MixerGroup Other, float Share)[] m_before = [];
    float[]? m_presence;
    float m_height, m_shown;

    public required string Name { get; init; }
    public required Mixer Mixer { get; init; }

    /// <summary>The group that this one is a part of: what happens to the whole happens to it too.</summary>
    public MixerGroup? Whole { get; init; }
    public float Volume { get; set; } = 1;

    /// <summary>How much of the group the room echoes.</summary>
    public float Echo { get; set; }

    /// <summary>What the snapshots make of it now.</summary>
    public MixerLevel Level { get; internal set; } = MixerLevel.Full;

    float WholeVolume => Volume * Level.Volume * (Whole?.WholeVolume ?? 1);

    /// <summary>Steps back by some decibels for as long as the other one sounds.</summary>
    public void GiveWayTo(MixerGroup other, float decibels)
    {
        other.m_presence ??= new float[Mixer.LongestBlock];
        m_before = [.. m_before, (other, MathF.Pow(10, -decibels / 20))];
    }

    /// <summary>Notes from moment to moment how much there is to hear, from 0 to 1, for those who give way.</summary>
    internal void Listen(int frames)
    {
        if (m_presence == null) return;
        var scale = WholeVolume / Loud;
        for (var i = 0; i < frames; i++)
        {
            m_height = MathF.Max(m_height * Memory, MathF.Max(MathF.Abs(Bus[i * 2]), MathF.Abs(Bus[i * 2 + 1])) * scale);
            m_presence[i] = m_shown += (MathF.Min(m_height, 1) - m_shown) * Notice;
        }
    }

    internal void GiveWay(int frames)
    {
        foreach (var (other, share) in m_before)
        {
            for (var i = 0; i < frames; i++)
            {
                var left = 1 - (1 - share) * other.m_presence![i];
                Bus[i * 2] *= left;
                Bus[i * 2 + 1] *= left;
            }
        }
    }
}

/// <summary>Loudness of a group, and how muffled it is, from 0 to 1.</summary>
public readonly record struct MixerLevel(float Volume, float Muffle = 0)
{
    public static readonly MixerLevel Full = new(1);
}

/// <summary>A named state of the mixer. Groups that it does not name play in full.</summary>
public sealed class MixerSnapshot(string name, params (string Group, MixerLevel Level)[] levels)
{
    public string Name => name;

    internal MixerLevel Of(string group)
    {
        foreach (var (named, level) in levels)
            if (named == group) return level;
        return MixerLevel.Full;
    }
}
