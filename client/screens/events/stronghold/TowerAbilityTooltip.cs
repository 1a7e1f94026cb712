/*
 * Shows the name and effect of a tower ability beside the thing that was pressed. One Open starts
 * from a type and builds the ability at the guild's level, then passes it to the other, which
 * takes a ready ability. That one writes the description and packs it into InputParameters, which
 * OnPreShow puts on the screen. A callback turns the tooltip into a place to choose.
 */
namespace View;

/// <summary>Explains an ability of the towers. Where the player chooses one, he takes it here.</summary>
public sealed class TowerAbilityTooltip : MenuContent
{
    InputParameters m_inputParams;
    Text m_title, m_description;
    PrettyButton m_chooseButton;

    /// <summary>
    /// A null ChooseCallback means that the tooltip only explains.
    /// </summary>
    public sealed record InputParameters(string Title, string Description, Action? ChooseCallback);

    /// <summary>What the towers do, and what they would do better if the player chose it.</summary>
    public static void Open(RectTransform beside, TowerAbilityType type, Action choose)
    {
        // Without guild state the level is 0.
        var ability = new TowerAbilityInstance(type, GameLogic.Binder.GameState.ClientsideGuildState.GetCurrentStronghold()?.GetAbilityLevel(type) ?? 0);
        // The configuration is injected before the ability is asked for its bonus below.
        ability.Inject(App.Binder.DynamicConfig);
        Open(beside, ability, choose);
    }

    public static void Open(RectTransform beside, TowerAbilityInstance ability, Action? choose = null)
    {
        var (template, perk, config) = (ability.Template, ability.Template.PerkInstance, ability.Template.PerkInstance.GetConfig());
        // The gain is what one more level would add, and is worked out only for an unlocked
        // ability that can be chosen. If the bonus is 0.10 now and 0.15 at the next level, the
        // gain is 0.05. A gain of 0 leaves the extra text out.
        var gain = choose != null && ability.IsUnlocked() ? template.GetBonusModifier(ability.Level + 1) - ability.GetBonusModifier() : 0;
        var description = MenuHelpers.GetFormattedPerkDescription(
            perk.Type, perk.Modifier + ability.GetBonusModifier(), config.DurationSeconds, config.Threshold, 0, colors: true, bonusText: gain == 0 ? "" : MenuHelpers.Gain(perk.Type, gain));
        OpenTooltip<TowerAbilityTooltip>(beside, new InputParameters(ability.Template.NameLoca.ToUpperLoca(), description, choose));
    }

    protected override void OnPreShow(object? parameter)
    {
        // Kept in a field because the button reads the callback from it when pressed and hands it
        // to Close.
        m_inputParams = (InputParameters)parameter!;
        m_title.Value = m_inputParams.Title;
        m_description.Value = m_inputParams.Description;
        m_chooseButton.Object.ActiveSelf = m_inputParams.ChooseCallback != null;
    }

    [Template("Assets/Menu/TowerAbilityTooltip")]
    static SceneObject Layout() => Ui.Tooltip<TowerAbilityTooltip>(screen =>
    [
        screen.m_title = Ui.Label(),
        screen.m_description = Ui.Story().Wrapped(700).Aligned(Align.Center),
        screen.m_chooseButton = Ui.Button(Loca.UiPromptChoose, () => screen.Close(screen.m_inputParams.ChooseCallback), Tone.Gold).OnEnter(),
    ]);
}
