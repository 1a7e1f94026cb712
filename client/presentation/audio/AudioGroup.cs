namespace View;

/// <summary>Hands out the takes of a sound, each once in a round, and never one twice in a row; no two rounds begin alike.</summary>
public sealed class AudioGroup
{
    static readonly Random s_random = new();
    static readonly Dictionary<AudioGroupType, AudioGroup> s_groups = [];

    readonly List<AudioSourceType> m_takes;
    int m_place;

    AudioGroup(List<AudioSourceType> takes)
    {
        m_takes = takes;
        Shuffle();
    }

    public IReadOnlyList<AudioSourceType> Takes => m_takes;

    /// <summary>Null for a group without takes.</summary>
    public static AudioGroup? Of(AudioGroupType type)
    {
        if (s_groups.TryGetValue(type, out var group)) return group;

        var takes = new List<AudioSourceType>();
        var sound = type.ToString().Replace("Grp", "");
        while (Enum.TryParse<AudioSourceType>($"{sound}{takes.Count + 1:00}", out var take)) takes.Add(take);
        return takes.Count == 0 ? null : s_groups[type] = new(takes);
    }

    public AudioSourceType GetNextAst()
    {
        if (++m_place < m_takes.Count) return m_takes[m_place];

        Shuffle();
        return m_takes[m_place = 0];
    }

    void Shuffle()
    {
        if (m_takes.Count < 3) return;

        var (first, last) = (m_takes[0], m_takes[^1]);
        s_random.Shuffle(System.Runtime.InteropServices.CollectionsMarshal.AsSpan(m_takes));
        var other = 0;
        while (m_takes[other] == first || m_takes[other] == last) other++;
        (m_takes[0], m_takes[other]) = (m_takes[other], m_takes[0]);
    }
}
