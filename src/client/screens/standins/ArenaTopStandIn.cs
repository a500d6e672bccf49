/*
 * Shows one message when the scene sets it up and hands the panel's button BackToHome; the other
 * calls do nothing.
 */
using Vantrel;

namespace Tessary.Scene;

/// <summary>Leads home again.</summary>
public sealed class ArenaTopStandIn : Component, IArenaTop
{
    const int Message = 39900006;

    [Authored] StandInPanel panel;

    public void Setup(ArenaScene scene) => panel.Tell(Message, "", scene.BackToHome);

    public void Show(bool show) { }
    public void GotoAnchor(string anchor) { }
    public void OnCycleUpdate() { }
    public void Finish() { }
}
