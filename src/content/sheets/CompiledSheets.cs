namespace Vantrel.Content.Sheets;

/// <summary>
/// The files of all sheets by sheet name, empty ones for tables without rows, and the names that the sources gave
/// to rows, for the other content that speaks of them.
/// </summary>
/// <param name="Rows">By sheet name, too, as they were written.</param>
public sealed record CompiledSheets(
    IReadOnlyDictionary<string, byte[]> Files, RowNames Names,
    IReadOnlyDictionary<string, IReadOnlyList<WrittenRow>> Rows);
