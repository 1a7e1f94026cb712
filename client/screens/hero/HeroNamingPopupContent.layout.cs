/*
 * Builds the naming popup: a framed stage with the hero's picture and the buttons for sex and
 * helmet, then a column with the name, the choices and OK. The controls are tied to their handlers
 * here, while what they show is filled in by OnPreShow and Reconstruct.
 */
namespace View;

partial class HeroNamingPopupContent
{
    /// <summary>
    /// The icons given to sex and helmet in Layout are only a start; Reconstruct sets them by the
    /// choices.
    /// </summary>
    public PrettyButton OkButton, GenderButton, HelmetButton;
    /// <summary>
    /// Kept so that OnPreShow can hide it from a newcomer.
    /// </summary>
    PrettyButton m_close;
    RawImage m_figure;
    InputField m_name;
    Text m_warning;
    ChoiceRow m_body, m_eyes, m_hair, m_hairColor, m_beard;

    /// <summary>
    /// The figure is much taller than its frame, 2000 against 960 in a wide window and 1500 against
    /// 700 in a narrow one; the mask cuts off what stands out.
    /// </summary>
    [Template("Assets/Menu/HeroNamingPopupContent")]
    static SceneObject Layout() => Ui.Screen<HeroNamingPopupContent>(screen =>
    [
        Ui.BroadPopup(Loca.HeroNamingTitle, null,
            Ui.Stack(
                Ui.Image(Skins.Well(Tone.Navy)).Fill().With(static frame => (frame.KeepsAspect, frame.Type) = (false, ImageType.NinePart)),
                Ui.Glow(Tone.Gold, 700, 0.4f),
                screen.m_figure = Ui.Avatar(0).Arranged(static (hero, isWide) => hero.Tall(isWide ? 2000 : 1500).At(Align.Center, 0, isWide ? -250 : -190)),
                screen.GenderButton = Ui.IconButton("sprite4_icon_gender_m", screen.OnGender).At(Align.LowerLeft, 0, 10),
                screen.HelmetButton = Ui.IconButton("sprite_ui_helmet_on", screen.OnHelmet).At(Align.LowerRight, 0, 10))
                .Arranged(static (stage, isWide) => stage.Height(isWide ? 960 : 700)).With(stage => stage.Object.Add<Mask>()),
            Ui.Column(24,
                screen.m_warning = Ui.Label().Sized(38),
                screen.m_name = Ui.Input(Loca.UiPromptTypeHere, InputValidationUtil.MaxUserNameLength, InputValidationUtil.ValidateUserNameInput).With(name =>
                {
                    // Added where the field is made; in OnPreShow each opening would add them once
                    // more.
                    name.Changed += screen.OnNameChanged;
                    name.Ended += screen.OnNameEnded;
                }),
                screen.m_body = Ui.Choice(Loca.HeroBody, screen.OnBody),
                screen.m_eyes = Ui.Choice(Loca.HeroEyes, screen.OnEyes),
                screen.m_hair = Ui.Choice(Loca.HeroHair, screen.OnHair),
                screen.m_hairColor = Ui.Choice(Loca.HeroHairColor, screen.OnHairColor),
                screen.m_beard = Ui.Choice(Loca.HeroCosmeticFacialHairsTitle, screen.OnBeard),
                screen.OkButton = Ui.Button(Loca.UiPromptOk, screen.OnOk, Tone.Gold).OnEnter()))
            .With(window => Ui.Put(window.Transform, screen.m_close = Ui.CloseButton(screen.Close))),
    ]);
}
