namespace View;

/// <summary>For what stands in a template only to be seen while it is made.</summary>
public sealed class DestroyOnAwake : Component
{
    protected override void OnCreate() => Object.Destroy();
}
