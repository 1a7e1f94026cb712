/*
 * Hides parts of the screen, changes the speed and moves the camera while
 * ConfigApp.CheatMarketingModeEnabled is set. OnFrame turns keys into changes of this component's
 * state. Interface and counters are switched at once by Hide, while the other flags are only
 * stored, for drawing code to ask through the static Hides properties. Those go through Running,
 * so they are false as soon as the mode is off or no controller exists. Reset undoes the changes,
 * both for R and when the mode is turned off.
 */
namespace View;

/// <summary>
/// For pictures and films of the game. Z hides the interface, B the counters alone, X what flies to them, C the health of the
/// fighters, V the numbers over them, N the flash of who is hit, and G all but the hero, before green. Page up and down set the speed, the arrows move the camera; T and 4 to 0
/// praise kills, 1 to 3 cast skills as always. Q keeps the picture at twice its size, R ends it all.
/// </summary>
sealed class MarketingModeController : Component
{
    /// <summary>
    /// Exponents of two: -5 is a thirty-second of normal speed, 0 is normal, 1 is double.
    /// </summary>
    const int SlowestStep = -5, FastestStep = 1;
    const float ZoomSpeed = 12, TurnSpeed = 40, HeroSize = 1500;

    int m_timeScaleStep;
    /// <summary>
    /// The sum of the zoom since the last Reset, not the amount of one frame.
    /// </summary>
    float m_zoom;

    static MarketingModeController? Current { get; set; }

    bool m_isUiHidden, m_areCountersHidden, m_hidesFlights, m_hidesTexts, m_hidesHealth, m_hidesFlashes;
    /// <summary>
    /// Null while there is no green screen; the G key decides by that whether to show or remove it.
    /// </summary>
    Canvas? m_greenScreen;

    public static bool HidesFlights => Running is { m_hidesFlights: true };
    public static bool HidesTexts => Running is { m_hidesTexts: true };
    public static bool HidesHealth => Running is { m_hidesHealth: true };
    public static bool HidesFlashes => Running is { m_hidesFlashes: true };

    static MarketingModeController? Running => ConfigApp.CheatMarketingModeEnabled ? Current : null;

    /// <summary>
    /// Takes the whole state, so a caller passes on the half that it does not change. The resource
    /// display needs both to be shown: hidden counters alone are enough to take it away.
    /// </summary>
    void Hide(bool ui, bool counters)
    {
        (m_isUiHidden, m_areCountersHidden) = (ui, counters);
        Show(Binder.DungeonHud, !ui);
        Show(Binder.NavHud, !ui);
        Show(DebugHud.Current, !ui);
        Show(Binder.ResourceHud, !ui && !counters);
    }

    /// <summary>
    /// A display that does not exist at the moment is passed over.
    /// </summary>
    static void Show(Component? hud, bool isShown)
    {
        if (hud != null) Canvas.Of(hud.Transform)!.Enabled = isShown;
    }

    static bool IsOn
    {
        get => ConfigApp.CheatMarketingModeEnabled;

        [Cheat("Debug", "Marketing mode")]
        set
        {
            ConfigApp.CheatMarketingModeEnabled = value;
            // Needs a living controller. Switching on hides the interface at once and leaves the
            // counters as they were; switching off ends in Reset, which shows both.
            Current!.Hide(ui: value, Current.m_areCountersHidden);
            if (!value) Current.Reset();
        }
    }

    protected override void OnCreate() => Current = this;
    protected override void OnDestroy() => Current = null;

    protected override void OnFrame()
    {
        // Keys are ignored while something is selected, such as a field being typed in, and also
        // when there is no event system.
        if (!ConfigApp.CheatMarketingModeEnabled || EventSystem.Current is not { Selected: null }) return;

        if (Input.WentDown(Keys.Z)) Hide(!m_isUiHidden, m_areCountersHidden);
        if (Input.WentDown(Keys.B)) Hide(m_isUiHidden, !m_areCountersHidden);
        if (Input.WentDown(Keys.X)) m_hidesFlights = !m_hidesFlights;
        if (Input.WentDown(Keys.C)) m_hidesHealth = !m_hidesHealth;
        if (Input.WentDown(Keys.V)) m_hidesTexts = !m_hidesTexts;
        if (Input.WentDown(Keys.N)) m_hidesFlashes = !m_hidesFlashes;
        if (Input.WentDown(Keys.G)) ShowGreenScreen(m_greenScreen == null);
        if (Input.WentDown(Keys.PageUp)) SetSpeed(m_timeScaleStep + 1);
        if (Input.WentDown(Keys.PageDown)) SetSpeed(m_timeScaleStep - 1);
        if (Input.WentDown(Keys.Q) && Window.IsOpen)
            StartRoutine(Window.CaptureLarge(2, static picture => IOUtil.SaveToPersistentStorage(picture.ToPng(), $"Screenshots/{TimeUtil.ToEpoch(DateTime.UtcNow)}.png")));
        // Scaled by the step of the frame, so the frame rate does not change the pace of the
        // camera.
        MoveCamera(Pair(Keys.Up, Keys.Down) * ZoomSpeed * Time.RealStep, Pair(Keys.Right, Keys.Left) * TurnSpeed * Time.RealStep);
        PraiseKills();
        if (Input.WentDown(Keys.R)) Reset();
    }

    static void PraiseKills()
    {
        if (Binder.DungeonHud is not { } hud) return;

        if (Input.WentDown(Keys.T)) hud.FloaterText.ShowOrRefreshMultikill(3);
        // Relies on the digit keys following one another with zero after nine: 4 kills is One + 3,
        // the key 4, and 10 kills is One + 9, the key 0.
        for (var kills = 4; kills <= 10; kills++)
            if (Input.WentDown(Keys.One + kills - 1)) hud.FloaterText.ShowOrRefreshMultikill(kills);
    }

    /// <summary>The hero alone, to be cut out.</summary>
    void ShowGreenScreen(bool isOn)
    {
        // The old canvas goes first in every case, so there are never two.
        m_greenScreen?.Object!.Destroy();
        m_greenScreen = null;
        // In a dungeon it can only be removed, not shown.
        if (!isOn || GameLogic.Binder.GameState.ActiveDungeon != null) return;

        Binder.MenuSystem.ResetAndShowMenuHero(GameLogic.Binder.GameState.Player.Characters.ActiveCharacter, silent: true);
        m_greenScreen = Ui.Show(() => [Ui.Fill(new(0, 1, 0)).OverWindow(), Ui.Avatar(HeroSize).At(Align.Center)], CanvasOrder.Waiting, Transform);
    }

    /// <summary>
    /// Gives 1, -1, or 0 when neither or both are held.
    /// </summary>
    static int Pair(Keys more, Keys less) => (Input.IsHeld(more) ? 1 : 0) - (Input.IsHeld(less) ? 1 : 0);

    void SetSpeed(int step)
    {
        // Beyond the ends the step stays put: Page up at 1 remains 1, double speed.
        m_timeScaleStep = Math.Clamp(step, SlowestStep, FastestStep);
        GameLogic.Binder.TimeSystem.SpeedCheat(MathF.Pow(2, m_timeScaleStep));
    }

    void MoveCamera(float zoom, float turn)
    {
        // Without an arrow held the camera is not touched, so the game's own handling of it goes
        // on.
        if (zoom == 0 && turn == 0 || Binder.RoomView?.RoomCamera is not { } camera || camera.GetCameraModeTarget() is not { } target) return;

        m_zoom += zoom;
        camera.Orientation += turn;
        camera.LookAt(target.Position);
        // The factor comes from the sum and the present distance: at a distance of 100 and a sum
        // of 25 it is 0.75. It stops at 0.1, so that one step cannot bring the camera onto its
        // target or past it.
        camera.Offset *= Math.Max(1 - m_zoom / camera.Offset.Length(), 0.1f);
        camera.Transform.Position = target.Position + camera.Offset;
    }

    /// <summary>
    /// The mode itself stays as it is, so after R the keys go on working.
    /// </summary>
    void Reset()
    {
        Hide(ui: false, counters: false);
        m_hidesFlights = m_hidesTexts = m_hidesHealth = m_hidesFlashes = false;
        ShowGreenScreen(false);
        SetSpeed(0);
        m_zoom = 0;
        // Outside a dungeon there is no character to follow, and null is passed.
        Binder.RoomView?.RoomCamera.ResetToDefaultOrientationAndTarget(GameLogic.Binder.GameState.ActiveDungeon?.PlayerCharacter);
    }
}
