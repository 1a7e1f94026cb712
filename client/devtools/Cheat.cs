/*
 * Turns marked static functions into buttons. FindAll wraps each in a Cheat, and Use decides by
 * its form: a property's setter is a switch and gets the opposite of its getter, a function
 * without parameters runs at once, and one with a parameter first asks for a value. All three ways
 * end in Run, while Refusal, shared by all cheats, keeps the reason when nothing was done.
 */
using System.Collections;
using System.Reflection;

namespace View;

/// <summary>One button of the developers' panel.</summary>
public sealed class Cheat(CheatAttribute mark, MethodInfo function)
{
    /// <summary>Null for what is no switch.</summary>
    readonly Func<bool>? m_isOn = function.IsSpecialName ? FindBeside(function, function.Name.Replace("set_", "get_")).CreateDelegate<Func<bool>>() : null;

    public string Tab => mark.Tab;
    public string Label => mark.Label;

    /// <summary>What the button says now.</summary>
    public string Text => m_isOn == null ? Label : $"{Label}: {(m_isOn() ? "ON" : "OFF")}";

    /// <summary>Why the last one did nothing; empty when it did.</summary>
    public static string Refusal { get; private set; } = "";

    public static void Tell(string? refusal)
    {
        Refusal = refusal ?? "";
        if (Refusal != "") Log.Warning(Refusal);
    }

    public static List<Cheat> FindAll() => [.. Marked.With<CheatAttribute>().Select(found => new Cheat(found.Mark, found.Function))];

    public void Use()
    {
        if (m_isOn != null)
        {
            Run(!m_isOn());
            return;
        }
        // A marked function may have one parameter at most: with two it would also land here and
        // be invoked without arguments, which throws.
        if (function.GetParameters() is not [var parameter])
        {
            Run();
            return;
        }
        var choices = FindChoices(parameter.ParameterType);
        CheatStringPickerContent.Ask(mark.Question ?? Label, [.. choices.Select(choice => choice.Name)], answer =>
        {
            // A choice ("Ten", "10") is shown as "Ten" and read as "10". An answer that matches no
            // name has a null Value there and is read as it stands.
            if (Read(choices.Find(choice => choice.Name == answer).Value ?? answer, parameter.ParameterType) is { } value) Run(value);
            else Tell($"\"{answer}\" is not possible.");
        });
    }

    List<(string Name, string Value)> FindChoices(Type type)
    {
        // A named function goes first, and it must be static and without parameters. An enum
        // without listed choices offers its members, except those that are 0.
        IEnumerable source = mark.ChoicesFrom != null ? (IEnumerable)FindBeside(function, mark.ChoicesFrom).Invoke(null, null)!
            : type.IsEnum && mark.Choices.Length == 0 ? Enum.GetValues(type).Cast<object>().Where(member => Convert.ToInt32(member) != 0) : mark.Choices;
        return [.. source.Cast<object>().Select(choice => choice is ValueTuple<string, string> named ? named : ($"{choice}", $"{choice}"))];
    }

    /// <summary>Null when the text is no such thing.</summary>
    static object? Read(string text, Type type)
    {
        if (type == typeof(string)) return text;
        if (type == typeof(int)) return int.TryParse(text, out var number) ? number : null;
        // TryParse also accepts bare numbers, so "999" would pass as a member that does not exist;
        // IsDefined refuses it. Types other than string, int and enums throw here.
        return Enum.TryParse(type, text, ignoreCase: true, out var member) && Enum.IsDefined(type, member!) ? member : null;
    }

    static MethodInfo FindBeside(MethodInfo function, string name) =>
        function.DeclaringType!.GetMethod(name, BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic)
            ?? throw new InvalidOperationException($"{function.DeclaringType!.Name} has no function {name}.");

    void Run(params object[] arguments)
    {
        // Cleared before the call, not after it, so that a refusal which the function itself tells
        // remains.
        Tell(null);
        // An exception comes out as itself, not wrapped in a TargetInvocationException, and then
        // the refresh below is skipped.
        function.Invoke(null, BindingFlags.DoNotWrapExceptions, null, arguments, null);
        Binder.MenuContentResources.GetSharedResource<CheatPopupContent>().QueueRefresh();
    }
}
