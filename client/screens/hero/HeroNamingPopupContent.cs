/*
 * Lets the player try out a name, a sex and a look, and sends what has changed when he presses OK.
 * OnPreShow loads the choices from the active hero into m_look and m_isFemale. The handlers change
 * these and call Reconstruct, which puts m_tempHero on the stage and fills the rows from them.
 * OnOk checks the name, executes the commands and closes; OnCleanup brings the real hero back. One
 * command does not wait for OK: a new beard counts as inspected as soon as it is shown.
 */
using System.Collections;

namespace View;

/// <summary>The player names his hero and gives him a look. Nothing counts before he says so.</summary>
public sealed partial class HeroNamingPopupContent : MenuContent
{
    /// <summary>
    /// Filled anew by each ShowOnStage: sex and look come from the choices made here, the rest from
    /// Hero.
    /// </summary>
    readonly CharacterInstance m_tempHero = new();
    CharacterCustomizationData m_look = new();
    /// <summary>
    /// m_hasWritten tells whether the name has changed since WriteOn last gave it the focus;
    /// OnNameEnded needs it to know what Esc means.
    /// </summary>
    bool m_isFemale, m_isFirstName, m_hasWritten;

    /// <summary>Whoever chooses his hair wants to see it.</summary>
    bool m_isBareheaded;

    static CharacterInstance Hero => Player.Characters.ActiveCharacter;
    static bool HasOwnName => Player.RenameCount > 0;

    /// <summary>
    /// Without the blanks around it: " Bob " is checked, compared and sent as "Bob", and blanks
    /// alone count as no name.
    /// </summary>
    string Name => m_name.Value.Trim();

    public override void Reconstruct()
    {
        ShowOnStage();
        GenderButton.Icon!.Sprite = Sprites.Find(m_isFemale ? "sprite4_icon_gender_f" : "sprite4_icon_gender_m");
        // Shows what he has chosen, not m_isBareheaded: while the helmet is off only for the sake
        // of his hair, the icon still says that it is on.
        HelmetButton.Icon!.Sprite = Sprites.Find(m_look.HelmetHidden ? "sprite_ui_helmet_off" : "sprite_ui_helmet_on");
        m_body.Show(ConfigCharacters.GetSkinColorConfig(m_look.SkinColorId).Color);
        m_eyes.Show(ConfigCharacters.GetEyeColorConfig(m_look.EyeColorId).Color);
        m_hair.Show(ConfigCharacters.GetHairStyleConfig(m_look.HairStyleId).NameLoca);
        m_hairColor.Show(ConfigCharacters.GetHairColorConfig(m_look.HairColorId).Color);
        m_beard.Show(ConfigHeroCosmetics.GetHeroCosmetic(m_look.FacialHairId).NameLoca);

        // Comes before the mark on the next button is worked out, so that the beard now shown no
        // longer calls for attention.
        var beards = Player.HeroCosmetics;
        if (beards.IsHeroCosmeticUnlocked(m_look.FacialHairId) && !beards.IsHeroCosmeticInspected(m_look.FacialHairId))
            Execute(new CmdInspectHeroCosmetic { HeroCosmeticId = m_look.FacialHairId });
        m_beard.Next.Notifier = beards.HasUninspectedHeroCosmetics() ? "!" : null;
    }

    public static void Open() => OpenPopup<HeroNamingPopupContent>();
    public static Routine? OpenForFirstName() => OpenPopup<HeroNamingPopupContent>(true);

    /// <param name="parameter">True when the hero must have a name before the game goes on.</param>
    protected override void OnPreShow(object? parameter)
    {
        (m_isFirstName, m_isBareheaded) = (parameter is true, false);
        (m_look, m_isFemale) = (new(Hero.CustomizationData), Hero.IsFemale);
        // The names that the game gives by itself are none that a player could write.
        m_name.Value = HasOwnName ? Player.Name : Outside.Platform?.UserName ?? "";
        // Goes together with MustBeAnswered, which keeps Esc in the name field from closing the
        // popup.
        m_close.Object.ActiveSelf = !m_isFirstName;
        Warn("");
        // His pet does not come before the mirror.
        MenuSystem.CharacterMenuScene.Hide();
        // Needs m_look and m_isFemale from above, and has to follow Hide, since it puts the hero
        // on the stage again.
        Reconstruct();
        MenuSystem.CharacterMenuScene.Transform.LocalRotation = Quaternion.Identity;
    }

    /// <summary>A newcomer writes at once.</summary>
    protected override IEnumerator OnShow(object? parameter)
    {
        while (MenuSystem.InTransition) yield return null;
        // Others get the focus from WriteOn, once they release the mouse with nothing selected.
        if (m_isFirstName) m_name.Focus();
    }

    protected override void OnFrame()
    {
        if (Input.WentMouseUp && EventSystem.Current is { IsLive: true }) WriteOn();
    }

    /// <summary>He has read where beards come from.</summary>
    public override void Refresh() => WriteOn();

    /// <summary>Whoever has clicked on something else goes on with the name; but not whom the arrow keys lead.</summary>
    void WriteOn()
    {
        // Returns when something is selected, and also when there is no event system at all.
        if (EventSystem.Current is not { Selected: null }) return;
        m_name.Focus();
        m_hasWritten = false;
    }

    void OnNameChanged(string name)
    {
        m_hasWritten = true;
        Warn("");
    }

    /// <summary>Esc takes back what he has written, and otherwise means the screen.</summary>
    void OnNameEnded(string name)
    {
        if (m_name.EndedWith == Keys.Escape && !m_hasWritten && !MustBeAnswered) Close();
    }

    /// <summary>What a newcomer has chosen is not lost by Esc.</summary>
    protected override bool MustBeAnswered => m_isFirstName;

    /// <summary>
    /// Until now the copy stood on the stage. OnOk executes its commands before it closes, so Hero
    /// is shown with what was accepted, and without OK as he was.
    /// </summary>
    protected override void OnCleanup() => MenuSystem.ResetAndShowMenuHero(Hero);

    /// <summary>A copy of the hero tries everything on.</summary>
    void ShowOnStage()
    {
        (m_tempHero.CharacterId, m_tempHero.HeroStats, m_tempHero.ItemInventory, m_tempHero.Skills, m_tempHero.Talents) = (Hero.CharacterId, Hero.HeroStats, Hero.ItemInventory, Hero.Skills, Hero.Talents);
        (m_tempHero.PreferredItemSkillTypes, m_tempHero.Boosts, m_tempHero.IsFemale, m_tempHero.CustomizationData) = (
            Hero.PreferredItemSkillTypes, Hero.Boosts, m_isFemale, new(m_look) { HelmetHidden = m_look.HelmetHidden || m_isBareheaded });
        // After the fields are filled and before the stage gets the copy, the same order as in
        // HeroWorth.With.
        m_tempHero.Inject(App.Binder.StaticConfig, App.Binder.DynamicConfig);
        MenuSystem.ResetAndShowMenuHero(m_tempHero, skipPreInitialize: true);
    }

    void OnGender()
    {
        m_isFemale = !m_isFemale;
        Reconstruct();
        m_figure.SlideIn(0, -400).FadeIn();
    }

    void OnHelmet()
    {
        // Has to be cleared before Change draws the hero again. Say the helmet is on and he has
        // just changed his hair: the first click sets HelmetHidden, so the head stays bare and the
        // icon follows; the second puts the helmet back on.
        m_isBareheaded = false;
        Change(look => look.HelmetHidden = !look.HelmetHidden);
    }

    void OnBody(int way) => Change(look => look.SkinColorId = ChoiceRow.Step(ConfigCharacters.ActiveSkinColors, look.SkinColorId, way));
    void OnEyes(int way) => Change(look => look.EyeColorId = ChoiceRow.Step(ConfigCharacters.ActiveEyeColors, look.EyeColorId, way));
    /// <summary>
    /// Hair and its colour bare the head; skin, eyes and beard leave the helmet as it is.
    /// </summary>
    void OnHair(int way) => Change(look => look.HairStyleId = ChoiceRow.Step(ConfigCharacters.ActiveHairStyles, look.HairStyleId, way), isHair: true);
    void OnHairColor(int way) => Change(look => look.HairColorId = ChoiceRow.Step(ConfigCharacters.ActiveHairColors, look.HairColorId, way), isHair: true);

    /// <summary>Who has none to choose from learns where they come from.</summary>
    void OnBeard(int way)
    {
        // None is always in the list, so a count of 1 means that no active beard is unlocked.
        List<HeroCosmeticId> beards = [HeroCosmeticId.None, .. ConfigCharacters.ActiveFacialHairs.Where(Player.HeroCosmetics.IsHeroCosmeticUnlocked)];
        if (beards.Count == 1) InfoTooltip.Open(m_beard.Next.TooltipTm, Loca.HeroCosmeticFacialHairsTitle, Loca.HeroCosmeticFacialHairsInfo);
        else Change(look => look.FacialHairId = ChoiceRow.Step(beards, look.FacialHairId, way));
    }

    void Change(Action<CharacterCustomizationData> change, bool isHair = false)
    {
        // Works on a copy, so the look held before stays as it was.
        m_look = new(m_look);
        change(m_look);
        // Once set it stays through later changes, until OnHelmet or the next opening clears it.
        m_isBareheaded |= isHair;
        Reconstruct();
    }

    void OnOk()
    {
        // Whoever has never chosen a name may leave the field empty and still change his look. A
        // newcomer, or one who has a name already, gets his empty field checked like any other.
        var wantsName = Name != "" || m_isFirstName || HasOwnName;
        // Stands before the commands, so that a bad name holds back sex and look as well.
        if (wantsName && FindFault(Name) is { } fault)
        {
            Warn(fault);
            m_name.Focus();
            return;
        }
        // A newcomer sends his name even if it equals the present one. A name filled in by the
        // platform counts as his own if he leaves it there.
        if (wantsName && (Name != Player.Name || m_isFirstName)) Execute(new CmdRenamePlayer { NewName = Name });
        if (m_isFemale != Hero.IsFemale) Execute(new CmdChangeGender { IsFemale = m_isFemale });
        if (!Hero.CustomizationData.EqualsVisually(m_look)) Execute(new CmdCustomizeCharacter { NewCustomizationData = m_look });
        Close();
    }

    /// <summary>
    /// Gives the text of the first fault, or null for a good name. Expects the name without blanks
    /// around it, since the length is measured as it comes.
    /// </summary>
    static string? FindFault(string name) =>
        name.Length < InputValidationUtil.MinUserNameLength ? Loca.ErrorNamingNameIsTooShort(InputValidationUtil.MinUserNameLength)
        : !InputValidationUtil.ValidateFullUsername(name) || !App.Binder.StaticConfig.ProfanityFilter.IsWordOk("en", name) ? Loca.ErrorNamingBadWordFilter
        : null;

    /// <summary>
    /// An empty fault brings back the prompt in its soft colour, so this also clears an earlier
    /// warning.
    /// </summary>
    void Warn(string fault)
    {
        m_warning.Value = fault == "" ? Loca.HeroNamingPrompt : fault;
        m_warning.Colored(fault == "" ? TextColor.Soft : TextColor.Red);
    }
}
