/*
 * Reaches even a disabled object, after Selected has already changed.
 */
namespace Vantrel.UI;

public interface IDeselect
{
    void OnDeselect();
}
