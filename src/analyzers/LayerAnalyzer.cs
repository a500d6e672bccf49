/*
 * Warns where code names a type from a higher layer or one that is banned in its folder, as
 * layers.txt lays down. At the start of a compilation the file is parsed into one LayerRules,
 * which the concurrent callbacks share; without the file nothing is checked. Check resolves a
 * capitalised name to its outermost type, turns the path of the file it stands in into a place,
 * and asks LayerRules about bans, exceptions and layers.
 */
using System;
using System.Collections.Concurrent;
using System.Collections.Generic;
using System.Collections.Immutable;
using System.IO;
using System.Linq;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.CSharp.Syntax;
using Microsoft.CodeAnalysis.Diagnostics;

namespace Vantrel.Analyzers;

/// <summary>Holds a project to its "layers.txt": which folder may name which types.</summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class LayerAnalyzer : DiagnosticAnalyzer
{
    static readonly DiagnosticDescriptor upward = new(
        "VA004", "Call into a higher layer", "\"{0}\" lies below \"{1}\" and can't name its {2}: see layers.txt",
        "Layers", DiagnosticSeverity.Warning, isEnabledByDefault: true);

    static readonly DiagnosticDescriptor banned = new(
        "VA005", "Banned in this folder", "{0} has no place in \"{1}\": see layers.txt", "Layers",
        DiagnosticSeverity.Warning, isEnabledByDefault: true);

    public override ImmutableArray<DiagnosticDescriptor> SupportedDiagnostics { get; } =
        ImmutableArray.Create(upward, banned);

    public override void Initialize(AnalysisContext context)
    {
        context.EnableConcurrentExecution();
        context.ConfigureGeneratedCodeAnalysis(GeneratedCodeAnalysisFlags.None);
        context.RegisterCompilationStartAction(static start =>
        {
            var file = start.Options.AdditionalFiles.FirstOrDefault(static file => file.Path.EndsWith("layers.txt"));
            if (file is null) return;
            var rules = new LayerRules(Path.GetDirectoryName(file.Path), file.GetText()!.ToString());
            start.RegisterSyntaxNodeAction(found => Check(found, rules), SyntaxKind.IdentifierName,
                SyntaxKind.GenericName);
        });
    }

    static void Check(SyntaxNodeAnalysisContext context, LayerRules rules)
    {
        var name = (SimpleNameSyntax)context.Node;
        // Most names are those of variables: they need no look-up. While somebody types, one may be empty.
        if (!char.IsUpper(name.Identifier.Text.FirstOrDefault()) || name.IsPartOfStructuredTrivia()) return;
        if (context.SemanticModel.GetSymbolInfo(name).Symbol is not INamedTypeSymbol type) return;
        while (type.ContainingType is { } outer) type = outer;
        var place = rules.PlaceOf(name.SyntaxTree);
        // A ban and a layer are judged apart, so one name can get both warnings.
        if (rules.FindBan(place, type) is { } folder)
            context.ReportDiagnostic(Diagnostic.Create(banned, name.GetLocation(), type.Name, folder));
        // A type from a referenced assembly has no source here: it can be banned but has no layer.
        // For a type in several parts the first location counts.
        if (type.Locations[0].SourceTree is not { } home) return;
        var own = rules.LayerOf(name.SyntaxTree);
        var other = rules.LayerOf(home);
        // Equal heights may name each other. With "layer Core" above "layer Game" in the file,
        // Game may name Core's types but not the other way round.
        if (own.Height < other.Height && !rules.IsException(place, type))
            context.ReportDiagnostic(
                Diagnostic.Create(upward, name.GetLocation(), own.Folder, other.Folder, type.Name));
    }
}

/// <summary>What "layers.txt" says. Places are told relative to its folder.</summary>
sealed class LayerRules
{
    readonly string root;
    readonly List<(string Folder, int Height)> layers = [];
    readonly List<(string Folder, string[] Types)> exceptions = [], bans = [];
    /// <summary>
    /// Keeps LayerOf's answer for each syntax tree, as many names ask for the same one; callbacks
    /// run at once, hence the concurrent kind.
    /// </summary>
    readonly ConcurrentDictionary<SyntaxTree, (string, int)> known = new();

    public LayerRules(string root, string text)
    {
        this.root = root;
        foreach (var (line, number) in text.Split('\n').Select(static (line, number) => (line, number)))
        {
            var words = line.Split('#')[0].Split([' ', '\r'], StringSplitOptions.RemoveEmptyEntries);
            if (words.Length < 2) continue;
            // The line number is the height, so later lines are higher and folders on one line are
            // equals. Lines that start with neither "layer" nor "ban" become exceptions: a folder,
            // then type names.
            if (words[0] == "layer") layers.AddRange(words.Skip(1).Select(folder => (folder, number)));
            else (words[0] == "ban" ? bans : exceptions).Add((words[1], words.Skip(2).ToArray()));
        }
        // Longest first, so that LayerOf finds "ui/list" before "ui".
        layers.Sort(static (a, b) => b.Folder.Length - a.Folder.Length);
    }

    /// <summary>
    /// With the root "/game", "/game/ui/Menu.cs" becomes "ui/Menu.cs"; a file outside gives an
    /// empty place.
    /// </summary>
    public string PlaceOf(SyntaxTree file) =>
        file.FilePath.StartsWith(root) ? file.FilePath.Substring(root.Length + 1).Replace('\\', '/') : "";

    /// <summary>Of the innermost folder that is listed; the lowest of all for one that isn't.</summary>
    public (string Folder, int Height) LayerOf(SyntaxTree file) =>
        known.GetOrAdd(file, _ => layers.Find(layer => PlaceOf(file).StartsWith(layer.Folder + "/")));

    /// <summary>
    /// Types go by their bare name, whatever their namespace.
    /// </summary>
    public bool IsException(string place, INamedTypeSymbol type) =>
        exceptions.Exists(rule => place.StartsWith(rule.Folder) && rule.Types.Contains(type.Name));

    /// <summary>
    /// An exception lifts a ban too. With no match Find returns the default tuple, whose Folder is
    /// null.
    /// </summary>
    public string? FindBan(string place, INamedTypeSymbol type) => IsException(place, type)
        ? null
        : bans.Find(rule => place.StartsWith(rule.Folder) && rule.Types.Contains(type.Name)).Folder;
}
