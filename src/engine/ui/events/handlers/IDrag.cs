namespace Vantrel.UI;

/// <summary>Once a frame while the finger moves. The nearest one above the press becomes the drag target.</summary>
public interface IDrag
{
    void OnDrag(PointerEvent e);
}
