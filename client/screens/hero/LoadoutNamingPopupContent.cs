namespace View;

/// <summary>Gives a loadout a name. Whoever leaves without one keeps the old.</summary>
public sealed class LoadoutNamingPopupContent : MenuContent
{
    InputField m_name;
    Text m_prompt;

    public CharacterLoadoutInstance CharacterLoadoutInstance { get; private set; }

    public static void Open(CharacterLoadoutInstance loadout) => OpenPopup<LoadoutNamingPopupContent>(loadout);

    protected override void OnPreShow(object? parameter)
    {
        CharacterLoadoutInstance = (CharacterLoadoutInstance)parameter!;
        m_name.Value = CharacterLoadoutInstance.Name ?? "";
        Say(Loca.LoadoutRenameDescription, TextColor.Soft);
    }

    void OnOkButtonClicked()
    {
        var name = m_name.Value.Trim();
        if (name.Length < InputValidationUtil.MinUserNameLength)
        {
            Say(Loca.ErrorNamingNameIsTooShort(InputValidationUtil.MinUserNameLength), TextColor.Red);
            return;
        }
        Execute(new CmdRenameCharacterLoadout { LoadoutInstanceIdx = Player.Characters.ActiveCharacter.Loadouts.GetIndexForInstance(CharacterLoadoutInstance), NewName = name });
        Close();
    }

    void Say(string text, Color color) => m_prompt.Colored(color).Value = text;

    [Template("Assets/Menu/LoadoutNamingPopupContent")]
    static SceneObject Layout() => Ui.Screen<LoadoutNamingPopupContent>(screen =>
    [
        Ui.Popup(Loca.LoadoutTitle, screen.Close,
            screen.m_prompt = Ui.Label().Sized(40),
            screen.m_name = Ui.Input(Loca.UiPromptTypeHere, InputValidationUtil.MaxUserNameLength, InputValidationUtil.ValidateUserNameInput),
            Ui.Button(Loca.UiPromptOk.ToUpperLoca(), screen.OnOkButtonClicked, Tone.Gold).OnEnter()),
    ]);
}
