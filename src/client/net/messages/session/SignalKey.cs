/*
 * Holds the single value of a T_SIGNAL_KEY row.
 */
namespace Tessary.Connect;

public struct SignalKey
{
    /// <summary>
    /// A field, since the table's column takes a ref to it.
    /// </summary>
    public string Key;
}
