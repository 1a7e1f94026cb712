using System.Globalization;

namespace View;

/// <summary>Numbers that a fight shows again and again keep their texts.</summary>
static class SmallNumbers
{
    static readonly string?[] s_texts = new string?[2000];

    public static string Write(int number) =>
        (uint)number < (uint)s_texts.Length ? s_texts[number] ??= number.ToString(CultureInfo.InvariantCulture) : number.ToString(CultureInfo.InvariantCulture);
}
