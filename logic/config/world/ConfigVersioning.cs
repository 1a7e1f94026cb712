namespace App;

/// <summary>Which version of the game this is.</summary>
public static partial class ConfigVersioning
{
    public static readonly Version GameVersion = new(3, 3, 9);
}
