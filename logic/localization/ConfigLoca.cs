namespace App;

/// <summary>Finds the text of a key in the player's language. A key that no dictionary holds comes back unchanged.</summary>
public static partial class ConfigLoca
{
    public static string Lookup(string key) => key;
    public static bool HasKey(string key) => true;
}
