namespace App;

/// <summary>
/// A member that holds the key of a text. Plain words are shown as they stand, so only what looks like a key,
/// one word with capitals inside, must be known.
/// </summary>
public sealed class TextKeyAttribute : ContentCheckAttribute
{
    protected override string Kind => "text";
    protected override bool IsKnown(string name) => ConfigLoca.HasKey(name) || !LooksLikeKey(name);

    static bool LooksLikeKey(string name) =>
        name.Length > 2 && char.IsAsciiLetterUpper(name[0]) && !char.IsAsciiLetterUpper(name[1]) && name.All(char.IsAsciiLetterOrDigit) && name.Skip(2).Any(char.IsAsciiLetterUpper);
}
