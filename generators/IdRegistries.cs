using System.Text;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.Text;

namespace Generators;

/// <summary>
/// Makes a class of constants from each list in content/Ids: ItemId.txt becomes App.ItemId with a constant for each line.
/// The line of an id is its number in messages, so new ids go to the end.
/// </summary>
[Generator]
public sealed class IdRegistries : IIncrementalGenerator
{
    public void Initialize(IncrementalGeneratorInitializationContext context)
    {
        var lists = context.AdditionalTextsProvider
            .Where(file => Path.GetFileName(Path.GetDirectoryName(file.Path)) == "Ids")
            .Select((file, cancel) => (Name: Path.GetFileNameWithoutExtension(file.Path), Ids: file.GetText(cancel)?.ToString() ?? ""));

        context.RegisterSourceOutput(lists, (output, list) => output.AddSource($"{list.Name}.g.cs", SourceText.From(Write(list.Name, list.Ids), Encoding.UTF8)));
    }

    static string Write(string name, string text)
    {
        var ids = text.Split('\n').Select(line => line.Trim()).Where(line => line.Length > 0).ToList();
        var source = new StringBuilder()
            .AppendLine("using System.Collections.Generic;")
            .AppendLine("namespace App;")
            .AppendLine($"public static class {name}")
            .AppendLine("{");
        foreach (var id in ids) source.AppendLine($"    public const string {id} = \"{id}\";");
        return source
            .AppendLine($"    static readonly string[] s_ids = [{string.Join(", ", ids)}];")
            .AppendLine("    public static readonly Dictionary<short, string> NumberToIdMap = IdRegistry.ByNumber(s_ids);")
            .AppendLine("    public static readonly Dictionary<string, short> IdToNumberMap = IdRegistry.ById(s_ids);")
            .AppendLine("    public static string NumberToId(short number) => NumberToIdMap[number];")
            .AppendLine("    public static short IdToNumber(string id) => IdToNumberMap[id];")
            .AppendLine("}")
            .ToString();
    }
}
