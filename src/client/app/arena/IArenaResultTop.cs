namespace Tessary.Scene;

/// <summary>Shows how a battle of the arena has ended. It lies in the layer of its scene.</summary>
public interface IArenaResultTop
{
    void Setup(ArenaResultScene scene);

    /// <summary>Every frame.</summary>
    void UpdateLogic();

    /// <summary>The player has won: the page brings music of its own.</summary>
    bool CheckWinTeam();
}
