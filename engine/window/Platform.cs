namespace Engine;

/// <summary>What kind of machine the game runs on.</summary>
public static class Platform
{
    public static string Name { get; } = OperatingSystem.IsWindows() ? "Windows" : OperatingSystem.IsMacOS() ? "Mac" : "Linux";
}
