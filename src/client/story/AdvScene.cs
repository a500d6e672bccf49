/*
 * Plays one story and then decides where the game goes. OnSceneStart prepares the screen, picks
 * the story and waits for the headquarters to load it; from then on OnUpdate advances playState by
 * one step a frame. The states replace one another through that field: playing, then reporting a
 * quest if there is one, then changing the scene. If the story could not be made ready, GiveUp
 * takes the place of all three. Several stories in a row share one parameter object, whose list of
 * ids gets shorter with each scene.
 */
using Ovrane.Pelam;
using Tessary.Battle;

namespace Tessary.Scene;

/// <summary>Tells a story, by itself or over a battle, notes that it was seen, and leads on.</summary>
public sealed class AdvScene : BaseScene, IStoryScene
{
    /// <summary>An encounter takes its picture meanwhile.</summary>
    const int FramesBeforeChange = 5;

    [Authored] PelamHeadquarters headquarters;

    /// <summary>Takes a step a frame; the scene's frames stop during fades.</summary>
    IEnumerator? playState;

    /// <summary>
    /// Stays empty for a story played by name, which therefore marks nothing as seen.
    /// </summary>
    string compSwitch = "";
    SceneTypes nextScene = SceneTypes.Invalid;
    SceneParameters? nextParams;

    static CommonUIManager Common => CommonUIManager.Instance;
    static PelamParameter Parameter => AppManager.Instance.AdvParameter;
    AdvSceneParameters? Story => SceneArgs.Parameters as AdvSceneParameters;
    /// <summary>
    /// ChooseStory has already taken the present story off the list, so what remains is still to
    /// come.
    /// </summary>
    bool isNextAdv => Story is { PlayAdvIds.Count: > 0 };

    public override SceneTypes GetSceneType() => SceneTypes.Adv;
    public override void OnBackKey() => headquarters.OnBackKey();
    public IReadOnlyList<Camera> GetCameras() => headquarters.Graphics3DController.GetCameras();
    public void ShowBg(bool show) => headquarters.Graphics3DController.ShowBg(show);

    /// <summary>Each story uncovers the screen itself.</summary>
    protected override void OnAwake() => faderParam.fadeInDuration = 0;

    protected override IEnumerator OnSceneStart()
    {
        AppManager.Instance.SetupResources();
        while (!AppManager.Instance.IsSetupResourcesFinished) yield return null;
        Common.FadeIn(0, null, null, showLoading: true);
        yield return null;
        HideCommonUI();
        if (Story is { } story && ChooseStory(story) is ({ Length: > 0 } name, var archive, var item, var wasSeen))
            yield return PlayAdvAsync(name, archive, item, wasSeen);
        // Without a usable name PlayAdvAsync is skipped, and after a failed load it ends early;
        // both end up in GiveUp as long as the headquarters isn't ready.
        playState = headquarters.IsReady ? StateAdvPlay() : GiveUp();
    }

    /// <summary>
    /// Only MoveNext is called and what a state yields is ignored, so a state must wait by yielding
    /// null in a loop; a nested enumerator would not be run.
    /// </summary>
    protected override void OnUpdate(float elapsedTime) => playState?.MoveNext();

    protected override void OnDispose()
    {
        headquarters.Terminate();
        Parameter.Reset();
        Common.BgScreen.Enable = SceneArgs.TransitionType != TransitionTypes.Overlap;
    }

    static void HideCommonUI()
    {
        Common.BgScreen.Enable = false;
        // The layer is switched on for the calls below and afterwards returned to the state it
        // had.
        var wasShown = Common.IsShowCommonUILayer();
        Common.ShowCommonUILayer(true);
        Common.HideCommonUI(true, CommonUIManager.ShowMode.All);
        Common.ShowBackButton(false, true);
        Common.ShowTapEffect(false);
        Common.ShowCommonUILayer(wasShown);
    }

    (string? Name, string Archive, string Item, bool WasSeen) ChooseStory(AdvSceneParameters story)
    {
        nextScene = story.NextScene;
        nextParams = story.NextParameters;
        Parameter.QuestId = story.QuestId;
        Parameter.QuestCategory = (QuestCategory)story.QuestCategory;
        var given = story.AssetBundleName is { Length: > 0 } ? story.AssetBundleName : null;
        // Without ids the story is played by its name, from the default archive unless one was
        // given, and it may be skipped.
        if (story.PlayAdvIds is not [var id, ..]) return (story.PlayAdvName, given ?? PelamConstants.Archive, "", true);
        // The list belongs to the scene's parameters, which the next story's scene receives again.
        // With ids 7 and 8 this scene plays 7 and leaves 8; the next one plays 8 and leaves none.
        story.PlayAdvIds.RemoveAt(0);
        var row = MasterUtil.GetAdventureMst(id);
        var texts = MasterUtil.GetAdventureMstAccessor();
        // An id without a row gives no name, which keeps PlayAdvAsync from running.
        if (row.ADVENTURE_ID == 0) return (null, "", "", false);
        compSwitch = row.SWITCH_COMPValue(texts) ?? "";
        return (row.FILE_NAMEValue(texts), given ?? MasterUtil.GetAssetBundleFileName(row.AB_ID) ?? "",
            row.PARAMValue(texts) ?? "", DataManager.Instance.IsSwitchWithUpdateSwitch(compSwitch));
    }

    IEnumerator PlayAdvAsync(string advName, string abName, string itemInfo, bool enableSkip)
    {
        Parameter.Setup(advName + PelamConstants.ScenarioExtension, abName, itemInfo);
        headquarters.Initialize(Parameter);
        headquarters.SkipScene = enableSkip;
        while (!headquarters.IsReady && !headquarters.HasFailed) yield return null;
        // Leaving here keeps a battle underneath visible, since it is hidden only once the story
        // is ready to cover it.
        if (headquarters.HasFailed) yield break;
        if (AppManager.Instance.SceneController.GetScene<BattleScene>() is { Exists: true } battle)
        {
            battle.SetVisible(false);
            if (BattleManager.IsValid) BattleManager.Instance.HideBg();
        }
        Parameter.SetExec();
    }

    /// <summary>Without a story the way leads back; but a quest has none, and goes on.</summary>
    IEnumerator GiveUp()
    {
        yield return null;
        // ChangeScene reads Invalid as going back, so clearing the field also passes over the
        // FinishCallback.
        if (nextScene != SceneTypes.QuestPhaseDirector) nextScene = SceneTypes.Invalid;
        ChangeScene();
    }

    IEnumerator StateAdvPlay()
    {
        while (!headquarters.FinishScenario()) yield return null;
        if (headquarters.IsPlayEncountEffect) QuestPhaseDirector.EncountEffect();
        yield return null;
        headquarters.ScenarioPlayer.ScenarioResume();
        headquarters.DataAdmin!.Scenario.ScenarioAccessor.StopSes();
        // A story that ended without being cleared adds no switch, starts no further story and
        // reports no quest.
        if (headquarters.IsClear)
        {
            if (compSwitch != "" && !Parameter.CompSwitchs.Contains(compSwitch)) Parameter.CompSwitchs.Add(compSwitch);
            if (isNextAdv)
            {
                // Ending the state without setting another leaves playState exhausted, so this
                // scene does nothing more. It also leaves before Clear, so the callback waits for
                // the last story.
                ScenePushWithPop(SceneTypes.Adv, Story);
                yield break;
            }
            if (Clear())
                do yield return null;
                while (ConnectManager.IsAwaited);
        }
        Parameter.Finish();
        playState = headquarters.IsClear && Parameter.QuestId != 0 ? StateAdvConnect() : StateSceneChange();
    }

    /// <summary>Reports a quest that is a story alone.</summary>
    IEnumerator StateAdvConnect()
    {
        var before = new BattleSaveInfo();
        DataManager.Instance.BattleSaveInfo = before;
        before.CollectInfo();
        // Where a refusal leads elsewhere, the connection leaves the scene by itself.
        var call = ServerCall.Send(new QuestAdv(Parameter.QuestId, (int)Parameter.QuestCategory));
        while (!call.IsDone) yield return null;
        // A first reward replaces the scene that was planned with the result screen. After a
        // failed call, or without a reward, the planned one stands.
        if (call.Succeeded && HasFirstReward(Parameter.QuestId))
        {
            nextScene = SceneTypes.BattleResult;
            nextParams = new BattleResultSceneParameters { Type = BattleResultSceneParameters.DispTypes.Adv };
        }
        playState = StateSceneChange();
    }

    IEnumerator StateSceneChange()
    {
        for (var frame = 0; frame < FramesBeforeChange; frame++) yield return null;
        // A change that is already under way, such as one begun by the connection, must not be
        // followed by a second.
        if (!AppManager.Instance.SceneController.IsChanging) ChangeScene();
    }

    /// <returns>Somebody was told, and may have sent a request.</returns>
    bool Clear()
    {
        foreach (var seen in Parameter.CompSwitchs) DataManager.Instance.AddUpdateSwitch(seen);
        Parameter.CompSwitchs.Clear();
        if (Story is not { ClearCallback: { } cleared } story) return false;
        // Taken out before the call, so that it can't run again even if the callback leads back
        // here.
        story.ClearCallback = null;
        cleared();
        return true;
    }

    static bool HasFirstReward(int questId) =>
        DataManager.Instance.OpeQuest is { FirstClear: "1" } told && told.QuestId == $"{questId}"
        && !string.IsNullOrEmpty(MasterUtil.GetQuestMst(questId).FIRST_REWARDValue());

    void ChangeScene()
    {
        // Read before ParamReset, because the choice below still needs it.
        var questId = Parameter.QuestId;
        Parameter.ParamReset();
        // The order of the cases matters: going back comes before the callback, and the callback
        // before any scene. A unit quest continues through BattleResultScene unless the result
        // screen itself comes next.
        if (nextScene == SceneTypes.Invalid) ScenePop();
        else if (Story is { FinishCallback: { } finished } story)
        {
            story.FinishCallback = null;
            finished();
        }
        else if (nextScene == SceneTypes.QuestPhaseDirector) QuestPhaseDirector.Instance.NextQuestPhase();
        else if (nextScene != SceneTypes.BattleResult && IsUnitQuest(questId))
            BattleResultScene.GoNextScene(this, questId, true);
        else SceneShrinkWithPop(nextScene, nextParams);
    }

    static bool IsUnitQuest(int questId) =>
        MasterUtil.GetQuestMst(questId).QUEST_CATEGORY == (int)QuestCategory.QuestCategoryUnit;
}
