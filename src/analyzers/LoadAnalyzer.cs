/*
 * Warns in the client assembly when the result of AssetBundleManager's LoadAssetAsync or
 * LoadLevelAsync is dropped, or kept in a local without "using". Check picks the calls by name and
 * IsLost judges the syntax around them. A result that goes elsewhere isn't followed.
 */
using System.Collections.Immutable;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.CSharp.Syntax;
using Microsoft.CodeAnalysis.Diagnostics;
using Microsoft.CodeAnalysis.Operations;

namespace Vantrel.Analyzers;

/// <summary>
/// A load from an archive holds the archive open until it is disposed: one that is only a local needs "using".
/// </summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class LoadAnalyzer : DiagnosticAnalyzer
{
    static readonly DiagnosticDescriptor rule = new(
        "VA006", "Load that nobody ends", "What {0} returns holds its archive until it is disposed: write \"using\"",
        "Memory", DiagnosticSeverity.Warning, isEnabledByDefault: true);

    public override ImmutableArray<DiagnosticDescriptor> SupportedDiagnostics { get; } = ImmutableArray.Create(rule);

    public override void Initialize(AnalysisContext context)
    {
        context.EnableConcurrentExecution();
        context.ConfigureGeneratedCodeAnalysis(GeneratedCodeAnalysisFlags.None);
        context.RegisterCompilationStartAction(static start =>
        {
            if (start.Compilation.AssemblyName == Assemblies.Client)
                start.RegisterOperationAction(Check, OperationKind.Invocation);
        });
    }

    static void Check(OperationAnalysisContext context)
    {
        var method = ((IInvocationOperation)context.Operation).TargetMethod;
        // Only the names of class and method are compared, not the namespace or the parameters.
        if (method is not { ContainingType.Name: "AssetBundleManager", Name: "LoadAssetAsync" or "LoadLevelAsync" })
            return;
        if (IsLost(context.Operation.Syntax))
            context.ReportDiagnostic(Diagnostic.Create(rule, context.Operation.Syntax.GetLocation(), method.Name));
    }

    /// <summary>
    /// "var load = LoadAssetAsync(x);" and the bare call are reported. "using var", a return, an
    /// argument or an assignment to a field is not, as the result then has another holder.
    /// </summary>
    static bool IsLost(SyntaxNode load) => load.Parent is ExpressionStatementSyntax
        || load.FirstAncestorOrSelf<StatementSyntax>() is LocalDeclarationStatementSyntax declaration
            && load.Parent is EqualsValueClauseSyntax && declaration.UsingKeyword.IsKind(SyntaxKind.None);
}
