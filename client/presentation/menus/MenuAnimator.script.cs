/*
 * Turns the text file that Script names, under content/MenuAnimations, into the animator's list of
 * commands. Parse empties m_commands and m_targets, then hands each line that begins with a known
 * keyword to Read, which finds the named part and picks its values out of key=value words. Input
 * that Read cannot use becomes a FormatException; Parse logs it with path and line number and
 * reads no further.
 */
using System.Globalization;

namespace View;

/// <summary>Reads a script: a command in each line, with the part that it is about and what it does to it.</summary>
partial class MenuAnimator
{
    static readonly HashSet<string> s_keywords =
        ["move", "scale", "rotate", "move+scale", "move+rotate", "scale+rotate", "move+scale+rotate", "fadein", "fadeout", "fx", "wait", "waitclick", "code", "anchor"];

    readonly List<Command> m_commands = [];
    readonly Dictionary<RectTransform, Target> m_targets = [];
    /// <summary>
    /// The script read last. It is set before the file is looked for, so a missing script is noted
    /// here too.
    /// </summary>
    string? m_parsed;

    sealed record Command(string Keyword)
    {
        public Target? Target { get; init; }
        public Target? Over { get; init; }
        public Vector2? Position { get; init; }
        public Vector3? Size { get; init; }
        public Quaternion? Angle { get; init; }
        public Easing.Function Easing { get; init; }
        public float Time { get; init; }
        public string? Id { get; init; }
    }

    /// <summary>Reads the script now, so that the first play need not.</summary>
    public void Prewarm() => Parse();

    /// <summary>
    /// The combined keywords begin with move or scale, so a prefix covers them; rotate comes first
    /// in none of them and is compared whole. A new combination that begins with rotate would be
    /// missed.
    /// </summary>
    static bool IsTransform(string keyword) => keyword.StartsWith("move") || keyword.StartsWith("scale") || keyword == "rotate";

    /// <summary>What stands before a damaged line still plays. Without a script, only the screen's own moment comes.</summary>
    void Parse()
    {
        // Comes first, while m_targets still holds the parts of the script read before.
        Rewind();
        m_targets.Clear();
        m_commands.Clear();
        m_parsed = Script;
        var path = $"MenuAnimations/{Script}.txt";
        if (!ContentFile.Exists(path))
        {
            Binder.Log.Error($"There is no content/{path}.", Object);
            m_commands.Add(new("code") { Id = "A" });
            return;
        }
        var lines = File.ReadAllLines(ContentFile.PathOf(path));
        for (var i = 0; i < lines.Length; i++)
        {
            var words = lines[i].Split(' ');
            // Blank lines and lines with an unknown first word are passed over without a message.
            // An indented line is too, since its first word is empty.
            if (!s_keywords.Contains(words[0])) continue;
            try { m_commands.Add(Read(words)); }
            catch (FormatException fault)
            {
                Binder.Log.Error($"content/{path}({i + 1}): {fault.Message}", Object);
                break;
            }
        }
        foreach (var target in m_targets.Values) target.Rewind();
    }

    Command Read(string[] words)
    {
        var keyword = words[0];
        // Takes what follows the first equals sign of the second word. Without one, IndexOf gives
        // -1 and the whole word is kept, so "code id=B" and "code B" both give "B".
        if (keyword is "code" or "anchor" or "waitclick") return new(keyword) { Id = words.Length > 1 ? words[1][(words[1].IndexOf('=') + 1)..] : null };
        if (keyword == "wait") return new(keyword) { Time = Number(words, "t") };

        // Two spaces in a row leave an empty word in the split, so the part is the first word
        // after the keyword that is not empty. Its name can therefore hold no space.
        var target = Find(Array.Find(words[1..], word => word != "") ?? throw new FormatException("It names no part."));
        if (keyword == "fx" && target.Rect.Object.Get<ParticleSystem>() == null)
            throw new FormatException($"Object does not have ParticleSystem component attached: {target.Rect.Object.Name}");
        if (keyword is "fadein" or "fadeout") target.ReadyFade(keyword == "fadein");
        // Position, Size and Angle stay null unless the keyword contains their word: "move+scale"
        // sets the first two. A missing pos, size or angle gives zeros, not null. The easing must
        // match an enum name in upper and lower case.
        return new(keyword)
        {
            Target = target,
            Over = Value(words, "over") is { } over ? Find(over) : null,
            Position = keyword.Contains("move") ? new(Vector(words, "pos", 2)) : null,
            Size = keyword.Contains("scale") ? new(Vector(words, "size", 3)) : null,
            Angle = keyword.Contains("rotate") ? Rotation(Vector(words, "angle", 3)) : null,
            Easing = Value(words, "easing") is not { } easing ? Easing.Function.LINEAR
                : Enum.TryParse(easing, out Easing.Function function) ? function : throw new FormatException($"Nothing moves like \"{easing}\"."),
            Time = Number(words, "t"),
        };
    }

    /// <summary>
    /// Gives one Target for each part, so several commands about it share the same one.
    /// </summary>
    Target Find(string name)
    {
        var found = FindBelow(Transform, name) ?? throw new FormatException($"SceneObject not found: {name}");
        return m_targets.TryGetValue(found, out var known) ? known : m_targets[found] = new(found);
    }

    /// <summary>
    /// Searches depth first and takes the first match. Children that are switched off are skipped
    /// with all below them, but the starting place itself is not tested.
    /// </summary>
    static RectTransform? FindBelow(Transform place, string name)
    {
        if (place.Object.Name == name) return place as RectTransform;
        foreach (var child in place.Children)
            if (child.Object.ActiveSelf && FindBelow(child, name) is { } found) return found;
        return null;
    }

    /// <summary>
    /// The equals sign belongs to the match, so "t" finds "t=0.5" but not "time=2". The first match
    /// counts.
    /// </summary>
    static string? Value(string[] words, string key)
    {
        var word = Array.Find(words, word => word.StartsWith(key + "="));
        return word?[(key.Length + 1)..];
    }

    /// <summary>
    /// A missing key gives 0, while a value that cannot be read throws.
    /// </summary>
    static float Number(string[] words, string key) => Value(words, key) is { } value ? Number(value) : 0;

    static float Number(string value) =>
        float.TryParse(value, NumberStyles.Float, CultureInfo.InvariantCulture, out var number) ? number : throw new FormatException($"\"{value}\" is no number.");

    /// <summary>
    /// Surplus numbers are read and returned as well: "1,2,3" with length 2 gives three, and a bad
    /// third one still throws.
    /// </summary>
    static float[] Vector(string[] words, string key, int length)
    {
        if (Value(words, key) is not { } value) return new float[length];
        var parts = value.Split(',');
        return parts.Length >= length ? [.. parts.Select(Number)] : throw new FormatException($"\"{value}\" needs {length} numbers.");
    }

    static Quaternion Rotation(float[] degrees) => Rotations.Euler(degrees[0], degrees[1], degrees[2]);
}
