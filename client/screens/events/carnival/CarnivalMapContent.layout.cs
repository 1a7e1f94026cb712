/*
 * Builds the carnival's place: ground, banner, glow, host, title with time left, and a row of
 * buttons at the bottom. While the tree is built, the template stores in fields the controls that
 * change later. Reconstruct and Refresh write to these without a null check, so each has to be
 * assigned here.
 */
namespace View;

partial class CarnivalMapContent
{
    /// <summary>
    /// Shared by the shop and tasks buttons to keep them equally high, though the tasks button has
    /// the progress bar below it.
    /// </summary>
    const float ButtonHeight = 142;

    public PrettyButton ShopButton, TasksButton;
    Text m_title, m_timeLeft;
    Image m_ground, m_banner;
    RawImage m_avatar;
    ProgressBar m_progress;

    [Template("Assets/Menu/CarnivalMapContent")]
    static SceneObject Layout() => Ui.Screen<CarnivalMapContent>(screen =>
    [
        (screen.m_ground = Ui.Image(null).OverWindow()).With(static ground => (ground.KeepsAspect, ground.Covers) = (false, true)),
        (screen.m_banner = Ui.Image(null)).Size(900, 320).At(Align.Up, 0, 190),
        Ui.Glow(Tone.Gold, 1300, 0.5f).At(Align.Center, 0, -60),
        (screen.m_avatar = Ui.Avatar(1500)).At(Align.Center, 0, -60),
        Ui.Column(4, Ui.Plate(screen.m_title = Ui.Heading()), screen.m_timeLeft = Ui.Label().Golden()).At(Align.Up, 0, 30),
        Ui.Row(24,
            Ui.IconButton("icon_mini_info", CarnivalInfoPopupContent.Open).Named("Info"),
            screen.ShopButton = Ui.Button(Loca.CarnivalShopButtonTitle, CarnivalShopPopupContent.Open, Tone.Gold).Height(ButtonHeight),
            Ui.Column(10,
                screen.TasksButton = Ui.Button(Loca.CarnivalTasksTitle, CarnivalTasksPopupContent.Open, icon: "sprite_carnival_activitiesicon").Height(ButtonHeight),
                screen.m_progress = Ui.Bar(Tone.Green, height: 40))).Gather(Align.UpperLeft).At(Align.Down, 0, 30),
    ]);
}
