using System.Globalization;
using System.Text;

namespace Engine;

/// <summary>A letter of a text with what its tags say about it. A size of 0 is the text's own.</summary>
readonly record struct StyledRune(Rune Rune, Color? Color, bool IsBold, float Size);

/// <summary>
/// Reads &lt;b&gt;, &lt;size=N&gt; and &lt;color=…&gt; with their ends. Whatever else stands in angle brackets is text.
/// </summary>
public static class Markup
{
    /// <summary>It has no width and is never drawn. Behind an angle bracket it keeps a tag from being one.</summary>
    const char Joiner = '\u2060';

    static readonly List<(char Tag, StyledRune Before)> s_open = [];

    static readonly Dictionary<string, Color> s_names = new()
    {
        ["white"] = Color.White, ["black"] = Color.Black, ["red"] = new(1, 0, 0), ["green"] = new(0, 0.5f, 0), ["blue"] = new(0, 0, 1),
        ["yellow"] = new(1, 0.92f, 0.016f), ["orange"] = Color.Hex("ffa500"), ["grey"] = new(0.5f, 0.5f, 0.5f),
    };

    /// <summary>Words of a person, to be shown letter by letter wherever they are inserted: no tag in them works, and they stay in one line.</summary>
    public static string Plain(this string? words)
    {
        if (string.IsNullOrEmpty(words)) return "";
        if (!words.AsSpan().ContainsAnyInRange('\0', '\x1f') && !words.Contains('<')) return words;

        var plain = new StringBuilder(words.Length + 4);
        foreach (var letter in words)
        {
            plain.Append(char.IsControl(letter) ? ' ' : letter);
            if (letter == '<') plain.Append(Joiner);
        }
        return plain.ToString();
    }

    internal static void Read(string text, bool hasTags, List<StyledRune> runes)
    {
        runes.Clear();
        s_open.Clear();
        var style = default(StyledRune);
        for (var i = 0; i < text.Length;)
        {
            if (hasTags && text[i] == '<' && text.IndexOf('>', i) is var end and > 0 && TryTag(text.AsSpan(i + 1, end - i - 1), ref style))
            {
                i = end + 1;
                continue;
            }
            if (Rune.DecodeFromUtf16(text.AsSpan(i), out var rune, out var length) != System.Buffers.OperationStatus.Done) rune = Rune.ReplacementChar;
            if (rune.Value is not ('\r' or Joiner)) runes.Add(style with { Rune = rune });
            i += length;
        }
    }

    static bool TryTag(ReadOnlySpan<char> tag, ref StyledRune style)
    {
        if (tag.StartsWith("/")) return TryEnd(tag[1..], ref style);

        StyledRune next;
        if (tag.SequenceEqual("b")) next = style with { IsBold = true };
        else if (tag.StartsWith("size=") && float.TryParse(tag[5..], NumberStyles.Float, CultureInfo.InvariantCulture, out var size) && size > 0) next = style with { Size = size };
        else if (tag.StartsWith("color=") && TryColor(tag[6..], out var color)) next = style with { Color = color };
        else return false;
        s_open.Add((tag[0], style));
        style = next;
        return true;
    }

    static bool TryEnd(ReadOnlySpan<char> name, ref StyledRune style)
    {
        if (name is not ("b" or "size" or "color")) return false;
        for (var i = s_open.Count - 1; i >= 0; i--)
        {
            if (s_open[i].Tag != name[0]) continue;
            var before = s_open[i].Before;
            style = name[0] switch { 'b' => style with { IsBold = before.IsBold }, 's' => style with { Size = before.Size }, _ => style with { Color = before.Color } };
            s_open.RemoveAt(i);
            return true;
        }
        return false;
    }

    static bool TryColor(ReadOnlySpan<char> text, out Color color)
    {
        if (text.StartsWith("#")) return Color.TryHex(text, out color);
        return s_names.GetAlternateLookup<ReadOnlySpan<char>>().TryGetValue(text, out color);
    }
}
