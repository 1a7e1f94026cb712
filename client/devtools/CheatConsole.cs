/*
 * Turns a typed line into a call of a static method. When the component is created it gathers the
 * methods that carry the mark, under their command ids. Toggle shows those ids and puts the cursor
 * in the line; Enter takes the text through OnEnded to Run, which turns each word into the type of
 * its parameter, calls the method by reflection and gives back the answer to show. New commands
 * need no change here as long as their parameters are strings, ints or enums.
 */
using System.Globalization;
using System.Reflection;

namespace View;

/// <summary>Makes a static function a command of the developers' console. What follows its name are the arguments.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class ConsoleCommandAttribute(string commandId) : MarkAttribute
{
    public string CommandId => commandId;
}

/// <summary>A line for commands, over everything. It keeps the last one, to be given again.</summary>
sealed class CheatConsole : Component
{
    /// <summary>
    /// Sorted and blind to case: "HP" finds "hp", and two ids that differ only in case make Add
    /// throw in OnCreate.
    /// </summary>
    readonly SortedDictionary<string, MethodInfo> m_commands = new(StringComparer.OrdinalIgnoreCase);
    InputField m_line = null!;
    Text m_answer = null!;

    public static CheatConsole Make(Transform parent)
    {
        CheatConsole? console = null;
        Ui.Show(() => [console = Ui.Part<CheatConsole>(console =>
        [
            Ui.Shade(0.4f),
            Ui.HitArea().OverWindow(),
            Ui.Panel(
                console.m_line = Ui.Input("Command").With(line => line.Ended += console.OnEnded),
                console.m_answer = Ui.Caption().Wrapped().Aligned(Align.Left)).Top(40, 40),
        ]).Fill()], CanvasOrder.Waiting + 1, parent);
        // Begins hidden, so the first Toggle opens it.
        console!.Object.ActiveSelf = false;
        return console;
    }

    public void Toggle()
    {
        Object.ActiveSelf = !Object.ActiveSelf;
        if (!Object.ActiveSelf) return;
        m_answer.Value = string.Join(", ", m_commands.Keys);
        m_line.Focus();
    }

    protected override void OnCreate()
    {
        foreach (var (mark, function) in Marked.With<ConsoleCommandAttribute>()) m_commands.Add(mark.CommandId, function);
    }

    /// <summary>Enter gives the command; whoever leaves the line in another way has done with the console.</summary>
    void OnEnded(string line)
    {
        if (m_line.EndedWith != Keys.Enter)
        {
            Object.ActiveSelf = false;
            return;
        }
        m_answer.Value = Run(line);
        m_line.Focus();
    }

    /// <summary>Gives the answer to the command.</summary>
    public string Run(string line)
    {
        var words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        if (words.Length == 0 || !m_commands.TryGetValue(words[0], out var command)) return $"There is: {string.Join(", ", m_commands.Keys)}";

        var parameters = command.GetParameters();
        var arguments = new object?[parameters.Length];
        for (var i = 0; i < arguments.Length; i++)
        {
            // A missing word falls back to the default of its parameter. "dng x" has two words for
            // two parameters, so the second, floor, becomes 1. A missing word without a default,
            // or one that cannot be read, ends in the usage line; surplus words are ignored.
            if (i + 1 >= words.Length && parameters[i].HasDefaultValue) arguments[i] = parameters[i].DefaultValue;
            else if (i + 1 < words.Length && TryRead(words[i + 1], parameters[i].ParameterType, out var value)) arguments[i] = value;
            else return $"{words[0]} {string.Join(' ', parameters.Select(parameter => $"<{parameter.Name}>"))}";
        }
        // Without wrapping, the catch gets the command's own exception and its message, not a
        // TargetInvocationException. A null answer, or a void method, reads as "Done."
        try { return command.Invoke(null, BindingFlags.DoNotWrapExceptions, null, arguments, null) as string ?? "Done."; }
        catch (Exception fault)
        {
            Log.Exception(fault, line);
            return fault.Message;
        }
    }

    static bool TryRead(string word, Type type, out object? value)
    {
        value = type == typeof(string) ? word : null;
        if (type == typeof(int) && int.TryParse(word, NumberStyles.Integer, CultureInfo.InvariantCulture, out var number)) value = number;
        // Enum.TryParse also takes numbers that no member has, so IsDefined has to turn those
        // away.
        if (type.IsEnum && Enum.TryParse(type, word, ignoreCase: true, out var member) && Enum.IsDefined(type, member!)) value = member;
        return value != null;
    }
}
