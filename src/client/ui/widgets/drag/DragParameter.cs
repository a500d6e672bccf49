namespace Tessary.UI;

/// <summary>What is dragged.</summary>
public record struct DragParameter(int ID)
{
    public const int None = -1;
}
