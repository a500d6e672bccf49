using System.Collections.Immutable;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.Diagnostics;
using Microsoft.CodeAnalysis.Operations;

namespace Vantrel.Analyzers;

/// <summary>
/// A destroyed engine object equals null by its own operators. "?.", "??" and "is null" look at the reference alone
/// and take it for alive.
/// </summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class LivenessAnalyzer : DiagnosticAnalyzer
{
    static readonly DiagnosticDescriptor rule = new(
        "VA001", "Null test that takes destroyed objects for alive",
        "\"{0}\" takes a destroyed {1} for alive: compare with == or !=", "Liveness", DiagnosticSeverity.Warning,
        isEnabledByDefault: true);

    public override ImmutableArray<DiagnosticDescriptor> SupportedDiagnostics { get; } = ImmutableArray.Create(rule);

    public override void Initialize(AnalysisContext context)
    {
        context.EnableConcurrentExecution();
        context.ConfigureGeneratedCodeAnalysis(GeneratedCodeAnalysisFlags.None);
        context.RegisterCompilationStartAction(static start =>
        {
            if (start.Compilation.GetTypeByMetadataName("Vantrel.EngineObject") is not { } root) return;
            start.RegisterOperationAction(c => Check(c, root, ((IConditionalAccessOperation)c.Operation).Operation,
                "?."), OperationKind.ConditionalAccess);
            start.RegisterOperationAction(c => Check(c, root, ((ICoalesceOperation)c.Operation).Value, "??"),
                OperationKind.Coalesce);
            start.RegisterOperationAction(c => Check(c, root, ((ICoalesceAssignmentOperation)c.Operation).Target,
                "??="), OperationKind.CoalesceAssignment);
            start.RegisterOperationAction(c =>
            {
                var test = (IIsPatternOperation)c.Operation;
                var pattern = test.Pattern is INegatedPatternOperation not ? not.Pattern : test.Pattern;
                if (pattern is IConstantPatternOperation { Value.ConstantValue: { HasValue: true, Value: null } })
                    Check(c, root, test.Value, "is null");
            }, OperationKind.IsPattern);
        });
    }

    static void Check(OperationAnalysisContext context, INamedTypeSymbol root, IOperation tested, string sign)
    {
        for (var type = tested.Type; type is not null; type = type.BaseType)
        {
            if (!SymbolEqualityComparer.Default.Equals(type, root)) continue;
            context.ReportDiagnostic(
                Diagnostic.Create(rule, context.Operation.Syntax.GetLocation(), sign, tested.Type!.Name));
            return;
        }
    }
}
