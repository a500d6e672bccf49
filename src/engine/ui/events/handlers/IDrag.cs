namespace Vantrel.UI;

/// <summary>Once a frame while the finger moves. The nearest object with this handler becomes the drag target at the press.</summary>
public interface IDrag
{
    void OnDrag(PointerEvent e);
}
