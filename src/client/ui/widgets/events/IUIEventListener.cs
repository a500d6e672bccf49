/*
 * Lets an object receive its UI events through a single method.
 */
namespace Tessary.UI;

public interface IUIEventListener
{
    void OnUIEvent(UIEvent uiEvent);
}
