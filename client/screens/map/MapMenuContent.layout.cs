namespace View;

partial class MapMenuContent
{
    public PrettyButton CloseButton = null!;
    const float BarHeight = 176;

    CanvasGroup m_dungeonRoot = null!;

    [Template("Assets/Menu/MapMenuContent")]
    static SceneObject Layout() => Ui.Screen<MapMenuContent>(screen =>
    [
        screen.m_dungeonRoot = Ui.Make("Dungeon").Object.Add<CanvasGroup>().OverWindow().Fill(0, BarHeight, 0, 0),
        Ui.Fill(Tone.Navy.Dark).OverWindow().Bottom().Height(BarHeight),
        screen.CloseButton = Ui.Button(Loca.UiPromptClose.ToUpperLoca(), screen.Close).At(Align.Down, 0, 28),
    ]);
}
