namespace View;

/// <summary>For pictures and films of the game. Z hides the interface, V the numbers of the fight; page up and down set the speed, W, S, A and D move the camera, Q keeps the picture, R ends it all.</summary>
sealed class MarketingModeController : Component
{
    const int SlowestStep = -5, FastestStep = 1;
    const float ZoomSpeed = 12, TurnSpeed = 40;

    readonly List<Canvas> m_hidden = [];
    int m_timeScaleStep;
    float m_zoom;

    public static MarketingModeController? Current { get; private set; }

    public bool CombatTextDisabled { get; set; }

    public bool UiHidden
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            foreach (var canvas in m_hidden) if (canvas.Exists()) canvas.Enabled = true;
            m_hidden.Clear();
            if (!value) return;
            if (Binder.DungeonHud is { } hud) m_hidden.Add(Canvas.Of(hud.Transform)!);
            m_hidden.Add(Canvas.Of(Binder.NavHud.Transform)!);
            foreach (var canvas in m_hidden) canvas.Enabled = false;
        }
    }

    [Cheat("Debug", "Marketing mode on / off")]
    static void Switch()
    {
        ConfigApp.CheatMarketingModeEnabled = !ConfigApp.CheatMarketingModeEnabled;
        Current!.UiHidden = ConfigApp.CheatMarketingModeEnabled;
    }

    protected override void OnCreate() => Current = this;
    protected override void OnDestroy() => Current = null;

    protected override void OnFrame()
    {
        if (!ConfigApp.CheatMarketingModeEnabled || EventSystem.Current is not { Selected: null }) return;

        if (Input.WentDown(Keys.Z)) UiHidden = !UiHidden;
        if (Input.WentDown(Keys.V)) CombatTextDisabled = !CombatTextDisabled;
        if (Input.WentDown(Keys.PageUp)) SetSpeed(m_timeScaleStep + 1);
        if (Input.WentDown(Keys.PageDown)) SetSpeed(m_timeScaleStep - 1);
        if (Input.WentDown(Keys.Q) && Window.IsOpen) Files.Write($"Screenshots/{TimeUtil.ToEpoch(DateTime.UtcNow)}.png", Window.Capture().ToPng());
        MoveCamera(Pair(Keys.W, Keys.S) * ZoomSpeed * Time.RealStep, Pair(Keys.D, Keys.A) * TurnSpeed * Time.RealStep);
        if (Input.WentDown(Keys.R)) Reset();
    }

    static int Pair(Keys more, Keys less) => (Input.IsHeld(more) ? 1 : 0) - (Input.IsHeld(less) ? 1 : 0);

    void SetSpeed(int step)
    {
        m_timeScaleStep = Math.Clamp(step, SlowestStep, FastestStep);
        GameLogic.Binder.TimeSystem.SpeedCheat(MathF.Pow(2, m_timeScaleStep));
    }

    void MoveCamera(float zoom, float turn)
    {
        if (zoom == 0 && turn == 0 || Binder.RoomView?.RoomCamera is not { } camera || camera.GetCameraModeTarget() is not { } target) return;

        m_zoom += zoom;
        camera.Orientation += turn;
        camera.LookAt(target.Position);
        camera.Offset *= Math.Max(1 - m_zoom / camera.Offset.Length(), 0.1f);
        camera.Transform.Position = target.Position + camera.Offset;
    }

    void Reset()
    {
        UiHidden = CombatTextDisabled = false;
        SetSpeed(0);
        m_zoom = 0;
        Binder.RoomView?.RoomCamera.ResetToDefaultOrientationAndTarget(GameLogic.Binder.GameState.ActiveDungeon?.PlayerCharacter);
    }
}
