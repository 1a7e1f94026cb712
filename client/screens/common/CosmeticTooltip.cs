namespace View;

/// <summary>One look of an item or a pet: where it comes from, and a button that puts it on.</summary>
public abstract class CosmeticTooltip : MenuContent
{
    Text m_title, m_description, m_story;

    public PrettyButton EquipButton { get; private set; }

    /// <param name="story">Of what bears the look; it makes room for the button.</param>
    protected void Show(string name, string description, bool isFound, bool canEquip, string? story = null)
    {
        m_title.Value = name.ToUpperLoca();
        m_description.Value = isFound ? description : $"{description}\n{Loca.UiStatusNotFoundYet}".TrimStart();
        m_description.Object.ActiveSelf = m_description.Value != "";
        m_story.Object.ActiveSelf = !canEquip && !string.IsNullOrEmpty(story);
        m_story.Value = story ?? "";
        EquipButton.Object.ActiveSelf = canEquip;
    }

    protected abstract void Equip();

    void OnEquipButtonClicked()
    {
        Equip();
        Close();
    }

    protected static SceneObject Layout<T>() where T : CosmeticTooltip, new() => Ui.Tooltip<T>(screen =>
    [
        screen.m_title = Ui.Label(),
        screen.m_description = Ui.Story().Wrapped(600).Aligned(Align.Center),
        screen.m_story = Ui.Story().Wrapped(600).Aligned(Align.Left).Colored(TextColor.Dim),
        screen.EquipButton = Ui.Button(Loca.UiPromptEquip, screen.OnEquipButtonClicked, Tone.Gold),
    ]);
}
