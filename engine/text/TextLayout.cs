using System.Text;

namespace Engine;

/// <summary>A letter at its place: the pen's position from the upper left of the text, y upwards.</summary>
readonly record struct PlacedGlyph(Glyph Glyph, Vector2 Pen, float Size, Color? Color, int Line);

/// <summary>Breaks a text into lines and places its letters. One is kept for each text and used again.</summary>
sealed class TextLayout
{
    /// <summary>Unseen within a line. Where a long word has one, it may be divided, and a hyphen shows.</summary>
    const int SoftHyphen = 0xad;

    static readonly Rune s_hyphen = new('-');

    /// <summary>Signs that never begin a line, and those that never end one.</summary>
    static readonly HashSet<Rune>
        s_closing = [.. "。，、！？：；…）」』】》〉・ー々ぁぃぅぇぉっゃゅょァィゥェォッャュョ％!?,.:;)%".EnumerateRunes()],
        s_opening = [.. "（「『【《〈(".EnumerateRunes()];

    /// <summary>Japanese has no spaces; where one of these is followed by anything but hiragana, a phrase has most likely ended.</summary>
    static readonly HashSet<Rune>
        s_phraseEnds = [.. "はがをにでとものへやかなただてばらどうくすつぬむるぐぶ".EnumerateRunes()],
        s_pauses = [.. "、。！？：…）」』】》〉".EnumerateRunes()];

    readonly List<StyledRune> m_runes = [];
    readonly List<PlacedGlyph> m_glyphs = [];
    readonly List<float> m_lineWidths = [];
    string m_text = "";
    bool m_hasTags, m_isRead = true, m_isJapanese;

    public ListView<PlacedGlyph> Glyphs => new(m_glyphs);
    public ListView<float> LineWidths => new(m_lineWidths);
    public float Width { get; private set; }
    public float Height { get; private set; }

    public void Read(string text, bool hasTags)
    {
        if (text == m_text && hasTags == m_hasTags) return;
        (m_text, m_hasTags, m_isRead) = (text, hasTags, false);
    }

    /// <summary>Forgets all but the text itself until it is laid out again.</summary>
    public void Release()
    {
        m_runes.Clear();
        m_glyphs.Clear();
        m_runes.Capacity = m_glyphs.Capacity = 0;
        m_isRead = false;
    }

    /// <summary>Lays the text out in that width; infinity keeps each paragraph in one line.</summary>
    public void Arrange(Font font, float size, FontWeight weight, FontWeight boldWeight, float width, float lineSpacing)
    {
        ReadOnce();
        m_glyphs.Clear();
        m_lineWidths.Clear();
        Width = Height = 0;
        var first = 0;
        var room = width;
        while (first <= m_runes.Count)
        {
            if (first == 0 || m_runes[first - 1].Rune.Value == '\n') room = Balance(font, size, weight, boldWeight, width, first);
            var end = EndOfLine(font, size, weight, boldWeight, room, first, out var next);
            PlaceLine(font, size, weight, boldWeight, lineSpacing, first, end);
            first = next;
        }
    }

    void ReadOnce()
    {
        if (m_isRead) return;
        Markup.Read(m_text, m_hasTags, m_runes);
        (m_isRead, m_isJapanese) = (true, m_runes.Exists(static rune => IsHiragana(rune.Rune)));
    }

    /// <summary>Where a paragraph would end in a lone word, a width in which its lines are more alike, and no more of them.</summary>
    float Balance(Font font, float size, FontWeight weight, FontWeight boldWeight, float width, int first)
    {
        const float Lone = 0.34f;
        if (float.IsInfinity(width)) return width;
        var lines = CountLines(font, size, weight, boldWeight, width, first, out var last);
        if (lines < 2 || last >= width * Lone) return width;
        var (low, high) = (width * (lines - 1) / lines, width);
        while (high - low > size * 0.25f)
        {
            var middle = (low + high) / 2;
            if (CountLines(font, size, weight, boldWeight, middle, first, out _) > lines) low = middle;
            else high = middle;
        }
        return high;
    }

    /// <param name="last">How long the paragraph's last line is.</param>
    int CountLines(Font font, float size, FontWeight weight, FontWeight boldWeight, float width, int first, out float last)
    {
        for (var lines = 1; ; lines++)
        {
            var end = EndOfLine(font, size, weight, boldWeight, width, first, out var next);
            if (end < m_runes.Count && m_runes[end].Rune.Value != '\n')
            {
                first = next;
                continue;
            }
            last = 0;
            for (var i = first; i < end; i++) last += AdvanceOf(m_runes[i], font, size, weight, boldWeight);
            return lines;
        }
    }

    static float AdvanceOf(in StyledRune rune, Font font, float size, FontWeight weight, FontWeight boldWeight) =>
        font.Find(rune.Rune.Value == SoftHyphen ? s_hyphen : rune.Rune, rune.IsBold ? boldWeight : weight).Advance * (rune.Size > 0 ? rune.Size : size);

    /// <summary>Where a line that starts there ends, and where the next one starts.</summary>
    int EndOfLine(Font font, float size, FontWeight weight, FontWeight boldWeight, float width, int first, out int next)
    {
        const float LeastOfLine = 0.5f;
        float x = 0, phraseX = 0;
        int breakAt = -1, breakNext = -1, phraseEnd = -1, phraseNext = -1;
        for (var i = first; i < m_runes.Count; i++)
        {
            var rune = m_runes[i];
            if (rune.Rune.Value == '\n')
            {
                next = i + 1;
                return i;
            }
            var isSpace = rune.Rune.Value == ' ';
            if (isSpace) (breakAt, breakNext, phraseEnd, phraseNext, phraseX) = (i, i + 1, i, i + 1, x);
            else if (i > first && CanBreak(m_runes[i - 1].Rune, rune.Rune))
            {
                (breakAt, breakNext) = (i, i);
                if (EndsPhrase(m_runes[i - 1].Rune, rune.Rune) || phraseX < width * LeastOfLine && EndsWord(m_runes[i - 1].Rune, rune.Rune)) (phraseEnd, phraseNext, phraseX) = (i, i, x);
            }
            var advance = AdvanceOf(rune, font, size, weight, boldWeight);
            if (rune.Rune.Value == SoftHyphen)
            {
                if (x + advance <= width) breakAt = breakNext = i + 1;
                continue;
            }
            x += advance;
            // Spaces may hang over the edge; a word longer than the line is cut where it must be.
            if (x <= width + 0.01f || isSpace || i == first)
            {
                if (rune.Rune == s_hyphen && IsLetter(i - 1) && IsLetter(i + 1)) breakAt = breakNext = i + 1;
                continue;
            }
            if (m_isJapanese && phraseX > width * 0.3f) (breakAt, breakNext) = (phraseEnd, phraseNext);
            next = breakAt > first ? breakNext : i;
            return breakAt > first ? breakAt : i;
        }
        next = m_runes.Count + 1;
        return m_runes.Count;
    }

    void PlaceLine(Font font, float size, FontWeight weight, FontWeight boldWeight, float lineSpacing, int first, int end)
    {
        var tallest = first == end ? size : 0;
        for (var i = first; i < end; i++) tallest = MathF.Max(tallest, m_runes[i].Size > 0 ? m_runes[i].Size : size);
        var line = m_lineWidths.Count;
        var height = tallest * font.LineHeight * (line == 0 ? 1 : lineSpacing);
        var baseline = -(Height + height - tallest * font.Descent);
        var x = 0f;
        var seen = 0f;
        for (var i = first; i < end; i++)
        {
            var rune = m_runes[i];
            if (rune.Rune.Value == SoftHyphen && i < end - 1) continue;
            var glyph = font.Find(rune.Rune.Value == SoftHyphen ? s_hyphen : rune.Rune, rune.IsBold ? boldWeight : weight);
            var own = rune.Size > 0 ? rune.Size : size;
            if (!glyph.IsBlank) m_glyphs.Add(new(glyph, new(x, baseline), own, rune.Color, line));
            x += glyph.Advance * own;
            if (!glyph.IsBlank) seen = x;
        }
        m_lineWidths.Add(seen);
        Width = MathF.Max(Width, seen);
        Height += height;
    }

    public float WidthOf(Font font, float size, FontWeight weight, int characters)
    {
        ReadOnce();
        var x = 0f;
        for (var i = 0; i < m_runes.Count && characters > 0; i++)
        {
            x += font.Find(m_runes[i].Rune, weight).Advance * size;
            characters -= m_runes[i].Rune.Utf16SequenceLength;
        }
        return x;
    }

    bool IsLetter(int place) => place >= 0 && place < m_runes.Count && Rune.IsLetter(m_runes[place].Rune);

    /// <summary>Scripts without spaces break between any two letters.</summary>
    static bool CanBreak(Rune before, Rune after) => (IsWide(before) || IsWide(after)) && !s_closing.Contains(after) && !s_opening.Contains(before);

    static bool EndsPhrase(Rune before, Rune after) =>
        s_pauses.Contains(before) || s_opening.Contains(after) || s_phraseEnds.Contains(before) && !IsHiragana(after);

    /// <summary>The next word begins in another script; hiragana goes on with what stands before it.</summary>
    static bool EndsWord(Rune before, Rune after) => !IsHiragana(after) && (IsHiragana(before) || IsKatakana(before) != IsKatakana(after));

    static bool IsHiragana(Rune rune) => rune.Value is >= 0x3040 and < 0x30a0;
    static bool IsKatakana(Rune rune) => rune.Value is >= 0x30a0 and < 0x3100;

    /// <summary>Korean is none of them: it has spaces.</summary>
    static bool IsWide(Rune rune) => rune.Value is >= 0x2e80 and < 0xac00 or >= 0xf900 and < 0xfb00 or >= 0xff00 and < 0xffe0 or >= 0x20000 and < 0x30000;
}
