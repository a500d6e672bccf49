namespace Vantrel.UI;

/// <summary>Something dragged was let go over this object.</summary>
public interface IDrop
{
    void OnDrop(PointerEvent e);
}
