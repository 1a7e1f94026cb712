namespace View;

public static partial class Ui
{
    /// <summary>The name of a screen, a result, a prize.</summary>
    public static Text Title(string text = "") => Write(text, 84, TextColor.White, 0.075f, FontWeight.Heavy, Color.Hex("c4d8ff"));

    /// <summary>The head of a panel.</summary>
    public static Text Heading(string text = "") => Write(text, 58, TextColor.White, 0.075f, FontWeight.Heavy, Color.Hex("d6e4ff"));

    /// <summary>Running text on panels.</summary>
    public static Text Label(string text = "") => Write(text, 42, TextColor.White, 0.06f, FontWeight.Bold);

    /// <summary>What stands below or beside something more important.</summary>
    public static Text Caption(string text = "") => Write(text, 34, TextColor.Soft, 0.05f, FontWeight.SemiBold);

    /// <summary>Several lines to read: no outline disturbs the letters.</summary>
    public static Text Story(string text = "")
    {
        var story = Write(text, 38, TextColor.Soft, 0, FontWeight.Medium);
        (story.Wraps, story.LineSpacing, story.ShadowColor) = (true, 1.08f, Engine.Color.Clear);
        return story;
    }

    static Text Write(string value, float size, Color color, float outline, FontWeight weight, Color? lower = null)
    {
        var text = Make("Text").Object.Add<Text>();
        (text.Value, text.Size, text.Color, text.Weight, text.LowerColor) = (value, size, color, weight, lower);
        (text.OutlineColor, text.OutlineWidth) = (TextColor.Outline, outline);
        (text.ShadowColor, text.ShadowOffset) = (TextColor.Outline, new(0, -0.055f));
        (text.Wraps, text.TakesPointer, text.LeastLight) = (false, false, TextColor.LeastLight);
        return text.Fitted();
    }

    /// <summary>As all buttons, tabs and signs are written; whoever makes one gives the plain words.</summary>
    internal static string InCapitals(string? words) => (words ?? "").ToUpperLoca() ?? "";

    public static Text Colored(this Text text, Color color)
    {
        (text.Color, text.LowerColor) = (color, null);
        return text;
    }

    /// <summary>In gold, for what matters.</summary>
    public static Text Golden(this Text text)
    {
        (text.Color, text.LowerColor) = (Engine.Color.Hex("ffe27a"), Engine.Color.Hex("ffb01f"));
        return text;
    }

    /// <summary>On a golden card gold and pale blue can hardly be read.</summary>
    public static Text OnGold(this Text text, bool isOnGold)
    {
        text.OutlineColor = text.ShadowColor = isOnGold ? Tone.Gold.Dark : TextColor.Outline;
        return isOnGold ? text.Colored(TextColor.White) : text;
    }

    /// <summary>In the heavy, round letters of titles, buttons and numbers.</summary>
    public static Text Heavy(this Text text)
    {
        text.Weight = FontWeight.Heavy;
        return text;
    }

    public static Text Sized(this Text text, float size)
    {
        text.Size = size;
        return text;
    }

    /// <summary>As large as that, or smaller if the line would be longer than the width. What wraps takes two lines before it is smaller than the least.</summary>
    public static Text Sized(this Text text, float size, float width, float least = 0)
    {
        text.Size = size;
        if (text.PreferredWidth is var length && length > width) text.Size = MathF.Max(size * width / length, least);
        return text;
    }

    /// <summary>Writes somebody's name: smaller if it is long, and in two lines before it can hardly be read.</summary>
    public static Text Name(this Text text, string? name, float size, float width)
    {
        const float Smallest = 30;
        text.Value = name.Plain();
        if (text.Sized(size, width).Size >= Smallest) return text;
        text.Value = StringHelpers.InTwoLines(text.Value);
        return text.Aligned(Align.Left).Sized(Smallest, width);
    }

    /// <summary>The same, whatever it will say.</summary>
    public static Text Within(this Text text, float width)
    {
        (text.FitsBest, text.MostWidth) = (true, width);
        return text;
    }

    public static Text Aligned(this Text text, Align align)
    {
        text.Align = align;
        return text;
    }

    /// <summary>Breaks into lines of that width, or of the column's.</summary>
    public static Text Wrapped(this Text text, float width = 0)
    {
        text.Wraps = true;
        return width > 0 ? text.Width(width) : text.Wide();
    }
}
