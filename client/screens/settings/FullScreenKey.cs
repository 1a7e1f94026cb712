namespace View;

/// <summary>F11 fills the display and gives it back, whatever is open.</summary>
sealed class FullScreenKey : Component
{
    protected override void OnFrame()
    {
        if (Input.WentDown(Keys.F11)) DesktopSettings.IsFullScreen = !DesktopSettings.IsFullScreen;
    }

    [ViewService(ViewStep.Menus)]
    static void Make(Transform parent) => Context.CreatePersistentSceneObject<FullScreenKey>(parent);
}
