namespace Tessary.Connect;

/// <summary>
/// What a table is called on the wire: 8 letters and digits, which never change once they are released. The constants
/// of <see cref="ConnectkeyConst"/> and the list of replies are made from these lines. A table without one is called by
/// its own name.
/// </summary>
/// <param name="suffix">
/// Tells the table's other codes apart: rows that come as "_UPDATE" are merged, those of "_DELETE" and "_DEL" removed.
/// With any other, the response that has it takes the table under this code alone.
/// </param>
[AttributeUsage(AttributeTargets.Class, AllowMultiple = true, Inherited = false)]
public sealed class WireAttribute(string code, string suffix = "") : Attribute
{
    public string Code => code;

    public string Suffix => suffix;
}
