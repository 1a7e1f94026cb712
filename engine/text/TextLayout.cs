using System.Text;

namespace Engine;

/// <summary>A letter at its place: the pen's position from the upper left of the text, y upwards.</summary>
readonly record struct PlacedGlyph(Glyph Glyph, Vector2 Pen, float Size, Color? Color, int Line);

/// <summary>Breaks a text into lines and places its letters. One is kept for each text and used again.</summary>
sealed class TextLayout
{
    /// <summary>Unseen within a line. Where a long word has one, it may be divided, and a hyphen shows.</summary>
    const int SoftHyphen = 0xad;

    /// <summary>In letters. A "non-" does not end a line that has other words.</summary>
    const int ShortestPart = 4;

    static readonly Rune s_hyphen = new('-');

    /// <summary>Signs that never begin a line, and those that never end one.</summary>
    static readonly HashSet<Rune>
        s_closing = [.. "。，、！？：；…）」』】》〉・ー々ぁぃぅぇぉっゃゅょァィゥェォッャュョ％!?,.:;)%".EnumerateRunes()],
        s_opening = [.. "（「『【《〈(".EnumerateRunes()];

    /// <summary>
    /// Japanese and Chinese have no spaces. Where one of these Japanese signs is followed by anything but hiragana, a phrase has most likely ended;
    /// in Chinese one ends behind some small words, and before others.
    /// </summary>
    static readonly HashSet<Rune>
        s_phraseEnds = [.. "はがをにでとものへやかなただてばらどうくすつぬむるぐぶ）」』】》〉".EnumerateRunes()],
        s_chineseEnds = [.. "的了吗嗎呢吧）」』】》〉".EnumerateRunes()],
        s_chineseStarts = [.. "和或并並但让讓从從把被每可".EnumerateRunes()],
        s_pauses = [.. "、，。！？：；…".EnumerateRunes()];

    readonly List<StyledRune> m_runes = [];
    readonly List<PlacedGlyph> m_glyphs = [];
    readonly List<float> m_lineWidths = [];
    string m_text = "";
    bool m_hasTags, m_isRead = true, m_isJapanese, m_isChinese;
    float m_leastOfPhrase;
    Letters m_letters;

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
        m_letters = new(font, size, weight, boldWeight);
        m_glyphs.Clear();
        m_lineWidths.Clear();
        Width = Height = 0;
        var first = 0;
        var room = width;
        while (first <= m_runes.Count)
        {
            if (first == 0 || m_runes[first - 1].Rune.Value == '\n')
            {
                m_leastOfPhrase = LeastOfPhrase(width, first);
                room = Balance(width, first);
            }
            var end = EndOfLine(room, first, out var next);
            PlaceLine(lineSpacing, first, end);
            first = next;
        }
    }

    void ReadOnce()
    {
        if (m_isRead) return;
        Markup.Read(m_text, m_hasTags, m_runes);
        (m_isRead, m_isJapanese) = (true, m_runes.Exists(static rune => IsHiragana(rune.Rune)));
        m_isChinese = !m_isJapanese && m_runes.Exists(static rune => IsWide(rune.Rune));
    }

    /// <summary>How full a line must be to end with a phrase. Chinese may end it anywhere, so there that costs no further line.</summary>
    float LeastOfPhrase(float width, int first)
    {
        const float Usual = 0.15f, Chinese = 0.4f, Never = 1;
        if (!m_isChinese) return Usual;
        m_leastOfPhrase = Never;
        var lines = CountLines(width, first, out _);
        for (m_leastOfPhrase = Chinese; m_leastOfPhrase < Never && CountLines(width, first, out _) > lines;) m_leastOfPhrase += 0.2f;
        return m_leastOfPhrase;
    }

    /// <summary>Where a paragraph would end in a lone word, a little less width, in which that word gets company without one more line.</summary>
    float Balance(float width, int first)
    {
        const float Lone = 0.34f, Step = 0.03f, Least = 0.6f;
        if (float.IsInfinity(width)) return width;
        var lines = CountLines(width, first, out var last);
        if (lines < 2 || last >= width * Lone) return width;
        for (var share = 1 - Step; share > Least && CountLines(width * share, first, out last) == lines; share -= Step)
            if (last >= width * Lone) return width * share;
        return width;
    }

    /// <summary>None where a word would be cut.</summary>
    /// <param name="last">How long the paragraph's last line is.</param>
    int CountLines(float width, int first, out float last)
    {
        last = 0;
        for (var lines = 1; ; lines++)
        {
            var end = EndOfLine(width, first, out var next);
            if (end < m_runes.Count && m_runes[end].Rune.Value != '\n')
            {
                if (next == end && m_runes[end - 1].Rune.Value is not (SoftHyphen or '-') && !CanBreak(m_runes[end - 1].Rune, m_runes[end].Rune)) return 0;
                first = next;
                continue;
            }
            for (var i = first; i < end; i++) last += m_letters.AdvanceOf(m_runes[i]);
            return lines;
        }
    }

    /// <summary>Where a line that starts there ends, and where the next one starts.</summary>
    int EndOfLine(float width, int first, out int next)
    {
        // What reads well is preferred, unless it leaves the line nearly empty.
        const float LeastOfWord = 0.5f;
        (int At, int Next) possible = (-1, -1), good = (-1, -1);
        float x = 0, goodX = 0;
        for (var i = first; i < m_runes.Count; i++)
        {
            var rune = m_runes[i];
            if (rune.Rune.Value == '\n')
            {
                next = i + 1;
                return i;
            }
            var isSpace = rune.Rune.Value == ' ';
            if (isSpace)
            {
                possible = (i, i + 1);
                if (!IsLoneLetter(i - 1) && !IsDash(i + 1)) (good, goodX) = (possible, x);
            }
            else if (i > first && CanBreak(m_runes[i - 1].Rune, rune.Rune))
            {
                possible = (i, i);
                if (EndsPhrase(m_runes[i - 1].Rune, rune.Rune) || goodX < width * LeastOfWord && EndsWord(m_runes[i - 1].Rune, rune.Rune)) (good, goodX) = (possible, x);
            }
            var advance = m_letters.AdvanceOf(rune);
            if (rune.Rune.Value == SoftHyphen)
            {
                if (x + advance <= width) (good, goodX) = (possible = (i + 1, i + 1), x);
                continue;
            }
            x += advance;
            // Spaces may hang over the edge; a word longer than the line is cut where it must be.
            if (x <= width + 0.01f || isSpace || i == first)
            {
                if (rune.Rune == s_hyphen && IsLetter(i - 1) && IsLetter(i + 1) && (IsLetter(i - ShortestPart) || possible.At <= first)) (good, goodX) = (possible = (i + 1, i + 1), x);
                continue;
            }
            if (goodX > width * m_leastOfPhrase) possible = good;
            next = possible.At > first ? possible.Next : i;
            return possible.At > first ? possible.At : i;
        }
        next = m_runes.Count + 1;
        return m_runes.Count;
    }

    void PlaceLine(float lineSpacing, int first, int end)
    {
        var (font, size, _, _) = m_letters;
        var tallest = first == end ? size : 0;
        for (var i = first; i < end; i++) tallest = MathF.Max(tallest, m_letters.SizeOf(m_runes[i]));
        var line = m_lineWidths.Count;
        var height = tallest * font.LineHeight * (line == 0 ? 1 : lineSpacing);
        var baseline = -(Height + height - tallest * font.Descent);
        var x = 0f;
        var seen = 0f;
        for (var i = first; i < end; i++)
        {
            var rune = m_runes[i];
            if (rune.Rune.Value == SoftHyphen && i < end - 1) continue;
            var glyph = m_letters.Find(rune);
            var own = m_letters.SizeOf(rune);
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

    /// <summary>Words of one letter, such as "a" or the Russian "в", belong to what follows.</summary>
    bool IsLoneLetter(int place) => IsLetter(place) && m_runes[place].Rune.Value < 0x2e80 && (place == 0 || m_runes[place - 1].Rune.Value is ' ' or '\n');

    /// <summary>One between words stays with what it follows.</summary>
    bool IsDash(int place) => place < m_runes.Count && m_runes[place].Rune.Value is 0x2013 or 0x2014;

    bool IsLetter(int place) => place >= 0 && place < m_runes.Count && Rune.IsLetter(m_runes[place].Rune);

    /// <summary>Scripts without spaces break between any two letters.</summary>
    static bool CanBreak(Rune before, Rune after) => (IsWide(before) || IsWide(after)) && !s_closing.Contains(after) && !s_opening.Contains(before);

    bool EndsPhrase(Rune before, Rune after) =>
        s_pauses.Contains(before) || s_opening.Contains(after)
        || (m_isJapanese ? s_phraseEnds.Contains(before) && !IsHiragana(after) : s_chineseEnds.Contains(before) || s_chineseStarts.Contains(after) || Rune.IsLetter(before) && !IsWide(before));

    /// <summary>The next word begins in another script; hiragana goes on with what stands before it, and a polite お belongs to its word.</summary>
    static bool EndsWord(Rune before, Rune after) => !IsHiragana(after) && before.Value != 'お' && (IsHiragana(before) || IsKatakana(before) != IsKatakana(after));

    static bool IsHiragana(Rune rune) => rune.Value is >= 0x3040 and < 0x30a0;
    static bool IsKatakana(Rune rune) => rune.Value is >= 0x30a0 and < 0x3100;

    /// <summary>Korean is none of them: it has spaces.</summary>
    static bool IsWide(Rune rune) => rune.Value is >= 0x2e80 and < 0xac00 or >= 0xf900 and < 0xfb00 or >= 0xff00 and < 0xffe0 or >= 0x20000 and < 0x30000;

    /// <summary>How the text is written where its tags say nothing else.</summary>
    readonly record struct Letters(Font Font, float Size, FontWeight Weight, FontWeight BoldWeight)
    {
        public float SizeOf(in StyledRune rune) => rune.Size > 0 ? rune.Size : Size;
        public Glyph Find(in StyledRune rune) => Font.Find(rune.Rune.Value == SoftHyphen ? s_hyphen : rune.Rune, rune.IsBold ? BoldWeight : Weight);
        public float AdvanceOf(in StyledRune rune) => Find(rune).Advance * SizeOf(rune);
    }
}
