using System.Reflection;

namespace Engine;

/// <summary>An attribute by which the engine finds a static function, wherever in the game it stands.</summary>
public abstract class MarkAttribute : Attribute;

/// <summary>All static functions of the game's assemblies that carry a mark.</summary>
public static class Marked
{
    static readonly Lock s_lock = new();
    static readonly List<MethodInfo> s_functions = [];
    static readonly HashSet<string> s_searched = [];
    static readonly string s_engine = typeof(Marked).Assembly.GetName().Name!;

    /// <summary>Searches while the game does other things: going through every function takes a while.</summary>
    public static void Prepare() => Task.Run(FindAll);

    public static IEnumerable<(T Mark, MethodInfo Function)> With<T>() where T : MarkAttribute
    {
        foreach (var function in FindAll())
            foreach (var mark in function.GetCustomAttributes<T>()) yield return (mark, function);
    }

    static MethodInfo[] FindAll()
    {
        lock (s_lock)
        {
            SearchNewAssemblies();
            return [.. s_functions];
        }
    }

    static void SearchNewAssemblies()
    {
        var waiting = new Queue<Assembly>(AppDomain.CurrentDomain.GetAssemblies());
        while (waiting.TryDequeue(out var assembly))
        {
            var isOurs = assembly == typeof(Marked).Assembly || assembly.GetReferencedAssemblies().Any(r => r.Name == s_engine);
            if (!isOurs || !s_searched.Add(assembly.GetName().Name!)) continue;
            Search(assembly);
            // What nothing has used yet is not loaded yet.
            foreach (var reference in assembly.GetReferencedAssemblies())
                if (!reference.Name!.StartsWith("System")) waiting.Enqueue(Assembly.Load(reference));
        }
    }

    static void Search(Assembly assembly)
    {
        const BindingFlags all = BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
        foreach (var type in assembly.GetTypes())
        {
            if (type.IsEnum || type.IsInterface || type.ContainsGenericParameters) continue;
            foreach (var method in type.GetMethods(all))
                if (method.IsDefined(typeof(MarkAttribute))) s_functions.Add(method);
        }
    }
}
