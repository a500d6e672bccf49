namespace Tessary.Master;

/// <summary>
/// Tells what a column of a table holds. The content builder checks each cell by it, so a word says no more than what
/// holds for all good content.
/// </summary>
[AttributeUsage(AttributeTargets.Field)]
public abstract class WordAttribute : Attribute;

/// <summary>
/// The cell may also be 0 or empty. Texts, switches, items and the lists of rows may be empty without it.
/// </summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class OrNoneAttribute : Attribute;

/// <summary>Tells the table's rows apart, alone or with a second one.</summary>
public sealed class KeyAttribute : WordAttribute;

/// <summary>A whole number, 0 or more unless it says otherwise.</summary>
public class NumberAttribute(int least = 0, int most = int.MaxValue) : WordAttribute
{
    public int Least { get; } = least;
    public int Most { get; } = most;
}

/// <summary>
/// A place of its own among the player's flags, or several apart by ",": two rows with the same would be done, had or
/// seen together.
/// </summary>
/// <param name="within">The column by which rows have flags apart from each other's.</param>
public sealed class FlagAttribute(string? within = null) : WordAttribute
{
    public string? Within { get; } = within;
}

/// <summary>0 or 1.</summary>
public sealed class YesNoAttribute : WordAttribute;

/// <summary>The number of one of an enum's values.</summary>
public abstract class ChoiceAttribute(Type choices) : WordAttribute
{
    public Type Choices { get; } = choices;
}

/// <inheritdoc/>
public sealed class ChoiceAttribute<T>() : ChoiceAttribute(typeof(T)) where T : struct, Enum;

/// <summary>One of several words.</summary>
public sealed class OneOfAttribute(params string[] words) : WordAttribute
{
    public string[] Words { get; } = words;
}

/// <summary>Whole numbers apart by a sign: one or more, unless it says how many.</summary>
public sealed class NumbersAttribute(int least = 1, int most = int.MaxValue) : WordAttribute
{
    public NumbersAttribute(int count) : this(count, count) { }

    public int Least { get; } = least;
    public int Most { get; } = most;
    public char ApartBy { get; init; } = ':';

    /// <summary>What several such lists are joined by; there is only one without it.</summary>
    public char Lists { get; init; }
}

/// <summary>Where something stands, "x:y:z"; what is left out is 0.</summary>
public sealed class PositionAttribute(int numbers = 3) : WordAttribute
{
    public int Numbers { get; } = numbers;
}

/// <summary>The id of a row of another table.</summary>
public class RowAttribute(Type table) : WordAttribute
{
    public Type Table { get; } = table;

    /// <summary>Which value is the id, where the cell has several apart by ":".</summary>
    public int Place { get; init; }

    /// <summary>How many values there are.</summary>
    public int Of { get; init; } = 1;
}

/// <inheritdoc/>
public sealed class RowAttribute<T>() : RowAttribute(typeof(T)) where T : struct;

/// <summary>Ids of rows of another table.</summary>
public abstract class RowsAttribute(Type table, char apartBy) : WordAttribute
{
    public Type Table { get; } = table;
    public char ApartBy { get; } = apartBy;

    /// <summary>Which value is the id, where each entry has several apart by ":".</summary>
    public int Place { get; init; }
}

/// <inheritdoc/>
public sealed class RowsAttribute<T>(char apartBy) : RowsAttribute(typeof(T), apartBy) where T : struct;

/// <summary>Ids of switches, "12,40": it holds when all of them are on.</summary>
public sealed class SwitchesAttribute : WordAttribute;

/// <summary>"type:id:count"; 41:7:3 is three of material 7.</summary>
public sealed class ItemAttribute : WordAttribute;

/// <summary>Several of them, "41:7:3,31:0:500".</summary>
public sealed class ItemsAttribute : WordAttribute;

/// <summary>An item's "type:id".</summary>
public sealed class KindOfItemAttribute : WordAttribute;

/// <summary>"process id:parameter:parameter", joined by "@".</summary>
public sealed class ProcessesAttribute : WordAttribute;

/// <summary>"2025-04-01 05:00:00"</summary>
public sealed class DateAttribute : WordAttribute;

/// <summary>Read by the player, in both languages.</summary>
public sealed class TextAttribute : WordAttribute;

/// <summary>Read by authors alone.</summary>
public sealed class NoteAttribute : WordAttribute;

/// <summary>Read by the game alone: a name, an address, or a form of its own.</summary>
public sealed class CodeAttribute : WordAttribute;

/// <summary>An asset in the archive that another column names.</summary>
public sealed class AssetAttribute(string archive) : WordAttribute
{
    public string Archive { get; } = archive;

    /// <summary>The ending of a second asset that goes with it.</summary>
    public string? With { get; init; }
}

/// <summary>Nothing reads it yet, so nothing may stand there.</summary>
public sealed class UnusedAttribute : WordAttribute;
