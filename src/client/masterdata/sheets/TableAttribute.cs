namespace Ovrane.BinarySheet;

/// <summary>
/// Marks a row type of a master table: a partial struct with its columns in the order of the sheet, and "crc32" as the
/// last. Its layout, the readers of its texts, its entry in <see cref="Tessary.Master.MasterConst"/> and its look-ups
/// in <c>MasterUtil</c> are generated; a look-up written there by hand takes the place of the generated one.
/// </summary>
[AttributeUsage(AttributeTargets.Struct)]
public sealed class TableAttribute : Attribute;
