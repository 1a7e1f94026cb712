/*
 * Creates the developers' tools and polls F1 to F3 for them in each frame. Make does nothing
 * unless ConfigApp.IsForDevelopers is set; otherwise it creates this component and hangs the HUD,
 * the console, the marketing mode and the HTTP endpoints beneath it.
 */
namespace View;

/// <summary>The developers' tools and their keys. They are there only when the game was started for developers.</summary>
sealed class DeveloperKeys : Component
{
    /// <summary>
    /// Make fills this and the console right after creation; OnFrame relies on both.
    /// </summary>
    DebugHud m_hud = null!;
    CheatConsole m_console = null!;

    protected override void OnFrame()
    {
        RunCheats.OutlineTraced();
        if (Input.WentDown(Keys.F1)) CheatPopupContent.Toggle();
        if (Input.WentDown(Keys.F2)) m_console.Toggle();
        // The setting takes the same new value as the HUD, so the two stay equal.
        if (Input.WentDown(Keys.F3)) m_hud.Object.ActiveSelf = ConfigApp.CheatShowFpsCounter = !m_hud.Object.ActiveSelf;
    }

    [ViewService(ViewStep.Spectators)]
    static void Make(Transform parent)
    {
        if (!ConfigApp.IsForDevelopers) return;
        var keys = Context.CreatePersistentSceneObject<DeveloperKeys>(parent);
        (keys.m_hud, keys.m_console) = (DebugHud.Make(keys.Transform), CheatConsole.Make(keys.Transform));
        Context.CreatePersistentSceneObject<MarketingModeController>(keys.Transform);
        Context.CreatePersistentSceneObject<DevToolService>(keys.Transform);
    }
}
