/*
 * Decides where the player goes when a battle ends or is given up. The choice turns on whether the
 * scene's parameters name QuestPhaseDirector as NextScene: if so, the quest director takes over;
 * if not, a normal win pushes BattleResult and the other endings lead Home. Without battle
 * parameters the battle counts as one outside a quest.
 */
namespace Tessary.Scene;

/// <summary>What the battle manager asks when a battle begins and ends. Most battles belong to a quest.</summary>
public sealed partial class BattleScene
{
    const float ResultFade = 0.7f, HomeMusicFade = 1;

    public bool IsUseQuestPhaseDirectior() => Parameters is { NextScene: SceneTypes.QuestPhaseDirector };

    /// <summary>
    /// The quest phase is looked up only after the quest check, so other battles never ask for it.
    /// </summary>
    public bool ShouldBeIgnoreLose() =>
        IsUseQuestPhaseDirectior() && QuestPhaseDirector.GetCurrentQuestPhaseMst().IgnoreLose != 0;

    public bool BeShouldResumeBattle(bool fetchOnly)
    {
        if (!IsUseQuestPhaseDirectior() || !QuestPhaseDirector.Instance.BeShouldResumeBattle()) return false;
        // A true answer also clears the pending resume unless fetchOnly is set; use that to look
        // without side effects.
        if (!fetchOnly) QuestPhaseDirector.Instance.ClearResume();
        return true;
    }

    public void AfterBattle(bool isWin)
    {
        if (IsUseQuestPhaseDirectior()) QuestPhaseDirector.Instance.AfterBattle(isWin);
        else if (isWin)
        {
            GameSound.SetSceneReverb(ReverbPreset.Off);
            ScenePush(SceneTypes.BattleResult, null, new(ResultFade, 0));
        }
        else ChangeHomeScene();
    }

    public void GiveUp()
    {
        if (IsUseQuestPhaseDirectior()) QuestPhaseDirector.Instance.GiveupQuest(QuestPhaseDirector.OnFinishGiveupQuest);
        else ChangeHomeScene();
    }

    public void AfterArenaBattle(bool isRetire)
    {
        if (IsUseQuestPhaseDirectior()) QuestPhaseDirector.CloseArenaEnd(isRetire);
        else ChangeHomeScene();
    }

    public void ChangeHomeScene()
    {
        GameSound.FadeOutBgm(HomeMusicFade);
        GameSound.SetSceneReverb(ReverbPreset.Off);
        ScenePush(SceneTypes.Home);
    }
}
