namespace App;

/// <summary>What is fixed for a build of the game.</summary>
public static partial class ConfigApp
{
    /// <summary>Opens the developers' shortcuts.</summary>
    public static bool CheatsEnabled => false;

    /// <summary>Whether saves are unreadable to the curious.</summary>
    public static bool PersistentStorageEncryptionEnabled { get; set; } = true;
}
