using System.Reflection;

namespace Look;

/// <summary>
/// Marks a static function that sets up something to look at: a screen, a figure, a widget. It may return the seconds
/// after which its picture is taken; else that is half a second.
/// </summary>
[AttributeUsage(AttributeTargets.Method)]
sealed class ExhibitAttribute(string name) : MarkAttribute
{
    public string Name => name;
}

/// <summary>The hall of the gallery in which all exhibits of a class stand.</summary>
[AttributeUsage(AttributeTargets.Class)]
sealed class HallAttribute(string name) : Attribute
{
    public string Name => name;
}

static class Gallery
{
    /// <summary>What lies over others is seen at its work, in another exhibit.</summary>
    public static readonly Dictionary<string, string> AtWork = new()
    {
        ["Assets/Menu/DungeonHud"] = "run", ["Assets/Menu/ResourceHud"] = "menu-flight", ["Assets/Menu/NavHud"] = "Assets/Menu/MapMenuContent",
        ["Assets/Menu/ScreenTransitionEffect"] = "menu-curtain", ["Assets/Menu/BlockingSpinnerOverlay"] = "menu-waiting", ["Assets/Menu/CheatStringPickerContent"] = "developers",
    };

    /// <summary>What the command says after the exhibit's name.</summary>
    public static string? Word { get; set; }

    /// <summary>Exhibits with more than one page say so, and show this one.</summary>
    public static int Page { get; set; } = 1;
    public static int Pages { get; set; } = 1;

    public static Options Options { get; } = new();

    public static void Speak(string language)
    {
        LocaSystem.Choose(language);
        App.Binder.LocaSystem = new();
        Font.Language = App.Binder.LocaSystem.ActiveLanguage;
    }

    public static T Option<T>(string name, T otherwise) where T : IParsable<T> =>
        !Options.TryGetValue(name, out var text) ? otherwise
        : T.TryParse(text, System.Globalization.CultureInfo.InvariantCulture, out var value) ? value
        : throw new MisunderstoodException($"--{name} does not take \"{text}\".");

    public static T Choice<T>(string name, T otherwise) where T : struct, Enum =>
        !Options.TryGetValue(name, out var text) ? otherwise
        : Enum.TryParse<T>(text, ignoreCase: true, out var choice) ? choice
        : throw new MisunderstoodException($"--{name} takes one of these, not \"{text}\": {string.Join(", ", Enum.GetNames<T>())}.");

    public static SortedDictionary<string, MethodInfo> Find() =>
        new(Marked.With<ExhibitAttribute>().ToDictionary(exhibit => exhibit.Mark.Name, exhibit => exhibit.Function), StringComparer.Ordinal);

    /// <summary>One line for each hall, with the names of what stands there.</summary>
    public static IEnumerable<string> List() => Find().GroupBy(exhibit => exhibit.Value.DeclaringType!.GetCustomAttribute<HallAttribute>()?.Name ?? "More", exhibit => exhibit.Key)
        .OrderBy(hall => hall.Key).Select(hall => $"{hall.Key,-11}{string.Join("  ", hall)}");

    /// <summary>Sets the exhibit up and answers when its picture wants to be taken.</summary>
    public static float Show(MethodInfo exhibit)
    {
        var show = exhibit.ReturnType == typeof(float) ? exhibit.CreateDelegate<Func<float>>() : null;
        if (show != null) return show();
        exhibit.CreateDelegate<Action>()();
        return 0.5f;
    }

    /// <summary>Shows a template: what belongs to the interface on a screen of its own, all else in a lit place.</summary>
    public static float Show(string template)
    {
        if (template.StartsWith("Assets/Menu/") && Enum.TryParse(template["Assets/Menu/".Length..], out MenuContentType screen)) return Screens.Show(screen);
        var shown = Resources.Instantiate(template);
        if (shown.Get<SoundSource>() is { Clip: not null } sound) SoundSheets.Show(sound);
        else if (shown.Transform is RectTransform)
        {
            var canvas = Ui.Show(() => [Ui.Backdrop()]);
            shown.Transform.SetParent(canvas.Transform, keepWorld: false);
        }
        else Stage.Set(Light.Castle, new(0, 0.7f, 0), 7, down: 25, yaw: 20);
        return 0.5f;
    }

    public static void Save(string file)
    {
        if (!file.EndsWith(".wav")) File.WriteAllBytes(file, Window.Capture().ToPng());
        else if (!SoundSheets.Save(file))
        {
            Console.Error.WriteLine($"Nothing is heard here, so there is no {file}.");
            Environment.Exit(1);
        }
    }
}
