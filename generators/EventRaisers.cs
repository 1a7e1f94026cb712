/*
 * Writes the implementing half of the event bus during compilation. IsEvent picks the declarations
 * by syntax alone, Write turns the symbol of each into a block of source, and the collected blocks
 * are joined into a single EventBus.g.cs. Every block opens its own namespace and partial classes,
 * so blocks stand in any order and need nothing from each other.
 */
using System.Text;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.CSharp.Syntax;
using Microsoft.CodeAnalysis.Text;

namespace Generators;

/// <summary>
/// Makes an event of each partial method that an event bus declares: "public partial void ToySpawned(Toy toy);" gives
/// On.ToySpawned for components to hear, the event OnToySpawned for all others, its handler type Events.ToySpawned, and the method that raises it.
/// </summary>
[Generator]
public sealed class EventRaisers : IIncrementalGenerator
{
    public void Initialize(IncrementalGeneratorInitializationContext context)
    {
        var events = context.SyntaxProvider
            .CreateSyntaxProvider(static (node, _) => IsEvent(node), static (found, cancel) => Write((IMethodSymbol)found.SemanticModel.GetDeclaredSymbol(found.Node, cancel)!))
            .Collect();

        context.RegisterSourceOutput(events, static (output, all) =>
            output.AddSource("EventBus.g.cs", SourceText.From(string.Concat(all), Encoding.UTF8)));
    }

    /// <summary>
    /// Only a method without a body counts, so an implementing part is not taken for a declaration.
    /// The class is known by its bare name, whatever its namespace.
    /// </summary>
    static bool IsEvent(SyntaxNode node) =>
        node is MethodDeclarationSyntax { Body: null, ExpressionBody: null, Parent: ClassDeclarationSyntax { Identifier.Text: "EventBus" } } method
        && method.Modifiers.Any(SyntaxKind.PartialKeyword);

    static string Write(IMethodSymbol method)
    {
        var parameters = string.Join(", ", method.Parameters.Select(p => $"{p.Type.ToDisplayString(SymbolDisplayFormat.FullyQualifiedFormat)} {p.Name}"));
        var arguments = string.Join(", ", method.Parameters.Select(p => p.Name));
        // Two parameters give "_0, _1": the generated lambda takes as many arguments as the
        // handler type, drops them and calls a listener that wants none.
        var discards = string.Join(", ", method.Parameters.Select((_, i) => $"_{i}"));
        // With two dollar signs only doubled braces insert a value; single ones are braces of the
        // generated code. The text fixes "public partial void", so a declaration must have that
        // form to match.
        return $$"""
            namespace {{method.ContainingNamespace}}
            {
                public static partial class Events
                {
                    public delegate void {{method.Name}}({{parameters}});
                }

                partial class On
                {
                    public static global::Engine.Event<Events.{{method.Name}}> {{method.Name}} => Binder.EventBus.{{method.Name}}Event;
                }

                partial class EventBus
                {
                    internal global::Engine.Event<Events.{{method.Name}}> {{method.Name}}Event => field ??= new(static heard => ({{discards}}) => heard());
                    public event Events.{{method.Name}} On{{method.Name}} { add => {{method.Name}}Event.Add(value); remove => {{method.Name}}Event.Remove(value); }
                    public partial void {{method.Name}}({{parameters}}) => {{method.Name}}Event.Handlers?.Invoke({{arguments}});
                }
            }

            """;
    }
}
