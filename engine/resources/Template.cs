using System.Reflection;

namespace Engine;

/// <summary>
/// Marks the function that builds the objects of a template. A path that ends in "*" stands for a family: its function
/// takes the rest of the path. <see cref="Names"/> names a static member that lists the family, so that it can be searched.
/// </summary>
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]
public sealed class TemplateAttribute(string path) : MarkAttribute
{
    public string Path => path;
    public string? Names { get; init; }
}

/// <summary>
/// Marks a function that gives looks to what a template built. It takes the built object and, for a family, the rest of
/// the path. It runs before anything of the template wakes.
/// </summary>
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]
public sealed class LooksAttribute(string path) : MarkAttribute
{
    public string Path => path;
}

/// <summary>A recipe for scene objects, a prefab in code. Each copy is built anew, so nothing that happened to one reaches another.</summary>
public sealed class Template
{
    readonly Func<SceneObject> m_build;

    internal Template(string path, Func<SceneObject> build)
    {
        Path = path;
        m_build = build;
    }

    public string Path { get; }
    public string Name => Path[(Path.LastIndexOf('/') + 1)..];

    /// <summary>Builds a copy under a parent, at the place that the template gives it there.</summary>
    public SceneObject Instantiate(Transform? parent = null, bool keepWorld = false)
    {
        var copy = SceneObject.Build(m_build, parent, keepWorld);
        copy.Name = Name;
        return copy;
    }

    public override string ToString() => Path;
}

/// <summary>The functions behind one path or one family of paths.</summary>
sealed class TemplateSource(string path, MethodInfo build, string? names)
{
    readonly List<MethodInfo> m_looks = [];
    readonly Dictionary<string, Template> m_made = [];
    string[]? m_paths;

    public string Folder { get; } = path[..(path.LastIndexOf('/') + 1)];
    public bool IsFamily { get; } = path.EndsWith('*');

    public void AddLooks(MethodInfo looks) => m_looks.Add(looks);

    public Template For(string wanted)
    {
        if (m_made.TryGetValue(wanted, out var known)) return known;
        return m_made[wanted] = new Template(wanted, Recipe(wanted[Folder.Length..]));
    }

    public string[] Paths() => m_paths ??= [.. ListPaths()];

    IEnumerable<string> ListPaths()
    {
        if (!IsFamily) return [path];
        if (names == null) return [];
        var type = build.DeclaringType!;
        const BindingFlags any = BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic;
        var listed = type.GetProperty(names, any)?.GetValue(null) ?? type.GetField(names, any)?.GetValue(null) ?? type.GetMethod(names, any)?.Invoke(null, null);
        if (listed is not IEnumerable<string> all) throw new InvalidOperationException($"{type.Name}.{names} does not list the names of \"{path}\".");
        return all.Select(name => Folder + name);
    }

    Func<SceneObject> Recipe(string name)
    {
        var make = IsFamily ? WithName(build.CreateDelegate<Func<string, SceneObject>>(), name) : build.CreateDelegate<Func<SceneObject>>();
        if (m_looks.Count == 0) return make;

        var looks = new Action<SceneObject>[m_looks.Count];
        for (var i = 0; i < looks.Length; i++)
        {
            if (m_looks[i].GetParameters().Length == 1) looks[i] = m_looks[i].CreateDelegate<Action<SceneObject>>();
            else
            {
                var dress = m_looks[i].CreateDelegate<Action<SceneObject, string>>();
                looks[i] = built => dress(built, name);
            }
        }
        return () =>
        {
            var built = make();
            foreach (var dress in looks) dress(built);
            return built;
        };
    }

    static Func<SceneObject> WithName(Func<string, SceneObject> make, string name) => () => make(name);
}
