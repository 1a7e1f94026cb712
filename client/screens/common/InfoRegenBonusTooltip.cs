/*
 * Shows two titled texts and a cooldown beside an element of the screen. The strings come ready
 * from whoever calls Open, and nothing is worked out here. The tooltip leaves when the carnival is
 * refreshed, since its texts may no longer hold.
 */
namespace View;

/// <summary>Says how fast keys come back, and what makes them come faster.</summary>
public sealed class InfoRegenBonusTooltip : MenuContent
{
    Text m_title, m_text, m_title2, m_text2, m_cooldown;

    public sealed record InputParameters
    {
        public string Title { get; init; } = "";
        public string Text { get; init; } = "";
        public string Title2 { get; init; } = "";
        public string Text2 { get; init; } = "";
        /// <summary>
        /// Written once before showing and not counted down, so it stands still while the tooltip
        /// is open.
        /// </summary>
        public string TextCooldown { get; init; } = "";
    }

    public static void Open(RectTransform beside, InputParameters what) => OpenTooltip<InfoRegenBonusTooltip>(beside, what, isBelow: true);

    /// <summary>It may be over.</summary>
    protected override void OnEnable() => Hear(TooltipMenu.Leave, On.CarnivalRefreshed);

    protected override void OnPreShow(object? parameter)
    {
        // An input of another type fails at this cast. Texts left empty are written as they are,
        // and their elements are not hidden.
        var input = (InputParameters)parameter!;
        (m_title.Value, m_text.Value, m_title2.Value, m_text2.Value, m_cooldown.Value) = (input.Title, input.Text, input.Title2, input.Text2, input.TextCooldown);
    }

    [Template("Assets/Menu/InfoRegenBonusTooltip")]
    static SceneObject Layout() => Ui.Tooltip<InfoRegenBonusTooltip>(screen =>
    [
        screen.m_title = Ui.Label(),
        screen.m_text = Ui.Story().Wrapped(700).Aligned(Align.Left),
        Ui.Row(16, screen.m_title2 = Ui.Label(), Ui.Space(), Ui.Icon("icon_mini_time", 56), screen.m_cooldown = Ui.Label().Golden()).Wide(),
        screen.m_text2 = Ui.Story().Wrapped(700).Aligned(Align.Left),
    ]);
}
