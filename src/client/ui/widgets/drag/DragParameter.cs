/*
 * Identifies what is dragged by a number, with None (-1) for nothing.
 */
namespace Tessary.UI;

/// <summary>What is dragged.</summary>
[AuthoredRecord]
public struct DragParameter(int id)
{
    public const int None = -1;

    public int ID = id;
}
