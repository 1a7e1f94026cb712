using System.Collections.Concurrent;
using System.Reflection;

namespace View;

/// <summary>Who steps back for whom in the mix. Most sounds belong where their names say.</summary>
enum SoundGroup { ByName, Crowd, Fanfares }

/// <summary>A row of content/Sounds/Sounds.csv: all takes of a sound, or a single one.</summary>
sealed class SoundRow
{
    public string Sound { get; set; } = "";
    public string Recipe { get; set; } = "";
    public string Kind { get; set; } = "";
    public float Length { get; set; }
    public float Pitch { get; set; } = 1;
    public float Power { get; set; } = 1;
    /// <summary>How far takes lie apart in pitch and length.</summary>
    public float Spread { get; set; } = 0.1f;
    public string Words { get; set; } = "";
    /// <summary>In the mix.</summary>
    public float Volume { get; set; } = 0.5f;
    public SoundGroup Group { get; set; }
    public bool Loops { get; set; }
    /// <summary>Whether it is heard from its place.</summary>
    public bool InWorld { get; set; }
}

/// <summary>
/// Every sound of the game by name. Each is made once, aside, in the order of the table, and kept on the disk, from where it
/// is played. A source may play before its sound is ready and is then heard a moment late.
/// </summary>
public static class Sounds
{
    const string Folder = "Assets/AudioSources/*";

    /// <summary>Skills steer their loops between silence and some such volume.</summary>
    const float LoopVolume = 0.2f;

    /// <summary>So long before a section one must join in to hear its first stroke in full.</summary>
    const float JoinIn = 0.022f;

    static readonly Dictionary<string, Func<Take, Sound>> s_recipes = typeof(Recipes).GetMethods(BindingFlags.Static | BindingFlags.NonPublic | BindingFlags.Public)
        .Where(method => method.ReturnType == typeof(Sound) && method.GetParameters() is [{ ParameterType: var only }] && only == typeof(Take))
        .ToDictionary(method => method.Name, method => method.CreateDelegate<Func<Take, Sound>>());
    static readonly Dictionary<string, SoundRow> s_rows = ContentTable.Load<string, SoundRow>("Sounds/Sounds");
    static readonly Dictionary<string, int> s_places = s_rows.Keys.Select((name, place) => (name, place)).ToDictionary();
    static readonly ConcurrentDictionary<string, SoundClip> s_clips = new();
    static readonly HashSet<string> s_unknown = [];
    static readonly Workbench s_bench = new("Sounds");
    /// <summary>A piece of music takes seconds, for which no blow can wait.</summary>
    static readonly Workbench s_stage = new("Music");

    static string[] Names { get; } = [.. Enum.GetNames<AudioSourceType>().Skip(1)];

    /// <summary>Begins to make all sounds that no earlier game made. Any thread may ask for it.</summary>
    public static void Prepare()
    {
        foreach (var name in InOrder())
            // Both threads work at once only where somebody waits for music.
            if (!SoundShelf.Has(name)) s_bench.Add(() => Order(name, PlaceOf(name)), PlaceOf(name));
    }

    /// <summary>All names in the order of the table.</summary>
    internal static IEnumerable<string> InOrder() => Names.Where(name => FindRow(name) != null).OrderBy(PlaceOf);

    static int PlaceOf(string name) => s_places[FindRow(name)!.Sound];

    [Template(Folder, Names = nameof(Names))]
    static SceneObject Build(string name)
    {
        var source = new SceneObject(name).Add<SoundSource>();
        if (FindRow(name) is not { } row)
        {
            if (s_unknown.Add(name)) Log.Error($"content/Sounds/Sounds.csv has no sound \"{name}\": it is silent.");
            return source.Object;
        }
        source.Group = row.Group switch
        {
            SoundGroup.Crowd => GameMixer.Crowd,
            SoundGroup.Fanfares => GameMixer.Fanfares,
            _ => name.Split('_')[0] switch { "Music" => GameMixer.Music, "Ambience" => GameMixer.Ambience, "SfxUi" => GameMixer.Interface, _ => GameMixer.Effects },
        };
        (source.Clip, source.Loops, source.IsInWorld, source.Reach) = (Clip(name), row.Loops, row.InWorld, 25);
        (source.Volume, source.Gain) = row.Loops && !IsBed(name) ? (LoopVolume, row.Volume) : (row.Volume, 1);
        return source.Object;
    }

    static SoundClip Clip(string name)
    {
        var clip = s_clips.GetOrAdd(name, New);
        // Whoever wants to be heard goes before those who only get ready.
        if (!clip.IsReady) Order(name, PlaceOf(name) - s_places.Count);
        return clip;
    }

    static SoundClip New(string name) => new(name, IsWide(name) ? 2 : 1);

    static void Order(string name, int rank) => (IsBed(name) ? s_stage : s_bench).Add(() => Make(name), rank);

    static void Make(string name)
    {
        var clip = s_clips.GetValueOrDefault(name);
        if (clip == null ? SoundShelf.Has(name) : clip.IsReady) return;
        try
        {
            if (clip != null && FindRow(name) is { Recipe: "Score", Loops: true, Words: var piece })
                clip.Entries = [.. Score.Load(piece).Sections.Select(static section => MathF.Max(0, section - JoinIn))];
            if (!SoundShelf.Has(name))
            {
                var samples = SoundClip.Round(Render(name));
                if (!SoundShelf.Put(name, samples))
                {
                    (clip ?? s_clips.GetOrAdd(name, New)).Deliver(samples);
                    return;
                }
            }
            clip?.Deliver(SoundShelf.Take(name) ?? SoundClip.Round(Render(name)));
        }
        catch (Exception fault)
        {
            Log.Exception(fault);
            clip?.Deliver(Array.Empty<short>());
        }
    }

    /// <summary>The row of this very take, else that of all its takes.</summary>
    internal static SoundRow? FindRow(string name) => s_rows.GetValueOrDefault(name) ?? s_rows.GetValueOrDefault(name.TrimEnd("0123456789".ToCharArray()));

    static bool IsBed(string name) => name.StartsWith("Music_") || name.StartsWith("Ambience_");

    /// <summary>Spells are all around the hero, other effects come from where they are.</summary>
    static bool IsWide(string name) => IsBed(name) || name.StartsWith("SfxGameplay_Skill") && !FindRow(name)!.Loops;

    internal static float[] Render(string name)
    {
        var row = FindRow(name) ?? throw new KeyNotFoundException($"content/Sounds/Sounds.csv has no sound \"{name}\".");
        // The same name sounds the same in every game.
        var seed = name.Aggregate(17, (sum, letter) => sum * 31 + letter);
        if (row.Recipe == "Score") return Mastering.Finish(Band.Play(Score.Load(row.Words), new Random(seed), row.Loops), 2, row.Loops);
        if (!s_recipes.TryGetValue(row.Recipe, out var recipe)) throw new KeyNotFoundException($"content/Sounds/Sounds.csv: no recipe is called \"{row.Recipe}\" ({name}).");

        float[] Listen(int side)
        {
            var take = new Take { Kind = row.Kind, Length = row.Length > 0 ? row.Length : 0.4f, Pitch = row.Pitch, Power = row.Power, Words = row.Words, Random = new(seed + side) };
            if (!int.TryParse(name[^2..], out var number)) return recipe(take).Samples;
            take = take with { Number = number - 1 };
            return recipe(take).Faster(take.Vary(row.Spread)).Samples;
        }
        var left = Listen(0);
        return IsWide(name) ? Mastering.Finish(Widen(left, Listen(1)), 2, row.Loops, isEffect: !IsBed(name)) : Mastering.Finish(left, 1, row.Loops, row.Recipe == "Step" ? row.Length : 0);
    }

    /// <summary>Each ear also hears some of what the other does.</summary>
    static float[] Widen(float[] left, float[] right)
    {
        var both = new float[Math.Min(left.Length, right.Length) * 2];
        for (var i = 0; i < both.Length / 2; i++) (both[i * 2], both[i * 2 + 1]) = (left[i] + right[i] * 0.35f, right[i] + left[i] * 0.35f);
        return both;
    }
}

/// <summary>A thread that works through its orders, the lowest number first, and rests when there are none.</summary>
sealed class Workbench
{
    readonly PriorityQueue<Action, int> m_orders = new();

    public Workbench(string name) => new Thread(Work) { Name = name, IsBackground = true, Priority = ThreadPriority.BelowNormal }.Start();

    public void Add(Action order, int rank)
    {
        lock (m_orders)
        {
            m_orders.Enqueue(order, rank);
            Monitor.Pulse(m_orders);
        }
    }

    void Work()
    {
        while (true) Next()();
    }

    Action Next()
    {
        lock (m_orders)
        {
            Action? order;
            while (!m_orders.TryDequeue(out order, out _)) Monitor.Wait(m_orders);
            return order;
        }
    }
}
