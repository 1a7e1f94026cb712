namespace View;

/// <summary>An icon with what it stands for and how much there is of it.</summary>
public sealed class IconWithText : Component
{
    public Image Icon { get; internal set; } = null!;
    public Text Text { get; internal set; } = null!;

    /// <summary>The value.</summary>
    public Text Text2 { get; internal set; } = null!;
    public RectTransform TooltipTm => (RectTransform)Transform;
}

public static partial class Ui
{
    /// <summary>A line of a list of values: icon, name and, on the right, the value.</summary>
    public static IconWithText Stat(string? icon, string name, string value = "")
    {
        var (picture, label, amount) = (Icon(icon, 72), Label(name), Label(value).Golden());
        var stat = Row(20, picture, label, Space(), amount).Wide().Object.Add<IconWithText>();
        (stat.Icon, stat.Text, stat.Text2) = (picture, label, amount);
        return stat;
    }
}
