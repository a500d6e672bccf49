namespace Vantrel.UI;

/// <summary>Goes to what got the down, wherever the finger is.</summary>
public interface IPointerUp
{
    void OnPointerUp(PointerEvent e);
}
