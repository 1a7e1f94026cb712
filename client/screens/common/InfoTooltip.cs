/*
 * Fills a small tooltip with a title, a text, a corner value with its icon and a button that leads
 * elsewhere. Both Open methods pack an InputParameters and hand it to OpenTooltip; OnPreShow
 * unpacks it, writes the parts and hides those left empty. The button's action waits in m_go until
 * the click.
 */
namespace View;

/// <summary>Explains something in a few words.</summary>
public sealed partial class InfoTooltip : MenuContent
{
    public readonly record struct InputParameters()
    {
        public string Title { get; init; } = "";
        public Color? TitleColor { get; init; }
        public string Text { get; init; } = "";
        public Color? TextColor { get; init; }

        /// <summary>A value with its icon, beside the title.</summary>
        public string CornerText { get; init; } = "";
        public Sprite? CornerSprite { get; init; }

        /// <summary>Where it can be used, and the way there.</summary>
        public (string Name, Action Go)? Way { get; init; }
    }

    /// <summary>
    /// Set anew at every showing, also to null, so a tooltip without a way does not keep the action
    /// of an earlier one.
    /// </summary>
    Action? m_go;

    /// <summary>Explains what stands there.</summary>
    public static void Open(RectTransform beside, string title, string text, bool isBelow = false, bool closeTop = false) =>
        OpenTooltip<InfoTooltip>(beside, new InputParameters { Title = title.ToUpperLoca(), Text = text }, isBelow: isBelow, closeTop: closeTop);

    /// <summary>What that is good for, and where it comes from.</summary>
    public static void Open(RectTransform beside, ResourceType type, (string Name, Action Go)? way = null)
    {
        var look = ConfigUi.GetResourceTypeVisualConfig(type);
        // Empty parts are dropped before joining, so a missing source leaves no blank lines
        // behind: "A" and "" give "A", not "A" with two line breaks.
        var text = string.Join("\n\n", new[] { look.GetDescriptionLoca(type, App.Binder.DynamicConfig), look.SourceLoca }.Where(text => !string.IsNullOrEmpty(text)));
        OpenTooltip<InfoTooltip>(beside, new InputParameters { Title = look.NameLoca.ToUpperLoca(), Text = text, Way = way });
    }

    protected override void OnPreShow(object? parameter)
    {
        var input = (InputParameters)parameter!;
        Write(m_title, input.Title, input.TitleColor ?? TextColor.White);
        Write(m_text, input.Text, input.TextColor ?? TextColor.Soft);
        Write(m_cornerText, input.CornerText, TextColor.Gold);
        m_cornerIcon.Sprite = input.CornerSprite;
        m_cornerIcon.Object.ActiveSelf = input.CornerSprite != null;
        (m_way.Object.ActiveSelf, m_way.Word, m_go) = (input.Way != null, input.Way?.Name, input.Way?.Go);
    }

    /// <summary>
    /// Visibility is set both ways, so a text hidden by an empty value comes back with the next one
    /// that has words.
    /// </summary>
    static void Write(Text text, string value, Color color)
    {
        text.Colored(color).Value = value;
        text.Object.ActiveSelf = value != "";
    }
}
