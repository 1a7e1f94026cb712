/*
 * Lays out the ceremony for a closed farm: a picture over rays and a glow, a title, three figures
 * and a golden button that calls OnContinueClicked. The button and the figures are kept in fields
 * for the other part of the class.
 */
namespace View;

partial class FarmClosedCeremony
{
    public PrettyButton ContinueButton = null!;
    IconWithText m_resources = null!, m_bonus = null!, m_time = null!;

    /// <summary>
    /// The places are offsets from the center, from 430 for the picture to -620 for the button.
    /// Resources and bonus start without an icon, while the time has its own.
    /// </summary>
    [Template("Assets/Menu/FarmClosedCeremony")]
    static SceneObject Layout() => Ui.Screen<FarmClosedCeremony>(screen =>
    [
        Ui.Stack(
            Ui.Rays(Tone.Void, 1500).Named("Rays"),
            Ui.Glow(Tone.Void, 1100),
            Ui.Icon("icon_mini_milestone", 420).Named("Portal")).At(Align.Center, 0, 430),
        Ui.Title(Loca.CeremonyFarmCloseDescription).Golden().Sized(110).At(Align.Center, 0, 60).Named("Title"),
        Ui.Panel(
            screen.m_resources = Ui.Stat(null, Loca.CeremonyFarmCloseStatResourcesTitle),
            screen.m_bonus = Ui.Stat(null, Loca.CeremonyFarmCloseStatBonusResourcesTitle),
            screen.m_time = Ui.Stat("icon_mini_time", Loca.CeremonyFarmCloseStatTimeTitle)).Width(980).At(Align.Center, 0, -250).Named("Values"),
        screen.ContinueButton = Ui.Button(Loca.UiPromptContinue.ToUpperLoca(), screen.OnContinueClicked, Tone.Gold).OnEnter().At(Align.Center, 0, -620).Named("Continue"),
    ]);
}
