namespace Vantrel.UI;

/// <summary>The finger lifted over the object it pressed, without a drag in between.</summary>
public interface IPointerClick
{
    void OnPointerClick(PointerEvent e);
}
