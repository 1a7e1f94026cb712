using System.Reflection;

namespace Engine;

/// <summary>
/// Marks a static function that loads one kind of resource: it takes a path without extension and gives null when there
/// is nothing. What it returns is the kind.
/// </summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class LoaderAttribute : MarkAttribute
{
    /// <summary>Names a static function that lists the names in a folder.</summary>
    public string? Names { get; init; }
}

/// <summary>Everything that the game brings with it, by path: templates of objects, texts, sprites, materials, fonts.</summary>
public static class Resources
{
    static readonly Dictionary<string, TemplateSource> s_templates = [];
    static readonly Dictionary<Type, ResourceLoader> s_loaders = [];
    static readonly Dictionary<(Type, string), object?> s_loaded = [];
    static readonly HashSet<string> s_missing = [];
    static bool s_isReady;

    /// <summary>Paths that were asked for and that nobody builds: a placeholder stands in their place.</summary>
    public static IReadOnlyCollection<string> Placeholders => s_missing;

    /// <summary>The resource, shared by all who load it; null when nobody made it.</summary>
    public static T? Load<T>(string path) where T : class
    {
        Ready();
        if (typeof(T) == typeof(Template)) return FindTemplate(path) as T;
        if (s_loaded.TryGetValue((typeof(T), path), out var known)) return known as T;
        if (!s_loaders.TryGetValue(typeof(T), out var loader)) throw new InvalidOperationException($"Nothing loads a {typeof(T).Name}.");
        var loaded = loader.Load(path);
        s_loaded[(typeof(T), path)] = loaded;
        return loaded as T;
    }

    public static bool Exists<T>(string path) where T : class => Load<T>(path) != null;

    /// <summary>All resources of a kind in a folder, sorted by name.</summary>
    public static List<T> LoadAll<T>(string folder) where T : class
    {
        var found = new List<T>();
        foreach (var path in PathsIn<T>(folder))
            if (Load<T>(path) is { } one) found.Add(one);
        return found;
    }

    /// <summary>The paths of a kind in a folder, sorted by name.</summary>
    public static List<string> PathsIn<T>(string folder) where T : class
    {
        Ready();
        folder = folder.TrimEnd('/') + "/";
        IEnumerable<string> paths = typeof(T) == typeof(Template)
            ? s_templates.Values.Where(source => folder.StartsWith(source.Folder)).SelectMany(source => source.Paths()).Where(path => path.StartsWith(folder) && path.IndexOf('/', folder.Length) < 0)
            : s_loaders.TryGetValue(typeof(T), out var loader) ? loader.Names(folder).Select(name => folder + name) : [];
        return [.. paths.Distinct().Order(StringComparer.Ordinal)];
    }

    /// <summary>Builds a template's objects under a parent. What nobody made yet is a placeholder, and a line in the log.</summary>
    public static SceneObject Instantiate(string path, Transform? parent = null, bool keepWorld = false)
    {
        var template = Load<Template>(path);
        if (template != null) return template.Instantiate(parent, keepWorld);
        if (s_missing.Add(path)) Log.Error($"Nobody builds \"{path}\" yet: a placeholder stands there.");
        return SceneObject.Build(() => Placeholder.Build(path, parent), parent, keepWorld);
    }

    /// <summary>The same, giving the component that matters; a placeholder gets one.</summary>
    public static T Instantiate<T>(string path, Transform? parent = null, bool keepWorld = false) where T : Component
    {
        var copy = Instantiate(path, parent, keepWorld);
        if (copy.Get<T>() is { } found) return found;
        if (typeof(T).IsAbstract || Load<Template>(path) != null) throw new InvalidOperationException($"\"{path}\" has no {typeof(T).Name}.");
        return copy.Add(Activator.CreateInstance<T>());
    }

    static Template? FindTemplate(string path)
    {
        if (s_templates.TryGetValue(path, out var source)) return source.For(path);
        // The family with the longest folder knows most about the name.
        for (var slash = path.LastIndexOf('/'); slash > 0; slash = path.LastIndexOf('/', slash - 1))
            if (s_templates.TryGetValue(path[..slash] + "/*", out var family)) return family.For(path);
        return null;
    }

    static void Ready()
    {
        if (s_isReady) return;
        s_isReady = true;
        foreach (var (mark, function) in Marked.With<TemplateAttribute>())
        {
            var source = new TemplateSource(mark.Path, function, mark.Names);
            if (!s_templates.TryAdd(mark.Path, source)) throw new InvalidOperationException($"Two functions build \"{mark.Path}\".");
        }
        foreach (var (mark, function) in Marked.With<LooksAttribute>())
        {
            if (s_templates.TryGetValue(mark.Path, out var source)) source.AddLooks(function);
            else Log.Error($"{function.DeclaringType!.Name}.{function.Name} gives looks to \"{mark.Path}\", which nobody builds.");
        }
        foreach (var (mark, function) in Marked.With<LoaderAttribute>())
            s_loaders.Add(function.ReturnType, new ResourceLoader(function, mark.Names));
    }
}

/// <summary>The functions that load one kind of resource and list its names.</summary>
sealed class ResourceLoader(MethodInfo load, string? names)
{
    readonly Func<string, object?> m_load = load.CreateDelegate<Func<string, object?>>();
    readonly Func<string, IEnumerable<string>> m_names = names == null
        ? _ => []
        : load.DeclaringType!.GetMethod(names, BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic)!.CreateDelegate<Func<string, IEnumerable<string>>>();

    public object? Load(string path) => m_load(path);
    public IEnumerable<string> Names(string folder) => m_names(folder);
}
