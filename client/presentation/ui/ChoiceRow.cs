namespace View;

/// <summary>A choice that goes round: what is chosen between two arrows.</summary>
public sealed class ChoiceRow : Component
{
    /// <summary>Slow enough to see each choice and let go in time.</summary>
    const float Calm = 0.25f;

    Image m_swatch = null!;
    Text m_value = null!;

    public PrettyButton Previous { get; private set; } = null!;
    public PrettyButton Next { get; private set; } = null!;

    public void Show(Color color)
    {
        m_swatch.Color = color;
        (m_swatch.Object.ActiveSelf, m_value.Object.ActiveSelf) = (true, false);
    }

    public void Show(string value)
    {
        m_value.Value = value;
        (m_swatch.Object.ActiveSelf, m_value.Object.ActiveSelf) = (false, true);
    }

    /// <summary>A number that goes no further than its range.</summary>
    public void Show(string value, int number, MinMaxInt range)
    {
        Show(value);
        (Previous.Interactable, Next.Interactable) = (number > range.Min, number < range.Max);
    }

    /// <summary>What stands beside the present choice, round and round; what is no longer offered leads to the first.</summary>
    public static T Step<T>(IList<T> options, T current, int way) => options.IndexOf(current) is >= 0 and var at ? options[(at + way + options.Count) % options.Count] : options[0];

    internal static ChoiceRow Make(string name, Action<int> turn) => Ui.Part<ChoiceRow>(row =>
    [
        Ui.Row(20,
            Ui.Label(name).Aligned(Align.Left).Grow().Hidden(name == ""),
            row.Previous = Ui.Arrow("‹", () => turn(-1)).Repeating(Calm).Size(110, 96),
            Ui.Stack(
                row.m_swatch = Ui.Image(Skins.Swatch).Size(170, 70),
                row.m_value = Ui.Label().Golden()).Width(390).With(choice => choice.Object.Get<LayoutElement>()!.FlexibleWidth = name == "" ? 1 : 0),
            row.Next = Ui.Arrow("›", () => turn(1)).Repeating(Calm).Size(110, 96)).Wide(),
    ]).Wide();
}

public static partial class Ui
{
    /// <summary>Names what is chosen and steps, by -1 or 1, to what stands beside it.</summary>
    public static ChoiceRow Choice(string name, Action<int> turn) => ChoiceRow.Make(name, turn);
}
