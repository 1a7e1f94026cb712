/*
 * Lets the player edit the name of one loadout. Open hands the loadout over, OnPreShow keeps it
 * and fills the field, and both the OK button and a click beside the popup end in Rename. Rename
 * sends a command when the trimmed text differs from the old name, then closes and leads back to
 * the list of loadouts. The minimum length is checked on the way through the OK button, so an
 * empty name is given by the click outside.
 */
namespace View;

/// <summary>Gives a loadout a name. Whoever closes it keeps the old one, and a click beside it takes what is written there: without a name, the loadout has its number again.</summary>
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
        // Spaces at the ends do not count, just as Rename cuts them off before it compares and
        // sends.
        if (m_name.Value.Trim().Length < InputValidationUtil.MinUserNameLength)
        {
            Say(Loca.ErrorNamingNameIsTooShort(InputValidationUtil.MinUserNameLength), TextColor.Red);
            return;
        }
        Rename();
    }

    public override bool OnBackgroundOverlayClicked()
    {
        Rename();
        return true;
    }

    /// <summary>The loadouts come back with the new name.</summary>
    void Rename()
    {
        var (name, loadouts) = (m_name.Value.Trim(), Player.Characters.ActiveCharacter.Loadouts);
        // A loadout without a name counts as "", so leaving its field blank sends no command.
        if (name != (CharacterLoadoutInstance.Name ?? ""))
            Execute(new CmdRenameCharacterLoadout { LoadoutInstanceIdx = loadouts.GetIndexForInstance(CharacterLoadoutInstance), NewName = name });
        Close(static () => (Binder.NavHud.OpenPlace as HeroMenuContent)?.OnLoadoutButtonClicked());
    }

    void Say(string text, Color color) => m_prompt.Colored(color).Value = text;

    [Template("Assets/Menu/LoadoutNamingPopupContent")]
    static SceneObject Layout() => Ui.Screen<LoadoutNamingPopupContent>(screen =>
    [
        Ui.Popup(Loca.LoadoutTitle, screen.Close,
            screen.m_prompt = Ui.Label().Sized(40),
            screen.m_name = Ui.Input(Loca.UiPromptTypeHere, InputValidationUtil.MaxUserNameLength, InputValidationUtil.ValidateUserNameInput),
            Ui.Button(Loca.UiPromptOk, screen.OnOkButtonClicked, Tone.Gold).OnEnter()),
    ]);
}
