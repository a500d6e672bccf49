/*
 * Warns in the client assembly where a null test that looks only at the reference is applied to a
 * Vantrel.EngineObject. The start action looks that type up once per compilation and registers
 * Check, which finds the tested value and its sign, lets IfExists pass and walks up the base
 * types. Assemblies holds the name that both this analyzer and LoadAnalyzer compare with.
 */
using System.Collections.Immutable;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.Diagnostics;
using Microsoft.CodeAnalysis.Operations;

namespace Vantrel.Analyzers;

/// <summary>
/// A destroyed engine object equals null by its own operators. "?.", "??", "is null" and "is { }" look at the reference
/// alone and take it for existing. The engine knows when that is so; the game has to ask.
/// </summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class LivenessAnalyzer : DiagnosticAnalyzer
{
    static readonly DiagnosticDescriptor rule = new(
        "VA001", "Null test that takes destroyed objects for existing",
        "\"{0}\" takes a destroyed {1} for existing: compare with == or !=, or write \".IfExists?.\"",
        "Liveness", DiagnosticSeverity.Warning, isEnabledByDefault: true);

    public override ImmutableArray<DiagnosticDescriptor> SupportedDiagnostics { get; } = ImmutableArray.Create(rule);

    public override void Initialize(AnalysisContext context)
    {
        context.EnableConcurrentExecution();
        context.ConfigureGeneratedCodeAnalysis(GeneratedCodeAnalysisFlags.None);
        context.RegisterCompilationStartAction(static start =>
        {
            if (start.Compilation.AssemblyName != Assemblies.Client) return;
            if (start.Compilation.GetTypeByMetadataName("Vantrel.EngineObject") is not { } root) return;
            start.RegisterOperationAction(found => Check(found, root), OperationKind.ConditionalAccess,
                OperationKind.Coalesce, OperationKind.CoalesceAssignment, OperationKind.IsPattern);
        });
    }

    static void Check(OperationAnalysisContext context, INamedTypeSymbol root)
    {
        // Patterns go through SignOf, which looks inside "not": "is not null" counts as "is null".
        // A bare "is { }" on the direct result of a call gives no sign and passes, while on a
        // field it is reported.
        var (tested, sign) = context.Operation switch
        {
            IConditionalAccessOperation access => (access.Operation, "?."),
            ICoalesceOperation coalesce => (coalesce.Value, "??"),
            ICoalesceAssignmentOperation assignment => (assignment.Target, "??="),
            IIsPatternOperation test => (test.Value, SignOf(test.Pattern, test.Value)),
            _ => default,
        };
        // "door.IfExists?.Open()" passes, as the tested value is a property of that name.
        if (sign is null || tested is IPropertyReferenceOperation { Property.Name: "IfExists" }) return;
        // EngineObject itself counts as well as its subclasses. A value typed as an interface has
        // no base type, so the loop ends without a report.
        for (var type = tested.Type; type is not null; type = type.BaseType)
            if (SymbolEqualityComparer.Default.Equals(type, root))
                context.ReportDiagnostic(
                    Diagnostic.Create(rule, context.Operation.Syntax.GetLocation(), sign, tested.Type!.Name));
    }

    /// <summary>What a call has just found or made is alive; what was kept somewhere may not be.</summary>
    static string? SignOf(IPatternOperation pattern, IOperation tested) => pattern switch
    {
        INegatedPatternOperation not => SignOf(not.Pattern, tested),
        IConstantPatternOperation { Value.ConstantValue: { HasValue: true, Value: null } } => "is null",
        IRecursivePatternOperation { PropertySubpatterns.IsEmpty: true } when tested is not IInvocationOperation =>
            "is { }",
        _ => null,
    };
}

static class Assemblies
{
    /// <summary>
    /// Compared exactly: a renamed client assembly would silence both analyzers without an error.
    /// </summary>
    public const string Client = "Vantrel.Client";
}
