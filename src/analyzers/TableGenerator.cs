/*
 * Generates what each row type marked with the table attribute needs: text getters on the struct,
 * constants for its sheet name and checksum, and look-ups in MasterUtil. Initialize reduces each
 * type to a TableColumns and the hand-written look-ups to one string, and WriteTable turns the
 * pair into a file per table. WriteRegistry lists the tables in one array, which relies on the
 * constants from WriteTable.
 */
using System;
using System.Collections.Generic;
using System.Collections.Immutable;
using System.Linq;
using System.Text;
using Microsoft.CodeAnalysis;

namespace Vantrel.Analyzers;

/// <summary>Writes what follows from the columns of a row type marked [Table].</summary>
[Generator]
public sealed class TableGenerator : IIncrementalGenerator
{
    const string LookUps = "Tessary.Util.MasterUtil";

    public void Initialize(IncrementalGeneratorInitializationContext context)
    {
        // TableColumns compares by value, so an edit that leaves a row's columns alone writes
        // nothing new. Its name makes the file name below, so no two row types may share one.
        var tables = context.SyntaxProvider.ForAttributeWithMetadataName("Ovrane.BinarySheet.TableAttribute",
            static (_, _) => true, static (found, _) => new TableColumns((INamedTypeSymbol)found.TargetSymbol));
        // The compilation changes with each edit, but the string of signatures stays equal until a
        // look-up changes, which keeps the tables from being written again.
        var written = context.CompilationProvider.Select(static (compilation, _) => SignaturesOf(compilation));
        context.RegisterSourceOutput(tables.Combine(written), static (output, found) =>
            output.AddSource($"{found.Left.Name}.g.cs", WriteTable(found.Left, found.Right)));
        context.RegisterSourceOutput(tables.Select(static (table, _) => table.Name).Collect(), WriteRegistry);
    }

    /// <summary>The look-ups that were written by hand, such as "GetOrbMst(int)", a line each.</summary>
    static string SignaturesOf(Compilation compilation) => string.Join("\n",
        compilation.GetTypeByMetadataName(LookUps)?.GetMembers().OfType<IMethodSymbol>().Select(static method =>
            $"{method.Name}({string.Join(", ", method.Parameters.Select(static value => value.Type))})") ?? []);

    static string WriteTable(TableColumns table, string written)
    {
        var row = table.Name;
        // A column "title" gets titleValue() and titleValue(helper). The first fetches the
        // accessor itself, so it needs the table's accessor method, generated or by hand.
        var texts = table.Texts.SelectMany(column => new[]
        {
            $"public readonly string? {column}Value() => {column}Value(Tessary.Util.MasterUtil.Get{row}Accessor());",
            $"public readonly string? {column}Value(IAccessHelper helper) => helper.GetString({column});",
        });
        // A look-up whose signature stands among the hand-written ones is left out, so a
        // "GetOrbMst(int)" written by hand takes the place of the generated one instead of
        // clashing with it.
        var lookUps = LookUpsOf(table).Where(lookUp => !written.Split('\n').Contains(lookUp.Signature))
            .Select(static lookUp => lookUp.Code);
        // With $$ only double braces insert a value; single ones belong to the generated code. The
        // row type has to be a partial struct in Tessary.Master for this part to join it.
        return $$"""
            #nullable enable
            using System.Collections.Generic;
            using System.Runtime.InteropServices;
            using Ovrane.BinarySheet;
            using static Tessary.Master.MasterConst;
            using {{row}} = Tessary.Master.{{row}};

            namespace Tessary.Master
            {
                [StructLayout(LayoutKind.Sequential, Pack = 4)]
                partial struct {{row}}
                {
                    {{Lines(texts)}}
                }

                partial class MasterConst
                {
                    public const string {{row}}Name = "{{SheetNameOf(row)}}";
                    public const uint {{row}}Crc32 = {{ChecksumOf(row)}};
                }
            }

            namespace Tessary.Util
            {
                partial class MasterUtil
                {
                    {{Lines(lookUps)}}
                }
            }

            """;
    }

    static IEnumerable<(string Signature, string Code)> LookUpsOf(TableColumns table)
    {
        var row = table.Name;
        var rows = $"Get{row}Accessor()";
        yield return (rows, $"public static Accessor<{row}> {rows} => Table<{row}>({row}Crc32);");
        yield return ($"Get{row}List()", $"public static List<{row}> Get{row}List() => ListOf({rows});");
        // Two keys with a text among them: only the accessor and the whole list are written.
        if (table.KeyType == "") yield break;

        if (table.Keys.Length == 2)
        {
            yield return ($"Get{row}List(int)",
                $"public static List<{row}> Get{row}List(int primary) => GetSomeoneMstList(primary, {row}Crc32,"
                + $" Get{row}Accessor, Get{row}PrimaryID, Get{row}SecondaryID);");
            yield return ($"Get{row}PrimaryID({row})",
                $"public static int Get{row}PrimaryID({row} row) => row.{table.Keys[0]};");
            yield return ($"Get{row}SecondaryID({row})",
                $"public static int Get{row}SecondaryID({row} row) => row.{table.Keys[1]};");
            // Where keys repeat, a key doesn't name one row, so look-ups for a single row are left
            // out, here and for one key below.
            if (!table.KeysRepeat)
                yield return ($"Get{row}(int, int)",
                    $"public static {row} Get{row}(int primary, int secondary) => RowOf({rows}, primary, secondary);");
        }
        else if (!table.KeysRepeat)
        {
            yield return ($"Get{row}({table.KeyType})",
                $"public static {row} Get{row}({table.KeyType} id) => RowOf({rows}, id);");
            yield return ($"TryGet{row}({row}, {table.KeyType})",
                $"public static bool TryGet{row}(out {row} row, {table.KeyType} id) => GetMst({rows}, id, out row);");
        }
    }

    static void WriteRegistry(SourceProductionContext output, ImmutableArray<string> rows)
    {
        if (rows.IsEmpty) return;
        // Sorted by sheet name, not row name: UbMst (UB_MST) comes before UQuestMst (U_QUEST_MST),
        // as B sorts before the underscore. The order in which the types were found doesn't
        // matter.
        var infos = rows.OrderBy(SheetNameOf, StringComparer.Ordinal)
            .Select(static row => $"new({row}Crc32, {row}Name, typeof({row})),");
        output.AddSource("MasterConst.g.cs", $$"""
            namespace Tessary.Master;

            /// <summary>Names and ids of the master tables. An id is the CRC-32 of the row type's name.</summary>
            public static partial class MasterConst
            {
                /// <summary>Every table, in byte order of the sheet names.</summary>
                public static readonly MasterSet.Info[] masterInfos =
                [
                    {{Lines(infos)}}
                ];
            }

            """);
    }

    /// <summary>
    /// No lines give an empty text, so a table without text columns gets an empty struct part.
    /// </summary>
    static string Lines(IEnumerable<string> lines) => string.Join("\n            ", lines);

    /// <summary>"U_QUEST_MST" for "UQuestMst".</summary>
    static string SheetNameOf(string row) =>
        string.Concat(row.Select(static (letter, at) => at > 0 && char.IsUpper(letter) ? $"_{letter}" : $"{letter}"))
            .ToUpperInvariant();

    /// <summary>
    /// The common CRC-32, lowest bit first: it starts with all bits set and is inverted at the end,
    /// so "123456789" would give 0xCBF43926.
    /// </summary>
    static uint ChecksumOf(string row)
    {
        var sum = uint.MaxValue;
        // ASCII turns other letters into question marks, so names that differ only in those would
        // share an id.
        foreach (var letter in Encoding.ASCII.GetBytes(row))
        {
            sum ^= letter;
            for (var bit = 0; bit < 8; bit++)
                sum = (sum & 1) == 0 ? sum >> 1 : sum >> 1 ^ 0xEDB88320;
        }
        return ~sum;
    }
}
