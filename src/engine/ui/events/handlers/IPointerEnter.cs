namespace Vantrel.UI;

/// <summary>A pressed finger came over this object or something below it. Never on mere hovering.</summary>
public interface IPointerEnter
{
    void OnPointerEnter(PointerEvent e);
}
