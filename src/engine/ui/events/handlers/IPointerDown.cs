/*
 * Only the nearest object with an active handler gets it.
 */
namespace Vantrel.UI;

public interface IPointerDown
{
    void OnPointerDown(PointerEvent e);
}
