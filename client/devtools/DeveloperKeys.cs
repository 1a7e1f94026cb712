namespace View;

/// <summary>The keys of the developers' tools. They are there only when the game was started for developers.</summary>
sealed class DeveloperKeys : Component
{
    protected override void OnFrame()
    {
        if (Input.WentDown(Keys.F1)) CheatPopupContent.Toggle();
    }

    [ViewService(ViewStep.Spectators)]
    static void Make(Transform parent)
    {
        if (ConfigApp.IsForDevelopers) Context.CreatePersistentSceneObject<DeveloperKeys>(parent);
    }
}
