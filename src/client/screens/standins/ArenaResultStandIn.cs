/*
 * Shows one message on the panel and hands its button the scene's ReturnToArena; the win check
 * answers false.
 */
using Vantrel;

namespace Tessary.Scene;

/// <summary>Leads on to the arena.</summary>
public sealed class ArenaResultStandIn : Component, IArenaResultTop
{
    const int Message = 39900007;

    [Authored] StandInPanel panel;

    public void Setup(ArenaResultScene scene) => panel.Tell(Message, "", scene.ReturnToArena);

    public void UpdateLogic() { }

    public bool CheckWinTeam() => false;
}
