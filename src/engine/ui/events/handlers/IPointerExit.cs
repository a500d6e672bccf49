namespace Vantrel.UI;

/// <summary>
/// Follows every enter: when the finger leaves or lifts, when the object is switched off or destroyed, and when the
/// event system is switched off. So it also reaches disabled components.
/// </summary>
public interface IPointerExit
{
    void OnPointerExit(PointerEvent e);
}
