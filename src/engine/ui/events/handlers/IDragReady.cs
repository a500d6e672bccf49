namespace Vantrel.UI;

/// <summary>A finger went down on this object or something below it and may begin to drag.</summary>
public interface IDragReady
{
    void OnDragReady(PointerEvent e);
}
