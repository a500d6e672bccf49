/*
 * Goes to the nearest active handler, from the hit upwards.
 */
namespace Vantrel.UI;

public interface IWheel
{
    void OnWheel(PointerEvent e);
}
