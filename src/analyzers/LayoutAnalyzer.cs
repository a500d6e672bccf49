/*
 * Reports lines of more than 120 characters, and simple statements below an if or else that would
 * fit beside it. CheckLines goes through the text of each file, while CheckCondition is called for
 * each if and else and compares the lines of head and body. Neither keeps state, so they may run
 * concurrently.
 */
using System.Collections.Immutable;
using System.Linq;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.CSharp.Syntax;
using Microsoft.CodeAnalysis.Diagnostics;
using Microsoft.CodeAnalysis.Text;

namespace Vantrel.Analyzers;

/// <summary>The two rules of layout that the compiler's own formatter doesn't know.</summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class LayoutAnalyzer : DiagnosticAnalyzer
{
    /// <summary>
    /// The message of longLine spells the number out as well, so change both.
    /// </summary>
    const int Columns = 120;

    static readonly DiagnosticDescriptor longLine = new(
        "VA002", "Line too long", "This line has {0} columns: wrap it at 120", "Layout", DiagnosticSeverity.Warning,
        isEnabledByDefault: true);

    static readonly DiagnosticDescriptor shortIf = new(
        "VA003", "Short condition on two lines", "This statement fits on the line of its condition", "Layout",
        DiagnosticSeverity.Warning, isEnabledByDefault: true);

    public override ImmutableArray<DiagnosticDescriptor> SupportedDiagnostics { get; } =
        ImmutableArray.Create(longLine, shortIf);

    public override void Initialize(AnalysisContext context)
    {
        context.EnableConcurrentExecution();
        context.ConfigureGeneratedCodeAnalysis(GeneratedCodeAnalysisFlags.None);
        context.RegisterSyntaxTreeAction(CheckLines);
        context.RegisterSyntaxNodeAction(CheckCondition, SyntaxKind.IfStatement, SyntaxKind.ElseClause);
    }

    static void CheckLines(SyntaxTreeAnalysisContext context)
    {
        // The span leaves out the line break, and exactly 120 is allowed. IsQuoted comes second as
        // only long lines need it; it spares a line that begins with a quoted text or inside a
        // literal begun on an earlier line.
        foreach (var line in context.Tree.GetText().Lines)
            if (line.Span.Length > Columns && !IsQuoted(context.Tree.GetRoot(), line))
                context.ReportDiagnostic(
                    Diagnostic.Create(longLine, context.Tree.GetLocation(line.Span), line.Span.Length));
    }

    /// <summary>A text that has a line to itself stays whole, so that it can be searched for.</summary>
    static bool IsQuoted(SyntaxNode root, TextLine line) =>
        line.ToString().TrimStart(' ', '$', '@').StartsWith("\"")
        || root.FindToken(line.Start).Parent!.AncestorsAndSelf().Any(node => node.SpanStart < line.Start
            && node is LiteralExpressionSyntax or InterpolatedStringExpressionSyntax);

    static void CheckCondition(SyntaxNodeAnalysisContext context)
    {
        var statement = context.Node is IfStatementSyntax condition
            ? condition.Statement
            : ((ElseClauseSyntax)context.Node).Statement;
        // Blocks and nested statements, such as the if of an "else if", are left alone.
        if (statement is not (ExpressionStatementSyntax or ReturnStatementSyntax or ThrowStatementSyntax
            or BreakStatementSyntax or ContinueStatementSyntax or YieldStatementSyntax))
            return;
        var lines = statement.SyntaxTree.GetText().Lines;
        var head = lines.GetLineFromPosition(context.Node.SpanStart);
        var body = lines.GetLineFromPosition(statement.SpanStart);
        // The body must be whole on the next line, and the token before it must end the head's
        // line: a comment after the condition, or a condition of several lines, rules joining out.
        var isJoinable = body.LineNumber == head.LineNumber + 1 && statement.Span.End <= body.End
            && statement.GetFirstToken().GetPreviousToken().Span.End == head.End;
        // The 1 is the space between. A head of 60 and a body of 59 make 120 and are reported;
        // anything behind the body on its line counts too.
        if (isJoinable && head.Span.Length + 1 + body.End - statement.SpanStart <= Columns)
            context.ReportDiagnostic(Diagnostic.Create(shortIf, statement.GetLocation()));
    }
}
