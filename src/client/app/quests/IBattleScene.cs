namespace Tessary;

/// <summary>The scene that fights the battles of a quest, one after another.</summary>
public interface IBattleScene
{
    /// <summary>Fights the current phase; one that is being fought goes on.</summary>
    void StartBattle(bool forceRestart);

    void SetVisible(bool visible);
}
