using System.Collections;
using System.Globalization;
using Tessary.Connect;
using Tessary.Constants;
using Tessary.Data;
using Tessary.Sound;
using Tessary.UI;
using Tessary.UI.Data;
using Tessary.Util;
using Vantrel;
using Vantrel.UI;

namespace Tessary.Scene;

/// <summary>Shows what a quest has brought.</summary>
public sealed class BattleResultScene : BaseScene
{
    const int ReturnHome = 1, ReturnToQuest = 3, HardDifficulty = 1;

    [Authored] UIBattleResultTop top;

    bool isShown;

    static CommonUIManager Common => CommonUIManager.Instance;

    public override SceneTypes GetSceneType() => SceneTypes.BattleResult;

    public override void OnBackKey() => top.GoOn();

    /// <summary>Leaves for where the quest wants the player to go on.</summary>
    /// <param name="scene">The one to leave; null for none.</param>
    public static void GoNextScene(BaseScene? scene, int questID, bool isClear)
    {
        UIPageManager.Instance.ClearPageStack(false, true);
        var quest = MasterUtil.GetQuestMst(questID);
        var place = isClear ? quest.CLEAR_RETURN_SCENE : quest.FAIL_RETURN_SCENE;
        var controller = AppManager.Instance.SceneController;
        controller.ShrinkScene(SceneTypes.Home, null, null, false);
        if (controller.CurrentSceneType != SceneTypes.Home) controller.ClearSceneStack();
        if (place <= ReturnHome)
        {
            if (scene != null) scene.SceneShrink(SceneTypes.Home);
            else controller.ShrinkScene(SceneTypes.Home, null, null, true);
            return;
        }
        AreaMapSceneParameters target = place == ReturnToQuest
            ? new(AreaMapSceneParameters.DispTypes.Quest, questID, quest.DIFFICULTY == HardDifficulty)
            : new(AreaMapSceneParameters.DispTypes.Dungeon, quest.DUNGEON_ID, false);
        if (scene != null) scene.ScenePush(SceneTypes.AreaMap, target);
        else controller.PushScene(SceneTypes.AreaMap, target, null);
    }

    protected override IEnumerator OnSceneStart()
    {
        AppManager.Instance.SetupResources();
        while (!AppManager.Instance.IsSetupResourcesFinished) yield return null;
        Common.ShowCommonUILayer(true);
        Common.HideCommonUI(true, CommonUIManager.ShowMode.All);
        Common.ShowBackButton(false, true);
        DataHolders.SetPossessionsModified();
        yield return UIPageManager.Instance.LoadBattleResultScenePages();
        // The friends' units may have grown meanwhile.
        yield return ServerCall.SendAlone(new FriendListRequest(1));
        if (!Active) yield break;
        GameSound.UnloadAudio(GameSound.BattleResultUnloadLoadTypes);
        while (!GameSound.IsReady) yield return null;
        if (uint.TryParse(MasterUtil.GetDefineMstValue(DefineMstConst.DEFINE_BGM_RESULT), CultureInfo.InvariantCulture,
            out var music))
            GameSound.PlayBgm(music);
        EnsureFade(GameConst.SceneFadeTime);
        if (DataManager.Instance.QuestResultList is [var result, ..])
            top.Setup(result, () => GoNextScene(this, result.QuestId, true));
    }

    protected override void OnDispose() => RindleManager.Release();

    protected override void OnUpdate(float elapsedTime)
    {
        if (isShown) return;
        isShown = true;
        if (DataManager.Instance.QuestResultList is [var result, ..]) top.Play(result);
        else GoNextScene(this, QuestRequest.QuestID, true);
    }
}
