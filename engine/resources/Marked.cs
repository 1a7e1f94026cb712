using System.Reflection;
using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;

namespace Engine;

/// <summary>An attribute by which the engine finds a static function, wherever in the game it stands.</summary>
public abstract class MarkAttribute : Attribute;

/// <summary>All static functions of the game's assemblies that carry a mark.</summary>
public static class Marked
{
    static readonly Lock s_lock = new();
    static readonly List<Found> s_found = [];
    static readonly HashSet<Assembly> s_searched = [];
    static readonly string s_engine = typeof(Marked).Assembly.GetName().Name!;

    readonly record struct Found(Type Mark, Module Module, int Function);

    /// <summary>Searches while the game does other things.</summary>
    public static void Prepare() => Task.Run(FindAll);

    public static IEnumerable<(T Mark, MethodInfo Function)> With<T>() where T : MarkAttribute
    {
        foreach (var found in FindAll())
        {
            if (!found.Mark.IsAssignableTo(typeof(T))) continue;
            var function = (MethodInfo)found.Module.ResolveMethod(found.Function)!;
            foreach (var mark in function.GetCustomAttributes<T>())
                if (mark.GetType() == found.Mark) yield return (mark, function);
        }
    }

    static Found[] FindAll()
    {
        lock (s_lock)
        {
            SearchNewAssemblies();
            return [.. s_found];
        }
    }

    static void SearchNewAssemblies()
    {
        var waiting = new Queue<Assembly>(AppDomain.CurrentDomain.GetAssemblies());
        while (waiting.TryDequeue(out var assembly))
        {
            if (!s_searched.Add(assembly)) continue;
            var references = assembly.GetReferencedAssemblies();
            if (assembly != typeof(Marked).Assembly && !references.Any(r => r.Name == s_engine)) continue;
            Search(assembly);
            // What nothing has used yet is not loaded yet.
            foreach (var reference in references)
                if (!reference.Name!.StartsWith("System")) waiting.Enqueue(Assembly.Load(reference));
        }
    }

    /// <summary>Reads the list of attributes that every assembly holds: asking each function for its own takes far longer.</summary>
    static unsafe void Search(Assembly assembly)
    {
        if (!assembly.TryGetRawMetadata(out var bytes, out var length)) return;

        var tables = new MetadataReader(bytes, length);
        var marks = new Dictionary<EntityHandle, Type?>();
        foreach (var handle in tables.CustomAttributes)
        {
            var attribute = tables.GetCustomAttribute(handle);
            if (attribute.Parent.Kind != HandleKind.MethodDefinition) continue;
            if (!marks.TryGetValue(attribute.Constructor, out var mark)) marks[attribute.Constructor] = mark = MarkOf(assembly.ManifestModule, attribute.Constructor);
            if (mark == null || !tables.GetMethodDefinition((MethodDefinitionHandle)attribute.Parent).Attributes.HasFlag(MethodAttributes.Static)) continue;

            var found = new Found(mark, assembly.ManifestModule, MetadataTokens.GetToken(attribute.Parent));
            // A function that carries a mark twice stands twice in a row.
            if (s_found.Count == 0 || s_found[^1] != found) s_found.Add(found);
        }
    }

    static Type? MarkOf(Module module, EntityHandle constructor) =>
        module.ResolveMethod(MetadataTokens.GetToken(constructor))!.DeclaringType is { } type && type.IsAssignableTo(typeof(MarkAttribute)) ? type : null;
}
