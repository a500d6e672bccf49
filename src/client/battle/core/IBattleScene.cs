namespace Tessary.Battle;

/// <summary>Whoever starts a battle, and is told of its end.</summary>
public interface IBattleScene
{
    /// <summary>The same seed and the same commands give the same battle.</summary>
    int Seed { get; }

    /// <summary>The battle is a phase of a quest or of the arena, and its end is reported to the server.</summary>
    bool IsUseQuestPhaseDirectior();

    /// <summary>The quest goes on after a defeat, too.</summary>
    bool ShouldBeIgnoreLose();

    /// <summary>The battle is to go on from where it was saved.</summary>
    /// <param name="fetchOnly">Leaves the answer as it is; otherwise it is given once.</param>
    bool BeShouldResumeBattle(bool fetchOnly);

    void SetVisible(bool visible);
    void AfterBattle(bool isWin);

    /// <summary>The player leaves the quest, whatever the story makes of a defeat.</summary>
    void GiveUp();

    void AfterArenaBattle(bool isRetire);
    void ChangeHomeScene();
}
