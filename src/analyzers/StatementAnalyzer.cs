/*
 * Warns about assignments that set several values at once or hide inside a larger expression. Two
 * independent checks run on each simple assignment; compound ones such as += aren't examined.
 * CheckTuple looks for tuples on both sides and spares swaps. CheckPlace climbs to the outermost
 * expression that belongs to the same step and looks at what holds it.
 */
using System.Collections.Immutable;
using System.Linq;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.CSharp.Syntax;
using Microsoft.CodeAnalysis.Diagnostics;

namespace Vantrel.Analyzers;

/// <summary>
/// One statement does one thing: then a search finds who sets a value, a breakpoint stops at it, and two values that
/// were mixed up are seen.
/// </summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class StatementAnalyzer : DiagnosticAnalyzer
{
    static readonly DiagnosticDescriptor several = new(
        "VA007", "Several assignments in one", "Write one statement each: a tuple is for values that change places",
        "Statements", DiagnosticSeverity.Warning, isEnabledByDefault: true);

    static readonly DiagnosticDescriptor hidden = new(
        "VA008", "Assignment inside an expression", "Assign \"{0}\" in a statement of its own",
        "Statements", DiagnosticSeverity.Warning, isEnabledByDefault: true);

    public override ImmutableArray<DiagnosticDescriptor> SupportedDiagnostics { get; } =
        ImmutableArray.Create(several, hidden);

    public override void Initialize(AnalysisContext context)
    {
        context.EnableConcurrentExecution();
        context.ConfigureGeneratedCodeAnalysis(GeneratedCodeAnalysisFlags.None);
        context.RegisterSyntaxNodeAction(CheckTuple, SyntaxKind.SimpleAssignmentExpression);
        context.RegisterSyntaxNodeAction(CheckPlace, SyntaxKind.SimpleAssignmentExpression);
    }

    static void CheckTuple(SyntaxNodeAnalysisContext context)
    {
        var assignment = (AssignmentExpressionSyntax)context.Node;
        // Only a tuple written out counts; taking apart what a method returned passes.
        if (assignment.Right is not TupleExpressionSyntax values) return;
        if (assignment.Left is not (TupleExpressionSyntax or DeclarationExpressionSyntax)) return;
        if (assignment.Left is TupleExpressionSyntax targets && ChangePlaces(targets, values)) return;
        context.ReportDiagnostic(Diagnostic.Create(several, assignment.GetLocation()));
    }

    /// <summary>
    /// Each target must also stand among the values: "(a, b) = (b, a)" passes, "(a, b) = (b, c)"
    /// doesn't, since a is missing on the right. Spaces and comments don't matter.
    /// </summary>
    static bool ChangePlaces(TupleExpressionSyntax targets, TupleExpressionSyntax values) =>
        targets.Arguments.All(target => values.Arguments.Any(value => SyntaxFactory.AreEquivalent(target, value)));

    static void CheckPlace(SyntaxNodeAnalysisContext context)
    {
        var assignment = (AssignmentExpressionSyntax)context.Node;
        // In "a = b = c" the inner assignment climbs to the outer one, whose parent is a
        // statement, so neither is reported.
        SyntaxNode whole = assignment;
        while (IsSameStep(whole)) whole = whole.Parent!;
        // These may hold an assignment directly. In "if ((a = b) > 0)" the parent is a parenthesis
        // and the nearest node that isn't an expression is the if, so it is reported.
        if (whole.Parent is ExpressionStatementSyntax or ReturnStatementSyntax or EqualsValueClauseSyntax
            or ArrowExpressionClauseSyntax or LambdaExpressionSyntax or InitializerExpressionSyntax)
            return;
        // while ((line = reader.ReadLine()) != null)
        if (whole.Ancestors().First(static node => node is not ExpressionSyntax)
            is WhileStatementSyntax or ForStatementSyntax)
            return;
        context.ReportDiagnostic(Diagnostic.Create(hidden, assignment.GetLocation(), assignment.Left));
    }

    /// <summary>Such as "a = b = c", "panel.IfExists?.Color = c" and "kept != null ? kept : kept = Find()".</summary>
    static bool IsSameStep(SyntaxNode part) => part.Parent switch
    {
        AssignmentExpressionSyntax outer => outer.Right == part,
        ConditionalAccessExpressionSyntax access => access.WhenNotNull == part,
        ConditionalExpressionSyntax choice => choice.WhenFalse == part,
        _ => false,
    };
}
