namespace Vantrel.UI;

/// <summary>Follows every begin, also when the drag is broken off.</summary>
public interface IEndDrag
{
    void OnEndDrag(PointerEvent e);
}
