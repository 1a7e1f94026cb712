using Engine;

namespace App;

/// <summary>
/// Makes a static function a button of the developers' panel. One that takes a number, a text or a member of an enumeration
/// asks for it first. On the setter of a property that is true or false, it makes a switch.
/// </summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class CheatAttribute(string tab, string label) : MarkAttribute
{
    public string Tab => tab;
    public string Label => label;

    /// <summary>Heads the choice; the label does when there is none.</summary>
    public string? Question { get; init; }

    /// <summary>What is offered; anything else can be written.</summary>
    public object[] Choices { get; init; } = [];

    /// <summary>The static function of the same class that gives the choices, where they are known only when asked: values, or names with their values.</summary>
    public string? ChoicesFrom { get; init; }
}
