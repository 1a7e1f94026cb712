using System.Collections;

namespace View;

/// <summary>The game's name over its gate, and a bar that fills while the game is made behind them.</summary>
public sealed class Splash : Component, IBootScreen
{
    const float FadeSeconds = 0.35f;

    /// <summary>Over all that is not ready to be seen.</summary>
    const int Order = CanvasOrder.Waiting + 100;

    CanvasGroup m_group = null!;
    ProgressBar m_bar = null!;
    LinearLayout? m_fault;

    /// <summary>Covers the game; it also outlives it, when the game starts over.</summary>
    public static Splash Instance { get; private set; } = null!;

    public bool IsVisible => Object.ActiveSelf;
    public bool HasFailed => m_fault != null;

    public static Splash Show()
    {
        Ui.Show(() => [Resources.Instantiate<Splash>("Assets/Menu/Splash")], Order).Object.KeptOnLoad = true;
        return Instance;
    }

    /// <summary>Starts the game behind it.</summary>
    public void Begin() => StartRoutine(Start());

    public Context CreateViewContext() => new SceneObject(nameof(ViewContext)).Add<ViewContext>();

    public void UpdateProgressBar(float progress) => m_bar.AnimateTo(progress);

    public void ShowSession(SessionService session) { }

    public void Cover()
    {
        TitleScene.IsShown = true;
        (Object.ActiveSelf, m_group.Alpha, m_bar.Value) = (true, 1, 0);
        m_bar.Object.ActiveSelf = true;
        m_fault?.Object.Destroy();
        m_fault = null;
    }

    public void ShowFault(Exception fault)
    {
        Cover();
        m_bar.Object.ActiveSelf = false;
        m_fault = Ui.Add(m_group.Transform, () => Ui.Panel(
            Ui.Story($"{Loca.ErrorUnknown}\n{fault.GetBaseException().Message}").Wrapped(860).Aligned(Align.Center),
            Ui.Button(Loca.UiPromptRetry, OnRetry, Tone.Gold).OnEnter()).At(Align.Down, 0, 160));
    }

    public IEnumerator AnimateToTransparent()
    {
        yield return Motions.Run(FadeSeconds, part => m_group.Alpha = 1 - part);
        Object.ActiveSelf = TitleScene.IsShown = false;
    }

    protected override void OnCreate() => Instance = this;

    static IEnumerator Start()
    {
        yield return Task.Run(Preparations.ReadTables);
        _ = Task.Run(Preparations.MakeArt);
        new SceneObject("App").Add(new App.AppContext { Screen = Instance }).Boot();
    }

    void OnRetry() => App.Binder.AppContext.HardReset();

    [Template("Assets/Menu/Splash")]
    static SceneObject Layout() => Ui.Screen<Splash>(screen =>
    [
        screen.m_group = Ui.Make("All").Object.Add<CanvasGroup>().Fill().With(group => Ui.Put(group.Transform,
            Ui.Icon("splash_logo", 1080).At(Align.Up, 0, 60),
            screen.m_bar = Ui.Bar(Tone.Gold, height: 44).Size(760, 44).At(Align.Down, 0, 190))),
    ]);
}
