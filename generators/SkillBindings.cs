/*
 * Collects the classes that carry the skill attribute and writes them as dictionary initialisers
 * into a partial ConfigGameplay. Read makes one Binding for each attribute, with the names of the
 * static methods of the class; Write sorts the bindings and lets Has decide which tables a skill
 * enters. A method that is missing or misnamed therefore leaves its entry out without a message.
 * Binding holds only strings and plain values, so the incremental pipeline can compare old and new
 * by value.
 */
using System.Collections.Immutable;
using System.Text;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.Text;
using Binding = (string Skill, string Class, string Execute, bool SharesConfig, int Rank, int Needs, string Methods);

namespace Generators;

/// <summary>
/// Fills the skill tables of ConfigGameplay from the classes marked with [Skill], so that a skill registers itself in its own file.
/// </summary>
[Generator]
public sealed class SkillBindings : IIncrementalGenerator
{
    /// <summary>
    /// Taken when the attribute names no Execute; only skills that run this method can enter
    /// MONSTER_WISHES.
    /// </summary>
    const string DefaultExecute = "ExecuteRoutine";
    const int TargetAndCooldown = 6;

    public void Initialize(IncrementalGeneratorInitializationContext context)
    {
        // A class may carry the attribute several times, so Read returns a list and SelectMany
        // flattens it.
        var bindings = context.SyntaxProvider.ForAttributeWithMetadataName("GameLogic.SkillAttribute",
            (_, _) => true, (found, _) => Read((INamedTypeSymbol)found.TargetSymbol, found.Attributes)).SelectMany((list, _) => list).Collect();

        context.RegisterSourceOutput(bindings, (output, list) =>
        {
            if (!list.IsEmpty) output.AddSource("ConfigGameplay.skills.g.cs", SourceText.From(Write(list), Encoding.UTF8));
        });
    }

    static ImmutableArray<Binding> Read(INamedTypeSymbol type, ImmutableArray<AttributeData> attributes)
    {
        // GetMembers gives the type's own members, not inherited ones. A space can part the names
        // because no identifier contains one.
        var methods = string.Join(" ", type.GetMembers().OfType<IMethodSymbol>().Where(method => method.IsStatic).Select(method => method.Name).Distinct());
        return [.. attributes.Select<AttributeData, Binding>(attribute =>
        {
            // Holds only the arguments written at the attribute; the lookups below leave null for
            // the rest, and the defaults step in there.
            var named = attribute.NamedArguments.ToDictionary(argument => argument.Key, argument => argument.Value.Value);
            named.TryGetValue("Execute", out var execute);
            named.TryGetValue("SameForAll", out var sameForAll);
            named.TryGetValue("Rank", out var rank);
            named.TryGetValue("Needs", out var needs);
            return (attribute.ConstructorArguments[0].Value!.ToString(), type.ToDisplayString(SymbolDisplayFormat.FullyQualifiedFormat),
                execute as string ?? DefaultExecute, sameForAll is not true, rank as int? ?? 0, needs as int? ?? TargetAndCooldown, methods);
        })];
    }

    /// <summary>
    /// Compares whole names, so "Execute" is not found in "ExecuteRoutine".
    /// </summary>
    static bool Has(Binding binding, string method) => binding.Methods.Split(' ').Contains(method);

    static string Write(IEnumerable<Binding> bindings)
    {
        // The skill is an enum value kept as its number in text. Parsing it puts 9 before 10,
        // where a sort of strings would not.
        var list = bindings.OrderBy(binding => int.Parse(binding.Skill)).ToList();
        var source = new StringBuilder("using System;\nusing System.Collections.Generic;\nusing GameLogic;\nnamespace App;\npartial class ConfigGameplay\n{\n");

        void Table(string declaration, IEnumerable<(string Skill, string Method)> entries)
        {
            source.Append("    ").Append(declaration).Append(" = new()\n    {\n");
            // An indexer entry overwrites an earlier one with the same key, so of two bindings for
            // one skill the later wins and nothing throws.
            foreach (var (skill, method) in entries) source.Append($"        [(SkillType){skill}] = {method},\n");
            source.Append("    };\n");
        }

        Table("public static readonly Dictionary<SkillType, SkillPreExecute> SKILL_PRE_EXECUTE_ROUTINES",
            list.Where(b => Has(b, "PreExecute")).Select(b => (b.Skill, b.Class + ".PreExecute")));
        Table("public static readonly Dictionary<SkillType, SkillExecute> SKILL_EXECUTE_ROUTINES",
            list.Where(b => Has(b, b.Execute)).Select(b => (b.Skill, b.Class + "." + b.Execute)));
        Table("public static readonly Dictionary<SkillType, SkillCleanup> SKILL_CLEANUP",
            list.Where(b => Has(b, "Cleanup")).Select(b => (b.Skill, b.Class + ".Cleanup")));
        Table("static readonly Dictionary<SkillType, Func<Character, ISkillConfig>> s_skillConfigs",
            list.Where(b => b.SharesConfig && Has(b, "GetConfig")).Select(b => (b.Skill, b.Class + ".GetConfig")));
        // Skill 7 with neither Rank nor Needs given becomes new((SkillType)7, (SkillNeeds)6,
        // ...IsWanted) { Rank = 0 }.
        Table("public static readonly Dictionary<SkillType, SkillWish> MONSTER_WISHES",
            list.Where(b => b.Execute == DefaultExecute && Has(b, "IsWanted"))
                .Select(b => (b.Skill, $"new((SkillType){b.Skill}, (SkillNeeds){b.Needs}, {b.Class}.IsWanted) {{ Rank = {b.Rank} }}")));
        return source.Append("}\n").ToString();
    }
}
