/*
 * Lays out the guild settings form: the emblem with its buttons above, the inputs, choices and
 * submit button below. The title and the submit button are built without words, because OnPreShow
 * picks them for a new or an existing guild. Both inputs pass through Watch, which keeps the
 * form's checks in step with the typing.
 */
namespace View;

partial class GuildSettingsPopupContent
{
    public PrettyButton SubmitButton;
    /// <summary>
    /// Refresh also uses m_nameTitle for the error about a name that is too short.
    /// </summary>
    Text m_title, m_nameTitle;
    GuildEmblemCell m_emblem;
    public InputField NameInput, MottoInput;
    ChoiceRow m_joining, m_power;
    OrderWait m_order;

    [Template("Assets/Menu/GuildSettingsPopupContent")]
    static SceneObject Layout() => Ui.Screen<GuildSettingsPopupContent>(screen =>
    [
        Ui.BroadPopup(screen.m_title = Ui.Heading(), screen.Close,
            Ui.Column(20,
                Ui.Stack(Ui.Rays(Tone.Gold, 620, 0.22f), Ui.Pressable(screen.OnEmblemEditButtonClicked, Ui.Row(screen.m_emblem = GuildEmblemCell.Make(400)))).Height(430),
                Ui.Row(24,
                    Ui.Button(Loca.UiPromptEdit, screen.OnEmblemEditButtonClicked).Wide(),
                    Ui.Button(Loca.UiPromptRandom, screen.OnEmblemRandomButtonClicked).Wide()).Wide()),
            Ui.Column(16,
                screen.m_nameTitle = Ui.Caption(),
                screen.NameInput = Ui.Input(Loca.UiPromptTypeHere, InputValidationUtil.MaxGuildNameLength, InputValidationUtil.ValidateGuildNameInput).With(screen.Watch),
                Ui.Caption(Loca.GuildSettingsDescriptionTitle),
                screen.MottoInput = Ui.Input(Loca.UiPromptTypeHere, InputValidationUtil.MaxGuildMottoLength).With(screen.Watch),
                Ui.Space(6),
                screen.m_joining = Ui.Choice(Loca.GuildSettingsJoiningModeTitle, screen.OnJoining),
                screen.m_power = Ui.Choice(Loca.GuildSettingsRequiredPowerTitle, screen.OnPower),
                Ui.Space(6),
                screen.SubmitButton = Ui.Button("", screen.OnSubmitButtonClicked, Tone.Gold).OnEnter().Wide()))
            .With(window => Ui.Put(window.Transform, screen.m_order = OrderWait.Make())),
    ]);

    void Watch(InputField field)
    {
        // Each change of text repeats the checks that open or shut the submit button.
        field.Changed += _ => Refresh();
        // Needed besides Changed: the hint about a short name waits until the field has lost the
        // focus, and that brings no change of text.
        field.Ended += _ => Refresh();
    }
}
