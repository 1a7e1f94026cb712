using System.Text.RegularExpressions;

namespace App;

/// <summary>
/// A member that holds the key of a text. Plain words are shown as they stand, so only what looks like a key,
/// one word with capitals inside, must be known.
/// </summary>
public sealed partial class TextKeyAttribute : ContentCheckAttribute
{
    protected override string Kind => "text";
    protected override bool IsKnown(string name) => !KeyForm().IsMatch(name) || ConfigLoca.HasKey(name);

    [GeneratedRegex("^[A-Z][a-z0-9]+[A-Z]\\w*$")]
    private static partial Regex KeyForm();
}
