using System.Reflection;

namespace View;

/// <summary>
/// Makes a static function a button of the developers' panel. One that takes a number or a text asks for it first.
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

    /// <summary>The static function of the same class that gives the choices, where they are known only when asked.</summary>
    public string? ChoicesFrom { get; init; }
}

/// <summary>One button of the developers' panel.</summary>
public sealed class Cheat(CheatAttribute mark, MethodInfo function)
{
    public string Tab => mark.Tab;
    public string Label => mark.Label;

    public static List<Cheat> FindAll() => [.. Marked.With<CheatAttribute>().Select(found => new Cheat(found.Mark, found.Function))];

    public void Use()
    {
        if (function.GetParameters() is not [var parameter])
        {
            Run();
            return;
        }
        CheatStringPickerContent.Ask(mark.Question ?? Label, FindChoices(), answer =>
        {
            if (parameter.ParameterType == typeof(string)) Run(answer);
            else if (int.TryParse(answer, out var number)) Run(number);
            else Binder.Log.Warning($"{Label}: \"{answer}\" is no number.");
        });
    }

    List<string> FindChoices()
    {
        var source = mark.ChoicesFrom == null ? null : function.DeclaringType!.GetMethod(mark.ChoicesFrom, BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic)
            ?? throw new InvalidOperationException($"{function.DeclaringType!.Name} has no function {mark.ChoicesFrom}.");
        return source == null ? [.. mark.Choices.Select(choice => $"{choice}")] : [.. (IEnumerable<string>)source.Invoke(null, null)!];
    }

    void Run(params object[] arguments)
    {
        function.Invoke(null, BindingFlags.DoNotWrapExceptions, null, arguments, null);
        Binder.MenuContentResources.GetSharedResource<CheatPopupContent>().QueueRefresh();
    }
}
