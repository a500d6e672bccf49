/*
 * Moves the page's parts in and out and marks the page as busy meanwhile. Wipe starts a movement,
 * OnUpdate advances it, and EndWipe lifts the blocker and runs the callback.
 */
namespace Tessary.UI;

/// <summary>The parts of the page come in from the edges, one after the other.</summary>
public sealed partial class UIArkDetail
{
    [Authored] PanelWipe.Panel[] wipedNodes = [];

    PanelWipe wipe;
    Action? wipeCallback;
    bool isWiping;

    void WipeIn()
    {
        wipe.SetWipeNodeActive(true);
        // Comes after the nodes are switched on, so the view mode has the last word on which
        // buttons show.
        ApplyViewMode(CurrentViewMode);
        Wipe(UIWipeLogic.WipeMode.WipeIn, null);
    }

    void WipeOut(Action? ended = null) => Wipe(UIWipeLogic.WipeMode.WipeOut, () =>
    {
        wipe.SetWipeNodeActive(false);
        ended?.Invoke();
    });

    void Wipe(UIWipeLogic.WipeMode mode, Action? ended)
    {
        isWiping = true;
        // Replaces a callback still waiting, which is why EnterModal ends an old wipe before it
        // starts its own.
        wipeCallback = ended;
        SetActiveLocalBlocker(true);
        Show(true);
        wipe.CallWipe(mode);
    }

    void EndWipe()
    {
        // Cleared before the callback runs, so the callback finds the page free and may start
        // another wipe.
        isWiping = false;
        SetActiveLocalBlocker(false);
        Callbacks.CallOnce(ref wipeCallback);
    }
}
